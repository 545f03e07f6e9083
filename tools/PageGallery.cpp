// Draws the template of a page into a picture, as a player sees it once it has opened:
//   page_gallery PATH FILE.png [WIDTHxHEIGHT] [zh|zh_TW] [all]
// With "all" what rests switched off is shown too. Prints how long the page took.
//   page_gallery check
// prints what can't be read or touched on the pages of the running game: nothing, if all is well.
#include <cstdio>
#include <cstring>

#include "engine/App.h"
#include "engine/NodeBuilder.h"
#include "engine/Platform.h"
#include "engine/Time.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Interface.h"
#include "engine/ui/Text.h"
#include "Games.h"
#include "PageCheck.h"
#include "shell/I18N.h"

namespace {
void ShowAll(Node& node) {
    node.SetActive(true);
    for (int i = 0; i < node.ChildCount(); i++) ShowAll(*node.Child(i));
}

double Milliseconds(const auto& work) {
    const double start = Time::Real();
    work();
    return (Time::Real() - start) * 1000;
}
}  // namespace

int main(int count, char** arguments) {
    if (count == 2 && !std::strcmp(arguments[1], "check")) return CheckPages(), 0;
    if (count < 3)
        return std::fprintf(stderr, "page_gallery PATH FILE.png [WIDTHxHEIGHT] [zh|zh_TW] [all], or check\n"), 2;
    AppSettings settings{.headless = true};
    Platform::SetLanguage("en");
    bool all = false;
    for (int i = 3; i < count; i++) {
        if (std::sscanf(arguments[i], "%dx%d", &settings.size.x, &settings.size.y) == 2) continue;
        if (!std::strncmp(arguments[i], "zh", 2)) Platform::SetLanguage(arguments[i]);
        if (!std::strcmp(arguments[i], "all")) all = true;
    }
    RegisterInterface();
    RegisterGames();
    App app(settings);
    Interface interface(app);
    const Value* page = app.Assets().Find(arguments[1]);
    if (!page) return std::fprintf(stderr, "there is no asset %s\n", arguments[1]), 1;

    Node* layer = Node::Make("layer");
    layer->Add<Canvas>();
    Node* made = nullptr;
    const double building = Milliseconds([&] { made = NodeBuilder::Build(*page, "page", layer); });
    if (all) ShowAll(*made);
    const I18N texts(I18N::ChooseLanguage({}, Platform::SystemLanguage()));
    for (Text* text : made->GetAllInChildren<Text>(true))
        if (text->GetText().starts_with('#')) text->SetText(texts.GetL10N(text->GetText().substr(1)));
    for (int i = 0; i < 60; i++) app.NextFrame();

    const double first = Milliseconds([&] { app.SavePicture(arguments[2]); });
    const auto frames = [&](auto change) {
        constexpr int number = 100;
        return Milliseconds([&] {
                   for (int i = 0; i < number; i++) change(), interface.Draw();
               }) /
               number;
    };
    const double still = frames([] {}), moving = frames([&] { made->Rect()->Changed(); });
    std::printf("made in %.1f ms, first picture %.0f ms; then %.2f ms a frame at rest, %.2f ms after a change\n",
                building, first, still, moving);
}

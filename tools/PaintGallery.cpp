// Draws the parts of the interface side by side into a picture, to be looked at: paint_gallery FILE.png
#include <epoxy/gl.h>
#include <fmt/format.h>

#include <string>

#include "engine/AssetFiles.h"
#include "engine/Colour.h"
#include "engine/paint/Painter.h"
#include "engine/Time.h"
#include "engine/Window.h"

namespace {
// Every position in DrawKit is given in this reference size, and the projection in main spans
// exactly it, so a change here moves the edges and not the parts.
constexpr int width = Window::referenceSize.x, height = Window::referenceSize.y;

// The helpers only add to mesh. Nothing is drawn until main hands the mesh to painter.Draw, so
// filling and drawing can be timed apart.
struct Gallery {
    AssetFiles files{AssetFiles::GameFolder()};
    Painter painter;
    PaintMesh mesh;

    // From the upper left corner, as on a style sheet.
    static Rect Box(float x, float y, float w, float h) { return {{x, height - y - h}, {x + w, height - y}}; }

    const Value& Find(const std::string& path) {
        // Static, because a reference to it is returned. A missing asset is named on stderr and
        // the rest of the picture is still made.
        static const Value nothing;
        const Value* found = files.Find(path);
        if (!found) fmt::print(stderr, "no asset {}\n", path);
        return found ? *found : nothing;
    }
    void Panel(const char* look, const Rect& box) { painter.Panel(mesh, box, Find(std::string("looks/") + look)); }
    void Sprite(const std::string& path, float x, float y, float size, const Fill& fill = {}) {
        painter.Sprite(mesh, Box(x, y, size, size), Find(path), Vec4(1), fill);
    }
    void Text(const char* text, const TextStyle& style, const Rect& box) {
        painter.Text(mesh, box, painter.Layout(text, style, box.Size()), style);
    }
    // Returns a copy, so a caller can change alignment, size or colour for one text without
    // touching the others of that type.
    TextStyle Type(const std::string& name) { return TextStyle().With(Find("types/" + name)); }

    void Emoji(const char* picture, float x, float y, float w, bool grey = false) {
        const Value look = Value::Table(
            {}, {{"glyph", Value(std::string(picture))}, {"grey", Value(grey)}, {"alpha", Value(grey ? 0.65 : 1.0)}});
        painter.Panel(mesh, Box(x, y, w, w), look);
    }

    // Icon and text in the middle of the face.
    void Button(const std::string& kind, const char* icon, const char* text, float x, float y, float w,
                const char* held = "") {
        // The kind picks both the text style and the face. The suffix in held changes the face
        // alone, so "green" with "_held" keeps the text style of button_green.
        const TextStyle style = Type("button_" + kind);
        Panel(("button_" + kind + held).c_str(), Box(x, y, w, 72));
        // An empty held means not pressed; otherwise the text and the emoji move down by 4. The
        // layout in a box of no size serves only to measure the text.
        const float down = *held ? 4 : 0, textWidth = painter.Layout(text, style, Vec2(0)).size.x;
        const std::string picture = icon;
        const float iconWidth = picture.empty() ? 0 : 35, gap = iconWidth > 0 ? 5 : 0;
        // Icon, gap and text are centred as one group. With w 150 and a text 50 wide, 150 - 35 - 5
        // - 50 leaves 60, so the icon starts at x + 30 and the text at x + 70.
        float at = x + (w - iconWidth - gap - textWidth) / 2;
        // "play" is a word for a sprite, while other icons are drawn as glyphs. The offsets centre
        // each in the face of 72: (72 - 28) / 2 = 22 and (72 - 35) / 2 = 18.5.
        if (picture == "play")
            painter.Sprite(mesh, Box(at, y + 22, 35, 28), Find("looks/play_white"));
        else if (iconWidth > 0)
            Emoji(icon, at, y + down + 18.5f, 35, kind == "grey");
        at += iconWidth + gap;
        Text(text, style, Box(at, y + down, textWidth, 72));
    }

    void DrawKit() {
        // main calls this over and over, and without clearing each call would add another whole
        // kit to the mesh.
        mesh.clear();
        // Here y is the middle of the heading: 31 gives a box from 11 to 51.
        const auto section = [&](const char* text, float y) { Text(text, Type("section"), Box(24, y - 20, 0, 40)); };
        painter.Panel(mesh, Box(0, 0, width, height), Find("looks/plain_card"));
        section("Buttons: buy, diamonds, advert, other, close; disabled, pressed", 31);
        Button("green", "🪙", "3.95K", 24, 56, 150);
        Button("blue", "💎", "25", 186, 56, 130);
        Button("orange", "play", "×2", 328, 56, 130);
        Button("teal", "", "OK", 470, 56, 104);
        Panel("close", Box(612, 56, 76, 76));
        Button("grey", "🪙", "12.00K", 24, 150, 150);
        Button("green", "🪙", "3.95K", 186, 150, 130, "_held");
        Panel("toggle_on", Box(340, 158, 112, 56));
        // The knob of 48 keeps 4 from the edge of its toggle: on, it ends at 448 of 452; off, it
        // starts at 474 after 470. It is added after the toggle to lie on top.
        Panel("knob", Box(400, 162, 48, 48));
        Panel("toggle_off", Box(470, 158, 112, 56));
        Panel("knob", Box(474, 162, 48, 48));
        Panel("dot", Box(612, 166, 30, 30));
        Panel("dot", Box(656, 164, 36, 34));
        Text("12", Type("count"), Box(656, 164, 36, 34));

        section("Tabs and bar", 255);
        Panel("tabs", Box(24, 276, 400, 66));
        // Three tabs of 130 fill the tray with 5 left around them: 29 + 3 * 130 = 419, and the
        // tray ends at 424.
        Panel("tab", Box(29, 281, 130, 56));
        Text("Shower", Type("tab_now"), Box(29, 281, 130, 56));
        Text("Scrub", Type("tab"), Box(159, 281, 130, 56));
        Text("Sauna", Type("tab"), Box(289, 281, 130, 56));
        Panel("bar_track", Box(448, 287, 248, 44));
        // The fill gets the whole box of the track and is cut to 64 % by Fill, so its shape stays
        // in line with the track. The share is not worked out from the figures written over it.
        painter.Sprite(mesh, Box(448, 287, 248, 44), Find("looks/bar_fill"), Vec4(1), {Fill::Kind::LeftToRight, 0.64f});
        TextStyle figures = Type("value");
        figures.align.x = 0;
        Text("42", figures, Box(464, 287, 216, 44));
        figures.align.x = 1;
        Text("50", figures, Box(464, 287, 216, 44));

        section("24 level bands: ring and glyph = tier 1 to 6, dots = step 1 to 4", 375);
        // Eight in a row: i = 9 lands in column 1 of row 1, at x = 24 + 85.57, rounded to 110, and
        // y = 490. Rounding keeps the icons on whole units.
        for (int i = 0; i < 24; i++)
            Sprite("UIAtlas/Bath_icon_lyq/lyq_" + std::to_string(i + 1), std::round(24 + float(i % 8) * 85.57f),
                   400 + float(i / 8) * 90, 76);
        section("Five looks: frame and stars. Four slots: ground colour", 693);
        for (int i = 0; i < 5; i++)
            Sprite("UIAtlas/Bath_zs_icon/zs02_lv0" + std::to_string(i + 1), 24 + float(i) * 84, 718, 76);
        for (int i = 0; i < 4; i++)
            Sprite("UIAtlas/Bath_zs_icon/zs0" + std::to_string(i + 1) + "_lv03", 462 + float(i) * 60, 725, 56);

        section("Level list panel", 829);
        painter.Panel(mesh, Box(0, 852, width, 428), Value::Table({}, {{"fill", Value(std::string("#795C52"))}}));
        Panel("card", Box(24, 876, 672, 350));
        TextStyle title = Type("value");
        title.size = 32;
        Text("50 Unlocks", title, Box(24, 895, 672, 40));
        Panel("plain_panel", Box(42, 946, 636, 256));
        // The four entries show different states: the first has a full bar and no texts, the
        // second a bar at 0.7 and a tick, the last two an empty bar, a veil and a lock.
        for (int i = 0; i < 4; i++) {
            const float x = i == 0 ? 58 : 62 + float(i) * 168, middleX = x + 48;
            // Each bar fills the gap to the next icon: for i = 1 it runs from 328 to 394 and the
            // next icon starts at 398. The last is cut to 14, to end at 678 with the panel.
            const Rect bar = Box(x + 98 + (i == 0 ? 4.0f : 0.0f), 1033, i == 3 ? 14 : 66, 22);
            Panel("bar_track", bar);
            if (i < 2)
                painter.Sprite(mesh, bar, Find("looks/bar_fill"), Vec4(1),
                               {Fill::Kind::LeftToRight, i == 0 ? 1 : 0.7f});
            Sprite("UIAtlas/Bath_icon_lyq/lyq_" + std::to_string(i + 1), x, 996, 96);
            if (i == 0) continue;
            if (i > 1) Panel("veil", Box(x, 996, 96, 96));
            TextStyle bonus = Type("value");
            ParseColour("#DB4A0D", bonus.colour);
            Text(("x" + std::to_string(i + 1)).c_str(), bonus, Box(middleX - 40, 955, 80, 40));
            Text(std::to_string(i * 25).c_str(), Type("value"), Box(middleX - 40, 1098, 80, 40));
            if (i == 1)
                Panel("tick", Box(middleX - 19, 1152, 38, 33));
            else
                Emoji("🔒", middleX - 18, 1146, 36);
        }
    }
};
}  // namespace

// The try around the whole body also catches what the constructors throw. The window is declared
// before the gallery and so outlives it.
int main(int count, char** arguments) try {
    if (count != 2) return fmt::print(stderr, "paint_gallery FILE.png\n"), 2;
    const Window window("", false);
    Gallery gallery;
    gallery.painter.Begin(1);
    const auto milliseconds = [](const auto& work) {
        const double start = Time::Real();
        work();
        return (Time::Real() - start) * 1000;
    };
    const auto make = [&] { gallery.DrawKit(); };
    const auto draw = [&] {
        gallery.painter.Draw(gallery.mesh, glm::ortho(0.0f, float(width), 0.0f, float(height)));
        // Waits until the graphics card is done; otherwise only the handing over of the commands
        // would be timed.
        glFinish();
    };
    // The declarators run from left to right, so the mesh is made before it is drawn. The first
    // round is kept apart, as costs paid only once would blur the later figures.
    const double firstMade = milliseconds(make), firstDrawn = milliseconds(draw);
    // Starts above any real time. The smallest of 50 rounds is the one least disturbed by other
    // work on the machine.
    double made = 1e9, drawn = 1e9;
    for (int i = 0; i < 50; i++) {
        made = std::min(made, milliseconds(make));
        drawn = std::min(drawn, milliseconds(draw));
    }
    fmt::print("{} quads: first made in {:.1f} ms and drawn in {:.1f} ms, then {:.2f} and {:.2f} ms\n",
               gallery.mesh.size() / 4, firstMade, firstDrawn, made, drawn);
    window.SavePicture(arguments[1]);
} catch (const std::exception& error) {
    fmt::print(stderr, "{}\n", error.what());
    return 1;
}

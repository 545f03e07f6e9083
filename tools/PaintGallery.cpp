// Draws the parts of the interface side by side into a picture, to be looked at: paint_gallery FILE.ppm
// With a second argument it is the HUD with the upgrade page over it, the most that is open at a time.
#include <epoxy/gl.h>
#include <SDL.h>

#include <chrono>
#include <cstdio>
#include <string>

#include "engine/AssetFiles.h"
#include "engine/Colour.h"
#include "engine/paint/Painter.h"

namespace {
constexpr int width = 720, height = 1280;

struct Gallery {
    AssetFiles files{AssetFiles::GameFolder()};
    Painter painter;
    PaintMesh mesh;

    // From the upper left corner, as on a style sheet.
    static Rect Box(float x, float y, float w, float h) { return {{x, height - y - h}, {x + w, height - y}}; }

    const Value& Find(const std::string& path) {
        static const Value nothing;
        const Value* found = files.Find(path);
        if (!found) std::fprintf(stderr, "no asset %s\n", path.c_str());
        return found ? *found : nothing;
    }
    void Panel(const char* look, const Rect& box) { painter.Panel(mesh, box, Find(std::string("looks/") + look)); }
    void Sprite(const std::string& path, float x, float y, float size, const Fill& fill = {}) {
        painter.Sprite(mesh, Box(x, y, size, size), Find(path), Vec4(1), fill);
    }
    void Text(const char* text, const TextStyle& style, const Rect& box) {
        painter.Text(mesh, box, painter.Layout(text, style, box.Size()), style);
    }
    TextStyle Type(const std::string& name) { return TextStyle().With(Find("types/" + name)); }

    void Emoji(const char* picture, float x, float y, float w, bool grey = false) {
        const Value look = Value::Table(
            {}, {{"glyph", Value(std::string(picture))}, {"grey", Value(grey)}, {"alpha", Value(grey ? 0.65 : 1.0)}});
        painter.Panel(mesh, Box(x, y, w, w), look);
    }

    // Icon and text in the middle of the face.
    void Button(const std::string& kind, const char* icon, const char* text, float x, float y, float w,
                const char* held = "") {
        const TextStyle style = Type("button_" + kind);
        Panel(("button_" + kind + held).c_str(), Box(x, y, w, 72));
        const float down = *held ? 4 : 0, textWidth = painter.Layout(text, style, Vec2(0)).size.x;
        const std::string picture = icon;
        const float iconWidth = picture.empty() ? 0 : 35, gap = iconWidth > 0 ? 5 : 0;
        float at = x + (w - iconWidth - gap - textWidth) / 2;
        if (picture == "play")
            painter.Sprite(mesh, Box(at, y + 22, 35, 28), Find("looks/play_white"));
        else if (iconWidth > 0)
            Emoji(icon, at, y + down + 18.5f, 35, kind == "grey");
        at += iconWidth + gap;
        Text(text, style, Box(at, y + down, textWidth, 72));
    }

    void DrawKit() {
        mesh.clear();
        const auto section = [&](const char* text, float y) { Text(text, Type("section"), Box(24, y - 20, 0, 40)); };
        painter.Panel(mesh, Box(0, 0, width, height), Find("looks/plain_card"));
        section("Buttons: buy, diamonds, advert, other, close; disabled, pressed", 31);
        Button("green", "🪙", "3.95K", 24, 56, 150);
        Button("blue", "💎", "25", 186, 56, 130);
        Button("orange", "play", "×2", 328, 56, 130);
        Button("teal", "", "OK", 470, 56, 104);
        Panel("close", Box(612, 56, 76, 76));
        Button("grey", "🪙", "12.00K", 24, 150, 150);
        const PaintMesh before = std::move(mesh);
        mesh.clear();
        Button("green", "🪙", "3.95K", 186, 150, 130, "_held");
        const Vec3 middle(Box(186, 150, 130, 72).Centre(), 0);
        Transform(mesh, glm::translate(glm::scale(glm::translate(Mat4(1), middle), Vec3(0.95f)), -middle));
        Tint(mesh, Vec4(0.93f, 0.93f, 0.93f, 1));
        mesh.insert(mesh.begin(), before.begin(), before.end());
        Panel("toggle_on", Box(340, 158, 112, 56));
        Panel("knob", Box(400, 162, 48, 48));
        Panel("toggle_off", Box(470, 158, 112, 56));
        Panel("knob", Box(474, 162, 48, 48));
        Panel("dot", Box(612, 166, 30, 30));
        Panel("dot", Box(656, 164, 36, 34));
        Text("12", Type("count"), Box(656, 164, 36, 34));

        section("Tabs and bar", 255);
        Panel("tabs", Box(24, 276, 400, 66));
        Panel("tab", Box(29, 281, 130, 56));
        Text("Shower", Type("tab_now"), Box(29, 281, 130, 56));
        Text("Scrub", Type("tab"), Box(159, 281, 130, 56));
        Text("Sauna", Type("tab"), Box(289, 281, 130, 56));
        Panel("bar_track", Box(448, 287, 248, 44));
        painter.Sprite(mesh, Box(448, 287, 248, 44), Find("looks/bar_fill"), Vec4(1), {Fill::Kind::LeftToRight, 0.64f});
        TextStyle figures = Type("value");
        figures.align.x = 0;
        Text("42", figures, Box(464, 287, 216, 44));
        figures.align.x = 1;
        Text("50", figures, Box(464, 287, 216, 44));

        section("24 level bands: ring and glyph = tier 1 to 6, dots = step 1 to 4", 375);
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
        for (int i = 0; i < 4; i++) {
            const float x = i == 0 ? 58 : 62 + float(i) * 168, middleX = x + 48;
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

    void Hud() {
        const auto badge = [&](const char* icon, const char* caption, float x, float y) {
            Panel("hud_badge", Box(x, y, 88, 88));
            Emoji(icon, x + 17, y + 14, 54);
            const float wide = painter.Layout(caption, Type("caption"), Vec2(0)).size.x + 22;
            Panel("hud_caption", Box(x + 44 - wide / 2, y + 74, wide, 30));
            Text(caption, Type("caption"), Box(x + 44 - wide / 2, y + 74, wide, 30));
        };
        Panel("pill", Box(36, 20, 256, 60));
        Emoji("🪙", 16, 14, 69);
        Text("6.84K", Type("coins"), Box(96, 20, 180, 60));
        Panel("income", Box(36, 90, 214, 42));
        Emoji("📈", 46, 93, 36);
        TextStyle income = Type("income");
        Text("4.36M/min", income, Box(90, 90, 150, 42));
        Panel("pill", Box(344, 20, 176, 60));
        Emoji("💎", 321, 16, 68);
        TextStyle diamonds = Type("coins");
        diamonds.size = 32;
        Text("1,280", diamonds, Box(398, 20, 120, 60));
        Panel("hud_round", Box(628, 12, 76, 76));
        Emoji("⚙️", 641, 26, 50);
        badge("🎡", "01:58", 16, 232);
        badge("🎁", "礼盒", 16, 360);
        badge("💎", "钻石夺宝", 16, 488);
        badge("💰", "00:42:10", 616, 232);
        badge("💸", "快速赚钱", 616, 360);
        badge("⚡", "员工加速", 616, 488);
        badge("🚌", "招揽客人", 616, 616);
        Panel("task", Box(16, 990, 448, 88));
        Panel("bar_track", Box(108, 1040, 256, 24));
        Text("升级淋浴价格", Type("heading"), Box(108, 1000, 300, 34));
        Text("18/25", Type("value"), Box(380, 1035, 80, 34));
        for (const float y : {990.0f, 1036.0f}) Panel("chip", Box(476, y, 228, 42));
        Panel("dock", Box(0, 1118, 720, 200));
        const char* names[] = {"新店", "装饰", "修建", "强化", "总览"};
        const char* icons[] = {"🏙️", "🪴", "🔨", "🚀", "📊"};
        for (int i = 0; i < 5; i++) {
            const float x = 34 + float(i) * 138;
            if (i == 2)
                Panel("hud_build", Box(298, 1092, 124, 116));
            else
                Panel("plain_panel", Box(x, 1134, 80, 80));
            Emoji(icons[i], i == 2 ? 326 : x + 13, i == 2 ? 1114 : 1148, i == 2 ? 68 : 54);
            Text(names[i], Type("caption"), Box(x - 10, 1218, 100, 36));
        }
    }

    void DrawPage() {
        mesh.clear();
        painter.Panel(mesh, Box(0, 0, width, height), Value::Table({}, {{"fill", Value(std::string("#B7E7C9"))}}));
        Hud();
        Panel("page_dim", Box(0, 0, width, height));
        Panel("card", Box(24, 196, 672, 1060));
        Panel("curtain", Box(24, 196, 672, 110));
        Text("Shower Area", Type("title"), Box(24, 202, 672, 84));
        Panel("close", Box(632, 182, 76, 76));

        Panel("panel", Box(46, 318, 628, 224));
        Sprite("UIAtlas/Bath_icon_lyq/lyq_2", 64, 332, 128);
        Text("Sunflower Shower", Type("heading"), Box(210, 334, 370, 40));
        Text("A wide, warm rain of water. Guests stay a little longer.", Type("text"), Box(210, 375, 360, 56));
        Text("Level", Type("text"), Box(210, 437, 150, 28));
        Panel("round_button", Box(596, 330, 64, 64));
        Text("i", Type("button_teal"), Box(596, 330, 64, 64));
        Panel("bonus", Box(598, 426, 62, 42));
        TextStyle white = Type("value");
        white.colour = Vec4(1);
        Text("x3", white, Box(598, 426, 62, 42));
        Panel("bar_track", Box(66, 474, 588, 44));
        painter.Sprite(mesh, Box(66, 474, 588, 44), Find("looks/bar_fill"), Vec4(1), {Fill::Kind::LeftToRight, 0.69f});
        TextStyle figures = Type("value");
        figures.align.x = 0;
        Text("42", figures, Box(84, 474, 552, 44));
        figures.align.x = 1;
        Text("50", figures, Box(84, 474, 552, 44));

        const char* captions[][3] = {{"🪙", "Price", "2.31K"},
                                     {"🪑", "Seats", "5/5"},
                                     {"🧍", "Queue", "4"},
                                     {"⏱️", "Speed", "30.00/min"}};
        for (int i = 0; i < 4; i++) {
            const float x = 46 + float(i) * 160;
            Panel("panel", Box(x, 556, 148, 104));
            Emoji(captions[i][0], x + 34, 570, 27);
            Text(captions[i][1], Type("text"), Box(x + 66, 571, 80, 28));
            Text(captions[i][2], Type("value"), Box(x + 6, 606, 136, 40));
        }
        const char* rows[][4] = {{"🪙", "Upgrade Shower Area", "Increase the profits of Shower Area", "Upgrade"},
                                 {"🪑", "More Seats", "Serve one more guest at the same time", ""},
                                 {"⚡", "Faster Service", "Every guest is ready a little sooner", "Speed up"}};
        for (int i = 0; i < 3; i++) {
            const float y = 678 + float(i) * 144;
            Panel("panel", Box(46, y, 628, 128));
            painter.Sprite(mesh, Box(60, y + 19, 90, 90),
                           Find(i == 0   ? "UIAtlas/Bath_qh/qh_002"
                                : i == 1 ? "UIAtlas/Bath_qh/qh_004"
                                         : "UIAtlas/Bath_qh/qh_006"));
            Text(rows[i][1], Type("heading"), Box(164, y + 18, 300, 40));
            Text(rows[i][2], Type("text"), Box(164, y + 59, 290, 60));
            if (i == 1) {
                Panel("stamp", Box(477, y + 23, 180, 84));
                continue;
            }
            const std::string kind = i == 0 ? "green" : "grey";
            Panel(("button_" + kind).c_str(), Box(476, y + 19, 182, 84));
            TextStyle caption = Type("button_" + kind);
            caption.size = 23;
            Text(rows[i][3], caption, Box(476, y + 30, 182, 30));
            Emoji("🪙", 510, y + 59, 32, i == 2);
            Text(i == 0 ? "3.95K" : "12.00K", Type("button_" + kind), Box(546, y + 59, 84, 32));
        }
        TextStyle hint = Type("text");
        hint.align = Vec2(0.5f);
        Text("Hold a button to keep upgrading", hint, Box(46, 1108, 628, 34));
        Panel("button_grey", Box(46, 1154, 104, 72));
        Panel("button_teal", Box(570, 1154, 104, 72));
        Panel("left", Box(86, 1173, 24, 34));
        Panel("right", Box(612, 1173, 24, 34));
        Panel("page_dot_now", Box(296, 1177, 27, 27));
        for (const float x : {333.0f, 367.0f, 401.0f}) Panel("page_dot", Box(x, 1180, 20, 20));
    }
};
}  // namespace

int main(int count, char** arguments) {
    if (count < 2) return std::fprintf(stderr, "paint_gallery FILE.ppm [page]\n"), 1;
    const bool page = count > 2;
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    if (SDL_Init(SDL_INIT_VIDEO)) return std::fprintf(stderr, "%s\n", SDL_GetError()), 1;
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
    SDL_GL_SetAttribute(SDL_GL_STENCIL_SIZE, 0);
    SDL_Window* window = SDL_CreateWindow("gallery", 0, 0, width, height, SDL_WINDOW_OPENGL);
    SDL_GLContext context = window ? SDL_GL_CreateContext(window) : nullptr;
    if (!context) return std::fprintf(stderr, "%s\n", SDL_GetError()), 1;
    {
        Gallery gallery;
        gallery.painter.Begin(1);
        const Mat4 toClip = glm::ortho(0.0f, float(width), 0.0f, float(height));
        const auto time = [](auto&& work) {
            const auto start = std::chrono::steady_clock::now();
            work();
            return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
        };
        const auto draw = [&] {
            gallery.painter.Draw(gallery.mesh, toClip);
            glFinish();
        };
        glViewport(0, 0, width, height);
        const double firstMesh = time([&] { page ? gallery.DrawPage() : gallery.DrawKit(); }), firstDraw = time(draw);
        double mesh = 1e9, drawn = 1e9;
        for (int i = 0; i < 50; i++) {
            mesh = std::min(mesh, time([&] { page ? gallery.DrawPage() : gallery.DrawKit(); }));
            drawn = std::min(drawn, time(draw));
        }
        std::printf("%zu quads: first made in %.1f ms and drawn in %.1f ms, then %.2f and %.2f ms\n",
                    gallery.mesh.size() / 4, firstMesh, firstDraw, mesh, drawn);

        std::vector<unsigned char> pixels(size_t(width) * height * 4);
        glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
        std::FILE* file = std::fopen(arguments[1], "wb");
        if (!file) return std::perror(arguments[1]), 1;
        std::fprintf(file, "P6 %d %d 255\n", width, height);
        for (int y = height - 1; y >= 0; y--)
            for (int x = 0; x < width; x++) std::fwrite(&pixels[(size_t(y) * width + x) * 4], 1, 3, file);
        std::fclose(file);
    }
    SDL_GL_DeleteContext(context);
    SDL_DestroyWindow(window);
    SDL_Quit();
}

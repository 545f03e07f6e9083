/*
 * Shows a message with one button in a window painted by SDL without GL, and blocks until it is
 * closed. Show lays the text out first, because its height decides where the button goes and how
 * tall the window is. Everything is painted once, and the event loop only brings the finished
 * picture to the screen.
 */
#include "engine/MessageWindow.h"

#include <SDL.h>

#include <csignal>
#include <string_view>
#include <vector>

#include "engine/paint/Fonts.h"
#include "engine/paint/Shapes.h"
#include "engine/paint/TextLayout.h"

namespace {
constexpr SDL_Color paper{0xFF, 0xF7, 0xE8, 255}, ink{0x4E, 0x33, 0x2B, 255};
constexpr SDL_Color green{0x3E, 0x94, 0x22, 255}, white{255, 255, 255, 255};
constexpr int width = 600, margin = 32, corner = 14;
constexpr glm::ivec2 buttonSize(170, 60);

// The picture is taken by value since its pixels are overwritten. `drawn` borrows them without a
// copy, so it must be freed before `picture` goes.
template <class Picture>
void Draw(SDL_Surface* window, Picture picture, int x, int y, SDL_Color colour) {
    if (picture.pixels.empty()) return;
    // Turns each pixel white and leaves its alpha, so that the colour set below becomes the
    // pixel's colour.
    for (uint32_t& pixel : picture.pixels) pixel |= 0xFFFFFF;  // SDL multiplies by alpha itself
    SDL_Surface* drawn = SDL_CreateRGBSurfaceWithFormatFrom(picture.pixels.data(), picture.width, picture.height, 32,
                                                            picture.width * 4, SDL_PIXELFORMAT_RGBA32);
    SDL_SetSurfaceColorMod(drawn, colour.r, colour.g, colour.b);
    SDL_Rect place{x, y, 0, 0};
    SDL_BlitSurface(drawn, nullptr, window, &place);
    SDL_FreeSurface(drawn);
}

void Write(SDL_Surface* window, Fonts& fonts, const TextBlock& text, const SDL_Rect& box, SDL_Color colour) {
    // The block is centred in the height of the box and each line in its width: a text 30 high in
    // a box of 60 starts 15 below the top.
    const Vec2 upperLeft = Vec2(box.x, box.y) + Vec2(0, (float(box.h) - text.size.y) / 2);
    for (const TextBlock::Line& line : text.lines) {
        const Vec2 start = upperLeft + Vec2((float(box.w) - line.width) / 2, line.baseLine);
        for (size_t i = line.first; i < line.first + line.count; i++) {
            const TextBlock::Glyph& glyph = text.glyphs[i];
            const GlyphPicture picture = fonts.Draw(glyph.face, glyph.index, text.letterSize, 0, 0);
            // Glyph places count upwards and window pixels downwards, hence the -1.
            const glm::ivec2 pen(glm::round(start + glyph.place * Vec2(1, -1)));
            Draw(window, picture, pen.x + picture.left, pen.y - picture.top, colour);
        }
    }
}
}  // namespace

void MessageWindow::Show(const std::string& title, const std::string& text, const std::string& button) {
    for (const int signal : {SIGINT, SIGTERM, SIGHUP}) std::signal(signal, SIG_DFL);  // nobody else listens now
    // Fingers then arrive as mouse events too, and the loop needs no case for them.
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "1");
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return;
    const std::string_view driver = SDL_GetCurrentVideoDriver();
    if (driver == "offscreen" || driver == "dummy") return;

    Fonts fonts;
    TextLayout layout(fonts);
    const TextStyle style{.size = 24, .running = true};
    const TextBlock message = layout.Layout(text, style, {width - 2 * margin, 0}, 1);
    const SDL_Rect textBox{margin, margin, width - 2 * margin, int(message.size.y)};
    // With a text 100 high the button starts at 32 + 100 + 32 = 164, and the window is 164 + 60 +
    // 32 = 256 high.
    const SDL_Rect buttonBox{(width - buttonSize.x) / 2, textBox.y + textBox.h + margin, buttonSize.x, buttonSize.y};
    const std::string& head = message.glyphs.empty() ? text : title;  // without fonts the desktop's own must do
    SDL_Window* window = SDL_CreateWindow(head.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width,
                                          buttonBox.y + buttonBox.h + margin, 0);
    SDL_Surface* surface = window ? SDL_GetWindowSurface(window) : nullptr;
    if (!surface) return;
    SDL_FillRect(surface, nullptr, SDL_MapRGB(surface->format, paper.r, paper.g, paper.b));
    Write(surface, fonts, message, textBox, ink);
    // The rectangle is smaller by the corner radius on each side, 142 by 32, and is placed that
    // far inside the button's box.
    const ShapePicture shape = DrawPolygon({{0, 0}, {1, 0}, {1, 1}, {0, 1}}, buttonSize - 2 * corner, corner);
    Draw(surface, shape, buttonBox.x + corner + int(shape.origin.x), buttonBox.y + corner + int(shape.origin.y), green);
    Write(surface, fonts, layout.Layout(button, style, {}, 1), buttonBox, white);

    for (SDL_Event event; SDL_WaitEvent(&event);) {
        // The key is read only from key events, since the members of SDL_Event share their memory.
        const SDL_Keycode key = event.type == SDL_KEYDOWN ? event.key.keysym.sym : 0;
        if (event.type == SDL_QUIT || key == SDLK_RETURN || key == SDLK_ESCAPE) break;
        const SDL_Point pressed{event.button.x, event.button.y};
        if (event.type == SDL_MOUSEBUTTONUP && SDL_PointInRect(&pressed, &buttonBox)) break;
        // Also puts the picture on the screen for the first time. The surface keeps it, so nothing
        // is painted again.
        if (event.type == SDL_WINDOWEVENT) SDL_UpdateWindowSurface(window);
    }
    // Ends all of SDL and destroys the window with it.
    SDL_Quit();
}

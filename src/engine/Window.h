#pragma once
#include <string>

#include "engine/Vec.h"

struct SDL_Window;

// The window with its OpenGL ES 3.0 context, or a hidden one of the same size for pictures. Hands fingers, mouse and
// keys to Input. Owned by App.
class Window {
public:
    Window(const std::string& title, bool visible, glm::ivec2 size = referenceSize);  // throws without a display
    ~Window();
    Window(const Window&) = delete;

    static constexpr glm::ivec2 referenceSize{720, 1280};

    glm::ivec2 Size() const;  // in pixels
    void ReadEvents(bool wait);
    static void OnDisplayLost(void (*last)());  // the display server has gone; the program ends after this call
    bool IsClosed() const { return closed; }
    bool IsVisible() const;  // neither minimised nor hidden
    void Show();             // what was drawn
    void SavePicture(const std::string& file) const;

private:
    Vec2 PixelOf(float x, float y) const;
    int FingerOf(int64_t id, bool lifted);

    SDL_Window* window = nullptr;
    void* context = nullptr;
    bool closed = false;
    int64_t fingers[10];  // the system's numbers of the fingers that are down, or -1
    bool mouseDown = false;
};

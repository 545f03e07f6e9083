#pragma once
#include <array>
#include <string>

#include "engine/Vec.h"

struct SDL_Window;
enum class TouchPhase;

// The window with its OpenGL ES 3.0 context, or a hidden one of the same size for pictures. Hands fingers, mouse and
// keys to Input. Owned by App.
class Window {
public:
    Window(const std::string& title, bool visible, glm::ivec2 size = referenceSize);  // throws without a display
    ~Window();
    Window(const Window&) = delete;

    static constexpr glm::ivec2 referenceSize{720, 1280};

    void SetTitle(const std::string& title);
    glm::ivec2 Size() const;  // in pixels
    void ReadEvents(bool wait);
    static void OnDisplayLost(void (*last)());  // the display server has gone; the program ends after this call
    bool IsClosed() const { return closed; }
    bool IsVisible() const;  // neither minimised nor hidden
    void Show();             // what was drawn
    void SavePicture(const std::string& file) const;

private:
    static constexpr int64_t mouse = -2, nobody = -1;  // beside the system's numbers
    struct Finger {
        int64_t id = nobody;
        Vec2 pixel{0};
    };
    Vec2 PixelOf(float x, float y) const;
    void Touch(int64_t id, TouchPhase phase, Vec2 pixel);

    SDL_Window* window = nullptr;
    void* context = nullptr;
    bool closed = false;
    std::array<Finger, 10> fingers;  // that are down; the mouse is one while its button is
};

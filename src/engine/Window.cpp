#include "engine/Window.h"

#include <epoxy/gl.h>
#include <png.h>
#include <pthread.h>
#include <SDL.h>

#include <algorithm>
#include <cstdlib>
#include <ctime>
#include <stdexcept>
#include <string_view>
#include <vector>

#include "engine/Input.h"
#include "engine/StartFault.h"

// Mesa's software GL frees a fence once all its threads have passed it, though the last of them may still be unlocking
// it and then writes into memory that is somebody else's. This takes the place of the system's function, in all
// libraries, and lets that thread finish; there is nothing else to do.
extern "C" int pthread_mutex_destroy(pthread_mutex_t* mutex) noexcept {
    const timespec latest{std::time(nullptr) + 2, 0};
    if (pthread_mutex_timedlock(mutex, &latest) == 0) pthread_mutex_unlock(mutex);
    return 0;
}

namespace {
// Under X11 the library ends the program, which could neither say why nor save. SDL loads it, too.
template <class Handler>
void SetX11Handler(const char* setter, Handler handler) {
    if (SDL_GetCurrentVideoDriver() != std::string_view("x11")) return;
    void* library = SDL_LoadObject("libX11.so.6");
    void* set = library ? SDL_LoadFunction(library, setter) : nullptr;
    if (set) reinterpret_cast<Handler (*)(Handler)>(set)(handler);
}
}  // namespace

Window::Window(const std::string& title, bool visible, glm::ivec2 size) {
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "0");
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");  // who comes back by a click on a button has pressed it
    if (!visible) SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    // Without a display SDL falls back on drivers that show nothing, unless they were asked for.
    const bool ready = SDL_InitSubSystem(SDL_INIT_VIDEO) == 0;
    const std::string_view driver = ready ? SDL_GetCurrentVideoDriver() : "";
    if (!ready || (visible && !SDL_getenv("SDL_VIDEODRIVER") && (driver == "offscreen" || driver == "dummy")))
        throw StartFault("start_display");
    SetX11Handler<int (*)(void*, void*)>("XSetErrorHandler", [](void*, void*) { return 0; });  // SDL sees the failure
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);  // without one the interface is drawn much faster in software

    SDL_Rect screen;
    const bool isSeen = visible && driver != "offscreen";
    if (isSeen && SDL_GetDisplayUsableBounds(0, &screen) == 0 && screen.h * 9 / 10 < size.y)
        size = size * (screen.h * 9 / 10) / size.y;
    const Uint32 flags = SDL_WINDOW_OPENGL | (visible ? SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI : 0);
    window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.x, size.y, flags);
    context = window ? SDL_GL_CreateContext(window) : nullptr;
    if (!context) {
        const StartFault fault("start_graphics", SDL_GetError());
        SDL_DestroyWindow(window);  // it would stand empty behind the message
        throw fault;
    }
    SDL_LoadObject("libGL.so.1");  // epoxy looks for it with each function, and through all folders until it is there
    // A faster screen must not make the frames shorter than 1/60 s: there the app alone keeps the time.
    SDL_DisplayMode mode;
    SDL_GL_SetSwapInterval(visible && SDL_GetCurrentDisplayMode(0, &mode) == 0 && mode.refresh_rate <= 61);
}

Window::~Window() {
    SDL_GL_DeleteContext(context);
    SDL_DestroyWindow(window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

glm::ivec2 Window::Size() const {
    glm::ivec2 size;
    SDL_GL_GetDrawableSize(window, &size.x, &size.y);
    return size;
}

void Window::OnDisplayLost(void (*last)()) {
    static void (*call)() = nullptr;
    call = last;
    SetX11Handler<int (*)(void*)>("XSetIOErrorHandler", [](void*) {
        call();
        std::_Exit(1);
        return 0;
    });
}

// Of a point in parts of the window, from its upper left.
Vec2 Window::PixelOf(float x, float y) const { return Vec2(x, 1 - y) * Vec2(Size()); }

// Whoever was lifted because the window was left is nobody until he comes down again.
void Window::Touch(int64_t id, TouchPhase phase, Vec2 pixel) {
    auto finger = std::ranges::find(fingers, id, &Finger::id);
    if (finger == fingers.end() && phase == TouchPhase::Began) finger = std::ranges::find(fingers, nobody, &Finger::id);
    if (finger != fingers.end()) {
        const bool isDown = phase != TouchPhase::Ended;
        *finger = {isDown ? id : nobody, pixel};
        Input::MoveFinger(int(finger - fingers.begin()), isDown, pixel);
    } else if (id == mouse && fingers[0].id == nobody) {
        Input::MoveFinger(0, false, pixel);  // the wheel turns there
    }
}

void Window::ReadEvents(bool wait) {
    if (wait) SDL_WaitEventTimeout(nullptr, 200);
    int width = 1, height = 1;
    SDL_GetWindowSize(window, &width, &height);
    SDL_Event event;
    const auto moveMouse = [&](TouchPhase phase, int x, int y) {
        Touch(mouse, phase, PixelOf(float(x) / float(width), float(y) / float(height)));
    };
    const auto moveFinger = [&](TouchPhase phase) {
        Touch(event.tfinger.fingerId, phase, PixelOf(event.tfinger.x, event.tfinger.y));
    };
    while (SDL_PollEvent(&event)) {
        switch (event.type) {
            case SDL_QUIT:
                closed = true;
                break;
            case SDL_MOUSEBUTTONDOWN:
            case SDL_MOUSEBUTTONUP:
                if (event.button.button == SDL_BUTTON_LEFT)
                    moveMouse(event.type == SDL_MOUSEBUTTONDOWN ? TouchPhase::Began : TouchPhase::Ended, event.button.x,
                              event.button.y);
                break;
            case SDL_MOUSEMOTION:
                moveMouse(TouchPhase::Moved, event.motion.x, event.motion.y);
                break;
            case SDL_WINDOWEVENT:  // elsewhere it may not hear who is lifted
                if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST || event.window.event == SDL_WINDOWEVENT_HIDDEN ||
                    event.window.event == SDL_WINDOWEVENT_MINIMIZED)
                    for (const Finger& finger : fingers)
                        if (finger.id != nobody) Touch(finger.id, TouchPhase::Ended, finger.pixel);
                break;
            case SDL_MOUSEWHEEL:
                Input::TurnWheel(event.wheel.preciseY);
                break;
            case SDL_FINGERDOWN:
                moveFinger(TouchPhase::Began);
                break;
            case SDL_FINGERMOTION:
                moveFinger(TouchPhase::Moved);
                break;
            case SDL_FINGERUP:
                moveFinger(TouchPhase::Ended);
                break;
            case SDL_KEYDOWN:
                if (event.key.repeat == 0 &&
                    (event.key.keysym.sym == SDLK_ESCAPE || event.key.keysym.sym == SDLK_AC_BACK))
                    Input::PressBack();
                if (event.key.keysym.sym == SDLK_BACKSPACE) Input::Type("\b");
                if (event.key.keysym.sym == SDLK_RETURN) Input::Type("\n");
                break;
            case SDL_TEXTINPUT:
                Input::Type(event.text.text);
                break;
            default:
                break;
        }
    }
}

void Window::SetTitle(const std::string& title) { SDL_SetWindowTitle(window, title.c_str()); }

bool Window::IsVisible() const { return !(SDL_GetWindowFlags(window) & (SDL_WINDOW_HIDDEN | SDL_WINDOW_MINIMIZED)); }

void Window::Show() { SDL_GL_SwapWindow(window); }

void Window::SavePicture(const std::string& file) const {
    const glm::ivec2 size = Size();
    std::vector<unsigned char> pixels(size_t(size.x) * size_t(size.y) * 4);
    glPixelStorei(GL_PACK_ALIGNMENT, 1);
    glReadPixels(0, 0, size.x, size.y, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    for (size_t i = 3; i < pixels.size(); i += 4) pixels[i] = 255;
    png_image picture{};
    picture.version = PNG_IMAGE_VERSION;
    picture.width = png_uint_32(size.x);
    picture.height = png_uint_32(size.y);
    picture.format = PNG_FORMAT_RGBA;
    const int upward = -size.x * 4;
    if (!png_image_write_to_file(&picture, file.c_str(), 0, pixels.data(), upward, nullptr))
        throw std::runtime_error("can't write " + file + ": " + picture.message);
}

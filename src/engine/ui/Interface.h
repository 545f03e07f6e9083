#pragma once
#include <cstdint>

#include "engine/paint/Painter.h"

class App;

void RegisterInterface();  // names the components of the interface, for asset files

// Joins the interface to the running program: touches, clips, drawing. Made beside the app; owns the painter.
class Interface {
public:
    explicit Interface(App& app);
    ~Interface();
    Interface(const Interface&) = delete;

    static Painter* GetPainter();  // null while there is no interface
    void Draw();                   // into the bound framebuffer

private:
    App& app;
    Painter painter;
    int64_t painting = 0;  // counts how often all pictures had to be painted anew
};

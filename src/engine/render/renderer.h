// Draws the world in a window, or into memory.
#pragma once
#include <memory>
#include <optional>
#include <string>

#include "engine/assets/png.h"
#include "engine/core/values.h"

namespace engine {
class Camera;
class Texture;
class World;

class Renderer {
public:
    struct Options {
        int width = 1280, height = 720;
        std::string title;
        bool window = false;   // needs a display
        bool mayGrow = false;  // on a large display, the window takes two thirds of it
        engine::Image icon;
        // Smooth edges of tilted pictures. If unset: only with a graphics card, because software needs three times as
        // long for them.
        std::optional<bool> isSmooth;
    };
    // Returns none and logs a line if this machine can't draw.
    static std::unique_ptr<Renderer> Make(const Options&);
    virtual ~Renderer();
    static Renderer* Current();  // null if nothing is drawn

    virtual void Resize(int width, int height) = 0;  // size of the picture; a window sets its own
    virtual void Draw(World&) = 0;                   // and shows the result in the window

    virtual void Take(Texture&) = 0;  // uploads a texture early, which makes its first frame shorter

    struct Image : engine::Image {
        Color At(int x, int y) const;
    };
    virtual Image ReadPixels() = 0;  // the last picture
    // Returns what a camera sees now, independent of the screen.
    virtual Image Photograph(World&, Camera&, int width, int height) = 0;
    bool Capture(const std::string& pngPath);  // if it can't write the file, it logs a line and returns false

    struct Figures {
        int drawCalls = 0;  // 0: nothing has changed, so the picture stayed
        int widgets = 0, rebuilt = 0;
        float preparation = 0;  // milliseconds until drawing began
    };
    virtual Figures LastFrame() const = 0;
};

// Adds cameras, particles, animators and so on to the components that layouts can use.
void AddRenderComponents();
}  // namespace engine

// Puts the world on the screen, or into a picture where there is none.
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
        bool mayGrow = false;  // on a large one the window takes two thirds of it
        engine::Image icon;
        // Tilted edges without steps; none: where a graphics card draws, as a processor takes three times as long.
        std::optional<bool> isSmooth;
    };
    // None and a log line if this machine cannot do it.
    static std::unique_ptr<Renderer> Make(const Options&);
    virtual ~Renderer();
    static Renderer* Current();  // none where nothing is drawn

    virtual void Resize(int width, int height) = 0;  // of the picture; a window tells its own size
    virtual void Draw(World&) = 0;                   // and shows it in the window

    virtual void Take(Texture&) = 0;  // before it is shown: that frame is shorter then

    struct Image : engine::Image {
        Color At(int x, int y) const;
    };
    virtual Image ReadPixels() = 0;  // what was drawn last
    // What one camera sees now, apart from the screen.
    virtual Image Photograph(World&, Camera&, int width, int height) = 0;
    bool Capture(const std::string& pngPath);  // false and a log line: could not be written

    struct Figures {
        int drawCalls = 0;  // 0: nothing had changed, so the picture stayed
        int widgets = 0, rebuilt = 0;
        float preparation = 0;  // milliseconds until drawing began
    };
    virtual Figures LastFrame() const = 0;
};

// Lets layouts name cameras, particles, animators and the like.
void AddRenderComponents();
}  // namespace engine

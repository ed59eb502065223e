// The part of drawing that uses the graphics library: context, programs and textures.
#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "mesh.h"
#include "renderer.h"

struct SDL_Window;

namespace engine::graphics {
// What everything is drawn to: a window, or only memory.
class Context {
public:
    static std::unique_ptr<Context> Make(const Renderer::Options&);
    virtual ~Context() = default;
    virtual bool WindowSize(int& width, int& height) const = 0;  // returns false if there is no window
    virtual bool IsSeen() const { return true; }                 // false while the window is minimised
    virtual void Present() = 0;
};

class Target {  // a texture that can be drawn into
public:
    ~Target();
    void Resize(int width, int height);
    void Smooth() const;  // call it after drawing: copies the result into the texture
    int width = 0, height = 0;
    int samples = 0;                             // for each pixel, for smooth edges; 0: draws directly into the texture
    unsigned texture = 0, frame = 0, drawn = 0;  // names of the texture, the buffer to read and the buffer to draw into

private:
    void Free();
    unsigned samples_ = 0;
};

class Textures {
public:
    ~Textures();
    unsigned Use(Texture&);      // uploads changes and returns the texture's name in the graphics library
    void Repeat(unsigned name);  // repeats the picture beyond its edges
    Target& TargetOf(Texture&);  // for a texture that cameras draw into
    void Collect();              // frees textures whose assets are gone
    unsigned StandIn();          // shown for a missing picture; its borders are StandInBorder wide
    unsigned Dot();              // a soft dot, for particles
    unsigned changes = 0;        // number of uploads
    int samples = 0;             // for each pixel of a Target
    static constexpr int StandInSize = 48, StandInBorder = 16;

private:
    void Send(unsigned name, Texture&);
    struct Kept {
        Ref<Texture> asset;
        unsigned name;
        std::unique_ptr<Target> target;
    };
    std::vector<Kept> kept_;
    unsigned standIn_ = 0, dot_ = 0;
};

constexpr int MostTextures = 8;  // in one draw call
struct Batch {
    std::uint32_t first = 0, quads = 0;
    std::array<unsigned, MostTextures> textures{};
    int used = 0;
    DrawMode mode = DrawMode::Plain;  // of the first rectangle
};

class Painter {
public:
    Painter();
    ~Painter();
    void SetVertices(const std::vector<Vertex>&);
    void Draw(const Batch&, const Mat4& viewProjection);
    // Without a graphics card, a draw call only has one texture and one mode. The processor would otherwise evaluate
    // all of them for each pixel.
    bool isSoftware = false;
    float time = 0;  // seconds, for effects that move by themselves; starts again after a minute

private:
    struct Program {
        unsigned name = 0;
        int view = -1, time = -1;
    };
    Program& ProgramFor(const Batch&);
    std::array<Program, 4> programs_;       // for 1, 2, 4 and 8 textures, in any mode
    std::array<Program, 12> modePrograms_;  // for one texture and one mode
    unsigned array_ = 0, vertices_ = 0, indices_ = 0;
    std::size_t indexed_ = 0;
};
}  // namespace engine::graphics

// What surfaces look like: shaders by name and the values they are given. Code sets and reads these values; the
// drawing uses the colour, the main texture and the shaders it knows.
#pragma once
#include <map>
#include <memory>
#include <set>
#include <string>
#include <string_view>

#include "engine/assets/asset.h"

namespace engine {
// How a known shader changes what is drawn. Unknown ones draw plainly.
enum class DrawMode : std::uint8_t {
    Plain,
    Glyph,     // a font's
    Grey,      // without colours
    Additive,  // lights up what is behind
    Mask,      // only the picture's outline, filled with the colour
    Solid,     // no picture at all
    Red,       // without other colours
    Overlay,   // lit up in part
    Sheen      // light wanders over it
};

class Shader : public Asset {
public:
    using Asset::Asset;
    DrawMode mode = DrawMode::Plain;
    static Shader& Find(std::string_view name);  // always answers; the same name gives the same shader
};

class Material : public Asset {
public:
    explicit Material(std::string path = {}, std::string_view shaderName = {});
    std::unique_ptr<Material> Copy() const;  // a copy of its own, named "… (Instance)"

    Ref<Shader> shader;
    int renderQueue = -1;                              // -1: the shader's own
    std::map<std::string, float, std::less<>> floats;  // whole numbers too
    std::map<std::string, Color, std::less<>> colors;
    std::map<std::string, Vec4, std::less<>> vectors;
    std::map<std::string, Ref<Texture>, std::less<>> textures;
    struct Placing {
        Vec2 scale{1}, offset{0};
    };
    std::map<std::string, Placing, std::less<>> placings;  // tiling and offset, by texture
    std::set<std::string, std::less<>> keywords;

    bool Has(std::string_view name) const;
    float GetFloat(std::string_view name, float none = 0) const;
    int GetInt(std::string_view name, int none = 0) const { return int(GetFloat(name, float(none))); }
    Color GetColor(std::string_view name, Color none = {}) const;
    Texture* GetTexture(std::string_view name) const;
    void SetFloat(std::string_view name, float value) { floats.insert_or_assign(std::string(name), value); }
    void SetInt(std::string_view name, int value) { SetFloat(name, float(value)); }
    void SetColor(std::string_view name, Color value) { colors.insert_or_assign(std::string(name), value); }
    void SetTexture(std::string_view name, Ref<Texture> value) { textures.insert_or_assign(std::string(name), value); }

    Color MainColor() const { return GetColor("_Color"); }
    void SetMainColor(Color value) { SetColor("_Color", value); }
    Texture* MainTexture() const { return GetTexture("_MainTex"); }
    void SetMainTexture(Ref<Texture> value) { SetTexture("_MainTex", value); }
    Placing& MainPlacing() { return placings["_MainTex"]; }
};

// A texture that cameras draw into.
class RenderTexture : public Texture {
public:
    RenderTexture(std::string name, int width, int height) : Texture(std::move(name), width, height) {}
};

// What all shaders and scenes share.
struct RenderSettings {
    std::map<std::string, Color, std::less<>> globalColors;
    std::map<std::string, float, std::less<>> globalFloats;
    std::set<std::string, std::less<>> globalKeywords;
    bool fog = false;
    Color fogColor{0.5f, 0.5f, 0.5f, 1};
    float fogStartDistance = 0, fogEndDistance = 300;
    Color ambientLight{0.2f, 0.2f, 0.2f, 1};
    static RenderSettings& Get();
};
}  // namespace engine

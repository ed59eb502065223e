// Materials: a shader by name, and its values. Drawing only uses known shaders, the colour, the main texture with its
// placing, and the values "_CullMode" and "_ColorBG". Other values are stored for the code that reads them.
#pragma once
#include <map>
#include <memory>
#include <set>
#include <string>
#include <string_view>

#include "engine/assets/asset.h"

namespace engine {
// The effects of known shaders. Unknown shaders draw plainly. The shader's code in graphics.cpp contains these numbers.
// For a new one, enlarge Painter::modePrograms_, too.
enum class DrawMode : std::uint8_t {
    Plain,
    Glyph,     // for fonts
    Grey,      // without colour
    Additive,  // brightens what is behind
    Mask,      // the picture's shape, filled with the colour
    Solid,     // only the colour, no picture
    Red,       // grey, tinted red
    Overlay,   // partly brightened
    Sheen,     // light moves across it
    Blur,      // far out of focus
    Outline,   // a fine edge around the picture's shape, in the colour, and faint light beyond it
    Vivid      // stronger colours, above all where the picture is pale
};

class Shader : public Asset {
public:
    using Asset::Asset;
    DrawMode mode = DrawMode::Plain;
    static Shader& Find(std::string_view name);  // creates unknown ones; the same name always gives the same shader
};

class Material : public Asset {
public:
    explicit Material(std::string path = {}, std::string_view shaderName = {});
    std::unique_ptr<Material> Copy() const;  // an independent copy with "(Instance)" added to its name

    Ref<Shader> shader;
    int renderQueue = -1;                              // -1: the default of the shader
    std::map<std::string, float, std::less<>> floats;  // also integers
    std::map<std::string, Color, std::less<>> colors;
    std::map<std::string, Vec4, std::less<>> vectors;
    std::map<std::string, Ref<Texture>, std::less<>> textures;
    struct Placing {
        Vec2 scale{1}, offset{0};
    };
    std::map<std::string, Placing, std::less<>> placings;  // tiling and offset for each texture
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

// Settings for all shaders and scenes. Drawing only uses the fog and the global colour "_ColorBG".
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

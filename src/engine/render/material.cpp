#include "material.h"

namespace engine {
namespace {
// Known shaders, by a part of their name.
struct Known {
    std::string_view part;
    DrawMode mode;
};
constexpr Known knownShaders[] = {{"Additive", DrawMode::Additive}, {"Grey", DrawMode::Grey},
                                  {"Gray", DrawMode::Grey},         {"Monochrome", DrawMode::Grey},
                                  {"RedOut", DrawMode::Red},        {"ColorOverlay", DrawMode::Overlay},
                                  {"Silhouette", DrawMode::Mask},   {"VariantCardShader", DrawMode::Sheen},
                                  {"Blur", DrawMode::Blur},         {"Outline", DrawMode::Outline},
                                  {"Vivid", DrawMode::Vivid}};
}  // namespace

Shader& Shader::Find(std::string_view name) {
    static std::map<std::string, std::unique_ptr<Shader>, std::less<>> shaders;
    if (auto found = shaders.find(name); found != shaders.end()) return *found->second;
    auto& shader = *shaders.emplace(name, std::make_unique<Shader>(std::string(name))).first->second;
    for (auto& k : knownShaders)
        if (name.find(k.part) != name.npos) shader.mode = k.mode;
    return shader;
}

Material::Material(std::string path, std::string_view shaderName)
    : Asset(std::move(path)), shader(Shader::Find(shaderName)) {}

std::unique_ptr<Material> Material::Copy() const {
    auto copy = std::make_unique<Material>(path.ends_with(" (Instance)") ? path : path + " (Instance)");
    copy->shader = shader;
    copy->renderQueue = renderQueue;
    copy->floats = floats;
    copy->colors = colors;
    copy->vectors = vectors;
    copy->textures = textures;
    copy->placings = placings;
    copy->keywords = keywords;
    return copy;
}

bool Material::Has(std::string_view name) const {
    return floats.contains(name) || colors.contains(name) || vectors.contains(name) || textures.contains(name);
}

float Material::GetFloat(std::string_view name, float none) const {
    const auto found = floats.find(name);
    return found == floats.end() ? none : found->second;
}

Color Material::GetColor(std::string_view name, Color none) const {
    const auto found = colors.find(name);
    return found == colors.end() ? none : found->second;
}

Texture* Material::GetTexture(std::string_view name) const {
    const auto found = textures.find(name);
    return found == textures.end() ? nullptr : found->second.Get();
}

RenderSettings& RenderSettings::Get() {
    static RenderSettings settings;
    return settings;
}
}  // namespace engine

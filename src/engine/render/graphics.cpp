#include "graphics.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <cmath>
#include <cstddef>
#include <numeric>
#include <utility>

#include "engine/assets/png.h"
#include "engine/assets/unread_picture.h"
#include "engine/core/log.h"

namespace engine::graphics {
Target::~Target() { Free(); }
void Target::Free() {
    if (drawn != frame) glDeleteFramebuffers(1, &drawn);
    glDeleteFramebuffers(1, &frame);
    glDeleteRenderbuffers(1, &samples_);
    glDeleteTextures(1, &texture);
}

void Target::Resize(int w, int h) {
    if (w == width && h == height) return;
    Free();
    width = w, height = h;
    glGenTextures(1, &texture);
    glBindTexture(GL_TEXTURE_2D, texture);
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, w, h);
    for (auto way : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER}) glTexParameteri(GL_TEXTURE_2D, way, GL_LINEAR);
    for (auto way : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) glTexParameteri(GL_TEXTURE_2D, way, GL_CLAMP_TO_EDGE);
    glGenFramebuffers(1, &frame);
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
    drawn = frame;
    if (samples) {
        glGenRenderbuffers(1, &samples_);
        glBindRenderbuffer(GL_RENDERBUFFER, samples_);
        glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, GL_RGBA8, w, h);
        glGenFramebuffers(1, &drawn);
        glBindFramebuffer(GL_FRAMEBUFFER, drawn);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, samples_);
    }
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT);
    Smooth();
}

void Target::Smooth() const {
    if (drawn == frame) return;
    glBindFramebuffer(GL_READ_FRAMEBUFFER, drawn);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, frame);
    glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
}

Textures::~Textures() {
    for (auto& k : kept_)
        if (!k.target) glDeleteTextures(1, &k.name);
    glDeleteTextures(1, &standIn_);
    glDeleteTextures(1, &dot_);
    for (auto& k : kept_)
        if (auto* t = k.asset.Get()) t->gpu = 0;
}

void Textures::Send(unsigned name, Texture& t) {
    ++changes;
    glBindTexture(GL_TEXTURE_2D, name);
    std::vector<std::uint8_t> pixels = t.isOnlySeen ? std::exchange(t.pixels, {}) : t.pixels;
    if (!t.isOnlySeen) MultiplyByAlpha(pixels);
    pixels.resize(std::size_t(t.width) * std::size_t(t.height) * 4);
    glPixelStorei(GL_UNPACK_ALIGNMENT, 4);
    // Set the filter before the pixels. It tells the driver to allocate the smaller copies, too, instead of moving the
    // texture when they are generated.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_NEAREST);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    for (auto way : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) glTexParameteri(GL_TEXTURE_2D, way, GL_CLAMP_TO_EDGE);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, t.width, t.height, 0, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    glGenerateMipmap(GL_TEXTURE_2D);
}

unsigned Textures::Use(Texture& t) {
    if (t.gpu && t.gpuVersion == t.version) return t.gpu;
    if (dynamic_cast<RenderTexture*>(&t)) return TargetOf(t).texture;
    if (t.width <= 0 || t.height <= 0) return StandIn();
    if (!t.gpu && t.isOnlySeen && t.pixels.empty()) ReadPixels(t);
    if (!t.gpu) {
        glGenTextures(1, &t.gpu);
        kept_.push_back({t, t.gpu, nullptr});
    }
    Send(t.gpu, t);
    t.gpuVersion = t.version;
    return t.gpu;
}

void Textures::Repeat(unsigned name) {
    glBindTexture(GL_TEXTURE_2D, name);
    for (auto way : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) glTexParameteri(GL_TEXTURE_2D, way, GL_REPEAT);
}

Target& Textures::TargetOf(Texture& t) {
    for (auto& k : kept_)
        if (k.target && k.asset.Get() == &t) {
            k.target->Resize(t.width, t.height);
            return *k.target;
        }
    auto& k = kept_.emplace_back(Kept{t, 0, std::make_unique<Target>()});
    k.target->samples = samples;
    k.target->Resize(std::max(t.width, 1), std::max(t.height, 1));
    return *k.target;
}

void Textures::Collect() {
    std::erase_if(kept_, [](Kept& k) {
        if (k.asset && (k.target || k.asset->gpu == k.name)) return false;
        if (!k.target) glDeleteTextures(1, &k.name);
        return true;
    });
}

unsigned Textures::StandIn() {
    if (standIn_) return standIn_;
    // Draws a soft plate with a bright rim and round corners.
    Texture plate("", StandInSize, StandInSize);
    plate.pixels.clear();
    constexpr float Half = StandInSize / 2.0f, Round = 12;
    for (int y = 0; y < StandInSize; ++y)
        for (int x = 0; x < StandInSize; ++x) {
            const Vec2 p = glm::abs(Vec2(float(x) + 0.5f, float(y) + 0.5f) - Half) - (Half - 1 - Round);
            const float inside = Round - glm::length(glm::max(p, Vec2(0))) - std::min(std::max(p.x, p.y), 0.0f);
            const float rim = std::clamp(2.5f - inside, 0.0f, 1.0f),
                        fill = 0.55f + 0.12f * (1 - float(y) / StandInSize);
            const float alpha = std::clamp(inside + 0.5f, 0.0f, 1.0f) * (fill + (1 - fill) * rim);
            const float light = 0.30f + 0.1f * (1 - float(y) / StandInSize) + 0.5f * rim;
            for (float v : {light * 0.92f, light * 0.98f, light * 1.15f, alpha})
                plate.pixels.push_back(std::uint8_t(std::clamp(v, 0.0f, 1.0f) * 255));
        }
    glGenTextures(1, &standIn_);
    Send(standIn_, plate);
    return standIn_;
}

unsigned Textures::Dot() {
    if (dot_) return dot_;
    constexpr int Size = 32;
    Texture dot("", Size, Size);
    dot.pixels.clear();
    for (int y = 0; y < Size; ++y)
        for (int x = 0; x < Size; ++x) {
            const float away = glm::length(Vec2(float(x) + 0.5f, float(y) + 0.5f) / (Size / 2.0f) - 1.0f);
            const float light = std::max(0.0f, 1 - away);
            dot.pixels.insert(dot.pixels.end(), {255, 255, 255, std::uint8_t(light * light * 255)});
        }
    glGenTextures(1, &dot_);
    Send(dot_, dot);
    return dot_;
}

namespace {
constexpr const char* vertexShader = R"(
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 color;
layout(location = 3) in vec4 clip;
layout(location = 4) in uvec3 kind;
uniform mat4 view;
out vec2 at;
out vec4 tint;
out vec4 inside;
flat out uvec3 how;
void main() {
    gl_Position = view * vec4(position, 1.0);
    at = uv;
    tint = vec4(color.rgb * color.a, color.a);
    inside = clip;
    how = kind;
}
)";

// The number of textures and the MODE are defined in front of this code. The modes are the values of DrawMode.
constexpr const char* fragmentShader = R"(
precision highp float;
precision highp int;
in vec2 at;
in vec4 tint;
in vec4 inside;
flat in uvec3 how;
out vec4 result;
uniform sampler2D textures[TEXTURES];
uniform float time;
#define OR(n) { vec4 other = texture(textures[n], at); if (how.x == uint(n)) t = other; }

// Enlarges a small copy of the picture. The curve between its pixels is so smooth that they can't be seen.
// copy: 4 is a sixteenth of the picture's size, 2 a quarter.
vec4 Blurred(sampler2D picture, int copy) {
    vec2 size = max(vec2(textureSize(picture, copy)), 1.0), place = at * size - 0.5;
    vec2 f = fract(place), g = 1.0 - f;
    vec2 first = g * g * g / 6.0, second = (4.0 - 6.0 * f * f + 3.0 * f * f * f) / 6.0, last = f * f * f / 6.0;
    vec2 before = first + second, after = 1.0 - before;
    vec2 low = (floor(place) - 0.5 + second / before) / size, high = (floor(place) + 1.5 + last / after) / size;
#define COPY(x, y) textureLod(picture, vec2(x, y), float(copy))
    return before.y * (before.x * COPY(low.x, low.y) + after.x * COPY(high.x, low.y)) +
           after.y * (before.x * COPY(low.x, high.y) + after.x * COPY(high.x, high.y));
}
#define OR_BLURRED(n) if (how.x == uint(n)) t = Blurred(textures[n], MODE == 10u ? 2 : 4);

void main() {
    vec4 t = texture(textures[0], at);
#if TEXTURES > 1
    OR(1)
#endif
#if TEXTURES > 2
    OR(2) OR(3)
#endif
#if TEXTURES > 4
    OR(4) OR(5) OR(6) OR(7)
#endif
    if (MODE == 9u || MODE == 10u) {
        OR_BLURRED(0)
#if TEXTURES > 1
        OR_BLURRED(1)
#endif
#if TEXTURES > 2
        OR_BLURRED(2) OR_BLURRED(3)
#endif
#if TEXTURES > 4
        OR_BLURRED(4) OR_BLURRED(5) OR_BLURRED(6) OR_BLURRED(7)
#endif
    }
    vec4 c = t * tint;
    if (MODE == 1u) c = tint * t.r;
    else if (MODE == 2u) c = vec4(vec3(dot(t.rgb, vec3(0.299, 0.587, 0.114))), t.a) * tint;
    else if (MODE == 3u) c.a = 0.0;
    else if (MODE == 4u) c = tint * t.a;
    else if (MODE == 5u) c = tint;
    else if (MODE == 6u) c = vec4(dot(t.rgb, vec3(0.299, 0.587, 0.114)) * vec3(1.0, 0.45, 0.5), t.a) * tint;
    else if (MODE == 7u) c = vec4(mix(c.rgb, vec3(c.a), float(how.z) / 255.0), c.a);
    else if (MODE == 8u) {
        // Colours drift over the whole picture, and now and then a band of light crosses it.
        float way = at.x + at.y * 0.6;
        float band = abs(fract(way * 0.4 - time * 0.2) - 0.5);
        vec3 drift = 0.5 + 0.5 * cos(6.2832 * (way * 1.5 - time * 0.15 + vec3(0.0, 0.33, 0.67)));
        float bright = dot(t.rgb, vec3(0.299, 0.587, 0.114));
        c.rgb += (c.a - c.rgb) * (drift * (0.05 + 0.2 * bright) + 0.35 * smoothstep(0.09, 0.0, band));
    }
    else if (MODE == 10u) {
        vec2 margin = min(at, 1.0 - at);  // the light ends before the picture does
        c = tint * smoothstep(0.02, 0.12, t.a) * smoothstep(0.0, 0.02, min(margin.x, margin.y));
    }
    else if (MODE == 11u) {
        vec3 own = t.rgb / max(t.a, 0.004);
        own = mix(own, own * own, 0.6 * dot(own, vec3(0.299, 0.587, 0.114)));
        own = mix(vec3(dot(own, vec3(0.299, 0.587, 0.114))), own, 1.3);
        c = vec4(clamp(own, 0.0, 1.0) * t.a, t.a) * tint;
    }
    vec2 d = min(inside.xy, inside.zw);
    result = c * clamp(min(d.x, d.y), 0.0, 1.0);
}
)";

unsigned Compile(GLenum kind, const std::string& head, const char* source) {
    const unsigned shader = glCreateShader(kind);
    const std::string first = "#version 300 es\n" + head;
    const char* texts[] = {first.c_str(), source};
    glShaderSource(shader, 2, texts, nullptr);
    glCompileShader(shader);
    int good = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &good);
    if (!good) {
        char why[600] = "";
        glGetShaderInfoLog(shader, sizeof why, nullptr, why);
        LogError(std::string("A shader could not be compiled: ") + why);
    }
    return shader;
}
}  // namespace

Painter::Painter() {
    const auto* driver = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    for (const std::string_view name : {"llvmpipe", "softpipe", "swrast", "SwiftShader", "Software"})
        isSoftware |= driver && std::string_view(driver).find(name) != std::string_view::npos;
    glGenVertexArrays(1, &array_);
    glGenBuffers(1, &vertices_);
    glGenBuffers(1, &indices_);
    glBindVertexArray(array_);
    glBindBuffer(GL_ARRAY_BUFFER, vertices_);
    const auto field = [](unsigned place, int count, GLenum type, bool normalized, std::size_t offset) {
        glEnableVertexAttribArray(place);
        glVertexAttribPointer(place, count, type, normalized, sizeof(Vertex), reinterpret_cast<const void*>(offset));
    };
    field(0, 3, GL_FLOAT, false, offsetof(Vertex, position));
    field(1, 2, GL_FLOAT, false, offsetof(Vertex, uv));
    field(2, 4, GL_UNSIGNED_BYTE, true, offsetof(Vertex, color));
    field(3, 4, GL_FLOAT, false, offsetof(Vertex, clip));
    glEnableVertexAttribArray(4);
    glVertexAttribIPointer(4, 3, GL_UNSIGNED_BYTE, sizeof(Vertex),
                           reinterpret_cast<const void*>(offsetof(Vertex, slot)));
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices_);
}

Painter::~Painter() {
    for (auto& p : programs_) glDeleteProgram(p.name);
    for (auto& p : modePrograms_) glDeleteProgram(p.name);
    glDeleteVertexArrays(1, &array_);
    glDeleteBuffers(1, &vertices_);
    glDeleteBuffers(1, &indices_);
}

Painter::Program& Painter::ProgramFor(const Batch& batch) {
    const std::size_t index = batch.used <= 1 ? 0 : batch.used <= 2 ? 1 : batch.used <= 4 ? 2 : 3;
    Program& p = isSoftware ? modePrograms_[std::size_t(batch.mode)] : programs_[index];
    if (p.name) return p;
    const int count = 1 << index;
    const std::string mode = isSoftware ? std::to_string(int(batch.mode)) + "u" : "how.y";
    p.name = glCreateProgram();
    const unsigned shaders[] = {
        Compile(GL_VERTEX_SHADER, "", vertexShader),
        Compile(GL_FRAGMENT_SHADER, "#define TEXTURES " + std::to_string(count) + "\n#define MODE " + mode + "\n",
                fragmentShader)};
    for (unsigned s : shaders) {
        glAttachShader(p.name, s);
        glDeleteShader(s);  // it is freed with the program
    }
    glLinkProgram(p.name);
    p.view = glGetUniformLocation(p.name, "view");
    p.time = glGetUniformLocation(p.name, "time");
    std::array<int, MostTextures> units;
    std::iota(units.begin(), units.end(), 0);
    glUseProgram(p.name);
    glUniform1iv(glGetUniformLocation(p.name, "textures"), count, units.data());
    return p;
}

void Painter::SetVertices(const std::vector<Vertex>& all) {
    glBindVertexArray(array_);
    glBindBuffer(GL_ARRAY_BUFFER, vertices_);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(all.size() * sizeof(Vertex)), all.data(), GL_STREAM_DRAW);
    if (const std::size_t quads = all.size() / 4; quads > indexed_) {
        indexed_ = std::max(quads, indexed_ * 2);
        std::vector<std::uint32_t> corners;
        corners.reserve(indexed_ * 6);
        for (std::uint32_t i = 0; i < indexed_ * 4; i += 4)
            for (std::uint32_t k : {0, 1, 2, 0, 2, 3}) corners.push_back(i + k);
        glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(corners.size() * 4), corners.data(), GL_STATIC_DRAW);
    }
}

void Painter::Draw(const Batch& batch, const Mat4& viewProjection) {
    const Program& p = ProgramFor(batch);
    glUseProgram(p.name);
    glUniformMatrix4fv(p.view, 1, GL_FALSE, &viewProjection[0][0]);
    glUniform1f(p.time, time);
    for (int i = 0; i < batch.used; ++i) {
        glActiveTexture(GLenum(GL_TEXTURE0 + i));
        glBindTexture(GL_TEXTURE_2D, batch.textures[std::size_t(i)]);
    }
    glActiveTexture(GL_TEXTURE0);
    glBindVertexArray(array_);
    glDrawElements(GL_TRIANGLES, GLsizei(batch.quads * 6), GL_UNSIGNED_INT,
                   reinterpret_cast<const void*>(std::size_t(batch.first) * 6 * 4));
}
}  // namespace engine::graphics

#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>

#include "engine/assets/loader.h"
#include "engine/assets/resources.h"
#include "engine/core/files.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/render/camera.h"
#include "engine/render/material.h"
#include "engine/render/particles.h"
#include "engine/render/renderer.h"
#include "engine/ui/widget.h"

using namespace engine;

namespace {
constexpr Color red{1, 0, 0, 1}, green{0, 1, 0, 1}, blue{0, 0, 1, 1}, black{0, 0, 0, 1}, white{1, 1, 1, 1};

// A screen of 200 x 100 pixels. One unit is one pixel, and the origin is in the middle.
struct Drawing : testing::Test {
    World world;
    std::unique_ptr<Renderer> renderer = Renderer::Make({200, 100, "", false});
    Texture plain{"plain", 1, 1, {255, 255, 255, 255}};
    // Upper half: red and green. Lower half: blue and white.
    Texture quarters{"quarters", 16, 16, Quartered()};
    Atlas atlas{"atlas"};
    Camera* camera = nullptr;
    GameObject* panel = nullptr;

    static std::vector<std::uint8_t> Quartered() {
        std::vector<std::uint8_t> pixels;
        for (int i = 0; i < 256; ++i) {
            const bool low = i >= 128, right = i % 16 >= 8;
            for (bool on : {low == right, right, low, true}) pixels.push_back(on ? 255 : 0);
        }
        return pixels;
    }
    void SetUp() override {
        ASSERT_TRUE(renderer);
        camera = &MakeCamera();
        panel = &MakePanel().gameObject();
        atlas.texture = quarters;
        atlas.entries["all"].rect = {0, 0, 16, 16};
        atlas.entries["red"].rect = {0, 0, 8, 8};
    }
    static Camera& MakeCamera() {
        auto& c = GameObject::Create("camera").AddComponent<Camera>();
        c.cullingMask = 1;
        c.orthographic = true;
        c.orthographicSize = 50;
        return c;
    }
    static Panel& MakePanel(int depth = 0, GameObject* parent = nullptr) {
        auto& p = GameObject::Create("panel", parent).AddComponent<Panel>();
        p.depth = depth;
        return p;
    }
    Picture& Plate(Color color, int depth = 0, GameObject* parent = nullptr, int width = 40, int height = 40) {
        auto& p = GameObject::Create("plate", parent ? parent : panel).AddComponent<Picture>();
        p.mainTexture = plain;
        p.color = color;
        p.depth = depth;
        p.width = width, p.height = height;
        return p;
    }
    Sprite& Quarters(int width = 40, int height = 40) {
        auto& s = GameObject::Create("sprite", panel).AddComponent<Sprite>();
        s.atlas = atlas;
        s.spriteName = "all";
        s.width = width, s.height = height;
        return s;
    }
    void ExpectAt(std::initializer_list<std::pair<Vec2, Color>> places, const char* what = "") {
        renderer->Draw(world);
        const auto image = renderer->ReadPixels();
        for (auto& [p, c] : places) {
            const Color seen = image.At(int(100 + p.x), int(50 - p.y));
            EXPECT_TRUE(std::abs(seen.r - c.r) < 0.02f && std::abs(seen.g - c.g) < 0.02f &&
                        std::abs(seen.b - c.b) < 0.02f)
                << what << " at " << p.x << ", " << p.y << ": " << seen.r << " " << seen.g << " " << seen.b;
        }
    }
};
}  // namespace

TEST_F(Drawing, OrderIsCameraThenPanelsThenWidgetsThenTree) {
    const auto middle = [&](Color c, const char* what) { ExpectAt({{{0, 0}, c}}, what); };
    auto& first = Plate(red);
    Plate(green);
    middle(green, "later in the tree");
    first.depth = 1;
    middle(red, "higher depth");
    auto& above = MakePanel(1);
    Plate(blue, -5, &above.gameObject());
    middle(blue, "higher panel");
    panel->GetComponent<Panel>()->sortingOrder = 1;
    middle(red, "sorting order before depth");
    above.gameObject().SetLayer(7, true);
    middle(red, "no camera sees that layer");
    auto& upper = MakeCamera();
    upper.depth = 1;
    upper.cullingMask = 1 << 7;
    middle(blue, "higher camera");
    above.gameObject().SetActive(false);
    middle(red, "inactive");
}

TEST_F(Drawing, TiltedEdgesMayBeSmooth) {
    renderer = nullptr;
    renderer = Renderer::Make({.width = 200, .height = 100, .isSmooth = true});
    Plate(white, 0, nullptr, 100, 60).gameObject().SetLocalEuler({0, 0, 10});
    renderer->Draw(world);
    auto const image = renderer->ReadPixels();
    int greys = 0;
    for (int x = 60; x < 140; ++x)
        for (int y = 0; y < 50; ++y) greys += image.At(x, y).r > 0.1f && image.At(x, y).r < 0.9f;
    EXPECT_GT(greys, 40) << "along its upper edge";
    ExpectAt({{{0, 0}, white}, {{0, 45}, black}});
}

TEST_F(Drawing, FreedPicturesAreReadAgain) {
    auto const folder = std::filesystem::temp_directory_path() / ("freed" + std::to_string(getpid()));
    ASSERT_TRUE(ReplaceFile(folder / "red.png", WritePng({1, 1, {255, 0, 0, 255}})));
    SetResourceFolder(folder);
    Plate(white).mainTexture = LoadResource<Texture>("Red");
    for (const char* when : {"first", "freed"}) {
        ExpectAt({{{0, 0}, red}}, when);
        ReleaseResources("R");
    }
    SetResourceFolder({});
    std::filesystem::remove_all(folder);
}

TEST_F(Drawing, AlphaMultipliesDown) {
    auto& parent = Plate(black, 0, nullptr, 10, 10);
    parent.alpha = 0.5f;
    parent.gameObject().SetLocalPosition({-50, 0, 0});
    panel->GetComponent<Panel>()->alpha = 0.8f;
    auto& child = Plate(white, 0, &parent.gameObject());
    child.alpha = 0.5f;
    ExpectAt({{{-30 - 5, 0}, Color{0.2f, 0.2f, 0.2f}}, {{0, 0}, black}});
}

TEST_F(Drawing, PanelsClipWhatLiesInThem) {
    auto& outer = MakePanel(1);
    outer.clipping = Panel::Clipping::SoftClip;
    outer.clipSize = {60, 60};
    outer.clipSoftness = {1, 1};
    auto& inner = MakePanel(2, &outer.gameObject());
    inner.gameObject().SetLocalPosition({30, 0, 0});
    inner.clipping = Panel::Clipping::SoftClip;
    inner.clipSize = {40, 20};
    inner.clipSoftness = {10, 1};
    Plate(green, 0, &outer.gameObject(), 200, 100);
    Plate(red, 0, &inner.gameObject(), 200, 100);
    ExpectAt({{{-40, 0}, black},
              {{-20, 0}, green},
              {{-20, 35}, black},
              {{25, 0}, red},
              {{25, 15}, green},
              {{40, 0}, black},
              {{14, 0}, Color{0.45f, 0.55f, 0}}});
}

TEST_F(Drawing, SpritesTakeTheirShapes) {
    auto& s = Quarters();
    const Vec2 lt(-15, 15), rt(15, 15), lb(-15, -15), rb(15, -15);
    ExpectAt({{lt, red}, {rt, green}, {lb, blue}, {rb, white}}, "simple");
    s.flip = Sprite::Flip::Horizontally;
    ExpectAt({{lt, green}, {rt, red}, {lb, white}, {rb, blue}}, "flipped");
    s.flip = Sprite::Flip::None;

    s.type = Sprite::Type::Tiled;
    s.spriteName = "red";
    ExpectAt({{lt, red}, {rb, red}}, "tiled");
    s.spriteName = "all";

    s.type = Sprite::Type::Sliced;
    atlas.entries["all"].left = atlas.entries["all"].top = 8;
    s.MarkAsChanged();
    ExpectAt({{{-16, 16}, red}, {{-5, 16}, green}, {{-16, 5}, blue}, {{-5, 5}, white}},
             "sliced: borders keep their size");

    s.type = Sprite::Type::Filled;
    s.color = white;
    struct Fill {
        Sprite::Fill way;
        float amount;
        bool invert;
        std::array<bool, 4> seen;
    } fills[] = {
        {Sprite::Fill::Horizontal, 0.5f, false, {true, false, true, false}},
        {Sprite::Fill::Horizontal, 0.5f, true, {false, true, false, true}},
        {Sprite::Fill::Vertical, 0.5f, false, {false, false, true, true}},
        {Sprite::Fill::Radial360, 0.5f, false, {false, true, false, true}},
        {Sprite::Fill::Radial360, 0.75f, true, {true, false, true, true}},
        {Sprite::Fill::Radial180, 0.5f, false, {true, false, true, false}},
        {Sprite::Fill::Radial90, 0.3f, false, {true, false, true, false}},
        {Sprite::Fill::Radial360, 0, false, {false, false, false, false}},
        {Sprite::Fill::Radial360, 1, false, {true, true, true, true}},
    };
    for (auto& f : fills) {
        s.fillDirection = f.way, s.fillAmount = f.amount, s.invert = f.invert;
        const Color all[] = {red, green, blue, white};
        const Vec2 at[] = {{-5, 15}, {15, 5}, {-15, -5}, {5, -15}};
        for (std::size_t i = 0; i < 4; ++i) ExpectAt({{at[i], f.seen[i] ? all[i] : black}}, "filled");
    }
}

TEST_F(Drawing, KnownShadersChangeHowPicturesAreDrawn) {
    Plate({0.5f, 0, 0, 1});
    auto& over = Plate({0, 0.5f, 0, 1}, 1);
    over.shader = "Particles/Additive";
    ExpectAt({{{0, 0}, Color{0.5f, 0.5f, 0}}}, "additive");
    over.mainTexture = quarters;
    over.color = white;
    over.shader = "Custom/Grey";
    ExpectAt({{{-15, 15}, Color{0.3f, 0.3f, 0.3f}}}, "grey");
    over.shader = "Custom/Blur";
    const Color mean{0.5f, 0.5f, 0.5f};
    ExpectAt({{{-15, 15}, mean}, {{0, 0}, mean}, {{15, -15}, mean}}, "blurred");
}

TEST_F(Drawing, ASheenWandersOverItsPictureAndOtherwiseFramesRest) {
    const auto drawnAgain = [this] {
        renderer->Draw(world);
        const std::string before = WritePng(renderer->ReadPixels());
        world.Step(1);
        renderer->Draw(world);
        EXPECT_EQ(renderer->LastFrame().drawCalls > 0, before != WritePng(renderer->ReadPixels()));
        return renderer->LastFrame().drawCalls > 0;
    };
    auto& card = Plate({0.4f, 0.4f, 0.4f, 1});
    EXPECT_FALSE(drawnAgain());
    card.shader = "Quivel/VariantCardShader";
    EXPECT_TRUE(drawnAgain());
    card.gameObject().SetActive(false);
    renderer->Draw(world);
    EXPECT_FALSE(drawnAgain());
}

TEST_F(Drawing, OnlyLargePicturesAreTakenBeforeTheyAreSeenAndNoneIsKeptTwice) {
    for (const int size : {1, 300}) {
        Decoded decoded{"half", "texture", {}, {}, {size, size, {}}, {}};
        for (int i = 0; i < size * size; ++i) decoded.image.pixels.insert(decoded.image.pixels.end(), {255, 0, 0, 128});
        MultiplyByAlpha(decoded.image.pixels);
        std::vector<Decoded> all;
        all.push_back(std::move(decoded));
        const Assets made = MakeAssets(std::move(all));
        auto& picture = dynamic_cast<Texture&>(*made.at(0));
        EXPECT_EQ(picture.gpu != 0, size > 1);
        auto& plate = Plate(white);
        plate.mainTexture = picture;
        ExpectAt({{{0, 0}, {0.5f, 0, 0, 1}}});
        EXPECT_TRUE(picture.pixels.empty());
        plate.gameObject().DestroyNow();
    }
}

TEST_F(Drawing, ScenesShowSpritesLinesSurfacesAndParticles) {
    const auto at = [](float x) -> GameObject& {
        auto& object = GameObject::Create("thing");
        object.SetLocalPosition({x, 0, 0});
        return object;
    };
    auto& sprite = at(-60).AddComponent<SpriteRenderer>();
    sprite.sprite = plain, sprite.pixelsPerUnit = 0.05f, sprite.color = red;
    auto& line = at(0).AddComponent<LineRenderer>();
    line.positions = {{-30, 0, 0}, {-10, 0, 0}};
    line.startWidth = line.endWidth = 10, line.startColor = line.endColor = green;
    MeshAsset square("square");
    square.vertices = {{{-9, -9, 0}, {0, 0}}, {{9, -9, 0}, {1, 0}}, {{9, 9, 0}, {1, 1}}, {{-9, 9, 0}, {0, 1}}};
    square.triangles = {0, 1, 2, 0, 2, 3};
    Material look("look");
    look.SetMainTexture(quarters);
    auto& surface = at(20).AddComponent<MeshRenderer>();
    surface.mesh = square, surface.sharedMaterial = look;
    auto& particles = at(60).AddComponent<ParticleSystem>();
    particles.texture = plain;
    particles.Emit({.startColor = blue, .startSize = 20});
    ExpectAt(
        {{{-60, 0}, red}, {{-20, 0}, green}, {{-20, 8}, black}, {{15, 5}, red}, {{15, -5}, blue}, {{60, 0}, blue}});

    // Parts of a surface can have their own materials.
    Material other("other");
    other.SetMainTexture(plain), other.SetMainColor(green);
    surface.moreMaterials = {other};
    square.parts = {{1, 3}, {0, 6}};
    ExpectAt({{{25, -5}, green}, {{15, 5}, red}});
}

TEST_F(Drawing, AGroupIsOneThingAmongOthersAndItsNumbersAreOnItsFront) {
    MeshAsset square("square");
    square.vertices = {{{-20, -20, 0}, {0, 0}}, {{20, -20, 0}, {1, 0}}, {{20, 20, 0}, {1, 1}}, {{-20, 20, 0}, {0, 1}}};
    square.triangles = {0, 1, 2, 0, 2, 3};
    Material front("front"), back("back");
    for (auto* side : {&front, &back}) side->SetMainTexture(plain), side->SetInt("_CullMode", 2);
    front.SetMainColor(green), back.SetMainColor(blue);
    const auto card = [&](float x, float z) -> GameObject& {  // a number on a green front; the back is blue
        auto& object = GameObject::Create("card");
        object.SetLocalPosition({x, 0, z});
        object.AddComponent<DrawGroup>();
        for (auto* side : {&front, &back}) {
            auto& surface = GameObject::Create("side", &object).AddComponent<MeshRenderer>();
            surface.mesh = square, surface.sharedMaterial = *side;
            if (side == &back) surface.gameObject().SetLocalEuler({0, 180, 0});
        }
        Plate(red, 0, &object, 10, 10).gameObject().SetLocalPosition({10, 0, 0});
        return object;
    };
    auto& far = card(0, 2);
    auto& near = card(15, 1);
    ExpectAt({{{-15, 0}, green}, {{10, 0}, green}, {{25, 0}, red}}, "no number shines through");
    far.SetLocalPosition({0, 0, 0});
    ExpectAt({{{10, 0}, red}}, "by distance");
    near.GetComponent<DrawGroup>()->sortingOrder = 1;
    ExpectAt({{{10, 0}, green}, {{25, 0}, red}}, "by order");
    near.SetLocalEuler({0, 180, 0});
    ExpectAt({{{5, 0}, blue}, {{25, 0}, blue}}, "turned over");
    near.SetLocalEuler({0, 0, 0});
    near.SetLocalScale({-1, 1, 1});
    ExpectAt({{{5, 0}, red}}, "only mirrored");
}

TEST_F(Drawing, CamerasDrawIntoTexturesThatPicturesShow) {
    RenderTexture film("film", 50, 50);
    auto& filming = MakeCamera();
    filming.cullingMask = 1 << 3;
    filming.targetTexture = film;
    filming.backgroundColor = blue;
    auto& set = MakePanel();
    set.gameObject().SetLayer(3, false);
    Plate(red, 0, &set.gameObject(), 50, 50).gameObject().SetLocalPosition({0, 25, 0});
    auto& shown = Plate(white, 0, nullptr, 50, 50);
    shown.mainTexture = film;
    ExpectAt({{{0, 20}, red}, {{0, -20}, blue}});

    // Taking a photo changes neither the screen nor the camera.
    const auto photo = renderer->Photograph(world, filming, 20, 10);
    EXPECT_EQ(photo.At(10, 2).r, 1);
    EXPECT_EQ(photo.At(10, 8).b, 1);
    EXPECT_EQ(filming.targetTexture.Get(), &film);
    ExpectAt({{{0, 20}, red}, {{0, -20}, blue}});
}

TEST_F(Drawing, TextIsDrawnWhereItIsMeasured) {
    auto& label = GameObject::Create("label", panel).AddComponent<Label>();
    label.text = "国国国";
    label.fontSize = 30;
    label.width = 180, label.height = 40;
    renderer->Draw(world);
    const auto image = renderer->ReadPixels();
    int inside = 0, outside = 0;
    for (int y = 0; y < 100; ++y)
        for (int x = 0; x < 200; ++x)
            if (image.At(x, y).r > 0.5f) ++(std::abs(x - 100) <= 46 && std::abs(y - 50) <= 17 ? inside : outside);
    EXPECT_GT(inside, 500);
    EXPECT_EQ(outside, 0);

    // On a screen with many more pixels, the text has the same size.
    renderer->Resize(1600, 800);
    for (int i = 0; i < 2; ++i) renderer->Draw(world);  // until nothing changes any more
    const auto large = renderer->ReadPixels();
    int left = 1600, right = 0;
    for (int y = 0; y < 800; ++y)
        for (int x = 0; x < 1600; ++x)
            if (large.At(x, y).r > 0.5f) left = std::min(left, x), right = std::max(right, x);
    EXPECT_NEAR(left / 8.0, 57, 3);
    EXPECT_NEAR(right / 8.0, 143, 3);
}

TEST_F(Drawing, WhatIsMissingGetsAStandInAndOneLine) {
    std::vector<std::string> lines;
    const auto before = SetLogSink([&](LogLevel, std::string_view text) { lines.emplace_back(text); });
    for (int i = 0; i < 2; ++i) Quarters().spriteName = "nowhere";
    for (int i = 0; i < 100; ++i) renderer->Draw(world);
    SetLogSink(before);
    ASSERT_EQ(lines.size(), 1u);
    EXPECT_NE(lines[0].find("nowhere"), std::string::npos);
    EXPECT_GT(renderer->ReadPixels().At(100, 50).b, 0.1f);
}

TEST_F(Drawing, ManyWidgetsTakeFewCallsAndOnlyChangesAreBuilt) {
    std::vector<std::unique_ptr<Texture>> textures;
    for (int i = 0; i < 12; ++i)
        textures.push_back(std::make_unique<Texture>("t", 1, 1, std::vector<std::uint8_t>{255, 255, 255, 255}));
    Picture* one = nullptr;
    for (int i = 0; i < 2000; ++i) {
        one = &Plate(white, i / 200, nullptr, 4, 4);
        one->mainTexture = *textures[std::size_t(i / 200)];
    }
    for (int i = 0; i < 200; ++i) {
        auto& label = GameObject::Create("label", panel).AddComponent<Label>();
        label.text = "Text " + std::to_string(i);
        label.depth = i % 12;
    }
    renderer->Draw(world);
    EXPECT_EQ(renderer->LastFrame().widgets, 2200);
    EXPECT_LE(renderer->LastFrame().drawCalls, 30);
    EXPECT_GT(renderer->LastFrame().drawCalls, 0);
    renderer->Draw(world);
    EXPECT_EQ(renderer->LastFrame().rebuilt, 0);
    one->color = red;
    renderer->Draw(world);
    EXPECT_EQ(renderer->LastFrame().rebuilt, 1);
}

TEST_F(Drawing, ANewWidgetInAnOldSlotIsDrawn) {
    auto& former = Plate(red);
    ExpectAt({{{0, 0}, red}});
    former.gameObject().Destroy();
    world.Step(0.1f);
    Plate(green);
    ExpectAt({{{0, 0}, green}});
}

TEST_F(Drawing, CapturesAreWrittenOrReported) {
    renderer->Draw(world);
    const std::string path = testing::TempDir() + "capture.png";
    EXPECT_TRUE(renderer->Capture(path));
    const auto before = SetLogSink([](LogLevel, std::string_view) {});
    EXPECT_FALSE(renderer->Capture(path + "/capture.png")) << "the folder is a file";
    SetLogSink(before);
}

TEST_F(Drawing, StagesShareATintAndLieInFog) {
    auto& sprite = GameObject::Create("wall").AddComponent<SpriteRenderer>();
    sprite.gameObject().SetLocalPosition({0, 0, 100});
    sprite.sprite = plain, sprite.pixelsPerUnit = 0.01f;
    Material paper("paper");
    sprite.sharedMaterial = paper;
    auto& shared = RenderSettings::Get();
    shared.globalColors["_ColorBG"] = {0.5f, 0.5f, 0.5f, 1};
    ExpectAt({{{0, 0}, white}}, "a material without that value");
    paper.SetColor("_ColorBG", white);
    ExpectAt({{{0, 0}, {0.5f, 0.5f, 0.5f, 1}}}, "dimmed");
    shared.globalColors.clear();
    shared.fog = true, shared.fogColor = red, shared.fogStartDistance = 0, shared.fogEndDistance = 200;
    ExpectAt({{{0, 0}, white}}, "flat views have no fog");
    camera->orthographic = false;
    ExpectAt({{{0, 0}, {1, 0.5f, 0.5f, 1}}}, "half way to the end of the fog");
    shared.fog = false;

    MeshAsset square("square");
    square.vertices = {{{-50, -50, 0}, {0, 0}}, {{50, -50, 0}, {1, 0}}, {{50, 50, 0}, {1, 1}}, {{-50, 50, 0}, {0, 1}}};
    square.triangles = {0, 1, 2, 0, 2, 3};
    Material look("look");
    look.SetMainTexture(quarters);
    sprite.Destroy();
    camera->orthographic = true;
    auto& surface = GameObject::Create("surface").AddComponent<MeshRenderer>();
    surface.gameObject().SetLocalPosition({0, 0, 100});
    surface.mesh = square, surface.sharedMaterial = look;
    ExpectAt({{{-25, 25}, red}, {{25, 25}, green}});
    look.MainPlacing().offset.x = 0.5f;
    ExpectAt({{{-25, 25}, green}, {{25, 25}, red}}, "moved by half a picture");
}

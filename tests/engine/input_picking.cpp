#include "ui_screen.h"

namespace engine {
namespace {
using Pointer = Interface;
using Type = InputEvent::Type;

TEST_F(Pointer, EachFrameTakesOneStepOfATouch) {
    auto& input = Input::Get();
    input.Push({.type = Type::Down, .position = {10, 20}});
    input.Push({.type = Type::Move, .position = {15, 20}});
    input.Push({.type = Type::Move, .position = {30, 20}});
    input.Push({.type = Type::Up, .position = {30, 25}});
    input.Push({.type = Type::Down, .position = {1, 1}});
    struct Case {
        TouchPhase phase;
        Vec2 position, delta;
    };
    for (const Case& c : {Case{TouchPhase::Began, {10, 20}, {0, 0}},
                          {TouchPhase::Moved, {30, 20}, {20, 0}},  // even the quickest swipe has a "moved" phase
                          {TouchPhase::Ended, {30, 25}, {0, 5}},
                          {TouchPhase::Began, {1, 1}, {0, 0}},
                          {TouchPhase::Stationary, {1, 1}, {0, 0}}}) {
        input.Step();
        EXPECT_EQ(input.phase, c.phase);
        EXPECT_EQ(input.position, c.position);
        EXPECT_EQ(input.delta, c.delta);
    }
    input.isEnabled = false;
    input.Push({.type = Type::Up, .position = {1, 1}});
    input.Step();
    EXPECT_EQ(input.phase, TouchPhase::Canceled);
    input.Push({.type = Type::Down, .position = {1, 1}});
    input.Step();
    EXPECT_EQ(input.phase, TouchPhase::None);
}

TEST_F(Pointer, KeysAndButtonsGoDownOnce) {
    auto& input = Input::Get();
    input.Push({.type = Type::KeyDown, .key = Key::Escape});
    input.Push({.type = Type::Down, .button = 1});
    input.Step();
    EXPECT_TRUE(input.GetKeyDown(Key::Escape) && input.GetMouseButtonDown(1));
    EXPECT_FALSE(input.isDown);
    input.Push({.type = Type::KeyDown, .key = Key::Escape});  // the keyboard repeats the key
    input.Step();
    EXPECT_FALSE(input.GetKeyDown(Key::Escape) || input.GetMouseButtonDown(1));
    EXPECT_TRUE(input.GetKey(Key::Escape) && input.GetMouseButton(1));
    EXPECT_EQ(input.typed.size(), 1u);
    // Both happen in one slow frame: first delete, then write.
    input.Press(Key::Backspace);
    input.Write("b");
    input.Step();
    EXPECT_EQ(input.text, "");
    input.Step();
    EXPECT_EQ(input.text, "b");
}

TEST_F(Pointer, RaysMeetBoxesNearestFirst) {
    const auto box = [](const char* name, Vec3 at, int layer) -> GameObject& {
        auto& object = GameObject::Create(name);
        object.SetLocalPosition(at);
        object.layer = layer;
        object.AddComponent<BoxCollider>().size = {1, 1, 1};
        return object;
    };
    auto &far = box("far", {0, 0, 30}, 9), &near = box("near", {0.4f, 0, 10}, 10), &aside = box("aside", {2, 0, 5}, 10);
    aside.SetLocalEuler({0, 0, 45});
    const Ray ray{{0, 0, 0}, {0, 0, 1}};
    auto hits = RaycastAll(ray);
    ASSERT_EQ(hits.size(), 2u);
    EXPECT_EQ(hits[0].object, &near);
    EXPECT_NEAR(hits[0].distance, 9.5f, 0.01f);
    Hit hit;
    EXPECT_TRUE(Raycast(ray, hit, 1 << 9));
    EXPECT_EQ(hit.object, &far);
    EXPECT_FALSE(Raycast(ray, hit, 1 << 9, 20));
    aside.SetLocalPosition({0.7f, 0, 5});  // only its corner is hit, because it's turned by 45 degrees
    EXPECT_TRUE(Raycast(ray, hit));
    EXPECT_EQ(hit.object, &aside);
    near.SetLocalScale({1, 1, 0});  // flat objects can be hit, too
    EXPECT_EQ(RaycastAll(ray)[1].object, &near);
}

TEST_F(Pointer, WhatLiesInFrontComesFirst) {
    auto &low = Make<Button>("low", {0, 0}, 100, 100, 1), &high = Make<Button>("high", {0, 0}, 100, 100, 9);
    auto& window = GameObject::Create("window", root.Get()).AddComponent<Panel>();
    window.depth = 5;
    Make<Button>("dialog", {0, 0}, 100, 100, 0, &window.gameObject());
    auto& area = GameObject::Create("area", root.Get());  // an invisible area is below everything that is visible
    area.AddComponent<BoxCollider>().size = {400, 400, 0};
    const auto names = [&](Vec2 at) {
        std::string all;
        for (auto& hit : HitsAt(Pixels(at))) all += hit.object->name + " ";
        return all;
    };
    EXPECT_EQ(names({0, 0}), "dialog high low area ");
    EXPECT_EQ(names({150, 0}), "area ");
    low.gameObject().GetComponent<Sprite>()->depth = 10;
    window.clipping = Panel::Clipping::SoftClip, window.clipCenter = {200, 0};
    EXPECT_EQ(names({0, 0}), "low high area ");
    auto& upper = GameObject::Create("upper").AddComponent<Camera>();
    upper.gameObject().SetLocalPosition({0, 0, -10});
    upper.orthographic = true, upper.orthographicSize = 1, upper.depth = 3, upper.cullingMask = 1 << 8;
    high.gameObject().layer = 8, camera->cullingMask = ~(1 << 8);
    EXPECT_EQ(names({0, 0}), "high low area ");
}
}  // namespace
}  // namespace engine

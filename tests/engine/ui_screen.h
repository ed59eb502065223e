// A user interface of 1138 x 640 units on a screen of 1280 x 720 pixels, and simulated touches.
#pragma once
#include "core_world.h"
#include "engine/ui/controls.h"
#include "engine/ui/layout.h"

namespace engine {
struct Interface : WorldTest {
    Interface() {
        SetScreenSize(1280, 720);
        UiEvents::Get().Install(world);
        auto& eye = GameObject::Create("camera");
        eye.SetLocalPosition({0, 0, -10});
        camera = eye.AddComponent<Camera>();
        // The mask ~0 has all bits set, so the camera sees every layer and no object is left out
        // because of its layer.
        camera->orthographic = true, camera->orthographicSize = 1, camera->cullingMask = ~0;
        root = GameObject::Create("root").AddComponent<UiRoot>().gameObject();
        root->AddComponent<Panel>();
        Frames(1);
    }
    // Makes an object with a sprite, a box collider and a T, and returns the T. Without a parent
    // it hangs below root, and the position is local to whichever parent it gets.
    template <class T>
    T& Make(std::string_view name, Vec2 at, int width = 100, int height = 100, int depth = 0,
            GameObject* parent = nullptr) {
        auto& object = GameObject::Create(name, parent ? parent : root.Get());
        object.SetLocalPosition({at, 0});
        auto& sprite = object.AddComponent<Sprite>();
        sprite.width = width, sprite.height = height, sprite.depth = depth;
        object.AddComponent<BoxCollider>();
        return object.AddComponent<T>();
    }
    // One unit is 720 / 640 = 1.125 pixels, and the origin of the units is the middle of the
    // screen: {0, 320} becomes {640, 720}.
    static Vec2 Pixels(Vec2 units) { return units * (720 / 640.0f) + Vec2(640, 360); }
    void Put(InputEvent::Type type, Vec2 units) {
        Input::Get().Push({.type = type, .position = Pixels(units)});
        Frames(1);
    }
    // The move and the press are separate events with a frame each, so the pointer is already in
    // place when it goes down.
    void Press(Vec2 units) { Put(InputEvent::Type::Move, units), Put(InputEvent::Type::Down, units); }
    void Pull(Vec2 units) { Put(InputEvent::Type::Move, units); }
    void Release(Vec2 units) { Put(InputEvent::Type::Up, units); }
    void Tap(Vec2 units) {
        Input::Get().Touch(Pixels(units));
        Frames(2);
    }
    // All keys are queued before the one frame, so they arrive together.
    void Type(std::initializer_list<Key> keys) {
        for (Key key : keys) Input::Get().Press(key);
        Frames(1);
    }
    Ref<Camera> camera;
    Ref<GameObject> root;
};
}  // namespace engine

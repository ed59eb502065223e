// What the player does: one finger or the mouse, keys, text. The window, a script or a test puts events in; each frame
// takes what belongs together, so that a press and its release never fall into one frame.
#pragma once
#include <deque>
#include <functional>
#include <set>
#include <string>
#include <vector>

#include "engine/core/values.h"

namespace engine {
class World;
enum class Key { None, Escape, Enter, Backspace, Delete, Left, Right, Up, Down, Home, End, Tab, Space, Copy, Paste, SelectAll, Other };
enum class TouchPhase { None, Began, Moved, Stationary, Ended, Canceled };

struct InputEvent {
    enum class Type { Down, Move, Up, Wheel, KeyDown, KeyUp, Text } type = Type::Move;
    Vec2 position{0};  // pixels, y up
    float wheel = 0;
    Key key = Key::None;
    std::string text;
    int button = 0;  // 0 is the finger or the left one
};

class Input {
public:
    static Input& Get();
    void Push(InputEvent);
    void Step();  // at the beginning of a frame
    void Reset();

    // The finger or the mouse.
    Vec2 position{0}, delta{0};
    TouchPhase phase = TouchPhase::None;
    bool isDown = false;
    bool WentDown() const { return phase == TouchPhase::Began; }
    bool WentUp() const { return phase == TouchPhase::Ended || phase == TouchPhase::Canceled; }
    float wheel = 0;
    bool GetMouseButton(int button) const { return buttons_.contains(button); }

    // Keys. Escape is the device's back key.
    bool GetKey(Key k) const { return held_.contains(k); }
    bool GetKeyDown(Key k) const { return pressed_.contains(k); }
    std::string text;  // written in this frame
    std::vector<Key> typed;  // in order, repeats too

    bool isEnabled = true;  // off: nothing happens, whatever is put in

private:
    std::deque<InputEvent> waiting_;
    std::set<int> buttons_;
    std::set<Key> held_, pressed_;
};
}  // namespace engine

// Input from the player: one finger or the mouse, keys and text. The window, scripts and tests add events. Each frame
// takes as many as belong together, so that a press and its release are never in the same frame.
#pragma once
#include <deque>
#include <set>
#include <string>
#include <vector>

#include "engine/core/values.h"

namespace engine {
// Other code calculates with this order: Edits() in input.cpp, and the window for letters and digits.
// clang-format off
enum class Key {
    None, Escape, Enter, Backspace, Delete, Left, Right, Up, Down, Home, End, Tab, Space, Shift, Period, Comma,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
    Copy, Cut, Paste, SelectAll,  // with the control key
    Other
};
// clang-format on
enum class TouchPhase { None, Began, Moved, Stationary, Ended, Canceled };

struct InputEvent {
    enum class Type { Down, Move, Up, Wheel, KeyDown, KeyUp, Text, Cancel } type = Type::Move;
    Vec2 position{0};  // in pixels, y up
    float wheel = 0;   // positive: up
    Key key = Key::None;
    std::string text;
    int button = 0;  // 0: finger or left, 1: right, 2: middle
};

class Input {
public:
    static Input& Get();
    void Push(InputEvent);
    void Step();  // call it at the start of a frame
    void Reset();

    // Simulates the player in the next frames.
    void Touch(Vec2 position);
    void Press(Key);
    void Write(std::string text);
    void Cancel();  // the window lost the focus, so nothing is held any more

    // Finger or mouse.
    Vec2 position{0}, delta{0};
    TouchPhase phase = TouchPhase::None;
    bool isDown = false;
    bool WentDown() const { return phase == TouchPhase::Began; }
    bool WentUp() const { return phase == TouchPhase::Ended || phase == TouchPhase::Canceled; }
    float wheel = 0;
    bool GetMouseButton(int button) const { return buttons_.contains(button); }
    bool GetMouseButtonDown(int button) const { return buttonsDown_.contains(button); }

    // Keys. Escape is the back key.
    bool GetKey(Key k) const { return held_.contains(k); }
    bool GetKeyDown(Key k) const { return pressed_.contains(k); }
    std::string text;        // typed in this frame
    std::vector<Key> typed;  // in order, including repeats

    bool isEnabled = true;  // false: ignores all events

private:
    void Take(const InputEvent&);
    std::deque<InputEvent> waiting_;
    std::set<int> buttons_, buttonsDown_;
    std::set<Key> held_, pressed_;
};
}  // namespace engine

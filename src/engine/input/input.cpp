#include "input.h"

namespace engine {
Input& Input::Get() {
    static Input input;
    return input;
}
void Input::Push(InputEvent event) { waiting_.push_back(std::move(event)); }
void Input::Reset() { *this = Input(); }

void Input::Step() {
    using Type = InputEvent::Type;
    delta = Vec2(0);
    wheel = 0;
    text.clear();
    typed.clear();
    pressed_.clear();
    if (phase == TouchPhase::Ended || phase == TouchPhase::Canceled) phase = TouchPhase::None;
    else if (isDown) phase = TouchPhase::Stationary;
    bool isTouched = false;
    while (!waiting_.empty()) {
        auto const& next = waiting_.front();
        bool const isTouch = (next.type == Type::Down || next.type == Type::Up) && next.button == 0;
        // The finger does one thing a frame.
        if (isTouched && (isTouch || next.type == Type::Move)) break;
        InputEvent const e = next;
        waiting_.pop_front();
        if (!isEnabled && e.type != Type::Up && e.type != Type::KeyUp) continue;
        switch (e.type) {
            case Type::Down:
                buttons_.insert(e.button);
                position = e.position;
                if (e.button) break;
                isDown = isTouched = true;
                phase = TouchPhase::Began;
                break;
            case Type::Up:
                buttons_.erase(e.button);
                position = e.position;
                if (e.button || !isDown) break;
                isDown = false;
                isTouched = true;
                phase = isEnabled ? TouchPhase::Ended : TouchPhase::Canceled;
                break;
            case Type::Move:
                delta += e.position - position;
                position = e.position;
                if (isDown && phase == TouchPhase::Stationary) phase = TouchPhase::Moved;
                break;
            case Type::Wheel: wheel += e.wheel; break;
            case Type::KeyDown:
                if (held_.insert(e.key).second) pressed_.insert(e.key);
                typed.push_back(e.key);
                break;
            case Type::KeyUp: held_.erase(e.key); break;
            case Type::Text: text += e.text; break;
        }
    }
}
}  // namespace engine

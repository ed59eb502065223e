// Plays a player: a line is done when it has come true.
#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/values.h"

namespace engine {
class BoxCollider;
}

namespace quivel {
class LessonHands;
// Only what the player could touch: shown, enabled and with nothing in front of it.
std::optional<engine::Vec2> WhereToTouch(const engine::BoxCollider&);

class Script {
public:
    struct Hands {
        std::function<bool(const std::string& screen)> isUp;
        std::function<bool(const std::string& file)> capture;
    };
    Script(std::string text, Hands);
    void Step(double now);  // once a frame, with seconds
    bool IsDone() const { return next_ >= lines_.size(); }
    const std::string& Line() const { return lines_[next_]; }  // the one that it is at; not when done
    const std::string& Problem() const { return problem_; }    // "": none so far
    int Refused() const { return refused_; }                   // wrong moves in the last lesson

private:
    bool Try(const std::string& line);
    bool Drag(const std::string& way, bool lets);  // lets go at the end, or holds on
    std::vector<std::string> lines_;
    Hands hands_;
    std::size_t next_ = 0;
    double since_ = -1, now_ = 0;
    struct {
        engine::Vec2 from, to;
        int step = 0;  // 0: nothing is held
    } drag_;
    std::optional<engine::Vec2> aim_;      // where the target of a tap stood in the last frame
    int aiming_ = 0;                       // frames since it was found
    std::shared_ptr<LessonHands> battle_;  // plays the battle or lesson that is on
    int refused_ = 0;
    std::string problem_;
};
}  // namespace quivel

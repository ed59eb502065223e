// Plays the game by a script. Each line waits until it has succeeded.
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
// Returns a point of the box that the player could touch. None if it is hidden, disabled or covered.
std::optional<engine::Vec2> WhereToTouch(const engine::BoxCollider&);

class Script {
public:
    struct Hooks {
        std::function<bool(const std::string& screen)> isUp;
        std::function<bool(const std::string& file)> capture;
    };
    Script(std::string text, Hooks);
    void Step(double now);  // call it once a frame, with the time in seconds
    bool IsDone() const { return next_ >= lines_.size(); }
    const std::string& Line() const { return lines_[next_]; }  // the current line; don't call it after the last one
    const std::string& Problem() const { return problem_; }    // "" while all is well
    int Refused() const { return refused_; }                   // how many wrong moves the last lesson refused

private:
    bool Try(const std::string& line);
    // The commands that take several frames. They return true when they are done.
    bool TapOn(const std::string& place);
    bool Drag(const std::string& way, bool liftsFinger);
    bool PlayBattle(const std::string& verb, const std::string& rest);
    std::vector<std::string> lines_;
    Hooks hooks_;
    std::size_t next_ = 0;
    double since_ = -1, now_ = 0;
    struct {
        engine::Vec2 from, to;
        int step = 0;  // 0: no drag has begun
    } drag_;
    std::optional<engine::Vec2> aim_;      // where the target of `tap` was in the last frame
    int aiming_ = 0;                       // for how many frames the target has been visible
    std::shared_ptr<LessonHands> battle_;  // plays the current battle or lesson
    int refused_ = 0;
    std::string problem_;
};
}  // namespace quivel

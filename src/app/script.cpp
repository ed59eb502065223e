#include "script.h"

#include "battle_hands.h"

#include <cstdlib>
#include <sstream>

#include "engine/input/picking.h"
#include "engine/ui/events.h"
#include "engine/ui/widget.h"

namespace quivel {
using engine::Input;
using engine::InputEvent;
using engine::Vec2;

Script::Script(std::string text, Hands hands) : hands_(std::move(hands)) {
    std::istringstream stream(text);
    for (std::string line; std::getline(stream, line);) {
        while (!line.empty() && std::isspace(static_cast<unsigned char>(line.back()))) line.pop_back();
        if (!line.empty() && line[0] != '#') lines_.push_back(line);
    }
}

static void Tap(Vec2 at) {
    for (auto type : {InputEvent::Type::Move, InputEvent::Type::Down, InputEvent::Type::Up})
        Input::Get().Push({.type = type, .position = at});
}
std::optional<Vec2> WhereToTouch(const engine::BoxCollider& box) {
    auto& object = box.gameObject();
    auto* camera = engine::Camera::ForLayer(object.layer);
    if (!camera) return std::nullopt;
    auto const at = camera->WorldToScreenPoint(object.TransformPoint(box.LocalBounds().center));
    auto const hits = engine::HitsAt({at.x, at.y});
    if (hits.empty() || !hits[0].object->IsChildOf(object)) return std::nullopt;
    return Vec2{at.x, at.y};
}
static bool TapObject(const std::string& name) {
    for (auto* box : engine::BoxCollider::All()) {
        auto& object = box->gameObject();
        if (object.name != name && object.name != name + "(Clone)") continue;
        auto const at = WhereToTouch(*box);
        if (!at) continue;
        Tap(*at);
        return true;
    }
    return false;
}

// On a label that is shown and has not been faded away.
static bool IsSeen(const std::string& text) {
    for (auto* label : engine::FindComponents<engine::Label>())
        if (label->FinalAlpha() > 0.5f && label->text.find(text) != std::string::npos) return true;
    return false;
}

bool Script::Try(const std::string& line) {
    std::istringstream words(line);
    std::string verb, rest;
    words >> verb >> std::ws;
    std::getline(words, rest);
    if (verb == "wait") return hands_.isUp(rest);
    if (verb == "see") return IsSeen(rest);
    if (verb == "pause") return now_ - since_ >= std::atof(rest.c_str());
    if (verb == "capture") {
        if (!hands_.capture(rest)) problem_ = "could not write " + rest;
        return true;
    }
    if (verb == "key" && rest == "back") {
        for (auto type : {InputEvent::Type::KeyDown, InputEvent::Type::KeyUp})
            Input::Get().Push({.type = type, .key = engine::Key::Escape});
        return true;
    }
    if (verb == "tap") {
        std::istringstream numbers(rest);
        float x, y;
        if (numbers >> x >> y && (numbers >> std::ws).eof()) return Tap({x, engine::ScreenSize().y - y}), true;
        return TapObject(rest);
    }
    if (verb == "battle") {
        if (!battle_) battle_ = std::make_shared<BattleHands>(unsigned(std::atoi(rest.c_str())));
        since_ = now_;  // it may last
        if (!battle_->Step()) return false;
        battle_.reset();
        return true;
    }
    problem_ = "nobody understands \"" + line + "\"";
    return true;
}
void Script::Step(double now) {
    if (IsDone() || !problem_.empty()) return;
    now_ = now;
    if (since_ < 0) since_ = now;
    if (Try(lines_[next_])) {
        ++next_;
        since_ = -1;
    } else if (now - since_ > 60) {
        problem_ = "\"" + lines_[next_] + "\" has not come true after 60 s";
    }
}
}  // namespace quivel

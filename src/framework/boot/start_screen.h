// A plain screen between the splash and the title: fetches what is missing and shows how far it is. It stands in until
// the game's own start-up screen is there, and asks the player where a download fails.
#pragma once
#include "engine/core/component.h"
#include "engine/core/event.h"
#include "engine/ui/widget.h"
#include "framework/player_question.h"

namespace quivel {
class StartScreen : public engine::Component, public IAskPlayer {
public:
    void Awake() override;
    void Start() override;
    void OnDestroy() override;
    bool Ask(const PlayerQuestion&, std::function<void(PlayerAnswer)> answer) override;

private:
    static engine::Routine Run(engine::Ref<StartScreen>);
    engine::Label& MakeLabel(engine::GameObject& parent, std::string_view name, engine::Vec2 at, int size);
    void MakeButton(std::string_view name, std::string_view caption, float x, PlayerAnswer);
    void ShowProgress(float percent);
    engine::Ref<engine::GameObject> root_, question_;
    engine::Ref<engine::Label> text_;
    engine::Ref<engine::Sprite> gauge_;
    std::function<void(PlayerAnswer)> answer_;
    engine::Event<void(float)>::Token progress_;
};
}  // namespace quivel

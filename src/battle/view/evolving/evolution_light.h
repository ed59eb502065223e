// The stage of an evolving card: a paper sun in the colours of its class, its name on a banner, and large numbers, which
// count up. The figures of its enemies are blown away by the light. Everything else on the table is dimmed, and
// counters and buttons disappear.
#pragma once
#include "battle/model/vfx.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/combat/free_figure.h"
#include "battle/view/combat/hidden_auras.h"

namespace battle {
class EvolutionLight {
public:
    ~EvolutionLight();
    static Vfx Load(const std::shared_ptr<EvolutionLight>&, const BattleCardView&);
    struct Size {
        float sun, card;
        float highest;  // of the evolved figure, in the card's units
    };
    struct Values {  // current ones, with all changes and damage
        int attack, defense;
    };
    struct Change {
        Values before, after;
    };
    // It glows behind the card that is lifted. leader: stays visible; can be null.
    void Rise(BattleCardView&, engine::Vec3 place, Size, const Change&, BattleCardView* leader);
    void Burst(const BattleCardView&);  // it unfolds behind the evolved card
    void Fade();

private:
    engine::GameObject* Part(std::string_view name) const;
    void ShowLeader(bool isAbove) const;
    void ShowWholePicture(bool isWhole) const;
    engine::GameObject* MoveToCard(std::string_view part, engine::GameObject& card) const;
    void StepOut(const BattleCardView&);
    void MakeRoomForFigure() const;
    void MeasureFigure(const engine::GameObject& card, float nameHeight);
    void ShowName(const BattleCardView&) const;
    void ShowNumbers(const BattleCardView&);
    void RaiseNumbers() const;
    void BlowAway(const BattlePlayerViewBase& enemies);
    void EndScene();
    KeptEffect light_;
    bool isOn_ = false;  // from Rise to EndScene
    Size size_{1, 1, 0};
    Change change_{};
    engine::Ref<BattleCardView> leader_, card_;
    engine::Ref<FreeFigure> figure_;
    float figureEnd_ = 0;                             // at its right, beside the name
    std::vector<engine::Ref<FreeFigure>> blownAway_;  // figures of enemies
    engine::Ref<engine::GameObject> hole_, numbers_;
    HiddenAuras auras_;
};
}  // namespace battle

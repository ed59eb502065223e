// The light behind an evolving card: a paper sun in the colours of its class. Everything else on the table is dimmed.
#pragma once
#include "battle/model/vfx.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/combat/hidden_auras.h"

namespace battle {
class EvolutionLight {
public:
    ~EvolutionLight();
    static Vfx Load(const std::shared_ptr<EvolutionLight>&, const BattleCardView&);
    // It glows behind the card that is lifted. size: 1 for a card of the usual size. leader: stays visible; can be null.
    void Rise(engine::Vec3 place, float size, BattleCardView* leader);
    void Burst();  // it unfolds behind the evolved card
    void Fade();

private:
    engine::GameObject* Part(std::string_view name) const;
    void ShowLeader(bool isAbove) const;
    KeptEffect light_;
    float size_ = 1;
    engine::Ref<BattleCardView> leader_;
    HiddenAuras auras_;
};
}  // namespace battle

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
    void Rise(engine::Vec3 place);  // it glows behind the card that is lifted
    void Burst();                   // it unfolds behind the evolved card
    void Fade();

private:
    engine::GameObject* Part(std::string_view name) const;
    KeptEffect light_;
    HiddenAuras auras_;
};
}  // namespace battle

// Lasting effects, such as Ward, are drawn above all cards. They would cover a card that is shown above the others, so
// they are hidden meanwhile.
#pragma once
#include <utility>
#include <vector>

#include "battle/view/manager/shown_battle.h"
#include "engine/core/world.h"
#include "engine/render/particles.h"
#include "game/effects/effect.h"

namespace battle {
class HiddenAuras {
public:
    template <class F>
    void Hide(F isCovering) {  // gets the object that an effect follows
        for (auto* effect : engine::FindComponents<quivel::Effect>()) {
            auto const* followed = effect->GetChaseObjIns();
            if (!followed || !effect->IsOn() || !isCovering(*followed)) continue;
            for (auto* part : effect->gameObject().GetComponentsInChildren<engine::ParticleSystem>()) {
                // the effect's own system tells whether it still plays
                if (&part->gameObject() == &effect->gameObject() || !part->Enabled()) continue;
                part->SetEnabled(false);
                parts_.emplace_back(part);
            }
        }
    }
    void HideInRows(const ShownBattle& battle) {  // for something that moves over other cards
        Hide([&scene = battle.Scene](const engine::GameObject& wrap) {
            auto const* row = wrap.Parent() ? wrap.Parent()->Parent() : nullptr;
            return row && (row == scene.FieldCard.Get() || row == scene.EFieldCard.Get());
        });
    }
    void TakeFrom(HiddenAuras& other) {  // when the other movement ends, they stay hidden
        for (auto& part : std::exchange(other.parts_, {})) parts_.push_back(part);
    }
    void Show() {
        for (auto& part : std::exchange(parts_, {}))
            if (part) part->SetEnabled(true);
    }

private:
    std::vector<engine::Ref<engine::ParticleSystem>> parts_;
};
}  // namespace battle

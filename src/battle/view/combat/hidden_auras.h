// Lasting effects, such as Ward, are drawn above all cards. They would cover a card that is shown above the others, so
// they are hidden meanwhile. Several fights and choices may hide the same one. It appears again when the last of them ends.
#pragma once
#include <algorithm>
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
                if (&part->gameObject() == &effect->gameObject() || IsHiddenHere(*part)) continue;
                auto& hiders = part->gameObject().NeedComponent<Hiders>();
                if (hiders.count == 0 && !part->Enabled()) continue;
                ++hiders.count;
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
    void Show() {
        for (auto& part : std::exchange(parts_, {}))
            if (part && --part->gameObject().NeedComponent<Hiders>().count == 0) part->SetEnabled(true);
    }

private:
    struct Hiders : engine::Component {
        int count = 0;
    };
    bool IsHiddenHere(const engine::ParticleSystem& part) const {
        return std::ranges::any_of(parts_, [&](auto& hidden) { return hidden.Get() == &part; });
    }
    std::vector<engine::Ref<engine::ParticleSystem>> parts_;
};
}  // namespace battle

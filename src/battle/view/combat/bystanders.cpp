#include "battle/view/combat/bystanders.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/combat/motion_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/moves/in_play_view.h"
#include "battle/view/sides/battle_player_view_base.h"
#include "engine/core/world.h"
#include "engine/render/scene_renderer.h"
#include "engine/ui/widget.h"

namespace battle {
using engine::Panel, engine::Ref;

namespace {
struct Bystanders : engine::Component {
    void LateUpdate() override {
        Return();
        auto const* const battle = ShownBattle::GetIns();
        auto const& shade = *gameObject().GetComponent<Panel>();
        if (!battle || battle->IsDisposed() || shade.alpha == 0) return kept_.clear();
        for (auto& kept : kept_) kept.second += engine::World::Get().clock().deltaTime;
        for (bool const isPlayer : {true, false}) {
            auto const& side = battle->SideView(isPlayer);
            for (auto const* view : side.InPlayView().Cards()) Fade(view, shade);
            Fade(battle->FindCardView(side.Side().Class()), shade);
        }
    }
    void OnDisable() override { Return(), kept_.clear(); }
    void Keep(Panel& card) {
        if (FindKept(card) == kept_.end()) kept_.emplace_back(card, 0.0f);
    }

private:
    std::vector<std::pair<Ref<Panel>, float>>::iterator FindKept(const Panel& card) {
        return std::ranges::find(kept_, &card, [](auto& kept) { return kept.first.Get(); });
    }
    void Fade(const BattleCardView* view, const Panel& shade) {
        static constexpr float returns = 0.1f;  // seconds
        if (!view || !view->GameObject) return;
        auto const& card = view->CardTemplate().CardPanel;
        // Another effect may make it transparent. Models are always opaque, so their boxes stay, too.
        if (!card || card->depth > shade.depth || card->alpha != 1) return;
        if (card->gameObject().GetComponentInChildren<engine::MeshRenderer>()) return;
        auto const kept = FindKept(*card);
        card->alpha = std::max(1 - shade.alpha, kept == kept_.end() ? 0 : std::min(kept->second / returns, 1.0f));
        faded_.emplace_back(card, card->alpha);
    }
    void Return() {
        for (auto& [card, alpha] : std::exchange(faded_, {}))
            if (card && card->alpha == alpha) card->alpha = 1;
    }
    std::vector<std::pair<Ref<Panel>, float>> faded_, kept_;  // and their alpha; and for how many seconds
};
}  // namespace

void FadeBystanders(engine::GameObject& shade) { shade.NeedComponent<Bystanders>(); }
void KeepInSight(const BattleCardView& view) {
    auto* const shade = ShadeBehindFighters(view.Battle());
    auto* const bystanders = shade ? shade->GetComponent<Bystanders>() : nullptr;
    if (bystanders && view.GameObject && view.CardTemplate().CardPanel)
        bystanders->Keep(*view.CardTemplate().CardPanel);
}
}  // namespace battle

/*
 * Fades the cards that take no part in a fight while its shade is seen. FadeBystanders puts a
 * component on the shade and names the two fighters. Once a frame, the component undoes its last
 * change, reads the shade's alpha and fades the cards in play and the leaders of both sides. Cards
 * passed to Keep have a second alpha, which holds them visible against the shade until the next
 * fight begins.
 */
#include "battle/view/combat/bystanders.h"

#include <algorithm>
#include <array>
#include <utility>
#include <vector>

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/combat/motion_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/moves/in_play_view.h"
#include "battle/view/sides/battle_player_view_base.h"
#include "battle/view/touch/touch_control.h"
#include "engine/core/world.h"
#include "engine/render/scene_renderer.h"
#include "engine/ui/widget.h"

namespace battle {
using engine::Panel, engine::Ref;

namespace {
struct Bystanders : engine::Component {
    void LateUpdate() override {
        // The last frame is undone first. Otherwise Fade would take its own alpha for that of
        // another effect and skip the card.
        Return();
        auto const* const battle = ShownBattle::GetIns();
        auto const& shade = *gameObject().GetComponent<Panel>();
        if (!battle || battle->IsDisposed() || shade.alpha == 0) return kept_.clear();
        UpdateKept();
        for (bool const isPlayer : {true, false}) {
            auto const& side = battle->SideView(isPlayer);
            for (auto const* view : side.InPlayView().Cards()) Fade(view, shade);
            Fade(battle->FindCardView(side.Side().Class()), shade);
        }
    }
    // LateUpdate doesn't run while this is disabled, so the cards would stay faded.
    void OnDisable() override { Return(), kept_.clear(); }
    void BeginFight(const BattleCardView& attacker, const BattleCardView& target) {
        fighters_ = {attacker, target};
        for (auto& card : kept_) card.stays = false;
    }
    bool IsFighter(const BattleCardView& view) const {
        return std::ranges::any_of(fighters_, [&](auto& fighter) { return fighter.Get() == &view; });
    }
    void Keep(Panel& card) {
        auto const kept = FindKept(card);
        // A new entry starts at alpha 0 and rises with each frame, so the card doesn't jump into
        // sight.
        if (kept == kept_.end())
            kept_.push_back({card});
        else
            kept->stays = true;
    }

private:
    struct Faded {
        Ref<Panel> card;
        float alpha;
    };
    struct Kept {
        Ref<Panel> card;
        float alpha = 0;    // at least. It changes smoothly
        bool stays = true;  // false: an earlier fight has kept it, and it fades away now
    };
    std::vector<Kept>::iterator FindKept(const Panel& card) {
        return std::ranges::find(kept_, &card, [](const Kept& kept) { return kept.card.Get(); });
    }
    void UpdateKept() {
        static constexpr float seconds = 0.1f;
        float const step = engine::World::Get().clock().deltaTime / seconds;
        // A frame of 0.02 s changes the alpha by 0.2, so a card needs five such frames to appear
        // or to fade.
        for (auto& kept : kept_) kept.alpha = std::clamp(kept.alpha + (kept.stays ? step : -step), 0.0f, 1.0f);
    }
    void Fade(const BattleCardView* view, const Panel& shade) {
        if (!view || !view->GameObject) return;
        auto const& card = view->CardTemplate().CardPanel;
        // Another effect may make it transparent. Models are always opaque, so their boxes stay, too.
        if (!card || card->depth > shade.depth || card->alpha != 1) return;
        if (card->gameObject().GetComponentInChildren<engine::MeshRenderer>()) return;
        if (view->Battle().TouchControl->HasTouchProcessor()) Keep(*card);
        auto const kept = FindKept(*card);
        // The highest value wins. Under a shade of 0.8 a bystander gets 0.2, or 0.5 once its kept
        // alpha is 0.5. Under a full shade, Unseen remains.
        card->alpha = std::max({1 - shade.alpha, kept == kept_.end() ? 0 : kept->alpha, Unseen});
        faded_.push_back({card, card->alpha});
    }
    void Return() {
        // If the alpha has changed since it was set here, another effect owns it now, and it is
        // left alone.
        for (auto& [card, alpha] : std::exchange(faded_, {}))
            if (card && card->alpha == alpha) card->alpha = 1;
    }
    std::array<Ref<const BattleCardView>, 2> fighters_;
    std::vector<Faded> faded_;
    std::vector<Kept> kept_;
};
}  // namespace

static Bystanders* BystandersOf(const ShownBattle& battle) {
    auto* const shade = ShadeBehindFighters(battle);
    return shade ? shade->GetComponent<Bystanders>() : nullptr;
}
void FadeBystanders(engine::GameObject& shade, const BattleCardView& attacker, const BattleCardView& target) {
    shade.NeedComponent<Bystanders>().BeginFight(attacker, target);
}
bool IsInFight(const BattleCardView& view) {
    auto const* const bystanders = BystandersOf(view.Battle());
    // The fighters aren't cleared when a fight ends, so the shade must be checked as well.
    return bystanders && ShadeOfFight(view.Battle()) > 0 && bystanders->IsFighter(view);
}
void KeepInSight(const BattleCardView& view) {
    auto* const bystanders = BystandersOf(view.Battle());
    if (bystanders && view.GameObject && view.CardTemplate().CardPanel)
        bystanders->Keep(*view.CardTemplate().CardPanel);
}
}  // namespace battle

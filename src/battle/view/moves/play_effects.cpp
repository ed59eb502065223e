#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/moves/draw_effects.h"
#include "battle/view/sides/battle_player_view_base.h"
#include "engine/tween/tween.h"
#include "game/effects/effect_mgr.h"
#include "game/game_mgr.h"

namespace battle {
static void LeaveHand(ShownBattle& battle, BattleCardView& view) {
    auto& side = battle.SideView(view.IsPlayer());
    side.PlayQueueView().RemoveCardFromView(view);
    side.HandView().RemoveCardFromView(view);
}
static Vfx ShowAt(BattleCardView& view, quivel::EffectType type) {
    return InstantVfx::Create([view = engine::Ref(view), type] {
        if (view && view->GameObject) quivel::GameMgr::GetIns()->GetEffectMgr().Start(type, view->GameObject->Position());
    });
}
Vfx StartPickCardVfx(ShownBattle& battle, BattleCardBase& card) {
    auto& view = battle.MakeCardView(card);
    Sequence all;
    if (!card.IsSpell()) {
        all.Add(InstantVfx::Create([&battle, view = engine::Ref(view)] {
            if (!view) return;
            LeaveHand(battle, *view);
            battle.SideView(view->IsPlayer()).InPlayView().AddCardToView(*view, 0.25f);
        }));
        all.Add(WaitVfx::Create(0.3f));
        all.Add(ShowAt(view, quivel::EffectType::CMN_CARD_LANDING_1));
        return all;
    }
    all.Add(InstantVfx::Create([&battle, view = engine::Ref(view)] {
        if (!view) return;
        LeaveHand(battle, *view);
        auto& object = *view->GameObject;
        object.SetParent(battle.Scene.BtlContainer.Get(), true);
        view->SetForm(BattleCardView::Form::Hand);
        view->SetSortingOrder(160);
        engine::tween::Stop(object);
        engine::tween::MoveTo(object, {.vector = {0, 20, -100}, .time = 0.25f, .isLocal = true});
        engine::tween::ScaleTo(object, {.vector = engine::Vec3(1.3f), .time = 0.25f});
    }));
    all.Add(WaitVfx::Create(0.3f));
    all.Add(ShowAt(view, quivel::EffectType::CMN_CARD_ACCELERATE_1));
    all.Add(WaitVfx::Create(0.3f));
    all.Add(InstantVfx::Create([view = engine::Ref(view)] {
        if (view) view->SetForm(BattleCardView::Form::Hidden);
    }));
    return all;
}
Vfx SummonCardsVfx(ShownBattle& battle, const CardList& cards) {
    Sequence all;
    for (auto& card : cards) {
        if (!card.IsInplay()) continue;
        auto& view = battle.MakeCardView(card);
        all.Add(InstantVfx::Create([&battle, view = engine::Ref(view)] {
            if (!view) return;
            LeaveHand(battle, *view);
            auto& row = battle.SideView(view->IsPlayer()).InPlayView();
            if (row.GetViewIndex(*view) < 0) {
                view->GameObject->SetPosition(row.GetPositionInView(*view));
                view->GameObject->SetLocalScale(engine::Vec3(0.3f));
            }
            view->UpdateParameterView();
            row.AddCardToView(*view, 0.25f);
        }));
        all.Add(WaitVfx::Create(0.15f));
    }
    return all;
}
}  // namespace battle

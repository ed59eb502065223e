#include "battle/view/moves/draw_effects.h"

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view_base.h"

namespace battle {
Vfx DrawCardsVfx(ShownBattle& battle, const CardList& cards, bool /*isOpen*/) {
    Sequence all;
    for (auto& card : cards) {
        auto& view = battle.MakeCardView(card);
        bool const burns = !card.IsInHand();  // the hand was full
        all.Add(InstantVfx::Create([&battle, view = engine::Ref(view), burns] {
            if (!view) return;
            bool const isPlayer = view->IsPlayer();
            auto const& pile = isPlayer ? battle.Scene.CardHolder : battle.Scene.ECardHolder;
            auto& object = *view->GameObject;
            object.SetParent(battle.Scene.BtlContainer.Get(), false);
            if (pile) object.SetPosition(pile->Position());
            object.SetLocalScale(engine::Vec3(0.5f));
            view->UpdateParameterView();
            if (burns) return view->SetForm(BattleCardView::Form::Hand);
            battle.SideView(isPlayer).HandView().AddCardToView(*view, 0.35f);
        }));
        all.Add(WaitVfx::Create(burns ? 0.4f : 0.12f));
        if (burns)
            all.Add(InstantVfx::Create([view = engine::Ref(view)] {
                if (view) view->SetForm(BattleCardView::Form::Hidden);
            }));
    }
    return all;
}
}  // namespace battle

#include "battle/view/combat/card_vfx_creator.h"

#include "battle/moves/summoning.h"
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/moves/draw_effects.h"
#include "battle/view/sides/battle_player_view_base.h"
#include "engine/tween/tween.h"

namespace battle {
using ViewRef = engine::Ref<BattleCardView>;
BattleCardView& CardVfxCreator::View(const Card& card) const { return battle_.CardView(card); }

// ---- numbers as they are now, shown when their turn comes
static Vfx ShowNumbers(BattleCardView& view) {
    auto const now = view.Card().CreateParameterChangeInfo();
    return InstantVfx::Create([view = ViewRef(view), now] {
        if (view) view->UpdateParameterView(now.CurrentAtk, now.CurrentHealth, now.BaseAtk, now.BaseHealth, now.MaxHealth);
    });
}
// A number that rises from a card and fades.
static Vfx RisingNumber(BattleCardView& view, std::string text, engine::Color color) {
    return InstantVfx::Create([view = ViewRef(view), text = std::move(text), color] {
        if (!view || !view->GameObject->ActiveInHierarchy()) return;
        auto& object = engine::GameObject::Create("number", &view->CardWrapObject());
        object.layer = view->GameObject->layer;
        auto& label = object.AddComponent<engine::Label>();
        label.text = text, label.color = color, label.fontSize = 72, label.depth = 50;
        label.effect = engine::Label::Effect::Outline8, label.effectDistance = {3, 3};
        label.width = 220, label.height = 90;
        engine::tween::MoveTo(object, {.vector = {0, 90, 0}, .time = 0.8f, .isLocal = true});
        engine::tween::AlphaTo(object, {.to = 0, .time = 0.3f, .delay = 0.5f, .onComplete = [made = engine::Ref(object)] {
                                            if (made) made->Destroy();
                                        }});
    });
}
static Vfx LeaveTheTable(ShownBattle& battle, BattleCardView& view) {
    Sequence all = InstantVfx::Create([view = ViewRef(view)] {
        if (view) engine::tween::ScaleTo(*view->GameObject, {.vector = engine::Vec3(0.05f), .time = 0.25f});
    });
    all.Add(WaitVfx::Create(0.25f));
    all.Add(InstantVfx::Create([&battle, view = ViewRef(view)] {
        if (!view) return;
        auto& side = battle.SideView(view->IsPlayer());
        view->SetForm(BattleCardView::Form::Hidden);
        side.PlayQueueView().RemoveCardFromView(*view);
        side.HandView().RemoveCardFromView(*view);
        side.InPlayView().RemoveCardFromView(*view);
    }));
    return all;
}

Vfx CardVfxCreator::CreateAura(const Card&, Aura, bool) { return {}; }
Vfx CardVfxCreator::CreateQuick(const Card& card) {
    return InstantVfx::Create([view = ViewRef(View(card))] {
        if (view) view->UpdateCanAttackEffect();
    });
}
Vfx CardVfxCreator::CreateParameterChange(const Card& card, const ParameterChangeInformation&, bool, bool, bool) {
    return ShowNumbers(View(card));
}

// ---- fights
Vfx CardVfxCreator::CreateAttack(const Card& attacker, const Card& target) {
    auto& view = View(attacker);
    Sequence all = InstantVfx::Create([view = ViewRef(view), target = ViewRef(View(target))] {
        if (!view || !target) return;
        view->SetSortingOrder(90);
        engine::tween::Stop(*view->GameObject);
        engine::Vec3 const from = view->GameObject->Position(), to = target->GameObject->Position();
        engine::tween::MoveTo(*view->GameObject,
                              {.vector = from + (to - from) * 0.7f, .time = 0.18f, .ease = engine::Ease::InQuad});
    });
    all.Add(WaitVfx::Create(0.2f));
    all.Add(InstantVfx::Create([&battle = battle_, view = ViewRef(view)] {
        if (view) battle.SideView(view->IsPlayer()).InPlayView().RearrangeInplay(0.25f);
    }));
    return all;
}
Vfx CardVfxCreator::CreateDamage(const Card& card, int damage, bool, bool) {
    auto& view = View(card);
    Sequence all = ShowNumbers(view);
    all.Add(RisingNumber(view, std::to_string(damage), {1, 0.4f, 0.35f}));
    all.Add(WaitVfx::Create(0.15f));
    return all;
}
Vfx CardVfxCreator::CreateHealing(const Card& card, int amount) {
    auto& view = View(card);
    Sequence all = ShowNumbers(view);
    all.Add(RisingNumber(view, "+" + std::to_string(amount), {0.5f, 1, 0.6f}));
    return all;
}

// ---- coming, changing and going
Vfx CardVfxCreator::CreatePick(const Card& card) { return StartPickCardVfx(battle_, View(card).Card()); }
Vfx CardVfxCreator::CreateTransform(const Card& original, const Card& now, bool) {
    auto* later = const_cast<Card*>(&now);
    return InstantVfx::Create([&battle = battle_, was = ViewRef(View(original)), now = Ptr<Card>(later)] {
        if (!was) return;
        auto& view = battle.MakeCardView(*now);
        auto& side = battle.SideView(was->IsPlayer());
        side.HandView().ReplaceCardInView(*was, view);
        side.InPlayView().Replacement(*was, view);
        side.PlayQueueView().RemoveCardFromView(*was);
    });
}
Vfx CardVfxCreator::CreateDestroy(const Card& card, const DeathTypeInformation&) {
    return LeaveTheTable(battle_, View(card));
}
Vfx CardVfxCreator::CreateDestroyHand(const Card& card, const DeathTypeInformation&) {
    return LeaveTheTable(battle_, View(card));
}
Vfx CardVfxCreator::CreateBanish(const Card& card, const DeathTypeInformation&) {
    return LeaveTheTable(battle_, View(card));
}
Vfx CardVfxCreator::CreateBanishHand(const Card& card, const DeathTypeInformation&) {
    return LeaveTheTable(battle_, View(card));
}
Vfx CardVfxCreator::CreateEvolve(const Card& card, bool) {
    auto& view = View(card);
    Sequence all = InstantVfx::Create([view = ViewRef(view)] {
        if (!view) return;
        view->SetForm(BattleCardView::Form::InPlay);
        engine::tween::ScaleFrom(*view->GameObject, {.vector = engine::Vec3(1.4f), .time = 0.4f});
    });
    all.Add(ShowNumbers(view));
    all.Add(WaitVfx::Create(0.4f));
    return all;
}
VfxWithLoading CardVfxCreator::CreateSummonCardAnimation(const SkillBase&, const SummonInfo& info, const SummonVoice&,
                                                         bool) {
    return SummonCardsVfx(battle_, info.SummonedCards.summonedCards);
}
Vfx CardVfxCreator::CreateChantCount(const Card& card, int count) {
    return InstantVfx::Create([view = ViewRef(View(card)), count] {
        if (view && view->CardTemplate().SkillIconLabelTemp)
            view->CardTemplate().SkillIconLabelTemp->text = std::to_string(count);
    });
}
Vfx CardVfxCreator::CreateRetire(const Card& card) { return LeaveTheTable(battle_, View(card)); }
}  // namespace battle

#include "battle/view/combat/card_vfx_creator.h"

#include "battle/moves/summoning.h"
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/combat/hit_effects.h"
#include "battle/view/combat/leaving_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/marks/card_marks.h"
#include "battle/view/moves/draw_effects.h"
#include "battle/view/sides/battle_player_view_base.h"
#include "battle/view/table/field.h"
#include "battle/view/table/leader_character.h"
#include "engine/tween/tween.h"
#include "game/effects/effect_mgr.h"
#include "game/game_mgr.h"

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
Vfx CardVfxCreator::CreateAura(const Card& card, Aura aura, bool start) {
    return CardMarks::CreateAura(View(card), aura, start);
}
Vfx CardVfxCreator::CreateProtectionStart(const Card& card, ProtectionColorType type) {
    return CardMarks::StartProtection(View(card), type);
}
Vfx CardVfxCreator::CreateProtectionStop(const Card& card) { return CardMarks::StopProtection(View(card)); }
Vfx CardVfxCreator::CreateHeavenlyAegisOnce(const Card& card) { return CardMarks::HeavenlyAegisOnce(View(card)); }
Vfx CardVfxCreator::CreateBuffStartInHand(const Card& card, bool useWait, bool isDebuff) {
    Sequence all = CardMarks::BuffInHand(View(card), isDebuff);
    if (useWait) all.Add(WaitVfx::Create(REFRESH_CARD_PARAMETER_WAIT_TIME));
    return all;
}
Vfx CardVfxCreator::CreateSpellCharge(const Card& card, int added) {
    bool const isSeen = card.IsInHand() && !card.IsActionCard && (card.IsPlayer() || battle_.IsAdminWatch());
    return isSeen && card.SpellChargeCount + added > 0 ? CardMarks::SpellChargeFrame(View(card), true) : Vfx();
}
Vfx CardVfxCreator::StopSpellCharge(const Card& card) { return CardMarks::SpellChargeFrame(View(card), false); }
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
// Fights hold the queue until the number has been read. A leader's life follows the blow.
Vfx CardVfxCreator::CreateDamage(const Card& card, int damage, bool reflected, bool skillDamage) {
    auto& view = View(card);
    Vfx number = HitEffects::Damage(view, damage, reflected);
    if (card.IsClass()) {
        Sequence all = InstantVfx::Create([view = ViewRef(view)] {
            if (!view || !view->ClassCharacter()) return;
            view->ClassCharacter()->PlayMotion(IClassCharacter::MotionType::damage);
            view->ClassCharacter()->ChangeFace(IClassCharacter::FaceType::skin_02);
        });
        all.Add(std::move(number));
        all.Add(ShowNumbers(view));
        return all;
    }
    Parallel both = std::move(number);
    both.Add(ShowNumbers(view));
    Sequence all;
    all.Add(std::move(both));
    if (!skillDamage) all.Add(WaitVfx::Create(0.5f));
    return all;
}
Vfx CardVfxCreator::CreateHealing(const Card& card, int amount) {
    auto& view = View(card);
    Parallel both = ShowNumbers(view);
    both.Add(HitEffects::Healing(view, amount));
    return both;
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
Vfx CardVfxCreator::CreateDestroy(const Card& card, const DeathTypeInformation& types) {
    auto& view = View(card);
    if (card.IsClass()) return LeavingEffects::DestroyLeader(view, false);
    if (card.IsSpell()) return LeavingEffects::DestroyActionCard(view);
    Sequence all = card.IsField() ? CardMarks::StopResident(view) : Vfx();
    all.Add(LeavingEffects::DestroyInPlay(view, types));
    return all;
}
Vfx CardVfxCreator::CreateDestroyHand(const Card& card, const DeathTypeInformation& types) {
    if (card.IsSpell() && card.IsActionCard) return LeavingEffects::DestroyActionCard(View(card));
    return LeavingEffects::DestroyHand(View(card), types);
}
Vfx CardVfxCreator::CreateBanish(const Card& card, const DeathTypeInformation& types) {
    return LeavingEffects::Banish(View(card), types);
}
Vfx CardVfxCreator::CreateBanishHand(const Card& card, const DeathTypeInformation& types) {
    return LeavingEffects::BanishHand(View(card), types);
}
Vfx CardVfxCreator::CreateEvolve(const Card& card, bool) {
    auto& view = View(card);
    Sequence all = InstantVfx::Create([&battle = battle_, view = ViewRef(view)] {
        if (!view) return;
        if (battle._backGround) battle._backGround->StartFieldSetEffect(view->GameObject->Position());
        view->SetForm(BattleCardView::Form::InPlay);
        engine::tween::ScaleFrom(*view->GameObject, {.vector = engine::Vec3(1.4f), .time = 0.4f});
        quivel::GameMgr::GetIns()->GetEffectMgr().Start(quivel::EffectType::CMN_CARD_EVO_4, view->GameObject->Position());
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
Vfx CardVfxCreator::CreateRetire(const Card& leader) { return LeavingEffects::DestroyLeader(View(leader), true); }
}  // namespace battle

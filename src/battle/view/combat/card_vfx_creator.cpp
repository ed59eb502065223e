/*
 * Builds the effects that show what happens to cards: marks, fights, changes of form, summoning
 * and leaving. Each method finds the card's view, picks the functions that draw the event and
 * joins their results, in a Sequence where one step must follow another and in a Parallel where
 * they run together. Building and playing are separate: values read here are those at the time of
 * building, while the lambdas run later and hold views by Ref, since a view may be gone by then.
 * Methods that bring in a new card make its view before they use it.
 */
#include "battle/view/combat/card_vfx_creator.h"

#include "battle/moves/summoning.h"
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/cards/card_masks.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/combat/counter_effects.h"
#include "battle/view/combat/form_effects.h"
#include "battle/view/combat/hit_effects.h"
#include "battle/view/combat/leaving_effects.h"
#include "battle/view/combat/motion_effects.h"
#include "battle/view/combat/parameter_effects.h"
#include "battle/view/combat/summon_effects.h"
#include "battle/view/emotes/emotion.h"
#include "battle/view/evolving/evolve_effects.h"
#include "battle/view/leaders/leader_character.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/marks/card_marks.h"
#include "battle/view/moves/play_effects.h"
#include "battle/view/notices/voices.h"
#include "battle/view/sides/battle_player_view_base.h"
#include "battle/view/table/field.h"
#include "engine/core/random.h"
#include "engine/tween/tween.h"
#include "game/effects/effect_mgr.h"
#include "game/game_mgr.h"

namespace battle {
using ViewRef = engine::Ref<BattleCardView>;
BattleCardView& CardVfxCreator::View(const Card& card) const { return battle_.CardView(card); }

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
    // The pause is part of the returned sequence, so whatever is queued after it waits until the
    // change could be seen.
    if (useWait) all.Add(WaitVfx::Create(REFRESH_CARD_PARAMETER_WAIT_TIME));
    return all;
}
Vfx CardVfxCreator::StopSpellCharge(const Card& card) { return CardMarks::SpellChargeFrame(View(card), false); }
Vfx CardVfxCreator::CreateQuick(const Card& card) {
    return InstantVfx::Create([view = ViewRef(View(card))] {
        // What the card can do is looked up when this step plays, not when it is built.
        if (view) view->UpdateCanAttackEffect();
    });
}
Vfx CardVfxCreator::CreateParameterChange(const Card& card, const ParameterChangeInformation& now, bool isDead,
                                          bool isEvolve, bool skipWait) {
    return ParameterChangeVfx(View(card), now, isDead, isEvolve, skipWait);
}

// ---- fights
Vfx CardVfxCreator::CreatePrepareAttack(const Card& attacker, const Card& target) {
    return battle_.SideView(attacker.IsPlayer()).PrepareCardsForAttackSequenceVfx(View(attacker), View(target));
}
// A defender doesn't speak, and an attacker only if it hasn't spoken when its arrow was drawn.
Vfx CardVfxCreator::CreateAttack(const Card& attacker, const Card& target) {
    auto& view = View(attacker);
    // The flag is cleared while the effect is built, so it counts for one attack only. The next
    // attack speaks again unless its own arrow has set the flag.
    bool const hasSpoken = std::exchange(view.hasAnnouncedAttack, false);
    Sequence all;
    if (!hasSpoken && attacker.IsSelfTurn())
        all.Add(CardStep(view, [](BattleCardView& card, auto&) { card.SpeakForAttack(); }));
    all.Add(AttackVfx(view, View(target)));
    return all;
}
Vfx CardVfxCreator::CreateResetAfterAttack(const Card& card) {
    // The side whose turn it is made the attack, so its controls do the reset, even if the card is
    // the defender and belongs to the other side.
    bool const isPlayersAttack = battle_.GetBattle().TurnPlayer().IsPlayer;
    return battle_.SideView(isPlayersAttack).AttackSelectControl().ResetCardAfterAttack(View(card));
}
static Vfx RefreshHealth(BattleCardView& view) {
    // The health is read now and kept in the effect. If the card is hit twice before anything
    // plays, each effect still shows the health after its own hit.
    auto const now = view.Card().CreateParameterChangeInfo();
    return RefreshHealthVfx(view, now.CurrentHealth, now.MaxHealth, now.BaseHealth);
}
// The life changes when the number appears, not while that is loaded. After damage in a fight, the next effect waits until
// the number could be read.
Vfx CardVfxCreator::CreateDamage(const Card& card, int damage, bool reflected, bool skillDamage) {
    auto& view = View(card);
    Sequence all(HitEffects::Damage(view, damage, reflected));
    all.Add(RefreshHealth(view));
    // Leaders and damage from skills get no pause, so what follows them starts at once.
    if (!card.IsClass() && !skillDamage) all.Add(WaitVfx::Create(0.5f));
    return all;
}
Vfx CardVfxCreator::CreateHealing(const Card& card, int amount) {
    auto& view = View(card);
    // Unlike with damage, the new health and the healing effect start together.
    Parallel both = RefreshHealth(view);
    both.Add(HitEffects::Healing(view, amount));
    return both;
}

// ---- play, transformation and evolution
Vfx CardVfxCreator::CreatePick(const Card& card) { return MakeVfx<StartPickCardVfx>(View(card)); }
// Accelerate and Crystallize: light covers the card while it changes its form.
Vfx CardVfxCreator::CreateTransform(const Card& original, const Card& now, bool isMutation) {
    auto& was = View(original);
    // The view of the new form is made here at once, although the form is shown only at the end of
    // the sequence.
    Vfx form = TakeFormVfx(was, battle_.MakeCardView(const_cast<Card&>(now)));
    if (!isMutation || BattleManagerBase::IsRecovering()) return form;
    // A spell gets at least 0.4 s of light before the change and 0.2 s after it, any other form
    // 0.2 s and 0.3 s. Slow loading makes the first part longer.
    bool const isSpell = now.IsSpell();
    Sequence all = CardStep(was, [isSpell](BattleCardView& card, auto&) {
        using enum quivel::EffectType;
        StartAtCard(isSpell ? CMN_CARD_ACCELERATE_1 : CMN_CARD_CRYSTALLIZE_1, card);
    });
    // Waits until the new form is loaded and the old one has reached its place in the queue, so that the new one can be
    // played from there.
    Parallel ready(WaitVfx::Create(isSpell ? 0.4f : 0.2f));
    ready.Add(LoadResource(const_cast<Card&>(now), false));
    ready.Add(WaitEventVfx::Create(
        [was = ViewRef(was)] { return !was || !was->_hasCardEnteredPlayQueue || was->_isCardQueuedToBePlayed; },
        PlayQueueViewBase::REARRANGE_TIME));
    all.Add(std::move(ready));
    all.Add(std::move(form));
    all.Add(WaitVfx::Create(isSpell ? 0.2f : 0.3f));
    return all;
}
Vfx CardVfxCreator::CreateMetamorphose(const SkillBase& skill, const Card& old, const Card& now) {
    auto& view = battle_.MakeCardView(const_cast<Card&>(now));
    Vfx shown;
    // Without an effect path, shown stays empty and the card changes without an effect of the
    // skill. Otherwise the effect is aimed at the old card.
    if (!skill.BuildInfo->Presentation->effectPath.empty())
        shown = LoadThenPlayVfx::Create(CreateSingleVfx(skill, {const_cast<Card*>(&old)}, false));
    // The place of the new card decides which way the change is shown.
    return now.IsInplay() ? MetamorphoseInPlayCardVfx(View(old), view, std::move(shown))
                          : MetamorphoseHandCardVfx(View(old), view, std::move(shown));
}
Vfx CardVfxCreator::CreateGeton(const Card& card, const Card& vehicle) { return GetonVfx(View(card), View(vehicle)); }
Vfx CardVfxCreator::CreateFusionHand(const Card& card, const Card& fusionCard) {
    return FusionHandVfx(View(card), View(fusionCard));
}
Vfx CardVfxCreator::CreateChangeAffiliation(const Card& card, int clan) {
    return ChangeAffiliationVfx(View(card), clan);
}
Vfx CardVfxCreator::CreateDestroy(const Card& card, const DeathTypeInformation& types) {
    auto& view = View(card);
    // The leader and spells must be sorted out first, because DestroyInPlay is meant for the cards
    // that remain. The false tells a defeat from giving up, for which CreateRetire passes true.
    if (card.IsClass()) return LeavingEffects::DestroyLeader(view, false);
    if (card.IsSpell()) return LeavingEffects::DestroyActionCard(view);
    // For a field, the lasting effect is stopped before the card is destroyed. Other cards start
    // with an empty step.
    Sequence all = card.IsField() ? CardMarks::StopResident(view) : Vfx();
    all.Add(LeavingEffects::DestroyInPlay(view, types));
    return all;
}
Vfx CardVfxCreator::CreateDestroyHand(const Card& card, const DeathTypeInformation& types) {
    // A spell that is being played as an action leaves like a spell in CreateDestroy, not like a
    // card lost from the hand.
    if (card.IsSpell() && card.IsActionCard) return LeavingEffects::DestroyActionCard(View(card));
    return LeavingEffects::DestroyHand(View(card), types);
}
Vfx CardVfxCreator::CreateBanish(const Card& card, const DeathTypeInformation& types) {
    return LeavingEffects::Banish(View(card), types);
}
Vfx CardVfxCreator::CreateBanishHand(const Card& card, const DeathTypeInformation& types) {
    return LeavingEffects::BanishHand(View(card), types);
}
Vfx CardVfxCreator::CreateEvolve(const Card& card, bool isSkill, bool isNotConsumeEp) {
    // isNotConsumeEp matters only for an evolution by the player. One by a skill ignores it.
    return isSkill ? SkillEvolveVfx(View(card)) : EvolveVfx(View(card), isNotConsumeEp);
}
// Only one of the summoned cards speaks. Other effects don't wait for it.
static Vfx SpeaksForAll(ShownBattle& battle, const CardList& summoned, const SummonVoice& voice) {
    if (summoned.Empty()) return {};
    int const last = summoned.Count() - 1;
    // With three cards, a random 0.5 gives 1.5 and so index 1. The limit catches a random value of
    // 1, which would give index 3, past the end. Without a random voice, the first card speaks.
    auto& speaker = summoned[voice.IsRandomVoice ? std::min(int(engine::RandomUnit() * float(last + 1)), last) : 0];
    Sequence said = WaitVfx::Create(std::max(voice.VoiceWaitTime, 0.0f));
    said.Add(CardStep(battle.CardView(speaker), [isEvo = voice.IsEvoVoice](BattleCardView& card, auto&) {
        auto const& voices = card.Voices();
        auto const token = voices.GetSummonTokenVoice();
        if (isEvo) return card.Speak(voices.GetEvolutionVoice());
        // A card without a voice for being summoned as a token uses the one for being played.
        card.SpeakAsItComes(token.Voice.empty() ? voices.GetPlayVoice(card.Card()) : token, false);
    }));
    // The voice is started apart from this effect, which ends at once. If it were returned
    // directly, the arrival would last until the wait and the voice were over.
    return InstantVfx::Create([&battle, said = Vfx(std::move(said))] { battle.PlayNow(said); });
}
VfxWithLoading CardVfxCreator::CreateSummonCardAnimation(const SkillBase& skill, const SummonInfo& info,
                                                         const SummonVoice& voice, bool isOwnerEffect) {
    auto const& [summoned, overflow] = info.SummonedCards;
    if (summoned.Empty() && overflow.Empty()) return {};
    Parallel loading;
    std::vector<Vfx> effects;
    CardList all = summoned;
    all.AddAll(overflow);
    // Only tokens, and cards that summon themselves from the deck, show their own summoning effect.
    bool const isSilent = info.SummonType != SUMMON_TYPE::TOKEN && !info.IsDeckSelfSummon;
    // The effects have either one entry for each card, summoned ones first, or none. Two summoned
    // cards and one in overflow give three entries with an owner effect or if silent, and none for
    // tokens without an owner effect. The views must be made in this loop, because the voice and
    // the deck effect below look them up.
    for (auto& card : all) {
        battle_.MakeCardView(card);
        if (!isOwnerEffect) {
            if (isSilent) effects.emplace_back();
            continue;
        }
        auto one = CreateSingleVfx(skill, {&card}, false);
        loading.Add(std::move(one.loading));
        effects.push_back(std::move(one.main));
    }
    Parallel arrival = voice.IsIgnoreVoice ? Vfx() : SpeaksForAll(battle_, summoned, voice);
    arrival.Add(StartPickMultiCardVfx(battle_, info, true, effects));
    // The deck effect needs a first summoned card, so it is left out if all cards are in overflow.
    if (!info.IsDeckSelfSummon || summoned.Empty()) return {std::move(loading), std::move(arrival)};
    auto out = DeckSelfSummonVfx(View(summoned[0]));
    loading.Add(std::move(out.loading));
    Parallel shaken = SummonCardShakeCameraVfx(View(summoned[0]));
    shaken.Add(std::move(arrival));
    // The card first comes out of the deck. Only then do the shaking camera and the arrival start,
    // both together.
    Sequence main = std::move(out.main);
    main.Add(std::move(shaken));
    return {std::move(loading), std::move(main)};
}
Vfx CardVfxCreator::CreateChantCount(const Card& card, int count) { return ChangeChantCountVfx(View(card), count); }
Vfx CardVfxCreator::CreateWhiteRitualCount(const Card& card, int change) {
    return ChangeWhiteRitualCountVfx(View(card), change);
}
Vfx CardVfxCreator::CreateRetire(const Card& leader) { return LeavingEffects::DestroyLeader(View(leader), true); }
Vfx CardVfxCreator::CreateRevival(const Card& leader, RevivalStep step) {
    auto& view = View(leader);
    // The provocation comes before the check below, so it is also returned during recovery and for
    // a leader without an object.
    if (step == RevivalStep::Provocation)
        return battle_.Emotion(leader.IsPlayer()).PlayEmotion(quivel::ClassCharaPrm::EmotionType::PROVOCATION);
    if (BattleManagerBase::IsRecovering() || !view.GameObject) return {};
    // The light appears at the leader's object, the last step at the origin of the scene.
    return step == RevivalStep::Light
               ? MakeVfx<LoadAndPlayEffectVfx>("stt_quest_zade_1", "se_stt_quest_zade_1", *view.GameObject, 0.6f)
               : MakeVfx<LoadAndPlayEffectVfx>("stt_quest_zade_2", "se_stt_quest_zade_2", engine::Vec3(0), 0.5f);
}
Vfx CardVfxCreator::CreateSpecialEnd(const SkillBase& skill) {
    // The shake waits for the skill's effectTime, while the voice, if there is one, starts at once
    // beside it.
    Sequence shake = WaitVfx::Create(skill.BuildInfo->Presentation->effectTime);
    shake.Add(InstantVfx::Create([&battle = battle_] { HitEffects::ShakeScreen(battle, 10); }));
    Parallel both(std::move(shake));
    auto const voice = BattleManagerBase::IsRecovering() ? std::string() : skill.InductionSkillVoice();
    if (!IReadOnlyVoiceInfo::IsInvalidFileName(voice)) both.Add(PlayCRISoundVfx(*skill.OwnerCard, voice));
    return both;
}
}  // namespace battle

// The effects of skills: they fly to their targets or over one side of the table.
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/combat/card_vfx_creator.h"
#include "battle/view/effects/effect_playback.h"
#include "battle/view/evolving/evolution_marks.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/marks/card_marks.h"
#include "battle/view/notices/side_log_control.h"
#include "battle/view/sides/battle_player_view_base.h"
#include "battle/view/tokens/return_effects.h"
#include "game/effects/effect_battle.h"
#include "game/effects/effect_mgr.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::Ref, engine::Vec3;
using quivel::EffectBattle;

// Returns a function, not a point: the position is looked up at each call, so an effect can follow
// a moving card. If the card is gone by then, the result is the origin.
static EffectPlay::Position PositionOf(BattleCardView& view) {
    return [view = Ref(view)] { return view && view->GameObject ? view->CardWrapObject().Position() : Vec3(0); };
}
// If the card is still arriving, the effect flies to its future place.
static EffectPlay::Position PlaceOf(BattleCardView& view) {
    return [view = Ref(view), now = PositionOf(view)] {
        // Leaders and cards whose model is already active on the board are taken where they really
        // are. A view that is gone also ends here, and now() then gives the origin.
        if (!view || view->InPlayModelActive() || view->Card().IsClass()) return now();
        auto const& row = view->Battle().SideView(view->IsPlayer()).InPlayView();
        if (view->Card().Index == 0) return row.GetPositionInOverflowList(0);  // a token that doesn't fit on the board
        // In play by the rules but without an active model means still arriving, so the slot in
        // the row is used. A card elsewhere, such as in the hand, is taken where it is.
        return view->Card().IsInplay() ? row.GetPositionInView(*view) : now();
    };
}
// The places are looked up at each request. The battle is held by reference and must outlive the
// effects that keep this function.
static EffectAnchors AnchorsOf(ShownBattle& battle) {
    return [&battle](EffectAnchor anchor, bool isPlayer) -> std::optional<Vec3> {
        auto const& scene = battle.Scene;
        engine::Ref<engine::GameObject> place;
        switch (anchor) {
            case EffectAnchor::Deck:
                place = isPlayer ? scene.CardHolder : scene.ECardHolder;
                break;
            case EffectAnchor::Hand:
                place = isPlayer ? scene.HandDeck : scene.EHandDeck;
                break;
            case EffectAnchor::Leader:
                place = battle.CardView(battle.GetBattle().GetBattlePlayer(isPlayer).Class()).GameObject;
                break;
            case EffectAnchor::EvolutionIcon:
                return EvolutionPointsPlace(battle, isPlayer);
        }
        // A missing object gives no value instead of the origin, so that the caller can tell the
        // two apart.
        return place ? std::optional(place->Position()) : std::nullopt;
    };
}

// Loads the effect at once and plays it later.
VfxWithLoading CardVfxCreator::Flight(const SkillBase& skill, EffectPlay play) {
    // The caller fills in the start, the target and the target's side; the rest of the play comes
    // from the skill here. The main part must run after the loading part, since it takes the
    // effect that loading has stored.
    auto const& shown = *skill.BuildInfo->Presentation;
    // This slot is shared by the load callback, which fills it, and the main part, which reads it
    // later. Both outlive this call, so a local variable wouldn't do.
    auto const effect = std::make_shared<Ref<EffectBattle>>();
    auto* loaded = new WaitCallbackVfx;
    // The callback below keeps its own copy of this owner, so the waiting effect still exists when
    // loading finishes, even if the loading sequence has been dropped by then.
    Vfx const owner(loaded);
    Sequence loading = battle_.BattleResourceMgr->LoadAndCreateEffectBattleInstance(
        shown.effectPath, shown.engineType, shown.sePath, [effect, owner](EffectBattle* made) {
            *effect = made;
            static_cast<WaitCallbackVfx*>(owner.Get())->Callback();
        });
    // As the last step, this holds the loading sequence open until the callback has run.
    loading.Add(owner);
    play.ResourceMgr = battle_.BattleResourceMgr.get();
    play.AnimationTime = shown.effectTime;
    play.MoveType = shown.effectMoveType;
    play.TargetType = shown.effectTargetType;
    play.IsPlayer = skill.OwnerCard->IsPlayer();
    play.Anchors = AnchorsOf(battle_);
    return {std::move(loading), MakeVfx<DelaySetupVfx>([effect, play]() mutable {
                // Can't be set earlier: while Flight runs, the slot may still be empty. The lambda
                // is mutable because it writes to its own copy of the play.
                play.Effect = effect->Get();
                return MakeVfx<SkillEffectBattleVfx>(play);
            })};
}
// A spell's effect starts at what its leader holds, such as a staff.
EffectPlay::Position CardVfxCreator::StartOf(const SkillBase& skill) const {
    auto const& owner = *skill.OwnerCard;
    if (!owner.IsSpell()) return PositionOf(View(owner));
    // An offset in the leader's own space, mirrored in x for the opponent. TransformPoint turns it
    // into a place on the table at each call, so the start moves along with the leader.
    Vec3 const heldThing(owner.IsPlayer() ? 80 : -80, 10, 0);
    return [view = Ref(View(battle_.GetBattle().GetBattlePlayer(owner.IsPlayer()).Class())), heldThing] {
        return view && view->GameObject ? view->CardWrapObject().TransformPoint(heldThing) : Vec3(0);
    };
}

// Nothing flies here: only the paths of the effect and its sound are used, and the skill's time,
// move type and anchors play no part.
static VfxWithLoading FollowInHand(BattleCardView& target, const SkillPresentation& shown) {
    EffectPlace place(*target.GameObject);
    place.IsFollowAll = true;
    return MakeVfx<LoadAndPlayEffectVfx>(shown.effectPath, shown.sePath, place, 0.0f);
}
// Each target gets its own effect; all are loaded side by side and then played together. Targets
// without a view or object are skipped, and if none is left, both parts are empty.
VfxWithLoading CardVfxCreator::CreateSingleVfx(const SkillBase& skill, const CardList& targets, bool isFollowInHand) {
    Parallel loading, main;
    for (auto& card : targets) {
        auto* target = battle_.FindCardView(card);
        if (!target || !target->GameObject) continue;
        auto one = isFollowInHand ? FollowInHand(*target, *skill.BuildInfo->Presentation)
                                  : Flight(skill, {.StartPosition = StartOf(skill),
                                                   .GetTargetPosition = PlaceOf(*target),
                                                   .IsTargetOfPlayer = card.IsPlayer()});
        loading.Add(std::move(one.loading));
        main.Add(std::move(one.main));
    }
    return {std::move(loading), std::move(main)};
}
VfxWithLoading CardVfxCreator::CreateAreaVfx(const SkillBase& skill, quivel::EffectTargetType type) {
    auto const& scene = battle_.Scene;
    bool const isPlayer = skill.OwnerCard->IsPlayer();
    engine::Ref<engine::GameObject> row;
    // Self and opponent are meant from the side of the skill's owner: for an opponent's skill,
    // AREA_SELF is the row EFieldCard. Other types leave the row empty, and the effect then goes
    // to the origin.
    if (type == quivel::EffectTargetType::AREA_SELF) row = isPlayer ? scene.FieldCard : scene.EFieldCard;
    if (type == quivel::EffectTargetType::AREA_OPPONENT) row = isPlayer ? scene.EFieldCard : scene.FieldCard;
    // Read once, now: unlike a single target, the row isn't followed during the flight.
    Vec3 const end = row ? row->Position() : Vec3(0);
    return Flight(
        skill,
        {.StartPosition = StartOf(skill), .GetTargetPosition = [end] { return end; }, .IsTargetOfPlayer = isPlayer});
}

// ---- cards whose skills are activated
static Vfx FlashAt(BattleCardView& view, quivel::EffectType type) {
    return CardStep(view, [type](BattleCardView& card, auto&) { StartAtCard(type, card); });
}
// Berserk, Awake and WhenDestroy each have an effect of their own and return early, whether
// invoked or not. Other types flash at the card unless it is invoked, and wait 0.25 seconds in
// both cases.
Vfx CardVfxCreator::CreateSkillActivation(const Card& card, int whenPlayEffectType, bool isInvoked) {
    if (BattleManagerBase::IsRecovering() || !View(card).GameObject) return {};
    auto const state = [&object = *View(card).GameObject](const std::string& name, float time) {
        return MakeVfx<LoadAndPlayEffectVfx>(name, "se_" + name, object, time);
    };
    auto const type = WhenPlayEffectType(whenPlayEffectType);
    if (type == WhenPlayEffectType::Berserk) return state("stt_act_berserk_1", 0.3f);
    if (type == WhenPlayEffectType::Awake) return state("stt_act_awake_1", 0.2f);
    if (type == WhenPlayEffectType::WhenDestroy) return state("cmn_card_destroy_3", 0);
    Sequence all = isInvoked ? Vfx() : FlashAt(View(card), quivel::EffectType::STT_ACT_PLAY_1);
    all.Add(WaitVfx::Create(0.25f));
    return all;
}
// Shows nothing if the card has left the hand before the effect was loaded.
static Vfx SpellChargeSkillActivationVfx(BattleCardView& view, bool isGreat) {
    if (BattleManagerBase::IsRecovering() || !view.GameObject) return {};
    std::string const name = isGreat ? "stt_act_spellcharge_2" : "stt_act_spellcharge_1";
    // Links the two steps: loading stores the object here, and the later step plays it.
    auto const kept = std::make_shared<KeptEffect>();
    Sequence all = MakeVfx<WaitLoadEffectAndSetSeVfx>(name, "se_" + name,
                                                      [kept](engine::GameObject& object) { kept->object = object; });
    all.Add(MakeVfx<DelaySetupVfx>([kept, view = Ref(view), isGreat]() -> Vfx {
        // Asked when the flash is due, not when it is made, because the card can be played while
        // earlier flashes still run.
        if (!view || !view->GameObject || !view->Card().IsInHand() || view->_hasCardEnteredPlayQueue) return {};
        EffectPlace place(*view->GameObject);
        place.IsFollowAll = true;
        Sequence flash = MakeVfx<PlayEffectAndSeVfx>([kept] { return kept->object.Get(); }, place);
        // This wait keeps flashes in a row apart, as CreateSpellCharge puts several of them into
        // one sequence.
        flash.Add(WaitVfx::Create(isGreat ? 0.4f : 0.2f));
        return flash;
    }));
    return all;
}
Vfx CardVfxCreator::CreateSpellCharge(const Card& card, int added) {
    bool const isSeen = card.IsInHand() && !card.IsActionCard && (card.IsPlayer() || battle_.IsAdminWatch());
    // The total after the change decides: with 2 charges and -2 added, nothing is shown. With 3
    // charges and -1 added, the loop below makes no flash, and only the frame is updated.
    if (!isSeen || card.SpellChargeCount + added <= 0) return {};
    static constexpr int SPELL_CHARGE_SUMMARY_COUNT = 10;  // from this number on, one large effect replaces single ones
    bool const isGreat = added >= SPELL_CHARGE_SUMMARY_COUNT;
    Sequence flashes;
    // With 9 added there are nine small flashes, with waits of 1.8 seconds in all; with 10 there
    // is one large flash with a wait of 0.4.
    for (int i = 0; i < (isGreat ? 1 : added); ++i) flashes.Add(SpellChargeSkillActivationVfx(View(card), isGreat));
    Parallel both = CardMarks::SpellChargeFrame(View(card), true);
    both.Add(std::move(flashes));
    return both;
}
Vfx CardVfxCreator::CreateSkillInduction(const SkillBase& skill, std::string_view voice) {
    if (BattleManagerBase::IsRecovering()) return {};
    Parallel both = CardStep(View(*skill.OwnerCard), [](BattleCardView& card, auto&) {
        constexpr auto flash = quivel::EffectType::STT_ACT_FLAG_1;
        auto const& sign = card.CardTemplate().SkillIconTemp;  // the icon of a card that waits for an event
        // Without a visible icon, the card itself flashes. This is checked when the step runs, so
        // it fits the icon's state at that moment.
        if (!sign || !sign->gameObject().ActiveInHierarchy()) return StartAtCard(flash, card);
        ShownBattle::Effects().Start(flash, sign->gameObject().Position(), card.GameObject->Rotation());
    });
    both.Add(PlayCRISoundVfx(*skill.OwnerCard, voice));
    return both;
}
Vfx CardVfxCreator::CreateNecromance(const Card& card) {
    auto& view = View(card);
    if (!view.GameObject) return {};
    // The place is a function, so a card that disappears before it is asked gives the origin
    // instead of a dangling object.
    return MakeVfx<LoadAndPlayEffectVfx>("stt_act_necromance_1", "se_stt_act_necromance_1",
                                         EffectPlace(PositionOf(view)), 0.5f);
}
// Shows a card from the opponent's hand and returns it.
static Vfx ShowFromHand(BattleCardView& view) {
    Sequence all = OpenCardFromHandVfx(view, view.Card().IsLegend());
    all.Add(CardStep(view, [](BattleCardView& card, BattlePlayerViewBase& side) {
        // The card may have left the hand while it was shown; it must not be put back then.
        if (!card.Card().IsInHand()) return;
        side.HandView().AddCardToView(card, 0.3f);
        card.Card().IsOnDraw = false;
    }));
    // As long as the 0.3 seconds given to AddCardToView, so that the card is back before the next
    // step.
    all.Add(WaitVfx::Create(0.3f));
    // after the last card of a draw the hand is shuffled, so that players can't tell where the shown cards are
    auto const& card = view.Card();
    // Decided when the effect is made. The side is fixed to the opponent's because CreateOpenCard
    // calls this function only for the opponent's cards.
    if (card.LastDrawOpenCard.Get() == &card) all.Add(view.Battle().SideView(false).HandView().ShuffleHand());
    return all;
}
Vfx CardVfxCreator::CreateOpenCard(const Card& card) {
    auto& view = View(card);
    if (BattleManagerBase::IsRecovering() || !view.GameObject) return {};
    // Players already see their own hand, so their card only gets an effect where it is.
    if (!card.IsPlayer()) return ShowFromHand(view);
    EffectPlace place(*view.GameObject);
    place.IsFollow = true;
    return MakeVfx<LoadAndPlayEffectVfx>("stt_act_handskill_1", "se_stt_act_handskill_1", place, 0.5f);
}
Vfx CardVfxCreator::CreateDrain(const Card& leader) {
    auto& view = View(leader);
    if (BattleManagerBase::IsRecovering() || !view.GameObject) return {};
    return MakeVfx<LoadAndPlayEffectVfx>("btl_magic_cure_1", "se_btl_magic_cure_1", view.CardWrapObject(), 0.2f);
}
Vfx CardVfxCreator::CreateRepeatSkill(const Card& leader) {
    static constexpr float WAIT_REPEAT_TIME = 1;
    auto& view = View(leader);
    if (BattleManagerBase::IsRecovering() || !view.GameObject) return {};
    Sequence all = MakeVfx<LoadAndPlayEffectVfx>("btl_unique_twilightqueen_2", "se_btl_unique_twilightqueen_2",
                                                 *view.GameObject, 0.0f);
    // The effect above is given no time of its own, so this wait is what holds back the steps that
    // follow.
    all.Add(WaitVfx::Create(WAIT_REPEAT_TIME));
    return all;
}
Vfx CardVfxCreator::CreateShowLog(const SideLogLine& line) {
    // The line must have a skill with an owner: both are used without a check.
    return ShowSideLogVfx(battle_, *line.Skill->OwnerCard, line);
}
}  // namespace battle

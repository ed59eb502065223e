/*
 * Builds the effects that bring cards into a side's row, from the hand, as tokens or out of the
 * deck. The functions mostly compose sequences ahead of time, and the steps inside them change the
 * views later, when they are played. Preparation has to run first: it attaches the views to the
 * row and reserves places, which the orb, the camera shake and the landing then use. The flag
 * isHiddenFromInPlayView links the stages, set in preparation and cleared when the card is shown.
 * Cards that don't fit go a shorter way, which ends with their destruction. While the battle is
 * recovering, the decorative parts are left out, but the views still reach their final state.
 */
#include "battle/view/combat/summon_effects.h"

#include <algorithm>
#include <cmath>

#include "battle/model/abilities/ability_store.h"
#include "battle/moves/summoning.h"
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/card_masks.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/combat/counter_effects.h"
#include "battle/view/combat/leaving_effects.h"
#include "battle/view/combat/motion_effects.h"
#include "battle/view/effects/effect_playback.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/notices/panel_mgr.h"
#include "battle/view/notices/side_log_control.h"
#include "battle/view/scene/stage_tint.h"
#include "battle/view/table/field.h"
#include "battle/view/table/field_camera.h"
#include "engine/core/random.h"
#include "engine/tween/tween.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/effects/effect.h"
#include "game/effects/effect_mgr.h"
#include "game/effects/motion_utils.h"
#include "masterdata/cards/card_parameter.h"
#include "masterdata/cards/rarity.h"

namespace battle {
using engine::Ref, engine::Vec3;
using quivel::EffectType, quivel::MotionUtils, quivel::SeType;
using ViewOfSide = BattlePlayerViewBase;
namespace tween = engine::tween;
static constexpr float unitOfTable = EffectPlay::TableUnit;

// ---- preparation: from the hand into the row
static void AttachInPlayView(BattleCardView& view, ViewOfSide& side) {
    auto& object = *view.GameObject;
    // A movement still running from the hand would go on changing the object after it has its new
    // parent, so it ends first.
    tween::Stop(object);
    side.PlayQueueView().ForceRemoveCardFromView(view);
    side.HandView().RemoveCardFromView(view);
    side.InPlayView().AttachCardView(view);
    object.SetLocalScale(Vec3(1));
    object.SetLocalRotation({1, 0, 0, 0});
    // Inactive from here on, so that nothing is seen in the row before the card's own appearance.
    object.SetActive(false);
}
// Attaches and flags the whole group first, then lays out the row once, so the other cards move a
// single time even if several arrive. The side for the layout comes from the first view, so the
// views of one call must belong to the same side. Views without an object are skipped, and if none
// is left, the row isn't touched.
static void PrepareCardsForSummon(const std::vector<Ref<BattleCardView>>& views) {
    InPlayViewBase::Views shown;
    for (auto& view : views) {
        if (!view || !view->GameObject) continue;
        AttachInPlayView(*view, view->Battle().SideView(view->IsPlayer()));
        view->isHiddenFromInPlayView = true;  // its place stays free, and the other cards make room
        shown.push_back(view.Get());
    }
    if (!shown.empty()) shown[0]->Battle().SideView(shown[0]->IsPlayer()).InPlayView().AddCardsToView(shown, 0.1f);
}
// The views are made at once, while the moves into the row happen when the effect is played.
// Overflow cards are attached too, but they aren't flagged or added to the layout, so they take no
// place from the others.
Vfx SummonCardPreperationVfx(ShownBattle& battle, const CardList& summonedCards, const CardList& overflowCards) {
    std::vector<Ref<BattleCardView>> summoned, overflow;
    for (auto& card : summonedCards) summoned.emplace_back(battle.MakeCardView(card));
    for (auto& card : overflowCards) overflow.emplace_back(battle.MakeCardView(card));
    return InstantVfx::Create([summoned, overflow] {
        PrepareCardsForSummon(summoned);
        for (auto& view : overflow)
            if (view && view->GameObject) AttachInPlayView(*view, view->Battle().SideView(view->IsPlayer()));
    });
}

// ---- a spark flies to the card's place, and the table shakes
static void FlyAsOrb(BattleCardView& view, ViewOfSide& side) {
    Vec3 const from = view.GameObject->Position(), to = side.InPlayView().GetPositionInView(view);
    auto* const orb = ShownBattle::Effects().Start(EffectType::CMN_CARD_SET_3, from);
    // Before the check for an orb, so the sound is heard even if no orb could be started.
    PlayCardSe(SeType::SYS_SUMMON_FALL);
    if (!orb) return;  // all effects of this kind are in use
    // The curve is bent by a point at a random angle around the start, so that several orbs don't
    // fly along the same path.
    Vec3 const control = from + unitOfTable * Vec3(MotionUtils::GetPositionByAngle(engine::RandomUnit() * 360), 0);
    auto path = MotionUtils::GetBezierQuad(from, control, to, 10);
    // Ends an earlier flight of the same object by its name. The name must match the one given to
    // the new flight below.
    tween::Stop(orb->GetGameObjIns(), "SummonCardTransformToOrbVfx");
    tween::MoveTo(orb->GetGameObjIns(), {.vector = to,
                                         .time = 0.4f,
                                         .ease = engine::Ease::InQuad,
                                         .path = std::move(path),
                                         .name = "SummonCardTransformToOrbVfx"});
}
// The wait equals the flight time in FlyAsOrb, so what follows begins as the orb arrives. Change
// both together. Without an orb the wait stays the same.
static Vfx SummonCardTransformToOrbVfx(BattleCardView& view) {
    Sequence all = CardStep(view, FlyAsOrb);
    all.Add(WaitVfx::Create(0.4f));
    return all;
}
// The fixed cost counts if its condition is met, otherwise the printed one. The limits keep the
// shake bounded: a cost of 12 shakes like 10, and a cost of 0 gives no strength at all.
static int GetShakeCameraCost(const BattleCardBase& card) {
    int const cost = card.CheckConditionFixedUseCost(false) ? card.FixedUseCost() : card.BaseParameter->Cost;
    return std::clamp(cost, 0, 10);
}
Vfx SummonCardShakeCameraVfx(BattleCardView& view) {
    static constexpr float shakeTime = 0.3f;
    auto& battle = view.Battle();
    Sequence all = CardStep(view, [](BattleCardView& card, ViewOfSide& side) {
        if (auto const& stage = card.Battle()._backGround)
            stage->StartFieldSetEffect(side.InPlayView().GetPositionInView(card));
    });
    // Without a camera, the effect of the stage under the card is still played.
    if (!battle._battleCamera) return all;
    // The strength is fixed when the sequence is built, not when it is played. A cost of 5 gives
    // 0.15 table units, the highest cost 0.3.
    all.Add(battle._battleCamera->ShakeCamera(Vec3(0.03f * float(GetShakeCameraCost(view.Card())) * unitOfTable),
                                              shakeTime, 0));
    all.Add(WaitVfx::Create(shakeTime));
    // Comes after a wait as long as the shake, so that it doesn't cut the shake short.
    all.Add(battle._battleCamera->ShakeComplete());
    return all;
}

// ---- the card itself
static Vfx SummonEffectVfx(BattleCardView& view, const std::optional<Vfx>& given) {
    using Prefs = quivel::PlayerPrefsWrapper;
    if (BattleManagerBase::IsRecovering() || Prefs::GetBool(Prefs::SHOW_BATTLE_EFFECT)) return {};
    auto const& parameter = *view.Card().BaseParameter;
    // A given effect goes before the card's own one, even if it is empty: an empty one means that
    // the card shows none.
    if (given) return *given;
    if (parameter.SummonEffectPath.empty()) return {};
    // Runs once the effect is at hand, so the view is held by Ref and checked again. The parameter
    // is held by plain reference and must outlive the playback.
    auto const play = [view = Ref(view), &parameter](quivel::EffectBattle* effect) -> Vfx {
        if (!view) return {};
        // Start and target are the same function, so the effect stays at the card, and the place
        // is looked up when it is asked for.
        auto const at = [view] { return view && view->GameObject ? view->GameObject->Position() : Vec3(0); };
        return MakeVfx<SkillEffectBattleVfx>(EffectPlay{.Effect = effect,
                                                        .ResourceMgr = view->Battle().BattleResourceMgr.get(),
                                                        .StartPosition = at,
                                                        .GetTargetPosition = at,
                                                        .AnimationTime = parameter.SummonTime,
                                                        .IsPlayer = view->IsPlayer(),
                                                        .MoveType = parameter.SummonMoveType});
    };
    return MakeVfx<BattleEffectPlaybackVfx>(*view.Battle().BattleResourceMgr, parameter.SummonEffectPath,
                                            parameter.SummonEffectType, parameter.SummonSePath, play);
}
static bool IsLegend(const BattleCardView& view) {
    return view.Card().BaseParameter->Rarity == quivel::CardRarity::LEGEND;
}
static void Appear(BattleCardView& view, ViewOfSide&) {
    if (BattleManagerBase::IsRecovering()) return;
    auto& wrap = view.CardWrapObject();
    if (IsLegend(view)) ThrowCard(view, {.degrees = 0, .there = 0.1f, .stay = 0.45f, .back = 0.3f, .grows = 0.45f});
    // A random tilt around zero on both axes: a random value of 0.75 gives 10 degrees, 0.5 gives
    // none.
    float const x = 40 * engine::RandomUnit() - 20, y = 40 * engine::RandomUnit() - 20;
    // Lifts the wrap, not the card's object, so the card's place in the row is untouched.
    // CardLandingVfx later lets the same wrap fall.
    tween::MoveTo(wrap, {.vector = {engine::Keep, engine::Keep, -0.2f * unitOfTable},
                         .time = 0.2f,
                         .ease = engine::Ease::OutQuad,
                         .isLocal = true});
    tween::RotateTo(wrap, {.vector = {x, y, 0}, .time = 0.2f, .ease = engine::Ease::OutQuad, .isLocal = true});
}
static Vfx CardLandingVfx(BattleCardView& view) {
    if (BattleManagerBase::IsRecovering() || !view.GameObject) return {};
    Sequence all = FallToGroundVfx(view.CardWrapObject());
    all.Add(WaitVfx::Create(0.25f));
    all.Add(PlaySeVfx(SeType::SYS_SUMMON_LANDING));
    all.Add(CardStep(view, [](BattleCardView& card, ViewOfSide&) {
        // A little below the card's centre, by a fiftieth of a table unit.
        Vec3 const at = card.GameObject->Position() - Vec3(0, 0.02f * unitOfTable, 0);
        ShownBattle::Effects().Start(EffectType::CMN_CARD_LANDING_1, at);
    }));
    all.Add(WaitVfx::Create(0.05f));
    return all;
}
// A legend comes into play: the stage is dark around its light, and the other cards lean away from it.
static void LeanAway(BattleCardView& view, Vec3 from) {
    static constexpr float mostDegrees = 14, reach = 520;
    Vec3 const way = view.GameObject->Position() - from;
    // The lean fades with distance, down to a fifth. At 260 units it is 14 * 0.5 = 7 degrees; from
    // 416 units on it stays at 2.8.
    float const degrees = mostDegrees * std::max(1 - std::hypot(way.x, way.y) / reach, 0.2f);
    auto& wrap = view.CardWrapObject();
    tween::RotateTo(wrap, {.vector = {0, 0, way.x > 0 ? -degrees : degrees}, .time = 0.15f, .isLocal = true});
    // Starts after 0.6 seconds, while the lean is complete after 0.15, so the card stays tilted in
    // between and then swings back upright.
    tween::RotateTo(wrap,
                    {.vector = Vec3(0), .time = 0.5f, .delay = 0.6f, .ease = engine::Ease::OutBack, .isLocal = true});
}
// Darkens the stage for a moment, unless something else needs it dark, such as an evolution or a choice.
static void DarkenForLegend(ShownBattle& battle) {
    static constexpr float darkTime = 1.3f;
    auto* const stage = battle._backGround ? battle._backGround->Field() : nullptr;
    Ref const tint = stage ? stage->GetComponentInChildren<SetShaderGlobalColorBG>(true) : nullptr;
    // If the stage is already dark, whoever darkened it also decides when it gets light again.
    if (!tint || tint->IsFadeIn) return;
    tint->ChangeGlobalShaderColorFadeIn();
    Sequence after = WaitVfx::Create(darkTime);
    // The count is taken after this fade has begun. If it differs when the time is up, another
    // fade has started meanwhile, and the stage is left to that one.
    after.Add(InstantVfx::Create([tint, own = tint->Fades()] {
        if (tint && tint->Fades() == own) tint->ChangeGlobalShaderColorFadeOut();
    }));
    // Played on its own, so the summoning doesn't wait for the light to return.
    battle.PlayNow(std::move(after));
}
static void MakeRoomForLegend(BattleCardView& legend, ViewOfSide& side) {
    auto& battle = legend.Battle();
    Vec3 const at = side.InPlayView().GetPositionInView(legend);
    // Cards of both sides lean, except those still flagged as hidden, which haven't appeared yet.
    for (bool isPlayer : {true, false})
        for (auto* view : battle.SideView(isPlayer).InPlayView().Cards())
            if (view != &legend && view->GameObject && !view->isHiddenFromInPlayView) LeanAway(*view, at);
    DarkenForLegend(battle);
}
// The order matters: the view is reset, then unflagged and put in its place, and only then do the
// neighbours lean, the effect play and the card rise and land. The chant count is read while the
// sequence is built.
static Vfx SummonCardInPlayVfx(BattleCardView& view, const SummonShow& show) {
    auto& card = view.Card();
    Sequence all = view.ResetCardView(card);
    all.Add(CardStep(view, [](BattleCardView& summoned, ViewOfSide& side) {
        summoned.isHiddenFromInPlayView = false;
        summoned.GameObject->SetLocalScale(Vec3(1));
        summoned.GameObject->SetLocalPosition(side.InPlayView().GetPositionInView(summoned, false));
    }));
    if (IsLegend(view) && !BattleManagerBase::IsRecovering()) all.Add(CardStep(view, MakeRoomForLegend));
    all.Add(SummonEffectVfx(view, show.summonEffect));
    all.Add(MaskCardInPlayVfx(view));
    all.Add(CardStep(view, Appear));
    all.Add(WaitVfx::Create(0.1f));
    all.Add(CardLandingVfx(view));
    all.Add(CardStep(view, [](BattleCardView& summoned, ViewOfSide&) {
        // The card may have left play again by the time this step runs, and then its state isn't
        // touched.
        if (summoned.Card().IsInplay()) summoned.Card().IsOnDraw = false;
    }));
    if (card.IsChantField()) all.Add(ShowChantCountVfx(view, card.ChantCount()));
    all.Add(AllSkillEffectStartOnSummon(card));
    return all;
}
// Shown at a spot of the overflow list instead of the row. There is no landing: shortly after it
// appears, the card is destroyed.
static Vfx SummonOverflowCardInPlayVfx(BattleCardView& view, int index, const SummonShow& show) {
    Sequence all = CardStep(view, [index](BattleCardView& card, ViewOfSide& side) {
        card.GameObject->SetLocalPosition(side.InPlayView().GetPositionInOverflowList(index, false));
        card.UpdateParameterView();
    });
    all.Add(SummonEffectVfx(view, show.summonEffect));
    all.Add(MaskCardInPlayVfx(view));
    all.Add(CardStep(view, Appear));
    all.Add(WaitVfx::Create(0.1f));
    all.Add(LeavingEffects::DestroyOverflowCard(view));
    return all;
}
// Puts the arrival around an appearance that is already built. A played card first flies as an
// orb, then the shake and the appearance run together. Tokens, and any card during recovery, get
// the appearance alone.
static Vfx Arrive(BattleCardView& view, const SummonShow& show, Vfx appearance) {
    Parallel both;
    if (!show.isToken && !BattleManagerBase::IsRecovering()) both.Add(SummonCardShakeCameraVfx(view));
    both.Add(std::move(appearance));
    if (show.isToken || BattleManagerBase::IsRecovering()) return both;
    Sequence all = SummonCardTransformToOrbVfx(view);
    all.Add(std::move(both));
    return all;
}
// The side log names the summoned card. Other effects don't wait for it.
Vfx SummonUnitVfx(BattleCardView& view, SummonShow show) {
    Sequence all;
    if (!show.isToken && !BattleManagerBase::IsRecovering()) {
        SideLogLine const line{.Description = StoppedFanfareText(view.Card())};  // empty: the card's own text
        all.Add(InstantVfx::Create([&battle = view.Battle(), said = ShowSideLogVfx(view.Battle(), view.Card(), line)] {
            battle.PlayNow(said);
        }));
    }
    all.Add(Arrive(view, show, SummonCardInPlayVfx(view, show)));
    return all;
}
// Unlike SummonUnitVfx, it writes no line in the side log.
Vfx SummonUnitOverflowVfx(BattleCardView& view, int overflowIndex, SummonShow show) {
    return Arrive(view, show, SummonOverflowCardInPlayVfx(view, overflowIndex, show));
}
// Prepares all cards first, so that the places are settled before the orbs fly, then lets them
// arrive together. The effects are matched by position, summoned cards first, then overflow: with
// two summoned, one overflow and two effects, the overflow card falls back to its own effect.
Vfx StartPickMultiCardVfx(ShownBattle& battle, const SummonInfo& info, bool isToken, const std::vector<Vfx>& effects) {
    auto const& [summoned, overflow] = info.SummonedCards;
    Sequence all = SummonCardPreperationVfx(battle, summoned, overflow);
    Parallel each;
    std::size_t at = 0;
    auto const show = [&] {
        SummonShow one{.isToken = isToken};
        if (at < effects.size()) one.summonEffect = effects[at];
        ++at;
        return one;
    };
    for (auto& card : summoned) {
        auto& view = battle.MakeCardView(card);
        auto how = show();
        // Replaces the effect taken from the list. That entry is used up all the same, so the
        // following cards keep theirs.
        if (info.IsGetOff && view.GameObject)
            how.summonEffect =
                MakeVfx<LoadAndPlayEffectVfx>("stt_act_getoff_1", "se_stt_act_getoff_1", *view.GameObject, 0.0f);
        each.Add(SummonUnitVfx(view, std::move(how)));
        each.Add(view.InitializeBattleCardIcon(card));
    }
    int index = 0;
    for (auto& card : overflow) each.Add(SummonUnitOverflowVfx(battle.MakeCardView(card), index++, show()));
    all.Add(std::move(each));
    return all;
}

// ---- cards that summon themselves from the deck
VfxWithLoading DeckSelfSummonVfx(BattleCardView& view) {
    static constexpr float DECK_BRIGHT_TIME = 0.3f, SUMMON_TIME = 0.5f;
    // In recovery the card only gets its place in the row, without any flight.
    if (BattleManagerBase::IsRecovering()) return SummonCardPreperationVfx(view.Battle(), {&view.Card()});
    auto& battle = view.Battle();
    auto const& scene = battle.Scene;
    auto const& deck = view.IsPlayer() ? scene.CardHolder : scene.ECardHolder;
    Vec3 const pile = deck ? deck->Position() : Vec3(0);
    Sequence all =
        MakeVfx<LoadAndPlayEffectVfx>("stt_act_invocation_2", "se_stt_act_invocation_2", pile, DECK_BRIGHT_TIME);
    all.Add(SummonCardPreperationVfx(battle, {&view.Card()}));
    // Asked for during the flight, because the card's place in the row isn't settled until the
    // preparation has run.
    auto const place = [view = Ref(view)] {
        return view ? view->Battle().SideView(view->IsPlayer()).InPlayView().GetPositionInView(*view) : Vec3(0);
    };
    auto const fly = [&battle, pile, place, isPlayer = view.IsPlayer()](quivel::EffectBattle* effect) -> Vfx {
        return MakeVfx<SkillEffectBattleVfx>(
            EffectPlay{.Effect = effect,
                       .ResourceMgr = battle.BattleResourceMgr.get(),
                       .StartPosition = [pile] { return pile; },
                       .GetTargetPosition = place,
                       .AnimationTime = SUMMON_TIME,
                       .IsPlayer = isPlayer,
                       .MoveType = quivel::EffectMoveType::LINEAR_FROM_DECK,
                       .Anchors = [pile](EffectAnchor, bool) { return std::optional(pile); }});
    };
    // After this flight the card is still flagged as hidden in its place. SummonCardInPlayVfx
    // clears the flag.
    all.Add(MakeVfx<BattleEffectPlaybackVfx>(*battle.BattleResourceMgr, "stt_act_invocation_1",
                                             quivel::EffectEngineType::SHURIKEN, "se_stt_act_invocation_1", fly));
    return all;
}
}  // namespace battle

/*
 * Builds the sequences in which one card takes the place of another, flies into another as a
 * spark, or glows in the colour of its new class. The work is cut into CardSteps with effects and
 * waits between them, so the order in which parts are added is the order the player sees. Steps
 * hold the other card as a Ref and check it again when they run, because it may be gone by then.
 * Sequences that load an effect share its object through a KeptEffect, which the loading fills and
 * later steps read.
 */
#include "battle/view/combat/form_effects.h"

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/combat/leaving_effects.h"
#include "battle/view/effects/effect_playback.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/marks/card_marks.h"
#include "engine/core/random.h"
#include "engine/render/particles.h"
#include "engine/tween/tween.h"
#include "game/effects/motion_utils.h"

namespace battle {
using engine::Color, engine::GameObject, engine::Ref, engine::Vec3;
using quivel::MotionUtils;
using BothViews = BattlePlayerViewBase;
namespace tween = engine::tween;

// Takes a card out of sight without destroying it. The view must still have its object, since the
// object gets a new parent here.
static void PutAside(BattleCardView& view, BothViews& side) {
    view.SetForm(BattleCardView::Form::Hidden);
    if (side.BanishParent) view.GameObject->SetParent(side.BanishParent.Get(), true);
}

// ---- transformation
static void TakePlace(BattleCardView& original, BattleCardView& now) {
    // The parent comes first, because the local values copied after it are relative to that
    // parent. Both views need their objects.
    auto& object = *now.GameObject;
    auto const& was = *original.GameObject;
    object.SetParent(was.Parent(), false);
    object.SetLocalPosition(was.LocalPosition());
    object.SetLocalRotation(was.LocalRotation());
    object.SetLocalScale(was.LocalScale());
}
// Works in two steps with the skill's effect between them. The first puts the new card, still
// inactive, into the old one's place in the row. The old card stays in sight during the effect and
// the loading, and the last step swaps what is seen.
Vfx MetamorphoseInPlayCardVfx(BattleCardView& original, BattleCardView& morphed, Vfx morphVfx) {
    Sequence all = CardStep(original, [now = Ref(morphed)](BattleCardView& was, BothViews& side) {
        if (!now || !now->GameObject) return;
        // Off until the last step, otherwise both cards would be seen in the same place during the
        // effect.
        now->GameObject->SetActive(false);
        TakePlace(was, *now);
        // The original may be in the middle of an attack and away from its place.
        now->GameObject->SetLocalPosition({now->GameObject->LocalPosition().x, 0, 0});
        side.InPlayView().Replacement(was, *now);
    });
    all.Add(std::move(morphVfx));
    // Loaded before the swap, so that the new card doesn't appear in play without its figure.
    all.Add(morphed.LoadFigure());
    all.Add(CardStep(original, [now = Ref(morphed)](BattleCardView& was, BothViews& side) {
        // Comes before the check, so the old card leaves even if the new one has gone in the
        // meantime.
        PutAside(was, side);
        if (!now || !now->GameObject) return;
        now->UpdateParameterView();
        now->SetForm(BattleCardView::Form::InPlay);
    }));
    return all;
}
// Unlike the version for cards in play, the effect is over before the new card takes any place. A
// single step then replaces the old card in the hand.
Vfx MetamorphoseHandCardVfx(BattleCardView& original, BattleCardView& morphed, Vfx morphVfx) {
    Sequence all(std::move(morphVfx));
    all.Add(CardStep(original, [now = Ref(morphed)](BattleCardView& was, BothViews& side) {
        if (!now || !now->GameObject) return;
        side.HandView().ReplaceCardInView(was, *now);
        now->UpdateParameterView();
        now->UpdateMovability();
    }));
    return all;
}
// Works wherever the card is: in the hand, in the queue or in close-up.
Vfx TakeFormVfx(BattleCardView& original, BattleCardView& now) {
    return CardStep(original, [now = Ref(now)](BattleCardView& was, BothViews& side) {
        if (!now || !now->GameObject) return;
        // Read now, because the old card is hidden at the end of this step and the new one has to
        // get the form from before.
        auto const form = was.GetForm();
        // set these first, otherwise the card returns to the hand
        now->_hasCardEnteredPlayQueue = was._hasCardEnteredPlayQueue;
        now->_isCardQueuedToBePlayed = was._isCardQueuedToBePlayed;
        TakePlace(was, *now);
        side.HandView().ReplaceCardInView(was, *now);
        side.InPlayView().Replacement(was, *now);
        // The new card enters the queue by way of the old one's place, so the old one may be
        // removed only after this.
        side.PlayQueueView().InsertCardFromView(was, *now);
        side.PlayQueueView().ForceRemoveCardFromView(was);
        now->UpdateParameterView();
        now->SetForm(form);
        now->SetSortingOrder(170);
        was.SetForm(BattleCardView::Form::Hidden);
    });
}

// ---- joining another card
static void FlyTo(GameObject& effect, Vec3 from, Vec3 to) {
    // The middle point of the curve lies off the start in a random direction, so sparks from the
    // same card take different ways. The -1 also moves it by one table unit along z.
    Vec3 const control =
        from + EffectPlay::TableUnit * Vec3(MotionUtils::GetPositionByAngle(engine::RandomUnit() * 360), -1);
    effect.SetPosition(from);
    tween::MoveTo(effect, {.vector = to,
                           .time = 0.3f,
                           .ease = engine::Ease::InQuad,
                           .path = MotionUtils::GetBezierQuad(from, control, to, 10)});
}
Vfx GetonVfx(BattleCardView& boarding, BattleCardView& vehicle) {
    // While a battle is being recovered, the sequence stays empty, so nothing in it moves the
    // boarding card either.
    if (BattleManagerBase::IsRecovering() || !boarding.GameObject) return {};
    // The spark doesn't exist yet when the sequence is built. The loading stores it here, and the
    // later parts ask for it when they run. Each part holds a share, so the holder lives as long
    // as one of them needs it.
    auto const spark = std::make_shared<KeptEffect>();
    Sequence all = MakeVfx<WaitLoadEffectAndSetSeVfx>("stt_act_geton_1", "se_stt_act_geton_1",
                                                      [spark](GameObject& object) { spark->object = object; });
    // Only the form is hidden. The object stays where it is, since the flight below starts from
    // its position.
    all.Add(CardStep(boarding, [](BattleCardView& card, BothViews&) { card.SetForm(BattleCardView::Form::Hidden); }));
    all.Add(MakeVfx<PlayEffectAndSeVfx>([spark] { return spark->object.Get(); },
                                        EffectPlace(boarding.GameObject->Position())));
    all.Add(CardStep(boarding, [spark, vehicle = Ref(vehicle)](BattleCardView& card, BothViews&) {
        if (spark->object && vehicle && vehicle->GameObject)
            FlyTo(*spark->object, card.GameObject->Position(), vehicle->GameObject->Position());
    }));
    // As long as the flight in FlyTo, so the vehicle's sign changes when the spark arrives. Change
    // both times together.
    all.Add(WaitVfx::Create(0.3f));
    // Removes the vehicle's sign that it can't attack, unless a skill forbids attacks.
    if (auto const& store = vehicle.Card().SkillApplyInformation;
        !store.Has(Ability::SkillCantAtkUnit) && !store.Has(Ability::SkillCantAtkClass))
        all.Add(CardMarks::CreateAura(vehicle, Aura::ForceCantAttack, false));
    all.Add(WaitVfx::Create(0.4f));
    // The card has been out of sight since the spark began. It leaves the row only now, 0.7
    // seconds after the start of the flight.
    all.Add(CardStep(boarding, [](BattleCardView& card, BothViews& side) {
        side.InPlayView().RemoveCardFromView(card, 0.1f);
        PutAside(card, side);
    }));
    return all;
}
Vfx FusionHandVfx(BattleCardView& material, BattleCardView& fusionCard) {
    static constexpr float CARD_HIDDEN_TIME = 0.1f, EFFECT_WAIT_TIME = 0.2f, EFFECT_MOVE_TIME = 0.2f;
    if (BattleManagerBase::IsRecovering() || !material.GameObject) return {};
    auto const spark = std::make_shared<KeptEffect>();
    Sequence all = MakeVfx<WaitLoadEffectAndSetSeVfx>("cmn_card_fusion_1", "se_cmn_card_fusion_1",
                                                      [spark](GameObject& object) { spark->object = object; });
    all.Add(MakeVfx<PlayEffectAndSeVfx>([spark] { return spark->object.Get(); }, EffectPlace(*material.GameObject)));
    all.Add(CardStep(material, [](BattleCardView& card, BothViews&) { card.GameObject->SetActive(false); }));
    all.Add(WaitVfx::Create(EFFECT_WAIT_TIME));
    // The material is put aside as the spark sets off. If the spark or the fusion card is missing,
    // only the flight is left out.
    all.Add(CardStep(material, [spark, fusion = Ref(fusionCard)](BattleCardView& card, BothViews& side) {
        PutAside(card, side);
        if (spark->object && fusion && fusion->GameObject)
            tween::MoveTo(
                *spark->object,
                {.vector = fusion->GameObject->Position(), .time = EFFECT_MOVE_TIME, .ease = engine::Ease::InOutQuad});
    }));
    // The wait for the flight comes after this step, so the hand gives up the card while the spark
    // is still on its way.
    all.Add(CardStep(material, [](BattleCardView& card, BothViews& side) {
        side.HandView().RemoveCardFromView(card, CARD_HIDDEN_TIME);
    }));
    all.Add(WaitVfx::Create(EFFECT_MOVE_TIME));
    return all;
}

// ---- change of class
static Color GetClanColor(int clan) {
    static constexpr Color colors[] = {{0.2f, 1, 0.8f}, {1, 0.9f, 0.5f}, {0.7f, 0.5f, 1}, {1, 0.5f, 0},
                                       {0.5f, 0.4f, 1}, {1, 0.2f, 0.2f}, {0.5f, 0.7f, 1}};
    // Clans count from 1 and the table from 0: clan 3 gets colors[2]. Numbers outside 1 to 7 get a
    // default Color instead of reading past the table.
    return clan >= 1 && clan <= int(std::size(colors)) ? colors[clan - 1] : Color{};
}
Vfx ChangeAffiliationVfx(BattleCardView& view, int clan) {
    static constexpr int NONE = 10;
    // A glow on a card in the other player's hand would tell something about a hidden card. Only
    // an admin who watches may see it.
    bool const isHidden = !view.IsPlayer() && view.Card().IsInHand() && !view.Battle().IsAdminWatch();
    if (clan == NONE || isHidden || !view.GameObject) return {};
    auto const glow = std::make_shared<KeptEffect>();
    // The particles get their colour as soon as the effect is loaded, before the next part plays
    // it.
    Sequence all = MakeVfx<WaitLoadEffectAndSetSeVfx>("cmn_card_classchange_1", "se_cmn_card_classchange_1",
                                                      [glow, color = GetClanColor(clan)](GameObject& object) {
                                                          glow->object = object;
                                                          MotionUtils::ChangeParticleSystemColor(object, color);
                                                      });
    all.Add(MakeVfx<PlayEffectAndSeVfx>([glow] { return glow->object.Get(); }, EffectPlace(*view.GameObject)));
    all.Add(WaitVfx::Create(0.3f));
    return all;
}
}  // namespace battle

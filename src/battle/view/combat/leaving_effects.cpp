/*
 * Builds the effects that play when a card or a leader leaves the table. Each public method puts
 * together a Vfx from small steps: Sequence holds what must happen in order, Parallel what happens
 * together. For cards, the causes in DeathTypeInformation select an effect and its sound, and
 * steps made with CardStep then hide the card, take it out of its row or hand and hang it under a
 * pile of its side. Choices such as file names are made while the Vfx is built, but the steps
 * change the views later, when they run. A leader takes a longer path, which also stops the
 * player's input, the music and the leader's displays.
 */
#include "battle/view/combat/leaving_effects.h"

#include <algorithm>

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/classinfo/class_infomation_ui.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/combat/skippable_wait.h"
#include "battle/view/effects/battle_resource_mgr.h"
#include "battle/view/effects/effect_playback.h"
#include "battle/view/emotes/emotion.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/operate/turn_end_button_ui.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/table/field.h"
#include "battle/view/table/field_camera.h"
#include "engine/tween/tween.h"
#include "game/player/side_leader.h"
#include "game/sound/sound_mgr.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::Vec3;
using Side = BattlePlayerViewBase;

// ---- steps
static void GoTo(BattleCardView& view, const Side::Object& pile) {
    view.SetForm(BattleCardView::Form::Hidden);
    // Without a pile the card is still hidden, but keeps its parent.
    if (pile) view.GameObject->SetParent(pile.Get(), true);
}
static Vfx HideInPlay(BattleCardView& view) {
    return CardStep(view, [](BattleCardView& card, Side& side) {
        card.SetForm(BattleCardView::Form::Hidden);
        side.InPlayView().RemoveCardFromView(card, 0.1f);
    });
}
// Serves both cards in the hand and spells that were just played, so it takes the card out of the
// play queue as well as the hand. The flag is captured by value because the step runs after this
// function has returned.
static Vfx LeaveTheHand(BattleCardView& view, bool isBanished) {
    return CardStep(view, [isBanished](BattleCardView& card, Side& side) {
        side.PlayQueueView().ForceRemoveCardFromView(card);
        side.HandView().RemoveCardFromView(card, 0.1f);
        GoTo(card, isBanished ? side.BanishParent : side.CemeteryParent);
    });
}
static Vfx PlayBreakSound() { return PlaySeVfx(quivel::SeType::SYS_BREAK_CHARACTER); }
static Vfx PlayDestroySE(const DeathTypeInformation& types) {  // the other causes have their own sounds
    // When one of these causes is set, the general break sound is left out, so that it doesn't
    // play over the sound named by GetDestroyEffectFileNames.
    bool const hasOwn = types.BanishDestroy || types.WhenDestroy || types.DestroyedByKiller || types.ChantDestroy ||
                        types.MysteriesDestroy;
    return hasOwn ? Vfx() : PlayBreakSound();
}
// So far this changes nothing, because views load their pictures themselves (BattleCardView::ShowArt).
static Vfx CreateUnloadResourceVfx(const BattleCardView& view) {
    auto const& card = view.Card();
    // This is checked while the Vfx is built. A card that isn't evolved at that moment adds an
    // empty Vfx.
    if (!card.IsEvolution) return {};
    return view.Battle().BattleResourceMgr->UnloadCardImageMaterial({card.CardId(), true, card.IsUnit()});
}

// The sound is named after the effect: "cmn_card_destroy_6" gives "se_cmn_card_destroy_6".
static LeavingEffects::FileNamePair WithSound(const std::string& name) { return {name, "se_" + name}; }
// In stories some cards have another effect when they are banished.
static LeavingEffects::FileNamePair CreateBanishFileNamePair(const BattleCardView& view) {
    auto const& setting = view.Battle().SetUp().Special;
    // The setting may be null, so it must be tested before its list is searched. The list holds
    // ids as text, hence the conversion: card 123 matches the entry "123".
    bool const isOther = view.Battle().SetUp().Kind == BattleType::Story && setting &&
                         std::ranges::find(setting->BanishEffectOverRideIds, std::to_string(view.Card().CardId())) !=
                             setting->BanishEffectOverRideIds.end();
    return WithSound(isOther ? "cmn_card_destroy_11" : "cmn_card_destroy_6");
}
// Several causes can be set at once, and the first match wins, so the order of these tests is the
// order of priority. For example, BanishDestroy together with WhenDestroy gives the banish effect.
LeavingEffects::FileNamePair LeavingEffects::GetDestroyEffectFileNames(const DeathTypeInformation& types,
                                                                       const BattleCardView& view) {
    if (types.BurialRite) return WithSound("cmn_card_destroy_9");
    if (types.UseFusionIngredient) return WithSound("cmn_card_fusion_1");
    if (types.BanishDestroy) return CreateBanishFileNamePair(view);
    if (types.WhenDestroy) {
        // A card's own effect replaces all four effects below, whatever else destroyed it.
        if (auto const own = view.Card().BaseParameter->DestroyEffectPath; !own.empty())
            return WithSound(std::string(own));
        // A killer gives effect 4 here, but effect 2 further down when WhenDestroy isn't set.
        // MysteriesDestroy gives effect 8 in both places.
        return WithSound(types.DestroyedByKiller  ? "cmn_card_destroy_4"
                         : types.ChantDestroy     ? "cmn_card_destroy_5"
                         : types.MysteriesDestroy ? "cmn_card_destroy_8"
                                                  : "cmn_card_destroy_3");
    }
    if (types.DestroyedByKiller) return WithSound("cmn_card_destroy_2");
    if (types.MysteriesDestroy) return WithSound("cmn_card_destroy_8");
    return {"cmn_card_destroy_1", ""};
}
// The effect starts at the card's current position and stays there.
static Vfx LeavingEffect(BattleCardView& view, const DeathTypeInformation& types, float wait) {
    auto const [object, sound] = LeavingEffects::GetDestroyEffectFileNames(types, view);
    return MakeVfx<LoadAndPlayEffectVfx>(object, sound, *view.GameObject, wait);
}

// ---- cards
Vfx LeavingEffects::DestroyInPlay(BattleCardView& view, const DeathTypeInformation& types) {
    // LeavingEffect dereferences the card's object while the Vfx is built, so this test must come
    // first. During recovery the result is empty, and the card isn't moved to a pile from here
    // either.
    if (BattleManagerBase::IsRecovering() || !view.GameObject) return {};
    Parallel seen = LeavingEffect(view, types, 0);
    seen.Add(PlayDestroySE(types));
    Sequence all = CardStep(view, [](BattleCardView& card, Side&) { card.SpeakLastLine(); });
    all.Add(std::move(seen));
    // The card is hidden after the effect and its sound, not with them. It changes its parent in a
    // later step, after a wait as long as the 0.1f given to RemoveCardFromView.
    all.Add(HideInPlay(view));
    all.Add(WaitVfx::Create(0.1f));
    all.Add(CardStep(view, [](BattleCardView& card, Side& side) { GoTo(card, side.CemeteryParent); }));
    all.Add(CreateUnloadResourceVfx(view));
    return all;
}
Vfx LeavingEffects::DestroyHand(BattleCardView& view, const DeathTypeInformation& types) {
    if (BattleManagerBase::IsRecovering() || !view.GameObject) return {};
    Parallel seen = LeavingEffect(view, types, 0);
    if (!types.BanishDestroy) seen.Add(PlayBreakSound());
    // This is part of the Parallel, so the card leaves the hand as the effect begins. BanishHand
    // puts the same step after its effect.
    seen.Add(LeaveTheHand(view, false));
    Sequence all;
    all.Add(std::move(seen));
    all.Add(CreateUnloadResourceVfx(view));
    return all;
}
Vfx LeavingEffects::DestroyActionCard(BattleCardView& view) { return LeaveTheHand(view, false); }
// It looks like a banished card but goes to the cemetery. Unlike in DestroyInPlay, recovery skips
// just the effect: the steps that move the card are still returned.
Vfx LeavingEffects::DestroyOverflowCard(BattleCardView& view) {
    Sequence all;
    auto const [object, sound] = CreateBanishFileNamePair(view);
    if (!BattleManagerBase::IsRecovering() && view.GameObject)
        all.Add(MakeVfx<LoadAndPlayEffectVfx>(object, sound, view.CardWrapObject(), 0.0f));
    all.Add(CardStep(view, [](BattleCardView& card, Side& side) { GoTo(card, side.CemeteryParent); }));
    all.Add(WaitVfx::Create(0.1f));
    all.Add(CreateUnloadResourceVfx(view));
    return all;
}
Vfx LeavingEffects::Banish(BattleCardView& view, const DeathTypeInformation& types) {
    static constexpr float BANISH_WAIT_TIME = 0.4f;
    if (BattleManagerBase::IsRecovering() || !view.GameObject) return {};
    Parallel seen = LeavingEffect(view, types, 0);
    seen.Add(PlayDestroySE(types));
    Sequence all;
    all.Add(std::move(seen));
    all.Add(CardStep(view, [](BattleCardView& card, Side&) { card.SetForm(BattleCardView::Form::Hidden); }));
    // The card is already hidden but keeps its place in the row until this wait is over.
    // HideInPlay does both in one step.
    all.Add(WaitVfx::Create(BANISH_WAIT_TIME));
    all.Add(CardStep(view, [](BattleCardView& card, Side& side) {
        side.InPlayView().RemoveCardFromView(card, 0.1f);
        GoTo(card, side.BanishParent);
    }));
    all.Add(WaitVfx::Create(0.1f));
    all.Add(CreateUnloadResourceVfx(view));
    return all;
}
Vfx LeavingEffects::BanishHand(BattleCardView& view, const DeathTypeInformation& types) {
    if (BattleManagerBase::IsRecovering() || !view.GameObject) return {};
    Sequence all = LeavingEffect(view, types, 0.3f);
    all.Add(LeaveTheHand(view, true));
    all.Add(WaitVfx::Create(0.4f));
    all.Add(CreateUnloadResourceVfx(view));
    return all;
}

// ---- leaders
static Vfx Tremble(BattleCardView& view) {
    return CardStep(view, [](BattleCardView& card, Side&) {
        // Ten shakes of 0.1 seconds follow each other and grow stronger. The first, k = 0, has no
        // strength; the last, k = 9, starts after 0.9 seconds with 0.045 table units. Together
        // they take 1 second.
        for (int k = 0; k < 10; ++k)
            engine::tween::ShakePosition(
                *card.GameObject,
                {.vector = Vec3(0.005f * float(k) * EffectPlay::TableUnit), .time = 0.1f, .delay = 0.1f * float(k)});
    });
}
// Appends its steps to the caller's sequence, behind Tremble. The first wait is as long as the
// trembling, so the leader's box disappears when that ends.
static void Break(ShownBattle& battle, BattleCardView& view, Sequence& all) {
    all.Add(WaitVfx::Create(1));
    all.Add(CardStep(view, [](BattleCardView& card, Side& side) {
        card.GameObject->SetActive(false);
        side.StatusPanelControl().HideUI();  // these lay on the leader's box
        if (auto* signs = side.ClassInformationUIController()) signs->HideInfomation();
        auto* const button = card.Battle().PlayerView().TurnEndButtonUI().ButtonObject();
        if (button && !card.IsPlayer()) button->SetActive(false);  // it hangs below the opponent's box
    }));
    if (battle._battleCamera) all.Add(battle._battleCamera->ShakeCamera(Vec3(0.2f * EffectPlay::TableUnit), 2, 0));
    // The battle is captured by reference and must still exist when this step runs. The background
    // is tested then, whereas the camera is tested while the sequence is built.
    all.Add(InstantVfx::Create([&battle] {
        if (battle._backGround) battle._backGround->StartFieldShake();
    }));
    all.Add(WaitOrTouch(2));
    // Stands behind the wait, so the camera's shaking is ended when the wait is over.
    if (battle._battleCamera) all.Add(battle._battleCamera->ShakeComplete());
}
// If both leaders are destroyed, only the one whose turn it is speaks.
static Vfx LastWordsOfLeader(BattleCardView& view, bool isRetire) {
    constexpr float textSeconds = 2;
    auto const& side = view.Card().Self();
    // The silent leader waits as long as the other one speaks, so both Vfx keep the same length
    // here.
    if (side.Class().IsDead() && side.Opponent().Class().IsDead() && !side.IsSelfTurn)
        return WaitVfx::Create(textSeconds);
    // This holds for the opponent's leader alone. It is tested before isRetire, so a story
    // opponent who retires still uses STORY_LOSE.
    bool const isStory = !side.IsPlayer && view.Battle().SetUp().Kind == BattleType::Story;
    return view.Battle()
        .Emotion(side.IsPlayer)
        .PlayEmotion(isStory    ? EmotionType::STORY_LOSE
                     : isRetire ? EmotionType::SURRENDER_LOSE
                                : EmotionType::LOSE,
                     textSeconds);
}
Vfx LeavingEffects::DestroyLeader(BattleCardView& view, bool isRetire) {
    auto& battle = view.Battle();
    // a failed puzzle starts again with the same leader
    if (battle.GetBattle().IsPuzzleQuest && !isRetire && view.IsPlayer()) return {};
    // From now on the player can't act any more.
    battle.PlayNow(InstantVfx::Create([&battle] {
        // These steps go through PlayNow and aren't part of the returned Vfx, so they don't depend
        // on when the caller plays it.
        battle.SideView(true).HideTurnEndButton();
        if (battle.Scene.MenuButtonObject) battle.Scene.MenuButtonObject->SetActive(false);
        battle.OperateMgr->AllClearBattleView();
        if (battle.GetBattle().IsReplayBattle) battle.FinishBattle();  // also hides the buttons of the replay
    }));
    // In a story that continues without a result screen, the opponent's leader stays visible.
    bool const stays = !view.IsPlayer() && battle.SetUp().SkipsResult;
    std::string const effect = stays ? "cmn_class_destroy_st1" : "cmn_class_destroy_1";
    Parallel fall = MakeVfx<LoadAndPlayEffectVfx>(effect, "se_" + effect, *view.GameObject, 0.0f);
    fall.Add(InstantVfx::Create([stays] {
        auto& sounds = ShownBattle::Sound();
        sounds.PlaySe(stays ? quivel::SeType::SYS_BREAK_LEADER_ST1 : quivel::SeType::SYS_BREAK_LEADER);
        sounds.StopBGM({}, 1);
    }));
    Sequence all = battle.SideView(view.IsPlayer()).HandView().HandUnfocus();
    all.Add(WaitVfx::Create(0.8f));
    all.Add(std::move(fall));
    all.Add(Tremble(view));
    // Break is what hides the leader's box and status panel, so leaving it out keeps them on the
    // table.
    if (!stays) Break(battle, view, all);
    Parallel both;
    both.Add(battle.SideView(false).HideThinkingVfx());
    // Runs beside the sequence, so the leader begins to speak while the hand loses its focus,
    // before the 0.8 seconds and the fall.
    both.Add(LastWordsOfLeader(view, isRetire));
    both.Add(std::move(all));
    both.Add(CardStep(view, [](BattleCardView& card, Side&) {
        // A leader that stays visible can't be touched any more either.
        if (auto const& collider = card.CardTemplate().Collider) collider->SetEnabled(false);
    }));
    return both;
}
}  // namespace battle

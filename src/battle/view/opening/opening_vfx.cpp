/*
 * Builds the effects that start a battle, from the black screen to the first numbers on the status
 * panels. The normal and the mid-battle opening share OpeningOf, which hides decks, panels and
 * hands, loads what is needed, and then plays the versus screen and the leaders' entrance while
 * the voices run beside them. Puzzles get a short form without versus screen and voices. Code
 * outside the steps runs while an effect is being built, code inside them when it is played, so a
 * value read outside may be older than the moment at which it is shown.
 */
#include "battle/view/opening/opening_vfx.h"

#include "battle/moves/turn_flow.h"
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/effects/effect_playback.h"
#include "battle/view/leaders/leader_character.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/opening/battle_start_control.h"
#include "battle/view/opening/winner_reward.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/table/field.h"
#include "battle/view/table/field_camera.h"
#include "engine/core/random.h"
#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "framework/device/video_hosting.h"
#include "framework/util/local_log.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/effects/effect.h"
#include "game/effects/effect_mgr.h"
#include "game/effects/motion_utils.h"
#include "game/player/side_leader.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/class_character.h"

namespace battle {
using engine::Ease, engine::Vec3;
using quivel::SeType;
namespace tween = engine::tween;

namespace {
template <class F>
Vfx Step(F action) {
    return InstantVfx::Create(std::move(action));
}
BattleCardView& LeaderView(ShownBattle& battle, bool isPlayer) {
    return battle.CardView(battle.SideView(isPlayer).Side().Class());
}
const engine::Ref<engine::GameObject>& Holder(const ShownBattle& battle, bool isPlayer) {
    return isPlayer ? battle.Scene.CardHolder : battle.Scene.ECardHolder;
}
float Spread(float most) { return engine::RandomRange(-most, most); }

// ---- the leaders appear: light flies to their places, the decks pile up, and the leaders jump out
void ShowLeader(BattleCardView& leader) {
    leader.SetForm(BattleCardView::Form::InPlay);
    using Prefs = quivel::PlayerPrefsWrapper;
    // A leader without a character just changes its form. For the others the player's setting
    // decides whether they are animated.
    if (auto* character = leader.ClassCharacter())
        character->SetAnimationEnable(Prefs::GetBool(Prefs::SHOW_LEADER_ANIMATION));
}
void FlyLight(const BattleCardView& leader) {
    // The light starts on the left below the middle for the player, and at the mirrored point for
    // the opponent.
    Vec3 const from = EffectPlay::TableUnit * (leader.IsPlayer() ? Vec3(-1, -0.5f, 0) : Vec3(1, 0.5f, 0));
    auto* effect = ShownBattle::Effects().Start(quivel::EffectType::CMN_CLASS_APPEAR_1, from);
    if (!effect || !leader.GameObject) return;
    float const angle = glm::radians(engine::RandomRange(0.0f, 360.0f));
    // The curve bends towards a point one table unit from the start in a random direction, so the
    // two lights take different ways.
    Vec3 const bend = from + EffectPlay::TableUnit * Vec3(std::cos(angle), std::sin(angle), 0);
    tween::MoveTo(effect->gameObject(),
                  {.time = 0.4f,
                   .ease = Ease::InQuad,
                   .path = quivel::MotionUtils::GetBezierQuad(from, bend, leader.GameObject->Position(), 10)});
}
void ShowDeck(const ShownBattle& battle, bool isPlayer, bool isShown) {
    if (auto const& deck = Holder(battle, isPlayer)) deck->SetActive(isShown);
}
// The cards fly in from scattered points to where they lie now. The delay falls with the index: of
// 40 children, the first waits 0.4 seconds and the last 0.01, so the pile is built from the last
// child to the first. Inactive children don't move, but they count for the delays.
void StackDeck(const engine::GameObject& holder) {
    auto const cards = holder.Children();
    for (std::size_t i = 0; i < cards.size(); ++i)
        if (cards[i]->ActiveSelf())
            tween::MoveFrom(*cards[i], {.vector = {Spread(50), Spread(50), -200},
                                        .time = 0.3f,
                                        .delay = float(cards.size() - i) * 0.01f,
                                        .ease = Ease::OutExpo,
                                        .isLocal = true});
}
Vfx CharacterAppearanceVfx(ShownBattle& battle, bool isPlayer, bool isCovered) {
    auto& leader = LeaderView(battle, isPlayer);
    // The short form: deck and leader are there at once, without light, jump or waits.
    if (isCovered)
        return CardStep(leader, [&battle, isPlayer](BattleCardView& card, auto&) {
            ShowDeck(battle, isPlayer, true);
            ShowLeader(card);
        });
    Sequence all = CardStep(leader, [](BattleCardView& card, auto&) { FlyLight(card); });
    all.Add(Step([&battle, isPlayer] {
        ShowDeck(battle, isPlayer, true);
        if (auto const& holder = Holder(battle, isPlayer)) StackDeck(*holder);
    }));
    // Longer than the 0.4 seconds of the light's flight, so the light has arrived before the
    // leader appears.
    all.Add(WaitVfx::Create(0.5f));
    // The card jumps within its object, which may get another place at any time, because the window may change.
    all.Add(CardStep(leader, [](BattleCardView& card, auto&) {
        ShowLeader(card);
        tween::MoveTo(
            card.CardWrapObject(),
            {.vector = {0, 0, -0.2f * EffectPlay::TableUnit}, .time = 0.2f, .ease = Ease::OutQuad, .isLocal = true});
        tween::RotateTo(*card.GameObject, {.vector = {Spread(20), Spread(20), 0}, .time = 0.2f, .ease = Ease::OutQuad});
    }));
    // As long as the jump, so the fall starts at the highest point.
    all.Add(WaitVfx::Create(0.2f));
    all.Add(CardStep(leader, [](BattleCardView& card, auto&) {
        auto& object = *card.GameObject;
        tween::MoveTo(card.CardWrapObject(),
                      {.vector = Vec3(0), .time = 0.5f, .ease = Ease::OutBounce, .isLocal = true});
        tween::RotateTo(object, {.vector = {Spread(20), Spread(20), 0}, .time = 0.2f, .ease = Ease::InQuad});
        // The delay lets the tilt above finish first; otherwise two rotations would work on the
        // same object at once. The card then swings back to level.
        tween::RotateTo(object, {.vector = Vec3(0), .time = 0.5f, .delay = 0.2f, .ease = Ease::OutElastic});
    }));
    return all;
}
Vfx OpeningShowCharacterPanelVfx(ShownBattle& battle, bool isCovered) {
    Parallel all;
    for (bool isPlayer : {true, false}) all.Add(CharacterAppearanceVfx(battle, isPlayer, isCovered));
    // The shake waits 0.5 seconds, as the leaders do before their jump. It is left out in the
    // short form, where nobody jumps, and without a camera.
    if (!isCovered && battle._battleCamera) {
        Sequence shake = PlaySeVfx(SeType::SYS_APPEAR_LEADER);
        shake.Add(WaitVfx::Create(0.5f));
        shake.Add(battle._battleCamera->ShakeCamera(Vec3(0.3f * EffectPlay::TableUnit), 0.3f, 0));
        shake.Add(WaitVfx::Create(0.4f));
        shake.Add(battle._battleCamera->ShakeComplete());
        all.Add(std::move(shake));
    }
    // Added to the parallel effect, so the status panels fade in while the leaders appear, not
    // after them. This also undoes the alpha of 0 set in OpeningOf.
    all.Add(Step([&battle] {
        if (battle.Scene.BtlUIContainer) tween::AlphaTo(*battle.Scene.BtlUIContainer, {.to = 1, .time = 0.4f});
        for (bool isPlayer : {true, false}) {
            auto const& side = battle.SideView(isPlayer).Side();
            battle.SideView(isPlayer).StatusPanelControl().SetEp(side.EvolveWaitTurnCount, side.CurrentEpCount);
        }
    }));
    return all;
}

// ---- the leaders speak, if they have emotes
std::string OpeningVoice(const ShownBattle& battle, bool isPlayer, bool isEvolved) {
    using Type = quivel::ClassCharaPrm::EmotionType;
    // If both leaders have the same skin, just the opponent uses the line for this case. The
    // player speaks first, with the ordinary line, and the opponent answers.
    bool const isSame = !isPlayer && battle.Leader(false).SkinId() == battle.Leader(true).SkinId();
    auto const* emote =
        battle.Leader(isPlayer).Emotions().Find(int(isSame ? Type::BATTLESTART_SAME : Type::BATTLESTART_DIFF));
    // An empty text means that there is nothing to say; OpeningVoiceVfx then skips this side.
    return emote ? emote->GetVoiceId(isEvolved) : std::string();
}
Vfx OpeningVoiceVfx(ShownBattle& battle) {
    constexpr float TIMEOUT = 5;
    if (BattleManagerBase::IsRecovering()) return {};
    Sequence all;
    for (bool isPlayer : {true, false}) {
        auto* character = LeaderView(battle, isPlayer).ClassCharacter();
        auto const voice = OpeningVoice(battle, isPlayer, battle.SideView(isPlayer).Side().IsSkinEvolved());
        if (!character || voice.empty()) continue;
        all.Add(character->CreateLoadVoiceResource(voice));
        all.Add(character->PlayVoice(voice, false));
        // The opponent speaks when the player's voice has ended, or after 5 seconds at the latest,
        // so that a voice that doesn't end can't hold up the battle. Nothing waits for the
        // opponent's voice.
        if (isPlayer) all.Add(WaitEventVfx::Create([] { return !ShownBattle::Sound().IsVoicePlaying(); }, TIMEOUT));
    }
    return all;
}

// Loads the pictures of both leaders for the opening and the result.
Vfx LoadPictures(const ShownBattle& battle) {
    // BattleStartControl::Reset looks up the same pictures, so this must come before the versus
    // screen.
    Parallel all;
    for (bool isPlayer : {true, false})
        all.Add(MakeVfx<WaitLoadResourceVfx>(quivel::GetAssetTypePath(
            std::to_string(battle.Leader(isPlayer).SkinId()), quivel::AssetLoadPathType::ClassCharaBase, false)));
    return all;
}

// Cards may have been dealt before the opening. They are hidden until its end.
void ShowHands(const ShownBattle& battle, bool areShown) {
    for (auto const& hand : {battle.Scene.HandDeck, battle.Scene.EHandDeck})
        if (hand) hand->SetActive(areShown);
}

// ---- the stage
Vfx OpeningFieldPanVfx(ShownBattle& battle, bool isMidBattle) {
    Parallel all = Step([] {
        quivel::LocalLog::AccumulateLastTraceLog("OpenVfx CreatFadeOpen");
        if (auto* ui = quivel::UIManager::GetInstance()) ui->CreatFadeOpen();
    });
    all.Add(Step([&battle, isMidBattle] {
        if (!battle._backGround) return;
        // A battle that is already under way gets just its music, not the opening of the stage.
        if (isMidBattle || BattleManagerBase::IsRecovering())
            battle._backGround->PlayBgm();
        else
            battle._backGround->StartFieldOpening();
    }));
    // Runs beside the loading, so the two times don't add up: loading for 2 seconds still gives 3,
    // loading for 4 gives 4.
    if (!isMidBattle) all.Add(WaitVfx::Create(3));
    all.Add(LoadPictures(battle));
    return all;
}
Vfx OpeningVersusVfx(ShownBattle& battle) {
    constexpr float waitTime = 2, waitTimeWithReward = 3.2f;
    auto* screen = battle.Scene.BattleStart ? battle.Scene.BattleStart->GetComponent<BattleStartControl>() : nullptr;
    // Without the screen the effect is empty, and the opening goes on with the leaders.
    if (!screen) return {};
    auto const reward = AnnouncedReward(battle);
    // The reward is shown beside the leaders, so they stay 3.2 seconds instead of 2 to leave time
    // for it.
    Parallel all = screen->CreateStartVfx(reward ? waitTimeWithReward : waitTime);
    if (reward) all.Add(screen->CreateRewardVfx(*reward));
    return all;
}
}  // namespace

Vfx FirstNumbersVfx(ShownBattle& battle) {
    Sequence all;
    for (bool isPlayer : {true, false}) {
        all.Add(CardStep(LeaderView(battle, isPlayer),
                         [](BattleCardView& leader, auto&) { leader.UpdateParameterView(); }));
        auto& side = battle.SideView(isPlayer).Side();
        all.Add(battle.VfxCreator(side).CreatePpChange(side));
    }
    return all;
}
static Vfx OpeningOf(ShownBattle& battle, bool isMidBattle) {
    constexpr float VOICE_WAIT_TIME = 4.7f;
    // These lines run at once, not as steps, so nothing is visible too early. Each has its
    // counterpart later: CharacterAppearanceVfx shows the decks, OpeningShowCharacterPanelVfx the
    // panels, and the last step the hands. Whoever removes one of those must also remove the
    // hiding here.
    for (bool isPlayer : {true, false}) ShowDeck(battle, isPlayer, false);
    if (battle.Scene.BtlUIContainer)
        if (auto* panels = battle.Scene.BtlUIContainer->GetComponent<engine::Panel>()) panels->alpha = 0;
    ShowHands(battle, false);

    Sequence all = Step([] {
        if (auto* ui = quivel::UIManager::GetInstance()) ui->CreatFadeBlack();
    });
    for (bool isPlayer : {true, false}) all.Add(LeaderView(battle, isPlayer).LoadResource());
    // Placed between CreatFadeBlack and CreatFadeOpen, so the numbers aren't seen changing.
    all.Add(FirstNumbersVfx(battle));
    all.Add(OpeningFieldPanVfx(battle, isMidBattle));
    Sequence shown = OpeningVersusVfx(battle);
    shown.Add(OpeningShowCharacterPanelVfx(battle, false));
    Parallel both(std::move(shown));
    // Counted from the start of the versus screen. Without a reward the cards are revealed after
    // about 4 seconds and the screen ends after about 5.6, so the voices begin while the result
    // can be read.
    Sequence voices = WaitVfx::Create(VOICE_WAIT_TIME);
    voices.Add(OpeningVoiceVfx(battle));
    both.Add(std::move(voices));
    all.Add(std::move(both));
    all.Add(Step([&battle] {
        // The hands are activated before their cards are arranged.
        ShowHands(battle, true);
        for (bool isPlayer : {true, false}) battle.SideView(isPlayer).HandControl().SetHandPosition();
    }));
    return all;
}

// Hides nothing beforehand, so there are no hands to show again at the end. The pictures are
// loaded last, because no versus screen needs them here.
Vfx PuzzleOpeningVfx(ShownBattle& battle) {
    Sequence all;
    for (bool isPlayer : {true, false}) all.Add(LeaderView(battle, isPlayer).LoadResource());
    all.Add(OpeningShowCharacterPanelVfx(battle, true));
    all.Add(LoadPictures(battle));
    all.Add(Step([&battle] {
        for (bool isPlayer : {true, false}) battle.SideView(isPlayer).HandControl().SetHandPosition();
    }));
    return all;
}
Vfx DefaultOpeningVfx(ShownBattle& battle) { return OpeningOf(battle, false); }
Vfx MidBattleOpeningVfx(ShownBattle& battle) { return OpeningOf(battle, true); }

Vfx BattleLoadingEndVfx(ShownBattle& battle) {
    constexpr float most = 5;  // limit, because another change of screen may have replaced this one
    // Shared, because the callback and the wait both use the flag after this function has
    // returned. A callback that comes after the time limit still finds it valid.
    auto const isShown = std::make_shared<bool>(false);
    Sequence all = Step([&battle, isShown] {
        quivel::VideoHostingUtil::SetHUDScene(quivel::HUDScene::Battle);
        quivel::LocalLog::AccumulateLastTraceLog("BattleLoadingEndVfx CreatFadeOpen");
        // The battle's objects are activated before the UI manager is told that the view is ready.
        // Without a manager the flag is set directly, or the wait below would last the full 5
        // seconds.
        if (battle.Scene.BtlContainer) battle.Scene.BtlContainer->SetActive(true);
        auto* ui = quivel::UIManager::GetInstance();
        if (ui)
            ui->OnReadyViewScene(true, [isShown] { *isShown = true; });
        else
            *isShown = true;
    });
    all.Add(WaitEventVfx::Create([isShown] { return *isShown; }, most));
    return all;
}

Vfx PlayerAndEnemyReadyVfx(ShownBattle& battle) {
    constexpr int INIT_HAND_CARD_NUM = 3;
    Sequence all = Step([&battle] {
        PlayCardSe(SeType::SYS_APPEAR_MANA);
        for (bool isPlayer : {true, false}) {
            // Read when the step runs, so the panels show the values of that moment and not those
            // from when the effect was built.
            auto const& side = battle.SideView(isPlayer).Side();
            auto& panel = battle.SideView(isPlayer).StatusPanelControl();
            panel.ShowPpEp(side.EpTotal < 3);
            panel.SetPp(side.Pp, side.PpTotal);
            panel.SetEp(side.EvolveWaitTurnCount, side.CurrentEpCount);
            panel.ShowStatus();
            panel.SetDeck(side.DeckCardList.Count());
            // The hand count is the fixed 3, not the number of cards the side holds now, whereas
            // the deck count is read from the side.
            panel.SetHandCount(INIT_HAND_CARD_NUM);
        }
    });
    all.Add(WaitVfx::Create(0.5f));
    return all;
}
}  // namespace battle

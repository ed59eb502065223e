#include "battle/view/watch/replay_controls.h"

#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/operate/turn_end_button_ui.h"
#include "battle/view/table/s_battle_load.h"
#include "engine/core/world.h"
#include "engine/tween/tween.h"
#include "game/game_mgr.h"
#include "game/prefab_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"

namespace battle {
static constexpr std::string_view PLAY_BUTTON_NAME = "btn_replay_play", PAUSE_BUTTON_NAME = "btn_replay_pause",
                                  SKIP_BUTTON_NAME = "btn_replay_turn_end", NEW_SKIP_BUTTON_NAME = "btn_replay_new";
static engine::Sprite& IconOf(engine::Button& button) {
    return button.gameObject().Children().at(0)->NeedComponent<engine::Sprite>();
}
template <class F>
static void OnDecide(engine::Button& button, F act) {
    button.onClick.Set([act = std::move(act)] {
        ShownBattle::Sound().PlaySe(quivel::SeType::SYS_BTN_DECIDE);
        act();
    });
}

ReplayControls::ReplayControls(ShownBattle& battle, WatchedBattle& watched) : battle_(battle), watched_(watched) {
    auto const make = [&](const std::string& name) {
        return engine::Ref(
            *AddAboveTable(battle, "Prefab/UI/Replay/" + name).GetComponentInChildren<engine::Button>(true));
    };
    StopReplayBtn = make("BtnStopReplay");
    OnDecide(*StopReplayBtn, [this] { SetStop(!watched_.isStopReplay); });
    ReplayForwardBtn = make("BtnReplayForward");
    OnDecide(*ReplayForwardBtn, [this] { Forward(); });

    // This button covers the one that shows whose turn it is.
    auto& turnEnd = *battle.BattleUIContainer->TurnEndBtn->GetTurnEndButton();
    auto& prefabs = quivel::GameMgr::GetIns()->GetPrefabMgr();
    static const std::string path = "Prefab/UI/Replay/BtnSkipReplay";
    prefabs.Load(path);
    auto* const skip = prefabs.CloneObjectToParent(path, turnEnd);
    if (!skip) throw std::runtime_error("there is no layout " + path);
    skip->SetLayer(turnEnd.layer, true);
    if (auto* ui = quivel::UIManager::GetInstance()) ui->AttachAtlas(*skip, true);
    ReplaySkipBtn = *skip->GetComponentInChildren<engine::Button>(true);
    OnDecide(*ReplaySkipBtn, [this] { Skip(); });
    ShowSkip();
    SetStop(watched_.isStopReplay);
    SetActiveReplayButton(false);
}
ReplayControls::~ReplayControls() { engine::World::Get().SetTimeScale(NORMAL_SPEED); }

void ReplayControls::SetActiveReplayButton(bool isActive) {
    for (auto* button : {&StopReplayBtn, &ReplayForwardBtn, &ReplaySkipBtn})
        if (*button) (*button)->gameObject().SetActive(isActive);
}
void ReplayControls::ShowState(engine::Button& stop, engine::Button& forward, bool isStopped) {
    IconOf(stop).spriteName = isStopped ? PLAY_BUTTON_NAME : PAUSE_BUTTON_NAME;
    quivel::UIManager::SetObjectToGrey(forward.gameObject(), !isStopped);
}
void ReplayControls::SetStop(bool isStopped) {
    watched_.isStopReplay = isStopped;
    watched_.isForwardReplay = false;
    if (StopReplayBtn && ReplayForwardBtn) ShowState(*StopReplayBtn, *ReplayForwardBtn, isStopped);
    OnChange();
}
void ReplayControls::Forward() { watched_.isForwardReplay = true; }

// ---- skipping the rest of a turn
void ReplayControls::Skip() {
    if (watched_.isSkipReplay) return ResetSkipStatus();
    watched_.isSkipReplay = true;
    engine::World::Get().SetTimeScale(SKIP_SPEED);
    ShowSkip();
}
void ReplayControls::ResetSkipStatus() {
    watched_.isSkipReplay = false;
    engine::World::Get().SetTimeScale(NORMAL_SPEED);
    ShowSkip();
}
void ReplayControls::ShowSkip() {
    if (!ReplaySkipBtn) return;
    constexpr int REPLAY_SKIP_BUTTON_ICON_WIDTH = 32, NEW_REPLAY_SKIP_BUTTON_ICON_WIDTH = 46;
    bool const isNew = battle_.GetBattle().IsNewReplayBattle, isSkipping = watched_.isSkipReplay;
    auto& icon = IconOf(*ReplaySkipBtn);
    icon.spriteName = isSkipping ? PAUSE_BUTTON_NAME : isNew ? NEW_SKIP_BUTTON_NAME : SKIP_BUTTON_NAME;
    icon.SetSize(!isSkipping && isNew ? NEW_REPLAY_SKIP_BUTTON_ICON_WIDTH : REPLAY_SKIP_BUTTON_ICON_WIDTH, icon.height);
}

void ReplayControls::HideStopAndForward() {
    constexpr float HIDE_REPLAY_BUTTON_DURATION = 0.3f, HIDDEN_X = -100;
    for (auto* button : {&StopReplayBtn, &ReplayForwardBtn}) {
        auto& object = (*button)->gameObject();
        auto place = object.LocalPosition();
        place.x = HIDDEN_X;
        engine::tween::MoveTo(object, {.vector = place,
                                       .time = HIDE_REPLAY_BUTTON_DURATION,
                                       .ease = engine::Ease::InOutQuad,
                                       .isLocal = true,
                                       .onComplete = [hidden = engine::Ref(object)] {
                                           if (hidden) hidden->SetActive(false);
                                       }});
    }
}
}  // namespace battle

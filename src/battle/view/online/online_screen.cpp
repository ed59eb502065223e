#include "battle/view/online/online_screen.h"

#include <tuple>

#include "battle/flow/battle_flow.h"
#include "battle/moves/leaving_play.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/leaders/leader_character.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/notices/panel_mgr.h"
#include "battle/view/operate/turn_end_button_ui.h"
#include "battle/view/result/battle_result_ui_controller.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "framework/toolbox.h"
#include "framework/util/local_log.h"
#include "framework/util/system_text.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/error_dialog.h"
#include "game/ui/ui_host.h"
#include "net/realtime/real_time_network_agent.h"
#include "net/requests/battle/match_finish.h"

namespace battle {
using quivel::UiHost;
static std::string OnlineText(std::string_view key, quivel::TextValues values = {}) {
    return quivel::SystemText::Current().Get(key, values);
}

// ---- connections
void OnlineScreen::ShowOwnConnection(bool isBroken) {
    if (isBroken == IsOwnConnectionBroken()) return;
    auto& battle = *shown_;
    auto& player = battle.PlayerView();
    battle.TouchControl->IsDisconnect = isBroken;
    if (isBroken) {
        quivel::LocalLog::SetDisconnectLog("the player sees that the connection is lost");
        disconnectLock_.emplace(battle);
        player.HideTurnEndButton();
        player.AllClear(false, true, true);
        battle.PanelMgr->ShowAlert(BattleAlertType::DisconnectInfomation);
    } else {
        disconnectLock_.reset();
        battle.PanelMgr->OffNotHideAndNotCreate();
        battle.PanelMgr->Hide();
        if (battle.GetBattle().BattlePlayer->IsSelfTurn)
            player.TurnEndButtonUI().ShowBtn(player.CanPlayerEndTurnImmediately());
    }
    if (auto& menu = battle.Scene.MenuButtonObject; menu && battle.GetBattle().IsMulliganEnd)
        menu->SetActive(!isBroken);
}
static IClassCharacter* Opponent(ShownBattle& battle) {
    auto* const view = battle.FindCardView(battle.GetBattle().BattleEnemy->Class());
    return view ? view->ClassCharacter() : nullptr;
}
void OnlineScreen::ShowOpponentWaiting(bool isWaiting) {
    if (shown_->GetBattle().IsBattleEnd()) return;
    if (auto* const leader = Opponent(*shown_)) shown_->PlayNow(leader->SetWaiting(isWaiting));
}
void OnlineScreen::ShowOpponentRecovery(bool isComingBack) {
    if (shown_->GetBattle().IsBattleEnd()) return;
    if (auto* const leader = Opponent(*shown_)) shown_->PlayNow(leader->SetRecovery(isComingBack));
}
void OnlineScreen::ShowFinishWait(std::optional<int> secondsLeft) {
    if (!secondsLeft) {
        if (wait_) wait_->CloseWithoutSelect();
        wait_ = nullptr;
        return;
    }
    if (!wait_)
        wait_ = UiHost::Get().OpenDialog({.title = OnlineText("Battle_0423"),
                                          .layout = quivel::DialogButtonLayout::NONE,
                                          .tier = quivel::DialogTier::Failure,
                                          .canCloseBeside = false});
    if (!wait_) return;
    quivel::TextValue const left[] = {*secondsLeft};
    wait_->SetText(*secondsLeft > 0 ? OnlineText("Battle_0425", left) : OnlineText("Battle_0426"));
}

// ---- the end
void OnlineScreen::OnLost(bool isError) {
    UiHost::Get().Dialogs().dialogAllClear();
    if (online_)
        online_->Leave();
    else
        quivel::ToolboxGame::DestroyNetworkAgent();
    quivel::ErrorDialog::Dialog::Surely([id = std::string(isError ? "_0015" : "_0014")] {
        UiHost::Get().OpenDialog({.size = quivel::DialogSize::M,
                                  .title = OnlineText("ErrorHeader" + id),
                                  .text = OnlineText("Error" + id),
                                  .layout = quivel::DialogButtonLayout::BackToTitleBtn,
                                  .tier = quivel::DialogTier::Failure,
                                  .canCloseBeside = false});
    });
}
// Reports the end to the game server first, because its answer contains rewards.
void OnlineScreen::OnJudged() {
    LockTable();
    online_->Agent().FinishBattleTask();
}
void OnlineScreen::LockTable() {
    awake_.reset();
    shown_->TouchControl->IsDecided = true;
    shown_->Pause();  // releases what the player holds, so that it doesn't cover the falling leader
    endLock_.emplace(*shown_);
    shown_->PlayerView().HideTurnEndButton();
    if (auto* const leader = Opponent(*shown_)) shown_->PlayNow(leader->ResetStatusInfo());
}
// If the battle server has failed, the game server's answer decides.
static std::pair<int, std::string_view> ResultByAnswer(BattleType kind) {
    using quivel::BattleResultType;
    auto const* const finish = quivel::MatchFinishOf(kind);
    auto const result = finish ? finish->battleResult : BattleResultType::NONE;
    if (result == BattleResultType::WIN) return {1, "Battle_0420"};
    if (result == BattleResultType::LOSE) return {0, "Battle_0421"};
    return {-1, "Battle_0481"};
}
void OnlineScreen::PlayFinish() {
    auto const& judge = online_->Judge;
    auto const code = judge.JudgeResultReceiveCode;
    bool const isRetired = code == RESULT_CODE::RetireWin || code == RESULT_CODE::RetireLose;
    End end{.winner = judge.Winner(),
            .text = judge.ResultText(),
            .isRetired = isRetired,
            .doBothFall = code == RESULT_CODE::MaxTurnLose};
    if (judge.IsNodeErrorToNocontest()) std::tie(end.winner, end.text) = ResultByAnswer(shown_->SetUp().Kind);
    ShowEnd(end);
}
void OnlineScreen::ExplainEnd(int winner, std::string_view text) {
    auto* const scene = shown_->Scene.BattleResult.Get();
    if (!scene) return;
    auto& result = scene->NeedComponent<BattleResultUIController>();
    if (!text.empty()) result.SetSpecialResultTypeText(OnlineText(text));
    auto const agent = quivel::ToolboxGame::RealTimeNetworkAgent;
    if (winner < 0) result.SetBattleFinishConsistency(agent ? agent->GetBattleId() : -1);
}
void OnlineScreen::ShowEnd(const End& end) {
    auto& battle = *shown_;
    int const winner = end.winner;
    ExplainEnd(winner, end.text);
    // The loser's leader still stands if the match was decided by time, by giving up, or by a move that hasn't arrived.
    Parallel fall;
    for (bool const isPlayer : {true, false}) {
        bool const hasWon = isPlayer == (winner == 1);
        auto& leader = battle.GetBattle().GetBattlePlayer(isPlayer).Class();
        if (winner < 0 || (hasWon && !end.doBothFall) || leader.IsDead()) continue;
        FlagCardAsDestroyedByKiller(leader);  // otherwise a leader with life left would stay
        fall.Add(DeadClass(battle.GetBattle(), isPlayer, end.isRetired ? FINISH_TYPE::RETIRE : FINISH_TYPE::NORMAL));
    }
    battle.VfxMgr->RegisterSequentialVfx(std::move(fall));
    battle.VfxMgr->RegisterSequentialVfx(
        InstantVfx::Create([&battle, winner] { battle.InitiateGameEndSequence(battle.GetBattle(), winner == 1); }));
}
}  // namespace battle

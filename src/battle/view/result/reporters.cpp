/*
 * Tracks whether the server has answered the report of a result, and gives access to that answer
 * and to the data sent with it.
 */
#include "battle/view/result/reporters.h"

#include "battle/view/manager/shown_battle.h"
#include "battle/view/result/battle_result_ui_controller.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "net/ask_server.h"

namespace battle {
void RequestReporter::Send(quivel::TaskPtr task) {
    // Both callbacks share ownership of the state, so a late answer can still be stored after the
    // reporter is gone. Either outcome ends the waiting.
    quivel::AskServer(
        std::move(task), [state = state_] { *state = State::Accepted; }, [state = state_] { *state = State::GivenUp; });
}
quivel::BattleAccount AccountOfBattle() {
    auto& data = quivel::GameMgr::GetIns()->GetDataMgr();
    // Existing recovery data is kept; it is created only if there is none.
    if (!data.RecoveryData) data.CacheSingleRecovryData();
    return {ShownBattle::GetIns()->GetMissionNecessaryInfo(), data.RecoveryData};
}
const quivel::BattleFinishDetail* FinishOf(const BattleResultUIController& result) {
    bool const isWatched = result.Battle().GetBattle().IsWatchBattle;
    return result.ResultReporter && !isWatched ? result.ResultReporter->Data() : nullptr;
}

namespace {
// Has nothing to send, so it has ended from the start and offers an empty answer instead of null.
struct SilentReporter final : IBattleResultReporter {
    void Report(bool) override {}
    bool IsEnd() const override { return true; }
    const quivel::BattleFinishDetail* Data() const override { return &quivel::BattleFinishDetail::Nothing(); }
};
}  // namespace
std::unique_ptr<IBattleResultReporter> MakeSilentReporter() { return MakeReporter<SilentReporter>(); }
}  // namespace battle

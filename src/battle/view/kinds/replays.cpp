// Watched battles and replays. They don't count, and the result leads back to the previous screen.
#include "battle/view/manager/battle_kinds.h"
#include "battle/view/replay/replay_battle.h"
#include "battle/view/watch/network_watch_battle_mgr.h"

namespace battle {
static std::unique_ptr<ShownBattle> MakeWatched(BattleContents contents) {
    auto const& mode = contents.SetUp.Mode;
    if (mode.IsNewReplayBattle) return std::make_unique<NewReplayBattleMgr>(std::move(contents));
    if (mode.IsReplayBattle) return std::make_unique<NetworkReplayBattleMgr>(std::move(contents));
    contents.Phases = &LiveWatchPhases;
    return std::make_unique<NetworkWatchBattleMgr>(std::move(contents));
}
const BattleKind WatchedKind{
    .Make = MakeWatched,
    .Phases = &WatchBattlePhases,
    .Result = {.selector = nullptr,
               .sequence = {.isShort = true, .leave = [](bool) { LeaveWatchedBattle(*ShownBattle::GetIns()); }}}};
}  // namespace battle

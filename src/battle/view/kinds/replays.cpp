// Battles that are over, seen again. Nothing counts, and the result leads back to where the player has come from.
#include "battle/view/manager/battle_kinds.h"
#include "battle/view/replay/replay_battle.h"

namespace battle {
static std::unique_ptr<ShownBattle> MakeReplay(BattleContents contents) {
    if (!contents.SetUp.Mode.IsNewReplayBattle)
        throw std::runtime_error("records of the server's messages can't be played yet");
    return std::make_unique<NewReplayBattleMgr>(std::move(contents));
}
const BattleKind ReplayKind{.Make = MakeReplay,
                            .Phases = &WatchBattlePhases,
                            .Result = {.selector = nullptr, .sequence = {.isShort = true, .leave = [](bool) {
                                                                             LeaveWatchedBattle(*ShownBattle::GetIns());
                                                                         }}}};
}  // namespace battle

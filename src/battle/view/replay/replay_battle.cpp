#include "battle/view/replay/replay_battle.h"

#include <charconv>

#include "battle/rule_types.h"
#include "battle/view/sides/battle_player_view.h"

namespace battle {
NewReplayBattleMgr::NewReplayBattleMgr(BattleContents contents, ReplayFiles files)
    : ShownBattle(std::move(contents)), files_(std::move(files)) {}
NewReplayBattleMgr::~NewReplayBattleMgr() = default;

// ---- sides and cards by their names
BattlePlayerBase& NewReplayBattleMgr::SideOf(bool isSelf) const { return GetBattle().GetBattlePlayer(isSelf); }
ReplayBattleSide& NewReplayBattleMgr::ReplaySide(bool isSelf) const { return isSelf ? *player_ : *enemy_; }
BattleCardBase* NewReplayBattleMgr::GetOwnerCard(std::string_view name) const {
    int index = -1;
    if (name.size() < 2 || std::from_chars(name.data() + 1, name.data() + name.size(), index).ec != std::errc{})
        return nullptr;
    return SideOf(name[0] == 'p').Find(index);
}
std::vector<BattleCardBase*> NewReplayBattleMgr::GetCardListFromCardNameList(const Names& names) const {
    std::vector<Card*> cards;
    for (auto const& name : names) cards.push_back(GetOwnerCard(name));
    return cards;
}
void NewReplayBattleMgr::RegisterSequentialVfx(Vfx vfx) { VfxMgr->RegisterSequentialVfx(std::move(vfx)); }

void NewReplayBattleMgr::PauseReplay() { isStopReplay = true; }
void NewReplayBattleMgr::MoveTurn(int) {}
void NewReplayBattleMgr::UpdateMoveTurnButton(int) {}
Vfx NewReplayBattleMgr::UpdateBattleLog(int) { return {}; }
}  // namespace battle

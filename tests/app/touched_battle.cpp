#include "touched_battle.h"

#include "battle/flow/battle_flow.h"
#include "battle/moves/drawing.h"

namespace quivel {
BattleCardBase& TouchedBattle::Draw(int id) {
    auto& side = Side(true);
    battle::SkillProcessor queue(Battle().GetBattle());
    auto& card = *CreateNextIndexCard(side, id);
    battle::CardList drawn;
    drawn.Add(card);
    Battle().VfxMgr->RegisterSequentialVfx(DrawManagement(side, drawn, queue, {.isToken = true}).Vfx);
    return card;
}
void Played::EndBattle(bool isWon) {
    auto& shown = *ShownBattle::GetIns();
    shown.VfxMgr->RegisterSequentialVfx(DeadClass(shown.GetBattle(), !isWon, battle::FINISH_TYPE::NORMAL));
    shown.InitiateGameEndSequence(shown.GetBattle(), isWon);
}
}  // namespace quivel

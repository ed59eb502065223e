#include "touched_battle.h"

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
}  // namespace quivel

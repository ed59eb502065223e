// Short names for what all moves need.
#pragma once
#include <algorithm>

#include "battle/rule_types.h"

namespace battle {
inline PlayerEvents& Events(const BattlePlayerBase& side) { return side.GetBattle().context->events.player; }
inline CardEvents& Events(const BattleCardBase& card) { return card.GetBattle().context->events.card; }
inline IBattlePlayerVfxCreator& Creator(const BattlePlayerBase& side) {
    return side.GetBattle().context->VfxCreator(side);
}
inline ICardVfxCreator& Creator(const BattleCardBase& card) { return card.GetBattle().context->VfxCreator(card); }
inline bool Is(const SkillBase& skill, SkillKeyword keyword) { return skill.Declaration().Keyword == keyword; }
template <class List, class T>
bool Contains(const List& list, const T& value) {
    return std::ranges::find(list, value) != list.end();
}
inline void Assign(Cards& list, const CardList& cards) {
    list.Clear();
    for (auto& card : cards) list.Add(card);
}
}  // namespace battle

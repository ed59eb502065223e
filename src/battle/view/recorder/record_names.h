// How replays name cards and lines of the battle log.
#pragma once
#include <algorithm>

#include "battle/memory/card_list.h"
#include "battle/record/replay_format.h"

namespace battle {
template <class T>
bool IsOneOf(T value, std::initializer_list<T> some) {
    return std::ranges::find(some, value) != some.end();
}
Names NamesOf(const CardList&);
Numbers IndexesOf(const CardList&);
BattleLogInfo BattleLogInfoOf(const LogLine&);
}  // namespace battle

// The start of a puzzle, a row of its table.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "masterdata/cards/card_parameter.h"

namespace quivel {
// Holds the start of a puzzle: two sides of the same shape and the condition for winning, all
// filled by the constructor from one row.
class CsvColumns;

struct PuzzleBattleMasterData {
    static constexpr std::string_view DEFAULT_WIN_CONDITION = "{me.inplay.class.life}>0&{op.inplay.class.life}<=0";
    explicit PuzzleBattleMasterData(CsvColumns&);
    struct Side {
        ClanType Class = ClanType::ALL;
        // The same defaults stand in ReadPuzzleSide for empty cells, as does the 40 of DeckCount,
        // so change them in both places.
        int Life = 20, PPCount = 0, EPCount = 0, GraveCount = 0;
        std::vector<CardPrm> Inplay;
        std::vector<int> Hand, Deck;
        int DeckCount = 40;
    };
    int Id = 0;
    Side Player, Enemy;
    std::string WinCondition, WinConditionTextId, HintTextId;
};
}  // namespace quivel

/*
 * Reads the start of a puzzle from a row: the id, the player's side, the enemy's side in the same
 * layout, then the win condition and two text ids. Cells are told apart only by their position, so
 * the order of the reads must follow the columns.
 */
#include "masterdata/cards/puzzle_board.h"

#include "masterdata/cards/card_base_prm.h"
#include "masterdata/cards/csv_columns.h"

namespace quivel {
namespace {
template <class T, class Convert>
std::vector<T> PuzzleList(std::string_view cell, Convert convert) {
    std::vector<T> list;
    // The check keeps an empty cell away from convert and gives an empty list.
    if (!cell.empty()) ForEachPiece(cell, ",", [&](std::string_view piece) { list.push_back(convert(piece)); });
    return list;
}

PuzzleBattleMasterData::Side ReadPuzzleSide(CsvColumns& columns) {
    PuzzleBattleMasterData::Side side;
    side.Class = CardBasePrm::ToStrClanType(columns.NextValue());
    side.Life = columns.IntOr(20);
    for (int* value : {&side.PPCount, &side.EPCount, &side.GraveCount}) *value = columns.IntOr(0);
    side.Inplay = PuzzleList<CardPrm>(columns.NextValue(), [](std::string_view text) { return CardPrm(text); });
    side.Hand = PuzzleList<int>(columns.NextValue(), ToNumber<int>);
    side.Deck = PuzzleList<int>(columns.NextValue(), ToNumber<int>);
    // Read from its own cell, not derived from Deck, so the two can differ.
    side.DeckCount = columns.IntOr(40);
    return side;
}
}  // namespace

PuzzleBattleMasterData::PuzzleBattleMasterData(CsvColumns& columns) {
    Id = columns.Int();
    Player = ReadPuzzleSide(columns);
    Enemy = ReadPuzzleSide(columns);
    for (auto* value : {&WinCondition, &WinConditionTextId, &HintTextId}) *value = columns.Text();
    if (WinCondition.empty()) WinCondition = DEFAULT_WIN_CONDITION;
}
}  // namespace quivel

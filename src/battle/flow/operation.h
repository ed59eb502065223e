// One move of a side. The AI, duels, puzzles, lessons, records and online opponents all use it. It refers to cards by
// side and number, so it is valid in every copy of its battle. Implementation: operation.cpp. Possible and legal moves:
// offered_operations.cpp.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "battle/memory/card_list.h"

namespace engine {
class Json;
}
namespace battle {
class Vfx;

// TURNSTART and UNKNOWN only occur in the AI's simulations.
enum class OperationType : std::uint8_t { ATTACK, EVOLVE, PLAY, FUSION, TURNEND, TURNSTART, UNKNOWN };

struct NamedCard {  // "p12" or "e3"; the leader has the number 0
    bool IsPlayer = true;
    int Index = 0;
    std::string ToString() const { return (IsPlayer ? "p" : "e") + std::to_string(Index); }
    bool operator==(const NamedCard&) const = default;
};
NamedCard NameOf(const BattleCardBase&);
BattleCardBase* FindCard(const Battle&, const NamedCard&);  // in any zone; null if it doesn't exist

struct Operation {
    OperationType Type = OperationType::TURNEND;
    NamedCard Card;                   // the acting card; for TURNEND, the leader
    NamedCard Target;                 // for attacks
    std::vector<NamedCard> Selected;  // cards for burial rites, then targets of skills; or the ingredients of a fusion
    std::vector<int> ChoiceIds;       // card ids of chosen forms
    bool operator==(const Operation&) const = default;

    Operation Mirrored() const;  // as the opponent's client sees it

    // For example "play p3 > e5 # 900111010", "attack p3 > e0", "evolve p3", "fuse p3 > p7" or "end". `named` adds card
    // names for readers. "end" has no side: it ends the current turn.
    std::string ToString(const Battle* named = nullptr) const;
    static Operation Parse(std::string_view text);  // throws if the text is no operation

    // For records: {"ope": "play", "index": "p3", "id": 101211010, "cost": 2, "skill_target": ["e4"]}. Chosen forms
    // come first in "skill_target", with their card ids.
    engine::Json ToJson(const Battle&) const;  // call it before the move, because it stores current cost and names
    static std::optional<Operation> FromJson(const engine::Json&);  // empty: another kind of record. Throws if damaged
};
BattleCardBase* FindActing(const Battle&, const Operation&);  // null if the card isn't in the zone that the move needs
inline Operation EndOfTurn(bool isPlayer) { return {.Card = {isPlayer}}; }

// ---- possible moves
struct OfferedOperation {  // without choices. Small, because random players list them all for each move
    OperationType Type;
    NamedCard Card, Target;
    operator Operation() const { return {.Type = Type, .Card = Card, .Target = Target}; }
};
// All possible moves, except ending the turn.
std::vector<OfferedOperation> OfferedOperations(BattlePlayerBase&);
// The same with all choices, and ending the turn as the last one. Cards with very many choices are cut short.
std::vector<Operation> AllOperations(BattlePlayerBase&);

struct SelectableInfo {  // one choice that a card needs
    CardList Cards;
    int Count = 1;  // for a fusion: the maximum
    bool IsChoice = false, IsBurial = false;
    SkillBase* Skill = nullptr;
};
std::vector<SelectableInfo> GetSelectablesList(BattleCardBase&, OperationType);
// The choices of a chosen form, which replace the card's remaining ones. Empty: the card keeps its form.
std::optional<std::vector<SelectableInfo>> GetSelectablesOfForm(BattleCardBase&, OperationType, int choiceId);

// ---- making a move
// Is this operation legal now, with its targets and forms? Use it for everything from outside. knowsAll: no card is
// hidden here, even if the battle is online.
bool IsLegal(const Battle&, const Operation&, bool knowsAll = false);
// Changes the battle and returns the effects that show it. Checks nothing, but skips missing cards.
Vfx Perform(Battle&, const Operation&);
// Checks the operation, and plays all effects at once. Returns false and changes nothing if it is illegal.
bool RunOperation(Battle&, const Operation&);
}  // namespace battle

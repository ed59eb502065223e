// One thing that a side does in a battle. Whoever moves speaks of it: the computer opponent, duels, puzzles and
// lessons, records, and the player of another device. Cards are named, so it is good for every copy of its battle.
// Bodies: operation.cpp; what the rules offer and accept: offered_operations.cpp.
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

// The last two only name moments in the opponent's simulations.
enum class OperationType : std::uint8_t { ATTACK, EVOLVE, PLAY, FUSION, TURNEND, TURNSTART, UNKNOWN };

struct NamedCard {  // "p12", "e3"; a leader has the number 0
    bool IsPlayer = true;
    int Index = 0;
    std::string ToString() const { return (IsPlayer ? "p" : "e") + std::to_string(Index); }
    bool operator==(const NamedCard&) const = default;
};
NamedCard NameOf(const BattleCardBase&);
BattleCardBase* FindCard(const Battle&, const NamedCard&);  // wherever it lies now; none: there is none

struct Operation {
    OperationType Type = OperationType::TURNEND;
    NamedCard Card;                   // who acts; a turn is ended by its leader
    NamedCard Target;                 // of an attack
    std::vector<NamedCard> Selected;  // cards to bury, then the targets of skills; what a fusion takes up
    std::vector<int> ChoiceIds;       // the forms chosen, by their numbers in the card master
    bool operator==(const Operation&) const = default;

    Operation Mirrored() const;  // as the device of the other side names it

    // "play p3 > e5 # 900111010", "attack p3 > e0", "evolve p3", "fuse p3 > p7", "end". With a battle: and the cards'
    // names, for readers. A turn's end names nobody: it is the end of the turn that goes on.
    std::string ToString(const Battle* named = nullptr) const;
    static Operation Parse(std::string_view text);  // throws for what is none

    // As records hold it: {"ope": "play", "index": "p3", "id": 101211010, "cost": 2, "skill_target": ["e4"]}. Forms
    // come first among the targets, as numbers of the card master.
    engine::Json ToJson(const Battle&) const;  // before it is done: cost and names are those of now
    static std::optional<Operation> FromJson(const engine::Json&);  // none: of another kind. Throws for what is damaged
};
BattleCardBase* FindActing(const Battle&, const Operation&);  // where it must lie for that; none: it lies elsewhere
inline Operation EndOfTurn(bool isPlayer) { return {.Card = {isPlayer}}; }

// ---- what is offered
struct OfferedOperation {  // what its card asks for is still open. Small: whoever plays by chance lists them each time
    OperationType Type;
    NamedCard Card, Target;
    operator Operation() const { return {.Type = Type, .Card = Card, .Target = Target}; }
};
// All that a side may do in its turn, but for the end.
std::vector<OfferedOperation> OfferedOperations(BattlePlayerBase&);
// The same with every choice, the end of the turn last. Very many choices of one card are cut short.
std::vector<Operation> AllOperations(BattlePlayerBase&);

struct SelectableInfo {  // one thing that a card asks for
    CardList Cards;
    int Count = 1;  // of a fusion: at most
    bool IsChoice = false, IsBurial = false;
    SkillBase* Skill = nullptr;
};
std::vector<SelectableInfo> GetSelectablesList(BattleCardBase&, OperationType);
// What a chosen form asks for itself, in place of all that its card would still ask for. None: the card keeps its form.
std::optional<std::vector<SelectableInfo>> GetSelectablesOfForm(BattleCardBase&, OperationType, int choiceId);

// ---- what is done
// Here and now, with its targets and forms. Whatever somebody else has sent can be asked about. knowsAll: no card stands
// for one that is hidden here, also online.
bool IsLegal(const Battle&, const Operation&, bool knowsAll = false);
// The battle has changed when it returns; what it answers shows it. Nothing is checked: what was offered is legal.
// Cards that are gone are left out.
Vfx Perform(Battle&, const Operation&);
// To its end, where nobody looks. False, and nothing has happened: it is not legal.
bool RunOperation(Battle&, const Operation&);
}  // namespace battle

// What the screen does with each kind of battle. Which kinds there are stands in battle/model/battle_kinds.inc; each is
// a BattleKind in a file of view/kinds, and says there only in what it differs.
#pragma once
#include "battle/model/battle_setup.h"
#include "battle/view/manager/battle_contents.h"
#include "battle/view/result/result_parts.h"

namespace battle {
struct BattleKind {
    std::unique_ptr<ShownBattle> (*Make)(BattleContents);
    const PhaseRow* Phases = &SingleBattlePhases;
    ResultKind Result;                   // who tells the server, how the end is shown, the ways on
    const ResultKind* Defeat = nullptr;  // none: like a victory
    // What "Play again" does; none: there is no such button.
    ResultActions::Action ResultActions::*Again = nullptr;

    // What is remembered of the deck, for the next choice and for home.
    enum class Keeps { Nothing, Choice, Cards } Deck = Keeps::Nothing;
    // The stage, where the setup names none: one of the first eight, or any that the player has and wants.
    bool IsOnAnyStage = false;
};
#define KIND(name, number, traits, kind) extern const BattleKind kind;
#include "battle/model/battle_kinds.inc"
// What goes before the type of battle: whoever fits first.
extern const BattleKind FirstLessonsKind, ClassLessonsKind, PuzzleKind, QuestPuzzleKind, WatchedKind;

const BattleKind& KindOf(const BattleSetup&);
ShownBattle& MakeBattleMgr(BattleContents);  // into GameMgr
ShownBattle& CreateBattleMgr();              // of what was begun by StartBattle; one that is held already stays
}  // namespace battle

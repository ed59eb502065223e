// What the screen does for each kind of battle. The kinds are listed in battle/model/battle_kinds.inc. Each has a
// BattleKind in view/kinds that sets only what differs from the defaults.
#pragma once
#include "battle/model/battle_setup.h"
#include "battle/view/manager/battle_contents.h"
#include "battle/view/result/result_parts.h"

namespace battle {
struct BattleKind {
    std::unique_ptr<ShownBattle> (*Make)(BattleContents);
    const PhaseRow* Phases = &SingleBattlePhases;
    ResultKind Result;                   // who reports the result, how the end is shown, and which buttons follow
    const ResultKind* Defeat = nullptr;  // none: the same as after a victory
    // What "Play again" does. Without it the button is missing.
    ResultActions::Action ResultActions::*Again = nullptr;

    // What is remembered of the deck: for the next deck selection, and for the home screen.
    enum class Keeps { Nothing, Choice, Cards } Deck = Keeps::Nothing;
    // Which stage is used if the setup names none: true allows every stage that the player has unlocked and enabled,
    // false only the first seven.
    bool IsOnAnyStage = false;
};
#define KIND(name, number, traits, kind) extern const BattleKind kind;
#include "battle/model/battle_kinds.inc"
// These are checked before the type of battle, in this order.
extern const BattleKind FirstLessonsKind, ClassLessonsKind, PuzzleKind, QuestPuzzleKind, WatchedKind;

const BattleKind& KindOf(const BattleSetup&);
ShownBattle& MakeBattleMgr(BattleContents);  // stores it in GameMgr
ShownBattle& CreateBattleMgr();  // made from what StartBattle has prepared; returns the running battle if there is one
}  // namespace battle

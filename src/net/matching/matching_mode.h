// In what the search for an opponent differs from one kind of battle to another: its requests, its texts, and where who
// gives up goes back to. A new kind is a row.
#pragma once
#include <string_view>

#include "game/ui/view_scene.h"
#include "net/requests/battle/match_tasks.h"

namespace quivel {
struct MatchingMode {
    battle::BattleType type;
    DoMatchingTask (*DoMatching)(const DoMatchingTaskParam&) = nullptr;
    // Made when the battle is over: it may ask by another path if the computer has played.
    std::shared_ptr<BaseTask> (*BattleFinish)(const BattleFinishParam&, bool isAgainstComputer) = nullptr;
    ViewScene lobby = ViewScene::MyPage;                     // the way back; home: the choice of a deck
    std::string_view errorDialogReturnText = "Battle_0414";  // of the button that leads there
    std::string_view TimeOutMessageToRetry = "Battle_0405";  // nobody was found
    bool isInRoom = false;  // both sit in one: nobody is searched, and its line carries the battle
    static const MatchingMode& Of(battle::BattleType);  // throws for battles that nobody is searched for
};

// What belongs to screens and battles, which lie above the search. Those fill it in at the start.
struct MatchingHooks {
    std::function<void(battle::BattleType)> GotoDeckSelectScene;  // home, where a deck for it is chosen
    // Both players are known to the last detail, and the battle begins. Its table stands, or will soon.
    std::function<void()> OnPlayersKnown;
    std::function<BattleFinishParam()> ResultOfBattle;  // of the one that has just ended
    std::function<std::string()> CardMasterHash;        // of this device's cards
    static MatchingHooks& Get();
};
}  // namespace quivel

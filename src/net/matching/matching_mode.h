// The differences between kinds of battle in matchmaking: requests, texts, and the screen to return to. Each kind is a
// row.
#pragma once
#include <string_view>

#include "game/ui/view_scene.h"
#include "net/requests/battle/match_tasks.h"

namespace quivel {
struct MatchingMode {
    battle::BattleType type;
    DoMatchingTask (*DoMatching)(const DoMatchingTaskParam&) = nullptr;
    // Called when the battle is over, because another path may be needed after a battle against an AI.
    std::shared_ptr<BaseTask> (*BattleFinish)(const BattleFinishParam&, bool isAgainstComputer) = nullptr;
    ViewScene lobby = ViewScene::MyPage;                     // the screen to return to; MyPage: the deck selection
    std::string_view errorDialogReturnText = "Battle_0414";  // text of the button that returns
    std::string_view TimeOutMessageToRetry = "Battle_0405";  // shown if no opponent was found
    bool isInRoom = false;  // both players are in a room, so there is no search, and the room's connection is used
    static const MatchingMode& Of(battle::BattleType);  // throws for kinds of battle without matchmaking
};

// Functions of screens and battles that matchmaking needs. They are set when the program starts.
struct MatchingHooks {
    std::function<void(battle::BattleType)> GotoDeckSelectScene;  // opens the home screen's deck selection
    // Called when the data of both players is complete and the battle begins. The table exists or is about to.
    std::function<void()> OnPlayersKnown;
    std::function<BattleFinishParam()> ResultOfBattle;  // of the battle that has just ended
    std::function<std::string()> CardMasterHash;        // hash of this device's cards
    static MatchingHooks& Get();
};
}  // namespace quivel

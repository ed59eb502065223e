/*
 * Ties the names of the competition's components and templates to the types that drive them, as
 * one table for the screen system.
 */
#include "screens/rows.h"

namespace quivel {
// These functions are declared here rather than through headers, so a class such as
// CompetitionRewards can stay private to its source file. A name that no longer matches its
// definition shows up only when linking.
const engine::ComponentType& ArenaConfigDialogType();
const engine::ComponentType& ChallangeHistroyDialogType();
const engine::ComponentType& ChallangeMasterRankingDialogType();
const engine::ComponentType& ChallengeButtonsType();
const engine::ComponentType& CompetitionCardPanelType();
const engine::ComponentType& CompetitionDetailType();
const engine::ComponentType& CompetitionEntryType();
const engine::ComponentType& CompetitionFreeBattleDialogType();
const engine::ComponentType& CompetitionLobbyType();
const engine::ComponentType& CompetitionRewardsType();

// A template's key has to be the same path that is passed to MakeTemplate. CompetitionEntry is in
// both lists, once under its own name and once for the template UI/MyPage/Competition.
ScreenRows ArenaCompetitionRows() {
    return {.components = {{"ChallengeButtons", &ChallengeButtonsType()},
                           {"CompetitionCardPanel", &CompetitionCardPanelType()},
                           {"CompetitionEntry", &CompetitionEntryType()}},
            .templates = {{"UI/CompetitionLobby", &CompetitionLobbyType()},
                          {"UI/MyPage/Competition", &CompetitionEntryType()},
                          {"UI/layoutParts/Arena/ChallengeHistory", &ChallangeHistroyDialogType()},
                          {"UI/layoutParts/Arena/ChallengeRankings", &ChallangeMasterRankingDialogType()},
                          {"UI/layoutParts/Arena/Config", &ArenaConfigDialogType()},
                          {"UI/layoutParts/Arena/CompetitionDetail", &CompetitionDetailType()},
                          {"UI/layoutParts/Arena/CompetitionFreeBattle", &CompetitionFreeBattleDialogType()},
                          {"UI/layoutParts/Arena/CompetitionRewards", &CompetitionRewardsType()}}};
}
}  // namespace quivel

#include "screens/matching/matching_hooks.h"

#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/opening/battle_start_control.h"
#include "battle/view/result/reporters.h"
#include "game/ui/ui_host.h"
#include "net/matching/matching.h"
#include "screens/decks/confirm/matches.h"
#include "screens/home/my_page_menu.h"
#include "screens/title/user_steps.h"

namespace quivel {
// The opponent may have changed since the battle screen was set up.
static void ShowPlayers() {
    auto* const battle = battle::ShownBattle::GetIns();
    if (!battle) return;  // the battle screen isn't open yet, and will read the same data
    TakePlayers(battle->Contents.SetUp, *Data::NetworkUserInfo);
    if (auto& start = battle->Scene.BattleStart) start->NeedComponent<battle::BattleStartControl>().SetUp(*battle);
}
static BattleFinishParam ResultOfBattle() {
    auto const& shown = *battle::ShownBattle::GetIns();
    auto const& battle = shown.GetBattle();
    bool const isStanding = !battle.BattlePlayer->Class().IsDead();
    // Both leaders may have been destroyed in a battle against the AI. Then only this value tells who has won.
    bool const hasWonAgainstAi = shown.isStorySuccessful == 1;
    BattleFinishParam result{.class_id = shown.Leader(true).ClassId(),
                             .total_turn = battle.BattlePlayer->Turn,
                             .evolve_count = battle.BattlePlayer->CumulativeEvolutionCount,
                             .enemy_evolve_count = battle.BattleEnemy->CumulativeEvolutionCount,
                             .battle_result = shown.SetUp().Mode.IsAINetwork ? hasWonAgainstAi : isStanding,
                             .is_retire = battle.IsPlayerRetire,
                             .account = battle::AccountOfBattle()};
    if (result.battle_result) result.account.recovery_data = nullptr;  // only defeats are reported with all moves
    return result;
}
void ConnectMatching() {
    auto& hooks = MatchingHooks::Get();
    hooks.GotoDeckSelectScene = [](battle::BattleType type) {
        auto how = MyPageMenu::CreateMyPageChangeParam(MyPageMenu::BATTLE_INDEX, true);
        how.OnFinishChangeView = [type, format = Data::CurrentFormat()] { ChooseDeckForMatch(type, format); };
        UiHost::Get().ChangeViewScene(ViewScene::MyPage, std::move(how));
    };
    hooks.OnPlayersKnown = ShowPlayers;
    hooks.ResultOfBattle = ResultOfBattle;
    hooks.CardMasterHash = StoredCardMasterHash;
}
}  // namespace quivel

#include "screens/matching/free_match.h"

#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/opening/battle_start_control.h"
#include "battle/view/result/reporters.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/matching/matching.h"
#include "net/requests/decks/deck_tasks.h"
#include "screens/decks/confirm/deck_decide_dialogs.h"
#include "screens/decks/deck_select.h"
#include "screens/home/my_page_menu.h"
#include "screens/shared/texts.h"
#include "screens/title/user_steps.h"

namespace quivel {
static void ConfirmDeck(DialogBase& list, DeckPtr deck) {
    if (!deck) return;
    if (deck->IsNoCard() || !deck->IsUsable(false))
        return InCompleteDeckDecideDialog::Create(list, std::move(deck), nullptr, false);
    CompleteDeckDecideDialog::CreateForSingleDeck(list, deck, true, [deck] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
        TakeIntoBattle(*deck, battle::BattleType::FreeBattle);
        UiHost::Get().ChangeViewScene(ViewScene::RankMatch);
    });
}
void ChooseDeckForFreeMatch() {
    auto const task = DeckInfoTask(Format::All);
    auto const choose = [answer = &task->answer] {
        DeckSelectUIDialog::Create(Text("Battle_0005"), *answer, Data::CurrentFormat(),
                                   DeckSelectUIDialog::eFormatChangeUIType::NormalFormatOnly, true, ConfirmDeck, {});
    };
    AskServer(task, choose, {});
}

// ---- the search

// Whoever he is, he may have changed since the table was laid.
static void ShowPlayers() {
    auto* const battle = battle::ShownBattle::GetIns();
    if (!battle) return;  // its screen comes, and reads the same
    TakePlayers(battle->Contents.SetUp, *Data::NetworkUserInfo);
    if (auto& start = battle->Scene.BattleStart) start->NeedComponent<battle::BattleStartControl>().SetUp(*battle);
}
static BattleFinishParam ResultOfBattle() {
    auto const& shown = *battle::ShownBattle::GetIns();
    auto const& battle = shown.GetBattle();
    return {.class_id = shown.Leader(true).ClassId(),
            .total_turn = battle.BattlePlayer->Turn,
            .evolve_count = battle.BattlePlayer->CumulativeEvolutionCount,
            .enemy_evolve_count = battle.BattleEnemy->CumulativeEvolutionCount,
            .battle_result = !battle.BattlePlayer->Class().IsDead(),
            .is_retire = battle.IsPlayerRetire,
            .account = battle::AccountOfBattle()};
}
void ConnectMatching() {
    auto& hooks = MatchingHooks::Get();
    hooks.GotoDeckSelectScene = [](battle::BattleType) {
        auto how = MyPageMenu::CreateMyPageChangeParam(MyPageMenu::BATTLE_INDEX, true);
        how.OnFinishChangeView = ChooseDeckForFreeMatch;
        UiHost::Get().ChangeViewScene(ViewScene::MyPage, std::move(how));
    };
    hooks.OnPlayersKnown = ShowPlayers;
    hooks.ResultOfBattle = ResultOfBattle;
    hooks.CardMasterHash = StoredCardMasterHash;
}
}  // namespace quivel

/*
 * Leads from the choice of a deck to the matchmaking screen. ChooseDeckForMatch records the battle
 * type and format, fetches the decks and opens the list; Create then confirms the chosen deck or
 * sends the player to the editor, and DecideDeck starts GoMatching. Leave is handed through all
 * these steps and runs just before the scene changes, so a player who cancels earlier still has
 * the finished battle.
 */
#include "screens/decks/confirm/matches.h"

#include "battle/view/manager/shown_battle.h"
#include "framework/util/local_log.h"
#include "game/decks/deck_edit.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/requests/decks/deck_tasks.h"
#include "net/requests/home/home_tasks.h"
#include "screens/cards/ui_card_list.h"
#include "screens/decks/deck_select.h"
#include "screens/shared/texts.h"

namespace quivel {
using battle::BattleType;
using Leave = FreeAndRankMatchDeckSelectConfirmDialog::Leave;

void ChooseDeckForMatch(BattleType type, Format format, Leave leave, std::function<void()> done) {
    GameMgr::GetIns()->GetDataMgr().Next.Kind = type;
    Data::SetCurrentFormat(format);
    auto const task = DeckInfoTask(format);
    // Passed on for failure and also called after the list was created, so a waiting caller is
    // released either way.
    auto const end = [done = std::move(done)] {
        if (done) done();
    };
    // The answer belongs to the task. The pointer is taken now but read once the reply is there.
    auto const choose = [answer = &task->answer, type, format, leave = std::move(leave), end] {
        // A leave function means that a battle has just ended. Its deck is then marked, and
        // unusable decks stay selectable because the editor can lead back to the match.
        DeckSelectUIDialog::Create(
            Text(type == BattleType::RankBattle ? "Battle_0006" : "Battle_0005"), *answer, format,
            DeckSelectUIDialog::eFormatChangeUIType::SingleFormat, true,
            [type, leave](DialogBase& list, DeckPtr deck) {
                FreeAndRankMatchDeckSelectConfirmDialog::Create(list, std::move(deck), type, leave);
            },
            leave ? MarkLastDeck(true) : DeckSelectUI::InitOptions());
        end();
    };
    AskServer(task, choose, end);
}

void ChooseDeckForNextMatch(Leave leave, std::function<void()> done) {
    ChooseDeckForMatch(battle::ShownBattle::SetUpNow().Kind, Data::CurrentFormat(), std::move(leave), std::move(done));
}

// Without a battle to remove, the next step runs at once. Otherwise leave decides when to call it.
static void Go(const Leave& leave, std::function<void()> next) { leave ? leave(std::move(next)) : next(); }
// When the deck is ready, the editor continues to the match.
static std::function<void(ViewScene)> ToEditor(BattleType type, Leave leave) {
    return [type, leave = std::move(leave)](ViewScene editor) {
        Go(leave, [type, editor] {
            // Both users of this function call SetDeckEditParameter first, so the retry is
            // attached to the edit just set up. It passes no leave, because the old battle is gone
            // by then.
            DeckEdit::Current().BattleRetry = [type](const DeckPtr& deck) {
                FreeAndRankMatchDeckSelectConfirmDialog::DecideDeck(deck, type);
            };
            ChangeViewSceneParam how;
            how.IsUpdateFooterMenuTexture = true;
            UiHost::Get().ChangeViewScene(editor, std::move(how));
        });
    };
}
void FreeAndRankMatchDeckSelectConfirmDialog::Create(DeckListDialog list, DeckPtr deck, BattleType type, Leave leave) {
    auto const edit = ToEditor(type, leave);
    if (!IsDeckReady(list, deck, false, edit)) return;
    auto const shown = CompleteDeckDecideDialog::CreateForSingleDeck(
        std::move(list), deck, true, [deck, type, leave = std::move(leave)] { DecideDeck(deck, type, leave); });
    // There is no panel if the dialog couldn't open, and rental decks get no edit button.
    if (!shown.DecisionUI || deck->IsRentalDeck()) return;
    shown.DecisionUI->CardListCustomize = [deck, edit](UICardList& cards) {
        cards.SetEnableBlueButton(true, Text("Card_0007"), [deck, edit, cards = engine::Ref(cards)] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            DeckEdit::SetDeckEditParameter(deck, nullptr, true);
            if (cards) cards->Close();
            edit(ViewScene::DeckCardEdit);
        });
    };
}

// Updates the master points first, because a new month may have begun.
static engine::Routine GoMatching(DeckPtr deck, BattleType type, Leave leave) {
    // The parameters are taken by value because the routine goes on after DecideDeck has returned.
    // References could dangle across this wait.
    co_await MasterResetMonthTask::MasterReset();
    LocalLog::AccumulateLastTraceLog("deckSelectEndRankMatch");
    auto const next = [deck, type] {
        // Runs after leave has removed the old battle, so the new deck isn't set while that battle
        // is still there.
        TakeIntoBattle(*deck, type);
        UiHost::Get().ChangeViewScene(ViewScene::RankMatch);
    };
    Go(leave, next);
}
void FreeAndRankMatchDeckSelectConfirmDialog::DecideDeck(const DeckPtr& deck, BattleType type, Leave leave) {
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
    // The UIManager runs the routine, so it doesn't depend on the dialog that started it.
    UIManager::GetInstance()->StartRoutine(GoMatching(deck, type, std::move(leave)));
}
}  // namespace quivel

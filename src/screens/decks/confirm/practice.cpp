/*
 * Sets up a practice battle against the AI. For a first battle, DecideDeck stores the deck and
 * opens the class selection; ShowSelectDifficultyDialog offers the levels of a class, and
 * PlayAgainst prepares the chosen opponent. After a finished battle, a leave function is present,
 * and StartBattleAgain reuses the last opponent instead. Both paths fill the data for the next
 * battle and end in StartPracticeBattle.
 */
#include "screens/decks/confirm/practice.h"

#include <algorithm>

#include "battle/view/manager/shown_battle.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/decks/last_deck.h"
#include "game/dialog/dialog_actions.h"
#include "game/dialog/drumroll_dialog.h"
#include "game/formats/format_behavior.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/requests/practice/practice_tasks.h"
#include "screens/decks/class_selection.h"
#include "screens/decks/deck_select.h"
#include "screens/shared/texts.h"

namespace quivel {
using Prefs = PlayerPrefsWrapper;

static DataMgr& BattleData() { return GameMgr::GetIns()->GetDataMgr(); }
// The server is asked first, because it returns which missions the battle counts for.
static void StartPracticeBattle(std::function<void()> givenUp) {
    AskServer(
        PracticeStartTask(),
        [] {
            ChangeViewSceneParam how;
            how.IsShow_CardIntroduction = true;
            // Takes the prepared data when the server has agreed, so leader, deck and degree must
            // be complete before the request is sent.
            StartBattle(BattleData().TakeNext(), std::move(how));
        },
        std::move(givenUp));
}

// ---- the deck
void ChooseDeckForPractice(PracticeDeckSelectConfirmDialog::Leave leave, std::function<void()> done) {
    auto const task = PracticeDeckInfoTask();
    auto const end = [done = std::move(done)] {
        if (done) done();
    };
    AskServer(
        task,
        [answer = &task->answer, leave = std::move(leave), end] {
            // Opens with the format selected last. After a battle, MarkLastDeck is called without
            // its argument, so unusable decks can't be selected, unlike in the list for matches.
            DeckSelectUIDialog::Create(
                Text("Story_0017"), *answer, Format(Prefs::GetValue(Prefs::LAST_SELECT_DECK_FORMAT)),
                DeckSelectUIDialog::eFormatChangeUIType::UseOtherCategory, !leave,
                [leave](DialogBase& list, DeckPtr deck) {
                    PracticeDeckSelectConfirmDialog::Create(list, std::move(deck), leave);
                },
                leave ? MarkLastDeck() : DeckSelectUI::InitOptions());
            end();
        },
        end);
}

void PracticeDeckSelectConfirmDialog::Create(DeckListDialog list, DeckPtr deck, Leave leave) {
    if (!IsDeckReady(list, deck)) return;
    CompleteDeckDecideDialog::CreateForSingleDeck(std::move(list), deck, true,
                                                  [deck, leave = std::move(leave)] { DecideDeck(deck, leave); });
}
void PracticeDeckSelectConfirmDialog::DecideDeck(const DeckPtr& deck, const Leave& leave) {
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    if (!leave) {
        // The deck is stored before the class selection opens, because the later steps deal with
        // the opponent alone.
        TakeIntoBattle(*deck, DataMgr::BattleType::Practice);
        return ClassSelectionPageParam::OpenForPractice();
    }
    GameMgr::GetIns()->GetSoundMgr().StopAllBGM(0.5f);
    // The setup of the finished battle is read while the capture is built, before leave removes
    // that battle. Reading it inside the callback would be too late.
    leave([deck, last = battle::ShownBattle::SetUpNow()] {
        TakeIntoBattle(*deck, DataMgr::BattleType::Practice);
        StartBattleAgain(last);
    });
}
void PracticeDeckSelectConfirmDialog::StartBattleAgain(const battle::BattleSetup& last) {
    UIManager::GetInstance()->CreatFadeOpen();
    auto& data = BattleData();
    data.SetEnemyCharaId(last.Enemy.CharaId);
    data.SetCurrentEnemyDeckDataFromAIDeck(last.Opponent);
    data.Next.Enemy.DegreeId = last.Enemy.DegreeId;
    // Comes after the leader, deck and degree of the last opponent have been restored.
    data.LoadEnemy();
    StartPracticeBattle(GoHome);  // the old battle has been removed, so a failure leads home
}

// ---- the opponent
static void PlayAgainst(const PracticeData& opponent) {
    auto& data = BattleData();
    data.Load();
    data.SetEnemyCharaId(opponent.ClassId);
    auto const hideLoading = [] { UiHost::Get().LoadingViews().CloseInSceneCenter(true, false); };
    // The loading view has two ways to close: through start when the opponent is ready, or below
    // if the preparation fails.
    UiHost::Get().LoadingViews().CreateInSceneCenter({.force = true});
    // The degree is copied because the opponent is just a reference and start may run later.
    auto const start = [hideLoading, degree = opponent.DegreeId] {
        hideLoading();
        BattleData().Next.Enemy.DegreeId = degree;
        // Nothing to do on failure: no battle was removed, so the player stays on the current
        // screen.
        StartPracticeBattle({});
    };
    if (!DataMgr::PreparePracticeOpponent(opponent.ClassId, opponent.AIDeckLevel, start)) hideLoading();
}
void ShowSelectDifficultyDialog(int classId, const PracticeDataMgr& opponents) {
    // Copies the entries, because the dialog's callbacks use them after this function has
    // returned.
    std::vector<PracticeData> entries;
    for (auto const* entry : opponents.GetClassDataList(classId)) entries.push_back(*entry);
    if (entries.empty()) return;
    std::vector<std::string> names;
    for (auto const& entry : entries) names.push_back(entry.Text);
    // Preselects the first level that isn't under maintenance. With the flags true, false, false,
    // the index is 1. If all are true, find returns the end and the index falls back to 0, where
    // show disables the button.
    auto const first = std::ranges::find(entries, false, &PracticeData::IsMaintenance);
    int const index = first == entries.end() ? 0 : int(first - entries.begin());
    // The callback has to exist before the dialog does, so it gets a shared reference that is
    // filled in after creation. Until then, show does nothing.
    auto const shown = std::make_shared<engine::Ref<DialogBase>>();
    auto const show = [shown, entries](int at) {
        if (*shown) (*shown)->SetButtonDisable(entries[std::size_t(at)].IsMaintenance);
    };
    // The names keep the order of the entries, so the index from the drumroll fits both lists.
    auto* const dialog = DrumrollDialog::Create(
        std::move(names), index, show, {}, [entries](int at) { PlayAgainst(entries[std::size_t(at)]); },
        Text("Story_0022"));
    if (!dialog) return;
    *shown = *dialog;
    dialog->ClickSe_Btn1 = SeType::SYS_BTN_DECIDE_TRANS;
    // Sets the button for the first selection, because a call made during creation would have
    // found no dialog.
    show(index);
}
}  // namespace quivel

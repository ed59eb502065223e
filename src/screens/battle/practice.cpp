// A battle against the computer: which deck does the player take, and against whom?
#include "screens/battle/practice.h"

#include <algorithm>

#include "battle/view/result/result_parts.h"
#include "engine/core/random.h"
#include "game/decks/last_deck.h"
#include "game/dialog/dialog_actions.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/drumroll_dialog.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "game/ui/ui_util.h"
#include "net/ask_server.h"
#include "net/requests/decks/deck_tasks.h"
#include "net/requests/practice/practice_tasks.h"
#include "screens/cards/ui_card_list.h"
#include "screens/decks/deck_select.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

// Against whom: kept until the program ends.
struct PracticeOpponent {
    static constexpr int Levels = 3;
    // Doubles as the row index in the list of ChooseOpponent, where row 0 is "any".
    int classId = 0;         // 0: any but his own
    int difficulty = Levels; // from 1 on
    static std::string LevelName(int difficulty) { return Text("Battle_Level" + std::to_string(difficulty)); }
    std::string Name() const {
        auto const who = classId ? std::string(UIUtil::GetShortClassName(ClanType(classId))) : Text("Battle_AnyClass");
        return Text("Battle_Opponent") + ": " + who + ", " + LevelName(difficulty);
    }
};
// Shared by the whole flow: the two choosers write it, Confirm shows it, and Begin reads the
// difficulty from it.
static PracticeOpponent opponent;

// Readies the data for a practice battle, then loads the computer's tables, tells the server and
// changes the scene, each step waiting for the one before. A classId of 0 means that the class is
// still to be drawn.
static void Begin(const DeckPtr& shared, int classId) {
    auto const& deck = *shared;
    auto& data = GameMgr::GetIns()->GetDataMgr();
    LastDeck::SaveLastSelectDeck(deck);
    LastDeck::DataMgrSaveLastSelectDeckData(deck);
    data.m_BattleType = DataMgr::BattleType::Practice;
    GameMgr::GetIns()->IsPuzzleQuest = false;
    if (!classId) {
        classId = engine::RandomRange(1, 8);
        // Leaves out the player's own class without a second draw: from his class on, each number
        // moves up by one. With a deck of class 3, a 2 stays 2 and a 3 becomes 4.
        if (classId >= deck.GetDeckClassID()) ++classId;
    }
    data.SetEnemyCharaId(classId);
    // Captures the class after the draw, so a rematch is against the same class even if "any" was
    // chosen. The difficulty is not captured: Begin reads it from `opponent` again.
    battle::ResultActions::Get().playAgain = [shared, classId] {
        UIManager::GetInstance()->CreatFadeOpen();
        Begin(shared, classId);
    };
    // The computer plays the class with a deck of its own, once its tables are there.
    // The server learns of it first: it names what the battle is to count.
    auto const begin = [] {
        AskServer(PracticeStartTask(), [] { UIManager::GetInstance()->ChangeViewScene(ViewScene::Battle); }, GoHome);
    };
    auto const& master = Master::Current();
    auto const* setting = master->PracticeAISettingList.GetSettingData(classId, opponent.difficulty);
    // No battle starts for a pair without a setting. The message names it as class/difficulty,
    // such as "3/2".
    if (!setting) {
        DataMgr::TellUnknownOpponent(std::to_string(classId) + "/" + std::to_string(opponent.difficulty));
        return;
    }
    DataMgr::EnemyAISetUp const enemy{.classID = classId,
                                      .difficulty = setting->Difficulty,
                                      .logicLevel = setting->LogicLevel,
                                      .maxLife = setting->MaxLife,
                                      .deckId = setting->DeckId,
                                      .styleId = setting->StyleId,
                                      .emoteId = setting->EmoteId,
                                      .useInnerEmote = true};
    // Begin has returned by the time a later answer comes, so the callback carries its own copy of
    // `enemy`.
    master->LoadAICsv({enemy.deckId, enemy.styleId, enemy.emoteId}, [enemy, begin] {
        GameMgr::GetIns()->GetDataMgr().SetCurrentEnemyDeckDataFromAIDeck(enemy);
        begin();
    });
}

// Declared ahead because the calls form a circle: Confirm opens the choosers, and they lead back
// to Confirm.
static void Confirm(DialogBase& list, const DeckPtr& deck);
static void ChooseLevel(const Ref<DialogBase>& list, const DeckPtr& deck) {
    std::vector<std::string> levels;
    for (int i = 1; i <= PracticeOpponent::Levels; ++i) levels.push_back(PracticeOpponent::LevelName(i));
    // The drumroll counts from 0, the difficulty from 1: difficulty 3 preselects index 2, and
    // picking index 0 stores 1.
    DrumrollDialog::Create(std::move(levels), opponent.difficulty - 1, {}, {}, [list, deck](int index) {
        opponent.difficulty = index + 1;
        // The deck list may be gone by now. The chosen level is kept all the same, but nothing is
        // left to confirm.
        if (list) Confirm(*list, deck);
    }, Text("Battle_ChooseLevel"));
}
static void ChooseOpponent(const Ref<DialogBase>& list, const DeckPtr& deck) {
    // "Any" comes first, so that each row's index is the classId itself and needs no shift.
    std::vector<std::string> classes{Text("Battle_AnyClass")};
    for (int i = 1; i <= 8; ++i) classes.emplace_back(UIUtil::GetShortClassName(ClanType(i)));
    DrumrollDialog::Create(std::move(classes), opponent.classId, {}, {}, [list, deck](int index) {
        opponent.classId = index;
        ChooseLevel(list, deck);
    }, Text("Battle_ChooseOpponent"));
}

// Is it this one? He may look at its cards first, and choose against whom.
static void Confirm(DialogBase& list, const DeckPtr& deck) {
    DeckData::UnusableReason reason{};
    // A deck that can't be played gets a dialog with the reason instead, and the deck list stays
    // as it is.
    if (!deck->IsUsable(reason, false)) {
        UiHost::Get().OpenDialog({.text = DeckUI::GetDeckUnusableReasonText(reason)});
        return;
    }
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("Dia_DeckSelect_001_Title"));
    // The text is put together once. A changed opponent shows up because the choosers call Confirm
    // again, which makes a new dialog.
    dialog->SetText(deck->GetDeckName() + "\n" + opponent.Name());
    dialog->SetButtonLayout(DialogButtonLayout::BlueButton_BlueButton_BlueButton);
    dialog->SetButtonText(Text("Common_0004"), Text("Card_0083"), Text("Battle_Opponent"));
    // The list is held by a Ref and tested, since it may close before the button is pressed. The
    // opponent is read at the press, not when the dialog opens.
    dialog->onPushButton1.Set([list = Ref(list), deck] {
        if (list) list->CloseWithoutSelect();
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
        Begin(deck, opponent.classId);
    });
    dialog->onPushButton2.Set([deck] { UICardList::Open(deck); });
    dialog->onPushButton3.Set([list = Ref(list), deck] { ChooseOpponent(list, deck); });
}

void ChooseDeckForPractice() {
    auto const task = DeckInfoTask(Format::All);
    // Holds the task by a bare pointer, so it has to run while the task is still alive. Confirm is
    // handed on as the step that follows the choice of a deck.
    AskServer(task, [raw = task.get()] {
        using Tabs = DeckSelectUIDialog::eFormatChangeUIType;
        DeckSelectUIDialog::Create(Text("Battle_ChooseDeck"), raw->answer, Format::Rotation, Tabs::UseOtherCategory, false, Confirm, {});
    }, {});
}
}  // namespace quivel

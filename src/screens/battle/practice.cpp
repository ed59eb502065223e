// A battle against the computer: which deck does the player take? The opponent's is of another class.
#include "screens/battle/practice.h"

#include <algorithm>

#include "battle/view/result/result_parts.h"
#include "engine/core/random.h"
#include "game/decks/last_deck.h"
#include "game/dialog/dialog_actions.h"
#include "game/dialog/dialog_base.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/requests/decks/deck_tasks.h"
#include "net/requests/practice/practice_tasks.h"
#include "screens/cards/ui_card_list.h"
#include "screens/decks/deck_select.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

static constexpr int Hardest = 3;

static void Begin(const DeckPtr& shared, int classId = 0) {
    auto const& deck = *shared;
    auto& data = GameMgr::GetIns()->GetDataMgr();
    LastDeck::SaveLastSelectDeck(deck);
    LastDeck::DataMgrSaveLastSelectDeckData(deck);
    data.m_BattleType = DataMgr::BattleType::Practice;
    GameMgr::GetIns()->IsPuzzleQuest = false;
    if (!classId) {
        classId = engine::RandomRange(1, 8);
        if (classId >= deck.GetDeckClassID()) ++classId;
    }
    data.SetEnemyCharaId(classId);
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
    auto const* setting = master->PracticeAISettingList.GetSettingData(classId, Hardest);
    if (!setting) {
        data.SetCurrentEnemyDeckData(deck.GetCardIdList());
        return begin();
    }
    DataMgr::EnemyAISetUp const enemy{.classID = classId,
                                      .difficulty = setting->Difficulty,
                                      .logicLevel = setting->LogicLevel,
                                      .maxLife = setting->MaxLife,
                                      .deckId = setting->DeckId,
                                      .styleId = setting->StyleId,
                                      .emoteId = setting->EmoteId};
    master->LoadAICsv({enemy.deckId, enemy.styleId, enemy.emoteId}, [enemy, begin] {
        GameMgr::GetIns()->GetDataMgr().SetCurrentEnemyDeckDataFromAIDeck(enemy);
        begin();
    });
}

// Is it this one? He may look at its cards first.
static void Confirm(DialogBase& list, const DeckPtr& deck) {
    DeckData::UnusableReason reason{};
    if (!deck->IsUsable(reason, false)) {
        UiHost::Get().OpenDialog({.text = DeckUI::GetDeckUnusableReasonText(reason)});
        return;
    }
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return;
    dialog->SetTitleLabel(Text("Dia_DeckSelect_001_Title"));
    dialog->SetText(deck->GetDeckName());
    dialog->SetButtonLayout(DialogButtonLayout::BlueBtn_GrayBtn);
    dialog->SetButtonText(Text("Common_0004"), Text("Card_0083"));
    dialog->onPushButton1.Set([list = Ref(list), deck] {
        if (list) list->CloseWithoutSelect();
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
        Begin(deck);
    });
    dialog->onPushButton2.Set([deck] { UICardList::Open(deck); });
}

void ChooseDeckForPractice() {
    auto const task = DeckInfoTask(Format::All);
    AskServer(task, [raw = task.get()] {
        using Tabs = DeckSelectUIDialog::eFormatChangeUIType;
        DeckSelectUIDialog::Create(Text("Battle_ChooseDeck"), raw->answer, Format::Rotation, Tabs::UseOtherCategory, false, Confirm, {});
    }, {});
}
}  // namespace quivel

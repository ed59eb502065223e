// The actions of the editor's buttons: crafting, viewing the deck, automatic completion, saving and leaving.
#include <algorithm>

#include "game/dialog/dialog_base.h"
#include "game/game_mgr.h"
#include "game/panels/reward_base.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/network_define.h"
#include "net/ask_server.h"
#include "net/requests/data.h"
#include "net/requests/home/rewards_to_show.h"
#include "screens/cards/ui_card_list.h"
#include "screens/deck_editor/deck_card_edit_ui.h"
#include "screens/decks/deck_list_ui.h"
#include "screens/shared/brief_notice.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

void DeckCardEditUI::ShowCraftMode(bool isCraft) {
    craftOnBtn->SetNormalSprite(isCraft ? "btn_common_02_s_off" : "btn_common_01_s_off");
    craftOffBtn->SetNormalSprite(isCraft ? "btn_common_01_s_off" : "btn_common_02_s_off");
}
void DeckCardEditUI::ChangeCraftMode(bool isCraft) {
    // Refused while something loads or while the screen is in a state other than editing, such as
    // a drag, because the switch fetches the page again under the cards.
    if (IsLoading() || CurrentState() != &EditState()) return;
    Ui().PlaySe(SeType::SYS_TOGGLE_ON);
    // Tapping the mode that is already on still plays the sound but fetches nothing.
    if (Deck().IsCraftMode() == isCraft) return;
    ShowCraftMode(isCraft);
    HideDetail();
    // The lock is set before the controller starts to fetch the page in the new mode.
    SetLoading(true);
    Deck().ChangeCraftMode(isCraft);
}

// Builds a separate deck from the cards now in the selection area, so the viewer shows edits that
// are not saved yet. The deck that was handed to the screen stays untouched.
DeckPtr DeckCardEditUI::CreateDeckData() const {
    auto const deck = std::make_shared<DeckData>(edit_.EditDeckFormat, DeckAttributeType::Invalid);
    deck->SetDeckClassID(Rules().classes.mainClass);
    deck->SetDeckSubClassID(Rules().classes.subClass);
    deck->SetDeckName(Deck().deck.DeckName);
    deck->SetCardIdList(std::make_shared<DeckData::CardIds>(SelectionAreaList().IdList()));
    if (_myRotationInfo) deck->MyRotationId = _myRotationInfo->Id;
    return deck;
}
void DeckCardEditUI::ShowDeckViewer() {
    if (IsLoading()) return;
    HideDetail();
    UICardList::Open(CreateDeckData(), UICardList::Viewer{.conventionDeckList = edit_.conventionDeckList});
}

// ---- automatic completion by the server
bool DeckCardEditUI::CanAutoCreateCrossoverDeck() const {
    // These limits leave enough room for the other class.
    constexpr int mainAndNeutralMax = 31, subAndNeutralMax = 16, neutralMax = 7;
    // Cards the format doesn't allow are left out before counting. A card that belongs to neither
    // chosen class counts as neutral.
    int main = 0, sub = 0, neutral = 0;
    for (int const id : FindAllAvailableCardInFormat(SelectionAreaList().IdList(), Rules())) {
        int const clan = int(Rules().Card(id)->Clan);
        (clan == Rules().classes.mainClass ? main : clan == Rules().classes.subClass ? sub : neutral)++;
    }
    // Neutral cards count towards each class's limit as well as their own. With 25 main, 10
    // second-class and 6 neutral cards the sums are 31, 6 and 16, so all three tests just pass; a
    // seventh neutral card makes the first sum 32 and the deck can't be kept.
    return main + neutral <= mainAndNeutralMax && neutral <= neutralMax && sub + neutral <= subAndNeutralMax;
}
void DeckCardEditUI::OnClickAutoDeckBtn() {
    if (IsLoading()) return;
    if (Data::IsMaintenance(NetworkDefine::AUTO_DECK_CREATE))
        return void(Ui().CreateConfirmationDialog(Text("Card_0266")));
    auto const ids = SelectionAreaList().IdList();
    // Decides whether the present cards must be dropped before the server completes the deck: in
    // Crossover when the split between the classes breaks the limits, in a custom rotation when at
    // least one card is not available in it. Other formats don't force this.
    bool const forceClear =
        edit_.EditDeckFormat == Format::Crossover ? !CanAutoCreateCrossoverDeck()
        : edit_.EditDeckFormat == Format::MyRotation
            ? std::ranges::any_of(ids, [this](int id) { return !Rules().IsAvailable(*Rules().Card(id)); })
            : false;
    // The texts for a forced clear are used only while the deck holds no more than DeckCardNumMax
    // cards; a larger deck gets the same question as one without a forced clear.
    std::string_view const text = !forceClear || int(ids.size()) > FormatBehavior().DeckCardNumMax() ? "Card_0092"
                                  : edit_.EditDeckFormat == Format::MyRotation ? "MyRotation_ID_07"
                                                                               : "Card_0294";
    Ui().OpenDialog({.title = Text("Dia_DeckEdit_010_Title"),
                     .text = Text(text),
                     .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                     .button1 = Text("Dia_DeckEdit_010_Button"),
                     .onPushButton1 = [self = Ref(this), forceClear] {
                         // The dialog may outlive the screen, so the reference is tested before
                         // use. forceClear is the value from when the question was asked.
                         if (!self) return;
                         self->HideDetail();
                         self->CreateAutoDeck(forceClear);
                     }});
}
// The flag is set before the request goes out, because Setup waits for it to become false when the
// editor opens with automatic completion. The label shows 0 until OnCreateAutoDeck counts again.
void DeckCardEditUI::CreateAutoDeck(bool forceClear) {
    isCreatingAuto_ = _isDisableTouchWhileLoading = true;
    SetLoading(true);
    costCurve->Refresh();
    labelDeckCardNum->text = "0";
    Deck().CreateAutoDeck(forceClear);
}
// Ends what CreateAutoDeck started, on success and on failure alike. On success the controller
// calls it once the new cards are loaded; on failure no cards were loaded, so the loading lock has
// to be released here.
void DeckCardEditUI::OnCreateAutoDeck(bool isBuilt) {
    isCreatingAuto_ = _isDisableTouchWhileLoading = false;
    SetLoading(false);
    EditState().RefreshSelectionArea(true);
    // Needed after a failure too: the deck is unchanged then, but its label was set to 0.
    CountDeckCardNum();
    if (!isBuilt) return;
    _hasChanged = true;
    Ui().OpenDialog({.title = Text("Dia_DeckEdit_011_Title"), .text = Text("Card_0082")});
}

// Replaces the whole deck. Loading ends in the OnCreateDeckCard handler added in onFirstStart,
// which also lets touches through again.
void DeckCardEditUI::SetAllDeckCards(std::vector<int> ids) {
    if (IsLoading() || CurrentState() != &EditState()) return;
    HideDetail();
    _hasChanged = _isDisableTouchWhileLoading = true;
    SetLoading(true);
    constexpr float latest = 0.55f;
    Deck().LoadDeckCard(std::move(ids), true, latest);
}

// ---- saving and leaving
void DeckCardEditUI::SaveDeck() {
    if (IsLoading()) return;
    HideDetail();
    // The answer can arrive after the screen is gone; then nothing more happens here.
    Deck().SaveDeck(_needsClearSkin, [self = Ref(this)](bool isUsable, const AchievedInfo& achieved) {
        if (self) self->OnSaved(isUsable, achieved);
    });
}

// Texts of the questions asked while a battle is waiting for the deck.
struct RetryRow {
    // The battle that the texts belong to; RetryTexts searches the rows by it.
    DataMgr::BattleType type;
    // The first is used when the player leaves an unchanged deck, the second once a changed one
    // has been saved.
    std::string_view asking, afterSaving;
};
// A mock battle is tested first, so its texts win whatever kind of battle is set. A kind without a
// row gets the texts of the first row, FreeBattle.
static RetryRow RetryTexts() {
    using enum battle::BattleType;
    static constexpr RetryRow rows[] = {
        {FreeBattle, "Card_0238", "Card_0242"}, {RankBattle, "Card_0239", "Card_0243"},
        {Story, "Card_0236", "Card_0240"},      {Practice, "Card_0237", "Card_0241"},
        {Quest, "Card_0250", "Card_0249"},      {BossRushQuest, "Card_0250", "Card_0249"}};
    auto const& next = GameMgr::GetIns()->GetDataMgr().Next;
    if (next.IsMockBattle) return {Quest, "Quest_0028", "Quest_0027"};
    auto const row = std::ranges::find(rows, next.Kind, &RetryRow::type);
    return row == std::end(rows) ? rows[0] : *row;
}

// Shows the rewards for saving first.
static void ShowRewards(const std::vector<ReceivedReward>& received, std::function<void()> next) {
    // Without rewards no dialog is made and the next step runs at once; otherwise it waits until
    // the dialog closes. Either way it is started from one place only.
    auto* const dialog =
        received.empty() ? nullptr : RewardBase::CreateDialog(Text("Story_0029"), RewardsToShow(received));
    if (!dialog) return next();
    dialog->OnClose.Add(std::move(next));
}
// Clears the change flag first, so that the scene change that follows doesn't ask about saving
// again.
void DeckCardEditUI::OnSaved(bool isUsable, const AchievedInfo& achieved) {
    _hasChanged = false;
    // The destination sits in a shared holder because the battle button below may still replace it
    // after the closing handler has been built. List and scene are captured as values, so leaving
    // doesn't depend on this screen.
    auto const next =
        std::make_shared<std::function<void()>>([list = edit_.List(), back = FormatBehavior().DeckEditBackScene()] {
            if (back == ViewScene::DeckList)
                ChangeSceneToDeckList(list.Format, list.ConventionInfo);
            else
                Ui().ChangeViewScene(back);
        });
    // Reads the holder only when the dialog closes, so it takes the destination valid at that
    // moment. This relies on the button's handler running before onClose.
    auto const finish = [rewards = achieved.rewards, next] { ShowRewards(rewards, *next); };
    // Without a waiting battle, or with a deck that can't be used, there is nothing to choose: a
    // short notice closes by itself and the default destination follows.
    if (!edit_.BattleRetry || !isUsable)
        return CloseSoon(
            Ui().OpenDialog({.title = Text("Dia_DeckEdit_007_Title"), .text = Text("Card_0019"), .onClose = finish}));
    // Only button 1 changes the destination. Button 2 leaves the holder as it is, so closing then
    // leads to the default scene.
    Ui().OpenDialog({.title = Text("Card_0246"),
                     .text = Text(RetryTexts().afterSaving),
                     .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                     .button1 = Text("Card_0247"),
                     .button2 = Text("Card_0248"),
                     .onPushButton1 =
                         [self = Ref(this), next] {
                             *next = [self] {
                                 if (self) self->ChangeSceneToBattle();
                             };
                         },
                     .onClose = finish});
}

// ---- continuing to the battle
void DeckCardEditUI::ChangeSceneToBattle() {
    // Asks the server for the decks again, so that the battle gets the deck as it is stored there
    // and not the copy this screen was opened with. If the request fails or the deck is not in the
    // answer, the deck list opens instead.
    auto const info = DeckInfoTask(Format::All);
    auto const toList = [format = edit_.EditDeckFormat] { ChangeSceneToDeckList(format); };
    AskServer(
        info,
        [answer = &info->answer, id = edit_.CurrentDeckId, format = edit_.EditDeckFormat, retry = edit_.BattleRetry,
         toList] {
            auto const deck = answer->GetDeckByAttribute(DeckAttributeType::CustomDeck, id, format);
            if (deck)
                retry(deck);
            else
                toList();
        },
        toList);
}
// Declining and closing without a choice both carry on with leaving, which is why the handler is
// given twice. Only button 1 goes to the battle.
void DeckCardEditUI::AskForBattleRetry(std::function<void()> onCloseDialog) {
    Ui().OpenDialog({.title = Text("Card_0246"),
                     .text = Text(RetryTexts().asking),
                     .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                     .button1 = Text("Card_0247"),
                     .button2 = Text("Card_0248"),
                     .onPushButton1 =
                         [self = Ref(this)] {
                             if (self) self->ChangeSceneToBattle();
                         },
                     .onPushButton2 = onCloseDialog,
                     .onCloseWithoutSelect = onCloseDialog});
}
// Only button 2 carries on with leaving. Button 1 saves, and OnSaved then picks the next scene; no
// handler is set for closing without a choice, so the player stays in the editor.
void DeckCardEditUI::AskForSave(std::function<void()> onCloseDialog) {
    Ui().OpenDialog({.title = Text("Dia_DeckEdit_012_Title"),
                     .text = Text("Card_0087"),
                     .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                     .button1 = Text("Dia_DeckEdit_012_Button"),
                     .button2 = Text("Dia_DeckEdit_012_Button_2"),
                     .onPushButton1 =
                         [self = Ref(this)] {
                             if (self) self->SaveDeck();
                         },
                     .onPushButton2 = std::move(onCloseDialog)});
}
// Returns false when leaving must wait for an answer; backupExec then does the leaving later. The
// base class is asked first and can hold the player back by itself.
bool DeckCardEditUI::IsGetOutOfScene(std::function<void()> backupExec) {
    if (!CardSelectListUIBase::IsGetOutOfScene(backupExec)) return false;
    // A deck that was emptied is not offered for saving.
    if (_hasChanged && SelectionAreaList().CountSum() > 0) return AskForSave(std::move(backupExec)), false;
    // The battle question comes up only for an unchanged, usable deck, because a changed one meets
    // it in OnSaved after saving.
    if (!_hasChanged && edit_.BattleRetry && edit_.CurrentDeckData->IsUsable(false))
        return AskForBattleRetry(std::move(backupExec)), false;
    return true;
}
}  // namespace quivel

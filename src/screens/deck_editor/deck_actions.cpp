// What the editor's buttons do: the cards that can be made, the deck at a glance, the server's help, saving and leaving.
#include <algorithm>

#include "game/ui/ui_manager.h"
#include "masterdata/network_define.h"
#include "net/requests/data.h"
#include "screens/cards/ui_card_list.h"
#include "screens/deck_editor/deck_card_edit_ui.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

void DeckCardEditUI::ShowCraftMode(bool isCraft) {
    craftOnBtn->SetNormalSprite(isCraft ? "btn_common_02_s_off" : "btn_common_01_s_off");
    craftOffBtn->SetNormalSprite(isCraft ? "btn_common_01_s_off" : "btn_common_02_s_off");
}
void DeckCardEditUI::ChangeCraftMode(bool isCraft) {
    if (IsLoading() || CurrentState() != &EditState()) return;
    Ui().PlaySe(SeType::SYS_TOGGLE_ON);
    if (Deck().IsCraftMode() == isCraft) return;
    ShowCraftMode(isCraft);
    HideDetail();
    SetLoading(true);
    Deck().ChangeCraftMode(isCraft);
}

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
    UICardList::Open(CreateDeckData());
}

// ---- the server fills it up
bool DeckCardEditUI::CanAutoCreateCrossoverDeck() const {
    constexpr int mainAndNeutralMax = 31, subAndNeutralMax = 16, neutralMax = 7;  // each leaves the other class its room
    int main = 0, sub = 0, neutral = 0;
    for (int const id : FindAllAvailableCardInFormat(SelectionAreaList().IdList(), Rules())) {
        int const clan = int(Rules().Card(id)->Clan);
        (clan == Rules().classes.mainClass ? main : clan == Rules().classes.subClass ? sub : neutral)++;
    }
    return main + neutral <= mainAndNeutralMax && neutral <= neutralMax && sub + neutral <= subAndNeutralMax;
}
void DeckCardEditUI::OnClickAutoDeckBtn() {
    if (IsLoading()) return;
    if (Data::IsMaintenance(NetworkDefine::AUTO_DECK_CREATE)) return void(Ui().CreateConfirmationDialog(Text("Card_0266")));
    auto const ids = SelectionAreaList().IdList();
    bool const forceClear = edit_.EditDeckFormat == Format::Crossover ? !CanAutoCreateCrossoverDeck()
                            : edit_.EditDeckFormat == Format::MyRotation
                                ? std::ranges::any_of(ids, [this](int id) { return !Rules().IsAvailable(*Rules().Card(id)); })
                                : false;
    std::string_view const text = !forceClear || int(ids.size()) > FormatBehavior().DeckCardNumMax() ? "Card_0092"
                                  : edit_.EditDeckFormat == Format::MyRotation                       ? "MyRotation_ID_07"
                                                                                                     : "Card_0294";
    Ui().OpenDialog({.title = Text("Dia_DeckEdit_010_Title"), .text = Text(text), .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                     .button1 = Text("Dia_DeckEdit_010_Button"), .onPushButton1 = [self = Ref(this), forceClear] {
                         if (!self) return;
                         self->HideDetail();
                         self->CreateAutoDeck(forceClear);
                     }});
}
void DeckCardEditUI::CreateAutoDeck(bool forceClear) {
    isCreatingAuto_ = _isDisableTouchWhileLoading = true;
    SetLoading(true);
    Deck().CreateAutoDeck(forceClear);
}
void DeckCardEditUI::OnCreateAutoDeck(bool isBuilt) {
    isCreatingAuto_ = _isDisableTouchWhileLoading = false;
    SetLoading(false);
    EditState().RefreshSelectionArea(true);
    if (!isBuilt) return;
    _hasChanged = true;
    Ui().OpenDialog({.title = Text("Dia_DeckEdit_011_Title"), .text = Text("Card_0082")});
}

// ---- saving and leaving
static void ToDeckList() {
    auto& ui = *UIManager::GetInstance();
    ui.ChangeViewScene(ViewScene::DeckList, {}, ui.GetLastSceneChangeParam(ViewScene::DeckList));
}
void DeckCardEditUI::SaveDeck() {
    if (IsLoading()) return;
    HideDetail();
    Deck().SaveDeck(_needsClearSkin, [self = Ref(this)](bool, const AchievedInfo& achieved) {
        if (self) self->OnSaved(achieved);
    });
}
void DeckCardEditUI::OnSaved(const AchievedInfo&) {
    _hasChanged = false;
    Ui().OpenDialog({.title = Text("Dia_DeckEdit_007_Title"), .text = Text("Card_0019"), .onClose = ToDeckList});
}
void DeckCardEditUI::AskForSave(std::function<void()> onCloseDialog) {
    Ui().OpenDialog({.title = Text("Dia_DeckEdit_012_Title"), .text = Text("Card_0087"), .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                     .button1 = Text("Dia_DeckEdit_012_Button"), .button2 = Text("Dia_DeckEdit_012_Button_2"),
                     .onPushButton1 = [self = Ref(this)] {
                         if (self) self->SaveDeck();
                     },
                     .onPushButton2 = std::move(onCloseDialog)});
}
bool DeckCardEditUI::IsGetOutOfScene(std::function<void()> backupExec) {
    if (!CardSelectListUIBase::IsGetOutOfScene(backupExec)) return false;
    if (!_hasChanged || SelectionAreaList().CountSum() == 0) return true;
    AskForSave(std::move(backupExec));
    return false;
}
}  // namespace quivel

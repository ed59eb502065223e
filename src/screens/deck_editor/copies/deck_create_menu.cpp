/*
 * Shows the menu for starting a new deck and carries the chosen source through to the editor.
 * Copies, deck codes and QR codes end in DeckEdit::SetDeckCopyParameter followed by ToEditor,
 * while an empty or automatic deck goes on to the caller's class choice. Deck codes and QR codes
 * are both turned into a DeckDataFromCode and share the checks in OnSuccessCodeDeckInfo. The
 * format and the event of the new deck are read from DeckEdit::Current(), so they must be set
 * before the menu opens.
 */
#include "screens/deck_editor/copies/deck_create_menu.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "engine/device/device.h"
#include "engine/text/unicode.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/decks/deck_edit.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/input_dialog.h"
#include "game/ui/ui_manager.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/network_define.h"
#include "net/engine/network_manager.h"
#include "net/requests/data.h"
#include "screens/deck_editor/copies/deck_copy_dialog.h"
#include "screens/deck_editor/copies/sub_class_select_dialog.h"
#include "screens/decks/deck_select.h"
#include "screens/decks/introduced/qr_camera.h"
#include "screens/shared/deck_create_menu.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

static std::shared_ptr<const IFormatBehavior> RulesOfNewDeck() {
    auto const& deck = DeckEdit::Current();
    return FormatBehaviorManager::Create(deck.EditDeckFormat, deck.conventionDeckList);
}
// Each deck of an event needs classes that none of the others uses.
static std::vector<int> TakenClasses() {
    // Outside an event the list is empty, so IsClassTaken lets each class pass.
    auto const& event = DeckEdit::Current().conventionDeckList;
    return event ? event->GetConventionDeckClassList() : std::vector<int>();
}
// The sub class only counts where the format uses one. With classes 3 and 5 taken, a deck of class
// 4 with sub class 5 is refused in a format with sub classes and accepted in others.
static bool IsClassTaken(int classId, int subClassId) {
    auto const taken = TakenClasses();
    return std::ranges::count(taken, classId) ||
           (RulesOfNewDeck()->UseSubClass() && std::ranges::count(taken, subClassId));
}
static void ToEditor() { UiHost::Get().ChangeViewScene(ViewScene::DeckCardEdit); }

void DeckCreateMenuUI::Fields(engine::Binder& b) {
    b("btnCreateNew", btnCreateNew), b("btnCopy", btnCopy), b("btnDeckCode", btnDeckCode),
        b("btnAutoDeck", btnAutoDeck), b("btnCamera", btnCamera), b("btnLibrary", btnLibrary);
    b("foilPreferred", _foilPreferred), b("isPrizePreferred", _isPrizePreferred);
}
void ShowDeckCreateMenu(std::function<void()> chooseClass) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("Card_0108"));
    dialog->SetButtonLayout(DialogButtonLayout::CloseBtn);
    auto& content = engine::MakeTemplate("UI/DeckList/DeckCreateMenu");
    content.SetActive(true);
    dialog->SetObj(content);
    content.SetLayer(dialog->gameObject().layer, true);
    content.GetComponent<DeckCreateMenuUI>()->Init(*dialog, std::move(chooseClass));
}

// ---- copying a deck
static void Copy(DeckPtr source, bool isCopySubClass) {
    std::shared_ptr<const MyRotationInfo> rotation;
    // A rotation is only looked up when a deck of another format is copied into MyRotation. It
    // stays null if the cards yield none, or if the deck already belongs to that format.
    if (DeckEdit::Current().EditDeckFormat == Format::MyRotation && source->Format != Format::MyRotation)
        if (auto const* const info = source->GetMyRotationInfoFromCardList())
            rotation = MyRotationAllInfo::Current().Get(info->Id);
    DeckEdit::SetDeckCopyParameter(std::move(source), false, isCopySubClass, DeckEdit::Current().conventionDeckList,
                                   std::move(rotation));
    ToEditor();
}
static void AskToCopy(DialogBase& list, const DeckPtr& deck) {
    // A sub class can be copied only if both formats use them: the new deck needs a place for it,
    // and the source needs to have one.
    bool const isTwo = RulesOfNewDeck()->UseSubClass(),
               isFromTwo = FormatBehaviorManager::GetDefaultBehaviour(deck->Format).UseSubClass();
    auto* const dialog = DeckCopyDialog::CreateDeckCopyDialog(*deck, isTwo && isFromTwo);
    if (!dialog) return;
    if (DeckEdit::Current().EditDeckFormat == Format::MyRotation && deck->Format != Format::MyRotation)
        dialog->InsideObject()->GetComponent<DeckCopyDialog>()->SetText(
            Text("MyRotation_ID_06", {engine::Label::Plain(deck->GetDeckName())}));
    dialog->onPushButton1.Set([deck, isTwo, isFromTwo, list = Ref(list)] {
        // The setting is read when the button is pressed, so a change stored while the dialog was
        // open counts. For a source without sub classes it is ignored.
        bool const isCopySubClass =
            isFromTwo && PlayerPrefsWrapper::GetBool(PlayerPrefsWrapper::IS_COPY_SUBCLASS_CARDS);
        if (list) list->CloseWithoutSelect();
        // A format without sub classes copies at once, and so does a deck whose sub class is kept.
        // Otherwise the player picks a sub class first, and the copy starts from that callback.
        if (!isTwo || isCopySubClass) return Copy(deck, isCopySubClass);
        SubClassSelectDialog::Create(deck->GetDeckClassID(), TakenClasses(), [deck](int classId) {
            auto const source = std::make_shared<DeckData>(deck->Clone());  // a copy keeps the original unchanged
            source->SetDeckSubClassID(classId);
            Copy(source, false);
        });
    });
}
// Greys out decks that the event doesn't allow, or whose class is already used.
static void ShowWhetherAllowed(DeckUI& plate) {
    using Reason = DeckData::UnusableReason;
    if (plate.ViewType() != DeckUI::eViewType::Normal) return;
    auto const& deck = *plate.Deck();
    auto const reason = deck.GetUnusableReason();
    bool const isTaken = IsClassTaken(deck.GetDeckClassID(), deck.GetDeckSubClassID());
    // Missing cards alone don't rule a deck out, but a taken class does, even if the deck is
    // otherwise usable.
    plate.SetSelectable((reason == Reason::None || reason == Reason::NonPossessionCard) && !isTaken);
    if (isTaken) plate.SetTextCenterLabe(Text("RoomBattle_0085"));
}
static void OpenDecksToCopy() {
    auto const task = DeckInfoTask(Format::All);
    UiHost::Get().Run(NetworkManager::Connect(task, [answer = &task->answer](auto) {
        auto decks = std::move(*answer);
        if (!RulesOfNewDeck()->UseSubClass()) decks.RemoveUseSubClassDeckList();
        // MyRotation decks can only be copied within MyRotation, whereas decks of other formats
        // can be copied into it.
        if (DeckEdit::Current().EditDeckFormat != Format::MyRotation) decks.RemoveFormat(Format::MyRotation);
        decks.ForceVisiblePreRotation(CardRules::Current().prerelease.has_value());
        DeckSelectUI::InitOptions options;
        if (DeckEdit::Current().conventionDeckList) options.OnUpdateDeckUICustomize = ShowWhetherAllowed;
        // The list opens at the format in which the player last chose a deck.
        DeckSelectUIDialog::Create(Text("Card_0109"), std::move(decks), Format::All,
                                   DeckSelectUIDialog::eFormatChangeUIType::UseOtherCategory, false, AskToCopy,
                                   std::move(options));
    }));
}

// ---- deck codes
static void Refuse(std::string_view title, std::string_view text) {
    UiHost::Get().OpenDialog({.size = DialogSize::M,
                              .title = Text(title),
                              .text = Text(text),
                              .isWrapText = true,
                              .tier = DialogTier::Question});
}
// The first check that fails shows its dialog and ends the import. The parameters of the editor
// are only set in the last step, so a refused deck leaves them as they were.
void DeckCreateMenuUI::OnSuccessCodeDeckInfo(DeckDataFromCode code, DeckCopyCodeType from) {
    bool const isCode = from == DeckCopyCodeType::DeckCode;
    auto const rules = RulesOfNewDeck();
    auto const format = DeckEdit::Current().EditDeckFormat;
    auto const master = CardMaster::GetInstance(rules->CardMasterId());
    // A card must exist in the card master of the new deck's format. If there is no such master,
    // no card counts as known.
    bool const isKnown = master && std::ranges::all_of(code.CardIds, [&](int id) { return master->CardExists(id); });
    // An empty list needs its own test, since all_of is true for it. A deck exactly at the card
    // limit is still accepted.
    if (!isKnown || code.CardIds.empty() || int(code.CardIds.size()) > rules->DeckSavableCardNumMax() ||
        !CardBasePrm::ClanTypeIsUseable(ClanType(code.ClanId)))
        return Refuse("Card_0196", "Card_0197");
    if (IsClassTaken(code.ClanId, code.SubClanId))
        return Refuse("ErrorHeader_10002", rules->UseSubClass() ? "Arena_0141" : "Arena_0067");
    // A sub class equal to the main class counts as none. Doing this before the next check lets
    // such a deck into a format without sub classes, and in a format with them the player is asked
    // to choose.
    if (code.SubClanId == code.ClanId) code.IsSubClanSet = false;
    if (code.IsSubClanSet && !rules->UseSubClass()) return Refuse("Card_0196", isCode ? "Card_0295" : "Card_0285");
    auto const& rotations = MyRotationAllInfo::Current();
    auto const rotation = code.MyRotationId ? rotations.Get(*code.MyRotationId) : nullptr;
    if (rotation && format != Format::MyRotation)
        return Refuse("Card_0196", isCode ? "MyRotation_ID_18" : "MyRotation_ID_17");

    auto const deck = std::make_shared<DeckData>(format, DeckAttributeType::Invalid);
    deck->SetDeckClassID(code.ClanId);
    deck->SetDeckSubClassID(code.IsSubClanSet ? code.SubClanId : int(ClanType::NONE));
    deck->SetDeckIsComplete(true);
    deck->SetCardIdList(std::make_shared<DeckData::CardIds>(std::move(code.CardIds)));
    // A rotation named by the code wins over one derived from the cards. Outside MyRotation
    // neither applies: a named one was refused above, and none is derived.
    if (rotation)
        deck->MyRotationId = rotation->Id;
    else if (auto const* const its = format == Format::MyRotation ? deck->GetMyRotationInfoFromCardList() : nullptr)
        deck->MyRotationId = its->Id;
    auto const open = [deck](bool isCopySubClass) {
        DeckEdit::SetDeckCopyParameter(deck, true, isCopySubClass, DeckEdit::Current().conventionDeckList);
        ToEditor();
    };
    // The editor opens only after a sub class is confirmed. Closing that dialog without a choice
    // drops the import.
    if (rules->UseSubClass() && !code.IsSubClanSet)
        return SubClassSelectDialog::Create(code.ClanId, TakenClasses(), [deck, open](int classId) {
            deck->SetDeckSubClassID(classId);
            open(false);
        });
    // By now the deck either has its sub class from the code or needs none, so it can go to the
    // editor as it is, once the notice starts to close.
    UiHost::Get().OpenDialog({.title = Text("Card_0142"),
                              .text = Text("Card_0115"),
                              .onCloseStart = [open] { open(true); },
                              .tier = DialogTier::Question});
}
static void AskForCode() {
    auto* const dialog = InputDialog::Create(UIManager::CHARALIMIT_INPUT_DECKCODE, UIManager::CHARALIMIT_FIX_DECKCODE,
                                             UIManager::KEYBOARD_DECKCODE);
    if (!dialog) return;
    dialog->SetTitleLabel(Text("Card_0111"));
    dialog->SetTier(DialogTier::Question);
    auto& input = *InputDialog::Of(*dialog);
    input.SetTopLabelText(Text("Card_0110"));
    input.SetBottomLabelText("");
    dialog->SetButtonDisable(true);
    if (auto* const field = dialog->InsideObject()->GetComponentInChildren<engine::TextInput>(true)) {
        field->validation = engine::TextInput::Validation::Alphanumeric;
        field->onChange.Add([dialog = Ref(*dialog), field = Ref(*field)] {
            // A code of three UTF-16 units keeps the button disabled, a fourth enables it, and
            // deleting that one disables it again.
            if (dialog && field)
                dialog->SetButtonDisable(int(engine::Utf16Length(field->Value())) <
                                         DeckCreateMenuUI::DECK_CODE_LENGTH_MIN);
        });
    }
    dialog->onPushButton1.Set([dialog = Ref(*dialog)] {
        auto const task = GetDeckDataFromCodeTask(dialog ? InputDialog::TextOf(*dialog) : "");
        task->SkipAllOndriResultCodeCheckErrorPopup();  // a mistyped code isn't a serious error
        UiHost::Get().Run(NetworkManager::Connect(
            task, [answer = &task->answer](auto) { DeckCreateMenuUI::OnSuccessCodeDeckInfo(*answer); }, {},
            [](int) { Refuse("Card_0196", "Card_Create_BadCode"); }, {.encrypt = false}));
    });
}

// ---- QR codes
// Another program selects the picture while the game continues. The deck is only taken if the player is still on the
// same screen and the deck is still empty.
static std::function<bool()> IsSameEmptyDeckOpen() {
    // Scene and deck are captured when the check is created, so this must happen before the
    // picture is chosen. Created later, it would compare the new state with itself.
    return [scene = UiHost::Get().GetCurrentScene(), place = DeckEdit::Current().CurrentDeckData] {
        return UiHost::Get().GetCurrentScene() == scene && DeckEdit::Current().CurrentDeckData == place &&
               place->IsNoCard();
    };
}
static QrCamera::Reader ReaderOfDecks() {
    return {RulesOfNewDeck()->CardMasterId(),
            [](DeckDataFromQRCode read) {
                DeckDataFromCode deck{.ClanId = read.classes.mainClass,
                                      .SubClanId = read.classes.subClass,
                                      .IsSubClanSet = read.classes.HasSubClass(),
                                      .CardIds = std::move(read.CardIds)};
                if (read.MyRotationInfo) deck.MyRotationId = read.MyRotationInfo->Id;
                DeckCreateMenuUI::OnSuccessCodeDeckInfo(std::move(deck), DeckCreateMenuUI::DeckCopyCodeType::QRCode);
            },
            [](const std::string& message) {
                UiHost::Get().OpenDialog(
                    {.size = DialogSize::M, .text = message, .isWrapText = true, .tier = DialogTier::Question});
            },
            IsSameEmptyDeckOpen()};
}
static void FailedToStartQRCamera() {
    UiHost::Get().OpenDialog(
        {.size = DialogSize::M, .text = Text("Card_0270"), .isWrapText = true, .tier = DialogTier::Question});
}

void DeckCreateMenuUI::Init(DialogBase& parentDialog, std::function<void()> chooseClass) {
    // Closes the menu before the action runs, so a dialog opened by the action doesn't stack on
    // the menu. The menu is held as a Ref, and the action runs even if it is gone.
    auto const wire = [dialog = Ref(parentDialog)](engine::Button& button, std::function<void()> action) {
        button.onClick.Set([dialog, action = std::move(action)] {
            UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
            if (dialog) dialog->CloseWithoutSelect();
            action();
        });
    };
    wire(*btnCreateNew, chooseClass);
    wire(*btnCopy, OpenDecksToCopy);
    wire(*btnDeckCode, AskForCode);
    wire(*btnAutoDeck, [chooseClass] {
        // Automatic creation uses the same class choice as an empty deck, so this parameter has to
        // be set beforehand. It is true outside events and false in them.
        DeckEdit::SetCreateAutoParameter(!DeckEdit::Current().conventionDeckList);
        chooseClass();
    });
    // The reader is built at the press, not here, so it captures the scene and deck of that
    // moment.
    wire(*btnCamera, [] { QrCamera::StartQRCamera(ReaderOfDecks(), FailedToStartQRCamera); });
    wire(*btnLibrary, [] { QrCamera::StartGetQRCodeFromImageFile(ReaderOfDecks()); });
    UIManager::SetObjectToGrey(btnLibrary->gameObject(), !engine::Device::Get().CanPickPicture());
    // If the feature is under maintenance, the menu stays open.
    for (auto const& [button, subject] :
         {std::pair(btnAutoDeck, NetworkDefine::AUTO_DECK_CREATE), std::pair(btnCamera, NetworkDefine::DECK_QR_CODE),
          std::pair(btnLibrary, NetworkDefine::DECK_QR_CODE)})
        if (Data::IsMaintenance(subject))
            button->onClick.Set([] {
                // This handler replaces the one wired above, so a press neither closes the menu
                // nor starts the feature.
                UiHost::Get().OpenDialog(
                    {.size = DialogSize::M, .text = Text("Card_0266"), .tier = DialogTier::Question});
            });
    // Events provide the cards, so there are no versions to prefer.
    if (!DeckEdit::Current().conventionDeckList) return SetUpPreferences(*_foilPreferred, *_isPrizePreferred);
    for (auto const& choice : {_foilPreferred, _isPrizePreferred}) choice->gameObject().SetActive(false);
}
}  // namespace quivel

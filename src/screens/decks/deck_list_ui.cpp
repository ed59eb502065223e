#include "screens/decks/deck_list_ui.h"

#include <algorithm>

#include "game/decks/deck_edit.h"
#include "game/decks/last_deck.h"
#include "game/dialog/dialog_base.h"
#include "game/formats/format_change_ui.h"
#include "game/ui/ui_manager.h"
#include "masterdata/cards/card_rules.h"
#include "net/ask_server.h"
#include "net/requests/decks/deck_tasks.h"
#include "screens/cards/ui_card_list.h"
#include "screens/decks/class_selection.h"
#include "screens/decks/confirm/deck_decision_ui.h"
#include "screens/decks/deck_detail_dialog.h"
#include "screens/decks/deck_list_menu.h"
#include "screens/decks/deck_select.h"
#include "screens/home/my_page_menu.h"
#include "screens/rows.h"
#include "screens/shared/common_background.h"
#include "screens/shared/deck_create_menu.h"
#include "screens/shared/home_places.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

void ChangeSceneToDeckList(Format format) {
    UiHost::Get().ChangeViewScene(ViewScene::DeckList, {}, DeckListUIParam{format});
}

class DeckListUI : public UIBase {
public:
    static constexpr int DECK_DETAIL_DIALOG_DEPTH = 100;
    bool IsUseCommonBackground() override { return true; }
    void Fields(engine::Binder& b) override {
        b("deckListMenu", _deckListMenu), b("tabs", tabs), b("noDeckText", noDeckText),
            b.Template("deckDetail", deckDetail);
    }
    void onFirstStart() override {
        if (auto const* param = Ui().GetSceneParam<DeckListUIParam>(ViewScene::DeckList)) format_ = param->Format;
        Ui().CreateTopBar(gameObject(), Title(), ViewScene::MyPage, true, HomePlaces::DeckMenu());
        using Category = FormatChangeUI::FormatCategory;
        FormatChangeUI::Create(
            *tabs, DeckSelectUIDialog::GetFormatCategoryByFormat(format_, false), Category::Invalid,
            [](Category chosen) { ChangeSceneToDeckList(DeckSelectUIDialog::GetFormatByFormatCategory(chosen)); });
        UIBase::onFirstStart();
    }
    void onOpen() override {
        UIBase::onOpen();
        MyPageMenu::SetEnableReloadCard();
        Load(
            [this] {
                DeckListMenuUI::Owner owner;
                owner.OnSelectDeck = [this](DeckPtr deck) { OnSelectDeck(std::move(deck)); };
                owner.OnLongPressMultiDeckDelete = [this](DeckPtr deck) {
                    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
                    ShowDeckViewer(std::move(deck));
                };
                owner.OnMultiDeckDelete = [this] { ReloadDeckList(); };
                owner.CreateDeckDeleteTask = [format = format_](std::vector<int> ids) -> TaskPtr {
                    return DeckDeleteTask(ids, format);
                };
                owner.CreateSaveDeckOrderTask = [format = format_](std::vector<int> ids) -> TaskPtr {
                    return DeckOrderTask(ids, format);
                };
                owner.isVisibleCreateNewButton = EditState() == eEditState::CanEdit;
                _deckListMenu->Initialize(&Group(), EditState(), std::move(owner),
                                          [this] { ready_ = StartRoutine(BeReady()); });
            },
            [] { Ui().ChangeViewScene(ViewScene::MyPage); });
    }

private:
    using eEditState = DeckListMenuUI::eEditState;
    // Decks for the time before a new set can no longer be used: he may look at them and throw them away.
    eEditState EditState() const {
        auto const& next = CardRules::Current().prerelease;
        bool const isOver = format_ == Format::PreRotation && next && !next->isPreRotation;
        return isOver ? eEditState::DeleteOnly : eEditState::CanEdit;
    }
    std::string_view TitleKey() const {
        switch (format_) {
            case Format::Rotation:
                return "Card_0001";
            case Format::Unlimited:
                return "Card_0187";
            case Format::PreRotation:
                return "Card_0233";
            case Format::MyRotation:
                return "Card_0297";
            case Format::Crossover:
                return "Card_0292";
            default:
                return "";
        }
    }
    std::string Title() const { return TitleKey().empty() ? "" : Text(TitleKey()); }
    static engine::Routine BeReady() {
        co_await CommonBackGround::Wait();
        Ui().OnReadyViewScene();
    }
    // A format without decks has an empty group: its list is shown as well.
    const DeckGroup& Group() {
        auto const& groups = DeckListUtility::DeckGroupDataBase();
        auto const own = std::ranges::find_if(groups, [this](auto& group) {
            return group.AttributeType == DeckAttributeType::CustomDeck && group.DeckFormat == format_;
        });
        group_ = own == groups.end() ? DeckGroup({}, format_, DeckAttributeType::CustomDeck) : *own;
        noDeckText->SetActive(std::ranges::all_of(group_.DeckDataList, [](auto& deck) { return deck->IsNoCard(); }));
        return group_;
    }
    void Load(std::function<void()> done, std::function<void()> givenUp = {}) {
        auto const task = DeckMyListTask(format_);
        AskServer(
            task,
            [this, self = Ref(this), done = std::move(done)] {
                if (!self) return;
                done();
            },
            std::move(givenUp));
    }
    void ReloadDeckList() {
        Load([this] { ShowAgain(); });
    }
    void ShowAgain() {
        _deckListMenu->UpdateDeckList(&Group());
        if (!_deckDetailDialog) return;
        auto const id = _deckDetailDialog->Deck()->GetDeckID();
        for (auto const& deck : group_.DeckDataList)
            if (deck->GetDeckID() == id) _deckDetailDialog->SetDeck(deck);
    }

    // ---- one deck
    void OnSelectDeck(DeckPtr deck) {
        if (!deck) return;
        if (deck->IsNoCard()) {
            DeckEdit::SetDeckEditParameter(std::move(deck), nullptr, true);
            return ShowDeckCreateMenu([format = format_] { ClassSelectionPageParam::Open(format); });
        }
        _deleteDefaultSelectDeck = _deckListMenu->GetDeckDataSamePage(deck);
        CreateDeckDetailDialog(std::move(deck));
    }
    void CreateDeckDetailDialog(DeckPtr deck) {
        auto* const dialog = Ui().CreateDialogClose();
        if (!dialog) return;
        auto& content = engine::Instantiate(*deckDetail);
        content.SetActive(true);
        auto& detail = *content.GetComponent<DeckDetailDialog>();
        _deckDetailDialog = detail;
        dialog->SetSize(DialogSize::M);
        dialog->SetPanelDepth(DECK_DETAIL_DIALOG_DEPTH);
        dialog->SetTitleLabel("");
        dialog->SetObj(content);
        content.SetLayer(dialog->gameObject().layer, true);
        dialog->SetButtonLayout(DialogButtonLayout::BlueBtn_RedBtn_GrayBtn);
        dialog->SetButtonText(Text("Card_0007"), Text("Card_0008"), Text("Card_0083"));
        detail.Initialize(deck, greeting_, [self = Ref(this)] {
            if (self) self->ShowAgain();
        });
        dialog->onPushButton1.Set([deck] {
            DeckEdit::SetDeckEditParameter(deck, nullptr, true);
            Ui().ChangeViewScene(ViewScene::DeckCardEdit);
        });
        if (deck->IsDefaultDeck() || EditState() != eEditState::CanEdit)
            UIManager::SetObjectToGrey(dialog->button1->gameObject(), true);
        if (deck->IsDefaultDeck()) UIManager::SetObjectToGrey(dialog->button2->gameObject(), true);
        dialog->onPushButton2.Set([self = Ref(this), deck] {
            if (self) self->AskToDelete(deck);
        });
        dialog->onPushButton3.Set([self = Ref(this), deck] {
            if (self) self->ShowDeckViewer(deck);
        });
    }
    void AskToDelete(DeckPtr deck) {
        Ui().OpenDialog({.title = Text("Dia_DeckEdit_001_Title"),
                         .text = Text("Card_0009"),
                         .layout = DialogButtonLayout::RedBtn_CancelBtn,
                         .button1 = Text("Card_0104"),
                         .onPushButton1 = [self = Ref(this), deck] {
                             if (self) self->DeleteDeck(*deck);
                         }});
    }
    void DeleteDeck(const DeckData& deck) {
        DeckUpdateTaskParam const gone{
            .deck_no = deck.GetDeckID(),
            .class_id = deck.GetDeckClassID(),
            .is_delete = DeckUpdateTaskParam::IS_DECK_DELETE_ON,
            .deck_format = format_,
            .rotation_id = format_ == Format::MyRotation ? std::optional(deck.MyRotationId) : std::nullopt};
        Ui().Run(NetworkManager::Connect(DeckUpdateTask(gone), [self = Ref(this)](auto&&...) {
            Ui().OpenDialog({.title = Text("Dia_DeckEdit_002_Title"), .text = Text("Card_0010")});
            if (!self) return;
            if (auto const& next = self->_deleteDefaultSelectDeck)
                LastDeck::SaveLastSelectDeck(*next);
            else
                LastDeck::ClearLastSelectDeck(self->format_);
            self->ReloadDeckList();
        }));
    }
    void ShowDeckViewer(DeckPtr deck) {
        _deckListMenu->EnableDrag = false;
        auto const back = [self = Ref(this)] {
            if (self) self->_deckListMenu->EnableDrag = true;
        };
        if (!UICardList::Open(std::move(deck), back)) back();
    }

    Ref<DeckListMenuUI> _deckListMenu;
    Ref<DeckDetailDialog> _deckDetailDialog;
    Ref<engine::GameObject> tabs, noDeckText, deckDetail;
    Format format_ = Format::Rotation;
    DeckGroup group_{{}, Format::Rotation, DeckAttributeType::CustomDeck};
    DeckPtr _deleteDefaultSelectDeck;
    std::shared_ptr<LeaderGreeting> greeting_ = std::make_shared<LeaderGreeting>();
    engine::RunningRoutine ready_;
};

const engine::ComponentType& ClassSelectionPageType();
const engine::ComponentType& ClassSelectionButtonType();

ScreenRows DeckRows() {
    using engine::TypeOf;
    return {.components = {{"ClassSelectionButton", &ClassSelectionButtonType()},
                           {"DeckDecisionUI", &TypeOf<DeckDecisionUI>()},
                           {"DeckDecisionVariant", &TypeOf<DeckDecisionVariant>()},
                           {"DeckDetailDialog", &TypeOf<DeckDetailDialog>()},
                           {"DeckListMenuUI", &TypeOf<DeckListMenuUI>()},
                           {"DeckSelectUI", &TypeOf<DeckSelectUI>()},
                           {"DeckSortDragDrop", &TypeOf<DeckSortDragDrop>()},
                           {"DeckUI", &TypeOf<DeckUI>()},
                           {"StageSelect", &TypeOf<StageSelect>()}},
            .templates = {{"UI/ClassSelectionPage", &ClassSelectionPageType()},
                          {"UI/DeckList", &TypeOf<DeckListUI>()},
                          {"UI/DeckList/DeckDecision", &TypeOf<DeckDecisionUI>()},
                          {"UI/DeckList/DeckDecisionColosseum", &TypeOf<DeckDecisionVariant>()},
                          {"UI/DeckList/DeckDecisionColosseumFinal", &TypeOf<DeckDecisionVariant>()},
                          {"UI/DeckList/DeckDecisionCompetition", &TypeOf<DeckDecisionVariant>()},
                          {"UI/DeckList/DeckDecisionQuestBossRush", &TypeOf<DeckDecisionVariant>()},
                          {"UI/DeckList/StageSelect", &TypeOf<StageSelect>()},
                          {"UI/DeckList/DeckSelectUI/DeckSelectUI", &TypeOf<DeckSelectUI>()}}};
}
}  // namespace quivel

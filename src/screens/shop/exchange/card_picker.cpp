/*
 * Shows cards in a tab for each class, as rows of plates with a button or a toggle. Open builds
 * the dialog and its tabs but no list, so the caller has to call Show next. Show stores the offers
 * and then refills the current list or switches to a class, and ShowClass creates the rows. The
 * scroll view's callbacks read cards_ and classId_ when they run, so new offers need no new
 * callbacks.
 */
#include "screens/shop/exchange/card_picker.h"

#include <algorithm>

#include "game/cardlists/card_list_template.h"
#include "game/decks/class_chara_prm.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/center_loading.h"
#include "screens/cards/card_detail.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
static constexpr float CARD_OBJECT_COLLIDER_SCALE = 0.9f;
// Must match the number of plates in the row's layout. With 3 plates, the last one in row 0 and
// the first one in row 1 would both show card 2.
static constexpr std::size_t CardsInRow = 2;

// The id must be in the default card master, because the result is dereferenced at once.
static const CardParameter& CardOf(int cardId) {
    return *CardMaster::GetInstance(CardMaster::CardMasterId::Default)->GetCardParameterFromId(cardId);
}

// ---- one card

static std::string HeldText(int cardId) {
    // The premium version of a card has the next id. With 2 normal, 1 spot and 1 premium card, the
    // total is 4, the second value is 2 followed by a tagged +1, and the third is 1.
    auto const& held = PlayerHoldings::Current();
    int const normal = held.GetPossessionCardNum(cardId, false), spot = held.SpotCardData.GetSpotCardNum(cardId),
              premium = held.GetPossessionCardNum(cardId + 1, false);
    auto const lent = spot > 0 ? "[fcd24a]+" + std::to_string(spot) + "[-]" : "";
    return Text("Shop_CardsHeld", {spot + normal + premium, std::to_string(normal) + lent, premium});
}
void CardPlate::Show(const CardOffer& offer, std::function<void()> openDetail) {
    // The card is made once and kept, since Show can run again on the same plate with another
    // offer.
    if (!card_) {
        card_ = CardListTemplate::Make(*cardRoot);
        card_->gameObject().SetLocalScale(engine::Vec3(1));
        card_->AddDepth(1);
    }
    card_->Show(CardOf(offer.cardId));
    card_->HideNum();
    card_->ShowName(false);  // the plate names it
    auto& touched = card_->AddColliderToFrame(CARD_OBJECT_COLLIDER_SCALE);
    touched.onClick.Set([openDetail = std::move(openDetail)](auto&) { openDetail(); });
    // The collider on the card catches the touch, so it has to pass drags on to the scroll view.
    touched.gameObject().NeedComponent<engine::DragScrollView>();
    if (offer.isLeftOut) card_->AttachGrayShader();
    leftOutMark->SetActive(offer.isLeftOut);

    nameLabel->text = offer.name;
    heldLabel->text = HeldText(offer.cardId);
    detailLabel->text = offer.detail;
    noteLabel->text = offer.note;

    takeButton->gameObject().name = "take" + std::to_string(offer.cardId);
    // An empty onTake must hide the button, because the handler below calls it without a check.
    takeButton->gameObject().SetActive(bool(offer.onTake));
    takeButton->onClick.Set([take = offer.onTake] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        take();
    });
    UIManager::SetObjectToGrey(takeButton->gameObject(), !offer.canBeTaken);

    leaveOutToggle->gameObject().name = "leaveOut" + std::to_string(offer.cardId);
    leaveOutToggle->gameObject().SetActive(bool(offer.onLeaveOut));
    leaveOutToggle->Set(offer.isLeftOut, false);
    // The handler compares with the offer as it was when shown. After a change from false to true,
    // a tap back to false would be ignored, so the caller has to call CardPicker::Show with new
    // offers.
    leaveOutToggle->onChange.Set([this, offer] {
        if (leaveOutToggle->Value() == offer.isLeftOut) return;  // the toggle reports its first state
        UiHost::Get().PlaySe(offer.isLeftOut ? SeType::SYS_TOGGLE_OFF : SeType::SYS_TOGGLE_ON);
        offer.onLeaveOut();
    });
    UIManager::SetObjectToGrey(leaveOutToggle->gameObject(), !offer.canBeLeftOut);
}
void CardPlate::Fields(engine::Binder& b) {
    b("cardRoot", cardRoot), b("leftOutMark", leftOutMark), b("nameLabel", nameLabel), b("heldLabel", heldLabel);
    b("detailLabel", detailLabel), b("noteLabel", noteLabel);
    b("takeButton", takeButton), b("leaveOutToggle", leaveOutToggle);
}

// ---- the dialog

CardPicker* CardPicker::Open(const std::string& title, const Options& options) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::XL);
    dialog->SetTitleLabel(title);
    dialog->SetButtonLayout(options.hasOkButton ? DialogButtonLayout::OkBtn : DialogButtonLayout::CloseBtn);
    auto& picker = FillDialog<CardPicker>(*dialog, "UI/layoutParts/Shop/CardPicker");
    dialog->AddVScrollBar(picker.list->ScrollView());
    picker.dialog_ = *dialog;
    // AddTabs reads firstClass, so the options must be set before it.
    picker.options_ = options;
    picker.AddTabs();
    return &picker;
}
void CardPicker::AddTabs() {
    for (int i = options_.firstClass; i < ClassLists; ++i) {
        auto& tab = tabs->AddTab(
                            [this, i] {
                                // A tap on the selected tab keeps the list and its scroll
                                // position. At first classId_ is -1, so the first selection
                                // passes.
                                if (i != classId_) ShowClass(i);
                            },
                            "btn_tab")
                        .gameObject();
        tab.name = "Class_" + std::to_string(i);
        tab.At("icon").GetComponent<engine::Sprite>()->spriteName = i ? ClassCharaPrm::GetIconSpriteName(i) : "star";
    }
    tabs->Reset(true);
}
void CardPicker::Show(CardsByClass<CardOffer> cards) {
    auto const ids = [](const std::vector<CardOffer>& offers, auto& others) {
        return std::ranges::equal(offers, others, {}, &CardOffer::cardId, &CardOffer::cardId);
    };
    // Has to run before cards_ is replaced, because Shown() still gives the old offers here. Just
    // the ids and their order count, so changed costs or notes lead to a refill.
    bool const isFirst = classId_ < 0, isSame = !isFirst && ids(Shown(), cards[std::size_t(classId_)]);
    cards_ = std::move(cards);
    for (int i = options_.firstClass; i < ClassLists; ++i)
        tabs->SetTabToGrayByIndex(i - options_.firstClass,
                                  !options_.areEmptyClassesShown && cards_[std::size_t(i)].empty());
    if (isSame) return list->FillAgain();
    if (!isFirst) return ShowClass(classId_);
    auto const first = std::ranges::find_if(cards_, [](auto& offers) { return !offers.empty(); });
    // Tab indexes start at firstClass. If that is 1 and class 3 is the first with cards, tab 2 is
    // selected. If no class has cards, or empty ones are allowed, it is tab 0.
    bool const isAny = !options_.areEmptyClassesShown && first != cards_.end();
    tabs->SelectTabByIndex(isAny ? int(first - cards_.begin()) - options_.firstClass : 0, true);
}
void CardPicker::ShowClass(int classId) {
    classId_ = classId;
    noCards->SetActive(Shown().empty());
    list->SetVisiable(false);
    if (Shown().empty()) return;
    loading_ = ShowCenterLoading();
    // The row count is rounded up: 5 cards give (5 + 2 - 1) / 2 = 3 rows. loading_ is held until
    // the last callback drops it.
    list->CreateScrollView(
        int((Shown().size() + CardsInRow - 1) / CardsInRow),
        [this](int row, engine::GameObject& plate) { FillRow(row, plate); }, [this](int row) { return FilesOf(row); },
        [this] { loading_ = nullptr; });
}
void CardPicker::FillRow(int row, engine::GameObject& object) {
    // true includes inactive plates, so that a plate hidden for a short row is found again when
    // the row is reused.
    auto const plates = object.GetComponentsInChildren<CardPlate>(true);
    for (std::size_t i = 0; i < plates.size(); ++i) {
        auto const at = std::size_t(row) * CardsInRow + i;
        plates[i]->gameObject().SetActive(at < Shown().size());
        if (at >= Shown().size()) continue;
        // Captures the id and not a reference into cards_, which Show replaces. The detail view
        // gets the ids of the whole class, collected at the moment of the tap.
        plates[i]->Show(Shown()[at], [this, id = Shown()[at].cardId] {
            std::vector<int> ids;
            for (auto const& offer : Shown()) ids.push_back(offer.cardId);
            CardDetailUI::Open({.cardIds = std::move(ids), .cardId = id});
        });
    }
}
std::vector<std::string> CardPicker::FilesOf(int row) const {
    std::vector<std::string> files;
    auto const first = std::size_t(row) * CardsInRow;
    // Stops at the end of the offers: with 5 cards, row 2 starts at 4 and names the files of one
    // card.
    for (auto i = first; i < std::min(first + CardsInRow, Shown().size()); ++i)
        CardListTemplate::AddFiles(CardOf(Shown()[i].cardId), files);
    return files;
}
void CardPicker::Fields(engine::Binder& b) {
    b("tabs", tabs), b("list", list), b("noCards", noCards), b("headLabel", headLabel), b("headButton", headButton);
}
}  // namespace quivel

/*
 * Turns the decks of a series into a scrolling list inside a dialog. Open turns away an empty list
 * before any dialog exists, then fills a new dialog with the list component and hands it the data.
 * The list first converts each entry to a deck object, and the scroll view then calls back with an
 * index to fill a plate. An entry and its deck are matched only by that index, so both lists must
 * keep the same order and length.
 */
#include "screens/rooms/draft/result_deck_list.h"

#include "game/ui/ui_host.h"
#include "game/widgets/simple_scroll_view.h"
#include "screens/arena/draft/draft.h"
#include "screens/cards/ui_card_list.h"
#include "screens/decks/deck_ui.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel::RoomMatch {
using engine::Ref;
namespace {
class RoomResultDeckListItem : public engine::Component {
public:
    void Show(int index, const DeckResultInfo& told, const DeckPtr& deck) {
        // The index counts from 0, so the first row shows 1.
        _noLabel->text = Text("RoomBattle_0130", {index + 1});
        _opponentClassLabel->text = Text("RoomBattle_0133", {DeckData::GetClassName(told.opponentClassId, {})});
        _resultWinObj->SetActive(told.isWin);
        _resultLoseObj->SetActive(!told.isWin);
        // The handler keeps its own DeckPtr, because a tap comes long after the arguments of this
        // call are gone.
        _deckUI->Initialize([deck](DeckUI&) {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            UICardList::Open(deck);
        });
        _deckUI->UpdateView({DeckUI::eViewType::Normal, deck}, true);
        _deckUI->HideWarning();
    }
    void Fields(engine::Binder& b) override {
        b("number", _noLabel), b("opponentClass", _opponentClassLabel), b("win", _resultWinObj);
        b("lose", _resultLoseObj), b("plate", _deckUI);
    }

private:
    Ref<engine::Label> _noLabel, _opponentClassLabel;
    Ref<engine::GameObject> _resultWinObj, _resultLoseObj;
    Ref<DeckUI> _deckUI;
};
class DeckList : public engine::Component {  // "UI/Rooms/ResultDecks"
public:
    void Show(DialogBase& dialog, RoomTwoPickMultiDeckInfo told, std::int64_t sleeveId) {
        std::vector<DeckPtr> decks;
        for (auto const& one : told) {
            TwoPickDeck drafted;
            drafted.classId = one.classId;
            drafted.cardIds = one.cardIds;
            // The entry is presented as a finished draft, so it goes through the same ToDeckData
            // conversion as a deck fresh from the draft.
            drafted.isSelectCompleted = true;
            auto const deck = ToDeckData(drafted, sleeveId);
            deck->SetSkinId(one.skinId);
            deck->SetDeckName(DeckData::GetClassName(one.classId, {}));
            decks.push_back(deck);
        }
        dialog.AddVScrollBar(_scrollView->ScrollView());
        // Both callbacks own what they read, since they must stay valid after Show returns. The
        // count comes from decks and not from told, which is moved into the first callback within
        // the same call.
        _scrollView->CreateScrollView(
            int(decks.size()),
            [told = std::move(told), decks](int i, engine::GameObject& plate) {
                plate.NeedComponent<RoomResultDeckListItem>().Show(i, told[std::size_t(i)], decks[std::size_t(i)]);
            },
            [decks](int i) { return DeckUI::FilesOf({decks[std::size_t(i)]}, false); });
    }
    void Fields(engine::Binder& b) override { b("list", _scrollView); }

private:
    Ref<SimpleScrollViewUI> _scrollView;
};
}  // namespace

DialogBase* RoomResultDeckListDialog::Open(RoomTwoPickMultiDeckInfo told, std::int64_t sleeveId) {
    // Null has two causes here: an empty list, for which no dialog is requested, and a host that
    // returns no dialog.
    auto* const dialog = told.empty() ? nullptr : UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("RoomBattle_0129"));
    dialog->SetButtonLayout(DialogButtonLayout::CloseBtn);
    FillDialog<DeckList>(*dialog, "UI/Rooms/ResultDecks").Show(*dialog, std::move(told), sleeveId);
    return dialog;
}
const engine::ComponentType& RoomResultDeckListItemType() { return engine::TypeOf<RoomResultDeckListItem>(); }
const engine::ComponentType& RoomResultDeckListType() { return engine::TypeOf<DeckList>(); }
}  // namespace quivel::RoomMatch

// The player selects several decks, one after another, each of another class. A second tap deselects a deck.
//     MultiDeckSelectDialog::Create(3, Format::Rotation, title, [](std::vector<DeckPtr> decks) { … });
#pragma once
#include "screens/decks/deck_select.h"

namespace quivel {
class MultiDeckSelectDialog : public std::enable_shared_from_this<MultiDeckSelectDialog> {
public:
    using OnDecide = std::function<void(std::vector<DeckPtr>)>;
    static void Create(int deckCount, Format, std::string deckListHeader, OnDecide);  // requests the player's decks
    static std::shared_ptr<MultiDeckSelectDialog> Open(int deckCount, DeckGroupListData, Format,
                                                       std::string_view deckListHeader, OnDecide,
                                                       bool canUseNonPossessionCard = false);
    DialogBase* List() const;  // null if it isn't open

    static bool IsSameDeck(const DeckData&, const DeckData&);
    int SearchDeckIndex(const DeckData&) const;  // index among the selected decks, or -1
    bool IsSelectedClass(const DeckData&) const;
    const std::vector<DeckPtr>& DeckList() const { return _deckList; }
    void OnSelectDeck(DialogBase& dialogDeckList, DeckPtr);

private:
    void OnUpDateDeckUICustomize(DeckUI&) const;
    void Confirm(DialogBase& dialogDeckList);
    void Redraw() const;
    int _deckCount = 1;
    bool canUseNonPossessionCard_ = false, isForGood_ = false;  // isForGood_: the choice is final
    std::vector<DeckPtr> _deckList;
    std::weak_ptr<DeckSelectUIDialog> _deckSelectDialog;  // it owns this object
    OnDecide onDecide_;
};
}  // namespace quivel

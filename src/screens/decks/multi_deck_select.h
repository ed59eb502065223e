// The player picks several decks, one after another, each of another class; a second tap takes one back.
//     MultiDeckSelectDialog::Create(3, Format::Rotation, title, [](std::vector<DeckPtr> inTheirOrder) { … });
#pragma once
#include "screens/decks/deck_select.h"

namespace quivel {
class MultiDeckSelectDialog : public std::enable_shared_from_this<MultiDeckSelectDialog> {
public:
    using OnDecide = std::function<void(std::vector<DeckPtr>)>;
    static void Create(int deckCount, Format, std::string deckListHeader, OnDecide);  // asks the server for his decks
    static std::shared_ptr<MultiDeckSelectDialog> Open(int deckCount, DeckGroupListData, Format,
                                                       std::string_view deckListHeader, OnDecide,
                                                       bool canUseNonPossessionCard = false);
    DialogBase* List() const;  // none: it isn't open

    static bool IsSameDeck(const DeckData&, const DeckData&);
    int SearchDeckIndex(const DeckData&) const;  // among those picked; -1: it isn't
    bool IsSelectedClass(const DeckData&) const;
    const std::vector<DeckPtr>& DeckList() const { return _deckList; }
    void OnSelectDeck(DialogBase& dialogDeckList, DeckPtr);

private:
    void OnUpDateDeckUICustomize(DeckUI&) const;
    void Confirm(DialogBase& dialogDeckList);
    void Redraw() const;
    int _deckCount = 1;
    bool canUseNonPossessionCard_ = false, isForGood_ = false;  // rooms let him choose again
    std::vector<DeckPtr> _deckList;
    std::weak_ptr<DeckSelectUIDialog> _deckSelectDialog;  // which keeps this
    OnDecide onDecide_;
};
}  // namespace quivel

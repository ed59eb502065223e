// Lists the missing cards of a deck and their cost, with a button to make them all. A tap opens a card's details, where
// single copies can be made.
#pragma once
#include "screens/cards/card_make.h"
#include "screens/cards/confirm_pager.h"

namespace quivel {
class DialogBase;

class ShortageView : public engine::Component {
public:
    using Ids = std::vector<int>;                                                // one entry per copy
    using Changed = std::function<void(const Ids& made, const Ids& liquefied)>;  // called after crafting
    static void Open(const Ids& copies, CardMaster::CardMasterId, Changed, std::function<void()> onClose = {});
    void Fields(engine::Binder&) override;

private:
    void Init(DialogBase& dialog, const Ids& copies, CardMaster::CardMasterId);
    void UpdateExplainText();
    std::int64_t CalculateTotalUseRedetherNum() const;
    void StartCreateShortageCard();
    void OnCardNumChange();  // called after copies of the card in the details were made or broken up
    void OnCloseDetail();

    engine::Ref<CardSelectListConfirmPagerView> _cardListView;
    engine::Ref<engine::Label> _labelExplain_1, _labelExplain_2, _labelBeforeRedetherNum, _labelAfterRedetherNum;
    engine::Ref<engine::Sprite> _iconExplainRedether;
    engine::Ref<DialogBase> _dialog;
    CardMake::Copies _dictCreateCardIdNum, inDeck_;  // the copies to make; all copies in the deck
    std::shared_ptr<CardMaster> master_;
    Changed changed_;
};
}  // namespace quivel

// The cards that a deck lacks, what they cost, and a button that makes them all. A tap on one shows it in full, and
// makes single copies.
#pragma once
#include "screens/cards/card_make.h"
#include "screens/cards/confirm_pager.h"

namespace quivel {
class DialogBase;

class ShortageView : public engine::Component {
public:
    using Ids = std::vector<int>;                                                // one for each copy
    using Changed = std::function<void(const Ids& made, const Ids& liquefied)>;  // what the player has now
    static void Open(const Ids& copies, CardMaster::CardMasterId, Changed);
    void Fields(engine::Binder&) override;

private:
    void Init(DialogBase& dialog, const Ids& copies, CardMaster::CardMasterId);
    void UpdateExplainText();
    std::int64_t CalculateTotalUseRedetherNum() const;
    void StartCreateShortageCard();
    void OnCardNumChange();  // the card that is shown in full was made, or broken up
    void OnCloseDetail();

    engine::Ref<CardSelectListConfirmPagerView> _cardListView;
    engine::Ref<engine::Label> _labelExplain_1, _labelExplain_2, _labelBeforeRedetherNum, _labelAfterRedetherNum;
    engine::Ref<engine::Sprite> _iconExplainRedether;
    engine::Ref<DialogBase> _dialog;
    CardMake::Copies _dictCreateCardIdNum, inDeck_;  // to be made; with those that he has
    std::shared_ptr<CardMaster> master_;
    Changed changed_;
};
}  // namespace quivel

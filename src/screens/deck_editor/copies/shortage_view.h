// The cards that a deck lacks, what they cost, and a button that makes them all. A tap on one shows it in full, and makes
// single copies.
#pragma once
#include "screens/cards/card_make.h"
#include "screens/cards/confirm_pager.h"

namespace quivel {
class DialogBase;

class ShortageView : public engine::Component {
public:
    // All copies that were made at once, or one more; he may also break some up, meanwhile.
    using Made = std::function<void(const std::vector<int>& made, const std::vector<int>& liquefied)>;
    static void Open(const std::vector<int>& copies, CardMaster::CardMasterId, Made onMade);
    void Fields(engine::Binder&) override;

private:
    void Init(DialogBase& dialog, const std::vector<int>& copies, CardMaster::CardMasterId);
    void UpdateExplainText();
    std::int64_t CalculateTotalUseRedetherNum() const;
    void StartCreateShortageCard();
    void OnCardNumChange();  // the card that is shown in full was made, or broken up
    void OnCloseDetail();

    engine::Ref<CardSelectListConfirmPagerView> _cardListView;
    engine::Ref<engine::Label> _labelExplain_1, _labelExplain_2, _labelBeforeRedetherNum, _labelAfterRedetherNum;
    engine::Ref<engine::Sprite> _iconExplainRedether;
    engine::Ref<DialogBase> _dialog;
    CardMake::Copies _dictCreateCardIdNum, held_;  // to be made; what he has of them
    std::shared_ptr<CardMaster> master_;
    Made _onCraftCardAllCallback;
};
}  // namespace quivel

// The screen to break up chosen cards: the collection is below, the selection above.
#pragma once
#include "screens/cards/card_make.h"
#include "screens/deck_editor/areas/card_select_list.h"

namespace quivel {
// Offers only cards that can be broken up: no favourites, and none without a value in ether.
class CardDestruct_CardBundleController : public CardBundleControllerBase {
public:
    static constexpr int DESTRUCT_CARD_KIND_NUM_MAX = 40;  // different cards in one selection
    using CardBundleControllerBase::CardBundleControllerBase;
    void Setup();  // loads the first page; IsReady is set when it is complete
    void OnDestructSelectCard() { InvalidateFilteredIdListCache(); }
    CardMake::Copies DictCardIdNum() const;  // the selection

    const std::vector<int>& GetFilteringIDList() override;
    int InsertToSelectionArea(CardObject& card) override;  // shows a dialog and returns -1 if the selection is full
    void UpdateCardInfo(CardObject&) override;

protected:
    void OnCreateSelectionEachCard(CardObject&) override;

private:
    std::vector<int> offered_;
};

class CardDestructUI : public CardSelectListUIBase {
public:
    bool IsUseCommonBackground() override { return true; }
    bool IsEnableSwipeAutoSameBasicCardAdd() const override { return false; }
    bool IsGetOutOfScene(std::function<void()> backupExec) override;
    void onFirstStart() override;
    int InsertToSelectionArea(CardObject& card) override;
    int RemoveFromSelectionArea(CardObject& card) override;
    void AccordCardInfo() override;
    void Fields(engine::Binder&) override;

private:
    CardDestruct_CardBundleController& Areas() const {
        return static_cast<CardDestruct_CardBundleController&>(CardSelectListUIBase::Areas());
    }
    static engine::Routine Setup(engine::Ref<CardDestructUI>);
    void UpdateAfterRedetherNum();
    void UpdateDestructBtn();
    void OnBtnPushDestruct();
    void OnDestructCard();

    engine::Ref<engine::Label> _redetherNum, _labelGetRedetherNum;
    engine::Ref<engine::Button> _destructButton, selectFilterButton, ownFilterButton;
    AssetGroup sleeveFile_;
    engine::RunningRoutine setup_;
};

// Shows the selected cards and their value, and asks for confirmation. destructed: called after the server has broken
// them up.
class CardSelectListConfirmPagerView;
class DestructCardConfirmView : public engine::Component {
public:
    static void Open(const CardMake::Copies& cards, const IFormatBehavior& rules, std::function<void()> destructed);
    void Fields(engine::Binder&) override;

private:
    engine::Ref<CardSelectListConfirmPagerView> _cardListView;
    engine::Ref<engine::Label> _labelExplain_1, _labelExplain_2, _labelBeforeRedetherNum, _labelAfterRedetherNum;
};
}  // namespace quivel

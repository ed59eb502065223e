// Cards are chosen to be broken up: the collection below, what goes above.
#pragma once
#include "screens/cards/card_make.h"
#include "screens/deck_editor/areas/card_select_list.h"

namespace quivel {
// Offers what can be broken up: no favourites, nothing that is worth no ether.
class CardDestruct_CardBundleController : public CardBundleControllerBase {
public:
    static constexpr int DESTRUCT_CARD_KIND_NUM_MAX = 40;  // different cards at once
    using CardBundleControllerBase::CardBundleControllerBase;
    void Setup();  // the first page; IsReady when it is there
    void OnDestructSelectCard() { InvalidateFilteredIdListCache(); }
    CardMake::Copies DictCardIdNum() const;  // what is chosen

    const std::vector<int>& GetFilteringIDList() override;
    int InsertToSelectionArea(CardObject& card) override;  // -1 with a dialog: there is no more room
    void UpdateCardInfo(CardObject&) override;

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
    engine::Ref<engine::GameObject> hint;  // while nothing is chosen
    engine::Ref<engine::Button> _destructButton, selectFilterButton, ownFilterButton;
    AssetGroup sleeveFile_;
    engine::RunningRoutine setup_;
};

// Shows what will go and what it brings. destructed: the server has done it.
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

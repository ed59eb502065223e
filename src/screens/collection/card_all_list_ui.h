// The collection: sixteen cards on a page, with a filter and a search. One tab shows the player's cards, the other all
// that can be made. A tap opens a card in detail, and from there the player can swipe to the others.
#pragma once
#include "engine/ui/text_input.h"
#include "game/cardlists/positioning.h"
#include "game/ui/ui_base.h"
#include "game/widgets/page_flick.h"
#include "screens/cards/card_bundle.h"
#include "screens/cards/card_detail.h"
#include "screens/cards/filter/filter_controller.h"

namespace quivel {
class CardAllListUI : public UIBase {
public:
    enum class SlideType { PREVIOUS = -1, NONE, NEXT };
    static constexpr int CardNumPerPage = 16;
    // Opens the screen at the crafting tab: {.BeforeOpening = CardAllListUI::StartWithCraft}
    static void StartWithCraft(engine::GameObject& o) { o.GetComponent<CardAllListUI>()->StartWithCraftTab = true; }

    bool IsUseCommonBackground() override { return true; }
    bool IsGetOutOfScene(std::function<void()> backupExec) override;
    void onFirstStart() override;
    void onOpen() override;
    void onClose() override;
    void onMove() override;
    void Fields(engine::Binder&) override;

private:
    static engine::Routine WaitForSetup(engine::Ref<CardAllListUI>);
    void CreateCardBundle();
    void OnCreateEachCard(CardObject&);

    // ---- the list and its pages
    const std::vector<int>& GetFilteringIDList() const { return _filteringIdList; }
    void UpdateCardIdList(int page);  // applies the filter to the player's current cards
    std::vector<int> GetLoadCardIdList(int page) const;
    int FindCurrentPage() const;  // the first page with a card that is visible now
    void FetchCards();
    void LoadCards(std::function<void()> onFinish = {});
    void OnCreateSleeve();
    void OnCreateCard();
    void UpdateCardNum();
    void UpdateCardNum(CardObject&);
    void SetLoading(bool isLoading);

    // ---- input
    void ChangePage(SlideType way);
    static engine::Routine Slide(engine::Ref<CardAllListUI>, SlideType way);
    void Flick(float way);
    void SearchApply(const std::string& word);
    void OpenFilter();
    void SwitchFilter();
    void ShowTab();
    void GotoTab(bool isCraft);
    void ShowDetail(int cardId);
    void FollowDetail(int cardId);  // shows the page of that card behind its details
    void OnCloseDetail();
    void UpdateRedEther();

    engine::Ref<engine::GameObject> gridRoot, _hideFilter, CardBg;
    engine::Ref<engine::Button> BtnNextPage, BtnPrevPage, CardSortingButton, BtnCardList, BtnCardCraft, BtnSellAll,
        _searchCancelButton;
    engine::Ref<engine::Label> PageLabel, RedEtherLabel, NoCardLabel;
    engine::Ref<engine::TextInput> _searchInput;
    engine::Ref<CardSelectListUI_Positioning> AllCardGrid;
    engine::Ref<FilterController> _filter;  // null if the template is missing
    engine::Ref<CardDetailUI> CardDetail;

    std::shared_ptr<const IFormatBehavior> _formatBehavior = FormatBehaviorManager::Create(Format::Max);
    std::unique_ptr<CardCreator> creator_;
    std::unique_ptr<CachingCardBundle> Cards;
    AssetGroup sleeveFile_;
    std::vector<int> _filteringIdList, _listNewCardDisplayedIds;
    std::string _lastFilterWord;
    int PageIndex = 0, MaxPageIndex = 0;
    PageFlick flick_;
    engine::RunningRoutine setup_, slide_;
    SlideType m_SlideType = SlideType::NONE;
    bool isSetup = true, isLoading = false, isIndicatorOpen = false, IsCraft = false, StartWithCraftTab = false;
    bool isSearchWaiting_ = false;  // until the loading page is complete
};
}  // namespace quivel

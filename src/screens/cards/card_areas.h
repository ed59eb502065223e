// The two areas of a card screen: above, the chosen cards (a deck, or cards to break up); below, a page of the
// collection. Single copies move between them.
#pragma once
#include "screens/cards/card_bundle.h"
#include "screens/cards/filter/filter_controller.h"

namespace quivel {
class CardBundleControllerBase {
public:
    static constexpr int CARD_PER_PAGE = 8;
    struct Options {
        std::shared_ptr<const IFormatBehavior> rules;
        bool isIncludingSpotCard = false, isSelectableSpotCard = false, isHideZeroSpotCardNum = false,
             canUseNonPossessionCard = false;
        float selectionScale = 1, pageScale = 1;
    };
    CardBundleControllerBase(engine::GameObject& parentSelection, engine::GameObject& parentPage, Options);
    virtual ~CardBundleControllerBase() = default;

    // Called when a page shows its card backs, and then when it shows its faces. Also called if the page doesn't exist.
    engine::Event<void()> OnCreatePagingSleeve, OnCreatePagingCard;
    engine::Event<void(CardObject&)> OnClickSelectionAreaCard, OnClickPagingCard, OnPressSelectionAreaCard,
        OnPressPagingCard;
    engine::Event<void(CardObject&, engine::Vec2 way)> OnDragPagingCard;
    engine::Event<void(CardObject&)> OnDragOverPagingCard;
    engine::Event<void(float)> OnScrollPagingCard;

    FilteringCardBundle& SelectionAreaList() const { return *selection_; }
    CachingCardBundle& PagingList() const { return *paging_; }
    const IFormatBehavior& FormatBehavior() const { return *options_.rules; }
    bool CanUseNonPossessionCard() const { return options_.canUseNonPossessionCard; }
    bool IsReady = false;  // from then on, new cards turn face up
    int CurrentPage = 0, MaxPage = 0;

    void Tick() { creator_->Tick(); }
    void Destroy();
    void SetSleeve(engine::Texture*);
    void DisableNewFlagDisplayedCards();  // marks the cards on this page as seen

    // ---- the collection
    FilterParameter filter;
    bool IsCraftMode() const { return _isCraftMode; }
    // In craft mode, the collection also shows cards that the player doesn't own.
    void SetCraftMode(bool isCraft) { _isCraftMode = isCraft, filter.Own = !isCraft; }
    bool LoadPagingCard(int page, bool isDestroyImmediate);
    bool FetchPagingCard() { return LoadPagingCard(FindCurrentPage(), false); }
    int FindCurrentPage();  // the first page with a card that is visible now
    virtual const std::vector<int>& GetFilteringIDList();
    void InvalidateFilteredIdListCache() { _filteredAllCardIdListCache.Clear(); }
    void UpdateMyRotationInfo(std::shared_ptr<const quivel::MyRotationInfo> info, MyRotationFilterType type);

    // ---- moving copies; they return the card's new index, or -1 if it isn't visible there
    virtual int InsertToSelectionArea(CardObject& card);
    virtual int RemoveFromSelectionArea(CardObject& card);
    void RemoveFromSelectionAreaWithCount(CardObject& card, int count);

    // ---- counting copies
    int GetHaveNum(int cardId) const { return FormatBehavior().GetPossessionCardNum(cardId, true); }
    virtual int GetSelectableCardNum(int cardId) const;
    int CountCardNumInSelectionArea(int cardId, bool isStrictSameCard) const;
    void UpdatePagingCardInfoAll();
    virtual void UpdateCardInfo(CardObject&) {}
    void OnCreateCard(int cardId);  // call this after the player has made a card
    void AccordCardInfo();          // call this after the player's cards have changed
    virtual void AccordCardInfoInSelectionArea();
    virtual void AccordCardInfoInPagingList();

protected:
    virtual void OnCreateSelectionEachCard(CardObject&);
    void OnCreatePagingEachCard(CardObject&);
    const CardParameter* Card(int cardId) const;
    std::shared_ptr<const quivel::MyRotationInfo> MyRotationInfo;
    quivel::MyRotationFilterType MyRotationFilterType = quivel::MyRotationFilterType::None;

private:
    void Remember(const CardObject&);
    Options options_;
    std::unique_ptr<CardCreator> creator_;
    std::unique_ptr<FilteringCardBundle> selection_;
    std::unique_ptr<CachingCardBundle> paging_;
    engine::Ref<engine::GameObject> selectionParent_;
    bool _isCraftMode = false;
    FilteredCards _filteredAllCardIdListCache;
    std::vector<int> _listNewCardDisplayedIds;
};
}  // namespace quivel

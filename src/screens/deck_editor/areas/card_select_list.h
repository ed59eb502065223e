// The base of screens that move cards between a paged collection and a selection: the deck editor, and the screen to
// break up cards. A short press shows a card's details. A long press or a vertical move starts a drag.
#pragma once
#include "engine/ui/text_input.h"
#include "game/cardlists/positioning.h"
#include "game/widgets/page_flick.h"
#include "screens/cards/card_areas.h"
#include "screens/cards/simple_card_detail.h"
#include "screens/deck_editor/areas/cadence_scene.h"

namespace quivel {
class CardSelectListUIBase;

// The normal state: the player browses the cards.
class CardSelectListUI_State_Edit : public CadenceStateBase {
public:
    static constexpr float PRESS_TIME_TO_DRAGMODE = 0.5f, PRESS_POINT_DIST_TO_DRAGMODE = 35, PAGING_OFFSET = 1400,
                           PAGING_SPEED = 0.4f;
    void Setup(CardSelectListUIBase& scene);
    void onOpen() override;
    void onClose() override;
    void onMove() override;

    void RefreshSelectionArea(bool isImmediate);
    void RefreshPage(bool isImmediate);
    // Moves the old page out in this direction, followed by the new one.
    void Slide(int direction, std::function<void()> onMoved);
    void Fit(int idx);  // scrolls the selection so that it starts with this card, if enough cards follow
    void Fit();         // scrolls to the nearest position at which a whole card comes first
    void CenterOn(int idx);
    void Reveal(int idx);  // moves this card away from the row's ends, where it would be cut off when it grows
    void ResetScroll();
    void Press(CardObject& card, bool isChosen);
    void Fields(engine::Binder&) override;
    float selectionScale = 1, pageScale = 1;  // of the cards

private:
    void HoldStill();  // a row that fits on the screen can't be scrolled
    int FirstVisible() const;
    void ShowMore();
    static engine::Routine SlidePage(engine::Ref<CardSelectListUI_State_Edit> state, int direction,
                                     std::function<void()> onMoved);
    engine::Ref<CardSelectListUIBase> m_scene;
    engine::Ref<CardSelectListUI_Positioning> _selectionAreaCardPositioning, _pagingAreaCardPositioning;
    engine::Ref<CardObject> _pressObj;
    float selectionSpacing = 0, pageSpacing = 0;  // from one card's middle to the next one's
    engine::Vec3 rowHome_{0}, pageHome_{0};
    engine::Vec2 _pressPoint{0};
    float _pressTime = 0;
    bool isChosen_ = false;
    engine::RunningRoutine slide_;
};

// The player drags a card.
class CardSelectListUI_State_CardDrag : public CadenceStateBase {
public:
    enum class Mode { OutToIn, InToOut };  // In: the selection; Out: the collection
    enum class Area { InSelectionArea, OutSelectionArea, NoSelectionArea, SameCardArea };
    void Setup(CardSelectListUIBase& scene);
    // Returns the card to drag, which may be another copy than the touched one. Null if it can't be moved.
    CardObject* TryGetCard(CardObject& touched, Mode);
    void Grab(CardObject& card, Mode, bool immediately);
    void DestroyDragCard();
    bool IsDraggableMaintenance = false;
    std::function<void(int cardId)> AddCardForSameCardSwipe;  // adds another version if this one is used up

    void onOpen() override;
    bool onCloseRequest(CadenceStateBase* next, bool isBusy) override;
    void onFinishCloseAnim() override;
    void onMove() override;
    void Fields(engine::Binder&) override;

private:
    Area CursorArea() const;
    bool IsAddable(int cardId) const;
    void FollowPointer();
    void Drop(Area);
    void PutBack();
    void Add();
    void Land(CardObject* card);
    engine::Ref<CardSelectListUIBase> m_scene;
    engine::Ref<engine::GameObject> parentClone_Grab, insertInfo, removeInfo;
    engine::Ref<engine::Widget> darkMask_Grab;
    engine::Ref<engine::BoxCollider> colliderSelectionArea, sameCardAddCollider, colliderPagingArea;
    engine::Ref<CardObject> m_grabCardData;
    engine::Ref<CardListTemplate> copy_;
    Mode EditMode = Mode::InToOut;
    bool ImmediateMove = false;
};

class CardSelectListUIBase : public CadenceSceneBase {
public:
    static constexpr int CARD_PER_PAGE_IN_SELECTION_AREA = 10;
    CardBundleControllerBase& Areas() const { return *_cardBundle; }
    FilteringCardBundle& SelectionAreaList() const { return _cardBundle->SelectionAreaList(); }
    CachingCardBundle& PagingList() const { return _cardBundle->PagingList(); }
    const IFormatBehavior& FormatBehavior() const { return *_formatBehavior; }

    // ---- which cards can be added
    virtual bool IsEnableSwipeAutoSameBasicCardAdd() const = 0;  // another version can take the card's place
    virtual int GetSameKindNumMaxInFormat(int cardId) const;
    virtual bool IsOffered(int) const { return true; }  // whether the collection shows this card
    bool IsMaxCardNumInSelectionArea(int cardId) const;
    bool IsExistCardCardPool(int cardId) const;  // a copy is left in the collection
    bool IsRemainingAddableCardToSelectionArea(int cardId) const;
    int IsAddableByBaseCardId(int cardId) const;  // id of the version to add for this card; 0 if there is none
    static bool IsSelectableNonPossessionCard(const CardParameter&);  // decks may contain it without owning it

    virtual int InsertToSelectionArea(CardObject& card);
    virtual int RemoveFromSelectionArea(CardObject& card);

    // ---- pages
    void NextPage() { TurnPage(1); }
    void PrevPage() { TurnPage(-1); }
    void RequestChangePage(float way);  // turns at most one page per touch
    void FetchPagingCard();
    void SearchApplyOwn(const std::string& word);

    void SetLoading(bool isLoading);
    bool IsLoading() const { return _isLoading || slideType_ != 0; }
    bool IsDetailVisible() const { return _simpleDetail && _simpleDetail->IsVisible(); }
    void HideDetail();
    void OnClickCard(CardObject& card, bool isSelectionArea);
    virtual void AccordCardInfo();  // call this after the player's cards have changed
    void ShowHint() const;          // if no card of the selection is visible, a sign tells why

    bool IsGetOutOfScene(std::function<void()> backupExec) override;
    void onFirstStart() override;
    void onOpen() override;
    void onClose() override;
    void onMove() override;
    void Fields(engine::Binder&) override;

    // ---- parts for the screen's states
    CardSelectListUI_State_Edit& EditState() const { return *stateEdit; }
    CardSelectListUI_State_CardDrag& DragState() const { return *stateCardDrag; }
    engine::Ref<engine::ScrollView> scrollView;
    engine::Ref<engine::GameObject> parentSelectionObj, parentPagingObj;

protected:
    void SetAreas(std::unique_ptr<CardBundleControllerBase>);  // the screen must call this once
    virtual void OnFinishFadeIn();
    virtual void OnCreatePagingSleeve();
    virtual void OnLiquefy(int cardId);
    virtual void OnValidateSelectionAreaFilter();
    virtual void OnValidatePagingFilter();
    void ShowFilterMenu(FilterController& filter, std::string title);
    std::shared_ptr<const IFormatBehavior> _formatBehavior;
    std::shared_ptr<const quivel::MyRotationInfo> _myRotationInfo;
    engine::Ref<FilterController> _selectCardFilter, _pagingFilter;  // null if the template is missing
    engine::Ref<SimpleCardDetail> _simpleDetail;                     // null if the template is missing
    bool IsSetup = false;  // the screen is still covered, so it needs no indicator
    bool _isDisableTouchWhileLoading = false, _enableSelectSameKindCardNum = true, _isSelectableSpotCard = false;
    bool IsShowCardDetailCraftPanel = true;
    int slideType_ = 0;  // 1: to the next page, -1: to the previous one
    engine::Ref<engine::GameObject> hint;
    engine::Ref<engine::TextInput> searchInput;

private:
    PageFlick flick_;
    bool isSearchWaiting_ = false;  // until the loading page is complete
    void TurnPage(int by);
    void ScrollPage(float way);
    void OnCreatePagingCard();
    void SelectCard(CardObject* card);
    void CoverOtherRow(bool isSelectionArea);
    void OpenDetail(CardObject& card);
    engine::Ref<CadenceStateBase> stateDefaultView;
    engine::Ref<CardSelectListUI_State_Edit> stateEdit;
    engine::Ref<CardSelectListUI_State_CardDrag> stateCardDrag;
    engine::Ref<engine::Button> nextPageBtn, prevPageBtn, searchCancelButton;
    engine::Ref<engine::Label> labelPageInfo, noEditCardLabel;
    engine::Ref<engine::GameObject> PagingDragPanel, hideFilter;
    engine::Ref<CardObject> _detailTargetObj;
    std::unique_ptr<CardBundleControllerBase> _cardBundle;
    bool _isLoading = false;
};
}  // namespace quivel

// The screens on which the player moves cards between a paged collection and an area of chosen ones: the deck editor,
// and the one where cards are broken up. A short press looks at a card; one that lasts, or goes up or down, takes hold
// of it.
#pragma once
#include "engine/ui/text_input.h"
#include "game/cardlists/positioning.h"
#include "game/widgets/page_flick.h"
#include "screens/cards/card_areas.h"
#include "screens/cards/simple_card_detail.h"
#include "screens/deck_editor/areas/cadence_scene.h"

namespace quivel {
class CardSelectListUIBase;

// Browsing.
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
    void Slide(int direction,
               std::function<void()> onMoved);  // the page goes that way, and the next one comes behind it
    void Fit(int idx);                          // the row of chosen cards begins with this one
    void Fit();
    void CenterOn(int idx);
    void ResetScroll();
    void Press(CardObject& card, bool isChosen);

private:
    void HoldStill();  // a short row doesn't move
    static engine::Routine SlidePage(engine::Ref<CardSelectListUI_State_Edit> state, int direction,
                                     std::function<void()> onMoved);
    engine::Ref<CardSelectListUIBase> m_scene;
    engine::Ref<CardSelectListUI_Positioning> _selectionAreaCardPositioning, _pagingAreaCardPositioning;
    engine::Ref<CardObject> _pressObj;
    engine::Vec3 rowHome_{0}, pageHome_{0};
    engine::Vec2 _pressPoint{0};
    float _pressTime = 0;
    bool isChosen_ = false;
    engine::RunningRoutine slide_;
};

// A card is on its way.
class CardSelectListUI_State_CardDrag : public CadenceStateBase {
public:
    enum class Mode { OutToIn, InToOut };
    enum class Area { InSelectionArea, OutSelectionArea, NoSelectionArea, SameCardArea };
    void Setup(CardSelectListUIBase& scene);
    CardObject* TryGetCard(CardObject& touched, Mode);  // the one to be dragged in its place; none: it stays
    void Grab(CardObject& card, Mode, bool immediately);
    void DestroyDragCard();
    bool IsDraggableMaintenance = false;
    std::function<void(int cardId)> AddCardForSameCardSwipe;  // another version, where the dragged one is used up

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

    // ---- may a card be chosen?
    virtual bool IsEnableSwipeAutoSameBasicCardAdd() const = 0;  // another version may come in its place
    virtual int GetSameKindNumMaxInFormat(int cardId) const;
    virtual bool IsOffered(int) const { return true; }  // the collection shows such cards
    bool IsMaxCardNumInSelectionArea(int cardId) const;
    bool IsExistCardCardPool(int cardId) const;  // a copy of it is left
    bool IsRemainingAddableCardToSelectionArea(int cardId) const;
    int IsAddableByBaseCardId(int cardId) const;                      // the version to be added for it; 0: none
    static bool IsSelectableNonPossessionCard(const CardParameter&);  // decks may hold it although the player lacks it

    virtual int InsertToSelectionArea(CardObject& card);
    virtual int RemoveFromSelectionArea(CardObject& card);

    // ---- pages
    void NextPage() { TurnPage(1); }
    void PrevPage() { TurnPage(-1); }
    void RequestChangePage(float way);  // by a drag: once for each touch
    void FetchPagingCard();
    void SearchApplyOwn(const std::string& word);

    void SetLoading(bool isLoading);
    bool IsLoading() const { return _isLoading || slideType_ != 0; }
    bool IsDetailVisible() const { return _simpleDetail && _simpleDetail->IsVisible(); }
    void HideDetail();
    void OnClickCard(CardObject& card, bool isSelectionArea);
    virtual void AccordCardInfo();  // the player's cards have changed

    bool IsGetOutOfScene(std::function<void()> backupExec) override;
    void onFirstStart() override;
    void onOpen() override;
    void onClose() override;
    void onMove() override;
    void Fields(engine::Binder&) override;

    // ---- parts that its states use
    CardSelectListUI_State_Edit& EditState() const { return *stateEdit; }
    CardSelectListUI_State_CardDrag& DragState() const { return *stateCardDrag; }
    engine::Ref<engine::ScrollView> scrollView;
    engine::Ref<engine::GameObject> parentSelectionObj, parentPagingObj;

protected:
    void SetAreas(std::unique_ptr<CardBundleControllerBase>);  // once, by the screen itself
    virtual void OnFinishFadeIn();
    virtual void OnCreatePagingSleeve();
    virtual void OnLiquefy(int cardId);
    virtual void OnValidateSelectionAreaFilter();
    virtual void OnValidatePagingFilter();
    void ShowFilterMenu(FilterController& filter, std::string title);
    std::shared_ptr<const IFormatBehavior> _formatBehavior;
    std::shared_ptr<const quivel::MyRotationInfo> _myRotationInfo;
    engine::Ref<FilterController> _selectCardFilter, _pagingFilter;  // none while there is no such panel
    engine::Ref<SimpleCardDetail> _simpleDetail;                     // likewise
    bool IsSetup = false;                                            // the screen is covered: it needs no indicator
    bool _isDisableTouchWhileLoading = false, _enableSelectSameKindCardNum = true, _isSelectableSpotCard = false;
    bool IsShowCardDetailCraftPanel = true;
    int slideType_ = 0;  // 1: to the next page, -1: to the former one
    engine::Ref<engine::TextInput> searchInput;

private:
    PageFlick flick_;
    bool isSearchWaiting_ = false;  // for the page that loads
    void TurnPage(int by);
    void ScrollPage(float way);
    void OnCreatePagingCard();
    void SelectCard(CardObject* card);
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

// The player's decks of one format, nine on a page. The player can also sort them by dragging, and delete several at
// once.
#pragma once
#include <optional>

#include "engine/ui/controls.h"
#include "framework/assets/resources_manager.h"
#include "game/decks/deck_groups.h"
#include "net/engine/network_task.h"
#include "screens/decks/deck_ui.h"

namespace engine {
class Grid;
}

namespace quivel {
class DeckSortDragDrop;

class DeckListMenuUI : public engine::Component {
public:
    static constexpr int MAXNUM_DECK_PER_TABLE = 9, PAGE_SHOW_LABEL_BORDER = 11;
    enum class EditMode { Default, DeckSort, MultiDelete };
    enum class eEditState { CanEdit, DeleteOnly, Lock };
    using Ids = std::vector<int>;
    struct Owner {
        std::function<void(DeckPtr)> OnSelectDeck, OnLongPressMultiDeckDelete;
        std::function<void()> OnMultiDeckDelete;
        std::function<TaskPtr(Ids)> CreateDeckDeleteTask, CreateSaveDeckOrderTask;
        bool isVisibleCreateNewButton = true, enableFirstViewLastUseDeck = true;
    };

    void Initialize(const DeckGroup*, eEditState, Owner, std::function<void()> onFinish);
    void UpdateDeckList(const DeckGroup*, std::function<void()> onFinish = {});  // null changes nothing
    void NextPage() { Turn(1); }
    void PrevPage() { Turn(-1); }
    bool ChangePage(int newPage, bool isImmediate);
    DeckPtr GetDeckDataSamePage(const DeckPtr& target) const;  // another deck on the same page; null if there is none
    eEditState EditState = eEditState::CanEdit;
    bool EnableDrag = true;  // disabled while a deck's details are open

    // ---- sorting (deck_sort.cpp)
    bool IsSortMode() const { return _editMode == EditMode::DeckSort; }
    bool IsSortDragging() const { return bool(dragged_); }
    bool IsPlayingSortAnimation() const { return reflowFor_ > 0; }
    bool DeckSort(int target, DeckUI& dragged);  // moves the deck before the target; returns whether it moved
    bool DeckSortAddLast(DeckUI& dragged);
    int PlaceOf(const DeckUI&) const;  // index among the decks with cards, over all pages; -1 for an empty place
    Ids Order() const;

    void Awake() override;
    void Update() override;
    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    friend DeckSortDragDrop;
    struct Page {
        engine::Ref<engine::GameObject> grid, dot;
        std::vector<DeckPtr> decks;
        int withCards = 0;
    };
    using Frames = std::vector<engine::Ref<DeckUI>>;
    void Delete();
    void SetupEditableDeckList();
    void AddDeckTable(std::vector<DeckUI::DeckViewData>);
    int FirstPage() const;
    void Turn(int by);
    void OnDragPanel(engine::Vec2 way);
    void OnClickDeck(DeckUI&);
    void SetMode(EditMode);
    void UpdateDeleteButton();
    void BackToSorting();
    void SetBackKey(void (DeckListMenuUI::*action)());  // null restores the normal back key
    void Arrange(Frames order, const DeckUI* moved, bool isAnimated);
    void SaveDeckOrder(std::function<void()> onSuccess);
    void OnClickDeckSortSave();
    void OnClickDeckSortCancel();
    void OnClickMultiDeckDeleteDecideButton();
    void MultiDeckDelete();
    bool IsBusy() const { return IsSortDragging() || IsPlayingSortAnimation() || isAsking_; }

    engine::Ref<engine::GameObject> _deckFrameOriginal, _deckTableOriginal, _radioIconOriginal, _deckTableRoot,
        _flickCollider, _deckSortButtonBase, _deckSortBlackBg, _multiDeckDeleteMenuRoot, dragLayer;
    engine::Ref<engine::Grid> _radioIconsGrid;
    engine::Ref<engine::Label> _pageLabel;
    engine::Ref<engine::Button> _leftButton, _rightButton, _deckSortStartButton, _deckSortSaveButton,
        _deckSortCancelButton, _multiDeckDeleteStartButton, _multiDeckDeleteCancelButton, _multiDeckDeleteDecideButton;
    Owner owner_;
    std::optional<DeckGroup> _deckGroup;
    std::vector<Page> _pageList;
    int _currentPage = 0;
    Frames _deckUIList;      // all places, in the order of creation
    Frames sorted_, saved_;  // decks with cards: in the displayed order, and as stored on the server
    engine::Ref<DeckUI> _newCreateObject, dragged_;
    EditMode _editMode = EditMode::Default;
    float _timeChangePage = 0, reflowFor_ = 0;  // remaining seconds of the animation
    bool isAsking_ = false;
    engine::Event<bool()>::Token backKey_;
    AssetGroup files_;
};

// Makes a deck plate draggable while the menu is in sort mode.
class DeckSortDragDrop : public engine::DragDropItem {
public:
    static constexpr float SORT_DELTA_UNDER = 5, PAGE_CHANGE_INTERVAL_TIME = 0.75f, DRAG_OBJECT_ALPHA = 0.5f;
    engine::Ref<DeckListMenuUI> DeckListMenuClass;
    void OnDragStart() override;
    void Update() override;

protected:
    void OnDragDropStart() override;
    void OnDragDropMove(engine::Vec2 pixels) override;
    void OnDragDropRelease(engine::GameObject* surface) override;

private:
    DeckUI& Deck() const { return *gameObject().GetComponent<DeckUI>(); }
    void SortUnderPointer(bool isLetGo = false);
    void Lift();
    engine::Ref<engine::GameObject> parent_;  // the parent to which it returns when dropped
    engine::Vec3 position_{0};
    bool isFast_ = false, hasMoved_ = false;
    engine::Vec2 pointer_{0};
    float _pageChangeIntervalTime = 0;
};
}  // namespace quivel

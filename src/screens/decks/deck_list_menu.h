// The player's decks of one format, nine to a page. Besides showing them it lets him drag them into another order and
// delete several at once.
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
    void UpdateDeckList(const DeckGroup*, std::function<void()> onFinish = {});  // none: nothing happens
    void NextPage() { Turn(1); }
    void PrevPage() { Turn(-1); }
    bool ChangePage(int newPage, bool isImmediate);
    DeckPtr GetDeckDataSamePage(const DeckPtr& target) const;  // another one with cards; none without one
    eEditState EditState = eEditState::CanEdit;
    bool EnableDrag = true;  // off while a deck is looked at

    // ---- sorting (deck_sort.cpp)
    bool IsSortMode() const { return _editMode == EditMode::DeckSort; }
    bool IsSortDragging() const { return bool(dragged_); }
    bool IsPlayingSortAnimation() const { return reflowFor_ > 0; }
    bool DeckSort(int target, DeckUI& dragged);  // before the one at this place; whether anything has moved
    bool DeckSortAddLast(DeckUI& dragged);
    int PlaceOf(const DeckUI&) const;  // among those with cards, over all pages; -1: it has none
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
    void SetBackKey(void (DeckListMenuUI::*action)());  // none: the usual one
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
    Frames _deckUIList;      // of all places, in the order in which they were made
    Frames sorted_, saved_;  // those with cards: as they lie now, and as the server knows them
    engine::Ref<DeckUI> _newCreateObject, dragged_;
    EditMode _editMode = EditMode::Default;
    float _timeChangePage = 0, reflowFor_ = 0;  // seconds that a slide still takes
    bool isAsking_ = false;
    engine::Event<bool()>::Token backKey_;
    AssetGroup files_;
};

// Makes a plate one that can be dragged into another place while the menu sorts.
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
    engine::Ref<engine::GameObject> parent_;  // where it goes when it is let go
    engine::Vec3 position_{0};
    bool isFast_ = false, hasMoved_ = false;
    engine::Vec2 pointer_{0};
    float _pageChangeIntervalTime = 0;
};
}  // namespace quivel

// Lets the player choose one or several pictures from pages with categories. Create it from a layout, call Create, add
// the items, select by key, then open it, usually in a dialog (picker_dialogs.h).
#pragma once
#include <array>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/tween/tweener.h"
#include "engine/ui/controls.h"
#include "framework/assets/resources_manager.h"
#include "game/widgets/load_queue.h"
#include "game/widgets/page_flick.h"

namespace quivel {
class DialogBase;
class PaginationDots;

// The place for a picture on a page.
class ImageSelectionMainItem : public engine::Component {
public:
    void SetTexts(const std::vector<std::string>& texts);  // if the list is empty, clears all texts
    void SetActiveSelectMark(bool);
    void SetActiveNewMark(bool);
    void Fields(engine::Binder&) override;
    engine::Ref<engine::GameObject> _obj_collider;
    engine::Ref<engine::Picture> _tex_main;
    engine::Ref<engine::Sprite> _sprite_main;
    engine::Ref<engine::Label> _label_name;

private:
    std::vector<engine::Ref<engine::Label>> _textLabels;
    engine::Ref<engine::GameObject> _obj_selectMark, _obj_newMark;
};

class ImageSelection : public engine::Component {
public:
    enum SelectType { SINGLE, MULTI };
    struct PageItem {
        std::string _key;
        bool _isSelectable = true;
        std::function<bool()> _isNewItemMethod;
        std::string _loadTexPath, _fetchTexPath;  // path of the bundle, and path in it
        bool _isDisplaySprite = false;            // shows an icon instead of a picture
        std::string _spriteName;                  // name of the icon; "": the one in the layout
        std::string _name;
        std::vector<std::string> _texts;
        std::function<void()> _onDisplay, OnClick;
        std::function<void(engine::GameObject&, bool isPressed)> OnPress;
        bool IsNewItem = false, IsSelected = false;
        engine::Ref<engine::Texture> Texture;
    };

    void Create(DialogBase* dialog = nullptr);  // call it once, before adding items
    void AddItem(PageItem item, std::string_view category = {});
    int PageCount() const { return int(_pageList.size()); }
    bool IsOnlyOnePage() const { return PageCount() == 1; }
    int GetNormalizedPageNo(int pageNo) const;
    void SetDisplayPage(int pageNo) { _displayPageNo = pageNo; }

    // ---- selection
    std::optional<std::string> GetSelectedItemKey() const;  // only for SINGLE
    int SelectItemWithKey(std::string_view key);            // returns the item's page
    void SelectMultiItem(const std::vector<std::string>& keys);
    std::vector<std::string> GetSelectedList() const;
    void SetSelectAll(bool isSelect);

    void Open();
    void Close();
    void Reset();  // removes all items; the selected key stays selected
    void ToPrevPage(bool isPlaySe) { Turn(-1, isPlaySe); }
    void ToNextPage(bool isPlaySe) { Turn(1, isPlaySe); }

    void Update() override;
    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    struct Page : std::enable_shared_from_this<Page> {
        std::string const _loadId = std::to_string(++pages_);  // id in the queue
        std::string category;
        std::vector<std::shared_ptr<PageItem>> items;
        AssetGroup pictures;
        enum LOAD_STATE { WAITING, LOADING, LOADED, UNLOADED, CANCELING } state = UNLOADED;
        void Load(LoadQueue&, bool isPreferential);
        void Unload(LoadQueue&);
        void TakePictures(AssetGroup loaded);

    private:
        static inline int pages_ = 0;
    };
    struct Frame {  // two frames take turns
        enum State { NONE, APPEAR, DISPLAY, DISAPPEAR } state = NONE;
        engine::Ref<engine::GameObject> grid;
        std::vector<engine::Ref<ImageSelectionMainItem>> places;
        std::shared_ptr<Page> page;
        engine::Vec3 home{0};
    };
    std::shared_ptr<PageItem> Find(std::string_view key, int& page) const;
    void Choose(const std::shared_ptr<PageItem>&);
    void UpdateSelectMark();
    void LoadDisplayPage();
    void Attach(Frame&, std::shared_ptr<Page>);
    void Slide(Frame&, bool isAppear, float way, float time);
    void Arrived(Frame&, bool isAppear);
    void Turn(int by, bool isPlaySe);
    void ChangePage(bool isAnimated, bool toNext, bool playSe);
    void ShowIfLoaded();
    void EndChange();
    void UnloadPages();
    void Drag(engine::Vec2 way);
    void PressPageButton(int which, bool isPressed);
    PageItem* ItemAt(Frame&, std::size_t place) const;

    int _loadPageNumInAdvance = 3, _loadPageMaxNum = 15, _mainItemMaxNumPerPage = 8;
    SelectType _selectType = SINGLE;
    bool _isNotSelectItemToGrey = false;
    float _pageAppearMovingDist = 1100, _pageAppearTime = 0.4f, _pageDisappearTime = 0.15f,
          _pressTimeForChangePage = 0.4f;
    engine::Ref<engine::GameObject> panel, pageGrid, mainItem;
    std::array<engine::Ref<engine::GameObject>, 2> pageButtons_;  // previous, next
    engine::Ref<engine::Label> category, pageNumber;
    engine::Ref<PaginationDots> _pageIndicator;                             // null in some layouts
    std::shared_ptr<LoadQueue> _loadQueue = std::make_shared<LoadQueue>();  // copies share it
    std::vector<std::shared_ptr<Page>> _pageList{std::make_shared<Page>()};
    int _displayPageNo = 0;
    std::string selectedKey_;
    bool hasSelected_ = false;
    std::array<Frame, 2> frames_;
    int main_ = 0;  // the frame with the current page
    struct Change {
        bool isAnimated = false, toNext = false, playSe = false;
    };
    std::optional<Change> change_;  // the change that waits until its page is loaded
    std::array<bool, 2> isHeld_{}, hasTurned_{};
    PageFlick flick_{30};
    std::array<float, 2> heldFor_{};
    engine::Ref<DialogBase> _dialog;
};
}  // namespace quivel

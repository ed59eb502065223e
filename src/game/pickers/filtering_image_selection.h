// Lets the player choose a picture: pages of pictures, a large view of the selected one, and a filter by series. Used
// for emblems, titles and sleeves.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "game/widgets/page_flick.h"

namespace quivel {
// Keeps all items in one list and shows them through a few reusable views. Initialize creates the
// views, then series and items are added, a key may be selected, and Open shows the page with it.
// Items are shared pointers, so the list, the page, the views and the selection all refer to the
// same data and the same loaded files. Update has to run for anything to appear, because it waits
// for the pictures.
class FilteringImageSelectionItem;

class FilteringImageSelection : public engine::Component {
public:
    // Stands for no filter. It isn't a valid position in _seriesList, so check for it before using
    // the index.
    static constexpr int SERIES_ALL_INDEX = -1;
    struct ItemData {
        std::string _key;
        // Compared with SeriesData::_id, not with the position in _seriesList.
        int _series = 0;
        bool _isSelectable = true;
        // The files to load; _fetchTexturePath is the texture that is taken from them afterwards.
        std::vector<std::string> _loadTexturePaths;
        std::string _fetchTexturePath;
        bool _isDisplaySprite = false;
        std::string _name;
        std::vector<std::string> _texts;
        std::function<bool()> _isNewFunc;
        // Called when a page becomes the target, even before its pictures are loaded and visible.
        std::function<void()> _onDisplayAction;
        std::function<void(engine::Picture&)> TextureSettingCustomize;  // sets the picture instead of a texture
        bool IsNew = false;
        AssetGroup files;
        // Holds the value of _currentLoadGeneration, which grows by one with each SetPage; it
        // isn't a time.
        int lastNeeded = 0;  // when its files were last needed; the oldest are released first
        bool IsUnuseTexture() const { return _loadTexturePaths.empty() && _fetchTexturePath.empty(); }
        // An item without files counts as loaded, otherwise its page would wait forever.
        bool IsLoaded() const { return IsUnuseTexture() || files.IsLoaded(); }
        void ShowOn(engine::Picture&) const;
    };
    using Item = std::shared_ptr<ItemData>;

    virtual void Initialize();  // call it first
    // The order of the calls is the order in the selection dialog.
    void AddSeries(int seriesId, std::string seriesName) { _seriesList.push_back({seriesId, std::move(seriesName)}); }
    void AddItem(ItemData item);
    void ClearItems();
    void SelectItemWithKey(std::string_view key);
    // "": nothing is selected
    std::string GetSelectedItemKey() const { return _selectedItemData ? _selectedItemData->_key : ""; }
    void Open();
    // Refers to the current filter and is only meaningful after Open.
    bool IsOnlyOnePage() const { return _pageIndexMax == 0; }

    void Update() override;
    void OnDisable() override;
    void OnDestroy() override;
    void Fields(engine::Binder&) override;

protected:
    virtual void OnClickNonSelectableItem(const Item&) {}
    virtual void SetSelectedDisplay();  // the large view
    engine::Ref<engine::Picture> _selectedItemTexture;
    Item _selectedItemData;

private:
    // Which neighbours of the new page are loaded along with it.
    enum class Preload { Both, Prev, Next };
    struct SeriesData {
        int _id;
        std::string _name;
    };
    std::vector<Item> Filtered() const;
    void SetSeries(int index);
    void SetTargetPage(const Item& target);
    void SetPage(int pageIndex, Preload);
    void Paging(bool isNext);
    void Fill();
    void Slide(bool isAppear, bool isNext, std::function<void()> onFinish);
    void ShowMarks();
    void Flickable(engine::GameObject&);
    void SetPageAlpha(float) const;
    void Click(const Item&);
    void CreateSeriesSelectionDialog();
    void SetLoading(bool);
    void Evict();

    engine::Ref<engine::Label> _selectedItemNameLabel, _selectedSeriesLabel, _pageNumberLabel;
    engine::Ref<engine::Button> _seriesButton, _nextPageButton, _prevPageButton;
    engine::Ref<engine::GameObject> _itemTemplate, _itemParent, _dragArea, _noItemText;
    float _pageMoveDistance = 700, _pageAppearTime = 0.4f, _pageDisappearTime = 0.15f;
    // Defaults that the layout can replace through Fields.
    int _loadMax = 80, _itemNumPerPage = 10;
    std::vector<engine::Ref<FilteringImageSelectionItem>> _itemList;
    // _nextDataList holds the items of the target page, which the views take over in Fill.
    std::vector<Item> _dataList, _nextDataList;
    std::vector<SeriesData> _seriesList;
    int _pageIndex = 0, _pageIndexMax = 0, _currentLoadGeneration = 0, _selectedSeriesIndex = SERIES_ALL_INDEX;
    engine::Vec3 _pageCenterPosition{0};
    // A turn runs through all four in order; Open enters at Waiting, as there is no old page to
    // remove.
    enum class Step { Idle, Leaving, Waiting, Coming } step_ = Step::Idle;  // while the page changes
    bool isNext_ = false, isLoading_ = false, isSelectedShown_ = false;
    PageFlick flick_;
};

class FilteringImageSelectionItem : public engine::Component {
public:
    void SetItemData(FilteringImageSelection::Item);
    void SetActiveSelectMark(bool);
    // Null while the place is empty.
    FilteringImageSelection::Item Data;
    engine::Ref<engine::Picture> _texture;
    engine::Ref<engine::GameObject> touched;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::GameObject> _selectSprite, _newLabel, _bgSprite;
    std::vector<engine::Ref<engine::Label>> _textLabels;
};
}  // namespace quivel

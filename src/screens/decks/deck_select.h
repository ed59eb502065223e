// A dialog in which the player chooses a deck, with pages of deck plates.
//     DeckSelectUIDialog::Create(title, decks, Format::Rotation, Tabs::NormalFormatOnly, false,
//                                [](DialogBase& dialog, DeckPtr deck) { … });
#pragma once
#include "engine/ui/controls.h"
#include "framework/assets/resources_manager.h"
#include "game/formats/format_change_ui.h"
#include "screens/decks/first_page.h"

namespace quivel {
class DialogBase;

// Shows the pages of _pageList on two tables of plates. shown_ picks the table that
// UpdateAllDeckUICurrentPage redraws, so it must stay 0 or 1, the indices of tables_. NextPage and
// PrevPage go through Turn with a signed step, while ChangePage takes a page index.
class DeckSelectUI : public engine::Component {
public:
    static constexpr int DRAG_DEGREE = 70, PAGE_INTERVAL = 1400;
    static constexpr float MOVE_PAGE_DURATION = 0.2f;
    enum class ChangeMoveDirection { NONE, RIGHT, LEFT };
    using PageData = DeckSelect::PageData;
    using Getter = std::shared_ptr<const DeckSelect::FirstDisplayPageIndexGetter::IFirstDisplayPageIndexGetter>;
    struct InitOptions {
        std::function<void(DeckUI&)> OnUpdateDeckUICustomize;  // called whenever a plate was drawn
        // The getter's base class finds this deck's page by comparing pointers, so pass a deck out
        // of the groups themselves. A copy with the same id isn't found, and the getter then makes
        // its own choice, as it does for a null deck.
        DeckPtr PrimaryFirstDisplayDeck;
        bool CanUseNonPossessionCard = false;
        Getter FirstDisplayPageIndexGetter;  // if empty, the default getter is used
    };

    void Initialize(DeckGroups, Format, bool isVisibleCreateNew, std::function<void(DeckPtr)> onSelectDeck,
                    std::function<void(Format)> onChangePage, std::function<void()> onInitializeFinish, InitOptions);
    // Has no parameters for the select and page callbacks, so Initialize has to come first to
    // supply them.
    void UpdateDeckView(DeckGroups, Format, bool isVisibleCreateNew, std::function<void()> onFinish,
                        DeckPtr primary = {}, Getter getter = {});
    void NextPage() { Turn(1); }
    void PrevPage() { Turn(-1); }
    void ChangePage(int nextPageIndex, ChangeMoveDirection);
    // With 3 pages, 0 to 2 are valid and the steps beyond either end, -1 and 3, are refused. With
    // no pages nothing is valid, not even the 0 that _currentPageIndex starts with.
    bool IsValidPageIndex(int index) const { return index >= 0 && index < int(_pageList.size()); }
    void ShowCautionText(std::string_view text);
    // Draws the table at shown_ alone. The plates of the other table keep what they were last
    // given.
    void UpdateAllDeckUICurrentPage() { Draw(tables_[std::size_t(shown_)]); }
    bool IsPageMoving = false;

    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    // One table's object together with its plates, so that Draw and Slide can work on either table
    // without knowing which of the two is shown.
    struct DeckTable {
        engine::Ref<engine::GameObject> Obj;
        std::vector<engine::Ref<DeckUI>> decks;
    };
    void Turn(int by);
    void ShowPages(Format, bool isVisibleCreateNew, const DeckGroups&, const DeckPtr& primary, const Getter&);
    void Draw(DeckTable&);
    void Slide(DeckTable&, float from, float to, bool isLeaving);
    engine::Ref<engine::GameObject> _deckFrameOriginal, _flickCollider, _noDeckText;
    std::array<engine::Ref<engine::GameObject>, 2> _deckTableGrids;
    engine::Ref<engine::Label> _titleLabel, _cautionLabel, pageNumber;
    engine::Ref<engine::Button> _leftButton, _rightButton;
    std::array<DeckTable, 2> tables_;
    int shown_ = 0, _currentPageIndex = 0, load_ = 0;
    std::vector<PageData> _pageList;
    std::function<void(DeckPtr)> OnSelectDeck;
    std::function<void(Format)> OnChangePage;
    InitOptions options_;
    AssetGroup files_;
};

class DeckSelectUIDialog {
public:
    // clang-format off
    enum class eFormatChangeUIType { SingleFormat, NormalFormatOnly, WithPrerotation, WithCrossover, WithMyRotation, UseOtherCategory };
    // clang-format on
    using Category = FormatChangeUI::FormatCategory;
    using OnSelect = std::function<void(DialogBase&, DeckPtr)>;
    // The dialog appears when the plates are loaded. Returns null while an error dialog blocks others.
    static std::shared_ptr<DeckSelectUIDialog> Create(std::string_view dialogTitle, DeckGroupListData,
                                                      Format defaultFormat, eFormatChangeUIType,
                                                      bool isVisibleCreateNew, OnSelect, DeckSelectUI::InitOptions);
    void Close();
    engine::Ref<DialogBase> Dialog;
    engine::Ref<DeckSelectUI> Picker;

    static Category GetFormatCategoryByFormat(Format, bool useOtherCategory);
    static Format GetFormatByFormatCategory(Category);
    static bool IsIncludeInOtherCategory(Format);

private:
    // Takes a category alone, so the decks have to come from groups_, which the dialog keeps for
    // later changes of format.
    DeckGroups GetDeckGroupList(Category) const;
    void ShowFormat(Format);
    DeckGroupListData groups_;
    bool isVisibleCreateNew_ = false;
    engine::Ref<engine::GameObject> title_;
};
}  // namespace quivel

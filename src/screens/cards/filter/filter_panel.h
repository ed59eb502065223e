// The filter's panel: rows of buttons on a basic and a detailed page. Keywords and tribes are chosen in dialogs and
// shown as chips. Tapping a chip removes it.
#pragma once
#include <array>

#include "engine/ui/scroll_view.h"
#include "engine/ui/text_input.h"
#include "game/widgets/flexible_grid.h"
#include "screens/cards/filter/filter_controller.h"

namespace quivel {
class CardDetailFilterOffButton : public engine::Component {  // a chip, as wide as its text
public:
    void Initialize(std::string_view text, std::function<void()> onClick);
    void Fields(engine::Binder& b) override { b("label", _label); }

private:
    engine::Ref<engine::Label> _label;
};

class FilterPanel : public FilterController {
public:
    enum eFILTER_TYPE { COST, FAVORITE, RARITY, TYPE, FOIL, CLASS, FORMAT, ATTACK, LIFE, SPOT, MAX };

    void InitializeFilterForAllCardList(std::shared_ptr<const IFormatBehavior>,
                                        std::shared_ptr<const MyRotationInfo>) override;
    void InitializeFilterForDeckEdit(std::shared_ptr<const IFormatBehavior>, quivel::ClassSet, Format,
                                     std::shared_ptr<const MyRotationInfo>, MyRotationFilterType) override;
    void SetMyRotationData(std::shared_ptr<const MyRotationInfo>, MyRotationFilterType, bool isAllPackVisible) override;
    void Show() override;
    void Hide() override;
    bool IsShow() const override { return isShow_; }
    void Reset(bool isEnableValidateCall) override;
    void GetFilterParameter(FilterParameter&) const override;

    void Awake() override;
    void Fields(engine::Binder&) override;

private:
    struct PackButton {
        engine::Ref<engine::Button> button;
        enum class Kind { All, Set, Prize, Phantom } kind = Kind::All;
        std::string set;
        bool isOn = false;
    };
    void OnClickBtn(int row, int index);
    int GetClassFilterParam() const;
    bool IsEveryPackOffered() const;
    void SetPackButtons();
    void OnClickPackButton(std::size_t index);
    void ShowPackFlags();
    void OnChangeDetailFilterEnable(bool isDetailed);
    void ResetLayout();

    // ---- choices made in dialogs
    void AddKeyWordCache() const;
    std::vector<int> SelectableCards() const;
    void OpenKeywords();
    void OpenTypes();
    void ShowChips();

    std::array<engine::Ref<engine::GameObject>, MAX> rows;  // each row has a caption; its buttons are made from a table
    std::array<std::vector<engine::Ref<engine::Button>>, MAX> BtnArray;
    std::array<unsigned, MAX> FlagsArray = [] {
        std::array<unsigned, MAX> flags;
        flags.fill(1);  // bit 0 means no restriction
        return flags;
    }();
    std::vector<PackButton> _packBtnList;
    engine::Ref<engine::ScrollView> _scrollView;
    engine::Ref<engine::GameObject> choiceOriginal, _basicFilterRoot, _detailFilterRoot, _characterVoiceSearchRoot;
    engine::Ref<engine::Button> ResetBtn, _detailFilterEnableButton, _detailFilterDisableButton, _keywordButton,
        _typeButton;
    engine::Ref<FlexibleGrid> _basicGrid, _detailGrid, _gridPack, _kewordListGrid, _typeListGrid;
    engine::Ref<CardDetailFilterOffButton> _filterOffButtonOriginal;
    engine::Ref<engine::TextInput> _characterVoiceSearchInput;

    std::shared_ptr<const IFormatBehavior> _formatBehavior;
    std::shared_ptr<const MyRotationInfo> _myRotationInfo;
    MyRotationFilterType _myRotationFilterType = MyRotationFilterType::None;
    bool _isMyRotationAllPackVisible = false, isShow_ = false;
    quivel::ClassSet ClassSet;          // the classes of the deck; class 0 means all classes
    Format FormatState = Format::None;  // the format of the deck; if None, the player can choose it
    FilterParameter pool_;              // selects the cards whose keywords and tribes are offered
    std::vector<std::string> _keywordFilterList;
    std::vector<TribeType> _filterTypeList;
};
}  // namespace quivel

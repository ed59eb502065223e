/*
 * Builds the rows of filter buttons, keeps the player's choices and translates them into a
 * FilterParameter. Each row has a set of flags in FlagsArray, where bit i belongs to button i and
 * bit 0 means no restriction; a click changes the flags, recolours the row and calls OnValidate,
 * after which the screen can read the result with GetFilterParameter. Card sets have their own
 * list of buttons, made at the first Show because they depend on the rules. One of the Initialize
 * methods must therefore have stored the rules before Show runs.
 */
#include "screens/cards/filter/filter_panel.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "framework/custom_preference.h"
#include "game/ui/ui_manager.h"
#include "masterdata/master.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

// The buttons of a row show numbers, texts or icons. The first button removes the restriction.
struct ChoiceRow {
    // Serves as the index into rows, BtnArray and FlagsArray alike.
    FilterPanel::eFILTER_TYPE type;
    int first, width;  // widths: of the first button, and of the others
    // The position of a choice is also its bit in FlagsArray, so a new choice in the middle would
    // shift the meaning of those after it.
    std::vector<std::string_view> choices;
};
static constexpr std::string_view numberChoices[] = {"Card_0040", "0", "1", "2", "3", "4", "5", "6", "7", "8+"};
// One button for no restriction and the numbers 0 to 8 make 10. Without the first bit, "8+"
// becomes bit 8, which is where CardIndex puts every cost of 8 or more.
static_assert(std::size(numberChoices) == FilterParameter::FILTER_COST_MAX + 2);
static const std::vector<ChoiceRow>& ChoiceRows() {
    using enum FilterPanel::eFILTER_TYPE;
    static const std::vector<std::string_view> numbers(std::begin(numberChoices), std::end(numberChoices));
    static const std::vector<ChoiceRow> all{
        {COST, 88, 88, numbers},
        {FAVORITE, 70, 118, {"Card_0040", "Card_Filter_NotFavorite", "Card_Filter_Favorite"}},
        {RARITY, 70, 98, {"Card_0040", "Card_Rarity_0001", "Card_Rarity_0002", "Card_Rarity_0003", "Card_Rarity_0004"}},
        {TYPE, 70, 132, {"Card_0040", "Card_0044", "Card_0045", "Card_0046"}},
        {FOIL, 70, 118, {"Card_0040", "Card_Filter_Normal", "Card_Filter_Premium"}},
        {CLASS,
         70,
         118,
         {"Card_0040", "Common_0104", "icon_class_color_01", "icon_class_color_02", "icon_class_color_03",
          "icon_class_color_04", "icon_class_color_05", "icon_class_color_06", "icon_class_color_07",
          "icon_class_color_08"}},
        {FORMAT, 70, 154, {"Card_0040", "Common_0154", "Common_0155"}},
        {ATTACK, 88, 88, numbers},
        {LIFE, 88, 88, numbers},
        {SPOT, 70, 118, {"Card_0040", "Card_Filter_Owned", "Card_Filter_Spot"}},
    };
    return all;
}
static constexpr int captionWidth = 112, buttonGap = 4, signWidth = 86;
static constexpr std::string_view spriteOn = "btn_tab_on", spriteOff = "btn_tab_off";
static bool isDetailLast = false;  // the page that the player saw last, kept until the program ends

// Gives the bit of a class as it stands in the class row after its first bit has been shifted out.
// Class 3 gives 8, and ClanType::NONE shares bit 0 with the neutral choice.
static int ClassBit(int classType) { return classType == int(ClanType::NONE) ? 1 : 1 << classType; }

void CardDetailFilterOffButton::Initialize(std::string_view text, std::function<void()> onClick) {
    _label->text = text;
    // The text must be set before it is measured. A printed width of 80 gives a label of 84 and a
    // background of 134.
    int const width = int(_label->PrintedSize().x) + 4;
    _label->SetSize(width, _label->height);  // so that the grid leaves enough room
    auto& back = *gameObject().GetComponent<engine::Sprite>();
    back.SetSize(width + 50, back.height);
    gameObject().GetComponent<engine::Button>()->onClick.Set(std::move(onClick));
}

void FilterPanel::Fields(engine::Binder& b) {
    b("rows", rows), b("_scrollView", _scrollView), b.Template("choiceOriginal", choiceOriginal);
    b("_basicFilterRoot", _basicFilterRoot), b("_detailFilterRoot", _detailFilterRoot),
        b("_characterVoiceSearchRoot", _characterVoiceSearchRoot);
    b("ResetBtn", ResetBtn), b("_detailFilterEnableButton", _detailFilterEnableButton),
        b("_detailFilterDisableButton", _detailFilterDisableButton);
    b("_keywordButton", _keywordButton), b("_typeButton", _typeButton), b("_basicGrid", _basicGrid),
        b("_detailGrid", _detailGrid);
    b("_gridPack", _gridPack), b("_kewordListGrid", _kewordListGrid), b("_typeListGrid", _typeListGrid);
    b.Template("_filterOffButtonOriginal", _filterOffButtonOriginal),
        b("_characterVoiceSearchInput", _characterVoiceSearchInput);
}

// ---- buttons
static engine::Button& AddChoice(const engine::GameObject& original, engine::GameObject& parent, int width,
                                 std::string_view text) {
    auto& object = engine::Instantiate(original, &parent);
    object.SetActive(true);
    auto& button = *object.GetComponent<engine::Button>();
    auto& label = *object.GetComponentInChildren<engine::Label>(true);
    auto& sign = *object.Find("sign")->GetComponent<engine::Sprite>();
    // There are three kinds of text. "icon_class_color_01" names a sprite and replaces the given
    // width by 86, "Card_0040" has an underscore and is looked up with Text, and "8+" is shown as
    // it is. The short names of card sets go through the same test.
    bool const isSign = text.starts_with("icon_");
    if (isSign) width = signWidth;
    auto& back = *object.GetComponent<engine::Sprite>();
    back.SetSize(width, back.height);
    sign.gameObject().SetActive(isSign);
    label.SetSize(width - 14, label.height);
    if (isSign)
        sign.spriteName = text, label.text.clear();
    else
        label.text = text.find('_') == text.npos ? std::string(text) : Text(text);
    return button;
}
// Positions are the centres of the buttons. With a width of 88 the first lies at 112 + 44 = 156
// and the second at 156 + 92 = 248. Inactive buttons take no room, so the row must be placed again
// whenever some are hidden or shown.
static void PlaceInRow(const std::vector<Ref<engine::Button>>& buttons) {
    int x = captionWidth;
    for (auto const& button : buttons) {
        if (!button->gameObject().ActiveSelf()) continue;
        int const width = button->gameObject().GetComponent<engine::Sprite>()->width;
        button->gameObject().SetLocalPosition({float(x) + float(width) / 2, -25, 0});
        x += width + buttonGap;
    }
}
static void ShowOn(engine::Button& button, bool isOn) { button.SetNormalSprite(isOn ? spriteOn : spriteOff); }
static void PlayToggle(bool isOn) { UiHost::Get().PlaySe(isOn ? SeType::SYS_TOGGLE_ON : SeType::SYS_TOGGLE_OFF); }

void FilterPanel::Awake() {
    for (auto const& row : ChoiceRows()) {
        auto& buttons = BtnArray[row.type];
        for (int i = 0; i < int(row.choices.size()); ++i) {
            auto& button =
                AddChoice(*choiceOriginal, *rows[row.type], i ? row.width : row.first, row.choices[std::size_t(i)]);
            button.onClick.Add([this, type = row.type, i] { OnClickBtn(type, i); });
            // Takes the colours from the flags instead of assuming the first button, so choices
            // that were set earlier stay visible.
            ShowOn(button, FlagsArray[row.type] >> i & 1);
            buttons.push_back(button);
        }
        PlaceInRow(buttons);
    }
    ResetBtn->onClick.Add([this] {
        Reset(true);
        UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
    });
    _keywordButton->onClick.Add([this] { OpenKeywords(); });
    _typeButton->onClick.Add([this] { OpenTypes(); });
    _characterVoiceSearchInput->onSubmit.Add([this] { OnValidate(); });
    // Text also counts when the player leaves the input without submitting it. Hide relies on this
    // when it deselects the input.
    engine::EventListener::Get(_characterVoiceSearchInput->gameObject())
        .onSelect.Add([this](engine::GameObject&, bool isSelected) {
            if (!isSelected) OnValidate();
        });
    for (auto const& [button, isDetailed] :
         {std::pair(_detailFilterEnableButton, true), std::pair(_detailFilterDisableButton, false)})
        button->onClick.Add([this, isDetailed = isDetailed] {
            PlayToggle(true);
            OnChangeDetailFilterEnable(isDetailed);
        });
    static constexpr std::string_view withVoices[] = {"Jpn", "Cht", "Chs", "Kor"};
    _characterVoiceSearchRoot->SetActive(std::ranges::count(withVoices, CustomPreference::GetTextLanguage()));
}
// The format row and the first button of a row replace the flags, and other buttons toggle their
// own bit. From flags 1, a click on button 3 gives 8, one on button 5 gives 40, and a second one
// on each leaves 0, which turns back into 1. Flags are thus never 0 after a click.
void FilterPanel::OnClickBtn(int row, int index) {
    auto& flags = FlagsArray[std::size_t(row)];
    unsigned const bit = 1u << index;
    if (row == FORMAT || index == 0)
        flags = bit;
    else
        flags = (flags & ~1u) ^ bit;
    bool const isOn = flags & bit;
    if (flags == 0) flags = 1;
    PlayToggle(isOn);
    auto const& buttons = BtnArray[std::size_t(row)];
    for (std::size_t i = 0; i < buttons.size(); ++i) ShowOn(*buttons[i], flags >> i & 1);
    OnValidate();
}

// ---- values of the buttons
int FilterPanel::GetClassFilterParam() const {
    int const chosen = int(FlagsArray[CLASS] >> 1);
    if (ClassSet.mainClass == int(ClanType::ALL)) return chosen;
    int all = 1 | ClassBit(ClassSet.mainClass);
    if (_formatBehavior->UseSubClass()) all |= ClassBit(ClassSet.subClass);
    return FlagsArray[CLASS] == 1 ? all : chosen & all;
}
void FilterPanel::GetFilterParameter(FilterParameter& param) const {
    // Shifts out the bit for no restriction, so an unrestricted row becomes mask 0 and the second
    // button becomes bit 0.
    auto const mask = [this](eFILTER_TYPE type) { return int(FlagsArray[type] >> 1); };
    param.Cost = mask(COST), param.Favorite = mask(FAVORITE), param.Rarity = mask(RARITY), param.Type = mask(TYPE),
    param.Foil = mask(FOIL);
    param.Attack = mask(ATTACK), param.Life = mask(LIFE), param.Spot = mask(SPOT), param.Class = GetClassFilterParam();
    // A format that was fixed for the panel wins over the format row, and IsAbleFormatFilter
    // switches off both.
    param.FormatState = !IsAbleFormatFilter           ? Format::None
                        : FormatState != Format::None ? FormatState
                        : FlagsArray[FORMAT] & 1 << 1 ? Format::Rotation
                        : FlagsArray[FORMAT] & 1 << 2 ? Format::Unlimited
                                                      : Format::None;
    param.KeyWordList = _keywordFilterList;
    param.TypeFilter = _filterTypeList;
    param.CharacterVoice = _characterVoiceSearchInput->Value();
    // Before the first Show there are no card set buttons, and the members below keep the values
    // that the caller passed in.
    if (_packBtnList.empty()) return;
    param.MyRotationInfoForFormatAvailable =
        _myRotationFilterType == MyRotationFilterType::CARD_POOL_SELECT_ONLY ? _myRotationInfo : nullptr;
    if (_myRotationInfo) SetMyRotationFilterParam(param, _myRotationFilterType, *_myRotationInfo);
    // The list is emptied after the rotation has been applied, so the sets in it come from the
    // buttons alone. The button for all sets adds nothing and leaves the list empty.
    param.CardSetIdList.clear();
    param.IsEnabledPrizeCard = param.IsEnabledPhantomCard = false;
    for (auto const& pack : _packBtnList) {
        if (!pack.isOn) continue;
        if (pack.kind == PackButton::Kind::Set) param.CardSetIdList.push_back(pack.set);
        param.IsEnabledPrizeCard |= pack.kind == PackButton::Kind::Prize;
        param.IsEnabledPhantomCard |= pack.kind == PackButton::Kind::Phantom;
    }
}

// ---- card sets
bool FilterPanel::IsEveryPackOffered() const {
    return !_myRotationInfo || _myRotationFilterType == MyRotationFilterType::CARD_POOL_ALL_PACK ||
           _isMyRotationAllPackVisible;
}
void FilterPanel::SetPackButtons() {
    // Show calls this each time, and existing buttons keep their state. To rebuild them, the list
    // must be emptied first.
    if (!_packBtnList.empty()) return;
    using enum PackButton::Kind;
    auto const add = [this](PackButton::Kind kind, std::string_view text, std::string set = {}) {
        // The handler keeps the index and not a pointer, because the vector may move its elements
        // while it grows.
        auto const index = _packBtnList.size();
        auto& button = AddChoice(*choiceOriginal, _gridPack->gameObject(), 149, text);
        button.onClick.Add([this, index] { OnClickPackButton(index); });
        _packBtnList.push_back({button, kind, std::move(set), kind == All});
    };
    // Must come first: OnClickPackButton treats index 0 as the button for all sets. It also starts
    // switched on.
    add(All, "Card_0040");
    auto const& names = Master::Current()->CardSetNameMgr;
    auto const& hidden = MyRotationAllInfo::Current().DisableCardPackIdList;
    if (IsEveryPackOffered()) {
        // Under a custom rotation, the sets that it has disabled are left out. Without one, all
        // sets of the rules are offered.
        for (auto const* const set : _formatBehavior->AvailableCardSetNameList())
            if (!_myRotationInfo || !std::ranges::count(hidden, set->ID)) add(Set, set->ShortName, set->ID);
    } else {
        for (auto const& id : _myRotationInfo->CardPadkIdList)
            if (auto const* const set = names.Get(id)) add(Set, set->ShortName, id);
    }
    if (_formatBehavior->IsShowPrizeCardSetFilter()) add(Prize, "Common_0157");
    if (!_myRotationInfo && _formatBehavior->IsShowPhantomCardSetFilter()) add(Phantom, "PhantomCardPackName_short");
    ShowPackFlags();
}
void FilterPanel::ShowPackFlags() {
    for (auto const& pack : _packBtnList) ShowOn(*pack.button, pack.isOn);
}
void FilterPanel::OnClickPackButton(std::size_t index) {
    bool const isOn = index == 0 || !_packBtnList[index].isOn;
    if (index == 0)
        for (auto& pack : _packBtnList) pack.isOn = false;
    _packBtnList[index].isOn = isOn;
    // The first button is cleared before the test, or it would count itself as a choice. It then
    // lights up only if no other button is on, for example after the last chosen set is switched
    // off.
    _packBtnList[0].isOn = false;
    _packBtnList[0].isOn = std::ranges::none_of(_packBtnList, &PackButton::isOn);
    PlayToggle(isOn);
    ShowPackFlags();
    OnValidate();
}
void FilterPanel::SetMyRotationData(std::shared_ptr<const MyRotationInfo> info, MyRotationFilterType type,
                                    bool isAllPackVisible) {
    // Rebuilding the buttons loses the chosen sets, so nothing happens when the data is the same.
    if (_myRotationInfo == info && _myRotationFilterType == type && _isMyRotationAllPackVisible == isAllPackVisible)
        return;
    _myRotationInfo = std::move(info), _myRotationFilterType = type, _isMyRotationAllPackVisible = isAllPackVisible;
    // Without buttons there is nothing to replace, and Show makes them later from the new data.
    if (_packBtnList.empty()) return;
    for (auto const& pack : _packBtnList) pack.button->gameObject().Destroy();
    _packBtnList.clear();
    SetPackButtons();
    ResetLayout();
}

// ---- showing and hiding
void FilterPanel::Show() {
    gameObject().SetActive(true);
    isShow_ = true;
    rows[FORMAT]->SetActive(_formatBehavior->IsShowFormatFilter() && IsAbleFormatFilter && FormatState == Format::None);
    rows[FAVORITE]->SetActive(_formatBehavior->IsShowFavoriteFilter());
    rows[SPOT]->SetActive(_formatBehavior->IsShowSpotCardFilter());
    // Without a second class the main class takes its place, so the test below stays the same for
    // both cases.
    int const mainClass = ClassSet.mainClass, subClass = _formatBehavior->UseSubClass() ? ClassSet.subClass : mainClass;
    // Buttons 0 and 1 are for no restriction and neutral cards, so class 1 has button 2. Those two
    // stay visible for each deck.
    for (int classId = 1; classId <= ClassCount; ++classId)
        BtnArray[CLASS][std::size_t(classId) + 1]->gameObject().SetActive(mainClass == 0 || classId == mainClass ||
                                                                          classId == subClass);
    PlaceInRow(BtnArray[CLASS]);
    SetPackButtons();
    OnChangeDetailFilterEnable(isDetailLast);
}
void FilterPanel::Hide() {
    isShow_ = false;
    _characterVoiceSearchInput->SetSelected(false);  // accepts the typed text, because hidden inputs report nothing
    gameObject().SetActive(false);
}
// Stores the page for all panels, so the next one to be shown opens on it.
void FilterPanel::OnChangeDetailFilterEnable(bool isDetailed) {
    isDetailLast = isDetailed;
    ShowOn(*_detailFilterEnableButton, isDetailed), ShowOn(*_detailFilterDisableButton, !isDetailed);
    _detailFilterRoot->SetActive(isDetailed);
    _basicFilterRoot->SetActive(!isDetailed);
    ResetLayout();
    _scrollView->ResetPosition();
}
// The grids are arranged before the scroll view, whose bounds and bars depend on the space that
// they take.
void FilterPanel::ResetLayout() {
    for (auto const& grid : {_gridPack, _kewordListGrid, _typeListGrid, _basicGrid, _detailGrid}) grid->Reposition();
    _scrollView->RestrictWithinBounds(true);
    _scrollView->UpdateScrollbars();
}
// Clears what the player has chosen but keeps the class, format and rotation set by the screen.
// OnValidate comes last, so listeners read a filter that has been reset completely; with false,
// the caller must update the list itself.
void FilterPanel::Reset(bool isEnableValidateCall) {
    for (std::size_t row = 0; row < FlagsArray.size(); ++row) {
        FlagsArray[row] = 1;
        for (std::size_t i = 0; i < BtnArray[row].size(); ++i) ShowOn(*BtnArray[row][i], i == 0);
    }
    for (auto& pack : _packBtnList) pack.isOn = pack.kind == PackButton::Kind::All;
    ShowPackFlags();
    _keywordFilterList.clear();
    _filterTypeList.clear();
    _characterVoiceSearchInput->SetValue("", false);
    ShowChips();
    if (isEnableValidateCall) OnValidate();
}
}  // namespace quivel

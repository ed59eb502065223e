// The rows of a settings dialog. They only show values and report changes; callbacks must store them.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/controls.h"
#include "engine/ui/lists.h"

namespace quivel::Dialog::Setting {
// Common base of the rows, so that an owner can keep them in one map and handle separator lines,
// callbacks and dragging without knowing the type. What a row does not support falls back to an
// empty default here.
class Item : public engine::Component {
public:
    using Action = std::function<void()>;
    virtual void Init() {}  // called right after creation, before the owner adds anything
    // Stays empty for grids and labels, which have no value that a user can change.
    virtual void AddChangeCallback(Action) {}
    virtual void SetActive_SeparatorLine(bool isActive);
    // Buttons, grids and labels keep this empty version. A slider overrides it to keep the list
    // still while its thumb is dragged.
    virtual void SetScrollView(engine::ScrollView&) {}  // drags that start on the item scroll the list
    void Fields(engine::Binder&) override;

protected:
    // Null when the layout has no line.
    engine::Ref<engine::GameObject> m_separatorLineObj;
    // Taken in Init by toggles, selection lists and buttons. It must be read before the row is
    // first greyed, because leaving the grey state returns to this colour.
    engine::Color ink_;  // colour of its texts, from the layout
};

// A row with an on/off switch, a title and, if the layout has them, a line of extra text and a
// label that names the state. The value lives in the engine toggle alone, so there is no copy to
// keep in step.
class ItemToggle : public Item {
public:
    // Reports the first value once, without a sound, when the toggle appears. isDisablePlayse: also makes the next
    // change silent.
    void SetValue(bool value, bool isDisablePlayse = false);
    bool GetValue() const { return m_toggle->Value(); }
    void SetTitleLabel(std::string_view title) { m_titleLabel->text = title; }
    // The extra text is hidden from Init until this is called.
    void SetSutTextLabel(std::string_view text);
    // The label follows the value only when both texts are filled.
    void SetStateText(std::string onText, std::string offText);
    void SetActive_StateText(bool isActive);
    void SetTitleTextLocalPos(engine::Vec3 at) { m_titleLabel->gameObject().SetLocalPosition(at); }
    void SetStateTextLocalPos(engine::Vec3 at);
    void SetToggleLocalPos(engine::Vec3 at) { m_toggle->gameObject().SetLocalPosition(at); }
    void SetToggleLooks(bool isNormal);  // false: grey and disabled
    void SetLabelLooks(bool isNormal);
    void SetSpriteONName(std::string_view spriteName, bool isMakePixelPerfect, bool isCollisionResize);
    void SetSpriteOFFName(std::string_view spriteName, bool isMakePixelPerfect, bool isCollisionResize);
    void SetButtonEnable(bool isEnable);  // sets the colours for touches; the toggle still works
    engine::GameObject& Touched() const { return m_toggle->gameObject(); }
    // Switches the component itself and leaves colours and collider alone, unlike SetToggleLooks.
    void SetToggleEnable(bool isEnable) { m_toggle->SetEnabled(isEnable); }
    // Replaces the validator set before; there is room for one.
    void SetValidator(std::function<bool(bool)> validator) { m_toggle->validator = std::move(validator); }
    // Afterwards the state text no longer follows the value and no sound is played, since the
    // callback from Init did both. Callbacks added later still work.
    void ClearChangeCallback() { m_toggle->onChange.Clear(); }  // including the toggle's own callback

    void Init() override;
    void AddChangeCallback(Action run) override { m_toggle->onChange.Add(std::move(run)); }
    void SetScrollView(engine::ScrollView&) override;
    void Fields(engine::Binder&) override;

private:
    void UpdateStateLabel();
    void SetSprite(engine::Sprite&, std::string_view spriteName, bool isMakePixelPerfect, bool isCollisionResize);
    engine::Ref<engine::Label> m_titleLabel, _subTextLabel, m_stateLabel;
    engine::Ref<engine::Toggle> m_toggle;
    engine::Ref<engine::Sprite> _spriteON, _spriteOFF;
    std::string m_OnText, m_OffText;
    // False means that the next report is silent. That report sets it to true.
    bool m_isPlaySe = false;
};

// A row for a value from 0 to 1, which is shown as a whole number from 0 to 10.
class ItemSlider : public Item {
public:
    void SetValue(float value);  // reports the change without a sound
    // The exact position, not the rounded number on the label: at 0.25 the label shows 3.
    float GetValue() const { return m_slider->Value(); }
    void SetTitleLabel(std::string_view title) { m_titleLabel->text = title; }
    // Swaps sprites only. The value and the response to touches stay as they are.
    void SetLooks(bool isOn);
    engine::GameObject& Touched() const { return m_slider->gameObject(); }
    // Runs once a drag has ended, while AddChangeCallback reports the changes along the way. It
    // suits work that is too much for each movement.
    void AddDragFinishedCallback(Action run) { m_slider->onDragFinished.Add(std::move(run)); }

    void Init() override;
    void AddChangeCallback(Action run) override { m_slider->onChange.Add(std::move(run)); }
    void SetScrollView(engine::ScrollView&) override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Label> m_titleLabel, m_valueLabel;
    engine::Ref<engine::Slider> m_slider;
    engine::Ref<engine::Sprite> m_foregroundSprite, _foregroundEdgeSprite, m_thumbSprite;
    bool m_isPlaySe = false;
};

// A list that opens below or above the row.
class ItemSelect : public Item {
public:
    using TextChange = std::function<std::string(const std::string&)>;
    // Shows and stores what `change` returns. Empty values are left out.
    void SetPossibleValues(const std::vector<std::string>& possibleValues, bool resizeListSprite,
                           const TextChange& change = {});
    // GetValue and PossibleValues then give the translated texts, not the keys.
    void SetPossibleIdValues(const std::vector<std::string>& possibleValues, bool resizeListSprite);  // keys of texts
    void SetPossibleResolutionValues(const std::vector<std::string>& possibleValues, bool resizeListSprite);
    // Filled by SetPossibleValues, in the order given there, without empty values and after
    // `change`.
    const std::vector<std::string>& PossibleValues() const { return _possibleValues; }
    // Accepts any text, even one that is not among the choices, and does not run the change
    // callbacks.
    void SetValue(std::string_view value);
    void SetResolutionValue(std::string_view value);  // such as "1280×720"
    const std::string& GetValue() const { return _currentValue; }
    void SetListVisible(bool);
    void SetTitleLabel(std::string_view title) { m_titleLabel->text = title; }
    void SetTitleTextLocalPos(engine::Vec3 at) { m_titleLabel->gameObject().SetLocalPosition(at); }
    void SetToGrey(bool);

    void Init() override;
    // Runs when the user picks a choice, even if it is the one already selected.
    void AddChangeCallback(Action run) override { _onClick.Add(std::move(run)); }
    void SetScrollView(engine::ScrollView&) override;
    void Fields(engine::Binder&) override;

private:
    // Panel depths of the row while its list is open or closed, the space below the last choice,
    // and the width of a choice shown as one text.
    static constexpr int OpenDepth = 50, ClosedDepth = 30, BOTTOM_PADDING = 10, TextWidth = 188;
    // `take` is the setter that a click uses, so each choice is stored and shown in the format it
    // was made with.
    engine::GameObject& AddChoice(std::string value, void (ItemSelect::*take)(std::string_view));
    void FitList(const engine::GameObject& last);
    static void ShowText(engine::GameObject& place, std::string_view text);
    static void ShowResolution(engine::GameObject& place, std::string_view value);
    engine::Ref<engine::Label> m_titleLabel;
    engine::Ref<engine::Button> _button;
    engine::Ref<engine::GameObject> _state, _list, _resolutionItem;
    engine::Ref<engine::BoxCollider> _listCollider;  // blocks touches on rows below and closes the list
    engine::Ref<engine::Sprite> _listSprite;
    engine::Ref<engine::Table> _table;
    // Null until SetScrollView. Choices made before that are not connected to the view.
    engine::Ref<engine::ScrollView> _parentScrollView;
    bool _isOpenDirectionUp = false;
    // Colour of a choice's highlight, read whenever a choice is made, so that SetToGrey can put it
    // back.
    engine::Color _originalColor;
    engine::Event<void()> _onClick;
    // Rows made by SetPossibleValues, which destroys them on its next call. Resolution rows are
    // not kept here.
    std::vector<engine::Ref<engine::GameObject>> _items;
    std::vector<std::string> _possibleValues;
    // Empty until a value is set or chosen.
    std::string _currentValue;
};

// A row with a button. Its value is simply the text of the main label, so SetValue changes what is
// shown and GetValue reads it back.
class ItemButton : public Item {
public:
    void SetValue(std::string_view text) { _label->text = text; }
    const std::string& GetValue() const { return _label->text; }
    void SetSubLabelText(std::string_view text);
    void SetSpriteName(std::string_view spriteName, bool isMakePixelPerfect, bool isCollisionResize);
    void SetSpriteNameOnPress(std::string_view spriteName) { _button->pressedSprite = spriteName; }
    void SetSpriteOnButtonName(std::string_view spriteName, bool isMakePixelPerfect);
    void SetActive_SpriteOnButton(bool isActive);
    void SetSpritePos(engine::Vec3 at) { _sprite->gameObject().SetLocalPosition(at); }
    void SetLabelPos(engine::Vec3 at) { _label->gameObject().SetLocalPosition(at); }
    void SetSubLabelPos(engine::Vec3 at) { _subLabel->gameObject().SetLocalPosition(at); }
    void SetSpriteOnButtonPos(engine::Vec3 at);
    // Also disables the button, so it changes more than the look.
    void SetToGrey(bool isGrey);

    // Only the second label is shaded by SetToGrey, so its colour is the one to remember. The
    // separator line is left as the layout has it, while the other rows with an Init hide it.
    void Init() override { ink_ = _subLabel->color; }
    void AddChangeCallback(Action run) override { _button->onClick.Add(std::move(run)); }
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Label> _label, _subLabel;
    engine::Ref<engine::Button> _button;
    // _spriteOnButton can be null, and the methods for it then do nothing.
    engine::Ref<engine::Sprite> _sprite, _spriteOnButton;
};

class ItemGrid : public Item {  // arranges other items side by side
public:
    // Looked up on the row's own object at each call, so the grid needs no bound field.
    engine::Grid& Cells() const { return gameObject().NeedComponent<engine::Grid>(); }
    void SetArangement(engine::Grid::Arrangement arrangement) { Cells().arrangement = arrangement; }
    engine::Grid::Arrangement GetArrangement() const { return Cells().arrangement; }
    void SetCellWidth(float width) { Cells().cellWidth = width; }
    float GetCellWidth() const { return Cells().cellWidth; }
    void SetCellHeight(float height) { Cells().cellHeight = height; }
    float GetCellHeight() const { return Cells().cellHeight; }
    // A grid has no line of its own, so requests to show or hide one are ignored.
    void SetActive_SeparatorLine(bool) override {}
    // Skips Item::Fields on purpose of having nothing to bind, which leaves m_separatorLineObj
    // null.
    void Fields(engine::Binder&) override {}
};

// A row that only shows text. It has no Init, so nothing is hidden or remembered when it is
// created.
class ItemLabel : public Item {
public:
    void SetValue(std::string_view text) { _label->text = text; }
    const std::string& GetValue() const { return _label->text; }
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Label> _label;
};
}  // namespace quivel::Dialog::Setting

/*
 * Turns stored values into visible rows and touches into reports. Init comes first: it remembers
 * the layout's text colour where greying needs it, and for toggles, sliders and selection lists it
 * hides the separator line and connects the row's own callbacks. After that the setters fill the
 * row, and a touch travels from the engine control through those callbacks, which refresh texts
 * and play sounds. Toggles and sliders keep a flag that silences one report and then arms the
 * sound again. Selection lists build their choices from a hidden template and report a choice only
 * after storing it.
 */
#include "game/settings/setting_items.h"

#include <algorithm>
#include <cmath>

#include "engine/tween/tweener.h"
#include "framework/util/system_text.h"
#include "game/ui/ui_host.h"
#include "game/ui/ui_manager.h"

namespace quivel::Dialog::Setting {
using engine::GameObject;
using engine::Label;
using engine::Vec3;

static void Play(SeType sound) { UiHost::Get().PlaySe(sound); }
// Texts of a disabled row only become pale. In the grey of its button they would be unreadable on the strip.
static engine::Color Shade(const engine::Color& ink, bool isGrey) { return isGrey ? ink.WithAlpha(0.5f) : ink; }
static void ScrollsWith(GameObject& object, engine::ScrollView& view) {
    object.NeedComponent<engine::DragScrollView>().scrollView = view;
}
static void FitCollider(engine::BoxCollider* box, const engine::Sprite& sprite) {
    if (box) box->size = Vec3(float(sprite.width), float(sprite.height), 0);
}

// ---- all items
void Item::SetActive_SeparatorLine(bool isActive) {
    if (m_separatorLineObj) m_separatorLineObj->SetActive(isActive);
}
// A layout may lack the line, so it is bound as optional and code that uses it tests for null.
void Item::Fields(engine::Binder& b) { b.Optional("m_separatorLineObj", m_separatorLineObj); }

// ---- toggles
void ItemToggle::Init() {
    SetActive_SeparatorLine(false);
    if (_subTextLabel) _subTextLabel->gameObject().SetActive(false);
    ink_ = m_titleLabel->color;
    // The exchange reads the flag and arms it in one step. A report that finds it false stays
    // silent and the next one is heard; as the flag starts false, the very first report is silent
    // too.
    m_toggle->onChange.Add([this] {
        UpdateStateLabel();
        if (std::exchange(m_isPlaySe, true)) Play(GetValue() ? SeType::SYS_TOGGLE_ON : SeType::SYS_TOGGLE_OFF);
    });
}
void ItemToggle::SetValue(bool value, bool isDisablePlayse) {
    m_toggle->Set(value);
    // Cleared after Set, so that a report made within Set cannot use it up. The next change after
    // this call is the silent one.
    if (isDisablePlayse) m_isPlaySe = false;
}
void ItemToggle::SetSutTextLabel(std::string_view text) {
    if (!_subTextLabel) return;
    _subTextLabel->text = text;
    _subTextLabel->gameObject().SetActive(true);
}
void ItemToggle::SetStateText(std::string onText, std::string offText) {
    m_OnText = std::move(onText);
    m_OffText = std::move(offText);
    UpdateStateLabel();
}
void ItemToggle::UpdateStateLabel() {
    // Needs both texts. While either is empty, as before SetStateText, the label keeps the text it
    // has.
    if (m_stateLabel && !m_OnText.empty() && !m_OffText.empty()) m_stateLabel->text = GetValue() ? m_OnText : m_OffText;
}
void ItemToggle::SetActive_StateText(bool isActive) {
    if (m_stateLabel) m_stateLabel->gameObject().SetActive(isActive);
}
void ItemToggle::SetStateTextLocalPos(Vec3 at) {
    if (m_stateLabel) m_stateLabel->gameObject().SetLocalPosition(at);
}
void ItemToggle::SetToggleLooks(bool isNormal) {
    UIManager::SetObjectToGrey(m_toggle->gameObject(), !isNormal);
    // Read before the first Set, because that call flips the value and the second one has to
    // restore it.
    bool const value = GetValue();  // draws the check mark again
    m_toggle->Set(!value);
    m_toggle->Set(value);
    // Without its collider the toggle receives no touches, so a grey one cannot be switched by
    // hand.
    if (auto* box = m_toggle->gameObject().GetComponent<engine::BoxCollider>()) box->SetEnabled(isNormal);
}
void ItemToggle::SetLabelLooks(bool isNormal) {
    for (auto const& label : {m_stateLabel, m_titleLabel}) {
        if (!label) continue;
        UIManager::SetObjectToGrey(label->gameObject(), !isNormal);
        // Comes after the grey call, so this colour is the one that stays. Both labels use the
        // colour taken from the title, at half alpha when grey.
        label->color = Shade(ink_, !isNormal);
    }
}
// Shared by the on and off sprites. MakePixelPerfect can change the sprite's width and height, so
// it must run before the collider copies them.
void ItemToggle::SetSprite(engine::Sprite& sprite, std::string_view spriteName, bool isMakePixelPerfect,
                           bool isCollisionResize) {
    sprite.spriteName = spriteName;
    if (isMakePixelPerfect) sprite.MakePixelPerfect();
    if (isCollisionResize) FitCollider(m_toggle->gameObject().GetComponent<engine::BoxCollider>(), sprite);
}
void ItemToggle::SetSpriteONName(std::string_view spriteName, bool isMakePixelPerfect, bool isCollisionResize) {
    SetSprite(*_spriteON, spriteName, isMakePixelPerfect, isCollisionResize);
}
void ItemToggle::SetSpriteOFFName(std::string_view spriteName, bool isMakePixelPerfect, bool isCollisionResize) {
    SetSprite(*_spriteOFF, spriteName, isMakePixelPerfect, isCollisionResize);
}
void ItemToggle::SetButtonEnable(bool isEnable) {
    // A toggle without a Button is left alone.
    auto* button = m_toggle->gameObject().GetComponent<engine::Button>();
    if (button && button->Enabled() != isEnable) button->SetEnabled(isEnable);
}
void ItemToggle::SetScrollView(engine::ScrollView& view) { ScrollsWith(m_toggle->gameObject(), view); }
void ItemToggle::Fields(engine::Binder& b) {
    Item::Fields(b);
    b("m_titleLabel", m_titleLabel), b("m_toggle", m_toggle);
    b.Optional("_subTextLabel", _subTextLabel), b.Optional("m_stateLabel", m_stateLabel);
    b("_spriteON", _spriteON), b("_spriteOFF", _spriteOFF);
}

// ---- sliders, 0 to 10
void ItemSlider::Init() {
    SetActive_SeparatorLine(false);
    m_slider->onChange.Add([this] {
        // Rounds up, so any value above 0 shows at least 1: 0.01 gives 1, and 0.25 gives 2.5,
        // shown as 3. Moving on to 0.28 gives 3 again, which is no new step and makes no sound.
        auto const text = std::to_string(int(std::ceil(GetValue() * 10)));
        bool const isStep = m_valueLabel->text != text;  // one sound for each step, not for each movement
        m_valueLabel->text = text;
        // The exchange must stand left of the &&, so that it runs even when the number is
        // unchanged. Otherwise such a report would leave the flag false and mute the next real
        // step.
        if (std::exchange(m_isPlaySe, true) && isStep) Play(SeType::SYS_BAR_SLIDE);
    });
}
void ItemSlider::SetValue(float value) {
    m_slider->SetValue(value);
    m_isPlaySe = false;
}
void ItemSlider::SetLooks(bool isOn) {
    m_foregroundSprite->spriteName = isOn ? "gauge_blue_bottom" : "gauge_gray_bottom";
    _foregroundEdgeSprite->spriteName = isOn ? "gauge_blue_edge" : "gauge_gray_edge";
    m_thumbSprite->spriteName = isOn ? "btn_gauge_on" : "btn_gauge_off";
}
void ItemSlider::SetScrollView(engine::ScrollView& view) {
    // Sets up the drag components the row already has, at any depth below it, and adds none.
    for (auto* hook : gameObject().GetComponentsInChildren<engine::DragScrollView>(true)) {
        hook->SetEnabled(true);
        hook->scrollView = view;
        hook->isDraggable = false;  // dragging only moves the slider, not the list
    }
}
void ItemSlider::Fields(engine::Binder& b) {
    Item::Fields(b);
    b("m_titleLabel", m_titleLabel), b("m_valueLabel", m_valueLabel), b("m_slider", m_slider);
    b("m_foregroundSprite", m_foregroundSprite), b("_foregroundEdgeSprite", _foregroundEdgeSprite);
    b("m_thumbSprite", m_thumbSprite);
}

// ---- selection lists
void ItemSelect::Init() {
    SetActive_SeparatorLine(false);
    ink_ = m_titleLabel->color;
    _list->SetActive(false);
    _listCollider->SetEnabled(false);
    // Only a template: AddChoice copies it and switches the copy on.
    _resolutionItem->SetActive(false);
    _button->onClick.Add([this] {
        // Read before the list changes, since both the sound and the new state depend on it: an
        // open list closes with the cancel sound, a closed one opens with the button sound.
        bool const isOpen = _list->ActiveSelf();
        Play(isOpen ? SeType::SYS_BTN_CANCEL : SeType::SYS_COMMON_BUTTON);
        SetListVisible(!isOpen);
    });
    engine::EventListener::Get(_listCollider->gameObject()).onPress.Add([this](GameObject&, bool isPressed) {
        // The event comes for press and release. Acting on the press alone gives one sound and one
        // closing.
        if (!isPressed) return;
        Play(SeType::SYS_BTN_CANCEL);
        SetListVisible(false);
    });
}
// The three parts must change together. A collider left on would keep catching touches for a
// closed list, and the larger depth lifts an open list above other selection rows, which rest at
// ClosedDepth.
void ItemSelect::SetListVisible(bool isVisible) {
    _list->SetActive(isVisible);
    _listCollider->SetEnabled(isVisible);
    gameObject().NeedComponent<engine::Panel>().depth = isVisible ? OpenDepth : ClosedDepth;
}
static Label* Part(GameObject& place, std::string_view name) {
    auto* part = place.Find(name);
    return part ? part->GetComponent<Label>() : nullptr;
}
// Ignores a part that the place lacks and hides one whose text is empty. This lets ShowText and
// ShowResolution use the same objects for different formats.
static void ShowPart(GameObject& place, std::string_view name, std::string_view text) {
    if (auto* label = Part(place, name)) {
        label->text = text;
        label->gameObject().SetActive(!text.empty());
    }
}
// The place is either the closed row's _state or one choice in the list, so both look alike.
void ItemSelect::ShowText(GameObject& place, std::string_view text) {
    ShowPart(place, "width", "");
    ShowPart(place, "height", "");
    if (auto* label = Part(place, "center")) label->width = TextWidth;
    ShowPart(place, "center", text);
}
void ItemSelect::ShowResolution(GameObject& place, std::string_view value) {
    constexpr std::string_view by = "×";
    // For "1280×720" the sign is found at 4, so the width is "1280". The height starts after
    // by.size() bytes, not after 1, because × takes two bytes in UTF-8. Without a sign, the whole
    // text goes into the width and the height is hidden.
    auto const at = value.find(by);
    ShowPart(place, "center", by);
    ShowPart(place, "width", value.substr(0, at));
    ShowPart(place, "height", at == value.npos ? "" : value.substr(at + by.size()));
}
// Does not run _onClick, so a value set by code is shown and stored but not reported to the owner.
void ItemSelect::SetValue(std::string_view value) {
    _currentValue = value;
    ShowText(*_state, value);
}
void ItemSelect::SetResolutionValue(std::string_view value) {
    _currentValue = value;
    ShowResolution(*_state, value);
}
GameObject& ItemSelect::AddChoice(std::string value, void (ItemSelect::*take)(std::string_view)) {
    auto& choice = engine::AddChild(_table->gameObject(), *_resolutionItem);
    choice.SetActive(true);
    // The view is known only after SetScrollView, so that call must come before the choices are
    // made if drags on them should scroll.
    if (_parentScrollView) ScrollsWith(choice, *_parentScrollView);
    auto* highlight = choice.GetComponentInChildren<engine::Sprite>(true);
    if (highlight) {
        _originalColor = highlight->color;
        highlight->SetEnabled(false);
    }
    auto& listener = engine::EventListener::Get(choice);
    engine::Ref<engine::Sprite> const lit = highlight;
    listener.onHover.Add([lit](GameObject&, bool isOver) {
        if (lit) lit->SetEnabled(isOver);
    });
    // `take` is SetValue or SetResolutionValue. It runs before _onClick, so the owner's callbacks
    // already get the new value from GetValue.
    listener.onClick.Add([this, lit, value = std::move(value), take](GameObject&) {
        Play(SeType::SYS_TOGGLE_ON);
        if (lit) lit->SetEnabled(false);
        SetListVisible(false);
        (this->*take)(value);
        _onClick();
    });
    return choice;
}
void ItemSelect::FitList(const GameObject& last) {
    auto const* row = last.GetComponent<engine::Widget>();
    int const rows = int(_table->GetChildList().size()), height = row ? row->height : 0;
    // The padding counts above and below each row. Three rows of height 40 with a padding of 2
    // give 3 * (40 + 4) + 10 = 142. A choice without a Widget counts with height 0.
    _listSprite->height = rows * (height + int(2 * _table->padding.y)) + BOTTOM_PADDING;
}
void ItemSelect::SetPossibleValues(const std::vector<std::string>& possibleValues, bool resizeListSprite,
                                   const TextChange& change) {
    _possibleValues.clear();
    for (auto& item : std::exchange(_items, {}))
        if (item) item->Destroy();
    auto values = possibleValues;
    // A list that opens upward is stacked from the bottom. A, B, C are therefore added as C, B, A,
    // which leaves A on top.
    if (_isOpenDirectionUp) std::ranges::reverse(values);
    for (auto const& value : values) {
        // Tests the text before `change`. From here on only the changed text is kept, so GetValue
        // returns that and not the original.
        if (value.empty()) continue;
        auto const kept = change ? change(value) : value;
        _possibleValues.push_back(kept);
        auto& choice = AddChoice(kept, &ItemSelect::SetValue);
        _items.push_back(choice);
        ShowText(choice, kept);
    }
    if (_isOpenDirectionUp) {
        // Restores the caller's order, so PossibleValues gives A, B, C whichever way the list
        // opens.
        std::ranges::reverse(_possibleValues);
        _table->pivot = engine::Pivot::BottomLeft;
        _table->direction = engine::Table::Direction::Up;
        auto& rows = _table->gameObject();
        rows.SetLocalPosition({rows.LocalPosition().x, 14, rows.LocalPosition().z});
        _listSprite->pivot = engine::Pivot::Bottom;
        _list->SetLocalPosition({_list->LocalPosition().x, 12, _list->LocalPosition().z});
    }
    _table->Reposition();
    // With no choices there is no row to measure, so the background keeps its height.
    if (resizeListSprite && !_items.empty()) FitList(*_items.back());
}
void ItemSelect::SetPossibleIdValues(const std::vector<std::string>& possibleValues, bool resizeListSprite) {
    // The rows hold the text in the current language, so compare GetValue with texts, not with
    // keys.
    SetPossibleValues(possibleValues, resizeListSprite,
                      [](const std::string& key) { return std::string(SystemText::Current().Get(key)); });
}
void ItemSelect::SetPossibleResolutionValues(const std::vector<std::string>& possibleValues, bool resizeListSprite) {
    for (auto const& value : possibleValues) {
        // Adds to the choices already in the table and leaves _possibleValues as it is.
        auto& choice = AddChoice(value, &ItemSelect::SetResolutionValue);
        ShowResolution(choice, value);
        _table->Reposition();
        if (resizeListSprite) FitList(choice);
    }
}
void ItemSelect::SetToGrey(bool isGrey) {
    UIManager::SetObjectToGrey(gameObject(), isGrey);
    // The grey call covers the whole row, so the lines from here on set right the parts that must
    // not follow it: first the separator, then the title, the highlights and the collider.
    if (m_separatorLineObj) UIManager::SetObjectToGrey(*m_separatorLineObj, false);
    m_titleLabel->color = Shade(ink_, isGrey);
    for (auto* sprite : _table->gameObject().GetComponentsInChildren<engine::Sprite>(true))
        sprite->color = _originalColor;
    // The collider may be on only while the list is open; otherwise it would block the rows below.
    _listCollider->SetEnabled(_list->ActiveSelf());
}
void ItemSelect::SetScrollView(engine::ScrollView& view) {
    ScrollsWith(_listCollider->gameObject(), view);
    ScrollsWith(_button->gameObject(), view);
    // Kept for choices that AddChoice makes later.
    _parentScrollView = view;
}
void ItemSelect::Fields(engine::Binder& b) {
    Item::Fields(b);
    b("m_titleLabel", m_titleLabel), b("_button", _button), b("_state", _state), b("_list", _list);
    b("_resolutionItem", _resolutionItem), b("_listCollider", _listCollider), b("_listSprite", _listSprite);
    b("_table", _table), b("_isOpenDirectionUp", _isOpenDirectionUp);
}

// ---- buttons and labels
void ItemButton::SetSubLabelText(std::string_view text) {
    _subLabel->text = text;
    _subLabel->gameObject().SetActive(true);
}
void ItemButton::SetSpriteName(std::string_view spriteName, bool isMakePixelPerfect, bool isCollisionResize) {
    // The button holds its own name for the normal state, so both are set to keep them equal.
    _sprite->spriteName = _button->normalSprite = spriteName;
    if (isMakePixelPerfect) _sprite->MakePixelPerfect();
    if (isCollisionResize) FitCollider(_button->gameObject().GetComponent<engine::BoxCollider>(), *_sprite);
}
void ItemButton::SetSpriteOnButtonName(std::string_view spriteName, bool isMakePixelPerfect) {
    if (!_spriteOnButton) return;
    _spriteOnButton->spriteName = spriteName;
    if (isMakePixelPerfect) _spriteOnButton->MakePixelPerfect();
}
void ItemButton::SetActive_SpriteOnButton(bool isActive) {
    if (_spriteOnButton) _spriteOnButton->gameObject().SetActive(isActive);
}
void ItemButton::SetSpriteOnButtonPos(Vec3 at) {
    if (_spriteOnButton) _spriteOnButton->gameObject().SetLocalPosition(at);
}
void ItemButton::SetToGrey(bool isGrey) {
    UIManager::SetObjectToGrey(gameObject(), isGrey);
    if (m_separatorLineObj) UIManager::SetObjectToGrey(*m_separatorLineObj, false);
    _subLabel->color = Shade(ink_, isGrey);
    // Look and use change together: a grey button takes no clicks.
    _button->SetEnabled(!isGrey);
}
void ItemButton::Fields(engine::Binder& b) {
    Item::Fields(b);
    b("_label", _label), b("_subLabel", _subLabel), b("_button", _button), b("_sprite", _sprite);
    b.Optional("_spriteOnButton", _spriteOnButton);
}
void ItemLabel::Fields(engine::Binder& b) {
    Item::Fields(b);
    b("_label", _label);
}
}  // namespace quivel::Dialog::Setting

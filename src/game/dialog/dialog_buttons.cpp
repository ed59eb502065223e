// The dialog's buttons, up to three: look, text, action and position of each type.
#include <algorithm>

#include "dialog_actions.h"
#include "dialog_base.h"
#include "engine/device/device.h"
#include "framework/boot/software_reset.h"
#include "framework/util/system_text.h"
#include "game/ui/ui_manager.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;

namespace {
// Names of the two looks of one button; SetButtonSprite uses the off name for both the normal and
// the hover state.
struct SpriteRow {
    std::string_view off, on;
};
// Indexed by the number of a ButtonSprite, so the order of the rows must follow that enum. A value
// past the end gets an empty row in SetButtonSprite.
constexpr SpriteRow sprites[] = {
    {"btn_common_02_m_off", "btn_common_02_m_on"}, {"btn_common_01_m_off", "btn_common_01_m_on"},
    {"btn_common_04_m_off", "btn_common_04_m_on"}, {"btn_common_03_m_off", "btn_common_03_m_on"},
    {"btn_common_02_s_off", "btn_common_02_s_on"}, {"btn_common_04_s_off", "btn_common_04_s_on"}};

// ---- actions of some types

void Retry(DialogBase& dialog) {
    // With no callback set, the press still runs the rest of Click, so the dialog can close as
    // usual.
    if (auto& retry = DialogActions::Get().retry) retry(dialog.request);
}
void GoToStore(DialogBase& dialog) {
    if (auto& goToStore = DialogActions::Get().goToStore) goToStore(dialog.request);
}
void BackToTitle(DialogBase&) { SoftwareReset::exec(); }
void QuitApplication(DialogBase&) { UIManager::ApplicationQuit(); }

void BackToHome(DialogBase&) {
    UiHost::Get().LoadingViews().CloseInSceneCenter(true, false);
    GoHome();
}
void ShowRecommendedDevices(DialogBase&) {
    UIManager::ShowDialogUrl(std::string(SystemText::Current().Get("Common_0134")),
                             PageAddress("URL_RecommendedDevices"));
}

// ---- types and layouts

using Sprite = DialogBase::ButtonSprite;
// What a button gets from its type alone. The text is a key for SystemText, not the words shown.
struct TypeRow {
    Sprite sprite;
    std::string_view text;  // "": the caller sets it
    SeType se;
    // A plain function pointer keeps the row usable in a constexpr table. Null means that the type
    // brings no action and the caller gives one through SetButtonDelegate.
    void (*click)(DialogBase&) = nullptr;
};
// The number of a ButtonType is the row index, and Button's constructor reads the row without a
// range check, so rows and enum must keep the same order.
constexpr TypeRow types[] = {
    {Sprite::BLUE, "", SeType::SYS_BTN_DECIDE},
    {Sprite::RED, "", SeType::SYS_BTN_DECIDE},
    {Sprite::GRAY, "", SeType::SYS_BTN_CANCEL},
    {Sprite::YELLOW, "", SeType::SYS_BTN_DECIDE},
    {Sprite::BLUE, "Common_0004", SeType::SYS_BTN_DECIDE},
    {Sprite::BLUE, "Common_0003", SeType::SYS_BTN_DECIDE},
    {Sprite::GRAY, "Common_0008", SeType::SYS_BTN_CANCEL},
    {Sprite::GRAY, "Common_0005", SeType::SYS_BTN_CANCEL},
    {Sprite::BLUE, "Common_0133", SeType::SYS_BTN_DECIDE, Retry},
    {Sprite::GRAY, "Common_0131", SeType::SYS_BTN_CANCEL_TRANS, BackToTitle},
    {Sprite::GRAY, "Common_0132", SeType::SYS_BTN_CANCEL_TRANS, BackToHome},
    {Sprite::GRAY, "Common_0135", SeType::SYS_BTN_CANCEL, QuitApplication},
    {Sprite::BLUE, "Common_0136", SeType::SYS_BTN_DECIDE, GoToStore},
    {Sprite::BLUE, "Common_0134", SeType::SYS_BTN_DECIDE, ShowRecommendedDevices},
};
// Stops the build when a type is added without its row: 14 rows need RecommendedList to be 13. It
// works only while that type is the last one, and it can't notice swapped rows.
static_assert(std::size(types) == int(DialogBase::ButtonType::RecommendedList) + 1);

using Type = DialogBase::ButtonType;
// Ends a row of layouts. SetButtonLayout stops at the first None, so a row must have no gap before
// a button.
constexpr int None = -1;
constexpr int T(Type type) { return int(type); }
// Indexed by DialogButtonLayout. Columns stand for button1 to button3, not for places from left to
// right; those come from the table of edges below.
constexpr int layouts[][3] = {
    {None, None, None},
    {T(Type::OK), None, None},
    {T(Type::Decision), None, None},
    {T(Type::Close), None, None},
    {T(Type::BackToTitle), None, None},
    {T(Type::Gray), None, None},
    {T(Type::Red), None, None},
    {T(Type::Yellow), None, None},
    {T(Type::Blue), T(Type::Cancel), None},
    {T(Type::Red), T(Type::Cancel), None},
    {T(Type::Blue), T(Type::Gray), None},
    {T(Type::Blue), T(Type::Red), None},
    {T(Type::Gray), T(Type::Gray), None},
    {T(Type::Blue), T(Type::Red), T(Type::Gray)},
    {T(Type::Gray), T(Type::Cancel), T(Type::Blue)},
    {T(Type::Gray), T(Type::Gray), T(Type::Blue)},
    {T(Type::Yellow), T(Type::Cancel), None},
    {T(Type::Blue), None, None},
    {T(Type::Blue), T(Type::Blue), None},
    {T(Type::Blue), T(Type::Blue), T(Type::Blue)},
};
static_assert(std::size(layouts) == int(DialogButtonLayout::BlueButton_BlueButton_BlueButton) + 1);

// Left and right edges, from the middle of the window, by the number of buttons.
struct Edges {
    int left, right;
};
// The first index is the number of buttons minus one, the second the button. Of two buttons the
// first stands on the right; of three the first is in the middle, the second on the left and the
// third on the right. Each is 256 wide.
constexpr Edges places[3][3] = {
    {{-128, 128}, {}, {}}, {{8, 264}, {-264, -8}, {}}, {{-128, 128}, {-398, -142}, {142, 398}}};
}  // namespace

// A text from the caller wins over the one of the type. With neither, Text stays unset and
// ShowButtons leaves the label as it is.
DialogBase::Button::Button(ButtonType type, DialogBase::Text text) : Type(type), Text(std::move(text)) {
    auto const& row = types[int(type)];
    Sprite = row.sprite;
    SE = row.se;
    OnClick = row.click;
    // Tests the member, since the parameter has already been moved from.
    if (!Text && !row.text.empty()) Text = SystemText::Current().Get(row.text);
}

// Rebuilds the list from one row of the table. A number outside the table empties the list but
// leaves the buttons on screen unchanged.
void DialogBase::SetButtonLayout(ButtonLayout btLayout) {
    _buttonList.clear();
    if (btLayout == ButtonLayout::NONE) return ButtonBase->SetActive(false);
    if (int(btLayout) < 0 || int(btLayout) >= int(std::size(layouts))) return;
    auto const& all = layouts[int(btLayout)];
    // Only the last button asks for ShowButtons, so the screen is updated once. For {Blue, Cancel,
    // None}, i = 0 passes false and i = 1 passes true because the next entry is None. Testing i ==
    // 2 first avoids reading a fourth entry.
    for (int i = 0; i < 3 && all[i] != None; ++i) AddButton(ButtonType(all[i]), i == 2 || all[i + 1] == None);
}

// To add several buttons, pass false for isReflect until the last one; until then the list grows
// but the buttons on screen don't change.
void DialogBase::AddButton(ButtonType type, bool isReflect, Text text) {
    _buttonList.emplace_back(type, std::move(text));
    if (_buttonList.size() == 1) SetScrollBottomAnchor(true);
    if (isReflect) ShowButtons();
}

// Writes the list to the three buttons. It resets sounds, sprites and OnClose_ForSystem, so
// SetButtonSe, SetButtonSprite and SetButtonDestroyDelegate must come after the layout or their
// values are lost. Entries after the third are ignored.
void DialogBase::ShowButtons() {
    auto const count = std::min<std::size_t>(_buttonList.size(), 3);
    Ref<engine::Button> const buttons[] = {button1, button2, button3};
    Ref<engine::Label> const labels[] = {button1_Label, button2_Label, button3_Label};
    engine::Event<void()>* const clicks[] = {&onPushButton1, &onPushButton2, &onPushButton3};
    SeType* const sounds[] = {&ClickSe_Btn1, &ClickSe_Btn2, &ClickSe_Btn3};
    ButtonSprite looks[] = {ButtonSprite::GRAY, ButtonSprite::GRAY, ButtonSprite::GRAY};
    ButtonBase->SetActive(true);
    OnClose_ForSystem.Clear();
    for (std::size_t i = 0; i < 3; ++i) {
        buttons[i]->gameObject().SetActive(i < count);
        *sounds[i] = SeType::SYS_BTN_DECIDE;
        // A hidden button gets the default sound and the gray look, but its label and click event
        // keep what they had.
        if (i >= count) continue;
        auto const& button = _buttonList[i];
        looks[i] = button.Sprite;
        *sounds[i] = button.SE;
        if (button.Text) labels[i]->text = *button.Text;
        // Copies the pointer out of the entry, because the next SetButtonLayout clears the list
        // that button refers to.
        if (button.OnClick) clicks[i]->Set([this, click = button.OnClick] { click(*this); });
        if (auto* anchor = buttons[i]->gameObject().GetComponent<engine::Anchor>()) {
            // With two buttons, the second reads places[1][1], which is -264 to -8, left of the
            // middle.
            auto const& at = places[count - 1][i];
            anchor->left.absolute = at.left, anchor->right.absolute = at.right;
            anchor->ResetAnchors();
        }
    }
    SetButtonSprite(looks[0], looks[1], looks[2]);
}

void DialogBase::SetButtonSprite(ButtonSprite btn1, ButtonSprite btn2, ButtonSprite btn3) {
    Ref<engine::Button> const buttons[] = {button1, button2, button3};
    ButtonSprite const looks[] = {btn1, btn2, btn3};
    for (int i = 0; i < 3; ++i) {
        // As an unsigned number, a negative value would become huge, so the one comparison below
        // covers both ends of the table.
        auto const look = std::size_t(looks[i]);
        auto const row = look < std::size(sprites) ? sprites[look] : SpriteRow{};
        buttons[i]->hoverSprite = row.off;
        buttons[i]->pressedSprite = row.on;
        buttons[i]->SetNormalSprite(row.off);
    }
}

// An unset text keeps the label, while a set but empty one clears it.
void DialogBase::SetButtonText(const Text& text_btn1, const Text& text_btn2, const Text& text_btn3) {
    if (text_btn1) button1_Label->text = *text_btn1;
    if (text_btn2) button2_Label->text = *text_btn2;
    if (text_btn3) button3_Label->text = *text_btn3;
}
void DialogBase::SetButtonSe(SeType btn1, SeType btn2, SeType btn3) {
    ClickSe_Btn1 = btn1, ClickSe_Btn2 = btn2, ClickSe_Btn3 = btn3;
}

// An empty action keeps the present one, so a type's own action survives. Call this after
// SetButtonLayout, which sets the actions of the types again.
void DialogBase::SetButtonDelegate(Action method_btn1, Action method_btn2, Action method_btn3, Action method_close) {
    if (method_btn1) onPushButton1.Set(std::move(method_btn1));
    if (method_btn2) onPushButton2.Set(std::move(method_btn2));
    if (method_btn3) onPushButton3.Set(std::move(method_btn3));
    if (method_close) OnClose.Set(std::move(method_close));
}
// Replaces the earlier list and drops empty functions.
void DialogBase::SetButtonDestroyDelegate(std::vector<Action> methods) {
    OnClose_ForSystem.Clear();
    for (auto& method : methods)
        if (method) OnClose_ForSystem.Add(std::move(method));
}
void DialogBase::SetReturnMsg(GameObject* obj, std::string msg_btn1, std::string msg_btn2, std::string msg_btn3,
                              std::string msg_close) {
    returnObj = obj;
    returnMsg_ = {std::move(msg_btn1), std::move(msg_btn2), std::move(msg_btn3)};
    closeMsg = std::move(msg_close);
}

void DialogBase::SetButtonDisable(bool button1Grey, bool button2Grey, bool button3Grey, bool closeGrey) {
    UIManager::SetObjectToGrey(button1->gameObject(), button1Grey);
    UIManager::SetObjectToGrey(button2->gameObject(), button2Grey);
    UIManager::SetObjectToGrey(button3->gameObject(), button3Grey);
    UIManager::SetObjectToGrey(CloseButton->gameObject(), closeGrey);
}
void DialogBase::Button2Grey(bool isGrey) { UIManager::SetObjectToGrey(button2->gameObject(), isGrey); }

// Presses the first button from code, so it makes the checks itself: the object must be active,
// the button enabled, and its collider, if it has one, enabled too.
void DialogBase::PressButton1() {
    auto* const box = button1->gameObject().GetComponent<engine::BoxCollider>();
    if (button1->gameObject().ActiveInHierarchy() && button1->IsEnabled() && (!box || box->Enabled())) Click(0);
}
// Takes 0 to 2. The order is sound, message, event, then closing, so receivers run while the
// dialog is still open.
void DialogBase::Click(int button) {
    if (dialogNowScene != DialogScene::WAIT) return;
    // Receivers may destroy this dialog. The reference then tests false, and the checks below
    // return before touching a member again.
    Ref<DialogBase> const self = this;
    UiHost::Get().PlaySe(button == 0 ? ClickSe_Btn1 : button == 1 ? ClickSe_Btn2 : ClickSe_Btn3);
    // A copy, so the text stays valid even if the receiver destroys the dialog or sets new
    // messages.
    if (auto const message = returnMsg_[std::size_t(button)]; returnObj && !message.empty())
        returnObj->SendMessage(message);
    if (!self) return;
    (button == 0 ? onPushButton1 : button == 1 ? onPushButton2 : onPushButton3)();
    if (!self) return;
    // Read after the event, so a handler can still decide whether its own press closes the dialog.
    if (!(button == 0 ? isNotCloseWindowButton1 : button == 1 ? isNotCloseWindowButton2 : isNotCloseWindowButton3))
        Close();
}
}  // namespace quivel

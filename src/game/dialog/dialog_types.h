// Describes a dialog for callers, without the implementation.
#pragma once
#include <functional>
#include <string>

namespace quivel {
class DialogBase;

enum class DialogSize { S, M, L, XL, BATTLE_LOG };

// Buttons in their order. If there are two, the first is on the right; if there are three, it is in the middle.
// clang-format off
enum class DialogButtonLayout {
    NONE, OkBtn, DecisionBtn, CloseBtn, BackToTitleBtn, GrayBtn, RedBtn, YellowBtn, BlueBtn_CancelBtn, RedBtn_CancelBtn,
    BlueBtn_GrayBtn, BlueBtn_RedBtn, GrayBtn_GrayBtn, BlueBtn_RedBtn_GrayBtn, GrayBtn_CancelBtn_BlueBtn,
    GrayBtn_GrayBtn_BlueBtn, BattleEvolveConfirm, BlueButton, BlueButton_BlueButton, BlueButton_BlueButton_BlueButton
};
// clang-format on

// A dialog opens above all others of its tier and of lower tiers. Those of higher tiers stay above it. The values are
// the lowest panel depths.
enum class DialogTier { Ordinary = 0, Question = 2000, Notice = 3000, Failure = 5000 };

// A dialog with only texts and buttons. Texts are shown as they are; an empty one keeps the layout's text.
struct DialogSpec {
    DialogSize size = DialogSize::S;
    std::string title, text;
    bool isWrapText = false;
    DialogButtonLayout layout = DialogButtonLayout::OkBtn;
    std::string button1, button2, button3;
    std::function<void()> onPushButton1, onPushButton2, onPushButton3;
    std::function<void()> onCloseStart, onClose, onCloseWithoutSelect;
    DialogTier tier = DialogTier::Ordinary;
    bool isSystem = false;       // above all ordinary dialogs
    bool canCloseBeside = true;  // by the close button, a tap beside the window or the back key
};
}  // namespace quivel

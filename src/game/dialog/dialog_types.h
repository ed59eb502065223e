// What a caller says about a dialog, without knowing how one works.
#pragma once
#include <functional>
#include <string>

namespace quivel {
class DialogBase;

enum class DialogSize { S, M, L, XL, BATTLE_LOG };

// The buttons in their order. With two, the first stands on the right; with three, in the middle.
// clang-format off
enum class DialogButtonLayout {
    NONE, OkBtn, DecisionBtn, CloseBtn, BackToTitleBtn, GrayBtn, RedBtn, YellowBtn, BlueBtn_CancelBtn, RedBtn_CancelBtn,
    BlueBtn_GrayBtn, BlueBtn_RedBtn, GrayBtn_GrayBtn, BlueBtn_RedBtn_GrayBtn, GrayBtn_CancelBtn_BlueBtn,
    GrayBtn_GrayBtn_BlueBtn, BattleEvolveConfirm, BlueButton, BlueButton_BlueButton, BlueButton_BlueButton_BlueButton
};
// clang-format on

// For those that must stand above others, whichever opens later. All else is stacked by itself.
struct DialogDepth {
    static constexpr int Question = 2000, Notice = 3000, Failure = 6000;
};

// A dialog that is nothing but texts and buttons. Texts are as they are shown; an empty one keeps what the layout says.
struct DialogSpec {
    DialogSize size = DialogSize::S;
    std::string title, text;
    bool isWrapText = false;
    DialogButtonLayout layout = DialogButtonLayout::OkBtn;
    std::string button1, button2, button3;
    std::function<void()> onPushButton1, onPushButton2, onPushButton3;
    std::function<void()> onCloseStart, onClose, onCloseWithoutSelect;
    int panelDepth = -1;         // -1: the usual one; else see DialogDepth
    bool isSystem = false;       // above all ordinary ones
    bool canCloseBeside = true;  // by its close button, a tap beside it or the back key
};
}  // namespace quivel

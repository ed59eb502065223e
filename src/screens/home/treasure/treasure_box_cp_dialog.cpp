/*
 * Shows the progress of the chest campaign in a dialog, and keeps the button for it in step with
 * the campaign's period. TreasureBoxCpButton looks at Data::TreasureBoxCp about once a second; a
 * tap runs CreateDialog, which builds the window and fills its content through SetData. The
 * gauge's fill and its marks both come from the tables in StepsOf, so they agree. HomeTreasureRows
 * lists the components and templates by the names under which they are found.
 */
#include "screens/home/treasure/treasure_box_cp_dialog.h"

#include <algorithm>
#include <vector>

#include "engine/core/templates.h"
#include "framework/util/time_util.h"
#include "game/dialog/dialog_base.h"
#include "game/panels/treasure_box.h"
#include "game/ui/ui_manager.h"
#include "screens/rows.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

// ---- the dialog

static const std::vector<float>& StepsOf(int nextGrade) {
    // One row for each next grade, holding the gauge's fill after 0, 1, 2 and more steps. Row 0
    // means that no grade follows, and is full at once. The clamp below admits every index up to
    // Grades, so a larger Grades needs another row here.
    static const std::vector<float> steps[] = {
        {1},
        {0, 1},
        {0, 0.156f, 0.33f, 0.503f, 0.676f, 0.848f, 1},
        {0, 0.114f, 0.244f, 0.373f, 0.502f, 0.631f, 0.761f, 0.892f, 1},
        {0, 0.087f, 0.192f, 0.294f, 0.397f, 0.5f, 0.605f, 0.709f, 0.812f, 0.917f, 1}};
    return steps[std::clamp(nextGrade, 0, TreasureBoxCp::Grades)];
}
// For example, FilledBy(2, 3) gives 0.503, and FilledBy(2, 9) is limited to the row's last index,
// 6, and gives 1. FilledBy(0, n) is 1 for any n.
float TreasureBoxCpDialog::FilledBy(int nextGrade, int steps) {
    auto const& values = StepsOf(nextGrade);
    return values[std::size_t(std::clamp(steps, 0, int(values.size()) - 1))];
}
// Grade 0 is valid here too, so the table of box IDs needs an entry for it besides those of the
// real grades.
static std::string BoxOf(int grade, bool isOpen = false) {
    return TreasureBox::SpriteName(TreasureBoxCp::GRADE_TO_TREASURE_BOX_ID[std::clamp(grade, 0, TreasureBoxCp::Grades)],
                                   isOpen);
}

void TreasureBoxCpDialog::SetData(const TreasureBoxCp& campaign) {
    bool const isOpened = campaign.IsTreasureBoxOpened();
    // Exactly one of the two groups is visible, but the sprites of both are filled below.
    _openedBoxParts->SetActive(isOpened);
    _notOpenedBoxParts->SetActive(!isOpened);
    _openedBoxSprite->spriteName = BoxOf(campaign.CurrentGrade, true);
    UIManager::SetObjectToGrey(_openedBoxSprite->gameObject(), true);
    _currentBoxSprite->spriteName = BoxOf(campaign.CurrentGrade);
    _currentBoxSprite->alpha = campaign.CurrentGrade > 0 ? 1 : 0.35f;  // no box yet
    _nextBoxSprite->spriteName = BoxOf(campaign.NextGrade);
    _gradeGauge->SetValue(FilledBy(campaign.NextGrade, campaign.CurrentMemory));
    // After the last grade NextGrade is 0, whose row has no inner steps. The full gauge then keeps
    // the marks of the highest grade.
    SetMarks(campaign.NextGrade ? campaign.NextGrade : campaign.MaxGrade);
    _nextGradeLabel->text = Text("TreasureBoxCp_0005");
    // More memory than the maximum shows 0 instead of a negative rest.
    _nextGradeNumLabel->text = Text("TreasureBoxCp_0027", {std::max(0, campaign.MaxMemory - campaign.CurrentMemory)});
    // With a current grade of 2, the sprites 0 and 1 are opaque and the others faint.
    for (std::size_t i = 0; i < _gradeStepSprites.size(); ++i)
        _gradeStepSprites[i]->alpha = int(i) < campaign.CurrentGrade ? 1 : 0.22f;
}
// Copies the bound mark once for each inner step. Earlier copies aren't removed, so this should
// run once per dialog; CreateDialog does so with new content.
void TreasureBoxCpDialog::SetMarks(int nextGrade) {
    auto const& steps = StepsOf(nextGrade);
    auto& gauge = *mark_->gameObject().Parent();
    // The gauge is centred on its parent's origin. If the mark is at x = -150, the width is 300,
    // and a step at 0.156 lands at 300 * (0.156 - 0.5) = -103.2.
    float const width = 2 * std::abs(mark_->gameObject().LocalPosition().x);  // the mark is at the gauge's start
    // Leaves out the first and last values, which are the gauge's ends. Written as i + 1 < size,
    // the condition also holds for a row with a single value, which gets no marks.
    for (std::size_t i = 1; i + 1 < steps.size(); ++i) {
        auto& mark = engine::AddChild(gauge, mark_->gameObject());
        mark.SetLocalPosition({width * (steps[i] - 0.5f), 0, 0});
        mark.SetActive(true);
    }
}
void TreasureBoxCpDialog::Fields(engine::Binder& b) {
    for (std::size_t i = 0; i < _gradeStepSprites.size(); ++i) b("gradeStep" + std::to_string(i), _gradeStepSprites[i]);
    b("currentBox", _currentBoxSprite), b("nextBox", _nextBoxSprite), b("openedBox", _openedBoxSprite);
    b("gradeMark", mark_), b("gradeGauge", _gradeGauge), b("nextGradeLabel", _nextGradeLabel);
    b("nextGradeNumLabel", _nextGradeNumLabel), b("openedBoxParts", _openedBoxParts);
    b("notOpenedBoxParts", _notOpenedBoxParts);
}

// Hides the parent while the details are open, and shows it again when they close. The parent may
// be gone by then, so the Ref is tested.
static void CreateDetailDialog(Ref<DialogBase> parent) {
    parent->SetDisp(false);
    auto const back = [parent] {
        if (parent) parent->SetDisp(true);
    };
    auto* const detail = UiHost::Get().OpenDialog({.size = DialogSize::M,
                                                   .title = Text("TreasureBoxCp_0007"),
                                                   .text = Text("TreasureBoxCp_Detail"),
                                                   .isWrapText = true,
                                                   .onClose = back});
    // Without a detail dialog nothing would call onClose, and the parent would stay hidden.
    if (!detail) return back();
    parent->OnClose.Add([detail = Ref(*detail)] {  // a room's battle begins, and closes the parent
        if (detail && detail->IsOpen()) detail->Close();
    });
}
// Data::TreasureBoxCp must be set, because it is dereferenced below without a check.
DialogBase* TreasureBoxCpDialog::CreateDialog() {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("TreasureBoxCp_0001"));
    dialog->SetButtonLayout(DialogButtonLayout::GrayBtn);
    dialog->SetButtonText(Text("TreasureBoxCp_0023"));
    // The button for details must not close this dialog, which has to reappear after them.
    dialog->isNotCloseWindowButton1 = true;
    dialog->ClickSe_Btn1 = SeType::SYS_COMMON_BUTTON;
    dialog->onPushButton1.Set([dialog = engine::Ref(*dialog)] { CreateDetailDialog(dialog); });
    auto& content = engine::MakeTemplate("UI/layoutParts/TreasureBoxCpDialog");
    content.GetComponent<TreasureBoxCpDialog>()->SetData(*Data::TreasureBoxCp);
    content.SetActive(true);
    dialog->SetObj(content);
    return dialog;
}

// ---- the button

void TreasureBoxCpButton::Awake() {
    button_->onClick.Set([this] {
        UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
        // The dialog can be null, and onOpened is optional.
        if (auto* const dialog = TreasureBoxCpDialog::CreateDialog(); dialog && onOpened) onOpened(*dialog);
    });
}
// The period can begin or end while the screen is open, so it is checked again every second.
// OnEnable sets next_ to 0, which makes the first Update check at once.
void TreasureBoxCpButton::Update() {
    if (TimeUtil::Uptime() < next_) return;
    next_ = TimeUtil::Uptime() + 1;
    button_->gameObject().SetActive(Data::TreasureBoxCp && Data::TreasureBoxCp->IsWithinPeriod());
}
void TreasureBoxCpButton::Fields(engine::Binder& b) { b("treasureCpButton", button_); }

ScreenRows HomeTreasureRows() {
    using engine::TypeOf;
    // The dialog's template name must match the one that CreateDialog passes to MakeTemplate.
    return {.components = {{"TreasureBoxCpButton", &TypeOf<TreasureBoxCpButton>()},
                           {"TreasureBoxCpDialog", &TypeOf<TreasureBoxCpDialog>()}},
            .templates = {{"UI/layoutParts/TreasureBoxCpButton", &TypeOf<TreasureBoxCpButton>()},
                          {"UI/layoutParts/TreasureBoxCpDialog", &TypeOf<TreasureBoxCpDialog>()}}};
}
}  // namespace quivel

// The campaign of the growing chest: a dialog with its progress, a button that opens the dialog, and the opening at
// home.
#pragma once
#include <array>
#include <functional>

#include "engine/ui/controls.h"
#include "net/requests/home/treasure_box_cp.h"

namespace quivel {
class DialogBase;
class TreasureBox;

class TreasureBoxCpDialog : public engine::Component {  // "UI/layoutParts/TreasureBoxCpDialog"
public:
    static DialogBase* CreateDialog();  // null while an error dialog blocks others
    // Returns how much of the gauge is filled, because its steps aren't equally long. nextGrade: the grade to which
    // this gauge leads. Invalid values are limited to the nearest valid one.
    static float FilledBy(int nextGrade, int steps);
    void SetData(const TreasureBoxCp&);
    void Fields(engine::Binder&) override;

private:
    template <class T>
    using Ref = engine::Ref<T>;
    void SetMarks(int nextGrade);
    std::array<Ref<engine::Sprite>, TreasureBoxCp::Grades> _gradeStepSprites;
    Ref<engine::Sprite> _currentBoxSprite, _nextBoxSprite, _openedBoxSprite, mark_;
    Ref<engine::ProgressBar> _gradeGauge;
    Ref<engine::Label> _nextGradeLabel, _nextGradeNumLabel;
    Ref<engine::GameObject> _openedBoxParts, _notOpenedBoxParts;
};

// A button that layouts place wherever battles count for the campaign. It is hidden outside the campaign.
class TreasureBoxCpButton : public engine::Component {
public:
    std::function<void(DialogBase&)> onOpened;
    void Awake() override;
    void OnEnable() override { next_ = 0; }
    void Update() override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Button> button_;
    double next_ = 0;
};

void OpenTreasureBoxCpTreasureBox();  // at home, if a chest is waiting; runs in the background
// While the returned handle exists, the player sees the old number of rupies, so that it doesn't reveal what is in the
// box.
std::shared_ptr<void> HoldRupyCount();
bool IsTreasureBoxOpening();
}  // namespace quivel

// The campaign of the growing chest: how full it is, a button that tells it, and its opening at home.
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
    static DialogBase* CreateDialog();  // none while a blocking error is up
    // How full the gauge is that leads to that grade: its steps aren't equal. What no gauge has counts as the nearest.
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

// Layouts place it wherever the campaign can be played for. It is there only while that is on.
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

void OpenTreasureBoxCpTreasureBox();  // at home, if one is waiting; nothing else waits for it
// What is in a box isn't seen yet: as long as this lives, he sees the rupies that he had before.
std::shared_ptr<void> HoldRupyCount();
bool IsTreasureBoxOpening();
}  // namespace quivel

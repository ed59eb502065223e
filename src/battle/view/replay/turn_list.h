// How a replay is steered: a bar with the turn that is shown, pause and single steps, and a list of all turns to jump
// to. They only show and ask; the battle does the rest (jumps.cpp). Bodies: turn_list.cpp.
#pragma once
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "engine/ui/widget.h"

namespace battle {
class ReplayMoveTurnButton : public engine::Component {  // "Prefab/UI/Replay/ReplayMoveTurnButton"
public:
    void Awake() override;  // three of them sound by themselves
    void Fields(engine::Binder&) override;
    engine::Ref<engine::Button> BackButton, MenuButton, ForwardButton, StopReplayButton, ForwardReplayButton;
    engine::Ref<engine::Label> Label;  // the turn
};
class ReplayMoveTurnItem : public engine::Component {  // "Prefab/UI/Replay/ReplayMoveTurnItem"
public:
    void Awake() override;
    void Fields(engine::Binder&) override;
    engine::Ref<engine::Label> Label;
    engine::Ref<engine::Button> Button;
};
class ReplayMoveTurnPanel : public engine::Component {
public:
    void Fields(engine::Binder&) override;
    engine::Ref<engine::ScrollView> ScrollView;
    engine::Ref<engine::Grid> LogGrid;
};
class ReplayMoveTurnWindow : public engine::Component {  // "Prefab/UI/Replay/ReplayMoveTurnDialog"
public:
    void Fields(engine::Binder&) override;
    void SetUp(std::function<void()> onClose) { _bg->onClick.Set(std::move(onClose)); }
    void SetActive(bool);
    static float ScrollPosition(int currentTurn, int allTurn);  // 0 to 1; seven turns are seen at once
    void AdjustScrollPosition(int currentTurn, int allTurn);
    engine::Ref<ReplayMoveTurnPanel> InnerPanel;

private:
    engine::Ref<engine::Panel> _mainPanel;
    engine::Ref<engine::Button> _bg;
    std::optional<engine::Vec3> place_;  // where it rests
};

// The cover while a replay jumps.
class ReplaySkipAnimation : public engine::Component {  // "Prefab/UI/Replay/ReplaySkipAnimation"
public:
    static constexpr float FADE_TIME = 0.1f;
    void Fields(engine::Binder&) override;
    void SetUp();
    void Run();
    void End();
    void Hide();

private:
    void Fade(const engine::Ref<engine::Widget>&, float to);
    engine::Ref<engine::Widget> TitleSkip, Bg, FieldHideBg, ArcaneIn, ArcaneOut;
    engine::Ref<engine::Panel> MainPanel;
    engine::Ref<engine::GameObject> _effectObject;
};
void AddReplayParts();  // components and layouts
}  // namespace battle

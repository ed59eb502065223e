// The controls of a replay: a bar with the current turn, pause and single steps, and a list of all turns to jump to.
// They only show buttons. The battle does the work (jumps.cpp).
#pragma once
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "engine/ui/widget.h"

namespace battle {
class ReplayMoveTurnButton : public engine::Component {  // the layout "Prefab/UI/Replay/ReplayMoveTurnButton"
public:
    void Awake() override;  // adds sounds to three of the buttons
    void Fields(engine::Binder&) override;
    engine::Ref<engine::Button> BackButton, MenuButton, ForwardButton, StopReplayButton, ForwardReplayButton;
    engine::Ref<engine::Label> Label;  // shows the turn
};
class ReplayMoveTurnItem : public engine::Component {  // the layout "Prefab/UI/Replay/ReplayMoveTurnItem"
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
class ReplayMoveTurnWindow : public engine::Component {  // the layout "Prefab/UI/Replay/ReplayMoveTurnDialog"
public:
    void Fields(engine::Binder&) override;
    void SetUp(std::function<void()> onClose) { _bg->onClick.Set(std::move(onClose)); }
    void SetActive(bool);
    static float ScrollPosition(int currentTurn, int allTurn);  // from 0 to 1; seven turns are visible at once
    void AdjustScrollPosition(int currentTurn, int allTurn);
    engine::Ref<ReplayMoveTurnPanel> InnerPanel;

private:
    engine::Ref<engine::Panel> _mainPanel;
    engine::Ref<engine::Button> _bg;
    std::optional<engine::Vec3> place_;  // resting position
};

// Covers the table while a replay jumps.
class ReplaySkipAnimation : public engine::Component {  // the layout "Prefab/UI/Replay/ReplaySkipAnimation"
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
void AddReplayParts();  // registers the components and layouts
}  // namespace battle

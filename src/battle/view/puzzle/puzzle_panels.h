// Panels of a puzzle: the condition to meet, the hint, and the cover while the board is set up again.
#pragma once
#include <functional>
#include <string>

#include "engine/core/routine.h"
#include "engine/ui/controls.h"
#include "engine/ui/widget.h"

namespace battle {
// Covers the table and shows a title. Run covers it. End uncovers it when Run has finished.
class PuzzleAnimation : public engine::Component {  // the layout "Prefab/UI/PuzzleAnimation"
public:
    void Fields(engine::Binder&) override;
    void SetUp();
    void Run(bool isReset);  // isReset: the player wants to start again; otherwise the attempt has failed
    void End();
    bool IsPlaying() const { return isPlaying_; }
    float FadeOutDuration = 0.7f;  // seconds until the table is covered
    static constexpr float FadeInDuration = 0.475f;

private:
    static engine::Routine FadeOut(engine::Ref<PuzzleAnimation>, bool isReset);
    static engine::Routine FadeIn(engine::Ref<PuzzleAnimation>);
    engine::Ref<engine::Widget> TitleFailed, TitleReset, Bg, FieldHideBg, ArcaneIn, ArcaneOut;
    engine::Ref<engine::Label> TitleFailedLabel, TitleResetLabel;
    engine::Ref<engine::Panel> MainPanel;
    bool _isEndFadeOut = false, isPlaying_ = false;
};

class PuzzleWinConditionDisplay : public engine::Component {  // the layout "Prefab/UI/PuzzleWinConditionDisplay"
public:
    void Fields(engine::Binder&) override;
    // onComplete is called when the player has closed it
    void Setup(const std::string& winConditionText, std::function<void()> onComplete);

private:
    void OnClick();
    engine::Ref<engine::Label> _label, _titleLabel, _tapLabel;
    engine::Ref<engine::Button> _button;
    engine::Ref<engine::Panel> _panel;
    std::function<void()> onComplete_;
    bool _isAppeared = false;
};

class PuzzleHintDialog : public engine::Component {  // the layout "Prefab/UI/PuzzleHintDialog"
public:
    void Fields(engine::Binder&) override;
    void Setup(const std::string& winConditionText, const std::string& hintText);

private:
    engine::Ref<engine::Label> _winConditionLabel, _hintLabel;
};

void AddPuzzleParts();  // registers the components and layouts
}  // namespace battle

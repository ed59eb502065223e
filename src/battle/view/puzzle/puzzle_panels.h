// What a puzzle shows above the table: what must be done, a hint, and the cover under which the board is laid out anew.
#pragma once
#include <functional>
#include <string>

#include "engine/core/routine.h"
#include "engine/ui/controls.h"
#include "engine/ui/widget.h"

namespace battle {
// A title over the hidden table. Run covers it, End uncovers it as soon as Run is over.
class PuzzleAnimation : public engine::Component {  // "Prefab/UI/PuzzleAnimation"
public:
    void Fields(engine::Binder&) override;
    void SetUp();
    void Run(bool isReset);  // else the attempt has failed
    void End();
    bool IsPlaying() const { return isPlaying_; }
    float FadeOutDuration = 0.7f;  // whoever covers the table waits so long
    static constexpr float FadeInDuration = 0.475f;

private:
    static engine::Routine FadeOut(engine::Ref<PuzzleAnimation>, bool isReset);
    static engine::Routine FadeIn(engine::Ref<PuzzleAnimation>);
    engine::Ref<engine::Widget> TitleFailed, TitleReset, Bg, FieldHideBg, ArcaneIn, ArcaneOut;
    engine::Ref<engine::Label> TitleFailedLabel, TitleResetLabel;
    engine::Ref<engine::Panel> MainPanel;
    bool _isEndFadeOut = false, isPlaying_ = false;
};

class PuzzleWinConditionDisplay : public engine::Component {  // "Prefab/UI/PuzzleWinConditionDisplay"
public:
    void Fields(engine::Binder&) override;
    void Setup(const std::string& winConditionText, std::function<void()> onComplete);  // called once it is tapped away

private:
    void OnClick();
    engine::Ref<engine::Label> _label, _titleLabel, _tapLabel;
    engine::Ref<engine::Button> _button;
    engine::Ref<engine::Panel> _panel;
    std::function<void()> onComplete_;
    bool _isAppeared = false;
};

class PuzzleHintDialog : public engine::Component {  // "Prefab/UI/PuzzleHintDialog"
public:
    void Fields(engine::Binder&) override;
    void Setup(const std::string& winConditionText, const std::string& hintText);

private:
    engine::Ref<engine::Label> _winConditionLabel, _hintLabel;
};

void AddPuzzleParts();  // components and layouts
}  // namespace battle

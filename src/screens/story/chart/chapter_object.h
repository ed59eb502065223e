// A chapter on the flow chart. The one in the middle is large, and a tap on it starts the chapter. All others are
// small.
#pragma once
#include <functional>

#include "engine/ui/controls.h"
#include "game/widgets/moving_parts.h"
#include "screens/story/chart/chapter_line.h"

namespace quivel::FlowChart {
class ChapterObject : public engine::Component {
public:
    struct Texts {
        std::string title, selection;  // title: for example "3 The Bell"; selection: "" if no choice leads here
    };
    // onClick: called for taps on the small and the large form.
    void Init(StoryChapterPtr, engine::Ref<engine::Texture> header, const Texts&, const std::function<void()>& onClick);
    static std::string Icon(bool isOpen, bool isFetch);
    static std::string LockIcon(bool isFetch);
    StoryChapterPtr ChapterData;
    std::vector<float> TakesFrom;  // x positions in its row from which the chart snaps to it
    NextChapterLineInfo LineInfo;
    void ShowLine(const NextChapterLineInfo&);
    void SetNextChapterLineAnimationStep(LineLengthStep step) { _nextChapterLine->SetAnimationStep(step); }

    // ---- appearance
    void SetFocusOffUi();
    void SetFocusOnUi();  // chapters under maintenance stay small, so that they can't be started
    void SetCollidersEnabled(bool);

    // ---- animations; they move the effect here and restart it, or skip it if it is null
    using Effect = engine::Ref<engine::GameObject>;
    engine::Routine PlayFocusOff();
    engine::Routine PlayFocusOn(Effect, float seDelaySeconds);
    void PrepareEntrance();  // hides the chapter
    engine::Routine PlayEntranceFirstHalf();
    void PlayEntranceSecondHalf();  // shows its line and number
    void PrepareClear();
    engine::Routine PlayClear(Effect);
    engine::Routine PlayClearFocusOff();
    using CenterOn = std::function<void(int springStrength)>;
    engine::Routine PlayClearFocusOn(Effect, CenterOn, std::function<void()> changeFocus, bool isUnlocked);
    engine::Routine PlayUnlock(Effect);
    void ShowLock(bool isShown) { _lockSprite->gameObject().SetActive(isShown); }

    void Fields(engine::Binder&) override;

private:
    enum class Look { Small, Growing, Large };
    void Show(Look);
    static void Play(const Effect&, engine::Component& at);
    engine::Ref<engine::Picture> _chapterIcon, _lockSprite;
    engine::Ref<engine::Label> _clearLabel, _selectionLabel, _subTitleLabel, smallNumber_, _chapterNumberLabel,
        _chapterTitleLabel;
    engine::Ref<UIMarquee> _chapterTitleMarquee;
    engine::Ref<engine::GameObject> _maintenanceParts, _notFocusedParts, _focusedParts, _selectionGameObject;
    engine::Ref<engine::Picture> _panelTexture;
    engine::Ref<engine::Button> _collider, smallCollider_;
    engine::Ref<NextChapterLine> _nextChapterLine;
    engine::Ref<engine::Widget> rootWidget_;
};
}  // namespace quivel::FlowChart

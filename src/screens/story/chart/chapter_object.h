// A chapter on the flow chart: small, or large where the chart rests. Only the large one begins it.
#pragma once
#include <functional>

#include "engine/ui/controls.h"
#include "game/widgets/moving_parts.h"
#include "screens/story/chart/chapter_line.h"

namespace quivel::FlowChart {
class ChapterObject : public engine::Component {
public:
    struct Texts {
        std::string title, selection;  // "3 The Bell"; "": no choice leads here
    };
    // onClick: small or large, he has tapped it.
    void Init(StoryChapterPtr, engine::Ref<engine::Texture> header, const Texts&, const std::function<void()>& onClick);
    static std::string Icon(bool isOpen, bool isFetch);
    static std::string LockIcon(bool isFetch);
    StoryChapterPtr ChapterData;
    std::vector<float> TakesFrom;  // places along its row from which the chart comes to it
    NextChapterLineInfo LineInfo;
    void ShowLine(const NextChapterLineInfo&);
    void SetNextChapterLineAnimationStep(LineLengthStep step) { _nextChapterLine->SetAnimationStep(step); }

    // ---- looks
    void SetFocusOffUi();
    void SetFocusOnUi();  // one under maintenance stays small, and so can't be begun
    void SetCollidersEnabled(bool);

    // ---- as it comes and goes. An effect moves here and plays anew; none is left out.
    using Effect = engine::Ref<engine::GameObject>;
    engine::Routine PlayFocusOff();
    engine::Routine PlayFocusOn(Effect, float seDelaySeconds);
    void PrepareEntrance();  // not to be seen
    engine::Routine PlayEntranceFirstHalf();
    void PlayEntranceSecondHalf();  // its road, its number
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

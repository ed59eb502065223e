// The chapters at the right edge of the screen. They turn like a wheel, with the selected one in front. The round
// button beside them hides them, so that the player can view the map.
#pragma once
#include <functional>

#include "engine/ui/controls.h"
#include "engine/ui/scroll_view.h"
#include "game/widgets/moving_parts.h"
#include "net/requests/story/story_records.h"

namespace quivel {
struct AreaSelectUtility {  // the flow chart uses these colours, too
    static void SetClearLabelColor(engine::Label& clearLabel, StoryChapterData::ChapterClearStatus);
};

class ChapterSelectButton : public engine::Component {
public:
    static std::string GetHeaderPath(const StoryChapterData&, bool isFetch);
    void SetChapterData(StoryChapterPtr, const std::string& title, engine::ScrollView&, std::function<void()> onClick);
    // Call this every frame. listY: scroll position of the list. timeStep: 0 applies the size at once.
    void UpdateSelectStatus(bool isSelected, bool showsClearMask, float listY, float timeStep);
    void SetScrollEnable(bool isOn) { _dragScrollView->SetEnabled(isOn); }
    void SetMarqueeEnable(bool);
    void SetClearVisible(bool isShown) { _clearLabel->gameObject().SetActive(isShown); }
    engine::Component& ClearLabel() const { return *_clearLabel; }
    engine::GameObject& TapEffectLocator() const { return _button->gameObject(); }
    void Fields(engine::Binder&) override;

private:
    static constexpr float CHAPTERLIST_SCALE_NOTACTIVE = 0.75f, CHAPTERLIST_ALPHA_NOTACTIVE = 0.85f;
    engine::Ref<engine::Button> _button;
    engine::Ref<engine::Sprite> plate_, _notSelectMask, _clearMask;
    engine::Ref<engine::Label> _clearLabel, _chapterNo, _chapterName;
    engine::Ref<UIMarquee> _chapterNameMarquee;
    engine::Ref<engine::Picture> _bg;
    engine::Ref<engine::DragScrollView> _dragScrollView;
    StoryChapterPtr _chapterData;
};

class ChapterSelectSphere : public engine::Component {
public:
    bool IsScrollUpEnable = false, IsScrollDownEnable = false;
    void SetOnClick(std::function<void()> onClick) { _button->onClick.Set(std::move(onClick)); }
    void UpdateChapterSelectStatus(bool isChapterSelectVisible, bool isSelectEnable);  // isSelectEnable: enabled
    void OnSelectChapter(bool isChapterSelectEnable);
    void UpdateArrowAlpha(float timeStep);
    // The button turns when the list is dragged beyond its end, and then springs back.
    void UpdateRotationOnScroll(float overshoot);
    void ResetRotationOnScroll();
    void Fields(engine::Binder&) override;

private:
    void ShowArrow(engine::Sprite&, bool isChapterSelectEnable, bool canScroll) const;
    engine::Ref<engine::Button> _button;
    engine::Ref<engine::Sprite> _bodySprite, _arrowDownSprite, _arrowUpSprite;
    float _arrowAlpha = 1;
    bool _isArrowAlphaDown = true, isTurned_ = false;
};
}  // namespace quivel

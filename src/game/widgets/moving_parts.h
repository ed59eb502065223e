// Moving parts of layouts: tweens that end together, texts that scroll because they are too wide, rotating banners,
// page indicators, and centred groups.
#pragma once
#include <functional>
#include <vector>

#include "engine/render/particles.h"
#include "engine/tween/tweener.h"
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"

namespace quivel {
// Plays all tweens of its object and lets them end at the same time.
class TweenAnimation : public engine::Component {
public:
    void Play();
    bool IsPlayEnd() const { return !_isPlaying; }
    void Fields(engine::Binder& b) override { b("_duration", _duration); }

private:
    float _duration = 1;
    bool _isPlaying = false;
};
// Plays the tweens of its object and of all below, and an effect a little later.
class TweenAnimationGroup : public engine::Component {
public:
    // onComplete is always called, even if some of the objects are destroyed
    void Play(std::function<void()> onComplete = {});
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::ParticleSystem> _effect;
    float _effectDelayTime = 0;
};

class UIMarquee : public engine::Component {
public:
    enum class State { Stop, WaitForMove, Move, Reappear };
    void StartMarquee();  // does nothing if the text fits
    void Reset();
    void SetWidthOfNeedsToScroll(float width) { _widthOfNeedsToScroll = width; }
    void SetDefaultWidthOfNeedsToScroll() { _widthOfNeedsToScroll = _panel->clipSize.x; }
    State GetState() const { return _state; }
    void Update() override;
    void Fields(engine::Binder&) override;

private:
    void SetState(State);
    void SetContentPosX(float x);
    engine::Ref<engine::Panel> _panel;
    engine::Ref<engine::Widget> _content;
    float _secToStartMoving = 1.5f, _movePerSec = 100, _secToReappear = 1.5f, _widthOfNeedsToScroll = 256;
    float _timeCount = 0, _startX = 0;
    State _state = State::Stop;
};

// Shows its children one after the other, each for 7 seconds.
class ScrollBanner : public engine::Component {
public:
    int CurrentBannerNum = 0;
    void Init();
    void AutoBannerScroll();
    std::span<const Call> Calls() const override;

private:
    void Fade(bool isShown) const;
    std::vector<engine::Ref<engine::GameObject>> BannerList;
};

class UIPageIndicator : public engine::Component {
public:
    void Init(int maxPageNum, int defaultPage);
    void UpdateIndicator(int page);  // page: from 1
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Grid> _gridParentObj;
    engine::Ref<engine::Toggle> _indicatorOriginal;
    std::vector<engine::Ref<engine::Toggle>> _indicatorList;
};

// Centres its content. The width of a label is that of its text.
class CenteringUIWidget : public engine::Component {
public:
    void Reposition();
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::GameObject> _offset;
    bool _isCenteringHorizontal = true, _isCenteringVertical = false;
};

// Follows the results of these functions, in world coordinates, with angles in degrees.
class UpdatePositionWithFunc : public engine::Component {
public:
    std::function<engine::Vec3()> GetPosition, GetRotation;
    void Update() override;
};
}  // namespace quivel

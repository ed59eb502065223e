// Parts of layouts that move by themselves: tweens that end together, texts that run through a window too narrow for
// them, banners that take turns, marks of pages, groups that keep to the middle.
#pragma once
#include <functional>
#include <vector>

#include "engine/render/particles.h"
#include "engine/tween/tweener.h"
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"

namespace quivel {
// Plays all tweens of its object so that they end at the same moment.
class TweenAnimation : public engine::Component {
public:
    void Play();
    bool IsPlayEnd() const { return !_isPlaying; }
    void Fields(engine::Binder& b) override { b("_duration", _duration); }

private:
    float _duration = 1;
    bool _isPlaying = false;
};
// All those from its object down, and an effect a little later.
class TweenAnimationGroup : public engine::Component {
public:
    void Play(std::function<void()> onComplete = {});  // it comes in any case, also when some of them go
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::ParticleSystem> _effect;
    float _effectDelayTime = 0;
};

class UIMarquee : public engine::Component {
public:
    enum class State { Stop, WaitForMove, Move, Reappear };
    void StartMarquee();  // unless the text fits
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

// Its children take turns in the middle of their view, each for 7 seconds.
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
    void UpdateIndicator(int page);  // from 1 on
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Grid> _gridParentObj;
    engine::Ref<engine::Toggle> _indicatorOriginal;
    std::vector<engine::Ref<engine::Toggle>> _indicatorList;
};

// Labels count as wide as what is written in them.
class CenteringUIWidget : public engine::Component {
public:
    void Reposition();
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::GameObject> _offset;
    bool _isCenteringHorizontal = true, _isCenteringVertical = false;
};

// Follows what the functions say, in the world; angles in degrees.
class UpdatePositionWithFunc : public engine::Component {
public:
    std::function<engine::Vec3()> GetPosition, GetRotation;
    void Update() override;
};
}  // namespace quivel

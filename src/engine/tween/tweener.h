// Tweens as parts of a screen's layout: they play whenever their object is shown, forth or back.
#pragma once
#include "engine/core/event.h"
#include "tween.h"

namespace engine {
class Tweener : public Component {
public:
    enum class Style { Once, Loop, PingPong };
    Style style = Style::Once;
    Ease ease = Ease::Linear;
    Curve curve;  // in place of the ease, if it has keys
    float delay = 0, duration = 1;
    bool ignoreTimeScale = false;
    int tweenGroup = 0;
    Event<void()> onFinished;

    void PlayForward() { Play(true); }
    void PlayReverse() { Play(false); }
    void Play(bool forward);
    void ResetToBeginning();  // where it starts in its present direction
    void Finish();            // at once, callbacks included
    bool IsPlaying() const { return Enabled() && playing_; }
    float Factor() const { return factor_; }

    void OnEnable() override;
    void Update() override;
    void Fields(Binder&) override;

protected:
    virtual void Apply(float factor) = 0;

private:
    void Sample();
    float factor_ = 0, waited_ = 0;
    bool forward_ = true, playing_ = true;
};

class AlphaTween : public Tweener {
public:
    float from = 1, to = 1;
    void Fields(Binder&) override;

protected:
    void Apply(float) override;
};
class ColorTween : public Tweener {
public:
    Color from, to;
    void Fields(Binder&) override;

protected:
    void Apply(float) override;
};
class PositionTween : public Tweener {
public:
    Vec3 from{0}, to{0};
    void Fields(Binder&) override;

protected:
    void Apply(float) override;
};
class RotationTween : public PositionTween {  // Euler angles
protected:
    void Apply(float) override;
};
class ScaleTween : public PositionTween {
public:
    ScaleTween() { from = to = Vec3(1); }

protected:
    void Apply(float) override;
};
}  // namespace engine

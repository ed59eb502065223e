// Sequences that a scene plays above all else while its texts wait: how a tale ends.
#pragma once
#include <string>
#include <vector>

#include "engine/tween/tween.h"
#include "engine/ui/widget.h"
#include "framework/assets/resources_manager.h"
#include "game/widgets/typewriter_effect.h"

namespace quivel {
class SceneAnimation : public engine::Component {
public:
    // Inactive; none: there is no such animation.
    static SceneAnimation* Make(const std::string& name, engine::GameObject& parent);
    virtual engine::Routine PlayRoutine() = 0;
    virtual bool EndsWithIcon() const { return false; }  // that asks for a tap

protected:
    using Names = std::vector<std::string>;
    static engine::Routine LoadEffects(engine::Ref<SceneAnimation>, Names);  // those that are missing are left out
    void ShowEffect(std::size_t index, bool isShown = true);
    void FadeTo(engine::Widget&, float alpha, float seconds);

private:
    AssetGroup files_;
    std::vector<engine::Ref<engine::GameObject>> effects_;
};

// A chapter ends badly: words come and go while three effects follow one another.
class BadEnding : public SceneAnimation {
public:
    engine::Routine PlayRoutine() override;
    void Fields(engine::Binder& b) override { b("endLabel", _endLabel); }

private:
    engine::Routine PlayEndLabelAnimationRoutine();
    engine::Ref<engine::Label> _endLabel;
};

// An emblem draws itself and dissolves again.
class LogoAnimation : public SceneAnimation {
public:
    void Fields(engine::Binder& b) override { b("logoBack", _logoBackSprite), b("logoFront", _logoFrontSprite); }

protected:
    void HideLogo();
    void PlayLogoBackAppearAnimation();
    void PlayLogoFrontAppearAnimation();
    engine::Ref<engine::Sprite> _logoBackSprite, _logoFrontSprite;
};
class TitleLogoEnding : public LogoAnimation {  // with words that are typed below it
public:
    engine::Routine PlayRoutine() override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Label> _tobeLabel;
    engine::Ref<TypewriterEffect> _tobeTypewriter;
};

// A picture that glides, turns and grows from one pose to another. Wider screens let it begin farther out.
class StillAnimation : public engine::Component {
public:
    std::string Path(bool isFetch) const;
    void Play();
    void Fields(engine::Binder&) override;

private:
    static engine::Routine PlayRoutine(engine::Ref<StillAnimation>);
    std::string spriteName_;
    engine::Ref<engine::Picture> picture_;
    engine::Vec3 beginPosition_{0}, endPosition_{0}, beginRotation_{0}, endRotation_{0};
    float beginScale_ = 1, endScale_ = 1, startWaitTime_ = 0, moveTime_ = 1;
};
class Section14Ending : public LogoAnimation {  // many of them, and then the emblem
public:
    engine::Routine PlayRoutine() override;

private:
    AssetGroup pictures_;
};
class Section14EndingToBeContinued : public SceneAnimation {  // words on a plate, and a mark that it goes on
public:
    bool EndsWithIcon() const override { return true; }
    engine::Routine PlayRoutine() override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Label> _textLabel;
    engine::Ref<TypewriterEffect> _textTypewriter;
    engine::Ref<engine::Sprite> _baseSprite;
    engine::Ref<engine::GameObject> _endIcon;
};
}  // namespace quivel

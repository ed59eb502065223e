// Animations at the end of a story. They cover everything else, and the scene's texts wait for them.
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
    // Inactive at first. Returns null if there is no animation of this name.
    static SceneAnimation* Make(const std::string& name, engine::GameObject& parent);
    virtual engine::Routine PlayRoutine() = 0;
    virtual bool EndsWithIcon() const { return false; }  // whether the animation itself asks for a tap at its end

protected:
    using Names = std::vector<std::string>;
    static engine::Routine LoadEffects(engine::Ref<SceneAnimation>, Names);  // missing effects are skipped
    void ShowEffect(std::size_t index, bool isShown = true);
    void FadeTo(engine::Widget&, float alpha, float seconds);

private:
    AssetGroup files_;
    std::vector<engine::Ref<engine::GameObject>> effects_;
};

// The ending after a wrong choice: a text fades in and out while three effects play one after another.
class BadEnding : public SceneAnimation {
public:
    engine::Routine PlayRoutine() override;
    void Fields(engine::Binder& b) override { b("endLabel", _endLabel); }

private:
    engine::Routine PlayEndLabelAnimationRoutine();
    engine::Ref<engine::Label> _endLabel;
};

// A logo that is drawn and then fades away.
class LogoAnimation : public SceneAnimation {
public:
    void Fields(engine::Binder& b) override { b("logoBack", _logoBackSprite), b("logoFront", _logoFrontSprite); }

protected:
    void HideLogo();
    void PlayLogoBackAppearAnimation();
    void PlayLogoFrontAppearAnimation();
    engine::Ref<engine::Sprite> _logoBackSprite, _logoFrontSprite;
};
class TitleLogoEnding : public LogoAnimation {  // also types a text below the logo
public:
    engine::Routine PlayRoutine() override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Label> _tobeLabel;
    engine::Ref<TypewriterEffect> _tobeTypewriter;
};

// A picture that moves, turns and scales from one pose to another. On wider screens, it starts farther outside.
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
class Section14Ending : public LogoAnimation {  // many pictures, and then the logo
public:
    engine::Routine PlayRoutine() override;

private:
    AssetGroup pictures_;
};
class Section14EndingToBeContinued : public SceneAnimation {  // a text on a plate, and a "to be continued" mark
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

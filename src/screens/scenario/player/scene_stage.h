// What is seen of a scene behind its texts: a backdrop, people of cut paper, weather, curtains. Each command changes it at
// once, or over a time that nobody waits for; while the player skips, all is there at its end.
#pragma once
#include <deque>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/render/animator.h"
#include "engine/render/figure.h"
#include "framework/assets/resources_manager.h"
#include "game/scenario/scene_script.h"
#include "screens/scenario/player/scene_staging.h"

namespace quivel {
class SceneFigure : public engine::Component {
public:
    void Init(const std::string& file, const SceneRules&);
    void SetScenarioPosition(std::optional<float> x, std::optional<float> y, bool isAtOnce);
    void SetOffset(std::optional<float> x, std::optional<float> y, bool isAtOnce);  // from there; older rules
    void Show(bool isShown, bool isAtOnce);  // it comes and goes from the side, as paper does
    void SetHorizontalDirection(bool isDefaultDir);
    void SetScale(float);
    void SetSkin(const std::string& skinId);  // "007_02": a face, and whether he speaks
    void SetMotion(const std::string& name, bool isAtOnce);
    void SetTalking(bool isTalking);  // whoever speaks opens and shuts his mouth
    void SetSortingLayer(int index);  // 0: in front, 2: behind, 1: between, above: by number
    void Light(bool isSpeaking, bool isBehind);
    bool IsShown() const { return isShown_; }
    engine::Vec3 Place() const { return place_; }
    void Update() override;

private:
    void ApplyScale();
    void MoveTo(engine::Vec3, bool isAtOnce);
    engine::Ref<engine::Skeleton> _skeleton;
    engine::Ref<engine::Animator> _animator;
    std::string face_ = "001";
    const SceneRules* rules_ = &newerSceneRules;
    engine::Vec2 point_{0, 0}, offset_{0, 0};
    engine::Vec3 place_{0, 0, 0};
    float scale_ = 1, mouth_ = 0;
    int depth_ = 3;
    bool isStill_ = false, isShown_ = false, isMirrored_ = false, isTalker_ = false, isTalking_ = false;
};

class SceneStage : public engine::Component {
public:
    void Begin(const SceneScript&);
    // Makes those that the commands name, if they aren't there yet.
    static engine::Routine LoadEffects(engine::Ref<SceneStage>, std::vector<const SceneCommand*>);
    void End();

    void Execute(const SceneCommand&, bool isSkip);
    void ProcessBeforeCommandExecution();  // a shake is over
    void ProcessBeforeSkip();              // and so is whatever doesn't last
    // Who speaks stands in the light; none: everybody does. speaker: of the scene's speakers.
    void Speak(const std::string& speaker);
    void SetTalking(bool isTalking);
    void OnEndVoice();  // or of the text, where no voice is heard: faces and gestures that waited for it
    void Update() override;
    void Fields(engine::Binder& b) override {
        b("shaken", shaken_), b("staging", staging_), b("background", _backImage), b("foreground", _frontImage),
            b("stage", figuresRoot_);
        b("effects", effectsRoot_), b("curtain", curtain_), b.Template("figureOriginal", figureOriginal_);
    }

private:
    struct Effect {
        engine::Ref<engine::GameObject> object;
        std::string followee;
    };
    void ChangeBackground(const SceneCommand&);
    void ChangeCharacter(const SceneCommand&, bool isSkip);
    void ChangeEffect(const SceneCommand&);
    void Fade(engine::Color, bool isOut, float seconds);
    SceneFigure* FigureOf(const std::string& id);
    static void Show(engine::Picture&, const std::string& file);

    const SceneScript* scene_ = nullptr;
    engine::Ref<engine::GameObject> shaken_, figuresRoot_, effectsRoot_, figureOriginal_;
    engine::Ref<BackgroundStagingManager> staging_;
    engine::Ref<engine::Picture> _backImage, _frontImage, curtain_;
    std::map<std::string, engine::Ref<SceneFigure>> figures_;
    std::map<std::string, Effect> effects_;
    std::vector<std::function<void()>> afterVoice_;
    std::deque<AssetGroup> effectFiles_;
    SceneScript::Shake shake_{0, 0, 0, 0};
    float shakenFor_ = -1;  // seconds; below 0: not at all
};
}  // namespace quivel

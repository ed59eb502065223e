// The visible part of a scene behind its texts: backdrop, characters, weather, 3D effects and curtains. Commands take
// effect at once or over a time, and the scene doesn't wait for them. While the player skips, everything jumps to its
// final state.
#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "screens/scenario/player/scene_camera.h"
#include "screens/scenario/player/scene_effect.h"
#include "screens/scenario/player/scene_figure.h"
#include "screens/scenario/player/scene_staging.h"

namespace quivel {
class SceneStage : public engine::Component {
public:
    void Begin(const SceneScript&, const CommonParam&);
    // Creates the characters and effects in these commands, unless they exist. Their files must be loaded.
    static engine::Routine Prepare(engine::Ref<SceneStage>, std::vector<const SceneCommand*>);
    void End();

    void Execute(const SceneCommand&, bool isSkip);
    void ProcessBeforeCommandExecution();  // stops shaking
    void ProcessBeforeSkip();              // stops characters' effects that don't loop
    // Call this after a group of commands. The speaker is lit and stands in front of their group. With "", all are lit.
    void Speak(const std::string& speaker);
    void SetTalking(bool isTalking);  // moves the mouths of those whose faces say so
    void OnEndVoice();                // after the voice, or the text without voices; changes delayed faces and gestures
    void Awake() override;
    void Update() override;
    void Fields(engine::Binder&) override;

private:
    void ChangeBackground(const SceneCommand&);
    void ChangeCharacter(const SceneCommand&, bool isSkip);
    SceneEffect* EffectOf(const SceneCommand& command) {
        return effects_.Of(command, *scene_, {*weatherRoot_, *effectsRoot_, *depthRoot_});
    }
    void Fade(engine::Color, bool isOut, float seconds);
    void FitToScreen();
    void Shake(float step);
    void StopShake();
    SceneFigure* FigureOf(const std::string& id);
    static void Show(engine::Picture&, const std::string& file);

    const SceneScript* scene_ = nullptr;
    engine::Ref<CameraManager> cameras_;
    engine::Ref<engine::GameObject> shaken_, backdrop_, weatherRoot_, depthRoot_, figuresRoot_, effectsRoot_,
        figureOriginal_;
    engine::Ref<BackgroundStagingManager> staging_;
    engine::Ref<engine::Picture> _backImage, _frontImage, _filterImage, curtain_;
    std::string _currentBackImageName;
    std::map<std::string, engine::Ref<SceneFigure>> figures_;
    std::vector<engine::Ref<SceneFigure>> _talkers;  // in the current group
    SceneEffects effects_;
    std::vector<std::function<void()>> afterVoice_;
    engine::Vec2 screen_{0};  // the screen size for which everything was scaled
    float _masterBackgroundScale = 1;
    SceneScript::Shake shake_{0, 0, 0, 0};
    float shakenFor_ = -1;  // seconds; negative if it isn't shaking
};
}  // namespace quivel

// What is seen of a scene behind its texts: a backdrop, people of cut paper, weather, effects in space, curtains. Each
// command changes it at once, or over a time that nobody waits for; while the player skips, all is there at its end.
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
    // Makes the people and effects that the commands name, if they aren't there yet. Their files have to be.
    static engine::Routine Prepare(engine::Ref<SceneStage>, std::vector<const SceneCommand*>);
    void End();

    void Execute(const SceneCommand&, bool isSkip);
    void ProcessBeforeCommandExecution();  // a shake is over
    void ProcessBeforeSkip();              // as are effects of people that don't go on by themselves
    // After a group of commands. Who speaks stands in the light, and before the others of his group; none: everybody does.
    void Speak(const std::string& speaker);
    void SetTalking(bool isTalking);  // those whose faces say so
    void OnEndVoice();                // or of the text, where no voice is heard: faces and gestures that waited for it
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
    std::vector<engine::Ref<SceneFigure>> _talkers;  // of the present group
    SceneEffects effects_;
    std::vector<std::function<void()>> afterVoice_;
    engine::Vec2 screen_{0};  // as large as all was fitted to
    float _masterBackgroundScale = 1;
    SceneScript::Shake shake_{0, 0, 0, 0};
    float shakenFor_ = -1;  // seconds; below 0: not at all
};
}  // namespace quivel

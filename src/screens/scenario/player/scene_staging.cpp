/*
 * Moves the backdrop by hanging it on the joint of a staging, whose parts are driven by position
 * tweens. The manager finds the template for an image, creates it, attaches the backdrop and plays
 * the parts, while priorities decide which request may replace the current staging. A part waits
 * for its delay and then repeats its tween and sound until it is stopped.
 */
#include "screens/scenario/player/scene_staging.h"

#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "game/scenario/scene_files.h"
#include "screens/scenario/sound/scene_sounds.h"

namespace quivel {
using engine::Vec3;

// ---- a single part
void StagingPart::Awake() {
    // Builds a sound command so that SceneFiles can name the files this sound needs. Loading
    // begins here, ahead of the first PlayOnce.
    if (!_seId.empty()) {
        SceneFiles::Names sound;
        SceneFiles::Add({SceneCommand::SePlay, {{0, _seId}}}, {}, sound);
        files_.Load(std::move(sound));
    }
    _tweenPosition = gameObject().GetComponent<engine::PositionTween>();
    if (!_tweenPosition) return;
    _tweenPosition->SetEnabled(false);
    // Starting again at the end makes an endless loop in which the delay counts once. With a delay
    // of 2 s and a tween of 5 s, rounds begin after 2, 7 and 12 s.
    _tweenPosition->onFinished.Set([this] { PlayOnce(); });
}
void StagingPart::PlayOnce() {
    if (!_tweenPosition) return;
    _tweenPosition->SetEnabled(true);
    _tweenPosition->ResetToBeginning();
    _tweenPosition->PlayForward();
    auto* const sounds = gameObject().GetComponentInParent<scenario::SceneSounds>();  // stops it when the scene ends
    // If the sound is still loading, this round moves silently and the next one tries again.
    if (sounds && !_seId.empty() && !files_.IsLoading()) sounds->Se.Play(_seId);
}
void StagingPart::Play() {
    // The part is passed as a Ref and checked after the delay, because it may be destroyed while
    // the routine waits.
    static constexpr auto later = [](engine::Ref<StagingPart> self, float delay) -> engine::Routine {
        co_await engine::Seconds(delay);
        if (self) self->PlayOnce();
    };
    start_ = StartRoutine(later(engine::Ref(this), _startDelayTime));
}
void StagingPart::Stop() {
    // Ends a delay that is still running, which would otherwise start the part again after the
    // stop.
    start_.Stop();
    if (_tweenPosition) _tweenPosition->SetEnabled(false);
    gameObject().SetLocalPosition(Vec3(0));
}

void BackgroundStaging::Each(void (StagingPart::*act)()) {
    for (auto* part : gameObject().GetComponentsInChildren<StagingPart>(true)) (part->*act)();
}

// ---- choosing a staging
std::string BackgroundStagingManager::TemplateNameOf(const std::string& imageName) const {
    std::string_view rest = images_;
    while (!rest.empty()) {
        auto const row = rest.substr(0, rest.find(';'));
        // The last row has no ';' after it, so row.size() + 1 can be one more than what is left.
        rest.remove_prefix(std::min(rest.size(), row.size() + 1));
        auto const colon = row.find(':');
        if (colon == row.npos) continue;
        // The spaces around both make whole names match: "bg_lake" isn't found in "bg_lake2". In
        // "Ferry: bg_lake; Train: bg_rail", the image bg_rail gives "Train" without its leading
        // space. The first matching row wins.
        auto const images = " " + std::string(row.substr(colon + 1)) + " ";
        auto const from = row.find_first_not_of(' ');
        if (images.find(" " + imageName + " ") != images.npos) return std::string(row.substr(from, colon - from));
    }
    return "";
}
BackgroundStaging* BackgroundStagingManager::Make(const std::string& templateName) {
    // Refuses names with dots or slashes, so the path below can't leave its folder.
    if (templateName.empty() || templateName.find_first_of("./\\") != std::string::npos) return nullptr;
    auto& object =
        engine::MakeTemplate("UI/layoutParts/Scenario2/Scene/BackgroundStaging/" + templateName, &gameObject());
    auto* const made = object.GetComponent<BackgroundStaging>();
    if (!made) object.Destroy();
    return made;
}
void BackgroundStagingManager::ChangeStaging(ChangePriority priority, const std::string& templateName) {
    // An equal priority may replace the current staging. The same name is left running.
    if (priority < _currentPriority || templateName == name_) return;
    auto& parent = gameObject();
    // The backdrop is taken off the joint first, or it would be destroyed together with the old
    // staging.
    backdrop_->SetParent(&parent, false);
    if (_currentStaging) _currentStaging->gameObject().Destroy();
    auto* const made = Make(templateName);
    if (!made && !templateName.empty()) engine::LogError("no backdrop moves like " + templateName);
    _currentStaging = made;
    name_ = made ? templateName : "";
    _currentPriority = made ? priority : Min;  // without a staging, the next backdrop may start its own
    _backImage->color = _frontImage->color = made ? made->Tint() : engine::Color{1, 1, 1, 1};
    if (!made) return;
    made->gameObject().SetActive(true);
    made->gameObject().SetLayer(parent.layer, true);
    backdrop_->SetParent(&made->JointTransform(), false);
    backdrop_->SetLocalPosition(Vec3(0));
    made->Play();
}
void BackgroundStagingManager::Restart() {
    if (!_currentStaging) return;
    _currentStaging->Stop();
    _currentStaging->Play();
}
void BackgroundStagingManager::Reset() {
    // Lowered first, or ChangeStaging would refuse a request with the priority Min while a staging
    // runs.
    _currentPriority = Min;
    ChangeStaging(Min, "");
}
}  // namespace quivel

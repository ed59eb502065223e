// Moving backdrops, such as the view from a ferry. The backdrop is attached to the staging's joint. The parts of the
// staging move by tweens, each with its own delay and sound, until another staging replaces it.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/tween/tweener.h"
#include "engine/ui/widget.h"
#include "framework/assets/resources_manager.h"

namespace quivel {
class StagingPart : public engine::Component {
public:
    void Play();
    void Stop();
    void Awake() override;
    void Fields(engine::Binder& b) override { b("_startDelayTime", _startDelayTime), b("_seId", _seId); }

private:
    void PlayOnce();
    float _startDelayTime = 0;
    std::string _seId;
    AssetGroup files_;
    engine::Ref<engine::PositionTween> _tweenPosition;
    engine::RunningRoutine start_;
};

class BackgroundStaging : public engine::Component {
public:
    engine::GameObject& JointTransform() const { return *_jointTransform; }
    engine::Color Tint() const { return tint_; }  // colour of the backdrop during the staging
    void Play() { Each(&StagingPart::Play); }
    void Stop() { Each(&StagingPart::Stop); }
    void Fields(engine::Binder& b) override { b("joint", _jointTransform), b("_backgroundImageColor", tint_); }

private:
    void Each(void (StagingPart::*)());
    engine::Ref<engine::GameObject> _jointTransform;
    engine::Color tint_;
};

class BackgroundStagingManager : public engine::Component {
public:
    enum ChangePriority { Min, BackgroundCommand, StagingCommand };  // a lower priority never replaces a higher one
    void ChangeStaging(ChangePriority, const std::string& templateName);  // "" stops all movement
    std::string TemplateNameOf(const std::string& imageName) const;       // the staging that belongs to a backdrop
    void Restart();                                                       // call this after the backdrop has changed
    void Reset();
    void Fields(engine::Binder& b) override {
        b("backdrop", backdrop_), b("background", _backImage), b("foreground", _frontImage), b("images", images_);
    }

private:
    BackgroundStaging* Make(const std::string& templateName);
    engine::Ref<engine::GameObject> backdrop_;
    engine::Ref<engine::Picture> _backImage, _frontImage;
    std::string images_;  // "Ferry: bg_scene_lake bg_scene_river; …"
    engine::Ref<BackgroundStaging> _currentStaging;
    std::string name_;
    ChangePriority _currentPriority = Min;
};
}  // namespace quivel

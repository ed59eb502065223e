// An effect in a scene: particles over the whole scene, at a character, or in 3D. It is created once, and commands show
// and hide it. It fades out before it disappears.
#pragma once
#include <map>
#include <memory>

#include "engine/render/particles.h"
#include "game/scenario/scene_script.h"

namespace quivel {
class SceneFigure;

class SceneEffect : public engine::Component {
public:
    enum class Kind { OfCharacter, OfStill, OfAll, In3d };
    void Init(Kind, const SceneScript::Effect&, const SceneRules&);  // hidden at first; its file must be loaded
    bool IsReady() const { return isReady_; }                        // can be shown
    void Execute(const SceneCommand&, bool isSkip);
    void SetActive(bool isActive, bool isSkip);  // called by a command
    void Follow(const SceneFigure*);             // call this every frame
    void FitToScreen(float backdrop);            // scales the effect like the backdrop, or like its still picture
    const std::string& FolloweeCharacterId() const { return followee_; }
    bool IsOfSomebody() const { return kind_ == Kind::OfCharacter || kind_ == Kind::OfStill; }
    bool IsLoop() const { return !_loopParticleSystems.empty(); }
    void Stop();

    void Update() override;
    void OnDestroy() override;

private:
    void OnLoadMaterials();
    void SetCustomizedActive(bool isActive);
    void SetVisible(bool isVisible);
    void SetAlpha(float);
    void PlayOnlyLoopPart();
    void Place(const SceneCommand&);
    void ApplyPlace();
    void SetHorizontalDirection(bool isDefaultDir);
    void SetScale(float);
    void SetSortingLayer(std::string_view);
    void SetFollowee(const std::string& characterId);

    Kind kind_ = Kind::OfAll;
    const SceneRules* rules_ = nullptr;
    engine::Ref<engine::GameObject> content_;
    std::vector<engine::Ref<engine::ParticleSystem>> renderers_, _loopParticleSystems;
    std::vector<std::pair<engine::Ref<engine::Material>, float>> materials_;  // each with its original opacity
    std::shared_ptr<std::vector<std::string>> _loadedAssetPaths;

    engine::Vec2 place_{0}, offset_{0};
    float scale_ = 1, fit_ = 1;
    float _fadeOutTime = 0, fadeLeft_ = 0;  // fadeLeft_: remaining seconds; above 0 while it fades
    bool _isVisible = true;                 // if false, it continues invisibly
    bool isReady_ = true;                   // false while its materials are loading
    bool isSteady_ = false;                 // starts as if it had already been running for a while
    std::string followee_, layer_;          // followee_: "" if it follows nobody
    bool _isFollowPosition = false, _isFollowHorizontalDirection = false, _isFollowSortingLayer = false;
};

// All effects of a scene, by table and id.
class SceneEffects {
public:
    struct Roots {
        engine::GameObject &ofAll, &ofCharacters, &in3d;
    };
    void Clear();
    SceneEffect* Of(const SceneCommand&, const SceneScript&, const Roots&);  // creates the effect at the first call
    template <class Visit>
    void Each(Visit visit) const {
        for (auto const& [id, effect] : all_)
            if (effect) visit(*effect);
    }

private:
    std::map<std::pair<const void*, std::string>, engine::Ref<SceneEffect>> all_;  // key: the table and the id
};
}  // namespace quivel

// An effect of a scene: particles over all of it, beside somebody whom they may follow, or in space. It is made once,
// comes and goes with its commands, and fades before it goes.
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
    void Init(Kind, const SceneScript::Effect&, const SceneRules&);  // hidden; its file has to be there
    bool IsReady() const { return isReady_; }                        // it can be seen
    void Execute(const SceneCommand&, bool isSkip);
    void SetActive(bool isActive, bool isSkip);  // by a command
    void Follow(const SceneFigure*);             // once a frame
    void FitToScreen(float backdrop);            // as that does, or the still picture that it belongs to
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
    std::vector<std::pair<engine::Ref<engine::Material>, float>> materials_;  // and how visible each one is by itself
    std::shared_ptr<std::vector<std::string>> _loadedAssetPaths;

    engine::Vec2 place_{0}, offset_{0};
    float scale_ = 1, fit_ = 1;
    float _fadeOutTime = 0, fadeLeft_ = 0;  // seconds; above 0: it fades
    bool _isVisible = true;                 // else it goes on unseen
    bool isReady_ = true;                   // but while its materials are on their way
    bool isSteady_ = false;                 // it shows itself as if it had been there for a while
    std::string followee_, layer_;          // "": nobody
    bool _isFollowPosition = false, _isFollowHorizontalDirection = false, _isFollowSortingLayer = false;
};

// All effects of a scene, by what their rows call them.
class SceneEffects {
public:
    struct Roots {
        engine::GameObject &ofAll, &ofCharacters, &in3d;
    };
    void Clear();
    SceneEffect* Of(const SceneCommand&, const SceneScript&, const Roots&);  // made when it is asked for first
    template <class Visit>
    void Each(Visit visit) const {
        for (auto const& [id, effect] : all_)
            if (effect) visit(*effect);
    }

private:
    std::map<std::pair<const void*, std::string>, engine::Ref<SceneEffect>> all_;  // table and id
};
}  // namespace quivel

// Plays the effects of cards: shows one with its sound, moves it from a start to a target in one of 46 ways, waits for
// it, and gives it back once the last particle has gone.
//     queue.RegisterSequentialVfx(MakeVfx<BattleEffectPlaybackVfx>(resources, "btl_fire_1", EngineType::SHURIKEN,
//         "se_btl_fire_1", [=](EffectBattle* effect) { return MakeVfx<SkillEffectBattleVfx>(EffectPlay{effect, …});
//         }));
#pragma once
#include <optional>

#include "battle/view/effects/battle_resource_mgr.h"
#include "engine/render/animator.h"

namespace battle {
// Places that effects know by name. The battle's scene answers them; none: the effect stays where it is.
enum class EffectAnchor : std::uint8_t { Deck, Hand, Leader, EvolutionIcon };
using EffectAnchors = std::function<std::optional<engine::Vec3>(EffectAnchor, bool isPlayer)>;

struct EffectPlay {
    static constexpr float TableUnit = 270;  // of the table's units make one of those that effects are described in
    using Position = std::function<engine::Vec3()>;  // asked for whenever it is needed
    quivel::EffectBattle* Effect = nullptr;          // none: nothing is shown
    IBattleResourceMgr* ResourceMgr = nullptr;
    Position StartPosition, GetTargetPosition;
    float Delay = 0, AnimationTime = 0;  // seconds
    bool IsPlayer = true;                // the side that it belongs to
    quivel::EffectMoveType MoveType = quivel::EffectMoveType::NONE;
    quivel::EffectTargetType TargetType = quivel::EffectTargetType::NONE;
    std::optional<bool> IsTargetOfPlayer;  // not given: there is no target card
    EffectAnchors Anchors;
    engine::Color Color{0, 0, 0, 0};  // of all its particles; this one: as they are
    bool WaitsWithoutEffect = false;  // takes its time even if there is nothing to show
};

// The steps that such effects are made of. What derives from it registers them when it is made.
class EffectBattleVfxBase : public SequentialVfxPlayer {
protected:
    explicit EffectBattleVfxBase(EffectPlay play);
    Vfx CreatePlayVfx() const;        // shows it anew, with its sound
    Vfx CreateStartTweenVfx() const;  // places it and sets it moving
    Vfx CreateAnimationAfterVfx() const;
    void RegisterSteps();  // delay; show and move; its time; what is left to do

    EffectPlay play_;
    engine::Ref<quivel::EffectBattle> _effect;
};

class SkillEffectBattleVfx : public EffectBattleVfxBase {
public:
    explicit SkillEffectBattleVfx(EffectPlay play);
};

// The instance lives on in the list of visuals until it has really ended, at most for ten seconds.
class EffectVfx : public VfxBase, public IEffectVfx {
public:
    static constexpr float maxEffectLength = 10;
    EffectVfx(std::function<void()> action, quivel::EffectBattle* effect, IBattleResourceMgr* resourceMgr);
    ~EffectVfx() override;
    void Play() override;
    IEffectVfx* AsEffect() override { return this; }
    bool IsEffectEnd() const override { return isEffectEnd_; }
    void RemoveCheck() override;
    void DestroyEffect() override;
    void UpdateEffect() override { RemoveCheck(); }

private:
    bool PlayConfirmation() const;  // it has ended
    std::function<void()> m_action;
    engine::Ref<quivel::EffectBattle> m_effect;
    engine::Ref<IBattleResourceMgr> m_resourceMgr;
    double effectStartTime = 0;
    bool isEffectEnd_ = false;
};

// Loads an effect, then plays what the caller makes of it. Without one the caller gets none.
class BattleEffectPlaybackVfx : public SequentialVfxPlayer {
public:
    using MakeEffectVfx = std::function<Vfx(quivel::EffectBattle*)>;
    BattleEffectPlaybackVfx(IBattleResourceMgr&, std::string_view effectPath, quivel::EffectEngineType,
                            std::string_view sePath, MakeEffectVfx loadEndCallback);

private:
    std::shared_ptr<BattleEffectPlaybackVfx*> alive_;  // the loading may end later
};
}  // namespace battle

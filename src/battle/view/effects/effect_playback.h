// Plays the effects of cards with their sounds. An effect can move in the ways that EffectMoveType lists. It is
// released when its last particle has gone.
//   queue.RegisterSequentialVfx(MakeVfx<BattleEffectPlaybackVfx>(resources, "btl_fire_1", engineType, "se_btl_fire_1",
//       [=](EffectBattle* effect) { return MakeVfx<SkillEffectBattleVfx>(EffectPlay{.Effect = effect, …}); }));
#pragma once
#include <optional>

#include "battle/view/effects/battle_resource_mgr.h"
#include "engine/render/animator.h"

namespace battle {
// Named places that effects can move to. If the battle's scene returns none, the effect doesn't move.
enum class EffectAnchor : std::uint8_t { Deck, Hand, Leader, EvolutionIcon };
using EffectAnchors = std::function<std::optional<engine::Vec3>(EffectAnchor, bool isPlayer)>;

struct EffectPlay {
    static constexpr float TableUnit = 270;          // effects are described in units of 270 table units
    using Position = std::function<engine::Vec3()>;  // called whenever the position is needed
    quivel::EffectBattle* Effect = nullptr;          // none: nothing is shown
    IBattleResourceMgr* ResourceMgr = nullptr;
    Position StartPosition, GetTargetPosition;
    float Delay = 0, AnimationTime = 0;  // seconds
    bool IsPlayer = true;                // the side that plays the effect
    quivel::EffectMoveType MoveType = quivel::EffectMoveType::NONE;
    quivel::EffectTargetType TargetType = quivel::EffectTargetType::NONE;
    std::optional<bool> IsTargetOfPlayer;  // not set: there is no target card
    EffectAnchors Anchors;
    engine::Color Color{0, 0, 0, 0};  // colour of all particles; all 0: unchanged
    bool WaitsWithoutEffect = false;  // waits for AnimationTime even if there is no effect
};

// The steps of such effects. Derived classes register them in their constructor.
class EffectBattleVfxBase : public SequentialVfxPlayer {
protected:
    explicit EffectBattleVfxBase(EffectPlay play);
    Vfx CreatePlayVfx() const;        // restarts it with its sound
    Vfx CreateStartTweenVfx() const;  // sets its position and starts the movement
    Vfx CreateAnimationAfterVfx() const;
    void RegisterSteps();  // delay, show and move, wait for AnimationTime, clean up

    EffectPlay play_;
    engine::Ref<quivel::EffectBattle> _effect;
};

class SkillEffectBattleVfx : public EffectBattleVfxBase {
public:
    explicit SkillEffectBattleVfx(EffectPlay play);
};

// Plays in the list of visuals until its particles have gone, at most ten seconds.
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
    bool PlayConfirmation() const;  // true: it has ended
    std::function<void()> m_action;
    engine::Ref<quivel::EffectBattle> m_effect;
    engine::Ref<IBattleResourceMgr> m_resourceMgr;
    double effectStartTime = 0;
    bool isEffectEnd_ = false;
};

// Loads an effect and then plays what loadEndCallback makes of it. If loading fails, the callback gets none.
class BattleEffectPlaybackVfx : public SequentialVfxPlayer {
public:
    using MakeEffectVfx = std::function<Vfx(quivel::EffectBattle*)>;
    BattleEffectPlaybackVfx(IBattleResourceMgr&, std::string_view effectPath, quivel::EffectEngineType,
                            std::string_view sePath, MakeEffectVfx loadEndCallback);

private:
    std::shared_ptr<BattleEffectPlaybackVfx*> alive_;  // loading may end after this object was deleted
};
}  // namespace battle

// The glow around a card: in the hand if it can be played or chosen, in play if it can attack or be chosen. The colour
// shows which.
#pragma once
#include <functional>
#include <memory>

#include "engine/core/game_object.h"
#include "masterdata/cards/effect_types.h"

namespace engine {
class ParticleSystem;
}

namespace battle {
class BattleCardView;
class CardTemplate;

// Colours all pictures and particles below root, also those that already exist.
void ColorFrameEffect(engine::GameObject& root, engine::Color,
                      const std::function<void(engine::ParticleSystem&)>& = {});

class HandCardFrameEffectControl {
public:
    using Type = quivel::HandCardFrameEffectType;
    static constexpr float FRAME_PLAYBACK_SPEED_NORMAL = 0.5f, FRAME_PLAYBACK_SPEED_ADDED_EFFECT = 1;
    explicit HandCardFrameEffectControl(std::function<Type()> func) : _funcGetFrameEffectType(std::move(func)) {}
    void Show(engine::GameObject* root, Type);  // NULL_TYPE: the card's skills decide about the colour
    void Hide(engine::GameObject* root);
    Type CurrentFrameEffectType = Type::NULL_TYPE;

private:
    std::function<Type()> _funcGetFrameEffectType;
};

// For amulets and leaders, which glow only while they can be chosen.
class InPlayCardFrameEffectControl {
public:
    using Modifier = std::function<void(engine::ParticleSystem&)>;
    explicit InPlayCardFrameEffectControl(BattleCardView& view) : view_(view) {}
    virtual ~InPlayCardFrameEffectControl() = default;
    virtual void UpdateCanAttackEffect(bool isUnableToAttackClass, bool isSelfTurn);  // ignores both arguments
    virtual void ToggleTargetSelectEffect(bool enable, bool isAttackTargetSelectInitiator);
    virtual void ShowFrameEffect(engine::Color, const Modifier& = {});
    virtual void HideFrameEffect();
    virtual engine::GameObject* GetInPlayFrameEffect() const;

protected:
    BattleCardView& view_;
};
class UnitInPlayCardFrameEffectControl : public InPlayCardFrameEffectControl {
public:
    using InPlayCardFrameEffectControl::InPlayCardFrameEffectControl;
    void UpdateCanAttackEffect(bool isUnableToAttackClass, bool isSelfTurn) override;
    void ToggleTargetSelectEffect(bool enable, bool isAttackTargetSelectInitiator) override;
    void HideFrameEffect() override;
    engine::GameObject* GetInPlayFrameEffect() const override;

private:
    bool _isSelectingAttackTarget = false;
};
class NullInPlayCardFrameEffectControl : public InPlayCardFrameEffectControl {  // for spells
public:
    using InPlayCardFrameEffectControl::InPlayCardFrameEffectControl;
    void UpdateCanAttackEffect(bool, bool) override {}
    void ToggleTargetSelectEffect(bool, bool) override {}
    void ShowFrameEffect(engine::Color, const Modifier&) override {}
    void HideFrameEffect() override {}
};
}  // namespace battle

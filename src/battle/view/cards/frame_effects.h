// The lights around a card: in the hand, when it can be played or chosen; in play, when it can attack or be chosen.
// Their colours tell why. Bodies: frame_effects.cpp.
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

// Everything below the light takes the colour: pictures and particles, those that are already there too.
void ColorFrameEffect(engine::GameObject& root, engine::Color,
                      const std::function<void(engine::ParticleSystem&)>& = {});

class HandCardFrameEffectControl {
public:
    using Type = quivel::HandCardFrameEffectType;
    static constexpr float FRAME_PLAYBACK_SPEED_NORMAL = 0.5f, FRAME_PLAYBACK_SPEED_ADDED_EFFECT = 1;
    explicit HandCardFrameEffectControl(std::function<Type()> func) : _funcGetFrameEffectType(std::move(func)) {}
    void Show(engine::GameObject* root, Type);  // NULL_TYPE: as the card's skills ask for
    void Hide(engine::GameObject* root);
    Type CurrentFrameEffectType = Type::NULL_TYPE;

private:
    std::function<Type()> _funcGetFrameEffectType;
};

// Of amulets and leaders: lit only while it can be chosen.
class InPlayCardFrameEffectControl {
public:
    using Modifier = std::function<void(engine::ParticleSystem&)>;
    explicit InPlayCardFrameEffectControl(BattleCardView& view) : view_(view) {}
    virtual ~InPlayCardFrameEffectControl() = default;
    virtual void UpdateCanAttackEffect(bool isUnableToAttackClass, bool isSelfTurn);  // whatever the card itself says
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
class NullInPlayCardFrameEffectControl : public InPlayCardFrameEffectControl {  // of spells
public:
    using InPlayCardFrameEffectControl::InPlayCardFrameEffectControl;
    void UpdateCanAttackEffect(bool, bool) override {}
    void ToggleTargetSelectEffect(bool, bool) override {}
    void ShowFrameEffect(engine::Color, const Modifier&) override {}
    void HideFrameEffect() override {}
};
}  // namespace battle

/*
 * Switches the glow objects of a card on and off and gives them colour and speed. In the hand, a
 * table indexed by effect type supplies the look, and the last type is remembered to save repeated
 * work. In play, the colour follows from whether the card can attack or is being chosen, and the
 * virtual GetInPlayFrameEffect says which object receives it. For followers, choosing an attack
 * target takes precedence over updates of the attack glow until the choice ends.
 */
#include "battle/view/cards/frame_effects.h"

#include <algorithm>

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "engine/render/particles.h"
#include "engine/tween/tweener.h"
#include "game/effects/motion_utils.h"
#include "game/global/colours.h"

namespace battle {
namespace Global = quivel::Global;
using engine::GameObject;

// The modifier is handed on for the particle systems; sprites and pictures get just the colour.
void ColorFrameEffect(GameObject& root, engine::Color color,
                      const std::function<void(engine::ParticleSystem&)>& modifier) {
    for (auto* light : root.GetComponentsInChildren<engine::Sprite>(true)) light->color = color;
    for (auto* edge : root.GetComponentsInChildren<engine::Picture>(true)) edge->color = color;
    quivel::MotionUtils::ChangeParticleSystemColor(root, color, modifier);
}
// Accepts null and leaves an object alone that is already in the wanted state, so callers may
// repeat themselves.
static void SetShown(GameObject* object, bool isShown) {
    if (object && object->ActiveSelf() != isShown) object->SetActive(isShown);
}

// ---- in the hand
struct FrameEffectData {
    engine::Color _col;
    float _speed;
};
// Indexed by HandCardFrameEffectType, so the entries must keep the order of its values. The
// assertion below checks their number but not their order.
static constexpr FrameEffectData FRAME_EFFECT_DATA[] = {
    {Global::FRAME_COLOR_CAN_ACT, HandCardFrameEffectControl::FRAME_PLAYBACK_SPEED_NORMAL},
    {Global::FRAME_COLOR_SKILL_YELLOW, HandCardFrameEffectControl::FRAME_PLAYBACK_SPEED_ADDED_EFFECT},
    {Global::FRAME_COLOR_SKILL_LIGHT_BLUE, HandCardFrameEffectControl::FRAME_PLAYBACK_SPEED_ADDED_EFFECT},
    {Global::FRAME_COLOR_SELECTABLE, HandCardFrameEffectControl::FRAME_PLAYBACK_SPEED_NORMAL},
};
static_assert(std::size(FRAME_EFFECT_DATA) == std::size_t(quivel::HandCardFrameEffectType::MAX));

void HandCardFrameEffectControl::Show(GameObject* root, Type type) {
    if (!root) return;
    SetShown(root, true);
    // Resolved before the comparison below, so that the remembered type is the one decided by the
    // skills and not NULL_TYPE.
    if (type == Type::NULL_TYPE) type = _funcGetFrameEffectType();
    // The type is stored even if it has no look, as with NONE. An unchanged type needs no new
    // colouring: Hide keeps the remembered type, and showing the same one again merely switches
    // the object back on.
    if (std::exchange(CurrentFrameEffectType, type) == type || type < Type::NONE || type >= Type::MAX) return;
    auto const& look = FRAME_EFFECT_DATA[int(type)];
    ColorFrameEffect(*root, look._col,
                     [&](engine::ParticleSystem& particles) { particles.simulationSpeed = look._speed; });
    // Pulses keep pace with the particles: speed 0.5 gives a duration of 1, speed 1 gives 0.5.
    for (auto* pulse : root->GetComponentsInChildren<engine::AlphaTween>(true)) pulse->duration = 0.5f / look._speed;
}
void HandCardFrameEffectControl::Hide(GameObject* root) { SetShown(root, false); }

// ---- in play
void InPlayCardFrameEffectControl::UpdateCanAttackEffect(bool, bool) { HideFrameEffect(); }
void InPlayCardFrameEffectControl::ToggleTargetSelectEffect(bool enable, bool) {
    // The end of a choice goes back to the attack glow. Here that hides the effect; for followers
    // the virtual call works out anew whether they can attack.
    if (!enable) return UpdateCanAttackEffect(false, true);
    // Clears particles that still have the former colour and starts again, so the new colour shows
    // at once.
    static const Modifier fromTheStart = [](engine::ParticleSystem& particles) {
        particles.Clear(false);
        particles.Play(false);
    };
    ShowFrameEffect(Global::FRAME_COLOR_SELECTABLE, fromTheStart);
}
void InPlayCardFrameEffectControl::ShowFrameEffect(engine::Color color, const Modifier& modifier) {
    auto* const effect = GetInPlayFrameEffect();
    if (!effect) return;
    SetShown(effect, true);
    ColorFrameEffect(*effect, color, modifier);
}
void InPlayCardFrameEffectControl::HideFrameEffect() { SetShown(GetInPlayFrameEffect(), false); }
GameObject* InPlayCardFrameEffectControl::GetInPlayFrameEffect() const {
    return view_.CardTemplate().FrameEffectNormal.Get();
}

void UnitInPlayCardFrameEffectControl::UpdateCanAttackEffect(bool isUnableToAttackClass, bool isSelfTurn) {
    // During the choice of a target the attacker keeps its selection colour, whatever updates
    // arrive meanwhile.
    if (_isSelectingAttackTarget) return;
    if (!isSelfTurn) return HideFrameEffect();
    auto const& card = view_.Card();
    if (view_.GetForm() != BattleCardView::Form::InPlay || !card.IsSelfTurn() || !card.IsInplay() || !card.Attackable())
        return HideFrameEffect();
    // Either source is enough for the restricted colour: the caller's argument or the card's own
    // state.
    bool const isRestricted = isUnableToAttackClass || card.IsCantAttackClass();
    ShowFrameEffect(isRestricted ? Global::FRAME_COLOR_CAN_ACT_RESTRICTED : Global::FRAME_COLOR_CAN_ACT);
}
void UnitInPlayCardFrameEffectControl::ToggleTargetSelectEffect(bool enable, bool isAttackTargetSelectInitiator) {
    // Must come before the call of the base. When the choice ends, the base calls
    // UpdateCanAttackEffect, which would return early if the flag were still set, and the
    // selection colour would remain. For cards that did not start the attack, the flag stays as it
    // is.
    if (isAttackTargetSelectInitiator) _isSelectingAttackTarget = enable;
    InPlayCardFrameEffectControl::ToggleTargetSelectEffect(enable, isAttackTargetSelectInitiator);
}
// Hides the glows of both forms, because the follower may have evolved since its glow was shown.
// Hiding the current one alone would leave the other lit.
void UnitInPlayCardFrameEffectControl::HideFrameEffect() {
    SetShown(view_.CardTemplate().FrameEffectNormal.Get(), false);
    SetShown(view_.CardTemplate().FrameEffectEvolve.Get(), false);
}
// The form that is active at the moment decides, so the answer changes when the follower evolves.
GameObject* UnitInPlayCardFrameEffectControl::GetInPlayFrameEffect() const {
    auto const& parts = view_.CardTemplate();
    return (parts.FieldEvolMeshTemp && parts.FieldEvolMeshTemp->ActiveSelf() ? parts.FrameEffectEvolve
                                                                             : parts.FrameEffectNormal)
        .Get();
}
}  // namespace battle

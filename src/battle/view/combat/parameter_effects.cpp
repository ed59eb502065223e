/*
 * Brings the attack, health, costs and points on screen in line with the rules' values. For a
 * card, ParameterChangeVfx joins the health and attack refreshes. Both take their colours from
 * ParameterColors and pass them to RefreshInField, which recolours the label on the field; the
 * card's other labels go through RefreshScale alone. UpdateHandCosts works at once and compares
 * with the cost and charge that its last call stored in the view, whereas point changes are
 * returned as effects that touch the panel only when played.
 */
#include "battle/view/combat/parameter_effects.h"

#include <utility>

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/combat/bystanders.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/combat/colored_number.h"
#include "battle/view/leaders/leader_character.h"
#include "battle/view/loaded_effects.h"
#include "engine/tween/tween.h"
#include "game/global/colours.h"

namespace battle {
namespace Global = quivel::Global;
namespace tween = engine::tween;
using engine::Color, engine::Vec3;
using LabelRef = engine::Ref<engine::Label>;

// Damage is checked first and so wins over a raised value: with base 5 and maximum 7, a current 6
// counts as damaged although it is above 5, and only 7 gets the bless colour. With base 5 and
// maximum 3, a current 3 is undamaged but below base, so it gets the power-down colour.
Color ParameterColors::Text(int baseValue, int currentValue, int maxValue) {
    if (currentValue < maxValue) return Global::CARD_PASSIVE_COLOR;
    if (currentValue > baseValue) return Global::CARD_BLESS_EFFECT_COLOR;
    return currentValue < baseValue ? Global::CARD_POWERDOWN_EFFECT_COLOR : Global::CARD_DEFAULT_COLOR;
}
// A raised value has no frame of its own: it keeps the usual one.
static Color FrameColor(int baseValue, int currentValue, int maxValue, Color usual) {
    if (currentValue < maxValue) return Global::CARD_LABEL_FRAME_LESS_THAN_MAX_COLOR;
    return currentValue < baseValue ? Global::CARD_LABEL_FRAME_LESS_THAN_BASE_COLOR : usual;
}
Color ParameterColors::AttackFrame(int baseValue, int currentValue, int maxValue) {
    return FrameColor(baseValue, currentValue, maxValue, Global::CARD_LABEL_FRAME_ATTACK_COLOR);
}
Color ParameterColors::HealthFrame(int baseValue, int currentValue, int maxValue) {
    return FrameColor(baseValue, currentValue, maxValue, Global::CARD_LABEL_FRAME_HEALTH_COLOR);
}
// Damage is recognised by the text colour alone, so callers must pass the result of
// ParameterColors::Text unchanged. For a damaged number both given colours are replaced, and the
// frame argument is ignored.
void ColorNumber(engine::Label* label, Color text, Color frame) {
    static constexpr Color hurtText{1, 0.92f, 0.88f};
    if (!label) return;
    bool const isHurt = text == Global::CARD_PASSIVE_COLOR;
    label->color = isHurt ? hurtText : text;
    if (auto* disc = label->gameObject().Find("Raised")) disc->SetActive(text == Global::CARD_BLESS_EFFECT_COLOR);
    label->effectColor = isHurt ? Global::CARD_LABEL_FRAME_HEALTH_COLOR : frame;
    if (auto* disc = label->gameObject().Find("Hurt")) disc->SetActive(isHurt);
}
// Can be undone: a later call with false brings both labels back. Without a "Broken" object the
// defense label stays as it is, but the attack label has already been hidden or shown by then.
void BreakDisc(engine::Label* attack, engine::Label* defense, bool isBroken) {
    if (attack) attack->alpha = isBroken ? 0 : 1;
    auto* const disc = defense ? defense->gameObject().Find("Broken") : nullptr;
    if (!disc) return;
    disc->SetActive(isBroken);
    defense->SetEnabled(!isBroken);
}

// ---- labels grow for a moment when their number changes
static void RefreshScale(const LabelRef& label, int value, bool isUpdateForce) {
    RefreshCardParamScale::Exec(label.Get(), value, isUpdateForce);
}
static void RefreshInField(const BattleCardView& view, const LabelRef& label, int value, Color text, Color frame,
                           bool isUpdateForce) {
    // Only a different number calls KeepInSight. The colours are set in any case, because they can
    // change while the number doesn't: if the maximum rises from 5 to 7, a health of 5 turns into
    // a damaged one.
    if (label && label->text != std::to_string(value)) KeepInSight(view);
    ColorNumber(label.Get(), text, frame);
    RefreshScale(label, value, isUpdateForce);
}
Vfx RefreshAttackVfx(BattleCardView& view, int currentAtk, int baseAtk, bool forceUpdate) {
    return CardStep(view, [=](BattleCardView& card, auto&) {
        auto const& parts = card.CardTemplate();
        // The current attack is also passed as the maximum, so attack never counts as damaged:
        // with base 2, a 4 is raised and a 1 is powered down.
        RefreshInField(card, parts.AtkLabelTemp, currentAtk, ParameterColors::Text(baseAtk, currentAtk, currentAtk),
                       ParameterColors::AttackFrame(baseAtk, currentAtk, currentAtk), forceUpdate);
        RefreshScale(parts.NormalAtkLabelTemp, currentAtk, forceUpdate);
        if (auto* plate = card.HandParam()) RefreshScale(plate->_attackLabel, currentAtk, forceUpdate);
    });
}
Vfx RefreshHealthVfx(BattleCardView& view, int currentHealth, int maxHealth, int baseHealth) {
    return CardStep(view, [=](BattleCardView& card, auto&) {
        auto const& parts = card.CardTemplate();
        RefreshInField(card, parts.LifeLabelTemp, currentHealth,
                       ParameterColors::Text(baseHealth, currentHealth, maxHealth),
                       ParameterColors::HealthFrame(baseHealth, currentHealth, maxHealth), false);
        // Checked at each refresh, so a card whose health rises above 0 again loses its broken
        // disc.
        BreakDisc(parts.AtkLabelTemp.Get(), parts.LifeLabelTemp.Get(), currentHealth <= 0);
        if (auto* leader = card.ClassCharacter()) leader->ShowLife(currentHealth);
        RefreshScale(parts.NormalLifeLabelTemp, currentHealth, false);
        if (auto* plate = card.HandParam()) RefreshScale(plate->_lifeLabel, currentHealth, false);
    });
}
Vfx ParameterChangeVfx(BattleCardView& view, const ParameterChangeInformation& now, bool isDead, bool isEvolve,
                       bool skipWait) {
    // A dead card gets an empty effect, without even the wait.
    if (isDead) return {};
    Parallel both = RefreshHealthVfx(view, now.CurrentHealth, now.MaxHealth, now.BaseHealth);
    both.Add(RefreshAttackVfx(view, now.CurrentAtk, now.BaseAtk));
    Sequence all(std::move(both));
    if (!isEvolve && !skipWait) all.Add(WaitVfx::Create(0.3f));
    return all;
}

// ---- costs and points
static void FlashCost(BattleCardView& view, bool isAdd) {
    // The effect goes to PlayNow instead of being returned, so UpdateHandCosts has nothing to hand
    // to its caller.
    EffectPlace place(*view.GameObject);
    place.IsFollowAll = true;
    std::string const effect = isAdd ? "stt_act_costup_1" : "stt_act_costdown_1";
    view.Battle().PlayNow(MakeVfx<LoadAndPlayEffectVfx>(effect, "se_" + effect, place, 0.0f));
}
// Only unexpected changes of a cost flash here. Spellboost changes the cost regularly, and when a card has several
// costs, UpdateCost shows that another one applies.
void UpdateHandCosts(BattlePlayerViewBase& side) {
    for (auto* view : side.HandView().Cards()) {
        if (!view->GameObject) continue;
        auto const& card = view->Card();
        // The new cost is stored even if nothing flashes, so the next call compares with this one.
        // A negative stored cost means there is nothing to compare with yet.
        int const now = card.Cost(), before = std::exchange(view->lastShownCost, now);
        int const charge = card.SpellChargeCount;
        // The exchange stands before the && so that the charge is stored for cards without spell
        // charge too. If a cost falls from 5 to 4 while the charge goes from 1 to 2, nothing
        // flashes; with the same charge, it does.
        bool const isCharged = std::exchange(view->lastShownCharge, charge) != charge && card.HasSpellCharge();
        view->UpdateCost();
        bool const isSeen = card.IsPlayer() || view->Battle().IsAdminWatch();
        if (before >= 0 && before != now && isSeen && !isCharged) FlashCost(*view, now > before);
    }
}
Vfx PpChangeVfx(ShownBattle& battle, const BattlePlayerBase& side) {
    Sequence all = InstantVfx::Create([&view = battle.SideView(side), now = side.Pp, total = side.PpTotal] {
        view.StatusPanelControl().SetPp(now, total);
    });
    // The costs in the opponent's hand are refreshed only for an admin watcher.
    if (side.IsPlayer || battle.IsAdminWatch()) all.Add(battle.VfxCreator(side).CreateUpdateHandCardsCost(side));
    all.Add(WaitVfx::Create(0.1f));
    return all;
}
Vfx EpChangeVfx(ShownBattle& battle, const BattlePlayerBase& side) {
    if (BattleManagerBase::IsRecovering()) return {};
    Sequence all =
        InstantVfx::Create([&battle, &panel = battle.SideView(side).StatusPanelControl(), now = side.CurrentEpCount,
                            total = side.EpTotal, wait = side.EvolveWaitTurnCount] {
            // Must be read before SetEp, because the comparisons below need the number shown until
            // now.
            int const old = panel.ShownEp();
            if (total > 2 && panel.IsForTwoPoints()) battle.PlayNow(panel.PlayIncreaseMaxEpAnimation(2, total));
            panel.SetEp(wait, now);
            if (wait > 0 || old < 0) return;  // no points were shown before
            // From 2 to 1 this plays a decrease of 1 starting at 2; from 1 to 3, an increase of 2
            // starting at 1.
            if (now < old) battle.PlayNow(panel.PlayDecreaseUsableEpAnimation(old, old - now));
            if (now > old) battle.PlayNow(panel.PlayIncreaseUsableEpAnimation(old, now - old, total));
        });
    all.Add(WaitVfx::Create(0.1f));
    return all;
}
}  // namespace battle

/*
 * Shows the remaining turns of an amulet and the changes of a stack on the card itself. The icon
 * for the turns is found again by its child name, so hiding it only switches it off and the next
 * count brings the same object back. The functions that return a Vfx leave the change of the icon
 * to a CardStep.
 */
#include "battle/view/combat/counter_effects.h"

#include <algorithm>

#include "battle/rule_types.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/loaded_effects.h"
#include "engine/ui/widget.h"
#include "game/game_mgr.h"
#include "game/global/places.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"

namespace battle {
static constexpr const char* chantIcon = "ChantCountIcon";

// The icon is made once. Later counts only change its text.
static engine::GameObject* ChantCountIcon(BattleCardView& view) {
    static const std::string ICON_PREFAB_PATH = "UI/Battle/ChantCountLabel";
    if (auto* known = view.GetChild(chantIcon)) return known;
    auto& prefabs = quivel::GameMgr::GetIns()->GetPrefabMgr();
    prefabs.Load(ICON_PREFAB_PATH);
    auto* made = prefabs.CloneObjectToParent(ICON_PREFAB_PATH, view.CardWrapObject());
    if (!made) return nullptr;
    if (auto* ui = quivel::UIManager::GetInstance()) ui->AttachAtlas(*made, true);
    made->SetLayer(quivel::Global::BATTLE_LAYER, true);
    view.AttachChild(*made, chantIcon);
    made->SetLocalPosition({21.5f, -20, -0.1f});
    made->SetLocalRotation({1, 0, 0, 0});
    made->SetLocalScale(engine::Vec3(1));
    return made;
}
void ShowChantCount(BattleCardView& view, int count) {
    auto* icon = ChantCountIcon(view);
    if (!icon) return;
    // A count below zero is shown as 0. The text changes before the icon is switched on, so an
    // icon that RemoveChantCount has hidden doesn't come back with its old number.
    if (auto* label = icon->GetComponentInChildren<engine::Label>(true))
        label->text = std::to_string(std::max(count, 0));
    icon->SetActive(true);
}
Vfx ShowChantCountVfx(BattleCardView& view, int count) {
    // Checked when the effect is built, not when its step runs.
    if (!view.Card().IsField() || !view.Card().IsInplay()) return {};
    return CardStep(view, [count](BattleCardView& card, auto&) { ShowChantCount(card, count); });
}
Vfx ChangeChantCountVfx(BattleCardView& view, int count) {
    Sequence all = ShowChantCountVfx(view, count);
    if (view.GameObject)
        all.Add(MakeVfx<LoadAndPlayEffectVfx>("stt_act_chant_1", "se_stt_act_chant_1", *view.GameObject, 0.0f));
    return all;
}
void RemoveChantCount(BattleCardView& view) {
    if (auto* icon = view.GetChild(chantIcon)) icon->SetActive(false);
}

Vfx ChangeWhiteRitualCountVfx(BattleCardView& view, int change) {
    // The change only chooses the effect: 3 plays btl_stack_up, -1 plays btl_stack_down, and 0
    // leaves even the label alone. The number in the label comes from the card.
    if (change == 0 || !view.GameObject) return {};
    std::string const effect = change > 0 ? "btl_stack_up" : "btl_stack_down";
    Sequence all = MakeVfx<LoadAndPlayEffectVfx>(effect, "se_" + effect, *view.GameObject, 0.0f);
    all.Add(view.BattleCardIconAnimations.UpdateLabelNumber(view.Card()));
    return all;
}
}  // namespace battle

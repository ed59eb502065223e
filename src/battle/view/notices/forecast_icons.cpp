/*
 * Hangs signs made from prefabs on cards and on the battle's UI. A forecast takes two steps: the
 * card's child name is reserved when the effect is created, and the icon is made when it is
 * played, if the reservation still stands. The thinking message is a single object that is found
 * again by its name and switched on and off. Both get their object from MakeSign and must cope
 * with null.
 */
#include "battle/view/notices/forecast_icons.h"

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/notices/panel_mgr.h"
#include "game/game_mgr.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"

namespace battle {
using engine::Ref, engine::Vec3;

// The prefab is loaded before it is cloned, and the copy takes over the parent's layer. Returns
// null if no copy could be made.
static engine::GameObject* MakeSign(const std::string& path, engine::GameObject& parent) {
    auto& prefabs = quivel::GameMgr::GetIns()->GetPrefabMgr();
    prefabs.Load(path);
    auto* const made = prefabs.CloneObjectToParent(path, parent);
    if (!made) return nullptr;
    if (auto* ui = quivel::UIManager::GetInstance()) ui->AttachAtlas(*made, true);
    made->SetLayer(parent.layer, true);
    return made;
}

// ---- forecasts
static constexpr const char* forecastPaths[] = {"UI/Battle/ForecastDeath", "UI/Battle/ForecastBanish",
                                                "UI/Battle/ForecastDamage", "UI/Battle/ForecastRandom"};
static constexpr float OFFSET_Z = -0.1f, FIELD_OFFSET = 35;

// An older icon of the same kind is removed at once, before the name is reserved again. kind is
// the index into both forecastPaths and ForecastIconNames, so the two tables must keep the order
// of the enum. damage matters for Damage alone, where 3 is shown as "-3".
Vfx ForecastIconAttachVfx(BattleCardView& view, ForecastIcon kind, int damage) {
    auto const* const name = ForecastIconNames[int(kind)];
    view.DestroyChild(name);
    view.ReserveAttachChild(name);
    return InstantVfx::Create([view = Ref(view), name, kind, damage] {
        if (!view || !view->GameObject || !view->HasReservedAttachChild(name)) return;
        auto* const icon = MakeSign(forecastPaths[int(kind)], view->CardWrapObject());
        if (!icon) return;
        view->AttachChild(*icon, name);
        // Random sits 35 units higher on cards other than leaders. On a leader it stays at the
        // same height as the other kinds.
        bool const isRaised = kind == ForecastIcon::Random && !view->Card().IsClass();
        icon->SetLocalPosition(view->ForecastIconPosition() + Vec3(0, isRaised ? FIELD_OFFSET : 0, OFFSET_Z));
        icon->SetLocalScale(view->ForecastIconScale());
        icon->SetLocalEuler(Vec3(0));
        if (kind == ForecastIcon::Damage)
            icon->FindOrCreate("DamageLabel").NeedComponent<engine::Label>().text = "-" + std::to_string(damage);
    });
}
Vfx ForecastRandomSkillUseMessageVfx(ShownBattle& battle) {
    battle.PanelMgr->ShowAlert(BattleAlertType::ContainRandomElement);
    return {};
}
Vfx HideForecastRandomSkillUseMessageVfx(ShownBattle& battle) {
    battle.PanelMgr->Hide(BattleAlertType::ContainRandomElement);
    return {};
}

// ---- "the opponent is thinking"
static constexpr std::string_view MESAGE_PREFAB_PATH = "UI/Battle/ThinkMessage";
static engine::GameObject* ThinkMessage(const ShownBattle& battle) {
    auto* const above = battle.Scene.BtlUIContainer.Get();
    if (!above) return nullptr;
    for (auto* child : above->Children())
        if (child->name == "ThinkMessage") return child;
    return nullptr;
}
Vfx ThinkIconShowVfx(ShownBattle& battle) {
    // The effect keeps a reference to the battle, so the battle must outlive it. The container is
    // tested when the effect is played, as it may be gone by then.
    return InstantVfx::Create([&battle] {
        if (!battle.Scene.BtlUIContainer) return;
        auto* message = ThinkMessage(battle);
        if (!message) message = MakeSign(std::string(MESAGE_PREFAB_PATH), *battle.Scene.BtlUIContainer);
        if (!message) return;
        // ThinkMessage searches for this name. Without it the next show might not find the message
        // and would make a second one.
        message->name = "ThinkMessage";
        message->SetActive(true);
    });
}
Vfx ThinkIconHideVfx(ShownBattle& battle) {
    return InstantVfx::Create([&battle] {
        if (auto* message = ThinkMessage(battle)) message->SetActive(false);
    });
}
}  // namespace battle

#include "battle/view/cards/card_template.h"

#include "battle/flow/action_processor.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/battle_scene_refs.h"
#include "game/game_mgr.h"
#include "game/global/places.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"

namespace battle {
void CardTemplate::Fields(engine::Binder& b) {
    b("CardWrapObjTemp", CardWrapObjTemp), b.Optional("CardPanel", CardPanel), b("Collider", Collider);
    b.Optional("CardNormalTemp", CardNormalTemp), b.Optional("CardBack", CardBack);
    b.Optional("FieldNormalMeshTemp", FieldNormalMeshTemp), b.Optional("FieldEvolMeshTemp", FieldEvolMeshTemp);
    b.Optional("ArtNormal", ArtNormal), b.Optional("ArtField", ArtField), b.Optional("ArtEvolve", ArtEvolve);
    b.Optional("FrameNormal", FrameNormal), b.Optional("FrameField", FrameField), b.Optional("FrameEvolve", FrameEvolve);
    b.Optional("LifeLabelTemp", LifeLabelTemp), b.Optional("AtkLabelTemp", AtkLabelTemp);
    b.Optional("NormalCostLabelTemp", NormalCostLabelTemp), b.Optional("NormalLifeLabelTemp", NormalLifeLabelTemp);
    b.Optional("NormalAtkLabelTemp", NormalAtkLabelTemp), b.Optional("NormalNameLabelTemp", NormalNameLabelTemp);
    b.Optional("SkillIconLabelTemp", SkillIconLabelTemp), b.Optional("NotCancelCollider", NotCancelCollider);
    b.Optional("FrameEffectNormal", FrameEffectNormal), b.Optional("FrameEffectEvolve", FrameEffectEvolve);
    b.Optional("FrameEffectHandCard", FrameEffectHandCard);
    b.Optional("_spellBoostFrameEffect", _spellBoostFrameEffect);
}

CardTemplate& CreateCardObject(const BattleCardBase& card, const BattleSceneRefs& scene) {
    auto& prefabs = quivel::GameMgr::GetIns()->GetPrefabMgr();
    std::string const layout = card.IsClass() ? "Prefab/Card/ClassCard" : "Prefab/Card/UnitCard";
    prefabs.Load(layout);
    auto* parent = card.IsClass() ? scene.BtlContainer.Get() : scene.PCardPlace.Get();
    if (!parent) throw std::runtime_error("no table to put a card on");
    auto* object = prefabs.CloneObjectToParent(layout, *parent);
    if (!object) throw std::runtime_error("there is no layout " + layout);
    bool const isPlayer = card.IsPlayer();
    if (auto* ui = quivel::UIManager::GetInstance()) ui->AttachAtlas(*object, true);
    object->name = (isPlayer ? "P" : "E") + std::to_string(card.Index);
    object->tag = isPlayer ? "Player" : "Enemy";
    object->SetLayer(quivel::Global::BATTLE_LAYER, true);
    if (card.IsClass()) object->SetLocalPosition(isPlayer ? engine::Vec3{0, -400, 30} : engine::Vec3{0, 420, 30});
    auto& parts = object->NeedComponent<CardTemplate>();
    if (parts.Collider) {  // what touches, and scripts, know the card by
        parts.Collider->gameObject().tag = object->tag;
        parts.Collider->gameObject().name = object->name;
    }
    object->SetActive(false);
    return parts;
}
}  // namespace battle

// The parts of a card's object, named as in the layouts "Prefab/Card/UnitCard" and "ClassCard": the form in the hand, the
// one in play and its evolved one. Also how card objects are made. Bodies: card_template.cpp.
#pragma once
#include <string_view>

#include "engine/core/game_object.h"
#include "engine/input/picking.h"
#include "engine/ui/widget.h"

namespace battle {
class BattleCardBase;
class BattleCardView;
struct BattleSceneRefs;

class CardTemplate : public engine::Component {
public:
    using Object = engine::Ref<engine::GameObject>;
    using Label = engine::Ref<engine::Label>;
    void Fields(engine::Binder&) override;

    Object CardWrapObjTemp;  // "CardObj": turns and lifts with all below; what effects attach hangs here
    Object CardNormalTemp;   // "Normal": the hand form
    Object FieldNormalMeshTemp, FieldEvolMeshTemp;  // "NormalField", "EvolField"
    Object CardBack;                                // what a turned card shows: no label shines through it
    engine::Ref<engine::Picture> ArtNormal, ArtField, ArtEvolve;
    engine::Ref<engine::Sprite> FrameNormal, FrameField, FrameEvolve;  // by kind and rarity
    engine::Ref<engine::Panel> CardPanel;  // its sortingOrder lifts the whole card above others
    Label LifeLabelTemp, AtkLabelTemp;     // in play
    Label NormalCostLabelTemp, NormalLifeLabelTemp, NormalAtkLabelTemp, NormalNameLabelTemp;
    Label SkillIconLabelTemp;  // a countdown
    Object FrameEffectNormal, FrameEffectEvolve, FrameEffectHandCard, _spellBoostFrameEffect;
    engine::Ref<engine::BoxCollider> Collider, NotCancelCollider;
    engine::Ref<BattleCardView> View;  // whose object this is

    void ShowNameLabel() { NormalNameLabelTemp->alpha = 1; }
    void HideNameLabel() { NormalNameLabelTemp->alpha = 0; }
};

// A hidden copy of the card's layout below PCardPlace, named "P12" or "E3" and tagged by its side.
CardTemplate& CreateCardObject(const BattleCardBase&, const BattleSceneRefs&);
}  // namespace battle

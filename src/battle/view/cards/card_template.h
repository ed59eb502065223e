// The parts of a card's object, named as in the layouts "Prefab/Card/UnitCard", "SpellCard", "FieldCard" and
// "ClassCard": the form in the hand, the one in play and its evolved one. Also how card objects are made. Bodies:
// card_template.cpp.
#pragma once
#include <string>

#include "engine/core/game_object.h"
#include "engine/input/picking.h"
#include "engine/ui/widget.h"

namespace engine {
class Material;
}

namespace battle {
class BattleCardBase;
class BattleCardView;
struct BattleSceneRefs;

class CardTemplate : public engine::Component {
public:
    using Object = engine::Ref<engine::GameObject>;
    using Label = engine::Ref<engine::Label>;
    static constexpr engine::Rect InPlayArt{0.05f, 0.19f, 0.9f, 0.774f};  // the part of a picture that is seen in play
    void Fields(engine::Binder&) override;
    void LateUpdate() override;  // a card that turns over shows the side that looks at the player

    Object CardWrapObjTemp;  // "CardObj": turns and lifts with all below; what effects attach hangs here
    Object CardNormalTemp;   // "Normal": the hand form
    Object FieldNormalMeshTemp, FieldEvolMeshTemp;  // "NormalField", "EvolField"
    Object CardBack;                      // what a turned card shows: it covers all that is printed on the card
    engine::Ref<engine::Picture> Sleeve;  // the owner's, on the back
    engine::Ref<engine::Picture> ArtNormal, ArtField, ArtEvolve;
    engine::Ref<engine::Picture> TopField, TopEvolve;                  // what of the figure rises above the frame
    engine::Ref<engine::Sprite> FrameNormal, FrameField, FrameEvolve;  // by kind and rarity
    engine::Ref<engine::Sprite> ClassIcon;
    engine::Ref<engine::Panel> CardPanel;  // its sortingOrder lifts the whole card above others
    Label LifeLabelTemp, AtkLabelTemp;     // in play
    Label NormalCostLabelTemp, NormalLifeLabelTemp, NormalAtkLabelTemp, NormalNameLabelTemp;
    engine::Ref<engine::Sprite> SkillIconTemp;  // what lasting ability it has, and a number beside it
    Label SkillIconLabelTemp;
    Object LifeIconRoot;  // of a leader: his life and what it stands on
    Object FrameEffectNormal, FrameEffectEvolve, FrameEffectHandCard, _spellBoostFrameEffect;
    engine::Ref<engine::BoxCollider> Collider;
    engine::Ref<BattleCardView> View;  // whose object this is

    bool IsTurnedAway() const;
    void ShowSleeve(engine::Material*);  // none: the usual back
    void ShowNameLabel() { NormalNameLabelTemp->alpha = 1; }
    void HideNameLabel() { NormalNameLabelTemp->alpha = 0; }

private:
    unsigned seenMoves_ = 0;
    bool wasTurnedAway_ = false;
};

// Frames by rarity: 2 silver, 3 gold, 4 legend, any other bronze. Names of sprites.
struct CardFrameMaterialHolder {
    static std::string GetHandFrame(const BattleCardBase&, int rarity);
    static std::string GetInPlayNormalUnitFrame(int rarity);
    static std::string GetInPlayEvolveUnitFrame(int rarity);
    static std::string GetInPlayFieldFrame(int rarity);
};

// A hidden copy of the card's layout below PCardPlace, named "P12" or "E3" and tagged by its side.
CardTemplate& CreateCardObject(const BattleCardBase&, const BattleSceneRefs&);
}  // namespace battle

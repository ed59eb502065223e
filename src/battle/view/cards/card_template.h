// The parts of a card's object: forms for the hand, for play, and evolved. Their names are those of the layouts
// "Prefab/Card/UnitCard", "SpellCard", "FieldCard" and "ClassCard". Also makes card objects.
#pragma once
#include <string>

#include "engine/core/game_object.h"
#include "engine/input/picking.h"
#include "engine/ui/widget.h"

namespace engine {
class Material;
}
namespace quivel {
struct CardParameter;
}

namespace battle {
class BattleCardBase;
class BattleCardView;
class StandingFigure;
struct BattleSceneRefs;

// Where a card in the hand has its name: on a band beside the cost, above the numbers if the next card covers the band, or
// nowhere, so that the whole picture is seen.
enum class NamePlace : std::uint8_t { Head, Foot, None };

class CardTemplate : public engine::Component {
public:
    using Object = engine::Ref<engine::GameObject>;
    using Label = engine::Ref<engine::Label>;
    // The part of a card's picture that a large card shows around its figure. It is relative to the whole, from its bottom
    // left.
    static engine::Rect ArtInPlay(const quivel::CardParameter&, bool isEvolved);
    void Fields(engine::Binder&) override;
    void LateUpdate() override;  // shows the other side when the card has turned over

    Object CardWrapObjTemp;  // "CardObj": turns and lifts the whole card; effects attach objects to it
    Object CardNormalTemp;   // "Normal": the form in the hand
    Object FieldNormalMeshTemp, FieldEvolMeshTemp;          // "NormalField", "EvolField"
    Object CardBack;                                        // covers everything that is printed on the card
    engine::Ref<engine::Picture> Sleeve;                    // the owner's sleeve, on the back
    engine::Ref<engine::Picture> ArtNormal;                 // in the hand
    engine::Ref<engine::Picture> Arch, ArchShadow;          // of an amulet in play
    engine::Ref<engine::Picture> ArchEdge;                  // shines when the amulet can be chosen
    engine::Ref<StandingFigure> FigureField, FigureEvolve;  // of a follower in play
    engine::Ref<engine::Texture> EvolvedPicture;            // what ArtNormal shows once the follower has evolved
    engine::Ref<engine::Sprite> FrameNormal, FrameCovered;  // depends on type and rarity, as the next ones
    engine::Ref<engine::Sprite> FrameField, FrameEvolve;    // a follower's stands
    engine::Ref<engine::Sprite> Stand;                      // of an amulet
    Object StandField, StandEvolve, OnStands;  // of a follower: its stands with their shadows, numbers and glows
    engine::Ref<engine::Sprite> ClassIcon;
    Object Printed;              // frame, class and name in the hand. Cards without a name show FrameCovered instead
    Object NameBand, NameShade;  // behind the name, at the card's head and at its foot
    Object RareLight;            // golden light in the hand, while a gold or legendary card can be played
    Object LegendCrown, LegendRays;        // on and behind legendary cards in the hand. Only RareLight shows the rays
    engine::Ref<engine::Panel> CardPanel;  // its depth decides which card is on top
    Label LifeLabelTemp, AtkLabelTemp;     // for the form in play
    Label NormalCostLabelTemp, NormalLifeLabelTemp, NormalAtkLabelTemp, NormalNameLabelTemp;
    engine::Ref<engine::Sprite> SkillIconTemp;  // the icon of a lasting ability, with a number
    Label SkillIconLabelTemp;
    Object LifeIconRoot;  // the leader's life and its background
    Object FrameEffectNormal, FrameEffectEvolve, FrameEffectHandCard, _spellBoostFrameEffect;
    engine::Ref<engine::BoxCollider> Collider;
    engine::Ref<BattleCardView> View;  // the view that owns this object

    bool IsTurnedAway() const;
    void ShowSleeve(engine::Material*);  // none: the default back
    void PlaceName(NamePlace) const;     // and shows the part of the picture that the band leaves free
    void ShowNameLabel() { NormalNameLabelTemp->alpha = 1; }
    void HideNameLabel() { NormalNameLabelTemp->alpha = 0; }

private:
    void TurnNumbers() const;
    void KeepStandInRow();
    unsigned seenMoves_ = 0;
    bool wasTurnedAway_ = false, floats_ = false;
};

// Names of the frame sprites. Unknown rarities have those of bronze.
struct CardFrameMaterialHolder {
    static std::string GetHandFrame(const BattleCardBase&, int rarity);
    static std::string GetCoveredFrame(int rarity);
    static std::string GetInPlayNormalUnitFrame(int rarity);
    static std::string GetInPlayEvolveUnitFrame(int rarity);
    static std::string GetInPlayFieldStand(int rarity);
};

// Makes a hidden object from the card's layout below PCardPlace. It is named like "P12" or "E3", and its tag is the
// side.
CardTemplate& CreateCardObject(const BattleCardBase&, const BattleSceneRefs&);
}  // namespace battle

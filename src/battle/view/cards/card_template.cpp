/*
 * Creates a card's object from its layout and keeps its parts in order while it moves.
 * CreateCardObject clones the layout, names it and hands it back inactive; Fields binds the parts
 * by name. Most parts are optional, because the layouts differ, so the code tests them before use.
 * From then on LateUpdate does the work of a frame: it advances the icons and, if the wrapped
 * object has moved, corrects the stand and turns the card to its front or back. It does nothing
 * until View is set. The other functions choose pictures, frames and the place of the name.
 */
#include "battle/view/cards/card_template.h"

#include "battle/flow/action_processor.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/cards/standing_figure.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/watch/others_hand.h"
#include "engine/core/world.h"
#include "engine/render/camera.h"
#include "engine/render/material.h"
#include "game/game_mgr.h"
#include "game/global/places.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/cards/card_parameter.h"
#include "masterdata/cards/rarity.h"

namespace battle {
using engine::Vec3;
using quivel::CardRarity;

void CardTemplate::Fields(engine::Binder& b) {
    // CardWrapObjTemp is bound without Optional, and the code that runs in each frame uses it
    // without a test.
    b("CardWrapObjTemp", CardWrapObjTemp), b.Optional("CardPanel", CardPanel), b("Collider", Collider);
    b.Optional("CardNormalTemp", CardNormalTemp), b.Optional("CardBack", CardBack), b.Optional("Sleeve", Sleeve);
    b.Optional("FieldNormalMeshTemp", FieldNormalMeshTemp), b.Optional("FieldEvolMeshTemp", FieldEvolMeshTemp);
    b.Optional("ArtNormal", ArtNormal);
    b.Optional("Arch", Arch), b.Optional("ArchShadow", ArchShadow), b.Optional("ArchEdge", ArchEdge);
    b.Optional("FigureField", FigureField), b.Optional("FigureEvolve", FigureEvolve), b.Optional("Stand", Stand);
    b.Optional("StandField", StandField), b.Optional("StandEvolve", StandEvolve), b.Optional("OnStands", OnStands);
    b.Optional("FrameNormal", FrameNormal), b.Optional("FrameField", FrameField),
        b.Optional("FrameEvolve", FrameEvolve);
    b.Optional("LifeLabelTemp", LifeLabelTemp), b.Optional("AtkLabelTemp", AtkLabelTemp);
    b.Optional("NormalCostLabelTemp", NormalCostLabelTemp), b.Optional("NormalLifeLabelTemp", NormalLifeLabelTemp);
    b.Optional("NormalAtkLabelTemp", NormalAtkLabelTemp), b.Optional("NormalNameLabelTemp", NormalNameLabelTemp);
    b.Optional("SkillIconTemp", SkillIconTemp), b.Optional("SkillIconLabelTemp", SkillIconLabelTemp);
    b.Optional("FrameEffectNormal", FrameEffectNormal), b.Optional("FrameEffectEvolve", FrameEffectEvolve);
    b.Optional("FrameEffectHandCard", FrameEffectHandCard), b.Optional("LifeIconRoot", LifeIconRoot);
    b.Optional("ClassIcon", ClassIcon), b.Optional("Printed", Printed), b.Optional("FrameCovered", FrameCovered);
    b.Optional("NameBand", NameBand), b.Optional("NameShade", NameShade);
    b.Optional("_spellBoostFrameEffect", _spellBoostFrameEffect);
    b.Optional("RareLight", RareLight), b.Optional("LegendCrown", LegendCrown), b.Optional("LegendRays", LegendRays);
}

void CardTemplate::PlaceName(NamePlace place) const {
    static constexpr int wholeHeight = 250, bandHeight = 50;  // of the picture and of what the band takes from it
    static constexpr float cutBelow = 0.9f;                   // the rest is cut off above, where heads are
    static constexpr float closeUp = 0.86f;      // the part that is seen below a band, so that faces are large
    static constexpr float belowCloseUp = 0.6f;  // of what it leaves out; the rest is above
    if (Printed) Printed->SetActive(place != NamePlace::None);
    if (FrameCovered) FrameCovered->gameObject().SetActive(place == NamePlace::None);
    if (NameBand) NameBand->SetActive(place == NamePlace::Head);
    if (NameShade) NameShade->SetActive(place == NamePlace::Foot);
    if (!ArtNormal) return;
    // Only a band at the head takes height from the picture. In the other places nothing is hidden
    // or left out, and uvRect becomes {0, 0, 1, 1}.
    int const hidden = place == NamePlace::Head ? bandHeight : 0;
    float const cut = float(hidden) / wholeHeight;
    ArtNormal->height = wholeHeight - hidden;
    float const seen = place == NamePlace::Head ? closeUp : 1, leftOut = 1 - seen, height = 1 - cut;
    // Width and height shrink by the same factor, so the picture isn't distorted. For Head, cut is
    // 0.2, leftOut 0.14 and height 0.8: x is 0.07, y is 0.18 + 0.0672 = 0.2472, and the size is
    // 0.86 by 0.688. That leaves out 0.2472 below and 0.0648 above.
    ArtNormal->uvRect = {leftOut / 2, cut * cutBelow + leftOut * belowCloseUp * height, seen, seen * height};
    // Moves the centre down by half of what was taken, 25 for a band of 50, so the lower edge
    // stays in place.
    ArtNormal->gameObject().SetLocalPosition({0, -0.5f * float(hidden), 0});
}

// ---- front and back
bool CardTemplate::IsTurnedAway() const {
    // A card without a back, or one not yet tied to a view, counts as facing the camera.
    if (!CardBack || !View) return false;
    // The face looks along the negative z axis of the wrapped object.
    Vec3 const face = CardWrapObjTemp->Rotation() * Vec3(0, 0, -1);
    auto const& camera = View->Battle().Scene.BattleCamera;
    // Measured to the camera's position, so a card at the side of the screen turns at its own
    // angle. Without a camera, the eye is taken to be straight in front.
    Vec3 const toEye = camera ? camera->gameObject().Position() - CardWrapObjTemp->Position() : Vec3(0, 0, -1);
    // A negative dot product means that the face points away. Unturned and without a camera it is
    // 1; after half a turn about y it is -1. Exactly edge-on still counts as the front.
    return face.x * toEye.x + face.y * toEye.y + face.z * toEye.z < 0;
}
void CardTemplate::LateUpdate() {
    if (!View || !CardBack) return;
    // Stands before the test for movement, because icons go on changing on a card that lies still.
    View->BattleCardIconAnimations.Update(engine::World::Get().clock().deltaTime);
    unsigned const moves = CardWrapObjTemp->MoveCount();
    // Stores the new count and compares the old one in one step, so a card at rest costs little.
    if (std::exchange(seenMoves_, moves) == moves) return;
    // Needed after any move, since the height may change while the side stays the same.
    KeepStandInRow();
    bool const isTurnedAway = IsTurnedAway();
    // The new side has to be stored before TurnNumbers, which reads wasTurnedAway_.
    if (std::exchange(wasTurnedAway_, isTurnedAway) == isTurnedAway) return;
    View->ShowSide();
    TurnNumbers();
}
// Stands have their numbers on both sides, so that these can be read while the card turns.
void CardTemplate::TurnNumbers() const {
    for (engine::Component* part : std::initializer_list<engine::Component*>{
             AtkLabelTemp.Get(), LifeLabelTemp.Get(), SkillIconTemp.Get(), FrameField.Get(), FrameEvolve.Get()}) {
        if (!part) continue;
        auto& object = part->gameObject();
        Vec3 const at = object.LocalPosition();
        // The x position is flipped relative to where it is now, while the angle below is
        // absolute. So this may run only once per change of side: a second call would bring 30,
        // now -30, back to 30 with the angle unchanged.
        object.SetLocalPosition({-at.x, at.y, at.z});
        object.SetLocalEuler({0, wasTurnedAway_ ? 180.0f : 0.0f, 0});
    }
}
// While an attacker and its target float above the stage, only their figures do. Their numbers stay in the row.
void CardTemplate::KeepStandInRow() {
    auto const& wrap = *CardWrapObjTemp;
    auto const& attack = View->_attackTargetSelectInfo;
    // Height above the row points towards the viewer, which is negative z.
    float const height = -wrap.LocalPosition().z;
    // Once an attack has lifted the card, the flag holds until the height is back to zero, even if
    // the attack's own state is cleared while the card is still sinking. Other lifts take the
    // stand along.
    floats_ = height > 0 && (floats_ || attack._isBeingSelectedInAttack || attack.IsCardInvolvedInAttack());
    // Undoes the rotation and scale of the wrapped object, because the parts are placed inside it.
    // At z = -20 and scale 2 without rotation, the offset is 10, which the scale makes 20 again.
    // If the card doesn't float, the offset is zero and the parts return to their place.
    Vec3 const below = glm::inverse(wrap.LocalRotation()) * Vec3(0, 0, floats_ ? height : 0) / wrap.LocalScale();
    for (auto const& part : {StandField, StandEvolve, OnStands})
        if (part) part->SetLocalPosition(below);
}
void CardTemplate::ShowSleeve(engine::Material* material) {
    // Without a material or a texture the sleeve is switched off below, and a texture from an
    // earlier call is cleared.
    auto* const texture = material ? material->MainTexture() : nullptr;
    if (!Sleeve) return;
    Sleeve->mainTexture = texture;
    Sleeve->shader = texture && material->shader ? material->shader->path : "";
    if (Sleeve->gameObject().ActiveSelf() != (texture != nullptr)) Sleeve->gameObject().SetActive(texture);
}

// ---- pictures and frames
engine::Rect CardTemplate::ArtInPlay(const quivel::CardParameter& card, bool isEvolved) {
    constexpr engine::Rect usual{0.05f, 0.19f, 0.9f, 0.774f};
    auto const& tilling = isEvolved ? card.EvolTilling : card.NormalTilling;
    auto const& offset = isEvolved ? card.EvolOffset : card.NormalOffset;
    // The card's offset is added and its tilling multiplies, so 0 and 1 keep the usual part. An x
    // offset of 0.1 with a tilling of 0.5 gives x = 0.15 and width = 0.45.
    return {usual.x + offset.x, usual.y + offset.y, usual.width * tilling.x, usual.height * tilling.y};
}
static const char* MetalOf(int rarity) {
    // Any rarity that isn't named here gets the bronze frame.
    return rarity == CardRarity::SILVER   ? "Silver"
           : rarity == CardRarity::GOLD   ? "Gold"
           : rarity == CardRarity::LEGEND ? "Legend"
                                          : "Bronze";
}
std::string CardFrameMaterialHolder::GetHandFrame(const BattleCardBase& card, int rarity) {
    // A told face decides the type of frame in place of the card in the rules.
    auto const* const told = ToldFace(card);
    bool const isUnit = told ? quivel::CardBasePrm::IsFollowerCard(told->CharType) : card.IsUnit();
    bool const isSpell = told ? told->CharType == quivel::CharaType::SPELL : card.IsSpell();
    // Counted from BRONZE, and a rarity out of range falls back to 0: a bronze follower gets
    // frame_card_unit_00.
    int const metal = rarity >= CardRarity::BRONZE && rarity <= CardRarity::LEGEND ? rarity - CardRarity::BRONZE : 0;
    return std::string("frame_card_") + (isUnit ? "unit" : isSpell ? "spell" : "field") + "_0" + std::to_string(metal);
}
std::string CardFrameMaterialHolder::GetCoveredFrame(int rarity) {
    return std::string("CardFrame_HAND_") + MetalOf(rarity);
}
std::string CardFrameMaterialHolder::GetInPlayNormalUnitFrame(int rarity) {
    return std::string("CardFrame_BTL_") + MetalOf(rarity);
}
std::string CardFrameMaterialHolder::GetInPlayEvolveUnitFrame(int rarity) {
    // The evolved frame has the normal name with a suffix, as in CardFrame_BTL_Gold_e.
    return GetInPlayNormalUnitFrame(rarity) + "_e";
}
std::string CardFrameMaterialHolder::GetInPlayFieldStand(int rarity) {
    return std::string("stand_field_") + MetalOf(rarity);
}

// ---- objects
static const char* LayoutOf(const BattleCardBase& card) {
    if (card.IsClass()) return "Prefab/Card/ClassCard";
    return card.IsSpell() ? "Prefab/Card/SpellCard" : card.IsField() ? "Prefab/Card/FieldCard" : "Prefab/Card/UnitCard";
}
// The layout shows the opponent's theatre box, which ends at the right edge of the screen. The player's is in the opposite
// corner and nearer, so that the lower edge of the screen covers its end.
static void TurnToPlayersCorner(engine::GameObject& card) {
    auto& box = card.FindOrCreate("Class/Box");
    Vec3 const at = box.LocalPosition();
    // Mirrors the box and lowers it by 14, so (10, 5) becomes (-10, -9). It starts from the
    // present position, so it must run once per object.
    box.SetLocalPosition({-at.x, at.y - 14, at.z});
    box.SetLocalScale({-1, 1.2f, 1});
}
CardTemplate& CreateCardObject(const BattleCardBase& card, const BattleSceneRefs& scene) {
    auto& prefabs = quivel::GameMgr::GetIns()->GetPrefabMgr();
    std::string const layout = LayoutOf(card);
    prefabs.Load(layout);
    // Leaders go into the container of the battle; other cards of both sides share one place.
    auto* parent = card.IsClass() ? scene.BtlContainer.Get() : scene.PCardPlace.Get();
    // The function returns a reference and so has no empty result; a missing table or layout ends
    // in an exception.
    if (!parent) throw std::runtime_error("no table to put a card on");
    auto* object = prefabs.CloneObjectToParent(layout, *parent);
    if (!object) throw std::runtime_error("there is no layout " + layout);
    bool const isPlayer = card.IsPlayer();
    if (auto* ui = quivel::UIManager::GetInstance()) ui->AttachAtlas(*object, true);
    // The letter tells the sides apart, since only the index follows: the player's card 7 is P7,
    // the opponent's E7.
    object->name = (isPlayer ? "P" : "E") + std::to_string(card.Index);
    object->tag = isPlayer ? "Player" : "Enemy";
    object->SetLayer(quivel::Global::BATTLE_LAYER, true);
    if (card.IsClass()) object->SetLocalPosition({0, 0, 30});  // ShownBattle::LayAtEdges puts it in its corner
    auto& parts = object->NeedComponent<CardTemplate>();
    if (parts.Collider) {  // touches and scripts find the card by these names
        parts.Collider->gameObject().tag = object->tag;
        parts.Collider->gameObject().name = object->name;
    }
    if (card.IsClass() && isPlayer && parts.CardWrapObjTemp) TurnToPlayersCorner(*parts.CardWrapObjTemp);
    // Stays invisible until someone activates it, so a half-prepared card isn't seen.
    object->SetActive(false);
    return parts;
}
}  // namespace battle

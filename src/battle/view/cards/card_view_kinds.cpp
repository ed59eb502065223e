/*
 * Builds the view that fits a card's type and fills in what differs between the types: frame
 * sprites, numbers, sounds and the leader's figure. Make constructs the view and then calls Init
 * on it. For followers, ShowFrames decides whether the card has values to show, and
 * ShowPrintedValues relies on that decision, so the frames must be set first. Parts that a card's
 * layout lacks are empty references and are skipped. Work returned as a Vfx may run after the view
 * is gone, so its callbacks hold a reference and test it.
 */
#include "battle/view/cards/card_view_kinds.h"

#include "battle/rule_types.h"
#include "battle/view/cards/standing_figure.h"
#include "battle/view/effects/battle_resource_mgr.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/watch/others_hand.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_atlas_manager.h"
#include "game/ui/ui_manager.h"
#include "masterdata/cards/card_parameter.h"
#include "masterdata/cards/rarity.h"

namespace battle {
using Frames = CardFrameMaterialHolder;
using quivel::CardRarity;

// The kinds are tested in turn, and a card that is neither leader, spell nor amulet gets the view
// of a follower.
std::unique_ptr<BattleCardView> BattleCardView::Make(ShownBattle& battle, BattleCardBase& card) {
    std::unique_ptr<BattleCardView> view;
    if (card.IsClass())
        view = std::make_unique<ClassBattleCardView>(battle, card);
    else if (card.IsSpell())
        view = std::make_unique<SpellBattleCardView>(battle, card);
    else if (card.IsField())
        view = std::make_unique<FieldBattleCardView>(battle, card);
    else
        view = std::make_unique<UnitBattleCardView>(battle, card);
    // Init is virtual and leaders override it. Called from the base's constructor it would not
    // reach that override, so it has to wait until the whole object exists.
    view->Init();
    return view;
}

static void Print(const CardTemplate::Label& label, int number) {
    if (label) label->text = std::to_string(number);
}
// Without FrameNormal the method returns at once, so the covered frame and the legendary ornaments
// stay as they are too.
static void SetHandFrame(const CardTemplate& parts, const BattleCardBase& card, int rarity) {
    if (!parts.FrameNormal) return;
    using quivel::UIAtlasManager;
    parts.FrameNormal->atlas = quivel::GameAssets::Load<engine::Atlas>(
        UIAtlasManager::GetAtlasPath(UIAtlasManager::AssetBundleNames::CardFrame, {}, true));
    parts.FrameNormal->spriteName = Frames::GetHandFrame(card, rarity);
    if (parts.FrameCovered) parts.FrameCovered->spriteName = Frames::GetCoveredFrame(rarity);
    // The ornaments are also switched off for other rarities, so the method can be called again
    // when the card takes on another look.
    for (auto* ornament : {&parts.LegendCrown, &parts.LegendRays})
        if (*ornament) (*ornament)->SetActive(rarity == CardRarity::LEGEND);
}

// ---- followers
void UnitBattleCardView::ShowFrames(int rarity) {
    auto const& parts = CardTemplate();
    // This writes the frame's name afresh and so replaces whatever ShowPrintedValues had put
    // there. Call that method again afterwards if the numbers are to stay hidden.
    SetHandFrame(parts, Card(), rarity);
    auto const* const told = ToldFace(Card());
    // A told face, if there is one, decides by its own type. A follower that is shown as a spell,
    // for example, gets false here, and its attack and life stay hidden in the hand.
    hasValues_ = !told || quivel::CardBasePrm::IsFollowerCard(told->CharType);
    if (parts.FrameField) parts.FrameField->spriteName = Frames::GetInPlayNormalUnitFrame(rarity);
    if (parts.FrameEvolve) parts.FrameEvolve->spriteName = Frames::GetInPlayEvolveUnitFrame(rarity);
    for (auto const& figure : {parts.FigureField, parts.FigureEvolve})
        if (figure) figure->ShowFan(rarity == CardRarity::LEGEND);
}
void UnitBattleCardView::ShowPrintedValues(bool isShown) {
    auto const& parts = CardTemplate();
    for (auto* label : {&parts.NormalAtkLabelTemp, &parts.NormalLifeLabelTemp})
        if (*label) (*label)->gameObject().SetActive(isShown && hasValues_);
    // A card that looks like no follower keeps the frame that ShowFrames chose for it.
    if (!parts.FrameNormal || !hasValues_) return;
    // Without numbers the card uses the frame of amulets, which has no room for them.
    static constexpr std::string_view withNumbers = "frame_card_unit", without = "frame_card_field";
    auto& frame = parts.FrameNormal->spriteName;
    auto const from = isShown ? without : withNumbers, to = isShown ? withNumbers : without;
    // Only the start of the name is exchanged, so whatever follows it is kept. On hiding, the 15
    // characters of "frame_card_unit" become "frame_card_field". A repeated call finds the other
    // start and changes nothing, and so does a call for a frame with neither start.
    if (frame.starts_with(from)) frame.replace(0, from.size(), to);
}
// Writes the number for both forms, in play and in the hand, so that it is right whichever form is
// shown next.
void UnitBattleCardView::UpdateOffence(int offence) {
    Print(CardTemplate().AtkLabelTemp, offence);
    Print(CardTemplate().NormalAtkLabelTemp, offence);
}
void UnitBattleCardView::UpdateLife(int life) {
    Print(CardTemplate().LifeLabelTemp, life);
    Print(CardTemplate().NormalLifeLabelTemp, life);
}
std::unique_ptr<InPlayCardFrameEffectControl> UnitBattleCardView::CreateInPlayCardFrameEffectControl() {
    return std::make_unique<UnitInPlayCardFrameEffectControl>(*this);
}
// Visits the effects common to all cards first, then the attack effects before and after
// evolution, then those of the evolution skills.
void UnitBattleCardView::EachEffect(const VisitEffect& visit) const {
    BattleCardView::EachEffect(visit);
    auto const& parameter = *Card().BaseParameter;
    for (bool isEvolve : {false, true})
        visit(parameter.AtkEffectParameter.GetEffectPath(isEvolve), parameter.AtkEffectParameter.GetSe(isEvolve));
    // Paths and sounds are paired by index, and the list of sounds may be shorter. With three
    // paths and two sounds, the third path is visited with an empty sound.
    for (std::size_t i = 0; i < parameter.EvoSkillEffectPath.size(); ++i)
        visit(parameter.EvoSkillEffectPath[i],
              i < parameter.EvoSkillSe.size() ? parameter.EvoSkillSe[i] : std::string_view());
}
Vfx UnitBattleCardView::LoadResource() {
    Parallel all = BattleCardView::LoadResource();
    auto const& sounds = Card().BaseParameter->EvolSePath;
    // Only the first entry counts. An empty one or "none" means that there is no sound to load;
    // "abc" would load "s/abc.acb" in parallel with the resources of the base.
    if (!sounds.empty() && !sounds[0].empty() && sounds[0] != "none")
        all.Add(Battle().BattleResourceMgr->LoadAsset("s/" + std::string(sounds[0]) + ".acb", {}));
    return all;
}
// Gives an empty effect for the opponent's cards. For the player's it returns an effect that puts
// a marker on the card when it runs.
Vfx UnitBattleCardView::ShowAttackFinished() {
    if (!IsPlayer()) return {};
    return InstantVfx::Create([self = engine::Ref(*this)] {
        if (!self || !self->GameObject) return;
        // The marker is made on the first use and kept as a child under this name. Later calls
        // just switch it on again.
        if (!self->HasChild("AttackFinished")) {
            static const std::string path = "UI/Battle/AttackFinished";
            auto& prefabs = quivel::GameMgr::GetIns()->GetPrefabMgr();
            prefabs.Load(path);
            auto* made = prefabs.CloneObjectToParent(path, self->CardWrapObject());
            // Without a clone there is no child to find, so the method must leave before GetChild
            // below is dereferenced.
            if (!made) return;
            if (auto* ui = quivel::UIManager::GetInstance()) ui->AttachAtlas(*made, true);
            made->SetLayer(self->GameObject->layer, true);
            self->AttachChild("AttackFinished", *made, false);
            made->SetLocalPosition({0, 0, -0.1f});
        }
        self->GetChild("AttackFinished")->SetActive(true);
    });
}
// Acts at once and does nothing if the card never had a marker. ShowAttackFinished, in contrast,
// changes nothing until its effect runs.
void UnitBattleCardView::HideAttackFinished() {
    if (auto* marker = GetChild("AttackFinished")) marker->SetActive(false);
}

// ---- spells and amulets
void SpellBattleCardView::ShowFrames(int rarity) { SetHandFrame(CardTemplate(), Card(), rarity); }
// The control for spells ignores requests to show or hide a glow, so shared code can call it
// without asking for the card's type.
std::unique_ptr<InPlayCardFrameEffectControl> SpellBattleCardView::CreateInPlayCardFrameEffectControl() {
    return std::make_unique<NullInPlayCardFrameEffectControl>(*this);
}
void FieldBattleCardView::ShowFrames(int rarity) {
    SetHandFrame(CardTemplate(), Card(), rarity);
    if (auto const& stand = CardTemplate().Stand) stand->spriteName = Frames::GetInPlayFieldStand(rarity);
}

// ---- leaders
ClassBattleCardView::ClassBattleCardView(ShownBattle& battle, BattleCardBase& card)
    : BattleCardView(battle, card), _classCharacter(card.IsPlayer()) {}
// Must be called here, while _classCharacter and the overrides of this class still exist. When the
// base's destructor runs, both are gone.
ClassBattleCardView::~ClassBattleCardView() { Retire(); }
void ClassBattleCardView::Init() {
    // The base goes first because the figure is set up on GameObject, which must exist by then.
    BattleCardView::Init();
    auto& leader = _classCharacter._class();
    leader.SetUp(*GameObject);
    using Prefs = quivel::PlayerPrefsWrapper;
    leader.SetAnimationEnable(Prefs::GetBool(Prefs::SHOW_LEADER_ANIMATION));
}
// Replaces the loading of the base instead of adding to it: a leader loads what its figure needs
// and no card effects.
Vfx ClassBattleCardView::LoadResource() { return _classCharacter._class().CreateLoadResouceVfx(); }
// The steps run in sequence, so the leader takes its form in play after its resources have been
// loaded.
Vfx ClassBattleCardView::RecoveryInPlay() {
    Sequence all = LoadResource();
    all.Add(InstantVfx::Create([self = engine::Ref(*this)] {
        if (self) self->SetForm(Form::InPlay);
    }));
    return all;
}
// Life appears in two places, on the card's label and with the leader's figure, and both must be
// told.
void ClassBattleCardView::UpdateLife(int life) {
    Print(CardTemplate().LifeLabelTemp, life);
    ClassCharacter()->ShowLife(life);
}
void ClassBattleCardView::StartOutFrame() {
    if (IsPlayer()) _classCharacter.OutFrame();
}
void ClassBattleCardView::StartIntoFrame() {
    if (IsPlayer()) _classCharacter.IntoFrame();
}
}  // namespace battle

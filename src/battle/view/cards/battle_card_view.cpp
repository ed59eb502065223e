#include "battle/view/cards/battle_card_view.h"

#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/table/leader_character.h"
#include "framework/assets/asset_paths.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_atlas_manager.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using quivel::GameAssets;

static void Show(const engine::Ref<engine::GameObject>& object, bool isShown) {
    if (object) object->SetActive(isShown);
}
static void Write(const engine::Ref<engine::Label>& label, int number, int base, int most) {
    if (!label) return;
    label->text = std::to_string(number);
    label->color = number < most ? engine::Color{1, 0.45f, 0.4f} : number > base ? engine::Color{0.55f, 1, 0.6f} : engine::Color{};
}

BattleCardView::BattleCardView(ShownBattle& battle, BattleCardBase& card) : battle_(battle), card_(card) {
    auto& parts = CreateCardObject(card, battle.Scene);
    template_ = parts;
    parts.View = this;
    GameObject = parts.gameObject();
    if (parts.NormalNameLabelTemp) parts.NormalNameLabelTemp->text = card.IsClass() ? "" : std::string(card.BaseParameter->CardName());
    if (card.IsClass()) {
        classCharacter_ = std::make_unique<PlayerClassCharacter>(card.IsPlayer());
        classCharacter_->_class().SetUp(parts.gameObject());
        using Prefs = quivel::PlayerPrefsWrapper;
        classCharacter_->_class().SetAnimationEnable(Prefs::GetBool(Prefs::SHOW_LEADER_ANIMATION));
    }
    HideCanPlayEffect();
    HideFrameEffect();
    UpdateParameterView();
}
BattleCardView::~BattleCardView() {
    Retire();
    GameAssets::RemoveGroup(artBundles_);
}
bool BattleCardView::IsPlayer() const { return card_->IsPlayer(); }

// ---- how it lies
void BattleCardView::SetForm(Form form) {
    form_ = form;
    if (!GameObject) return;
    auto const& parts = *template_;
    GameObject->SetActive(form != Form::Hidden);
    if (form == Form::Hidden) return;
    bool const isEvolved = card_->IsEvolution && parts.FieldEvolMeshTemp;
    Show(parts.CardBack, form == Form::Back);
    Show(parts.CardNormalTemp, form == Form::Hand);
    Show(parts.FieldNormalMeshTemp, form == Form::InPlay && !isEvolved);
    Show(parts.FieldEvolMeshTemp, form == Form::InPlay && isEvolved);
    for (auto* label : {&parts.LifeLabelTemp, &parts.AtkLabelTemp})
        if (*label) (*label)->gameObject().SetActive(form == Form::InPlay && !card_->IsField());
    if (form != Form::Back) ShowArt();
}
void BattleCardView::SetSortingOrder(int order) {
    if (template_->CardPanel) template_->CardPanel->depth = order;
}
void BattleCardView::ShowArt() {
    if (card_->IsClass()) return;
    auto const& parameter = *card_->BaseParameter;
    if (std::exchange(shownArt_, parameter.ResourceCardId) == parameter.ResourceCardId) return;
    using quivel::AssetLoadPathType;
    auto const type = card_->IsUnit() ? AssetLoadPathType::UnitCardTextures : AssetLoadPathType::SpellCardTextures;
    if (auto const& frame = template_->FrameNormal) {
        using quivel::UIAtlasManager;
        frame->atlas =
            GameAssets::Load<engine::Atlas>(UIAtlasManager::GetAtlasPath(UIAtlasManager::AssetBundleNames::CardFrame, {}, true));
        frame->spriteName = std::string("frame_card_") + (card_->IsUnit() ? "unit" : card_->IsSpell() ? "spell" : "field") + "_0" +
                            std::to_string(std::clamp(parameter.Rarity, 1, 4) - 1);
        static constexpr const char* rarities[] = {"Bronze", "Silver", "Gold", "Legend"};
        std::string const rarity = rarities[std::clamp(parameter.Rarity, 1, 4) - 1];
        if (template_->FrameField) template_->FrameField->spriteName = (card_->IsUnit() ? "CardFrame_BTL_" : "CardFrame_SF_") + rarity;
        if (template_->FrameEvolve) template_->FrameEvolve->spriteName = "CardFrame_BTL_" + rarity + "_e";
    }
    std::string const id = std::to_string(parameter.ResourceCardId);
    std::vector<std::string> bundles{quivel::GetAssetTypePath(id, type, false)};
    GameAssets::LoadGroup(bundles, [self = engine::Ref(*this), bundles, type, id] {
        if (!self) return GameAssets::RemoveGroup(bundles);
        GameAssets::RemoveGroup(std::exchange(self->artBundles_, bundles));
        auto* const normal = GameAssets::Load<engine::Texture>(quivel::GetAssetTypePath(id + "0", type, true));
        auto const& parts = *self->template_;
        for (auto* picture : {&parts.ArtNormal, &parts.ArtField, &parts.ArtEvolve})
            if (*picture) (*picture)->mainTexture = normal;
    });
}

// ---- numbers
void BattleCardView::UpdateParameterView() {
    auto const& card = *card_;
    UpdateParameterView(card.Atk(), card.Life(), card.BaseAtk(), card.BaseMaxLife(), card.MaxLife());
    UpdateCost();
}
void BattleCardView::UpdateParameterView(int atk, int life, int baseAtk, int baseLife, int maxLife) {
    auto const& parts = *template_;
    Write(parts.AtkLabelTemp, atk, baseAtk, baseAtk);
    for (auto* label : {&parts.NormalAtkLabelTemp, &parts.NormalLifeLabelTemp})
        if (*label) (*label)->SetEnabled(card_->IsUnit());
    Write(parts.NormalAtkLabelTemp, atk, baseAtk, baseAtk);
    Write(parts.LifeLabelTemp, life, baseLife, maxLife);
    Write(parts.NormalLifeLabelTemp, life, baseLife, maxLife);
}
void BattleCardView::UpdateCost() {
    if (!card_->IsClass()) Write(template_->NormalCostLabelTemp, card_->Cost(), card_->BaseCost(), 0);
}
void BattleCardView::SetCostLabelEnable(bool isEnable) {
    if (template_->NormalCostLabelTemp) template_->NormalCostLabelTemp->SetEnabled(isEnable);
}

// ---- glows
void BattleCardView::UpdateMovability() {
    if (battle_.GetBattle().IsTurnEnd) return;
    bool const canPlay = form_ == Form::Hand && IsPlayer() && !areArrowsForcedOff && battle_.PlayerView().IsTouchable() &&
                         card_->GetIsMovableOnView();
    Show(template_->FrameEffectHandCard, canPlay);
}
void BattleCardView::HideCanPlayEffect() { Show(template_->FrameEffectHandCard, false); }
void BattleCardView::ShowInHandFrameEffect(bool enable) {
    if (enable)
        Show(template_->FrameEffectHandCard, true);
    else
        UpdateMovability();
}
void BattleCardView::ShowSelectable(bool isShown) {
    if (form_ == Form::InPlay) Show(template_->FrameEffectEvolve, isShown);
}
void BattleCardView::UpdateCanAttackEffect(bool) {
    bool const canAttack = form_ == Form::InPlay && card_->IsSelfTurn() && card_->IsInplay() && card_->Attackable();
    Show(template_->FrameEffectNormal, canAttack);
}
void BattleCardView::HideFrameEffect() {
    Show(template_->FrameEffectNormal, false);
    Show(template_->FrameEffectEvolve, false);
}

// ---- IBattleCardView
IClassCharacter* BattleCardView::ClassCharacter() const { return classCharacter_ ? &classCharacter_->_class() : nullptr; }
Vfx BattleCardView::LoadResource() { return classCharacter_ ? classCharacter_->_class().CreateLoadResouceVfx() : Vfx(); }
Vfx BattleCardView::UnloadResource() { return {}; }
Vfx BattleCardView::ResetCardView(const BattleCardBase&) {
    return InstantVfx::Create([self = engine::Ref(*this)] {
        if (self) self->UpdateParameterView();
    });
}
Vfx BattleCardView::InitializeBattleCardIcon(const BattleCardBase& card) { return BattleCardIconAnimations.Initialize(card); }

// ---- what effects attach
void BattleCardView::AttachChild(engine::GameObject& child, const std::string& name) {
    child.SetParent(&CardWrapObject(), false);
    DestroyChild(name);
    _attachedObjectDictionary[name] = child;
}
engine::GameObject* BattleCardView::GetChild(const std::string& name) const {
    auto const at = _attachedObjectDictionary.find(name);
    return at == _attachedObjectDictionary.end() ? nullptr : at->second.Get();
}
void BattleCardView::DestroyChild(const std::string& name) {
    if (auto* child = GetChild(name)) child->Destroy();
    _attachedObjectDictionary.erase(name);
}
}  // namespace battle

// The part of BattleCardView that shows numbers: attack and defense, cost, and the plate beside a card in the hand.
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/combat/colored_number.h"
#include "battle/view/combat/parameter_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view_base.h"
#include "battle/view/sides/hand_plate.h"
#include "battle/view/watch/others_hand.h"
#include "engine/core/log.h"
#include "game/game_mgr.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/cards/card_base_prm.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using LabelRef = engine::Ref<engine::Label>;

// A label that the layout lacks is skipped.
static void WriteNumber(const LabelRef& label, int number) {
    if (label) label->text = std::to_string(number);
}
void BattleCardView::UpdateParameterView() {
    auto const& card = *card_;
    // A told face replaces the numbers from the rules. Its values are passed as base, current and
    // maximum alike, so a told 3/4 goes on as 3, 4, 3, 4, 4 and nothing differs from its base.
    if (auto const* const told = ToldFace(card)) {
        UpdateParameterView(told->Atk, told->Life, told->Atk, told->Life, told->Life);
        return UpdateCost({told->Cost, told->Cost}, true, false, true, false);
    }
    UpdateParameterView(card.Atk(), card.Life(), card.BaseAtk(), card.BaseMaxLife(), card.MaxLife());
    // Leaders have no cost to show. The update is forced, so that it also reaches cards outside
    // the hand, and doesn't flash.
    if (!card.IsClass()) UpdateCost(GetUseCostList(card.Cost(), false), true, false, true, false);
}
void BattleCardView::UpdateParameterView(int atk, int life, int baseAtk, int baseLife, int maxLife) {
    UpdateOffence(atk);
    UpdateLife(life);
    using Colors = ParameterColors;
    ColorNumber(template_->AtkLabelTemp.Get(), Colors::Text(baseAtk, atk, atk), Colors::AttackFrame(baseAtk, atk, atk));
    // Life is compared with both its base and its maximum, because a raised maximum and damage are
    // separate changes.
    ColorNumber(template_->LifeLabelTemp.Get(), Colors::Text(baseLife, life, maxLife),
                Colors::HealthFrame(baseLife, life, maxLife));
    BreakDisc(template_->AtkLabelTemp.Get(), template_->LifeLabelTemp.Get(), life <= 0);
    if (!_handParameter) return;
    WriteNumber(_handParameter->_attackLabel, atk);
    // The plate gets the maximum, not the current life: with life 2 of 5 it shows 5.
    // ShowHandCardInfo follows the same rule.
    WriteNumber(_handParameter->_lifeLabel, maxLife);
}
void BattleCardView::SetCostLabelEnable(bool isEnable) {
    if (template_->NormalCostLabelTemp) template_->NormalCostLabelTemp->SetEnabled(isEnable);
}

// ---- cost
BattleCardView::Costs BattleCardView::GetUseCostList(int cost, bool useNormalCost) const {
    // a card that is offered in a choice isn't played, so it shows its normal cost
    bool const isOffered = isHiddenFromHandView;
    // Without a list from the rules, the cost stands for both the normal and the current one: 3
    // becomes {3, 3}, which meets the minimum of two entries in UpdateCost.
    Costs list = useNormalCost || isOffered ? Costs() : card_->UseCostList();
    return list.empty() ? Costs{cost, cost} : list;
}
void BattleCardView::UpdateCost() {
    // A told card is left out here, since its cost comes from UpdateParameterView and the rules
    // would overwrite it.
    if (!card_->IsClass() && !ToldFace(*card_))
        UpdateCost(GetUseCostList(card_->Cost(), false), true, true, false, false);
}
// playEffect: flashes if another kind of cost applies now. isForceUpdate: also if the card isn't in the hand.
// isOnlyFixedUseCost: changes only the plate. isGenerateInHand is true in all calls; without it nothing flashes.
void BattleCardView::UpdateCost(const Costs& costs, bool isGenerateInHand, bool playEffect, bool isForceUpdate,
                                bool isOnlyFixedUseCost) {
    // Entries 0 and 1 are read below. A shorter list is logged, and the shown cost stays as it
    // was.
    if (costs.size() < 2) return engine::LogError("costList is insufficient.");
    if (card_->IsInHand() || isForceUpdate)
        _costViewStrategy->UpdateCost(costs[0], costs[1], isGenerateInHand, playEffect, isOnlyFixedUseCost);
}
void BattleCardView::UpdateCostViewStrategy(bool isForceUpdate) {
    // The fixed-use view needs three things at once: a plate, a list of costs from the rules and
    // the matching layout option. If one is missing, the simple view is used.
    bool const isFixedUse = _handParameter && !card_->UseCostList().empty() &&
                            HandParameter::GetCurrentIconLayout() == HandParameter::IconLayout::FixedUse;
    auto const type = isFixedUse ? HandCostViewType::FixedUse : HandCostViewType::Simple;
    if (!isForceUpdate && type == _currentCostViewType) return;
    // The old strategy has to leave before the assignment destroys it, and the new one enters only
    // when it is already in place.
    _costViewStrategy->OnExit();
    _costViewStrategy = IHandCostView::Make(type, *this);
    _costViewStrategy->OnEnter();
    _currentCostViewType = type;
}

// ---- the plate
static constexpr engine::Vec3 HANDPARAMETER_POS{-88.5f, 60, -0.1f}, HANDPARAMETER_SCALE{1};
void BattleCardView::CreateHandParameter() {
    static const std::string path = "UI/Battle/HandParameter";
    // Creates at most one plate, and none once the card's object is gone.
    if (!GameObject || _handParameter) return;
    auto& prefabs = quivel::GameMgr::GetIns()->GetPrefabMgr();
    prefabs.Load(path);
    auto* made = prefabs.CloneObjectToParent(path, CardWrapObject());
    if (!made) return;
    if (auto* ui = quivel::UIManager::GetInstance()) ui->AttachAtlas(*made, true);
    made->SetLayer(GameObject->layer, true);
    AttachChild("HandParameter", *made, false);
    made->SetLocalPosition(HANDPARAMETER_POS);
    made->SetLocalRotation({1, 0, 0, 0});
    made->SetLocalScale(HANDPARAMETER_SCALE);
    // Must be set before InitHandParameter, which returns at once without a plate.
    _handParameter = made->NeedComponent<HandParameter>();
    WriteNumber(_handParameter->_costLabel, card_->BaseParameter->Cost);
    InitHandParameter();
}
void BattleCardView::InitHandParameter() {
    if (!_handParameter) return;
    auto const* const told = ToldFace(*card_);
    bool const isFollower = told ? quivel::CardBasePrm::IsFollowerCard(told->CharType) : card_->IsUnit();
    _handParameter->_attackIcon->SetActive(isFollower);
    _handParameter->_lifeIcon->SetActive(isFollower);
    _handParameter->_costIcon->SetActive(false);
    PlacePlate(*this);
}
void BattleCardView::InitHandParameterIconPos(HandParameter::IconLayout) { PlacePlate(*this); }  // reads the setting
Vfx BattleCardView::ShowHandCardInfo(bool isRecovery) {
    // On the opponent's side, a plate appears only in an admin's watch and if the card has a face
    // to show.
    if (!IsPlayer() && !(battle_.IsAdminWatch() && FaceOf(*card_))) return {};
    auto const* const told = ToldFace(*card_);
    // Read when the effect is made, not when it runs, so the plate shows the values of that moment
    // even if the rules have gone on.
    int const atk = told ? told->Atk : card_->Atk(), life = told ? told->Life : card_->MaxLife();
    return InstantVfx::Create([self = engine::Ref(*this), atk, life, isRecovery] {
        if (!self || !self->GameObject) return;
        if (self->_handParameter)
            self->InitHandParameterIconPos(HandParameter::GetCurrentIconLayout());
        else
            self->CreateHandParameter();
        if (!self->_handParameter) return;
        // Comes after the plate is made, because the fixed-use view is chosen only if there is
        // one.
        self->UpdateCostViewStrategy(false);
        // This also writes the current values on the plate. The two lines below then put back
        // those taken when the effect was made.
        if (isRecovery) self->UpdateParameterView();
        WriteNumber(self->_handParameter->_attackLabel, atk);
        WriteNumber(self->_handParameter->_lifeLabel, life);
        self->isPlateShown_ = true;
        self->ShowSide();
    });
}
void BattleCardView::HideHandCardInfo() {
    isPlateShown_ = false;
    ShowPlate();
}
// Numbers on the plate are not repeated on the card.
void BattleCardView::ShowPlate() {
    // The plate needs the request, the form in the hand and a face towards the camera. As soon as
    // one fails, the printed values return.
    bool const isShown = _handParameter && isPlateShown_ && form_ == Form::Hand && !template_->IsTurnedAway();
    if (_handParameter) _handParameter->gameObject().SetActive(isShown);
    if (GameObject) ShowPrintedValues(!isShown);
}
}  // namespace battle

/*
 * Turns the player's input into small JSON messages and sends them through the agent. Choices are
 * sent from the events of OperateMgr as they happen, and they all pass through SendSelectSkill.
 * Aiming and holding a card have no such events here, so Update looks at the touch controls each
 * frame and sends a message when the state differs from the last one sent. _selectedSlideCard and
 * _selectedObject remember that last state.
 */
#include "battle/view/online/emit_hand_utility.h"

#include <algorithm>

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/attack_select_control.h"
#include "battle/view/touch/touch_control.h"
#include "net/realtime/real_time_network_agent.h"

namespace battle {
using engine::Json;
using quivel::HAND_URI_TYPE, quivel::SLIDE_OBJECT_TYPE;

EmitHandUtility::EmitHandUtility(ShownBattle& battle, quivel::RealTimeNetworkAgent& agent)
    : battle_(battle), agent_(agent) {
    using enum quivel::SELECT_SKILL_OPERATION;
    using Card = BattleCardBase;
    auto& operate = *battle.OperateMgr;
    operate.OnStartSelect.On(
        [this](Card& card, bool isEvolve, auto&) { SendSelectSkill(StartSelect, {&card}, isEvolve); });
    operate.OnSelect.On([this](Card& card, bool isEvolve, Card&) { SendSelectSkill(SelectCard, {&card}, isEvolve); });
    operate.OnCompleteSelect.On(
        [this](Card& card, bool isEvolve, Card&) { SendSelectSkill(CompleteSelect, {&card}, isEvolve); });
    operate.OnCancelSelect.On([this](Card&, bool isEvolve) { SendSelectSkill(CancelSelect, {}, isEvolve); });
    operate.OnStartChoice.On(
        [this](Card& card, bool isEvolve, auto&) { SendSelectSkill(StartChoiceSelect, {&card}, isEvolve); });
    operate.OnSelectChoice.On(
        [this](const CardList& picked, bool isEvolve) { SendSelectSkill(SelectChoiceCard, picked, isEvolve); });
    operate.OnCompleteChoice.On([this](Card&, bool isEvolve, const CardList& chosen, Card&, auto&, bool) {
        SendSelectSkill(CompleteChoiceSelect, chosen, isEvolve);
    });
    operate.OnCancelChoice.On([this](Card&, bool isEvolve) { SendSelectSkill(CancelChoiceSelect, {}, isEvolve); });
    operate.OnStartFusion.On([this](Card& card, const CardList& materials) {
        // Kept because OnSelectFusion reports just a position in this list, not the card itself.
        materials_ = materials;
        SendSelectSkill(StartFusionSelect, {&card});
    });
    operate.OnSelectFusion.Add([this](int index, bool) {
        if (index < materials_.Count()) SendSelectSkill(SelectFusionIngredient, {&materials_[index]});
    });
    operate.OnOperated.Add([this](bool) { hasLetGo_ = true; });
    operate.OnCancelFusion.On([this](Card&) { SendSelectSkill(CancelSelect); });
}

// ---- choices
std::string EmitHandUtility::ConvertToThreeDigitCardIndex(int index) {
    auto text = std::to_string(index);
    // Pads with zeros: 7 becomes "007" and 42 becomes "042", while 1234 stays as it is. Without
    // the max, a longer number would give a negative count, which the cast would turn into a huge
    // one.
    return std::string(std::size_t(std::max(0, 3 - int(text.size()))), '0') + text;
}
// The message is [step, isEvolve, cards], with the cards joined by commas. Targets need their side
// as well as their number: the player's card 7 is "1007" and the opponent's card 12 is "0012".
// Forms are sent by card id, and other cards by their plain index. Without cards, as after a
// cancel, the third element is left out.
void EmitHandUtility::SendSelectSkill(Step step, const CardList& cards, bool isEvolve) {
    using enum quivel::SELECT_SKILL_OPERATION;
    bool const isTarget = step == SelectCard || step == CompleteSelect || step == SelectFusionIngredient;
    bool const isForm = step == SelectChoiceCard || step == CompleteChoiceSelect;  // forms are in no zone
    std::string text;
    for (auto& card : cards) {
        if (!text.empty()) text += ",";
        text += isTarget ? (card.IsPlayer() ? "1" : "0") + ConvertToThreeDigitCardIndex(card.Index)
                         : std::to_string(isForm ? card.CardId() : card.Index);
    }
    Json said = Json::Array{Json(int(step)), Json(isEvolve)};
    if (!text.empty()) said.Add(text);
    if (agent_) agent_->EmitHandData(std::move(said), HAND_URI_TYPE::SELECT_SKILL_URI, true);
}

// ---- aiming
void EmitHandUtility::Update(float dt) {
    constexpr float leastSeconds = 0.4f;  // minimum time between two messages
    sinceSlide_ += dt;
    SendSelectObject();
    auto const& pair = battle_.PlayerView().AttackSelectControl();
    auto const* attacker = pair.currentAttackInitiator();
    auto const* target = attacker ? pair.currentAttackTarget() : nullptr;
    auto* const evolving = battle_.TouchControl->AimedToEvolve();
    auto* const aimedAt = target ? &target->Card() : evolving;
    // After letting go, nothing is sent as long as something is still aimed at. Once the aim is
    // gone, the flag is cleared, and the difference from _selectedSlideCard makes the code below
    // send the cancel message.
    hasLetGo_ = hasLetGo_ && aimedAt;
    if (hasLetGo_) return;
    // A cancel goes out at once, but a new target has to wait. If the arrow moves on 0.1 seconds
    // after a message, the next one follows when 0.4 seconds have passed, with the target of that
    // moment; cards passed over in between are not reported.
    if (aimedAt == _selectedSlideCard.Get() || (aimedAt && sinceSlide_ < leastSeconds)) return;
    SendSlideObject(target ? &attacker->Card() : nullptr, aimedAt);
    _selectedSlideCard = aimedAt ? Ptr<BattleCardBase>(*aimedAt) : Ptr<BattleCardBase>();
    if (aimedAt) sinceSlide_ = 0;
}
void EmitHandUtility::SendSlideObject(const BattleCardBase* attacker, const BattleCardBase* target) {
    Json said = Json::Array{Json(std::to_string(int(SLIDE_OBJECT_TYPE::Cancel))), Json("")};
    if (target) {
        // For an attack, the attacker's index is appended directly to the type, so the first
        // element names both. For an evolution the type stands alone, and the target is the
        // evolving card itself.
        auto const from = attacker ? std::to_string(int(SLIDE_OBJECT_TYPE::Attack)) + std::to_string(attacker->Index)
                                   : std::to_string(int(SLIDE_OBJECT_TYPE::Evolve));
        said = Json::Array{Json(from), Json(std::to_string(target->Index))};
    }
    if (agent_) agent_->EmitHandData(std::move(said), HAND_URI_TYPE::SLIDE_OBJECT_URI);
}
// Sends "0" if the player holds no card, otherwise "11" and the card's number.
void EmitHandUtility::SendSelectObject() {
    auto const& battle = battle_.GetBattle();
    if (!battle_.SetUp().Is(BattleTraits::Room) || !battle.IsMulliganEnd || battle.IsBattleEnd()) return;
    auto const touched = battle_.TouchControl->_hitCard;
    // Touching a card on the field or one of the opponent's counts as holding none.
    auto const lifted = touched && touched->IsPlayer() && touched->IsInHand() ? touched : Ptr<BattleCardBase>();
    if (lifted == _selectedObject) return;
    _selectedObject = lifted;
    Json const said = Json::Array{Json(lifted ? "11" + std::to_string(lifted->Index) : "0")};
    if (agent_) agent_->EmitHandData(said, HAND_URI_TYPE::SELECT_OBJECT_URI);
}
}  // namespace battle

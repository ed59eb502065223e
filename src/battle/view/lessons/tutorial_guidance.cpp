/*
 * Draws the hints for the current step of a lesson: an arrow and a text for drags, a finger for
 * taps, and praise after a drag. Begin stores the step, finds the objects of its cards and points
 * at them. Start and Cancel switch between the hint for picking up and the one for letting go, and
 * Succeed clears the step's hints before the next Begin. Stop sets isStopped_, after which no new
 * hint appears, and Dispose also destroys the parts. Update keeps the fingers at their targets,
 * which can move.
 */
#include "battle/view/lessons/tutorial_guidance.h"

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/evolving/evolution_marks.h"
#include "battle/view/lessons/tutorial_battle_mgr.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view.h"
#include "engine/render/camera.h"
#include "engine/tween/tween.h"
#include "engine/ui/widget.h"
#include "framework/util/system_text.h"
#include "game/effects/effect.h"
#include "game/effects/effect_mgr.h"
#include "game/global/places.h"

namespace battle {
using enum ActionType;
using engine::Vec3;

TutorialGuidance::TutorialGuidance(TutorialBattleMgr& battle) : battle_(battle) {}

// ---- the cards of the step; a missing card isn't marked, but the step can still be completed
static engine::GameObject* ObjectOf(TutorialBattleMgr& battle, const CardList& cards, int id,
                                    bool (*fits)(const BattleCardBase&)) {
    for (auto& card : cards)
        if (card.BaseCardId() == id && fits(card))
            if (auto* view = battle.FindCardView(card)) return view->GameObject.Get();
    return nullptr;
}
void TutorialGuidance::FindTargets() {
    auto const& player = *battle_.GetBattle().BattlePlayer;
    auto const& enemy = *battle_.GetBattle().BattleEnemy;
    auto const any = [](const BattleCardBase&) { return true; };
    // Several cards can have the id of the attacker, so the arrow is put on one that can attack.
    auto const attackable = [](const BattleCardBase& card) { return card.Attackable(); };
    int const first = step_->Operation.Card.Index;
    // Cleared first, because Succeed prefers targetCardObject2 for its praise and would otherwise
    // show it at a target of an earlier step.
    targetCardObject1 = targetCardObject2 = {};
    switch (step_->actionType) {
        case ATTACK:
            targetCardObject1 = ObjectOf(battle_, player.InPlayCards(), first, attackable);
            targetCardObject2 = ObjectOf(battle_, enemy.ClassAndInPlayCardList, step_->Operation.Target.Index, any);
            break;
        case PLAY:
        case MULLIGAN_DRAG:
            targetCardObject1 = ObjectOf(battle_, player.HandCardList, first, any);
            break;
        case SELECT_SELF:
            targetCardObject1 = ObjectOf(battle_, player.ClassAndInPlayCardList, first, any);
            break;
        case SELECT_ENEMY:
            targetCardObject1 = ObjectOf(battle_, enemy.ClassAndInPlayCardList, first, any);
            break;
        case EVOLVE_DRAG:
        case EVOLVE_OPEN_DIALOGUE:
        case EVOLVE:
        case OPEN_DETAIL:
            targetCardObject1 = ObjectOf(battle_, player.InPlayCards(), first, any);
            break;
        default:
            break;
    }
}

// ---- the current step
static bool IsInMiddleOfMove(ActionType type) {
    // In these steps a move is half done, so Begin blocks skipping while one of them is current.
    return type == SELECT_SELF || type == SELECT_ENEMY || type == OPEN_DETAIL || type == EVOLVE_OPEN_DIALOGUE ||
           type == EVOLVE;
}
void TutorialGuidance::Begin(const TutorialAction& step) {
    step_ = &step;
    EnableSkip(!IsInMiddleOfMove(step.actionType));
    FindTargets();
    Point();
}
void TutorialGuidance::Point() {
    if (isStopped_ || !step_) return;
    switch (step_->actionType) {
        case PLAY:
        case ATTACK:
        case EVOLVE_DRAG:
        case MULLIGAN_DRAG:
            ShowArrow(true);
            ShowText("Common_0152", false);
            break;
        case SELECT_SELF:
        case SELECT_ENEMY:
        case OPEN_DETAIL:
            PointAt(finger_, EffectType::CMN_TUTORIAL_TAP_1, targetCardObject1.Get());
            break;
        case EVOLVE_OPEN_DIALOGUE:
            PointAt(finger_, EffectType::CMN_TUTORIAL_TAP_1, battle_.DetailMgr->EvolutionButton());
            break;
        case MULLIGAN_SUBMIT:
            PointAt(finger_, EffectType::CMN_TUTORIAL_TAP_1, submitButton.Get());
            break;
        case EVOLVE:
            PointAt(finger_, EffectType::CMN_TUTORIAL_TAP_1, evolveButton.Get());
            break;
        default:
            break;
    }
}
void TutorialGuidance::Start() {
    if (isStopped_ || !step_) return;
    ShowArrow(false);
    ShowText("Common_0153", true);
    // The finger shows where to let go: at the enemy's card for an attack, at the zone for the
    // mulligan, and at the step's own card for a play or an evolution.
    auto const& where = step_->actionType == ATTACK          ? targetCardObject2
                        : step_->actionType == MULLIGAN_DRAG ? abandonZone
                                                             : targetCardObject1;
    PointAt(release_, EffectType::CMN_TUTORIAL_TAP_2, where.Get());
}
void TutorialGuidance::Cancel() {
    Hide(release_);
    Point();
}
void TutorialGuidance::Succeed(bool isPraised) {
    EnableSkip(true);
    ShowArrow(false);
    HideText();
    for (auto* pointing : {&finger_, &release_}) Hide(*pointing);
    // With step_ null, a late Start or Cancel does nothing until the next Begin.
    auto const* step = std::exchange(step_, nullptr);
    bool const isDrag = step && (step->actionType == PLAY || step->actionType == ATTACK ||
                                 step->actionType == EVOLVE_DRAG || step->actionType == MULLIGAN_DRAG);
    if (isPraised && isDrag && !isStopped_) Praise((targetCardObject2 ? targetCardObject2 : targetCardObject1).Get());
}
void TutorialGuidance::Stop() {
    // Set first, because closing the dialog below may begin another step, whose hints mustn't
    // appear.
    isStopped_ = true;
    Succeed(false);
    HideTurnEndFinger();
    ShowSkipButton(false);
    CloseCurrentDialog();
}
void TutorialGuidance::Dispose() {
    Stop();
    for (auto* part : {&text_, &skip_, &pointsPlace_})
        if (*part) (*part)->Destroy();
}

// ---- the arrow
void TutorialGuidance::ShowArrow(bool isShown) {
    // The effect is stopped by its type and its object, so both must still hold what the last
    // arrow was started with. That is why this comes before arrow_ and arrowFrom_ change.
    if (arrowFrom_) ShownBattle::Effects().StopBuff(arrow_, arrowFrom_.Get());
    arrowFrom_ = {};
    if (!isShown) return;
    // A target index of 0 in an attack means the leader. The mulligan drag shares that arrow.
    bool const isAtLeader =
        step_->actionType == MULLIGAN_DRAG || (step_->actionType == ATTACK && step_->Operation.Target.Index == 0);
    arrow_ = isAtLeader ? EffectType::CMN_TUTORIAL_DRAG_2 : EffectType::CMN_TUTORIAL_DRAG_1;
    Object to = targetCardObject2;
    arrowFrom_ = targetCardObject1;
    if (step_->actionType == EVOLVE_DRAG) {  // the arrow starts at the evolution points, which are above the table
        // For this drag the card is the goal and not the start. pointsPlace_ is an empty object
        // that is made once and moved to the evolution points before each arrow.
        to = targetCardObject1;
        if (!pointsPlace_)
            pointsPlace_ = engine::GameObject::Create("TutorialPointsPlace", battle_.Scene.BtlContainer.Get());
        pointsPlace_->SetPosition(EvolutionPointsPlace(battle_, true));
        arrowFrom_ = pointsPlace_;
    }
    if (!arrowFrom_) return;
    if (to)
        ShownBattle::Effects().StartBuffLookAt(arrow_, *arrowFrom_, *to);
    else
        ShownBattle::Effects().StartBuff(arrow_, *arrowFrom_);
}

// ---- finger icons
Vec3 TutorialGuidance::OnScreen(const engine::GameObject& object) {
    // Inactive objects and missing cameras give a place outside the view. The effect keeps running
    // there, and Update brings it back once the object is active.
    constexpr Vec3 nowhere{0, -100, 0};
    auto* from = engine::Camera::ForLayer(object.layer);
    auto* screen = engine::Camera::ForLayer(quivel::Global::LayerByName("UI"));
    if (!from || !screen || !object.ActiveInHierarchy()) return nowhere;
    Vec3 const at = from->WorldToScreenPoint(object.Position());
    // The object and the UI can have different cameras, so the place goes through screen
    // coordinates. The depth is that of the world origin seen by the UI camera, which puts the
    // result as deep in the UI as the origin.
    float const depth = screen->WorldToScreenPoint(Vec3(0)).z;
    return screen->ScreenToWorldPoint({at.x, at.y, depth});
}
void TutorialGuidance::PointAt(Pointing& pointing, EffectType type, engine::GameObject* at) {
    // One Pointing holds at most one effect. Without this the old one would run on with nothing
    // left to stop it.
    Hide(pointing);
    if (isStopped_ || !at) return;
    pointing.at = at;
    auto* effect = ShownBattle::Effects().Start(type, OnScreen(*at));
    pointing.effect = effect;
}
void TutorialGuidance::Hide(Pointing& pointing) {
    if (pointing.effect) pointing.effect->Stop();
    pointing = {};
}
void TutorialGuidance::Update() {
    for (auto* pointing : {&finger_, &release_, &turnEnd_})
        if (pointing->effect && pointing->at) pointing->effect->gameObject().SetPosition(OnScreen(*pointing->at));
}
void TutorialGuidance::ShowTurnEndFinger() {
    // turnEnd_ is separate from finger_ and release_, so Succeed leaves it alone and it stays
    // until the turn ends or the lesson stops.
    PointAt(turnEnd_, EffectType::CMN_TUTORIAL_TAP_1, battle_.PlayerView().TurnEndButtonUI().GetTurnEndButton());
}
void TutorialGuidance::HideTurnEndFinger() { Hide(turnEnd_); }
void TutorialGuidance::Praise(const engine::GameObject* at) {
    auto* effect = at ? ShownBattle::Effects().Start(EffectType::CMN_TUTORIAL_NICE_1, OnScreen(*at)) : nullptr;
    auto* label = effect ? effect->gameObject().GetComponentInChildren<engine::Label>() : nullptr;
    if (!label) return;
    label->text = quivel::SystemText::Current().Get("Common_0148");
    label->alpha = 1;
    auto& object = label->gameObject();
    object.SetLocalPosition(Vec3(0));
    // Both tweens are started together. The label rises by 60 in 0.9 seconds, and fades from 0.6
    // to 0.6 + 0.4 = 1.0 seconds.
    engine::tween::MoveTo(object, {.vector = {0, 60, 0}, .time = 0.9f, .ease = engine::Ease::OutQuad, .isLocal = true});
    engine::tween::AlphaTo(object, {.to = 0, .time = 0.4f, .delay = 0.6f});
}

// ---- the text
void TutorialGuidance::ShowText(std::string_view textId, bool isDrop) {
    if (isStopped_ || !text_) return;
    auto* label = text_->GetComponentInChildren<engine::Label>(true);
    if (!label) return;
    // The tones are written from 0 to 255 and the color takes 0 to 1, so 226 becomes about 0.89.
    constexpr auto tone = [](int r, int g, int b) {
        return engine::Color{float(r) / 255, float(g) / 255, float(b) / 255, 1};
    };
    label->text = quivel::SystemText::Current().Get(textId);
    label->color = isDrop ? tone(255, 226, 67) : tone(255, 248, 224);
    text_->SetActive(true);
}
void TutorialGuidance::HideText() {
    if (text_) text_->SetActive(false);
}
}  // namespace battle

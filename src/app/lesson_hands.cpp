#include "lesson_hands.h"

#include "battle/memory/state_hash.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/cards/standing_figure.h"
#include "battle/view/lessons/tutorial_battle_mgr.h"
#include "battle/view/sides/battle_player_view.h"
#include "engine/input/picking.h"
#include "game/ui/ui_host.h"
#include "script.h"

namespace quivel {
using battle::ActionType, battle::BattleCardBase, battle::CardList, battle::TutorialAction;
using engine::Vec2;

static BattleCardBase* FindById(const CardList& cards, int id, bool isAttacker = false) {
    for (auto& card : cards)
        if (card.BaseCardId() == id && (!isAttacker || card.Attackable())) return &card;
    return nullptr;
}
// A large figure's head, above the edge of its card. Players also grab followers there.
static std::optional<Vec2> HeadOf(const battle::ShownBattle& battle, const BattleCardBase& card) {
    auto* const camera = battle.Scene.BattleCamera.Get();
    auto* const object = battle.CardView(card).GameObject.Get();
    if (!camera || !object) return {};
    for (auto* const figure : object->GetComponentsInChildren<battle::StandingFigure>())
        if (auto* const head = figure->gameObject().GetComponent<engine::BoxCollider>(); head->IsActiveAndEnabled())
            return Vec2(camera->WorldToScreenPoint(head->gameObject().TransformPoint(head->LocalBounds().center)));
    return {};
}
static Vec2 AboveTheHand() { return {engine::ScreenSize().x / 2, engine::ScreenSize().y * 0.55f}; }

// Tries a move that the rules allow but the lesson doesn't ask for.
bool LessonHands::TryWrongMove(battle::ShownBattle& battle, const TutorialAction& step) {
    auto const& player = battle.PlayerView();
    auto const place = [&](const BattleCardBase& card) { return Find(battle, battle.CardView(card)); };
    if (player.IsSelecting) {
        for (auto& card : player.SelectCardList)
            if (card.BaseCardId() != step.Operation.Card.Index)
                if (auto const at = place(card))
                    return wrong_ = "choosing " + battle::NameOf(card).ToString(), Touch(*at), true;
        return false;
    }
    for (battle::Operation const move : battle::OfferedOperations(player.Side())) {
        bool const isPlay = move.Type == battle::OperationType::PLAY,
                   isAttack = move.Type == battle::OperationType::ATTACK;
        auto const &card = *FindCard(battle.GetBattle(), move.Card),
                   &target = *FindCard(battle.GetBattle(), move.Target);
        bool const isAsked =
            card.BaseCardId() == step.Operation.Card.Index &&
            ((isPlay && step.actionType == ActionType::PLAY) ||
             (isAttack && step.actionType == ActionType::ATTACK && target.BaseCardId() == step.Operation.Target.Index));
        if (isAsked || (!isPlay && !isAttack)) continue;
        auto const from = place(card), to = isAttack ? place(target) : AboveTheHand();
        if (!from || !to) continue;
        wrong_ = move.ToString();
        return Drag(*from, *to), true;
    }
    wrong_ = "ending the turn";
    if (Tap("TurnEndButtonButton")) return true;
    ++refused_;  // the button is disabled, which counts as refused
    return false;
}
void LessonHands::DoStep(battle::ShownBattle& battle, const TutorialAction& step) {
    auto const& side = *battle.GetBattle().BattlePlayer;
    auto const& foe = side.Opponent();
    auto const place = [&](BattleCardBase* card) { return card ? Find(battle, battle.CardView(*card)) : std::nullopt; };
    auto const drag = [this](std::optional<Vec2> from, std::optional<Vec2> to) {
        if (from && to) Drag(*from, *to);
    };
    switch (step.actionType) {
        case ActionType::PLAY:
            return drag(place(FindById(side.HandCardList, step.Operation.Card.Index)), AboveTheHand());
        case ActionType::ATTACK: {
            auto* const attacker = FindById(side.InPlayCards(), step.Operation.Card.Index, true);
            auto const head = attacker ? HeadOf(battle, *attacker) : std::nullopt;
            return drag(head ? head : place(attacker),
                        place(FindById(foe.ClassAndInPlayCardList, step.Operation.Target.Index)));
        }
        case ActionType::SELECT_ENEMY:
            if (auto const at = place(FindById(foe.ClassAndInPlayCardList, step.Operation.Card.Index))) Touch(*at);
            return;
        case ActionType::OPEN_DETAIL:
            if (auto const at = place(FindById(side.InPlayCards(), step.Operation.Card.Index))) Touch(*at);
            return;
        case ActionType::EVOLVE_OPEN_DIALOGUE:
            return void(Tap("EvolutionButton"));
        case ActionType::EVOLVE_DRAG:
            for (auto* box : engine::BoxCollider::All())
                if (box->gameObject().tag == "EpPanel")
                    return drag(WhereToTouch(*box), place(FindById(side.InPlayCards(), step.Operation.Card.Index)));
            return;
        default:
            return;
    }
}
void LessonHands::Act(battle::ShownBattle& battle) {
    auto* lesson = dynamic_cast<battle::TutorialBattleMgr*>(&battle);
    if (!lesson) return BattleHands::Act(battle);
    if (UiHost::Get().Dialogs().isOpenDialog()) return void(Tap("button1"));
    auto const& player = battle.PlayerView();
    auto const* step = lesson->CurrentAction();
    doing_ = "waits";
    if (!player.Side().IsSelfTurn || !battle.VfxMgr->IsEnd()) return;
    // While the panel for evolving is open, only its button takes touches.
    bool const isPanel = step && step->actionType == ActionType::EVOLVE_OPEN_DIALOGUE;
    if (!isPanel && !player.IsTouchable()) return;
    if (!player.IsSelecting && !isPanel && !battle.LocalPlayer.IsPlayerActive()) return;
    if (lesson->Script().IsFree()) {  // the lesson lets the player choose freely from here on
        if (left_ > 0) left_ = -1;
        return left_ < 0 ? void() : BattleHands::Act(battle);
    }
    if (!step) {
        doing_ = "ends the turn";
        return void(Tap("TurnEndButtonButton"));
    }
    if (step->actionType == ActionType::POPUP || step->actionType == ActionType::WAIT) return;
    doing_ =
        "does step " + std::to_string(int(step->actionType)) + " with " + std::to_string(step->Operation.Card.Index);
    if (tried_ != step) {
        if (left_ > 0 && --left_ == 0) left_ = -1;
        if (left_ < 0) return;
        tried_ = step;
        wrong_.clear();
        before_ = battle::StateHash::Of(battle.GetBattle());
        if (!isPanel && TryWrongMove(battle, *step)) return;
        wrong_.clear();
    }
    if (!std::exchange(wrong_, {}).empty()) ++refused_;
    if (battle::StateHash::Of(battle.GetBattle()) != before_) problem_ = "something else was accepted: " + doing_;
    DoStep(battle, *step);
}
void LessonHands::Exchange(battle::ShownBattle& battle) {
    auto* lesson = dynamic_cast<battle::TutorialBattleMgr*>(&battle);
    if (!lesson) return BattleHands::Exchange(battle);
    if (UiHost::Get().Dialogs().isOpenDialog()) return void(Tap("button1"));
    auto const* step = lesson->CurrentAction();
    if (!battle.Scene.MulliganInfo || !battle.VfxMgr->IsEnd() || !step) return;
    if (step->actionType == ActionType::MULLIGAN_SUBMIT) return void(Tap("SubmitBtn"));
    if (step->actionType != ActionType::MULLIGAN_DRAG) return;
    for (bool isWrong : {tried_ != step, false}) {
        for (auto& card : battle.GetBattle().BattlePlayer->HandCardList) {
            if ((card.BaseCardId() == step->Operation.Card.Index) == isWrong) continue;
            if (auto const from = Find(battle, battle.CardView(card))) {
                tried_ = step;
                return Drag(*from, {from->x, engine::ScreenSize().y * 0.75f});
            }
        }
    }
}
}  // namespace quivel

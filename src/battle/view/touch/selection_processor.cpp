// Plain choices of forms and targets: what can be chosen glows, and a tap chooses it. When all is chosen the
// card acts. A tap beside takes the card back.
#include "battle/flow/action_processor.h"
#include "battle/moves/card_actions.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"

namespace battle {
namespace {
struct Choosing {  // what one skill asks for
    CardList Offered;
    int Count = 0;
    bool IsForm = false;  // one of several forms: its id counts
    bool IsBurial = false;
};

class SelectionProcessor : public ITouchProcessor {
public:
    SelectionProcessor(ShownBattle& battle, BattleCardBase& card, TouchControl::Selection selection)
        : battle_(battle), card_(card), selection_(std::move(selection)) {}
    TouchKind Kind() const override { return TouchKind::SkillTargetSelect; }
    Vfx Start() override {
        auto const& asking = selection_.TransformCard ? *selection_.TransformCard : *card_;
        for (auto* skill : GetSelectTypeSkill(asking, {.isEvolve = selection_.IsEvolve})) Ask(*skill);
        Offer();
        return {};
    }
    Vfx Update(float, engine::Camera&) override {
        auto const& input = quivel::GameMgr::GetIns()->GetInputMgr();
        if (!input.IsDown() || questions_.empty()) return {};
        auto* card = battle_.TouchControl->TouchCard(input.GetPos());
        auto& question = questions_.front();
        if (!card || !question.Offered.Has(*card)) {
            isCancelled_ = !card;
            return {};
        }
        Withdraw();
        if (question.IsForm)
            selection_.ChoiceIds.push_back(card->CardId());
        else
            (question.IsBurial ? buried_ : selection_.Selected).Add(*card);
        for (auto& other : questions_)
            if (other.IsBurial) other.Offered.Remove(*card);
        question.Offered.Remove(*card);
        if (--question.Count <= 0 || question.Offered.Empty()) questions_.erase(questions_.begin());
        Offer();
        return {};
    }
    bool CheckIsEnd() const override { return isCancelled_ || questions_.empty(); }
    VfxWith<TouchProcessorRef> End() override {
        Withdraw();
        auto& player = battle_.PlayerView();
        player.IsSelecting = player._isEvolutionSkillSelect = false;
        bool const isThere = selection_.IsEvolve ? card_->IsInplay() : card_->IsInHand();
        if (isCancelled_ || !questions_.empty() || battle_.TouchControl->IsTouchCancel() || !isThere || !card_->IsSelfTurn()) {
            if (!selection_.IsEvolve) battle_.OperateMgr->SelectCancel(*card_, true, true);
            return {};
        }
        battle_.TouchControl->Exit();
        battle_.PlayNow(player.HandView().HandUnfocus());
        buried_.AddAll(selection_.Selected);
        selection_.Selected = std::move(buried_);  // those for a burial come first
        if (!selection_.IsEvolve) return {{}, battle_.TouchControl->CreatePlayCardProcessor(*card_, std::move(selection_))};
        return {{}, battle_.TouchControl->CreateEvolutionCardProcessor(*card_, std::move(selection_))};
    }

private:
    void Ask(SkillBase& skill) {
        if (skill.IsChoiceType()) {
            Add({skill.GetSelectableCards(NothingHappened), skill.GetSkillSelectCount(), true});
            return;
        }
        if (skill.IsBurialRite()) {
            CardList followers = card_->Self().HandCardList;
            followers.Keep([&](const BattleCardBase& c) { return c.IsUnit() && &c != card_.Get(); });
            Add({followers, 1, false, true});
        }
        if (skill.IsUserSelectType())
            Add({skill.GetSelectableCards(NothingHappened), std::max(1, skill.GetSkillSelectCount())});
    }
    void Add(Choosing question) {
        if (!question.Offered.Empty()) questions_.push_back(std::move(question));
    }
    void Offer() {
        auto& player = battle_.PlayerView();
        player.IsSelecting = !questions_.empty();
        player.SelectCardList = {};
        if (questions_.empty()) return;
        auto const& question = questions_.front();
        player.SelectCardList = question.Offered;
        int at = 0;
        for (auto& card : question.Offered) {
            auto& view = battle_.MakeCardView(card);
            if (question.IsForm) {  // they lie nowhere: side by side above the table
                view.GameObject->SetParent(battle_.Scene.BtlContainer.Get(), false);
                view.GameObject->SetLocalPosition({260 * (float(at++) - float(question.Offered.Count() - 1) / 2), 0, -120});
                view.GameObject->SetLocalScale(engine::Vec3(1.2f));
                view.SetForm(BattleCardView::Form::Hand);
                view.SetSortingOrder(220 + at);
            }
            view.ShowInHandFrameEffect(true);
            view.ShowSelectable(true);
        }
    }
    void Withdraw() {
        auto& player = battle_.PlayerView();
        for (auto& card : player.SelectCardList) {
            auto& view = battle_.MakeCardView(card);
            view.ShowInHandFrameEffect(false);
            view.ShowSelectable(false);
            if (!questions_.empty() && questions_.front().IsForm) view.SetForm(BattleCardView::Form::Hidden);
        }
        player.SelectCardList = {};
    }
    ShownBattle& battle_;
    Ptr<BattleCardBase> card_;
    TouchControl::Selection selection_;
    CardList buried_;
    std::vector<Choosing> questions_;
    bool isCancelled_ = false;
};
}  // namespace

TouchProcessorRef TouchControl::CreateSkillTargetSelectTouchProcessor(Card& card, Selection selection) {
    return std::make_shared<SelectionProcessor>(_battleMgr, card, std::move(selection));
}
TouchProcessorRef TouchControl::CreateChoiceTouchProcessor(Card& card, Selection selection) {
    return CreateSkillTargetSelectTouchProcessor(card, std::move(selection));
}
}  // namespace battle

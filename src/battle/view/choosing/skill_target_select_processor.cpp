// The player chooses targets for a card that is played or evolves, one step for each target. A tap on a glowing card
// selects it, a tap elsewhere cancels. Cards for a burial rite are chosen first, as the rules expect.
#include "battle/flow/action_processor.h"
#include "battle/moves/card_actions.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/choosing/selection_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/marks/touch_marks.h"
#include "battle/view/notices/panel_mgr.h"
#include "battle/view/notices/side_log_control.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/tokens/prediction.h"
#include "battle/view/touch/touch_control.h"
#include "framework/util/system_text.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"

namespace battle {
namespace {
struct TargetQuestion {
    SkillBase* skill;
    bool isBurial;
};
struct TargetSelection {  // shared by all steps of one action
    ShownBattle& battle;
    Ptr<BattleCardBase> actCard;
    TouchControl::Selection chosen;
    std::vector<TargetQuestion> open;
    CardList onSameSkill;  // one skill can't have the same target twice
};

// The text for skills that can only target neutral cards, or only others.
std::string_view SelectMessage(const SkillBase& skill) {
    constexpr int neutral = 0;
    auto const& filters = skill.Declaration().ApplyFilterCollection;
    std::string_view text;
    if (!filters.HasCardFilter(ContentKeyword::all)) return text;
    for (auto const& filter : filters.CardFilterList)
        if (filter.Is(ContentKeyword::clan) && filter.Number == neutral)
            text = filter.Op == CompareOp::Equal      ? "Battle_0475"
                   : filter.Op == CompareOp::NotEqual ? "Battle_0476"
                                                      : "";
    return text;
}

class SkillTargetSelectTouchProcessor : public ITouchProcessor,
                                        public std::enable_shared_from_this<SkillTargetSelectTouchProcessor> {
public:
    explicit SkillTargetSelectTouchProcessor(std::shared_ptr<TargetSelection> action) : action_(std::move(action)) {}
    TouchKind Kind() const override { return TouchKind::SkillTargetSelect; }
    Vfx Start() override {
        auto& operate = *Battle().OperateMgr;
        auto const& card = action_->actCard;
        if (!IsOwnTurn()) return _stopSelectFlag = true, Vfx();
        CardList targets;
        while (!action_->open.empty() && targets.Empty()) targets = NextTargets();  // skips skills that have no target
        if (targets.Empty()) return _selectCompleteFlag = true, Vfx();
        bool const isFirst = action_->chosen.Selected.Empty();
        (isFirst ? operate.OnStartSelect : operate.OnStartMultipleSelect)(*card, action_->chosen.IsEvolve, targets);
        return Player().Selection().StartShowSelect(targets, false, [self = weak_from_this()] {
            auto const step = self.lock();
            if (!step || step->CheckIsEnd()) return;
            step->_isSelectNow = true;
            step->Battle().PlayNow(ShowSelectSideLogVfx(step->Battle(), *step->action_->actCard, *step->_selectSkill,
                                                        step->action_->chosen.IsEvolve));
            if (auto const text = SelectMessage(*step->_selectSkill); !text.empty())
                step->Player().Selection().ShowPrompt(quivel::SystemText::Current().Get(text));
        });
    }
    Vfx Update(float, engine::Camera&) override {
        auto const& player = Player();
        if (!IsOwnTurn() || !IsThere() || player.Selection().IsInterrupted()) _stopSelectFlag = true;
        auto const& input = quivel::GameMgr::GetIns()->GetInputMgr();
        if (_stopSelectFlag || _selectCompleteFlag || !_isSelectNow) return {};
        auto const& touch = *Battle().TouchControl;
        auto* const card = touch.FindOffered(player.SelectCardList, input.GetPos());
        bool const isAllowed = card && card->AreCanBeSelectedConditionsFulfilled();
        Foresee(isAllowed ? card : nullptr);
        if (!touch.IsTapped() || (card && !isAllowed)) return {};  // a lesson requires another target
        if (!card && touch.HasMissed(player.SelectCardList, input.GetPos())) return {};
        if (card) _selectedCard = *card;
        (card ? _selectCompleteFlag : _stopSelectFlag) = true;
        return {};
    }
    bool CheckIsEnd() const override { return _selectCompleteFlag || _stopSelectFlag; }
    Next End() override {
        Battle().Prediction->Clear();
        if (auto const& log = Battle().Scene.PSideLogControl)
            Battle().PlayNow(TouchMarks::StopSideLog(action_->actCard.Get(), *log, false));
        auto& touch = *Battle().TouchControl;
        if (!_selectCompleteFlag || _stopSelectFlag || touch.IsTouchCancel() || !IsThere() || !IsOwnTurn())
            return GiveUp();
        auto& operate = *Battle().OperateMgr;
        auto& [battle, card, chosen, open, onSameSkill] = *action_;
        Sequence shown;
        if (_selectedCard) {
            shown.Add(operate.BattleCardSelect(*card, *_selectedCard, true, {.registerEffectsDirectlyToVfxMgr = true}));
            for (int i = 0; i < takenQuestions_; ++i) chosen.Selected.Add(*_selectedCard);
            onSameSkill.Add(*_selectedCard);
            if (open.empty() || open.front().skill != _selectSkill) onSameSkill = {};
            (open.empty() ? operate.OnCompleteSelect : operate.OnSelect)(*_selectedCard, chosen.IsEvolve, *card);
        }
        if (!open.empty()) return {std::move(shown), std::make_shared<SkillTargetSelectTouchProcessor>(action_)};
        Player()._isEvolutionSkillSelect = false;
        return {std::move(shown), chosen.IsEvolve ? touch.CreateEvolutionCardProcessor(*card, std::move(chosen))
                                                  : touch.CreatePlayCardProcessor(*card, std::move(chosen))};
    }

private:
    ShownBattle& Battle() const { return action_->battle; }
    BattlePlayerView& Player() const { return Battle().PlayerView(); }
    bool IsOwnTurn() const { return Player().Side().IsSelfTurn; }
    bool IsThere() const {
        return action_->chosen.IsEvolve ? action_->actCard->IsInplay() : action_->actCard->IsInHand();
    }

    // Shows a forecast when the last target is under the finger.
    void Foresee(BattleCardBase* target) {
        if (_focusedCard.Get() == target) return;
        _focusedCard = target ? Ptr<BattleCardBase>(*target) : Ptr<BattleCardBase>();
        auto& forecast = *Battle().Prediction;
        if (!target) return forecast.Clear();
        if (!action_->open.empty()) return;
        forecast.SkillSelect(*action_->actCard, action_->chosen.Selected, *target, action_->chosen.IsEvolve);
    }

    // If a Necromancy skill follows another skill, it uses the same target, so one tap answers both.
    CardList NextTargets() {
        auto& open = action_->open;
        TargetQuestion question{};
        takenQuestions_ = 0;
        while (!open.empty() && (takenQuestions_ == 0 || IsNecromanceSkill(open.front()))) {
            question = open.front();
            open.erase(open.begin());
            ++takenQuestions_;
        }
        _selectSkill = question.skill;
        return question.isBurial ? BurialCards() : Targets(*question.skill);
    }
    static bool IsNecromanceSkill(const TargetQuestion& question) {
        return !question.isBurial && question.skill->Declaration().FindPreprocess(ContentKeyword::necromance);
    }
    CardList BurialCards() const {
        CardList followers = Player().Side().HandCardList;
        followers.Keep([&](const BattleCardBase& card) {
            return card.IsUnit() && &card != action_->actCard.Get() && !action_->chosen.Selected.Has(card);
        });
        return followers;
    }
    CardList Targets(SkillBase& skill) const {
        auto const& chosen = action_->chosen;
        Happened option;
        for (auto& card : chosen.Selected) option.SelectedCards.push_back({&card, nullptr});
        CardList targets = skill.GetSelectableCards(option, false, action_->onSameSkill);
        if (targets.Empty()) targets = skill.GetSelectableCards(option, true, action_->onSameSkill);
        if (chosen.TransformCard) targets.Remove(*chosen.TransformCard);
        if (!chosen.IsEvolve) targets.Remove(*action_->actCard);
        return targets;
    }
    Next GiveUp() {
        auto& operate = *Battle().OperateMgr;
        auto& card = *action_->actCard;
        Player()._isEvolutionSkillSelect = Player().IsEvolutionStart = false;
        operate.OnCancelSelect(card, action_->chosen.IsEvolve);
        if (action_->chosen.IsEvolve)
            Player().Selection().StopShowSelect();
        else
            operate.SelectCancel(card, true, false);
        Battle().TouchControl->Exit();
        return {};
    }

    std::shared_ptr<TargetSelection> action_;
    SkillBase* _selectSkill = nullptr;
    Ptr<BattleCardBase> _selectedCard, _focusedCard;
    int takenQuestions_ = 0;
    bool _isSelectNow = false, _stopSelectFlag = false, _selectCompleteFlag = false;
};
}  // namespace

TouchProcessorRef TouchControl::CreateSkillTargetSelectTouchProcessor(Card& card, Selection selection) {
    auto const& asking = selection.TransformCard ? *selection.TransformCard : card;
    auto skills = GetSelectTypeSkill(asking, {.isEvolve = selection.IsEvolve});
    auto const isChoice = [](const SkillBase* skill) { return skill->IsChoiceType(); };
    if (selection.ChoiceIds.empty() && std::ranges::any_of(skills, isChoice))
        return CreateChoiceTouchProcessor(card, std::move(selection));
    std::erase_if(skills, isChoice);
    std::vector<TargetQuestion> open;
    for (auto* skill : skills)
        if (skill->IsBurialRite()) open.push_back({skill, true});
    std::erase_if(skills, [](const SkillBase* skill) { return !skill->IsUserSelectType(); });
    for (auto* skill : GetSelectSkillsNoDuplication(skills)) open.push_back({skill, false});
    return std::make_shared<SkillTargetSelectTouchProcessor>(std::make_shared<TargetSelection>(
        TargetSelection{_battleMgr, card, std::move(selection), std::move(open), CardList()}));
}
}  // namespace battle

// Limits how often a skill runs, and counts its runs.
#include <algorithm>

#include "battle/moves/card_actions.h"
#include "battle/skill/limits/preprocess.h"
#include "battle/skill/run/skill_processor.h"

namespace battle {
// ---- shared by all limits
Vfx StopSkill(SkillBase& skill, SkillProcessor* queue) {
    // The effects come back in two parts, and loading has to be shown before main.
    auto shown = skill.Stop(queue);
    // Cleared here for every caller, so the skill doesn't still count as a started resident skill
    // after its stop.
    skill.IsResidentSkillStart = false;
    Sequence all = std::move(shown.loading);
    all.Add(std::move(shown.main));
    return all;
}
// Returns an empty effect during recovery, without asking for the card's view.
Vfx SkillIconInitialize(BattleCardBase& card) {
    auto& battle = card.GetBattle();
    return battle.IsRecovery ? Vfx() : battle.context->View(card).InitializeBattleCardIcon(card);
}
// Refreshes the icons of the cards in play on both sides and not just those of the skill's card.
// The skill must already be off the list and the timing info renewed by then, or the icons would
// show the old state.
Vfx RemoveSkillFromCard(SkillBase& skill) {
    auto& card = *skill.OwnerCard;
    card.Skills().Remove(skill);
    card.Skills().InitTimingInfo();
    Parallel all;
    for (auto* side : {&card.Self(), &card.Opponent()})
        for (auto& inPlay : side->InPlayCards()) all.Add(SkillIconInitialize(inPlay));
    return all;
}
// Drops parentheses wherever they stand and splits at "&": "(me&me_turn_start_count=3)" gives "me"
// and "me_turn_start_count=3". The words are returned as strings because "bare" ends with this
// function, and views into it would dangle.
std::vector<std::string> DisassemblySpecialString(std::string_view text) {
    std::string bare(text);
    std::erase_if(bare, [](char c) { return c == '(' || c == ')'; });
    std::vector<std::string> words;
    for (auto const word : Split(bare, '&')) words.emplace_back(word);
    return words;
}
// "(skill_id=12:count=2)" gives the pairs skill_id/12 and count/2, in that order. Text without the
// outer parentheses gives an empty list. The pairs are views into the argument, so the caller must
// keep that text alive while using them.
std::vector<std::pair<std::string_view, std::string_view>> KeysAndValues(std::string_view text) {
    std::vector<std::pair<std::string_view, std::string_view>> all;
    if (text.size() < 2 || !text.starts_with('(') || !text.ends_with(')')) return all;
    for (auto const part : Split(text.substr(1, text.size() - 2), ':')) {
        // The first "=" separates key and value. A part without one becomes a key with an empty
        // value.
        auto const at = part.find('=');
        all.emplace_back(part.substr(0, at), at == part.npos ? "" : part.substr(at + 1));
    }
    return all;
}
// Text that isn't a number doesn't stop the battle: it leaves a trace message with the card's id
// and counts as 0.
int NumberOf(const SkillBase& skill, std::string_view digits) {
    auto const number = ParseInt32(digits);
    if (!number)
        skill.GetBattle().context->Trace("card " + std::to_string(skill.OwnerCard->CardId()) +
                                         ": no number in a skill's limit: " + std::string(digits));
    return number.value_or(0);
}
// Turns text such as "call_count=3" into a kind and a number that Holds can test later. A name
// that isn't known gives Always, so such a condition doesn't block the skill.
ConditionJudge GetConditionJudgeFunc(const SkillBase& skill, std::string_view condition) {
    auto const at = condition.find('=');
    auto const name = condition.substr(0, at);
    auto const value = at == condition.npos ? std::string_view() : condition.substr(at + 1);
    if (name == "resonance") return {ConditionJudge::Resonance, value == "true"};
    // The three turn end names give the same kind. Whose turns are meant isn't kept, so the caller
    // of Holds must pass the matching count.
    auto const kind = name == "call_count" ? ConditionJudge::CallCount
                      : name == "turn_end_count" || name == "op_turn_end_count" || name == "me_or_op_turn_end_count"
                          ? ConditionJudge::TurnEndCount
                          : ConditionJudge::Always;
    // A missing value becomes 0 without a trace message, and a count condition then holds from the
    // beginning.
    return {kind, kind == ConditionJudge::Always || value.empty() ? 0 : NumberOf(skill, value)};
}
bool ConditionJudge::Holds(const BattlePlayerBase& self, int callCount, int turnEndCount) const {
    switch (What) {
        case Resonance:
            // Value is 1 for "true" and 0 for other text, so the condition can also demand that
            // there is no resonance.
            return IsResonance(self.DeckCardList.Count()) == (Value != 0);
        case CallCount:
            return callCount >= Value;
        case TurnEndCount:
            return turnEndCount >= Value;
        default:
            return true;
    }
}

namespace {

// Common counter for the two limits below. With a limit of 2 the skill may run at counts 0 and 1
// and is refused at 2; a limit of 0 refuses it from the start.
struct SkillPreprocessTimesPerBase : SkillPreprocessBase {
    int _invokeCount = 0, _limitCount = 0;
    bool IsRight(SkillBase&, const Happened&, PreprocessCheck) override { return _invokeCount < _limitCount; }
    Vfx Start(SkillBase&, SkillProcessor&, SkillConditionCheckerOption&) override {
        ++_invokeCount;
        return {};
    }
    // The copy takes over the runs already made, so copying a skill doesn't renew its limit. The
    // cast requires a source of the same kind.
    void Clone(SkillPreprocessBase& source, SkillBase&) override {
        auto const& other = static_cast<SkillPreprocessTimesPerBase&>(source);
        _invokeCount = other._invokeCount;
        _limitCount = other._limitCount;
    }
    void Fields(StateHash& h) const override { h(_invokeCount, _limitCount, BanId); }
};
// Nothing in this struct sets the count back, so the limit lasts across turns.
struct SkillPreprocessTimesPerGame final : SkillPreprocessTimesPerBase {
    SkillPreprocessTimesPerGame(SkillBase&, const PreprocessDeclaration& d) { _limitCount = d.Number; }
};
// Skills of one card with the same group share the limit.
struct SkillPreprocessTimesPerTurn final : SkillPreprocessTimesPerBase {
    Link<BattleCardBase> _owner;
    // "2:abc" means two runs a turn, shared by the group "abc". In "2:same_base_card_id" the
    // second word sets a flag instead, and BanId is then left as it was.
    SkillPreprocessTimesPerTurn(SkillBase& skill, const PreprocessDeclaration& d) : _owner(skill.OwnerCard) {
        auto const parts = Split(d.ValueStr, ':');
        _limitCount = NumberOf(skill, parts[0]);
        for (auto const part : parts) IsSameBaseCardId |= part == "same_base_card_id";
        if (!IsSameBaseCardId && parts.size() > 1) BanId = parts[1];
    }
    // Adds up the runs of the group in both forms of the card, this skill included. The cast
    // relies on the table below, where per_turn builds this struct.
    int GetSkillNumInvokeCount() const {
        int count = 0;
        for (auto* skills : {&_owner->NormalSkills, &_owner->EvolveSkills})
            for (auto& skill : *skills)
                for (auto& preprocess : skill.PreprocessList)
                    if (preprocess.Word == ContentKeyword::per_turn && preprocess.BanId == std::string_view(BanId))
                        count += static_cast<SkillPreprocessTimesPerTurn&>(preprocess)._invokeCount;
        return count;
    }
    bool IsRight(SkillBase&, const Happened&, PreprocessCheck) override {
        // Both the skill's own runs and those of its group must be below the limit. If A and B
        // share a limit of 2 and have run once each, the sum of 2 blocks both, though neither
        // reached the limit alone.
        return _invokeCount < _limitCount && (BanId.Empty() || GetSkillNumInvokeCount() < _limitCount);
    }
    // Waits for the end of the turn that is running now, whichever side it belongs to. Runs made
    // in the opponent's turn are therefore forgotten when that turn ends.
    void ResetAtTurnEnd() {
        auto& side = _owner->Self().IsSelfTurn ? _owner->Self() : _owner->Opponent();
        side.OnTurnEnd.Once<&SkillPreprocessTimesPerTurn::TurnEnds>(*this);
    }
    void TurnEnds(SkillProcessor&) { _invokeCount = 0; }
    void ResetInvokeCount() override { _invokeCount = 0; }
    Vfx Start(SkillBase&, SkillProcessor&, SkillConditionCheckerOption&) override {
        // Just the first run registers the reset. One listener is enough to clear the later runs
        // of the turn too.
        if (++_invokeCount == 1) ResetAtTurnEnd();
        return {};
    }
    void Clone(SkillPreprocessBase& source, SkillBase& skill) override {
        SkillPreprocessTimesPerBase::Clone(source, skill);
        BanId = source.BanId;
        // The source's listener resets the source alone. A copy that starts with runs needs its
        // own, or it would carry them into the next turn.
        if (_invokeCount > 0) ResetAtTurnEnd();
    }
};

struct SkillPreprocessOncePerAction final : SkillPreprocessBase {
    Link<SkillBase> _skill;
    SkillPreprocessOncePerAction(SkillBase& skill, const PreprocessDeclaration&) : _skill(skill) {}
    // Looks for this very skill, by address, in the list of skills the event carries. An event
    // without a list sets no limit.
    bool IsRight(SkillBase&, const Happened& event, PreprocessCheck) override {
        auto const* started = event.ProcessSkillList;
        return !started || std::ranges::find(*started, _skill.Get()) == started->end();
    }
};

// If several cards are buffed or destroyed at once, the skill only runs for the first. The card stores this until the
// queue entry ends.
struct SkillPreprocessSkillActivateCountBySimultaneousBuffingCards final : SkillPreprocessBase {
    // Taken from the first and the last word. If there is just one word, both tests look at the
    // same one.
    bool _isPlayer, _isInplaySelf;
    SkillPreprocessSkillActivateCountBySimultaneousBuffingCards(SkillBase&, const PreprocessDeclaration& d) {
        auto const parts = Split(d.ValueStr, ':');
        _isPlayer = parts[0] == "me";
        _isInplaySelf = parts.back() == "inplay_self";
    }
    // This check also writes: it keeps its answer in the card, where other skills of the card with
    // this limit read it. Once Start has closed the card, the stored false is returned unchanged.
    bool IsRight(SkillBase& skill, const Happened& event, PreprocessCheck) override {
        auto& card = *skill.OwnerCard;
        bool& isActive = card.ActiveSkillActivateCountBySimultaneousBuffingCards;
        if (card.AlreadyInactiveSkillActivateCountBySimultaneousBuffingCards) return isActive;
        if (event.InplayBuffingCards.Empty()) return isActive = false;
        // With "inplay_self" the skill's own card must be among the buffed ones, and the first
        // word must be "me". Without it the stored value stays as it is.
        if (_isInplaySelf) isActive = _isPlayer && event.InplayBuffingCards.Has(card);
        return isActive;
    }
    Vfx Start(SkillBase& skill, SkillProcessor&, SkillConditionCheckerOption&) override {
        skill.OwnerCard->AlreadyInactiveSkillActivateCountBySimultaneousBuffingCards = true;
        skill.OwnerCard->ActiveSkillActivateCountBySimultaneousBuffingCards = false;
        return {};
    }
};
struct SkillPreprocessSkillActivateCountBySimultaneousDestroyedCardList final : SkillPreprocessBase {
    bool _isPlayer, _isUnit;
    SkillPreprocessSkillActivateCountBySimultaneousDestroyedCardList(SkillBase&, const PreprocessDeclaration& d) {
        auto const parts = Split(d.ValueStr, ':');
        _isPlayer = parts[0] == "me";
        _isUnit = parts.back() == "unit";
    }
    // Works like the check for buffed cards, but computes the answer anew from the destroyed card
    // until Start closes it. An event without a destroyed card gives false.
    bool IsRight(SkillBase& skill, const Happened& event, PreprocessCheck) override {
        auto& card = *skill.OwnerCard;
        bool& isActive = card.ActiveSkillActivateCountBySimultaneousDestroyedCardList;
        if (card.AlreadyInactiveSkillActivateCountBySimultaneousDestroyedCardList) return isActive;
        auto const* destroyed = event.DestroyedCard;
        // With "me" the destroyed card must be on the same side as the skill's card, otherwise on
        // the other side. The sides are compared with each other, so the rule works for the cards
        // of both players.
        return isActive = destroyed && (destroyed->IsPlayer() == card.IsPlayer()) == _isPlayer &&
                          (!_isUnit || destroyed->IsUnit());
    }
    // Sets both marks together. The first makes later checks return the stored value, and the
    // second makes that value false.
    Vfx Start(SkillBase& skill, SkillProcessor&, SkillConditionCheckerOption&) override {
        skill.OwnerCard->AlreadyInactiveSkillActivateCountBySimultaneousDestroyedCardList = true;
        skill.OwnerCard->ActiveSkillActivateCountBySimultaneousDestroyedCardList = false;
        return {};
    }
};

struct SkillPreprocessWrappingAndAddingSkillActivatedCount final : SkillPreprocessMark {
    SkillPreprocessWrappingAndAddingSkillActivatedCount(SkillBase& skill, const PreprocessDeclaration& d)
        : SkillPreprocessMark(skill, d) {
        // Stored in the card and not in this object, so it applies to the card's count as a whole.
        // An empty text leaves the card's value alone.
        if (!d.ValueStr.empty()) skill.OwnerCard->SkillActivatedCountWrapValue = NumberOf(skill, d.ValueStr);
    }
    Vfx Start(SkillBase& skill, SkillProcessor&, SkillConditionCheckerOption&) override {
        IncrementSkillActivatedCount(*skill.OwnerCard);
        return {};
    }
};
struct SkillPreprocessSkillId final : SkillPreprocessMark {
    std::int64_t _skillId;
    SkillPreprocessSkillId(SkillBase& skill, const PreprocessDeclaration& d)
        : SkillPreprocessMark(skill, d), _skillId(d.Id) {}
    // Records the run under the declared id at the side's Class(), so the record doesn't depend on
    // the card staying in play.
    Vfx Start(SkillBase& skill, SkillProcessor&, SkillConditionCheckerOption&) override {
        skill.Self().Class().SkillActivationList.Add(_skillId, skill);
        return {};
    }
};

// Waits for a number of turns of one side, counted from the creation of the card.
struct SkillPreprocessTurnStartSkill final : SkillPreprocessBase {
    Link<BattlePlayerBase> _target;
    int _turnCount = 0, _turnStartCallCount = 0;
    bool _isCounting = false;
    // "(me&me_turn_start_count=3)" waits for the third turn start of the own side. A first word
    // other than "me" selects the opponent. Counting begins here and not in Start, because IsRight
    // must already know the turns that have passed.
    SkillPreprocessTurnStartSkill(SkillBase& skill, const PreprocessDeclaration& d) {
        auto const words = DisassemblySpecialString(d.ValueStr);
        _target = words[0] == "me" ? skill.Self() : skill.Opponent();
        // The parts are views into "words", which therefore has to stay alive until the
        // constructor is done with them.
        auto const counter = Split(words.size() > 1 ? std::string_view(words[1]) : std::string_view(), '=');
        _turnCount = NumberOf(skill, counter.back());
        // A card built for a transformation doesn't listen, so its count stays at 0.
        _isCounting = counter[0] == "me_turn_start_count" && !skill.GetBattle().IsMakingTransformCard;
        if (_isCounting) _target->OnTurnStartBeforeDraw.Add<&SkillPreprocessTurnStartSkill::TurnStarts>(*this);
    }
    // Adds 1 only if it is really the turn of the chosen side, and 0 otherwise.
    void TurnStarts(SkillProcessor&) { _turnStartCallCount += _target->IsSelfTurn; }
    bool IsRight(SkillBase&, const Happened&, PreprocessCheck) override { return _turnStartCallCount >= _turnCount; }
    // After the first run the listener is no longer needed. The count stays where it is, so
    // IsRight keeps holding. Clearing _isCounting prevents a second removal at the next run.
    Vfx Start(SkillBase&, SkillProcessor&, SkillConditionCheckerOption&) override {
        if (_isCounting) _target->OnTurnStartBeforeDraw.Remove<&SkillPreprocessTurnStartSkill::TurnStarts>(*this);
        _isCounting = false;
        return {};
    }
    void Fields(StateHash& h) const override { h(_turnCount, _turnStartCallCount, _isCounting); }
};
}  // namespace

std::span<const PreprocessRow> LimitPreprocesses() {
    using enum ContentKeyword;
    // The words per_game and per_turn lead to structs with a common base, but only per_turn
    // supports groups and a reset.
    static constexpr PreprocessRow rows[] = {
        {per_game, MakePreprocess<SkillPreprocessTimesPerGame>},
        {per_turn, MakePreprocess<SkillPreprocessTimesPerTurn>},
        {once_per_action, MakePreprocess<SkillPreprocessOncePerAction>},
        {skill_activate_count_by_simultaneous_buffing_cards,
         MakePreprocess<SkillPreprocessSkillActivateCountBySimultaneousBuffingCards>},
        {skill_activate_count_by_simultaneous_destroyed_card_list,
         MakePreprocess<SkillPreprocessSkillActivateCountBySimultaneousDestroyedCardList>},
        {wrapping_and_adding_skill_activated_count,
         MakePreprocess<SkillPreprocessWrappingAndAddingSkillActivatedCount>},
        {skill_id, MakePreprocess<SkillPreprocessSkillId>},
        {turn_start_skill, MakePreprocess<SkillPreprocessTurnStartSkill>},
    };
    return rows;
}
}  // namespace battle

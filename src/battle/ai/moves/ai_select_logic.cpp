/*
 * Chooses targets for the AI's simulated effects by scoring the candidates.
 * CreateSelectLogicArgument reads a tag's text into a logic type and its arguments,
 * SetSelectTarget then asks that logic for one card or for several, and the result is stored in
 * the situation. The removal logics share CalculateRemovalValue, which measures a removal from the
 * ally side's view, so a higher value is better for that side whoever owns the card. A logic that
 * can't answer logs an error or returns nothing, and then no target is stored.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/moves/ai_target_choice.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
// ---- how much the AI's side gains by removing a card
float CalculateRemovalValue(AIVirtualCard& target, AIVirtualField& field, const PlayPtn& playPtn,
                            AISituationInfo* situation, AIRemovalType removeType,
                            const AIRemovalEvaluationOption* option) {
    auto const worth = [&] { return EvaluateValueOnField(target, playPtn, situation); };
    // Losing an own card costs what removing the same card from the enemy would gain: a net worth
    // of 5 counts as 5 for an enemy card and as -5 for an ally.
    float const sign = target.IsAlly ? -1 : 1;
    switch (removeType) {
        case AIRemovalType::Destroy:
            // A card that can't be destroyed scores 0 and is not dropped, so it still takes part
            // in the ranking. The same holds for banishing.
            if (target.IsIndestructible) return 0;
            // What the owner gets from the card's breaking and leaving is taken off its worth. An
            // enemy card worth 6 with a break bonus of 2 and a leave bonus of 1 gives 6 - 2 - 1 =
            // 3; an ally card gives -3.
            return sign * (worth() - GetAllBreakBonus(target, playPtn, false) -
                           GetAllLeaveBonus(target, playPtn, false, nullptr));
        case AIRemovalType::Banish:
            if (target.IsUnbanishable) return 0;
            // Here the break bonus is added, since a banished card isn't destroyed. With the same
            // numbers and no banish bonus, the enemy card gives 6 + 2 - 1 = 7.
            return sign *
                   (worth() + GetAllBreakBonus(target, playPtn, false) -
                    GetAllLeaveBonus(target, playPtn, false, nullptr) - GetAllBanishBonus(target, playPtn, false));
        case AIRemovalType::Bounce: {
            // The points left to the card's owner: for an ally what remains after the planned
            // plays, for the enemy what the opponent has now.
            int const restPp =
                target.IsAlly ? field.AI->PlayPtnRecorder->GetRestPp(playPtn, field) : field.AI->OPPONENT->Pp;
            // Only the leave bonus gets the sign here; the bounce value is used as it is returned.
            return EvaluateBounceValue(target, playPtn, restPp, true) -
                   GetAllLeaveBonus(target, playPtn, false, nullptr) * sign;
        }
        case AIRemovalType::Metamorphose:
            // The worth of a transformation depends on what the card turns into, so it can't be
            // scored without the token and the card that causes it.
            if (option && option->MetamorphoseTokenCard && option->TagOwner)
                return EvaluateMetamorphose(target, *option->MetamorphoseTokenCard, *option->TagOwner, playPtn,
                                            situation);
            LogError("SelectRemovalTarget()でMetamorphoseを指定する場合はremovalEvalOptionが必要です");
            return 0;
        default:
            return 0;
    }
}

// Returns `count` cards, the best or worst ones first. Equal ones keep their order.
AICardList SelectMultipleRemovalTargets(const AICardList& candidates, AIVirtualCard* tagOwner, AIVirtualField& field,
                                        const PlayPtn& playPtn, AISituationInfo* situation,
                                        AISelectTargetPattern pattern, AIRemovalType removeType, int count,
                                        const AIRemovalEvaluationOption* option) {
    if (removeType == AIRemovalType::None) return {};
    bool const isBest = pattern == AISelectTargetPattern::Best;
    std::vector<std::pair<float, AIVirtualCard*>> scored;
    for (auto& card : candidates) {
        // When the best cards are wanted, those of the other side that skills can't select are
        // left out. This doesn't apply when the worst are wanted, or when no tag owner is given.
        bool const isHidden = isBest && tagOwner && card.IsAlly != tagOwner->IsAlly && card.CantBeFocusedSkill();
        if (card.IsDead || card.IsIndependent || isHidden) continue;
        float const value = CalculateRemovalValue(card, field, playPtn, situation, removeType, option);
        // Negating the value for the worst pattern lets one descending sort serve both. Of the
        // values 5, 2 and 7, two best are 7 and 5; two worst are 2 and 5, sorted as -2 and -5.
        scored.emplace_back(isBest ? value : -value, &card);
    }
    std::stable_sort(scored.begin(), scored.end(), [](auto const& a, auto const& b) { return a.first > b.first; });
    AICardList chosen;
    // Gives fewer cards than asked for when too few candidates are left.
    for (auto const& [value, card] : scored)
        if (chosen.Count() < count) chosen.Add(*card);
    return chosen;
}
AIVirtualCard* SelectRemovalTarget(const AICardList& candidates, AIVirtualCard* tagOwner, AIVirtualField& field,
                                   const PlayPtn& playPtn, AISituationInfo* situation, AISelectTargetPattern pattern,
                                   AIRemovalType removeType, const AIRemovalEvaluationOption* option) {
    // Asks for a list of one, so the filters and the handling of equal values are the same as for
    // several targets.
    auto const best =
        SelectMultipleRemovalTargets(candidates, tagOwner, field, playPtn, situation, pattern, removeType, 1, option);
    return best.Empty() ? nullptr : &best[0];
}

// ---- selection logics that tags name
namespace {
using enum AIScriptTokenArgType;

AIRemovalType RemovalOf(AIScriptTokenArgType logic) {
    switch (logic) {
        case DESTROY_LOGIC:
            return AIRemovalType::Destroy;
        case BANISH_LOGIC:
            return AIRemovalType::Banish;
        case BOUNCE_LOGIC:
            return AIRemovalType::Bounce;
        case METAMORPHOSE_LOGIC:
            return AIRemovalType::Metamorphose;
        default:
            return AIRemovalType::None;
    }
}
// Finds the card that the target would become. If the text doesn't name one, logs this and returns false.
bool FillMetamorphoseOption(const AISelectLogicArgument& logic, AIVirtualCard& tagOwner, AIVirtualField& field,
                            AIRemovalEvaluationOption& option) {
    // The first argument names the token by id. A missing argument and an id below 1 both lead to
    // the error below.
    int const id = logic._argumentList.empty() ? -1 : logic._argumentList[0].EvalID();
    auto* const model = id > 0 ? field.AI->tokenManager->GetTokenFromId(id, tagOwner.IsAlly) : nullptr;
    if (!model) {
        LogError(logic._argumentList.empty() ? "AIMetamorphoseSelectLogicArgument error!! _argumentList is null"
                                             : "AIMetamorphoseSelectLogicArgument error!! tokenId is invalid");
        return false;
    }
    // The token has to be made into a card of this field before it can be valued there.
    option = {&tagOwner, &field.AI->ParamQuery.processToken(*model, field)};
    return true;
}
template <class Value>
AIVirtualCard* Extreme(const AICardList& cards, bool isGreatest, Value&& value) {  // returns the first of equals
    AIVirtualCard* best = nullptr;
    float bestValue = 0;
    for (auto& card : cards) {
        // For the smallest value the sign is turned, so the comparison stays the same. With 4, 1
        // and 1 it compares -4, -1 and -1 and keeps the second card, because a later equal one is
        // not greater.
        float const v = isGreatest ? value(card) : -value(card);
        if (!best || v > bestValue) best = &card, bestValue = v;
    }
    return best;
}
// Chooses the cards whose destruction would gain the AI's side the least. Cards that attract skills come first.
AICardList TyrantOrder(AICardList cards, int count, AIVirtualField& field, const PlayPtn& playPtn,
                       AISituationInfo* situation) {
    cards.Keep([](const AIVirtualCard& card) {
        return !card.IsLeader && !card.IsDead && !card.IsIndependent && !card.CantBeFocusedSkill();
    });
    // With exactly enough cards there is nothing to choose, so they keep their order and are not
    // scored.
    if (cards.Count() == count) return cards;
    // Too few cards give an empty list, not a partial one.
    if (cards.Count() < count) {
        LogError(
            "AITyrantOrderSelectLogicArgument:SelectMultipleSelectedTargets() - Targets dont meet the minimum number.");
        return {};
    }
    std::vector<std::pair<float, AIVirtualCard*>> scored;
    // Cards that force targeting get LowestValue to stand at the front of the ascending sort.
    // Amulets count as a flat 0: one comes after a follower valued at -3 and before one valued at
    // 4.
    for (auto& card : cards)
        scored.emplace_back(
            card.IsForceTargeting ? LowestValue
            : card.IsAmulet       ? 0
                            : CalculateRemovalValue(card, field, playPtn, situation, AIRemovalType::Destroy, nullptr),
            &card);
    std::stable_sort(scored.begin(), scored.end(), [](auto const& a, auto const& b) { return a.first < b.first; });
    AICardList chosen;
    // More than count cards are left at this point, so the index stays within the list.
    for (int i = 0; i < count; ++i) chosen.Add(*scored[std::size_t(i)].second);
    return chosen;
}
}  // namespace

// Returns null for no candidates, for a logic that can't choose a single card, and when the
// filters leave nobody.
AIVirtualCard* AISelectLogicArgument::SelectSingleTarget(const AICardList& candidates, AIVirtualCard& tagOwner,
                                                         AIVirtualField& field, const PlayPtn& playPtn,
                                                         AISituationInfo* situation,
                                                         AISelectTargetPattern pattern) const {
    if (candidates.Empty()) return nullptr;
    bool const isBest = pattern == AISelectTargetPattern::Best;
    AIRemovalEvaluationOption option;
    switch (LogicType) {
        case METAMORPHOSE_LOGIC:
            // The token must be found before the shared removal code below runs, because the
            // scoring reads it from option. The other removal logics pass option on empty.
            if (!FillMetamorphoseOption(*this, tagOwner, field, option)) return nullptr;
            [[fallthrough]];
        case DESTROY_LOGIC:
        case BANISH_LOGIC:
        case BOUNCE_LOGIC:
            return SelectRemovalTarget(candidates, &tagOwner, field, playPtn, situation, pattern, RemovalOf(LogicType),
                                       &option);
        case DAMAGE_LOGIC: {
            // The damage comes from the first argument, evaluated for the current situation;
            // without an argument it is 0.
            int const damage =
                _argumentList.empty() ? 0 : ToInt(_argumentList[0].EvalArg(&tagOwner, playPtn, field, situation));
            return SelectDamageTarget(candidates, playPtn, situation, damage, tagOwner.IsSpell, pattern);
        }
        case MAX_ATTACK_LOGIC: {
            // Only followers are compared by attack, so the answer is null if there are none. The
            // best pattern takes the highest attack, any other the lowest.
            AICardList followers = candidates;
            followers.Keep([](const AIVirtualCard& card) { return card.IsUnit; });
            return Extreme(followers, isBest, [](const AIVirtualCard& card) { return float(card.Attack()); });
        }
        case REVERSE_DISCARD_LOGIC:
            // Takes the card with the lowest sum of its value in hand and its bonus when
            // discarded, whatever the pattern. A card with 3 + 1 is chosen before one with 2 + 4.
            return Extreme(candidates, false, [&](AIVirtualCard& card) {
                return GetHandBonus(card, playPtn, situation) + GetDiscardedBonus(card, playPtn, situation, true);
            });
        case TYRANT_ORDER_LOGIC:
            LogError("AITyrantOrderSelectLogicArgument: This logic is cant use single target select");
            return nullptr;
        default:
            // A logic without a rule of its own takes the first candidate, so the order of the
            // list decides.
            return &candidates[0];
    }
}
// Supports fewer logics than the single choice: those based on damage, attack or discarding log an
// error here and give an empty list.
AICardList AISelectLogicArgument::SelectMultipleSelectedTargets(const AICardList& candidates, int selectCount,
                                                                AIVirtualCard& tagOwner, AIVirtualField& field,
                                                                const PlayPtn& playPtn, AISituationInfo* situation,
                                                                AISelectTargetPattern pattern) const {
    AIRemovalEvaluationOption option;
    switch (LogicType) {
        case DEFAULT_LOGIC: {
            // Works on a copy, because cutting the list must not shorten the caller's candidates.
            AICardList first = candidates;
            first.Cut(selectCount);
            return first;
        }
        case METAMORPHOSE_LOGIC:
            if (!FillMetamorphoseOption(*this, tagOwner, field, option)) return {};
            [[fallthrough]];
        case DESTROY_LOGIC:
        case BANISH_LOGIC:
        case BOUNCE_LOGIC:
            return SelectMultipleRemovalTargets(candidates, &tagOwner, field, playPtn, situation, pattern,
                                                RemovalOf(LogicType), selectCount, &option);
        case TYRANT_ORDER_LOGIC:
            return TyrantOrder(candidates, selectCount, field, playPtn, situation);
        case REVERSE_DISCARD_LOGIC:
            LogError("REVERSE_DISCARD_LOGIC は複数選択に未対応です");
            return {};
        default:
            LogError(std::string(ToString(LogicType)) + ": 複数ターゲット選択が未対応です。");
            return {};
    }
}
// Stores the best choice in the situation under the given selection type, so that a first and a
// second selection can be told apart. If nothing was chosen, no target is set.
void AISelectLogicArgument::SetSelectTarget(const AICardList& candidates, int selectCount, AIVirtualCard& tagOwner,
                                            AIVirtualField& field, AIScriptTokenArgType whichSelectType,
                                            const PlayPtn& playPtn, AISituationInfo& situation) const {
    if (candidates.Empty()) return;
    auto const best = AISelectTargetPattern::Best;
    // A count below 1 is reported as an error. Exactly 1 goes through the single choice, which
    // knows more logics, and only larger counts ask for a list.
    if (selectCount < 1) {
        LogError("AISelectLogicArgumentBase error!! selectCount == " + std::to_string(selectCount));
    } else if (selectCount == 1) {
        if (auto* card = SelectSingleTarget(candidates, tagOwner, field, playPtn, &situation, best))
            situation.SetSingleTargetInInfo(card, TargetSelectType::Default, whichSelectType);
    } else if (auto const cards =
                   SelectMultipleSelectedTargets(candidates, selectCount, tagOwner, field, playPtn, &situation, best);
               !cards.Empty())
        situation.SetMultipleTargetsInInfo(cards, TargetSelectType::Default, AIRemovalType::None, whichSelectType);
}

// Reads text of the form logic;argument;argument. The first word must name a selection logic;
// otherwise an error is logged and nothing is returned.
std::optional<AISelectLogicArgument> CreateSelectLogicArgument(std::string_view args) {
    std::string text = TrimAttachTagArgument(args);
    // Spaces have to go before the split, because the words are views into this string and a later
    // change to it would spoil them.
    std::erase(text, ' ');
    std::vector<std::string_view> words;
    for (std::string_view rest = text;;) {
        auto const end = rest.find(';');
        // There is at least one word even for an empty text, so words[0] below exists. A text like
        // a;b;c gives three.
        words.push_back(rest.substr(0, end));
        // Must leave the loop before the prefix is removed: npos + 1 wraps around to 0, and the
        // same word would be read forever.
        if (end == rest.npos) break;
        rest.remove_prefix(end + 1);
    }
    AIScriptToken token;
    auto const type = ConvertWordToToken(words[0], token) ? token.ArgumentType() : NONE;
    // The two markers only bound the range of logic types and are not logics themselves, so both
    // are refused too.
    if (type <= SELECT_LOGIC_TYPE_BEGIN || type >= SELECT_LOGIC_TYPE_END) {
        LogError("CreateSelectLogicArgument error!! logicType == " + std::string(ToString(type)));
        return {};
    }
    AISelectLogicArgument logic{type, {}};
    // Starts at 1, since the first word was the logic itself. The arguments are only stored here
    // and are evaluated when a target is chosen.
    for (std::size_t i = 1; i < words.size(); ++i) logic._argumentList.emplace_back(words[i]);
    return logic;
}
}  // namespace battle::ai

/*
 * Answers the AI's questions about cards: their tags, the value of the board, facts about real
 * cards and likely targets. Tag lookups start from the decks that SetDeck stores: SearchAICardData
 * finds the row, VisibleTags picks the list that fits the card's state, and the callers then check
 * types and conditions. The functions for real cards don't use these tables; they read the skills,
 * zones and buffs of the battle itself.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/moves/card_actions.h"
#include "battle/rule_types.h"

namespace battle::ai {
// The decks are shared pointers, so the query keeps its tables alive even if the library drops
// them. The raw row and tag lists handed out below rely on that.
void AIParamQuery::SetDeck(int _classID, AI_LOGIC_LV _logicLv, AIDeck _deck, AIDeck commonDic, AIDeck allyCommonDic) {
    classID = _classID;
    logicLv = _logicLv;
    deck = {std::move(_deck), std::move(commonDic), std::move(allyCommonDic)};
}

// ---- tags of cards
const AICardData* AIParamQuery::SearchAICardData(const AIVirtualCard& card) const {
    return card.IsLeader ? nullptr : deck.SearchCardData(card.BaseId(), card.IsAlly);
}
// Returns a view of a list inside the row, not a copy. A leader or a card that lost its skills has
// no tags, even if the caller passes `data`. Losing Last Words switches to a shorter list, so an
// index is only good while the card's state stays the same; take the count and the tags in the
// same state.
static std::span<const AIPlayTag* const> VisibleTags(const AIParamQuery& query, const AIVirtualCard& owner,
                                                     const AICardData* data) {
    if (!data) data = query.SearchAICardData(owner);
    if (!data || owner.IsLeader || owner.IsSkillLost) return {};
    return data->TagsFor(owner.IsRobbedLastword ? AITagView::WithoutLastwords : AITagView::All).Tags;
}
int AIParamQuery::GetTagCount(const AIVirtualCard& owner, const AICardData* data) const {
    return int(VisibleTags(*this, owner, data).size());
}
const AIPlayTag* AIParamQuery::GetTag(const AIVirtualCard& owner, int index, const AICardData* data) const {
    auto const tags = VisibleTags(*this, owner, data);
    // A negative index becomes a huge unsigned number (-1 becomes 4294967295), so this one test
    // refuses both ends of the range.
    return unsigned(index) < tags.size() ? tags[std::size_t(index)] : nullptr;
}
bool AIParamQuery::IsEnabledTag(AIVirtualCard& card, AIPlayTagType type, const PlayPtn& playPtn,
                                AISituationInfo* situation) const {
    // This includes types that no card keeps, such as those for the mulligan.
    auto const* data = card.IsSkillLost ? nullptr : SearchAICardData(card);
    // TagList isn't filtered by a view, so robbed Last Words have to be excluded here. The type is
    // compared first, so conditions are evaluated only for tags of the wanted type.
    return data && std::any_of(data->TagList.begin(), data->TagList.end(), [&](const AIPlayTag* tag) {
               return tag->Type == type && !(card.IsRobbedLastword && LastwordTagTypes.Has(type)) &&
                      tag->CheckCondition(&card, playPtn, card.SelfField(), situation);
           });
}
int AIParamQuery::GetWhenPlayAddDeckCount(AIVirtualField& field, AIVirtualCard& tagOwner,
                                          const PlayPtn& playPtn) const {
    int count = 0;
    for (auto const* tag : VisibleTags(*this, tagOwner, nullptr)) {
        if (tag->Type != AIPlayTagType::AddDeck || !tag->CheckCondition(&tagOwner, playPtn, field, nullptr)) continue;
        // Argument 0 is the side, 1 the timing and 2 the number of cards. If their conditions
        // hold, a tag with ALLY, WHEN_PLAY, 2 and one with OPPONENT, WHEN_PLAY, 3 give 2 together.
        auto const value = [&](int at) { return ToInt(tag->EvalArg(&tagOwner, playPtn, field, nullptr, at)); };
        if (value(0) != int(AIScriptTokenArgType::OPPONENT) && value(1) == int(AIScriptTokenArgType::WHEN_PLAY))
            count += value(2);
    }
    return count;
}
AIVirtualCard& AIParamQuery::processToken(BattleCardBase& card, AIVirtualField& field) const {
    auto& made = field.MakeCard(card);
    // The tags come from this query's decks, and they are set before the caller gets the card.
    made.InitializeTags(*this);
    return made;
}

// ---- the board
float AIParamQuery::EvaluateBattlePlayerPair(AIVirtualField& field, bool useStyle) const {
    // Positive results favour the AI: 5 on its side against 7 on the other gives -2. Dead cards
    // and those that have left the field add nothing.
    auto const sum = [&](bool isAlly) {
        float value = 0;
        for (auto& card : field.InplayCards(isAlly))
            if (!card.IsDead && card.IsOnField)
                value += EvaluateValueOnField(card, EmptyPlayPtn, nullptr, {.useStyle = useStyle});
        return value;
    };
    return sum(true) - sum(false);
}
// `dstHandCount` goes in as the current hand size and comes out updated. Take a full hand, a
// penalty of 2 and one played card that adds 3: the count rises to MaxHandCards + 2, which costs
// 4, and is cut back to MaxHandCards. If the board adds nothing, the last line adds 2 more, so the
// result is 6.
float AIParamQuery::CalcHandCardOverflowPenalty(AIVirtualField& field, const PlayPtn& playPtn, float penalty,
                                                int& dstHandCount) const {
    float sum = 0;
    for (auto& card : field.GetPlayptnCards(playPtn)) {
        // The 1 is the played card itself, which leaves the hand.
        dstHandCount += GetHandPlusCount(card, playPtn) - 1;
        if (dstHandCount <= MaxHandCards) continue;
        sum += float(dstHandCount - MaxHandCards) * penalty;
        dstHandCount = MaxHandCards;
    }
    for (auto& card : field.AllyInplayCards) dstHandCount += GetHandPlusCount(card, playPtn);
    // A hand that is exactly full already costs one penalty. The count isn't cut back here, so the
    // caller may get more than MaxHandCards.
    return dstHandCount >= MaxHandCards ? sum + float(dstHandCount - MaxHandCards + 1) * penalty : sum;
}

// ---- facts about real cards
bool AIParamQuery::IsRobbedLastword(const BattleCardBase& card) const {
    for (auto& buff : card.BuffInfoList)
        if (!buff.PreviousOwner && buff.SkillFrom && buff.SkillFrom->Declaration().Keyword == SkillKeyword::rob_skill)
            return true;
    return false;
}
bool AIParamQuery::IsDestroyBeforeAttack(const BattleCardBase& card) const {
    return card.IsUnit() && card.Skills().Any([](const SkillBase& skill) {
        return skill.Declaration().Keyword == SkillKeyword::destroy && skill.IsBeforAttackSkill();
    });
}
// Covers more than banishing: destroying, damaging, returning and transforming count too. A null
// skill gives false.
bool AIParamQuery::IsBanishSkill(const SkillBase* skill) const {
    if (!skill) return false;
    switch (skill->Declaration().Keyword) {
        case SkillKeyword::banish:
        case SkillKeyword::destroy:
        case SkillKeyword::damage:
        case SkillKeyword::return_card:
        case SkillKeyword::metamorphose:
            return true;
        default:
            return false;
    }
}
// Collects from both zones of the card's owner, with the necromance zone first. Cards there that
// aren't dead are left out.
CardList AIParamQuery::GetBrokenAll(const BattleCardBase& card) const {
    CardList destroyed;
    for (auto const* zone : {&card.Self().NecromanceZoneList, &card.Self().CemeteryList})
        for (auto& dead : *zone)
            if (dead.IsDead() && !dead.IsNull()) destroyed.Add(dead);
    return destroyed;
}
int AIParamQuery::CalcAllyUnitTotalDamage() const {
    int damage = 0;
    for (auto& card : enemyAI->ALLY->InPlayCards())
        if (card.IsUnit()) damage += card.MaxLife() - card.Life();
    return damage;
}
int AIParamQuery::GetEnemyGuardiansCount() const {
    return enemyAI->OPPONENT->InPlayCards().CountOf(
        [](const BattleCardBase& card) { return card.SkillApplyInformation.Has(Ability::Guard); });
}

// ---- cards that a player could choose
CardList AIParamQuery::GetSelectableCards(SkillBase& skill, bool isSkipForceSelect) const {
    if (!skill.IsUserSelectType() && !skill.IsChoiceType()) return {};
    return skill.GetSelectableCards(NothingHappened, isSkipForceSelect);
}
// Guesses what a player would choose, skill by skill. Each skill adds at most one burial card and
// then up to its select count, taking the enemy leader first if it can be chosen. With candidates
// A, leader, B and a count of 2, the result is leader, A. A card chosen for one skill isn't added
// again for the next.
CardList AIParamQuery::GetSkillTargetsForEstimator(BattleCardBase& actCard,
                                                   const std::vector<SkillBase*>& selectSkills) const {
    CardList chosen;
    auto& leader = actCard.Self().Opponent().Class();
    auto const addFirst = [&](const CardList& cards) {
        for (auto& card : cards)
            if (chosen.AddDistinct(card)) return;
    };
    for (auto* skill : selectSkills) {
        addFirst(GetBurialSelectableCards(*skill, actCard));
        auto candidates = GetSelectableCards(*skill, false);
        if (candidates.Empty()) continue;
        // These go behind the cards of the first list, so they are picked only once those are used
        // up.
        for (auto& card : GetSelectableCards(*skill, true)) candidates.AddDistinct(card);
        for (int i = std::min(skill->GetSkillSelectCount(), candidates.Count()); i > 0; --i)
            if (!candidates.Has(leader) || !chosen.AddDistinct(leader)) addFirst(candidates);
    }
    return chosen;
}
// Compares side and Index instead of object identity, so two different objects for the same card
// match. An empty filter gives an empty list.
CardList AIParamQuery::RemoveDuplicatedCards(const CardList& targets, const CardList& filter) const {
    if (filter.Empty()) return {};
    CardList left = targets;
    left.Keep([&](const BattleCardBase& card) {
        return filter.CountOf([&](const BattleCardBase& other) {
            return other.IsPlayer() == card.IsPlayer() && other.Index == card.Index;
        }) == 0;
    });
    return left;
}
}  // namespace battle::ai

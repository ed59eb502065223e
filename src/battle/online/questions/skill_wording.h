// What the network protocol asks of skills by their texts: who aims at cards that the other device doesn't see, and who
// counts them. Most answers depend on the text alone and are worked out once for each. Whom it aims at is asked of its
// filters. What it compares and counts is asked of the words: the server is told these again, and a number that holds
// another one, "{op.inplay.unit.cost>{self.base_cost}.count}", has no filters before it is worked out.
#pragma once
#include <string_view>

#include "battle/skill/run/skill_base.h"

namespace battle {
// ---- what a skill aims at
bool IsUnapprovedTarget(const SkillBase&);                            // hidden cards
bool IsSkillRandom(const SkillBase&);                                 // it leaves something to chance
bool IsNeedUnapprovedListSkill(const SkillBase&);                     // which of them, only its owner's device can find
bool IsSendUnapprovedList(const SkillBase&);                          // so the other one has to be told
bool IsTargetDeckSelf(const SkillBase&);                              // it acts out of the deck
const SkillBase* GetLastTargetSkillReferenceSkill(const SkillBase&);  // whose targets it takes over; none
bool IsBurialRite(const SkillBase&, bool notCheckPrevious);

bool IsPrivateTargetSkill(const SkillBase&);    // on cards that this device doesn't see
bool IsNotSettingUnapproved(const SkillBase&);  // its cards show their cost when they are played

// ---- skills that act on all hidden cards of a kind
bool IsFilterCard(const SkillBase&);
bool IsFilterCardUnapproved(const SkillBase&);  // the other device learns later which cards these are
bool IsHandAllSelect(const SkillBase&);
bool IsDeckAllSelect(const SkillBase&);
bool IsDetailCheckSkillDrewCard(const SkillBase&);
bool IsFilterPreprocessCondition(const SkillBase&);  // its limit looks at what the skill before it has hidden

// ---- choices that the other device can't check
bool IsValidateCard(const SkillBase&);
bool IsSetValidateConditionCheckSkill(const SkillBase&);
bool IsSendOpenMyCardsSkill(const SkillBase&);  // it shows its own card
bool IsOpenMyHandSkill(const SkillBase&);       // it takes from the whole hand of the opponent
bool IsDeckRandomEachSkill(const SkillBase&);
bool HasTargetOverCostFromFilter(const SkillBase&);  // each costs more than another card
bool IsChoiceTokenDrawSkill(const SkillBase&);       // a form that was chosen comes into a hand or deck
bool IsDeckParamVariable(const SkillBase&);
bool IsMetamorphoseOptionTargetDeckSkill(const SkillBase&);  // its targets become cards that lie in a deck

// ---- gifts
bool IsAttachUnapprovedCard(const SkillBase&);
bool IsPrivateBuffChangeCard(const SkillBase&);

// ---- conditions and numbers that count hidden cards
bool IsSkillConditionCheck(const SkillBase&, bool isNotHandCheck = false, bool isNotDeckCheck = false);
bool DoesSkillUsePrivateCount(const SkillBase&, bool isNotHandCheck = false, bool isNotDeckCheck = false);
bool DoesSkillCallCountUseSkillDrewCard(const SkillBase&);
bool IsPreprocessConditionCheck(const SkillBase&);
bool IsHighlander(const std::vector<SkillVariableComareFilter>&);  // no card twice in a deck
bool CheckLastTargetFilter(const SkillBase&);
bool IsContainPreprocessLoadOrLastTarget(const SkillBase&);
int GetMovementCount(const SkillBase&);  // how many numbers one run of it tells

// A text is a path of words: "{me.hand.spell.count}". The first of them that is one of those given, or has one in it.
using Words = std::initializer_list<std::string_view>;
std::string_view FindSegment(std::string_view text, Words);
std::string_view FindSegmentWith(std::string_view text, Words);
inline bool Mentions(std::string_view text, std::string_view part) { return text.find(part) != text.npos; }
inline bool MentionsAny(std::string_view text, Words parts) {
    return std::ranges::any_of(parts, [&](auto part) { return Mentions(text, part); });
}
}  // namespace battle

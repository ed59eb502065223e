// What the network protocol must know about a skill's text: does it target or count cards that the other client can't
// see? Most results depend only on the text and are stored. For targets, these functions ask the skill's filters. For
// conditions and numbers they search the text itself, because the server receives the same words, and because a
// variable within a variable has no filters until it is evaluated.
#pragma once
#include <string_view>

#include "battle/skill/run/skill_base.h"

namespace battle {
// ---- targets
bool IsUnapprovedTarget(const SkillBase&);                            // hidden cards
bool IsSkillRandom(const SkillBase&);                                 // it chooses at random
bool IsNeedUnapprovedListSkill(const SkillBase&);                     // only its owner's client can find the cards
bool IsSendUnapprovedList(const SkillBase&);                          // so the opponent's client must be told
bool IsTargetDeckSelf(const SkillBase&);                              // it runs while its card is in the deck
const SkillBase* GetLastTargetSkillReferenceSkill(const SkillBase&);  // whose targets this one reuses; may be null
bool IsBurialRite(const SkillBase&, bool notCheckPrevious);

bool IsPrivateTargetSkill(const SkillBase&);    // cards that this client can't see
bool IsNotSettingUnapproved(const SkillBase&);  // its targets show their cost when they are played

// ---- skills that hit all hidden cards of a kind
bool IsFilterCard(const SkillBase&);
bool IsFilterCardUnapproved(const SkillBase&);  // the opponent's client learns later which cards these are
bool IsHandAllSelect(const SkillBase&);
bool IsDeckAllSelect(const SkillBase&);
bool IsDetailCheckSkillDrewCard(const SkillBase&);
bool IsFilterPreprocessCondition(const SkillBase&);  // its limit depends on what the previous skill found

// ---- choices that the opponent's client can't check
bool IsValidateCard(const SkillBase&);
bool IsSetValidateConditionCheckSkill(const SkillBase&);
bool IsSendOpenMyCardsSkill(const SkillBase&);  // it reveals its own card
bool IsOpenMyHandSkill(const SkillBase&);       // it sees the opponent's whole hand
bool IsDeckRandomEachSkill(const SkillBase&);
bool HasTargetOverCostFromFilter(const SkillBase&);  // each target costs more than another card
bool IsChoiceTokenDrawSkill(const SkillBase&);       // adds a chosen card to a hand or deck
bool IsDeckParamVariable(const SkillBase&);
bool IsMetamorphoseOptionTargetDeckSkill(const SkillBase&);  // turns its targets into cards that are in a deck

// ---- giving skills and values
bool IsAttachUnapprovedCard(const SkillBase&);
bool IsPrivateBuffChangeCard(const SkillBase&);

// ---- conditions and numbers that depend on hidden cards
bool IsSkillConditionCheck(const SkillBase&, bool isNotHandCheck = false, bool isNotDeckCheck = false);
bool DoesSkillUsePrivateCount(const SkillBase&, bool isNotHandCheck = false, bool isNotDeckCheck = false);
bool DoesSkillCallCountUseSkillDrewCard(const SkillBase&);
bool IsPreprocessConditionCheck(const SkillBase&);
bool IsHighlander(const std::vector<SkillVariableComareFilter>&);  // the deck contains no card twice
bool CheckLastTargetFilter(const SkillBase&);
bool IsContainPreprocessLoadOrLastTarget(const SkillBase&);
int GetMovementCount(const SkillBase&);  // how many numbers it sends per run

// Texts are words joined by dots, for example "{me.hand.spell.count}". These return the first word that equals one of
// the given words, or contains one.
using Words = std::initializer_list<std::string_view>;
std::string_view FindSegment(std::string_view text, Words);
std::string_view FindSegmentWith(std::string_view text, Words);
inline bool Mentions(std::string_view text, std::string_view part) { return text.find(part) != text.npos; }
inline bool MentionsAny(std::string_view text, Words parts) {
    return std::ranges::any_of(parts, [&](auto part) { return Mentions(text, part); });
}
}  // namespace battle

// The parts from which sentences about skills are built. Each is a text from the table, or empty if it doesn't apply.
// Implementation: skill_clauses.cpp (numbers, cards), skill_occasions.cpp (events, targets, conditions).
#pragma once
#include "battle/log/text/skill_sentences.h"
#include "battle/rule_types.h"
#include "battle/skill/run/skill_base.h"

namespace battle {
class BattleLogTextBuilderAttachSkill {
public:
    // `copy` must be a copy of the battle, not the battle itself.
    BattleLogTextBuilderAttachSkill(const BattleState& copy, const SkillBase& original, const SentenceTexts& texts,
                                    bool isBuffText, bool isNow)
        : skill(copy.Twin(original)), texts_(texts), isBuffText(isBuffText), isNow(isNow) {}
    std::string Get(std::string_view id, std::initializer_list<quivel::TextValue> values = {}) const {
        return texts_.Text(id, {values.begin(), values.size()});
    }

    // ---- declaration
    using Collection = SkillFilterCollectionBase;
    const ApplySkillTargetFilterCollection& Apply() const { return skill.Declaration().ApplyFilterCollection; }
    const ConditionSkillFilterCollection& Condition() const { return skill.Declaration().ConditionFilterCollection; }
    // The target filters. In the new style, the first group has them.
    const Collection& Aim() const { return Apply().ApplyAndFilter.empty() ? Apply() : Apply().ApplyAndFilter.front(); }
    const SelectFilter* Select() const { return Apply().ApplySelectFilter ? &*Apply().ApplySelectFilter : nullptr; }
    bool IsRandom() const { return Select() && Select()->Is(ContentKeyword::random_count); }
    const ConditionChecker* Checker(ContentKeyword) const;  // the first one, or null
    const PreprocessDeclaration* Preprocess(ContentKeyword word) const {
        return skill.Declaration().FindPreprocess(word);
    }
    std::string_view Option(ContentKeyword word) const { return skill.GetOption(word, SkillOptionValue::OPTION_NULL); }

    // ---- numbers (skill_clauses.cpp)
    int Number(ContentKeyword option, int none = 0) const { return skill.GetInt(option, none); }
    int AtLeast0(ContentKeyword option) const { return std::max(Number(option), 0); }
    std::string GetSkillOptionSetCost() const;
    std::string GetSkillCallCount() const;
    std::string GetSkillPreProcessText() const;
    std::string GetSkillTargetCount() const;
    std::string GetSkillPeriod(bool isNow) const;
    std::string RandomMark(std::string_view id = "BattleLog_0151") const { return IsRandom() ? Get(id) : ""; }

    // ---- descriptions of cards: targets (isTarget), or cards in the condition
    std::string GetSpecificCard(bool isTarget) const { return GetSpecificCard(isTarget, isBuffText); }
    std::string GetSpecificCard(bool isTarget, bool isBuffText) const;
    std::string GetSpecificCardCostInformation(bool isTarget) const;
    std::string GetSpecificCardTribeClan(bool isTarget) const;
    std::string GetSpecificCardType(bool isTarget) const;
    std::string GetSpecificCardException() const;
    std::string GetSpecificCardTargetCount() const;
    std::string CardNameOf(std::int64_t id) const;

    // ---- events, targets and conditions (skill_occasions.cpp)
    std::string GetSkillTiming() const;
    std::string GetSkillTarget() const;
    std::string GetSkillCondition() const;
    std::string GetSkillDetailCondition() const;
    std::string CombineSkillCondition(std::string condition) const;
    std::string ConvertSkillConditionCharacter(std::string_view word) const;  // `word` is "me", "op" or "both"
    std::string PlayerWord(BattlePlayerFilter filter) const {  // everything else means the player's own side
        return ConvertSkillConditionCharacter(filter == BattlePlayerFilter::Opponent ? "op" : "me");
    }

    SkillBase& skill;

private:
    std::string TextOfKind(const std::vector<CardFilter>&) const;  // known as _GetCardTypeByFilterList
    std::string InPlayTarget() const;
    std::string ComparedCondition() const;
    std::string OwnCardCount(const SkillVariableComareFilter&, const VariableSkillFilterCollection&) const;

    const SentenceTexts& texts_;

public:
    bool const isBuffText, isNow;
};

// ---- reading declarations (skill_clauses.cpp)
// Returns what a comparison looks at, for example "{me.hand.count}".
std::string_view VariableOf(const SkillVariableComareFilter&);
VariableSkillFilterCollection CollectionOf(const SkillVariableComareFilter&);
bool IsIdFilter(const CardFilter&);
std::int64_t FirstId(const CardFilter&);
const CardFilter* FindFilter(const SkillFilterCollectionBase&, ContentKeyword);
const CardFilter* FindIdFilter(const SkillFilterCollectionBase&);
inline int WholeNumber(std::string_view text) { return ParseInt32(text).value_or(0); }
}  // namespace battle

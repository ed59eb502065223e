// The clauses of which sentences about skills are made. Each is a text of the table, or empty: its place in the
// sentence then holds nothing. Bodies: skill_clauses.cpp (numbers, cards), skill_occasions.cpp (when, at whom, on what
// condition).
#pragma once
#include "battle/log/text/skill_sentences.h"
#include "battle/rule_types.h"
#include "battle/skill/run/skill_base.h"

namespace battle {
class BattleLogTextBuilderAttachSkill {
public:
    // The skill's twin in a copy of the battle; the battle itself is refused, for it holds no twins.
    BattleLogTextBuilderAttachSkill(const BattleState& copy, const SkillBase& original, const SentenceTexts& texts,
                                    bool isBuffText, bool isNow)
        : skill(copy.Twin(original)), texts_(texts), isBuffText(isBuffText), isNow(isNow) {}
    std::string Get(std::string_view id, std::initializer_list<quivel::TextValue> values = {}) const {
        return texts_.Text(id, {values.begin(), values.size()});
    }

    // ---- what it declares
    using Collection = SkillFilterCollectionBase;
    const ApplySkillTargetFilterCollection& Apply() const { return skill.Declaration().ApplyFilterCollection; }
    const ConditionSkillFilterCollection& Condition() const { return skill.Declaration().ConditionFilterCollection; }
    // At whom it aims: texts of the new style keep that in groups.
    const Collection& Aim() const { return Apply().ApplyAndFilter.empty() ? Apply() : Apply().ApplyAndFilter.front(); }
    const SelectFilter* Select() const { return Apply().ApplySelectFilter ? &*Apply().ApplySelectFilter : nullptr; }
    bool IsRandom() const { return Select() && Select()->Is(ContentKeyword::random_count); }
    const ConditionChecker* Checker(ContentKeyword) const;  // the first, or none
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

    // ---- which cards: those that it acts on (isTarget), or those that its condition looks at
    std::string GetSpecificCard(bool isTarget) const { return GetSpecificCard(isTarget, isBuffText); }
    std::string GetSpecificCard(bool isTarget, bool isBuffText) const;
    std::string GetSpecificCardCostInformation(bool isTarget) const;
    std::string GetSpecificCardTribeClan(bool isTarget) const;
    std::string GetSpecificCardType(bool isTarget) const;
    std::string GetSpecificCardException() const;
    std::string GetSpecificCardTargetCount() const;
    std::string CardNameOf(std::int64_t id) const;

    // ---- when, at whom and on what condition (skill_occasions.cpp)
    std::string GetSkillTiming() const;
    std::string GetSkillTarget() const;
    std::string GetSkillCondition() const;
    std::string GetSkillDetailCondition() const;
    std::string CombineSkillCondition(std::string condition) const;
    std::string ConvertSkillConditionCharacter(std::string_view word) const;  // me, op, both
    std::string PlayerWord(BattlePlayerFilter filter) const {  // whoever isn't the opponent's is one's own
        return ConvertSkillConditionCharacter(filter == BattlePlayerFilter::Opponent ? "op" : "me");
    }

    SkillBase& skill;

private:
    std::string TextOfKind(const std::vector<CardFilter>&) const;  // _GetCardTypeByFilterList
    std::string InPlayTarget() const;
    std::string ComparedCondition() const;
    std::string OwnCardCount(const SkillVariableComareFilter&, const VariableSkillFilterCollection&) const;

    const SentenceTexts& texts_;

public:
    bool const isBuffText, isNow;
};

// "{me.hand.count}": what a comparison looks at.
std::string_view VariableOf(const SkillVariableComareFilter&);
VariableSkillFilterCollection CollectionOf(const SkillVariableComareFilter&);
bool IsIdFilter(const CardFilter&);
std::int64_t FirstId(const CardFilter&);
const CardFilter* FindFilter(const SkillFilterCollectionBase&, ContentKeyword);
const CardFilter* FindIdFilter(const SkillFilterCollectionBase&);
inline int WholeNumber(std::string_view text) { return ParseInt32(text).value_or(0); }
}  // namespace battle

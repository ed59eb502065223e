// Creates a skill from its declaration: first the object for its keyword, then its limits.
#include <array>

#include "battle/rule_types.h"
#include "battle/skill/keywords/skill_rows.h"
#include "battle/skill/run/skill_processor.h"

namespace battle {
namespace {
struct Skill_none : SkillBase {
    VfxWithLoading Start(CallParameter&) override { return {}; }
};

// Lets a lasting skill start again after its card has returned to the hand.
struct SkillResidentPreprocessReturnHandActiveReset : SkillPreprocessBase {
    bool IsRight(SkillBase&, const SkillConditionCheckerOption&, PreprocessCheck) override { return true; }
    Vfx Start(SkillBase& skill, SkillProcessor&, SkillConditionCheckerOption&) override {
        auto& returned = skill.OwnerCard->OnReturnCard;
        returned.Remove<&SkillResidentPreprocessReturnHandActiveReset::Returned>(*this, skill);
        returned.Once<&SkillResidentPreprocessReturnHandActiveReset::Returned>(*this, skill);
        return {};
    }
    void Returned(SkillBase& skill, SkillProcessor&) { skill.IsResidentSkillStart = false; }
};

template <class Word, class Row, std::size_t Size>
std::array<const Row*, Size> ByWord(std::initializer_list<std::span<const Row>> families, Word Row::*word) {
    std::array<const Row*, Size> all{};
    for (auto const& family : families)
        for (auto const& row : family) all[std::size_t(row.*word)] = &row;
    return all;
}
const PreprocessRow* FindPreprocessRow(ContentKeyword word) {
    static auto const rows = ByWord<ContentKeyword, PreprocessRow, std::size_t(ContentKeyword::Count_)>(
        {LimitPreprocesses(), TurnPreprocesses(), EventPreprocesses(), CostPreprocesses(), ConditionPreprocesses()},
        &PreprocessRow::word);
    return rows[std::size_t(word)];
}

// Gives all individually counted skills of one form of a card the same number.
void GiveIndividualId(const SkillBase& giver, SkillBase& given) {
    if (!given.Declaration().IsIndividual) return;
    auto& card = *giver.OwnerCard;
    bool const isNormal = card.NormalSkills.Has(giver);
    int& kept = isNormal ? card.NormalIndividualId : card.EvolutionIndividualId;
    int const own = kept == -1 ? GetIndividualId(isNormal ? card.NormalSkills : card.EvolveSkills) : kept;
    given.IndividualId = own == -1 ? kept = card.GetBattle().NextIndividualId++ : own;
}

bool RefersBack(const SkillBase& skill) {
    for (auto& preprocess : skill.PreprocessList)
        if (preprocess.Word == ContentKeyword::_ref_prev) return true;
    return false;
}
// Adds the limits that "<-" refers to.
void JoinLimits(SkillBase& skill, const SkillCollectionBase& joins, bool isAttach) {
    auto const join = [&](const SkillBase& before) {
        for (auto& previous : before.PreprocessList)
            if (previous.Word != ContentKeyword::_ref_prev) skill.ConditionCheckerList.Add(previous);
    };
    int from = joins.Count() - 1;
    if (isAttach) {  // uses only the last skill without "<-", even if that one has no limits
        while (from >= 0 && RefersBack(joins[from])) --from;
        if (from >= 0) join(joins[from]);
        return;
    }
    // Starts at the nearest earlier skill that has its own limits, and includes the skills after it.
    while (from > 0 && (joins[from].PreprocessList.Empty() || RefersBack(joins[from]))) --from;
    for (int i = std::max(from, 0); i < joins.Count(); ++i) join(joins[i]);
}
void AddPreprocesses(SkillBase& skill, const SkillCollectionBase& joins, bool isAttach) {
    auto& battle = skill.GetBattle();
    auto const& declaration = skill.Declaration();
    if (declaration.IsResetOnReturn)
        skill.PreprocessList.Add(battle.Make<SkillResidentPreprocessReturnHandActiveReset>());
    for (auto const& declared : declaration.Preprocesses) {
        auto* preprocess = CreatePreprocess(skill, declared);
        if (!preprocess) continue;
        skill.PreprocessList.Add(*preprocess);
        if (!declared.IsReferencePrevious) {
            if (!declared.IsExecutionCheck) skill.ConditionCheckerList.Add(*preprocess);
            continue;
        }
        if (!isAttach && !joins.Any([](auto& before) { return !before.PreprocessList.Empty(); })) {
            battle.context->Trace("Preprocessのマスター記述にエラーがあります。no skill before \"<-\" has limits");
            return;  // also skips the remaining limits
        }
        JoinLimits(skill, joins, isAttach);
    }
}
}  // namespace

SkillRow const& SkillRowOf(SkillKeyword keyword) {
    static auto const rows = ByWord<SkillKeyword, SkillRow, std::size_t(SkillKeyword::Count)>(
        {AbilitySkills(), StateSkills(), DamageSkills(), HealingSkills(), RemovalSkills(), ValueSkills(), CostSkills(),
         CounterSkills(), SummonSkills(), FormSkills(), DrawSkills(), TokenSkills(), AttachSkills(), CopySkills()},
        &SkillRow::keyword);
    static constexpr SkillRow none{SkillKeyword::none, MakeSkill<Skill_none>};
    auto const* row = rows[std::size_t(keyword)];
    return row ? *row : none;
}

SkillBase& CreateSkill(BattleCardBase& owner, SkillBuildInfo& info, const SkillCollectionBase& joins, bool isAttach,
                       SkillBase* attachedBy) {
    auto& battle = owner.GetBattle();
    auto const& row = SkillRowOf(info.Declaration->Keyword);
    auto& skill = row.make(battle);
    skill.OwnerCard = owner;
    skill.BuildInfo = info;
    skill.TraitsOfWord = &row.traits;
    if (attachedBy) {
        GiveIndividualId(*attachedBy, skill);
        skill.IsNotAssignPublishedActiveSkillCount = attachedBy->IsNotAssignPublishedActiveSkillCount;
    }
    AddPreprocesses(skill, joins, isAttach);
    skill.IsAttachedSkill = isAttach;
    skill.IsAttachedInplaySkill = isAttach && owner.IsInplay();
    skill.Created();
    return skill;
}
SkillPreprocessBase* CreatePreprocess(SkillBase& skill, const PreprocessDeclaration& declaration) {
    auto const* row = FindPreprocessRow(declaration.Name);
    if (!row) {
        skill.GetBattle().context->Trace("\"" + std::string(ToStringCustom(declaration.Name)) +
                                         "\" is no limit of skills");
        return nullptr;
    }
    auto& preprocess = row->make(skill, declaration);
    preprocess.Word = declaration.Name;
    return &preprocess;
}
}  // namespace battle

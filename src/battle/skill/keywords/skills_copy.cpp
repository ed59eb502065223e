// Skills that take abilities from other cards. "copy_skill" copies them, "rob_skill" steals them.
#include "battle/model/battle_log.h"
#include "battle/moves/copying_skills.h"
#include "battle/rule_types.h"
#include "battle/skill/keywords/skill_rows.h"
#include "battle/skill/run/skill_processor.h"

namespace battle {
namespace {
struct Copyable {  // an ability that can be copied
    std::string_view word;
    Ability ability;
    SkillKeyword keyword;
};
// CopyAbility looks up the skill's "ability" option in this table. A word that is not listed
// copies nothing there.
constexpr Copyable Copyables[] = {{"drain", Ability::Drain, SkillKeyword::drain},
                                  {"killer", Ability::Killer, SkillKeyword::killer},
                                  {"rush", Ability::Rush, SkillKeyword::rush},
                                  {"quick", Ability::Quick, SkillKeyword::quick},
                                  {"guard", Ability::Guard, SkillKeyword::guard}};

// Copies in one of two ways, depending on the "ability" option. A timing such as "when_destroy"
// goes to CopyMaster, which moves or copies whole skills, while a word such as "drain" goes to
// CopyAbility, which gives a single ability.
struct SkillBaseCopy : SkillBase {
    // Filled by CopyMaster only. A single ability that was copied leaves no entry here.
    Vec<Link<SkillBase>> CopiedSkillList;

    // True if the target keeps what is taken from it, false if it is stolen.
    virtual bool IsRemain() const = 0;
    bool HasCopied(const SkillBase& skill) const override {
        for (auto& copied : CopiedSkillList)
            if (copied.IsSameSkill(skill)) return true;
        return false;
    }
    void Fields(StateHash& h) const override {
        SkillBase::Fields(h);
        h(CopiedSkillList);
    }
    std::string_view SkillType() const { return GetOption(ContentKeyword::ability, "NONE"); }

    VfxWithLoading Start(CallParameter& parameter) override {
        auto const type = SkillType();
        // Without an "ability" option nothing is copied, but the events below are still sent.
        Vfx shown = type == "NONE" ? Vfx() : Copy(parameter.targetCards, type);
        auto& operate = GetBattle().context->events.operate;
        // Two calls, first for the owner and then for the targets, since both sides of the copy
        // may look different now.
        for (auto const& cards : {CardList{OwnerCard.Get()}, parameter.targetCards})
            operate.OnUpdateSkillEffect(*OwnerCard, cards, {.updateAttackEffect = type == "quick" || type == "rush"});
        operate.OnShowSkillEffect(*OwnerCard, parameter.targetCards);
        return shown;
    }
    VfxWithLoading Stop(SkillProcessor*) override { return {}; }  // keeps what was copied

private:
    // The copies from all targets play side by side, and the effect of this skill follows them.
    Vfx Copy(const CardList& targets, std::string_view type) {
        bool const isTiming = type == "when_destroy" || type == "when_fight" || type == "when_attack";
        Parallel copies;
        for (auto& target : targets) copies.Add(isTiming ? CopyMaster(target) : CopyAbility(target));
        Sequence all = Vfx(std::move(copies));
        all.Add(CreateSkillEffect(targets));
        return all;
    }
    void WriteLog(BattleCardBase& target) const {
        if (auto* log = Log()) log->AddLogCopiedSkill(target, *this, IsRemain());
    }
    // Keeps a line on the card while it is on the board. `keeper` is the card's current copy skill.
    static void KeepWhileInPlay(BattleCardBase& card, BuffInfo& buff, SkillBase* keeper) {
        // Without a keeper the line is taken off the card directly. With one, the line goes into a
        // container of that skill, where IsEvolutionSkillOf can find it if the skill is copied
        // onward.
        if (!keeper) return card.OnRemoveFromInPlayAfterOneTime.Once<&SkillBaseCopy::DropLine>(card, buff);
        auto& container = keeper->GetBattle().Make<BuffInfoContainer>();
        container.TargetCard = card;
        container.Buff = buff;
        keeper->BuffInfoContainers.Add(container);
        card.OnRemoveFromInPlayAfterOneTime.Once<&SkillBaseCopy::Drop>(*keeper, container);
    }
    static void DropLine(BattleCardBase& card, BuffInfo& buff, bool, SkillProcessor*) {
        card.BuffInfoList.Remove(buff);
    }
    static void Drop(SkillBase& keeper, BuffInfoContainer& container, bool, SkillProcessor*) {
        keeper.Forget(container);
    }
    static SkillBase* FirstCopySkill(const SkillCollectionBase& skills) {
        return skills.Find([](const SkillBase& s) { return Is<SkillBaseCopy>(s); });
    }

    // ---- copying skills of one timing
    Vfx CopyMaster(BattleCardBase& target) {
        auto& owner = *OwnerCard;
        // Both values must be read before CopySkill, which changes the owner's copied cards and,
        // when stealing, can change the target's skills.
        auto const before = GetCopiedCardList(owner);
        auto const* targetsCopySkill = FirstCopySkill(target.NormalSkills);
        auto copied = CopySkill(owner, target, SkillType(), IsRemain());
        // Only stealing changes the target. Once it has no copied cards left, its lines about
        // copied skills are removed, and then it gets a line about the loss.
        if (!IsRemain()) {
            if (GetCopiedCardList(target).Empty())
                target.BuffInfoList.RemoveAll([](const BuffInfo& buff) { return buff.IsCopied; });
            if (auto* buff = AddBuffInfoIfNeeded(target)) KeepWhileInPlay(target, *buff, copied.NewCopySkill);
        }
        for (auto* skill : copied.CopiedSkillList) CopiedSkillList.Add(*skill);
        CollectNewSource(before, target, targetsCopySkill, copied);
        if (!copied.AttachBuffs.empty() || !copied.CopiedSkillList.empty()) WriteLog(target);
        return std::move(copied.Vfx);
    }
    // Finds the card that the new skills came from and adds a line for it to the owner. If the
    // owner had copied from A before and now lists A and B, B is the new source. If no card is
    // new, the lines stay as they are.
    void CollectNewSource(const CardList& before, const BattleCardBase& target, const SkillBase* targetsCopySkill,
                          const CopySkillInfo& copied) {
        auto& owner = *OwnerCard;
        auto sources = GetCopiedCardList(owner);
        sources.Keep([&](const BattleCardBase& card) { return !before.Has(card); });
        if (sources.Empty()) return;
        auto& previousOwner = sources[0];
        if (auto* buff = AddBuffInfoIfNeeded(owner, &previousOwner)) {
            // If the target had itself copied the skill from another card, its own line knows
            // whether it was an evolution skill. Otherwise the answer from CopySkill is used.
            MarkAsCopied(*buff, previousOwner,
                         IsEvolutionSkillOf(previousOwner, target, targetsCopySkill).value_or(copied.IsEvolutionSkill));
            KeepWhileInPlay(owner, *buff, copied.NewCopySkill);
        }
        for (auto* buff : copied.AttachBuffs) {  // moves them after the new line
            owner.BuffInfoList.Remove(*buff);
            owner.BuffInfoList.Add(*buff);
        }
    }
    // For a skill that the target had copied itself.
    static std::optional<bool> IsEvolutionSkillOf(const BattleCardBase& previousOwner, const BattleCardBase& target,
                                                  const SkillBase* targetsCopySkill) {
        // No answer if the target had no copy skill, or if the source is the target itself,
        // because then nothing was passed on.
        if (!targetsCopySkill || previousOwner.CardId() == target.CardId()) return {};
        for (auto& container : targetsCopySkill->BuffInfoContainers)
            if (container.Buff && container.Buff->PreviousOwner &&
                container.Buff->PreviousOwner->CardId() == previousOwner.CardId())
                return container.Buff->IsCopiedEvolutionSkill;
        return {};
    }
    // The side stored in the line is that of the previous owner, which can differ from the side of
    // the card that now carries it.
    static void MarkAsCopied(BuffInfo& buff, BattleCardBase& previousOwner, bool isEvolutionSkill) {
        buff.IsCopied = true;
        buff.PreviousOwner = previousOwner;
        buff.IsPlayer = previousOwner.IsPlayer();
        buff.IsCopiedEvolutionSkill = isEvolutionSkill;
    }

    // ---- copying one ability
    bool IsBuffSkill(const SkillBase& skill, const Copyable& kind) const {
        if (IsKind(skill, kind.keyword)) return true;
        if (Is<SkillBaseCopy>(skill)) return skill.GetOption(ContentKeyword::ability) == SkillType();
        for (auto& given : skill.BuffInfoContainers)
            if (given.AttachSkill && IsKind(*given.AttachSkill, kind.keyword)) return true;
        return false;
    }
    Vfx CopyAbility(BattleCardBase& target) {
        auto& owner = *OwnerCard;
        auto const* kind = std::ranges::find(Copyables, SkillType(), &Copyable::word);
        if (kind == std::end(Copyables) || !target.SkillApplyInformation.Has(kind->ability)) return {};
        // Only rush and guard carry an info object, which names the target as its owner. The other
        // abilities are given with null.
        GrantInfo* info = nullptr;
        if (kind->ability == Ability::Rush) info = &GetBattle().Make<RushInfo>();
        if (kind->ability == Ability::Guard) info = &GetBattle().Make<GuardInfo>();
        if (info) info->OwnerCard = target;
        Vfx shown = Give(owner, kind->ability, info);

        // Starting values for an ability whose origin is not found: the target is the source, and
        // its evolution state decides the flag.
        auto* source = &target;
        bool isEvolutionSkill = target.IsEvolution;
        auto const* given = [&]() -> const BuffInfo* {
            for (auto& buff : target.BuffInfoList)
                if (buff.SkillFrom && IsBuffSkill(*buff.SkillFrom, *kind)) return &buff;
            return nullptr;
        }();
        auto* base = target.Skills().Find([&](const SkillBase& s) {
            return IsKind(s, kind->keyword) && IsAllResidentTiming() &&
                   s.Declaration().ApplyFilterCollection.TargetFilter.Is(ContentKeyword::self);
        });
        if (given) {
            isEvolutionSkill = given->IsEvolutionSkill;
            // If the target had copied the ability as well, the line names the card before it.
            // When B copied drain from A and this card copies it from B, the source is A.
            bool const isCopied = Is<SkillBaseCopy>(*given->SkillFrom) && given->PreviousOwner;
            source = isCopied ? given->PreviousOwner.Get() : given->SkillFrom->OwnerCard.Get();
        } else if (base) {
            isEvolutionSkill = target.EvolveSkills.Has(*base);
        }
        // Can be null, so the marks are set only if there is a line.
        auto* buff = AddBuffInfoIfNeeded(owner, source);
        if (buff) {
            MarkAsCopied(*buff, *source, isEvolutionSkill);
            // Also set here because the line that is read in this function when another card
            // copies from this one is asked for this value.
            buff->IsEvolutionSkill = isEvolutionSkill;
            KeepWhileInPlay(owner, *buff, nullptr);
        }
        if (base) {  // the target's own skill gave the ability: if this card loses its skills, it also loses the copy
            auto& container = GetBattle().Make<BuffInfoContainer>();
            container.TargetCard = owner;
            container.Buff = buff;
            base->SetOnLoseEvent(owner, container);
        }
        // Reached only if the target really had the ability, so an attempt that copied nothing is
        // not logged.
        WriteLog(target);
        return shown;
    }
};

struct Skill_copy_skill : SkillBaseCopy {
    bool IsRemain() const override { return true; }
};
// Differs from copy_skill only in IsRemain, which CopySkill and the log receive.
struct Skill_rob_skill : SkillBaseCopy {
    bool IsRemain() const override { return false; }
};
}  // namespace

std::span<const SkillRow> CopySkills() {
    static constexpr SkillRow rows[] = {
        {SkillKeyword::copy_skill, MakeSkill<Skill_copy_skill>, {.isAllowDestroyTarget = true}},
        {SkillKeyword::rob_skill, MakeSkill<Skill_rob_skill>, {.isAllowDestroyTarget = true}},
    };
    return rows;
}
}  // namespace battle

/*
 * Reads a card's BuffInfoList and reports it in two forms. GetDistinctBuffList returns the entries
 * to show, in stored order except for reserved token draws, which AddReserved files near their
 * giver. GetBuffDetailLabel follows attaching skills to the ones that reached the card, stops if
 * NeedBuffDetailText finds nothing to report, and otherwise sums up abilities, shields and cuts as
 * labels. GetBuffDetailText turns labels into text, taking some numbers from the label and others
 * from the card as it is then.
 */
#include "battle/log/buff_list.h"

#include <algorithm>
#include <climits>

#include "battle/rule_types.h"
#include "battle/skill/run/skill_base.h"

namespace battle {
using BuffSkills = std::vector<const SkillBase*>;

// ---- entries
static const BattleCardBase* SourceOf(const BuffInfo& buff) {
    return buff.SkillFrom ? buff.SkillFrom->OwnerCard.Get() : nullptr;
}
static const BattleCardBase* GiverOf(const BuffInfo& buff) {  // the card that gave the skill to its owner
    auto const* giver = buff.SkillFrom ? buff.SkillFrom->GetAttachSkill() : nullptr;
    return giver ? giver->OwnerCard.Get() : nullptr;
}
// Compares index and side, not addresses. Two nulls don't match, so entries without a source card
// are never merged on this test.
static bool IsSameCard(const BattleCardBase* a, const BattleCardBase* b) {
    return a && b && a->Index == b->Index && a->IsPlayer() == b->IsPlayer();
}
// Tells whether next would add nothing to an entry already listed. Copied entries then need only
// the same previous owner object; others need the same source card, and previous owners with equal
// card ids or none on both sides.
static bool IsSameBuffLog(const BuffInfo& listed, const BuffInfo& next) {
    if (listed.IsCopied != next.IsCopied) return false;
    if (listed.SpecialSkillInfo != next.SpecialSkillInfo) return false;  // these cards have no card numbers
    auto const *a = listed.PreviousOwner.Get(), *b = next.PreviousOwner.Get();
    if (listed.IsCopied) return a == b;
    if (!IsSameCard(SourceOf(listed), SourceOf(next))) return false;
    // IsSameCard has ruled out a null source here. The ids are compared only if the source has
    // another id now: with a source of 200, a listed 200 accepts any next, but a listed 100 needs
    // 100.
    if (listed.CardIDFrom != SourceOf(listed)->CardId() && listed.CardIDFrom != next.CardIDFrom) return false;
    return a && b ? a->CardId() == b->CardId() : a == b;
}
// Tokens that will be drawn are listed below the card that will create them.
static void AddReserved(std::vector<const BuffInfo*>& list, const BuffInfo& buff) {
    auto const* giver = GiverOf(buff);
    if (list.empty() || !giver || IsSameCard(SourceOf(*list.back()), giver)) return list.push_back(&buff);
    auto const isSibling = [&](const BuffInfo& other) {
        return IsSameCard(GiverOf(other), giver) && other.SkillFrom->HasIndividualId();
    };
    if (isSibling(*list.back())) return list.push_back(&buff);
    // Searches from the back; base() turns a hit into the position just after it, and no hit into
    // begin(). With [G, X, Y] and giver G this is position 1, so the entry lands between G and X.
    auto const after = [&](auto&& fits) {
        return std::find_if(list.rbegin(), list.rend(), [&](auto* other) { return fits(*other); }).base();
    };
    auto at = after([&](const BuffInfo& other) { return IsSameCard(SourceOf(other), giver) || isSibling(other); });
    // Here begin() can only mean no hit, as a hit gives at least position 1. The fallback goes
    // behind the last reserved draw or the last source with the same base card, or else to the
    // front.
    if (at == list.begin())
        at = after([&](const BuffInfo& other) {
            auto const* source = SourceOf(other);
            return other.IsReserveTokenDrawSkill || (source && source->BaseCardId() == SourceOf(buff)->BaseCardId());
        });
    list.insert(at, &buff);
}
// The pointers lead into card.BuffInfoList, so use them before that list changes. Of equal entries
// the first one stays; reserved draws skip the comparison and are all listed.
std::vector<const BuffInfo*> GetDistinctBuffList(const BattleCardBase& card) {
    std::vector<const BuffInfo*> list;
    for (auto& buff : card.BuffInfoList) {
        if (buff.IsReserveTokenDrawSkill) {
            AddReserved(list, buff);
            continue;
        }
        // Token draw modifiers merge with any listed entry of the same base card id, even if their
        // source cards differ.
        bool const isTokenModifier = buff.SkillFrom && IsKind(*buff.SkillFrom, SkillKeyword::token_draw_modifier);
        bool const isListed = std::ranges::any_of(list, [&](auto* listed) {
            return (isTokenModifier && listed->BaseCardIDFrom == buff.BaseCardIDFrom) || IsSameBuffLog(*listed, buff);
        });
        if (!isListed) list.push_back(&buff);
    }
    return list;
}
// Callers must expect null: the entry may name no owner, and a leader's own skill yields none.
BattleCardBase* OwnerOf(const BuffInfo& buff, const BattleCardBase& changed) {
    if (buff.OwnerCard || !changed.IsClass() || !buff.SkillFrom) return buff.OwnerCard.Get();
    auto& giver = *buff.SkillFrom->OwnerCard;
    return giver.IsClass() ? nullptr : &giver;  // the leader's own skill
}
CardList GetNoConsumeEpCards(const BattleCardBase& card) {
    CardList all;
    if (!card.Self().CheckNotConsumeEpCard(card)) return all;
    for (auto& other : card.Self().InPlayCards())
        if (other.SkillApplyInformation.AnyInfo<NotConsumeEpModifierInfo>(
                Ability::NotConsumeEp, [&](auto& info) { return !info.TargetCard && info.CheckNotConsumedCard(card); }))
            all.Add(other);
    return all;
}

// ---- lines
static bool IsOne(const SkillBase& skill, std::initializer_list<SkillKeyword> kinds) {
    return std::ranges::any_of(kinds, [&](auto kind) { return IsKind(skill, kind); });
}
// For a skill that gives skills, lists the skills that this card got from it.
static void UnfoldBuffSkill(const BattleCardBase& card, const SkillBase& skill, BuffSkills& all) {
    // An attaching skill isn't added itself, only what it finally gave this card. If A attaches B
    // and B attaches quick, the result is quick alone.
    if (!IsKind(skill, SkillKeyword::attach_skill)) return all.push_back(&skill);
    for (auto& given : skill.BuffInfoContainers) {
        if (given.TargetCard.Get() != &card || !given.AttachSkill) continue;
        // On a leader, shields and cuts that come through an attaching skill are dropped; those
        // with their own BuffInfoList entry are added above.
        if (card.IsClass() && IsOne(*given.AttachSkill, {SkillKeyword::shield, SkillKeyword::damage_cut})) continue;
        UnfoldBuffSkill(card, *given.AttachSkill, all);
    }
}
static bool NeedNoConsumeEpText(const BattleCardBase& card) {
    for (auto& buff : card.BuffInfoList)
        if (buff.SkillFrom && IsKind(*buff.SkillFrom, SkillKeyword::consume_ep_modifier)) return true;
    return IsNeedNoConsumeEp(card);
}
// Such entries have the keyword copy_skill or rob_skill, so a search for rush would miss them. The
// skill's ability option names what was taken.
static std::vector<ReplayBuffInfoTextType> CopiedAbilities(const BattleCardBase& card) {
    using enum ReplayBuffInfoTextType;
    std::vector<ReplayBuffInfoTextType> all;
    for (auto& buff : card.BuffInfoList) {
        if (!buff.IsCopied || !buff.SkillFrom ||
            !IsOne(*buff.SkillFrom, {SkillKeyword::copy_skill, SkillKeyword::rob_skill}))
            continue;
        auto const type = buff.SkillFrom->GetOption(ContentKeyword::ability);
        if (type == "rush") all.push_back(Rush);
        if (type == "quick") all.push_back(Quick);
        if (type == "killer") all.push_back(Killer);
    }
    return all;
}
// Does the card need extra lines? Other changes are already visible in its own text.
static bool NeedBuffDetailText(const BattleCardBase& card, const BuffSkills& skills) {
    using enum SkillKeyword;
    if (card.IsClass()) {
        for (auto& buff : card.BuffInfoList)
            if (buff.SkillFrom && IsOne(*buff.SkillFrom, {shield, damage_cut})) return true;
        return false;
    }
    // A powerup skill is no reason for extra lines while both current buffs are 0, just as a
    // cost_change isn't while the cost equals the base cost.
    bool const isStronger = card.GetCurrentAtkBuff() != 0 || card.GetCurrentLifeBuff() != 0;
    return NeedNoConsumeEpText(card) || !CopiedAbilities(card).empty() || std::ranges::any_of(skills, [&](auto* skill) {
               return IsOne(*skill, {quick, ignore_guard, attack_count, shield, damage_cut, rush, consume_ep_modifier,
                                     killer}) ||
                      (IsKind(*skill, cost_change) && card.Cost() != card.BaseCost()) ||
                      (IsOne(*skill, {powerup, power_down}) && isStronger);
           });
}

namespace {
struct Protection {        // the sum of all shields and reductions
    bool Shields[4] = {};  // against all damage, the next damage, skills, spells
    int Cuts[3] = {};      // the same, but not for spells
    int Most = INT_MAX;    // the damage limit
    bool IsClipping = false;

    void Add(const BattleCardBase& card, const SkillBase& skill) {
        bool isOnce = false;
        for (auto& limit : skill.PreprocessList) isOnce |= limit.Word == ContentKeyword::damage_after_stop;
        auto const type = skill.GetOption(ContentKeyword::type);
        if (IsKind(skill, SkillKeyword::shield)) {
            // The type is tested before isOnce: a one-time shield against skills sets slot 2, not
            // slot 1. Shields against attacks set nothing.
            if (type != "attack") Shields[type == "skill" ? 2 : type == "spell" ? 3 : isOnce] = true;
            return;
        }
        auto const* given = skill.GetBuffInfo(card);
        auto const* grant = given ? given->Grant.Get() : nullptr;
        if (!grant) return;
        if (grant->Kind == Ability::DamageCut) {
            auto const& cut = static_cast<const DamageCutInfo&>(*grant);
            bool const isOfSkills = cut.Type == DamageCutInfo::DamageType::SKILL;
            // Cuts add up: 1 and 2 against all damage make 3. A one-time cut against skills has no
            // slot and is left out.
            if (!isOfSkills || !isOnce) Cuts[isOfSkills ? 2 : isOnce] += cut.CutAmount;
        } else if (grant->Kind == Ability::DamageMaxClipping) {
            auto const& clip = static_cast<const DamageClippingInfo&>(*grant);
            IsClipping = true;
            // Limits don't add up; the lowest wins. With a life limit, the owner's life counts
            // too: a maximum of 6 at 5 life becomes 4.
            Most = std::min(Most, clip.ClippingMax);
            if (clip.LifeLowerLimit != -1) Most = std::min(Most, skill.OwnerCard->Life() - 1);
        }
    }
};
}  // namespace

std::vector<ReplayBuffInfoLabel> GetBuffDetailLabel(const BattleCardBase& card) {
    using enum ReplayBuffInfoTextType;
    BuffSkills skills;
    for (auto& buff : card.BuffInfoList)
        if (buff.SkillFrom) UnfoldBuffSkill(card, *buff.SkillFrom, skills);
    std::vector<ReplayBuffInfoLabel> labels;
    if (!NeedBuffDetailText(card, skills)) return labels;
    auto const has = [&](std::initializer_list<SkillKeyword> kinds) {
        return std::ranges::any_of(skills, [&](auto* skill) { return IsOne(*skill, kinds); });
    };
    auto const add = [&](bool isSo, ReplayBuffInfoTextType type, int value = -1) {
        if (isSo) labels.push_back({type, value});
    };
    if (!card.IsClass()) {
        using K = SkillKeyword;
        // Needs no cost_change skill: once quick, for example, has made the summary necessary, a
        // cost of 3 against a base of 5 adds this label too.
        add(card.Cost() != card.BaseCost(), Cost);
        add(has({K::powerup, K::power_down}) && (card.GetCurrentAtkBuff() != 0 || card.GetCurrentLifeBuff() != 0),
            StatusBuff);
        add(has({K::quick}), Quick);
        add(has({K::rush}), Rush);
        add(has({K::killer}), Killer);
        add(has({K::attack_count}), AttackCount);
        add(has({K::ignore_guard}), IgnoreGuard);
        add(has({K::consume_ep_modifier}) || NeedNoConsumeEpText(card), ConsumeEpModifier);
        // The labels so far have the default value -1, like the one built for the comparison, so a
        // rush found above suppresses the label for a copied rush.
        auto const given = labels;
        for (auto const copied : CopiedAbilities(card))
            add(!std::ranges::count(given, ReplayBuffInfoLabel{copied}), copied);
    }
    Protection all;
    for (auto const* skill : skills)
        if (IsOne(*skill, {SkillKeyword::shield, SkillKeyword::damage_cut})) all.Add(card, *skill);
    // The slot is added to the first enum value of its group, so both must keep the same order:
    // Cuts[1] gives 12 + 1 = 13, NextDamageCut.
    for (int i = 0; i < 4; ++i) add(all.Shields[i], ReplayBuffInfoTextType(int(AllDamageShield) + i));
    for (int i = 0; i < 3; ++i) add(all.Cuts[i] > 0, ReplayBuffInfoTextType(int(AllDamageCut) + i), all.Cuts[i]);
    add(all.IsClipping, DamageClipping, all.Most);
    return labels;
}

std::string GetBuffDetailText(const BattleCardBase& card, const std::vector<ReplayBuffInfoLabel>& labels,
                              const BattleLogUtility::Text& text) {
    using enum ReplayBuffInfoTextType;
    static constexpr std::string_view ids[] = {"BattleLog_0273", "BattleLog_0040", "BattleLog_0011", "BattleLog_0012",
                                               "BattleLog_0009", "BattleLog_0018", "BattleLog_0008", "BattleLog_0201",
                                               "BattleLog_0274", "BattleLog_0275", "BattleLog_0276", "BattleLog_0277",
                                               "BattleLog_0278", "BattleLog_0279", "BattleLog_0280", "BattleLog_0281"};
    auto const buff = [](int value) { return value ? Signed(value) : "+0"; };
    auto const line = [&](ReplayBuffInfoLabel label) {
        using Values = std::vector<quivel::TextValue>;
        // DamageClipping must come before the general case, which would negate its value. A limit
        // of 4 passes 5 and 4; a cut of 3 passes -3. Cost, buffs and attack count come from the
        // card, so a stored label shows its present numbers.
        Values const values = label.Type == Cost ? Values{Signed(card.Cost() - card.BaseCost())}
                              : label.Type == StatusBuff
                                  ? Values{buff(card.GetCurrentAtkBuff()), buff(card.GetCurrentLifeBuff())}
                              : label.Type == AttackCount    ? Values{card.MaxAttackableCount()}
                              : label.Type == DamageClipping ? Values{label.Value + 1, label.Value}
                              : label.Value >= 0             ? Values{-label.Value}
                                                             : Values{};
        return text(ids[std::size_t(label.Type)], values);
    };
    std::string all;
    for (auto const& label : labels) all += (all.empty() ? "" : "\n") + line(label);
    return all;
}
}  // namespace battle

// Questions that a card's skills answer.
#include <algorithm>

#include "battle/moves/short.h"
#include "battle/rule_types.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
// Asks the normal list, then the evolved list, without looking at the card's current form. The
// predicate may run over both lists, so it is passed on as it is and not moved.
static bool InBothForms(const BattleCardBase& card, auto&& fits) {
    return card.NormalSkills.Any(fits) || card.EvolveSkills.Any(fits);
}

// Checks the printed skills, whatever the card lost or got since.
static bool IsPrinted(const BattleCardBase& card, auto&& fits) {
    // Leaders and null cards answer no here, before their master data is looked up.
    if (card.IsClass() || card.IsNull()) return false;
    auto const& printed = card.GetBattle().Master->SkillsOf(*card.BaseParameter);
    auto const is = [&](const CardSkill& skill) { return fits(*skill.Declaration); };
    return std::ranges::any_of(printed.normalSkillBuildInfos, is) ||
           std::ranges::any_of(printed.evolveSkillBuildInfos, is);
}
bool BattleCardBase::HasAnySkill() const {
    // An entry with the keyword none doesn't count, so a card printed with only such entries has
    // no skill by this test.
    return IsPrinted(*this, [](const SkillDeclaration& d) { return d.Keyword != SkillKeyword::none; });
}
bool BattleCardBase::HasSkillNecromance() const {
    return IsPrinted(*this, [](const SkillDeclaration& d) { return d.FindPreprocess(ContentKeyword::necromance); });
}
bool BattleCardBase::HasSkillEnhance() const {
    return Skills().Any([](const SkillBase& s) { return s.IsEnhance(); });
}
bool BattleCardBase::HasSkillWhenDestroy() const {
    constexpr TimingMask lastWords{Timing::OnWhenDestroyStart};
    // In the deck, either form's last words count. Elsewhere Skills() decides alone.
    return IsInDeck() ? NormalSkills.ReactsTo(lastWords) || EvolveSkills.ReactsTo(lastWords)
                      : Skills().ReactsTo(lastWords);
}
bool BattleCardBase::HasSkillWhenPlay(bool isOnlyNoSelect) const {
    // One return serves two cases: a card without the when-play timing gives false, and a card
    // that has it gives true if the caller didn't ask for no-select cards. The tests below run
    // only for a card that has the timing, with the flag set.
    if (!NormalSkills.ReactsTo({Timing::OnWhenPlayStart}) || !isOnlyNoSelect)
        return NormalSkills.ReactsTo({Timing::OnWhenPlayStart});
    auto const isChoice = [](const SkillBase& s) { return s.ReactsTo(Timing::OnWhenChoicePlayStart); };
    // One choice skill with the transform keyword is enough to stop the choice skills from ruling
    // the card out below.
    bool const isTransform =
        NormalSkills.Any([&](const SkillBase& s) { return isChoice(s) && Is(s, SkillKeyword::transform); });
    // A single skill is enough to fail the card: a when-play skill that needs a selection or a
    // burial rite, or a choice skill on a card without a transform choice. A transform card still
    // fails if another when-play skill asks for a target.
    return !NormalSkills.Any([&](const SkillBase& s) {
        return (s.IsWhenPlaySkill() && (s.IsUserSelectType() || s.IsBurialRite())) || (isChoice(s) && !isTransform);
    });
}
bool BattleCardBase::HasSkillBurialRite() const {
    return InBothForms(*this, [](const SkillBase& s) { return s.IsBurialRite(); });
}
bool BattleCardBase::HasSkillDestroyTribe(int tribe) const {
    return InBothForms(*this, [&](const SkillBase& s) {
        auto const* cost = s.Declaration().FindPreprocess(ContentKeyword::destroy_tribe);  // "lord" or "lord_all:2"
        if (!cost) return false;
        // "lord_all:2" is cut at the colon to "lord_all", then loses the four characters of
        // "_all", so it names the same tribe as plain "lord". The number after the colon plays no
        // part in the answer.
        auto name = Split(cost->ValueStr, ':')[0];
        if (name.ends_with("_all")) name.remove_suffix(4);
        return ParseTribe(name, TribeMax) == tribe;
    });
}
bool BattleCardBase::HasSkillStackWhiteRitual() const {
    return Skills().Any([](const SkillBase& s) { return Is(s, SkillKeyword::stack_white_ritual); });
}
bool BattleCardBase::HasInductionSkill() const {
    // The icon must be exactly "induction". Longer names that contain the word belong to
    // InductionNumberSkill, so no skill matches both.
    return Skills().Any(
        [](const SkillBase& s) { return s.IsInductionSkill() && s.BuildInfo->Presentation->icon == "induction"; });
}
SkillBase* BattleCardBase::InductionNumberSkill() const {
    return Skills().Find([](const SkillBase& s) {
        std::string_view const icon = s.BuildInfo->Presentation->icon;
        return s.IsInductionSkill() && icon != "induction" && icon.find("induction") != icon.npos;
    });
}
bool BattleCardBase::HasStackWhiteRitualAndOtherIconSkill() const {
    return HasSkillStackWhiteRitual() && (HasInductionSkill() || HasInductionNumberSkill() || HasSkillWhenDestroy());
}
bool BattleCardBase::HasFusionSkill() const {
    return Skills().Any([](const SkillBase& s) { return Is(s, SkillKeyword::fusion); });
}
bool BattleCardBase::HasDeckSelfSkill() const {
    return Skills().Any([](const SkillBase& s) { return s.IsDeckSelfSkill(); });
}
bool BattleCardBase::HasSpellCharge() const {
    return !IsClass() && Skills().Any([](const SkillBase& s) { return s.Declaration().HasSpellCharge; });
}
bool BattleCardBase::HasTroupeFlare() const {
    return Skills().Any([](const SkillBase& s) { return s.Declaration().HasTroupeFlare; });
}
bool BattleCardBase::HasAeroLance() const {
    return Skills().Any([](const SkillBase& s) { return s.Declaration().HasAeroLance; });
}
bool BattleCardBase::HasSuperAeroLance() const {
    return Skills().Any([](const SkillBase& s) { return s.Declaration().HasSuperAeroLance; });
}

CardList BattleCardBase::FusionIngredients() const {
    CardList cards;
    for (auto& fused : SkillApplyInformation.Memory().FusionIngredients) cards.Add(*fused.Card);
    return cards;
}

// ---- class and tribes, including changes by skills
int BattleCardBase::Clan() const {
    // The newest class change wins, for leaders as well. The cast below is valid only because
    // IsClass() was tested first.
    auto const& changed = SkillApplyInformation.Memory().ClanSkinInfo;
    if (!changed.Empty()) return changed.Last();
    return IsClass() ? static_cast<const ClassBattleCardBase*>(this)->ClassClan : int(BaseParameter->Clan);
}
std::vector<int> BattleCardBase::Tribe() const {
    std::vector<int> tribes;
    // Keeps the order of arrival and drops duplicates.
    auto const add = [&](int tribe) {
        if (std::ranges::find(tribes, tribe) == tribes.end()) tribes.push_back(tribe);
    };
    for (auto const tribe : BaseParameter->Tribe) add(int(tribe));
    auto const& changes = SkillApplyInformation.Memory().TribeSkinInfo;
    // Returns before the TribeAll step below, so an unchanged card keeps its whole printed list.
    if (changes.Empty()) return tribes;
    for (auto& change : changes) {
        // Without this test, an empty change that isn't an addition would wipe the tribes and put
        // nothing in their place.
        if (change.TribeTypeList.Empty()) continue;
        // A replacement drops the printed tribes and all earlier changes, but later additions
        // still count. Printed A, add B, replace with C, add D gives C and D.
        if (!change.IsAdd) tribes.clear();
        for (int const tribe : change.TribeTypeList) add(tribe);
    }
    // TribeAll stays only when it is the sole tribe left.
    if (tribes.size() > 1) std::erase(tribes, TribeAll);
    return tribes;
}
bool BattleCardBase::IsTribe(int tribe) const {
    // Changed cards need the full replay in Tribe(). For the others that function would return the
    // printed tribes, so they are searched directly without building a list.
    if (!SkillApplyInformation.Memory().TribeSkinInfo.Empty()) {
        auto const tribes = Tribe();
        return std::ranges::find(tribes, tribe) != tribes.end();
    }
    return std::ranges::any_of(BaseParameter->Tribe, [&](auto own) { return int(own) == tribe; });
}
}  // namespace battle

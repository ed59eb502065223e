// Skills that end when a certain event happens.
#include "battle/skill/limits/preprocess.h"
#include "battle/skill/run/skill_processor.h"

namespace battle {
namespace {

// ---- events of the skill's card. The first one after the start ends the skill. Copied skills listen immediately.
template <auto Event>
struct CardEventStop final : SkillPreprocessMark {
    using SkillPreprocessMark::SkillPreprocessMark;
    // Inside this struct Happened is the name of a method, so the event type is written with its
    // other name here.
    Vfx Start(SkillBase& skill, SkillProcessor&, SkillConditionCheckerOption&) override {
        Listen(skill);
        return {};
    }
    // A listener is bound to one preprocess object and one skill, so the copy can't rely on that
    // of its source and registers its own.
    void Clone(SkillPreprocessBase&, SkillBase& skill) override { Listen(skill); }
    // Event is a pointer to a member of the card, so this one line serves three different events.
    // The listener is registered for a single call.
    void Listen(SkillBase& skill) { ((*skill.OwnerCard).*Event).template Once<&CardEventStop::Happened>(*this, skill); }
    Vfx Happened(SkillBase& skill, SkillProcessor* queue) {
        // Read before the stop, so that the result doesn't depend on what stopping changes in the
        // skill.
        auto* const giver = skill.GetAttachSkill();
        Sequence all = StopSkill(skill, queue);
        // Decided at compile time. When the card gives damage, the skill is stopped but its giver
        // isn't told, so a given skill isn't taken away by that event.
        if constexpr (Event != &BattleCardBase::OnGiveDamage)
            if (giver) all.Add(giver->StopSpecificCard(*skill.OwnerCard));  // a given skill is removed for good
        return all;
    }
};
using SkillPreprocessDamageAfterStop = CardEventStop<&BattleCardBase::OnDamageAfter>;
using SkillPreprocessDamageGiveStop = CardEventStop<&BattleCardBase::OnGiveDamage>;
using SkillPreprocessReflectionAfterStop = CardEventStop<&BattleCardBase::OnReflectionAfter>;

// Ends when the skill's card leaves the board, or the card that gave the skill.
struct SkillPreprocessRemoveFromInPlayStop final : SkillPreprocessMark {
    using SkillPreprocessMark::SkillPreprocessMark;
    Vfx Start(SkillBase& skill, SkillProcessor&, SkillConditionCheckerOption&) override {
        Listen(skill);
        return {};
    }
    void Clone(SkillPreprocessBase&, SkillBase& skill) override { Listen(skill); }
    // A given skill depends on two cards, so the same handler is registered on both, and whichever
    // leaves first stops the skill. A skill without a giver listens to its own card alone.
    void Listen(SkillBase& skill) {
        skill.OwnerCard->OnRemoveFromInPlayAfterOneTime.Once<&SkillPreprocessRemoveFromInPlayStop::Left>(*this, skill);
        if (auto* creator = skill.GetAttachSkill())
            creator->OwnerCard->OnRemoveFromInPlayAfterOneTime.Once<&SkillPreprocessRemoveFromInPlayStop::Left>(*this,
                                                                                                                skill);
    }
    Vfx Left(SkillBase& skill, bool, SkillProcessor* queue) { return StopSkill(skill, queue); }
};

// ---- evolution
struct SkillPreprocessEvolutionEndStop final : SkillPreprocessBase {
    SkillPreprocessEvolutionEndStop(SkillBase&, const PreprocessDeclaration&) {}
    // Evolution is the end of this skill, so it can't start on a card that has already evolved:
    // the event it waits for would be past.
    bool IsRight(SkillBase& skill, const SkillConditionCheckerOption&, PreprocessCheck) override {
        return !skill.OwnerCard->IsEvolution;
    }
    Vfx Start(SkillBase& skill, SkillProcessor&, SkillConditionCheckerOption&) override {
        skill.OwnerCard->OnBeforeEvolve.Once<&SkillPreprocessEvolutionEndStop::Evolves>(*this, skill);
        return {};
    }
    Vfx Evolves(SkillBase& skill, SkillProcessor& queue) {
        // Set before StopSkill, so that code run by the stop can already see that evolution is the
        // cause.
        skill.IsEvolutionEndStop = true;
        return StopSkill(skill, &queue);
    }
};
struct SkillPreprocessWhenEvolveEndRemove final : SkillPreprocessMark {
    // Listens from construction and not from Start. The skill is therefore removed at evolution
    // even if it has not run before.
    SkillPreprocessWhenEvolveEndRemove(SkillBase& skill, const PreprocessDeclaration& d)
        : SkillPreprocessMark(skill, d) {
        Listen(skill);
    }
    void Clone(SkillPreprocessBase&, SkillBase& skill) override { Listen(skill); }
    void Listen(SkillBase& skill) {  // removes an earlier listener, so that only one remains
        auto& evolves = skill.OwnerCard->OnBeforeEvolve;
        evolves.Remove<&SkillPreprocessWhenEvolveEndRemove::Evolves>(*this, skill);
        evolves.Once<&SkillPreprocessWhenEvolveEndRemove::Evolves>(*this, skill);
    }
    // Goes further than the struct above: the skill is stopped and also taken off the card. The
    // stop comes first, while the skill still belongs to the card's list.
    Vfx Evolves(SkillBase& skill, SkillProcessor& queue) {
        Sequence all = StopSkill(skill, &queue);
        auto* creator = skill.GetAttachSkill();
        auto& card = *skill.OwnerCard;
        card.Skills().Remove(skill);
        // The timing info is built from the list of skills, so it is renewed after each removal.
        card.Skills().InitTimingInfo();
        // In a forecast the giver is left alone, and just the skill itself is stopped and removed.
        if (creator && !skill.GetBattle().IsForecast) all.Add(creator->StopSpecificCard(card));
        return all;
    }
};

// ---- an attack by one side
struct SkillPreprocessUnitAttackStop final : SkillPreprocessMark {
    // True for "me". Any other text means attacks by the opposing side.
    bool _isTargetSelf;
    SkillPreprocessUnitAttackStop(SkillBase& skill, const PreprocessDeclaration& d)
        : SkillPreprocessMark(skill, d), _isTargetSelf(d.ValueStr == "me") {}
    // Uses Add and not Once, because an attack by the wrong side must not use up the listener. It
    // therefore has to be removed by hand, which is why the card's departure from the board is
    // watched too.
    Vfx Start(SkillBase& skill, SkillProcessor&, SkillConditionCheckerOption&) override {
        skill.GetBattle().OnBeforeAttack.Add<&SkillPreprocessUnitAttackStop::Attacks>(*this, skill);
        skill.OwnerCard->OnRemoveFromInPlayAfterOneTime.Once<&SkillPreprocessUnitAttackStop::Left>(*this, skill);
        return {};
    }
    Vfx Attacks(SkillBase& skill, BattleCardBase& attacker, BattleCardBase&, SkillProcessor& queue) {
        // Compares two yes-or-no values. With "me", an attacker of the other side gives false !=
        // true and is ignored; without "me", the same attacker gives false != false and ends the
        // skill.
        if ((&attacker.Self() == &skill.Self()) != _isTargetSelf) return {};
        // Unregisters before stopping, so that nothing started by the stop can reach this handler
        // again.
        Forget(skill);
        return StopSkill(skill, &queue);
    }
    // Only drops the attack listener. The skill isn't stopped here, unlike in Attacks.
    void Left(SkillBase& skill, bool, SkillProcessor*) { Forget(skill); }
    void Forget(SkillBase& skill) {
        skill.GetBattle().OnBeforeAttack.Remove<&SkillPreprocessUnitAttackStop::Attacks>(*this, skill);
    }
};

// ---- the side summons a neutral follower
struct SkillPreprocessSkillStopAndRemoveByWhenSummonOther final : SkillPreprocessMark {
    // Becomes true for "(me_summoned_card_unit_clan=all)". With another value or no such key,
    // Listen registers nothing and the skill isn't ended by summons.
    bool _isActive = false;
    SkillPreprocessSkillStopAndRemoveByWhenSummonOther(SkillBase& skill, const PreprocessDeclaration& d)
        : SkillPreprocessMark(skill, d) {
        for (auto const& [key, value] : KeysAndValues(d.ValueStr))
            if (key == "me_summoned_card_unit_clan") _isActive = value == "all";
    }
    Vfx Start(SkillBase& skill, SkillProcessor&, SkillConditionCheckerOption&) override {
        Listen(skill);
        return {};
    }
    void Clone(SkillPreprocessBase&, SkillBase& skill) override { Listen(skill); }
    // Stays registered across summons, since many of them won't match. Summoned removes the
    // listener itself once one does.
    void Listen(SkillBase& skill) {
        if (_isActive)
            skill.Self().OnAfterSummonCardEvent.Add<&SkillPreprocessSkillStopAndRemoveByWhenSummonOther::Summoned>(
                *this, skill);
    }
    Vfx Summoned(SkillBase& skill, SkillProcessor& queue, const CardList& cards) {
        auto& card = *skill.OwnerCard;
        Sequence all;
        // At least one card of the summoned group must be a neutral follower other than the
        // skill's own card, so the card's own arrival doesn't end its skill.
        if (cards.CountOf([&](const BattleCardBase& c) { return &c != &card && c.Clan() == ClanAll && c.IsUnit(); })) {
            // The listener goes first, then the skill is stopped, then it leaves the card. In the
            // reverse order a skill that is no longer on the card could still be called.
            skill.Self().OnAfterSummonCardEvent.Remove<&SkillPreprocessSkillStopAndRemoveByWhenSummonOther::Summoned>(
                *this, skill);
            all.Add(StopSkill(skill, &queue));
            card.Skills().Remove(skill);
            card.Skills().InitTimingInfo();
        }
        // Runs after a summon without a match as well, so the icons are refreshed each time.
        all.Add(SkillIconInitialize(card));
        return all;
    }
};

// ---- a number of runs. Skills of one card with the same id share the count.
struct SkillPreprocessRemoveAfterAction final : SkillPreprocessMark {
    // Runs that are left. Without a "count" key the skill is removed after one run.
    int Count = 1;
    Vec<Link<SkillBase>> _group;
    // The keys take effect in the order of the text, so "skill_id" must stand before
    // "is_individual". With skill_id=100 and an IndividualId of 7 the id becomes "107", which
    // separates this group from others with the same base id. The value of "is_individual" isn't
    // read.
    SkillPreprocessRemoveAfterAction(SkillBase& skill, const PreprocessDeclaration& d) : SkillPreprocessMark(skill, d) {
        for (auto const& [key, value] : KeysAndValues(d.ValueStr)) {
            if (key == "skill_id") {
                BanId = value;
            } else if (key == "count") {
                Count = NumberOf(skill, value);
            } else if (key == "is_individual") {
                auto const id = ParseInt64(BanId);
                BanId = std::to_string(id.value_or(0) + skill.IndividualId);
            }
        }
    }
    std::optional<int> RemainActionCount() const override { return Count; }
    Vfx Start(SkillBase& skill, SkillProcessor&, SkillConditionCheckerOption&) override {
        Listen(skill, true);
        return {};
    }
    // A copy listens without lowering the counts of its group, because copying isn't a run.
    void Clone(SkillPreprocessBase&, SkillBase& skill) override { Listen(skill, false); }

    // Finds the preprocess of another skill that shares this id. The cast relies on the table
    // below, which builds this struct for the word remove_after_action.
    SkillPreprocessRemoveAfterAction* OfGroup(SkillBase& skill) const {
        for (auto& preprocess : skill.PreprocessList)
            if (preprocess.Word == ContentKeyword::remove_after_action && preprocess.BanId == std::string_view(BanId))
                return &static_cast<SkillPreprocessRemoveAfterAction&>(preprocess);
        return nullptr;
    }
    // Gathers the skills that must go together with this one and waits for the end of the run. The
    // group is rebuilt from nothing, so a second start doesn't list a skill twice.
    void Listen(SkillBase& skill, bool isStarted) {
        auto& card = *skill.OwnerCard;
        _group.Clear();
        // Both forms are searched, so runs before evolution also count for the skills after it,
        // and the other way round.
        SkillCollectionBase* const forms[] = {&card.NormalSkills, &card.EvolveSkills};
        if (!BanId.Empty())
            for (auto* form : forms)
                for (auto& other : *form) {
                    auto* shared = &other == &skill ? nullptr : OfGroup(other);
                    if (!shared) continue;
                    _group.Add(other);
                    // The others pay for this run now, and the skill itself pays in Ended. If A
                    // and B share a count of 2, A's run leaves 1 and 1. B's run then takes A to 0
                    // at its start and B to 0 at its end, and both are dropped.
                    if (isStarted) --shared->Count;
                }
        // Skills with the same BuildInfo join the group without a shared id, at most one from each
        // form, and their own counts aren't touched. PreviousSkillOwner must be set.
        for (auto* form : forms)  // the same skill, taken from another card
            if (auto* twin = form->Find([&](const SkillBase& s) {
                    return &s != &skill && s.BuildInfo.Get() == skill.BuildInfo.Get() &&
                           s.BuildInfo->PreviousSkillOwner;
                }))
                _group.Add(*twin);
        skill.OnSkillEnd.Once<&SkillPreprocessRemoveAfterAction::Ended>(*this, skill);
    }
    // Tries both forms without asking which one holds the skill, so it can't come back when the
    // card changes form.
    static void Drop(SkillBase& skill) {
        for (auto* form : {&skill.OwnerCard->NormalSkills, &skill.OwnerCard->EvolveSkills}) {
            form->Remove(skill);
            form->InitTimingInfo();
        }
    }
    static void DropCopies(BattleCardBase& card, const SkillBase& giver) {
        card.BuffInfoList.RemoveAll([&](const BuffInfo& buff) { return buff.IsCopied && buff.IsBuffGaveSkill(giver); });
    }
    // While runs are left, this only lowers the count and refreshes the icons. At the last run it
    // removes the skill, its group and the buff entries copied from them. Givers are stopped in a
    // real battle but not in a virtual one.
    Vfx Ended(SkillBase& skill, SkillProcessor& queue) {
        auto& card = *skill.OwnerCard;
        if (--Count < 1) {
            bool const isReal = !skill.GetBattle().IsVirtualBattle;
            auto* const creator = skill.GetAttachSkill();
            Drop(skill);
            // The group is first copied into plain pointers, so the loop doesn't walk _group while
            // skills are being dropped.
            std::vector<SkillBase*> group;
            for (auto& other : _group) group.push_back(&other);
            for (auto* other : group) {
                auto* const giver = other->GetAttachSkill();
                Drop(*other);
                if (giver && isReal) StopSkill(*giver, &queue);
                DropCopies(card, *other);
            }
            // The giver is stopped only if no skill left on the card comes from it. If it gave two
            // skills and one is used up, the other keeps it running. The test must follow the
            // drops, or the removed skills would still be found.
            if (creator && isReal && !card.Skills().Any([&](const SkillBase& left) {
                    auto const* giver = left.GetAttachSkill();
                    return giver && giver->IsSameSkill(*creator);
                }))
                StopSkill(*creator, &queue);
            DropCopies(card, skill);
        }
        return SkillIconInitialize(card);
    }
    // Count and id describe the state for the hash; the group isn't part of it.
    void Fields(StateHash& h) const override { h(Count, BanId); }
};
}  // namespace

std::span<const PreprocessRow> EventPreprocesses() {
    using enum ContentKeyword;
    // The three stop rows for damage and reflection use one template and differ only in the card
    // event.
    static constexpr PreprocessRow rows[] = {
        {damage_after_stop, MakePreprocess<SkillPreprocessDamageAfterStop>},
        {damage_give_stop, MakePreprocess<SkillPreprocessDamageGiveStop>},
        {reflection_after_stop, MakePreprocess<SkillPreprocessReflectionAfterStop>},
        {remove_from_inplay_stop, MakePreprocess<SkillPreprocessRemoveFromInPlayStop>},
        {evolution_end_stop, MakePreprocess<SkillPreprocessEvolutionEndStop>},
        {evolution_end_remove, MakePreprocess<SkillPreprocessWhenEvolveEndRemove>},
        {unit_attack_stop, MakePreprocess<SkillPreprocessUnitAttackStop>},
        {skill_stop_and_remove_by_when_summon_other,
         MakePreprocess<SkillPreprocessSkillStopAndRemoveByWhenSummonOther>},
        {remove_after_action, MakePreprocess<SkillPreprocessRemoveAfterAction>},
    };
    return rows;
}
}  // namespace battle

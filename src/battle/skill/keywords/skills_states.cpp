// Changes how cards attack, what they can't do, and their class or tribe. Also ends battles.
#include <algorithm>

#include "battle/moves/card_actions.h"
#include "battle/moves/copying_skills.h"
#include "battle/moves/turn_flow.h"
#include "battle/skill/keywords/skills.h"
#include "battle/skill/run/skill_processor.h"
#include "masterdata/cards/card_base_prm.h"

namespace battle {
namespace {
using enum ContentKeyword;

// Abilities that the screen doesn't show.
template <Ability... A>
struct QuietMarks final : SkillBase {
    // Each target gets a container even though nothing is shown, because Stop finds the marked
    // cards through the containers.
    VfxWithLoading Start(CallParameter& parameter) override {
        for (auto& card : parameter.targetCards) {
            card.OnLoseSkillOneTime.Once<&QuietMarks::Lost>(*this, AddContainer(card));
            (Give(card, A), ...);
        }
        return {};
    }
    // Takes each ability once per container. A card that was targeted twice has two containers, so
    // two grants are matched by two removals.
    VfxWithLoading Stop(SkillProcessor*) override {
        for (auto& container : BuffInfoContainers) (Deprive(*container.TargetCard, A), ...);
        BuffInfoContainers.Clear();
        return {};
    }

private:
    // Only forgets the container. Otherwise a later Stop would take the marks from a card that had
    // already lost its skills.
    void Lost(BuffInfoContainer& container, SkillBase*, SkillProcessor*, BattleCardBase&) { Forget(container); }
};
// Adds neither a container nor a handler, so this type keeps no list of the cards it has marked.
struct Skill_life_zero_activate_zade_skill final : SkillBase {
    VfxWithLoading Start(CallParameter& parameter) override {
        for (auto& card : parameter.targetCards) Give(card, Ability::LifeZeroActivateZadeSkill);
        return {};
    }
};

// ---- leaders
struct Skill_force_berserk final : SkillGrantOf<Ability::ForceBerserk> {
    // Writes one entry per card, where other grants log the whole list at once.
    void WriteLog(IBattleLog& log, const CardList& targets) const override {
        for (auto& card : targets) log.AddLogSkillForceBerserk(card, *this);
    }
};

// ---- attacks
struct AttackRule : SkillGrant {  // how often a card can attack, and which targets
    // Takes the rule back container by container and then reports all the cards in a single
    // update.
    VfxWithLoading Stop(SkillProcessor* queue) override {
        Parallel all = SkillBase::Stop(queue).main;
        CardList cards;
        // Always works on the first container, because Forget shortens the list and would upset a
        // normal loop over it. The loop ends only because each pass forgets one, and the container
        // must be read before that.
        while (!BuffInfoContainers.Empty()) {
            auto& container = BuffInfoContainers[0];
            cards.Add(*container.TargetCard);
            all.Add(Take(container));
            Forget(container);
        }
        GetBattle().context->events.operate.OnUpdateSkillEffect(*OwnerCard, cards, {.updateAttackEffect = true});
        return Vfx(std::move(all));
    }
    void SetOnLoseEvent(BattleCardBase& target, BuffInfoContainer& container) override {
        target.OnLoseSkillOneTime.Once<&AttackRule::LostRule>(*this, container);
    }

protected:
    // Undoes what one container of this skill stands for. It is used when the skill stops.
    virtual Vfx Take(BuffInfoContainer&) = 0;
    virtual Vfx TakeAll(BattleCardBase&) = 0;  // from all skills

private:
    // No single ability stands for these rules. That works because the derived types have their
    // own Start and the Stop above goes straight to SkillBase, so SkillGrant's versions don't run.
    Ability Gives() const override { return Ability::Count; }
    // A card that loses its skills loses such rules from every source, so the container is dropped
    // and TakeAll is used instead of Take.
    Vfx LostRule(BuffInfoContainer& container, SkillBase*, SkillProcessor*, BattleCardBase& card) {
        Forget(container);
        return TakeAll(card);
    }
};
// Has three modes: a fixed number of attacks, extra attacks, or a recovery of the attacks already
// used.
struct Skill_attack_count final : AttackRule {
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const options = OptionValue();
        // The word "recovery" stands in the option that otherwise holds a number, so it is checked
        // before parsing and leaves the fixed number at -1, meaning none.
        bool const isRecovery = options.GetString(attack_count) == "recovery";
        int const fixed = isRecovery ? -1 : options.GetInt(attack_count, -1),
                  more = options.GetInt(add_attack_count, -1);
        GetBattle().context->events.player.OnChangeMaxAttackableCount(Self(), *OwnerCard, parameter.targetCards, fixed);
        // Extra attacks win over a fixed number. With add_attack_count 1 and attack_count 3,
        // count_ is 1 and is given as an addition.
        count_ = more != -1 ? more : fixed;
        Sequence all;
        for (auto& card : parameter.targetCards) {
            if (count_ != -1) {
                auto& container = AddBuffInfo(card);
                // Stores the change and not the new total: a fixed 3 on a card with a maximum of 1
                // stores 2. It must be worked out before GiveAttackCount, which changes that
                // maximum.
                container.IntValue = more != -1 ? count_ : count_ - card.MaxAttackableCount();
                all.Add(GiveAttackCount(card, *this, count_, more == -1));
                SetOnLoseEvent(card, container);
            }
            // Comes after the new count, so that a run with both options recovers under the raised
            // maximum.
            if (isRecovery) all.Add(RecoveryAttackCount(card));
        }
        all.Add(CreateSkillEffect(parameter.targetCards));
        if (auto* log = Log()) {
            // With both options in one run, only the recovery is logged.
            if (isRecovery)
                log->AddLogSkillAttackCountRecovery(parameter.targetCards, *this);
            else
                log->AddLogSkillGain(parameter.targetCards, *this, SkillGainType::AttackCount, count_);
        }
        auto& operate = GetBattle().context->events.operate;
        operate.OnUpdateSkillEffect(*OwnerCard, parameter.targetCards, {.updateAttackEffect = true});
        operate.OnShowSkillEffect(*OwnerCard, parameter.targetCards);
        return all;
    }

private:
    // The skill itself is passed to name what to remove. The container's IntValue isn't used for
    // it.
    Vfx Take(BuffInfoContainer& container) override { return DepriveAttackCount(*container.TargetCard, *this); }
    // Nothing is shown for this loss, so the comma expression makes the call and returns an empty
    // visual.
    Vfx TakeAll(BattleCardBase& card) override { return ForceDepriveAttackCount(card), Vfx(); }
    int count_ = -1;
};
struct Skill_attack_by_life final : SkillGrant {  // as attacker, as target, or both
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const word = OptionValue().GetString(type);
        // "attack" and "be_attacked" give one ability each. Any other word, or none, gives both:
        // AttackByLifeTypeAttack through first_ and AttackByLifeTypeBeAttacked through Given.
        isOther_ = word != "attack" && word != "be_attacked";
        first_ = word == "be_attacked" ? Ability::AttackByLifeTypeBeAttacked : Ability::AttackByLifeTypeAttack;
        // Both fields must be set by now, as Gives and Given read them during the grant.
        return SkillGrant::Start(parameter);
    }
    VfxWithLoading Stop(SkillProcessor* queue) override {
        // The second ability isn't known to SkillGrant, so it is taken here, while the containers
        // still name the targets.
        if (isOther_)
            for (auto& container : BuffInfoContainers)
                Deprive(*container.TargetCard, Ability::AttackByLifeTypeBeAttacked);
        return SkillGrant::Stop(queue);
    }
    void SetOnLoseEvent(BattleCardBase& target, BuffInfoContainer& container) override {
        target.OnLoseSkillOneTime.Once<&Skill_attack_by_life::LostBoth>(*this, container);
    }

private:
    Ability Gives() const override { return first_; }
    // Called for each card by the grant, which itself handles only the ability from Gives.
    void Given(BattleCardBase& card, BuffInfoContainer&, SkillProcessor&) override {
        if (isOther_) Give(card, Ability::AttackByLifeTypeBeAttacked);
    }
    // Mirrors Stop for a single card: first the second ability, then the normal loss for first_
    // and the container.
    Vfx LostBoth(BuffInfoContainer& container, SkillBase* by, SkillProcessor* queue, BattleCardBase& card) {
        if (isOther_) ForceDeprive(card, Ability::AttackByLifeTypeBeAttacked);
        return Lost(container, by, queue, card);
    }
    Ability first_ = Ability::AttackByLifeTypeAttack;
    bool isOther_ = true;
};
struct Skill_reflection final : SkillGrant {
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const to = OptionValue().GetString(target);
        // Without a target word there is nowhere to reflect to, so no ability is granted and no
        // visual returned.
        if (to.empty()) return NotifyOfLook(parameter.targetCards), VfxWithLoading();
        // Any word other than "damage_owner" reflects to the class.
        isToOwner_ = to == "damage_owner";
        return SkillGrant::Start(parameter);
    }

private:
    Ability Gives() const override { return isToOwner_ ? Ability::ReflectionDamageOwner : Ability::ReflectionClass; }
    Ability Loses() const override { return Ability::ReflectionClass; }  // takes both kinds
    GrantInfo* CreateGrantInfo(BattleCardBase&) override {
        auto& info = GetBattle().Make<ReflectionInfo>();
        info.Target = isToOwner_ ? ReflectionInfo::TargetType::DAMAGE_OWNER : ReflectionInfo::TargetType::CLASS;
        // Type is set only for "skill". For other words the record keeps its default.
        if (OptionValue().GetString(type) == "skill") info.Type = ReflectionInfo::DamageType::SKILL;
        return &info;
    }
    bool isToOwner_ = false;
};

// ---- bans
struct Skill_cant_attack final : AttackRule {
    VfxWithLoading Start(CallParameter& parameter) override {
        struct Row {
            std::string_view word;
            int flags;
            CantAttackType logged;
        };
        // The flags are bits: "all" is 3, which is 1 for class plus 2 for unit. The value 8 is a
        // separate bit, so it can be given and taken without touching the others.
        static constexpr Row rows[] = {{"class", 1, CantAttackType::Class},
                                       {"unit", 2, CantAttackType::Unit},
                                       {"all", 3, CantAttackType::All},
                                       {"unit_not_has_guard", 8, CantAttackType::NotHasGuard}};
        auto const word = OptionValue().GetString(cant_attack);
        auto const* row = std::ranges::find(rows, word, &Row::word);
        // For an unknown word the search ends past the table, where row must not be read. Flags is
        // then 0, and as no row has 0, a nonzero value also proves below that row is valid. A new
        // row must keep to this.
        int const flags = row == std::end(rows) ? 0 : row->flags;
        Parallel given;
        for (auto& card : parameter.targetCards) {
            given.Add(GiveCantAttack(card, flags));
            auto& container = AddBuffInfo(card);
            // Take hands these same bits back to DepriveCantAttack, so the ban is undone exactly
            // as it was given.
            container.IntValue = flags;
            SetOnLoseEvent(card, container);
        }
        // An empty target list writes no entry, but the events below are still raised.
        if (auto* log = Log(); log && !parameter.targetCards.Empty())
            log->AddLogSkillCantAttack(parameter.targetCards, *this, flags ? row->logged : CantAttackType::Null);
        Sequence all = CreateSkillEffect(parameter.targetCards);
        all.Add(std::move(given));
        auto& operate = GetBattle().context->events.operate;
        operate.OnShowSkillEffect(*OwnerCard, parameter.targetCards);
        operate.OnUpdateSkillEffect(*OwnerCard, parameter.targetCards,
                                    {.updateAttackEffect = true, .isCantAttackSkill = true});
        return all;
    }

private:
    Vfx Take(BuffInfoContainer& container) override {
        // Takes only the bits that this container stored, unlike TakeAll, which passes no bits at
        // all.
        return DepriveCantAttack(*container.TargetCard, container.IntValue);
    }
    Vfx TakeAll(BattleCardBase& card) override { return ForceDepriveCantAttack(card); }
};
struct Skill_cant_evolution final : SkillGrantOf<Ability::CantEvolution> {
    GrantInfo* CreateGrantInfo(BattleCardBase&) override {
        auto const word = OptionValue().GetString(type);
        auto& info = GetBattle().Make<CantEvolutionInfo>();
        // "ep_use" becomes 1 and "skill" becomes 2. Any other word, or none, becomes 0.
        info.Type = word == "ep_use" ? 1 : word == "skill" ? 2 : 0;
        return &info;
    }
};
struct LeaderBan : SkillGrant {  // stored on the card's own leader, while the leader is alive
    // Once the own leader is dead, the ban is no longer logged.
    bool IsBattleLog() const override { return SkillBase::IsBattleLog() && !Self().Class().IsDead(); }
    VfxWithLoading Start(CallParameter& parameter) override {
        auto shown = SkillGrant::Start(parameter);
        // A ban matters even if no card was targeted, so it is logged here too. WriteLog can take
        // an empty list because it ignores its targets.
        if (parameter.targetCards.Empty())
            if (auto* log = Log()) WriteLog(*log, {});
        return shown;
    }
    // The entry names the leader and not the targets, and its kind comes from the skill's table
    // row. A new ban built on this type therefore needs a gain in its row.
    void WriteLog(IBattleLog& log, const CardList&) const override {
        log.AddLogSkillGain({&Self().Class()}, *this, Traits().gain, 0);
    }
};
struct Skill_cant_play final : LeaderBan {
    Ability Gives() const override { return Ability::CantPlay; }
    // Each target gets its own record, since OwnerCard differs. Read fills in the rest from this
    // skill.
    GrantInfo* CreateGrantInfo(BattleCardBase& target) override {
        auto& info = GetBattle().Make<CantPlayCardFilterInfo>();
        info.OwnerCard = target;
        info.Read(*this);
        return &info;
    }
};
struct Skill_cant_summon final : LeaderBan {
    Ability Gives() const override { return Ability::CantSummon; }
    GrantInfo* CreateGrantInfo(BattleCardBase&) override {
        // Once set, the flag stays set for later targets and runs of this skill, since nothing
        // here clears it.
        isDeckSelf_ |= OptionValue().GetString(cant_summon) == "deck_self";
        auto& info = GetBattle().Make<CantSummonInfo>();
        info.DeckSelf = isDeckSelf_;
        return &info;
    }
    bool isDeckSelf_ = false;
};
// Covers units, fields or both, and has hand costs worked out again whenever the ban comes or
// goes.
struct Skill_cant_activate_fanfare final : SkillGrant {
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const word = OptionValue().GetString(type, "all");
        // Only "unit" and "field" restrict the ban to one kind. For "all" or another word, first_
        // is the unit ability and Given adds the field ability.
        isBoth_ = word != "unit" && word != "field";
        first_ = word == "field" ? Ability::CantActivateFanfareField : Ability::CantActivateFanfareUnit;
        Sequence all = SkillGrant::Start(parameter).main;
        // Both hands are updated after the grant, so that the new costs take the ban into account.
        for (auto* side : {&Self(), &Opponent()}) all.Add(UpdateHandCardsCost(*side));
        GetBattle().context->events.operate.OnGiveCantActivateFanfare(*OwnerCard, parameter.targetCards);
        return all;
    }
    VfxWithLoading Stop(SkillProcessor* queue) override {
        CardList cards;
        // The cards are noted and the field ability is taken before SkillGrant::Stop, while the
        // containers can still be read.
        for (auto& container : BuffInfoContainers) {
            cards.Add(*container.TargetCard);
            if (isBoth_) Deprive(*container.TargetCard, Ability::CantActivateFanfareField);
        }
        Parallel all = SkillGrant::Stop(queue).main;
        // Must follow the removal above, or the costs would be worked out with the ban still in
        // place.
        for (auto* side : {&Self(), &Opponent()}) all.Add(UpdateHandCardsCost(*side));
        GetBattle().context->events.operate.OnDepriveCantActivateFanfare(*OwnerCard, cards);
        return Vfx(std::move(all));
    }
    void SetOnLoseEvent(BattleCardBase& target, BuffInfoContainer& container) override {
        target.OnLoseSkillOneTime.Once<&Skill_cant_activate_fanfare::LostBoth>(*this, container);
    }

private:
    Ability Gives() const override { return first_; }
    void Given(BattleCardBase& card, BuffInfoContainer&, SkillProcessor&) override {
        if (isBoth_) Give(card, Ability::CantActivateFanfareField);
    }
    // Removes the field ability by hand, because Lost knows only the one that Gives returns.
    Vfx LostBoth(BuffInfoContainer& container, SkillBase* by, SkillProcessor* queue, BattleCardBase& card) {
        if (isBoth_) ForceDeprive(card, Ability::CantActivateFanfareField);
        return Lost(container, by, queue, card);
    }
    Ability first_ = Ability::CantActivateFanfareUnit;
    bool isBoth_ = true;
};

// ---- class, tribe, and losing skills
struct Skill_change_affiliation final : SkillBase {
    // True only if some target filter names the deck and the own deck is empty.
    bool IsTargetIndicate() const override {
        return AnyTargetFilter(Declaration(), [](auto& filter) { return filter.Is(deck); }) &&
               Self().DeckCardList.Empty();
    }
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const options = OptionValue();
        int const newClan = int(quivel::CardBasePrm::GetClanType(options.GetString(clan)));
        auto tribes = options.GetString(tribe);
        // The mark becomes part of the text, so the container needs only one string to remember
        // both the tribes and whether they were added. A tribe text "x" of type "add" is stored as
        // "+x".
        if (!tribes.empty() && options.GetString(type) == "add") tribes = Added + tribes;
        // Null when no tribe is named, so that a change of clan alone leaves the tribes out.
        auto const* info = TribesOf(tribes);
        std::vector<int> named;
        if (info)
            for (int const one : info->TribeTypeList) named.push_back(one);
        Parallel given;
        for (auto& card : parameter.targetCards) {
            given.Add(GiveChangeAffiliation(card, newClan, info));
            auto& container = AddBuffInfo(card);
            // The clan and the tribe text are what Stop needs to undo the change later.
            container.IntValue = newClan;
            container.StringValue = tribes;
            card.OnLoseSkillOneTime.Once<&Skill_change_affiliation::LostWithSkills>(*this, container);
        }
        auto& context = *GetBattle().context;
        // Three audiences get different lists. The effect covers the player's cards anywhere and
        // any card in play. The log covers cards in play, plus hand cards that the viewer may see.
        // The event at the end gets all targets. A player's card in the deck thus has an effect
        // but no log entry.
        CardList seen = parameter.targetCards, logged = seen;
        seen.Keep([](const BattleCardBase& card) { return card.IsPlayer() || card.IsInplay(); });
        logged.Keep([&](const BattleCardBase& card) {
            return card.IsInplay() || (card.IsInHand() && (card.IsPlayer() || context.IsAdminWatch()));
        });
        if (auto* log = Log(); log && !GetBattle().IsForecast) {
            // Clan and tribes are logged separately, so one run can write two entries, one or
            // none.
            if (newClan != int(quivel::ClanType::NONE)) log->AddLogSkillChangeClan(logged, newClan, *this);
            if (!named.empty()) log->AddLogSkillChangeTribe(logged, named, *this);
        }
        Sequence all = CreateSkillEffect(seen);
        all.Add(std::move(given));
        context.events.operate.OnChangeAffiliation(*OwnerCard, parameter.targetCards, newClan, named);
        return all;
    }
    VfxWithLoading Stop(SkillProcessor* queue) override {
        Parallel all = SkillBase::Stop(queue).main;
        while (!BuffInfoContainers.Empty()) {
            auto& container = BuffInfoContainers[0];
            // The tribe record is built again from the stored text, so it equals the one given in
            // content but is a new object.
            all.Add(
                DepriveChangeAffiliation(*container.TargetCard, container.IntValue, TribesOf(container.StringValue)));
            // Comes last, because the call above still reads the container's card, number and
            // text.
            Forget(container);
        }
        return Vfx(std::move(all));
    }

private:
    static constexpr char Added = '+';  // before tribes that are added to the card's own
    // A leading mark sets IsAdd, and empty text gives null, meaning no change of tribe. Start and
    // Stop both use this, so that they read the text in the same way.
    const TribeInfo* TribesOf(std::string_view names) const {
        if (names.empty()) return nullptr;
        auto& info = GetBattle().Make<TribeInfo>();
        info.IsAdd = names[0] == Added;
        for (auto const one : quivel::CardBasePrm::CreateTribeTypeList(names, false, false))
            info.TribeTypeList.Add(int(one));
        return &info;
    }
    Vfx LostWithSkills(BuffInfoContainer& container, SkillBase*, SkillProcessor*, BattleCardBase& card) {
        // Raised before the container is forgotten and the change is removed, so that listeners
        // still find both in place.
        GetBattle().context->events.skill.OnAffiliationLost(*this, card);
        Forget(container);
        ForceDepriveChangeAffiliation(card);
        return {};
    }
};
struct Skill_lose final : SkillBase {  // loses all skills, or only guard, for good
    VfxWithLoading Start(CallParameter& parameter) override {
        bool const isGuardOnly = OptionValue().GetString(ability) == "guard";
        // Tells whether this skill is one of its owner's evolved skills. The buff record keeps the
        // answer.
        bool const isOfEvolution = OwnerCard->EvolveSkills.Has(*this);
        Parallel lost;
        for (auto& card : parameter.targetCards) {
            if (isGuardOnly) {
                // An unevolved card would get its guard back from its evolved skill list, so the
                // matching entry is removed there as well.
                if (!card.IsEvolution) ForgetOwnGuard(card.FinalCard());
                lost.Add(ForceDeprive(card, Ability::Guard));
            } else {
                lost.Add(LoseSkill(card, this, nullptr));
            }
            // The container and its handler are added after the loss. Bound earlier, the handler
            // could be used up by the very loss that this run causes.
            auto& container = AddBuffInfo(card);
            if (container.Buff && !isGuardOnly) container.Buff->IsEvolutionSkill = isOfEvolution;
            card.OnLoseSkillOneTime.Once<&Skill_lose::LostOtherwise>(*this, container);
        }
        if (auto* log = Log()) log->AddLogLose(parameter.targetCards, *this);
        Sequence all(std::move(lost));
        all.Add(CreateSkillEffect(parameter.targetCards));
        auto& operate = GetBattle().context->events.operate;
        operate.OnUpdateSkillEffect(*OwnerCard, parameter.targetCards, {});
        (isGuardOnly ? operate.OnShowSkillEffect : operate.OnLoseSkill)(*OwnerCard, parameter.targetCards);
        return all;
    }
    // Only clears the records and updates the view. No skill is given back, as the loss is for
    // good.
    VfxWithLoading Stop(SkillProcessor* queue) override {
        auto all = SkillBase::Stop(queue);
        CardList cards;
        while (!BuffInfoContainers.Empty()) {
            // The card must be read before Forget drops its container.
            cards.Add(*BuffInfoContainers[0].TargetCard);
            Forget(BuffInfoContainers[0]);
        }
        GetBattle().context->events.operate.OnUpdateSkillEffect(*OwnerCard, cards, {});
        return all;
    }

private:
    static void ForgetOwnGuard(BattleCardBase& card) {  // so that evolving doesn't bring it back
        // Only the first guard that the card gives to itself is looked up. Guards aimed at other
        // cards are passed over.
        for (auto& skill : card.NormalSkills) {
            if (!IsKind(skill, SkillKeyword::guard) || !skill.Declaration().ApplyFilterCollection.TargetFilter.Is(self))
                continue;
            // Returning with the removal matters, since the list being walked has just changed.
            for (auto& evolved : card.EvolveSkills)
                if (evolved.IsSameSkill(skill)) return card.EvolveSkills.Remove(evolved);
            return;
        }
    }
    // If another lose skill causes the loss, the record of this one stays. Any other cause, or an
    // unknown one, drops it.
    Vfx LostOtherwise(BuffInfoContainer& container, SkillBase* by, SkillProcessor*, BattleCardBase&) {
        if (!by || !IsKind(*by, SkillKeyword::lose)) Forget(container);
        return {};
    }
};

// ---- turns and the end of a battle
struct Skill_extra_turn final : SkillBase {
    VfxWithLoading Start(CallParameter& parameter) override {
        // A forecast must not change the real number of turns, so it stops before anything is
        // counted.
        if (GetBattle().IsForecast) return {};
        int const turns = OptionValue().GetInt(add, 0);
        // Limits each addition to 0 to 10: 12 adds 10 and -1 adds 0. The limit holds per target
        // and not for the total, so two targets on one side with 3 turns each add 6.
        for (auto& card : parameter.targetCards) card.Self().extraTurnCount += std::clamp(turns, 0, 10);
        Vfx shown = CreateSkillEffect(parameter.targetCards);
        GetBattle().context->events.operate.OnShowSkillEffect(*OwnerCard, parameter.targetCards);
        return shown;
    }
};
template <bool Wins>
struct SpecialEnd final : SkillBase {
    VfxWithLoading Start(CallParameter& parameter) override {
        // A forecast must not end the battle, so nothing is flagged or played.
        if (GetBattle().IsForecast) return {};
        auto& context = *GetBattle().context;
        CardList losers;
        Sequence ends;
        for (auto& card : parameter.targetCards) {
            // The target's own side wins for special_win, and the other side wins for
            // special_lose. Everything below is written in terms of the winner, so both skills
            // share it.
            auto& winner = Wins ? card.Self() : card.Opponent();
            // The losing leader is flagged as destroyed by a skill before the win is played.
            winner.Opponent().Class().FlagCardAsDestroyedBySkill();
            losers.Add(winner.Opponent().Class());
            ends.Add(context.PlaySpecialWin(winner));
        }
        // The losers' effect and the special ending play together. The wins follow after both.
        Parallel together = CreateSkillEffect(losers);
        together.Add(context.VfxCreator(*OwnerCard).CreateSpecialEnd(*this));
        Sequence all = Vfx(std::move(together));
        all.Add(std::move(ends));
        (Wins ? context.events.operate.OnSpecialWin : context.events.operate.OnSpecialLose)(*OwnerCard);
        return all;
    }
};
struct Skill_shortage_deck_win final : SkillGrantOf<Ability::ShortageDeckWin> {  // until the card loses its skills
    VfxWithLoading Start(CallParameter& parameter) override {
        // Called for the grant alone. Its visuals are dropped, as the ones below take their place.
        SkillGrant::Start(parameter);
        Sequence all = CreateSkillEffect(parameter.targetCards, {.isTargetPosition = true});
        all.Add(GetBattle().context->VfxCreator(Self()).CreateDeckEndCard(Self()));
        GetBattle().context->events.operate.OnAttachShortageDeckWin(*OwnerCard);
        return all;
    }
    // Goes past SkillGrant::Stop on purpose, so that a stop of the skill doesn't take the ability
    // away.
    VfxWithLoading Stop(SkillProcessor* queue) override { return SkillBase::Stop(queue); }
    void WriteLog(IBattleLog& log, const CardList& targets) const override {
        log.AddLogSkillShortageDeckWin(targets, *this);
    }
};
}  // namespace

std::span<const SkillRow> StateSkills() {
    // Shared by the three forced states, which are always listed but not shown on their targets.
    constexpr SkillTraits quiet{.isAlwaysListed = true, .isShownOnTargets = false, .changesLook = false};
    // Keywords that need nothing beyond one ability use SkillGrantOf or QuietMarks directly, so a
    // new one of that kind needs only a row here. The rows are static because the returned span
    // points at them.
    static constexpr SkillRow rows[] = {
        {SkillKeyword::force_berserk, MakeSkill<Skill_force_berserk>, quiet},
        {SkillKeyword::force_avarice, MakeSkill<SkillGrantOf<Ability::ForceAvarice>>, quiet},
        {SkillKeyword::force_wrath, MakeSkill<SkillGrantOf<Ability::ForceWrath>>, quiet},
        {SkillKeyword::force_skill_target,
         MakeSkill<SkillGrantOf<Ability::ForceSkillTarget>>,
         {.gain = SkillGainType::ForceSkillTarget, .isShownOnTargets = false, .changesLook = false}},
        {SkillKeyword::attract_skill_target,
         MakeSkill<SkillGrantOf<Ability::AttractSkillTarget>>,
         {.gain = SkillGainType::AttractSkillTarget, .isShownOnTargets = false, .changesLook = false}},
        {SkillKeyword::attack_count, MakeSkill<Skill_attack_count>},
        {SkillKeyword::attack_by_life,
         MakeSkill<Skill_attack_by_life>,
         {.gain = SkillGainType::AttackByLife, .hasIcon = true}},
        {SkillKeyword::reflection, MakeSkill<Skill_reflection>, {.isShownOnTargets = false}},
        {SkillKeyword::remove_by_banish, MakeSkill<QuietMarks<Ability::ReturnByBanish, Ability::DestroyByBanish>>},
        {SkillKeyword::remove_by_destroy,
         MakeSkill<SkillGrantOf<Ability::BanishByDestroy>>,
         {.gain = SkillGainType::RemoveByDestroy, .changesLook = false}},
        {SkillKeyword::random_attack, MakeSkill<QuietMarks<Ability::RandomAttack>>},
        {SkillKeyword::life_zero_activate_zade_skill, MakeSkill<Skill_life_zero_activate_zade_skill>},
        {SkillKeyword::cant_attack, MakeSkill<Skill_cant_attack>},
        {SkillKeyword::cant_evolution,
         MakeSkill<Skill_cant_evolution>,
         // Known behaviour: the log treats this like Ward.
         {.gain = SkillGainType::Guard, .isShownOnTargets = false, .changesLook = false}},
        {SkillKeyword::cant_play,
         MakeSkill<Skill_cant_play>,
         {.isTargetIndicate = false, .gain = SkillGainType::CantPlayUnit, .changesLook = false}},
        {SkillKeyword::cant_summon,
         MakeSkill<Skill_cant_summon>,
         {.isTargetIndicate = false,
          .gain = SkillGainType::CantSummon,
          .isShownOnTargets = false,
          .changesLook = false}},
        {SkillKeyword::cant_activate_fanfare,
         MakeSkill<Skill_cant_activate_fanfare>,
         {.gain = SkillGainType::CantActivateFanfare, .isShownOnTargets = false}},
        {SkillKeyword::change_affiliation, MakeSkill<Skill_change_affiliation>, {.isReportedLater = true}},
        {SkillKeyword::lose, MakeSkill<Skill_lose>},
        {SkillKeyword::extra_turn, MakeSkill<Skill_extra_turn>},
        {SkillKeyword::special_win, MakeSkill<SpecialEnd<true>>},
        {SkillKeyword::special_lose, MakeSkill<SpecialEnd<false>>},
        {SkillKeyword::shortage_deck_win,
         MakeSkill<Skill_shortage_deck_win>,
         {.hasOwnEffect = false, .isShownOnTargets = false, .changesLook = false}},
    };
    return rows;
}
}  // namespace battle

// Skills that give, call or repeat other skills, and skills that only mark a card.
#include <algorithm>

#include "battle/skill/keywords/attach_skill.h"
#include "battle/skill/keywords/skills.h"
#include "battle/skill/run/skill_processor.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
namespace {
using enum ContentKeyword;

// ---- attach_skill: gives a skill to each target, until it stops or the target loses its skills
struct Skill_attach_skill final : SkillBase {
    // Builds the description of the inner skill once, so GiveSkill can reuse it for each target.
    // If the declaration carries no inner skill, _info stays null, and Start then gives nothing
    // but still shows its effect.
    void Created() override {
        if (auto const& attached = Declaration().Attached)
            _info = GetBattle().Make<SkillBuildInfo>(attached->Declaration, nullptr, &attached->Presentation);
    }
    // Filters the targets, announces the gift, gives the skill card by card, and then builds the
    // effects. `targets` decides who gets the skill, while `seen` only decides what is announced
    // and animated.
    VfxWithLoading Start(CallParameter& parameter) override {
        CardList targets = parameter.targetCards;
        // Cards that have left the deck, hand and board since they were targeted get nothing. The
        // ban is checked here for the whole list, before the first skill is given.
        targets.Keep([&](const BattleCardBase& card) {
            return (card.IsInDeck() || card.IsInHand() || card.IsInplay()) && !IsBanned(card);
        });
        auto& context = *GetBattle().context;
        // What this client may show: cards in the opponent's hand or deck are dropped, unless an
        // admin is watching. They still get the skill, because the loop below runs over `targets`.
        CardList seen = targets;
        if (!context.IsAdminWatch())
            seen.Keep([](const BattleCardBase& card) { return card.IsPlayer() || card.IsInplay(); });
        if (_info) context.events.operate.OnAttachSkill(*OwnerCard, seen, *_info);
        auto const banNum = OptionValue().GetLong(duplicate_ban_id, 0);
        // Collected apart from each other, because the sequence below plays the effects of the
        // given skills first and redraws the icons after them.
        Parallel given, icons;
        SkillBase* last = nullptr;
        auto* const log = Log();
        for (auto& card : targets)
            if (auto* skill = _info ? GiveSkill(card, banNum) : nullptr) {
                last = skill;
                if (log && (card.IsPlayer() || card.IsInplay()))
                    log->AddLogSkillAttachSkill(card, *skill, *this, false);
                given.Add(CheckResidentAndImmediateAttachSkillCondition(parameter.skillProcessor, targets));
                if (!card.IsInHand()) icons.Add(context.View(card).InitializeBattleCardIcon(card));
            }
        // Only a gift that succeeded sets the turn, so a Start in which no card accepted the skill
        // leaves the old value.
        if (last) AttachedTurn = Self().Turn;
        if (log && last) LogHiddenTargets(*log, targets, *last);
        if (targets.Empty()) return {};
        Sequence all = CreateSkillEffect(seen, {.isFollowInHand = IsShownInHand(), .addToLastOperation = true});
        all.Add(std::move(given));
        all.Add(std::move(icons));
        context.events.operate.OnUpdateSkillEffect(*OwnerCard, seen, {});
        return all;
    }
    // Takes the skill back from the cards that still have it. When the stop comes from the end of
    // an evolution, the given skills stay where they are, and only the reserved lines and the
    // usual end of the skill are handled. TakeBack both fills `all` and returns the cards for the
    // event.
    VfxWithLoading Stop(SkillProcessor* queue) override {
        Parallel all = SkillBase::Stop(queue).main;
        if (!IsEvolutionEndStop) GetBattle().context->events.operate.OnUpdateSkillEffect(*OwnerCard, TakeBack(all), {});
        DropReserved();
        StopEnd(queue);
        return Vfx(std::move(all));
    }
    // Takes the skills back as Stop does, but sends no event and runs neither the base class's
    // Stop nor StopEnd.
    VfxWithLoading RemoveAfter() override {
        Parallel all;
        TakeBack(all);
        DropReserved();
        return Vfx(std::move(all));
    }
    // Ends the gift for one card only. The other containers and the reserved lines stay, and a
    // card without a container gives an empty effect.
    Vfx StopSpecificCard(BattleCardBase& card) override {
        auto* container = GetBuffInfo(card);
        return container ? TakeBack(*container) : Vfx();
    }
    // Public, because CreateAndAttachSkill also needs it after adding a container by itself. The
    // listener keeps a reference to the container, which must therefore be the one that belongs to
    // this target.
    void SetOnLoseEvent(BattleCardBase& target, BuffInfoContainer& container) override {
        target.OnLoseSkillOneTime.Once<&Skill_attach_skill::Lost>(*this, container);
    }
    // The reserved lines are state that changes during the battle, so they belong in the hash.
    // _info is left out, as it is made once from the declaration.
    void Fields(StateHash& h) const override {
        SkillBase::Fields(h);
        h(_reserved);
    }
    // Gives the skill to one card and records it in a container, which TakeBack later needs to
    // undo the gift. Returns null, with nothing recorded, if the ban number is already on the card
    // or AttachSkill gives no skill.
    SkillBase* GiveSkill(BattleCardBase& card, std::int64_t banNum) {
        auto const& given = card.SkillApplyInformation.Memory().AttachedSkillsInfo;
        // Zero means no limit. With number 7, a card that already holds an attached skill with
        // number 7 is refused, whichever card gave that one.
        if (banNum)
            for (auto& other : given)
                if (other.DuplicateBanNum == banNum) return nullptr;
        AttachedSkill from{nullptr, *this, OwnerCard->CardId()};
        from.DuplicateBanNum = banNum;
        auto* skill = AttachSkill(card, *_info, from, GetOption(is_evolve) == "true");
        if (!skill) return nullptr;
        LinkEnd(*skill);
        auto& container = AddBuffInfo(card);
        // TakeBack removes the skill that is stored here. Without this link the container would be
        // forgotten while the given skill stayed on the card.
        container.AttachSkill = *skill;
        container.DuplicateBanNum = banNum;
        container.IntValue = OwnerCard->Skills().IndexOf(*this);
        SetOnLoseEvent(card, container);
        // These lines are kept in _reserved and not in the container, so DropReserved has to
        // remove them separately when the gift ends.
        if (HasIndividualId() && (card.IsPlayer() || GetBattle().context->IsAdminWatch()))
            if (auto* line = skill->AddIndividualIdSkillBuffLog(card)) _reserved.Add(*line);
        return skill;
    }

    // If the given skill has its own end, that end also applies here.
    void LinkEnd(SkillBase& attached) {
        // When the time of one given skill runs out, PeriodEnds stops this giver as a whole, so
        // the other cards that got the skill from it lose it as well.
        if (attached.Declaration().FindPreprocess(inplay_period_of_time))
            attached.OnSkillStopStart.Add<&Skill_attach_skill::PeriodEnds>(*this);
        else if (attached.Declaration().FindPreprocess(remove_after_action))
            attached.MakesFoil = attached.IsMakeFoil();  // stored, because the giver may be gone later
    }

private:
    // The listener returns a plain Vfx, so only the main part of Stop's result is passed on.
    Vfx PeriodEnds(SkillProcessor* queue) { return Stop(queue).main; }

    // "duplicate_ban=5": a card can have one such skill. "self_skill:5": one from each giving card.
    bool IsBanned(const BattleCardBase& card) const {
        // Tells whether the card already has a skill from an attach_skill with the same ban
        // number. Taking the last piece after ':' makes "5" and "self_skill:5" both yield "5", so
        // the two forms can be compared. The number is compared as text.
        auto const ban = GetOption(duplicate_ban);
        if (ban.empty()) return false;
        auto const number = Split(ban, ':').back();
        return card.Skills().Any([&](const SkillBase& skill) {
            auto const* giver = skill.IsAttachedSkill ? skill.GetAttachSkill() : nullptr;
            // Attached skills that came from another kind of giver don't count. With the
            // "self_skill:" form, a match also needs the same giving card, so two different cards
            // can each give their skill once.
            return giver && IsKind(*giver, SkillKeyword::attach_skill) &&
                   Split(giver->GetOption(duplicate_ban), ':').back() == number &&
                   (!ban.starts_with("self_skill:") || giver->OwnerCard.Get() == OwnerCard.Get());
        });
    }
    // Runs lasting skills as if the targets had just entered the board.
    Vfx CheckResidentAndImmediateAttachSkillCondition(SkillProcessor& queue, const CardList& targets) {
        // Works in two passes over both sides: the first handles the immediate skills and collects
        // their effects, the second registers the others in the queue. The passes must stay apart,
        // so that no skill of the second kind is registered before the immediate ones of both
        // sides are done.
        Parallel all;
        // Picks the targets of one side that are on the board. It is evaluated again in the second
        // pass, so a card that left the board during the first one is not registered.
        auto const ofSide = [&](BattlePlayerBase& side) {
            CardList cards = targets;
            cards.Keep([&](const BattleCardBase& card) { return card.IsInplay() && &card.Self() == &side; });
            return cards;
        };
        EachSideTurnFirst(*this, [&](BattlePlayerBase& side) {
            for (auto& card : ofSide(side)) all.Add(RegisterAndProcessWhenChangeInplayImmediateInfo(card));
        });
        EachSideTurnFirst(*this, [&](BattlePlayerBase& side) {
            auto const cards = ofSide(side);
            for (auto& card : cards) CreateAndRegisterWhenChangeInplayInfo(card, &cards, queue, false);
        });
        return all;
    }
    // Targets taken over from the last skill count as selected too, since the player may have
    // chosen them for that skill.
    bool IsTargetSelectedCard() const {
        return IsUserSelectType() || Declaration().ApplyFilterCollection.TargetFilter.Is(last_target);
    }
    bool IsShownInHand() const {  // true if this client shows the hand with the targets
        // The side that this client plays, as seen from the owner. For a card of the opponent that
        // is their "Opponent" filter, so the result is true when such a card aims at the hand of
        // this client's player.
        auto const own = OwnerCard->IsPlayer() ? BattlePlayerFilter::Self : BattlePlayerFilter::Opponent;
        return Declaration().ApplyFilterCollection.BattlePlayerFilter == own && IsTargetInHand();
    }
    // For the opponent's hand, the log says that cards got the skill, but not which ones.
    void LogHiddenTargets(IBattleLog& log, const CardList& targets, const SkillBase& attached) const {
        // Writes nothing if the targets are not in the opponent's hand, if that hand is empty, or
        // if the cards were selected in a battle that is not played over the network.
        auto& enemy = *GetBattle().BattleEnemy;
        if (!IsTargetInOpponentHand() || enemy.HandCardList.Empty() ||
            (IsTargetSelectedCard() && !GetBattle().IsNetworkBattle))
            return;
        // A single line on the enemy leader stands for the hidden cards. An admin sees the hand,
        // so the loop below names the cards, which the log call in Start had skipped.
        if (!GetBattle().context->IsAdminWatch())
            return log.AddLogSkillAttachSkill(enemy.Class(), attached, *this, true);
        for (auto& card : targets) log.AddLogSkillAttachSkill(card, attached, *this, false);
    }

    // Takes the skill back from all recorded cards, adds the effects to `all` and returns the
    // cards. Each card is read before its container is forgotten.
    CardList TakeBack(Parallel& all) {
        std::vector<BuffInfoContainer*> given;  // a copy, because an attached skill that ends may call Stop again
        for (auto& container : BuffInfoContainers) given.push_back(&container);
        CardList cards;
        for (auto* container : given) {
            cards.Add(*container->TargetCard);
            all.Add(TakeBack(*container));
        }
        return cards;
    }
    // The skill is removed before Forget, because the container holds the only link to it that is
    // used here. Leaders and cards in hand get no icon update.
    Vfx TakeBack(BuffInfoContainer& container) {
        auto& card = *container.TargetCard;
        if (container.AttachSkill) RemoveSkill(card, *container.AttachSkill);
        Forget(container);
        return card.IsClass() || card.IsInHand() ? Vfx()
                                                 : GetBattle().context->View(card).InitializeBattleCardIcon(card);
    }
    // Runs when the card loses its skills. The given skill goes with them, so only the record is
    // cleaned up here and RemoveSkill is not called.
    void Lost(BuffInfoContainer& container, SkillBase*, SkillProcessor*, BattleCardBase&) {
        Forget(container);
        DropReserved();
    }
    // A line whose card is no longer set has no list to be removed from and is skipped. The list
    // is emptied at the end, so calling this twice does no harm.
    void DropReserved() {
        for (auto& line : _reserved)
            if (line.TargetCard) line.TargetCard->BuffInfoList.Remove(line);
        _reserved.Clear();
    }
    // Shared by the skills given from here; null if the declaration has no inner skill.
    Link<SkillBuildInfo> _info;
    Vec<Link<BuffInfo>> _reserved;  // lines for tokens that the given skills will create
};

// ---- invoke_skill, loop_skill: run other skills directly after this one
struct SkillBaseCalling : SkillBase {
protected:
    // Returns the skills that can run. A skill that refers to the last targets needs the skill before it.
    static std::vector<SkillBase*> RunnableOf(const std::vector<SkillBase*>& candidates,
                                              std::vector<SkillBase*>* others = nullptr, bool areUsesReset = false) {
        // The skills run as an extra, not as a paid play, so the condition check must not ask for
        // play points.
        SkillConditionCheckerOption event;
        event.IsSkipPpCheck = true;
        std::vector<SkillBase*> active;
        bool hasBefore = false;
        // A skill that refers to the last targets depends on the nearest earlier skill that does
        // not. Take A, B, C, D, where B and D refer to last targets: if A holds and C fails, B can
        // run after A, but D is refused because of C. B itself leaves hasBefore as A set it.
        for (auto* skill : candidates) {
            // Has to come before CheckCondition, or a per-turn limit that is already used up would
            // still refuse the skill.
            if (areUsesReset) ForgetUses(*skill);
            bool holds = skill->CheckCondition(event, false);
            if (skill->IsCheckLastTarget())
                holds &= hasBefore;
            else
                hasBefore = holds;
            if (holds)
                active.push_back(skill);
            else if (others)
                others->push_back(skill);
        }
        return active;
    }
    // Resets the first per-turn limit it finds and stops there. Other kinds of limits are left
    // alone.
    static void ForgetUses(SkillBase& skill) {
        for (auto& limit : skill.PreprocessList)
            if (limit.Word == per_turn) return limit.ResetInvokeCount();
    }
};
struct Skill_invoke_skill final : SkillBaseCalling {
    bool IsAllowDestroyTarget() const override {
        return GetBattle().IsSingleBattle && GetOption(is_allow_destroy_target) == "true";
    }
    // Runs nothing itself. It sorts the targets' skills into the lists of calledSkillResultInfo:
    // those that can run go to InsertSkillList, those whose condition fails go to
    // NotInsertSkillList.
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const type = OptionValue().GetString(invoke_type);
        auto& result = parameter.calledSkillResultInfo;
        auto& context = *GetBattle().context;
        for (auto& card : parameter.targetCards) {
            // The opponent's client reports which skills were invoked.
            if (context.IsUseUnapprovedList(OwnerCard->IsPlayer()))
                for (auto& skill : card.Skills())
                    if (IsInvokableSkill(skill, type) && context.Execution().IsReportedAsInvoked(skill))
                        skill.IsInvoked = true;
            auto active = RunnableOf(Candidates(card, type), &result.NotInsertSkillList, true);
            // Only plain "when_play" is narrowed down once more. The variant without burial rites
            // has already been filtered in Candidates.
            if (type == "when_play") active = GetRepeatableWhenPlaySkill(card, active, true);
            for (auto* skill : active) {
                skill->IsInvoked = true;
                result.InsertSkillList.push_back(skill);
            }
        }
        return {};
    }

private:
    static std::vector<SkillBase*> Candidates(BattleCardBase& card, std::string_view type) {
        std::vector<SkillBase*> found;
        // Takes only play skills that were used before and need no choice by the player. They are
        // marked as invoked before their conditions are checked, so the mark also stays on those
        // that turn out not to run.
        if (type == "when_play_except_burial_rite") {
            for (auto& skill : card.Skills())
                if (skill.IsWhenPlaySkill() && !skill.IsUserSelectType() && skill.Used) {
                    skill.IsInvoked = true;  // skips the burial rite
                    found.push_back(&skill);
                }
            return found;
        }
        // For "when_play" only the normal skills are searched, not those of the evolved card.
        // Other timings search the card's current skills.
        for (auto& skill : type == "when_play" ? card.NormalSkills : card.Skills())
            if (IsInvokableSkill(skill, type)) found.push_back(&skill);
        return found;
    }
    // Timings other than "when_play" and "when_destroy" match nothing, so an unknown word leads to
    // an empty list.
    static bool IsInvokableSkill(const SkillBase& skill, std::string_view timing) {
        if (skill.IsEnhance() || skill.IsBurialRite()) return false;
        return timing == "when_play" ? skill.IsWhenPlaySkill() : timing == "when_destroy" && skill.IsWhenDestroySkill();
    }
};
struct Skill_loop_skill final : SkillBaseCalling {
    VfxWithLoading Start(CallParameter& parameter) override {
        // The window ends at this skill and includes it. With this skill at index 4 and a range of
        // 2, `from` is 2 and the skills at 2, 3 and 4 are taken. The position comes from the owner
        // card but is applied to each target's own list.
        int const range = GetInt(loop_range_before_this_skill), from = OwnerCard->Skills().IndexOf(*this) - range;
        for (auto& card : parameter.targetCards) {
            std::vector<SkillBase*> window;
            auto& skills = card.Skills();
            for (int i = std::max(from, 0); i < skills.Count() && int(window.size()) <= range; ++i)
                window.push_back(&skills[i]);
            // Called without the reset, so a per-turn limit still counts here, and skills whose
            // condition fails are simply left out.
            for (auto* skill : RunnableOf(window)) parameter.calledSkillResultInfo.LoopSkillList.push_back(skill);
        }
        return {};
    }
};

// ---- repeat_skill: Last Words of the leader's side run twice
struct Skill_repeat_skill final : SkillBase {
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const options = OptionValue();
        auto const timing = options.GetString(repeat_type), kind = options.GetString(ContentKeyword::target, "unit");
        auto& context = *GetBattle().context;
        Sequence all;
        for (auto& card : parameter.targetCards) {
            // Only leaders get the ability, and only once for the same timing and kind. A second
            // "when_destroy" for "unit" adds nothing, but one for another kind is added beside it.
            if (!card.IsClass() || card.SkillApplyInformation.AnyInfo<RepeatSkillInfo>(
                                       Ability::RepeatSkill, [&](const RepeatSkillInfo& info) {
                                           return info.Timing == timing && info.Target == kind;
                                       }))
                continue;
            auto& info = GetBattle().Make<RepeatSkillInfo>();
            info.Timing = timing;
            info.Target = kind;
            info.OwnerCard = OwnerCard;
            info.Skill = *this;
            all.Add(Give(card, Ability::RepeatSkill, &info, &parameter.skillProcessor));
            AddListed(*this, card);
        }
        all.Add(CreateSkillEffect(parameter.targetCards));
        // Counted after giving and by timing only, so 1 means that this was the first entry. If
        // the leader already repeats the same timing for another kind, the count is 2 and the gain
        // is not logged again.
        int entries = 0;
        Self().Class().SkillApplyInformation.EachInfo<RepeatSkillInfo>(
            Ability::RepeatSkill, [&](const RepeatSkillInfo& info) { entries += info.Timing == timing; });
        if (auto* log = Log(); log && !Self().Class().IsDead() && entries <= 1)
            log->AddLogSkillGain(parameter.targetCards, *this,
                                 timing == "when_destroy" ? SkillGainType::RepeatLastWord : SkillGainType::Null, 0);
        context.events.operate.OnShowSkillEffect(*OwnerCard, parameter.targetCards);
        return all;
    }
    // The loop ends because Forget takes the container out of BuffInfoContainers, so index 0 is
    // the next one each time.
    VfxWithLoading Stop(SkillProcessor* queue) override {  // only removes the lines; the leader keeps the ability
        auto shown = SkillBase::Stop(queue);
        while (!BuffInfoContainers.Empty()) Forget(BuffInfoContainers[0]);
        return shown;
    }
};

// ---- trigger: a mark that conditions check
struct Skill_trigger final : SkillBase {
    bool IsInductionSkill() const override { return false; }
    // The containers record who was marked, so Stop can take the mark back. The icon that is
    // redrawn is that of the owner card, not those of the targets.
    VfxWithLoading Start(CallParameter& parameter) override {
        for (auto& card : parameter.targetCards) {
            Give(card, Ability::Trigger, nullptr, &parameter.skillProcessor);
            auto& container = AddContainer(card);
            card.OnLoseSkillOneTime.Once<&Skill_trigger::Lost>(*this, container);
        }
        Sequence all = CreateSkillEffect(parameter.targetCards);
        all.Add(Icons());
        GetBattle().context->events.operate.OnShowSkillEffect(*OwnerCard, parameter.targetCards);
        return all;
    }
    VfxWithLoading Stop(SkillProcessor*) override {
        for (auto& container : BuffInfoContainers) Deprive(*container.TargetCard, Ability::Trigger);
        BuffInfoContainers.Clear();
        return Icons();
    }

private:
    Vfx Icons() const { return GetBattle().context->View(*OwnerCard).InitializeBattleCardIcon(*OwnerCard); }
    // The container must go too, or a later Stop would take the mark from this card a second time.
    Vfx Lost(BuffInfoContainer& container, SkillBase*, SkillProcessor*, BattleCardBase& card) {
        ForceDeprive(card, Ability::Trigger);
        Forget(container);
        return Icons();
    }
};

// ---- select, choice: the player chooses, and other skills use the choice
struct Skill_mark final : SkillBase {
    VfxWithLoading Start(CallParameter&) override { return {}; }
};
}  // namespace

// Wraps the text in an attach_skill that aims at the side's own leader and adds it to the leader's
// normal skills. The inner skill is not attached yet: the result carries the leader, the giver and
// the inner skill's description, so the caller can do that. Empty text gives no result.
std::optional<AttachInfo> AddAttachSkillToClass(BattlePlayerBase& side, std::string_view text,
                                                std::string_view myRotationBonusId) {
    if (text.empty()) return {};
    auto& battle = side.GetBattle();
    auto& leader = side.Class();
    auto const& declaration =
        SkillDeclaration::Of("attach_skill", "none", "character=me", "character=me&target=inplay&card_type=class",
                             "skill=" + std::string(text), "none");
    auto& info = battle.Make<SkillBuildInfo>(&declaration);
    auto& skill = CreateSkill(leader, info, leader.NormalSkills, true);
    leader.NormalSkills.Add(skill);
    leader.NormalSkillBuildInfos.Add(info);
    // Read without a check, so the text must describe a skill that the declaration can parse.
    auto const& attached = *declaration.Attached;
    return AttachInfo{leader, skill, battle.Make<SkillBuildInfo>(attached.Declaration, nullptr, &attached.Presentation),
                      myRotationBonusId};
}
// Attaches a skill on behalf of `original` outside its Start. The duplicate number is only
// recorded and does not refuse the skill here. If the giver is an attach_skill, its container and
// listeners are set up as in GiveSkill, so its Stop can find and remove this skill too. Returns
// null if nothing was attached.
SkillBase* CreateAndAttachSkill(BattleCardBase& target, SkillBase& original, SkillBuildInfo& info) {
    AttachedSkill from{nullptr, original, original.OwnerCard->CardId()};
    from.DuplicateBanNum = original.OptionValue().GetLong(duplicate_ban_id, 0);
    auto* skill = AttachSkill(target, info, from);
    if (auto* giver = skill ? As<Skill_attach_skill>(&original) : nullptr) {
        giver->LinkEnd(*skill);
        auto& container = original.AddContainer(target);
        container.AttachSkill = *skill;
        original.SetOnLoseEvent(target, container);
    }
    return skill;
}

std::span<const SkillRow> AttachSkills() {
    using enum SkillKeyword;
    // Static, because the returned span points into this array after the function has ended.
    static constexpr SkillRow rows[] = {
        {attach_skill, MakeSkill<Skill_attach_skill>, {.isTargetIndicate = false, .isReportedLater = true}},
        {invoke_skill, MakeSkill<Skill_invoke_skill>, {.isForAll = true}},
        {loop_skill, MakeSkill<Skill_loop_skill>},
        {repeat_skill, MakeSkill<Skill_repeat_skill>},
        {trigger, MakeSkill<Skill_trigger>, {.isTargetIndicate = false}},
        {select, MakeSkill<Skill_mark>},
        {choice, MakeSkill<Skill_mark>, {.isChoiceType = true}},
    };
    return rows;
}
}  // namespace battle

// Costs of cards, and each side's play points and evolution points.
#include <algorithm>
#include <climits>

#include "battle/moves/damage.h"
#include "battle/moves/turn_flow.h"
#include "battle/skill/keywords/skills.h"
#include "battle/skill/run/skill_processor.h"
#include "battle/skill/run/skill_triggers.h"

namespace battle {
namespace {
using enum ContentKeyword;

struct Skill_cost_change final : SkillBase {
    // Marks a missing option. Zero and negative numbers can't serve for this, because they are
    // real values for a change of cost.
    static constexpr int NotGiven = INT_MIN;
    // True only if the deck or hand that is aimed at is empty.
    bool IsTargetIndicate() const override {
        auto const& side =
            Declaration().ApplyFilterCollection.BattlePlayerFilter == BattlePlayerFilter::Self ? Self() : Opponent();
        return (Declaration().ApplyFilterCollection.TargetFilter.Is(deck) && side.DeckCardList.Empty()) ||
               (IsTargetInHand() && side.HandCardList.Empty());
    }
    // Not logged for halved costs, for changes by spell charge, or for a card that changes itself
    // without opening. Before Start has made a modifier, nothing counts as halved.
    bool IsBattleLog() const override {
        bool const isHalf = modifier_ && modifier_->IsHalf();
        return SkillBase::IsBattleLog() && !isHalf && !ReactsTo(Timing::OnWhenSpellChargeStart) &&
               (!IsContainSelfFilter() || Declaration().FindPreprocess(open_card));
    }
    // The order of the checks matters, as the first one that matches decides. What reaches the end
    // is a card of this player with available targets, and it needs both a real change and a
    // target in hand or deck.
    bool CheckShowSideLogCondition(const CardList& targets, bool isTargetsAvailable,
                                   ProcessCallType type) const override {
        bool const isAdmin = GetBattle().context->IsAdminWatch();
        if (IsBeforAttackSkill()) return true;
        if (type == ProcessCallType::ResidentStop) return OwnerCard->IsPlayer() || isAdmin;
        if (!OwnerCard->IsPlayer() && !IsContainSelfFilter() && !Self().HandCardList.Empty()) return true;
        if (isAdmin || Declaration().FindPreprocess(open_card)) return true;
        if (!OwnerCard->IsPlayer() || !isTargetsAvailable) return false;
        // A halving word under "set" does not count as a fixed cost here, while any text under
        // "add" counts as a change.
        auto const fixed = GetOption(set, "NONE");
        bool const isChange = (fixed != "NONE" && !IsHalf(fixed)) || GetOption(random_set_range, "NONE") != "NONE" ||
                              GetOption(add, "NONE") != "NONE";
        return isChange &&
               targets.CountOf([](const BattleCardBase& card) { return card.IsInHand() || card.IsInDeck(); });
    }
    VfxWithLoading Start(CallParameter& parameter) override {
        auto& context = *GetBattle().context;
        bool const isForEach = OptionValue().GetString(type, "NONE") == "each_target";
        CostChange change;
        CardList changed, inHand;
        std::vector<int> differences;
        // Makes the modifier and notes its value for the event. With "each_target" it runs once
        // per card, so random costs are rolled separately; otherwise it runs once and the cards
        // share one modifier.
        auto const make = [&] {
            MakeModifier();
            if (add_ != NotGiven)
                change.Add.push_back(add_);
            else if (set_ != NotGiven)
                change.Set.push_back(set_);
        };
        if (!isForEach) make();
        for (auto& card : parameter.targetCards) {
            if (isForEach) make();
            // No option gave a modifier, so there is nothing to apply to the remaining cards
            // either.
            if (!modifier_) break;
            if (card.IsInHand()) inHand.Add(card);
            // Cards that have left the hand and deck are skipped. With "each_target" their
            // modifier has been made by then, so a random cost is rolled for them too.
            if (!card.IsInHand() && !card.IsInDeck()) continue;
            // Read before the modifier is added, as the difference and the direction are measured
            // against it. A card of cost 5 that is set to 2 gives -3.
            int const before = card.Cost();
            if (card.IsInHand() && set_ != NotGiven) differences.push_back(set_ - before);
            card.AddCostModifier(*modifier_);
            // This container carries the modifier, and the line below gets a second one without
            // it. Stop tells the two apart by that field.
            AddContainer(card).CostModifier = modifier_;
            constexpr int NeverRaises = 123841020;
            // One entry per changed card, in the order of `changed`. Setting 3 on a card of cost 2
            // counts as up, setting 2 does not. For the one card id named above it stays false.
            change.IsCostUp.push_back(((add_ != NotGiven && add_ > 0) || (set_ != NotGiven && set_ > before)) &&
                                      OwnerCard->BaseCardId() != NeverRaises);
            changed.Add(card);
            auto& line = AddBuffInfo(card);  // removed when the card loses its skills, but the new cost stays
            card.OnLoseSkillOneTime.Once<&Skill_cost_change::LineLost>(*this, line);
            card.OnResetCardParameter.Once<&Skill_cost_change::LineReset>(*this, line);
        }
        if (auto* log = Log())
            log->AddLogCostChange(inHand, *this,
                                  add_ != NotGiven   ? add_
                                  : set_ != NotGiven ? set_
                                                     : 0,
                                  add_ == NotGiven && set_ != NotGiven, differences);
        bool const isOwnHandOpened = OwnerCard->IsPlayer() && Declaration().FindPreprocess(open_card) &&
                                     Declaration().ApplyFilterCollection.TargetFilter.Is(hand_self);
        change.IsHalf = GetOption(add) == "half";
        change.IsSpellCharge = IsCharge();
        change.IsOpenCard = isOwnHandOpened;
        Sequence all = CreateSkillEffect(SeenTargets(parameter.targetCards));
        // Comes after the loop, so the hands show the costs with the modifiers applied.
        all.Add(ShowCosts());
        context.events.player.OnCostChange(Self(), *this, changed, change);
        if (Declaration().FindPreprocess(open_card) && IsOpenCardAfterSkill(*this)) all.Add(CreateOpenCardVfx(*this));
        return all;
    }
    VfxWithLoading Stop(SkillProcessor* queue) override {
        // Sent before the modifiers are removed. The last value is also true if no "add" was
        // given, because NotGiven is below 1.
        GetBattle().context->events.player.OnRemoveCostChange(Self(), *this, TargetCards, IsCharge(), add_ < 1);
        Parallel all = SkillBase::Stop(queue).main;
        // A copy, because Forget changes BuffInfoContainers while the loop runs.
        std::vector<BuffInfoContainer*> given;
        for (auto& container : BuffInfoContainers) given.push_back(&container);
        for (auto* container : given) {
            if (container->CostModifier) {
                // Taken from the container and not from modifier_, which holds only the last one
                // made when each target had its own.
                container->TargetCard->RemoveCostModifier(*container->CostModifier);
            } else {  // lasting skills start and stop often, so don't collect listeners
                container->TargetCard->OnLoseSkillOneTime.Remove<&Skill_cost_change::LineLost>(*this, *container);
                container->TargetCard->OnResetCardParameter.Remove<&Skill_cost_change::LineReset>(*this, *container);
            }
            Forget(*container);
        }
        // Must follow the loop, so that the hands are drawn with the costs that remain after the
        // removal.
        all.Add(ShowCosts());
        StopEnd(queue);
        return Vfx(std::move(all));
    }
    void Fields(StateHash& h) const override {
        SkillBase::Fields(h);
        h(add_, set_, modifier_);
    }

private:
    bool IsCharge() const { return ReactsTo(Timing::OnWhenSpellChargeStart); }
    // Effects that fly into the opponent's hand fly to their leader.
    CardList SeenTargets(const CardList& targets) const {
        using enum quivel::EffectMoveType;
        // Effects that move to the center, and direct ones from this player's card, are shown on
        // the opponent's leader. A direct effect from the opponent's card gets no target, and
        // other kinds keep theirs.
        auto const move = BuildInfo->Presentation->effectMoveType;
        if (move == CENTER || (move == DIRECT_HAND && OwnerCard->IsPlayer())) return {&Opponent().Class()};
        return move == DIRECT_HAND ? CardList() : targets;
    }
    static bool IsHalf(std::string_view text) { return text == "half" || text == "half_round_down"; }
    // Reads the options again on each call and fills add_, set_ and modifier_. An "add" number
    // comes before "set", and the halving words of "add" come last. If none fits, modifier_
    // becomes null, which ends the loop in Start.
    void MakeModifier() {
        auto const options = OptionValue();
        auto const range = options.GetString(random_set_range);
        // A random range takes the place of a fixed "set" value.
        set_ = IsHalf(GetOption(set)) ? NotGiven : range.empty() ? options.GetInt(set, NotGiven) : RandomCost(range);
        auto const half = GetOption(add);
        add_ = IsHalf(half) ? NotGiven : options.GetInt(add, NotGiven);
        auto& battle = GetBattle();
        bool const isResident = IsHandResident();
        if (add_ != NotGiven)
            modifier_ = battle.Make<CostAddModifier>(add_, isResident);
        else if (set_ != NotGiven)
            modifier_ = battle.Make<CostSetModifier>(set_, isResident);
        else if (half == "half")
            modifier_ = battle.Make<CostHalfRoundUpModifier>(isResident);
        else if (half == "half_round_down")
            modifier_ = battle.Make<CostHalfRoundDownModifier>(isResident);
        else
            modifier_ = nullptr;
    }
    // The two ends can come in either order: "3:1" gives a low of 1 and a high of 3, so 3 possible
    // values are rolled. The width is computed in 64 bits, so that far ends can't overflow, and is
    // capped at 1000.
    int RandomCost(std::string_view range) {
        std::vector<int> ends;
        for (auto const piece : Split(range, ':')) ends.push_back(OptionValue().ParseInt(piece));
        auto const [low, high] = std::ranges::minmax(ends);
        return low + GetBattle().StableRandom(int(std::min<std::int64_t>(std::int64_t(high) - low + 1, 1000)));
    }
    // Both hands are updated, as the targets can be on either side. Whether cards can be played is
    // worked out when the effect runs, not now, so the lambda keeps its own pointer to the side.
    Vfx ShowCosts() {
        Parallel all;
        for (auto* side : {&Self(), &Opponent()}) all.Add(UpdateHandCardsCost(*side));
        all.Add(InstantVfx::Create([self = Ptr<BattlePlayerBase>(Self())] { UpdateHandCardsPlayability(*self); }));
        return all;
    }
    // The card lost its skills, so the line goes, but the modifier in the other container is not
    // touched.
    Vfx LineLost(BuffInfoContainer& line, SkillBase*, SkillProcessor*, BattleCardBase&) { return Forget(line), Vfx(); }
    void LineReset(BuffInfoContainer& line) { Forget(line); }

    int add_ = NotGiven, set_ = NotGiven;
    Link<ICardCostModifier> modifier_;
};

// ---- play points
struct Skill_pp_modifier final : SkillGrantOf<Ability::DecreaseTurnStartPP> {
    // Changes the total first and the current points after it, because the current points are
    // capped by the total.
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const options = OptionValue();
        // Zero is a real value for setting and spending, so those options use -1 for "not given".
        // For the two adding options zero simply means no change.
        int const addTotal = options.GetInt(add_pptotal, 0), setTotal = options.GetInt(set_pptotal, -1),
                  more = options.GetInt(add_pp, 0), less = options.GetInt(gain_pp, -1),
                  fixed = options.GetInt(set_pp, -1);
        decrease_ = options.GetInt(decrease_turn_pp, -1);
        auto& context = *GetBattle().context;
        Parallel shown;
        for (auto& card : parameter.targetCards) {
            auto& side = card.Self();
            // Kept from before the changes, since the animation, the event and the log below
            // report differences.
            int const oldTotal = side.PpTotal, oldPp = side.Pp;
            PpTotalOptions const how{.queue = &parameter.skillProcessor, .ownerCard = OwnerCard, .bySkill = true};
            if (addTotal)
                shown.Add(AddPpTotal(side, addTotal, how));
            else if (setTotal != -1)
                shown.Add(SetPpTotal(side, setTotal, how));
            if (side.PpTotal > oldTotal)
                shown.Add(context.VfxCreator(side).CreatePpIncrease(side, oldTotal, side.PpTotal));
            // Only one of the three applies: adding comes before spending, and spending before a
            // fixed value. The first two report the requested amount before the change, the last
            // one reports the real difference after it.
            if (more) {
                context.events.player.OnAddPp(side, more, *OwnerCard);
                Change(side, more);
                AddPp(card, more);
                // Comes after the points were added, so skills that react to the healing see the
                // new amount.
                StartSkillWhenPpHealing(side, parameter.skillProcessor);
            } else if (less >= 0) {
                context.events.player.OnAddPp(side, -less, *OwnerCard);
                Change(side, -less);
                side.GameUsedPpCount += less;
            } else if (fixed != -1) {
                side.Pp = std::min(fixed, side.PpTotal);
                context.events.player.OnAddPp(side, side.Pp - oldPp, *OwnerCard);
            }
            shown.Add(context.VfxCreator(side).CreatePpChange(side));
            UpdateHandCardsPlayability(side);
            // The log prefers the total. If the total rose by 1 and points were added too, the
            // line shows the 1 for the total.
            int const total = side.PpTotal - oldTotal;
            if (auto* log = Log()) {
                if (more || total)
                    log->AddLogSkillChangePP(card, total ? total : side.Pp - oldPp, total != 0, *this);
                else if (less >= 1)
                    log->AddLogSkillChangePP(card, -less, false, *this);
            }
        }
        // The ability is given only if "decrease_turn_pp" is present. Otherwise the base class's
        // Start is left out and only the effect is shown.
        Sequence all = decrease_ == -1 ? CreateSkillEffect(parameter.targetCards) : SkillGrant::Start(parameter).main;
        all.Add(std::move(shown));
        return all;
    }

private:
    GrantInfo* CreateGrantInfo(BattleCardBase&) override {
        auto& info = GetBattle().Make<DecreaseTurnStartPPInfo>();
        // Start reads decrease_ before it calls the base class, which asks for this info.
        info.Value = decrease_;
        return &info;
    }
    void WriteLog(IBattleLog& log, const CardList& targets) const override {
        log.AddLogSkillGain(targets, *this, SkillGainType::DecreaseTurnPP, decrease_);
    }
    static void Change(BattlePlayerBase& side, int count) {
        // Keeps the points between 0 and the smaller of MAX_PP and the side's total. With 4
        // points, a total of 5 and a count of 3, the result is 5.
        side.Pp = std::min(std::clamp(side.Pp + count, 0, BattlePlayerBase::MAX_PP), side.PpTotal);
    }
    int decrease_ = -1;
};
struct Skill_pp_fixeduse final : SkillBase {  // sets another price for its card, which the card reads
    VfxWithLoading Start(CallParameter&) override {
        if (auto* log = Log(); log && IsEnhance()) log->AddLogEnhance(*OwnerCard);
        return {};
    }
};

// ---- evolution points
struct Skill_consume_ep_modifier final : SkillGrantOf<Ability::NotConsumeEp> {
private:
    // The line is removed from the leader's list before the link is cleared, because the link is
    // what finds it. The container stays, so the ability is still tracked.
    void Given(BattleCardBase& card, BuffInfoContainer& container, SkillProcessor&) override {
        if (!card.IsClass() || !container.Buff) return;  // leaders don't list it
        card.BuffInfoList.Remove(*container.Buff);
        container.Buff = nullptr;
    }
    // Without options the ability covers just the targets. With options it describes which cards
    // are covered by tribe and base card id.
    bool IsForTargetsThemselves() const { return Declaration().option == "none"; }
    GrantInfo* CreateGrantInfo(BattleCardBase& target) override {
        auto& info = GetBattle().Make<NotConsumeEpModifierInfo>();
        info.OwnerCard = target;
        info.Tribe = TribeAll;
        if (IsForTargetsThemselves()) {
            info.TargetCard = target;
            return &info;
        }
        info.Tribe = ParseTribe(OptionValue().GetString(tribe, "all"), TribeAll);
        // The operator is kept along with the number, so the option can express a comparison and
        // not only an exact id.
        if (auto* id = Declaration().Options.GetInfoByName(base_card_id))
            info.BaseCardId = {ParseCompare(id->Operator), OptionValue().ParseInt(id->ValueStr), true};
        return &info;
    }
    void WriteLog(IBattleLog& log, const CardList& targets) const override {
        if (IsForTargetsThemselves()) log.AddLogSkillGain(targets, *this, SkillGainType::DontConsumeEp, 0);
    }
};
// Changes evolution points by adding, by adding with a higher total, or by setting. Only the first
// of these options that is present applies, in that order.
struct Skill_possess_ep_modifier final : SkillBase {
    VfxWithLoading Start(CallParameter& parameter) override {
        // A forecast leaves the points alone and shows no effect either.
        if (GetBattle().IsForecast) return {};
        auto const options = OptionValue();
        int const more = options.GetInt(add_ep, 0), total = options.GetInt(add_eptotal, 0),
                  fixed = options.GetInt(set_ep, -1);
        auto& context = *GetBattle().context;
        Sequence all = CreateSkillEffect(parameter.targetCards, {.addToLastOperation = true});
        Parallel shown;
        for (auto& card : parameter.targetCards) {
            auto& side = card.Self();
            if (more) {
                context.events.player.OnEpModifier(side, *OwnerCard, more, true);
                Change(side, more);
                // Plain adding can't exceed the total: with 1 of 2 points, adding 2 gives 2.
                side.CurrentEpCount = std::min(side.CurrentEpCount, side.EpTotal);
            } else if (total) {
                // Unlike above, the points may pass the total first, and RaiseTotal then decides
                // how far the total follows. The event comes last, as it reports the final count.
                Change(side, total);
                RaiseTotal(side);
                context.events.player.OnEpModifier(side, *OwnerCard, side.CurrentEpCount, false);
            } else if (fixed >= 0) {
                context.events.player.OnEpModifier(side, *OwnerCard, fixed, false);
                side.CurrentEpCount = fixed;
                RaiseTotal(side);
            }
            shown.Add(context.VfxCreator(side).CreateUpdateEp(side));
            if (auto* log = Log()) log->AddLogSkillSetEP(side.CurrentEpCount, side.Class(), *this);
        }
        all.Add(std::move(shown));
        return all;
    }

private:
    // Negative counts go through UseEpCount and use at most what is there. With 1 point and a
    // count of -3, one point is used.
    static void Change(BattlePlayerBase& side, int count) {
        if (count >= 0)
            side.CurrentEpCount += count;
        else
            UseEpCount(side, std::min(side.CurrentEpCount, -count));
    }
    // Does nothing while the points fit the total. With a total of 2 and 4 points, both end at 3;
    // with a total of 3 and 4 points, the total stays and the points drop to 3.
    static void RaiseTotal(BattlePlayerBase& side) {  // a side that started with two points can have three
        constexpr int First = 2, Second = 3;
        if (side.CurrentEpCount <= side.EpTotal) return;
        if (side.EpTotal == First) side.EpTotal = Second;
        side.CurrentEpCount = side.EpTotal;
    }
};
}  // namespace

std::span<const SkillRow> CostSkills() {
    // Abilities that need no code of their own use SkillGrantOf directly and are described by
    // their flags alone.
    static constexpr SkillRow rows[] = {
        {SkillKeyword::cost_change, MakeSkill<Skill_cost_change>},
        {SkillKeyword::pp_modifier, MakeSkill<Skill_pp_modifier>, {.changesLook = false}},
        {SkillKeyword::not_decrease_pp,
         MakeSkill<SkillGrantOf<Ability::NotDecreasePP>>,
         {.gain = SkillGainType::NotDecreasePP,
          .hasOwnEffect = false,
          .isShownOnTargets = false,
          .changesLook = false}},
        {SkillKeyword::turn_start_fixed_pp,
         MakeSkill<SkillGrantOf<Ability::TurnStartFixedPP>>,
         {.gain = SkillGainType::TurnStartFixedPP,
          .isAlwaysListed = true,
          .hasOwnEffect = false,
          .isShownOnTargets = false,
          .changesLook = false}},
        {SkillKeyword::pp_fixeduse, MakeSkill<Skill_pp_fixeduse>, {.isTargetIndicate = false}},
        {SkillKeyword::consume_ep_modifier, MakeSkill<Skill_consume_ep_modifier>, {.changesLook = false}},
        {SkillKeyword::possess_ep_modifier, MakeSkill<Skill_possess_ep_modifier>},
    };
    return rows;
}
}  // namespace battle

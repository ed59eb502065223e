// Costs of running a skill. They are paid before the skill's targets are chosen.
#include <algorithm>
#include <climits>

#include "battle/model/battle_log.h"
#include "battle/moves/card_actions.h"
#include "battle/moves/card_movements.h"
#include "battle/moves/copying_skills.h"
#include "battle/moves/summoning.h"
#include "battle/moves/turn_flow.h"
#include "battle/skill/limits/preprocess.h"
#include "battle/skill/run/skill_processor.h"
#include "battle/skill/run/skill_triggers.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
namespace {

// Burial rite: followers from the hand enter the board and die. The card's last skill with a burial rite does it for
// all.
struct SkillPreprocessBurialRite final : SkillPreprocessBase {
    SkillPreprocessBurialRite(SkillBase&, const PreprocessDeclaration&) {}

    // Adds up the results of CheckConditionWithoutBurialRite, so the sum is the number of
    // followers the card needs for its rites together. While an evolution skill is being selected,
    // EvolveSkills is counted instead of the current list.
    static int GetBurialRiteCount(BattleCardBase& card, const Happened& event, bool isPrePlay) {
        int count = 0;
        auto const& skills = card.GetBattle().context->IsEvolutionSkillSelect ? card.EvolveSkills : card.Skills();
        for (auto& skill : skills) count += skill.CheckConditionWithoutBurialRite(event, isPrePlay);
        return count;
    }
    // Two limits must hold: enough followers in the hand, and enough free places, because the
    // rites' followers stand on the board together before they die. With room 5 and 2 rites, 3
    // cards in play still pass (5 - 2 >= 3), but 4 do not.
    static bool IsPossible(BattleCardBase& card, int rites, int room) {
        auto const& side = card.Self();
        auto const* transformedFrom = card.TransformInfo.OriginalCard.Get();
        int followers = 0;
        // The card can't be its own offering, and neither can the card it was transformed from.
        // Both are compared by address, so a null transformedFrom excludes nothing.
        for (auto& hand : side.HandCardList) followers += hand.IsUnit() && &hand != &card && &hand != transformedFrom;
        return followers >= rites && room - rites >= side.InPlayCards().Count();
    }
    // An invoked skill passes without a count, and Start likewise does no rite for it. Otherwise
    // the whole board limit is available, unlike in IsRightPrePlay, which may keep one place free.
    bool IsRight(SkillBase& skill, const Happened& event, PreprocessCheck) override {
        auto& card = *skill.OwnerCard;
        return skill.IsInvoked ||
               IsPossible(card, GetBurialRiteCount(card, event, false), BattlePlayerBase::MAX_NUM_IN_PLAY_CARDS);
    }
    bool IsRightPrePlay(SkillBase& skill, const Happened& event) override {
        auto& card = *skill.OwnerCard;
        if (skill.IsInvoked) return true;
        // The bool is subtracted from the board limit as 0 or 1. With a limit of 5 and 1 rite, a
        // follower still in the hand needs 4 - 1 >= cards in play, so at most 3 may be there. A
        // spell takes no place and may have 4.
        bool const needsPlace = !card.IsInplay() && !card.IsSpell();  // for the card itself
        if (!IsPossible(card, GetBurialRiteCount(card, event, true),
                        BattlePlayerBase::MAX_NUM_IN_PLAY_CARDS - needsPlace))
            return false;
        // Having the cards and the room isn't enough: CantActivateFanfareUnit on the side's
        // Class() still blocks the rite. Spells and skills that run on evolution are exempt from
        // it.
        return card.IsSpell() || skill.IsWhenEvolveSkill() ||
               !card.Self().Class().SkillApplyInformation.Has(Ability::CantActivateFanfareUnit);
    }
    // Moves the chosen followers through the board in one go: they lose their skills, are summoned
    // from the hand, and are then destroyed. The returned Sequence shows these steps in the same
    // order as the state changes.
    Vfx Start(SkillBase& skill, SkillProcessor& queue, Happened& event) override {
        auto& card = *skill.OwnerCard;
        SkillBase* last = nullptr;
        // Each match overwrites the one before, so the last skill in card order wins. The
        // condition is part of the test because a later skill that fails it must not be picked:
        // the earlier ones would then leave the rite to a skill that doesn't run.
        for (auto& s : card.Skills())
            if (s.IsBurialRite() && s.CheckCondition(event, true)) last = &s;
        if (&skill != last || skill.IsInvoked) return {};
        // Keep works on a local copy, so the list in the event stays as it was for skills that
        // read it later.
        auto cards = event.BurialRiteCards;
        cards.Keep([](const BattleCardBase& c) { return c.IsInHand(); });  // an earlier skill may have moved some
        if (skill.Declaration().Options.HasInfoByName(ContentKeyword::save_burial_rite_target)) Save(skill, cards);

        auto& side = card.Self();
        auto& context = *side.GetBattle().context;
        Sequence all;
        // This has to come before the summon, so that the followers enter the board and die
        // without their skills.
        for (auto& rite : cards) all.Add(LoseSkill(rite, nullptr, nullptr));
        SummonInfo info;
        info.SummonedCards.summonedCards = cards;
        info.SummonType = SUMMON_TYPE::HAND;
        auto shown = SummonCardManagement(side, info, queue, &skill);
        all.Add(std::move(shown.loading));
        all.Add(std::move(shown.main));
        auto entry = context.VfxCreator(card).CreateSummonCardAnimation(skill, info, {}, false);
        all.Add(std::move(entry.loading));
        all.Add(std::move(entry.main));
        context.events.player.OnSummonCards(side, card, cards, card.IsPlayer(), false, false, true);
        context.events.player.OnSkillDestroyOrBanish(side, card, true, false);
        // The deaths are shown side by side, while within one death the card's running effects
        // stop before it is destroyed.
        Parallel deaths;
        for (auto& rite : cards) {
            // Both lists receive the card before StartSkillWhenBurialRiteOther, so the skills
            // started there already find this rite counted. The two death marks below are likewise
            // set before CardManagement destroys the card, as they describe the cause of that
            // death.
            rite.Self().GameBurialRiteCards.Add(rite);
            rite.Self().TurnBurialRiteCards.Add(rite);
            StartSkillWhenBurialRiteOther(rite.Self(), rite, queue);
            rite.FlagCardAsDestroyedBySkill();
            rite.DeathTypeInfo.BurialRite = true;
            Sequence death = AllSkillEffectStop(rite);
            death.Add(CardManagement(rite, queue, CARD_MANAGEMENT::DESTROY, {.skill = &skill}));
            deaths.Add(std::move(death));
        }
        if (auto* log = skill.Log()) log->AddLogSkillDeath(cards, skill);
        all.Add(std::move(deaths));
        return all;
    }
    // Replaces the remembered targets with those of this rite, so results of an earlier rite don't
    // mix in. Each target also gets a buff entry on the skill's card that points to it. Those
    // entries are added to BuffInfoList without clearing it.
    static void Save(SkillBase& skill, const CardList& cards) {
        auto& saved = skill.OwnerCard->SkillApplyInformation.Remember().SavedBurialRiteTargetList;
        saved.Clear();
        for (auto& card : cards) {
            saved.Add(card);
            auto& buff = skill.CreateBuffInfo(card.BaseCardId(), card.BaseParameter->NormalCardId);
            buff.IsSaveBurialRiteSkill = true;
            buff.TargetCard = card;
            skill.OwnerCard->BuffInfoList.Add(buff);
        }
    }
};

// Necromancy: spends cards of the cemetery. "<:=" means up to that number.
struct SkillPreprocessNecromance final : SkillPreprocessBase {
    // Points into the declaration instead of copying it, so the declaration must outlive this
    // object.
    const PreprocessDeclaration* _declaration;
    SkillPreprocessNecromance(SkillBase&, const PreprocessDeclaration& d) : _declaration(&d) {}
    // Works out the price anew at each call. For a value of 6 and a cemetery of 4, "<:=" gives 4,
    // so IsRight holds (4 >= 4). With another operator the price stays 6 and IsRight fails. The
    // clamp also turns a negative value into 0.
    int NecromanceCount(SkillBase& skill, const Happened& event) const {
        RunningSkill const running(skill, event);
        int const count = _declaration->Value.Evaluate(running.call);
        return _declaration->Operator == "<:=" ? std::clamp(count, 0, skill.Self().CemeteryList.Count()) : count;
    }
    bool IsRight(SkillBase& skill, const Happened& event, PreprocessCheck) override {
        return skill.Self().CemeteryList.Count() >= NecromanceCount(skill, event);
    }
    Vfx Start(SkillBase& skill, SkillProcessor& queue, Happened& event) override {
        auto& card = *skill.OwnerCard;
        // Both parts are needed: a transform skill on the card, and a selecting skill that is a
        // choice. In that case nothing is spent, logged or shown here.
        bool const isChoiceOfForms =  // the chosen form pays instead
            card.Skills().Any([](const SkillBase& s) { return IsKind(s, SkillKeyword::transform); }) &&
            std::ranges::any_of(GetSelectTypeSkill(card), [](auto* s) { return s->IsChoiceType(); });
        if (isChoiceOfForms) return {};
        CemeteryConsumption(skill.Self(), NecromanceCount(skill, event), card, queue);
        if (auto* log = skill.Log()) log->AddNecromanceIcon(skill);
        // Spells pay and are logged like other cards, but get no animation of their own here.
        return card.IsSpell() ? Vfx() : skill.GetBattle().context->VfxCreator(card).CreateNecromance(card);
    }
};

// Destroys own cards of a tribe. WHITE_RITUAL amulets lose one stack at a time, and die without stacks.
struct SkillPreprocessDestroyTribe final : SkillPreprocessBase {
    int _tribe = TribeMax, _count = 1;
    bool IsAllDestroy = false;
    // Reads "tribe", "tribe:count" or "tribe_all". The suffix is four characters long and must be
    // cut off before ParseTribe sees the name. Without a count, _count stays 1.
    SkillPreprocessDestroyTribe(SkillBase& skill, const PreprocessDeclaration& d) {
        auto const parts = Split(d.ValueStr, ':');
        auto name = parts[0];
        IsAllDestroy = name.ends_with("_all");
        if (IsAllDestroy) name.remove_suffix(4);
        _tribe = ParseTribe(name, TribeMax);
        if (parts.size() > 1) _count = NumberOf(skill, parts[1]);
    }
    bool IsWhiteRitual() const { return _tribe == TribeWhiteRitual; }
    // Returns a list of its own, so Start can walk it by index while the cards it destroys leave
    // the board. For the white ritual tribe, cards that aren't IsField() are left out.
    CardList Candidates(const BattlePlayerBase& side) const {
        CardList cards = side.InPlayCards();
        cards.Keep([&](const BattleCardBase& c) { return c.IsTribe(_tribe) && (!IsWhiteRitual() || c.IsField()); });
        return cards;
    }
    static int Stacks(const CardList& cards) {
        int sum = 0;
        for (auto& card : cards) sum += card.SkillApplyInformation.WhiteRitualCount;
        return sum;
    }
    // The unit of _count depends on the tribe. Two amulets with 2 and 1 stacks satisfy a white
    // ritual count of 3, whereas for another tribe 3 cards are needed. The "_all" form asks for at
    // least one card.
    bool IsRight(SkillBase& skill, const Happened&, PreprocessCheck) override {
        auto const cards = Candidates(skill.Self());
        if (IsAllDestroy) return !cards.Empty();
        return (IsWhiteRitual() ? Stacks(cards) : cards.Count()) >= _count;
    }
    Vfx Start(SkillBase& skill, SkillProcessor& queue, Happened&) override {
        auto& side = skill.Self();
        auto& events = side.GetBattle().context->events.player;
        auto const cards = Candidates(side);
        if (cards.Empty()) return {};
        // Stored before the loop takes stacks away, so it holds the total from before this
        // payment.
        side.LastInplayWhiteRitualStack = Stacks(cards);
        auto* const log = skill.Log();
        CardList destroyed;
        Parallel all;
        // "at" is the card being worked on, and "taken" the stacks it has lost so far while still
        // alive.
        int taken = 0, at = 0;
        bool isFirst = true;
        // A step is one stack for white ritual and one card otherwise; with "_all" it is one card
        // in both cases. For a count of 3 and amulets with 2 and 2 stacks: the first goes to 1,
        // then to 0 and dies, and the second goes to 1, leaving at = 1 and taken = 1.
        for (int step = IsAllDestroy ? cards.Count() : _count; step > 0 && at < cards.Count(); --step) {
            auto& card = cards[at];
            if (IsWhiteRitual()) {
                int& stacks = card.SkillApplyInformation.WhiteRitualCount;
                int const now = IsAllDestroy ? stacks : 1;
                card.Self().GameUsedWhiteRitualCount += now;
                stacks -= now;
                taken += !IsAllDestroy;
                // The index doesn't move, so the next step takes a stack from the same amulet.
                if (stacks > 0) continue;
                card.DeathTypeInfo.MysteriesDestroy = true;
                if (skill.IsWhenDestroySkill()) skill.OwnerCard->IsExecutedEarthRite = true;
            }
            // The event is sent once, just before the first card is destroyed. If the payment only
            // removes stacks, it isn't sent.
            if (std::exchange(isFirst, false)) events.OnSkillDestroyOrBanish(side, *skill.OwnerCard, false, false);
            card.FlagCardAsDestroyedBySkill();
            all.Add(CardManagement(card, queue, CARD_MANAGEMENT::DESTROY));
            if (log) destroyed.Add(card);
            taken = 0;
            ++at;
        }
        if (log) log->AddLogSkillDeath(destroyed, skill);
        // taken is set back to 0 whenever "at" moves on, so a value above 0 means that cards[at]
        // exists and survived. Its loss is reported as one change, for example -2, and not stack
        // by stack.
        if (taken > 0) {
            auto& rest = cards[at];
            if (log) log->AddLogDepriveWhiteRitualStack(-taken, rest, skill);
            events.OnChangeWhiteRitualStack(side, rest, -taken);
            all.Add(side.GetBattle().context->VfxCreator(rest).CreateWhiteRitualCount(rest, -taken));
        }
        return all;
    }
};

// ---- play points
struct SkillPreprocessUsePp final : SkillPreprocessBase {
    int _consumeValue;
    SkillPreprocessUsePp(SkillBase&, const PreprocessDeclaration& d) : _consumeValue(d.Number) {}
    bool IsRight(SkillBase& skill, const Happened&, PreprocessCheck) override {
        return skill.Self().Pp >= _consumeValue;
    }
    // Subtracts without another check, so IsRight must have held just before, or Pp would drop
    // below zero. GameUsedPpCount grows by the same amount, while the event and the log get it as
    // a negative change.
    Vfx Start(SkillBase& skill, SkillProcessor&, Happened&) override {
        auto& side = skill.Self();
        auto& context = *side.GetBattle().context;
        side.Pp -= _consumeValue;
        side.GameUsedPpCount += _consumeValue;
        context.events.player.OnAddPp(side, -_consumeValue, *skill.OwnerCard);
        if (auto* log = skill.Log()) log->AddLogSkillUsePp(skill, side.Class(), -_consumeValue);
        return context.VfxCreator(side).CreatePpChange(side);
    }
};
struct SkillPreprocessUseEvolutionPoint final : SkillPreprocessBase {
    int _consumeValue;
    SkillPreprocessUseEvolutionPoint(SkillBase&, const PreprocessDeclaration& d) : _consumeValue(d.Number) {}
    bool IsRight(SkillBase& skill, const Happened&, PreprocessCheck) override {
        auto const& side = skill.Self();
        // Having enough points isn't sufficient: the waiting turns before evolution must be over
        // as well.
        return side.EvolveWaitTurnCount <= 0 && side.CurrentEpCount >= _consumeValue;
    }
    Vfx Start(SkillBase& skill, SkillProcessor&, Happened&) override {
        auto& side = skill.Self();
        auto& context = *side.GetBattle().context;
        UseEpCount(side, _consumeValue);
        context.events.player.OnEpModifier(side, *skill.OwnerCard, -_consumeValue, true);
        // This log takes the points that are left, so it has to follow UseEpCount. The event above
        // gets the change instead.
        if (auto* log = skill.Log()) log->AddLogSkillSetEP(side.CurrentEpCount, side.Class(), skill);
        return context.VfxCreator(side).CreateUpdateEp(side);
    }
};

// ---- reveals a hidden card of the hand to the opponent
struct SkillPreprocessOpenCard final : SkillPreprocessMark {
    using SkillPreprocessMark::SkillPreprocessMark;
    // The count goes up in both cases. For skills that match IsOpenCardAfterSkill nothing is shown
    // or logged here, and CreateOpenCardVfx isn't called.
    Vfx Start(SkillBase& skill, SkillProcessor&, Happened&) override {
        SetAndAddPublishedActiveSkillCount(skill);
        return IsOpenCardAfterSkill(skill) ? Vfx() : CreateOpenCardVfx(skill);
    }
};
}  // namespace

// True for skills that change the cost or strength of the very card in the hand that owns them.
bool IsOpenCardAfterSkill(const SkillBase& skill) {
    return skill.Declaration().ApplyFilterCollection.TargetFilter.Is(ContentKeyword::hand_self) &&
           (IsKind(skill, SkillKeyword::cost_change) || IsKind(skill, SkillKeyword::powerup) ||
            IsKind(skill, SkillKeyword::power_down));
}
Vfx CreateOpenCardVfx(const SkillBase& skill) {
    auto& card = *skill.OwnerCard;
    auto& context = *card.GetBattle().context;
    if (!card.GetBattle().IsVirtualBattle) context.Log().AddLogOpenCard(card);
    // The event is left out in one case: a card of the player whose skill matches
    // IsOpenCardAfterSkill. Start doesn't call this function for such skills, so the test matters
    // for other callers.
    if (!card.IsPlayer() || !IsOpenCardAfterSkill(skill)) context.events.player.OnOpenCard(card.Self(), card);
    return context.VfxCreator(card).CreateOpenCard(card);
}

std::span<const PreprocessRow> CostPreprocesses() {
    using enum ContentKeyword;
    // The array is static because the returned span only points to it. A new row needs a struct
    // that can be built from a skill and its declaration.
    static constexpr PreprocessRow rows[] = {
        {burial_rite, MakePreprocess<SkillPreprocessBurialRite>},
        {necromance, MakePreprocess<SkillPreprocessNecromance>},
        {destroy_tribe, MakePreprocess<SkillPreprocessDestroyTribe>},
        {use_pp, MakePreprocess<SkillPreprocessUsePp>},
        {use_ep, MakePreprocess<SkillPreprocessUseEvolutionPoint>},
        {open_card, MakePreprocess<SkillPreprocessOpenCard>},
    };
    return rows;
}
}  // namespace battle

// Yes-or-no words of a skill's condition, one row each. Also reads the arguments of all filter words.
#include "battle/rule_types.h"
#include "battle/skill/filters/filter_rows.h"

namespace battle {
namespace {
using enum ContentKeyword;
using Call = SkillFilterVariable;
using C = ConditionChecker;

// Takes the abilities from the leader of call.Self, which need not be the side of the owner card.
// The Force abilities asked for here let a row hold even when its own count is not reached.
const SkillApplyInformation& Leader(const Call& call) { return call.Self.Class().SkillApplyInformation; }

// Needs two things: room on the board, and another unit in the hand to give up.
bool CanBurialRite(const Call& call) {
    auto const& owner = call.OwnerCard;
    // An owner already in play is part of the count, and a spell takes no place, so both may have
    // up to 4 cards beside the leader. With 4 such cards a unit in the hand fails, as 4 > 3.
    int const limit = owner.IsInplay() || owner.IsSpell() ? 4 : 3;  // a card in the hand needs a place, too
    // The list also holds the leader, hence the - 1.
    if (call.Self.ClassAndInPlayCardList.Count() - 1 > limit) return false;
    // Neither the owner itself nor the card it was transformed from can be the unit given up.
    for (auto& card : call.Self.HandCardList)
        if (card.IsUnit() && &card != &owner && &card != owner.TransformInfo.OriginalCard) return true;
    return false;
}
// Does this event's spell charge reach an odd (or even) count?
template <bool IsOdd>
bool ReachesSpellCharge(const Call& call, const C& c) {
    // Takes the present count as the one before the charge. If it already has the asked parity,
    // the next such number is 2 away, else 1. With 3 charges, odd needs 2 more (to reach 5) and
    // even needs 1 (to reach 4). An added count of 0 never reaches either.
    int const added = call.CheckerOption.AddChargeCount;
    bool const isThere = (call.OwnerCard.SpellChargeCount % 2 != 0) == IsOdd;
    return (added >= (isThere ? 2 : 1)) == c.Flag;
}
// for example attacker=self or attacker=other
bool IsOwner(const Call& call, const C& c, const BattleCardBase* card) {
    // Compares addresses. With no card, self is false and other is true, since null differs from
    // the owner. A word that is neither self nor other gives true.
    if (c.Value == self) return card == &call.OwnerCard;
    return c.Value != other || card != &call.OwnerCard;
}

// Each row joins a word, the way its value is read, and its test. The Argument must fit the field
// that the test uses: Flag fills c.Flag, Number fills c.Number, and Word leaves the keyword in
// c.Value. Tests that end in == c.Flag can be asked both ways, so berserk=false holds when neither
// the life nor the leader's ability gives berserk.
constexpr CheckerRow ConditionRows[] = {
    {berserk, Argument::Flag,
     [](const Call& call, const C& c) {
         return (IsHalfLife(call.Self.Class().Life()) || Leader(call).Has(Ability::ForceBerserk)) == c.Flag;
     }},
    {avarice, Argument::Flag,
     [](const Call& call, const C& c) {
         return (IsAvarice(call.Self.TurnDrawCards.Count()) || Leader(call).Has(Ability::ForceAvarice)) == c.Flag;
     }},
    {wrath, Argument::Flag,
     [](const Call& call, const C& c) {
         return (IsWrath(call.Self.Class().DamagedCounter.SelfTurnDamage) || Leader(call).Has(Ability::ForceWrath)) ==
                c.Flag;
     }},
    {awake, Argument::Flag, [](const Call& call, const C& c) { return IsAwake(call.Self.PpTotal) == c.Flag; }},
    {evolvable_turn, Argument::Flag,
     [](const Call& call, const C& c) { return IsEvolvableTurn(call.Self.EvolveWaitTurnCount) == c.Flag; }},
    {resonance, Argument::Flag,
     [](const Call& call, const C& c) { return IsResonance(call.Self.DeckCardList.Count()) == c.Flag; }},
    {pp_count, Argument::Number,
     [](const Call& call, const C& c) {
         // The option makes the row hold whatever number or operator was written.
         if (call.CheckerOption.IsSkipPpCheck) return true;
         auto const& owner = call.OwnerCard;
         // Adds the price back once the card is played, so the answer is the same before and
         // after. With 5 points and a card of cost 2, that is 5 + 0 before and 3 + 2 after. A
         // PlayedCost of -1 means that none was recorded, so the present cost is used instead.
         int const paid = call.IsPrePlay ? 0 : owner.PlayedCost != -1 ? owner.PlayedCost : owner.Cost();
         return Compare(c.Op, call.Self.Pp + paid, c.Number);
     }},
    {trigger, Argument::Flag,
     [](const Call& call, const C& c) {
         auto const& owner = call.OwnerCard;
         // The owner must have a trigger skill in the first place. Without one the row fails for
         // trigger=false as well, because == binds tighter than &&.
         return owner.Skills().Any([](auto& skill) { return skill.Declaration().Keyword == SkillKeyword::trigger; }) &&
                owner.SkillApplyInformation.Has(Ability::Trigger) == c.Flag;
     }},
    {play_count, Argument::Number,
     [](const Call& call, const C& c) {
         // Before the play the card itself is not counted yet, so the wanted number drops by one.
         // For play_count>=3, two earlier plays are enough at that time.
         return Compare(c.Op, call.Self.GetCurrentTurnPlayCount(), c.Number - call.IsPrePlay);
     }},
    {cemetery_count, Argument::Number,
     [](const Call& call, const C& c) { return Compare(c.Op, call.Self.CemeteryList.Count(), c.Number); }},
    {attacker, Argument::Word,
     [](const Call& call, const C& c) { return IsOwner(call, c, call.CheckerOption.AttackerCard); }},
    {be_attacked, Argument::Word,
     [](const Call& call, const C& c) {
         auto const* card = call.CheckerOption.AttackTargetCard;
         // Here destroy asks about the target's fate and not about who it is: it must be dead, and
         // not by a banishing destroy.
         if (c.Value == destroy) return card && card->IsDead() && !card->DeathTypeInfo.BanishDestroy;
         return IsOwner(call, c, card);
     }},
    {in_hand, Argument::Word,
     [](const Call& call, const C& c) {
         auto const& arrived = call.CheckerOption.InHandCard;
         if (c.Value == self) return arrived.Has(call.OwnerCard);
         // For other, at least one arrived card must not be the owner. If the owner arrived alone,
         // 1 > 1 fails; with a second card, 2 > 1 holds. With no arrivals, 0 > 0 fails.
         return c.Value != other || arrived.Count() > int(arrived.Has(call.OwnerCard));
     }},
    {necromance, Argument::Word,
     [](const Call& call, const C& c) { return IsOwner(call, c, call.CheckerOption.NecromanceCard); }},
    {burial_rite, Argument::Flag,
     [](const Call& call, const C& c) {
         // Once the skill is invoked, board and hand are not measured again, as they may have
         // changed since. Before the play the row then holds either way; afterwards
         // burial_rite=true holds and burial_rite=false fails.
         if (call.Skill && call.Skill->IsInvoked) return call.IsPrePlay || c.Flag;
         return CanBurialRite(call) == c.Flag;
     }},
    {turn, Argument::SelfFlag, [](const Call& call, const C& c) { return call.OwnerCard.IsSelfTurn() == c.Flag; }},
    {shortage_deck_win, Argument::Flag,
     [](const Call& call, const C& c) { return Leader(call).Has(Ability::ShortageDeckWin) == c.Flag; }},
    {is_odd_spell_charge, Argument::Flag, ReachesSpellCharge<true>},
    {is_even_spell_charge, Argument::Flag, ReachesSpellCharge<false>},
    {attaching_ability, Argument::Word,
     [](const Call& call, const C& c) {
         auto const* skill = call.CheckerOption.AttachingAbility.Skill;
         if (!skill) return false;
         // An attached skill that reacts to changes in play does not count, unless it is marked as
         // an attached in-play skill.
         if (skill->ReactsTo(Timing::OnWhenChangeInPlay) && skill->IsAttachedSkill && !skill->IsAttachedInplaySkill)
             return false;
         auto const kind = skill->Declaration().Keyword;
         // The word must name the same ability as the skill being attached. Words other than
         // quick, rush and guard never hold.
         return (c.Value == quick && kind == SkillKeyword::quick) || (c.Value == rush && kind == SkillKeyword::rush) ||
                (c.Value == guard && kind == SkillKeyword::guard);
     }},
    {reanimated_card, Argument::None,
     [](const Call& call, const C&) { return call.CheckerOption.ReanimatedCards.Has(call.OwnerCard); }},
    {deck_summoned_card, Argument::None,
     [](const Call& call, const C&) { return call.CheckerOption.DeckSelfSummonedCards.Has(call.OwnerCard); }},
};
}  // namespace

std::span<const CheckerRow> CheckerRows() { return ConditionRows; }
// Gives null for a word without a row, which the reader uses to tell checkers from other words.
// The rows are constants, so filters may keep the pointer.
const CheckerRow* FindChecker(ContentKeyword word) { return FindRow(CheckerRows(), word); }
ContentKeyword ConditionChecker::Word() const { return row->word; }
// Needs a row, which MakeFilter sets when the text is read.
bool ConditionChecker::IsRight(const SkillFilterVariable& call) const { return row->isRight(call, *this); }

namespace {
// Reads the value of a filter word, such as "op:1" in "turn_damage_value=op:1".
struct ArgumentReader {
    // The members are references, so the const methods can still write the filter and the
    // problems. A reader must not outlive the ReadArgument call that makes it.
    const ContentInfo& Info;
    FilterArgument& Filter;
    SkillTextProblems& Problems;

    // A bad number is reported and becomes 0, so reading goes on with the remaining words.
    int Number(std::string_view text) const {
        auto const parsed = ParseInt32(text);
        if (!parsed) Problems.Unreadable(text);
        return parsed.value_or(0);
    }
    void AddExpression(std::string_view text) const {
        // Is stored before the check, so even a bad text takes its place in Values.
        Filter.Values.push_back(Expression::ParseInt(text, Problems));
        if (!Filter.Values.back().IsNumber()) Problems.Unreadable(text);
    }
    void ReadTurn() const {
        auto const turn = ParseTurnPlayerInfo(Info.ValueStr);
        if (!turn) Problems.Unreadable(Info.ValueStr);
        Filter.HasTurn = turn.has_value();
        Filter.Turn = turn.value_or(TurnPlayerInfo());
    }

    // ---- values of several parts
    void ReadId() const {
        auto const parts = Split(Info.ValueStr, ':');
        auto const id = ParseInt64(parts[0]);
        if (!id) Problems.Unreadable(Info.ValueStr);
        Filter.Id = id.value_or(0);
        // The second part is optional. "12:" followed by the is_individual word gives Id 12 with
        // Flag set, and a plain "12" gives the same Id without it.
        Filter.Flag = parts.size() > 1 && parts[1] == ToStringCustom(is_individual);
    }
    void ReadIds() const {
        // Flag remembers which separator was used, for the filter to tell them apart: "1|2" sets
        // it and "1:2" does not. A text with both is split at "|" alone.
        Filter.Flag = Info.ValueStr.find('|') != std::string::npos;
        for (auto const part : Split(Info.ValueStr, Filter.Flag ? '|' : ':')) AddExpression(part);
    }
    void ReadIdAndAbility() const {
        auto const parts = Split(Info.ValueStr, ':');
        AddExpression(parts[0]);
        if (parts.size() < 2) return Problems.Unreadable(Info.ValueStr);
        // The ability is a keyword, kept as a number because Value is needed for the optional
        // third part.
        Filter.Number = int(Str2ContentKeyword(parts[1]));
        Filter.Flag = parts.size() > 2;  // the side that the card belonged to
        Filter.Value = Filter.Flag ? Str2ContentKeyword(parts[2]) : none;
    }
    void ReadIdAndNumber() const {
        auto const parts = Split(Info.ValueStr, ':');
        if (parts.size() < 2) return Problems.Unreadable(Info.ValueStr);
        Filter.Id = Number(parts[0]);
        Filter.Number = Number(parts[1]);
    }

    // ---- names. An unknown one matches no card.
    void ReadTribe() const {
        // Names no fixed tribe, so there is nothing to parse; the word itself stays in Value.
        if (Info.Name == tribe && Filter.Value == last_target) return;
        if (Info.Name == tribe && Filter.Value == any_tribe) {  // having a tribe means not being TribeAll
            Filter.Number = TribeAll;
            // Relies on ReadArgument having set IsEqual from the operator. tribe=any_tribe turns
            // true into false and so asks for "not TribeAll".
            Filter.IsEqual = !Filter.IsEqual;
            return;
        }
        Filter.Number = ParseTribe(Info.ValueStr, -1);
        if (Filter.Number != -1) return;
        Problems.Unknown(Info.ValueStr);
        Filter.Number = TribeMax;
    }
    void ReadClan() const {
        Filter.Number = ParseClan(Info.ValueStr, -1);
        if (Filter.Number != -1) return;
        Problems.Unknown(Info.ValueStr);
        Filter.Number = ClanAll;
    }
};
}  // namespace

// Fills the fields shared by all words first, because ReadTribe and ReadIdAndAbility then change
// some of them.
void ReadArgument(Argument argument, const ContentInfo& info, FilterArgument& f, SkillTextProblems& problems) {
    f.ValueStr = info.ValueStr;
    f.Value = info.Value;
    f.Op = ParseCompare(info.Operator);
    f.IsEqual = info.Operator == "=";
    // Points into f.ValueStr, which must therefore stay unchanged until the end of this function.
    std::string_view const value = f.ValueStr;
    ArgumentReader const reader{info, f, problems};
    // clang-format off
    switch (argument) {
        case Argument::None: case Argument::Text: return;
        case Argument::Flag: f.Flag = value == "true"; return;
        case Argument::SelfFlag: f.Flag = value == "self"; return;
        case Argument::TurnEndUpdate: f.Flag = value == "turn_end_update"; return;
        case Argument::Word: if (f.Value == none) problems.Unknown(value); return;
        case Argument::Number: f.Number = reader.Number(value); return;
        // Unlike Number, a value that is no number is accepted silently as 0.
        case Argument::NumberOrZero: f.Number = ParseInt32(value).value_or(0); return;
        case Argument::Suffix: f.Number = ParseInt32(info.CusomValue).value_or(0); return;
        case Argument::AttackCount:
            f.Flag = value == "pre_action";
            // Number is read just for a real count; with pre_action the flag alone carries the
            // meaning.
            if (!f.Flag) f.Number = reader.Number(value);
            return;
        case Argument::TurnIfAny: if (!value.empty()) reader.ReadTurn(); return;
        case Argument::Turn: return reader.ReadTurn();
        case Argument::Value: return reader.AddExpression(value);
        case Argument::Id: return reader.ReadId();
        case Argument::Ids: return reader.ReadIds();
        case Argument::IdAndAbility: return reader.ReadIdAndAbility();
        case Argument::IdAndNumber: return reader.ReadIdAndNumber();
        case Argument::Tribe: return reader.ReadTribe();
        case Argument::Clan: return reader.ReadClan();
    }
    // clang-format on
}
}  // namespace battle

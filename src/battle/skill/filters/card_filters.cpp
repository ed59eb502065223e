// Words that filter cards by kind, property, ability or number. Each word is a row of one table.
#include <algorithm>

#include "battle/rule_types.h"
#include "battle/skill/filters/filter_rows.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
namespace {
using enum ContentKeyword;
using Call = SkillFilterVariable;
using Card = BattleCardBase;
using F = CardFilter;

constexpr std::uint8_t NewKind = NewStyle | Kind;

// ---- building blocks
template <bool (*Test)(const Card&)>
bool When(const Call&, const F&, const Card& card) {
    // The test is a template argument, so each instance is a function of its own with the
    // signature that rows take, and nothing has to be stored beside it.
    return Test(card);
}
template <bool (*Test)(const Card&)>
bool WhenFlag(const Call&, const F& f, const Card& card) {
    // A false flag asks for the opposite: the evolution row then keeps the cards whose IsEvolution
    // is false.
    return Test(card) == f.Flag;
}
template <Ability A>
bool Has(const Call&, const F&, const Card& card) {
    return card.SkillApplyInformation.Has(A);
}
template <auto Query>
bool Does(const Call&, const F&, const Card& card) {
    return (card.*Query)();
}
// Replaces each card by the cards in one of its lists.
template <class Each>
void Expand(CardList& cards, Each&& each) {
    // The old list is moved aside so that the results can be collected in the same variable. A
    // card whose own list is empty contributes nothing, and the listed card itself isn't kept, so
    // the result may be shorter or longer than the input.
    CardList const from = std::move(cards);
    cards = {};
    for (auto& card : from) cards.AddAll(each(card));
}

// ---- shared checks
const BattlePlayerBase& SideOf(const Card& card) { return *card.SelfBattlePlayer; }
const CardList LastTargets(const Card& card) { return SideOf(card).GetLastTargetCardsList(0); }

template <auto Records>
bool HadTribe(const Call&, const F& f, const Card& card) {
    // Records are matched by the address of the card, so another copy of the same card doesn't
    // count. If the records of this card hold the tribes 1 and 3 and f.Number is 3, "=" passes and
    // "!=" fails. A card without a record fails "=" and passes "!=".
    for (auto& record : SideOf(card).*Records)
        if (record.Card == &card)
            for (int const tribe : record.Tribes)
                if (tribe == f.Number) return f.IsEqual;
    return !f.IsEqual;
}
bool IsAvariceSide(const BattlePlayerBase& side) {
    // One card in TurnDrawCards isn't enough: unless the class card has ForceAvarice, the side
    // needs at least two.
    return side.Class().SkillApplyInformation.Has(Ability::ForceAvarice) || side.TurnDrawCards.Count() > 1;
}
bool IsStrictDestroy(const Card& card) {
    // Narrower than the word "destroy", which asks only for IsDead(): a dead card is still turned
    // down if BanishDestroy, LeaveByGetOn or a MetamorphoseCard is set.
    return card.IsDead() && !card.DeathTypeInfo.BanishDestroy && !card.DeathTypeInfo.LeaveByGetOn &&
           !card.MetamorphoseCard;
}
bool HasWhenPlayNoSelectAndBurialRite(const Call&, const F&, const Card& card) {
    // Both answers are gathered over all when-play skills before deciding, since a later skill can
    // still spoil the result. A card with one skill that has the rite and another that lets the
    // user select fails, although no single skill does both.
    bool hasRite = false, asks = false;
    for (auto& skill : card.Skills())
        if (skill.IsWhenPlaySkill()) {
            hasRite |= skill.IsBurialRite();
            asks |= skill.IsUserSelectType();
        }
    return hasRite && !asks;
}

// Words without a case of their own become None, which is also a value that records are compared
// with, so such a word finds the records whose Ability is None instead of finding nothing.
DestroyedBySkillAbility AbilityOf(ContentKeyword word) {
    return word == when_play         ? DestroyedBySkillAbility::WhenPlay
           : word == when_accelerate ? DestroyedBySkillAbility::Accelerate
           : word == when_destroy    ? DestroyedBySkillAbility::WhenDestroy
                                     : DestroyedBySkillAbility::None;
}
// Lists a card once for each matching record of how it was destroyed.
template <class Fits>
void PerDestruction(CardList& cards, Fits&& fits) {
    // A card with three records of which two fit is listed twice, and a card without a fitting
    // record drops out. The size of the result is therefore a number of records, not of cards.
    CardList const from = std::move(cards);
    cards = {};
    for (auto& card : from)
        for (auto& record : card.DestroyedBySkillList)
            if (fits(record)) cards.Add(card);
}

// For example "cost<=3". ">:2" fits the cards with the lowest number above 2, "<:5" those with the highest number below
// 5. These and ">:=" and "<:=" may compare another number of the card.
struct Comparison {
    using Number = int (*)(const Card&);
    // The nearest operators depend on the whole list, so they are resolved here, once, into a
    // plain equality. The list is read only during construction, which lets callers pass the same
    // list that Keep then filters. In the body, op is the parameter, while Find changes the
    // member.
    Comparison(CompareOp op, int bound, Number value, Number ofNearest, const CardList& among)
        : op(op), bound(bound), value(value) {
        if (IsNearest(op)) Find(ofNearest, among);
    }
    bool operator()(const Card& card) const { return Compare(op, value(card), bound); }

private:
    // Looks for the number closest to the bound on the wanted side and turns the comparison into
    // "equal to that number". With bound 2 and the numbers 1, 2, 3 and 5, NearestAbove skips 1 and
    // 2 and settles on 3, while NearestFrom accepts the bound itself and settles on 2.
    void Find(Number of, const CardList& among) {
        bool const isAbove = op == CompareOp::NearestAbove || op == CompareOp::NearestFrom;
        bool const isEqualToo = op == CompareOp::NearestFrom || op == CompareOp::NearestUpTo;
        std::optional<int> nearest;
        for (auto& card : among) {
            int const v = of(card);
            // A number equal to the bound is skipped unless the operator includes it. Any other
            // number is skipped if it lies on the wrong side.
            if (v == bound ? !isEqualToo : (v > bound) != isAbove) continue;
            if (!nearest || (isAbove ? v < *nearest : v > *nearest)) nearest = v;
        }
        // Without a number on the wanted side no card may pass, hence Never. A nearest number of
        // -1 has the same result: with NearestBelow, bound 0 and the numbers -1 and -3, the search
        // settles on -1 and no card fits, not even the one with -3.
        op = nearest && *nearest != -1 ? CompareOp::Equal : CompareOp::Never;
        bound = nearest.value_or(0);
        // The cards must now be tested on the number the search has used, which can differ from
        // the one for plain operators. The base_offense row, for example, compares
        // BaseParameter->Atk normally but BaseAtk() for the nearest operators.
        value = of;
    }
    CompareOp op;
    int bound;
    Number value;
};
int AttackableCount(const Card& card) { return card.AttackableCount; }
int ChargeCount(const Card& card) { return card.SpellChargeCount; }
int Clan(const Card& card) { return card.Clan(); }
int CardId(const Card& card) { return card.CardId(); }

// Several ids. With "|", all comparisons must hold. With ":", each id adds its own cards.
template <int (*Id)(const Card&)>
void OfIds(const Call& call, const F& f, CardList& cards) {
    // Each id becomes a comparison of its own. Plain operators compare the number chosen by the
    // row through Id, while the nearest operators search and compare CardId whichever row is used.
    auto const fits = [&](const Expression& id, const CardList& among) {
        return Comparison(f.Op, id.Evaluate(call), Id, CardId, among);
    };
    // A single id filters the list in place, so the cards keep their order and f.Flag makes no
    // difference.
    if (f.Values.size() == 1) return cards.Keep(fits(f.Values[0], cards));
    // The copy gives each id the complete input for its search and its tests, whatever earlier ids
    // have removed or added.
    CardList const from = cards;
    // The flag stands for "|" and starts from the full list, which each id then narrows: "!=" with
    // 10|20 leaves the cards that are neither. Without it the list starts empty and grows id by
    // id, so the result is ordered by id first: cards 20, 10, 20 with "=" and 10:20 become 10, 20,
    // 20.
    if (!f.Flag) cards.Clear();
    for (auto const& id : f.Values) {
        auto const test = fits(id, from);
        if (f.Flag) {
            cards.Keep(test);
            continue;
        }
        for (auto& card : from)
            if (test(card)) cards.Add(card);
    }
}
int NormalCardId(const Card& card) { return card.BaseParameter->NormalCardId; }
int BaseCardId(const Card& card) { return card.BaseParameter->BaseCardId; }

// ---- what the screen shows now
bool IsBuffDetailShown(const Card& card, bool flag) {
    auto const& context = *card.GetBattle().context;
    // For a class card either state is enough, that of its side or its own. With flag false it
    // therefore passes as soon as one of them isn't shown, even if the other is.
    return (card.IsClass() && context.IsShowBuffDetail(SideOf(card)) == flag) || context.IsShowBuffDetail(card) == flag;
}
// The skill is kept by the battle's context and not by the card, so cards of the same battle share
// one answer. Callers use null as "no side log skill".
const SideLogInfo* SideLogSkill(const Card& card) { return card.GetBattle().context->SideLogSkill; }

void KeepFirstOfEachBaseCardId(const Call&, const F&, CardList& cards) {
    // Each card is compared with those already kept, so the first card of an id stays and the
    // order doesn't change. The ids 7, 8, 7 become 7, 8, whereas not_unique_base_card_id_card
    // would keep both cards with 7.
    CardList kept;
    for (auto& card : cards) {
        if (!kept.CountOf([&](const Card& k) { return k.BaseCardId() == card.BaseCardId(); })) kept.Add(card);
    }
    cards = std::move(kept);
}

using enum OperatorRule;
// A word either tests each card, compares a number of each card, or changes the whole list.
constexpr CardFilterRow Tests(ContentKeyword word, std::uint8_t places, Argument argument,
                              decltype(CardFilterRow::keeps) keeps, OperatorRule rule = OperatorRule::None) {
    // Filtering chooses its path by which of apply, value and keeps is set, so each of these three
    // helpers fills exactly one of them. With the default rule the answer of the test is final: a
    // test that depends on the operator has to read f.IsEqual itself, as HadTribe does.
    return {.word = word, .places = places, .argument = argument, .keeps = keeps, .rule = rule};
}
constexpr CardFilterRow Compares(ContentKeyword word, std::uint8_t places, Argument argument,
                                 decltype(CardFilterRow::value) value,
                                 decltype(CardFilterRow::nearest) nearest = nullptr) {
    // Without a number for the nearest operators, Filtering uses value for them too.
    return {.word = word, .places = places, .argument = argument, .value = value, .nearest = nearest};
}
constexpr CardFilterRow Changes(ContentKeyword word, std::uint8_t places, Argument argument,
                                decltype(CardFilterRow::apply) apply) {
    // Filtering hands over the list and does nothing afterwards, so the function has to apply the
    // operator, the flag and the values itself where its word has them.
    return {.word = word, .places = places, .argument = argument, .apply = apply};
}
// The table is constexpr, so the functions in it can't capture anything. What a word needs at run
// time comes from the call, the filter or the cards.
constexpr CardFilterRow CardWords[] = {
    // ---- kinds
    Tests(unit, NewKind, Argument::None, Does<&Card::IsUnit>),
    Tests(_class, NewKind, Argument::None, Does<&Card::IsClass>),
    Tests(field, NewKind, Argument::None, Does<&Card::IsField>),
    Tests(chant_field, NewKind, Argument::None, Does<&Card::IsChantField>),
    Tests(not_chant_field, NewKind, Argument::None,
          When<[](const Card& c) { return c.IsField() && !c.IsChantField(); }>),
    Tests(spell, NewKind, Argument::None, Does<&Card::IsSpell>),
    Tests(unit_and_class, NewKind, Argument::None, When<[](const Card& c) { return c.IsUnit() || c.IsClass(); }>),
    Tests(unit_and_allfield, NewKind, Argument::None, When<[](const Card& c) { return c.IsUnit() || c.IsField(); }>),
    Tests(unit_and_chant_field, NewKind, Argument::None,
          When<[](const Card& c) { return c.IsUnit() || c.IsChantField(); }>),
    Tests(unit_and_not_chant_field, Kind, Argument::None,
          When<[](const Card& c) { return c.IsUnit() || (c.IsField() && !c.IsChantField()); }>),
    Tests(spell_and_field, NewKind, Argument::None, When<[](const Card& c) { return c.IsSpell() || c.IsField(); }>),
    Tests(all, NewKind, Argument::None, When<[](const Card&) { return true; }>),
    Changes(last, NewKind, Argument::None,
            [](const Call&, const F&, CardList& cards) { KeepIndex(cards.Count() - 1, cards); }),
    Tests(none, Special, Argument::None, When<[](const Card&) { return false; }>),

    // ---- properties
    Changes(tribe, BothStyles, Argument::Tribe,
            [](const Call&, const F& f, CardList& cards) {
                // Comparing with f.IsEqual serves both operators: "=" keeps the cards of the tribe
                // and "!=" those outside it.
                if (f.Value != last_target)
                    return cards.Keep([&](const Card& card) { return card.IsTribe(f.Number) == f.IsEqual; });
                CardList const from = std::move(cards);  // lists a card once for each last target that shares a tribe
                cards = {};
                for (auto& card : from) {
                    // The targets come from the side of the tested card, not of the owner. For a
                    // card with the tribes 1 and 2 and targets with {2}, {3} and {1, 3}, "=" lists
                    // the card twice, for the first and third target, and "!=" once, for the
                    // second. Without last targets the card drops out with either operator.
                    auto const tribes = card.Tribe();
                    for (auto& target : LastTargets(card))
                        if (std::ranges::any_of(target.Tribe(), [&](int t) {
                                return std::ranges::find(tribes, t) != tribes.end();
                            }) == f.IsEqual)
                            cards.Add(card);
                }
            }),
    Tests(summon_moment_tribe, BothStyles, Argument::Tribe, HadTribe<&BattlePlayerBase::GameSummonMomentTribe>),
    Tests(play_moment_tribe, BothStyles, Argument::Tribe, HadTribe<&BattlePlayerBase::GamePlayMomentTribe>),
    Compares(clan, BothStyles, Argument::Clan, Clan),
    Changes(both_clan, NewStyle, Argument::Clan,
            [](const Call&, const F& f, CardList& cards) {
                // The sub class counts only if no class card fits by its main clan. Take main
                // clans 1 and 2 with sub classes 3 and 1: "=1" returns just the first card, and
                // the sub class 1 of the second isn't looked at. Cards other than class cards are
                // removed first, so they can't prevent the second step.
                cards.Keep([](const Card& card) { return card.IsClass(); });
                CardList main = cards;
                main.Keep(Comparison(f.Op, f.Number, Clan, Clan, cards));
                if (main.Empty())
                    cards.Keep([&](const Card& card) {
                        // IsPlayer() serves as the index: false reads element 0 and true element
                        // 1.
                        return Compare(f.Op, card.GetBattle().SubClassId[card.IsPlayer()], f.Number);
                    });
                else
                    cards = std::move(main);
            }),
    Tests(evolution, BothStyles, Argument::Flag, WhenFlag<[](const Card& c) { return c.IsEvolution; }>),
    Tests(selectable, NewStyle, Argument::None,
          [](const Call& call, const F&, const Card& card) {
              // Protection matters only against the other side, so cards on the owner's side pass
              // at once. For the rest, CantBeFocusedSkill blocks any owner, while
              // CantBeFocusedSpell blocks only an owner that is a spell.
              if (card.SelfBattlePlayer == call.OwnerCard.SelfBattlePlayer) return true;
              auto const& store = card.SkillApplyInformation;
              return !store.CantBeFocusedSkill() && !(call.OwnerCard.IsSpell() && store.CantBeFocusedSpell());
          }),
    Changes(unique_base_card_id_card, NewStyle, Argument::None, KeepFirstOfEachBaseCardId),
    Changes(not_unique_base_card_id_card, BothStyles, Argument::None,
            [](const Call&, const F&, CardList& cards) {
                // The count needs an unchanged copy because Keep is filtering the list meanwhile.
                // Each card also finds itself, so a repeated id means a count above 1.
                CardList const from = cards;
                cards.Keep([&](const Card& card) {
                    return from.CountOf([&](const Card& c) { return c.BaseCardId() == card.BaseCardId(); }) > 1;
                });
            }),
    // Known behaviour: both words keep cards with more life than attack, also "attack_is_larger".
    Tests(life_is_larger, NewStyle | OldTargetOnly, Argument::None,
          When<[](const Card& c) { return c.Atk() < c.Life(); }>),
    Tests(attack_is_larger, NewStyle | OldTargetOnly, Argument::None,
          When<[](const Card& c) { return c.Atk() < c.Life(); }>),
    Tests(is_inplay, BothStyles, Argument::Flag, WhenFlag<[](const Card& c) { return c.IsInplay(); }>),
    Tests(is_reanimate, NewStyle, Argument::Flag, WhenFlag<[](const Card& c) { return c.IsReanimate; }>),
    Tests(attacked, BothStyles, Argument::Flag,
          [](const Call& call, const F& f, const Card& card) {  // in online battles, all cards pass
              return !call.OwnerCard.GetBattle().IsSingleBattle ||
                     (card.AttackableCount != card.MaxAttackableCount()) == f.Flag;
          }),
    Tests(avarice, NewStyle, Argument::Flag, WhenFlag<[](const Card& c) { return IsAvariceSide(SideOf(c)); }>),
    Tests(include_self, NewStyle, Argument::Flag,
          [](const Call& call, const F& f, const Card& card) { return (&card == &call.OwnerCard) == f.Flag; }),
    Tests(is_owner, NewStyle, Argument::Flag, WhenFlag<[](const Card& c) { return c.IsPlayer(); }>),
    Tests(self_skill_drew_card, NewStyle, Argument::SelfFlag,
          [](const Call& call, const F& f, const Card& card) {
              // A false flag doesn't ask for the opposite here but keeps no card. With a true
              // flag, at most the card that DrewSkillCard of the owner's side points to passes,
              // compared by address.
              return f.Flag && SideOf(call.OwnerCard).DrewSkillCard == &card;
          }),
    Tests(self_skill_return_card, NewStyle, Argument::SelfFlag,
          [](const Call& call, const F& f, const Card& card) {
              return f.Flag && SideOf(call.OwnerCard).ReturnSkillCard == &card;
          }),
    Changes(select_cardlist, Special, Argument::Number,
            [](const Call&, const F& f, CardList& cards) { KeepIndex(f.Number, cards); }),

    // ---- replaces cards by the cards in their lists
    Changes(fusion_ingrediented_card_list, NewStyle, Argument::None,
            [](const Call&, const F&, CardList& cards) {
                Expand(cards, [](const Card& card) { return card.FusionIngredients(); });
            }),
    Changes(geton_card, NewStyle, Argument::None,
            [](const Call&, const F&, CardList& cards) {
                // The return type "auto&" hands over the member list itself. Without it the lambda
                // would return a copy of the list for each card.
                Expand(
                    cards, [](const Card& c) -> auto& { return c.SkillApplyInformation.Memory().GetOnCards; });
            }),
    Changes(getoff_card, NewStyle, Argument::None,
            [](const Call&, const F&, CardList& cards) {
                Expand(
                    cards, [](const Card& c) -> auto& { return c.GetOffCards; });
            }),
    Changes(last_burial_rite_card_list, NewStyle, Argument::None,
            [](const Call&, const F&, CardList& cards) {
                Expand(
                    cards,
                    [](const Card& c) -> auto& { return c.SkillApplyInformation.Memory().LastBurialRiteCardList; });
            }),
    Changes(skill_drew_card_list, NewStyle, Argument::None,
            [](const Call&, const F&, CardList& cards) {
                Expand(
                    cards, [](const Card& c) -> auto& { return c.SkillApplyInformation.Memory().SkillDrewCardList; });
            }),
    Changes(skill_summoned_card_list, NewStyle, Argument::None,
            [](const Call&, const F&, CardList& cards) {
                Expand(
                    cards,
                    [](const Card& c) -> auto& { return c.SkillApplyInformation.Memory().RandomSelectedCardList; });
            }),
    Changes(load_target, OldStyle, Argument::None,
            [](const Call& call, const F&, CardList& cards) {
                // Replaces the list without looking at it, so whatever earlier words have kept or
                // removed no longer matters. The next word, turn_destroyed_cards, does the same.
                cards = call.OwnerCard.SkillApplyInformation.Memory().SavedTargetList;
            }),
    Changes(turn_destroyed_cards, OldTargetOnly, Argument::Turn,
            [](const Call& call, const F& f, CardList& cards) {
                cards = SideOf(call.OwnerCard).GetSpecificTurnDestroyCards(f.Turn);
            }),

    // ---- what the screen shows
    Tests(is_watch, NewStyle, Argument::Flag,
          [](const Call& call, const F& f, const Card&) {
              // The answer depends on the owner's battle and not on the tested card, so the word
              // keeps either the whole list or nothing. A replay counts as not watching, even if
              // IsWatchBattle is set.
              auto const& battle = call.OwnerCard.GetBattle();
              return f.Flag == (battle.IsWatchBattle && !battle.IsReplayBattle);
          }),
    Changes(is_buff_detail, NewStyle, Argument::Flag,
            [](const Call&, const F& f, CardList& cards) {
                CardList kept;
                for (auto& card : cards) {
                    // Leaving the loop is enough because the side log skill is shared by the
                    // battle: if it is set, a list of cards from one battle ends up empty,
                    // whichever flag was asked for.
                    if (SideLogSkill(card)) break;
                    if (IsBuffDetailShown(card, f.Flag)) kept.Add(card);
                }
                cards = std::move(kept);
            }),
    Tests(is_fusion_info_or_is_not_sidelog, NewStyle, Argument::Flag,
          [](const Call&, const F& f, const Card& card) {
              bool const shown = card.IsInHand() || card.GetBattle().context->IsShowFusionInfo(card);
              // While a side log skill is set the left side is false for each card of that battle,
              // so a true flag keeps none of them and a false flag keeps them all.
              return (shown && !SideLogSkill(card)) == f.Flag;
          }),
    Tests(is_sidelog_by_when_destroy_and_buff_detail, NewStyle, Argument::Flag,
          [](const Call& call, const F& f, const Card& card) {
              // With a side log skill, its IsInvoked is compared with the flag, and a line without
              // a Skill counts as not invoked. Otherwise the buff detail decides.
              auto const* line = SideLogSkill(card);
              // This looks at the owner, not at the tested card, and is a second way to pass. The
              // two flags are therefore no opposites: while the owner is in hand, a false flag
              // lets each card pass, and a true flag still keeps those that fit by the line or the
              // buff detail.
              bool const isGone = !call.OwnerCard.IsInplay() && !call.OwnerCard.IsInHand();
              return (line ? (line->Skill && line->Skill->IsInvoked) == f.Flag : IsBuffDetailShown(card, f.Flag)) ||
                     isGone == f.Flag;
          }),

    // ---- abilities, for example ability=guard
    Tests(guard, AbilityWord, Argument::None, Has<Ability::Guard>, OthersKeepNone),
    Tests(killer, AbilityWord, Argument::None, Has<Ability::Killer>, OthersKeepNone),
    Tests(rush, AbilityWord, Argument::None, Has<Ability::Rush>, OthersKeepNone),
    Tests(quick, AbilityWord, Argument::None, Has<Ability::Quick>, OthersKeepNone),
    Tests(drain, AbilityWord, Argument::None, Has<Ability::Drain>, OthersKeepNone),
    Tests(sneak, AbilityWord, Argument::None, Has<Ability::Sneak>, OthersKeepNone),
    Tests(spell_charge, AbilityWord, Argument::None, Does<&Card::HasSpellCharge>, OthersKeepNone),
    Tests(when_accelerate, AbilityWord, Argument::None, Does<&Card::HasSkillAccelerate>, OthersKeepNone),
    Tests(when_crystallize, AbilityWord, Argument::None, Does<&Card::HasSkillCrystallize>, OthersKeepNone),
    Tests(enhance, AbilityWord, Argument::None, Does<&Card::HasSkillEnhance>, OthersKeepNone),
    Tests(troupe_flare, AbilityWord, Argument::None, Does<&Card::HasTroupeFlare>, OthersKeepNone),
    Tests(super_aero_lance, AbilityWord, Argument::None, Does<&Card::HasSuperAeroLance>, OthersKeepNone),
    Tests(necromance, AbilityWord, Argument::None, Does<&Card::HasSkillNecromance>, OthersKeepLacking),
    Tests(burial_rite, AbilityWord, Argument::None, Does<&Card::HasSkillBurialRite>, OthersKeepLacking),
    Tests(reanimate, AbilityWord, Argument::None, Does<&Card::HasSkillReanimate>, OthersKeepLacking),
    Tests(when_evolve, AbilityWord, Argument::None, Does<&Card::HasSkillWhenEvolve>, OthersKeepLacking),
    Tests(when_destroy, AbilityWord, Argument::None, Does<&Card::HasSkillWhenDestroy>, OthersKeepLacking),
    Tests(when_play_no_select_and_burial_rite, AbilityWord, Argument::None, HasWhenPlayNoSelectAndBurialRite,
          OthersKeepLacking),
    Tests(when_play, AbilityWord, Argument::None, When<[](const Card& c) { return c.HasSkillWhenPlay(false); }>,
          OthersKeepHaving),
    Tests(when_play_no_select, AbilityWord, Argument::None,
          When<[](const Card& c) { return c.HasSkillWhenPlay(true); }>, OthersKeepHaving),
    Tests(when_attack, AbilityWord, Argument::None,
          When<[](const Card& c) { return c.Skills().ReactsTo({Timing::OnBeforeAttackStart}); }>),
    Tests(when_fight, AbilityWord, Argument::None,
          When<[](const Card& c) { return c.Skills().ReactsTo({Timing::OnWhenFightStart}); }>),
    Tests(white_ritual, AbilityWord, Argument::None, When<[](const Card& c) { return c.IsTribe(TribeWhiteRitual); }>),
    Tests(destroy_white_ritual, AbilityWord, Argument::None,
          When<[](const Card& c) { return c.HasSkillDestroyTribe(TribeWhiteRitual); }>),
    Tests(stack_white_ritual, AbilityWord, Argument::None, Does<&Card::HasSkillStackWhiteRitual>),

    // ---- numbers, for example cost<=3
    Compares(base_cost, Compared | OldTargetOnly, Argument::Value, [](const Card& c) { return c.BaseParameter->Cost; }),
    Compares(cost, Compared, Argument::Value, [](const Card& c) { return c.Cost(); }),
    Compares(
        base_offense, Compared | OldStyle, Argument::Value, [](const Card& c) { return c.BaseParameter->Atk; },
        [](const Card& c) { return c.BaseAtk(); }),
    Compares(offense, Compared, Argument::Value, [](const Card& c) { return c.Atk(); }),
    Compares(base_life, Compared | OldStyle, Argument::Value, [](const Card& c) { return c.BaseParameter->Life; }),
    Compares(max_life, Compared, Argument::Value, [](const Card& c) { return c.MaxLife(); }),
    Compares(life, Compared, Argument::Value, [](const Card& c) { return c.Life(); }),
    Compares(chant_count, Compared | OldStyle, Argument::Value, [](const Card& c) { return c.ChantCount(); }),
    Changes(charge_count, OldStyle, Argument::Number,
            [](const Call&, const F& f, CardList& cards) {
                // Cards without spell charge have to go before the comparison is built. Otherwise
                // their ChargeCount could fit the bound, or be taken as the nearest number and
                // push out the cards that the word is about.
                cards.Keep([](const Card& c) { return c.HasSpellCharge(); });
                cards.Keep(Comparison(f.Op, f.Number, ChargeCount, ChargeCount, cards));
            }),
    Changes(id, Compared | OldStyle, Argument::Ids, OfIds<NormalCardId>),
    Changes(base_card_id, Compared | OldStyle, Argument::Ids, OfIds<BaseCardId>),
    Changes(attack_count, Compared | OldStyle, Argument::AttackCount,
            [](const Call&, const F& f, CardList& cards) {
                // With the flag set each card is measured against its own maximum, so there is no
                // common bound and f.Op isn't used.
                if (f.Flag) return cards.Keep([](const Card& c) { return c.AttackableCount < c.MaxAttackableCount(); });
                cards.Keep(Comparison(f.Op, f.Number, AttackableCount, AttackableCount, cards));
            }),
    Compares(max_attack_count, Compared | OldStyle, Argument::Number,
             [](const Card& c) { return c.MaxAttackableCount(); }),
    Compares(buff_count, Compared | OldStyle, Argument::Number,
             [](const Card& c) { return c.SkillApplyInformation.Count(Ability::Buff); }),
    Compares(buff_life_count, Compared | OldStyle, Argument::Number,
             [](const Card& c) { return c.SkillApplyInformation.Count(Ability::BuffLife); }),
    Compares(last_life, Compared | OldStyle, Argument::Number, [](const Card& c) { return c.LastLife(); }),
    Compares(game_changed_max_life_count, Compared | OldStyle, Argument::Number,
             [](const Card& c) { return c.ChangeMaxLifeCount(); }),
    Compares(rarity, Compared, Argument::Number, [](const Card& c) { return c.BaseParameter->Rarity; }),
    Tests(destroy, Compared | OldStyle, Argument::Flag, WhenFlag<[](const Card& c) { return c.IsDead(); }>),
    Tests(strict_destroy, Compared, Argument::Flag, WhenFlag<IsStrictDestroy>),
    Tests(previous_turn_attacked, Compared | OldStyle, Argument::Flag,
          WhenFlag<[](const Card& c) { return c.IsPreviousTurnAttacked; }>),
    Tests(has_skill, Compared | OldStyle, Argument::Flag, WhenFlag<[](const Card& c) { return c.HasAnySkill(); }>),
    Tests(is_chaos, Compared, Argument::Flag, WhenFlag<[](const Card& c) { return c.GetBattle().ChaosId != -1; }>),

    // ---- how a card was destroyed or returned
    Tests(destroyed_by, Compared | OldStyle, Argument::Word,
          [](const Call&, const F& f, const Card& card) {
              // One fitting record is enough. A card without records fails for both words, and
              // self_ability passes over the records where IsMe is false.
              for (auto& record : card.DestroyedBySkillList)
                  if (f.Value == both_ability || (f.Value == self_ability && record.IsMe)) return true;
              return false;
          }),
    Tests(returned_by, Compared | OldStyle, Argument::Word,
          [](const Call& call, const F& f, const Card& card) {
              // A card that no skill has returned fails whichever word is given, so it isn't
              // mistaken for one returned by the other side.
              if (!card.ReturnedSkill) return false;
              bool const isSameSide =
                  card.ReturnedSkill->OwnerCard->SelfBattlePlayer == call.OwnerCard.SelfBattlePlayer;
              // Any word other than self_ability asks for a skill from the side opposite to the
              // owner.
              return isSameSide == (f.Value == self_ability);
          }),
    Changes(destroyed_by_ability, Compared | OldStyle, Argument::Text,
            [](const Call&, const F& f, CardList& cards) {
                // Known behaviour: "when_destroy" doesn't mean Last Words here, but neither Fanfare nor Last Words.
                auto const wanted = f.Value == when_destroy ? DestroyedBySkillAbility::None : AbilityOf(f.Value);
                PerDestruction(cards, [&](auto& record) { return record.Ability == wanted; });
            }),
    Changes(destroyed_by_card_id, Compared | OldStyle, Argument::Value,
            [](const Call& call, const F& f, CardList& cards) {
                // The expression depends on the call and not on the card, so it is evaluated once
                // for the whole list.
                int const wanted = f.Values[0].Evaluate(call);
                PerDestruction(cards, [&](auto& record) { return record.BaseCardId == wanted; });
            }),
    Changes(destroyed_by_card_id_and_ability, Compared | OldStyle, Argument::IdAndAbility,
            [](const Call& call, const F& f, CardList& cards) {
                int const wanted = f.Values[0].Evaluate(call);
                // f.Value is needed for the side in this row, so the word for the ability is
                // stored in Number and turned back into a keyword here.
                auto const ability = AbilityOf(ContentKeyword(f.Number));
                // The conditions must meet in one record. A card with one record of the wanted id
                // and another of the wanted ability doesn't fit. The side, me or op, is checked
                // only if f.Flag is set.
                PerDestruction(cards, [&](auto& record) {
                    return record.BaseCardId == wanted && record.Ability == ability &&
                           (!f.Flag || f.Value == (record.IsMe ? me : op));
                });
            }),
};

// Keeps cards of the same kind as the owner. This row isn't part of CardWords, so a search by word
// doesn't find it, and OwnerKindFilter() is the way to get it.
constexpr CardFilterRow OwnerKind{card_type, 0, Argument::None, [](const Call& call, const F&, const Card& card) {
                                      auto const& owner = call.OwnerCard;
                                      if (owner.IsUnit()) return card.IsUnit();
                                      if (owner.IsSpell()) return card.IsSpell();
                                      // The chant field has to be asked for before the field, as
                                      // the rows above treat it as a field too. A chant field thus
                                      // keeps only chant fields, but any other field keeps fields
                                      // of both sorts.
                                      if (owner.IsChantField()) return card.IsChantField();
                                      if (owner.IsField()) return card.IsField();
                                      // An owner that is a class card keeps class cards. An owner
                                      // of none of these kinds puts no limit on the list.
                                      return !owner.IsClass() || card.IsClass();
                                  }};
}  // namespace

void KeepIndex(int index, CardList& cards) {
    CardList one;
    // An index outside the list gives an empty result instead of an error. The word "last" relies
    // on this: for an empty list it passes 0 - 1 = -1.
    if (index >= 0 && index < cards.Count()) one.Add(cards[index]);
    cards = std::move(one);
}
// The span refers to the constexpr table, which exists as long as the program runs, so callers may
// keep it and pointers to its rows.
std::span<const CardFilterRow> CardFilterRows() { return CardWords; }
const CardFilterRow* FindCardFilter(ContentKeyword word, std::uint8_t places) {
    return FindRow(CardFilterRows(), word, places);
}
const CardFilterRow& OwnerKindFilter() { return OwnerKind; }
ContentKeyword CardFilter::Word() const { return row->word; }

// Applies one word to the list in place. A row with apply does everything itself, a row with value
// compares a number, and the remaining rows test card by card. Needs row to be set, as it is read
// without a check.
void CardFilter::Filtering(const SkillFilterVariable& call, CardList& cards) const {
    if (row->apply) return row->apply(call, *this, cards);
    if (row->value) {
        // Values hold expressions that depend on the call, and only the first is used here.
        // Without any, the fixed Number is the bound.
        int const bound = Values.empty() ? Number : Values[0].Evaluate(call);
        // The comparison is complete before Keep removes the first card, so a nearest number is
        // sought in the whole incoming list.
        return cards.Keep(Comparison(Op, bound, row->value, row->nearest ? row->nearest : row->value, cards));
    }
    if (row->rule == OperatorRule::None)
        return cards.Keep([&](const Card& card) { return row->keeps(call, *this, card); });
    bool const isNot = Op == CompareOp::NotEqual;
    // With neither equality nor "!=", for example with "<", the rule of the row decides.
    // OthersKeepNone gives up here with an empty list.
    if (!IsEqual && !isNot && row->rule == OthersKeepNone) return cards.Clear();
    // IsEqual keeps the cards that pass the test, and "!=" those that fail it. For other operators
    // OthersKeepHaving acts like equality and OthersKeepLacking like "!=": with "<", when_play
    // keeps the cards that have such a skill, but when_evolve those without one.
    bool const wanted = IsEqual || (!isNot && row->rule == OthersKeepHaving);
    cards.Keep([&](const Card& card) { return row->keeps(call, *this, card) == wanted; });
}
}  // namespace battle

// Numbers that variables read from cards or from a side.
#include <algorithm>

#include "battle/moves/damage.h"
#include "battle/moves/short.h"
#include "battle/rule_types.h"
#include "battle/skill/filters/filter_rows.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
namespace {
using enum ContentKeyword;
using Call = SkillFilterVariable;
using Card = BattleCardBase;
using P = ParameterFilter;
using E = EnvironmentalFilter;
using Side = BattlePlayerBase;

// ---- from cards
template <auto Query>
int Of(const Call&, const P&, Card& card) {
    // The member is a template argument, so each row gets its own plain function with the
    // signature that ParameterFilterRow::value needs. Query must be callable without arguments.
    return (card.*Query)();
}
template <auto Field>
int Stored(const Call&, const P&, Card& card) {
    return card.*Field;
}
// Goes through BaseParameter instead of the card's own members, so base_cost and cost can differ
// for the same card.
template <auto Field>
int Master(const Call&, const P&, Card& card) {
    return card.BaseParameter->*Field;
}
// Lets a table row hold a lambda that needs nothing but the card. The lambda must have no
// captures, or it can't become the function pointer.
template <int (*Value)(const Card&)>
int Plain(const Call&, const P&, Card& card) {
    return Value(card);
}

// Ignores which turn a record belongs to, so callers have to narrow the records first. No records
// give 0.
int Sum(const std::vector<TurnAndIntValue>& records) {
    int sum = 0;
    for (auto const& record : records) sum += record.Value;
    return sum;
}
// For numbers in the texts on cards, which are 0 in the opponent's turn.
int OnOwnTurn(const Card& card, int value) { return card.IsSelfTurn() ? value : 0; }

// Adds up the records of all cards by turn, in the order in which the turns first occur.
struct TurnTotals {
    // A plain list instead of a map, because Give must keep the order in which the turns were
    // first added.
    std::vector<TurnAndIntValue> totals;
    void Add(const TurnAndIntValue& record, int factor = 1) {
        // Both the number and the side must match. Records of 2 and 4 in the own turn 3 and of 1
        // in the opponent's turn 3 make two totals, 6 and 1.
        auto at = std::ranges::find_if(
            totals, [&](auto& t) { return t.Turn == record.Turn && t.IsSelfTurn == record.IsSelfTurn; });
        // A new turn starts at 0 and the value is added below like for a known one. insert may
        // move the whole list, so its result has to replace the old iterator.
        if (at == totals.end()) at = totals.insert(at, {0, record.Turn, record.IsSelfTurn});
        at->Value += factor * record.Value;
    }
    // A turn that adds up to 0 is still given, for example damage of 3 with factor 1 and healing
    // of 3 with factor -1.
    void Give(std::vector<int>& out) const {
        for (auto const& total : totals) out.push_back(total.Value);
    }
};
// The meaning of the numbers depends on the turn argument: for a specific turn there is one sum
// per card, for all turns there is one sum per turn over all cards together. Card A with 2 in turn
// 1 and 1 in turn 2, and card B with 3 in turn 1, give 2 and 3 for turn 1, but 5 and 1 for all
// turns, if the sides match.
template <auto Records>
void SumByTurn(const Call&, const P& f, const CardList& cards, std::vector<int>& out) {
    // Here a card without records still gives a 0, so the results line up with the cards. In the
    // branch for all turns such a card adds nothing.
    if (!f.Turn.IsAllTurn) {
        for (auto& card : cards) out.push_back(Sum(Records(card, f.Turn)));
        return;
    }
    TurnTotals totals;
    for (auto& card : cards)
        for (auto const& record : Records(card, f.Turn)) totals.Add(record);
    totals.Give(out);
}
// Damage minus healing for each turn, over all cards. Damage of 5 and healing of 2 in turn 2, then
// healing of 3 in turn 4, give 3 and -3.
void AmountByTurn(const Call&, const P& f, const CardList& cards, std::vector<int>& out) {
    // A specific turn gives no number at all, not a 0, so First() returns an empty optional.
    if (!f.Turn.IsAllTurn) return;
    TurnTotals totals;
    for (auto& card : cards)
        for (auto const& record : GetSpecificTurnDamageValueList(card, f.Turn)) totals.Add(record);
    // Runs after all the damage is added, so turns with nothing but healing come last in the
    // result, even if they were earlier in the battle.
    for (auto& card : cards)
        for (auto const& record : GetSpecificTurnHealValueList(card, f.Turn)) totals.Add(record, -1);
    totals.Give(out);
}

// Null means that the card has no such array. At() turns that into -1, so callers need no test of
// their own.
const Vec<int>* GenericArray(const Card& card) {
    auto const& memory = card.SkillApplyInformation.Memory();
    return memory.HasSkillGenericValueArray ? &memory.SkillGenericValueArray : nullptr;
}
// -1 stands for a missing list and for an index outside it. A stored -1 looks the same to the
// callers.
int At(const Vec<int>* list, int index) { return list && index >= 0 && index < list->Count() ? list->At(index) : -1; }
// Looks for a value with this name first, and reads the text as an index into the array if there
// is none. "2" gives the value named "2" if it exists, else element 2 of the array. A text that is
// neither gives -1.
int FixedGenericValue(const P& f, const Card& card) {
    // Both arms are string_views, so key points directly at the literal or at the filter's own
    // text.
    std::string_view const key = f.ValueStr.empty() ? std::string_view("0") : std::string_view(f.ValueStr);
    for (auto& named : card.SkillApplyInformation.Memory().SkillGenericKeyAndValue)
        if (named.Key == key) return named.Value;
    auto const index = ParseInt32(key);
    return index ? At(GenericArray(card), *index) : -1;
}

// The individual id is added as a number: 1000 with IndividualId 7 gives 1007. KeyOfSkillId()
// appends digits instead, so the two results can't be exchanged. Without a skill the flag has no
// effect.
std::int64_t IdOf(const Call& call, const FilterArgument& f) {
    return f.Id + (f.Flag && call.Skill ? call.Skill->IndividualId : 0);
}
// Gives -1 for a card that has no list under this id, while a list that exists but is empty gives
// nothing. The number of results can therefore differ from the number of cards.
void LoadTargetCardIds(const Call& call, const P& f, const CardList& cards, std::vector<int>& out) {
    for (auto& card : cards) {
        auto const* ids = LoadTargetCardId(card, IdOf(call, f));
        if (!ids)
            out.push_back(-1);
        else
            for (int const id : *ids) out.push_back(id);
    }
}
void RemainActionCountSkillId(const Call& call, const P& f, const CardList& cards, std::vector<int>& out) {
    // BanId is compared as text, so the id is converted once before the loops.
    auto const id = std::to_string(IdOf(call, f));
    for (auto& card : cards) {
        // At most one number per card. A matching preprocess without a count leaves this empty,
        // and the search goes on to the next one.
        std::optional<int> count;
        for (auto& skill : card.Skills())
            for (auto& preprocess : skill.PreprocessList)
                if (!count && preprocess.BanId == id) count = preprocess.RemainActionCount();
        if (count) out.push_back(*count);
    }
    // Makes the result 0 instead of nothing, even for an empty card list. The test is on the whole
    // of out, so numbers that the caller already had in it also prevent the 0.
    if (out.empty()) out.push_back(0);
}
void RemainActionCountFromSelf(const Call& call, const P&, const CardList& cards, std::vector<int>& out) {
    for (auto& card : cards)
        for (auto& skill : card.Skills()) {
            // An attached skill belongs to the card that gave it, so the giver's owner is compared
            // below. If no giver is known, the skill counts as the card's own.
            auto const* giver = skill.IsAttachedSkill ? skill.GetAttachSkill() : nullptr;
            auto const& source = giver ? *giver->OwnerCard : card;
            // The index alone is not enough to tell cards apart here; the side has to match as
            // well. Card 5 of one side is not taken for card 5 of the other.
            if (source.Index != call.OwnerCard.Index || source.IsPlayer() != call.OwnerCard.IsPlayer()) continue;
            // Every count is added, so one card may give several numbers, unlike in
            // RemainActionCountSkillId.
            for (auto& preprocess : skill.PreprocessList)
                if (auto const count = preprocess.RemainActionCount()) out.push_back(*count);
        }
    if (out.empty()) out.push_back(0);
}

// A row needs either value or all; where value is nullptr, all must be set, because Filtering()
// and First() call value without a test. FindRow() takes the first row with a word, so a second
// row for the same word would have no effect. odd_charge_count and even_charge_count split the
// charges: 5 gives 3 and 2.
constexpr ParameterFilterRow ParameterRows[] = {
    {base_cost, Master<&CardParameter::Cost>},
    {cost, Of<&Card::Cost>},
    {last_cost, Stored<&Card::LastCost>},
    {last_used_pp_count, Stored<&Card::PlayedCost>},
    {base_offense, Master<&CardParameter::Atk>},
    {offense, Plain<[](const Card& c) { return c.Atk(); }>},
    {base_life, Master<&CardParameter::Life>},
    {max_life, Of<&Card::MaxLife>},
    {life, Of<&Card::Life>},
    {charge_count, Stored<&Card::SpellChargeCount>},
    {odd_charge_count, Plain<[](const Card& c) { return (c.SpellChargeCount + 1) / 2; }>},
    {even_charge_count, Plain<[](const Card& c) { return c.SpellChargeCount / 2; }>},
    {chant_count, Of<&Card::ChantCount>},
    {id, Plain<[](const Card& c) {
         return c.IsChoiceEvolutionCard() ? c.BaseParameter->BaseCardId : c.BaseParameter->NormalCardId;
     }>},
    {base_card_id, Master<&CardParameter::BaseCardId>},
    {attack_count, Stored<&Card::AttackableCount>},
    {max_attack_count, Of<&Card::MaxAttackableCount>},
    {buff_count, Plain<[](const Card& c) { return c.SkillApplyInformation.Count(Ability::Buff); }>},
    // Known behaviour: the same as buff_count.
    {buff_life_count, Plain<[](const Card& c) { return c.SkillApplyInformation.Count(Ability::Buff); }>},
    {last_life, Of<&Card::LastLife>},
    {game_changed_max_life_count, Of<&Card::ChangeMaxLifeCount>},
    {fixed_generic_value, [](const Call&, const P& f, Card& card) { return FixedGenericValue(f, card); },
     Argument::Text},
    {fixed_generic_value_initial,
     [](const Call&, const P& f, Card& card) {
         int const value = FixedGenericValue(f, card);
         // The number at the end of the word is the fallback. It also replaces a stored value of
         // -1, which can't be told from a missing one.
         return value == -1 ? f.Number : value;
     },
     Argument::Suffix},
    {random_generic_value,
     [](const Call&, const P& f, Card& card) {
         // The number in the text is an index into the array; the element found there is the limit
         // for the draw.
         int const greatest = At(GenericArray(card), f.Number);
         // A missing element (-1), a 0 or a negative limit gives 0 without a call of StableRandom.
         // A limit of 3 calls StableRandom(4).
         return greatest < 1 ? 0 : card.GetBattle().StableRandom(greatest + 1);
     },
     Argument::NumberOrZero},
    {load_target_card_id, nullptr, Argument::Id, LoadTargetCardIds},
    {damage_count,
     [](const Call&, const P& f, Card& card) {
         return f.Flag ? card.DamagedCounter.SelfTurnDamage : card.DamagedCounter.OpponentTurnDamage;
     },
     Argument::SelfFlag},
    {turn_damage_value, nullptr, Argument::Turn, SumByTurn<&GetSpecificTurnDamageValueList>},
    {turn_damage_count,
     [](const Call&, const P& f, Card& card) { return int(GetSpecificTurnDamageValueList(card, f.Turn).size()); },
     Argument::Turn},
    {turn_damage_count_text,
     [](const Call&, const P& f, Card& card) {
         // Counts records, not their values: two records of 3 and 4 give 2 here, but 7 in
         // turn_damage_value.
         return OnOwnTurn(card, int(GetSpecificTurnDamageValueList(card, f.Turn).size()));
     },
     Argument::Turn},
    {turn_caused_damage_from_unit, nullptr, Argument::Turn, SumByTurn<&GetSpecificTurnCausedDamageValueList>},
    {turn_heal_value,
     [](const Call&, const P& f, Card& card) { return Sum(GetSpecificTurnHealValueList(card, f.Turn)); },
     Argument::Turn},
    {turn_heal_count,
     [](const Call&, const P& f, Card& card) { return int(GetSpecificTurnHealValueList(card, f.Turn).size()); },
     Argument::Turn},
    {turn_heal_count_text,
     [](const Call&, const P& f, Card& card) {
         return OnOwnTurn(card, int(GetSpecificTurnHealValueList(card, f.Turn).size()));
     },
     Argument::Turn},
    {turn_amount_value, nullptr, Argument::Turn, AmountByTurn},
    {turn_buff_count, [](const Call&, const P& f, Card& card) { return GetSpecificTurnBuffCount(card, f.Turn); },
     Argument::Turn},
    {turn_add_pp_count,
     [](const Call&, const P& f, Card& card) { return int(GetSpecificTurnPpHealList(card, f.Turn).size()); },
     Argument::Turn},
    {turn_accelerate_count,
     [](const Call&, const P& f, Card& card) { return GetSpecificTurnAcceleratedCardList(card, f.Turn).Count(); },
     Argument::Turn},
    {turn_accelerate_count_text,
     [](const Call&, const P& f, Card& card) {
         return OnOwnTurn(card, GetSpecificTurnAcceleratedCardList(card, f.Turn).Count());
     },
     Argument::Turn},
    {random_index,
     [](const Call&, const P& f, Card& card) {
         auto const& memory = card.SkillApplyInformation.Memory();
         // Gives -1 if the card has no random array or the index is outside it. An argument that
         // isn't a number reads element 0.
         return At(memory.HasSkillRandomArray ? &memory.SkillRandomArray : nullptr, f.Number);
     },
     Argument::NumberOrZero},
    {troupe_flare_count, Of<&Card::TroupeFlareCount>},
    {aero_lance_count, Of<&Card::AeroLanceCount>},
    {super_aero_lance_count, Of<&Card::SuperAeroLanceCount>},
    {white_ritual_stack, Plain<[](const Card& c) { return c.SkillApplyInformation.WhiteRitualCount; }>},
    {remain_action_count_skill_id, nullptr, Argument::Id, RemainActionCountSkillId},
    {remain_action_count_from_self, nullptr, Argument::None, RemainActionCountFromSelf},
    {turn_play_other_count,
     [](const Call& call, const P&, Card& card) {
         // A card doesn't count its own play. With 3 plays this turn the result is 2 for the
         // played card itself and 3 for a different one. The cards are compared by address, so a
         // copy would count as another card.
         return card.Self().GetCurrentTurnPlayCount() - (call.CheckerOption.PlayedCard == &card);
     }},
    {fusion_count, Plain<GetFusionCount>},
    {turn_start_life, nullptr, Argument::TurnIfAny,
     [](const Call&, const P& f, const CardList& cards, std::vector<int>& out) {
         for (auto& card : cards) {
             // A copy for each card, because the filter is const and the default below depends on
             // whose turn it is for that card.
             auto turn = f.Turn;
             if (!f.HasTurn) {  // the current turn
                 turn.TargetPlayer = card.IsSelfTurn() ? TurnPlayerInfo::Player::Me : TurnPlayerInfo::Player::Op;
                 turn.TurnOffset = 0;
             }
             for (auto const& record : GetSpecificTurnStartLifeList(card, turn)) out.push_back(record.Value);
         }
     }},
    {is_turn, [](const Call&, const P& f, Card& card) { return int(card.IsSelfTurn() == f.Flag); }, Argument::SelfFlag},
    {skill_activated_count, Of<&Card::SkillActivatedCount>},
    {this_turn_skill_activated_count, Stored<&Card::ThisTurnSkillActivatedCount>},
    {skill_id_activated_count,
     [](const Call&, const P& f, Card& card) {
         int count = 0;
         for (auto& record : card.SkillActivationList) count += record.SkillId == f.Id;
         return count;
     },
     Argument::Id},
    {distinct_base_card_and_random_index,
     [](const Call&, const P& f, Card& card) {
         // The first attached skill that has selected indexes and was created by a card with this
         // base id decides the result. With indexes 0 and 2, the number 2 gives 1 and the number 1
         // gives 0, and later skills are not looked at.
         for (auto& attached : card.SkillApplyInformation.Memory().AttachedSkillsInfo) {
             auto const* indexes = attached.Skill ? attached.Skill->SelectedIndex(card) : nullptr;
             if (!indexes || !attached.CreatorSkill || attached.CreatorSkill->OwnerCard->BaseCardId() != f.Id) continue;
             for (int const index : *indexes)
                 if (index == f.Number) return 1;
             return 0;
         }
         return 0;
     },
     Argument::IdAndNumber},
    {activated_random_array,
     [](const Call&, const P& f, Card& card) {
         // The first skill with the keyword random_array decides, even if a later one has the
         // number among its indexes.
         for (auto& skill : card.Skills())
             if (skill.Declaration().Keyword == SkillKeyword::random_array)
                 return int(Contains(skill.GetAllSkillSelectedIndex(card), f.Number));
         return 0;
     },
     Argument::Number},
    {skill_healing_value, Plain<[](const Card& c) {
         int sum = 0;
         for (int const healed : c.SkillApplyInformation.Memory().SkillHealList) sum += healed;
         return sum;
     }>},
};

// ---- from a side
template <auto Field>
int Of(const Call&, const E&, const Side& side) {
    // Shares its name with the card version above. The function type in the row selects the right
    // one. Flags such as IsShortageDeckLose become 0 or 1.
    return side.*Field;
}
template <auto Records>
int SumOf(const Call&, const E&, const Side& side) {
    int sum = 0;
    for (auto& record : side.*Records) sum += record.Value;
    return sum;
}
template <auto Query>
int InTurn(const Call&, const E& f, const Side& side) {
    return (side.*Query)(f.Turn);
}
// Gives 0 while the side still has turns to wait: EpTotal 3 with a wait of 2 gives max_ep 0, and 3
// once the wait is 0. The plain ep row reads CurrentEpCount without this condition.
template <auto Field>
int OnceItMayEvolve(const Call&, const E&, const Side& side) {
    return side.EvolveWaitTurnCount < 1 ? side.*Field : 0;
}

// Every row needs a value function, since there is no all here and Filtering() calls it without a
// test. Some rows, such as damage and last_necromance_count, read the call and ignore the side.
// first_player_turn and second_player_turn give -1 for the side they don't apply to.
constexpr EnvironmentalFilterRow EnvironmentalRows[] = {
    {max_pp, Of<&Side::PpTotal>},
    {pp, Of<&Side::Pp>},
    {max_ep, OnceItMayEvolve<&Side::EpTotal>},
    {ep, Of<&Side::CurrentEpCount>},
    {usable_ep, OnceItMayEvolve<&Side::CurrentEpCount>},
    {turn, Of<&Side::Turn>},
    {first_player_turn, [](const Call&, const E&, const Side& s) { return s.IsGameFirst() ? s.Turn : -1; }},
    {second_player_turn, [](const Call&, const E&, const Side& s) { return s.IsGameFirst() ? -1 : s.Turn; }},
    {damage, [](const Call& call, const E&, const Side&) { return call.CheckerOption.DefaultDamage.Damage; }},
    {fixed_damage, [](const Call& call, const E&, const Side&) { return call.CheckerOption.FixedDamage.Damage; }},
    {last_necromance_count, [](const Call& call, const E&, const Side&) { return call.CheckerOption.NecromanceCount; }},
    {game_necromance_count, Of<&Side::GameNecromanceCount>},
    {game_used_pp_count, Of<&Side::GameUsedPpCount>},
    {play_count,
     [](const Call& call, const E& f, const Side& side) {
         if (f.HasTurn) return side.GetSpecificTurnPlayCount(f.Turn);
         // IsPrePlay adds 1 as a bool: 2 cards played and a third about to be played give 3. A
         // turn named in the text takes the branch above and gets no such addition.
         return side.GetCurrentTurnPlayCount() + call.IsPrePlay;  // with the card that is to be played
     },
     Argument::TurnIfAny},
    {game_condition_fulfilled_turn_playcount,
     [](const Call&, const E& f, const Side& side) {
         // Counts turns, not cards. The operator and number of the filter are used up here, on
         // each turn: with "at least 2", own turns of 1, 2 and 4 plays give 2. Records from the
         // other side's turns are left out.
         int turns = 0;
         for (auto& record : side.TurnPlayCardCountInfo)
             turns += record.IsSelfTurn == side.IsPlayer && Compare(f.Op, record.Value, f.Number);
         return turns;
     },
     Argument::Number},
    {rally_count, Of<&Side::RallyCount>},
    {deck_banish_count, Of<&Side::DeckBanishCount>},
    {turn_evolve_count,
     [](const Call&, const E& f, const Side& side) {
         return f.HasTurn ? side.GetSpecificTurnEvolveCount(f.Turn) : side.GetCurrentTurnEvolveCount();
     },
     Argument::TurnIfAny},
    {game_used_ep_count, Of<&Side::UsedEpCount>},
    {shortage_deck_lose, Of<&Side::IsShortageDeckLose>},
    {quest_stage_id, [](const Call&, const E&, const Side& side) { return side.GetBattle().QuestStageId; }},
    {random, [](const Call&, const E& f, const Side& side) { return side.GetBattle().StableRandom(f.Number); },
     Argument::Number},
    {turn_when_healing_count,
     [](const Call&, const E& f, const Side& side) { return side.GetSpecificTurnWhenHealingCount(f.Turn, false); },
     Argument::Turn},
    {turn_when_healing_count_text,
     [](const Call&, const E& f, const Side& side) { return side.GetSpecificTurnWhenHealingCount(f.Turn, true); },
     Argument::Turn},
    {game_super_aero_lance_count,
     [](const Call&, const E&, const Side& side) { return side.GameSuperAeroLanceCards.Count(); }},
    {game_resonance_start_count, Of<&Side::GameResonanceStartCount>},
    {turn_resonance_start_count, Of<&Side::TurnResonanceStartCount>},
    {last_inplay_white_ritual_stack, Of<&Side::LastInplayWhiteRitualStack>},
    {game_used_white_ritual_stack, Of<&Side::GameUsedWhiteRitualCount>},
    {load_turn_skill_id,
     [](const Call& call, const E& f, const Side& side) {
         return side.GetAttachTurnBySkillId(KeyOfSkillId(f.ValueStr, call.Skill));
     },
     Argument::Text},
    {game_skill_return_card_count, SumOf<&Side::GameSkillReturnCardCountList>},
    {turn_skill_return_card_count, InTurn<&Side::GetSpecificTurnSkillReturnCardCount>, Argument::Turn},
    {turn_enhance_card_count, InTurn<&Side::GetSpecificTurnEnhanceCardCount>, Argument::Turn},
    {game_skill_discard_count, SumOf<&Side::GameSkillDiscardCountList>},
    {turn_skill_discard_count, InTurn<&Side::GetSpecificTurnSkillDiscardCount>, Argument::Turn},
    {game_buff_count, SumOf<&Side::GameSkillBuffCountList>},
    {game_skill_metamorphose_count, SumOf<&Side::GameSkillMetamorphoseCountList>},
    {chara_id, [](const Call&, const E&, const Side& side) { return side.GetBattle().CharaId[side.IsPlayer]; }},
    {game_play_count,
     [](const Call&, const E&, const Side& side) {
         int sum = 0;
         // Sums the plays in the side's own turns. Own turns with 2 and 3 plays and an opponent's
         // turn with 1 give 5.
         for (auto& record : side.TurnPlayCardCountInfo) sum += record.IsSelfTurn == side.IsPlayer ? record.Value : 0;
         return sum;
     }},
};
}  // namespace

// Builds the text key for looking up a skill id. "123:is_individual" with IndividualId 45 becomes
// "12345". Code that stores under such a key must build it in the same way, or the lookup won't
// match.
std::string KeyOfSkillId(std::string_view text, const SkillBase* skill) {
    auto const parts = Split(text, ':');
    std::string key(parts[0]);
    // Without a skill, or with a different second part, the key is the first part alone.
    if (skill && parts.size() > 1 && parts[1] == ToStringCustom(is_individual))
        key += std::to_string(skill->IndividualId);
    return key;
}

// The span views a constant table that lives as long as the program, so pointers to rows may be
// kept.
std::span<const ParameterFilterRow> ParameterFilterRows() { return ParameterRows; }
std::span<const EnvironmentalFilterRow> EnvironmentalFilterRows() { return EnvironmentalRows; }
// Returns null for a word that has no row here.
const ParameterFilterRow* FindParameterFilter(ContentKeyword word) { return FindRow(ParameterFilterRows(), word); }
const EnvironmentalFilterRow* FindEnvironmentalFilter(ContentKeyword word) {
    return FindRow(EnvironmentalFilterRows(), word);
}

// Appends to out and doesn't clear it. Rows with value give one number per card in the order of
// the cards; rows with all may give more or fewer.
void ParameterFilter::Filtering(const SkillFilterVariable& call, const CardList& cards, std::vector<int>& out) const {
    if (row->all) return row->all(call, *this, cards, out);
    for (auto& card : cards) out.push_back(row->value(call, *this, card));
}
// For a row with value, just the first card is evaluated, so random_generic_value makes no draws
// for the others. A row with all works through the whole list and may give a number even without
// cards, as the remain_action_count rows do with 0.
std::optional<int> ParameterFilter::First(const SkillFilterVariable& call, const CardList& cards) const {
    if (!row->all) return cards.Empty() ? std::optional<int>() : row->value(call, *this, cards[0]);
    std::vector<int> values;
    row->all(call, *this, cards, values);
    return values.empty() ? std::optional<int>() : values[0];
}
int EnvironmentalFilter::Filtering(const SkillFilterVariable& call, BattlePlayerBase& side) const {
    return row->value(call, *this, side);
}
}  // namespace battle

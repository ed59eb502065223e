// What the server must tell the opponent's client, which can't see the cards: whether a condition on hidden cards is
// true, and what a skill counts. A record says which skill needs the result, and about which cards.
#include <algorithm>

#include "battle/online/online_battle.h"
#include "battle/online/questions/skill_wording.h"
#include "battle/online/records/record_makers.h"
#include "battle/online/records/register_tool.h"
#include "battle/rule_types.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::Json;
using quivel::CardBasePrm;
using Place = NetworkCardPlaceState;
using enum ContentKeyword;
namespace {
using Comparisons = std::vector<SkillVariableComareFilter>;

const Comparisons& ConditionOf(const SkillBase& skill) {
    return skill.Declaration().ConditionFilterCollection.VariableCompareFilter;
}
// Returns null if the skill has no such preprocess. AnyText accepts that, other users must test
// for it.
const Comparisons* LimitOf(const SkillBase& skill) {
    auto const* const limit = skill.Declaration().FindPreprocess(preprocess_condition);
    return limit ? &limit->Comparisons : nullptr;
}
template <class Holds>
bool AnyText(const Comparisons* all, Holds&& holds) {
    // Null means that there are no comparisons, so nothing holds.
    return all && std::ranges::any_of(*all, [&](auto& compare) { return holds(std::string_view(compare.Text)); });
}
// Finds the number after a word and an operator, for example in "base_card_id=900011010}".
std::optional<int> NumberBehind(std::string_view text, std::string_view word) {
    auto const at = text.find(word);
    if (at == text.npos) return {};
    auto rest = text.substr(at + word.size());
    // If the digits reach the end of the text, the search finds no other character and the size is
    // used instead.
    return ParseInt32(rest.substr(0, std::min(rest.find_first_not_of("0123456789"), rest.size())));
}
// Returns strings in both cases, with "ne" in front of those to exclude: tribe 5 gives "5" or
// "ne5".
std::vector<std::string> TribeCodes(std::string_view text, bool isNotEqual) {
    std::vector<std::string> codes;
    for (auto const tribe : CardBasePrm::CreateTribeTypeList(text, true, isNotEqual))
        codes.push_back((isNotEqual ? "ne" : "") + std::to_string(int(tribe)));
    return codes;
}

// ---- which cards are counted, from the words of the text
class Counted {
public:
    Counted(int place, int skillTargetId) : place_(place), skillTargetId_(skillTargetId) {}
    // The first value for a key wins, so a later comparison can't replace it. Place and skill
    // target are added along with a real condition and never alone: data stays null if the text
    // names none, and General depends on that.
    void Add(std::string_view key, Json values) {
        if (data.Has(key)) return;
        data.Set(key, std::move(values));
        if (place_ != int(Place::None)) data.Set("state", place_);
        if (skillTargetId_) data.Set("skillTarget", std::to_string(skillTargetId_));
    }
    void ReadPath(std::string_view path) {
        if (!FindSegmentWith(path, {"clan"}).empty()) Add("clan", std::vector{int(CardBasePrm::GetClanType(path))});
        if (!FindSegmentWith(path, {"tribe"}).empty()) AddTribes(path);
        AddKinds(path);
        if (auto const id = FindSegmentWith(path, {"base_card_id"}); !id.empty()) {
            // The two words can't be mistaken for each other: in "base_card_id!=5" the '!' stands
            // between the name and the '=', so just the first one matches.
            auto const other = NumberBehind(id, "base_card_id!="), same = NumberBehind(id, "base_card_id=");
            if (other) Add("excludeList", std::vector{*other});
            if (same) Add("baseCardId", std::vector{*same});
        }
        if (!FindSegmentWith(path, {"spell_charge"}).empty()) Add("libraryType", std::vector{SpellChargeAll});
        if (!FindSegmentWith(path, {"unique_base_card_id_card"}).empty())
            Add("duplication", std::vector<std::string>{"cardId"});
        AddBaseCost(FindSegmentWith(path, {"base_cost"}));
    }
    Json data;

private:
    // Tribes to exclude are sent as strings such as "ne5", the others as plain numbers. That is
    // why TribeCodes serves the first case alone.
    void AddTribes(std::string_view path) {
        bool const isNotEqual = Mentions(path, "tribe!=");
        if (isNotEqual) return Add("tribe", TribeCodes(path, true));
        std::vector<int> codes;
        for (auto const tribe : CardBasePrm::CreateTribeTypeList(path, true, false)) codes.push_back(int(tribe));
        Add("tribe", codes);
    }
    // A word for a card type counts only if the path also names one of the zones listed with it.
    // So "unit" is read for the deck or discarded cards but not for the hand.
    void AddKinds(std::string_view path) {
        auto const names = [&](Words places, std::string_view kind) {
            return !FindSegment(path, places).empty() && !FindSegmentWith(path, {kind}).empty();
        };
        std::vector<int> kinds;
        if (names({"hand_other_self", "hand", "discarded_card"}, "field")) kinds = {Amulet, CountAmulet};
        if (names({"deck", "discarded_card"}, "unit")) kinds.push_back(Follower);
        if (names({"hand", "hand_other_self", "discarded_card"}, "spell")) kinds.push_back(Spell);
        if (!kinds.empty()) Add("charType", kinds);
    }
    // Reads one limit: "base_cost>=3" becomes ["ge3"] and "base_cost=3" becomes [3]. The last
    // search can't hit the other two forms, because there the '=' doesn't directly follow the
    // name.
    void AddBaseCost(std::string_view segment) {
        for (std::string_view const op : {">=", "<="})
            if (auto const cost = NumberBehind(segment, "base_cost" + std::string(op)))
                return Add("baseCost", std::vector{std::string(MakeParameterOptionText(op)) + std::to_string(*cost)});
        if (auto const cost = NumberBehind(segment, "base_cost=")) Add("baseCost", std::vector{*cost});
    }
    int place_, skillTargetId_;
};
// The same for numbers in options, where each kind is a single value.
Json FromOptionValue(std::string_view text) {
    auto filter = Json::EmptyObject();
    Json::Array tribes;
    // Each part between dots is read alone, so a "!=" negates just its own part.
    for (auto const segment : Split(text, '.')) {
        bool const isNot = Mentions(segment, "!=");
        auto const code = [&](int number) { return isNot ? Json("ne" + std::to_string(number)) : Json(number); };
        // Takes the first run of digits after the word: "cost>=3" gives "3". Without the word or a
        // digit the result is empty.
        auto const digits = [&](std::string_view from) {
            auto const at = segment.find_first_of("0123456789", segment.find(from));
            return at == segment.npos
                       ? std::string()
                       : std::string(segment.substr(at, segment.find_first_not_of("0123456789", at) - at));
        };
        if (Mentions(segment, "tribe")) {
            // Tribes are gathered over all parts and written as one list, while a later part
            // replaces the value of the other keys.
            for (auto& tribe : TribeCodes(segment, isNot)) tribes.push_back(tribe);
            filter.Set("tribe", tribes);
        }
        if (Mentions(segment, "clan")) filter.Set("clan", code(int(CardBasePrm::GetClanType(segment))));
        // Must be tested first, because this word contains both "spell" and "field". Spells and
        // amulets together are everything but followers, so the code is "ne" with the follower
        // type, and the negation is that type itself.
        if (Mentions(segment, "spell_and_field"))
            filter.Set("charType", isNot ? Json(int(Follower)) : Json("ne" + std::to_string(int(Follower))));
        else if (Mentions(segment, "unit"))
            filter.Set("charType", code(Follower));
        else if (Mentions(segment, "field"))
            filter.Set("charType", Json::Array{code(Amulet), code(CountAmulet)});
        else if (Mentions(segment, "spell"))
            filter.Set("charType", code(Spell));
        if (Mentions(segment, "base_card_id"))
            if (auto const id = ParseInt32(digits("base_card_id"))) filter.Set("baseCardId", code(*id));
        // "base_cost" contains "cost" and would otherwise be taken for the current cost.
        if (Mentions(segment, "cost") && !Mentions(segment, "base_cost"))
            if (auto const cost = digits("cost"); !cost.empty())
                filter.Set("cost", (Mentions(segment, ">=") ? "ge" : isNot ? "ne" : "") + cost);
    }
    return filter;
}

// ---- the records of one skill
class ConditionChecks {
public:
    // Finds out once whether the last targets were banished or discarded. At most one of the two
    // flags is set, and banishing has priority.
    ConditionChecks(OnlineBattle& online, SkillBase& skill, const Happened& event)
        : online_(online),
          skill_(skill),
          event_(event),
          isLastBanished_(skill.IsLastTargetDiscardOrBanishSkill(event, true)),
          isLastDiscarded_(!isLastBanished_ && skill.IsLastTargetDiscardOrBanishSkill(event, false)) {}
    // Chooses the form of the record by the first case that fits: no card twice, number of calls,
    // a plain condition, then numbers in options. The result is a list because a power-up can need
    // one record for each of its two values.
    std::vector<RegisterActionBase> Create() {
        if (IsHighlander(ConditionOf(skill_)) || (LimitOf(skill_) && IsHighlander(*LimitOf(skill_))))
            return HasHighlander() ? List() : List{Highlander()};
        if (DoesSkillCallCountUseSkillDrewCard(skill_))
            return {Private("callCount", skill_.Declaration().CallCountTextValue)};
        if (!DoesSkillUsePrivateCount(skill_) && !Refers("skill_drew_card")) {
            if (!IsContainPreprocessLoadOrLastTarget(skill_)) return {General()};
            // Expects that a skill with a loaded or last target has this preprocess, since its
            // text says what is counted.
            return {Private("count", skill_.Declaration().FindPreprocess(preprocess_condition)->ValueStr)};
        }
        return Numbers(Refers("count") ? "count" : "param");
    }
    // Public and static, because MoveForward asks the same question about a skill without having
    // an object of this class.
    static bool IsAboutPlayedOther(const SkillBase& skill) {
        return skill.ReactsTo(Timing::OnWhenPlayOtherStart) && AnyText(&ConditionOf(skill), [](auto text) {
                   return Mentions(text, "hand") && Mentions(text, "base_card_id");
               });
    }

private:
    using List = std::vector<RegisterActionBase>;
    bool Refers(std::string_view word) const { return Mentions(skill_.Declaration().option, word); }
    const BattleCardBase& Owner() const { return *skill_.OwnerCard; }

    // ---- the zone of the cards
    bool IsCemeteryInvestigationSkill() const {
        // Discarding the last target isn't enough. The skill must also refer to it in its options
        // or conditions.
        if (isLastDiscarded_)
            return Refers("last_target") ||
                   AnyText(&ConditionOf(skill_), [](auto text) { return !FindSegment(text, {"last_target"}).empty(); });
        // A mere number of discarded cards doesn't count in a limit: the text must also ask for a
        // property of those cards.
        return Refers("discarded_card") || AnyText(LimitOf(skill_), [](auto text) {
                   return !FindSegment(text, {"discarded_card"}).empty() &&
                          !FindSegmentWith(text, {"unit", "spell", "field", "tribe", "base_cost"}).empty();
               });
    }
    // The order of the tests is the priority. A skill that mentions both hand and deck is reported
    // with the hand, for example. None means that no single zone applies, and then no state is
    // written.
    int PlaceOfCards() const {
        auto const names = [](Words words) {
            return [words](std::string_view text) { return !FindSegment(text, words).empty(); };
        };
        auto const comparesIds = [](std::string_view text) {
            return !FindSegment(text, {"game_draw_cards", "game_add_update_deck_cards"}).empty() &&
                   Mentions(text, "base_card_id");
        };
        auto const& condition = ConditionOf(skill_);
        // Cards that were drawn or added to the deck during the game may be anywhere by now, so
        // comparing their ids must not be tied to a zone.
        if (AnyText(&condition, comparesIds) || AnyText(LimitOf(skill_), comparesIds)) return int(Place::None);
        if (isLastBanished_) return int(Place::Banish);
        if (IsCemeteryInvestigationSkill()) return int(Place::Cemetery);
        if (Refers("hand") || AnyText(&condition, names({"hand", "hand_other_self"})) ||
            AnyText(LimitOf(skill_), names({"hand_other_self"})))
            return int(Place::Hand);
        bool const isDeck = Refers("deck") || AnyText(&condition, names({"deck"})) || IsHighlander(condition) ||
                            (LimitOf(skill_) && IsHighlander(*LimitOf(skill_)));
        return int(isDeck ? Place::Deck : Place::None);
    }

    // Skills that reveal their card once are removed after they ran. Later skills still count them.
    static bool IsShownOnce(const SkillBase& skill) {
        return IsSendOpenMyCardsSkill(skill) && skill.Declaration().FindPreprocess(remove_after_action);
    }
    // Counts the other skills of the same card in the list of this event that show it once.
    // Without such a list the answer is 0.
    int ShownBefore() const {
        constexpr int cardThatCountsThem = 120341020;
        if (!event_.ProcessSkillList || !(IsShownOnce(skill_) || Owner().BaseCardId() == cardThatCountsThem)) return 0;
        return int(std::ranges::count_if(*event_.ProcessSkillList, [&](auto* other) {
            return other != &skill_ && other->OwnerCard == skill_.OwnerCard && IsShownOnce(*other);
        }));
    }

    // Starts a record with what identifies the skill: card index, position among the skills and
    // the count of its publications.
    RegisterActionBase Begin(std::string_view type, int shift = 0) const {
        auto const& skills = Owner().Skills();
        int const place = skills.IndexOf(skill_), count = online_.Execution.GetPublishSkillCount(skill_);
        RegisterActionBase record{.Kind = OrderListParameter::skillConditionCheck,
                                  .IsSelf = Owner().IsPlayer(),
                                  .Skill = &skill_,
                                  .EffectSkillPublicCount = count};
        record.Data.Set("idx", Owner().Index);
        // Makes up for removed skills: if one that stood before this skill is gone, the place is
        // now 0 and a shift of 1 restores 1. A skill that isn't among the current ones is looked
        // up in the normal skills, without the shift.
        record.Data.Set("skillIdx", place < 0 ? Owner().NormalSkills.IndexOf(skill_) : place + shift);
        record.Data.Set("skillCount", count);
        record.Data.Set("type", type);
        return record;
    }
    // Adds the optional parts. A flag is either 1 or absent, never 0, and
    // RegisterSkillConditionChecks tests for the presence of "isInvoke".
    void Finish(RegisterActionBase& record, Json::Array targets, Json condition) const {
        auto& data = record.Data;
        if (!targets.empty()) data.Set("target", std::move(targets));
        if (!condition.IsNull()) data.Set("condition", std::move(condition));
        if (skill_.IsInvoked) data.Set("isInvoke", 1);
        if (IsPreprocessConditionCheck(skill_) || DoesSkillUsePrivateCount(skill_) || IsCemeteryInvestigationSkill() ||
            isLastBanished_)
            data.Set("isPreprocess", 1);
        if (AnyText(&ConditionOf(skill_), [](auto text) { return Mentions(text, "hand_self"); }))
            data.Set("isIncludeSelf", 1);
        if (IsAboutPlayedOther(skill_)) data.Set("isExcludePlayIdx", 1);
    }

    // ---- conditions
    RegisterActionBase General() const {
        auto const* const limit = LimitOf(skill_);
        auto all = limit ? *limit : ConditionOf(skill_);
        // Without a limit, the comparisons of all alternatives are joined with the main ones, so
        // that the properties in each of them reach the record.
        if (!limit)
            for (auto const& any : skill_.Declaration().ConditionFilterCollection.AnyConditionFilter)
                for (auto const& part : any.Filters)
                    all.insert(all.end(), part.VariableCompareFilter.begin(), part.VariableCompareFilter.end());
        std::string_view type = "NONE";
        std::string condition;
        int const place = PlaceOfCards();
        // Both collect over all comparisons, whereas type and condition are overwritten each time
        // and end with the last one.
        Counted left(place, 0), right(place, 0);
        for (auto const& compare : all) {
            left.ReadPath(compare.Lhs);
            auto const number = ParseInt32(compare.Rhs);
            // A right side that isn't a number is a path to other cards. Both sides then become
            // targets, and the record asks for a comparison of two counts.
            if (!number) right.ReadPath(compare.Rhs);
            type = !number                                                ? "count_compare"
                   : Mentions(compare.Text, "game_draw_cards")            ? "moved_to_hand_count"
                   : Mentions(compare.Text, "game_add_update_deck_cards") ? "add_deck_count"
                                                                          : "count_check";
            // With a condition on cards, ">=3" becomes "ge3", and for two counts just "ge"
            // remains. If neither side has found a condition so far, the operator is left out and
            // the number stands alone.
            condition = left.data.IsNull() && right.data.IsNull() ? "" : MakeParameterOptionText(compare.Compare);
            if (number) condition += std::to_string(*number);
        }
        if (isLastDiscarded_ || isLastBanished_) {
            std::vector<int> indexes;
            for (auto& card : isLastBanished_ ? Owner().Self().SkillBanishCards : Owner().Self().SkillDiscards)
                indexes.push_back(card.Index);
            if (!left.data.IsNull()) left.Add("idx", indexes);  // card numbers alone aren't a condition
        }
        auto record = Begin(type, ShownBefore());
        Json::Array targets;
        for (auto* side : {&left.data, &right.data})
            if (!side->IsNull()) targets.push_back(std::move(*side));
        Finish(record, std::move(targets), condition.empty() ? Json() : Json(condition));
        return record;
    }
    // Looks for a check by the same skill at the same publication count, so asking again in
    // between doesn't record it twice, while a later publication does get a new record.
    bool HasHighlander() const {
        return online_.RegisterActions.Get([&](auto& other) {
            return other.Kind == OrderListParameter::skillConditionCheck && other.Skill == &skill_ &&
                   other.Data.Get("type", "") == "check_highlander" &&
                   other.EffectSkillPublicCount == online_.Execution.GetPublishSkillCount(skill_);
        });
    }
    RegisterActionBase Highlander() const {
        constexpr std::string_view word = "unique_base_card_id_card";
        constexpr std::size_t idLength = 9;  // with the dot after the id: "900011010.unique_base_card_id_card"
        Counted cards(PlaceOfCards(), 0);
        for (auto const& compare : ConditionOf(skill_)) {
            std::string_view const text = compare.Text;
            auto const at = text.find(word);
            if (at == text.npos) continue;
            // The id and its dot take ten characters, so the word must start at 10 or later. In
            // the example above it starts at 10, and the nine characters from 0 are read. Text
            // that isn't a number there excludes nothing.
            if (at > idLength)
                if (auto const id = ParseInt32(text.substr(at - idLength - 1, idLength)))
                    cards.Add("excludeList", std::vector{*id});
            if (Mentions(text, "tribe!=")) cards.Add("tribe", TribeCodes(text, true));
        }
        // Without exclusions the zone alone is the target, because this record needs one.
        if (cards.data.IsNull()) cards.data = Member("state", PlaceOfCards());
        auto record = Begin("check_highlander");
        Finish(record, {cards.data}, {});
        return record;
    }

    // ---- numbers
    RegisterActionBase Private(std::string_view type, std::string_view value) const {
        auto record = Begin(type);
        auto filter = FromOptionValue(value);
        bool const isLoaded = IsContainPreprocessLoadOrLastTarget(skill_);
        bool const isOfFound = type == "callCount" || Refers("skill_drew_card") || isLoaded;
        if (type == "param") AddDiscarded(filter, value);
        if (type != "param" && isOfFound) {  // counts the cards that the skill has just found
            // Packs side, card, skill and movement into one number: the player's card 12 with its
            // skill 1 at movement 0 gives 10000 + 1200 + 10 + 0 = 11210. For a card of the
            // opponent the 10000 is missing.
            record.SkillTargetId = Owner().IsPlayer() * 10000 + Owner().Index * 100 +
                                   Owner().Skills().IndexOf(skill_) * 10 +
                                   online_.Execution.GetSkillMovementNum(skill_);
            // A limit on loaded targets counts the cards that the card has saved, other skills the
            // cards they have just drawn.
            bool const isSaved = AnyText(LimitOf(skill_), [](auto text) { return Mentions(text, "load_target"); });
            auto const& cards =
                isSaved ? Owner().SkillApplyInformation.Memory().SavedTargetList : skill_.SkillDrewCards;
            for (auto& card : cards) record.TargetCardIndexs.push_back(card.Index);
        }
        Json::Array targets;
        if (filter.Size()) {
            Json target;
            // The filter holds single values, but a target needs lists, so a clan 3 becomes [3].
            // Values that are lists already are kept.
            for (auto const& [key, one] : filter.Members())
                target.Set(key, one.IsArray() ? one : Json(Json::Array{one}));
            // Found cards are identified by the number of the skill, so no zone is given for them.
            int const place = record.SkillTargetId ? int(Place::None) : PlaceOfCards();
            if (place != int(Place::None))
                target.Set("state",
                           Refers("inplay_and_hand") ? Json(std::vector{place, int(Place::Field)}) : Json(place));
            if (record.SkillTargetId) target.Set("skillTarget", std::to_string(record.SkillTargetId));
            targets.push_back(std::move(target));
        }
        // Says which card's value is wanted if the number is that of the highest one. It stays
        // null for other numbers, and Finish then leaves it out.
        Json most;
        if (type == "param" && Mentions(value, "offense")) {
            if (Mentions(value, "max")) most.Set("atk", "max");
        } else if (type == "param" && Mentions(value, "base_cost")) {
            most.Set("baseCost", "max");
        }
        Finish(record, std::move(targets), most);
        return record;
    }
    void AddDiscarded(Json& filter, std::string_view value) const {
        if (FindSegment(value, {"discarded_card"}).empty()) return;
        // Stops at the first selected card that a discard skill has taken, so at most one index is
        // set.
        for (auto const& [card, by] : event_.SelectedCards)
            if (by && IsKind(*by, SkillKeyword::discard)) return void(filter.Set("idx", card->Index));
    }
    // Makes a record for each option that holds a number of this skill. Keywords without a case
    // give none, and the last three apply to counts alone.
    List Numbers(std::string_view type) const {
        auto const& options = skill_.Declaration().Options;
        bool const isCount = type == "count";
        List records;
        auto const add = [&](ContentKeyword word) { records.push_back(Private(type, options.GetOption(word))); };
        switch (skill_.Declaration().Keyword) {
            case SkillKeyword::damage:
                add(damage);
                break;
            case SkillKeyword::powerup:
            case SkillKeyword::power_modifier:
                for (auto const word : {add_offense, add_life}) {
                    auto const value = options.GetOption(word, "NONE");
                    // The value depends on a discarded card but no card was selected, so there is
                    // nothing to tell about it.
                    bool const isOfNobody =
                        !isCount && event_.SelectedCards.empty() && !FindSegment(value, {"discarded_card"}).empty();
                    if (value != "NONE" && !isOfNobody) add(word);
                }
                break;
            case SkillKeyword::summon_token:
                if (isCount) add(repeat_count);
                break;
            case SkillKeyword::heal:
                if (isCount) add(healing);
                break;
            case SkillKeyword::pp_modifier:
                if (isCount) add(add_pp);
                break;
            default:
                break;
        }
        return records;
    }

    OnlineBattle& online_;
    SkillBase& skill_;
    const Happened& event_;
    // Members are initialized in the order of their declaration, and the second flag reads the
    // first, so this order must stay.
    bool isLastBanished_, isLastDiscarded_;
};

// The opponent's client must read this record before those of other changes. But the first record stays the first.
void MoveForward(std::list<RegisterActionBase>& records, std::list<RegisterActionBase>::iterator at,
                 const SkillBase& skill) {
    // Moves the record step by step until it is second or meets one it must not pass. From [A, B,
    // C, new] it gets to [A, new, B, C] if nothing stops it.
    for (; at != records.begin() && std::prev(at) != records.begin();) {
        auto const before = std::prev(at);
        bool const isMove = before->Kind == OrderListParameter::move;
        // Stays behind a discard that the user chose.
        if (isMove && before->Skill && IsKind(*before->Skill, SkillKeyword::discard) &&
            before->Skill->IsUserSelectType())
            return;
        // The record before this one exists, because the loop ends when `before` would be the
        // first.
        if (isMove && std::prev(before)->Kind == OrderListParameter::metamorphose && before->StateCard) {
            auto const form = before->StateCard->TransformInfo.Type;
            if (form != TransformType::None && form != TransformType::Metamorphose) return;
        }
        // Earlier checks keep their place, so checks are read in the order in which they were
        // made. Those about another played card may pass them.
        if (before->Kind == OrderListParameter::skillConditionCheck && !ConditionChecks::IsAboutPlayedOther(skill))
            return;
        // The iterator stays valid and still points to the moved record, so the next round goes on
        // from its new position.
        records.splice(before, records, at);
    }
}
}  // namespace

void RegisterSkillConditionChecks(OnlineBattle& online, SkillBase& skill, const Happened& event) {
    auto& all = online.RegisterActions;
    auto const isCheck = [](const RegisterActionBase& record) {
        return record.Kind == OrderListParameter::skillConditionCheck;
    };
    // Decided before the loop adds anything, so the records of this skill don't influence each
    // other. It is true if the skill reacts to another played card, or if a check with the same
    // invoked state is already there.
    bool const isForward = skill.ReactsTo(Timing::OnWhenPlayOtherStart) || all.Get([&](auto& record) {
        return isCheck(record) && record.Data.Has("isInvoke") == skill.IsInvoked;
    });
    for (auto& record : ConditionChecks(online, skill, event).Create()) {
        bool const isCallCount = record.Data.Get("type", "") == "callCount";
        // The number of calls is asked once per skill, however often the skill comes back here.
        if (isCallCount && all.Get([&](auto& other) {
                return isCheck(other) && other.Skill == &skill && other.Data.Get("type", "") == "callCount";
            }))
            continue;
        if (!record.IsSelf) {  // the opponent's client knows the result: its message contained it
            int const expected = online.Execution.GetExpectCount(record.EffectSkillPublicCount);
            // -1 means that no result is known for this publication, so there is nothing to
            // compare with and no record is made.
            if (expected == -1) continue;
            record.Data.Set("expect", expected);
        }
        // Add may return null. Then the last record in the list isn't the new one and must not be
        // moved.
        if (all.Add(std::move(record)) && isForward)
            MoveForward(all.RegisterDataList, std::prev(all.RegisterDataList.end()), skill);
    }
}
}  // namespace battle

// When a skill runs, what it targets, and its conditions.
#include "battle/log/text/attach_skill_clauses.h"

namespace battle {
using enum ContentKeyword;
using Builder = BattleLogTextBuilderAttachSkill;

// Builds the parts of a skill sentence that say when the skill runs, what it targets and under
// which condition. The timing, target and condition methods can be called independently; each
// tries its cases in a fixed order and the first that fits gives the text, so moving a check can
// change the result. Conditions take the longest path: GetSkillCondition decides whether one is
// worth telling, GetSkillDetailCondition finds its text, mostly from the first comparison, and
// CombineSkillCondition may wrap it. An empty string means that there is nothing to say, as for an
// unknown word here.
std::string Builder::ConvertSkillConditionCharacter(std::string_view word) const {
    return word == "me"     ? Get("BattleLog_0218")
           : word == "op"   ? Get("BattleLog_0219")
           : word == "both" ? Get("BattleLog_0208")
                            : "";
}
// A skill can react to several timings, but only the first one found in this order is told.
std::string Builder::GetSkillTiming() const {
    auto const acts = [&](Timing timing) { return skill.ReactsTo(timing); };
    using enum Timing;
    if (acts(OnWhenPlayStart)) return {};  // the default, which needs no text
    if (acts(OnWhenDestroyStart)) return Get("BattleLog_0066");
    if (acts(OnBeforeAttackStart) || acts(OnBeforeAttackSelfAndOtherStart)) {
        auto const* who = Checker(attacker);
        // The attacker check tells apart skills that run on another card's attack; without such a
        // check the usual attack text is used.
        return Get(who && who->Value == other ? "BattleLog_0192" : "BattleLog_0067");
    }
    static constexpr std::pair<Timing, std::string_view> plain[] = {{OnAfterAttackStart, "BattleLog_0254"},
                                                                    {OnWhenFightStart, "BattleLog_0102"},
                                                                    {OnSelfTurnStartStart, "BattleLog_0068"},
                                                                    {OnSelfTurnEndStart, "BattleLog_0069"}};
    for (auto const& [timing, text] : plain)
        if (acts(timing)) return Get(text);
    // This timing ends the search even when the targets aren't on the player's own side; the text
    // is then empty.
    if (acts(OnWhenSummonOtherStart))
        return Aim().BattlePlayerFilter == BattlePlayerFilter::Self ? Get("BattleLog_0092", {GetSpecificCard(false)})
                                                                    : "";
    if (acts(OnWhenPlayOtherStart)) {
        // For spells a fixed text is enough. Other played cards are described by GetSpecificCard
        // from the condition, not from the targets.
        bool const isSpell = Condition().TargetFilter.Is(played_card) && Condition().HasCardFilter(spell);
        return isSpell ? Get("BattleLog_0108") : Get("BattleLog_0117", {GetSpecificCard(false)});
    }
    if (acts(OnWhenDamageStart)) return Get("BattleLog_0127");
    if (acts(OnWhenDestroyOtherStart)) return Get("BattleLog_0257", {GetSpecificCard(false)});
    // These timings have no text. They also silence the return timing below if a skill reacts to
    // both.
    bool const isUntold = acts(OnWhenDrawOtherStart) || acts(OnWhenPpHealStart) || acts(OnOpponentTurnEndStart);
    return !isUntold && acts(OnWhenReturnOtherStart) ? Get("BattleLog_0264") : "";
}

std::string Builder::GetSkillTarget() const {
    // Searches all groups of target filters, whereas Aim() sees only the first. Without groups it
    // finds nothing.
    auto const aimsAt = [&](BattlePlayerFilter side, ContentKeyword kind) {
        return std::ranges::any_of(Apply().ApplyAndFilter, [&](auto& piece) {
            return piece.BattlePlayerFilter == side && piece.HasCardFilter(kind);
        });
    };
    // Has to come first: a skill that aims at opposing units in one group and the player's own
    // leader in another would otherwise be described by its first group alone.
    if (aimsAt(BattlePlayerFilter::Opponent, unit) && aimsAt(BattlePlayerFilter::Self, _class))
        return Get("BattleLog_0147");
    auto const& target = Aim().TargetFilter;
    if (target.IsLastTarget()) return Get("BattleLog_0118");
    // Without a target word there is nothing to switch on, so this comes before Word() is read.
    if (!target) return {};
    switch (target.Word()) {
        case be_attacked:
            return Get("BattleLog_0063");
        case attacker:
            return Get("BattleLog_0101");
        case fight_target:
            return Get("BattleLog_0103");
        case self:
            return Get("BattleLog_0064");
        case skill_drew_card:
            // In the text of a buff, drawn cards are told with the same sentence as the last
            // targets.
            return Get(isBuffText ? "BattleLog_0118" : "BattleLog_0065");
        case hand_other_self:
        case hand:
            return Get("BattleLog_0082", {GetSpecificCard(true)});
        case deck:
            return Get("BattleLog_0083", {GetSpecificCard(true)});
        case summoned_card:
            return Get("BattleLog_0093");
        case played_card:
            return Get("BattleLog_0118");
        case inplay:
            return InPlayTarget();
        case inplay_other_self:
            return Get(IsRandom() ? "BattleLog_0146_Other" : "BattleLog_0121");
        case inplay_self_and_class:
            return Get("BattleLog_0214");
        default:
            return {};
    }
}
// Walks through the card filters until one gives a text. A filter that fits no case, such as
// _class without a known side, doesn't end the search.
std::string Builder::InPlayTarget() const {
    auto const side = Aim().BattlePlayerFilter;
    // A select filter of `none` counts as taking all the cards, just like `all`. Without a select
    // filter this is false.
    bool const isForAll = Select() && (Select()->Is(all) || Select()->Is(none));
    for (auto const& filter : Aim().CardFilterList) {
        if (filter.Is(_class)) {
            if (side == BattlePlayerFilter::Self) return Get("BattleLog_0115");
            if (side == BattlePlayerFilter::Opponent) return Get("BattleLog_0004");
        } else if (!Select() && (filter.Is(unit) || filter.Is(unit_and_class))) {
            // Only traced, and the search goes on. The branch stands before the next two so that
            // they run with a select filter; without one, the count in the unit sentence would be
            // empty.
            skill.GetBattle().context->Trace("ApplySelectFilter is not allowed null!");
        } else if (filter.Is(unit_and_class)) {
            // A choice among units and leaders has one text for both sides. Only when all are hit
            // does the side matter, and with neither side set the loop goes on.
            if (!isForAll) return Get("BattleLog_0120");
            if (side == BattlePlayerFilter::Opponent) return Get("BattleLog_0112");
            if (side == BattlePlayerFilter::Self) return Get("BattleLog_0190");
        } else if (filter.Is(unit)) {
            if (isForAll) return Get("BattleLog_0124", {PlayerWord(side)});
            return Get("BattleLog_0133", {GetSkillTargetCount(), PlayerWord(side)});
        }
    }
    return {};
}

// ---- conditions
static bool IsCardKind(const CardFilter& filter) {
    // Filters that only say what sort of card is meant. GetSkillCondition uses them to recognise
    // conditions that may need no text.
    static constexpr ContentKeyword kinds[] = {all,
                                               unit,
                                               _class,
                                               field,
                                               chant_field,
                                               not_chant_field,
                                               spell,
                                               unit_and_class,
                                               unit_and_allfield,
                                               spell_and_field,
                                               card_type};
    return std::ranges::any_of(kinds, [&](ContentKeyword kind) { return filter.Is(kind); });
}
static bool IsOncePerTurn(const PreprocessDeclaration* limit) {
    // Reads the number before the first ':', or the whole text if there is none: "1" and "1:x"
    // pass, "2:x" doesn't. A missing limit is not once per turn.
    return limit && WholeNumber(std::string_view(limit->ValueStr).substr(0, limit->ValueStr.find(':'))) == 1;
}
static bool IsWhiteRitual(const PreprocessDeclaration* price) {
    // Only the start of the value has to match, so anything after the word is ignored.
    return price && price->ValueStr.starts_with(ToStringCustom(white_ritual));
}

std::string Builder::GetSkillCondition() const {
    auto const* ownTurn = Checker(turn);
    // A skill bound to the player's own turn is not given a condition here; GetSkillPeriod has a
    // text for that same check.
    if (ownTurn && ownTurn->Flag) return {};
    auto const& condition = Condition();
    if (std::ranges::any_of(condition.CardFilterList, IsCardKind)) {  // the kind alone needs no text
        // Comparisons about the played card or the card's own presence in play don't count as a
        // real condition. One other comparison is enough to make it true.
        bool const isCompared = std::ranges::any_of(condition.VariableCompareFilter, [](auto& comparison) {
            return comparison.Lhs.find("played_card") == std::string::npos &&
                   comparison.Lhs.find("me.inplay_self.count") == std::string::npos;
        });
        // If one of these is present, the condition holds more than the kind of card and must be
        // told. ownTurn can only be a check without the flag here, since the other case has
        // returned above.
        if (!isCompared && !IsOncePerTurn(Preprocess(per_turn)) && !Checker(resonance) && !Checker(berserk) &&
            !ownTurn && !Preprocess(destroy_tribe) && !Checker(play_count))
            return {};
    }
    // Only buff texts spell the condition out. Other texts get one fixed sentence, whatever the
    // condition is.
    return isBuffText ? CombineSkillCondition(GetSkillDetailCondition()) : Get("BattleLog_0113");
}
std::string Builder::GetSkillDetailCondition() const {
    if (auto const* even = Checker(resonance); even && even->Flag) return Get("BattleLog_0169");
    // An empty result means that the comparison has no text, so the simpler checks below still get
    // their turn.
    if (auto told = ComparedCondition(); !told.empty()) return told;
    // GetSkillCondition has already returned in this case, so this line matters when the method is
    // called directly.
    if (auto const* own = Checker(turn); own && own->Flag) return Get("BattleLog_0126");
    // The full card description is asked for explicitly, because the short form used outside buff
    // texts would not say which cards are counted.
    if (auto const* plays = Checker(play_count))
        return Get("BattleLog_0191", {plays->Number, GetSpecificCard(false, true)});
    return IsOncePerTurn(Preprocess(per_turn)) ? Get("BattleLog_0196") : "";
}
// Describes the first comparison only. Checks special cases first.
std::string Builder::ComparedCondition() const {
    // The callers rely on an empty result here, and front() below needs at least one comparison.
    if (Condition().VariableCompareFilter.empty()) return {};
    auto const& first = Condition().VariableCompareFilter.front();
    auto const variable = VariableOf(first);
    auto const names = [&](std::string_view part) { return variable.find(part) != variable.npos; };
    auto const is = [&](std::string_view op, std::string_view value) {
        return first.Compare == op && first.Rhs == value;
    };
    // A right side that isn't a whole number gives 0. Sentences that need no arithmetic therefore
    // mostly use the text in Rhs itself.
    int const bound = WholeNumber(first.Rhs);
    auto const counted = CollectionOf(first);

    if (names("me.deck.unique_base_card_id_card"))
        return Get(first.Compare == "=" ? "BattleLog_0260" : "BattleLog_0259");
    // Other comparisons of this count, such as ">= 2", have no special text and go on to the
    // general sentence further down.
    if (names("op.inplay.unit.count")) {
        if (is(">", "0")) return Get("BattleLog_0158");
        if (is("=", "0")) return Get("BattleLog_0181");
    } else if (counted.CardCountFilter != none && counted.BattlePlayerFilter == BattlePlayerFilter::Self) {
        // OwnCardCount knows only a few forms. If it returns nothing, the checks below are tried.
        if (auto told = OwnCardCount(first, counted); !told.empty()) return told;
    } else if (names("turn_damage_value")) {
        if (first.Compare == ">=") return Get("BattleLog_0197", {bound});
        // The count is whole, so "< 5" is told with the number 4.
        if (first.Compare == "<") return Get("BattleLog_0198", {bound - 1});
    }
    // Strict and inclusive forms share a sentence, with the bound moved by one: "< 4" is told like
    // "<= 3", and "> 2" like ">= 3".
    if (names("me.hand.count")) {
        if (first.Compare == "<=") return Get("BattleLog_0187", {first.Rhs});
        if (first.Compare == "<") return Get("BattleLog_0187", {bound - 1});
        if (first.Compare == ">=") return Get("BattleLog_0188", {first.Rhs});
        if (first.Compare == ">") return Get("BattleLog_0188", {bound + 1});
    }
    if (names("me.inplay.class.ep")) return Get("BattleLog_0177_Ep");
    // The general sentence for counted cards in play. It must stay behind the special cases, which
    // would otherwise never be reached for counts that it covers too.
    if (counted.BattlePlayerFilter != BattlePlayerFilter::Unset && counted.TargetFilter.Is(inplay) &&
        !counted.CardFilterList.empty() && counted.CardCountFilter != none) {
        // Other operators leave this empty, which skips the sentence below and lets the last
        // checks run.
        auto const id = first.Compare == "="    ? "BattleLog_0200"
                        : first.Compare == ">=" ? "BattleLog_0209"
                        : first.Compare == "<=" ? "BattleLog_0210"
                                                : "";
        // "op.inplay.unit.count" splits into side, place, kind and the rest.
        auto parts = Split(variable, '.');
        // The code below reads the first three parts, so a shorter variable is filled up with
        // empty ones, which give empty words.
        parts.resize(std::max<std::size_t>(parts.size(), 3));
        auto const word = [&](std::string_view part,
                              std::initializer_list<std::pair<std::string_view, const char*>> words) {
            for (auto const& [name, text] : words)
                if (part == name) return Get(text);
            return std::string();
        };
        auto const place =
            word(parts[1], {{"inplay", "BattleLog_0205"}, {"hand", "BattleLog_0206"}, {"deck", "BattleLog_0207"}});
        auto const kind = word(parts[2], {{"unit", "BattleLog_0172"},
                                          {"spell", "BattleLog_0173"},
                                          {"field", "BattleLog_0175"},
                                          {"chant_field", "BattleLog_0176"}});
        if (*id) return Get(id, {ConvertSkillConditionCharacter(parts[0]), place, kind, first.Rhs});
    }
    if (names("me.inplay.class.pp") && first.Compare == ">=") return Get("BattleLog_0235", {first.Rhs});
    return names("turn_play_cards") ? Get("BattleLog_0191", {first.Rhs, GetSpecificCard(false, true)}) : "";
}
// Tells counts of the player's own cards. An empty result sends ComparedCondition on to its other
// checks.
std::string Builder::OwnCardCount(const SkillVariableComareFilter& first,
                                  const VariableSkillFilterCollection& counted) const {
    if (auto const* one = FindIdFilter(counted)) {
        // Searches all the comparisons and not just the first, because a card missing from both
        // play and hand is written as two of them.
        auto const isNowhere = [&](std::string_view place) {
            return std::ranges::any_of(Condition().VariableCompareFilter, [&](auto& comparison) {
                return comparison.Lhs.find(place) != std::string::npos && comparison.Rhs == "0";
            });
        };
        auto const name = CardNameOf(FirstId(*one));
        // Must precede the check below, which would name only one of the two places.
        if (isNowhere("me.inplay") && isNowhere("me.hand")) return Get("BattleLog_0193", {name, Get("BattleLog_0177")});
        if (first.Compare == "=" && first.Rhs == "0")
            return Get("BattleLog_0193",
                       {name, Get(counted.TargetFilter.Is(hand) ? "BattleLog_0206" : "BattleLog_0205")});
    }
    // What remains is "at least one", written as "> 0"; other bounds are left to the caller.
    if (first.Compare != ">" || first.Rhs != "0") return {};
    // If the count covers both fields and units, the text for fields wins.
    return counted.HasCardFilter(field)  ? Get("BattleLog_0149")
           : counted.HasCardFilter(unit) ? Get("BattleLog_0148")
                                         : "";
}
// Wraps the finished text in one outer sentence at most, and the ritual goes before the turn
// count. An empty condition is wrapped as well.
std::string Builder::CombineSkillCondition(std::string condition) const {
    if (IsWhiteRitual(Preprocess(destroy_tribe))) return Get("BattleLog_0178", {std::move(condition)});
    // Compares with the raw text, braces included, unlike ComparedCondition, which strips them.
    // Only this exact variable counts, and its right side becomes the number of the turn: "7"
    // gives 7.
    for (auto const& comparison : Condition().VariableCompareFilter)
        if (comparison.Lhs == "{me.inplay.class.turn}")
            return Get("BattleLog_0150", {WholeNumber(comparison.Rhs), std::move(condition)});
    return condition;
}
}  // namespace battle

/*
 * Answers yes-or-no questions about a skill by reading its declaration: whether its targets are
 * hidden or random, whether its conditions count hidden cards, and which results clients must
 * exchange. Answers that depend on the declaration alone are worked out once by Read and kept by
 * Of. Those that depend on the card, such as a last_target that points to an earlier skill, are
 * worked out on each call. Variable texts are split at dots, and a test looks either for a whole
 * segment or for a word inside one. The larger questions are built from the smaller ones, so a
 * change to a basic filter test reaches many answers.
 */
#include "battle/online/questions/skill_wording.h"

#include <algorithm>
#include <unordered_map>

#include "battle/rule_types.h"
#include "battle/skill/keywords/skills.h"
#include "battle/skill/text/skill_text.h"

namespace battle {
using enum ContentKeyword;
namespace {
using Filters = SkillFilterCollectionBase;
using Comparisons = std::vector<SkillVariableComareFilter>;

// ---- parts of a text
bool IsHidden(const TargetFilter& filter, bool isOnFusion = false) {
    // The card itself counts as hidden only for a skill that runs on fusion. This list isn't the
    // same as that of IsPrivateFilter, which leaves out skill_drew_card but has in_hand and
    // skill_update_deck_card.
    return filter.Is(deck) || filter.Is(hand) || filter.Is(hand_other_self) || filter.Is(skill_drew_card) ||
           (isOnFusion && filter.Is(self));
}
bool IsInHand(const TargetFilter& filter) { return filter.Is(hand) || filter.Is(hand_other_self); }
bool IsPrivateFilter(const TargetFilter& filter) {
    return IsInHand(filter) || filter.Is(in_hand) || filter.Is(deck) || filter.Is(skill_update_deck_card);
}
bool IsOnlyAllCardFilter(const Filters& filters) {
    // An empty list gives true as well: no filter restricts the cards.
    return std::ranges::all_of(filters.CardFilterList, [](auto& filter) { return filter.Is(all); });
}
bool IsRandom(const ApplySkillTargetFilterCollection& apply) {
    // The custom filter over_cost_from_last_target makes a skill random even if it has no select
    // filter.
    return (apply.ApplySelectFilter && apply.ApplySelectFilter->IsRandom()) ||
           std::ranges::count(apply.ApplyCustomSelectFilterList, over_cost_from_last_target);
}
bool Selects(const ApplySkillTargetFilterCollection& apply, ContentKeyword word) {
    return apply.ApplySelectFilter && apply.ApplySelectFilter->Is(word);
}
const Comparisons* LimitOf(const SkillDeclaration& skill) {
    // Null means that the skill has no preprocess_condition. The pointer leads into the
    // declaration itself, so nothing is copied.
    auto const* const limit = skill.FindPreprocess(preprocess_condition);
    return limit ? &limit->Comparisons : nullptr;
}
template <class Holds>
bool AnyText(const Comparisons& all, Holds&& holds) {
    // Only the left side of each comparison is read. IsHighlander looks at Rhs on its own.
    return std::ranges::any_of(all, [&](auto& compare) { return holds(std::string_view(compare.Text)); });
}
bool ComparesIdsOf(std::string_view text, std::string_view list) {
    // The list must be a whole segment of the text, while base_card_id may stand anywhere in it.
    return !FindSegment(text, {list}).empty() && Mentions(text, "base_card_id");
}
bool HasGameDrawCardsText(std::string_view text) { return ComparesIdsOf(text, "game_draw_cards"); }
bool HasGameAddDeckCardsText(std::string_view text) { return ComparesIdsOf(text, "game_add_update_deck_cards"); }

// ---- conditions
bool UsesPrivateCount(const SkillDeclaration& skill, bool isNotHandCheck, bool isNotDeckCheck) {
    if (skill.Keyword == SkillKeyword::attach_skill) return false;
    auto const calls = skill.CallCountTextValue;
    // This case ignores both flags: the number of calls depends on cards that were just drawn,
    // whichever zone the caller leaves out.
    if (Mentions(calls, "skill_drew_card") && Mentions(calls, "spell_and_field")) return true;
    // One part between plus signs has to name a hidden source, a card property and an amount
    // together. "damage={me.hand.spell.count}" does. If "hand" and "damage" stand in different
    // parts, they don't add up to a match.
    return std::ranges::any_of(Split(skill.option, '+'), [&](std::string_view part) {
        bool const isHidden = MentionsAny(part, {"skill_drew_card", "discarded"}) ||
                              (!isNotHandCheck && Mentions(part, "hand")) ||
                              (!isNotDeckCheck && Mentions(part, "deck"));
        return isHidden &&
               MentionsAny(part, {"clan", "tribe", "base_card_id", "unit", "spell", "field", "base_cost"}) &&
               MentionsAny(part, {"damage", "healing", "add_offense", "add_life", "add_pp", "repeat_count"});
    });
}
bool IsConditionCheck(const SkillDeclaration& skill, bool isNotHandCheck, bool isNotDeckCheck) {
    auto const& condition = skill.ConditionFilterCollection;
    // A deck_self target settles the answer before any text is read, so not even a hidden count in
    // the options makes it true.
    if (condition.TargetFilter.Is(deck_self) || skill.ApplyFilterCollection.TargetFilter.Is(deck_self)) return false;
    auto const countsDeck = [&](std::string_view text) {
        return !isNotDeckCheck && !FindSegment(text, {"deck"}).empty() &&
               !FindSegmentWith(text,
                                {"spell", "field", "tribe", "clan", "base_card_id", "ability", "unit", "base_cost"})
                    .empty();
    };
    for (auto const& compare : condition.VariableCompareFilter) {
        std::string_view const text = compare.Text;
        // "{me.hand.spell.count}" splits into "{me", "hand", "spell" and "count}". The second
        // segment names the zone and the third the property, so it matches. "{me.hand.count}" has
        // no property and doesn't.
        if (!isNotHandCheck && !FindSegment(text, {"hand", "hand_other_self"}).empty() &&
            !FindSegmentWith(text, {"spell", "field", "tribe", "clan", "base_card_id", "ability"}).empty())
            return skill.Keyword != SkillKeyword::generic_value_modifier ||
                   FindSegmentWith(text, {"base_card_id"}).empty();
        // The two game-wide lists count regardless of the flags for hand and deck.
        if (countsDeck(text) || HasGameDrawCardsText(text) || HasGameAddDeckCardsText(text)) return true;
    }
    return std::ranges::any_of(condition.AnyConditionFilter, [&](auto& any) { return countsDeck(any.Text); }) ||
           UsesPrivateCount(skill, isNotHandCheck, isNotDeckCheck);
}

// ---- results, stored per text
struct Wording {
    // The arrays are indexed by isNotHandCheck, then isNotDeckCheck. [0][0] is the full check and
    // [1][1] leaves out both zones.
    bool isRandom, hidesTargets, needsList, isConditionCheck[2][2], usesPrivateCount[2][2];
};
Wording Read(const SkillDeclaration& skill) {
    auto const& apply = skill.ApplyFilterCollection;
    auto const& alternatives = apply.ApplyAndFilter;
    bool const isOnFusion = skill.Timings.Has(Timing::OnWhenFusion);
    Wording wording{};
    wording.isRandom = IsRandom(apply) || std::ranges::any_of(alternatives, IsRandom);
    // One hidden alternative is enough to make the whole skill hidden.
    wording.hidesTargets =
        IsHidden(apply.TargetFilter, isOnFusion) ||
        std::ranges::any_of(alternatives, [&](auto& piece) { return IsHidden(piece.TargetFilter, isOnFusion); });
    // There are two cases: a draw that goes on until a count is reached, and a random choice with
    // a hidden alternative that restricts its cards. Cases that depend on an earlier skill are
    // added in IsNeedUnapprovedListSkill.
    wording.needsList = (skill.Keyword == SkillKeyword::draw && Selects(apply, random_count_until)) ||
                        (wording.isRandom && std::ranges::any_of(alternatives, [](auto& piece) {
                             return IsHidden(piece.TargetFilter) && !IsOnlyAllCardFilter(piece);
                         }));
    // All four combinations are stored, so that later calls with any flags are a plain lookup.
    for (bool const isNotHand : {false, true})
        for (bool const isNotDeck : {false, true}) {
            wording.isConditionCheck[isNotHand][isNotDeck] = IsConditionCheck(skill, isNotHand, isNotDeck);
            wording.usesPrivateCount[isNotHand][isNotDeck] = UsesPrivateCount(skill, isNotHand, isNotDeck);
        }
    return wording;
}
const Wording& Of(const SkillBase& skill) {  // declarations are never deleted
    // Each thread fills its own map, so no lock is needed. The key is an address, which is why a
    // declaration must stay in place once it has been read.
    thread_local std::unordered_map<const SkillDeclaration*, Wording> known;
    auto const& declaration = skill.Declaration();
    auto const at = known.find(&declaration);
    // References into an unordered_map stay valid when it grows. Callers rely on this when they
    // hold a Wording while another one is added.
    return at != known.end() ? at->second : known.emplace(&declaration, Read(declaration)).first->second;
}
const SkillCollectionBase& CollectionOf(const SkillBase& skill) {
    auto const& card = *skill.OwnerCard;
    // Evolved and normal skills are separate lists. Looking in the wrong one would make "the skill
    // before" a different skill.
    return card.EvolveSkills.Has(skill) ? card.EvolveSkills : card.NormalSkills;
}
bool TakesLastTargets(const SkillBase& skill) {
    return IsKind(skill, SkillKeyword::attach_skill) &&
           AnyTargetFilter(skill.Declaration(), [](auto& filter) { return filter.Is(last_target); });
}
bool HasTargetPiece(const ApplySkillTargetFilterCollection& apply, ContentKeyword word) {
    return apply.TargetFilter.Is(word) ||
           std::ranges::any_of(apply.ApplyAndFilter, [&](auto& piece) { return piece.TargetFilter.Is(word); });
}
bool HasTargetPiece(const SkillBase& skill, ContentKeyword word) {
    return HasTargetPiece(skill.Declaration().ApplyFilterCollection, word);
}
}  // namespace

std::string_view FindSegment(std::string_view text, Words words) {
    for (auto const segment : Split(text, '.'))
        if (std::ranges::find(words, segment) != words.end()) return segment;
    return {};
}
std::string_view FindSegmentWith(std::string_view text, Words words) {
    // Here the word may be part of a segment: "base_card_id" is found in
    // "unique_base_card_id_card".
    for (auto const segment : Split(text, '.'))
        if (MentionsAny(segment, words)) return segment;
    return {};
}

// ---- targets
const SkillBase* GetLastTargetSkillReferenceSkill(const SkillBase& skill) {
    auto const& skills = CollectionOf(skill);
    // Walks back over skills that only pass targets on. If skill 0 targets the hand and skills 1
    // and 2 use last_target, the answer for skill 2 is skill 0. Null means that no earlier skill
    // chose targets itself.
    for (int i = skills.IndexOf(skill) - 1; i >= 0; --i)
        if (!skills[i].Declaration().ApplyFilterCollection.TargetFilter.Is(last_target)) return &skills[i];
    return nullptr;
}
bool IsUnapprovedTarget(const SkillBase& skill) {
    if (Of(skill).hidesTargets) return true;
    auto const* const before = TakesLastTargets(skill) ? GetLastTargetSkillReferenceSkill(skill) : nullptr;
    // The targets of the earlier skill decide. A return_card skill counts even if its own target
    // filter isn't a hidden one. The recursion ends because each step goes to an earlier skill.
    return before && (IsKind(*before, SkillKeyword::return_card) || IsUnapprovedTarget(*before));
}
bool IsSkillRandom(const SkillBase& skill) { return Of(skill).isRandom; }
bool IsNeedUnapprovedListSkill(const SkillBase& skill) {
    auto const& wording = Of(skill);
    // The second half can't be stored per declaration, because IsUnapprovedTarget may depend on
    // the skills before this one on its card.
    return wording.needsList || (wording.isRandom && IsUnapprovedTarget(skill) &&
                                 !IsOnlyAllCardFilter(skill.Declaration().ApplyFilterCollection));
}
bool IsTargetDeckSelf(const SkillBase& skill) {
    return skill.Declaration().ConditionFilterCollection.TargetFilter.Is(deck_self);
}
bool IsSendUnapprovedList(const SkillBase& skill) {
    return IsNeedUnapprovedListSkill(skill) || IsTargetDeckSelf(skill) ||
           (IsFilterCardUnapproved(skill) && IsFilterCard(skill));
}
bool IsBurialRite(const SkillBase& skill, bool notCheckPrevious) {
    if (skill.IsBurialRite()) return true;
    // With notCheckPrevious, only the skill itself counts. Otherwise _ref_prev looks back exactly
    // one place, and a chain of such references isn't followed.
    if (notCheckPrevious || !skill.Declaration().FindPreprocess(_ref_prev)) return false;
    auto const& skills = CollectionOf(skill);
    int const at = skills.IndexOf(skill);
    return at > 0 && skills[at - 1].IsBurialRite();
}

bool IsPrivateTargetSkill(const SkillBase& skill) {
    // Each skill of the opponent passes, whatever it targets. An own skill passes only if it
    // reaches into the opponent's hand or deck.
    if (!skill.OwnerCard->IsPlayer()) return true;
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    return apply.BattlePlayerFilter == BattlePlayerFilter::Opponent &&
           (apply.TargetFilter.Is(hand) || apply.TargetFilter.Is(deck) || IsTargetDeckSelf(skill));
}
bool IsNotSettingUnapproved(const SkillBase& skill) {
    return IsKind(skill, SkillKeyword::cost_change) && IsFilterCard(skill);
}

// ---- skills that hit all hidden cards of a kind
bool IsFilterPreprocessCondition(const SkillBase& skill) {
    auto const* const limit = LimitOf(skill.Declaration());
    if (!limit || !AnyText(*limit, [](auto text) { return Mentions(text, "last_target"); })) return false;
    auto const& skills = skill.OwnerCard->Skills();
    int const at = skills.IndexOf(skill);
    // The first skill has no predecessor, so at must be above 0 before the one in front of it is
    // read.
    return at > 0 && IsUnapprovedTarget(skills[at - 1]);
}
bool IsDetailCheckSkillDrewCard(const SkillBase& skill) {
    return skill.Declaration().ApplyFilterCollection.HasCardFilter(base_cost) || IsFilterPreprocessCondition(skill);
}
bool IsFilterCard(const SkillBase& skill) {
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    if (apply.TargetFilter.Is(skill_drew_card)) return IsDetailCheckSkillDrewCard(skill);
    // A skill that takes over targets has no filter of its own to judge, so the question goes to
    // the skill that chose them. If there is none, its own filters are checked below.
    if (TakesLastTargets(skill))
        if (auto const* const before = GetLastTargetSkillReferenceSkill(skill)) return IsFilterCard(*before);
    // Without alternatives, a private zone or random_count is enough. With alternatives, each one
    // must be private, and hand_other_self doesn't count as such for token_draw.
    bool const isPrivate =
        apply.ApplyAndFilter.empty()
            ? IsPrivateFilter(apply.TargetFilter) || Selects(apply, random_count)
            : std::ranges::all_of(apply.ApplyAndFilter, [&](auto& piece) {
                  return IsPrivateFilter(piece.TargetFilter) &&
                         !(IsKind(skill, SkillKeyword::token_draw) && piece.TargetFilter.Is(hand_other_self));
              });
    // A random or chosen target is only some of the matching cards, so the skill doesn't hit all
    // of them.
    if (!isPrivate || IsSkillRandom(skill) || Selects(apply, select_count) || Selects(apply, select_index))
        return false;
    // Exactly one filter "all" means no restriction. An empty list gives true here, unlike in
    // IsOnlyAllCardFilter.
    return apply.CardFilterList.size() != 1 || !apply.CardFilterList[0].Is(all);
}
bool IsFilterCardUnapproved(const SkillBase& skill) {
    auto const& target = skill.Declaration().ApplyFilterCollection.TargetFilter;
    if (!skill.Traits().isReportedLater || target.Is(skill_drew_card)) return false;
    // A metamorphose of in_hand cards is the exception: it is false on the admin's side and true
    // on the other.
    return !IsKind(skill, SkillKeyword::metamorphose) || !skill.GetBattle().context->IsAdmin() || !target.Is(in_hand);
}
bool IsHandAllSelect(const SkillBase& skill) {
    return (IsKind(skill, SkillKeyword::attach_skill) || IsKind(skill, SkillKeyword::attack_by_life)) &&
           !HasTargetPiece(skill, last_target) && IsUnapprovedTarget(skill);
}
bool IsDeckAllSelect(const SkillBase& skill) {
    return IsKind(skill, SkillKeyword::powerup) && HasTargetPiece(skill, deck);
}

// ---- choices that the opponent's client can't check
bool IsDeckParamVariable(const SkillBase& skill) {
    auto const* const limit = LimitOf(skill.Declaration());
    // The two words may come from different comparisons of the same condition.
    return limit && AnyText(*limit, [](auto text) { return Mentions(text, "deck"); }) &&
           AnyText(*limit, [](auto text) { return Mentions(text, "life"); });
}
bool IsMetamorphoseOptionTargetDeckSkill(const SkillBase& skill) {
    return IsKind(skill, SkillKeyword::metamorphose) &&
           std::ranges::any_of(MetamorphoseOptionFilters(skill),
                               [](auto* filters) { return HasTargetPiece(*filters, deck); });
}
bool HasTargetOverCostFromFilter(const SkillBase& skill) {
    return std::ranges::count(skill.Declaration().ApplyFilterCollection.ApplyCustomSelectFilterList,
                              over_cost_from_last_target) > 0;
}
bool IsChoiceTokenDrawSkill(const SkillBase& skill) {
    return (IsKind(skill, SkillKeyword::token_draw) || IsKind(skill, SkillKeyword::update_deck)) &&
           skill.IsTargetChoiceSelectSkill();
}
bool IsDeckRandomEachSkill(const SkillBase& skill) {
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    return apply.TargetFilter.Is(deck) && Selects(apply, each_same_base_card_id_count_until);
}
bool IsOpenMyHandSkill(const SkillBase& skill) {
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    return IsKind(skill, SkillKeyword::token_draw) && apply.BattlePlayerFilter == BattlePlayerFilter::Opponent &&
           apply.TargetFilter.Is(hand) && (!apply.ApplySelectFilter || apply.ApplySelectFilter->Is(all));
}
bool IsSendOpenMyCardsSkill(const SkillBase& skill) {
    if (skill.ReactsTo(Timing::OnSelfTurnEndStart) && skill.Declaration().FindPreprocess(open_card)) return true;
    return !IsKind(skill, SkillKeyword::summon_card) && !IsKind(skill, SkillKeyword::draw) && IsTargetDeckSelf(skill);
}
bool IsValidateCard(const SkillBase& skill) {
    // For deck_self the condition alone decides, and none of the checks below apply.
    if (IsTargetDeckSelf(skill)) return IsDeckParamVariable(skill);
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    if (IsKind(skill, SkillKeyword::draw) && Selects(apply, random_count_until)) return true;
    if (IsDeckRandomEachSkill(skill) || IsOpenMyHandSkill(skill) || IsBurialRite(skill, false)) return true;
    if (!HasTargetPiece(skill, hand) && !HasTargetPiece(skill, hand_other_self)) return false;
    // A random pick isn't a choice by the player, so hand skills that pick at random stop here.
    if (IsSkillRandom(skill)) return false;
    return (Selects(apply, select_count) || IsKind(skill, SkillKeyword::select)) &&
           (apply.CardFilterList.size() != 1 || !apply.CardFilterList[0].Is(all));
}
bool IsSetValidateConditionCheckSkill(const SkillBase& skill) {
    // Removes most of the ways in which IsValidateCard can be true. SkillMarks also rules out
    // burial rites, so there only choices from the hand with a card filter remain.
    return !IsTargetDeckSelf(skill) && !Selects(skill.Declaration().ApplyFilterCollection, random_count_until) &&
           !IsOpenMyHandSkill(skill) && !IsDeckRandomEachSkill(skill) && !IsKind(skill, SkillKeyword::fusion);
}

// ---- giving skills and values
bool IsAttachUnapprovedCard(const SkillBase& skill) {
    return (IsKind(skill, SkillKeyword::attach_skill) || IsKind(skill, SkillKeyword::attack_by_life)) &&
           (IsUnapprovedTarget(skill) || skill.Declaration().ApplyFilterCollection.TargetFilter.Is(selected_cards));
}
bool IsPrivateBuffChangeCard(const SkillBase& skill) {
    if (!IsKind(skill, SkillKeyword::powerup) && !IsKind(skill, SkillKeyword::power_down)) return false;
    // The card itself is private only while it is used in a fusion. The words below count at any
    // timing.
    return (skill.ReactsTo(Timing::OnWhenFusion) && HasTargetPiece(skill, self)) ||
           std::ranges::any_of(
               std::initializer_list<ContentKeyword>{hand, deck, hand_other_self, last_target, skill_drew_card,
                                                     token_draw_card, return_card, skill_update_deck_card},
               [&](auto word) { return HasTargetPiece(skill, word); });
}

// ---- conditions and numbers
bool IsSkillConditionCheck(const SkillBase& skill, bool isNotHandCheck, bool isNotDeckCheck) {
    return Of(skill).isConditionCheck[isNotHandCheck][isNotDeckCheck];
}
bool DoesSkillUsePrivateCount(const SkillBase& skill, bool isNotHandCheck, bool isNotDeckCheck) {
    return Of(skill).usesPrivateCount[isNotHandCheck][isNotDeckCheck];
}
bool DoesSkillCallCountUseSkillDrewCard(const SkillBase& skill) {
    return Mentions(skill.Declaration().CallCountTextValue, "skill_drew_card");
}
bool IsHighlander(const Comparisons& comparisons) {
    return std::ranges::any_of(comparisons, [](auto& compare) {
        // The right side must contain a variable. Comparing the count of unique cards with
        // "{me.deck.count}" passes, comparing it with "10" doesn't.
        return Mentions(compare.Text, "unique_base_card_id_card.count") && Mentions(compare.Rhs, "{");
    });
}
bool IsPreprocessConditionCheck(const SkillBase& skill) {
    auto const* const limit = LimitOf(skill.Declaration());
    if (!limit) return false;
    // A loaded target is hidden if some skill of the same card saved hidden or returned cards.
    // This scan of all skills runs only if a text really uses load_target.
    auto const savesHidden = [&] {
        return skill.OwnerCard->Skills().Any([](const SkillBase& other) {
            return other.Declaration().Options.HasInfoByName(save_target) &&
                   (IsUnapprovedTarget(other) || IsKind(other, SkillKeyword::return_card));
        });
    };
    return IsHighlander(*limit) || AnyText(*limit, [&](auto text) {
               return (!FindSegment(text, {"discarded_card", "hand_other_self", "deck"}).empty() &&
                       !FindSegmentWith(text, {"unit", "spell", "field", "tribe", "base_cost"}).empty()) ||
                      (!FindSegment(text, {"load_target"}).empty() && savesHidden()) || HasGameDrawCardsText(text);
           });
}
bool CheckLastTargetFilter(const SkillBase& skill) {
    return AnyText(skill.Declaration().ConditionFilterCollection.VariableCompareFilter, [](auto text) {
        return !FindSegment(text, {"last_target"}).empty() && !FindSegmentWith(text, {"tribe", "base_card_id"}).empty();
    });
}
bool IsContainPreprocessLoadOrLastTarget(const SkillBase& skill) {
    auto const* const limit = LimitOf(skill.Declaration());
    return limit && AnyText(*limit, [](auto text) { return MentionsAny(text, {"load_target", "last_target"}); });
}
int GetMovementCount(const SkillBase& skill) {
    // The normal case is one result per run. A powerup with a hidden count sends one for each
    // option it has: 2 with offense and life, 1 with either, 0 with neither. Callers must not
    // divide by the result unchecked.
    if (!DoesSkillUsePrivateCount(skill) || !IsKind(skill, SkillKeyword::powerup)) return 1;
    auto const& options = skill.Declaration().Options;
    return options.HasInfoByName(add_offense) + options.HasInfoByName(add_life);
}
}  // namespace battle

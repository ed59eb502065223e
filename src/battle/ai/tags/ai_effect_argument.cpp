/*
 * Turns the text of a tag's argument into settings that the AI can query, with the tag's row as
 * the grammar. InitExpressions splits the text into pieces and walks the row's layout from its
 * last slot to its first, handing pieces to Take from the end; what is left at the front becomes
 * filters in ReadFilters. GetTargets then starts from the row's range and narrows the cards by
 * filters, reach and legality. SelectCount, Values and ClipRange point into _exprList, so that
 * list must not be changed or moved once the slots are being read.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/data/ai_policies.h"
#include "battle/ai/field/ai_virtual_field.h"
#include "battle/ai/script/ai_calculator.h"
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
using Token = AIScriptTokenArgType;

// ---- reading
void AIEffectArgument::CreateLegalSelectTypes() {
    LegalSelectTypes.clear();
    // Bit i of Row.Selects allows the token i places after RANDOM_SELECT: a value of 5 allows
    // RANDOM_SELECT itself and the token two places after it. The eight tokens must therefore stay
    // consecutive in the enum, in the order of the bits.
    for (int i = 0; i < 8; ++i)
        if (Row.Selects >> i & 1) LegalSelectTypes.push_back(Token(int(Token::RANDOM_SELECT) + i));
}
bool AIEffectArgument::IsSelectLegal() const {
    return std::find(LegalSelectTypes.begin(), LegalSelectTypes.end(), SelectType) != LegalSelectTypes.end();
}
static bool IsTokenSide(const AIPolishConvertedExpression& piece) { return CreateTokenSideType(piece) != Token::NONE; }

// Tries to read one piece into a slot and tells whether the piece is used up. On false the caller
// offers the same piece to the next slot to the left, or leaves it to the filters.
bool AIEffectArgument::Take(AITagSlot slot, const Piece& piece) {
    switch (slot) {
        case AITagSlot::Select:
            SelectType = CreateSingleArgType(piece, LegalSelectTypes);
            return true;
        case AITagSlot::SelectIfAny: {
            auto const word = GetFirstTokenArgType(piece);
            bool const isLegal =
                std::find(LegalSelectTypes.begin(), LegalSelectTypes.end(), word) != LegalSelectTypes.end();
            if (isLegal) SelectType = word;
            // A select word that the row does not allow is still used up, but SelectType keeps its
            // earlier value. Other words stay for the next slot. The comparison relies on the
            // order of the enum, from RANDOM_SELECT to OLDEST_SELECT.
            return isLegal || (word >= Token::RANDOM_SELECT && word <= Token::OLDEST_SELECT);  // illegal ones mean all
        }
        case AITagSlot::TimesIfAny:
            if (!piece.IsMathematicExpress()) return false;
            [[fallthrough]];
        // A required slot uses up its piece even if that is no arithmetic. SelectCount is then
        // left alone, and while it is null GetSelectCount answers 1.
        case AITagSlot::Times:
            if (piece.IsMathematicExpress()) SelectCount = &piece;
            return true;
        case AITagSlot::Value:  // read from last to first
            // For pieces a, b and two Value slots, b arrives first and lands in Values[0]; then a
            // moves it to Values[1]. The array so ends in written order. With a single slot,
            // Values[1] stays null.
            Values[1] = Values[0];
            Values[0] = &piece;
            return true;
        case AITagSlot::Word:
            Word = GetFirstTokenArgType(piece);
            IsWordNegated = !piece.TokenList.empty() && piece.TokenList[0].IsNot;
            return true;
        case AITagSlot::SideIfAny:
            if (!IsTokenSide(piece)) return false;
            Side = GetFirstTokenArgType(piece);
            return true;
        case AITagSlot::Turn: {
            static constexpr Token Turns[] = {Token::ALLY, Token::OPPONENT, Token::BOTH};
            Turn = CreateSingleArgType(piece, Turns);
            // Only OPPONENT clears this flag; BOTH counts as the ally's turn too. NONE is stored
            // as ALLY below, which agrees with the flag already set here.
            _isAllyTurn = Turn != Token::OPPONENT;
            if (Turn == Token::NONE) Turn = Token::ALLY;
            return true;
        }
        case AITagSlot::DamageIfAny: {
            bool isWritten = false;
            // DamageType is assigned even if the piece turns out to hold no damage type. The flag
            // only decides whether the piece is used up.
            DamageType = GetDamageTypeFromExprList(piece, isWritten);
            return isWritten;
        }
        case AITagSlot::StopTiming:
            StopTimings = InitializeStopTimingList(piece);
            return true;
        case AITagSlot::Timings: {
            auto const word = GetFirstTokenArgType(piece);
            bool const isSelect =
                std::find(LegalSelectTypes.begin(), LegalSelectTypes.end(), word) != LegalSelectTypes.end();
            // InitExpressions repeats this slot until a select word stops it, so one slot can fill
            // several entries, stored from last to first. A piece whose word is NONE is used up
            // without adding an entry.
            if (!isSelect && word != Token::NONE) StopTimings.push_back(word);
            return !isSelect;
        }
        default:
            return false;
    }
}
// These slots may find no piece left. For the others, apart from the two block slots that the loop
// skips, InitExpressions throws in that case.
static bool IsOptional(AITagSlot slot) {
    return slot == AITagSlot::Nothing || slot == AITagSlot::SelectIfAny || slot == AITagSlot::TimesIfAny ||
           slot == AITagSlot::SideIfAny || slot == AITagSlot::DamageIfAny || slot == AITagSlot::RangeIfAny;
}

// category ; priority ; type ; argument ; condition. All but the first are in braces.
static std::shared_ptr<const AIPolicyData> ReadStyle(std::string_view text) {
    std::vector<std::string> words;
    for (std::size_t next = 0; !text.empty(); text.remove_prefix(std::min(text.size(), next))) {
        // The separator is matched together with the opening brace of the next word, so " ; "
        // inside a word does not split it unless a brace follows. Skipping three characters leaves
        // that brace at the front: "A ; {1}" gives "A", then "{1}", which is trimmed to "1".
        auto const end = std::min(text.find(" ; {"), text.size());
        std::string word(text.substr(0, end));
        word.erase(0, std::min(word.size(), word.find_first_not_of("{} ")));
        // For a word of nothing but braces and spaces, the line above has already emptied it; npos
        // + 1 wraps to 0 here, so the erase stays valid and the word remains empty.
        word.erase(word.find_last_not_of("{} ") + 1);
        words.push_back(std::move(word));
        next = end + 3;
    }
    if (words.size() < 5) throw std::invalid_argument("a word of the style is missing");
    bool const isNumber = !words[1].empty() && words[1].find_first_not_of("-0123456789") == std::string::npos;
    // A priority that is no number does not reject the style: it is logged and replaced by 0. Too
    // few words, in contrast, throw.
    if (!isNumber) LogError("AIWhenPlayAttachStyle Priority Argument Error!! " + words[1]);
    return std::make_shared<const AIPolicyData>(
        AIPolicyDataAsset{-1, words[0], isNumber ? ParseInt(words[1]) : 0, words[2], words[3], words[4]});
}

static bool MayLackFilters(AIPlayTagType type) {  // without filters, it reaches all
    using enum AIPlayTagType;
    auto const family = FamilyOf(type);
    return family == AITagFamily::Play || family == AITagFamily::Fanfare || type == EvoRush || type == EvoQuick ||
           type == EvoGuard;
}
void AIEffectArgument::InitExpressions(std::string_view text) {
    auto const has = [&](AITagSlot slot) {
        return std::find(Row.Layout.begin(), Row.Layout.end(), slot) != Row.Layout.end();
    };
    // This is the default from the row; a Word slot in the layout overwrites it further down.
    Word = Row.Word;
    if (has(AITagSlot::Style)) {
        AttachedStyle = ReadStyle(text);
        return;
    }
    std::vector<std::string> blocks;
    if (has(AITagSlot::AttachedTag) || has(AITagSlot::SelectLogic)) {
        blocks = SplitTagText(text);
        if (blocks.size() < (has(AITagSlot::AttachedTag) ? 4 : 2)) throw std::invalid_argument("a block is missing");
        text = blocks[0];
    }
    if (has(AITagSlot::AttachedTag)) {
        AttachedTag = CreateAIPlayTagFromWords(blocks[1], blocks[2], blocks[3]);
        if (!AttachedTag) throw std::invalid_argument("the tag in it is none");
    }
    // blocks[0] holds the tag's own parameters. With an attached tag, blocks 1 to 3 build that tag
    // and the select logic may follow at index 4; otherwise the logic is at index 1. If the layout
    // has neither slot, blocks is empty and nothing is read here.
    std::size_t const logic = has(AITagSlot::AttachedTag) ? 4 : 1;  // optional after a tag
    if (blocks.size() > logic) SelectLogic = CreateSelectLogicArgument(TrimAttachTagArgument(blocks[logic]));

    AITagArgument::InitExpressions(text);
    // The pieces before `end` are still unread. Each piece that a slot uses up lowers it by one.
    std::size_t end = _exprList.size();
    // With the layout Select, Value and the pieces f, s, v, the Value slot takes v, Select takes
    // s, and `end` stops at 1, which leaves f as a filter.
    for (auto slot = Row.Layout.rbegin(); slot != Row.Layout.rend(); ++slot) {
        if (*slot == AITagSlot::AttachedTag || *slot == AITagSlot::SelectLogic) continue;
        if (end == 0 && !IsOptional(*slot)) throw std::invalid_argument("a parameter is missing");
        // The last piece is a range only if the piece before it is arithmetic, so that one number
        // remains for the slot to the left. Otherwise Take declines this slot and the piece stays
        // unread.
        if (*slot == AITagSlot::RangeIfAny && end > 1 && _exprList[end - 2].IsMathematicExpress())
            ClipRange = &_exprList[--end];
        else if (end > 0 && Take(*slot, _exprList[end - 1]))
            --end;
        while (*slot == AITagSlot::Timings && end > 0 && Take(*slot, _exprList[end - 1])) --end;
    }
    bool const isFound =
        Row.Range != AITagRange::None && Row.Range != AITagRange::Owner && Row.Range != AITagRange::Actor;
    // With no piece left for filters, such a tag would reach every card in its range. That is
    // accepted only for the types in MayLackFilters; for the others it counts as a mistake in the
    // text.
    if (end == 0 && isFound && has(AITagSlot::Select) && Row.Filters == AITagFilters::Targets &&
        !MayLackFilters(Row.Type))
        throw std::invalid_argument("it does not say whom it reaches");
    ReadFilters(end);
}

void AIEffectArgument::ReadFilters(std::size_t end) {
    auto const pieces = std::span(_exprList).first(end);
    // Piece 0 opens the first set itself, so the search starts at 1. If pieces 0 and 2 of four
    // open sets, `second` is 2: the trigger gets pieces 0 and 1, the targets 2 and 3. Without a
    // second set and with at least one piece, it ends equal to `end`.
    std::size_t second = 1;  // where the filters for targets begin
    while (second < end && !IsInitOfFilterSet(pieces[second])) ++second;
    switch (Row.Filters) {
        case AITagFilters::Targets:
            Filters = GetFilters(pieces);
            break;
        case AITagFilters::Trigger:
            TriggerFilters = GetFilters(pieces);
            break;
        case AITagFilters::TriggerThenTargets:
            if (end == 0 || !IsInitOfFilterSet(pieces[0])) throw std::invalid_argument("it names no trigger");
            TriggerFilters = GetFilters(pieces.first(std::min(second, end)));
            // Without a second set Filters stays empty, which GetTargets takes to mean the owner
            // alone.
            if (second < end) Filters = GetFilters(pieces.subspan(second));
            break;
        case AITagFilters::TokensAfterTrigger:
            // A single set belongs to the targets here, not to the trigger. Going back to 0 also
            // keeps first() and subspan() within bounds when there are no pieces, since `second`
            // is 1 then.
            if (second >= end) second = 0;
            TriggerFilters = GetFilters(pieces.first(second));
            // IsTrigger lets an empty list match everything. For the Token effect, a missing
            // trigger means the owner itself instead.
            if (second == 0 && Row.Effect == AITagEffect::Token)
                TriggerFilters = {AIScriptToken::Argument(Token::SELF)};
            Filters = GetFilters(pieces.subspan(second));
            break;
    }
    // The first filter that names a selected target decides the reference; later ones are not
    // looked at. This has to run before the erase below, so that a negated SELECTED_TARGET still
    // sets it.
    for (auto const& filter : Filters) {
        bool const isFirst = filter.ArgumentType() == Token::SELECTED_TARGET;
        if (!isFirst && filter.ArgumentType() != Token::SECOND_SELECTED_TARGET) continue;
        ReferenceSelectedTargetType = isFirst ? Token::TARGET_SELECT : Token::SECOND_TARGET_SELECT;
        break;
    }
    // For plays and evolutions, "not SELECTED_TARGET" forbids choosing the same card twice. In other families, and for
    // the effects named below, it is an ordinary filter.
    auto const family = FamilyOf(Row.Type);
    bool const isOwnChoice =
        family == AITagFamily::Play || family == AITagFamily::Fanfare || family == AITagFamily::Evo;
    using enum AITagEffect;
    if (!isOwnChoice || Row.Effect == Shield || Row.Effect == DamageCut || Row.Effect == DamageClip ||
        Row.Effect == AddStack || Row.Effect == CopyTag)
        return;
    auto const forbidden = std::find_if(Filters.begin(), Filters.end(), [](const AIScriptToken& filter) {
        return filter.ArgumentType() == Token::SELECTED_TARGET && filter.IsNot;
    });
    // The flag takes over from the filter, which is then removed so that it no longer narrows the
    // targets. Set it before the erase, which invalidates `forbidden`. Only the first such filter
    // is removed.
    IsForbiddenSelectedTarget = forbidden != Filters.end();
    if (IsForbiddenSelectedTarget) Filters.erase(forbidden);
}

// The cast is unchecked: each type that has a row must be created with an AIEffectArgument. Types
// without a row give null.
const AIEffectArgument* EffectArgumentOf(const AIPlayTag& tag) {
    return FindTagRow(tag.Type) ? static_cast<const AIEffectArgument*>(tag.ArgumentExpressions.get()) : nullptr;
}

// ---- questions
int AIEffectArgument::GetSelectCount(AIVirtualCard& tagOwner, const PlayPtn& playPtn,
                                     AISituationInfo* situation) const {
    return SelectCount ? ToInt(SelectCount->EvalArg(&tagOwner, playPtn, tagOwner.SelfField(), situation)) : 1;
}
int AIEffectArgument::GetTargetCount(AIVirtualCard& tagOwner, const PlayPtn& playPtn,
                                     AISituationInfo* situation) const {
    // Damage with a count of 3 gives 1 target here while GetSelectCount still gives 3 hits. With
    // RANDOM_MULTI_SELECT both give 3.
    bool const areHits = Row.Effect == AITagEffect::Damage && SelectType != Token::RANDOM_MULTI_SELECT;
    return areHits ? 1 : GetSelectCount(tagOwner, playPtn, situation);  // one target takes all hits
}
int AIEffectArgument::GetValue(int which, AIVirtualCard& tagOwner, const PlayPtn& playPtn,
                               AISituationInfo* situation) const {
    // `which` is 0 or 1, in written order. A value that was not written falls back to the row's
    // number, an ID is returned as it is, and rows marked IsValueBlind are evaluated without the
    // situation.
    auto const* value = Values[which];
    if (!value) return Row.Number;
    if (value->IsID()) return value->EvalID();
    return ToInt(value->EvalArg(&tagOwner, playPtn, tagOwner.SelfField(), Row.IsValueBlind ? nullptr : situation));
}
bool AIEffectArgument::IsTrigger(AIVirtualCard* trigger, AIVirtualCard& tagOwner, const PlayPtn& playPtn,
                                 AISituationInfo* situation) const {
    // Without trigger filters even a null trigger matches; with filters, a null trigger never
    // does.
    return TriggerFilters.empty() ||
           (trigger && CheckMatchTargetFiltering(*trigger, nullptr, TriggerFilters, playPtn, &tagOwner, situation));
}
bool AIEffectArgument::IsMatching(AIVirtualCard& card, AIVirtualCard& tagOwner, const PlayPtn& playPtn,
                                  AISituationInfo* situation) const {
    auto const candidates = AICardList(tagOwner.SelfField().CardListSet.BothClassAndInplayCards);
    return CheckMatchTargetFiltering(card, &candidates, Filters, playPtn, &tagOwner, situation);
}

static AICardList CardsInRange(AITagRange range, AIVirtualCard& tagOwner, AISituationInfo* situation) {
    auto& field = tagOwner.SelfField();
    switch (range) {
        case AITagRange::None:
            return {};
        case AITagRange::Owner:
            return {&tagOwner};
        case AITagRange::LeadersAndInplay:
            return field.CardListSet.BothClassAndInplayCards;
        case AITagRange::Inplay:
            return field.CardListSet.BothInplayCards;
        case AITagRange::AllyInplay:
            return field.AllyInplayCards;
        case AITagRange::AllyHand:
            return field.AllyHandCards;
        case AITagRange::All:
            return field.CardListSet.AllReferableCards;
        case AITagRange::Everywhere: {
            AICardList cards = field.CardListSet.AllReferableCards;
            cards.AddAll(field.EnemyHandCards);
            return cards;
        }
        case AITagRange::Actor:
            return situation && situation->Actor ? AICardList{situation->Actor} : AICardList();
    }
    return {};
}
static AICardList CardsInReach(const AIEffectArgument& argument, AICardList cards, AIVirtualCard& tagOwner,
                               const PlayPtn& playPtn) {
    switch (argument.Row.Reach) {
        case AITagReach::Filtered:
        case AITagReach::Unfiltered:
            return cards;
        case AITagReach::NoAmulets:
            return FilteringForStatusEffectiveAbility(std::move(cards));
        case AITagReach::Buffable:
            // The flag passed along is true only if the first value is written and is not zero or
            // none.
            return FilteringForStatusEffectiveAbility(std::move(cards),
                                                      argument.Values[0] && !argument.Values[0]->IsZeroOrNone());
        case AITagReach::SkillHolders:
            // Only a skill that is meant for followers narrows the cards; other skills keep them
            // all.
            if (!IsFollowerOnlySkillType(argument.Word)) return cards;
            [[fallthrough]];
        case AITagReach::Followers:
            return FilteringForFollowerOnly(std::move(cards), playPtn);
        case AITagReach::Unevolved:
            cards = FilteringForFollowerOnly(std::move(cards), playPtn);
            cards.Keep([](const AIVirtualCard& card) { return !card.IsEvolution; });
            return cards;
        case AITagReach::CountdownAmulets:
            return FilteringForCountdownAmuletOnly(std::move(cards));
        case AITagReach::Spellboosted:
            return FilteringForSpellboost(std::move(cards));
        case AITagReach::OwnStacks:
            return FilteringForWhiteRitualOnly(std::move(cards), tagOwner);
        case AITagReach::OthersInHand:
        case AITagReach::OtherFollowersInHand:
            cards.Keep([&](const AIVirtualCard& card) {
                return card.IsInHand && !card.IsSameCard(tagOwner) &&
                       (card.IsUnit || argument.Row.Reach == AITagReach::OthersInHand);
            });
            return cards;
    }
    return cards;
}
AICardList AIEffectArgument::GetTargets(AIVirtualCard& tagOwner, const PlayPtn& playPtn,
                                        AISituationInfo* situation) const {
    // Here the row's range is ignored, because the text named a trigger but no targets.
    bool const isOwnerAlone = Row.Filters == AITagFilters::TriggerThenTargets && Filters.empty();
    auto cards = CardsInRange(isOwnerAlone ? AITagRange::Owner : Row.Range, tagOwner, situation);
    bool const isNamed = Row.Range == AITagRange::Owner || Row.Range == AITagRange::Actor;
    // These lists are returned as they are: neither Filters nor the choice of legal candidates
    // applies to them.
    if (isOwnerAlone || isNamed || Row.Reach == AITagReach::Unfiltered) return cards;
    bool const isChosen = SelectType == Token::TARGET_SELECT || SelectType == Token::SECOND_TARGET_SELECT;
    if (isChosen && !Row.MayChooseSelf) {
        // A chosen target may not be the owner. If the owner was transformed for the simulation,
        // the card it was before is the one left out.
        auto const* before = tagOwner.BeforeTransformedCardForSimulation.Get();
        auto const& self = before ? *before : tagOwner;
        cards.Keep([&](const AIVirtualCard& card) { return !card.IsSameCard(self); });
    }
    cards =
        CardsInReach(*this, MultipleFiltering(cards, Filters, &tagOwner, playPtn, situation, true), tagOwner, playPtn);
    // Only chosen targets are reduced to legal candidates. For other select types the whole list
    // comes back, and the caller has to apply the selection and its count.
    if (!isChosen || cards.Empty()) return cards;
    return GetLegalCandidates(tagOwner, std::move(cards), GetTargetCount(tagOwner, playPtn, situation));
}
}  // namespace battle::ai

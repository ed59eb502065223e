// Drawing cards and adding cards to the deck.
#include <algorithm>

#include "battle/moves/drawing.h"
#include "battle/skill/keywords/skills.h"
#include "battle/skill/run/skill_processor.h"

namespace battle {
namespace {
using enum ContentKeyword;

struct Skill_draw final : SkillBase {
    // Answers for the latest Start, and is false before the first one.
    bool IsVisibleTarget() const override { return _isVisibleTarget; }
    VfxWithLoading Start(CallParameter& parameter) override {
        auto& targets = parameter.targetCards;
        // This changes the caller's list itself. The draw, the remembered cards and the log below
        // all work with the shortened list.
        targets.Keep([](const BattleCardBase& card) { return card.IsInDeck(); });
        // The skill object keeps this between uses, so the value of an earlier draw has to be
        // cleared.
        _isActiveChangeShortageDeck = false;
        _isVisibleTarget = OptionValue().GetString(is_open) == "true";
        auto const& apply = Declaration().ApplyFilterCollection;
        // Any filter other than Self, not just Opponent, means the other side's deck.
        auto& side = apply.BattlePlayerFilter == BattlePlayerFilter::Self ? Self() : Opponent();
        auto& queue = parameter.skillProcessor;
        // Only a plain draw can run out of cards. A draw that searches for certain cards can't.
        bool isShort = false;
        // An empty filter list also counts as a plain draw, because all_of is true for it. Without
        // a select filter there is no count to compare, and the deck is not checked.
        if (std::ranges::all_of(apply.CardFilterList, [](auto& f) { return f.Is(all) || f.Is(none); }) &&
            apply.ApplySelectFilter) {
            // The count comes from the skill's text and not from the targets, because the targets
            // are only cards that exist. A draw of 3 from a deck with 1 card has 1 target, but the
            // check needs the 3.
            int const count = apply.ApplySelectFilter->CalcCount(Call());
            isShort = CheckShortageDeck(side, count, queue, &_isActiveChangeShortageDeck);
        }
        auto drawn = DrawManagement(side, parameter.targetCards, queue,
                                    {.isOpen = _isVisibleTarget,
                                     .isShortageDeck = isShort,
                                     .skill = this,
                                     .skillResultInfo = &parameter.calledSkillResultInfo});
        // A draw from an empty deck moves no card, but it still has something to return if the
        // deck ran out.
        if (drawn.Cards.Empty() && !isShort) return {};
        // Asked after the draw: a card that is now in the hand was really drawn, and any other did
        // not get there. The log below splits the cards in the same way and reports each part
        // separately.
        for (auto& card : parameter.targetCards)
            if (card.IsInHand()) OwnerCard->SkillApplyInformation.Remember().SkillDrewCardList.Add(card);
        if (auto* log = Log()) {
            CardList kept = parameter.targetCards, over = parameter.targetCards;
            kept.Keep([](const BattleCardBase& card) { return card.IsInHand(); });
            over.Keep([](const BattleCardBase& card) { return !card.IsInHand(); });
            log->AddLogSkillDrawCard(kept, *this, _isVisibleTarget, false);
            log->AddLogSkillDrawCard(over, *this, _isVisibleTarget, true);
        }
        return std::move(drawn.Vfx);
    }
    // Both flags outlast Start, so they are part of the hashed state along with the fields of the
    // base.
    void Fields(StateHash& h) const override {
        SkillBase::Fields(h);
        h(_isVisibleTarget, _isActiveChangeShortageDeck);
    }
    bool _isVisibleTarget = false, _isActiveChangeShortageDeck = false;
};

// ---- new cards for a deck, or a new deck
struct Skill_update_deck final : SkillBase {
    // MakeCards creates the cards, AddDeckTokenCards puts them into the deck, and only then come
    // the reactions, the log and the effects.
    VfxWithLoading Start(CallParameter& parameter) override {
        auto& queue = parameter.skillProcessor;
        auto& result = parameter.calledSkillResultInfo;
        auto const& targets = parameter.targetCards;
        auto& side = GetOption(player_side, "me") == "me" ? Self() : Opponent();
        // True if the skill copies cards of the opponent or cards used in a fusion. Such copies
        // are not treated as hidden.
        bool const looksElsewhere =
            std::ranges::any_of(Declaration().ApplyFilterCollection.ApplyAndFilter, [](auto& piece) {
                return piece.BattlePlayerFilter == BattlePlayerFilter::Opponent ||
                       piece.TargetFilter.Is(fusion_ingrediented_card);
            });
        // Only copies can be hidden. Without targets the ids come from the skill's own text, so
        // there is nothing to hide.
        bool const isHidden = !looksElsewhere && !targets.Empty() && GetOption(is_open) != "true";
        auto const [made, isChange, hasIds] = MakeCards(side, targets, isHidden);
        result.UpdatedDeckCards = made;
        auto& creator = GetBattle().context->VfxCreator(side);
        // A change of deck is shown even if no card could be made, while adding nothing shows
        // nothing.
        if (made.Empty()) return isChange ? creator.CreateDeckChange(side) : Vfx();

        // Must be read before the cards go in, because the event below gets the old size.
        int const before = side.DeckCardList.Count();
        AddDeckTokenCards(side, made, {.skill = this, .isChange = isChange, .isOpen = side.IsPlayer || !isHidden});
        if (&side == &Self() && !isChange)
            for (auto& card : made) side.GameAddUpdateDeckCards.Add(card);
        CallOnChangeDeckAfterEvent(side, before, queue, {});
        // With targets, the last target is left alone. Otherwise the new cards take that role for
        // later skills.
        if (targets.Empty()) AddLastTarget(parameter, made);
        if (!isChange && hasIds) StartSkillsWhenAdded(side, queue);
        // The cards are named only if they were added and the viewer may know them. In all other
        // cases the log just says that the deck changed.
        if (auto* log = Log()) {
            bool const isSeen =
                targets.Empty() || OwnerCard->IsPlayer() || !isHidden || GetBattle().context->IsAdminWatch();
            if (!isChange && isSeen)
                log->AddLogSkillAddDeck(made, *this);
            else
                log->AddLogSkillChangeDeck(side.Class(), *this);
        }
        Sequence all;
        if (GetBattle().context->IsShowBattleEffect())
            all.Add(CreateSkillEffect(targets, {.addToLastOperation = true}));
        VfxWithLoading added;
        if (!isChange) added = creator.CreateAddTokenDeck(side, *this, made, side.IsPlayer || !isHidden);
        all.Add(std::move(added.main));
        all.Add(creator.CreateDeckChange(side));
        return {std::move(added.loading), std::move(all)};
    }

private:
    struct NewCards {
        CardList cards;
        bool isChange;  // they replace the deck
        bool hasIds;    // the skill named at least one card, even if it could not be created
    };
    // Runs once for the skill's own options or once for each group, and collects all cards in one
    // list. If groups differ in their type, the last one decides whether the deck is replaced.
    NewCards MakeCards(BattlePlayerBase& side, const CardList& targets, bool isHidden) {
        NewCards made{{}, GetOption(type, "change") == "change", !targets.Empty()};
        auto const add = [&](const SkillOptions& options) {
            SkillOptionValue const values(options, Call());
            made.isChange = values.GetOption(type, "change") == "change";
            auto const ids = Ids(values, targets);
            // ids[i] is a copy of targets[i] only while the list is neither repeated nor a new
            // deck. Otherwise -1 is passed, and no single target is named as the source.
            bool const isOneByOne = !made.isChange && values.GetInt(repeat_count, -1) == -1;
            for (int i = 0; i < int(ids.size()); ++i) {
                int id = ids[std::size_t(i)];
                if (id == -1) continue;
                if (isHidden) id = GetBattle().context->Execution().RevealedCardId(side, id);
                // Set before the card is created, because creation may return nothing and the
                // attempt still counts.
                made.hasIds = true;
                if (auto* card = CreateTokenCard(*this, side, id, NetworkCardPlaceState::Deck,
                                                 CopyOf(targets, isOneByOne ? i : -1)))
                    made.cards.Add(*card);
            }
        };
        // "(...)(...)": several groups with separate options
        auto const groups = OptionValue().GetString(option);
        if (groups.empty()) add(Declaration().Options);
        // With "(a)(b)" the first round reads "a" and leaves from at its closing bracket, so the
        // next search finds the second group. A bracket that isn't closed ends the loop, and the
        // groups before it stay.
        for (std::size_t from = groups.find('('); from != groups.npos; from = groups.find('(', from)) {
            auto const to = groups.find(')', ++from);
            if (to == groups.npos) break;
            add(OptionsOf(std::string_view(groups).substr(from, to - from)));
            from = to;
        }
        return made;
    }
    // Tells the opponent's client which card this one copies.
    IndexInfo CopyOf(const CardList& targets, int at) const {
        // Without targets nothing is copied and the info keeps its defaults. Otherwise the first
        // target's index is always given, and the exact one only if its position is known and the
        // player did not choose the cards.
        IndexInfo info;
        if (targets.Empty()) return info;
        auto const& filter = Declaration().ApplyFilterCollection.TargetFilter;
        if (at >= 0 && at < targets.Count() && !filter.Is(chosen_cards)) info.TargetIndex = targets[at].Index;
        info.CopySkillSelectIndex = targets[0].Index;
        info.IsSkillCopy = filter.Is(hand_other_self) || filter.Is(hand) || filter.Is(deck) || filter.Is(last_target);
        return info;
    }
    // The order of the steps matters: pick, turn into foil cards, repeat, then limit. Two ids
    // repeated three times make six, and a limit of 4 then leaves four.
    std::vector<int> Ids(const SkillOptionValue& options, const CardList& targets) {
        std::vector<int> ids;
        if (!targets.Empty()) {
            // Takes the normal ids, since the foil step below handles both ways of getting ids.
            for (auto& card : targets) ids.push_back(NormalOrFoilId(card, false));
        } else {
            auto const text = options.GetStringAllParse(token_draw, ':');
            ids = SkillOptionValue::ParseOptionTokenID(text);
            int const picks = SkillOptionValue::ParseTokenOption(text);
            if (picks != -1) {
                // Earlier picks are taken out first, so that the draw and its upper bound use what
                // is left. Asking for 3 out of 2 remaining ids gives 2.
                if (options.GetOption(is_random_distinct) == "true") WithoutPickedBefore(*this, ids);
                ids = RandomSelect(std::min(picks, int(ids.size())), ids, options.GetOption(duplication) != "true",
                                   GetBattle());
            }
        }
        if (IsMakeFoil())
            for (int& id : ids)
                if (id != -1) id = FoilIdOf(GetBattle(), id);
        if (int const repeat = options.GetInt(repeat_count, -1); repeat != -1) ids = Repeated(ids, repeat);
        // A negative limit counts as 0. Converted directly to an unsigned size it would become
        // huge and limit nothing.
        if (int const limit = options.GetInt(limit_upper_count, -1); limit != -1)
            ids.resize(std::min(ids.size(), std::size_t(std::max(limit, 0))));
        if (ids.size() > MaxMade) ids.resize(MaxMade);
        return ids;
    }
    // Only the side whose deck grew is asked, first its hand and then its board. Its leader reacts
    // only in offline battles.
    static void StartSkillsWhenAdded(BattlePlayerBase& side, SkillProcessor& queue) {
        CardList listeners = side.HandCardList;
        for (auto& card : side.ClassAndInPlayCardList)
            if (!card.IsClass() || side.GetBattle().IsSingleBattle) listeners.Add(card);
        StartSkills(listeners, {Timing::OnWhenAddToDeckStart}, {}, queue);
    }
};
}  // namespace

// The span points to static rows, so the caller may keep it.
std::span<const SkillRow> DrawSkills() {
    static constexpr SkillRow rows[] = {
        {SkillKeyword::draw, MakeSkill<Skill_draw>, {.isAllowDestroyTarget = true}},
        {SkillKeyword::update_deck,
         MakeSkill<Skill_update_deck>,
         {.isTargetIndicate = false, .isAllowDestroyTarget = true, .isForAll = true}},
    };
    return rows;
}
}  // namespace battle

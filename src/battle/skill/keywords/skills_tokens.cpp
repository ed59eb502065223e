// New cards for the hand.
#include <algorithm>

#include "battle/model/card/card_creator.h"
#include "battle/model/card/class_basic_cards.h"
#include "battle/moves/drawing.h"
#include "battle/moves/turn_flow.h"
#include "battle/skill/keywords/skills.h"
#include "battle/skill/run/skill_processor.h"

namespace battle {
namespace {
using enum ContentKeyword;

// Tokens are drawn like other cards, so those that don't fit into the hand go to the cemetery.
struct DrawsTokens : SkillBase {
    bool IsVisibleTarget() const override { return isVisible_; }

protected:
    // IsOnDraw is set before the draw and stays set until the visuals from Arrived run. Each call
    // replaces drawCards, so when both players draw, it holds the cards of the second draw.
    Drawn DrawThem(CallParameter& parameter, BattlePlayerBase& side, const CardList& cards, bool isOpen) {
        auto& result = parameter.calledSkillResultInfo;
        for (auto& card : cards) card.IsOnDraw = true;
        auto drawn = DrawCards(side, cards, parameter.skillProcessor,
                               {.isOpen = isOpen,
                                .isToken = true,
                                .isSkillDraw = true,
                                .skill = this,
                                .skillResultInfo = &result,
                                .tokenDrawSkillId = OptionValue().GetInt(turn_token_draw_skill_id, -1)});
        result.drawCards = drawn.Cards;
        return drawn;
    }
    // Sorts the cards by where they are now, so it must run after DrawThem. Cards outside the hand
    // get their own entry, with the last argument true.
    void WriteLog(const CardList& drawn, bool isOpen) const {
        auto* log = Log();
        if (!log) return;
        CardList kept = drawn, over = drawn;
        kept.Keep([](const BattleCardBase& card) { return card.IsInHand(); });
        over.Keep([](const BattleCardBase& card) { return !card.IsInHand(); });
        if (!kept.Empty()) log->AddLogSkillDrawToken(kept, *this, isOpen, false);
        if (!over.Empty()) log->AddLogSkillDrawToken(over, *this, isOpen, true);
    }
    // The work happens when playback reaches this step, so callers add it after the draw
    // animation. The flags are cleared before playability is updated, and the list is captured by
    // value because the caller's may be gone by then.
    static Vfx Arrived(const CardList& drawn, BattlePlayerBase& self) {  // makes them playable
        return InstantVfx::Create([drawn, self = Ptr<BattlePlayerBase>(self)] {
            for (auto& card : drawn) card.IsOnDraw = false;
            UpdateHandCardsPlayability(*self);
        });
    }
    // Skill_token_draw sets this in DrawFor, after the draw. When both players draw, the second
    // one decides the final value.
    bool isVisible_ = false;
};

struct Skill_token_draw final : DrawsTokens {
    VfxWithLoading Start(CallParameter& parameter) override {
        // Ids sets this only when there is a choice to make, so a value from an earlier start
        // would otherwise cause picks here.
        picks_ = -1;
        auto const ids = Ids(parameter.targetCards);
        if (ids.empty()) {
            // Clears the result, so that no cards from an earlier skill pass for cards of this
            // one.
            parameter.calledSkillResultInfo.drawCards = {};
            return {};
        }
        auto const word = GetOption(player_side, "me");
        Sequence all;
        // The ids are chosen once, so both players get the same tokens, the owner's side first.
        if (word == "both") {
            all = DrawFor(OwnerCard->Self(), ids, parameter);
            all.Add(DrawFor(OwnerCard->Opponent(), ids, parameter));
        } else {
            // A word other than "me" or "both" means the opponent.
            all = DrawFor(word == "me" ? OwnerCard->Self() : OwnerCard->Opponent(), ids, parameter);
        }
        return all;
    }
    BuffInfo* AddIndividualIdSkillBuffLog(BattleCardBase& target) override {
        return AddReservedTokenLine(*this, target, token_draw);
    }

private:
    struct Id {
        int card, from;  // a card id, and the number of the card that it copies; -1: not a copy
    };
    // Sources are tried in a fixed order: a named pool, basic cards, the targets, then the ids in
    // the text. Picking, limiting and repeating follow in that order, and the modifier of the
    // class adds its extra tokens last.
    std::vector<Id> Ids(const CardList& targets) {
        auto const options = OptionValue();
        auto const text = options.GetString(token_draw, SkillOptionValue::OPTION_NULL);
        std::vector<int> ids;
        if (auto const* pool = PoolIn(text)) {  // "Gleaming_Gem_3?2": two for class 3
            auto const pieces = Split(std::string_view(text).substr(text.find(pool->word) + pool->word.size()), '?');
            for (int const id : GetBattle().Master->PoolOf(pool->pool, ParseInt32(pieces[0]).value_or(0)))
                ids.push_back(id);
            // Without a '?' one card is picked, so "Gleaming_Gem_3" gives a single card of that
            // pool.
            picks_ = pieces.size() > 1 ? options.ParseInt(pieces[1]) : 1;
        } else if (text.find("basic_card") != text.npos) {
            auto const pieces = Split(text, ':');
            // The count stands after the last colon, and a closing parenthesis would spoil it:
            // "2)" becomes "2".
            picks_ = options.ParseInt(WithoutParentheses(pieces.back()));
            // The class comes from the side of the last target, or is 0 without targets.
            int const clan = targets.Empty() ? 0 : int(targets[targets.Count() - 1].Self().Class().Clan());
            for (int const id : GetRandomBasicCardId(clan)) ids.push_back(id);
        } else if (!targets.Empty()) {
            // Takes normal ids even for a foil skill, since DrawFor changes them to foil later.
            for (auto& card : targets) ids.push_back(NormalOrFoilId(card, false));
        } else if (text != SkillOptionValue::OPTION_NULL) {
            ids = SkillOptionValue::ParseOptionTokenID(text);
            auto const plain = WithoutParentheses(text);
            // A number after the last '?' asks for a random choice. Without it picks_ stays -1 and
            // the whole list is used.
            if (auto const at = plain.rfind('?'); at != plain.npos) picks_ = options.ParseInt(plain.substr(at + 1));
        }
        if (picks_ != -1) { ids = Picks(std::move(ids)); }
        // Applies with type "oldest" and keeps the front of the list: five ids with a limit of 3
        // leave the first three. -1 means no limit, and lower numbers leave nothing.
        if (int const most = options.GetInt(limit_upper_count, -1);
            options.GetString(type) == "oldest" && most != -1 && most < int(ids.size()))
            ids.resize(std::size_t(std::max(most, 0)));
        // Repeats the list as a whole, so {5, 7} twice gives 5, 7, 5, 7, where Repeated would give
        // 5, 5, 7, 7. A count of 0 leaves no ids.
        if (int const repeat = options.GetInt(repeat_count, -1); repeat != -1) {
            auto const once = ids;
            ids.clear();
            for (int i = 0; i < repeat && int(ids.size()) < MaxMade; ++i)
                ids.insert(ids.end(), once.begin(), once.end());
        }
        std::vector<Id> all;
        for (std::size_t i = 0; i < ids.size(); ++i) {
            // With at least as many targets as ids, each id refers to the target at its own
            // position. With fewer, all refer to the first: one target repeated three times gives
            // three copies of it.
            int const from = targets.Empty() ? -1 : targets[targets.Count() < int(ids.size()) ? 0 : int(i)].Index;
            all.push_back({ids[i], from});
            // A MultiplyCount of 3 adds two tokens to the one already in the list. The extra ones
            // carry -1, so they don't count as copies of a target.
            if (auto const* more = GetTokenDrawModifier(Self().Class(), ids[i]))
                for (int k = 1; k < std::min(more->MultiplyCount, MaxMade); ++k) all.push_back({ids[i], -1});
        }
        return all;
    }
    struct NamedPool {
        std::string_view word;
        CardPool pool;
    };
    // The word may stand anywhere in the text. The pointer leads into a static table, so it stays
    // valid, and null means that no pool is named.
    static const NamedPool* PoolIn(std::string_view text) {
        static constexpr NamedPool pools[] = {{"Gleaming_Gem_", CardPool::GleamingGem},
                                              {"Radiant_Crystal_", CardPool::RadiantCrystal}};
        auto const* pool = std::ranges::find_if(pools, [&](auto& p) { return text.find(p.word) != text.npos; });
        return pool == std::end(pools) ? nullptr : pool;
    }
    std::vector<int> Picks(std::vector<int> from) const {
        bool const isEachOnce = GetOption(duplication) != "true";
        // When each id may come once, five picks from three ids become three. With duplication the
        // list doesn't shrink, and MaxMade is the limit instead.
        int const count = std::min(picks_, isEachOnce ? int(from.size()) : MaxMade);
        // This can shorten the list after the count was set, which is why the loop also stops at
        // an empty list.
        if (GetOption(is_random_distinct) == "true") WithoutPickedBefore(*this, from, true);
        auto& battle = GetBattle();
        std::vector<int> picks;
        for (int i = 0; i < count && !from.empty(); ++i) {
            // Without random draws the position follows i and stops at the last id: with
            // duplication, three picks from {1, 2} give 1, 2, 2.
            int const last = int(from.size()) - 1,
                      at = battle.IsRandomDraw ? battle.StableRandom(last + 1) : std::min(i, last);
            picks.push_back(from[std::size_t(at)]);
            // Removes every equal id, so an id that is listed twice still can't be picked twice.
            if (isEachOnce) std::erase(from, picks.back());
        }
        return picks;
    }
    static std::string WithoutParentheses(std::string_view text) {
        std::string plain;
        for (char const c : text)
            if (c != '(' && c != ')') plain += c;
        return plain;
    }
    // Are the targets in a zone that the opponent can't see? `also` adds another such zone.
    bool IsOfHidden(ContentKeyword also) const {
        auto const& apply = Declaration().ApplyFilterCollection;
        for (auto const place : {hand_other_self, hand, deck, discard_this_turn_card_list, also})
            if (apply.TargetFilter.Is(place)) return true;
        // The additional filters are checked for hand_other_self alone, not for the other zones.
        return std::ranges::any_of(apply.ApplyAndFilter,
                                   [](auto& piece) { return piece.TargetFilter.Is(hand_other_self); });
    }
    Vfx DrawFor(BattlePlayerBase& side, const std::vector<Id>& ids, CallParameter& parameter) {
        auto const& targets = parameter.targetCards;
        auto const& apply = Declaration().ApplyFilterCollection;
        // Cards count as copies when they come from targets in a hidden zone and the filter
        // doesn't name the opponent.
        bool const isCopy =
            !targets.Empty() && apply.BattlePlayerFilter != BattlePlayerFilter::Opponent && IsOfHidden(last_target);
        CardList cards;
        for (auto const& id : ids) {
            IndexInfo index;
            index.IsSkillCopy = isCopy && id.from != -1;
            index.CopySkillSelectIndex = id.from;
            int const card = IsMakeFoil() ? FoilIdOf(GetBattle(), id.card) : id.card;
            if (auto* made = CreateTokenCard(*this, side, card, NetworkCardPlaceState::Hand, index)) cards.Add(*made);
        }
        // If no card could be created, nothing is drawn, logged or remembered for this side.
        if (cards.Empty()) return {};
        auto& context = *GetBattle().context;
        auto const drawn = DrawThem(parameter, side, cards, true).Cards;
        // With targets, the last targets aren't changed here.
        if (targets.Empty()) AddLastTarget(parameter, drawn);
        // Cards that didn't fit into the hand aren't remembered as drawn by the skill.
        for (auto& card : drawn)
            if (card.IsInHand()) OwnerCard->SkillApplyInformation.Remember().SkillDrewCardList.Add(card);
        // The order of these three steps matters, as later ones override earlier ones. Copies from
        // a hidden zone start out hidden from a viewer who is neither the player nor an admin.
        // is_open "false" then hides what the opponent draws, and a copy from the opponent's hand
        // is shown in spite of both.
        isVisible_ = Self().IsPlayer || context.IsAdminWatch() || targets.Empty() || !IsOfHidden(chosen_cards);
        if (GetOption(is_open, "true") == "false" && !side.IsPlayer) isVisible_ = false;
        if (IsOpponentHandCopy(*this)) isVisible_ = true;
        WriteLog(drawn, isVisible_);
        // After a random choice all drawn tokens are remembered, including those that missed the
        // hand, so that WithoutPickedBefore can leave them out next time.
        if (picks_ > 0)
            for (auto& card : drawn) OwnerCard->SkillApplyInformation.Remember().RandomSelectedCardList.Add(card);
        Sequence all;
        if (context.IsShowBattleEffect()) all.Add(CreateSkillEffect(targets));
        context.events.player.OnTokenDrawCards(side, *OwnerCard, drawn, targets, isVisible_, false);
        auto shown = context.VfxCreator(side).CreateTokenDraw(side, *this, drawn, isVisible_);
        all.Add(std::move(shown.loading));
        all.Add(std::move(shown.main));
        // Comes last, so that the cards become playable after their animation.
        all.Add(Arrived(drawn, Self()));
        return all;
    }
    int picks_ = -1;
};

// The cards first look like other cards.
struct Skill_special_token_draw final : DrawsTokens {
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const options = OptionValue();
        auto const before = SkillOptionValue::ParseOptionTokenID(options.GetString(before_transform_token_draw));
        auto const after = SkillOptionValue::ParseOptionTokenID(options.GetString(after_transform_token_draw));
        auto& side = OwnerCard->Self();
        // Both lists are needed: one for the look at the start and one for the cards that are
        // really drawn.
        if (before.empty() || after.empty()) {
            parameter.calledSkillResultInfo.drawCards = {};
            return {};
        }
        // Taken once for both lists: with a total of 12, the first card of each list gets number
        // 12 and the total becomes 13.
        int const index = side.cardTotalNum++;
        auto const make = [&](const std::vector<int>& ids) {
            CardList cards;
            for (int const id : ids) {  // the first card has the same number in both lists, others get new ones
                int const shown = IsMakeFoil() ? FoilIdOf(GetBattle(), id) : id;
                if (auto* card = cards.Empty() ? CreateCard(side, shown, index) : CreateNextIndexCard(side, shown))
                    cards.Add(*card);
            }
            return cards;
        };
        // These cards serve the animation alone. They are never drawn, and the log and the events
        // don't mention them.
        auto const first = make(before);
        auto const drawn = DrawThem(parameter, side, make(after), false).Cards;
        // Unlike in Skill_token_draw, the drawn cards become the last targets even if the skill
        // had targets.
        AddLastTarget(parameter, drawn);
        WriteLog(drawn, true);
        auto& context = *GetBattle().context;
        Sequence all;
        if (context.IsShowBattleEffect()) all.Add(CreateSkillEffect(parameter.targetCards));
        context.events.player.OnTokenDrawCards(side, *OwnerCard, drawn, parameter.targetCards, true, false);
        auto shown = context.VfxCreator(side).CreateSpecialTokenDraw(side, *this, first, drawn);
        all.Add(std::move(shown.loading));
        all.Add(std::move(shown.main));
        all.Add(Arrived(drawn, Self()));
        return all;
    }
};

// While the skill lasts, these tokens are created in larger numbers.
struct Skill_token_draw_modifier final : SkillBase {
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const options = OptionValue();
        int const count = options.GetInt(multiply_count, 1);
        for (auto& card : parameter.targetCards) {
            // Starts empty for each card, so that all ids given to one card share a line, while
            // each card gets its own.
            BuffInfo* line = nullptr;
            for (int const id : SkillOptionValue::ParseOptionTokenID(options.GetString(card_id))) {
                auto& info = GetBattle().Make<TokenDrawModifier>();
                info.OwnerCard = OwnerCard;
                info.Skill = *this;
                info.CardId = id;
                info.MultiplyCount = count;
                Give(card, Ability::TokenDrawModifier, &info);
                // The first id creates the line, and later ones add just a container. If a
                // container comes without a line, the known one is kept.
                auto& container = line ? AddContainer(card) : AddBuffInfo(card);
                line = container.Buff ? container.Buff.Get() : line;
                // Stop needs this to take away exactly what was given.
                container.Grant = info;
            }
        }
        if (auto* log = Log()) log->AddTokenDrawModifier(parameter.targetCards, *this);
        // Losing the skills ends the effect through the same Stop as a normal end.
        OwnerCard->OnLoseSkillOneTime.Once<&Skill_token_draw_modifier::LostWithSkills>(*this);
        return CreateSkillEffect(parameter.targetCards);
    }
    VfxWithLoading Stop(SkillProcessor* queue) override {
        // Reads the first container anew each round, so the loop relies on Forget to remove it
        // from the list. Deprive must come first, because it still needs the card and the grant in
        // the container.
        while (!BuffInfoContainers.Empty()) {
            auto& container = BuffInfoContainers[0];
            Deprive(*container.TargetCard, Ability::TokenDrawModifier, container.Grant);
            Forget(container);
        }
        return SkillBase::Stop(queue);
    }

private:
    Vfx LostWithSkills(SkillBase*, SkillProcessor* queue, BattleCardBase&) { return Stop(queue).main; }
};
}  // namespace

std::span<const SkillRow> TokenSkills() {
    // Static for the same reason as in SummonSkills: the span doesn't own the rows.
    static constexpr SkillRow rows[] = {
        {SkillKeyword::token_draw,
         MakeSkill<Skill_token_draw>,
         {.isTargetIndicate = false, .isAllowDestroyTarget = true, .isForAll = true}},
        {SkillKeyword::special_token_draw,
         MakeSkill<Skill_special_token_draw>,
         {.isTargetIndicate = false, .isAllowDestroyTarget = true}},
        {SkillKeyword::token_draw_modifier, MakeSkill<Skill_token_draw_modifier>},
    };
    return rows;
}
}  // namespace battle

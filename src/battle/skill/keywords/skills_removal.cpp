// Destroys, banishes, returns or discards cards.
#include <algorithm>

#include "battle/moves/card_movements.h"
#include "battle/moves/drawing.h"
#include "battle/moves/turn_flow.h"
#include "battle/skill/keywords/skills.h"
#include "battle/skill/run/skill_processor.h"
#include "battle/skill/run/skill_triggers.h"

namespace battle {
namespace {
using enum ContentKeyword;

// Takes the list by value, so that Keep narrows the copy and the caller's list stays whole.
CardList Only(CardList cards, auto&& fits) {
    cards.Keep(fits);
    return cards;
}

struct Skill_destroy final : SkillBase {
    VfxWithLoading Start(CallParameter& parameter) override {
        GetBattle().context->events.player.OnSkillDestroyOrBanish(Self(), *OwnerCard, false, false);
        // Cards in a deck are dropped here, so they get no flag, no move and no part in the
        // effect.
        auto const cards = Only(parameter.targetCards, [](const BattleCardBase& card) { return !card.IsInDeck(); });
        Parallel moves;
        for (auto& card : cards) {
            // The flag is set before the move, so that code run by CardManagement can already see
            // it.
            card.FlagCardAsDestroyedBySkill();
            moves.Add(CardManagement(card, parameter.skillProcessor, CARD_MANAGEMENT::DESTROY,
                                     {.skill = this, .isRandom = UsedRandom}));
        }
        // Written after the moves, because only then does IsDead tell which cards really died. A
        // target that survived is left out.
        if (auto* log = Log())
            log->AddLogSkillDeath(Only(cards, [](const BattleCardBase& card) { return card.IsDead(); }), *this);
        Sequence all = CreateSkillEffect(cards, {.addToLastOperation = true});
        all.Add(std::move(moves));
        return all;
    }
};

// Sorts the targets by place before moving them, since the log and the deck events need to know
// where each card came from.
struct Skill_banish final : SkillBase {
    VfxWithLoading Start(CallParameter& parameter) override {
        auto& context = *GetBattle().context;
        auto const& targets = parameter.targetCards;
        bool const isDeclaredOpen = OptionValue().GetString(is_open, "false") == "true";
        context.events.player.OnSkillDestroyOrBanish(Self(), *OwnerCard, false, isDeclaredOpen);
        // A card that banishes itself when drawn is revealed.
        bool const isOpen = isDeclaredOpen ||
                            (ReactsTo(Timing::OnWhenDraw) && Declaration().ApplyFilterCollection.TargetFilter.Is(self));
        // These three lists must be built before CardManagement runs, as a moved card no longer
        // tells its old place. A card with both BanishByDestroy and Indestructible is left out of
        // this log group, yet it still goes through the loop below like the others.
        auto const inPlay = Only(targets, [](const BattleCardBase& card) {
            auto const& store = card.SkillApplyInformation;
            return card.IsInplay() && !(store.Has(Ability::BanishByDestroy) && store.Has(Ability::Indestructible));
        });
        auto const inHand = Only(targets, [](const BattleCardBase& card) { return card.IsInHand(); });
        auto const inDeck = Only(targets, [](const BattleCardBase& card) { return card.IsInDeck(); });
        // Deck sizes before any move: index 0 is the own side and index 1 the opponent.
        int const before[] = {Self().DeckCardList.Count(), Opponent().DeckCardList.Count()};
        Parallel moves;
        for (auto& card : targets) {
            card.FlagCardAsDestroyedBySkill();
            moves.Add(CardManagement(card, parameter.skillProcessor, CARD_MANAGEMENT::BANISH,
                                     {.skill = this, .isRandom = UsedRandom, .isOpen = isOpen}));
        }
        // Deck cards are shown one by one only when the banish is open. Otherwise they get no
        // visual of their own here.
        if (isOpen)
            for (auto& card : inDeck)
                moves.Add(context.VfxCreator(card.Self()).CreateBanishDeckCard(card.Self(), card));
        // A forecast writes no log. Cards in play go into one entry, while hand and deck cards get
        // a separate entry for each side.
        if (auto* log = Log(); log && !GetBattle().IsForecast) {
            if (!inPlay.Empty()) log->AddLogSkillDeath(inPlay, *this);
            for (auto* side : {GetBattle().BattlePlayer.Get(), GetBattle().BattleEnemy.Get()}) {
                auto const its = [&](const BattleCardBase& card) { return card.SelfBattlePlayer == side; };
                if (auto const cards = Only(inHand, its); !cards.Empty()) log->AddLogSkillBanishHand(cards, *this);
                if (auto const cards = Only(inDeck, its); !cards.Empty())
                    log->AddLogSkillBanishDeck(cards, *this, isOpen);
            }
        }
        // Only a side that had a target in its deck is told of a change. The comparison picks the
        // old size: false gives index 0 for the own side, true gives 1 for the opponent.
        for (auto* side : {&Self(), &Opponent()})
            if (inDeck.CountOf([&](const BattleCardBase& card) { return card.SelfBattlePlayer == side; }))
                CallOnChangeDeckAfterEvent(*side, before[side != &Self()], parameter.skillProcessor, {});
        Sequence all = CreateSkillEffect(targets, {.addToLastOperation = true});
        all.Add(std::move(moves));
        return all;
    }
};

struct Skill_return_card final : SkillBase {
    VfxWithLoading Start(CallParameter& parameter) override {
        auto& context = *GetBattle().context;
        context.events.player.OnSkillReturn(Self());
        CardList cards;
        for (auto* side : {&Self(), &Opponent()}) {
            auto const its =
                Only(parameter.targetCards, [&](const BattleCardBase& card) { return card.SelfBattlePlayer == side; });
            // Cleared for both sides, even for one without targets, so the lists describe this
            // return alone.
            side->ReturnList.Clear();
            for (auto& card : its) side->ReturnList.Add(card);
            // Groups the cards by side, own side first. Targets A (opponent), B (own), C
            // (opponent) are handled as B, A, C.
            cards.AddAll(its);
        }
        Parallel moves;
        for (auto& card : cards)
            moves.Add(CardManagement(card, parameter.skillProcessor, CARD_MANAGEMENT::RETURN,
                                     {.skill = this, .isRandom = UsedRandom}));
        StartSkillWhenReturnSkillActivate(GetBattle().TurnPlayer(), cards, parameter.skillProcessor);
        // Adds one stamp per run and not per card: returning three cards counts once.
        AddToTurn(Self().GameSkillReturnCardCountList, GetBattle().Stamp(1));
        Sequence all(std::move(moves));
        // Read after the moves, so a card that was marked as destroyed by a skill gets no return
        // visual.
        auto const shown = Only(cards, [](const BattleCardBase& card) { return !card.IsDestroyedBySkill; });
        if (!shown.Empty()) all.Add(context.VfxCreator(Self()).CreateReturnCards(Self(), shown));
        if (auto* log = Log()) WriteLog(*log, cards);
        // The memory is cleared at the end of the procedure and not now, so that skills still in
        // the queue can read it. The list is captured by value because this method has returned by
        // then.
        parameter.skillProcessor.OnSkillProcedureEnd.push_back([cards] {
            for (auto& card : cards)
                if (!card.SkillApplyInformation.Memory().GetOnCards.Empty())
                    card.SkillApplyInformation.Remember().GetOnCards.Clear();
            return Vfx();
        });
        return all;
    }

private:
    // Sorts the cards by where they ended up, so it must run after the moves. Each card falls into
    // exactly one group: in hand, dead or banished, or neither of these.
    void WriteLog(IBattleLog& log, const CardList& cards) const {
        auto const hasLeft = [](const BattleCardBase& card) {
            return card.IsDead() || card.Self().BanishList.Has(card);
        };
        auto const returned = Only(cards, [](const BattleCardBase& card) { return card.IsInHand(); });
        auto const gone = Only(cards, [&](const BattleCardBase& card) { return !card.IsInHand() && hasLeft(card); });
        auto const overflow =
            Only(cards, [&](const BattleCardBase& card) { return !card.IsInHand() && !hasLeft(card); });
        if (!returned.Empty()) log.AddLogSkillReturnCard(returned, *this);
        if (!gone.Empty()) log.AddLogSkillDeath(gone, *this);
        // Cards that reached neither the hand nor a death or banish are logged through the entry
        // for drawn tokens.
        if (!overflow.Empty()) log.AddLogSkillDrawToken(overflow, *this, true, true);
        for (auto& card : returned) log.UpdateFusionedCardSkillDrewCard(card);
    }
};

struct Skill_discard final : SkillBase {
    // Beyond the base rule, one of three things must hold: an admin view, an owner on the player's
    // side, or an owner outside the cemetery. An enemy card that is already in the cemetery thus
    // stays hidden from a normal player.
    bool ShowSideLog() const override {
        return SkillBase::ShowSideLog() &&
               (GetBattle().context->IsAdmin() || OwnerCard->IsPlayer() || !OwnerCard->IsInCemetery());
    }
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const& targets = parameter.targetCards;
        // Raised once for the whole list, before it is split by side and before any card moves.
        if (!targets.Empty()) GetBattle().context->events.player.OnDiscard(Self(), targets);
        Parallel moves;
        for (auto* side : {&Self(), &Opponent()}) {
            auto const cards = Only(targets, [&](const BattleCardBase& card) { return card.SelfBattlePlayer == side; });
            if (cards.Empty()) continue;
            for (auto& card : cards) side->SkillDiscards.Add(card);
            // SkillDiscards is filled for either side, but the records below are kept only for the
            // side that owns the skill.
            if (side == &Self()) {
                for (auto& card : cards) side->DiscardedCardList.Add(card);
                // One stamp for each run that discards an own card, however many cards go.
                AddToTurn(side->GameSkillDiscardCountList, GetBattle().Stamp(1));
                if (cards.Has(*OwnerCard)) side->SelfDiscardList.Add(*OwnerCard);
            }
            // Logged before DiscardManagement, while the cards are still where they were.
            if (auto* log = Log()) log->AddLogSkillDiscard(cards, *this);
            moves.Add(DiscardManagement(cards, parameter.skillProcessor, {.skill = this, .isRandom = UsedRandom}));
        }
        // Only the moves are returned: no skill effect is created for a discard.
        return Vfx(std::move(moves));
    }
};
}  // namespace

std::span<const SkillRow> RemovalSkills() {
    // The two skills that can kill switch off target indication. Rows without traits use the
    // defaults.
    static constexpr SkillRow rows[] = {
        {SkillKeyword::destroy, MakeSkill<Skill_destroy>, {.isTargetIndicate = false, .isReportedLater = true}},
        {SkillKeyword::banish, MakeSkill<Skill_banish>, {.isTargetIndicate = false, .isReportedLater = true}},
        {SkillKeyword::return_card, MakeSkill<Skill_return_card>},
        {SkillKeyword::discard, MakeSkill<Skill_discard>, {.isReportedLater = true}},
    };
    return rows;
}
}  // namespace battle

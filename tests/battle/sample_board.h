// A board with cards of the sample content.
#pragma once
#include "battle/duel/random_player.h"
#include "battle/duel/sample_cards.h"
#include "battle/moves/card_movements.h"
#include "battle/skill_board.h"

namespace battle {
// Sets up small battles in which a test places cards directly and then plays or destroys them by
// the real rules. The sample cards are loaded once, on first use, and shared by all boards, while
// each SampleBoard has its own battle state. Tests fill zones with Put, act through Play or
// Destroy, and can compare Table before and after.
inline const SampleCards& Sample() {
    static SampleCards const all(SOURCE_DIR "/build/content");
    return all;
}
constexpr int Plain = 100011020, MossCircle = 101112010, Repeater = 101541010;

// It's the player's turn, with ten play points.
struct SampleBoard {
    IBattleContext silent;
    BattleState state{1, Sample().Cards, silent};
    // Refers into state, so it must be declared after it.
    BattlePlayerBase& me = *state->BattlePlayer;

    SampleBoard() {
        for (auto* side : {&me, &me.Opponent()}) {
            side->Pp = side->PpTotal = side->MAX_PP;
            side->Class().BaseLife = 20;
            side->Class().Refold();
            Put(*side, side->DeckCardList, std::vector(5, Plain));
        }
        // StartBattle isn't called here, so these flags are set by hand.
        me.IsSelfTurn = state->IsMulliganEnd = true;
    }
    void Put(BattlePlayerBase& side, CardZone& zone, const std::vector<int>& ids) {
        for (int const id : ids) {
            auto* made = CreateNextIndexCard(side, id);
            if (!made) throw std::invalid_argument("There is no card " + std::to_string(id) + ". Build the content.");
            auto& card = *made;
            card.IsOnDraw = false;
            zone.Add(card);
            // Cards with skills that work from the deck must be in this second list too.
            if (&zone == &side.DeckCardList && card.HasDeckSelfSkill()) side.DeckSkillCardList.Add(card);
        }
    }
    // Returns false if the player isn't offered this card. Chance starts from the same seed in
    // each call.
    bool Play(const BattleCardBase& card) {
        Chance chance(1);
        auto const all = OfferedOperations(me);
        auto const play = std::ranges::find_if(all, [&](const Operation& offered) {
            return offered.Type == OperationType::PLAY && offered.Card == NameOf(card);
        });
        return play != all.end() && RunOperation(*state, Choose(*state, *play, chance));
    }
    void Destroy(BattleCardBase& card) {
        SkillProcessor queue(*state);
        card.FlagCardAsDestroyedBySkill();
        PlayToEnd(CardManagement(card, queue, CARD_MANAGEMENT::DESTROY));
        // Runs what the destruction has put into the queue, so it must come last.
        PlayToEnd(queue.Process(me));
    }
    // Everything that may have been paid for a card.
    std::string Table(const BattleCardBase& played) const {
        std::string all;
        for (auto* side : {&me, &me.Opponent()}) {
            CardList cards = side->ClassAndInPlayCardList;
            // The played card may be in play by now, and its own arrival must not look like an
            // effect.
            cards.Remove(played);
            all += Values(cards) + ", deck " + std::to_string(side->DeckCardList.Count()) + "; ";
        }
        return all + std::to_string(played.Atk()) + "/" + std::to_string(played.Life());
    }
    // These totals cover the whole game, so an earlier payment on the same board keeps this true.
    bool HasPaid() const {
        return me.GameNecromanceCount || me.GameUsedWhiteRitualCount || !me.GameBurialRiteCards.Empty() ||
               me.GameSkillDiscardCount || me.UsedEpCount;
    }
};
}  // namespace battle

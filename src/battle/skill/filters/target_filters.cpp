// Words that say which cards a skill looks at. Each is a row of one table.
#include "battle/moves/leaving_play.h"
#include "battle/rule_types.h"
#include "battle/skill/filters/filter_rows.h"

namespace battle {
namespace {
using enum ContentKeyword;
using Call = SkillFilterVariable;

// Compares the player objects themselves, so a card matches one side at most.
bool IsOf(const BattleCardBase& card, const BattlePlayerBase& player) { return card.SelfBattlePlayer == &player; }

// ---- building blocks
void NoCard(const Call&, const Players&, const TargetFilter&, CardList&) {}
// A zone or history of each side.
template <auto List>
void InList(const Call&, const Players& players, const TargetFilter&, CardList& out) {
    // The sides follow one another in the order of `players`, and each keeps the order of its own
    // list.
    for (auto* player : players) out.AddAll(player->*List);
}
template <auto First, auto Second>
void OfBoth(const Call&, const Players& players, const TargetFilter&, CardList& out) {
    // With both sides searched, the result is the first side's two lists, then the second side's
    // two lists. The main_place row goes zone by zone instead.
    for (auto* player : players) {
        out.AddAll(player->*First);
        out.AddAll(player->*Second);
    }
}
// A list of the event, grouped by side.
template <auto List>
void ListOfEvent(const Call& call, const Players& players, const TargetFilter&, CardList& out) {
    // The outer loop runs over the sides, so the order of the event is kept only within a side.
    // Cards of a side that isn't searched are left out.
    for (auto* player : players)
        for (auto& card : call.CheckerOption.*List)
            if (IsOf(card, *player)) out.Add(card);
}
// Adds a card of the event, if it belongs to one of the players.
void AddIfOf(BattleCardBase* card, const Players& players, CardList& out) {
    // Events fill in only the cards that concern them, so a null card is normal here and adds
    // nothing.
    if (!card) return;
    for (auto* player : players)
        if (IsOf(*card, *player)) return out.Add(*card);
}
template <auto Card>
void CardOfEvent(const Call& call, const Players& players, const TargetFilter&, CardList& out) {
    AddIfOf(call.CheckerOption.*Card, players, out);
}
template <auto List>
void CardsOfEvent(const Call& call, const Players&, const TargetFilter&, CardList& out) {
    // The sides are ignored here, unlike in ListOfEvent: cards of both players are added whichever
    // side the filter names.
    out.AddAll(call.CheckerOption.*List);
}
// The skill's own card, if it is in that zone.
template <auto Zone>
void OwnerIn(const Call& call, const Players& players, const TargetFilter&, CardList& out) {
    // Adds nothing if the card has left the zone, or if it is in the zone of a side that isn't
    // searched.
    for (auto* player : players)
        if ((player->*Zone).Has(call.OwnerCard)) out.Add(call.OwnerCard);
}

// ---- this turn
bool IsThisTurn(const Call& call, int turn, bool isSelfTurn) {
    // The number of the turn and whose turn it was must both match. The side is seen from
    // battle.BattlePlayer, not from the owner of the skill, so stamps must be written from that
    // point of view as well.
    auto const& battle = call.OwnerCard.GetBattle();
    return turn == battle.CurrentTurn() && isSelfTurn == battle.BattlePlayer->IsSelfTurn;
}
template <auto Records>
void StampedThisTurn(const Call& call, const Players& players, const TargetFilter&, CardList& out) {
    // Works for lists of records that have a Turn, an IsSelfTurn and a Card. The card pointer is
    // followed without a test, so a record must have one.
    for (auto* player : players)
        for (auto& record : player->*Records)
            if (IsThisTurn(call, record.Turn, record.IsSelfTurn)) out.Add(*record.Card);
}
template <BanishPlace Place, bool ThisTurn>
void BanishedFrom(const Call& call, const Players& players, const TargetFilter&, CardList& out) {
    for (auto* player : players)
        for (auto& card : player->BanishList) {
            // The place is compared in both versions of the template. The turn is compared only if
            // ThisTurn is set, so the other version covers the whole battle.
            auto const& banished = card.BanishedInfo;
            if (!card.IsNull() && banished.Place == Place &&
                (!ThisTurn || IsThisTurn(call, banished.Turn, banished.IsSelfTurn)))
                out.Add(card);
        }
}
template <bool ThisTurn>
void Destroyed(const Call& call, const Players& players, const TargetFilter&, CardList& out) {
    // The necromance zones of the searched sides come first, then their cemeteries. Cards that lie
    // there without being dead are skipped, so being in one of these zones isn't enough to count
    // as destroyed.
    for (auto zone : {&BattlePlayerBase::NecromanceZoneList, &BattlePlayerBase::CemeteryList})
        for (auto* player : players)
            for (auto& card : player->*zone)
                if (card.IsDead() && !card.IsNull() &&
                    (!ThisTurn || IsThisTurn(call, card.DestroyedTurn, card.IsDestroySelfTurn)))
                    out.Add(card);
}

// ---- stored cards: finds the card that has the same number now
void AddCurrent(const BattleCardBase& remembered, const Players& players, CardList& out) {
    // The side comes from the remembered card, not from the list it was stored in. If that side
    // isn't searched, the card is dropped.
    auto const* player = players.OnSide(remembered.IsPlayer());
    if (!player) return;
    // Looks for the number and not for the object, so a card that was replaced by another object
    // with the same number is still found. The search ends at the first zone that has it, so one
    // remembered card adds one card at most. If none of these zones has it, nothing is added.
    for (auto zone : {&BattlePlayerBase::ClassAndInPlayCardList, &BattlePlayerBase::HandCardList,
                      &BattlePlayerBase::DeckCardList, &BattlePlayerBase::CemeteryList, &BattlePlayerBase::BanishList})
        if (auto* card = (player->*zone).Find(remembered.Index)) return out.Add(*card);
}
// The number from the suffix of the word chooses one of the stored target lists, counted from 0.
// The cards are then looked up again, because they may have moved since they were stored.
void LastTarget(const Call&, const Players& players, const TargetFilter& f, CardList& out) {
    // The count is tested first because side[0] is null if no side is searched. If the first side
    // has no list with this number, the search ends for both sides.
    if (!players.count || f.Number < 0 || f.Number >= players.side[0]->LastTargetCardsList.Count()) return;
    // The second side may have fewer lists than the first, so the number is tested again for each
    // side. With number 1, two lists on the first side and one on the second, only the first side
    // adds cards. A list can hold cards of either player, which is why AddCurrent gets `players`
    // and not just this one.
    for (auto* player : players)
        if (f.Number < player->LastTargetCardsList.Count())
            for (auto& card : player->LastTargetCardsList.At(f.Number)) AddCurrent(card, players, out);
}
// Last targets that are in a zone now, in the order of the zone.
template <auto Zone, bool OnlyDead>
void LastTargetsIn(const Call& call, const Players& players, const TargetFilter& f, CardList& out) {
    // LastTarget collects the cards into a list of its own, which then serves only as a test.
    // Walking through the zone gives the order of the zone and leaves out targets that are
    // elsewhere now. OnlyDead also skips cards that got there without being dead.
    CardList last;
    LastTarget(call, players, f, last);
    for (auto* player : players)
        for (auto& card : player->*Zone)
            if (last.Has(card) && (!OnlyDead || (card.IsDead() && !card.IsNull()))) out.Add(card);
}

// ---- the play of the skill's own card
bool IsOwnPlayListed(const Call& call) { return !call.OwnerCard.IsInHand() || call.OwnerCard.IsSpell(); }

// Without a turn argument, this turn's list is used as it is. With one, the records of the whole
// battle are searched for a single turn.
void TurnPlayCardsOtherSelf(const Call& call, const Players& players, const TargetFilter& f, CardList& out) {
    for (auto* player : players) {
        if (!f.HasTurn) {
            out.AddAll(player->TurnPlayCards);
            continue;
        }
        // Counted back from the side's own turn number: at Turn 6, an offset of 1 finds the cards
        // played in turn 5, and an offset of 0 those of turn 6.
        int const turn = player->Turn - f.Turn.TurnOffset;
        for (auto& record : player->GameTurnPlayCards)
            if (record.Turn == turn) out.Add(*record.Card);
    }
    // The skill's own card is taken out only if the list is about the current turn. For an earlier
    // turn it stays in, since that play isn't the present one. A card in hand that isn't a spell
    // stays in too.
    if (IsOwnPlayListed(call) && (!f.HasTurn || f.Turn.TurnOffset == 0)) out.Remove(call.OwnerCard);
}
// Finds cards summoned since the skill's own card was drawn, counting only summons in turns of its
// owner's side. The cards of both sides can be found, depending on `players`.
void PastSummonCards(const Call& call, const Players& players, const TargetFilter& f, CardList& out) {
    auto const& owner = call.OwnerCard;
    auto const& battle = owner.GetBattle();
    // With the flag, summons of the current turn wait until the turn ends. For a card drawn in
    // turn 3, during its owner's turn 5, summons of turn 4 count and those of turn 5 don't. They
    // are counted once IsTurnEnd is set or the turn has passed to the other side.
    bool const isAllOfTurn = !f.Flag || battle.IsTurnEnd || !owner.IsSelfTurn();
    for (auto* player : players)
        for (auto& record : player->GameSummonCards)
            if (!(f.Flag && record.IsTurnEnd) && record.Turn >= owner.DrawTurn &&
                record.IsSelfTurn == owner.IsPlayer() && (isAllOfTurn || record.Turn < battle.CurrentTurn()))
                out.Add(*record.Card);
}
// Finds the ingredient that brings the total to the number in the argument, and only in the event
// in which that happens.
void ThroughFusionIngredientedCard(const Call& call, const Players& players, const TargetFilter& f, CardList& out) {
    CardList fused;
    ListOfEvent<&Happened::FusionIngredientCards>(call, players, f, fused);
    auto const all = call.OwnerCard.FusionIngredients();
    // The total before this event is the total now minus the cards just fused. With number 3, four
    // ingredients and two of them new, there were 2 before, so the third card is added. If only
    // one is new, there were 3 already and nothing is added. The test for 1 or more keeps the
    // position from being negative.
    if (f.Number >= 1 && all.Count() >= f.Number && all.Count() - fused.Count() < f.Number) out.Add(all[f.Number - 1]);
}
// The play history holds the form that was played, so the card before acceleration is taken from
// its TransformInfo. `except` is compared with that earlier card, not with the played form. If it
// is null, nothing is left out.
void AcceleratedCards(const Players& players, const BattleCardBase* except, CardList& out) {
    for (auto* player : players)
        for (auto& card : player->GamePlayCards)
            if (card.TransformInfo.Type == TransformType::Accelerate && card.TransformInfo.OriginalCard &&
                card.TransformInfo.OriginalCard != except)
                out.Add(*card.TransformInfo.OriginalCard);
}
// Gives null for a metamorphosed card even if an original is stored, and also for a card that has
// no original. Callers must handle null.
BattleCardBase* CardBeforeTransform(const BattleCardBase& card) {
    return card.TransformInfo.Type == TransformType::Metamorphose ? nullptr : card.TransformInfo.OriginalCard.Get();
}

// In the order of the words.
// clang-format off
constexpr TargetFilterRow TargetWords[] = {
    {none, OldStyle, NoCard},
    {unique_base_card_id_card, Single | OldStyle,
     [](const Call&, const Players& players, const TargetFilter&, CardList& out) {
         for (auto* player : players) {
             // Marks where this side's cards begin, so equal cards are dropped only within a side.
             // Ids 10, 20, 10 on one side and 10 on the other give 10, 20 and 10.
             int const from = out.Count();
             for (auto& card : player->ClassAndInPlayCardList) {
                 bool isNew = true;
                 for (int i = from; i < out.Count(); ++i) isNew &= out[i].BaseCardId() != card.BaseCardId();
                 if (isNew) out.Add(card);
             }
         }
     }},
    {attacker, BothStyles, CardOfEvent<&Happened::AttackerCard>},
    {be_attacked, BothStyles, CardOfEvent<&Happened::AttackTargetCard>},
    {other_than_be_attacked, BothStyles,
     [](const Call& call, const Players& players, const TargetFilter&, CardList& out) {
         // The attacker isn't left out if its side is searched. Without an attack target the
         // comparison excludes nothing, so the cards in play except the leaders are found.
         for (auto* player : players)
             for (auto& card : player->ClassAndInPlayCardList)
                 if (!card.IsClass() && &card != call.CheckerOption.AttackTargetCard) out.Add(card);
     }},
    {in_hand, BothStyles, ListOfEvent<&Happened::InHandCard>},
    {necromance, OldStyle,
     [](const Call& call, const Players&, const TargetFilter&, CardList& out) {
         // Added whichever side the filter names, since `players` isn't looked at.
         if (auto* card = call.CheckerOption.NecromanceCard) out.Add(*card);
     }},
    {main_place, NewStyle,
     [](const Call&, const Players& players, const TargetFilter&, CardList& out) {
         // The zones are the outer loop, so with both sides searched, both decks come before both
         // hands, and so on.
         for (auto zone :
              {&BattlePlayerBase::DeckCardList, &BattlePlayerBase::HandCardList,
               &BattlePlayerBase::ClassAndInPlayCardList, &BattlePlayerBase::CemeteryList, &BattlePlayerBase::BanishList})
             for (auto* player : players) out.AddAll(player->*zone);
     }},
    {inplay, BothStyles, InList<&BattlePlayerBase::ClassAndInPlayCardList>},
    {deck, BothStyles, InList<&BattlePlayerBase::DeckCardList>},
    {hand, BothStyles, InList<&BattlePlayerBase::HandCardList>},
    {cemetery, BothStyles, InList<&BattlePlayerBase::CemeteryList>},
    {inplay_self, BothStyles, OwnerIn<&BattlePlayerBase::ClassAndInPlayCardList>},
    {inplay_other_self, BothStyles,
     [](const Call& call, const Players& players, const TargetFilter&, CardList& out) {
         // The leader is part of this list and isn't left out here, so a text that means only
         // other cards needs a card filter.
         for (auto* player : players)
             for (auto& card : player->ClassAndInPlayCardList)
                 if (&card != &call.OwnerCard) out.Add(card);
     }},
    {newer_inplay_other_self, BothStyles,
     [](const Call& call, const Players& players, const TargetFilter&, CardList& out) {
         for (auto* player : players)
             for (auto& card : player->ClassAndInPlayCardList) {
                 // Relies on the list running from oldest to newest: with A, the owner and B, A is
                 // collected, then cleared, and B remains. Clearing also removes what an earlier
                 // side added. If the owner isn't in play, nothing is cleared and the cards found
                 // all stay.
                 if (&card == &call.OwnerCard) out.Clear();  // older cards don't count
                 else out.Add(card);
             }
     }},
    {hand_self, BothStyles, OwnerIn<&BattlePlayerBase::HandCardList>},
    {deck_self, BothStyles, OwnerIn<&BattlePlayerBase::DeckCardList>},
    {hand_other_self, BothStyles,
     [](const Call& call, const Players& players, const TargetFilter&, CardList& out) {
         // While a card is played in another form, its original may still be in the hand. It is
         // the same card to the player, so it is left out as well.
         auto const* before = CardBeforeTransform(call.OwnerCard);
         for (auto* player : players)
             for (auto& card : player->HandCardList)
                 if (&card != &call.OwnerCard && &card != before) out.Add(card);
     }},
    {inplay_self_and_class, OldStyle,
     [](const Call& call, const Players& players, const TargetFilter&, CardList& out) {
         // Gives the leaders of the searched sides first and the skill's own card last. The own
         // card is added without checking its zone or side.
         for (auto* player : players) out.Add(player->Class());
         out.Add(call.OwnerCard);
     }},
    {inplay_and_hand, BothStyles, OfBoth<&BattlePlayerBase::ClassAndInPlayCardList, &BattlePlayerBase::HandCardList>},
    {return_card, BothStyles, ListOfEvent<&Happened::ReturnCards>},
    {last_target, BothStyles, LastTarget, Argument::Suffix},
    {discard, BothStyles, ListOfEvent<&Happened::Discards>},
    {destroyed_card, BothStyles, CardOfEvent<&Happened::DestroyedCard>},
    {destroyed_card_list, BothStyles, Destroyed<false>},
    {lastword_card_list, BothStyles, InList<&BattlePlayerBase::DestroyedWhenDestroyCards>},
    {destroyed_this_turn_card_list, BothStyles, Destroyed<true>},
    {discard_this_turn_card_list, BothStyles,
     [](const Call& call, const Players& players, const TargetFilter&, CardList& out) {
         // Discards are stamped in the same fields as destruction, so the turn is read from
         // DestroyedTurn.
         for (auto* player : players)
             for (auto& card : player->DiscardedCardList)
                 if (!card.IsNull() && IsThisTurn(call, card.DestroyedTurn, card.IsDestroySelfTurn)) out.Add(card);
     }},
    {discarded_card, BothStyles,
     [](const Call& call, const Players& players, const TargetFilter&, CardList& out) {
         // Only discards caused by a skill of this very card count. Cards discarded without a
         // skill have a null DiscardedSkill and are skipped.
         for (auto* player : players)
             for (auto& card : player->SkillDiscards)
                 if (card.DiscardedSkill && card.DiscardedSkill->OwnerCard == &call.OwnerCard) out.Add(card);
     }},
    {healing_card, BothStyles, ListOfEvent<&Happened::HealingCards>},
    {received_damage_card, BothStyles, ListOfEvent<&Happened::DamageCards>},
    {give_damage_card, BothStyles,
     [](const Call& call, const Players& players, const TargetFilter&, CardList& out) {
         // Goes from the damage to the skill that dealt it and on to that skill's card. Damage
         // without a skill finds nothing.
         if (auto* skill = call.CheckerOption.FixedDamage.Skill) AddIfOf(skill->OwnerCard, players, out);
     }},
    {evolution_card, BothStyles, ListOfEvent<&Happened::EvolutionCards>},
    {fusion_ingrediented_card, BothStyles, ListOfEvent<&Happened::FusionIngredientCards>},
    {through_fusion_ingrediented_card, BothStyles, ThroughFusionIngredientedCard, Argument::Number},
    {game_fusion_ingrediented_cards, BothStyles, InList<&BattlePlayerBase::FusionIngredientList>},
    {evolved_card_list, BothStyles, InList<&BattlePlayerBase::EvolvedCards>},
    {game_accelerated_cards, BothStyles,
     [](const Call&, const Players& players, const TargetFilter&, CardList& out) {
         AcceleratedCards(players, nullptr, out);
     }},
    {game_accelerated_cards_other_self, BothStyles,
     [](const Call& call, const Players& players, const TargetFilter&, CardList& out) {
         // The skill's own card is the accelerated form here, so its original is passed as the
         // exception. If it has no original, null is passed and the result is the same as for
         // game_accelerated_cards.
         AcceleratedCards(players, call.OwnerCard.TransformInfo.OriginalCard, out);
     }},
    {game_crystallized_cards, BothStyles, InList<&BattlePlayerBase::GameCrystallizedPlayCards>},
    {played_card, BothStyles, CardOfEvent<&Happened::PlayedCard>},
    {summoned_card, BothStyles, CardOfEvent<&Happened::SummonedCard>},
    {enhance_card, BothStyles, CardOfEvent<&Happened::EnhanceCard>},
    {accelerated_card, BothStyles, CardOfEvent<&Happened::AcceleratedCard>},
    {crystallized_card, BothStyles, CardOfEvent<&Happened::CrystallizedCard>},
    {didnt_receive_damage_card, NewStyle, NoCard},
    {fight_target, BothStyles,
     [](const Call& call, const Players&, const TargetFilter&, CardList& out) {
         auto const& event = call.CheckerOption;
         // If the own card attacked, its opponent is the card attacked. Otherwise the attacker is
         // taken, without checking that the own card is the one attacked. The side isn't checked
         // either.
         auto* card = event.AttackerCard == &call.OwnerCard ? event.AttackTargetCard : event.AttackerCard;
         if (card) out.Add(*card);
     }},
    {selected_cards, BothStyles,
     [](const Call& call, const Players& players, const TargetFilter&, CardList& out) {
         // Goes through AddCurrent, so a chosen card is found where it is now and only on a
         // searched side. An entry without a card is skipped.
         for (auto const& selected : call.CheckerOption.SelectedCards)
             if (selected.SelectCard) AddCurrent(*selected.SelectCard, players, out);
     }},
    {chosen_cards, OldStyle,
     [](const Call& call, const Players&, const TargetFilter&, CardList& out) {
         auto* played = call.CheckerOption.PlayedCard;
         if (!played) return;
         auto& battle = played->GetBattle();
         // ChosenCards holds card ids, not cards in the battle, so a card is created from the
         // played one for each id. Ids that the master data doesn't know are skipped.
         for (int const id : call.CheckerOption.ChosenCards)
             if (battle.Master->GetCardParameterFromId(id))
                 out.Add(battle.context->CreateTransformCard(*played, id, played->IsPlayer()));
     }},
    {turn_play_cards, BothStyles, InList<&BattlePlayerBase::TurnPlayCards>},
    {turn_draw_cards, BothStyles, InList<&BattlePlayerBase::TurnDrawCards>},
    {turn_summon_cards, BothStyles, StampedThisTurn<&BattlePlayerBase::GameSummonCards>, Argument::None, true},
    {turn_play_cards_other_self, BothStyles, TurnPlayCardsOtherSelf, Argument::TurnIfAny, true},
    {game_play_cards_other_self, BothStyles,
     [](const Call& call, const Players& players, const TargetFilter&, CardList& out) {
         for (auto* player : players) out.AddAll(player->GamePlayCards);
         // The history includes the present play once the card has left the hand, or if it is a
         // spell. Without this, a card would count itself.
         if (IsOwnPlayListed(call)) out.Remove(call.OwnerCard);
     },
     Argument::None, true},
    {game_play_cards, BothStyles, InList<&BattlePlayerBase::GamePlayCards>},
    {burial_rite_card, BothStyles, ListOfEvent<&Happened::BurialRiteCards>, Argument::None, true},
    {burial_rite_card_list, BothStyles, InList<&BattlePlayerBase::GameBurialRiteCards>},
    {burial_rite_this_turn_card_list, BothStyles, InList<&BattlePlayerBase::TurnBurialRiteCards>},
    {reanimated_this_turn_card_list, BothStyles, StampedThisTurn<&BattlePlayerBase::GameReanimatedCards>},
    {banished_card, BothStyles, CardOfEvent<&Happened::BanishedCard>},
    {inplay_banished_card, BothStyles,
     [](const Call& call, const Players& players, const TargetFilter&, CardList& out) {
         auto* card = call.CheckerOption.BanishedCard;
         // BanishedCard is one event field for the different places. This row and
         // hand_banished_card split it by place, so a card banished from elsewhere matches
         // neither.
         if (card && card->BanishedInfo.Place == BanishPlace::Field) AddIfOf(card, players, out);
     }},
    {hand_banished_card, BothStyles,
     [](const Call& call, const Players& players, const TargetFilter&, CardList& out) {
         auto* card = call.CheckerOption.BanishedCard;
         if (card && card->BanishedInfo.Place == BanishPlace::Hand) AddIfOf(card, players, out);
     }},
    {inplay_banished_this_turn_card_list, BothStyles, BanishedFrom<BanishPlace::Field, true>},
    {hand_banished_this_turn_card_list, BothStyles, BanishedFrom<BanishPlace::Hand, true>},
    {inplay_banished_card_list, BothStyles, BanishedFrom<BanishPlace::Field, false>},
    {return_this_turn_card_list, BothStyles, StampedThisTurn<&BattlePlayerBase::GameReturnedCards>},
    {reanimated_card, BothStyles, ListOfEvent<&Happened::ReanimatedCards>},
    {inplay_last_target, BothStyles, LastTargetsIn<&BattlePlayerBase::ClassAndInPlayCardList, false>, Argument::Suffix},
    {destroyed_last_target, BothStyles,
     [](const Call& call, const Players& players, const TargetFilter& f, CardList& out) {
         // Both zones are needed because a destroyed card may be in either. Cards from the
         // necromance zones come first.
         LastTargetsIn<&BattlePlayerBase::NecromanceZoneList, true>(call, players, f, out);
         LastTargetsIn<&BattlePlayerBase::CemeteryList, true>(call, players, f, out);
     },
     Argument::Suffix},
    {banished_last_target, BothStyles, LastTargetsIn<&BattlePlayerBase::BanishList, true>, Argument::Suffix},
    {past_summon_cards, BothStyles, PastSummonCards, Argument::TurnEndUpdate},
    {game_summon_cards, BothStyles,
     [](const Call&, const Players& players, const TargetFilter&, CardList& out) {
         for (auto* player : players)
             for (auto& record : player->GameSummonCards) out.Add(*record.Card);
     },
     Argument::None, true},
    {game_summon_cards_other, BothStyles,
     [](const Call& call, const Players& players, const TargetFilter&, CardList& out) {
         for (auto* player : players)
             for (auto& record : player->GameSummonCards) out.Add(*record.Card);
         // Only while the own card is the one being played is it left out. In other events its
         // summon counts like the rest.
         if (call.CheckerOption.PlayedCard == &call.OwnerCard) out.Remove(call.OwnerCard);
     },
     Argument::None, true},
    {left_cards, BothStyles, ListOfEvent<&Happened::LeftCards>},
    {game_left_cards, BothStyles, InList<&BattlePlayerBase::GameLeftCards>, Argument::None, true},
    {inplay_buffing_cards, BothStyles, ListOfEvent<&Happened::InplayBuffingCards>, Argument::None, true},
    {inplay_debuffing_cards, BothStyles, ListOfEvent<&Happened::InplayDebuffingCards>, Argument::None, true},
    {game_deck_draw_cards, BothStyles, InList<&BattlePlayerBase::GameDrawCards>},
    {game_draw_cards, BothStyles, OfBoth<&BattlePlayerBase::GameDrawCards, &BattlePlayerBase::GameDrawTokenCards>},
    {game_add_update_deck_cards, BothStyles, InList<&BattlePlayerBase::GameAddUpdateDeckCards>},
    {before_transform_card, BothStyles,
     [](const Call& call, const Players&, const TargetFilter&, CardList& out) {
         // A card that didn't transform, or was metamorphosed, finds nothing.
         if (auto* card = CardBeforeTransform(call.OwnerCard)) out.Add(*card);
     }},
    {game_discarded_cards, BothStyles, InList<&BattlePlayerBase::DiscardedCardList>},
    {self, BothStyles | Single,
     [](const Call& call, const Players&, const TargetFilter&, CardList& out) { out.Add(call.OwnerCard); }},
    {skill_drew_card, Single | OldStyle, CardsOfEvent<&Happened::SkillDrewCards>},
    {token_draw_card, BothStyles, ListOfEvent<&Happened::TokenDrewCards>},
    {turn_token_draw_skill_id, BothStyles,
     [](const Call&, const Players& players, const TargetFilter& f, CardList& out) {
         for (auto* player : players)
             for (auto& record : player->TurnDrawTokenCardsWithId)
                 if (record.Id == f.Number) out.Add(*record.Card);
     },
     Argument::Number},
    {deck_draw_card, BothStyles, ListOfEvent<&Happened::DeckDrewCards>},
    {drew_over_hand_limit, BothStyles, ListOfEvent<&Happened::DrewOverHandLimitCards>},
    {skill_update_deck_card, Single | OldStyle, CardsOfEvent<&Happened::SkillUpdatedDeckCards>},
    {attaching_ability, NewStyle,
     [](const Call& call, const Players&, const TargetFilter& f, CardList& out) {
         auto const& attaching = call.CheckerOption.AttachingAbility;
         if (!attaching.Skill) return;
         auto const kind = attaching.Skill->Declaration().Keyword;
         // Only rush and guard are supported as values, and the value must match the ability being
         // attached. Another word finds nothing, even if the attached ability has the same name.
         if ((f.Value == rush && kind == SkillKeyword::rush) || (f.Value == guard && kind == SkillKeyword::guard))
             out.AddAll(attaching.TargetCards);
     },
     Argument::Word},
    {damaged_card, BothStyles,
     [](const Call&, const Players& players, const TargetFilter&, CardList& out) {
         for (auto* player : players)
             for (auto& card : player->ClassAndInPlayCardList)
                 if (card.Life() < card.MaxLife()) out.Add(card);
     }},
    {not_damaged_card, OldStyle,
     [](const Call&, const Players& players, const TargetFilter&, CardList& out) {
         for (auto* player : players)
             for (auto& card : player->ClassAndInPlayCardList)
                 if (card.Life() >= card.MaxLife()) out.Add(card);
     }},
    {skill_summoned_card, BothStyles, InList<&BattlePlayerBase::SkillSummonedCards>},
    {load_target, NewStyle,
     [](const Call& call, const Players&, const TargetFilter&, CardList& out) {
         // Read from the memory of the skill's own card, so the result doesn't depend on the sides
         // searched. The saved cards are added as stored, without looking up their present zone as
         // AddCurrent does.
         out.AddAll(call.OwnerCard.SkillApplyInformation.Memory().SavedTargetList);
     }},
    {load_burial_rite_target, NewStyle,
     [](const Call& call, const Players&, const TargetFilter&, CardList& out) {
         out.AddAll(call.OwnerCard.SkillApplyInformation.Memory().SavedBurialRiteTargetList);
     }},
    {turn_destroyed_cards, BothStyles,
     [](const Call&, const Players& players, const TargetFilter& f, CardList& out) {
         // The turn argument is resolved by each player separately, so both sides can be searched
         // with the same argument.
         for (auto* player : players) out.AddAll(player->GetSpecificTurnDestroyCards(f.Turn));
     },
     Argument::Turn},
    {inplay_metamorphosed_cards, NewStyle, InList<&BattlePlayerBase::GameInplayMetamorphoseCards>},
    {game_quick_attack_cards, NewStyle, InList<&BattlePlayerBase::GameQuickAttackCards>},
};
// clang-format on
}  // namespace

std::span<const TargetFilterRow> TargetFilterRows() { return TargetWords; }
// `places` narrows the search to rows meant for that kind of text, because some words are valid
// only in the old or only in the new style.
const TargetFilterRow* FindTargetFilter(ContentKeyword word, std::uint8_t places) {
    return FindRow(TargetFilterRows(), word, places);
}
// Returns `none` without a row, but `none` is also a word with a row of its own. TargetFilter::Is
// tests the row first to tell the two apart.
ContentKeyword TargetFilter::Word() const { return row ? row->word : none; }
// A new word that reads the stored last targets must be added here as well, or callers won't
// recognize it.
bool TargetFilter::IsLastTarget() const {
    return Is(last_target) || Is(inplay_last_target) || Is(destroyed_last_target) || Is(banished_last_target);
}
// There must be a row, so callers test the filter with its operator bool first. Pass an empty
// `out`: the collectors add to it, and newer_inplay_other_self may clear it.
void TargetFilter::Filtering(const SkillFilterVariable& call, const Players& players, CardList& out) const {
    row->collect(call, players, *this, out);
}
}  // namespace battle

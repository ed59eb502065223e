// Cards that are revealed, transformed or joined.
#include "battle/model/battle_log.h"
#include "battle/model/card/card_creator.h"
#include "battle/moves/card_movements.h"
#include "battle/moves/drawing.h"
#include "battle/moves/leaving_play.h"
#include "battle/view/replay/replay_handlers.h"

namespace battle {
// ---- transformation when a card is played
BattleCardBase& NewReplayBattleMgr::CreateTransformCard(Side& side, Card& played, int id, Sequence&, bool) {
    auto* now = CreateCard(side, id, played.Index);
    // If no card can be made for the id, the played card itself is returned and stays unlinked, so
    // callers still get a card they can use.
    if (!now) return played;
    // The new card takes over a copy of the recorded descriptions, as descriptions_ is keyed by
    // the card and would have no entry for it.
    if (auto const* texts = RecordedDescriptions(played)) descriptions_[now] = ReplaySkillDescriptions(*texts);
    now->IsOnDraw = false;
    played.MetamorphoseCard = *now;
    return *now;
}
Vfx NewReplayBattleMgr::SetupTransformCard(Card& now, Card& original, bool isMutation, bool loadsResources) {
    // Loading comes first in the sequence, so the new card's resources are there before the
    // transformation plays. Without loadsResources, that step is empty.
    Sequence all = loadsResources ? LoadResource(now, false) : Vfx();
    all.Add(VfxCreator(now).CreateTransform(original, now, isMutation));
    return all;
}
Vfx NewReplayBattleMgr::CreatePick(Card& card, const CardInfo& info) {
    Sequence all = VfxCreator(card).CreatePick(card);
    // Spells have no lasting effects to update, so they are just picked.
    if (!card.IsSpell()) all.Add(UpdateAllSkillEffect(card, info));
    return all;
}
Vfx NewReplayBattleMgr::Fusion(Card& acting, const CardList& ingredients) {
    // The moves need a processor to report to. No line here runs it, because the replay shows
    // skills from the records.
    SkillProcessor unheard(GetBattle());
    auto& side = acting.Self();
    auto& creator = VfxCreator(side);
    Log().AddFusionIngredients(acting);
    // This effect is made while the ingredients are still in their places; the loop below moves
    // them.
    Sequence all = creator.CreateBeforeFusion(side, acting, ingredients);
    Parallel used;
    for (auto& card : ingredients) used.Add(UseFusionIngredientManagement(card, acting, unheard));
    all.Add(std::move(used));
    all.Add(creator.CreateAfterFusion(side, acting));
    return all;
}

namespace replayed {
void Reveal(NewReplayBattleMgr& replay, Card& card, const CardInfo& info) {
    bool const isHidden = card.CardId() != info.Id;
    // A hidden card is one whose id differs from the recorded one. In play that would mean the
    // battle has gone apart from the record, so it stops here. A card in play with the right id
    // passes and just has its values updated.
    if (card.IsClass() || (isHidden && card.IsInplay())) throw std::runtime_error("a card in play can't be revealed");
    // The card must get its real identity first, since every update below writes to it.
    if (isHidden && !BecomeKnown(card, info.Id))
        throw std::runtime_error("there is no card with the id " + std::to_string(info.Id));
    replay.UpdateSkillDescriptionValueList(card, info);
    replay.UpdateParameterModifier(card, info);
    replay.UpdateExecutedFixedUseCostIndex(card, info);
    replay.UpdateTroupeFlareAndAeroLanceModifier(card, info);
    // A negative count is stored as 0.
    card.SpellChargeCount = std::max(info.SpellChargeCount, 0);
    // This comes last because the modifiers above can change the cost. If the card then costs 5
    // and the record says 3, a modifier sets it to 3; if they agree, none is added.
    if (card.Cost() != info.Cost) card.AddCostModifier(replay.GetBattle().Make<CostSetModifier>(info.Cost));
}

// ---- plays; the player is the side whose turn it is, not the side in the record
Vfx Play(const Record& now) {
    auto const& [replay, record] = now;
    bool const isSelf = replay.SideOf(true).IsSelfTurn;
    auto const& info = record.CardInfo.value();
    auto& card = now.Find(isSelf, info.Index);
    auto const form = TransformType(record.TransformType);
    // The recording player's cards are known already, so only their numbers are brought up to
    // date.
    if (isSelf) {
        replay.UpdateSkillDescriptionValueList(card, info);
        replay.UpdateExecutedFixedUseCostIndex(card, info);
        replay.UpdateTroupeFlareAndAeroLanceModifier(card, info);
    } else if (record.TransformCardId == -1 || form == TransformType::Accelerate ||
               form == TransformType::Crystallize) {
        // An opponent's card is revealed if it is played as itself (TransformCardId is -1) or by
        // Accelerate or Crystallize. With any other transformation it isn't revealed here, and
        // PlayCard gets the id and the form.
        Reveal(replay, card, info);
    }
    return replay.ReplaySide(isSelf).PlayCard(card, {record.Cost, record.TransformCardId, form, info});
}
Vfx OpenCard(const Record& now) {
    auto const& [replay, record] = now;
    auto const& info = record.CardInfo.value();
    auto& card = now.Find(record.isSelf, info.Index);
    // The recording player's own card is known, so this step is for the opponent's side only.
    if (!record.isSelf) Reveal(replay, card, info);
    return replay.ReplaySide(record.isSelf).OpenCard(card, info.Cost, record.IsLastDrawOpenCard);
}

// ---- fusions
Vfx CompFusion(const Record& now) {
    auto& replay = now.Replay;
    auto const& record = now.Data;
    // This finds a card and makes it fit the record: own cards get new numbers, while the
    // opponent's are revealed, which can throw. Acting card and ingredients both need this before
    // they fuse.
    auto const known = [&](const CardInfo& info) -> Card& {
        auto& card = now.Find(record.isSelf, info.Index);
        record.isSelf ? replay.UpdateSkillDescriptionValueList(card, info) : Reveal(replay, card, info);
        return card;
    };
    auto& acting = known(record.CardInfo.value());
    CardList ingredients;
    for (auto const& one : record.CardInfoList) ingredients.Add(known(one));
    // Only the recording player has an open choice to complete; the opponent's fusion comes
    // without one.
    if (record.isSelf) replay.Choice.Complete();
    return replay.Fusion(acting, ingredients);
}

// ---- permanent transformation
static Vfx MetamorphoseOne(const Record& now, Card& old, int id) {
    auto& side = old.Self();
    bool const isInHand = old.IsInHand();
    // A card that is neither in the hand nor in play is left alone, and so is one whose new id
    // gives no card.
    if (!isInHand && !old.IsInplay()) return {};
    // The new card keeps the old index, so later records that name this index find it.
    auto* made = CreateCard(side, id, old.Index);
    if (!made) return {};
    SkillProcessor unheard(now.Battle());
    old.MetamorphoseCard = *made;
    // This link back to the old card lets CardOf find the earlier form for a line of the side log.
    made->TransformInfo = {old, TransformType::Metamorphose};
    made->IsOnDraw = false;
    Sequence all = LoadResource(*made, false);
    all.Add(battle::Metamorphose(old, unheard));
    if (isInHand) {
        // Replacing the card at its own position keeps the order of the hand, where removing and
        // adding would put the new card at the end.
        side.HandCardList.Replace(side.HandCardList.IndexOf(old), *made);
    } else {
        // In play there is more to do: the old card's effects stop, the new one takes its place in
        // the list, and only then are the removal of the old and the setup of the new card added.
        // The old card is flagged before RemoveFromInPlay.
        all.Add(AllSkillEffectStop(old));
        side.ClassAndInPlayCardList.Replace(side.ClassAndInPlayCardList.IndexOf(old), *made);
        all.Add(RemoveFromInPlayAfter(old, unheard));
        all.Add(made->SetUpInplay());
        old.FlagCardAsDestroyedBySkill();
        all.Add(old.RemoveFromInPlay());
    }
    all.Add(now.Replay.VfxCreator(old).CreateMetamorphose(*ShownSkill(now), old, *made));
    return all;
}
Vfx Metamorphose(const Record& now) {
    Parallel all;
    int ownInHand = 0;  // these transform one after the other
    now.EachTarget([&](Card& old, std::size_t i) {
        // The place must be read before MetamorphoseOne changes it. Three own cards in the hand
        // get 0, 1 and 2, so they wait 0, 0.1 and 0.2 seconds; cards elsewhere or of the opponent
        // get 0 and start at once.
        int const before = old.IsPlayer() && old.IsInHand() ? ownInHand++ : 0;
        Sequence one = before ? now.Replay.Wait(0.1f * float(before)) : Vfx();
        one.Add(MetamorphoseOne(now, old, At(now.Data.CardIdList, i)));
        all.Add(std::move(one));
    });
    return all;
}

// ---- joining other cards
Vfx Geton(const Record& now) {
    auto& vehicle = now.Owner();
    SkillProcessor unheard(now.Battle());
    CardList riders;
    Parallel moves;
    for (int const index : now.Data.TargetIndexList) {
        auto& card = now.Find(now.Data.isSelf, index);
        auto& side = card.Self();
        riders.Add(card);
        vehicle.SkillApplyInformation.Remember().GetOnCards.Add(card);
        // The reason for leaving is set before the card is removed from play, so whatever looks at
        // it during the removal can tell boarding from destruction.
        card.DeathTypeInfo.LeaveByGetOn = true;
        card.FlagCardAsDestroyedBySkill();
        Sequence one = card.RemoveFromInPlay();
        // The card is added to GetOnList only if it really was in play, so a card that wasn't
        // there doesn't get listed.
        if (side.ClassAndInPlayCardList.Remove(card)) side.GetOnList.Add(card);
        one.Add(now.Replay.View(card).UnloadResource());
        one.Add(RemoveFromInPlayAfter(card, unheard));
        one.Add(GetOn(card, vehicle, unheard));
        moves.Add(std::move(one));
    }
    // The effect plays before the moves, although the cards have already changed lists in the
    // loop.
    Sequence all = now.Effect(riders);
    all.Add(std::move(moves));
    return all;
}
Vfx Unite(const Record& now) {
    // The effect is made while the cards are still in play; the loop takes them away.
    Sequence all = now.Effect(now.Targets());
    Parallel united;
    for (auto& card : now.Targets()) {
        auto& side = card.Self();
        card.FlagCardAsDestroyedBySkill();
        card.DeathTypeInfo.BanishDestroy = true;
        Sequence one = AllSkillEffectStop(card);
        one.Add(card.RemoveFromInPlay());
        // As in Geton, only a card that was really taken out of play goes to the next list, here
        // the banished cards.
        if (side.ClassAndInPlayCardList.Remove(card)) side.BanishList.Add(card);
        one.Add(now.Replay.VfxCreator(card).CreateBanish(card, card.DeathTypeInfo));
        one.Add(now.Replay.View(card).UnloadResource());
        united.Add(std::move(one));
    }
    all.Add(std::move(united));
    auto& made =
        now.Replay.CreateCardAndSetCardTotalNum(now.Side(), now.Data.CardIdList.at(0), now.Data.CardIndexList.at(0));
    auto entrance = now.Data;  // the record's effect belonged to the joined cards
    entrance.EffectInfo.reset();
    // The new card enters through the same Summon as other cards, after all joined cards are gone.
    // It gets the first recorded id and index, and at(0) throws if either is missing.
    all.Add(Record{now.Replay, entrance}.Summon({.SummonedCards = {{&made}, {}}}));
    return all;
}

// ---- the deck
Vfx IndexChange(const Record& now) {
    auto& deck = now.Side().DeckCardList;
    auto* one = deck.Find(now.Data.CardIndexList.at(0));
    auto* other = deck.Find(now.Data.CardIndexList.at(1));
    if (!one || !other) throw std::runtime_error("a card is not in the deck");
    // The cards trade indexes, not places: A with 3 and B with 7 become A with 7 and B with 3.
    // Sorting by index then moves each to the other's position.
    std::swap(one->Index, other->Index);
    // The sorting is done on a copy, and the deck takes over the finished order in one step.
    CardList cards = deck;
    cards.Sort([](const Card& a, const Card& b) { return a.Index < b.Index; });
    deck.Assign(cards);
    return {};
}
Vfx UpdateDeck(const Record& now) {
    auto const& [replay, record] = now;
    auto& side = now.Side();
    // IsChange means that the recorded cards replace the deck, so it is emptied first. Otherwise
    // they are added to the cards already there.
    if (record.IsChange) DeckClear(side, nullptr);
    CardList cards;
    Parallel loading;
    for (auto const& info : record.CardInfoList) {
        auto& card = replay.CreateCardAndSetCardTotalNum(side, info.Id, info.Index);
        AddToDeck(side, card);
        replay.UpdateSkillDescriptionValueList(card, info);
        // Resources are loaded only for added cards. For a replaced deck, loading stays empty.
        if (!record.IsChange) loading.Add(LoadResource(card, false));
        cards.Add(card);
    }
    auto& creator = replay.VfxCreator(side);
    Sequence all(std::move(loading));
    if (replay.IsShowBattleEffect()) all.Add(now.Effect(cards));
    // Adding is shown only if there is a card to show; a replaced deck skips it. The deck's own
    // change is shown in both cases.
    if (!record.IsChange && !cards.Empty())
        all.Add(Whole(creator.CreateAddTokenDeck(side, *ShownSkill(now), cards, record.IsOpen)));
    all.Add(creator.CreateDeckChange(side));
    return all;
}
}  // namespace replayed
}  // namespace battle

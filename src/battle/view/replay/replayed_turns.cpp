// Turns, points and draws.
#include "battle/moves/turn_flow.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/replay/replay_handlers.h"

namespace battle {
void NewReplayBattleMgr::TurnStart(Side& side) {
    IReplayBattle::TurnStart(side);
    // Runs after the base call, so the button gets side.Turn as that call left it. The opponent's
    // turn start leaves the button alone.
    if (side.IsPlayer) UpdateMoveTurnButton(side.Turn);
}
VfxWithLoading NewReplayBattleMgr::DrawCard(Side& side, const CardList& drawn, const std::vector<CardInfo>& infos) {
    auto shown = IReplayBattle::DrawCard(side, drawn, infos);
    SetSkillDescriptionValueList(drawn, infos);
    return shown;
}

namespace replayed {
// ---- the mulligan
static Vfx AllOf(std::vector<Vfx> answers) {
    Parallel all;
    for (auto& answer : answers) all.Add(std::move(answer));
    return all;
}
// The indexes keep the order of SelfCards; each one is looked up on the player's own side first.
static std::vector<int> FirstHand(const Record& now) {
    std::vector<int> hand;
    for (auto const& card : now.Data.SelfCards) hand.push_back(now.Find(true, card.Index).Index);
    return hand;
}
// The result of Find is dropped and the recorded indexes are returned unchanged. The reference
// points into the record, so it must not outlive it.
static const Numbers& HiddenHand(const Record& now) {
    for (int const index : now.Data.oppoIdxList) now.Find(false, index);
    return now.Data.oppoIdxList;
}
// MulliganEnd raises the counter once per call, so calls pass at 0 and 1. After the second end, a
// further start or end throws before it touches the battle.
static void NeedExchange(const Record& now) {
    if (now.Replay.MulligansEnded >= 2) throw std::runtime_error("the mulligan is over");
}
Vfx MulliganStart(const Record& now) {
    NeedExchange(now);
    now.Replay.SetSkillDescriptionValueList(now.Replay.SideOf(true).AllCards(), now.Data.SelfCards);
    now.Replay.OnReceiveDeal(FirstHand(now), HiddenHand(now));
    return WaitVfx::Create(0.2f);
}
Vfx MulliganEnd(const Record& now) {  // once for each side; the first turn follows
    NeedExchange(now);
    auto& replay = now.Replay;
    Sequence all;
    if (now.Data.isSelf) {
        replay.SetSkillDescriptionValueList(replay.SideOf(true).AllCards(), now.Data.SelfCards);
        all.Add(AllOf(replay.OnReceivePlayerMulligan(FirstHand(now))));
    } else {
        all.Add(AllOf(replay.OnReceiveOpponentMulligan(HiddenHand(now))));
    }
    // The sides may finish in either order. The first record brings the counter to 1 and adds
    // nothing; the second brings it to 2, and the closing steps play after that side's exchange.
    if (++replay.MulligansEnded == 2) all.Add(AllOf(replay.OnEndMulligan()));
    return all;
}

// ---- turns
Vfx TurnStart(const Record& now) { return now.Replay.ReplaySide(now.Data.isSelf).StartTurnControl(); }
Vfx TurnEnd(const Record& now) {
    auto& replay = now.Replay;
    Parallel all = replay.BattleView(replay.SideOf(false)).HideThinkingVfx();
    // The marks are cleared when this step plays, not when the record is read. The lambda holds
    // the replay by reference, so the replay has to outlive the effect. Cards in play may have no
    // view and are then skipped.
    all.Add(InstantVfx::Create([&replay] {
        auto& side = replay.SideOf(true);
        for (auto& card : side.HandCardList) replay.BattleView(side).HideCanPlayEffect(card);
        for (auto& card : side.InPlayCards())
            if (auto* view = replay.FindCardView(card)) view->HideAttackFinished();
    }));
    return all;
}
Vfx TurnEndFinish(const Record& now) {
    // Cleared before the event, so listeners already see the turn as over.
    now.Side().IsSelfTurn = false;
    return now.Replay.events.player.OnTurnEndFinish(now.Side());
}

// ---- points
Vfx AddPpTotal(const Record& now) {
    auto& side = now.Side();
    // The exchange keeps the old total for the effect and the event: with a total of 4 and a count
    // of 1, before is 4, PpTotal becomes 5 and OnChangePP receives 1.
    int const before = std::exchange(side.PpTotal, side.PpTotal + now.Data.AddPpTotalCount);
    // Here the record holds the new value of Pp, while in AddPp the same field is a change to add.
    side.Pp = now.Data.Pp;
    auto& creator = now.Replay.VfxCreator(side);
    Parallel all;
    if (now.Data.BySkill && side.IsPlayer) all.Add(creator.CreatePpIncrease(side, before, side.PpTotal));
    all.Add(creator.CreatePpChange(side));
    now.Replay.events.player.OnChangePP(side, side.PpTotal - before);
    return all;
}
Vfx AddPp(const Record& now) {
    auto& side = now.Side();
    // The total is the last limit: 3 + 5 with a total of 6 cannot end above 6. A loss stops at
    // zero, so 2 - 5 gives 0.
    side.Pp = std::min(std::clamp(side.Pp + now.Data.Pp, 0, Side::MAX_PP), side.PpTotal);
    return now.Replay.VfxCreator(side).CreatePpChange(side);
}
// Callers change the points first, because the update that follows the effect on the leader is
// built from the side's current state.
static Vfx ShowEp(const Record& now) {
    auto& side = now.Side();
    Sequence all = now.Effect({&side.Class()});
    all.Add(now.Replay.VfxCreator(side).CreateUpdateEp(side));
    return all;
}
Vfx AddEp(const Record& now) {
    auto& side = now.Side();
    int const more = now.Data.Ep;
    // A negative value spends points, but no more than the side has: with 1 left, -2 uses 1. A
    // gain stops at EpTotal, so 1 + 3 with a total of 2 gives 2.
    if (more < 0)
        UseEpCount(side, std::min(side.CurrentEpCount, -more));
    else
        side.CurrentEpCount = std::min(side.CurrentEpCount + more, side.EpTotal);
    return ShowEp(now);
}
Vfx SetEp(const Record& now) {  // a side that started with two points may get a third one
    static constexpr int FIRST_PLAYER_EP_NUM = 2, SECOND_PLAYER_EP_NUM = 3;
    auto& side = now.Side();
    // A record of 3 with a total of 2 raises the total to 3 first, or the min below would cut it
    // back to 2. A side already at 3 keeps that total, and a record of 4 gives it 3.
    if (now.Data.Ep > side.EpTotal && side.EpTotal == FIRST_PLAYER_EP_NUM) side.EpTotal = SECOND_PLAYER_EP_NUM;
    side.CurrentEpCount = std::min(now.Data.Ep, side.EpTotal);
    return ShowEp(now);
}

// ---- cards that go to the hand
static void IntoHand(Card& card) {
    auto& side = card.Self();
    // Set even when a full hand sends the card to the cemetery; the last step of TokenDraw clears
    // it for both cases.
    card.IsOnDraw = true;
    (IsHandFull(side) ? side.CemeteryList : side.HandCardList).Add(card);
}
static void AddHandInfo(const Record& now, Sequence& all) {
    if (now.Data.isSelf) all.Add(now.Replay.UpdateHandInfo(now.Data.CardInfoList, false));
}
Vfx Draw(const Record& now) {  // the opponent's draws are hidden, unless a skill has revealed them
    auto const& [replay, record] = now;
    CardList drawn;
    for (auto const& info : record.CardInfoList) {
        auto& card = now.Find(record.isSelf, info.Index);
        if (record.isSelf)
            replay.UpdateParameterModifier(card, info);
        else if (record.IsOpenDrawSkill)
            Reveal(replay, card, info);
        drawn.Add(card);
    }
    // The cards were updated or revealed in the loop above, so the draw is built from their
    // recorded values.
    Sequence all = Whole(
        replay.ReplaySide(record.isSelf).DrawCard(drawn, record.CardInfoList, record.IsOpenDrawSkill, record.IsOpen));
    all.Add(replay.VfxCreator(now.Side()).CreateDeckChange(now.Side()));
    AddHandInfo(now, all);
    return all;
}
Vfx TokenDraw(const Record& now) {
    auto const& [replay, record] = now;
    auto& side = now.Side();
    Parallel loading;
    CardList drawn, targets;
    for (auto const& info : record.CardInfoList) {
        // A card set aside by CreateReservedCard is taken out of the reserve and reused. If the
        // index is not there, or the record is not a reserved one, a new card is made with the
        // recorded id and index.
        auto* card = record.IsReserved ? side.ReservedCardList.Find(info.Index) : nullptr;
        if (card)
            side.ReservedCardList.Remove(*card);
        else
            card = &replay.CreateCardAndSetCardTotalNum(side, info.Id, info.Index);
        replay.UpdateSkillDescriptionValueList(*card, info);
        loading.Add(LoadResource(*card, false));
        IntoHand(*card);
        drawn.Add(*card);
    }
    if (drawn.Empty()) return {};
    for (int const index : record.TargetIndexList)
        if (auto* card = side.Find(index)) targets.Add(*card);
    // Loading comes first in the sequence, so the resources are there before the cards are shown.
    Sequence all(std::move(loading));
    if (replay.IsShowBattleEffect()) all.Add(now.Effect(targets));
    all.Add(Whole(replay.VfxCreator(side).CreateTokenDraw(side, *ShownSkill(now), drawn, record.IsOpen)));
    // The list is captured by value because this step plays after the function has returned.
    all.Add(InstantVfx::Create([drawn] {
        for (auto& card : drawn) card.IsOnDraw = false;
    }));
    AddHandInfo(now, all);
    return all;
}
Vfx CreateReservedCard(const Record& now) {
    auto& side = now.Side();
    Parallel loading;
    for (auto const& info : now.Data.CardInfoList) {
        // A card the side already has is reused, so a repeated record does not make a second one
        // with the same index. Its description values and resources are still refreshed.
        auto* card = side.Find(info.Index);
        if (!card) {
            card = &now.Replay.CreateCardAndSetCardTotalNum(side, info.Id, info.Index);
            side.ReservedCardList.Add(*card);
        }
        now.Replay.UpdateSkillDescriptionValueList(*card, info);
        loading.Add(LoadResource(*card, false));
    }
    return loading;
}
}  // namespace replayed
}  // namespace battle

// Cards that enter and leave play.
#include "battle/model/card/card_creator.h"
#include "battle/moves/card_movements.h"
#include "battle/moves/copying_skills.h"
#include "battle/moves/leaving_play.h"
#include "battle/view/replay/replay_handlers.h"

namespace battle::replayed {
// ---- destroyed and banished cards; triggered skills go into a queue that is never run
static void SetDestroyType(Card& card, DestroyType type) {
    using enum DestroyType;
    auto& how = card.DeathTypeInfo;
    how.BurialRite |= type == BurialRite;
    how.MysteriesDestroy |= type == WhiteRitual;
    how.ChantDestroy |= type == ChantCount;
    how.WhenDestroy |= type == ChantCount || type == WhenDestroy || type == WhenDestroyAndKiller;
    how.DestroyedByKiller |= type == Killer || type == WhenDestroyAndKiller;
}
Vfx Destroy(Card& card, DestroyType type) {
    SkillProcessor unheard(card.GetBattle());
    SetDestroyType(card, type);
    if (!card.IsDead()) card.FlagCardAsDestroyedBySkill();
    bool const isInPlay = card.IsInplay();
    Sequence all;
    if (isInPlay) all.Add(card.RemoveFromInPlay());
    all.Add(CardToCemetery(card));
    if (isInPlay) all.Add(RemoveFromInPlayAfter(card, unheard));
    all.Add(isInPlay ? DestroyInPlay(card, unheard) : DestroyInHand(card, unheard));
    return all;
}
Vfx Banish(Card& card, bool isReturn) {
    SkillProcessor unheard(card.GetBattle());
    Sequence all;
    if (card.IsInplay()) {
        all.Add(AllSkillEffectStop(card));
        all.Add(card.RemoveFromInPlay());
        all.Add(CardToBanishZone(card));
        all.Add(RemoveFromInPlayAfter(card, unheard));
        all.Add(card.Banish(unheard, isReturn));
        return all;
    }
    bool const isInHand = card.IsInHand();
    all.Add(CardToBanishZone(card));
    if (isInHand) {
        all.Add(Whole(BanishInHand(card, unheard)));
        return all;
    }
    all.Add(card.GetBattle().context->VfxCreator(card.Self()).CreateDeckChange(card.Self()));
    all.Add(BanishInDeck(card, unheard));
    return all;
}
Vfx Record::Leave() const {
    Parallel all;
    auto const fallen = Named(Data.DestroyCardNameList);
    for (std::size_t i = 0; i < fallen.size(); ++i)
        if (fallen[i] && !fallen[i]->IsInCemetery())
            all.Add(Destroy(*fallen[i], DestroyType(At(Data.DestroyTypeList, i))));
    for (auto& card : Cards(Data.BanishCardNameList)) all.Add(Banish(card));
    if (auto* speaker = Replay.GetOwnerCard(Data.PlayVoiceOnDeathCard))
        Replay.View(*speaker).PlayVoiceOnDeath(Battle().GetDummyInstance());
    return all;
}
Vfx DestroyOrBanish(const Record& now) {
    auto const& [replay, record] = now;
    CardList shown = now.Cards(record.DestroyCardNameList), opened;
    for (auto& card : shown) {
        if (record.IsBurialRite) replay.RegisterSequentialVfx(AllSkillEffectStop(card));
        card.FlagCardAsDestroyedBySkill();
    }
    for (auto& card : now.Cards(record.BanishCardNameList)) {
        if (record.IsOpen && card.IsInDeck()) opened.Add(card);
        card.FlagCardAsDestroyedBySkill();
        shown.Add(card);
    }
    for (auto const& info : record.CardInfoList)
        for (auto& card : opened)
            if (card.Index == info.Index) Reveal(replay, card, info);
    shown.AddAll(now.Cards(record.IndestructibleCardNameList));
    Parallel leave;
    for (auto& card : opened) leave.Add(replay.VfxCreator(card.Self()).CreateBanishDeckCard(card.Self(), card));
    leave.Add(now.Leave());
    Sequence all = now.Effect(shown);
    all.Add(now.ShowSkills());
    all.Add(std::move(leave));
    return all;
}
Vfx Discard(const Record& now) {
    SkillProcessor unheard(now.Battle());
    Parallel all;
    for (auto& card : now.Targets()) {
        all.Add(CardToCemetery(card));
        all.Add(DestroyInHand(card, unheard));
    }
    return all;
}

// ---- returned cards; each sees the hand as the previous ones have left it
static Vfx ReturnOne(Card& card) {
    auto& side = card.Self();
    SkillProcessor unheard(card.GetBattle());
    Sequence all = card.ReturnCard(unheard);
    all.Add(card.RemoveFromInPlay());
    if (IsHandFull(side)) {
        all.Add(CardToCemetery(card, {}, CEMETERY_TYPE::FIELD_RETURN_HAND_OVER));
    } else {
        side.ClassAndInPlayCardList.Remove(card);
        all.Add(HandCardAddList(card, NetworkCardPlaceState::Field));
    }
    all.Add(RemoveFromInPlayAfter(card, unheard, true));
    return all;
}
Vfx Return(const Record& now) {
    auto const& [replay, record] = now;
    auto const banished = now.Cards(record.BanishCardNameList), fallen = now.Cards(record.DestroyCardNameList);
    CardList returned;
    Parallel moves;
    for (auto& card : now.Targets()) {
        if (fallen.Has(card) || !card.IsInplay()) continue;
        moves.Add(banished.Has(card) ? Banish(card, true) : ReturnOne(card));
        if (!banished.Has(card)) returned.Add(card);
    }
    moves.Add(now.Leave());
    Sequence all = now.ShowSkills();
    all.Add(std::move(moves));
    if (!returned.Empty()) all.Add(replay.VfxCreator(now.Side()).CreateReturnCards(now.Side(), returned));
    if (!record.CardInfoList.empty()) all.Add(replay.UpdateHandInfo(record.CardInfoList, false));
    return all;
}

// ---- summoned cards
Vfx Record::Summon(SummonInfo info, bool isGetoff) const {
    info.IsGetOff = isGetoff;
    auto const& [summoned, overflow] = info.SummonedCards;
    SkillProcessor unheard(Battle());
    Parallel loading;
    Sequence entered;
    for (auto& card : summoned) {
        auto const type = card.IsInHand()                                              ? SUMMON_TYPE::HAND
                          : card.IsInDeck()                                            ? SUMMON_TYPE::DECK
                          : card.IsInCemetery() || Side().NecromanceZoneList.Has(card) ? SUMMON_TYPE::DESTROYED
                                                                                       : SUMMON_TYPE::TOKEN;
        info.SummonType = type;
        if (type == SUMMON_TYPE::HAND) entered.Add(Replay.VfxCreator(card).StopSpellCharge(card));
        auto one = SkillPlayCard(card, type, unheard, {.isGetoff = isGetoff});
        loading.Add(std::move(one.loading));
        entered.Add(std::move(one.main));
    }
    for (auto& card : overflow) loading.Add(LoadResource(card, false));
    CardList cards = summoned;
    cards.AddAll(overflow);
    SummonVoice const voice{Data.IsIgnoreVoice, Data.IsRandomVoice, Data.IsEvoVoice};
    bool const isEach = Data.EffectInfo && Data.EffectInfo->IsTargetPosition;  // the effect is shown for each card
    Sequence all(std::move(loading));
    if (!isEach) all.Add(Effect(cards));
    ShownSkill const skill(*this);
    all.Add(Whole(Replay.VfxCreator(Owner()).CreateSummonCardAnimation(*skill, info, voice, isEach)));
    all.Add(std::move(entered));
    for (auto const& one : Data.CardInfoList)
        if (auto* card = Side().Find(one.Index); card && summoned.Has(*card)) {
            Replay.UpdateSkillDescriptionValueList(*card, one);
            all.Add(Replay.UpdateAllSkillEffect(*card, one));
        }
    return all;
}
static SummonedCardsList MakeTokens(const Record& now) {
    SummonedCardsList cards;
    auto& side = now.Side();
    for (auto const& info : now.Data.CardInfoList)
        if (!info.IsOverflow)
            cards.summonedCards.Add(now.Replay.CreateCardAndSetCardTotalNum(side, info.Id, info.Index));
        else if (auto* card = CreateCard(side, info.Id, info.Index))
            cards.overflowCards.Add(*card);
    return cards;
}
Vfx SummonToken(const Record& now) { return now.Summon({.SummonedCards = MakeTokens(now)}); }
Vfx Getoff(const Record& now) { return now.Summon({.SummonedCards = MakeTokens(now)}, true); }
Vfx SummonCard(const Record& now) {
    auto const& [replay, record] = now;
    SummonInfo info{.IsDeckSelfSummon = record.IsDeckSelf};
    Sequence all;
    for (auto const& one : record.CardInfoList) {
        auto& card = now.Find(record.isSelf, one.Index);
        if (record.isSelf)
            replay.UpdateParameterModifierAndCostView(card, one);
        else
            Reveal(replay, card, one);
        // a card that is summoned by a burial rite loses its skills
        if (record.IsBurialRite) all.Add(battle::LoseSkill(card, nullptr, nullptr));
        info.SummonedCards.summonedCards.Add(card);
    }
    all.Add(now.Summon(info));
    return all;
}
}  // namespace battle::replayed

// Hidden cards that a message names. Until then a placeholder stands for each, of whom only its number is true.
#include <algorithm>

#include "battle/model/card/card_creator.h"
#include "battle/moves/drawing.h"
#include "battle/online/moves/moves.h"
#include "battle/online/online_battle.h"
#include "battle/rule_types.h"
#include "battle/skill/keywords/attach_skill.h"
#include "battle/skill/text/skill_text.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
namespace {
BattleCardBase* FindHidden(BattlePlayerBase& side, int index) {
    for (auto* zone : {&side.DeckCardList, &side.HandCardList, &side.ReservedCardList})
        if (auto* const card = zone->Find(index)) return card;
    return nullptr;
}

// ---- what others' skills have done to it, as numbers of those skills: "12,40"
std::vector<SkillBase*> ReadGivers(OnlineBattle& online, const std::string& text) {
    std::vector<SkillBase*> givers;
    for (auto const entry : Split(text, ',')) {
        auto const number = ParseInt32(entry);
        auto* const giver = number ? online.Execution.FindPublished(*number) : nullptr;
        if (giver)
            givers.push_back(giver);
        else if (!entry.empty())
            online.Trace("#690983 incorrect attachTarget:" + text);
    }
    return givers;
}
void GiveSkills(OnlineBattle& online, BattleCardBase& card, const CardDataModel& as) {
    auto givers = ReadGivers(online, as.AttachTarget.value_or(""));
    if (!card.SkillApplyInformation.Memory().AttachedSkillsInfo.Empty())
        card.SkillApplyInformation.Remember().AttachedSkillsInfo.Clear();  // those of the placeholder
    for (auto* const giver : givers) {
        auto const& attached = giver->Declaration().Attached;
        if (!attached) continue;
        giver->IsNotAssignPublishedActiveSkillCount = true;
        CreateAndAttachSkill(
            card, *giver,
            card.GetBattle().Make<SkillBuildInfo>(attached->Declaration, nullptr, &attached->Presentation));
        giver->IsNotAssignPublishedActiveSkillCount = false;
    }
    card.Skills().InitTimingInfo();
    card.BuffInfoList.RemoveAll([&](const BuffInfo& line) {  // each of them stands for one line
        auto const at = std::ranges::find(givers, line.SkillFrom.Get());
        if (at == givers.end()) return true;
        givers.erase(at);
        return false;
    });
}

// ---- its values, as they are now, whatever the placeholder had
void SetValues(BattleCardBase& card, const CardDataModel& as) {
    auto& battle = card.GetBattle();
    card.SpellChargeCount = std::max(0, as.Spellboost);
    if (as.playCardCost >= 0 && card.Cost() != as.playCardCost)
        card.AddCostModifier(battle.Make<CostSetModifier>(as.playCardCost));
    if (as.SetChantCount) GiveChantCount(card, battle.Make<ICardChantCountModifier>(*as.SetChantCount, true));
    if (as.AddChantCount) GiveChantCount(card, battle.Make<ICardChantCountModifier>(*as.AddChantCount));
    if (as.TroupeFlareCount != -1)
        card.SkillApplyInformation.Remember().TroupeFlareCountModifierList.Add(
            battle.Make<ICardTroupeFlareCountModifier>(-as.TroupeFlareCount));
    if (as.AeroLanceCount != -1) {
        auto& memory = card.SkillApplyInformation.Remember();
        memory.AeroLanceCountModifierList.Add(battle.Make<ICardAeroLanceCountModifier>(-as.AeroLanceCount));
        memory.SuperAeroLanceCountModifierList.Add(battle.Make<ICardSuperAeroLanceCountModifier>(-as.AeroLanceCount));
    }
    if (!card.IsUnit()) return;
    if (int const more = as.SetAtk.value_or(card.BaseAtk()) + as.AddAtk.value_or(0) - card.Atk())
        card.AddOffenseModifier(battle.Make<OffenseAddModifier>(more));
    if (int const more = as.SetLife.value_or(card.BaseMaxLife()) + as.AddLife.value_or(0) - card.Life())
        card.AddLifeModifier(battle.Make<LifeAddModifier>(more));
}
void SetAffiliation(BattleCardBase& card, const CardDataModel& as) {
    if (as.Clan == -1 && as.Tribe == "NONE") return;
    auto& info = card.GetBattle().Make<TribeInfo>();
    if (as.Tribe != "NONE")
        for (auto const tribe : CardParameter::CreateTribeList(as.Tribe)) info.TribeTypeList.Add(int(tribe));
    GiveChangeAffiliation(card, as.Clan == -1 ? card.Clan() : as.Clan, info.TribeTypeList.Empty() ? nullptr : &info);
}

// What a choice has turned the played card into brings nothing along, unless it asks before it chooses.
bool Inherits(const ReceiveData& message, const BattleCardBase& card) {
    return !message.IsTransformChoice || card.Index != message.playCardIndex ||
           std::ranges::count(message.keyActionType, KeyActionType::HaveBeforeSkillChoice) > 0;
}
// One that shows itself as it is drawn is made in the same operation, under its number.
void RememberUntilItComes(OnlineBattle& online, const CardDataModel& as) {
    constexpr int PartsOfOne[] = {900841110, 900841120, 900841130};
    auto const* const parameter = online.GetBattle().Master->GetCardParameterFromId(as.CardId);
    if (parameter && !online.GetBattle().IsWatchBattle &&
        (parameter->SkillTiming.find("when_draw") != std::string::npos ||
         std::ranges::count(PartsOfOne, parameter->BaseCardId)))
        online.Execution.NotReplaceCardList.push_back(as);
}
void Reveal(OnlineBattle& online, const CardDataModel& as) {
    auto& side = online.GetBattle().GetBattlePlayer(as.isOpponent);
    auto* const card = FindHidden(side, as.Index);
    if (!card) return RememberUntilItComes(online, as);
    if (as.isOpponent && card->CardId() == as.CardId) return;  // an own card: this device knows its values
    if (card->CardId() != as.CardId) {  // a placeholder, or a card that was shuffled in under another number
        if (card->CardId() != DUMMY_CARD_ID) {
            card->InitializeParameterOnWhenReturn();
            card->BuffInfoList.Clear();
        }
        if (!BecomeKnown(*card, as.CardId)) return;
        GiveSkills(online, *card, as);
        if (card->IsInDeck() && card->HasDeckSelfSkill()) AddDeckSkillCard(side, *card);
    }
    if (!Inherits(online.Received(), *card)) return;
    SetAffiliation(*card, as);
    SetValues(*card, as);
}
}  // namespace

void ReplaceReceivedCards(OnlineBattle& online, const std::vector<CardDataModel>& cards) {
    if (auto const* const acting = online.GetBattle().BattleEnemy->Find(online.Received().playCardIndex))
        online.Execution.SetUpAgain(*acting);
    for (auto const& card : cards) {
        if (card.CardId) Reveal(online, card);
        if (card.CardId || card.Spellboost < 0 || !card.Index) continue;
        if (auto* const hidden = FindHidden(online.GetBattle().GetBattlePlayer(card.isOpponent), card.Index))
            hidden->SpellChargeCount = card.Spellboost;
    }
}
}  // namespace battle

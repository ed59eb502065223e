// Hidden cards that a message reveals. Until then, a placeholder has the card's number and nothing else.
#include <algorithm>

#include "battle/model/card/card_creator.h"
#include "battle/moves/drawing.h"
#include "battle/online/moves/moves.h"
#include "battle/online/online_battle.h"
#include "battle/rule_types.h"
#include "battle/skill/keywords/attach_skill.h"
#include "battle/skill/run/skill_processor.h"
#include "battle/skill/text/skill_text.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
namespace {
BattleCardBase* FindHidden(BattlePlayerBase& side, int index) {
    for (auto* zone : {&side.DeckCardList, &side.HandCardList, &side.ReservedCardList})
        if (auto* const card = zone->Find(index)) return card;
    return nullptr;
}

// ---- skills that changed the card while it was hidden
// The text looks like "12,40,100011010|0|0". A skill is given by its number. If it has none, by its card's id, its
// position on that card, and 1 for the evolved form. That card may be the changed card itself.
SkillBase* FindGiver(OnlineBattle& online, BattleCardBase& changed, std::string_view name) {
    std::vector<int> parts;
    for (auto const part : Split(name, '|')) parts.push_back(ParseInt32(part).value_or(-1));
    if (parts.size() == 1) return online.Execution.FindPublished(parts[0]);
    if (parts.size() != 3) return nullptr;
    bool const isOwn = parts[0] == changed.BaseCardId();
    auto* const card = isOwn ? &changed : CreateCard(changed.Self(), parts[0], changed.Index);
    if (!card) return nullptr;
    auto& skills = parts[2] ? card->EvolveSkills : card->NormalSkills;
    return parts[1] >= 0 && parts[1] < skills.Count() ? &skills[parts[1]] : nullptr;
}
std::vector<SkillBase*> ReadGivers(OnlineBattle& online, BattleCardBase& card, const std::string& text) {
    std::vector<SkillBase*> givers;
    for (auto const entry : Split(text, ',')) {
        auto* const giver = entry.empty() ? nullptr : FindGiver(online, card, entry);
        if (giver)
            givers.push_back(giver);
        else if (!entry.empty())
            online.Trace("#690983 incorrect attachTarget:" + text);
    }
    return givers;
}
void RemoveMark(BattleCardBase& card, SkillBase& giver, BuffInfoContainer& given, bool, SkillProcessor*) {
    giver.Forget(given);
    Deprive(card, Ability::Buff);
}
// Gives the attack and life of a skill that ran while the card was hidden. When the skill ends, it takes them back as
// usual.
void GivePower(BattleCardBase& card, SkillBase& giver) {
    auto& battle = card.GetBattle();
    auto const number = [&](ContentKeyword option) {
        return ParseInt32(giver.Declaration().Options.GetOption(option)).value_or(0);
    };
    auto& given = giver.AddBuffInfo(card);
    given.OffenseModifier = battle.Make<OffenseAddModifier>(number(ContentKeyword::add_offense));
    given.LifeModifier = battle.Make<LifeAddModifier>(number(ContentKeyword::add_life));
    card.AddOffenseModifier(*given.OffenseModifier);
    card.AddLifeModifier(*given.LifeModifier);
    GiveBuff(card, true);
    card.OnRemoveFromInPlayAfterOneTime.Once<&RemoveMark>(card, giver, given);
    if (giver.Used || giver.BuffInfoContainers.Count() > 1) return;
    SkillProcessor queue(battle);  // the skill started in a hidden hand, and must end with the turn
    SkillConditionCheckerOption event;
    for (auto& limit : giver.PreprocessList)
        if (limit.Word == ContentKeyword::turn_end_stop) limit.Start(giver, queue, event);
}
// If a skill has set attack or life, shows them as raised or lowered. That depends on the real card's own values.
void MarkSetPower(BattleCardBase& card, const std::vector<SkillBase*>& givers, const CardDataModel& data) {
    auto const isBy = [&](SkillKeyword word) {
        return std::ranges::any_of(givers, [&](auto* giver) { return IsKind(*giver, word); });
    };
    if (isBy(SkillKeyword::powerup)) return;
    ForceDeprive(card, Ability::Buff);  // the placeholder may have a mark that was meant for another card
    ForceDeprive(card, Ability::Debuff);
    if (!isBy(SkillKeyword::power_down)) return;
    if (data.SetAtk.value_or(0) > card.BaseAtk() || data.SetLife.value_or(0) > card.BaseMaxLife())
        GiveBuff(card, true);
    else
        Give(card, Ability::Debuff);
}
void GiveSkills(OnlineBattle& online, BattleCardBase& card, const CardDataModel& data) {
    auto givers = ReadGivers(online, card, data.AttachTarget.value_or(""));
    MarkSetPower(card, givers, data);
    // If a card attacks with its life, so do all placeholders of that hand, until they are revealed.
    if (std::ranges::none_of(givers, [](auto* giver) { return IsKind(*giver, SkillKeyword::attack_by_life); }))
        for (auto const ability : {Ability::AttackByLifeTypeAttack, Ability::AttackByLifeTypeBeAttacked})
            ForceDeprive(card, ability);
    for (auto const* const giver : givers)  // random slots of the card whose skills have already run are used up
        if (auto const* const index = giver->Declaration().FindPreprocess(ContentKeyword::only_random_index);
            index && giver->OwnerCard.Get() == &card)
            TakeAsPicked(card, index->Numbers);
    if (!card.SkillApplyInformation.Memory().AttachedSkillsInfo.Empty())
        card.SkillApplyInformation.Remember().AttachedSkillsInfo.Clear();  // removes the placeholder's skills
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
    card.BuffInfoList.RemoveAll([&](const BuffInfo& line) {  // keeps one line per skill in `givers`
        auto const at = std::ranges::find(givers, line.SkillFrom.Get());
        if (at == givers.end()) return true;
        givers.erase(at);
        return false;
    });
    for (auto* const giver : givers) {  // skills that ran unseen
        if (!IsKind(*giver, SkillKeyword::powerup)) {
            giver->AddBuffInfoIfNeeded(card);
            continue;
        }
        GivePower(card, *giver);
        if (data.AddLife.value_or(0) > 0) Give(card, Ability::BuffLife);
    }
}

// ---- its current values, which replace the placeholder's
void SetCost(BattleCardBase& card, const CardDataModel& data) {
    if (data.playCardCost >= 0 && card.Cost() != data.playCardCost)
        card.AddCostModifier(card.GetBattle().Make<CostSetModifier>(data.playCardCost));
}
// Values set by a skill are fixed and stay when the card evolves. If no skill set them, the placeholder got them by
// mistake.
void SetPower(BattleCardBase& card, const CardDataModel& data) {
    auto& battle = card.GetBattle();
    auto const& given = card.SkillApplyInformation;
    auto const isSet = [](auto& modifiers) { return !modifiers.Empty() && modifiers[0].IsClearBeforeModifier(); };
    bool const isAtkSet = isSet(given.OffenseModifierList), isLifeSet = isSet(given.LifeModifierList);
    if (!data.SetAtk && isAtkSet) card.RemoveOffenseModifier(given.OffenseModifierList[0]);
    if (!data.SetLife && isLifeSet) card.RemoveLifeModifier(given.LifeModifierList[0]);
    if (data.SetAtk && !(isAtkSet && given.OffenseModifierList[0].CalcOffense(0) == *data.SetAtk))
        card.AddOffenseModifier(battle.Make<OffenseSetModifier>(*data.SetAtk));
    if (data.SetLife && !(isLifeSet && given.LifeModifierList[0].CalcLife(0) == *data.SetLife))
        card.AddLifeModifier(battle.Make<LifeSetModifier>(*data.SetLife));
}
void SetValues(BattleCardBase& card, const CardDataModel& data) {
    auto& battle = card.GetBattle();
    card.SpellChargeCount = std::max(0, data.Spellboost);
    if (data.SetChantCount) GiveChantCount(card, battle.Make<ICardChantCountModifier>(*data.SetChantCount, true));
    if (data.AddChantCount) GiveChantCount(card, battle.Make<ICardChantCountModifier>(*data.AddChantCount));
    if (data.TroupeFlareCount != -1)
        card.SkillApplyInformation.Remember().TroupeFlareCountModifierList.Add(
            battle.Make<ICardTroupeFlareCountModifier>(-data.TroupeFlareCount));
    if (data.AeroLanceCount != -1) {
        auto& memory = card.SkillApplyInformation.Remember();
        memory.AeroLanceCountModifierList.Add(battle.Make<ICardAeroLanceCountModifier>(-data.AeroLanceCount));
        memory.SuperAeroLanceCountModifierList.Add(battle.Make<ICardSuperAeroLanceCountModifier>(-data.AeroLanceCount));
    }
    if (!card.IsUnit()) return;
    SetPower(card, data);
    if (int const more = data.SetAtk.value_or(card.BaseAtk()) + data.AddAtk.value_or(0) - card.Atk(true))
        card.AddOffenseModifier(battle.Make<OffenseAddModifier>(more));
    if (int const more = data.SetLife.value_or(card.BaseMaxLife()) + data.AddLife.value_or(0) - card.Life())
        card.AddLifeModifier(battle.Make<LifeAddModifier>(more));
}
void LoseAffiliation(BattleCardBase& card, SkillBase*, SkillProcessor*, BattleCardBase&) {
    ForceDepriveChangeAffiliation(card);
}
void SetAffiliation(BattleCardBase& card, const CardDataModel& data) {
    auto& info = card.GetBattle().Make<TribeInfo>();
    std::vector<int> tribes;
    if (data.Tribe != "NONE")
        for (auto const tribe : CardParameter::CreateTribeList(data.Tribe)) {
            info.TribeTypeList.Add(int(tribe));
            tribes.push_back(int(tribe));
        }
    bool const isNewTribe = !tribes.empty() && card.Tribe() != tribes;
    if (!isNewTribe && (data.Clan == -1 || data.Clan == card.Clan())) return;  // a skill has changed it here, too
    GiveChangeAffiliation(card, data.Clan == -1 ? card.Clan() : data.Clan, isNewTribe ? &info : nullptr);
    card.OnLoseSkillOneTime.Once<&LoseAffiliation>(card);
}

// When a choice turned the played card into another one, the new card only inherits the cost, except if there was
// another choice before.
bool Inherits(const ReceiveData& message, const BattleCardBase& card) {
    return !message.IsTransformChoice || card.Index != message.playCardIndex ||
           std::ranges::count(message.keyActionType, KeyActionType::HaveBeforeSkillChoice) > 0;
}
// Some cards are revealed when drawn, and only created during this operation. Their data is stored until then.
void RememberUntilCreated(OnlineBattle& online, const CardDataModel& data) {
    constexpr int CardsThatUnite[] = {900841110, 900841120, 900841130};
    auto const& master = *online.GetBattle().Master;
    auto const* const parameter = master.GetCardParameterFromId(data.CardId);
    if (!parameter) return;
    bool const isShownWhenDrawn =
        std::ranges::any_of(master.SkillsOf(*parameter).normalSkillBuildInfos,
                            [](auto& skill) { return skill.Declaration->Timings.Has(Timing::OnWhenDraw); });
    if (isShownWhenDrawn || std::ranges::count(CardsThatUnite, parameter->BaseCardId))
        online.Execution.NotReplaceCardList.push_back(data);
}
void Reveal(OnlineBattle& online, const CardDataModel& data) {
    auto& side = online.GetBattle().GetBattlePlayer(data.BelongsToReceiver());
    auto* const card = FindHidden(side, data.Index);
    if (!card) return RememberUntilCreated(online, data);
    if (data.BelongsToReceiver() && card->CardId() == data.CardId) return;  // this client knows its own cards
    if (card->CardId() != data.CardId) {  // a placeholder, or a card that got another number when it was shuffled in
        if (card->CardId() != DUMMY_CARD_ID) {
            card->InitializeParameterOnWhenReturn();
            card->BuffInfoList.Clear();
        }
        if (!BecomeKnown(*card, data.CardId)) return;
        if (card->IsUnit()) SetPower(*card, data);  // skills are applied after this
        GiveSkills(online, *card, data);
        if (card->IsInDeck() && card->HasDeckSelfSkill()) AddDeckSkillCard(side, *card);
    }
    SetCost(*card, data);
    if (!Inherits(online.Received(), *card)) return;
    SetAffiliation(*card, data);
    SetValues(*card, data);
}
}  // namespace

void ReplaceReceivedCards(OnlineBattle& online, const std::vector<CardDataModel>& cards) {
    if (auto const* const acting = online.GetBattle().BattleEnemy->Find(online.Received().playCardIndex))
        online.Execution.SetUpAgain(*acting);
    for (auto const& card : cards) {
        if (card.CardId) Reveal(online, card);
        if (card.CardId || card.Spellboost < 0 || !card.Index) continue;
        if (auto* const hidden = FindHidden(online.GetBattle().GetBattlePlayer(card.BelongsToReceiver()), card.Index))
            hidden->SpellChargeCount = card.Spellboost;
    }
}
}  // namespace battle

// The only place that creates cards. An unknown id returns null and is logged.
#pragma once
#include "battle/model/battle_types.h"

namespace battle {
// A card's premium version has the next id. FoilIdOf() also checks that the card master has one.
constexpr int VersionId(int normalId, bool isPremium) { return normalId + isPremium; }
constexpr int ConvertPremiumIdToNormalId(int cardId) { return cardId % 10 == 1 ? cardId - 1 : cardId; }

BattleCardBase* CreateCard(BattlePlayerBase&, int cardId, int cardIndex);  // the card master decides its kind
BattleCardBase* CreateNextIndexCard(BattlePlayerBase&, int cardId);
// For showing a special skill of a quest, with that skill's text. The card is in no zone.
BattleCardBase* CreateSpecialSkillCard(BattlePlayerBase&, int cardId, const BossRushSpecialSkill&);
BattleCardBase& CreateClassCard(BattlePlayerBase&, int clan);  // creates the leader
BattleCardBase& CreateDummyInstance(Battle&);
int GetBaseCardIdFromCardId(const Battle&, int cardId);  // -1: unknown card
// The card as which originalCard can be played. Each is created once per battle.
BattleCardBase* GetTransformCard(BattleCardBase& originalCard, int tokenId);
// Turns a card into another card, but keeps the object, for example when an evolution offers a choice.
struct BecomeOptions {
    bool isFoil = false, keepsEvolvedValues = false;
};
bool UpdateBuildInfoAndSkillCollection(BattleCardBase&, int cardId, const BecomeOptions& = {});
// Reveals a hidden card. It stays the same object, so zones, histories, buffs and chosen targets remain valid. Returns
// false if the card id is unknown.
bool BecomeKnown(BattleCardBase& hidden, int cardId);
void ResetChoiceEvolutionCardBuildInfo(BattleCardBase&);
bool ReplaceParameterAndSkillOnDeck(BattleCardBase&, int cardId);  // a spectator's client learns which card it is
void InitSkillCollection(BattleCardBase&);                         // from its declarations, for both forms
void SetupCardEvent(BattlePlayerBase&, BattleCardBase&);
}  // namespace battle

// Draws and the deck.
#pragma once
#include "battle/memory/card_list.h"
#include "battle/model/vfx.h"

namespace battle {
struct SkillResultInfo;
struct Drawn {
    battle::Vfx Vfx;
    CardList Cards;
};
struct DrawOptions {
    bool isOpen = false, isMulligan = false, isToken = false, isSkillDraw = false, isReservation = false;
    SkillBase* skill = nullptr;
    SkillResultInfo* skillResultInfo = nullptr;
    int tokenDrawSkillId = -1;
};

Vfx TurnStartDraw(BattlePlayerBase&, SkillProcessor&);
Drawn RandomCardDraw(BattlePlayerBase&, int drawCount, SkillProcessor&);
Drawn LotteryRandomDrawCard(BattlePlayerBase&, int drawCount, SkillProcessor&);  // picks; they still lie in the deck
Drawn DrawCards(BattlePlayerBase&, const CardList& drawList, SkillProcessor&, const DrawOptions& = {});
Drawn DrawManagement(BattlePlayerBase&, const CardList& drawCards, SkillProcessor&, bool isVisible, bool shortageDeck,
                     SkillResultInfo*, SkillBase*);
Drawn DrawDeckToHand(BattlePlayerBase&, int drawCount, SkillProcessor&, int drawNo = -1);
bool CheckShortageDeck(BattlePlayerBase&, int drawNum, SkillProcessor&, bool* isActiveChangeShortageDeck = nullptr);
Vfx SendShortageDeck(BattlePlayerBase&);

void AddToDeck(BattlePlayerBase&, BattleCardBase&, bool callEvent, SkillBase* = nullptr);
void AddDeckSkillCard(BattlePlayerBase&, BattleCardBase&);
void AddDeckTokenCards(BattlePlayerBase&, const CardList&, bool isChange, SkillBase*, bool isOpen);
void DeckClear(BattlePlayerBase&, SkillBase*);
void CallOnChangeDeckAfterEvent(BattlePlayerBase&, int previousCount, SkillProcessor&, const CardList& summonCards);
void AddToDeckCardIndexChange(BattlePlayerBase&);  // both sides, this one first

// The first hand: what was on offer; what went back, and the numbers of the hand that is kept.
void CallRecordingMulliganStart(BattlePlayerBase&, const CardList&);
void CallRecordingMulligan(BattlePlayerBase&, const CardList& abandonCards, const std::vector<int>& completeCards);
}  // namespace battle

// Makes the effects of a side that the rules ask for: draws, points, the turn. Draws and moves of cards are in
// moves/draw_effects.h, new and returned cards in view/tokens.
#pragma once
#include "battle/model/vfx_creators.h"

namespace battle {
class ShownBattle;

class BattlePlayerVfxCreator : public IBattlePlayerVfxCreator {
public:
    using Card = BattleCardBase;
    explicit BattlePlayerVfxCreator(ShownBattle& battle) : battle_(battle) {}
    Vfx CreateTurnStart(const Side&, bool firstEvolveTurn) override;
    Vfx SetIsNowTurnEnd(const Side&, bool) override;
    bool IsNowTurnEnd(const Side&) const override;
    Vfx CreatePpChange(const Side&) override;
    Vfx CreatePpIncrease(const Side&, int oldTotal, int newTotal) override;
    Vfx CreateUsePp(const Side&) override;
    Vfx CreateUpdateEp(const Side&) override;
    Vfx CreateCardDraw(const Side&, const CardList&, bool isOpen, bool isSkipShuffle) override;
    VfxWithLoading CreateTokenDraw(const Side&, const SkillBase&, const CardList&, bool isOpen) override;
    VfxWithLoading CreateSpecialTokenDraw(const Side&, const SkillBase&, const CardList& seenFirst,
                                          const CardList& drawn) override;
    VfxWithLoading CreateAddTokenDeck(const Side&, const SkillBase&, const CardList&, bool isOpen) override;
    Vfx CreateReturnCards(const Side&, const CardList&) override;
    Vfx CreateBanishDeckCard(const Side&, const BattleCardBase&) override;
    Vfx CreateDeckEndCard(const Side&) override;
    Vfx CreateBeforeFusion(const Side&, const Card& fusionCard, const CardList& ingredients) override;
    Vfx CreateAfterFusion(const Side&, const Card& fusionCard) override;
    Vfx CreateDeckChange(const Side&) override;
    Vfx CreateDeckOut(const Side&) override;
    Vfx CreateCardPlaying(const Side&, bool) override;
    Vfx CreateUpdateHandCardsCost(const Side&) override;
    Vfx CreateHandUnfocus(const Side&) override;
    void UpdateStatusPanel(const Side&) override;
    void UpdateClassBuff(const Side&) override;
    void UpdateClassInfomation(const Side&, bool isShown) override;
    void UpdateHandCardsPlayability(const Side&) override;

private:
    ShownBattle& battle_;
};
}  // namespace battle

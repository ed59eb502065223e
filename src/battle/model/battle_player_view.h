// One side on the screen, as far as the battle flow needs it. These defaults show nothing.
#pragma once
#include "battle/memory/card_list.h"
#include "battle/model/vfx.h"

namespace battle {
struct IBattlePlayerView {
    using Card = BattleCardBase;
    virtual ~IBattlePlayerView() = default;

    // ---- the turn
    virtual void EnableMenu() {}
    virtual void ShowTurnEndButton(bool /*isSelfTurn: how it looks*/) {}
    virtual void StartTurnEndCountdown() {}
    virtual void UpdateTurnEndPulseEffect() {}  // the button pulses when the player can do nothing else
    virtual void HideTurnEndPulseEffect() {}
    virtual Vfx UpdateInPlayBattleCardIconLabel() { return {}; }  // icons that show a count
    virtual Vfx CreateThinkingVfx() { return {}; }
    virtual Vfx HideThinkingVfx() { return {}; }
    virtual void ResetEmotionPlayCount() {}
    virtual void PlayEmotion(int /*emotionType*/, float /*textSeconds*/) {}

    // ---- the hand
    virtual void HideHandCardInfo(const Card&) {}
    virtual Vfx ShowHandCardInfo(const Card&) { return {}; }
    virtual Vfx StartHandEffect(const Card&) { return {}; }
    virtual Vfx StopSpellCharge(const Card&) { return {}; }
    virtual void HideCanPlayEffect(const Card&) {}
    virtual void UpdateHandCardsPlayability(bool /*areArrowsForcedOff*/) {}
    virtual void UpdateParameterView(const Card&, int /*cost*/) {}  // shows the opponent's card
    virtual void RemoveCardFromView(const Card&, float /*rearrangeSeconds*/) {}
    virtual void RearrangeHand(float /*seconds*/) {}
    virtual Vfx HandUnfocus() { return {}; }

    // ---- cards being played
    virtual Vfx AddCardToPlayQueue(const Card&, bool /*force*/, bool /*isSelectTarget*/) { return {}; }

    // ---- panels
    virtual bool IsDetailOpen(const Card&) const { return false; }
    virtual void HideDetailPanel() {}
    virtual void ShowAlert(std::string_view /*textId*/) {}
    virtual void SetIsSelect(bool) {}  // marks the leader's displays while the player chooses a target

    // ---- choosing
    virtual void ClearSelectCardList() {}
    virtual void StopShowSelect(const Card&, bool /*isActed*/, bool /*isTurnJump*/) {}
};
}  // namespace battle

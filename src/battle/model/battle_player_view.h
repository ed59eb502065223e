// A side as the screen holds it, as far as the flow above the rules asks for it. These bodies show nothing.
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
    virtual void UpdateTurnEndPulseEffect() {}  // the button pulses when nothing is left to do
    virtual void HideTurnEndPulseEffect() {}
    virtual Vfx UpdateInPlayBattleCardIconLabel() { return {}; }  // icons that count something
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
    virtual void UpdateParameterView(const Card&, int /*cost*/) {}  // shows the other side's card
    virtual void HideCardFromView(const Card&) {}
    virtual void RemoveCardFromView(const Card&, float /*rearrangeSeconds*/) {}
    virtual void AttachCardView(const Card&) {}  // back among the others
    virtual void RearrangeHand(float /*seconds*/) {}
    virtual Vfx HandUnfocus() { return {}; }
    virtual Vfx OpenCardFromHand(const Card&, bool /*isLastOfDraw*/) { return {}; }

    // ---- cards being played
    virtual Vfx AddCardToPlayQueue(const Card&, bool /*force*/, bool /*isSelectTarget*/) { return {}; }
    virtual void RemoveCardFromPlayQueue(const Card&) {}
    virtual Vfx ShowPlayedCard(const Card&) { return {}; }  // in its own size, on the layer of play
    virtual Vfx InitSetCard(const Card&, bool /*isChoiceSelect*/, bool /*isAccelerateSelect*/) { return {}; }
    virtual Vfx BattleCardSelect(const Card& /*acting*/, const CardList& /*targets*/) { return {}; }

    // ---- panels
    virtual bool IsDetailOpen(const Card&) const { return false; }
    virtual void HideDetailPanel() {}
    virtual void ShowAlert(std::string_view /*textId*/) {}
    virtual void SetIsSelect(bool) {}  // the leader's displays, while the player chooses

    // ---- choosing targets
    virtual void SetSelectCardList(const CardList&) {}
    virtual void ClearSelectCardList() {}
    virtual Vfx StartSkillSelect(const Card& /*acting*/, const CardList&, bool /*isHandSelect*/, bool /*isFusion*/,
                                 std::function<void()> /*onStart*/) {
        return {};
    }
    virtual void StopShowSelect(const Card&, bool /*isActed*/, bool /*isTurnJump*/) {}
    virtual void CancelPlayCard(const Card&, bool /*isEvolve*/, bool /*isTurnJump*/) {}
    virtual void SetCancelSkillChoiceTransformCards(const Card& /*acting*/, const CardList&) {}

    // ---- choosing one of several forms
    virtual Vfx StartChoiceSelect(const Card& /*acting*/, const CardList&, bool /*isHandSelect*/, bool /*isEvolve*/) {
        return {};
    }
    virtual void ToggleChoiceButtonSprite(const Card&, bool) {}
    virtual void StopChoiceEffects(const CardList&) {}
    virtual void MoveToChoice(const Card& /*acting*/, const Card& /*choice*/) {}
    virtual Vfx HideChoiceCards(const Card& /*acting*/, const CardList&, bool /*keepsResources*/) { return {}; }
    virtual void SetupChoiceCardForSkillTargetSelect(const Card&) {}
    virtual void SetupActingChoiceCardToBePlayedFromQueue(const Card& /*acting*/, const Card& /*choice*/) {}
    virtual void PlayCancelEvolveChoiceAnimation(const CardList&) {}

    // ---- fusions
    virtual void StartShowFusionUI(const Card&, const CardList&) {}
    virtual void SelectedFusionIngredientCard(int /*index*/, bool /*isActive*/) {}
    virtual Vfx RemoveFusionSelectedCardFromHand() { return {}; }
    virtual void StopFusionUI() {}
};
}  // namespace battle

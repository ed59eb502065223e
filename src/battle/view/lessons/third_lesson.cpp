// The third lesson: a scripted mulligan, then a normal battle against the AI without restrictions.
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/lessons/tutorial_battle_mgr.h"
#include "battle/view/lessons/tutorial_guidance.h"
#include "battle/view/mulligan/mulligan_info_control.h"
#include "battle/view/sides/battle_player_view.h"

namespace battle {
namespace {
// canPlayerStartActing is the one gate of this lesson: while it is false, TutorialTouchControl
// refuses attacks, card plays and evolutions, and afterwards the ordinary rules of the battle
// apply. As its own MulliganGuide, the class turns the exchange of cards into steps for
// ExecuteTutorialAction.
class Tutorial3BattleMgr final : public TutorialBattleMgr, public MulliganGuide {
public:
    using TutorialBattleMgr::TutorialBattleMgr;
    void SetupEnemyAI() override { SingleBattleMgr::SetupEnemyAI(); }
    bool CanEndTurnAtOnce() const override { return ShownBattle::CanEndTurnAtOnce(); }
    bool CanPlayerAct() const override { return canPlayerStartActing; }
    bool IsActionTypeExecutable(ActionType) const override { return true; }
    MulliganGuide& GuideOfMulligan() override { return *this; }

    // ---- the mulligan
    void OnStartMulligan(MulliganInfoControl& info) override {
        info_ = info;
        info.EnableSubmit(false);
        // Both objects have to be known before the mulligan steps point at them: the finger of
        // MULLIGAN_SUBMIT uses the button, and the drop hint of MULLIGAN_DRAG uses the zone.
        Guidance().submitButton = info.SubmitObject();
        Guidance().abandonZone = info.Zone(true);
        DisplayTutorialPopup(1);
        GetBattle().IsRandomDraw = true;  // only the first cards are scripted
    }
    bool IsCardDraggable(const BattleCardBase& card) const override {
        return IsCardSelectableDuringCurrentAction(card, ActionType::MULLIGAN_DRAG);
    }
    // Inside the zone the hint changes to letting the card go. Outside it, the arrow from the card
    // returns.
    void OnCrossAbandonZone(bool isInside) override { isInside ? Guidance().Start() : Guidance().Cancel(); }
    Vfx OnMulliganDragSuccess() override { return ExecuteTutorialAction(ActionType::MULLIGAN_DRAG); }

protected:
    void SetupCardEvent() override {}
    // The base version isn't called, so attacks, plays and evolutions complete no step here.
    void SetupTutorialActionEvents() override {
        OnSubmitMulligan.Add([this] { return ExecuteTutorialAction(ActionType::MULLIGAN_SUBMIT); });
        // The first turn waits before its draw, until the player has read why they draw an extra card.
        events.player.OnTurnStartBeforeDraw.On(*GetBattle().BattlePlayer, [this](auto&, auto&) {
            auto const* step = CurrentAction();
            return step && step->Popup == Popup::BeforeDraw ? ExplainFirst() : Vfx();
        });
    }
    Vfx BeginPopup(const TutorialAction& step) override {
        switch (step.Popup) {
            case Popup::Exchange:    // shown by OnStartMulligan
            case Popup::BeforeDraw:  // shown in the player's first turn
            case Popup::Rewards:
                return {};
            default:
                return TutorialBattleMgr::BeginPopup(step);
        }
    }
    void SucceedPopup(const TutorialAction& step) override {
        // Submitting was switched off in OnStartMulligan and comes back once this popup is closed.
        if (step.Popup == Popup::Delayed && info_) info_->EnableSubmit(true);
        if (!Has(step.Then, Then::ShowSkip)) return;
        canPlayerStartActing = true;
        auto& button = PlayerView().TurnEndButtonUI();
        button.SetButtonForcedOff(false);
        button.EnableButton();
        PlayerView().UpdateTurnEndPulseEffect();
    }

private:
    // The flag is shared by the closing callback and the wait, and outlives this call. The wait
    // also has to end when the lesson is stopped, because then CreateTutorialPopupVfx opens no
    // dialog and isRead would stay false, so the draw would never come.
    Vfx ExplainFirst() {
        auto const isRead = std::make_shared<bool>(false);
        Sequence all = CreateTutorialPopupVfx(0, [isRead] { *isRead = true; });
        all.Add(WaitEventVfx::Create([this, isRead] { return *isRead || wasTutorialMissionFailed; }));
        return all;
    }
    engine::Ref<MulliganInfoControl> info_;
    bool canPlayerStartActing = false;
};
}  // namespace
std::unique_ptr<TutorialBattleMgr> MakeThirdLesson(BattleContents contents) {
    return std::make_unique<Tutorial3BattleMgr>(std::move(contents));
}
}  // namespace battle

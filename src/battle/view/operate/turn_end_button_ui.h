// The button that ends the player's turn. Bodies: turn_end_button_ui.cpp.
#pragma once
#include "engine/ui/controls.h"

namespace battle {
class ITurnEndButtonUI {  // these bodies are no button
public:
    virtual ~ITurnEndButtonUI() = default;
    static ITurnEndButtonUI& Null();
    virtual void ChangeButtonView(bool /*isMyTurn*/) {}
    virtual void EnableButton() {}
    virtual void DisableButton() {}
    virtual void StartTurnEndCountdown() {}
    virtual void HideBtn() {}
    virtual void HideAnimation() {}
    virtual void ShowBtn(bool /*canPlayerEndTurnImmediately*/) {}
    virtual void ShowSubmit(const std::string& /*title*/) {}  // for the exchange of first cards
    virtual void EnableEndTurnPulsateEffect() {}
    virtual void DisableEndTurnPulsateEffect() {}
};

class TurnEndButtonUI : public engine::Component, public ITurnEndButtonUI {  // "TurnEndBtn" of the battle's interface
public:
    void Fields(engine::Binder&) override;
    void ChangeButtonView(bool isMyTurn) override;
    void EnableButton() override;
    void DisableButton() override;
    void StartTurnEndCountdown() override { ShowBtn(false); }
    void HideBtn() override { DisableButton(); }
    void HideAnimation() override { gameObject().SetActive(false); }
    void ShowBtn(bool canPlayerEndTurnImmediately) override;
    void ShowSubmit(const std::string& title) override;

private:
    engine::Ref<engine::Label> TitleLabel;
    engine::Ref<engine::Button> TurnEndButtonButton;
};
}  // namespace battle

// The button that ends the player's turn and shows whose turn it is.
#pragma once
#include "engine/ui/controls.h"

namespace battle {
class ShownBattle;

class ITurnEndButtonUI {  // this base class shows nothing
public:
    virtual ~ITurnEndButtonUI() = default;
    static ITurnEndButtonUI& Null();
    virtual engine::Vec3 GetBtnPosition() const { return engine::Vec3(0); }
    virtual void ChangeButtonView(bool /*isMyTurn*/) {}
    virtual void EnableButton() {}  // does nothing in the opponent's turn or while the button is forced off
    virtual void DisableButton() {}
    virtual void StartTurnEndCountdown() {}  // at the start of the player's turn
    virtual void HideBtn() {}                // the button stays visible but can't be pressed
    virtual void HideAnimation() {}          // moves it off the screen
    virtual void ShowBtn(bool /*canPlayerEndTurnImmediately*/, std::string_view /*log*/ = {}) {}
    virtual void EnableEndTurnPulsateEffect() {}
    virtual void DisableEndTurnPulsateEffect() {}
    virtual void SettingTimer(float /*second*/, bool /*isRed*/) {}  // isRed: it shakes and counts the last seconds
    virtual void CountSeconds(float /*left*/) {}                    // without shaking; 0: it shows whose turn it is
    virtual void Recovery() {}
    virtual engine::GameObject* ButtonObject() const { return nullptr; }
    virtual engine::GameObject* GetTurnEndButton() const { return nullptr; }
    virtual bool GetEnableLabel() const { return false; }
    virtual void SetButtonForcedOff(bool) {}
    virtual void SetChangeViewLock(bool) {}  // it keeps its look and can't be pressed
};

class TurnEndButtonUI : public engine::Component, public ITurnEndButtonUI {  // the object "TurnEndBtn"
public:
    static constexpr float HIDE_X_VALUE = 220;
    void Fields(engine::Binder&) override;
    void SetUp(ShownBattle& battle) { battle_ = &battle; }
    engine::Vec3 GetBtnPosition() const override { return BtnMain->Position(); }
    void ChangeButtonView(bool isMyTurn) override;
    void EnableButton() override;
    void DisableButton() override { TurnEndButtonButton->SetIsEnabled(false); }
    void StartTurnEndCountdown() override;
    void HideBtn() override;
    void HideAnimation() override;
    void ShowBtn(bool canPlayerEndTurnImmediately, std::string_view log) override;
    void EnableEndTurnPulsateEffect() override;
    void DisableEndTurnPulsateEffect() override;
    void SettingTimer(float second, bool isRed) override;
    void CountSeconds(float left) override;
    void Recovery() override;
    engine::GameObject* ButtonObject() const override { return &gameObject(); }
    engine::GameObject* GetTurnEndButton() const override { return &TurnEndButtonButton->gameObject(); }
    bool GetEnableLabel() const override { return TitleLabel->gameObject().ActiveSelf(); }
    void SetButtonForcedOff(bool isOff) override { _isButtonForcedOff = isOff; }
    void SetChangeViewLock(bool isLocked) override { _isChangeViewLock = isLocked; }
    engine::Event<void(const std::string&)> OnTimerLog;  // only in online battles

private:
    enum class ViewType { Normal, Watch, Replay };
    ViewType ActiveView() const;
    bool IsMyTurn() const;

    engine::Ref<engine::GameObject> BtnMain;
    engine::Ref<engine::Label> TitleLabel, WhoseTurnLabel;  // on the button, and above it
    engine::Ref<engine::Sprite> TurnEndButtonImg, WhoseTurnPlate;
    engine::Ref<engine::Button> TurnEndButtonButton;
    ShownBattle* battle_ = nullptr;
    engine::Vec3 _defPos{0};  // the resting position, known if _isSettingDefPost is true
    bool _isSettingDefPost = false, _isButtonForcedOff = false, _isChangeViewLock = false;
};
}  // namespace battle

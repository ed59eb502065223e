// The mulligan screen. It is in the table's space, in front of the camera. The lower half has the cards that the player
// keeps, the upper half those to replace.
#pragma once
#include <array>

#include "battle/model/vfx.h"
#include "engine/core/event.h"
#include "engine/ui/controls.h"

namespace quivel {
class MyRotationParts;
}

namespace battle {
class BattleCardBase;
class MulliganInfoControl;
class ShownBattle;

// Guides the player through the mulligan, for example in lessons. The base class does nothing.
struct MulliganGuide {
    virtual ~MulliganGuide() = default;
    virtual void OnStartMulligan(MulliganInfoControl&) {}  // the player can now choose
    virtual bool IsCardDraggable(const BattleCardBase&) const { return true; }
    virtual void OnCrossAbandonZone(bool /*isInside*/) {}  // while the player drags a card
    virtual Vfx OnMulliganDragSuccess() { return {}; }     // another card was chosen to be replaced
};

class MulliganInfoControl : public engine::Component {  // the layout "Prefab/UI/MulliganInfo"
public:
    using Vec3 = engine::Vec3;
    using Vec2 = engine::Vec2;
    static constexpr int SLOTS = 3;
    static constexpr float FADE_SEC = 0.5f, CARD_SCALE = 1.2f;
    void Fields(engine::Binder&) override;
    void SetUp(ShownBattle&, std::function<void()> onSubmit);
    void Update() override;  // updates the remaining time in online battles

    // ---- show and hide
    void Show();            // only shows who begins
    void ShowMulliganUI();  // shows everything that the player needs to choose
    void ShowTimerUI();
    Vfx OnMulliganSubmit();  // hides the buttons at once
    void HideMulliganTitle() { Fade(TitleBar, 0); }
    void HideMulliganCenterUI();
    void HideMulliganChangeUI() { Fade(_abandonBG, 0); }
    void HideTopPanels();
    void SetEnemyReady(int num);  // how many cards the opponent has replaced; below 0: the opponent is still choosing
    void SetExchangeMarkPlayer(int index, bool on) { _exchangeMark.at(std::size_t(index))->gameObject().SetActive(on); }

    void EnableSubmit(bool isOn) { SubmitBtn->SetIsEnabled(isOn); }
    engine::GameObject& SubmitObject() const { return SubmitBtn->gameObject(); }

    void LayOut();  // for the current size of the screen

    // ---- positions
    engine::GameObject& Zone(bool isAbandon) const { return *(isAbandon ? _abandonZone : _keepZone); }
    static Vec3 GetMulliganZoneCardPos(int index, bool isAbandon);
    // Whether a card that is dragged to this height will be replaced. isAtAbandonZone: it was already chosen to be
    // replaced.
    static bool IsTouchingAbandonZone(float y, float screenHeight, bool isAtAbandonZone);

    // The server's time limit starts when it prepares the battle, so a device that shows this screen late has less
    // time.
    static float SecondsLeft(float passageStartSecond);
    static int ShownSeconds(float seconds);
    void LetGo();                   // stops the choice; a card that the player holds is kept
    engine::Event<Vfx()> OnTimeUp;  // before the current choice is submitted

private:
    using Widget = engine::Ref<engine::Widget>;
    static void Fade(const Widget&, float alpha);
    void PlaceZone(engine::GameObject& zone, engine::Widget& ground, float bottom, float top) const;
    void SetEnemyClassInfo();
    void SetTimerLabel(float seconds);
    void HideButtons();

    Widget TitleBar, TurnImg, EnemyInfo, _keepBG, _abandonBG;
    engine::Ref<engine::Label> TitleLabel, TurnLabel, EnemyInfoLabel, TimerLabel, SubmitBtnLabel, _keepText,
        _abandonText;
    engine::Ref<engine::Sprite> EnemyInfoClassIcon_1, EnemyInfoClassIcon_2;
    engine::Ref<quivel::MyRotationParts> _enemyInfoMyRotationInfo;
    engine::Ref<engine::GameObject> TimerObj, _keepZone, _abandonZone;
    engine::Ref<engine::Button> SubmitBtn;
    std::array<engine::Ref<engine::Sprite>, SLOTS> _exchangeMark;
    ShownBattle* battle_ = nullptr;
    std::function<void()> submit_;
    double startSeconds_ = 0;
    float maxSecond = 0;
    bool isTimerOn = false;
};
}  // namespace battle

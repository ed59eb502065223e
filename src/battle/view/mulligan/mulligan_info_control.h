// The screen on which first cards are exchanged. It stands in the table's space, right before its camera: what is kept
// lies in the lower half, what goes back in the upper one. Bodies: mulligan_info_control.cpp.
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

// Whoever leads the player through the exchange. These bodies leave him alone.
struct MulliganGuide {
    virtual ~MulliganGuide() = default;
    virtual void OnStartMulligan(MulliganInfoControl&) {}  // he may choose now
    virtual bool IsCardDraggable(const BattleCardBase&) const { return true; }
    virtual void OnCrossAbandonZone(bool /*isInside*/) {}  // with the card that he holds
    virtual Vfx OnMulliganDragSuccess() { return {}; }     // one more is to go back
};

class MulliganInfoControl : public engine::Component {  // "Prefab/UI/MulliganInfo"
public:
    using Vec3 = engine::Vec3;
    using Vec2 = engine::Vec2;
    static constexpr int SLOTS = 3;
    static constexpr float FADE_SEC = 0.5f, CARD_SCALE = 1.2f;
    void Fields(engine::Binder&) override;
    void SetUp(ShownBattle&, std::function<void()> onSubmit);
    void Update() override;  // the time that is left, in a network battle

    // ---- what comes and goes
    void Show();            // empty: who begins is written, the rest is hidden
    void ShowMulliganUI();  // the player chooses now
    void ShowTimerUI();
    Vfx OnMulliganSubmit();  // the buttons go at once
    void HideMulliganTitle() { Fade(TitleBar, 0); }
    void HideMulliganCenterUI();
    void HideMulliganChangeUI() { Fade(_abandonBG, 0); }
    void HideTopPanels();
    void SetEnemyReady(int num);  // so many he has given back; below 0: he is still choosing
    void SetExchangeMarkPlayer(int index, bool on) { _exchangeMark.at(std::size_t(index))->gameObject().SetActive(on); }

    void EnableSubmit(bool isOn) { SubmitBtn->SetIsEnabled(isOn); }
    engine::GameObject& SubmitObject() const { return SubmitBtn->gameObject(); }

    void LayOut();  // for the screen's size of now

    // ---- where cards lie
    engine::GameObject& Zone(bool isAbandon) const { return *(isAbandon ? _abandonZone : _keepZone); }
    static Vec3 GetMulliganZoneCardPos(int index, bool isAbandon);
    // A card that was kept goes once it is dragged above this line, one that was to go comes back below it.
    static bool IsTouchingAbandonZone(float y, float screenHeight, bool isAtAbandonZone);

    // The server gives so long from the beginning of its preparations: late screens have less time.
    static float SecondsLeft(float passageStartSecond);
    static int ShownSeconds(float seconds);
    void LetGo();                   // nobody waits for him any more: what he holds stays in his hand
    engine::Event<Vfx()> OnTimeUp;  // before the choice goes as it is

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

#include "battle/view/mulligan/mulligan_info_control.h"

#include <algorithm>
#include <cmath>

#include "battle/rule_types.h"
#include "battle/time_limits.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/table/edge_of_screen.h"
#include "engine/tween/tween.h"
#include "framework/data/numbers.h"
#include "framework/toolbox.h"
#include "framework/util/system_text.h"
#include "game/decks/class_chara_prm.h"
#include "game/formats/my_rotation_parts.h"
#include "game/game_mgr.h"
#include "game/player/side_leader.h"
#include "net/realtime/real_time_network_agent.h"

namespace battle {
namespace tween = engine::tween;
static std::string ExchangeText(std::string_view key) { return std::string(quivel::SystemText::Current().Get(key)); }
static double DeviceSeconds() { return quivel::RealTimeHost::Current().Now(); }  // continues while the device sleeps

void MulliganInfoControl::Fields(engine::Binder& b) {
    b("TitleBar", TitleBar);
    b("TitleLabel", TitleLabel);
    b("TurnImg", TurnImg);
    b("TurnLabel", TurnLabel);
    b("EnemyInfo", EnemyInfo);
    b("EnemyInfoLabel", EnemyInfoLabel);
    b("EnemyInfoClassIcon_1", EnemyInfoClassIcon_1);
    b("EnemyInfoClassIcon_2", EnemyInfoClassIcon_2);
    b("EnemyInfoMyRotation", _enemyInfoMyRotationInfo);
    b("TimerObj", TimerObj);
    b("TimerLabel", TimerLabel);
    b("SubmitBtn", SubmitBtn);
    b("SubmitBtnLabel", SubmitBtnLabel);
    b("_keepZone", _keepZone);
    b("_keepBG", _keepBG);
    b("_keepText", _keepText);
    b("_abandonZone", _abandonZone);
    b("_abandonBG", _abandonBG);
    b("_abandonText", _abandonText);
    b("_exchangeMark", _exchangeMark);
}
void MulliganInfoControl::SetUp(ShownBattle& battle, std::function<void()> onSubmit) {
    battle_ = &battle;
    submit_ = std::move(onSubmit);
    SubmitBtn->onClick.Set([this] { battle_->MulliganSubmit(); });
    gameObject().SetActive(false);
}

// ---- positions
engine::Vec3 MulliganInfoControl::GetMulliganZoneCardPos(int index, bool isAbandon) {
    constexpr float CARD_POS_OFFSET_X = 400, CARD_POS_Y = 25, CARD_POS_Z = -10;
    return {CARD_POS_OFFSET_X * float(index - 1), isAbandon ? -CARD_POS_Y : CARD_POS_Y, CARD_POS_Z};
}
bool MulliganInfoControl::IsTouchingAbandonZone(float y, float screenHeight, bool isAtAbandonZone) {
    constexpr float way = 30;
    return isAtAbandonZone ? y >= screenHeight / 2 + way : y > screenHeight / 2 - way;
}
void MulliganInfoControl::PlaceZone(engine::GameObject& zone, engine::Widget& ground, float bottom, float top) const {
    constexpr int ZONE_WIDTH = 1240;
    zone.SetLocalPosition({0, (bottom + top) / 2, 0});
    ground.SetSize(ZONE_WIDTH, int(top - bottom));
}
void MulliganInfoControl::LayOut() {
    constexpr Vec3 ALL_UI_ROTATION{-10, 0, 0}, ALL_UI_POSITION{0, 0, -80}, SUBMIT_BUTTON_SCALE{1.4f, 1.4f, 1};
    constexpr float ZONE_VERTICAL_OFFSET_INNER = 50, ZONE_VERTICAL_OFFSET_OUTSIDE = 80, TITLEBAR_VERTICAL_OFFSET = 40,
                    TITLEBAR_HORIZONTAL_OFFSET_BASE = 180, BELOW_ENEMY_CARDS = 305, SUBMIT_HALF_HEIGHT = 50,
                    BELOW_CARDS = -161;
    auto& self = gameObject();
    self.SetLocalEuler(ALL_UI_ROTATION);
    self.SetLocalPosition(ALL_UI_POSITION);
    Vec2 const screen = engine::ScreenSize();
    Vec2 const low = ScreenToLocal(self, Vec2(0)), high = ScreenToLocal(self, screen),
               middle = ScreenToLocal(self, screen / 2.0f);
    PlaceZone(*_keepZone, *_keepBG, low.y + ZONE_VERTICAL_OFFSET_OUTSIDE, middle.y - ZONE_VERTICAL_OFFSET_INNER);
    PlaceZone(*_abandonZone, *_abandonBG, middle.y + ZONE_VERTICAL_OFFSET_INNER, high.y - ZONE_VERTICAL_OFFSET_OUTSIDE);
    float const inset = TITLEBAR_HORIZONTAL_OFFSET_BASE * screen.x / std::max(screen.y, 1.0f);
    TitleBar->SetSize(int(high.x - low.x - 2 * inset), int(2 * TITLEBAR_VERTICAL_OFFSET));
    TitleBar->gameObject().SetLocalPosition({middle, 0});
    float const plates = std::min(high.y - 150, BELOW_ENEMY_CARDS);
    TurnImg->gameObject().SetLocalPosition({low.x + 130, plates, 0});
    // In units of the interface, from the upper right corner, where the opponent's leader is.
    static constexpr Vec2 belowOpponent{102, 312};
    Vec2 const below = ScreenToLocal(self, screen - PixelsOfUnit() * belowOpponent);
    EnemyInfo->gameObject().SetLocalPosition({below, 0});
    // On narrow screens the plate covers the zone, so the zone's title is beside the plate.
    float const edge = float(_abandonBG->height) / 2, beside = low.x + 130 + 174;
    _abandonText->gameObject().SetLocalPosition({std::max(-566.0f, beside), edge - 33, 0});
    TimerObj->SetLocalPosition({below.x, below.y - 90, 0});
    auto& submit = SubmitBtn->gameObject();
    submit.SetLocalPosition({high.x - 156, low.y + 84, -1});
    submit.SetLocalScale(SUBMIT_BUTTON_SCALE);
    // The screen is tilted. On tall displays its lower edge is closer than its middle, so the button moves up.
    if (float const hidden = ScreenToLocal(submit, Vec2(0)).y + SUBMIT_HALF_HEIGHT; hidden > 0)
        submit.SetLocalPosition(submit.LocalPosition() + Vec3(0, hidden * SUBMIT_BUTTON_SCALE.y, 0));
    _keepText->gameObject().SetLocalPosition({0, BELOW_CARDS, 0});
    for (int i = 0; i < SLOTS; ++i) {
        Vec3 const card = GetMulliganZoneCardPos(i, true);
        _exchangeMark[std::size_t(i)]->gameObject().SetLocalPosition({card.x, card.y, card.z - 2});
    }
}

// ---- show and hide
void MulliganInfoControl::Fade(const Widget& widget, float alpha) {
    tween::AlphaTo(widget->gameObject(), {.to = alpha, .time = FADE_SEC, .ease = engine::Ease::Linear});
}
void MulliganInfoControl::Show() {
    LayOut();
    for (auto* hidden : {&TitleBar, &_keepBG, &_abandonBG, &TurnImg, &EnemyInfo}) (*hidden)->alpha = 0;
    for (int i = 0; i < SLOTS; ++i) SetExchangeMarkPlayer(i, false);
    TimerObj->SetActive(false);
    SubmitBtn->gameObject().SetActive(false);
    TurnLabel->text = ExchangeText(battle_->GetBattle().IsFirst ? "Battle_0430" : "Battle_0431");
    SubmitBtnLabel->text = ExchangeText("Battle_0102");
    auto const& battle = battle_->GetBattle();
    bool const isOthers = battle.IsWatchBattle && !battle.IsReplayBattle;  // spectators must not read "you"
    for (auto* plate : {&TurnImg, &EnemyInfo}) (*plate)->gameObject().SetActive(!isOthers);
    TitleLabel->text = ExchangeText(isOthers               ? battle.IsFirst ? "Battle_0514" : "Battle_0515"
                                    : battle.IsWatchBattle ? "Battle_0467"
                                                           : "Battle_0101");
    for (auto* text : _keepText->gameObject().GetComponentsInChildren<engine::Label>(true))  // one below each card
        text->text = ExchangeText("Battle_Mulligan_Keep");
    _abandonText->text = ExchangeText("Battle_Mulligan_Return");
    isTimerOn = false;
    SetEnemyClassInfo();
    gameObject().SetActive(true);
}
void MulliganInfoControl::SetEnemyClassInfo() {
    using quivel::ClassCharaPrm;
    auto const leader = battle_->Leader(false);
    int const classId = leader.ClassId();
    bool const hasTwo = leader.HasSecondClass();
    EnemyInfoClassIcon_1->spriteName = ClassCharaPrm::GetIconSpriteName(classId);
    EnemyInfoClassIcon_2->gameObject().SetActive(hasTwo);
    if (hasTwo) EnemyInfoClassIcon_2->spriteName = ClassCharaPrm::GetIconSpriteName(battle_->SetUp().Enemy.SubClassId);
    auto const rotation = hasTwo ? nullptr : leader.MyRotation();
    _enemyInfoMyRotationInfo->SetMyRotationInfo(rotation.get());
    constexpr int usualHeight = 76, withRotation = 100;
    EnemyInfo->SetSize(EnemyInfo->width, rotation ? withRotation : usualHeight);
    auto const put = [&](engine::Component& part, float rise) {  // the opponent's state is below the rotation
        auto at = part.gameObject().LocalPosition();
        at.y = 3 + (rotation ? rise : 0);
        part.gameObject().SetLocalPosition(at);
    };
    put(*EnemyInfoLabel, -18);
    if (auto* plate = dynamic_cast<engine::Sprite*>(EnemyInfo.Get()))
        plate->spriteName = "battle_marigan_panel_class_" + quivel::TwoDigits(classId);
}
void MulliganInfoControl::ShowMulliganUI() {
    if (battle_->GetBattle().IsNetworkBattle && !battle_->GetBattle().IsWatchBattle) {
        isTimerOn = true;
        startSeconds_ = DeviceSeconds();
        float gone = std::exchange(battle_->Contents.SecondsGone, 0.f);
        // The other player only waits until the common deadline, so a slow device has less time.
        auto const* agent = quivel::ToolboxGame::RealTimeNetworkAgent.Get();
        if (agent && !battle_->SetUp().Mode.IsAINetwork) gone = std::max(gone, float(agent->GetPreparedStartTimer()));
        maxSecond = SecondsLeft(gone);
    }
    SubmitBtn->gameObject().SetActive(!battle_->GetBattle().IsWatchBattle);
    for (auto* shown : {&TitleBar, &_keepBG, &_abandonBG, &TurnImg, &EnemyInfo}) Fade(*shown, 1);
    SetEnemyReady(-1);
    SetTimerLabel(maxSecond);
    battle_->GuideOfMulligan().OnStartMulligan(*this);
}
void MulliganInfoControl::ShowTimerUI() { TimerObj->SetActive(isTimerOn); }
void MulliganInfoControl::HideButtons() {
    isTimerOn = false;
    TimerObj->SetActive(false);
    SubmitBtn->gameObject().SetActive(false);
    if (battle_->GetBattle().IsNetworkBattle && !battle_->GetBattle().IsWatchBattle)
        TitleLabel->text = ExchangeText("Battle_0104");
}
Vfx MulliganInfoControl::OnMulliganSubmit() {
    HideButtons();
    for (int i = 0; i < SLOTS; ++i) SetExchangeMarkPlayer(i, false);
    return BattleManagerBase::IsRecovering() ? Vfx() : PlaySeVfx(quivel::SeType::MULLIGAN_DECIDE);
}
void MulliganInfoControl::HideMulliganCenterUI() {
    Fade(_keepBG, 0);
    Fade(_abandonBG, 0);
}
void MulliganInfoControl::HideTopPanels() {
    constexpr float HIDE_TOP_PANEL_DURATION = 0.3f, way = 500;
    for (auto [plate, by] : {std::pair(&TurnImg, -way), std::pair(&EnemyInfo, way)})
        tween::MoveTo((*plate)->gameObject(), {.vector = (*plate)->gameObject().LocalPosition() + Vec3(by, 0, 0),
                                               .time = HIDE_TOP_PANEL_DURATION,
                                               .ease = engine::Ease::InOutQuad,
                                               .isLocal = true});
}
void MulliganInfoControl::SetEnemyReady(int num) {
    EnemyInfoLabel->text = num < 0    ? ExchangeText("Battle_0105")
                           : num == 0 ? ExchangeText("Battle_0106")
                                      : quivel::SystemText::Current().Get("Battle_0107", {num});
}

// ---- the time limit of online battles
float MulliganInfoControl::SecondsLeft(float passageStartSecond) {
    constexpr float most = MULLIGAN_TIME_LIMIT, forLoading = 25;  // these first seconds don't count
    return std::max(most - std::max(passageStartSecond - forLoading, 0.0f), 0.0f);
}
int MulliganInfoControl::ShownSeconds(float seconds) { return std::max(0, int(std::ceil(seconds))); }
void MulliganInfoControl::SetTimerLabel(float seconds) {
    int const n = ShownSeconds(seconds);
    TimerLabel->color = n <= 10   ? engine::Color{0.85490197f, 0.2901961f, 0.2509804f}
                        : n <= 30 ? engine::Color{1, 0.8039216f, 0.27058825f}
                                  : engine::Color{1, 0.99215686f, 0.92156863f};
    TimerLabel->text = std::to_string(n);
}
void MulliganInfoControl::Update() {
    if (!isTimerOn) return;
    float const remaining = maxSecond - float(DeviceSeconds() - startSeconds_);
    SetTimerLabel(remaining);
    if (remaining > 0) return;
    isTimerOn = false;
    LetGo();
    submit_();
}
void MulliganInfoControl::LetGo() {
    Sequence all;
    for (auto& vfx : OnTimeUp()) all.Add(std::move(vfx));
    battle_->VfxMgr->RegisterSequentialVfx(std::move(all));
}
}  // namespace battle

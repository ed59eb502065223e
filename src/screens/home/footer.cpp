/*
 * Draws the seven buttons of the footer and decides what a press does. One index, from 0 to 6,
 * connects everything: the row in footerRows, the button, its label, its badge and the tab of
 * home. A press goes through Push(), which either changes the tab within home or asks the current
 * screen for permission and then changes the scene in GoHome(). Enabled buttons and badges both
 * depend on MyPageMenu::IsTab(), and badges also stay hidden while a new player is being guided.
 */
#include "screens/home/footer.h"

#include "game/player/player_state.h"
#include "game/ui/label_define.h"
#include "game/widgets/parameter_overwriters.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/arena/arena_data.h"
#include "net/requests/home/my_page_tasks.h"
#include "net/requests/shop/shop_notification.h"
#include "net/rooms/room_connect_controller.h"
#include "screens/home/first_guide.h"
#include "screens/home/my_page_menu.h"
#include "screens/other/first_tips.h"
#include "screens/shared/texts.h"

namespace quivel {

// The normal and the lit sprite, the text, and whether the tab has something new.
struct FooterRow {
    const char *off, *on, *text;
    // Null for a tab that never has a badge, so it must be checked before the call.
    bool (*isNew)(const MyPageMyPageNotificationDetail&) = nullptr;
};
// The order of the rows is the order of the tabs. Moving a row would give a button the text and
// badge of another tab.
static constexpr FooterRow footerRows[] = {
    {"btn_main_home_off", "btn_main_home_on", "MyPage_0001"},
    {"btn_main_story_off", "btn_main_story_on", "MyPage_0002",
     [](auto& news) {
         bool const isNew = news.IsPracticePuzzleBadgeEnable || news.QuestOpenInfo.IsDisplayBadge || news.IsStoryBadge;
         return isNew && !FirstTips::IsUnseen(FirstTips::SoroPlay);  // the first visit explains the tab
     }},
    {"btn_main_battle_off", "btn_main_battle_on", "MyPage_0003",
     [](auto& news) {
         // Invitations don't count while a room connection is active.
         bool const isInvited =
             Data::Load->data->receiveInviteCount > 0 && !RoomMatch::RoomConnectController::IsActive();
         return isInvited || news.CampaignBattleWin.IsSpecialReady();
     }},
    {"btn_main_arena_off", "btn_main_arena_on", "MyPage_0004",
     [](auto& news) {
         auto const& arena = *Data::ArenaData;
         return news.IsInviteGathering || !news.GatheringMatching.empty() || arena.ColosseumData.IsFreeEntry ||
                arena.CompetitionData.IsCompetitionBadge();
     }},
    {"btn_main_card_off", "btn_main_card_on", "MyPage_0005"},
    {"btn_main_shop_off", "btn_main_shop_on", "MyPage_0006",
     [](auto&) { return Data::ShopNotification->NeedsFooterBadgeIcon(); }},
    {"btn_main_other_off", "btn_main_other_on", "MyPage_0007",
     [](auto& news) { return news.ReceiveFriendApplyCount > 0; }}};

void Footer::Awake() {
    UpdateCurrentIndex(0);
    for (std::size_t i = 0; i < Count; ++i) {
        underButtonLabels[i]->text = Text(footerRows[i].text);
        // The button keeps its own index, which later becomes the tab to open.
        underButtons[i]->onClick.Set([this, i] { Push(int(i)); });
        underButtons[i]->disabledColor = LabelDefine::TEXT_COLOR_BUTTON_DISABLE;
    }
    SetAllButtonEnableColorChange(true);
    UpdateBadges();
}
void Footer::UpdateBadges() {
    auto const* const home = MyPageMenu::GetInstance();
    // While the guide leads the player, all badges are off, so that nothing competes with the
    // hand.
    bool const isLed = PlayerState::Current().IsInTutorial() || (home && home->IsFirstGuideShown());
    for (std::size_t i = 0; i < Count; ++i)
        badges_[i]->SetActive(!isLed && MyPageMenu::IsTab(int(i)) && footerRows[i].isNew &&
                              footerRows[i].isNew(*Data::MyPageNotifications));
}

void Footer::Push(int index) {
    auto& ui = UIBase::Ui();
    if (!ui.IsTouchable() || ui.IsActiveFirstTips()) return;
    // FirstGuide::Get() returns null only without home, and home has just been checked, so the
    // result can be used directly.
    if (auto* const home = MyPageMenu::GetInstance(); home && !home->IsFirstGuideShown())
        FirstGuide::Get()->ResetFirstGuide();  // it has pointed at the story, but the player may go anywhere
    // Here home can change its tab itself, without a change of scene. The sound also plays if the
    // tab stays the same.
    if (ui.IsShowMyPageSubOther()) {
        ui.PlaySe(SeType::SYS_SWITCH_MENU);
        if (auto* const home = MyPageMenu::GetInstance(); home && CanPushCurrentButton(index))
            home->ChangeMenu(index, false);
        return;
    }
    auto* const screen = ui.GetUiBaseOfCurrentScene();
    auto leave = [self = engine::Ref(*this), index] {
        if (self) self->GoHome(index);
    };
    // A screen that returns false keeps the player for now. It has received the same callback and
    // can run it later, for example after a question. The callback checks its reference because
    // the footer may be gone by then.
    if (!screen || screen->IsGetOutOfScene(leave)) leave();
}
void Footer::GoHome(int index) {
    auto& ui = UIBase::Ui();
    ui.PlaySe(SeType::SYS_SWITCH_MENU);
    ui.ChangeViewScene(ViewScene::MyPage, MyPageMenu::CreateMyPageChangeParam(index, false));
    UpdateCurrentIndex(index);
}
// Another tab can be chosen at once. Pressing the current one, such as 4 while _currentIndex is 4,
// only counts in home's own scene and if home allows it.
bool Footer::CanPushCurrentButton(int selectedMenuIndex) const {
    auto* const home = MyPageMenu::GetInstance();
    return selectedMenuIndex != _currentIndex ||
           (UIBase::Ui().IsCurrentScene(ViewScene::MyPage) && home && home->IsEnableFooterCurrentMenu());
}

// Lights one button and resets the others. An index outside 0 to 6 would light none.
void Footer::UpdateCurrentIndex(int pushMenuIdx) {
    _currentIndex = pushMenuIdx;
    for (std::size_t i = 0; i < Count; ++i)
        underButtons[i]->SetNormalSprite(int(i) == pushMenuIdx ? footerRows[i].on : footerRows[i].off);
}
void Footer::ShowFooterMenu(bool isShow) {
    m_footerMenuObj->SetActive(isShow);
    // At home, the button for battles rises above the footer. Other screens need that room.
    constexpr float low = 0.74f;
    battlePlace_->SetLocalScale(engine::Vec3(UIBase::Ui().IsCurrentScene(ViewScene::MyPage) ? 1 : low));
    // Must follow SetActive() above, because it reads whether the footer is active.
    EnableMyPageCamera();
}
// The footer's camera also renders home.
void Footer::EnableMyPageCamera() const {
    auto& ui = UIBase::Ui();
    // The camera has to stay on without the footer as long as that part of home is shown.
    ui.MyPageUICameraObj->SetActive(m_footerMenuObj->ActiveSelf() || ui.IsShowMyPageSubOther());
}

// btnIndex must be from 0 to 6, because it is used directly as an array index.
void Footer::SetButtonEnableColorChange(int btnIndex, bool btnIsEnable) {
    auto const i = std::size_t(btnIndex);
    // A missing tab can't be enabled, so SetAllButtonEnableColorChange(true) leaves it grey.
    btnIsEnable = btnIsEnable && MyPageMenu::IsTab(btnIndex);
    underButtons[i]->SetIsEnabled(btnIsEnable);
    auto const color = btnIsEnable ? LabelDefine::TEXT_COLOR_BUTTON_ENABLE : LabelDefine::TEXT_COLOR_BUTTON_DISABLE;
    underButtonLabels[i]->color = color;
    // There are three outlines: one for enabled buttons, one for the disabled button of the
    // current tab, and one for the other disabled buttons.
    underButtonLabels[i]->effectColor = btnIsEnable                 ? LabelDefine::OUTLINE_COLOR_FOOTER_DEFAULT
                                        : btnIndex == _currentIndex ? LabelDefine::OUTLINE_COLOR_FOOTER_DISABLE_PUSH
                                                                    : LabelDefine::OUTLINE_COLOR_FOOTER_DISABLE_DEFAULT;
}
void Footer::SetAllButtonEnableColorChange(bool isEnable) {
    for (int i = 0; i < int(Count); ++i) SetButtonEnableColorChange(i, isEnable);
}

// The labels' own colours aren't changed. The overwriters lie on top of them, so
// CancelOverwriteLabelColors() only needs to switch these off.
void Footer::OverwriteLabelColors(ColorCode::eColorCodeId gradientTop, ColorCode::eColorCodeId gradientBottom,
                                  ColorCode::eColorCodeId outline) {
    for (auto const& label : underButtonLabels) {
        auto& gradient = label->gameObject().NeedComponent<UILabelGradientOverwriter>();
        gradient.SetGradientTopColorId(gradientTop);
        gradient.SetGradientBottomColorId(gradientBottom);
        gradient.SetEnabled(true);
        auto& effect = label->gameObject().NeedComponent<UILabelEffectOverwriter>();
        // Style and distance are copied from the label, so that only the colour of the outline
        // changes.
        effect.SetEffectStyle(label->effect);
        effect.SetEffectDistance(label->effectDistance);
        effect.SetEffectColorId(outline);
        effect.SetEnabled(true);
    }
}
void Footer::CancelOverwriteLabelColors() {
    for (auto const& label : underButtonLabels) {
        // A label that was never overwritten may have no such component, and cancelling shouldn't
        // add one.
        if (auto* const gradient = label->gameObject().GetComponent<UILabelGradientOverwriter>())
            gradient->SetEnabled(false);
        if (auto* const effect = label->gameObject().GetComponent<UILabelEffectOverwriter>()) effect->SetEnabled(false);
    }
}

void Footer::Fields(engine::Binder& b) {
    // The elements of these three arrays must be in the order of footerRows, because they share
    // its index.
    b("footer", underButtons), b("footerLabel", underButtonLabels), b("footerBadge", badges_);
    b("footerMenu", m_footerMenuObj), b("battlePlace", battlePlace_);
}
}  // namespace quivel

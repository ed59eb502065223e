#include "screens/home/home_tab.h"

#include "game/game_mgr.h"
#include "game/prefab_mgr.h"
#include "masterdata/network_define.h"
#include "net/ask_server.h"
#include "net/requests/home/home_tasks.h"
#include "net/requests/home/my_page_tasks.h"
#include "screens/home/center/my_page_home_static.h"
#include "screens/home/my_page_menu.h"
#include "screens/other/web_pages.h"
#include "screens/shared/texts.h"

namespace quivel {
static constexpr int MaxCount = 99;

struct HomeEntry {
    const char* caption;
    ViewScene screen;
    int maintenance;
};
static constexpr HomeEntry homeEntries[] = {{"Home_Gifts", ViewScene::Mail, NetworkDefine::GIFT_MAINTENANCE},
                                        {"Home_Missions", ViewScene::Mission, NetworkDefine::MISSION_MAINTENANCE},
                                        {"Home_Guild", ViewScene::Guild, NetworkDefine::GUILD_MAINTENANCE},
                                        {"Home_Pass", ViewScene::BattlePass, NetworkDefine::BATTLE_PASS}};

void MyPageItemHome::Initialize(MyPageMenu& parent) {
    MyPageItem::Initialize(parent);
    for (std::size_t i = 0; i < Count; ++i) {
        captions_[i]->text = Text(homeEntries[i].caption);
        buttons_[i]->onClick.Set([this, i] { Push(Entry(i)); });
        badges_[i]->SetActive(false);
    }
}
void MyPageItemHome::Push(Entry entry) {
    UIBase::Ui().PlaySe(SeType::SYS_BTN_DECIDE);
    auto const open = [entry] { UIBase::Ui().ChangeViewScene(homeEntries[entry].screen); };
    if (entry == Gift) AskServer(MailTopTask(PlayerState::Current().IsInTutorial()), open, {});
    else open();
}

void MyPageItemHome::Show(bool) {
    MyPageItem::Show(false);
    _contentsRoot->SetActive(true);
    ShowBanner();
    if (auto* const cards = Parent()->HomeStatic()) cards->Show();
    UpdateMaintenance();
}
// It stays active: news may wait for its return.
void MyPageItemHome::Hide() {
    _contentsRoot->SetActive(false);
    if (auto* const cards = Parent()->HomeStatic()) cards->Hide();
}
void MyPageItemHome::OnMyPageFadeOpen() { UpdateMaintenance(); }
void MyPageItemHome::ShowBanner() { banners->SetActive(true); }
void MyPageItemHome::HideBanner() { banners->SetActive(false); }

// What is closed just now, or leads to a screen that isn't there.
void MyPageItemHome::UpdateMaintenance() {
    for (std::size_t i = 0; i < Count; ++i) {
        auto const& [caption, screen, maintenance] = homeEntries[i];
        bool const isOpen = IsTemplate("UI/" + std::string(ViewSceneName(screen))) && !Data::IsMaintenance(maintenance) &&
                            (i != BattlePass || Data::IsBattlePassPeriod);
        UIManager::SetObjectToGrey(buttons_[i]->gameObject(), !isOpen);
    }
}

// ---- what is new

void MyPageItemHome::ShowNumber(Entry entry, int count) {
    badges_[entry]->SetActive(count > 0);
    numbers_[entry]->text = count > MaxCount ? std::to_string(MaxCount) + "+" : std::to_string(count);
}
void MyPageItemHome::SetUnreadGiftCount(int count) { ShowNumber(Gift, _giftCount = count); }
void MyPageItemHome::OnReadGift() { SetUnreadGiftCount(_giftCount - 1); }
void MyPageItemHome::UpdateMissionNumber() { ShowNumber(Mission, Data::MyPage->unreceived_mission_reward_count); }

void MyPageItemHome::OnMyPageInfoReceive() {
    SetUnreadGiftCount(Data::MyPage->unread_mail_count);
    UpdateMissionNumber();
    badges_[Guild]->SetActive(Data::MyPageNotifications->GuildNotification.IsNew());
    numbers_[Guild]->text = "!";
    UpdateMaintenance();
    StartRoutine(CheckNotify(this));
}
// News that he has not seen since the program began open by themselves, once nothing else is in the way.
engine::Routine MyPageItemHome::CheckNotify(engine::Ref<MyPageItemHome> self) {
    auto const last = Data::MyPage->last_announce_time;
    if (PlayerState::Current().IsInTutorial() || last <= GameMgr::GetIns()->AnnounceTime) co_return;
    co_await engine::Until([] { return !UIBase::Ui().IsLocked() && !UIBase::Ui().isFading() && !UIBase::Ui().isOpenDialog(); });
    if (!self->_contentsRoot->ActiveInHierarchy()) co_return;
    GameMgr::GetIns()->AnnounceTime = last;
    WebViewHelper::OpenWebView(WebViewHelper::WebViewType::INFO);
}

void MyPageItemHome::Fields(engine::Binder& b) {
    b("contentsRoot", _contentsRoot), b("banners", banners);
    b("entry", buttons_), b("entryCaption", captions_), b("entryBadge", badges_), b("entryNumber", numbers_);
}
}  // namespace quivel

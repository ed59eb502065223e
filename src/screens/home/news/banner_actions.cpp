#include "screens/home/news/banner_actions.h"

#include "engine/device/device.h"
#include "framework/data/numbers.h"
#include "game/dialog/dialog_actions.h"
#include "game/dialog/dialog_base.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/requests/arena/colosseum_tasks.h"
#include "net/requests/data.h"
#include "screens/account/data_translate.h"
#include "screens/battle_pass/dialogs.h"
#include "screens/decks/introduced/deck_introduction.h"
#include "screens/home/my_page_menu.h"
#include "screens/other/other_menu.h"
#include "screens/other/web_pages.h"
#include "screens/shared/home_places.h"
#include "screens/shared/scene_transition.h"
#include "screens/shared/texts.h"
#include "screens/shop/crystals/open_crystal_shop.h"

namespace quivel {
namespace {
bool IsScreen(ViewScene scene) { return IsTemplate("UI/" + std::string(ViewSceneName(scene))); }
template <ViewScene scene>
void Open(const std::string&) {
    if (IsScreen(scene)) UiHost::Get().ChangeViewScene(scene);
}
template <int tab>
void OpenTab(const std::string&) {
    if (!MyPageMenu::IsTab(tab)) return;
    if (auto* const home = MyPageMenu::GetInstance(); home && home->IsVisible())
        home->ChangeMenu(tab, false);
    else  // the banner was shown elsewhere, for example after a battle
        UiHost::Get().ChangeViewScene(ViewScene::MyPage, MyPageMenu::CreateMyPageChangeParam(tab, true));
}
// If the player has already entered, this opens the run.
void OpenColosseum(const std::string&) {
    auto const go = [] {
        auto const& now = Data::ArenaData->ColosseumData;
        bool const isEntered = now.isJoin && (now.IsTwoPickRule() || now.IsDeckEntry);
        if (isEntered && IsScreen(ViewScene::Colosseum))
            UiHost::Get().ChangeViewScene(ViewScene::Colosseum);
        else
            UiHost::Get().ChangeViewScene(ViewScene::MyPage, HomePlaces::Colosseum());
    };
    AskServer(ColosseumEntryInfoTask(), go, {});
}
void AskBeforeBrowser(const std::string& url) {
    UiHost::Get().OpenDialog({.text = Text("Common_0208"),
                              .layout = DialogButtonLayout::BlueBtn_GrayBtn,
                              .button1 = Text("Dia_Web_001_Button"),
                              .button2 = Text("Common_0005"),
                              .onPushButton1 = [url] { engine::Device::Get().OpenAddress(url); }});
}

template <Format format>
void IntroduceDecks(const std::string& series) {
    if (auto const id = ParseInt(series)) DeckIntroduction::Create(*id, format);
}

constexpr BannerAction Actions[] = {
    {"announce", [](const std::string& id) { WebViewHelper::OpenAnnounceWebView(id); }},
    {"crystal", [](const std::string& id) { OpenCrystalShop({.isPlaySe = false, .scrollToProductId = id}); }},
    {"special_crystal", [](const std::string& id) { OpenCrystalShop({.isPlaySe = false, .offerStatus = id}); }},
    {"colosseum", OpenColosseum},
    {"beginner_mission", Open<ViewScene::BeginnerMission>},
    {"webview", [](const std::string& id) { WebViewHelper::OpenWebviewWithPageId(id, false); }},
    {"webview_limited", [](const std::string& path) { WebViewHelper::OpenWebViewDirectly(path, true); }},
    {"battle_pass_buy", [](const std::string&) { BattlePassPurchaseDialog::Create({}); }},
    {"browser", AskBeforeBrowser, true},
    {"mypage_battle", OpenTab<MyPageMenu::BATTLE_INDEX>},
    {"mypage_deck",
     [](const std::string&) { UiHost::Get().ChangeViewScene(ViewScene::MyPage, HomePlaces::DeckMenu()); }},
    {"bingo", Open<ViewScene::Bingo>},
    {"deck_intro_rotation", IntroduceDecks<Format::Rotation>},
    {"deck_intro_unlimited", IntroduceDecks<Format::Unlimited>},
    {"data_link", [](const std::string&) { LinkData(); }, true},
    {"account_link", [](const std::string&) { LinkAccount(); }, true},
    {"dialog_text",
     [](const std::string& about) {
         if (about == "velkan")
             UiHost::Get().OpenDialog({.size = DialogSize::XL,
                                       .title = Text("Account_0111"),
                                       .text = Text("Account_0112"),
                                       .onPushButton1 = VqDataTranslateManager::Open});
     }},
};
}  // namespace

bool SceneChangeBySetting(std::string_view click, const std::string& status) {
    auto const sound = [] { UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE); };
    for (auto const& action : Actions)
        if (action.word == click) {
            if (!action.isSilent) sound();
            action.go(status);
            return true;
        }
    auto const* const link = SceneTransition::Find(click);
    if (!link) return false;
    sound();
    link->ChangeScene(ParseInt(status));
    return true;
}
}  // namespace quivel

/*
 * Runs a tab of two or three visible cards, each of which stands for a menu. The four slots in
 * menus_ and in rows share one index, so the order of rows, of the bindings in Fields and of the
 * numbers passed to Open must agree. Initialize makes the menus, and Show hides them and lays out
 * the cards on offer. A click or a jump from another screen ends in Open, which shows the menu
 * directly or hands that step to the menu's own refresh.
 */
#include "screens/home/tabs/arena_tab.h"

#include "engine/core/templates.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"
#include "screens/other/first_tips.h"
#include "screens/shared/home_places.h"
#include "screens/shared/texts.h"

namespace quivel {
// The first index is the number of visible cards, the second a card's place from left to right.
// There is no row for four cards, which works because the colosseum and the competition are not
// offered together.
static constexpr engine::Vec3 places[4][3] = {
    {}, {{0, 20, 0}}, {{-203, 0, 0}, {203, 0, 0}}, {{-367, 0, 0}, {0, 20, 0}, {367, 0, 0}}};

// The menu of the first one is part of the tab's layout.
static constexpr struct {
    const char *title, *path;
    int tips;
} rows[] = {{"Arena_NewMode", nullptr, FirstTips::Challenge},
            {"Colosseum_0001", "UI/MyPage/Colosseum", FirstTips::Colosseum},
            {"Competition_0006", "UI/MyPage/Competition", FirstTips::CompetitionVer2},
            {"Gathering_0001", ConventionMenu::Layout.data(), FirstTips::Convention}};

// If a Grand Prix has new rules, its tips are shown again to everybody.
static void ShowTips(int tips) {
    using Prefs = PlayerPrefsWrapper;
    auto& ui = *UIManager::GetInstance();
    auto const& colosseum = Data::ArenaData->ColosseumData;
    bool const isColosseum = tips == FirstTips::Colosseum;
    // The id of the event whose tips were last shown is stored. If 11 is stored and event 12 needs
    // tips, they start without asking CheckFirstTips, and 12 is saved. At the next call, 12 < 12
    // is false, so the usual check decides.
    if (isColosseum && colosseum.NeedsFirstTips &&
        Prefs::GetValue(Prefs::FIRST_TIPS_COLOSSEUM_ID) < colosseum.ColosseumId)
        ui.StartFirstTips({tips});
    else if (!ui.CheckFirstTips(tips))
        return;
    if (isColosseum) Prefs::SetValue(Prefs::FIRST_TIPS_COLOSSEUM_ID, colosseum.ColosseumId);
}

ChangeViewSceneParam HomePlaces::Arena() {
    return {.MyPageMenuIndex = MyPageMenu::ARENA_INDEX, .IsCutCardMotion = true};
}
ChangeViewSceneParam HomePlaces::Challenge() {
    return IntoMenu(MyPageMenu::ARENA_INDEX, &MyPageItemArena::GoToChallengeMenu);
}
ChangeViewSceneParam HomePlaces::Colosseum() {
    return IntoMenu(MyPageMenu::ARENA_INDEX, &MyPageItemArena::GoToColosseum);
}
ChangeViewSceneParam HomePlaces::Competition() {
    return IntoMenu(MyPageMenu::ARENA_INDEX, &MyPageItemArena::GoToCompetition);
}
ChangeViewSceneParam MyPageItemArena::ToGatherings() {
    return IntoMenu(MyPageMenu::ARENA_INDEX, &MyPageItemArena::GoToGatheringActionMenu);
}
ChangeViewSceneParam HomePlaces::OfficialEvent(Convention event) {
    return IntoMenu(MyPageMenu::ARENA_INDEX, &MyPageItemArena::GoToConvention, std::move(event));
}

void MyPageItemArena::Initialize(MyPageMenu& parent) {
    MyPagePanelItem::Initialize(parent);
    // Has to come before the loop, which saves the position of each root that is set.
    menus_[0].root = challengeMenu_;
    for (int i = 0; i < MenuCount; ++i) {
        auto& [panel, root] = menus_[std::size_t(i)];
        auto const& row = rows[i];
        if (row.path && IsTemplate(row.path)) {
            root = engine::MakeTemplate(row.path, &gameObject());
            root->SetLayer(gameObject().layer, true);
            root->SetLocalPosition(challengeMenu_->LocalPosition());
        }
        if (root) SaveDefaultPosition(*root);
        panel->SetTitle(Text(row.title));
        panel->Button().onClick.Set([this, i] { OnClick(i); });
    }
}
void MyPageItemArena::Show(bool skipCardAnimation) {
    MyPagePanelItem::Show(skipCardAnimation);
    for (auto const& menu : menus_)
        if (menu.root) menu.root->SetActive(false);
    // Open hides this when a menu appears, so it has to come back here.
    treasure_->SetActive(true);
    SetCardPanelAnimation();
    StartCardPanelAppearAnimation(skipCardAnimation);
}
void MyPageItemArena::OnMyPageInfoReceive() {
    MyPagePanelItem::OnMyPageInfoReceive();
    for (auto* const entry : gameObject().GetComponentsInChildren<ArenaEntryBase>()) entry->UpdateMenu();
    if (Data::ArenaData->ColosseumData.IsSpecialMode) LoadPictures();  // its card has another picture
}

// A competition replaces the colosseum.
bool MyPageItemArena::IsOffered(int menu) const {
    auto const& arena = *Data::ArenaData;
    bool const isCompetition = arena.CompetitionData.IsCompetitionPeriod;
    // Index 1 is the colosseum and 2 the competition, while 0 and 3 are offered at all times.
    // During a competition, 1 gives false even if the colosseum's own period is on.
    return menu == 1 ? !isCompetition && arena.ColosseumData.IsColosseumPeriod : menu != 2 || isCompetition;
}
// A card can be on offer without its menu. It is then shown in grey, and Open returns at once.
bool MyPageItemArena::IsThere(int menu) const { return bool(menus_[std::size_t(menu)].root); }
void MyPageItemArena::SetCardPanelAnimation() {
    RestoreCardPanelPosition();
    std::vector<engine::Ref<MyPageCardPanel>> shown;
    for (int i = 0; i < MenuCount; ++i) {
        auto const& panel = menus_[std::size_t(i)].panel;
        panel->gameObject().SetActive(IsOffered(i));
        if (!IsOffered(i)) continue;
        shown.push_back(panel);
        if (!IsThere(i)) UIManager::SetObjectToGrey(panel->gameObject(), true);
    }
    // The number of visible cards decides the layout, so this waits until the loop has collected
    // them. If only the first and the last are offered, they stand at x = -203 and x = 203.
    for (std::size_t i = 0; i < shown.size(); ++i) shown[i]->gameObject().SetLocalPosition(places[shown.size()][i]);
    ShowCardPanels(shown);
}

void MyPageItemArena::OnClick(int menu) {
    if (IsCardMoving() || IsEnableFooterCurrentMenu) return;  // IsEnableFooterCurrentMenu: a menu is open
    // An admin watcher doesn't get the menu. The click is handled elsewhere, without the card's
    // spin.
    if (menu == Conventions && Data::Convention->IsAdminWatcher) {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        return ConventionMenu::OnClickConventionCardPanelForAdmin();
    }
    CardAnimation().OnClicked(menus_[std::size_t(menu)].panel->Index, true);
    Open(menu);
}
void MyPageItemArena::Open(int menu) {
    auto const& [panel, root] = menus_[std::size_t(menu)];
    // The GoTo methods come here without passing OnClick, so these checks can't be left to the
    // click.
    if (!IsThere(menu) || !IsOffered(menu)) return;
    auto const show = [self = engine::Ref(*this), menu] {
        // Refresh gets this function as a callback, and the player may have left the tab by the
        // time it runs.
        if (!self || !self->gameObject().ActiveInHierarchy()) return;
        auto const& opened = self->menus_[std::size_t(menu)];
        self->ShowMenu(*opened.panel, *opened.root, rows[menu].title);
        self->treasure_->SetActive(false);  // the menu's title is in its place
        if (auto* const events = opened.root->GetComponent<ConventionMenu>())
            events->ShowConventionSelectMenu(*self->Parent());
        ShowTips(rows[menu].tips);
    };
    if (auto* const entry = root->GetComponent<ArenaEntryBase>())
        entry->Refresh(show);
    else
        show();
}

void MyPageItemArena::GoToConvention(Convention event) {
    Open(Conventions);
    // Open can return without showing the menu, for example if its template is missing, so the
    // event is only passed on if the menu is active.
    if (auto const& root = menus_[Conventions].root; root && root->ActiveSelf())
        root->GetComponent<ConventionMenu>()->GoToConvention(*Parent(), std::move(event));
}

void MyPageItemArena::GoToGatheringActionMenu() {
    Open(Conventions);
    if (auto const& root = menus_[Conventions].root; root && root->ActiveSelf())
        root->GetComponent<ConventionMenu>()->GoToGatherings(*Parent());
}

void MyPageItemArena::ShowGatheringBadge() {
    auto const& [panel, root] = menus_[Conventions];
    // The panel and the menu can each be missing, so they are checked separately.
    if (panel) panel->CheckMaintenanceType();
    if (auto* const menu = root ? root->GetComponent<ConventionMenu>() : nullptr) menu->ShowGatheringBadge();
}

void MyPageItemArena::Fields(engine::Binder& b) {
    MyPagePanelItem::Fields(b);
    b("challenge", menus_[0].panel), b("colosseum", menus_[1].panel), b("competition", menus_[2].panel);
    b("gatherings", menus_[3].panel), b("challengeMenu", challengeMenu_), b("treasure", treasure_);
}
}  // namespace quivel

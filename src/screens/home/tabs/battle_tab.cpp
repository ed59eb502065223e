/*
 * Drives a tab with three cards: two open a menu of formats, and one opens the menu of rooms. The
 * table of formats is the base for the buttons: row i describes buttons_[i] in the bindings, the
 * click handlers, the availability checks and the rank icons. Initialize sets the handlers of the
 * format buttons once, while Show renews those of the cards on each visit. When home's data
 * arrives, the ranks, the text about rooms and the prerelease sign are brought up to date.
 */
#include "screens/home/tabs/battle_tab.h"

#include <algorithm>

#include "engine/ui/lists.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/decks/my_rotation.h"
#include "game/game_assets.h"
#include "game/ui/ui_manager.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/player_static_data.h"
#include "net/requests/campaigns/lottery_tasks.h"
#include "net/requests/data.h"
#include "net/requests/rooms/room_rule_info.h"
#include "screens/decks/confirm/matches.h"
#include "screens/home/my_page_menu.h"
#include "screens/other/first_tips.h"
#include "screens/rooms/entry/room_menu.h"
#include "screens/shared/home_places.h"
#include "screens/shared/texts.h"

namespace quivel {
using battle::BattleType;
using Define = NetworkDefine;

// ---- formats

struct MyPageItemBattle::FormatRow {
    // Fields binds the button under this name. A ranked row also binds its picture with "Icon"
    // added, as in rankRotationIcon.
    const char* name;
    BattleType type;
    quivel::Format format;
    int maintenance;
    bool (*isOpen)();  // some formats are only available at times
};
static bool IsAlwaysOpen() { return true; }
static bool IsPreReleaseOpen() {
    // Without a prerelease entry, the format counts as closed.
    auto const& next = CardRules::Current().prerelease;
    return next && next->IsEnableFreeMatch;
}
// The period is a template argument, so each instance is a plain function without state, which
// fits the isOpen pointer in the table.
template <Crossover::PeriodData Crossover::*period>
static bool IsCrossoverOpen() {
    return Crossover::IsWithinPeriod(CardRules::Current().crossover.*period);
}
static bool IsMyRotationOpen() { return MyRotationAllInfo::Current().IsMyRotationEnable(); }
using enum BattleType;
// The header gives this table and buttons_ the size 8 separately. A new row needs both sizes
// changed and a button in the layout under its name.
constexpr std::array<MyPageItemBattle::FormatRow, 8> MyPageItemBattle::formats{{
    {"freeRotation", FreeBattle, Format::Rotation, Define::FREEBATTLE_ROTATION, IsAlwaysOpen},
    {"freeUnlimited", FreeBattle, Format::Unlimited, Define::FREEBATTLE_UNLIMITED, IsAlwaysOpen},
    {"freePreRotation", FreeBattle, Format::PreRotation, Define::FREEBATTLE_PREROTATION, IsPreReleaseOpen},
    {"freeCrossover", FreeBattle, Format::Crossover, Define::FREEBATTLE_CROSSOVER,
     IsCrossoverOpen<&Crossover::FreeMatchPeriod>},
    {"freeMyRotation", FreeBattle, Format::MyRotation, Define::FREEBATTLE_MYROTATION, IsMyRotationOpen},
    {"rankRotation", RankBattle, Format::Rotation, Define::RANKBATTLE_ROTATION, IsAlwaysOpen},
    {"rankUnlimited", RankBattle, Format::Unlimited, Define::RANKBATTLE_UNLIMITED, IsAlwaysOpen},
    {"rankCrossover", RankBattle, Format::Crossover, Define::RANKBATTLE_CROSSOVER,
     IsCrossoverOpen<&Crossover::RankMatchPeriod>},
}};

void MyPageItemBattle::OpenFormats(BattleType type) {
    if (IsCardMoving()) return;
    bool const isRanked = type == RankBattle;
    auto& panel = isRanked ? *_rankMatchCardPanel : *_freeMatchCardPanel;
    auto& menu = isRanked ? *_formatSelectRootRankMatch : *_formatSelectRootFreeMatch;
    CardAnimation().OnClicked(panel.Index, true);
    // Further clicks on the card do nothing while its menu is open. Show sets the handler again.
    panel.Button().onClick.Clear();
    for (std::size_t i = 0; i < formats.size(); ++i) {
        constexpr int captionDepth = 5;
        auto& [button, plate, rank] = buttons_[i];
        // Rows of the other type belong to the other menu and stay as they are.
        if (formats[i].type != type) continue;
        button->gameObject().SetActive(formats[i].isOpen());
        CardPanelMaintenancePlate::SetMaintenanceVisible(Data::IsMaintenance(formats[i].maintenance), *button, plate,
                                                         captionDepth);
    }
    ShowMenu(panel, menu, isRanked ? "MyPage_0011" : "MyPage_0010");
    auto& grid = *menu.GetComponentInChildren<engine::Grid>();
    grid.Reposition();
    constexpr float fitting = 4;  // if there are more, they are scaled down
    // With five children the scale is 4 / 5 = 0.8, and with three, 4 / 3 is cut to 1. The inner
    // max keeps an empty list from dividing by zero.
    grid.gameObject().SetLocalScale(
        engine::Vec3(std::min(1.f, fitting / float(std::max<std::size_t>(1, grid.GetChildList().size())))));
}

// ---- the tab

void MyPageItemBattle::Initialize(MyPageMenu& parent) {
    MyPagePanelItem::Initialize(parent);
    SaveDefaultPosition(*_formatSelectRootFreeMatch);
    SaveDefaultPosition(*_formatSelectRootRankMatch);
    SaveDefaultPosition(roomMenu_->gameObject());
    // The handler keeps a pointer to its row. That is valid for as long as a button can live,
    // because the table is static.
    for (std::size_t i = 0; i < formats.size(); ++i)
        buttons_[i].button->onClick.Set([row = &formats[i]] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            ChooseDeckForMatch(row->type, row->format);
        });
}
void MyPageItemBattle::Show(bool skipCardAnimation) {
    MyPagePanelItem::Show(skipCardAnimation);
    MyPageMenu::LookForInvitations();
    _formatSelectRootFreeMatch->SetActive(false);
    _formatSelectRootRankMatch->SetActive(false);
    RestoreCardPanelPosition();
    roomMenu_->gameObject().SetActive(false);
    StartCardPanelAppearAnimation(skipCardAnimation);
    _freeMatchCardPanel->Button().onClick.Set([this] { OpenFormats(FreeBattle); });
    _rankMatchCardPanel->Button().onClick.Set([this] { OpenFormats(RankBattle); });
    _roomMatchCardPanel->Button().onClick.Set([this] {
        if (IsCardMoving()) return;
        CardAnimation().OnClicked(_roomMatchCardPanel->Index, true);
        GoToRoomMatch();
    });
    auto& ui = *UIManager::GetInstance();
    // The second kind of tips is only tried if the first call returns false.
    if (!ui.CheckFirstTips(FirstTips::Battle)) ui.CheckFirstTips(FirstTips::BattleBeforeFormatUser);
}

void MyPageItemBattle::GoToRoomMatch() {
    // HomePlaces::Rooms also leads here, without a click on the card. That is why the card's spin
    // and the check for moving cards are in the click handler, and only the opening is here.
    _roomMatchCardPanel->Button().onClick.Clear();
    ShowMenu(*_roomMatchCardPanel, roomMenu_->gameObject(), "RoomBattle_0001");
    roomMenu_->Open(*Parent());
}
ChangeViewSceneParam HomePlaces::Rooms() {
    return IntoMenu(MyPageMenu::BATTLE_INDEX, &MyPageItemBattle::GoToRoomMatch);
}

// ---- the player's ranks

void MyPageItemBattle::OnMyPageInfoReceive() {
    MyPagePanelItem::OnMyPageInfoReceive();
    ShowRankIcons();
    UpdateCampaignInfo();
    _freeMatchPreReleaseApeal->SetActive(IsPreReleaseOpen());
}
// Says that battles in rooms count for the current lottery. Without a lottery, it says how long special formats are
// available in rooms.
void MyPageItemBattle::UpdateCampaignInfo() {
    if (Data::Lottery && Data::Lottery->IsCampaignTimeNow()) {
        _roomCampaignEndTime->text = Text("Lottery_Header");
        return;
    }
    auto const& rules = *Data::RoomRule;
    std::string end;
    // The first time that is found stays, in the order Hof, Windfall, Cube, Chaos. If Windfall and
    // Cube both have one, Windfall's is shown.
    for (auto const format : {Format::Hof, Format::Windfall})
        if (auto const at = rules.NormalRuleFormatEndTime.find(format);
            end.empty() && at != rules.NormalRuleFormatEndTime.end())
            end = at->second;
    for (auto const format : {TwoPickFormat::Cube, TwoPickFormat::Chaos})
        if (auto const at = rules.TwoPickRuleFormatEndTime.find(format);
            end.empty() && at != rules.TwoPickRuleFormatEndTime.end())
            end = at->second;
    // If none of the four formats has an end time, the general text about rooms takes its place.
    _roomCampaignEndTime->text = end.empty() ? RoomMatch::RoomCampaignText() : Text("MyPage_0048", {end});
}
void MyPageItemBattle::ShowRankIcons() {
    // Each path is needed in two forms: with isFetch false for the list of files to load, and with
    // true to get the loaded texture.
    auto const path = [](Format format, bool isFetch) {
        return GetAssetTypePath(TwoDigits(PlayerStaticData::UserRank(format)), AssetLoadPathType::RankIcon_L, isFetch);
    };
    std::vector<std::string> files;
    // These have to cover the ranked rows of the table and the two formats that are compared
    // below, because the callback gets their icons without loading anything else.
    for (auto const format : {Format::Rotation, Format::Unlimited, Format::Crossover})
        files.push_back(path(format, false));
    // Holds a Ref that is checked first, because the tab may be gone when the files are ready.
    rankIcons_.Load(std::move(files), [self = engine::Ref(*this), path] {
        if (!self) return;
        auto const icon = [&](Format format) { return GameAssets::Load<engine::Texture>(path(format, true)); };
        for (std::size_t i = 0; i < formats.size(); ++i)
            if (formats[i].type == RankBattle) self->buttons_[i].rank->mainTexture = icon(formats[i].format);
        // The card shows the icon of the higher rank. On a tie, such as 7 and 7, Unlimited wins.
        // Crossover isn't compared.
        bool const isUnlimited =
            PlayerStaticData::UserRank(Format::Unlimited) >= PlayerStaticData::UserRank(Format::Rotation);
        self->_rankIcon->mainTexture = icon(isUnlimited ? Format::Unlimited : Format::Rotation);
    });
}

void MyPageItemBattle::Fields(engine::Binder& b) {
    MyPagePanelItem::Fields(b);
    b("freeMatch", _freeMatchCardPanel), b("rankMatch", _rankMatchCardPanel), b("roomMatch", _roomMatchCardPanel);
    b("formatsFree", _formatSelectRootFreeMatch), b("formatsRank", _formatSelectRootRankMatch),
        b("rankIcon", _rankIcon), b("rooms", roomMenu_), b("roomCampaignEnd", _roomCampaignEndTime),
        b("freeMatchNews", _freeMatchPreReleaseApeal);
    // The plates aren't bound here, because SetMaintenanceVisible makes each one when it is first
    // needed. Free rows have no rank picture, so code that uses one must check the type first, as
    // ShowRankIcons does.
    for (std::size_t i = 0; i < formats.size(); ++i) {
        std::string const name = formats[i].name;
        b(name, buttons_[i].button);
        if (formats[i].type == RankBattle) b(name + "Icon", buttons_[i].rank);
    }
}
}  // namespace quivel

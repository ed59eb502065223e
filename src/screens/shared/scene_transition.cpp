/*
 * Turns a keyword and an optional number into a jump to a place in the game. A static table holds
 * one row for each keyword; Find picks the row, and ChangeScene runs the row's own function or, if
 * it has none, opens its scene without parameters. Most rows end in GoTo, which hands the jump to
 * the UI host. UseSceneTransitions installs the function that builds reward buttons from master
 * data, using the same table.
 */
#include "screens/shared/scene_transition.h"

#include <algorithm>

#include "framework/util/player_prefs_wrapper.h"
#include "game/decks/deck_groups.h"
#include "game/panels/receive_reward.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_host.h"
#include "masterdata/master.h"
#include "masterdata/network_define.h"
#include "net/ask_server.h"
#include "net/requests/arena/competition_tasks.h"
#include "net/requests/data.h"
#include "net/requests/story/selected_story.h"
#include "screens/crossover/crossover_portal.h"
#include "screens/decks/deck_list_ui.h"
#include "screens/home/my_page_menu.h"
#include "screens/home/treasure/treasure_box_cp_dialog.h"
#include "screens/missions/open_missions.h"
#include "screens/shared/home_places.h"
#include "screens/shared/texts.h"
#include "screens/shop/packs/gacha_ui_param.h"
#include "screens/story/sections/story_select_page.h"

namespace quivel {
namespace {
void GoTo(ViewScene scene, ChangeViewSceneParam param = {}, std::any sceneParam = {}) {
    // Overrides what the caller's param holds, so a jump through this helper requests the footer
    // update without each row having to set it.
    param.IsUpdateFooterMenuTexture = true;
    UiHost::Get().ChangeViewScene(scene, std::move(param), std::move(sceneParam));
}
// The place is a template argument, so each instance is a plain function that fits a row's go.
// Place() runs at the jump, not when the table is built. The status is ignored.
template <ChangeViewSceneParam (*Place)()>
void GoHome(SceneTransition::Status) {
    GoTo(ViewScene::MyPage, Place());
}
// Asks the server first, because go decides from the competition data: outside the period nothing
// opens, during a battle the lobby opens, and otherwise the competition's page at home.
void GoToCompetition(SceneTransition::Status) {
    auto const go = [] {
        auto const& now = Data::ArenaData->CompetitionData;
        if (!now.IsCompetitionPeriod) return;
        if (now.IsInBattle)
            GoTo(ViewScene::CompetitionLobby);
        else
            GoTo(ViewScene::MyPage, HomePlaces::Competition());
    };
    AskServer(CompetitionCheckPeriodTask(), go, {});
}
// Unlimited is chosen only if the player has decks there and none in Rotation. With decks in both
// formats, or in neither, the result is Rotation.
Format FormatWithDecks() {
    DeckGroupListData const decks(DeckListUtility::DeckGroupDataBase());
    bool const isUnlimited =
        !decks.IsExistDeckListByFormat(Format::Rotation) && decks.IsExistDeckListByFormat(Format::Unlimited);
    return isUnlimited ? Format::Unlimited : Format::Rotation;
}
// Opens a shop at one of its series.
template <ViewScene scene, const PlayerPrefsWrapper::IntEntry& seriesId>
void GoToSeries(SceneTransition::Status status) {
    // The series id travels through the player prefs instead of a scene parameter, so it must be
    // written before the scene changes. Without a status, the stored id stays as it was.
    if (status) PlayerPrefsWrapper::SetValue(seriesId, *status);
    GoTo(scene);
}
template <StoryEntranceType entrance>
void GoToStories(SceneTransition::Status sectionId) {
    // The entrance goes into shared data and the section into the scene's parameter. Set this
    // before the jump, so that the new page doesn't meet the previous selection.
    Data::SelectedStoryInfo.Set(SelectedStoryInfo(entrance));
    GoTo(ViewScene::StorySelectPage, {}, StorySelectPageParam{.SelectSectionId = sectionId});
}

const std::vector<SceneTransition>& Rows() {
    using enum ViewScene;
    using Define = NetworkDefine;
    using Prefs = PlayerPrefsWrapper;
    // Built at the first call and constant afterwards, so pointers from Find stay valid while the
    // game runs. A row's scene matters even if it has its own go, because Find checks that scene's
    // template: "competition" names MyPage, although its function may open CompetitionLobby.
    static const std::vector<SceneTransition> rows{
        {"decks_list",
         nullptr,
         DeckList,
         {Define::DECK_MAINTENANCE},
         [](auto) { ChangeSceneToDeckList(FormatWithDecks()); }},
        {"cards", nullptr, CardAllList, {Define::CARD_MAINTENANCE}},
        {"profile", nullptr, Profile, {Define::PROFILE_MAINTENANCE}},
        {"card_pack",
         "Dia_BuyCard_001_Title",
         Gacha,
         {Define::SHOP_CARDPACK_MAINTENANCE},
         [](SceneTransition::Status packId) { GoTo(Gacha, {}, GachaUIParam{.packId = packId}); }},
        {"buy_cards", nullptr, MyPage, {Define::SHOP_CARDPACK_MAINTENANCE}, GoHome<HomePlaces::CardShop>},
        {"arena", nullptr, MyPage, {}, GoHome<HomePlaces::Arena>},
        {"mypage_bg", nullptr, MyPage, {}, GoHome<HomePlaces::Backgrounds>},
        {"2pick", "Arena_NewMode", MyPage, {Define::ARENA_TWOPICK_MAINTENANCE}, GoHome<HomePlaces::Challenge>},
        {"colosseum", "Colosseum_0001", MyPage, {Define::COLOSSEUM}, GoHome<HomePlaces::Colosseum>},
        {"competition", "Competition_0006", MyPage, {Define::COMPETITION_ALL}, GoToCompetition},
        {"crossover",
         "Common_0166",
         CrossoverPortal,
         {},
         [](SceneTransition::Status status) { GoTo(CrossoverPortal, {}, CrossoverPortalParam::CreateParam(status)); }},
        {"upgrade_treasure_box_cp_dialog",
         "TreasureBoxCp_0001",
         MyPage,
         {},
         [](auto) { TreasureBoxCpDialog::CreateDialog(); }},
        {"supplies",
         nullptr,
         MyPage,
         {Define::SHOP_SLEEVE_MAINTENANCE, Define::SHOP_SKIN_MAINTENANCE, Define::SHOP_ITEM_MAINTENANCE},
         GoHome<HomePlaces::SupplyShop>},
        {"sleeve",
         "Mail_0034",
         CardSleevePurchasePage,
         {Define::SHOP_SLEEVE_MAINTENANCE},
         GoToSeries<CardSleevePurchasePage, Prefs::SCENE_TRANSITION_VIEW_SLEEVE_SERIES_ID>},
        {"leader_skin",
         "Common_0143",
         ClassSkinPurchasePage,
         {Define::SHOP_SKIN_MAINTENANCE},
         GoToSeries<ClassSkinPurchasePage, Prefs::SCENE_TRANSITION_VIEW_SKIN_SERIES_ID>},
        {"deck_pack",
         "MyPage_0053",
         BuildDeckPurchasePage,
         {Define::SHOP_BUILDDECK_MAINTENANCE},
         GoToSeries<BuildDeckPurchasePage, Prefs::SCENE_TRANSITION_VIEW_DECK_SERIES_ID>},
        {"quest", nullptr, QuestSelectionPage, {}},
        {"lottery",
         "Lottery_Header",
         LotteryPage,
         {},
         [](SceneTransition::Status number) { GoTo(LotteryPage, {}, number.value_or(0)); }},
        {"bingo", "Bingo_0023", Bingo, {}},
        {"leader_skin_vote", "LeaderVote_Header", LeaderPopularityVote, {}},
        {"card_vote", "NeutralVote_Header", NeutralPopularityVote, {}},
        {"mission",
         nullptr,
         Mission,
         {Define::MISSION_MAINTENANCE},
         [](SceneTransition::Status tab) {
             // Without a status nothing opens. Other numbers are forced into the range of tabs: 7
             // becomes 2, and -1 becomes 0.
             if (tab) OpenMissions(MissionViewTab(std::clamp(*tab, 0, 2)));
         }},
        {"story_leader_select",
         nullptr,
         StorySelectPage,
         {Define::STORY_MAINTENANCE},
         GoToStories<StoryEntranceType::AllStory>},
        {"story_section_select",
         nullptr,
         StorySelectPage,
         {Define::STORY_MAINTENANCE},
         GoToStories<StoryEntranceType::AllStory>},
        {"limited_story",
         nullptr,
         StorySelectPage,
         {Define::STORY_MAINTENANCE},
         GoToStories<StoryEntranceType::LimitedStory>},
    };
    return rows;
}
}  // namespace

const SceneTransition* SceneTransition::Find(std::string_view key) {
    auto const row = std::ranges::find(Rows(), key, &SceneTransition::key);
    // The test for the end must come first, since the second one reads row->scene. A known keyword
    // still gives null if its screen has no template.
    return row != Rows().end() && IsTemplate("UI/" + std::string(ViewSceneName(row->scene))) ? &*row : nullptr;
}
bool SceneTransition::IsMaintenance() const {
    // all_of is true for an empty list, so without the first test places such as "arena" would
    // count as closed. "supplies" has three types and stays open while at least one of them is
    // available.
    return !maintenanceTypes.empty() && std::ranges::all_of(maintenanceTypes, Data::IsMaintenance);
}
// A row without a function, such as "quest", drops the status.
void SceneTransition::ChangeScene(Status status) const {
    if (go)
        go(status);
    else
        GoTo(scene);
}

// ---- buttons on received rewards lead to where they can be used
void UseSceneTransitions() {
    ReceiveReward::LinksOf = [](UserGoods::Type type, std::int64_t id) {
        std::vector<ReceiveReward::Link> links;
        auto const& gifts = Master::Current()->GiftTransitionList;
        // The first match wins. For types other than items, one entry therefore supplies the
        // buttons for all ids of that type.
        auto const gift = std::ranges::find_if(gifts, [&](auto& each) {  // only items have different places for each id
            return each.rewardType == int(type) && (type != UserGoods::Type::Item || each.rewardDetailId == id);
        });
        if (gift == gifts.end()) return links;
        for (auto const& button : gift->buttons) {
            auto const* const place = SceneTransition::Find(button.transition);
            // A button with an unknown keyword is left out; the others keep their order.
            if (!place) continue;
            auto go = [place, status = button.Status] { place->ChangeScene(status); };
            // An empty function marks a place under maintenance. This is decided when the links
            // are built, not when the button is pressed.
            links.push_back({Text(button.text), place->IsMaintenance() ? std::function<void()>() : go});
        }
        return links;
    };
}
}  // namespace quivel

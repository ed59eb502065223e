// The screens by name, and how one takes the place of another.
#pragma once
#include <algorithm>
#include <functional>
#include <iterator>
#include <string_view>
#include <vector>

namespace engine {
class GameObject;
}

namespace quivel {
// The names are also those of the screens' templates.
// clang-format off
enum class ViewScene {
    None, Splash, Title, MyPage, CommonBackGround, Battle, Room, RankMatch, ClassSelectionPage, StorySelectPage,
    AreaSelect, StoryChapterSelectionFlowChart, Scenario, Scenario2, Prologue, Ending, QuestSelectionPage,
    PracticePuzzle, DeckList, DeckCardEdit, CardAllList, CardDestruct, TwoPick, Sealed, SealedCardPackOpen,
    SealedDeckEdit, Convention, Colosseum, Gacha, BuildDeckPurchasePage, CardSleevePurchasePage,
    ClassSkinPurchasePage, Profile, Ranking, Mission, Mail, BattlePass, Tutorial1, Tutorial2, Tutorial3,
    StoryTutorialElf, StoryTutorialRoyal, StoryTutorialWitch, StoryTutorialDragon, StoryTutorialNecromancer,
    StoryTutorialVampire, StoryTutorialBishop, StoryTutorialNemesis, Guild, Friend, LoginBonus, LotteryPage,
    BeginnerMission, Gathering, CompetitionLobby, BossRushLobby, Bingo, CrossoverPortal, NeutralPopularityVote,
    LeaderPopularityVote, Max
};
// clang-format on
// clang-format off
inline constexpr std::string_view viewSceneNames[] = {
    "None", "Splash", "Title", "MyPage", "CommonBackGround", "Battle", "Room", "RankMatch",
    "ClassSelectionPage", "StorySelectPage", "AreaSelect", "StoryChapterSelectionFlowChart", "Scenario",
    "Scenario2", "Prologue", "Ending", "QuestSelectionPage", "PracticePuzzle", "DeckList", "DeckCardEdit",
    "CardAllList", "CardDestruct", "TwoPick", "Sealed", "SealedCardPackOpen", "SealedDeckEdit", "Convention",
    "Colosseum", "Gacha", "BuildDeckPurchasePage", "CardSleevePurchasePage", "ClassSkinPurchasePage", "Profile",
    "Ranking", "Mission", "Mail", "BattlePass", "Tutorial1", "Tutorial2", "Tutorial3", "StoryTutorialElf",
    "StoryTutorialRoyal", "StoryTutorialWitch", "StoryTutorialDragon", "StoryTutorialNecromancer",
    "StoryTutorialVampire", "StoryTutorialBishop", "StoryTutorialNemesis", "Guild", "Friend", "LoginBonus",
    "LotteryPage", "BeginnerMission", "Gathering", "CompetitionLobby", "BossRushLobby", "Bingo",
    "CrossoverPortal", "NeutralPopularityVote", "LeaderPopularityVote", "Max"
};
// clang-format on
static_assert(std::size(viewSceneNames) == int(ViewScene::Max) + 1);
inline std::string_view ViewSceneName(ViewScene scene) { return viewSceneNames[int(scene)]; }
// One of these, or a scene of the engine before there are any.
constexpr bool IsScreenName(std::string_view name) {
    return name.starts_with('_') || std::ranges::find(viewSceneNames, name) != std::end(viewSceneNames);
}

struct ChangeViewSceneParam {
    std::function<void()> OnBeforeChange;  // the old views are gone, the new one isn't there yet
    std::function<void()> OnChange;        // the new view is open
    float WaitTime = 0.5f;                 // until the old screen is cleaned up
    bool IsFadeout = true;
    bool IsInactive_AllView = true;  // else the next two
    bool IsInactive_CurrentView = false;
    std::vector<ViewScene> InactiveViewList;
    bool IsDestroy_CurrentView = true, IsDestroy_AllDialog = true;
    bool IsShow_LoadingIcon = true, IsShow_CardIntroduction = false;
    bool IsSimpleChange = false;  // at once: no wait, no fade, nothing cleaned up
    int MyPageMenuIndex = 0;
    bool IsCutCardMotion = false;
    bool IsUpdateFooterMenuTexture = false;
    std::function<void(engine::GameObject&)> BeforeOpening;
    std::function<void()> OnFinishChangeView;  // all locks are released

    void NotWait() { WaitTime = 0, IsFadeout = IsShow_LoadingIcon = false; }
};
struct WayBack {  // to where the player has come from
    ViewScene Scene = ViewScene::MyPage;
    ChangeViewSceneParam How = {};
};
}  // namespace quivel

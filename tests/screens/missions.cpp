// Texts in the list of missions, and what the device's games service is told about the player.
#include <gtest/gtest.h>

#include "framework/util/savedata_manager.h"
#include "framework/util/system_text.h"
#include "game/player/achievement_impl.h"
#include "game/player/player_holdings.h"
#include "masterdata/player_records.h"
#include "masterdata/player_static_data.h"
#include "screens/missions/rows.h"

namespace quivel {
// Builds rows of the list of missions from small parameter sets and compares their stars and
// waiting texts, then puts a fake in place of the device's games service that writes down what it
// hears. The tested code reads shared state such as the current texts, the clock and the player's
// records, so a test sets up what it needs first and takes it out again at the end.
TEST(MissionRows, StarsStandForFiveLevelsAtATime) {
    SystemText::SetCurrent(std::make_unique<SystemText>());
    constexpr auto open = UserAchievement::Receivable, done = UserAchievement::Received;
    // Level 7 of 12 is the second of levels 6 to 10: one star is lit while its reward waits, two
    // once it is received. Level 12 has five stars, for 8 to 12, not two for 11 and 12. A maximum
    // of 3 gives three stars, and 0 gives none.
    struct {
        int level, max, status, stars, lit;
    } const cases[] = {{10, 12, open, 5, 4}, {10, 12, done, 5, 5}, {12, 12, open, 5, 4}, {7, 12, open, 5, 1},
                       {7, 12, done, 5, 2},  {2, 3, open, 3, 1},   {2, 3, done, 3, 2},   {1, 0, open, 0, 0}};
    for (auto const& [level, max, status, stars, lit] : cases) {
        auto const row = AchievementRow({.achievement_status = status, .level = level, .maxLevel = max}, {});
        EXPECT_EQ(std::pair(row.stars, row.litStars), std::pair(stars, lit)) << level << " of " << max;
    }
    SystemText::SetCurrent(nullptr);
}

TEST(MissionRows, ThoseToComeSayWhen) {
    SystemText::SetCurrent(std::make_unique<SystemText>());
    for (auto const& [key, text] : {std::pair("Mission_0041", "in {0}"), std::pair("Mission_WaitDays", "{0} days"),
                                    std::pair("Mission_WaitHours", "{0}:{1}"), std::pair("Mission_WaitMinutes", "{0}")})
        SystemText::Current().TextDictionary.Set(key, text);
    TimeUtil::SetUptime([] { return 0.0; });
    PlayerStaticData::UserTime.Set(1000000);
    // The minute that has begun counts, so 0 and 30 seconds both give 1, and 5 hours 9 minutes
    // give 5:10. Days are cut instead: 30 hours are 1 day. A start in the past leaves the text
    // empty.
    struct {
        int start;
        const char* waiting;
    } const cases[] = {{30, "in 1"}, {0, "in 1"}, {-30, ""}, {5 * 3600 + 9 * 60, "in 5:10"}, {30 * 3600, "in 1 days"}};
    for (auto const& [start, waiting] : cases)
        EXPECT_EQ(MissionRow({.mission_name = "M", .start_time = 1000000 + start}).waiting, waiting) << start;
    TimeUtil::SetUptime(nullptr);
    SystemText::SetCurrent(nullptr);
}

TEST(GamesService, HearsOfClassesAndRanksOnceThePlayerIsSignedIn) {
    struct Service : IGamesService {
        void SignIn(std::function<void(bool)> answer) override { answer(isWelcome); }
        void SignOut(std::function<void()> done) override { done(); }
        void ShowAchievements() override { told += "shown "; }
        void Release(const std::string& name) override { told += name + " "; }
        bool isWelcome = false;
        std::string told;
    };
    engine::SettingsStore store;
    SavedataManager::UseStore(&store);
    auto const service = std::make_shared<Service>();
    AchievementImpl::Names names{.ranks = {"D", "C", "B", "A"}};
    // Classes count from one and these names from zero: class 3 at level 24 has earned rune10 but
    // not yet rune25.
    names.levels[2][0] = "rune10", names.levels[2][1] = "rune25";
    AchievementImpl::UseService(service, names);
    PlayerHoldings::Current() = {}, PlayerRecords::Current() = {};
    PlayerHoldings::Current().GetClassPrmDictionary()[3].ClassCharaLv = 24;
    PlayerRecords::Current().userRank = {{Format::Rotation, {}}, {Format::Unlimited, {.rank = 12}}};

    AchievementImpl::ReleaseAchievement("feat");
    AchievementImpl::ShowAchievements();
    EXPECT_EQ(service->told, "");
    service->isWelcome = true;
    AchievementImpl::ShowAchievements();
    AchievementImpl::ReleaseAchievement("feat");
    // The "feat" released before signing in isn't made up for later. Signing in reports levels and
    // ranks before the achievements are shown, and a later release reports them again after its
    // own name.
    EXPECT_EQ(service->told, "rune10 D C shown feat rune10 D C ");
    AchievementImpl::SignOut();
    EXPECT_FALSE(AchievementImpl::IsSignedIn());
    AchievementImpl::UseService(nullptr, {});
    PlayerHoldings::Current() = {}, PlayerRecords::Current() = {};
    SavedataManager::UseStore(nullptr);
}
}  // namespace quivel

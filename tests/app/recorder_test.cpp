// A battle against the AI on the screen, recorded like matches between players.
//     QUIVEL_REPLAYS=FOLDER QUIVEL_SEEDS="1 8" build/test/bin/test_app --gtest_filter='BattleRecording.*'
// plays eight battles and stores their replays in FOLDER
#include <set>

#include "battle/view/manager/shown_battle.h"
#include "battle/view/recorder/record_files.h"
#include "battle/view/recorder/replay_record_manager.h"
#include "battle_view/recorded_battle.h"
#include "played_game.h"
#include "seeds.h"

namespace quivel {
using battle::RecordFiles, battle::ReplayFiles, battle::ReplayOperationType, battle::ShownBattle;

// A file that can't be read leaves its part of the result empty, which the size checks in the test
// then notice.
static battle::StoredReplay ReadReplay(const fs::path& folder) {
    battle::StoredReplay files;
    auto const read = [&](const char* name, auto& into) {
        if (auto const json = RecordFiles::Read((folder / name).string())) battle::Read(*json, into);
    };
    read(ReplayFiles::Network, files.Groups);
    read(ReplayFiles::TurnStart, files.TurnStarts);
    read(ReplayFiles::BattleLog, files.Log);
    return files;
}

TEST(BattleRecording, LeavesACompleteReplay) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    auto const* folder = std::getenv("QUIVEL_REPLAYS");
    std::set<ReplayOperationType> kinds;
    for (int const seed : SeedsOr(3, 1)) {
        // Seed 3 plays deck3 with 1 + 15 % 8 = 8 as the second argument, which stays between 1 and
        // 8.
        auto into = IntoBattle("deck" + std::to_string(seed % 8), 1 + int(seed * 5 % 8));
        // The script must contain "wait Battle", or resize would get npos and throw. The recorder
        // has to be in place before the cards are dealt, or MulliganStart would be missing below.
        into.resize(into.find("wait Battle"));  // stops before the first cards are dealt
        ASSERT_EQ(game.Play(into), "");
        ASSERT_TRUE(game.Until([] { return ShownBattle::GetIns(); }, 20));
        auto& shown = *ShownBattle::GetIns();
        shown.Contents.ReplayRecordManager = std::make_unique<battle::ReplayRecordManager>();
        shown.Contents.ReplayRecordManager->SetupRecording(shown);
        ASSERT_EQ(game.Play("battle " + std::to_string(seed) + "\nwait MyPage"), "");
        // Records may still be waiting to be written, so this must come before the folder is
        // searched.
        RecordFiles::Flush();
        fs::path newest;
        // The newest replay is the one with the greatest path, not the latest file time, so the
        // folder names must sort by age.
        for (auto const& entry : fs::directory_iterator(battle::ReplayFolder()))
            newest = std::max(newest, entry.path());
        auto const files = ReadReplay(newest);
        ASSERT_GT(files.TurnStarts.size(), 1u);
        EXPECT_EQ(battle::UnheardOf(files), "");
        EXPECT_GT(files.Log.size(), files.TurnStarts.size());
        for (auto const& group : files.Groups)
            for (auto const& record : group) kinds.insert(record.Operation);
        if (!folder) continue;
        // FOLDER must exist already, because copy creates only the last directory of the target
        // path. The plain text goes beside the copied replay.
        fs::copy(newest, fs::path(folder) / newest.filename(), fs::copy_options::recursive);
        battle::WritePlainly((fs::path(folder) / newest.filename()).string() + ".txt", files);
    }
    using enum ReplayOperationType;
    // Checked after the loop, so the kinds may come from different battles.
    for (auto const kind : {MulliganStart, Play, Attack, SkillProcessStart, UpdateHandInfo, BattleFinish})
        EXPECT_TRUE(kinds.contains(kind)) << NameOf(kind);
}
}  // namespace quivel

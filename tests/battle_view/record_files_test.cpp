// The files of recorded battles, from which replays and interrupted battles are restored.
#include "battle/view/recorder/record_files.h"

#include <gtest/gtest.h>

#include <fstream>

#include "framework/booted_game.h"

namespace battle {
// One document is written, damaged, deleted and moved, and after each step a read must give the
// newest whole document or nothing. Writes may still be pending when the next call comes, so Read,
// Delete and Rename have to take them into account.
TEST(RecordFiles, KeepTheNewestDocumentAndRefuseDamagedOnes) {
    quivel::Folder const home;
    auto const path = (home.path / "new" / "battle.json").string();
    auto const document = [](int i) { return engine::Json(std::vector<int>(500, i)); };
    for (int i = 0; i <= 200; ++i) RecordFiles::Write(path, document(i));
    EXPECT_EQ(RecordFiles::Read(path), document(200));

    // This reads the file itself, not through RecordFiles, so the newest document must be on the
    // disk by now.
    auto const whole = *engine::ReadFile(path);
    auto altered = whole;
    // Puts in another letter even if there is an A already, so the file surely differs while its
    // length stays the same.
    altered[whole.size() / 2] = altered[whole.size() / 2] == 'A' ? 'B' : 'A';
    for (auto& damaged : {std::string(), whole.substr(0, 20), whole.substr(0, whole.size() / 2), altered}) {
        std::ofstream(path) << damaged;
        EXPECT_FALSE(RecordFiles::Read(path)) << damaged.size();
    }

    RecordFiles::Write(path, document(1));
    RecordFiles::Delete(path);  // also cancels a pending write
    // A write that had survived Delete would bring the file back here.
    RecordFiles::Flush();
    EXPECT_FALSE(RecordFiles::Exists(path));
    EXPECT_FALSE(RecordFiles::Read(path));

    RecordFiles::Write(path, document(2));
    auto const moved = (home.path / "moved").string();
    EXPECT_TRUE(RecordFiles::Rename((home.path / "new").string(), moved));
    EXPECT_EQ(RecordFiles::Read(moved + "/battle.json"), document(2));
    EXPECT_FALSE(RecordFiles::Rename(path, moved + "/other.json"));  // the file doesn't exist
    // The parent of this path is a file, so no folder can be made there and the write must throw.
    EXPECT_THROW(RecordFiles::WriteNow(moved + "/battle.json/below", document(3)), std::runtime_error);
}
}  // namespace battle

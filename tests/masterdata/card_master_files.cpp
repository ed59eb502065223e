/*
 * Checks how card data is fetched, stored, read again and given up when it is damaged. The fixture
 * is also the set of services that CardMasterLocalFileUtility calls: answer is what the server
 * sends, and the counters record the calls. Start runs InitializeCardMaster, steps the world until
 * its jobs are done, and tells whether the callback came. The tests then change the files or the
 * save data and look at the hash, which is empty when the files can't be used. CardMaster's
 * instances are shared, so the fixture clears them before and after.
 */
#include "masterdata/card_master_files.h"

#include <gtest/gtest.h>
#include <zlib.h>

#include <nlohmann/json.hpp>
#include <thread>

#include "card_rows.h"
#include "engine/core/files.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "framework/util/savedata_manager.h"
#include "framework/util/utility.h"

using namespace quivel;
using Id = CardMaster::CardMasterId;

namespace {
struct Files : testing::Test, ICardMasterServices {
    // Answers at once, inside the call. With an empty answer the callback never comes.
    void RequestCardMaster(std::string_view hash, std::function<void(std::string)> onSuccess) override {
        requested = hash;
        if (!answer.empty()) onSuccess(answer);
    }
    // The prefix lets Decipher recognize text that wasn't written here and throw, as it must for
    // damaged files.
    std::string Encipher(std::string_view text) override { return EncodeBase64("key" + std::string(text)); }
    std::string Decipher(std::string_view text) override {
        ++deciphered;
        auto const plain = DecodeBase64(text);
        if (!plain || !plain->starts_with("key")) throw std::runtime_error("not enciphered");
        return plain->substr(3);
    }
    void DeleteRecoveryFile() override { ++recoveriesDeleted; }
    void ShowReadError() override { ++errorsShown; }

    Files() {
        CardMaster::DeleteAllInstance();
        SavedataManager().DeleteAll();
        // An earlier run with the same process id may have left its files here.
        std::filesystem::remove_all(folder);
        std::filesystem::create_directories(folder);
    }
    ~Files() override {
        CardMaster::DeleteAllInstance();
        std::filesystem::remove_all(folder);
        engine::SetLogSink(former);
    }
    bool Start(std::optional<std::string> newHash = {}) { return Start(files, std::move(newHash)); }
    bool Start(CardMasterLocalFileUtility& from, std::optional<std::string> newHash) {
        bool isDone = false;
        // The first value tells whether the server named a hash. Without one, only the local files
        // are read.
        from.InitializeCardMaster({newHash.has_value(), newHash.value_or("")}, [&] { isDone = true; });
        AwaitJobs();
        return isDone;
    }
    void AwaitJobs() {
        // Steps are needed to bring results of finished jobs back, and the short sleep leaves time
        // to the threads that work on them.
        while (world.HasOpenWork()) {
            world.Step(0.01f);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
    }
    static std::string Json(std::string one, std::string two = "") {
        // The third entry can't be read as cards, and the answer must be accepted all the same.
        return nlohmann::json{{"1", one}, {"2", two}, {"3", "?"}}.dump();
    }

    engine::World world;
    std::filesystem::path const folder = std::filesystem::temp_directory_path() / ("cards" + std::to_string(getpid()));
    std::string answer, requested;
    int recoveriesDeleted = 0, errorsShown = 0;
    // Atomic, because a job counts here on its own thread while a test waits for the value.
    std::atomic<int> deciphered = 0;
    CardMasterLocalFileUtility files{folder, *this};
    engine::LogSink former = engine::SetLogSink([](engine::LogLevel, std::string_view) {});
};
}  // namespace

TEST_F(Files, FetchedOnceThenRead) {
    answer = Json(CardRow(100).Line(), CardRow(200).Line());
    EXPECT_TRUE(Start("hash1"));
    EXPECT_EQ(requested, "hash1");
    EXPECT_EQ(files.GetCardMasterHash(), "hash1");
    EXPECT_EQ(recoveriesDeleted, 1);
    // With the instances gone, the cards can only come from the files.
    CardMaster::DeleteAllInstance();
    EXPECT_TRUE(Start());
    EXPECT_TRUE(CardMaster::GetInstance(Id::Default)->CardExists(100));
    CardMaster::SetBattleCardMasterId(2);
    // There are no cards with the id 5, so the choice of 2 stays.
    CardMaster::SetBattleCardMasterId(5);
    EXPECT_TRUE(CardMaster::GetInstanceForBattle()->CardExists(200));

    answer = Json(CardRow(300).Line());  // the next card set was released, so its separate file is deleted
    EXPECT_TRUE(Start("hash2"));
    EXPECT_EQ(files.ReadLocalCardMasterCSV().size(), 1u);
    CardMaster::DeleteAllInstance();
    EXPECT_TRUE(Start());
    CardMaster::SetBattleCardMasterId(2);  // as set by a replay from before the release
    // The second set is gone, so the battle falls back to the default cards.
    EXPECT_TRUE(CardMaster::GetInstanceForBattle()->CardExists(300));
}

TEST_F(Files, NeverGoOnWithoutCards) {
    EXPECT_FALSE(Start());  // there are no files
    EXPECT_EQ(errorsShown, 1);
    answer = Json("a,b\n");  // an unreadable response must not be saved
    EXPECT_FALSE(Start("hash"));
    EXPECT_EQ(files.GetCardMasterHash(), "");
    answer = "no json";
    EXPECT_FALSE(Start("hash"));
    // One error each for the absent files, the unreadable rows and the answer that is no JSON.
    EXPECT_EQ(errorsShown, 3);

    answer = Json(CardRow(100).Line());
    EXPECT_TRUE(Start("hash"));
    auto const file = folder / "cardmaster/card_master_1";
    // The damaged file fails the start and is deleted by it, so that it can't fail the next one as
    // well.
    engine::ReplaceFile(file, "cut");
    EXPECT_EQ(files.GetCardMasterHash(), "");
    EXPECT_FALSE(Start());
    EXPECT_FALSE(std::filesystem::exists(file));
    EXPECT_TRUE(CardMaster::GetInstance(Id::Default));  // the loaded cards stay until the title clears them
}

TEST_F(Files, UnreadableOnesAreDownloadedAgain) {
    // a link to itself, so no path works
    std::filesystem::create_directory_symlink("cardmaster", folder / "cardmaster");
    // An error of the file system must come out as an empty hash, not as an exception.
    EXPECT_EQ(files.GetCardMasterHash(), "");
    answer = Json(CardRow(100).Line());
    EXPECT_TRUE(Start("hash"));
}

// An interrupted battle is only deleted if it can't continue with the new cards.
TEST_F(Files, ABrokenOffBattleOutlivesDamagedCards) {
    auto const file = folder / "cardmaster/card_master_1";
    answer = Json(CardRow(100).Line());
    ASSERT_TRUE(Start("hash1"));
    struct {
        const char* name;
        bool isFormerVersion;  // former versions stored no hash beside the files
        std::size_t left;      // how many bytes of the file are left
        const char* hash;
        int deleted;
    } const cases[] = {{"cut", false, 40, "hash1", 0},
                       {"gone", false, 0, "hash1", 0},
                       {"cut, by a former version", true, 40, "hash1", 0},
                       {"gone, by a former version", true, 0, "hash1", 1},
                       {"other cards", false, 40, "hash2", 1},
                       {"other cards, by a former version", true, 40, "hash1", 1}};
    // The order of the cases matters, because each one damages the files that the one before
    // downloaded. The fifth leaves the cards of hash2, so hash1 is a change for the last one.
    for (auto const& c : cases) {
        SCOPED_TRACE(c.name);
        // Takes away the stored hash. The first 40 bytes of the file are then still enough to tell
        // which cards it held, but an empty file tells nothing, and the battle is given up.
        if (c.isFormerVersion) SavedataManager().DeleteAll();
        engine::ReplaceFile(file, engine::ReadFile(file)->substr(0, c.left));
        recoveriesDeleted = 0;
        EXPECT_EQ(files.GetCardMasterHash(), "");
        ASSERT_TRUE(Start(c.hash));
        EXPECT_EQ(recoveriesDeleted, c.deleted);
    }
    // One start with complete files of a former version stores the missing hash.
    SavedataManager().DeleteAll();
    ASSERT_TRUE(Start());
    // The files are gone, but the hash stored by the last start still shows that hash1 brings the
    // same cards.
    files.DeleteAllCardMasterLocalFile();
    recoveriesDeleted = 0;
    ASSERT_TRUE(Start("hash1"));
    EXPECT_EQ(recoveriesDeleted, 0);
}

TEST_F(Files, NoWrongByteIsTrusted) {
    answer = Json(CardRow(100).Line() + CardRow(101).Line(), CardRow(200).Line());
    ASSERT_TRUE(Start("hash"));
    for (auto name : {"card_master_1", "card_master_2", "card_master_sum"}) {
        auto const file = folder / "cardmaster" / name;
        auto const good = *engine::ReadFile(file);
        for (int i = 0; i < 20; ++i) {
            std::string bad = good;
            // Spreads the 20 positions evenly over the file, from the first byte on: in 200 bytes
            // every tenth one is tried.
            char& byte = bad[bad.size() * std::size_t(i) / 20];
            // An A becomes a B and anything else an A, so the byte always differs from before.
            byte = byte == 'A' ? 'B' : 'A';  // stays a character that the file may contain
            engine::ReplaceFile(file, bad);
            EXPECT_EQ(files.GetCardMasterHash(), "") << name << " " << i;
            EXPECT_THROW(files.ReadLocalCardMasterCSV(), std::runtime_error);
        }
        // With the right bytes back the hash is valid again, so looking at damaged files must not
        // delete them or the stored hash.
        engine::ReplaceFile(file, good);
        EXPECT_EQ(files.GetCardMasterHash(), "hash");
    }
}

TEST_F(Files, PlayGoesOnWhereNothingCanBeWritten) {
    // A plain file stands where the folder should be, so nothing can be created below it.
    engine::ReplaceFile(folder / "file", "");
    CardMasterLocalFileUtility nowhere(folder / "file", *this);
    answer = Json(CardRow(100).Line());
    // The cards are used straight from the answer. As nothing was stored, the hash stays empty.
    EXPECT_TRUE(Start(nowhere, "hash"));
    EXPECT_TRUE(CardMaster::GetInstance(Id::Default));
    EXPECT_EQ(nowhere.GetCardMasterHash(), "");
}

// For example, the player returns to the title while the cards are being read.
TEST_F(Files, CardsThatComeTooLateAreDropped) {
    answer = Json(CardRow(100).Line());
    ASSERT_TRUE(Start("hash"));
    CardMaster::DeleteAllInstance();
    bool isDone = false;
    // The start above has counted here too, and the loop below must wait for the new job.
    deciphered = 0;
    {
        // Destroyed at the end of the block while its job is still running. isDone lives outside,
        // because a late callback would write to it.
        CardMasterLocalFileUtility former(folder, *this);
        former.InitializeCardMaster({}, [&] { isDone = true; });
        while (!deciphered) std::this_thread::yield();  // then the job is running
    }
    // Lets the job finish, so that a result which is wrongly delivered would be seen.
    AwaitJobs();
    EXPECT_FALSE(isDone || CardMaster::GetInstance(Id::Default));
}

TEST(CardMasterAnswer, IsUnpacked) {
    // The long run of one letter packs into very little, so the unpacked text is many times larger
    // than its input.
    std::string const text = "{\"1\": \"" + std::string(300000, 'x') + "\"}";
    // Such text shrinks, so a buffer of its own size is enough to finish in one call.
    std::string packed(text.size(), 0);
    z_stream stream{};
    // 15 is the largest window, and adding 16 makes zlib write a gzip header and trailer.
    deflateInit2(&stream, 9, Z_DEFLATED, 15 + 16, 8, Z_DEFAULT_STRATEGY);
    stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(text.data()));
    stream.avail_in = static_cast<uInt>(text.size());
    stream.next_out = reinterpret_cast<Bytef*>(packed.data());
    stream.avail_out = static_cast<uInt>(packed.size());
    ASSERT_EQ(deflate(&stream, Z_FINISH), Z_STREAM_END);
    packed.resize(stream.total_out);
    deflateEnd(&stream);
    EXPECT_EQ(UnpackCardMaster(EncodeBase64(packed)), text);
    // The three bad inputs fail at different steps: a stream that ends too early, text that isn't
    // Base64, and Base64 whose content isn't packed.
    EXPECT_THROW(UnpackCardMaster(EncodeBase64(packed.substr(0, packed.size() / 2))), std::runtime_error);
    EXPECT_THROW(UnpackCardMaster("?"), std::runtime_error);
    EXPECT_THROW(UnpackCardMaster(EncodeBase64("plain")), std::runtime_error);
}

/*
 * Checks that a key-value store on SQLite keeps its data through rollbacks, a full disk, killed
 * processes and foreign locks, and how it treats files it can't use. The fixture gives each test a
 * path in a temporary folder named after the process. Several tests write through one store and
 * open another on the same path, so that the answer comes from the file. Where a lock, a sudden
 * death or another user is needed, a forked child plays that part. It ends by a signal or _exit,
 * so the fixture's clean-up is left to the parent.
 */
#include "framework/assets/local_sqlite_kvs.h"

#include <fcntl.h>
#include <gtest/gtest.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>
#include <fstream>

#include "engine/core/log.h"

namespace quivel {
namespace {
using Sqlite3Plugin::DatabaseCorruptionException;

struct LocalSqliteKvs : testing::Test {
    std::filesystem::path folder = std::filesystem::temp_directory_path() / ("kvs" + std::to_string(getpid()));
    // The fixture doesn't create the folder deep, so a store that is opened first must make it
    // itself.
    std::string path = folder / "deep" / "manifest.db";
    engine::LogSink sink = engine::SetLogSink([](auto, auto) {});
    ~LocalSqliteKvs() override {
        engine::SetLogSink(sink);
        std::filesystem::remove_all(folder);
    }
};

TEST_F(LocalSqliteKvs, KeepsTextsWithAndWithoutItsMirror) {
    {
        LocalSqliteKVS kvs(path, true);
        kvs.Set("a_bc", "1");
        kvs.Set("axbc", "2");
        // The quote and the dashes would end the text and start a comment if the value were pasted
        // into a statement.
        kvs.Set("a_bc", "3' --");
        kvs.Set("gone", "");
        kvs.Delete("gone");
    }
    for (bool const mirror : {false, true}) {
        LocalSqliteKVS kvs(path, mirror);
        EXPECT_EQ(kvs.Get("a_bc"), "3' --");
        EXPECT_EQ(kvs.Get("gone"), std::nullopt);
        EXPECT_EQ(kvs.GetAll().size(), 2u);
        // In LIKE an underscore stands for any one character, so without the escape axbc would be
        // found too. The capital A matches because LIKE ignores the case of ASCII letters.
        EXPECT_EQ(kvs.FindLike(LocalSqliteKVS::EscapeLikePattern("A_b") + "%"), std::vector<std::string>{"a_bc"});
        kvs.Optimize();
    }
}

// Another process holds a lock. That simulates a disk which doesn't support locks.
TEST_F(LocalSqliteKvs, NeedsNoLock) {
    LocalSqliteKVS(path, true).Set("kept", "old");
    int ready[2];
    ASSERT_EQ(pipe(ready), 0);
    pid_t const other = fork();
    if (other == 0) {
        // Zero for start and length covers the whole file.
        struct flock all {};
        all.l_type = F_WRLCK;
        char const isHeld = fcntl(open(path.c_str(), O_RDWR), F_SETLK, &all) == 0;
        // The byte tells the parent that the lock has been tried. The pause then keeps the lock,
        // which would vanish with the process.
        if (write(ready[1], &isHeld, 1) == 1) pause();
        _exit(1);
    }
    char isHeld = 0;
    EXPECT_EQ(read(ready[0], &isHeld, 1), 1);
    EXPECT_TRUE(isHeld);
    EXPECT_NO_THROW(EXPECT_EQ(LocalSqliteKVS(path, true).Get("kept"), "old"));
    kill(other, SIGKILL);
    waitpid(other, nullptr, 0);
    for (int const end : ready) close(end);
}

TEST_F(LocalSqliteKvs, ATransactionIsAllOrNothing) {
    LocalSqliteKVS kvs(path, true);
    kvs.Set("kept", "old");
    EXPECT_THROW(kvs.Transaction([&] {
        kvs.Set("kept", "new");
        kvs.Set("more", "x");
        kvs.DeleteAll();
        throw std::logic_error("stop");
    }),
                 std::logic_error);
    EXPECT_EQ(kvs.Get("kept"), "old");
    EXPECT_EQ(kvs.Get("more"), std::nullopt);
    kvs.Transaction([&] { kvs.Set("kept", "new"); });
    kvs.DisableCache();
    EXPECT_EQ(kvs.Get("kept"), "new");
}

// A limit for the file size simulates a full disk.
TEST_F(LocalSqliteKvs, AChangeThatCantBeWrittenIsRolledBackAndRaised) {
    LocalSqliteKVS kvs(path, true);
    kvs.Set("kept", "old");
    rlimit old;
    getrlimit(RLIMIT_FSIZE, &old);
    // By default a write beyond the limit kills the process with this signal. When it's ignored,
    // the write fails with an error instead.
    auto const former = std::signal(SIGXFSZ, SIG_IGN);
    // 300 values of 1000 bytes are far above these 65536. The hard limit stays as it was, so the
    // soft one can be raised again.
    rlimit const small{64 * 1024, old.rlim_max};
    setrlimit(RLIMIT_FSIZE, &small);
    EXPECT_THROW(kvs.Transaction([&] {
        for (int i = 0; i < 300; ++i) kvs.Set("key" + std::to_string(i), std::string(1000, 'x'));
    }),
                 std::runtime_error);
    setrlimit(RLIMIT_FSIZE, &old);
    std::signal(SIGXFSZ, former);
    EXPECT_EQ(kvs.GetAll(), std::vector<std::string>{"kept"});
    EXPECT_EQ(kvs.Get("key1"), std::nullopt);
    // The failed transaction must leave the store ready for a new one.
    kvs.Transaction([&] { kvs.Set("kept", "new"); });
    EXPECT_EQ(kvs.Get("kept"), "new");
}

TEST_F(LocalSqliteKvs, SurvivesAProcessThatDiesWithinATransaction) {
    { LocalSqliteKVS(path, false).Set("kept", "old"); }
    auto const child = fork();
    if (!child) {
        LocalSqliteKVS kvs(path, false);
        kvs.Transaction([&] {
            for (int i = 0; i < 5000; ++i)
                kvs.Set("key" + std::to_string(i), std::string(1000, 'x'));  // more than fits into the cache
            kill(getpid(), SIGKILL);
        });
    }
    int status = 0;
    waitpid(child, &status, 0);
    ASSERT_TRUE(WIFSIGNALED(status));
    LocalSqliteKVS kvs(path, true);
    EXPECT_EQ(kvs.GetAll(), std::vector<std::string>{"kept"});
}

TEST_F(LocalSqliteKvs, OneThatThisUserMayNotWriteIsMadeAnew) {
    { LocalSqliteKVS(path, false).Set("kept", "old"); }
    using std::filesystem::perms;
    // Replacing a file needs write access to its folder, not to the file.
    for (auto const& one : {folder, folder / "deep"}) std::filesystem::permissions(one, perms::all);
    std::filesystem::permissions(path, perms::none);
    auto const child = fork();
    if (!child) {
        if (!getuid() && setuid(1)) _exit(2);  // root could write everywhere
        // The first round can't read the old value and stores its own. The second must find that
        // one, which shows that the new file lasts.
        for (auto const* expected : {"", "new"}) try {
                LocalSqliteKVS kvs(path, false);
                if (kvs.Get("kept").value_or("") != expected) _exit(3);
                kvs.Set("kept", "new");
            } catch (const std::exception&) { _exit(4); }
        _exit(0);
    }
    int status = 0;
    waitpid(child, &status, 0);
    // Exit codes 2, 3 and 4 tell a failed change of user, a wrong value and an exception apart; 3
    // would show up here as 768.
    EXPECT_EQ(status, 0);
}

TEST_F(LocalSqliteKvs, AForeignFileRaisesCorruption) {
    std::filesystem::create_directories(folder / "deep");
    std::ofstream(path) << std::string(5000, '#');
    EXPECT_THROW(LocalSqliteKVS(path, true), DatabaseCorruptionException);
    EXPECT_THROW(LocalSqliteKVS(folder / "deep", true), std::runtime_error);  // a folder
    // Its first bytes can't be read, as with a bad sector.
    EXPECT_THROW(LocalSqliteKVS("/proc/self/mem", true), DatabaseCorruptionException);
    // Code 1 is SQLite's general error, so the text must decide. Code 5 only means that the
    // database is busy.
    EXPECT_THROW(Sqlite3Plugin::ResultCode::CheckCorruption(1, "Unsupported File Format"), DatabaseCorruptionException);
    EXPECT_NO_THROW(Sqlite3Plugin::ResultCode::CheckCorruption(5, "busy"));
}
}  // namespace
}  // namespace quivel

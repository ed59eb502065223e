// Compares writing 100,000 keys into the key-value store with plain SQLite. Both use one transaction.
#include "framework/assets/local_sqlite_kvs.h"

#include <sqlite3.h>

#include <algorithm>
#include <cstdio>
#include <filesystem>

#include "clock.h"

namespace {
constexpr int keys = 100'000, rounds = 7;
// Gives a different key for each i, because 1,000,003 is prime and larger than the number of keys.
// The keys come in scattered order, as Key(200) is "assets/group6/file_583797.pakrel". The largest
// product is about 792 million, which still fits an int.
std::string Key(int i) {
    return "assets/group" + std::to_string(i % 97) + "/file_" + std::to_string(i * 7919 % 1'000'003) + ".pakrel";
}
// Each value has 32 characters: 26 fixed ones and a number from 100000 to 199999.
std::string Value(int i) {
    return std::string("0123456789abcdef0123456789").substr(0, 26) + std::to_string(100'000 + i);
}

double Time(auto&& run) { return bench::Milliseconds(run, bench::RealTime); }

double Plain(const std::string& path) {
    sqlite3* db = nullptr;
    sqlite3_open(path.c_str(), &db);
    auto const run = [db](const char* sql) { sqlite3_exec(db, sql, nullptr, nullptr, nullptr); };
    run("CREATE TABLE t (k TEXT NOT NULL, v TEXT NOT NULL, PRIMARY KEY(k));");
    // Opening the file and creating the table are not timed, but the commit is. Store draws the
    // same line, so the two numbers can be compared.
    double const time = Time([&] {
        run("BEGIN;");
        sqlite3_stmt* insert = nullptr;
        sqlite3_prepare_v2(db, "REPLACE INTO t(k,v)VALUES(?,?);", -1, &insert, nullptr);
        for (int i = 0; i < keys; ++i) {
            // SQLITE_STATIC tells SQLite not to copy the bytes, so both strings must live until
            // the statement has been stepped. Binding temporaries would leave it with dangling
            // pointers.
            auto const key = Key(i), value = Value(i);
            sqlite3_bind_text(insert, 1, key.data(), int(key.size()), SQLITE_STATIC);
            sqlite3_bind_text(insert, 2, value.data(), int(value.size()), SQLITE_STATIC);
            sqlite3_step(insert);
            // A statement must be reset before new values can be bound to it.
            sqlite3_reset(insert);
        }
        sqlite3_finalize(insert);
        run("COMMIT;");
    });
    sqlite3_close(db);
    return time;
}

double Store(const std::string& path) {
    quivel::LocalSqliteKVS kvs(path, true);
    return Time([&] {
        kvs.Transaction([&] {
            for (int i = 0; i < keys; ++i) kvs.Set(Key(i), Value(i));
        });
    });
}
}  // namespace

int main() {
    auto const folder = std::filesystem::temp_directory_path() / "bench_kvs";
    std::vector<double> plain, store;
    for (int round = 0; round < rounds; ++round) {
        // Both databases start empty in each round. Otherwise REPLACE would have to delete old
        // rows from the second round on.
        std::filesystem::remove_all(folder);
        std::filesystem::create_directories(folder);
        plain.push_back(Plain(folder / "plain.db"));
        store.push_back(Store(folder / "store.db"));
    }
    std::filesystem::remove_all(folder);
    std::ranges::sort(plain);
    std::ranges::sort(store);
    // With seven rounds, index 3 is the median. The last number divides the two medians.
    std::printf("plain SQLite %.0f ms, store %.0f ms: %.2f times\n", plain[rounds / 2], store[rounds / 2],
                store[rounds / 2] / plain[rounds / 2]);
}

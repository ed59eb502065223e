/*
 * Keeps texts by key in one SQLite table, through statements that are prepared once in the
 * constructor, and can mirror the whole table in memory. With the mirror, Get answers from memory
 * alone, so every change goes to both places. A failed write doesn't throw by itself: it sets
 * writeFailed_, and Transaction turns that flag into a rollback, a reload of the mirror and an
 * exception.
 */
#include "local_sqlite_kvs.h"

#include <unistd.h>

#include <cerrno>
#include <filesystem>
#include <utility>

#include "engine/core/log.h"

namespace quivel {
using namespace Sqlite3Plugin;

LocalSqliteKVS::LocalSqliteKVS(const std::string& path, bool enableCache) {
    std::error_code ignored;  // if this fails, opening the file fails, too
    if (auto const folder = std::filesystem::path(path).parent_path(); !folder.empty())
        std::filesystem::create_directories(folder, ignored);
    // Delete a file that belongs to another user, because nothing could be written to it.
    for (auto const& file : {path, path + "-journal"})
        if (access(file.c_str(), R_OK | W_OK) != 0 && errno == EACCES) std::filesystem::remove(file, ignored);
    if (!_db.OpenWritable(path)) throw std::runtime_error("Failed to open LocalKVS at " + path);
    // The table must exist before the statements below are prepared, because SQLite looks up its
    // tables and columns at that point.
    if (!_db.Exec("CREATE TABLE IF NOT EXISTS t (k TEXT NOT NULL, v TEXT NOT NULL, PRIMARY KEY(k));"))
        throw std::runtime_error("Failed to initialize LocalKVS at " + path);
    _keyQuery = std::make_unique<PreparedQuery>(_db, "SELECT v FROM t WHERE k=?;");
    _upsertQuery = std::make_unique<PreparedQuery>(_db, "REPLACE INTO t(k,v)VALUES(?,?);");
    _deleteQuery = std::make_unique<PreparedQuery>(_db, "DELETE FROM t WHERE k=?;");
    _likeQuery = std::make_unique<PreparedQuery>(_db, "SELECT k FROM t WHERE k LIKE ? ESCAPE '!';");
    _selectAllQuery = std::make_unique<PreparedQuery>(_db, "SELECT k FROM t;");
    _enableCache = enableCache;
    LoadCache();
}

void LocalSqliteKVS::LoadCache() {
    // Starts from nothing, because after a rollback the cache still holds changes that the table
    // has lost.
    _tableCache.clear();
    if (!_enableCache) return;
    Query count(_db, "SELECT COUNT(*) FROM t;");
    if (count.Step()) _tableCache.reserve(std::size_t(count.GetInt(0)));
    Query rows(_db, "SELECT k,v FROM t;");
    while (rows.Step()) _tableCache.insert_or_assign(rows.GetText(0).value_or(""), rows.GetText(1).value_or(""));
}

std::optional<std::string> LocalSqliteKVS::Get(const std::string& key) const {
    if (_enableCache) {
        auto const found = _tableCache.find(key);
        // A miss is final, since the cache holds every row.
        return found == _tableCache.end() ? std::nullopt : std::optional(found->second);
    }
    PreparedQuery::Use const use(*_keyQuery);
    _keyQuery->BindTextInPlace(1, key);
    return _keyQuery->Step() ? _keyQuery->GetText(0) : std::nullopt;
}

void LocalSqliteKVS::Run(PreparedQuery& query) {
    query.Step();
    if (query.LastCode() == ResultCode::SQLITE_DONE) return;
    // The flag stays set until the next Transaction begins, so later failures aren't logged before
    // that.
    if (std::exchange(writeFailed_, true)) return;  // with a full disk, every row would log it
    engine::LogError(savePath() + ": a change was not written: code " + std::to_string(query.LastCode()));
}

void LocalSqliteKVS::Set(const std::string& key, const std::string& value) {
    // The cache takes the value before the write has succeeded. Inside a Transaction, a failure is
    // undone by LoadCache.
    if (_enableCache) _tableCache.insert_or_assign(key, value);
    PreparedQuery::Use const use(*_upsertQuery);
    _upsertQuery->BindTextInPlace(1, key);
    _upsertQuery->BindTextInPlace(2, value);
    Run(*_upsertQuery);
}

void LocalSqliteKVS::Delete(const std::string& key) {
    if (_enableCache && !_tableCache.erase(key)) return;  // if it isn't in the cache, it isn't in the table
    PreparedQuery::Use const use(*_deleteQuery);
    _deleteQuery->BindTextInPlace(1, key);
    Run(*_deleteQuery);
}

void LocalSqliteKVS::DeleteAll() {
    if (_db.Exec("DELETE FROM t;"))
        _tableCache.clear();
    else
        writeFailed_ = true;
}

void LocalSqliteKVS::Transaction(const std::function<void()>& block) {
    if (!_db.Begin()) throw std::runtime_error("Failed to begin LocalKVS transaction");
    // A failure from before this block must not make the block fail.
    writeFailed_ = false;
    try {
        block();
        // Set, Delete and DeleteAll only raise the flag, so their failures surface here, before
        // anything is committed.
        if (writeFailed_ || !_db.Commit()) throw std::runtime_error("Failed to write LocalKVS transaction");
    } catch (...) {
        try {
            if (_db.IsInTransaction()) _db.Rollback();  // SQLite may have done it already
            LoadCache();
        } catch (const std::exception& e) {  // log it only, so that the first error is reported
            engine::LogError(savePath() + ": " + e.what());
        }
        throw;
    }
}

std::vector<std::string> LocalSqliteKVS::Keys(PreparedQuery& query) const {
    std::vector<std::string> keys;
    while (query.Step()) keys.push_back(query.GetText(0).value_or(""));
    return keys;
}

std::vector<std::string> LocalSqliteKVS::FindLike(const std::string& pattern) const {
    PreparedQuery::Use const use(*_likeQuery);
    _likeQuery->BindTextInPlace(1, pattern);
    return Keys(*_likeQuery);
}
std::vector<std::string> LocalSqliteKVS::GetAll() const {
    PreparedQuery::Use const use(*_selectAllQuery);
    return Keys(*_selectAllQuery);
}

std::string LocalSqliteKVS::EscapeLikePattern(std::string_view text) {
    std::string escaped;
    for (char const c : text) {
        // Puts "!" before each special character, so "a_1%" becomes "a!_1!%" and matches only
        // itself. "!" is doubled for the same reason.
        if (std::string_view("_%[!").find(c) != std::string_view::npos) escaped += '!';
        escaped += c;
    }
    return escaped;
}

void LocalSqliteKVS::DisableCache() {
    // From here on, Get uses its statement, and LoadCache leaves the cache empty after a rollback.
    _enableCache = false;
    _tableCache.clear();
}
}  // namespace quivel

/*
 * Wraps the C interface of SQLite so that a damaged file stands apart from other errors: results
 * that mean corruption become a DatabaseCorruptionException, while other failures end as false, or
 * as a runtime_error if a statement can't be prepared. DBProxy owns the connection, and a Query
 * compiles one statement on it. Step then moves from row to row, and the getters read the current
 * row. With a PreparedQuery the cycle is bind, step, Reset, and then bind again.
 */
#include "sqlite3_plugin.h"

#include <sqlite3.h>

#include <algorithm>
#include <utility>

#include "engine/core/log.h"

#undef SQLITE_OK
#undef SQLITE_CORRUPT
#undef SQLITE_NOTADB
#undef SQLITE_ROW
#undef SQLITE_DONE

namespace quivel::Sqlite3Plugin {
namespace {
using engine::LogError;

// Folds only ASCII letters, for example 'F' (70) to 'f' (102). An empty text never matches, so the
// default errMsg of CheckCorruption has no effect.
bool ContainsIgnoringCase(std::string_view text, std::string_view find) {
    auto const lower = [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; };
    return std::search(text.begin(), text.end(), find.begin(), find.end(),
                       [&](char a, char b) { return lower(a) == lower(b); }) != text.end();
}
}  // namespace

void ResultCode::CheckCorruption(int rc, std::string_view errMsg) {
    // Extended codes keep the basic code in their low byte: 267 & 0xff is 11, which is
    // SQLITE_CORRUPT.
    int const kind = rc & 0xff;                              // the other bits are details
    // Compared as a whole, because its low byte is the general I/O error, which alone doesn't
    // prove damage.
    bool const isUnreadable = rc == SQLITE_IOERR_CORRUPTFS;  // a bad sector, for example after a power cut
    if (kind == SQLITE_NOTADB || kind == SQLITE_CORRUPT || isUnreadable) throw DatabaseCorruptionException(rc);
    // SQLite reports this case with its general error code, so only the text identifies it. The
    // exception carries SQLITE_NOTADB instead of rc.
    if (ContainsIgnoringCase(errMsg, "unsupported file format")) throw DatabaseCorruptionException(SQLITE_NOTADB);
}

// ---- connections

bool DBProxy::Opened(int code, std::string_view message) {
    if (code == ResultCode::SQLITE_OK) return true;
    LogError(std::string(message) + std::to_string(code));
    return false;
}

bool DBProxy::Open(const std::string& fileName, const std::string& vfsName) {
    dbPath = fileName;
    // SQLite usually sets DBHandle even if opening fails. CloseDB or the destructor releases it.
    if (!Opened(sqlite3_open_v2(fileName.c_str(), &DBHandle, SQLITE_OPEN_READONLY,
                                vfsName.empty() ? nullptr : vfsName.c_str()),
                "sqlite3_open failed: code "))
        return false;
    for (auto* pragma : {"pragma journal_mode=OFF", "pragma synchronous=0", "pragma locking_mode=EXCLUSIVE"})
        Exec(pragma);
    return true;
}

bool DBProxy::OpenWritable(const std::string& fileName) {
    dbPath = fileName;
    // Some network disks refuse all locks. The program's own lock already prevents other writers.
    constexpr int flags = SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE | SQLITE_OPEN_EXRESCODE;
    // "unix-none" is the VFS without file locks. SQLITE_OPEN_EXRESCODE makes later calls return
    // extended codes too, which CheckCorruption needs to recognize SQLITE_IOERR_CORRUPTFS.
    int const code = sqlite3_open_v2(fileName.c_str(), &DBHandle, flags, "unix-none");
    ResultCode::CheckCorruption(code);
    if (!Opened(code, "sqlite3_open failed: ")) return false;
    try {
        // The journal is a file, so that an interrupted transaction can be undone after a crash.
        for (auto* pragma : {"pragma locking_mode=EXCLUSIVE", "pragma journal_mode=TRUNCATE", "pragma synchronous=1"})
            Exec(pragma);
    } catch (...) {
        // Closed before the exception leaves, so that the caller can delete the file and open it
        // again with the same object.
        CloseDB();
        throw;
    }
    return true;
}

bool DBProxy::Exec(const std::string& sql) {
    char* message = nullptr;
    int const code = sqlite3_exec(DBHandle, sql.c_str(), nullptr, nullptr, &message);
    if (code == ResultCode::SQLITE_OK) return true;
    // Copied first, because the message belongs to SQLite's allocator and is freed before the text
    // is used. It can be null.
    std::string const text = message ? message : "";
    sqlite3_free(message);
    LogError("sqlite3_exec failed (code " + std::to_string(code) + ": " + text + ") with sql: " + sql);
    // Comes after the log entry, because it may throw and the sql would then go unrecorded.
    ResultCode::CheckCorruption(code, text);
    return false;
}

void DBProxy::CloseDB() {
    if (!DBHandle) return;
    // The handle is cleared first, so a second call, such as the destructor's, does nothing. If
    // statements still exist, sqlite3_close_v2 delays the real closing until the last one is
    // finalized.
    int const code = sqlite3_close_v2(std::exchange(DBHandle, nullptr));
    if (code != ResultCode::SQLITE_OK) LogError("failed to close db at " + dbPath + ": " + std::to_string(code));
}

// Asks SQLite instead of counting Begin and Commit, so it is also right after SQLite has rolled
// back by itself because of an error.
bool DBProxy::IsInTransaction() const { return DBHandle && !sqlite3_get_autocommit(DBHandle); }

// ---- statements

Query::Query(DBProxy& proxy, std::string_view sql) {
    // The size is passed because a string_view needn't end with a zero. Only the first statement
    // in sql is compiled. On failure _stmt stays null, so the throwing constructor leaks nothing.
    code_ = sqlite3_prepare_v2(proxy.DBHandle, sql.data(), int(sql.size()), &_stmt, nullptr);
    if (code_ == ResultCode::SQLITE_OK) return;
    ResultCode::CheckCorruption(code_, sqlite3_errmsg(proxy.DBHandle));
    throw std::runtime_error("sqlite3_prepare_v2 failed(code " + std::to_string(code_) +
                             ") with sql: " + std::string(sql));
}
Query::~Query() { sqlite3_finalize(_stmt); }  // returns the last step's error again, which was handled there

bool Query::Step() {
    code_ = sqlite3_step(_stmt);
    if (code_ == ResultCode::SQLITE_ROW) return true;
    // False means either the end or an error without corruption. LastCode tells them apart: it is
    // SQLITE_DONE at the end.
    ResultCode::CheckCorruption(code_);
    return false;
}

int Query::GetInt(int i) const { return sqlite3_column_int(_stmt, i); }
double Query::GetDouble(int i) const { return sqlite3_column_double(_stmt, i); }
std::optional<std::string> Query::GetText(int i) const {
    auto const* text = reinterpret_cast<const char*>(sqlite3_column_text(_stmt, i));
    if (!text) return {};
    // The size must be read after sqlite3_column_text, which may convert the value and so change
    // its length. Using it also keeps zero bytes inside the text.
    return std::string(text, std::size_t(sqlite3_column_bytes(_stmt, i)));
}
std::optional<std::string> Query::GetBlob(int i) const {
    auto const* bytes = static_cast<const char*>(sqlite3_column_blob(_stmt, i));
    int const size = sqlite3_column_bytes(_stmt, i);
    // SQLite gives a null pointer for a blob of length 0, so NULL and an empty blob both end in
    // the log entry below.
    if (size) return std::string(bytes, std::size_t(size));
    LogError("null blob at idx: " + std::to_string(i));
    return {};
}
bool Query::IsNull(int i) const { return sqlite3_column_type(_stmt, i) == SQLITE_NULL; }

bool PreparedQuery::Bound(int code, std::string_view kind, int i) {
    if (code == ResultCode::SQLITE_OK) return true;
    LogError("sqlite3_bind_" + std::string(kind) + " error at idx " + std::to_string(i) + ": code " +
             std::to_string(code));
    ResultCode::CheckCorruption(code);
    return false;
}
bool PreparedQuery::BindText(int i, std::string_view text) {
    // A null pointer would bind NULL, so an empty view without data is replaced by "" and stays an
    // empty text.
    return Bound(sqlite3_bind_text(_stmt, i, text.data() ? text.data() : "", int(text.size()), SQLITE_TRANSIENT),
                 "text", i);
}
bool PreparedQuery::BindTextInPlace(int i, std::string_view text) {
    return Bound(sqlite3_bind_text(_stmt, i, text.data() ? text.data() : "", int(text.size()), SQLITE_STATIC), "text",
                 i);
}
bool PreparedQuery::BindInt(int i, int value) { return Bound(sqlite3_bind_int(_stmt, i, value), "int", i); }
bool PreparedQuery::BindDouble(int i, double value) { return Bound(sqlite3_bind_double(_stmt, i, value), "double", i); }
// Needed before new values can be bound. Bindings survive it, so a parameter that isn't bound
// again keeps its last value.
void PreparedQuery::Reset() { sqlite3_reset(_stmt); }
}  // namespace quivel::Sqlite3Plugin

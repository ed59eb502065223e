// SQLite connections and statements. Only for one thread.
#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>

struct sqlite3;
struct sqlite3_stmt;

namespace quivel::Sqlite3Plugin {
// The file is damaged or isn't a database. Delete it and start again.
struct DatabaseCorruptionException : std::runtime_error {
    explicit DatabaseCorruptionException(int code)
        : std::runtime_error("Database is corrupted: code " + std::to_string(code)), code(code) {}
    int code;
};

struct ResultCode {
    static constexpr int SQLITE_OK = 0, SQLITE_CORRUPT = 11, SQLITE_NOTADB = 26, SQLITE_ROW = 100, SQLITE_DONE = 101;
    static void CheckCorruption(int rc, std::string_view errMsg = {});  // throws if the result means corruption
};

class Query;
class PreparedQuery;

class DBProxy {
public:
    DBProxy() = default;
    ~DBProxy() { CloseDB(); }
    DBProxy(const DBProxy&) = delete;

    bool Open(const std::string& fileName, const std::string& vfsName = {});  // read-only
    bool OpenWritable(const std::string& fileName);                           // creates the file if it is missing
    bool IsOpen() const { return DBHandle != nullptr; }
    void CloseDB();

    bool Exec(const std::string& sql);
    bool Begin() { return Exec("BEGIN;"); }
    bool Commit() { return Exec("COMMIT;"); }
    bool Rollback() { return Exec("ROLLBACK;"); }
    bool Vacuum() { return Exec("VACUUM;"); }
    bool IsInTransaction() const;

    sqlite3* DBHandle = nullptr;
    std::string dbPath;

private:
    bool Opened(int code, std::string_view message);
};

class Query {
public:
    Query(DBProxy&, std::string_view sql);  // throws if the statement is invalid
    ~Query();
    Query(const Query&) = delete;

    bool Step();  // returns true if there is a row
    int LastCode() const { return code_; }
    int GetInt(int i) const;  // columns count from 0
    double GetDouble(int i) const;
    std::optional<std::string> GetText(int i) const;  // none if it is NULL
    std::optional<std::string> GetBlob(int i) const;  // none if it is empty
    bool IsNull(int i) const;

protected:
    sqlite3_stmt* _stmt = nullptr;
    int code_ = 0;
};

// For statements that run many times.
class PreparedQuery : public Query {
public:
    using Query::Query;
    bool BindText(int i, std::string_view text);         // parameters count from 1
    bool BindTextInPlace(int i, std::string_view text);  // doesn't copy the text, which must exist until Reset
    bool BindInt(int i, int value);
    bool BindDouble(int i, double value);
    void Reset();  // never fails, because Step has reported the error

    // Always resets the statement at its end.
    struct Use {
        explicit Use(PreparedQuery& query) : query(query) {}
        ~Use() { query.Reset(); }
        Use(const Use&) = delete;
        PreparedQuery& query;
    };

private:
    bool Bound(int code, std::string_view kind, int i);
};
}  // namespace quivel::Sqlite3Plugin

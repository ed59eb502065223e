// Texts by key in an SQLite file. With the cache, lookups don't read the file.
#pragma once
#include <functional>
#include <memory>
#include <unordered_map>
#include <vector>

#include "framework/assets/sqlite3_plugin.h"

namespace quivel {
class ILocalKVS {
public:
    virtual ~ILocalKVS() = default;
    virtual const std::string& savePath() const = 0;
    virtual std::optional<std::string> Get(const std::string& key) const = 0;
    virtual void Set(const std::string& key, const std::string& value) = 0;
    virtual void Delete(const std::string& key) = 0;
    virtual void DeleteAll() = 0;
    // Makes all changes of the block or, if it throws or they can't be written, none. Then it throws.
    virtual void Transaction(const std::function<void()>& block) = 0;
    virtual void Optimize() = 0;
};

class LocalSqliteKVS : public ILocalKVS {
public:
    // Throws DatabaseCorruptionException if the file is damaged or isn't a database. Then delete it and start again.
    LocalSqliteKVS(const std::string& path, bool enableCache);
    static std::unique_ptr<LocalSqliteKVS> Open(const std::string& path, bool enableCache) {
        return std::make_unique<LocalSqliteKVS>(path, enableCache);
    }

    const std::string& savePath() const override { return _db.dbPath; }
    std::optional<std::string> Get(const std::string& key) const override;
    void Set(const std::string& key, const std::string& value) override;
    void Delete(const std::string& key) override;
    void DeleteAll() override;
    void Transaction(const std::function<void()>& block) override;
    void Optimize() override { _db.Vacuum(); }

    std::vector<std::string> FindLike(const std::string& pattern) const;  // "!" escapes special characters
    static std::string EscapeLikePattern(std::string_view text);
    std::vector<std::string> GetAll() const;
    void DisableCache();

private:
    void LoadCache();
    void Run(Sqlite3Plugin::PreparedQuery&);
    std::vector<std::string> Keys(Sqlite3Plugin::PreparedQuery&) const;

    Sqlite3Plugin::DBProxy _db;
    std::unique_ptr<Sqlite3Plugin::PreparedQuery> _keyQuery, _upsertQuery, _deleteQuery, _likeQuery, _selectAllQuery;
    bool _enableCache = false, writeFailed_ = false;
    std::unordered_map<std::string, std::string> _tableCache;
};
}  // namespace quivel

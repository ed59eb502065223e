// The hash (MD5) of each downloaded file, by folder and name. Changes are collected and written together, or by Flush.
// If an entry is lost, the file is just downloaded again.
#pragma once
#include "framework/assets/local_sqlite_kvs.h"

namespace quivel {
class ManifestDatahashKVS {
public:
    explicit ManifestDatahashKVS(const std::string& path) : kvs_(path, true) {}
    ~ManifestDatahashKVS();  // flushes

    const std::string& savePath() const { return kvs_.savePath(); }
    std::string Get(const std::string& name) const;  // "" if there is none
    void Set(const std::string& name, const std::string& hash) { fresh_.insert_or_assign(name, hash); }
    void Set(const std::unordered_map<std::string, std::string>& hashes);
    void Delete(const std::string& name);
    void DeleteAll();
    void DeleteByList(const std::vector<std::string>& names);
    void Forget(const std::vector<std::string>& names);  // the same as DeleteByList, but doesn't shrink the file
    void DeleteByPrefix(std::string_view prefix);
    void Transaction(const std::function<void()>& block) { kvs_.Transaction(block); }
    void Optimize() { kvs_.Optimize(); }
    void DisableCache() { kvs_.DisableCache(); }
    std::vector<std::string> GetAll();
    std::vector<std::string> FindLike(const std::string& escapedPattern);
    static std::string EscapeLikePattern(std::string_view text) { return LocalSqliteKVS::EscapeLikePattern(text); }

    void Flush();
    std::size_t FreshCount() const { return fresh_.size(); }

private:
    LocalSqliteKVS kvs_;
    std::unordered_map<std::string, std::string> fresh_;  // not written yet
};
}  // namespace quivel

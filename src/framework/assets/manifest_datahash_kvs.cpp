/*
 * Collects new hashes in fresh_ and writes them to the store in one transaction at Flush. Get
 * looks in fresh_ first, because its values are newer, while the listings flush first, because
 * they read only the store.
 */
#include "framework/assets/manifest_datahash_kvs.h"

#include "engine/core/log.h"

namespace quivel {
ManifestDatahashKVS::~ManifestDatahashKVS() {
    // An exception that leaves a destructor would end the program.
    try {
        Flush();
    } catch (const std::exception& e) { engine::LogError(savePath() + ": " + e.what()); }
}

std::string ManifestDatahashKVS::Get(const std::string& name) const {
    if (!fresh_.empty())
        if (auto const found = fresh_.find(name); found != fresh_.end()) return found->second;
    return kvs_.Get(name).value_or("");
}

void ManifestDatahashKVS::Set(const std::unordered_map<std::string, std::string>& hashes) {
    for (auto& [name, hash] : hashes) fresh_.insert_or_assign(name, hash);
}

void ManifestDatahashKVS::Delete(const std::string& name) {
    // Both places must lose the entry, or the next Flush would write it back.
    fresh_.erase(name);
    kvs_.Delete(name);
}

void ManifestDatahashKVS::DeleteAll() {
    fresh_.clear();
    kvs_.DeleteAll();
    kvs_.Optimize();
}

void ManifestDatahashKVS::Forget(const std::vector<std::string>& names) {
    try {
        kvs_.Transaction([&] {
            for (auto& name : names) Delete(name);
        });
    } catch (const std::exception&) {  // a full disk: delete them in memory, and write it when there is space
        // The rollback has restored the stored hashes. The empty text hides them, since Get finds
        // it first.
        for (auto& name : names) fresh_.insert_or_assign(name, "");
        throw;
    }
}

void ManifestDatahashKVS::DeleteByList(const std::vector<std::string>& names) {
    if (names.empty()) return;
    Forget(names);
    kvs_.Optimize();
}

void ManifestDatahashKVS::DeleteByPrefix(std::string_view prefix) {
    DeleteByList(FindLike(EscapeLikePattern(prefix) + "%"));
}

std::vector<std::string> ManifestDatahashKVS::GetAll() {
    Flush();
    return kvs_.GetAll();
}
std::vector<std::string> ManifestDatahashKVS::FindLike(const std::string& escapedPattern) {
    Flush();
    return kvs_.FindLike(escapedPattern);
}

void ManifestDatahashKVS::Flush() {
    if (fresh_.empty()) return;
    kvs_.Transaction([this] {
        for (auto& [name, hash] : fresh_) kvs_.Set(name, hash);
    });
    // Reached only after a commit. If the transaction throws, the entries stay for the next Flush.
    fresh_.clear();
}
}  // namespace quivel

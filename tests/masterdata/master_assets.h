// Provides tables from memory, in place of downloaded bundles.
#pragma once
#include <map>
#include <set>

#include "engine/core/log.h"
#include "masterdata/master_tables.h"

// Bundles are counted rather than flagged: loading one twice puts it in the open multiset twice,
// and each removal takes one copy back. With isWaiting set, callbacks queue until Answer runs them
// one by one, oldest first.
struct MemoryAssets : quivel::IMasterAssets {
    // Tables that a test doesn't set have only their title row.
    MemoryAssets() {
        // Thirty commas after the word make a title row of 31 columns.
        for (auto& row : quivel::MasterTables::All())
            texts["Master/" + std::string(row.path)] = "title" + std::string(30, ',') + "\n";
        // These two tables start without even a title row.
        texts["Master/etc/color_code"] = texts["Master/ai/ai_basic"] = "";
    }
    void LoadAssetGroup(const std::vector<std::string>& bundles, std::function<void()> loaded) override {
        groups.push_back(bundles);
        for (auto& bundle : bundles) open.insert(bundle);
        if (isWaiting)
            waiting.push_back(std::move(loaded));
        else
            loaded();
    }
    void RemoveAssetGroup(const std::vector<std::string>& bundles) override {
        // Erasing by iterator removes one copy, where erasing by value would drop every copy. The
        // bundle must be open, since end() can't be erased.
        for (auto& bundle : bundles) open.erase(open.find(bundle));
    }
    std::optional<std::string> LoadText(std::string_view path) override {
        auto const text = texts.find(std::string(path));
        return text == texts.end() ? std::nullopt : std::optional(text->second);
    }
    bool IsKnown(std::string_view bundle) override { return known.contains(bundle); }
    void Answer() {
        // The callback leaves the queue before it runs, so it may itself load another group.
        auto const loaded = std::move(waiting.at(0));
        waiting.erase(waiting.begin());
        loaded();
    }
    void Add(std::string_view table, std::string_view lines) { texts["Master/" + std::string(table)] += lines; }
    void Texts(std::string_view table, std::string_view entries) {
        // Replaces the whole text table, unlike Add, which appends rows. The entries are bare JSON
        // pairs without braces.
        texts["Master/text/" + std::string(table)] = R"({"f": {"Jpn": {)" + std::string(entries) + "}}}";
    }

    std::map<std::string, std::string> texts;
    std::multiset<std::string> open;
    std::set<std::string, std::less<>> known;
    std::vector<std::vector<std::string>> groups;
    std::vector<std::function<void()>> waiting;
    bool isWaiting = false;
};

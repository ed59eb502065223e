// Sleeves, emblems and titles, their categories and series, and the cards of prebuilt decks.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "framework/util/system_text.h"

namespace quivel {
class CsvColumns;
class MasterTexts;

struct Cosmetic {
    std::int64_t Id = 0;
    std::string Name;
    std::string Path;  // path of its picture
    int CategoryId = 0;
    bool IsNew = false;  // owned, but not seen yet

    bool IsEnableInCurrentLanguage() const { return language.IsEnableInCurrentLanguage(); }
    bool IsAcquired() const { return isAcquired && IsEnableInCurrentLanguage(); }
    void Acquired();
    void SetNew() { IsNew = true; }
    void UnsetNew() { IsNew = false; }

protected:
    void ReadLanguages(CsvColumns&);
    MasterLocalizeSetting language;
    bool isAcquired = false;
};

struct Sleeve : Cosmetic {
    static constexpr float REGULAR_SPEC_POWER = 20, EX_SPEC_POWER = 40;
    static constexpr std::string_view table = "sleeve/sleeve_master";
    Sleeve(CsvColumns&, const MasterTexts&);
    static std::int64_t FallbackId() { return 3000011; }
    bool IsPremiumSleeve = false;
};

struct Emblem : Cosmetic {
    static constexpr std::string_view table = "emblem/emblem_data";
    Emblem(CsvColumns&, const MasterTexts&);
    static std::int64_t FallbackId();
    bool IsSpecial = false;
};

struct Degree : Cosmetic {
    static constexpr std::string_view table = "degree/degree_data";
    Degree(CsvColumns&, const MasterTexts&);
    static std::int64_t FallbackId();
    bool IsSpecial = false, IsPremium = false;
    std::string AchievementText;  // how the player earns it
};

template <class Row>
class CosmeticMgr {
public:
    bool Add(Row row) {  // returns false and changes nothing if the id exists
        if (!places_.try_emplace(row.Id, list_.size()).second) return false;
        list_.push_back(std::move(row));
        return true;
    }
    const std::vector<Row>& GetList() const { return list_; }
    std::vector<const Row*> GetAcquiredList() const {
        std::vector<const Row*> acquired;
        for (auto& row : list_)
            if (row.IsAcquired()) acquired.push_back(&row);
        return acquired;
    }
    bool IsContainsInMaster(std::int64_t id) const { return places_.contains(id); }

    // Returns the fallback if the id is unknown or hidden in this language, or none if the fallback is missing, too.
    const Row* Get(std::int64_t id) const {
        for (std::int64_t wanted : {id, Row::FallbackId()})
            if (auto place = places_.find(wanted); place != places_.end())
                if (auto& row = list_[place->second]; row.IsEnableInCurrentLanguage()) return &row;
        return nullptr;
    }
    std::string_view GetResourcePath(std::int64_t id) const {
        auto* row = Get(id);
        return row ? std::string_view(row->Path) : std::string_view();
    }
    // These change the row that Get() returns. If the id is unknown or hidden in this language, that is the fallback.
    void Acquired(std::int64_t id) { Change(id, &Cosmetic::Acquired); }
    void SetNew(std::int64_t id) { Change(id, &Cosmetic::SetNew); }
    void UnsetNew(std::int64_t id) { Change(id, &Cosmetic::UnsetNew); }

private:
    void Change(std::int64_t id, void (Cosmetic::*how)()) {
        if (auto* row = const_cast<Row*>(Get(id))) (row->*how)();
    }
    std::vector<Row> list_;
    std::unordered_map<std::int64_t, std::size_t> places_;
};
using SleeveMgr = CosmeticMgr<Sleeve>;
using EmblemMgr = CosmeticMgr<Emblem>;
struct DegreeMgr : CosmeticMgr<Degree> {
    std::string GetMaskTexturePath(std::int64_t id) const;
};

// A row of a category table.
struct CosmeticCategory {
    int Id = 0;
    std::string Name;
};
using SleeveCategory = CosmeticCategory;
using EmblemCategory = CosmeticCategory;
using DegreeCategory = CosmeticCategory;

struct BaseSeriesData {
    int Id = 0;
    std::string Name, Introduction;
    std::string TitlePath, DrumrollPath;  // paths of pictures
};
using SleeveSeries = BaseSeriesData;
using BuildDeckSeries = BaseSeriesData;
struct LeaderSkinSeries : BaseSeriesData {
    std::string SetName;
    bool IsLargeImage = false;
};

struct BuildDeckCard {
    int Id = 0;  // id of the deck
    int CardId = 0, Number = 0;
    bool IsSpotCard = false;
};
}  // namespace quivel

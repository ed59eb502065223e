/*
 * Builds sleeves, emblems and titles from table rows and joins them with what the player owns. The
 * constructors look up their id in the acquired lists of PlayerRecords, so those lists must be
 * filled before the rows are read; later gains come in through Acquired.
 */
#include "masterdata/cosmetics.h"

#include <algorithm>

#include "masterdata/cards/csv_columns.h"
#include "masterdata/master_texts.h"
#include "masterdata/player_records.h"

namespace quivel {
void Cosmetic::Acquired() {
    // Without this return, a repeated call would mark an item as new that the player has already
    // seen.
    if (IsAcquired()) return;
    isAcquired = IsNew = true;
}

// Consumes nine cells, one flag each, so its place among the reads matters: the constructors call
// it after all their other columns.
void Cosmetic::ReadLanguages(CsvColumns& columns) {
    std::array<bool, 9> shown;
    for (bool& flag : shown) flag = columns.Flag();
    language = MasterLocalizeSetting(shown);
}

Sleeve::Sleeve(CsvColumns& columns, const MasterTexts& texts) {
    Id = columns.Long();
    Name = texts.GetSleeveText(columns.NextValue());
    Path = columns.Text();
    CategoryId = columns.Int();
    IsPremiumSleeve = columns.Flag();
    ReadLanguages(columns);
    // IsNew stays false, so items that were owned before loading don't show up as new.
    isAcquired = PlayerRecords::Current().acquiredSleeveList.contains(Id);
}

Emblem::Emblem(CsvColumns& columns, const MasterTexts& texts) {
    Id = columns.Long();
    IsSpecial = columns.Flag();
    Name = texts.GetEmblemText(columns.NextValue());
    Path = columns.Text();
    CategoryId = columns.Int();
    ReadLanguages(columns);
    isAcquired = PlayerRecords::Current().acquiredEmblemList.contains(Id);
}
std::int64_t Emblem::FallbackId() { return PlayerRecords::Current().DefaultEmblemId; }

Degree::Degree(CsvColumns& columns, const MasterTexts& texts) {
    Id = columns.Int();
    IsSpecial = columns.Flag();
    Name = texts.GetDegreeText(columns.NextValue());
    Path = columns.Text();
    // An empty key leaves AchievementText empty, without a lookup.
    if (auto const key = columns.NextValue(); !key.empty()) AchievementText = texts.GetDegreeAchievementText(key);
    CategoryId = columns.Int();
    IsPremium = columns.Flag();
    ReadLanguages(columns);
    isAcquired = PlayerRecords::Current().acquiredDegreeList.contains(Id);
}
std::int64_t Degree::FallbackId() { return PlayerRecords::Current().DefaultDegreeId; }

std::string DegreeMgr::GetMaskTexturePath(std::int64_t id) const {
    auto* const degree = Get(id);
    // Get may return the fallback, so the name uses the id of the row found: an unknown 7 with a
    // default title 1 gives "degree_mask_1". The wanted id is used only if there is no fallback
    // either.
    return "degree_mask_" + std::to_string(degree ? degree->Id : id);
}
}  // namespace quivel

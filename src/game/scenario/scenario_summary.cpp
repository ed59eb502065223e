/*
 * Loads a section's table and keeps the rows of one class, under a key made from chapter and sub
 * chapter. The constructor only starts the load; its callback fills the rows, sets isRead and then
 * calls isReady. Until then GetData finds nothing and logs an error, so callers should wait for
 * isReady or IsValid.
 */
#include "game/scenario/scenario_summary.h"

#include "engine/assets/asset.h"
#include "engine/core/log.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/csv.h"
#include "framework/data/numbers.h"
#include "game/game_assets.h"
#include "game/scenario/scenario_id.h"

namespace quivel {
// An empty cell must not become 0, which would give the key "3a_0" instead of "3a".
static std::optional<int> PartIn(std::string_view cell) {
    return cell.empty() ? std::nullopt : std::optional(ToNumber<int>(cell));
}
ScenarioSummary::ScenarioSummary(int sectionId, std::optional<int> sectionClassId, std::function<void()> isReady) {
    auto const name = "scenario_text_summary_" + std::to_string(sectionId);
    file_.Load({GetAssetTypePath(name, AssetLoadPathType::StoryText, false)},
               [table = std::weak_ptr(table_), name, clan = sectionClassId.value_or(0), isReady = std::move(isReady)] {
                   auto const to = table.lock();
                   if (!to) return;
                   auto const* file =
                       GameAssets::Load<engine::TextAsset>(GetAssetTypePath(name, AssetLoadPathType::StoryText, true));
                   // If a row throws, those before it stay, and the table still counts as read.
                   try {
                       CsvTable const csv(file ? file->text : std::string(), true);
                       // Seven cells are needed because row[6] is the last one used. Of two rows
                       // with the same key, the first one stays.
                       for (CsvRow const row : csv)
                           if (row.size() >= 7 && ToNumber<int>(row[0]) == clan)
                               to->rows.try_emplace(CreateKey(row[1], PartIn(row[2])),
                                                    Data{std::string(row[3]), std::string(row[4]), std::string(row[5]),
                                                         std::string(row[6])});
                   } catch (const std::exception& fault) { engine::LogError(name + ": " + fault.what()); }
                   // Set before the call, so that isReady can already rely on IsValid.
                   to->isRead = true;
                   if (isReady) isReady();
               });
}
std::string ScenarioSummary::CreateKey(std::string_view chapterId, std::optional<int> subChapterId) {
    std::string key(chapterId);
    // Rows and requests share this key: sub chapter 2 of "3a" gives "3a_2", and SUB_CHAPTER_ALL
    // gives "3a", the row without a sub chapter.
    if (subChapterId && *subChapterId != ScenarioId::SUB_CHAPTER_ALL) key += "_" + std::to_string(*subChapterId);
    return key;
}
const ScenarioSummary::Data& ScenarioSummary::GetData(std::string_view chapterId,
                                                      std::optional<int> subChapterId) const {
    static Data const none;
    auto const found = table_->rows.find(CreateKey(chapterId, subChapterId));
    if (found != table_->rows.end()) return found->second;
    engine::LogError("チャプター 「" + std::string(chapterId) +
                     "」 の ScenarioSummary のデータが見つかりませんでした。");
    return none;
}
}  // namespace quivel

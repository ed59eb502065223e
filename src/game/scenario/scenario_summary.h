// Titles and summaries of a section's chapters. The table is only loaded while somebody uses it.
#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>

#include "framework/assets/resources_manager.h"

namespace quivel {
class ScenarioSummary {
public:
    struct Data {
        // summaries of earlier chapters, and of the parts before and after the battle
        std::string Title, PastSummary, BeforeSummary, AfterSummary;
    };
    // isReady is called once, even if the table is missing or damaged. Then there are no texts.
    ScenarioSummary(int sectionId, std::optional<int> sectionClassId, std::function<void()> isReady = {});
    bool IsValid() const { return table_->isRead; }
    const Data& GetData(std::string_view chapterId, std::optional<int> subChapterId) const;  // empty if there is none
    static std::string CreateKey(std::string_view chapterId, std::optional<int> subChapterId);

private:
    struct Table {
        std::unordered_map<std::string, Data> rows;
        bool isRead = false;
    };
    std::shared_ptr<Table> table_ = std::make_shared<Table>();
    AssetGroup file_;
};
}  // namespace quivel

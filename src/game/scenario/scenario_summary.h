// Titles and summaries of a section's chapters, out of a table that is loaded for whoever shows them.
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
        std::string Title, PastSummary, BeforeSummary, AfterSummary;  // of what came before, and of both halves
    };
    // isReady is called once, also where the table is missing or damaged: then there are no texts.
    ScenarioSummary(int sectionId, std::optional<int> sectionClassId, std::function<void()> isReady = {});
    bool IsValid() const { return table_->isRead; }
    const Data& GetData(std::string_view chapterId, std::optional<int> subChapterId) const;  // empty without one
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

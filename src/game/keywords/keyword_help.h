// Help with the words of card texts: a dialog that explains them, opened at the one that was touched.
//     if (keywords::HasKeyword(card)) KeywordHelp::CreateKeyPanel(text, &label, master);
#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "engine/ui/wexel_objs.h"
#include "masterdata/cards/card_master.h"

namespace quivel {
class DialogBase;

// The rows of that dialog: words, and what they mean.
class BattleKeywordInfoListMgr : public engine::Component {
public:
    using MasterId = CardMaster::CardMasterId;
    void SetKeywordInfos(const std::vector<std::string>& currentWords, MasterId);
    void SetBuffInfos(const std::vector<int>& baseCardID,
                      const std::vector<std::string>& buff);  // what cards do to another
    void AddKeywordInfo(std::string_view keyword, std::string_view desc, engine::Color, MasterId);
    std::vector<std::string> GetKeyWordNameList() const;
    void SetScrollView(DialogBase&);
    void ScrollTo(std::string_view title) { target_ = title; }  // as soon as its rows stand
    void Fields(engine::Binder&) override;

private:
    engine::Routine RepositionTable();
    engine::Ref<engine::Table> _table;
    engine::Ref<engine::GameObject> SkillInfo;  // a row
    engine::Ref<engine::ScrollView> view_;
    struct Row {
        engine::Ref<engine::GameObject> object;
        std::string title;
    };
    std::vector<Row> SkillInfoList;
    std::string target_;
};

struct KeywordHelp {
    using MasterId = CardMaster::CardMasterId;
    // None where a blocking error is up. The label, if there is one, tells which word was touched.
    static DialogBase* CreateKeyPanel(std::string_view skillDescription, const engine::Label*, MasterId);
    static DialogBase* CreateKeyPanel(const std::vector<std::string>& keywordList, const engine::Label*, MasterId);
    static std::optional<std::string> TouchedWord(const engine::Label&);

    // The word under the finger, or all of them while something else is pressed, change their colour meanwhile.
    static void SetKeyWordColor(engine::Label&);
    static void SetLabelColorEvent(engine::Label&, engine::GameObject& inClickObject);
};
}  // namespace quivel

// Explains the keywords in card texts. The dialog opens at the word that the player has touched:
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

// The rows of the dialog: keywords and explanations.
class BattleKeywordInfoListMgr : public engine::Component {
public:
    using MasterId = CardMaster::CardMasterId;
    void SetKeywordInfos(const std::vector<std::string>& currentWords, MasterId);
    // changes that other cards have made to a card
    void SetBuffInfos(const std::vector<int>& baseCardID, const std::vector<std::string>& buff);
    void AddKeywordInfo(std::string_view keyword, std::string_view desc, engine::Color, MasterId);
    std::vector<std::string> GetKeyWordNameList() const;
    void SetScrollView(DialogBase&);
    void ScrollTo(std::string_view title) { target_ = title; }  // when its rows are ready
    void Fields(engine::Binder&) override;

private:
    engine::Routine RepositionTable();
    engine::Ref<engine::Table> _table;
    engine::Ref<engine::GameObject> SkillInfo;  // template of a row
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
    // Returns null while a blocking error is open. label: used to find the touched word.
    static DialogBase* CreateKeyPanel(std::string_view skillDescription, const engine::Label*, MasterId);
    static DialogBase* CreateKeyPanel(const std::vector<std::string>& keywordList, const engine::Label*, MasterId);
    static std::optional<std::string> TouchedWord(const engine::Label&);

    // Changes the colour of the touched word while it is pressed. While another object is pressed, changes all
    // keywords.
    static void SetKeyWordColor(engine::Label&);
    static void SetLabelColorEvent(engine::Label&, engine::GameObject& inClickObject);
};
}  // namespace quivel

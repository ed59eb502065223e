// Cards that can be had, with a tab for each class. Whoever offers them says what their plates tell and what becomes of a
// tap:
//     if (auto* const picker = CardPicker::Open(title)) picker->Show(offers);
// After an exchange he shows the new ones: the class stays, and the list, if it has the same cards, stands still.
#pragma once
#include <functional>
#include <memory>

#include "game/widgets/simple_scroll_view.h"
#include "game/widgets/tab_list.h"
#include "net/requests/shop/exchange_tasks.h"

namespace quivel {
class CardListTemplate;
class DialogBase;

struct CardOffer {
    int cardId = 0;
    std::string name;
    std::string detail = {};            // what it costs, or what comes with it
    std::string note = {};              // what became of it already
    std::function<void()> onTake = {};  // none: there is no button
    bool canBeTaken = true;             // else the button is grey
    // With a toggle in place of the button.
    std::function<void()> onLeaveOut = {};
    bool isLeftOut = false, canBeLeftOut = false;
};

class CardPlate : public engine::Component {  // "UI/layoutParts/Shop/CardPlate"
public:
    void Show(const CardOffer&, std::function<void()> openDetail);
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::GameObject> cardRoot, leftOutMark;
    engine::Ref<engine::Label> nameLabel, heldLabel, detailLabel, noteLabel;
    engine::Ref<engine::Button> takeButton;
    engine::Ref<engine::Toggle> leaveOutToggle;
    engine::Ref<CardListTemplate> card_;
};

class CardPicker : public engine::Component {  // "UI/layoutParts/Shop/CardPicker"
public:
    struct Options {
        int firstClass = 0;                 // 1: there are no neutral ones
        bool areEmptyClassesShown = false;  // else their tabs are grey
        bool hasOkButton = false;
    };
    static CardPicker* Open(const std::string& title, const Options&);  // none: a blocking error is up
    void Show(CardsByClass<CardOffer>);
    void SetHeadText(std::string_view text) { headLabel->text = text; }
    engine::Button& HeadButton() const { return *headButton; }  // hidden
    DialogBase& Dialog() const { return *dialog_; }
    void Fields(engine::Binder&) override;

private:
    const std::vector<CardOffer>& Shown() const { return cards_[std::size_t(classId_)]; }
    void AddTabs();
    void ShowClass(int classId);
    void FillRow(int row, engine::GameObject& plate);
    std::vector<std::string> FilesOf(int row) const;
    engine::Ref<TabList> tabs;
    engine::Ref<SimpleScrollViewUI> list;
    engine::Ref<engine::Label> headLabel;
    engine::Ref<engine::Button> headButton;
    engine::Ref<engine::GameObject> noCards;
    engine::Ref<DialogBase> dialog_;
    Options options_;
    CardsByClass<CardOffer> cards_;
    int classId_ = -1;  // -1: none so far
    std::shared_ptr<void> loading_;
};
}  // namespace quivel

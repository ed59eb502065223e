// A dialog with cards that the player can get, and a tab for each class. The caller sets the texts of the plates and
// what happens on a tap:
//     if (auto* const picker = CardPicker::Open(title)) picker->Show(offers);
// After an exchange, call Show again with the new offers. The class stays selected. If the cards are the same, the
// scroll position stays, too.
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
    std::string detail = {};            // the cost, or what comes with the card
    std::string note = {};              // why it can't be taken again, for example
    std::function<void()> onTake = {};  // if empty, there is no button
    bool canBeTaken = true;             // if false, the button is grey
    // If set, a toggle replaces the button.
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
        int firstClass = 0;                 // 1 if there are no neutral cards
        bool areEmptyClassesShown = false;  // if false, tabs of empty classes are grey
        bool hasOkButton = false;
    };
    static CardPicker* Open(const std::string& title, const Options&);  // null while an error dialog blocks others
    void Show(CardsByClass<CardOffer>);
    void SetHeadText(std::string_view text) { headLabel->text = text; }
    engine::Button& HeadButton() const { return *headButton; }  // hidden at first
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
    int classId_ = -1;  // -1: none yet
    std::shared_ptr<void> loading_;
};
}  // namespace quivel

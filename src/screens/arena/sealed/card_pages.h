// Dialogs that show cards in pages. Buttons and swipes turn the pages, and a tapped card is shown large.
//     CardGroupDialog::Open(Text("Sealed_ObtainCard_0001"), {{"Glass Harbour", {{id, 2}, …}}, …});
//     CardSelectDialog::Open({id, …}, [](int chosen) { … }, [] { … });
#pragma once
#include <functional>

#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "game/cardlists/card_list_template.h"
#include "game/widgets/page_flick.h"

namespace quivel {
class DialogBase;

class CardPages : public engine::Component {
public:
    void Fields(engine::Binder&) override;

protected:
    void Load(std::vector<int> cardIds);                                 // calls Make when the cards' files are loaded
    virtual void Make() = 0;                                             // creates a face for each card
    virtual void SetActivePage(int page) = 0;                            // page: from 0
    void ShowPages(int count);                                           // starts with the first page
    CardListTemplate* MakeFace(int cardId, engine::GameObject& parent);  // null if the card is unknown

private:
    void Turn(int by);
    void GoTo(int page);
    void HearSwipes(engine::EventListener&);
    engine::Ref<engine::Button> _previousPageButton, _nextPageButton;
    engine::Ref<engine::GameObject> _dragCollider, dot_;
    engine::Ref<engine::Grid> _paginationDots;
    std::vector<engine::Ref<engine::Widget>> dots_;
    std::vector<int> ids_;
    AssetGroup files_;
    PageFlick flick_;
    int page_ = 0, pages_ = 0;
};

struct CardGroupDialogCardGroup {
    struct Cards {
        int id = 0, count = 0;
        bool operator==(const Cards&) const = default;
    };
    std::string GroupName;
    std::vector<Cards> CardInfoList;
    bool operator==(const CardGroupDialogCardGroup&) const = default;
};

// Cards under headings, in two rows of eight. A group that doesn't fit continues on the next page, with its name again.
class CardGroupDialog : public CardPages {  // "UI/layoutParts/Arena/CardGroups"
public:
    static constexpr int ROW_NUM_MAX = 2, COL_NUM_MAX = 8;
    using Page = std::vector<CardGroupDialogCardGroup>;
    static std::vector<Page> CreatePageInfo(const std::vector<CardGroupDialogCardGroup>&);
    static DialogBase* Open(std::string_view title, std::vector<CardGroupDialogCardGroup>);  // null after an error
    void Fields(engine::Binder&) override;

private:
    void Make() override;
    void SetActivePage(int page) override;
    engine::Ref<engine::GameObject> groupName_, cardPool_;
    std::vector<engine::Ref<engine::GameObject>> names_;
    std::vector<Page> _pageInfoList;
    std::vector<std::vector<engine::Ref<CardListTemplate>>> faces_;  // by page
};

// Lets the player choose a card. Shows three on a page, and how many copies the player has.
class CardSelectDialog : public CardPages {  // "UI/layoutParts/Arena/CardChoice"
public:
    static constexpr int MAX_NUM_PER_PAGE = 3;
    // The dialog stays open until selectCallback closes it.
    static DialogBase* Open(std::vector<int> cardIds, std::function<void(DialogBase&, int cardId)> selectCallback);
    void Fields(engine::Binder&) override;

private:
    void Make() override;
    void SetActivePage(int page) override;
    engine::Ref<engine::Label> _instructionLabel;
    engine::Ref<engine::Grid> _objectsGrid;
    engine::Ref<engine::GameObject> choice_;
    std::vector<engine::Ref<engine::GameObject>> _dialogObjectList;
    std::vector<int> cards_;
    std::function<void(int cardId)> selectCallback_;
};
}  // namespace quivel

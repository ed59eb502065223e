/*
 * Shows cards in dialogs whose pages turn by button or swipe. Open fills the dialog and passes the
 * card ids to Load; once the files are there, Make creates the faces for all pages and ends with
 * ShowPages, which shows the first. From then on, Turn checks the range, and GoTo updates the
 * arrows, the dots and, through SetActivePage, the cards. Turning a page creates no new faces.
 * Open must store the dialog's own lists before it calls Load, because Make reads them.
 */
#include "screens/arena/sealed/card_pages.h"

#include <algorithm>

#include "game/player/player_holdings.h"
#include "game/ui/ui_host.h"
#include "screens/cards/card_detail.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;
using engine::Vec3;
using CardGroup = CardGroupDialogCardGroup;

// ---- pages

static const CardParameter* CardOf(int id) {
    auto const master = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
    return master ? master->GetCardParameterFromId(id) : nullptr;
}
void CardPages::Fields(engine::Binder& b) {
    b("previousPageButton", _previousPageButton), b("nextPageButton", _nextPageButton),
        b("dragCollider", _dragCollider);
    b("paginationDots", _paginationDots), b.Template("paginationDot", dot_);
}
// Until ShowPages runs, pages_ is 0 and Turn refuses every step, so swipes made while loading do
// nothing.
void CardPages::Load(std::vector<int> cardIds) {
    for (auto const& button : {_previousPageButton, _nextPageButton}) button->gameObject().SetActive(false);
    _previousPageButton->onClick.Set([this] { Turn(-1); });
    _nextPageButton->onClick.Set([this] { Turn(1); });
    HearSwipes(engine::EventListener::Get(*_dragCollider));
    AssetGroup::Names files;
    for (int const id : cardIds) {
        if (auto const* const card = CardOf(id)) CardListTemplate::AddFiles(*card, files);
        // Keeps each id once, in order of first appearance, as the list that a tapped face hands
        // to the detail view.
        if (!std::ranges::count(ids_, id)) ids_.push_back(id);
    }
    files_.Load(std::move(files), [self = Ref(*this)] {
        if (self) self->Make();
    });
}
CardListTemplate* CardPages::MakeFace(int cardId, GameObject& parent) {
    auto const* const card = CardOf(cardId);
    if (!card) return nullptr;
    auto& face = CardListTemplate::Make(parent);
    face.Show(*card);
    auto& heard = face.AddColliderToFrame(1);
    heard.onClick.Add([this, cardId](GameObject&) {
        CardDetailUI::Open({.cardIds = ids_, .cardId = cardId, .IsPopularityVote = true});
    });
    HearSwipes(heard);
    return &face;
}
// Used for the drag collider and for each face, so a swipe can also start on a card. They all
// share flick_, whose Turn gives 0 as long as no page is to be turned.
void CardPages::HearSwipes(engine::EventListener& heard) {
    heard.onDragStart.Add([this](GameObject&) { flick_.Begin(); });
    heard.onDrag.Add([this](GameObject&, engine::Vec2 way) {
        if (int const by = flick_.Turn(way.x)) Turn(by);
    });
}
void CardPages::ShowPages(int count) {
    pages_ = count;
    // A single page gets no dots.
    for (int i = 0; count > 1 && i < count; ++i) {
        auto& dot = engine::AddChild(_paginationDots->gameObject(), *dot_);
        dot.SetActive(true);
        dots_.emplace_back(dot.NeedComponent<engine::Widget>());
    }
    _paginationDots->Reposition();
    GoTo(0);
}
// The pages don't wrap round: a step beyond the first or last one is dropped without a sound.
void CardPages::Turn(int by) {
    if (page_ + by < 0 || page_ + by >= pages_) return;
    UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
    GoTo(page_ + by);
}
void CardPages::GoTo(int page) {
    page_ = page;
    _previousPageButton->gameObject().SetActive(page > 0);
    _nextPageButton->gameObject().SetActive(page + 1 < pages_);
    for (int i = 0; i < int(dots_.size()); ++i) dots_[std::size_t(i)]->alpha = i == page ? 1 : 0.35f;
    SetActivePage(page);
}

// ---- groups

std::vector<CardGroupDialog::Page> CardGroupDialog::CreatePageInfo(const std::vector<CardGroup>& groups) {
    // Groups of 20 and 10 cards show the split: 16 cards fill the first page, the other 4 take one
    // row of the second, 8 of the next group take its other row, and the last 2 go to a third
    // page.
    std::vector<Page> pages;
    Page page;
    int rows = 0;
    for (auto const& [name, cards] : groups) {
        auto from = cards.begin();
        // The body runs once even for an empty group. Here rows is below ROW_NUM_MAX, so each pass
        // takes at least one card if there are some left, and the loop ends.
        do {
            auto const count = std::min<std::ptrdiff_t>((ROW_NUM_MAX - rows) * COL_NUM_MAX, cards.end() - from);
            page.push_back({name, {from, from + count}});
            from += count;
            rows += std::max(1, (int(count) + COL_NUM_MAX - 1) / COL_NUM_MAX);  // an empty group still shows its name
            if (rows < ROW_NUM_MAX) continue;
            pages.push_back(std::exchange(page, {}));
            rows = 0;
        } while (from != cards.end());
    }
    if (!page.empty()) pages.push_back(std::move(page));
    return pages;
}
DialogBase* CardGroupDialog::Open(std::string_view title, std::vector<CardGroup> groups) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::XL);
    dialog->SetTitleLabel(title);
    dialog->SetButtonLayout(DialogButtonLayout::OkBtn);
    dialog->IsEnableOpenSe = false;
    auto& content = FillDialog<CardGroupDialog>(*dialog, "UI/layoutParts/Arena/CardGroups");
    content._pageInfoList = CreatePageInfo(groups);
    std::vector<int> ids;
    for (auto const& group : groups)
        for (auto const& card : group.CardInfoList) ids.push_back(card.id);
    content.Load(std::move(ids));
    return dialog;
}
void CardGroupDialog::Make() {
    constexpr float CARD_SCALE = 0.7f;
    for (auto const& page : _pageInfoList) {
        auto& faces = faces_.emplace_back();
        for (auto const& group : page)
            for (auto const& [id, count] : group.CardInfoList) {
                auto* const face = MakeFace(id, *cardPool_);
                // The slot is added before the check, so an unknown card keeps an empty one.
                // SetActivePage walks the faces in step with the cards and would otherwise place
                // the wrong ones.
                faces.emplace_back();
                if (!face) continue;
                faces.back() = *face;
                face->gameObject().SetLocalScale(Vec3(CARD_SCALE));
                face->SetNum(count);
            }
    }
    ShowPages(int(_pageInfoList.size()));
}
// Headings are made anew for each page, while the faces are hidden and reused. y runs downwards
// from 0: the first row of faces lies at -36 - 73 = -109, a second row of the same group at -283.
// After a group of one row, the next heading is moved by -210.
void CardGroupDialog::SetActivePage(int shown) {
    constexpr float CellWidth = 122, RowHeight = 174, NameHeight = 36, ToPicture = 73;
    for (auto const& name : std::exchange(names_, {})) name->Destroy();
    for (auto const& faces : faces_)
        for (auto const& face : faces)
            if (face) face->gameObject().SetActive(false);
    auto face = faces_.at(std::size_t(shown)).begin();
    float y = 0;
    for (auto const& group : _pageInfoList.at(std::size_t(shown))) {
        auto& name = engine::AddChild(*cardPool_, *groupName_);
        name.SetActive(true);
        name.SetLocalPosition(groupName_->LocalPosition() + Vec3(0, y, 0));
        ShowTexts(name, {group.GroupName});
        names_.emplace_back(name);
        y -= NameHeight;
        int const count = int(group.CardInfoList.size());
        for (int i = 0; i < count; ++i, ++face) {
            if (!*face) continue;
            auto& object = (*face)->gameObject();
            object.SetActive(true);
            // The columns are centred on x = 0: the first of eight lies at 122 * -3.5 = -427, the
            // last at 427.
            object.SetLocalPosition({CellWidth * (float(i % COL_NUM_MAX) - float(COL_NUM_MAX - 1) / 2),
                                     y - RowHeight * float(i / COL_NUM_MAX) - ToPicture, 0});
        }
        // Counts rows as CreatePageInfo does, including one for an empty group, so the layout
        // matches its division into pages.
        y -= RowHeight * float(std::max(1, (count + COL_NUM_MAX - 1) / COL_NUM_MAX));
    }
}
void CardGroupDialog::Fields(engine::Binder& b) {
    CardPages::Fields(b);
    b("cardPool", cardPool_), b.Template("groupName", groupName_);
}

// ---- a choice

DialogBase* CardSelectDialog::Open(std::vector<int> cardIds, std::function<void(DialogBase&, int)> selectCallback) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("Sealed_RewardCardSelect_0001"));
    dialog->SetButtonLayout(DialogButtonLayout::CloseBtn);
    auto& content = FillDialog<CardSelectDialog>(*dialog, "UI/layoutParts/Arena/CardChoice");
    content._instructionLabel->text = Text("Sealed_RewardCardSelect_0002");
    // A choice is passed on only while the dialog exists and is in its WAIT scene; otherwise the
    // tap is dropped. The callback can therefore use the dialog it receives.
    content.selectCallback_ = [select = std::move(selectCallback), dialog = Ref(*dialog)](int id) {
        if (dialog && dialog->GetNowScene() == DialogBase::DialogScene::WAIT) select(*dialog, id);
    };
    // This copy must be taken before the next line moves the ids away.
    content.cards_ = cardIds;
    content.Load(std::move(cardIds));
    return dialog;
}
void CardSelectDialog::Make() {
    for (int const id : cards_) {
        auto& choice = engine::AddChild(_objectsGrid->gameObject(), *choice_);
        choice.name = "choice" + std::to_string(_dialogObjectList.size() + 1);
        choice.SetActive(true);
        auto* const face = MakeFace(id, choice);
        // Removing the choice of an unknown card keeps _dialogObjectList without gaps, so the
        // pages fill up and the numbers in the names stay consecutive.
        if (!face) {
            choice.Destroy();
            continue;
        }
        face->gameObject().SetLocalScale(Vec3(0.84f));
        face->gameObject().SetLocalPosition({0, 17, 0});
        face->HideNum();
        auto const& own = PlayerHoldings::Current();
        // Copies that count only with the flag set are shown apart: 3 with it and 2 without give 2
        // and a coloured +1.
        int const lent = own.GetPossessionCardNum(id, true) - own.GetPossessionCardNum(id, false);
        ShowTexts(choice, {Text("Sealed_RewardCardSelect_0005",
                                {own.GetPossessionCardNum(id, false),
                                 lent > 0 ? "[fcd24a]+" + std::to_string(lent) + "[-]" : std::string()})});
        choice.GetComponentsInChildren<engine::Button>(true).at(0)->onClick.Set([this, id] { selectCallback_(id); });
        _dialogObjectList.emplace_back(choice);
    }
    // Rounds up: 7 choices give (7 + 2) / 3 = 3 pages.
    ShowPages((int(_dialogObjectList.size()) + MAX_NUM_PER_PAGE - 1) / MAX_NUM_PER_PAGE);
}
void CardSelectDialog::SetActivePage(int page) {
    for (int i = 0; i < int(_dialogObjectList.size()); ++i)
        _dialogObjectList[std::size_t(i)]->SetActive(i / MAX_NUM_PER_PAGE == page);
    // Later pages are aligned with the first card of the first page.
    _objectsGrid->pivot = page > 0 ? engine::Pivot::Left : engine::Pivot::Center;
    auto& grid = _objectsGrid->gameObject();
    // On a full first page the three cells lie at -cellWidth, 0 and cellWidth, so a later page has
    // to start at -cellWidth.
    grid.SetLocalPosition({page > 0 ? -_objectsGrid->cellWidth : 0, grid.LocalPosition().y, grid.LocalPosition().z});
    // Comes last, to lay out the choices just made active with the new pivot.
    _objectsGrid->Reposition();
}
// The base call binds the page buttons, the dots and the drag collider, which Load and ShowPages
// use.
void CardSelectDialog::Fields(engine::Binder& b) {
    CardPages::Fields(b);
    b("instructionLabel", _instructionLabel), b("objectsGrid", _objectsGrid), b.Template("choice", choice_);
}
}  // namespace quivel

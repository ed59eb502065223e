/*
 * Shows the cards from opened packs page by page, with duplicates merged into one card and a
 * number. Create opens the dialog and hands the cards to Init, which relies on creator_ from Awake
 * and shows page 0. ViewCardList takes a page's faces from loaded_ or requests them through
 * LoadCardList; either way CompleteLoadCard fills the grids, places the groups and requests the
 * next page in advance.
 */
#include "screens/shop/opening/pack_result.h"

#include <algorithm>
#include <set>

#include "engine/core/templates.h"
#include "game/decks/deck_data.h"
#include "game/game_assets.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_host.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
using engine::GameObject;

static constexpr auto Master = CardMaster::CardMasterId::Default;

// ---- dividing cards into pages
std::vector<GachaResultBuyCardPack::Page> GachaResultBuyCardPack::DivideIntoPages(
    const std::vector<CardPack>& ordered) {
    std::vector<Page> pages;
    // Starts as if a page were full, so the first card opens a page. Its rarity must not be 0, or
    // pages.back() would run on an empty list; Init lets only 1 to 4 through.
    int row = MAX_ROW_IN_PAGE, column = 0, rarity = 0;
    for (auto const& card : ordered) {
        // The exchange comes first so that rarity is updated even when the row is full. Nine cards
        // of rarity 4 and three of rarity 3 give rows of 8, 1 and 3: two on the first page, one on
        // the second.
        bool const isNewRow = card.rarity != std::exchange(rarity, card.rarity) || column == MAX_COLUMN_RARELITY;
        column = isNewRow ? 1 : column + 1;
        if (isNewRow && ++row > MAX_ROW_IN_PAGE) {
            pages.emplace_back();
            row = 1;
        }
        pages.back().push_back(card);
    }
    return pages;
}
void GachaResultBuyCardPack::Init(const std::vector<CardPack>& cards) {
    std::vector<CardPack> distinct;
    for (auto const& card : cards) {
        if (card.rarity < 1 || card.rarity > 4) continue;
        // The first copy goes into the list and later ones only raise the number. If a later copy
        // has the leader skin, its flag passes to the first.
        if (++numbers_[card.card_id] == 1)
            distinct.push_back(card);
        else if (card.IsFreePackLeaderSkin)
            std::ranges::find(distinct, card.card_id, &CardPack::card_id)->IsFreePackLeaderSkin = true;
    }
    std::vector<int> ids;
    for (auto const& card : distinct) ids.push_back(card.card_id);
    std::vector<CardPack> ordered;
    for (int const id : SortIDList(ids, Master))
        ordered.push_back(*std::ranges::find(distinct, id, &CardPack::card_id));
    // Must be stable, so that cards of equal rarity keep the order from SortIDList.
    std::ranges::stable_sort(ordered, std::greater(), &CardPack::rarity);
    pages_ = DivideIntoPages(ordered);
    ViewCardList(0);
}
// The player owns the cards, but this device's card data is too old to show them.
static DialogBase* TellOfUnknownCards(std::size_t count) {
    return UiHost::Get().OpenDialog(
        {.title = Text("Shop_0010"), .text = Text("Shop_UnknownCards", {int(count)}), .isWrapText = true});
}
DialogBase* GachaResultBuyCardPack::Create(const PackOpenDetail& opened) {
    auto const master = CardMaster::GetInstance(Master);
    auto const isKnown = [&](const CardPack& card) { return master && master->CardExists(card.card_id); };
    // One known card is enough for the normal dialog. Without master data, or with an empty list,
    // the message appears instead.
    if (std::ranges::none_of(opened.pack_list, isKnown)) return TellOfUnknownCards(opened.pack_list.size());
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::XL);
    dialog->SetTitleLabel(Text("Shop_0010"));
    dialog->SetButtonLayout(DialogButtonLayout::OkBtn);
    dialog->SetButtonLineVisible(false);  // it would run through the names of the lower cards
    dialog->OpenSe = SeType::NONE;
    FillDialog<GachaResultBuyCardPack>(*dialog, "UI/layoutParts/PackResult").Init(opened.pack_list);
    return dialog;
}

// ---- pages
void GachaResultBuyCardPack::Awake() {
    creator_ = std::make_unique<CardCreator>(*cardObjPool);
    m_buttonNext->onClick.Add([this] { Turn(1); });
    m_buttonPrev->onClick.Add([this] { Turn(-1); });
    HearSwipes(engine::EventListener::Get(*dragPanel));
}
void GachaResultBuyCardPack::HearSwipes(engine::EventListener& heard) {
    heard.onDragStart.Add([this](GameObject&) { flick_.Begin(); });
    heard.onDrag.Add([this](GameObject&, engine::Vec2 way) {
        if (int const by = flick_.Turn(way.x)) Turn(by);
    });
}
void GachaResultBuyCardPack::Update() { creator_->Tick(); }
void GachaResultBuyCardPack::OnDestroy() { SetCenterLoading(false); }
void GachaResultBuyCardPack::SetCenterLoading(bool isVisible) {
    // Only a change gets through, so repeated calls neither stack loading views nor close one
    // twice.
    if (std::exchange(isLoadingShown_, isVisible) == isVisible) return;
    auto* const host = UiHost::Find();
    if (!host) return;
    if (isVisible)
        host->LoadingViews().CreateInSceneCenter({.force = true});
    else
        host->LoadingViews().CloseInSceneCenter(true, false);
}
void GachaResultBuyCardPack::Turn(int by) {
    int const to = currentPage + by;
    // A request beyond either end, during loading or with card details open is dropped without a
    // sound.
    if (isLoadingShown_ || detail_ || to < 0 || to >= PageCount()) return;
    UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
    ViewCardList(to);
}
void GachaResultBuyCardPack::ViewCardList(int page) {
    // Must run before currentPage changes, because it hands back the faces of the page that is
    // being left. On the first call that list is still empty.
    for (auto& face : loaded_[currentPage])
        if (face.face) creator_->Keep(face.face->gameObject());
    for (auto const& group : groups) group->SetActive(false);
    currentPage = page;
    m_buttonPrev->gameObject().SetActive(page > 0);
    m_buttonNext->gameObject().SetActive(page + 1 < PageCount());
    pageLabel->text = PageCount() > 1 ? std::to_string(page + 1) + "/" + std::to_string(PageCount()) : "";
    if (page >= PageCount()) return;
    if (!loaded_[page].empty()) return CompleteLoadCard();
    // A page requested in advance but not yet here is requested again, now as the current one, and
    // the callback copes with both answers.
    SetCenterLoading(true);
    LoadCardList(page);
}
// Loads a page in advance, while the player looks at the one before.
void GachaResultBuyCardPack::LoadCardList(int page) {
    if (page >= PageCount() || !loaded_[page].empty()) return;
    std::vector<int> ids;
    for (auto const& card : pages_[std::size_t(page)]) ids.push_back(card.card_id);
    creator_->Request(
        std::move(ids), page == currentPage,
        [this, page](std::vector<CardObjData> faces) {
            // The first answer is moved into loaded_, which leaves nothing for the loop below to
            // destroy. A second one finds the page filled, and its faces are destroyed.
            if (loaded_[page].empty()) loaded_[page] = std::move(faces);
            for (auto& again : faces) again.Destroy();  // the page was requested twice
            if (page == currentPage && isLoadingShown_) CompleteLoadCard();
        },
        Master);
}
void GachaResultBuyCardPack::CompleteLoadCard() {
    SetCenterLoading(false);
    GachaLayoutEffect::Objects withLeader;
    for (auto const& face : loaded_[currentPage]) {
        auto const& page = pages_[std::size_t(currentPage)];
        // Matches by id, so the order of the faces doesn't matter, but each id has to be on this
        // page.
        auto const& card = *std::ranges::find(page, face.ids, &CardPack::card_id);
        AddCardObjToGrid(card, face);
        if (card.IsFreePackLeaderSkin) withLeader.emplace_back(face.face->gameObject());
    }
    ShowGroups();
    _particleTexture->Setup("gch_result_skin_1", std::move(withLeader));
    LoadCardList(currentPage + 1);
}
void GachaResultBuyCardPack::AddCardObjToGrid(const CardPack& card, const CardObjData& data) {
    auto& face = *data.face;
    auto& object = face.gameObject();
    auto const rarity = std::size_t(card.rarity - 1);
    groups[rarity]->SetActive(true);
    object.SetParent(&grids[rarity]->gameObject(), false);
    object.SetLayer(gameObject().layer, true);
    object.SetLocalScale(engine::Vec3(CARD_SCALE));
    object.name = "card" + std::to_string(card.card_id);
    object.SetActive(true);
    face.SetNum(numbers_[card.card_id]);
    face.ShowNewLabel(PlayerHoldings::Current().IsNewCard(card.card_id));
    object.NeedComponent<engine::BoxCollider>();
    auto& heard = engine::EventListener::Get(object);
    heard.onClick.Set([this, id = card.card_id](GameObject&) {
        if (detail_) return;
        std::vector<int> ids;
        for (auto const& each : pages_[std::size_t(currentPage)]) ids.push_back(each.card_id);
        if (auto* const opened = CardDetailUI::Open({.cardIds = std::move(ids), .cardId = id})) detail_ = *opened;
    });
    // A face comes through here each time its page is shown. Without clearing, the handlers would
    // pile up and one drag would be handled several times.
    heard.onDragStart.Clear(), heard.onDrag.Clear();
    HearSwipes(heard);
}
void GachaResultBuyCardPack::ShowGroups() {
    constexpr float room = 880, gap = 10;  // long rows are scaled down
    GameObject* places[] = {row1.Get(), row2.Get()};
    float const shelf = row1->LocalPosition().y - row2->LocalPosition().y;
    std::size_t next = 0;
    // Goes from the rarest down, which gives it the upper row. DivideIntoPages allows two rows on
    // a page, so two places are enough.
    for (std::size_t i = groups.size(); i-- > 0;) {
        if (!groups[i]->ActiveSelf()) continue;
        auto& grid = *grids[i];
        int const count = int(grid.GetChildList().size()), columns = std::min(count, int(MAX_COLUMN_RARELITY));
        // The count is at least 1, because a group is active only after a card was added. With
        // cells 125 wide, eight columns take 1000 and shrink to 0.88, while six take 750 and keep
        // their size.
        float const width = grid.cellWidth * float(columns), scale = std::min(1.f, room / width);
        float const toMiddle = count > columns ? shelf / 2 : 0;  // a rarity with two lines fills both shelves
        groups[i]->SetParent(places[std::min<std::size_t>(next++, 1)], false);
        groups[i]->SetLocalPosition({0, -toMiddle, 0});
        // The scale below also shrinks the distance between lines, so it is divided out here and
        // two lines end up exactly one shelf apart.
        grid.cellHeight = shelf / scale;
        grid.Reposition();
        grid.gameObject().SetLocalScale(engine::Vec3(scale));
        // A width of 1000 at scale 0.88 gives -440 - 10 = -450. The group went down by toMiddle,
        // so the heading goes up by as much.
        headings[i]->gameObject().SetLocalPosition({-width * scale / 2 - gap, toMiddle, 0});
    }
}

void GachaResultBuyCardPack::Fields(engine::Binder& b) {
    b("groups", groups), b("grids", grids), b("headings", headings), b("row1", row1), b("row2", row2),
        b("cardObjPool", cardObjPool);
    b("dragPanel", dragPanel), b("buttonNext", m_buttonNext), b("buttonPrev", m_buttonPrev), b("pageLabel", pageLabel);
    b("particleTexture", _particleTexture);
}
}  // namespace quivel

/*
 * Shows cards with their counts on pages that are turned by buttons or swipes, and opens the
 * details of a tapped card. Init filters the cards and loads their files; only then are the faces
 * made, sorted and shown, and until then paging and taps do nothing. The counts decide which ids
 * are in order_, and order_ decides the page and place of each face. Every change of a count
 * therefore sorts again and then lays out the page again. Faces outlive their counts, so a card
 * that was removed can return.
 */
#include "screens/cards/confirm_pager.h"

#include <algorithm>
#include <cmath>

#include "engine/core/templates.h"
#include "game/decks/deck_data.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_host.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;

void CardSelectListConfirmPagerView::Fields(engine::Binder& b) {
    b("buttonNext", _buttonNext), b("buttonPrev", _buttonPrev), b("pagingDragPanel", _pagingDragPanel);
    b("gridCardList", _gridCardList), b("indicators", indicators), b("indicatorBase", _indicatorBase);
}
void CardSelectListConfirmPagerView::Awake() {
    _buttonNext->onClick.Add([this] { Turn(1); });
    _buttonPrev->onClick.Add([this] { Turn(-1); });
    HearSwipes(engine::EventListener::Get(*_pagingDragPanel));
    // It is only the pattern from which ShowIndicators copies its dots.
    _indicatorBase->gameObject().SetActive(false);
}
// Used for the panel and for each face. All of them share one flick_, which is begun anew at each
// drag and gives a nonzero step when a page should turn.
void CardSelectListConfirmPagerView::HearSwipes(engine::EventListener& heard) {
    heard.onDragStart.Add([this](GameObject&) { flick_.Begin(); });
    heard.onDrag.Add([this](GameObject&, engine::Vec2 way) {
        if (int const by = flick_.Turn(way.x)) Turn(by);
    });
}

// ---- the cards
void CardSelectListConfirmPagerView::Init(Copies cards, CardMaster::CardMasterId masterId, CardDetailOptions detail) {
    master_ = CardMaster::GetInstance(masterId);
    detail_ = std::move(detail);
    detail_.cardMasterId = masterId;
    _dictCardIdNum = std::move(cards);
    // Later code dereferences Card(id) without a test, so ids that the master doesn't know must go
    // here, along with cards without copies.
    std::erase_if(_dictCardIdNum, [this](auto& card) { return !Card(card.first) || card.second < 1; });
    AssetGroup::Names files;
    for (auto const& [id, num] : _dictCardIdNum) CardListTemplate::AddFiles(*Card(id), files);
    // The order matters: Sort fills order_, from which ViewCardList takes its pages, and each id
    // in order_ needs a face.
    files_.Load(std::move(files), [this] {
        CreateFaces();
        Sort();
        _isInit = true;
        ViewCardList(0);
    });
}
void CardSelectListConfirmPagerView::CreateFaces() {
    for (auto const& [id, num] : _dictCardIdNum) {
        auto const& card = *Card(id);
        auto& face = CardListTemplate::Make(_gridCardList->gameObject());
        face.gameObject().name = "card" + std::to_string(id);
        face.gameObject().SetLocalScale(engine::Vec3(CARD_SCALE));
        face.Show(card);
        face.SetNum(num);
        auto& heard = face.AddColliderToFrame(1);
        heard.onClick.Add([this, cardId = id](GameObject&) { ShowDetail(cardId); });
        // The face has a collider of its own, so it gets the swipe handlers too and a drag that
        // begins on a card can turn the page.
        HearSwipes(heard);
        bool const isResting = PlayerHoldings::Current().IsMaintenanceCard(id),
                   isOut = isResting || card.IsNotCraftDestruct();
        face.SetInfoVisible(isOut);
        // Maintenance takes precedence over the other reasons, and a card that is out for none of
        // the named ones turns gray with an empty label.
        if (isOut)
            face.SetInfoLabelText(isResting                 ? Text("System_0022")
                                  : card.IsPreReleaseCard() ? Text("Card_0245")
                                  : card.IsBasicCard()      ? Text("Card_0160")
                                                            : "");
        if (isOut) face.AttachGrayShader();
        faces_[id] = face;
    }
}
// Cards that can't be made or broken up come first. Within each group, the usual order applies.
void CardSelectListConfirmPagerView::Sort() {
    std::vector<int> ids;
    for (auto const& [id, num] : _dictCardIdNum) ids.push_back(id);
    order_ = SortIDList(ids, detail_.cardMasterId);
    // The sort is stable, so the order from SortIDList survives within the three groups: cards in
    // maintenance, others that can't be made or broken up, and the rest.
    std::ranges::stable_sort(order_, {}, [this](int id) {
        return PlayerHoldings::Current().IsMaintenanceCard(id) ? 0 : Card(id)->IsNotCraftDestruct() ? 1 : 2;
    });
}
void CardSelectListConfirmPagerView::DecrementCardNum(int cardId, int num) {
    auto const at = _dictCardIdNum.find(cardId);
    if (at == _dictCardIdNum.end()) return;
    // Taking more than there are changes nothing: 3 copies less 5 remain 3. At 0 the id leaves the
    // counts but its face stays in faces_, where IncrementCardNum looks for it.
    if (at->second >= num) at->second -= num;
    if (at->second < 1)
        _dictCardIdNum.erase(at);
    else if (auto const& face = faces_[cardId])
        face->SetNum(at->second);
    if (!_isInit) return;
    Sort();
    ViewCardList(_currentPage);
}
void CardSelectListConfirmPagerView::IncrementCardNum(int cardId, int num) {
    if (!_isInit || !faces_.contains(cardId)) return;
    // If the card had been removed, the map creates its count again from 0 before adding.
    faces_[cardId]->SetNum(_dictCardIdNum[cardId] += num);
    Sort();
    ViewCardList(_currentPage);
}
void CardSelectListConfirmPagerView::ShowDetail(int cardId) {
    if (!_isInit || _cardDetailUI) return;
    // Works on a copy, so detail_ stays intact for the next tap, while the details get the order
    // as it is now.
    auto options = detail_;
    options.cardIds = order_;
    options.cardId = cardId;
    if (auto* const opened = CardDetailUI::Open(std::move(options))) _cardDetailUI = *opened;
}

// ---- pages
void CardSelectListConfirmPagerView::Turn(int by) {
    int const to = _currentPage + by;
    // Swipes can ask for a page beyond either end, where the buttons are hidden. Such a request
    // ends here without a sound.
    if (!_isInit || _cardDetailUI || to < 0 || to >= PageCount()) return;
    UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
    ViewCardList(to);
}
void CardSelectListConfirmPagerView::ViewCardList(int page) {
    // A page may vanish when a card is removed: with 9 cards there are 2 pages, with 8 only one,
    // so page 1 falls back to 0.
    _currentPage = page < PageCount() ? page : 0;
    _buttonPrev->gameObject().SetActive(_currentPage > 0);
    _buttonNext->gameObject().SetActive(_currentPage + 1 < PageCount());
    for (auto const& [id, face] : faces_) {
        auto const at = std::ranges::find(order_, id);
        // Positions 0 to 7 give page 0 and position 8 gives page 1. Faces of removed cards aren't
        // in order_ and are hidden on every page.
        bool const isHere = at != order_.end() && int(at - order_.begin()) / CARD_NUM_PER_PAGE == _currentPage;
        face->gameObject().SetActive(isHere);
    }
    for (int const id : order_) {  // the grid arranges them in this order
        auto& object = faces_[id]->gameObject();
        // Moving each face to the end in turn leaves them all in the order of order_, behind the
        // faces of removed cards.
        object.SetSiblingIndex(object.Parent()->ChildCount() - 1);
    }
    _gridCardList->Reposition();
    ShowIndicators();
}
void CardSelectListConfirmPagerView::ShowIndicators() {
    // Dots are added when pages outnumber them but never destroyed. The loop below hides surplus
    // ones, and the only dot of a single page.
    while (int(_indicatorList.size()) < PageCount()) {
        auto& dot = engine::AddChild(indicators->gameObject(), _indicatorBase->gameObject());
        _indicatorList.emplace_back(*dot.GetComponent<engine::Sprite>());
    }
    for (int i = 0; i < int(_indicatorList.size()); ++i) {
        auto& dot = *_indicatorList[std::size_t(i)];
        dot.gameObject().SetActive(PageCount() > 1 && i < PageCount());
        dot.alpha = i == _currentPage ? 1 : 0.35f;
    }
    indicators->Reposition();
}
}  // namespace quivel

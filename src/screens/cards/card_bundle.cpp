/*
 * Keeps the card objects of one area in step with a list of ids. CreateCards reuses the cards that
 * fit, lays new ones face down and requests the faces they lack; TakeFaces later attaches these,
 * turns the cards over and destroys those that have left. Insert and Remove change single copies
 * without a rebuild. The build number tells the latest request from older ones, and `alive_` lets
 * the callback of CreateCards find out whether the bundle still exists. The filtering variant
 * keeps a second list of visible cards, and the caching variant stores faces for reuse.
 */
#include "screens/cards/card_bundle.h"

#include <algorithm>

#include "game/ui/ui_manager.h"
#include "game/widgets/fade_utility.h"

namespace quivel {
using engine::Ref;
using Cards = CardBundle::Cards;
using Ids = CardBundle::Ids;

// ---- contents
Ids CardBundle::IdList() const {
    Ids ids;
    for (auto const& card : _cardList)
        ids.insert(ids.end(), std::size_t(std::max(card->TotalCardNum(), 0)), card->CardId());
    return ids;
}
template <class Which>
static int SumOf(const Cards& cards, Which which) {
    int sum = 0;
    for (auto const& card : cards)
        if (which(*card)) sum += card->TotalCardNum();
    return sum;
}
int CardBundle::CountSum() const {
    return SumOf(_cardList, [](auto&) { return true; });
}
int CardBundle::CountOf(int cardId) const {
    return SumOf(_cardList, [=](auto& card) { return card.CardId() == cardId; });
}
int CardBundle::CountOfBase(int baseCardId) const {
    return SumOf(_cardList, [=](auto& card) { return card.Card().BaseCardId == baseCardId; });
}
int CardBundle::CountClassCard(int classId) const {
    return SumOf(_cardList, [=](auto& card) { return int(card.Card().Clan) == classId; });
}
CardBundle::Kinds CardBundle::CountEachType() const {
    Kinds kinds;
    for (auto const& card : _cardList) {
        auto const type = card->Card().CharType;
        if (type == CharaType::NORMAL) kinds.followers += card->TotalCardNum();
        if (type == CharaType::SPELL) kinds.spells += card->TotalCardNum();
        if (type == CharaType::FIELD || type == CharaType::CHANT_FIELD) kinds.amulets += card->TotalCardNum();
    }
    return kinds;
}
CardObject* CardBundle::FindWithCardId(int id) const {
    auto const at = std::ranges::find_if(_cardList, [=](auto& card) { return card->CardId() == id; });
    return at == _cardList.end() ? nullptr : at->Get();
}
CardObject* CardBundle::Find(int id, bool isNonPossession) const {
    auto const at = std::ranges::find_if(
        _cardList, [=](auto& card) { return card->CardId() == id && card->IsNonPossessionCard() == isNonPossession; });
    return at == _cardList.end() ? nullptr : at->Get();
}
static CardObject* CardAt(const Cards& cards, int idx) {
    return idx < 0 || idx >= int(cards.size()) ? nullptr : cards[std::size_t(idx)].Get();
}
static int PlaceIn(const Cards& cards, const CardObject& card) {
    auto const at = std::ranges::find_if(cards, [&](auto& one) { return one.Get() == &card; });
    return at == cards.end() ? -1 : int(at - cards.begin());
}
CardObject* CardBundle::FindWithIndex(int idx) const { return CardAt(_cardList, idx); }
int CardBundle::IndexOf(const CardObject& card) const { return PlaceIn(_cardList, card); }
bool CardBundle::IsEndRotateAnimation() const {
    return std::ranges::none_of(_cardList, [](auto& card) { return card->IsWaitingRotateAnimation(); });
}
CardBundle::Split CardBundle::CountUseCardNum(int cardId, int copies) const {
    int const owned = options_.card.rules->GetPossessionCardNum(cardId, false),
              withSpot = options_.card.rules->GetPossessionCardNum(cardId, true);
    // With 2 owned copies, 3 including spot cards, and 5 copies asked for, possession is 2, spot
    // is min(3, 1) = 1, and 2 copies remain as nonPossession.
    int const possession = std::min(owned, copies), spot = std::max(0, std::min(copies - possession, withSpot - owned));
    return {possession, spot, copies - possession - spot};
}
void CardBundle::SetNumFrom(const Ids& ids) {
    for (auto const& card : _cardList) {
        auto const use = CountUseCardNum(card->CardId(), int(std::ranges::count(ids, card->CardId())));
        if (card->IsNonPossessionCard())
            card->SetNum(use.nonPossession, 0);
        else
            card->SetNum(use.possession, use.spot);
    }
}

// ---- building
void CardBundle::Load(Ids order, CardCreator::Finish onFinish) {
    _cardCreator.Request(std::move(order), true, std::move(onFinish), Master(), options_.card.look.face);
}
void CardBundle::DestroyEach(CardObject& card) { card.gameObject().Destroy(); }
CardObject& CardBundle::CreateSleeve(int id, int main, int sub, bool isNonPossession) {
    auto options = options_.card;
    options.isNonPossessionCard = isNonPossession;
    auto& card = CardObject::Create(*_parent, id, std::move(options));
    card.SetNum(main, sub);
    // A card with a known face skips the sleeve but raises both events in the usual order, so
    // listeners see the same sequence. CreateCards adds the card to _cardList only after this
    // returns, so IndexOf still gives -1 during these events.
    if (TakeKnownFace(card)) {
        OnCreateSleeve(card);
        OnCreateCard(card);
    } else {
        card.ShowSleeve(sleeve.Get());
        OnCreateSleeve(card);
    }
    return card;
}
// The card no longer reacts to presses, fades out if it has a face, and waits in leaving_ until
// the latest build gets its faces or DestroyAll is called.
void CardBundle::Leave(CardObject& card) {
    engine::EventListener::Get(card.gameObject()).onPress.Clear();
    if (card.IsAttachedCardObjData()) FadeUtility::FadeOutGameObject(card.gameObject());
    leaving_.emplace_back(card);
}
struct CardBundle::Wanted {
    int id;
    bool isLacking;
    int main, sub;
};
std::vector<CardBundle::Wanted> CardBundle::WantedOf(const Ids& ids) const {
    std::vector<Wanted> wanted;
    std::map<int, int> copies;
    for (int const id : ids) ++copies[id];
    auto const master = CardMaster::GetInstance(Master());
    for (int const id : ids) {
        // The first occurrence takes the whole count and leaves 0, so later ones are skipped: {7,
        // 9, 7} gives two copies of 7, then one of 9.
        int const num = std::exchange(copies[id], 0);
        if (num == 0 || !master || !master->CardExists(id)) continue;
        auto const use = CountUseCardNum(id, num);
        // Without grey cards, an entry is made even if no copy is owned, with the numbers 0 and 0,
        // and lacking copies are left out. With them, own and lacking copies get separate entries.
        if (!options_.canUseNonPossessionCard || use.possession + use.spot > 0)
            wanted.push_back({id, false, use.possession, use.spot});
        if (options_.canUseNonPossessionCard && use.nonPossession > 0)
            wanted.push_back({id, true, use.nonPossession, 0});
    }
    return wanted;
}
bool CardBundle::CreateCards(Ids ids, Build how) {
    auto const call = [](auto& callback) {
        if (callback) callback();
    };
    auto const endAtOnce = [&] {
        call(how.onCreateSleeves), call(how.onFinish);
        return false;
    };
    if (!how.isSkipSameDeckCheck && hasLastIdList_ && ids == _lastIdList) return endAtOnce();

    auto const wanted = WantedOf(ids);
    auto former = std::exchange(_cardList, {});
    // If isDestroyImmediate was off, cards that left in an earlier build still stand in _cardList.
    // They are taken out here, so that they aren't reused or made to leave twice.
    std::erase_if(former, [this](auto& card) { return std::ranges::count(leaving_, card) > 0; });
    bool isNew = false, isChanged = wanted.size() != former.size();
    std::vector<Wanted> missing;
    for (std::size_t i = 0; i < wanted.size(); ++i) {
        auto const& want = wanted[i];
        auto const at = std::ranges::find_if(former, [&](auto& card) {
            return card && card->CardId() == want.id &&
                   (!options_.canUseNonPossessionCard || card->IsNonPossessionCard() == want.isLacking);
        });
        if (at == former.end()) {
            isNew = isChanged = true;
            _cardList.emplace_back(CreateSleeve(want.id, want.main, want.sub, want.isLacking));
            continue;
        }
        // A reused card at another place is a change too. Its slot in `former` is emptied, not
        // erased, so that the positions stay comparable and the cards left over are those that
        // must leave.
        isChanged |= std::size_t(at - former.begin()) != i;
        (*at)->SetNum(want.main, want.sub);
        _cardList.push_back(std::exchange(*at, {}));
    }
    _lastIdList = std::move(ids);
    hasLastIdList_ = true;
    for (auto const& card : former)
        if (card) Leave(*card);
    Ids order;
    for (auto const& card : _cardList)
        if (!card->IsAttachedCardObjData()) order.push_back(card->CardId());
    // The same cards lie in the same places and have their faces; at most their numbers have
    // changed, so there is nothing to load.
    if (!isChanged && order.empty()) return endAtOnce();
    if (!how.isDestroyImmediate)
        for (auto const& card : former)
            if (card) _cardList.push_back(card);
    // The request remembers its number. A later build or DestroyAll raises build_, and TakeFaces
    // then knows that this one is out of date. Even an empty order is requested, because TakeFaces
    // must still remove the cards that left and report the end.
    int const number = ++build_;
    call(how.onCreateSleeves);
    auto const finish = [this, alive = std::weak_ptr(alive_), how, number](std::vector<CardObjData> faces) {
        if (alive.lock())
            TakeFaces(std::move(faces), how, number);
        else
            for (auto& face : faces) face.Destroy();
    };
    Load(std::move(order), finish);
    return isNew;
}

// Gives loaded faces to cards that lie face down. Faces of an outdated build are still used if a
// card with that id waits for one, but only the latest build clears leaving_ and calls onFinish.
void CardBundle::TakeFaces(std::vector<CardObjData> faces, const Build& how, int number) {
    bool const isLatest = number == build_;
    if (isLatest)
        for (auto const& card : std::exchange(leaving_, {})) {
            std::erase(_cardList, card);
            if (card) DestroyEach(*card);
        }
    float delay = 0;
    for (auto& face : faces) {
        // Only a card without a face matches. If an own card and a grey card share an id, the
        // first face goes to one and the second to the other.
        auto const at = std::ranges::find_if(
            _cardList, [&](auto& card) { return card->CardId() == face.ids && !card->IsAttachedCardObjData(); });
        if (at == _cardList.end()) {
            DropFace(std::move(face));
            continue;
        }
        auto const card = *at;
        card->AttachCardObjData(std::move(face));
        auto const show = [this, alive = std::weak_ptr(alive_), card] {
            if (!card || !alive.lock()) return;
            card->TakeOffSleeve();
            OnCreateCard(*card);
        };
        if (!how.isRotate || !card->gameObject().ActiveInHierarchy()) {
            show();
            continue;
        }
        card->RotateAnim(delay, show);
        // Cards turn one after another, at 0, 0.05 and 0.1 seconds and so on. With a maximum of
        // 0.1, the later cards start at 0.1 too.
        delay = std::min(delay + ROTATE_INTERVAL, how.cardRotateDelayTimeMax);
    }
    if (!isLatest) return;  // a newer call reports when everything is loaded
    if (delay > 0) UiHost::Get().PlaySe(SeType::SYS_CARDLIST_REVERSE);
    if (how.onFinish) how.onFinish();
}

// ---- single copies
CardObject* CardBundle::Insert(CardObject& card, bool dontCreate) {
    // The cards no longer match _lastIdList. If it still counted, CreateCards with the old list
    // would return without restoring them.
    hasLastIdList_ = false;
    int const id = card.CardId(), owned = options_.card.rules->GetPossessionCardNum(id, false);
    // With 2 owned copies and 1 spot card, the first three copies belong to the own card and the
    // fourth to the grey one.
    bool const isLacking =
        options_.canUseNonPossessionCard && CountOf(id) >= options_.card.rules->GetPossessionCardNum(id, true);
    auto* const known = options_.canUseNonPossessionCard ? Find(id, isLacking) : FindWithCardId(id);
    if (known) {
        // In that example, copies 1 and 2 raise the main number and copy 3 the sub number, because
        // the main number has reached `owned`.
        bool const isMain = isLacking || known->MainCardNum() < owned;
        known->SetNum(known->MainCardNum() + isMain, known->SubCardNum() + !isMain);
        return known;
    }
    if (dontCreate) return nullptr;
    auto options = options_.card;
    options.isNonPossessionCard = isLacking;
    auto& added = CardObject::Create(*_parent, id, std::move(options));
    added.gameObject().SetPosition(card.gameObject().Position());
    bool const isMain = isLacking || owned > 0;
    added.SetNum(isMain, !isMain);
    _cardList.emplace_back(added);
    std::ranges::stable_sort(_cardList, {},
                             [](auto& one) { return std::pair(one->Card().SortIndex, one->IsNonPossessionCard()); });
    if (card.IsAttachedCardObjData()) {
        CardObjData face{id, CardListTemplate::Make(added.gameObject(), options_.card.look.face), card.Files()};
        face.face->Show(card.Card());
        added.AttachCardObjData(std::move(face));
        OnCreateCard(added);
    } else {
        added.ShowSleeve(sleeve.Get());
        auto const finish = [this, alive = std::weak_ptr(alive_)](std::vector<CardObjData> faces) {
            if (alive.lock()) TakeFaces(std::move(faces), {}, -1);  // -1: doesn't end a call of CreateCards
        };
        Load({id}, finish);
    }
    return &added;
}
CardObject* CardBundle::Remove(CardObject& card, bool isDestroyObject) {
    hasLastIdList_ = false;
    if (PlaceIn(_cardList, card) < 0) return nullptr;
    int const owned = options_.card.rules->GetPossessionCardNum(card.CardId(), false);
    // Spot copies go first: with 2 owned and the numbers 2 + 1, the sub number falls to 0 before
    // the main number changes. A main number above `owned` is lowered before that, and grey cards
    // use only their main number.
    bool const isMain = card.SubCardNum() == 0 || card.MainCardNum() > owned || card.IsNonPossessionCard();
    card.SetNum(card.MainCardNum() - isMain, card.SubCardNum() - !isMain);
    if (card.TotalCardNum() > 0 || !isDestroyObject) return &card;
    std::erase(_cardList, Ref(card));
    DestroyEach(card);
    return nullptr;
}
void CardBundle::DestroyAll() {
    hasLastIdList_ = false;
    // Outdates a running load, so that its onFinish isn't called. Its faces go to DropFace unless
    // cards of a newer build wait for them.
    ++build_;
    for (auto const* cards : {&_cardList, &leaving_})
        for (auto const& card : *cards)
            if (card) card->gameObject().Destroy();
    _cardList.clear(), leaving_.clear();
}

// ---- with a filter
void FilteringCardBundle::ApplyFilter(FilterParameter filter) {
    _filter = std::move(filter);
    Ids ids;
    for (auto const& card : CardList())
        if (!std::ranges::count(ids, card->CardId())) ids.push_back(card->CardId());
    auto const shown = SelectCardIDInConditionMask(ids, _filter, *CardOptions().rules);
    _filteringList.clear();
    for (auto const& card : CardList()) {
        bool const isShown = std::ranges::count(shown, card->CardId());
        card->gameObject().SetActive(isShown);
        if (isShown)
            _filteringList.push_back(card);
        else
            card->gameObject().SetLocalPosition(engine::Vec3(0));
    }
}
CardObject* FilteringCardBundle::FindWithIndex(int idx) const { return CardAt(_filteringList, idx); }
int FilteringCardBundle::IndexOf(const CardObject& card) const { return PlaceIn(_filteringList, card); }
bool FilteringCardBundle::CreateCards(Ids ids, Build how) {
    // onCreateSleeves runs inside CardBundle::CreateCards, on its early returns as well as on the
    // usual path, so the visible list is up to date before the caller's callback uses indexes.
    how.onCreateSleeves = [this, then = std::move(how.onCreateSleeves)] {
        ApplyFilter(_filter);
        if (then) then();
    };
    return CardBundle::CreateCards(std::move(ids), std::move(how));
}
CardObject* FilteringCardBundle::Insert(CardObject& card, bool dontCreate) {
    auto* const received = CardBundle::Insert(card, dontCreate);
    ApplyFilter(_filter);
    return received;
}
CardObject* FilteringCardBundle::Remove(CardObject& card, bool isDestroyObject) {
    auto* const left = CardBundle::Remove(card, isDestroyObject);
    ApplyFilter(_filter);
    return left;
}
void FilteringCardBundle::DestroyAll() {
    CardBundle::DestroyAll();
    _filteringList.clear();
}

// ---- with cached faces
CachingCardBundle::~CachingCardBundle() {
    for (auto& face : _cachedList) face.Destroy();
}
void CachingCardBundle::Prepare(Ids ids, std::function<void()> onFinish) {
    auto const finish = [this, onFinish = std::move(onFinish)](std::vector<CardObjData> faces) {
        for (auto& face : faces) DropFace(std::move(face));
        if (onFinish) onFinish();
    };
    _cardCreator.Request(std::move(ids), false, finish, Master(), CardOptions().look.face);
}
bool CachingCardBundle::IsCached(int id) const {
    return std::ranges::any_of(_cachedList, [=](auto& face) { return face.ids == id; });
}
// Takes over the face. An empty one, or a second one for the same id, is destroyed, so an id is
// cached at most once. The 33rd face pushes out the oldest, which is at the back.
void CachingCardBundle::DropFace(CardObjData face) {
    if (!face.face || IsCached(face.ids)) return face.Destroy();
    auto& object = face.face->gameObject();
    _cardCreator.Keep(object);
    face.face->AttachShaders();
    face.face->ShowNum();
    _cachedList.push_front(std::move(face));
    for (; _cachedList.size() > CACHE_NUM_MAX; _cachedList.pop_back()) _cachedList.back().Destroy();
}
void CachingCardBundle::DestroyEach(CardObject& card) {
    // The face is detached first, so that it outlives the card's object and can go to the cache.
    DropFace(card.Detach());
    card.gameObject().Destroy();
}
bool CachingCardBundle::TakeKnownFace(CardObject& card) {
    auto const at = std::ranges::find_if(_cachedList, [&](auto& face) { return face.ids == card.CardId(); });
    if (at == _cachedList.end()) return false;
    // The face leaves the cache and belongs to this card alone. A second card with the same id has
    // to load its own.
    card.AttachCardObjData(std::move(*at));
    _cachedList.erase(at);
    return true;
}
void CachingCardBundle::DestroyAll() {
    // The base version destroys the card objects directly and not through DestroyEach, so it adds
    // no faces to the cache that is emptied next.
    CardBundle::DestroyAll();
    for (auto& face : std::exchange(_cachedList, {})) face.Destroy();
}
}  // namespace quivel

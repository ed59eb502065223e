// The cards in one area of a card screen: the edited deck, or a page of the collection. It creates cards from a list of
// ids. They lie face down and turn over when their faces are loaded.
//     bundle.CreateCards(ids, {.isRotate = true, .onFinish = [] { … }});
#pragma once
#include <limits>
#include <list>
#include <map>

#include "screens/cards/card_object.h"
#include "screens/cards/filter/filter_parameter.h"

namespace quivel {
class CardBundle {
public:
    static constexpr float ROTATE_INTERVAL = 0.05f;
    struct Options {
        CardObjectOptions card;
        bool canUseNonPossessionCard = false;  // copies that the player doesn't own are shown as a separate grey card
    };
    using Cards = std::vector<engine::Ref<CardObject>>;
    using Ids = std::vector<int>;
    CardBundle(CardCreator& creator, engine::GameObject& parent, Options options)
        : _cardCreator(creator), _parent(parent), options_(std::move(options)) {}
    virtual ~CardBundle() = default;
    CardBundle(const CardBundle&) = delete;

    engine::Event<void(CardObject&)> OnCreateCard, OnCreateSleeve;  // a card shows its face, or its back
    engine::Ref<engine::Texture> sleeve;

    // ---- contents
    const Cards& CardList() const { return _cardList; }
    Ids IdList() const;  // one entry per copy
    int CountSum() const;
    virtual int CountKind() const { return int(_cardList.size()); }
    struct Kinds {
        int followers = 0, spells = 0, amulets = 0;
    };
    Kinds CountEachType() const;
    int CountClassCard(int classId) const;
    int CountOf(int cardId) const;          // counts copies of exactly this version
    int CountOfBase(int baseCardId) const;  // counts copies of all versions
    CardObject* FindWithCardId(int id) const;
    CardObject* Find(int id, bool isNonPossession) const;
    virtual CardObject* FindWithIndex(int idx) const;
    virtual int IndexOf(const CardObject&) const;
    bool IsEndRotateAnimation() const;
    struct Split {
        int possession, spot, nonPossession;
    };
    Split CountUseCardNum(int cardId, int copies) const;  // own copies first, then spot cards, then missing ones

    // ---- changes
    struct Build {
        bool isDestroyImmediate = false;  // if false, old cards stay until the new faces are loaded
        bool isRotate = false;
        std::function<void()> onCreateSleeves, onFinish;
        bool isSkipSameDeckCheck = false;
        float cardRotateDelayTimeMax = std::numeric_limits<float>::max();
    };
    // Returns false if no new card was needed. A newer call replaces the callbacks, but cards of an older call still
    // get their faces.
    virtual bool CreateCards(Ids ids, Build);
    virtual CardObject* Insert(CardObject& card, bool dontCreate);       // adds a copy; returns the card that got it
    virtual CardObject* Remove(CardObject& card, bool isDestroyObject);  // removes a copy; null if it was the last one
    virtual void DestroyAll();
    void SetNumFrom(const Ids& ids);  // updates the number on each card

protected:
    virtual void Load(Ids order, CardCreator::Finish onFinish);
    virtual void DestroyEach(CardObject&);
    CardObject& CreateSleeve(int id, int main, int sub, bool isNonPossession);
    virtual bool TakeKnownFace(CardObject&) { return false; }
    virtual void DropFace(CardObjData face) { face.Destroy(); }
    const CardObjectOptions& CardOptions() const { return options_.card; }
    CardMaster::CardMasterId Master() const { return options_.card.rules->CardMasterId(); }
    CardCreator& _cardCreator;

private:
    struct Wanted;  // a kind of card, and how many copies
    std::vector<Wanted> WantedOf(const Ids&) const;
    void TakeFaces(std::vector<CardObjData>, const Build&, int number);
    void Leave(CardObject&);
    engine::Ref<engine::GameObject> _parent;
    Options options_;
    Cards _cardList, leaving_;
    Ids _lastIdList;
    bool hasLastIdList_ = false;
    int build_ = 0;  // number of the latest build
    std::shared_ptr<bool> alive_ = std::make_shared<bool>(true);
};

// Shows only cards that pass a filter. Ids and totals still include all cards.
class FilteringCardBundle : public CardBundle {
public:
    using CardBundle::CardBundle;
    void ApplyFilter(FilterParameter filter);
    int CountKind() const override { return int(_filteringList.size()); }
    int CountKindNoFilter() const { return CardBundle::CountKind(); }
    CardObject* FindWithIndex(int idx) const override;
    CardObject* FindWithIndexNoFilter(int idx) const { return CardBundle::FindWithIndex(idx); }
    int IndexOf(const CardObject&) const override;
    bool CreateCards(Ids ids, Build) override;
    CardObject* Insert(CardObject& card, bool dontCreate) override;
    CardObject* Remove(CardObject& card, bool isDestroyObject) override;
    void DestroyAll() override;
    const Cards& Visible() const { return _filteringList; }

private:
    FilterParameter _filter;
    Cards _filteringList;
};

// Caches the faces of removed cards, the latest first.
class CachingCardBundle : public CardBundle {
public:
    static constexpr std::size_t CACHE_NUM_MAX = 32;
    using CardBundle::CardBundle;
    ~CachingCardBundle() override;
    void Prepare(Ids ids, std::function<void()> onFinish);  // caches these faces in advance
    bool IsCached(int id) const;
    void DestroyAll() override;

protected:
    void DestroyEach(CardObject&) override;
    bool TakeKnownFace(CardObject&) override;
    void DropFace(CardObjData) override;

private:
    std::list<CardObjData> _cachedList;
};
}  // namespace quivel

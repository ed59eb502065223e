// The cards of one area of a card screen: the deck that is edited, or a page of the collection. From a list of ids it
// makes the cards, face down at first, and turns them when their faces come.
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
        bool canUseNonPossessionCard = false;  // copies that the player lacks stand beside his own, in grey
    };
    using Cards = std::vector<engine::Ref<CardObject>>;
    using Ids = std::vector<int>;
    CardBundle(CardCreator& creator, engine::GameObject& parent, Options options)
        : _cardCreator(creator), _parent(parent), options_(std::move(options)) {}
    virtual ~CardBundle() = default;
    CardBundle(const CardBundle&) = delete;

    engine::Event<void(CardObject&)> OnCreateCard, OnCreateSleeve;  // it shows its face, or its back
    engine::Ref<engine::Texture> sleeve;

    // ---- what lies there
    const Cards& CardList() const { return _cardList; }
    Ids IdList() const;  // each copy
    int CountSum() const;
    virtual int CountKind() const { return int(_cardList.size()); }
    struct Kinds {
        int followers = 0, spells = 0, amulets = 0;
    };
    Kinds CountEachType() const;
    int CountClassCard(int classId) const;
    int CountOf(int cardId) const;          // copies of exactly this card
    int CountOfBase(int baseCardId) const;  // of all its versions
    CardObject* FindWithCardId(int id) const;
    CardObject* Find(int id, bool isNonPossession) const;
    virtual CardObject* FindWithIndex(int idx) const;
    virtual int IndexOf(const CardObject&) const;
    bool IsEndRotateAnimation() const;
    struct Split {
        int possession, spot, nonPossession;
    };
    Split CountUseCardNum(int cardId, int copies) const;  // his own first, then lent ones, then those he lacks

    // ---- changes
    struct Build {
        bool isDestroyImmediate = false;  // else what leaves stays until the new faces are there
        bool isRotate = false;
        std::function<void()> onCreateSleeves, onFinish;
        bool isSkipSameDeckCheck = false;
        float cardRotateDelayTimeMax = std::numeric_limits<float>::max();
    };
    // False: no new card was needed. A newer call takes the callbacks' place; an older one's cards still get their
    // faces.
    virtual bool CreateCards(Ids ids, Build);
    virtual CardObject* Insert(CardObject& card, bool dontCreate);       // one copy more; who received it
    virtual CardObject* Remove(CardObject& card, bool isDestroyObject);  // one copy less; none: it is gone
    virtual void DestroyAll();
    void SetNumFrom(const Ids& ids);  // the counts of all cards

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
    void TakeFaces(std::vector<CardObjData>, const Build&, int number);
    void Leave(CardObject&);
    engine::Ref<engine::GameObject> _parent;
    Options options_;
    Cards _cardList, leaving_;
    Ids _lastIdList;
    bool hasLastIdList_ = false;
    int build_ = 0;  // the number of the last one
    std::shared_ptr<bool> alive_ = std::make_shared<bool>(true);
};

// Shows only what passes a filter; ids and sums are those of all cards.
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

// Keeps the faces of cards that have left, the latest first.
class CachingCardBundle : public CardBundle {
public:
    static constexpr std::size_t CACHE_NUM_MAX = 32;
    using CardBundle::CardBundle;
    ~CachingCardBundle() override;
    void Prepare(Ids ids, std::function<void()> onFinish);  // loads faces for later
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

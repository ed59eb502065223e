// Builds a board in one line and creates its cards:
//     auto board = Board().Mine({Follower(2, 3)}).Foes({Follower(1, 1), Follower(4, 4)}).Deck(5);
//     ActionProcessor(board.Me()).Attack(board.My(0), board.Their(1));
// The battle's state is plain data, so tests may change it directly.
#pragma once
#include <deque>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "battle/model/card/card_creator.h"
#include "battle/rule_types.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
// Describes a card before it exists in a battle: TestCards::Add turns it into a row, and Board
// makes cards from that. The setters change and return a copy, so calls can be chained and one
// description can be varied for several cards.
struct TestCard {
    CardParameter row;
    // such as "(skill:damage)(timing:when_play)(target:...)(option:damage=2)"
    std::vector<std::string> skills, evolveSkills;

    TestCard Cost(int cost) const {
        auto c = *this;
        c.row.Cost = cost;
        return c;
    }
    // All three ids get the same number, so looking the card up by its normal or base id finds
    // this card as well.
    TestCard Id(int id) const {
        auto c = *this;
        c.row.CardId = c.row.NormalCardId = c.row.BaseCardId = id;
        return c;
    }
    TestCard Evolved(int atk, int life) const {
        auto c = *this;
        c.row.EvoAtk = atk;
        c.row.EvoLife = life;
        return c;
    }
    TestCard Skill(std::string text) const {
        auto c = *this;
        c.skills.push_back(std::move(text));
        return c;
    }
    TestCard EvolveSkill(std::string text) const {
        auto c = *this;
        c.evolveSkills.push_back(std::move(text));
        return c;
    }
};
// The evolved values are 2 higher unless Evolved replaces them, so Follower(2, 3) evolves to 4/5.
inline TestCard Follower(int atk, int life, int cost = 1) {
    return {{.CharType = quivel::CharaType::NORMAL,
             .Cost = cost,
             .Atk = atk,
             .Life = life,
             .EvoAtk = atk + 2,
             .EvoLife = life + 2},
            {},
            {}};
}
inline TestCard Spell(int cost = 1) { return {{.CharType = quivel::CharaType::SPELL, .Cost = cost}, {}, {}}; }
inline TestCard Amulet(int cost = 1) { return {{.CharType = quivel::CharaType::FIELD, .Cost = cost}, {}, {}}; }
// The countdown comes first and the cost second, unlike in Spell and Amulet, where the first
// number is the cost.
inline TestCard Countdown(int chant, int cost = 1) {
    return {{.CharType = quivel::CharaType::CHANT_FIELD, .Cost = cost, .ChantCount = chant}, {}, {}};
}

// All cards that tests have created. A card without an id gets one.
class TestCards : public ICardSource {
public:
    // One collection serves all tests of the program, so cards stay registered from one test to
    // the next.
    static TestCards& All() {
        static TestCards all;
        return all;
    }
    // The first card without an id gets 100'000'010, the next one 100'000'020. Adding the same
    // description twice without an id therefore gives two different cards.
    int Add(TestCard card) {
        if (!card.row.CardId) card = card.Id(next_ += 10);
        auto& kept = all_.emplace_back();  // battles that are still running need the earlier cards
        // If the id was already in use, the newest card replaces the older one for later lookups.
        cards_[card.row.CardId] = &kept;
        kept.row = card.row;
        kept.skills = {};
        // Only the address of the declaration is stored, so what Of returns must live as long as
        // the card itself.
        for (auto& text : card.skills) kept.skills.normalSkillBuildInfos.push_back({&SkillDeclaration::Of(text), {}});
        for (auto& text : card.evolveSkills)
            kept.skills.evolveSkillBuildInfos.push_back({&SkillDeclaration::Of(text), {}});
        return card.row.CardId;
    }
    // An unknown id gives null here, whereas SkillsOf throws for it. Ask for the skills only of
    // rows that came from this collection.
    const CardParameter* GetCardParameterFromId(int id) const override {
        auto const at = cards_.find(id);
        return at == cards_.end() ? nullptr : &at->second->row;
    }
    const CardSkillsBuildInfo& SkillsOf(const CardParameter& row) const override {
        return cards_.at(row.CardId)->skills;
    }
    // A missing pool gives an empty span. Otherwise the span points into the vector in Pools, so
    // that vector must not change while the span is in use.
    std::span<const int> PoolOf(CardPool pool, int clan) const override {
        auto const at = Pools.find({pool, clan});
        return at == Pools.end() ? std::span<const int>() : std::span<const int>(at->second);
    }
    std::map<std::pair<CardPool, int>, std::vector<int>> Pools;

private:
    struct Kept {
        CardParameter row;
        CardSkillsBuildInfo skills;
    };
    // A deque, because adding at its end doesn't move the earlier entries. The pointers in cards_
    // and the rows handed out would dangle with a vector.
    std::deque<Kept> all_;
    std::map<int, const Kept*> cards_;
    int next_ = 100'000'000;
};

// The normal context of a battle, with parts that a test can replace by setting a pointer. With
// the pointers null, each part behaves as in IBattleContext.
struct TestContext : IBattleContext {
    // The line is copied, because a string_view may refer to text that is gone after the call.
    void Trace(std::string_view line) override { log.emplace_back(line); }
    ExecutionInfoCreatorBase& Execution() override { return execution ? *execution : IBattleContext::Execution(); }
    ICardVfxCreator& VfxCreator(const BattleCardBase& card) override {
        return creator ? *creator : IBattleContext::VfxCreator(card);
    }
    // Overriding one VfxCreator hides the other overload in this class. This forwarding keeps both
    // callable on a TestContext.
    IBattlePlayerVfxCreator& VfxCreator(const BattlePlayerBase& side) override {
        return IBattleContext::VfxCreator(side);
    }
    IBattleCardView& View(const BattleCardBase& card) override { return view ? *view : IBattleContext::View(card); }
    // The context doesn't own these three objects. A test must keep them alive as long as the
    // battle may use them.
    ExecutionInfoCreatorBase* execution = nullptr;  // null: the normal rules
    ICardVfxCreator* creator = nullptr;             // null: no effects are shown
    IBattleCardView* view = nullptr;
    std::vector<std::string> log;
};

class Board {  // a handle: copies refer to the same board
public:
    // The board starts in the middle of a battle: turn 5, all play points, evolve points left, the
    // mulligan done and the own side to move. Tests can thus act at once without playing up to
    // that point.
    explicit Board(int seed = 1) : all_(std::make_shared<All>(seed)) {
        for (auto* side : {&Me(), &Foe()}) {
            side->Turn = 5;
            side->Pp = side->PpTotal = side->MAX_PP;
            side->CurrentEpCount = side->EpTotal = 2;
            side->cardTotalNum = 1;
        }
        Me().IsSelfTurn = true;
        (*all_->state).IsMulliganEnd = true;
    }
    Board& Mine(std::initializer_list<TestCard> cards) { return Play(Me(), cards); }
    Board& Foes(std::initializer_list<TestCard> cards) { return Play(Foe(), cards); }
    Board& Hand(std::initializer_list<TestCard> cards) { return Put(Me(), Me().HandCardList, cards); }
    Board& FoesHand(std::initializer_list<TestCard> cards) { return Put(Foe(), Foe().HandCardList, cards); }
    // adds cards to the player's deck only
    Board& Deck(std::initializer_list<TestCard> cards) { return Put(Me(), Me().DeckCardList, cards); }
    Board& Deck(int count, const TestCard& each = Follower(1, 1)) {  // adds the same cards to both decks
        // The description is registered once, so all cards of both decks share one id. Deck(3)
        // gives each side three such cards.
        int const id = TestCards::All().Add(each);
        for (auto* side : {&Me(), &Foe()})
            for (int i = 0; i < count; ++i) side->DeckCardList.Add(*CreateNextIndexCard(*side, id));
        return *this;
    }

    BattleState& State() const { return all_->state; }
    Battle& operator*() const { return *all_->state; }
    Battle* operator->() const { return &**this; }
    BattlePlayerBase& Me() const { return *(*all_->state).BattlePlayer; }
    BattlePlayerBase& Foe() const { return *(*all_->state).BattleEnemy; }
    // index among the cards in play, without the leader
    BattleCardBase& My(int i) const { return Me().ClassAndInPlayCardList[i + 1]; }
    BattleCardBase& Their(int i) const { return Foe().ClassAndInPlayCardList[i + 1]; }
    BattleCardBase& InHand(int i) const { return Me().HandCardList[i]; }
    TestContext& Context() const { return all_->context; }

private:
    // The context must be declared before the state, which receives it when it is built. In this
    // order, the state is also destroyed first and never outlives its context.
    struct All {
        explicit All(int seed) : state(seed, TestCards::All(), context) {}
        TestContext context;
        BattleState state;
    };
    // Adds cards straight to a zone, without the steps of drawing or playing them. Each entry is
    // registered anew, so two equal entries without an id become cards with different ids.
    Board& Put(BattlePlayerBase& side, CardZone& zone, std::initializer_list<TestCard> cards) {
        for (auto& card : cards) {
            auto& made = *CreateNextIndexCard(side, TestCards::All().Add(card));
            made.IsOnDraw = false;
            zone.Add(made);
        }
        return *this;
    }
    // as if they had been in play since an earlier turn
    Board& Play(BattlePlayerBase& side, std::initializer_list<TestCard> cards) {
        Put(side, side.ClassAndInPlayCardList, cards);
        // This goes over all cards in play on that side, not just the new ones. A later call of
        // Mine or Foes therefore also makes earlier cards ready to attack again.
        for (auto& card : side.InPlayCards()) {
            card.IsSummonDrunkenness = card.IsFirstTurn = false;
            card.AttackableCount = card.MaxAttackableCount();
        }
        return *this;
    }
    std::shared_ptr<All> all_;
};
}  // namespace battle

// Recorded battles are played again. After each move, both sides must be in the same state as in the original battle.
//     QUIVEL_SEEDS="100 50" build/test/bin/test_app --gtest_filter='ReplayedBattles.Match*'  # plays 50 battles
#include <random>

#include "battle/online/receive/receive_data.h"
#include "battle/skill/text/skill_description.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/replay/replay_battle.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle_view/recorded_battle.h"
#include "game/decks/my_rotation.h"
#include "game/player/data_mgr.h"
#include "played_game.h"
#include "seeds.h"

namespace quivel {
namespace {
using namespace battle;

// Describes what the recording player knows of both sides. Of hidden cards, that is only the place.
using BuffsOf = std::function<BuffSummary(const BattleCardBase&)>;
// Records battles between AI players and plays the records again, first without a screen and then
// with one. Standing writes the state of both sides as text, once after each move of the original
// and once when the replay has taken in the same groups of records; the two texts must be equal.
// SeenAgain sets up the replay without a screen, PausedReplay stops one on the screen and feeds it
// records of its own. A log sink collects messages, since a replay reports a record that it can't
// apply instead of stopping. The last test puts forged records between real ones.
std::string Standing(const battle::Battle& battle, const BuffsOf& buffsOf) {
    std::string all;
    // Once a leader is dead, the cards' texts and the changes on them are left out, so only
    // numbers and places are compared after the end.
    bool const isOver = battle.BattlePlayer->Class().IsDead() || battle.BattleEnemy->Class().IsDead();
    auto const add = [&](std::initializer_list<int> numbers) {
        for (int const number : numbers) all += std::to_string(number) + " ";
    };
    for (bool const isPlayer : {true, false}) {
        auto const& side = battle.GetBattlePlayer(isPlayer);
        all += isPlayer ? "player: " : "enemy: ";
        add({side.Pp, side.PpTotal, side.CurrentEpCount, side.EpTotal, side.Turn, side.CemeteryList.Count()});
        for (auto const& bonus : side.BonusConditionList)
            add({bonus.RemainingIncreaseAddPptotalTurn, bonus.IsRemainIncreaseAddPptotalTurn, bonus.RemainingSkillCount,
                 bonus.IsRemainSkill});
        // isKnown decides what may be compared. A hidden card gives only its index, because the
        // replay doesn't know more about it. Cards in play are known on both sides, those in hand
        // and deck only on the player's.
        auto const list = [&](const char* name, const CardZone& zone, bool isKnown, bool isInPlay) {
            all += std::string("\n  ") + name;
            // Sorts a copy by index, so the zone itself stays as it is and two zones with the same
            // cards in another order count as equal.
            CardList cards = zone;
            cards.Sort([](auto& a, auto& b) { return a.Index < b.Index; });
            for (auto& card : cards) {
                add({card.Index});
                // The leader is in the same list as the cards in play, but only its life is
                // written.
                if (isKnown && !card.IsClass()) add({card.CardId(), card.Cost(), card.Atk()});
                if (isKnown) add({card.Life(), card.MaxLife()});
                if (isInPlay) add({card.IsEvolution, card.ChantCount(), card.SkillApplyInformation.WhiteRitualCount});
                if (isKnown && !isOver && !card.IsClass() && !card.IsInDeck())
                    all += " " + SkillDescription(card) + " / " + EvoSkillDescription(card);
                if (isKnown && !isOver && !card.IsInDeck()) {  // the changes that the card's panel lists
                    auto const buffs = buffsOf(card);
                    for (auto& giver : buffs.NoConsumeEpCards) add({giver.Index});
                    for (auto const& label : buffs.Labels) add({int(label.Type), label.Value});
                    // For a leader, the text also names where a change comes from: the id stored
                    // in the change and the base id of its owner. For other cards, owner is null
                    // and nothing is added.
                    for (auto const* buff : GetDistinctBuffList(card))
                        if (auto const* owner = card.IsClass() ? OwnerOf(*buff, card) : nullptr)
                            add({buff->CardIDFrom, owner->BaseCardId()});
                }
                all += "| ";
            }
        };
        list("in play: ", side.ClassAndInPlayCardList, true, true);
        list("hand: ", side.HandCardList, isPlayer, false);
        list("deck: ", side.DeckCardList, isPlayer, false);
        all += "\n";
    }
    return all;
}

// Stands in for the real texts of the battle log. A line becomes its key followed by its values,
// so the comparison doesn't depend on wording or language.
const BattleLogUtility KeysOfTexts([](std::string_view id, TextValues values) {
    std::string text(id);
    for (auto const& value : values) text += " " + value.Text().value_or("");
    return text;
});
void AddWords(std::vector<std::string>& lines, const BattleLogItemSet& block) {
    for (auto const& line : block.Lines) {
        auto words = InWords(line);
        // Pictures and flags are written behind the words, so lines that read the same but look
        // different aren't taken for equal. The kind of value counts only if the text on the right
        // is used; otherwise it is 0 on both sides.
        for (int const number :
             {line.Picture.CardId, int(line.Picture.IsEvolved), int(line.Picture.IsLeader), int(line.Frame),
              line.IsUseRightText() ? int(line.ValueKind) : 0, line.Turn, int(line.IsPlayerSideTurn)})
            words += " " + std::to_string(number);
        lines.push_back(words);
    }
}

// Three of four battles use a rotation that gives the leaders a bonus.
MyRotationBonuses BonusesOf(int seed) {
    // Seeds that are multiples of 4 get no bonus, the others rotation 1, 2 or 3: seed 6 gives
    // rotation 2. The recorded battle gets the bonuses themselves, while TellRotation gives the
    // replay only the id. Both have to be called with the same seed.
    if (seed % 4 == 0) return {};
    auto const abilities = MyRotationAllInfo::Current().Get(std::to_string(seed % 4))->Abilities;
    return {abilities.begin(), abilities.end()};
}
void TellRotation(BattleSetup& setup, int seed) {
    if (seed % 4) setup.Player.RotationId = setup.Enemy.RotationId = std::to_string(seed % 4);
}

// Plays without a screen: all effects end immediately.
struct AtOnce final : VfxMgr {
    // An effect is over when this returns. The state can therefore be read right after a record,
    // without running any frames.
    void RegisterSequentialVfx(Vfx vfx) override { PlayToEnd(vfx); }
};
struct SeenAgain {
    explicit SeenAgain(const RecordedBattle& recorded, const SampleCards& sample) {
        auto setup = recorded.setup;
        // The seed isn't taken from the recording. What happened by chance has to be learned from
        // the records.
        setup.Seed = 1;
        setup.Mode.IsReplayBattle = setup.Mode.IsNewReplayBattle = true;
        // The shared_ptr has an empty owner and only points to the recorder's files, as the one
        // below does to the cards. Nothing is kept alive by them, so the recorded battle and the
        // sample must outlive this object.
        setup.Replay = {std::shared_ptr<void>(), &recorded.recorder->Files};
        setup.Enemy.Deck.assign(setup.Enemy.Deck.size(), DUMMY_CARD_ID);  // the opponent's deck isn't known
        replay = std::make_unique<NewReplayBattleMgr>(BattleContents{
            .SetUp = setup, .Cards = {std::shared_ptr<void>(), &sample.Cards}, .VfxMgr = std::make_unique<AtOnce>()});
        replay->Init();
        auto& battle = replay->GetBattle();
        LoadDecks(battle, setup.Player, setup.Enemy);
        // The decks have to be loaded before, since the state at the start is built on them. Who
        // begins comes from the recorded battle.
        SetupInitialGameState(battle, recorded.battle->IsFirst, true, 20, 20, replay->BonusesOf(true),
                              replay->BonusesOf(false));
        // Gives a side exactly the recorded hand. All cards go back to the deck first, so that one
        // that was kept can be found there: to turn 3, 7, 9 into 3, 12, 9, all three return, then
        // 3, 12 and 9 are taken. An index that isn't in the deck is passed over. There is nothing
        // to show, so the effect is empty.
        auto const take = [](BattlePlayerBase& side, const std::vector<int>& hand) {
            for (auto& card : CardList(side.HandCardList)) side.DeckCardList.Add(card);
            side.HandCardList.Clear();
            for (int const index : hand) {
                auto* card = side.DeckCardList.Find(index);
                if (!card) continue;
                side.DeckCardList.Remove(*card);
                side.HandCardList.Add(*card);
            }
            return Vfx();
        };
        auto &own = *battle.BattlePlayer, &others = *battle.BattleEnemy;
        // take is copied into the handlers, because they are called when this constructor has long
        // returned. own and others refer to the players of the battle, which belongs to replay.
        replay->OnReceiveDeal.Add([&, take](auto& mine, auto& theirs) { take(own, mine), take(others, theirs); });
        replay->OnReceivePlayerMulligan.Add([&, take](auto& hand) { return take(own, hand); });
        replay->OnReceiveOpponentMulligan.Add([&, take](auto& hand) { return take(others, hand); });
    }
    std::unique_ptr<NewReplayBattleMgr> replay;
};
}  // namespace

TEST(ReplayedBattles, MatchTheOriginalAfterEachMove) {
    static SampleCards const sample(SOURCE_DIR "/build/content");
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");  // loads the texts
    std::vector<std::string> complaints;
    // Here, a message of any level counts as a complaint. The tests with a screen below let
    // ordinary information pass.
    engine::SetLogSink([&](engine::LogLevel, std::string_view text) { complaints.emplace_back(text); });
    auto decks = sample.Decks;
    // By default, there are as many seeds as ordered pairs of decks, so each deck meets each one,
    // itself included.
    auto const seeds = SeedsOr(0, int(decks.size() * decks.size()));
    // More decks join only if seeds were given. The default range has been counted without them
    // and would no longer match the pairs.
    if (AreSeedsGiven()) decks.insert(decks.end(), sample.MoreDecks.begin(), sample.MoreDecks.end());
    for (int const seed : seeds) {
        // The seed counts through the pairs like a number with two digits. With 4 decks, seed 6
        // gives deck 6 % 4 = 2 against deck 6 / 4 = 1.
        std::size_t const pair = std::size_t(seed);
        RecordedBattle recorded(sample.Cards, decks[pair % decks.size()], decks[pair / decks.size() % decks.size()],
                                seed, true, BonusesOf(seed));
        TellRotation(recorded.setup, seed);
        struct Move {
            std::size_t groups;  // the number of recorded groups after the move
            std::string told, standing;
        };
        std::vector<Move> moves;
        std::vector<std::string> lines, seen;  // lines of the battle log
        recorded.log.Texts = KeysOfTexts;
        recorded.log.OnBlock.On([&](auto& block) { AddWords(lines, block); });
        auto const& groups = recorded.recorder->Files.Groups;
        // Called during the recording, so the state has to be written down now; later, the battle
        // has moved on. The number of groups says how far the replay must go to reach this state.
        recorded.OnMove = [&](const Operation& operation) {
            moves.push_back({groups.size(), operation.ToString(), Standing(*recorded.battle, [](auto& card) {
                                 return BuffSummary{GetNoConsumeEpCards(card), GetBuffDetailLabel(card)};
                             })});
        };
        recorded.Play();
        // Groups may still be added after the last move has been noted, such as those at the end
        // of the battle. They are counted to that move, so the replay also plays them.
        moves.back().groups = groups.size();
        // Messages from the recording aren't the replay's fault.
        complaints.clear();
        SeenAgain const again(recorded, sample);
        again.replay->BattleLog->Texts = KeysOfTexts;
        again.replay->BattleLog->OnBlock.On([&](auto& block) { AddWords(seen, block); });
        // The first group that hasn't been played. It goes on from move to move: if one move ends
        // at 3 groups and the next at 5, groups 3 and 4 are played for the second.
        std::size_t next = 0;
        for (auto const& move : moves) {
            for (; next < move.groups; ++next)
                for (auto const& record : groups[next]) again.replay->StartReplayOperate(record);
            // The original works out the changes on a card from the card itself; the replay is
            // asked through its own BuffsOf. Both have to give the same list.
            auto const now =
                Standing(again.replay->GetBattle(), [&](auto& card) { return again.replay->BuffsOf(card); });
            EXPECT_EQ(complaints, std::vector<std::string>()) << "seed " << seed << ", after " << move.told;
            EXPECT_EQ(now, move.standing) << "seed " << seed << ", after " << move.told << ", group " << next - 1
                                          << ": " << ToJson(std::vector<OperationGroup>(1, groups[next - 1])).Dump();
            // After the first difference, the following states would differ too and only hide the
            // cause.
            if (now != move.standing || !complaints.empty()) break;
        }
        // Must stop the test if the numbers differ, since the loop below reads both lists with the
        // same index.
        ASSERT_EQ(seen.size(), lines.size()) << "seed " << seed;
        for (std::size_t i = 0; i < lines.size(); ++i)
            EXPECT_EQ(seen[i], lines[i]) << "seed " << seed << ", line " << i;
    }
}

// On the screen, all effects must start and end.
TEST(ReplayedBattles, ShowAllEffectsToTheirEnd) {
    SampleCards const sample(SOURCE_DIR "/build/content");
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    std::vector<std::string> complaints;
    // The program also reports missing things and failures as plain information. Those messages
    // are picked out by their wording; other information is ignored.
    engine::SetLogSink([&](engine::LogLevel level, std::string_view text) {
        if (level != engine::LogLevel::Info || text.find("isn't there") != text.npos || text.find("fails") != text.npos)
            complaints.emplace_back(text);
    });
    for (int const seed : SeedsOr(1, 2)) {
        // The first deck changes with each seed, the second after every eighth. The remainder
        // keeps large seeds within the list.
        auto const deck = [&](int place) { return sample.Decks[std::size_t(place) % sample.Decks.size()]; };
        RecordedBattle recorded(sample.Cards, deck(seed), deck(seed / 8), seed, true, BonusesOf(seed));
        recorded.Play();
        auto setup = recorded.setup;
        TellRotation(setup, seed);
        setup.Seed = seed;
        // Eight neighbouring seeds show stages 1 to 8: seed 7 gives stage 8, seed 8 gives stage 1.
        setup.StageId = 1 + seed % 8;
        setup.IsPlayerFirst = recorded.battle->IsFirst;
        setup.Mode.IsReplayBattle = setup.Mode.IsNewReplayBattle = true;
        // The battle on the screen gets a StoredReplay that the setup shares in, not a bare
        // pointer to the recorder's files as in SeenAgain.
        setup.Replay = std::make_shared<StoredReplay>(recorded.recorder->Files);
        quivel::StartBattle(setup);
        // There is no battle until its screen has been built, so the pointer is tested first.
        // After turn 3, there are usually cards in play whose panels can be opened.
        ASSERT_TRUE(game.Until(
            [] { return ShownBattle::GetIns() && ShownBattle::GetIns()->GetBattle().BattlePlayer->Turn > 3; }, 300));
        auto& replay = *ShownBattle::GetIns();
        // opens the panel that lists the card's changes
        for (auto& card : replay.GetBattle().BattlePlayer->ClassAndInPlayCardList) {
            // The replay isn't paused, so the panel also has to cope with a battle that goes on
            // behind it.
            replay.DetailMgr->Show({&card});
            game.Frames(2);
        }
        replay.DetailMgr->Hide();
        EXPECT_TRUE(game.Until([&] { return replay.GetBattle().IsBattleEnd(); }, 1500));
        EXPECT_EQ(game.Play("wait MyPage"), "");
        EXPECT_EQ(complaints, std::vector<std::string>()) << "seed " << seed;
        complaints.clear();
    }
}

namespace {
// A paused replay on the screen. It takes kinds of records that battles between AI players never contain: the player's
// own choices, and rare skills.
struct PausedReplay {
    using enum ReplayOperationType;

    bool Begin() {
        SampleCards const sample(SOURCE_DIR "/build/content");
        EXPECT_EQ(game.Play(FirstWayHome), "");
        RecordedBattle recorded(sample.Cards, sample.Decks[0], sample.Decks[1], 1);
        recorded.Play();
        auto setup = recorded.setup;
        setup.Seed = 1;
        setup.IsPlayerFirst = recorded.battle->IsFirst;
        setup.Mode.IsReplayBattle = setup.Mode.IsNewReplayBattle = true;
        setup.Replay = std::make_shared<StoredReplay>(recorded.recorder->Files);
        quivel::StartBattle(setup);
        // Waits for a state in which all later steps are possible: they need a follower in play
        // and two cards in hand, one to fuse and one as its ingredient. The cast gives null while
        // there is no battle, and the conditions behind it are then not evaluated.
        auto const hasCards = [&] {
            battle = dynamic_cast<NewReplayBattleMgr*>(ShownBattle::GetIns());
            return battle && battle->TurnCount() && Side().Turn > 3 && !Followers().Empty() &&
                   Side().HandCardList.Count() > 2;
        };
        if (!game.Until(hasCards, 600)) return false;
        // Pausing keeps further recorded moves away, but effects that have begun still run. They
        // have to end before the cards are picked and the first record is taken.
        battle->PauseReplay();
        if (!IsQuiet()) return false;
        inHand = &Side().HandCardList[0];
        // The list is temporary, but it only refers to cards. The pointer leads to the card in the
        // battle and stays valid after this line.
        follower = &Followers()[0];
        engine::SetLogSink([this](engine::LogLevel level, std::string_view text) {
            if (level != engine::LogLevel::Info || text.find("isn't there") != text.npos ||
                text.find("fails") != text.npos)
                complaints.emplace_back(text);
        });
        return true;
    }
    // Feeds one record as if it came from the file and waits until its effects are over, so the
    // caller can check the result at once. A record that gets stuck or complains is named in the
    // message, and its complaints don't carry over to the next one.
    void Take(const ReplayReceiveData& record) {
        battle->StartReplayOperate(record);
        EXPECT_TRUE(IsQuiet()) << NameOf(record.Operation);
        EXPECT_EQ(complaints, std::vector<std::string>()) << NameOf(record.Operation);
        complaints.clear();
    }
    bool IsQuiet() {
        return game.Until([&] { return battle->VfxMgr->IsEnd(); }, 60);
    }
    BattlePlayerBase& Side(bool isPlayer = true) const { return battle->SideOf(isPlayer); }
    CardList Followers() const {
        CardList cards = Side().InPlayCards();
        cards.Keep([](auto& card) { return card.IsUnit(); });
        return cards;
    }
    // The way in which records name cards: p or e for the side, then the index, such as p12 or e0.
    static std::string Name(const BattleCardBase& card) {
        return (card.IsPlayer() ? "p" : "e") + std::to_string(card.Index);
    }

    // ---- values
    void PointsChange() {
        auto& side = Side();
        // Emptied first, so that the 1 below can only come from the record and doesn't meet an
        // upper limit.
        side.Pp = 0;
        Take({.Operation = AddPp, .isSelf = true, .Pp = 1});
        EXPECT_EQ(side.Pp, 1);
        Take({.Operation = SetEp, .isSelf = true, .Ep = 1});
        EXPECT_EQ(side.CurrentEpCount, 1);
    }
    void ACardCostsMoreForAWhile() {
        // The number of existing changes is also the place that the new one will get, since it is
        // added at the end. With none before, the record below removes number 0. Counting after
        // the first record would name a change that doesn't exist.
        int const cost = inHand->Cost(), changes = inHand->CostModifierList.Count();
        std::vector<std::string> const cards{Name(*inHand)};
        Take({.Operation = CostChange,
              .isSelf = true,
              .CardNameList = cards,
              .AddCostList = {2},
              .IsCostUpList = {true}});
        EXPECT_EQ(inHand->Cost(), cost + 2);
        Take({.Operation = RemoveCostChange, .isSelf = true, .CardNameList = cards, .RemoveCostChangeList = {changes}});
        EXPECT_EQ(inHand->Cost(), cost);
    }
    void AFollowerHasOtherValuesForAWhile() {
        int const attack = follower->Atk(), life = follower->Life();
        auto const& given = follower->SkillApplyInformation;
        // Attack and life have lists of their own that may differ in length, so each place is
        // counted separately, before the change is made.
        int const offenses = given.OffenseModifierList.Count(), lives = given.LifeModifierList.Count();
        std::vector<std::string> const cards{Name(*follower)};
        Take({.Operation = SetPowerDown, .isSelf = true, .CardNameList = cards, .Attack = 9, .Life = 8, .MaxLife = -1});
        EXPECT_EQ(follower->Atk(), 9);
        EXPECT_EQ(follower->Life(), 8);
        Take({.Operation = DepriveBuff,
              .isSelf = true,
              .CardNameList = cards,
              .DepriveOffenseBuffList = {offenses},
              .DepriveLifeBuffList = {lives}});
        EXPECT_EQ(follower->Atk(), attack);
        EXPECT_EQ(follower->Life(), life);
    }

    // ---- cards
    void AHiddenCardIsRevealed() {
        auto const& hand = Side(false).HandCardList;
        // The index is remembered instead of the card, because revealing may put another card in
        // its place. The check below looks the card up again.
        int const index = hand[0].Index;
        Take({.Operation = OpenCard, .CardInfo = CardInfo{.Id = inHand->CardId(), .Index = index}});
        EXPECT_EQ(hand.Find(index)->CardId(), inHand->CardId());
    }
    void AReservedTokenIsDrawn() {
        auto const& side = Side();
        int const hand = side.HandCardList.Count();
        // The same description is used twice: first it sets the token aside, then IsReserved makes
        // the draw take that card instead of creating another. The reserved list therefore goes
        // from 1 back to 0 while the hand grows by one.
        std::vector<CardInfo> const token = {{.Id = inHand->CardId(), .Index = side.cardTotalNum, .IsSelf = true}};
        Take({.Operation = CreateReservedCard, .isSelf = true, .CardInfoList = token});
        EXPECT_EQ(side.ReservedCardList.Count(), 1);
        Take({.Operation = TokenDraw, .isSelf = true, .CardInfoList = token, .IsReserved = true});
        EXPECT_EQ(side.ReservedCardList.Count(), 0);
        EXPECT_EQ(side.HandCardList.Count(), hand + 1);
    }

    // ---- choices are offered, marked and closed again
    bool IsOffered(int count) const {
        auto const& view = battle->PlayerView();
        return view.IsSelecting && view.SelectCardList.Count() == count;
    }
    bool IsBack(const BattleCardBase& card) const {
        auto& view = battle->PlayerView();
        // A cancelled choice must leave no trace. A card in play only has to be visible. One from
        // the hand also needs a place in the view of the hand, must not be hidden there, and must
        // not count as already being played.
        auto const& shown = battle->CardView(card);
        bool const isInItsPlace = card.IsInplay() || (view.HandView().GetViewIndex(shown) >= 0 &&
                                                      !shown.isHiddenFromHandView && !shown._hasCardEnteredPlayQueue);
        return !view.IsSelecting && isInItsPlace && shown.GameObject->ActiveSelf();
    }
    bool IsShown(std::string_view picture) const {
        // Only children that are active themselves count, while the sprite below them is searched
        // for even if it is inactive. A child without a sprite is passed over.
        return std::ranges::any_of(battle->Scene.ChoiceCardHolder->Children(), [&](auto* child) {
            auto const* const sprite = child->template GetComponentInChildren<engine::Sprite>(true);
            return child->ActiveSelf() && sprite && sprite->spriteName == picture;
        });
    }
    void TargetsAreChosen(const BattleCardBase& acting, bool isEvolve) {
        // Used twice: the choice is cancelled and begun again, which fails if cancelling has left
        // something open.
        ReplayReceiveData const start{.Operation = StartSelect,
                                      .isSelf = true,
                                      .CardIndex = acting.Index,
                                      .CardNameList = {"e0", Name(*follower)},
                                      .IsEvolve = isEvolve};
        Take(start);
        EXPECT_TRUE(IsOffered(2));
        Take({.Operation = CancelSelect, .isSelf = true, .CardIndex = acting.Index, .IsEvolve = isEvolve});
        EXPECT_TRUE(IsBack(acting));
        Take(start);
        // The list names what can still be chosen. With e0 taken, one of the two targets remains,
        // so one card is offered. The choice closes only with the last record.
        Take({.Operation = Select,
              .isSelf = true,
              .CardIndex = acting.Index,
              .SelectCard = "e0",
              .CardNameList = {Name(*follower)},
              .IsEvolve = isEvolve});
        EXPECT_TRUE(IsOffered(1));
        Take({.Operation = CompSelect,
              .isSelf = true,
              .CardIndex = acting.Index,
              .CardNameList = {Name(*follower)},
              .IsEvolve = isEvolve});
        EXPECT_FALSE(battle->PlayerView().IsSelecting);
    }
    void AFormIsChosen(const BattleCardBase& acting, bool isEvolve) {
        // The picture of the button that belongs to the choice between forms. It has to come and
        // go together with the offered cards.
        constexpr auto button = "btn_common_02_m2_off";
        ReplayReceiveData const start{.Operation = StartChoice,
                                      .isSelf = true,
                                      .CardIndex = acting.Index,
                                      .CardInfoList = {{.Id = inHand->CardId()}, {.Id = follower->CardId()}},
                                      .IsEvolve = isEvolve};
        Take(start);
        EXPECT_TRUE(IsOffered(2) && IsShown(button));
        Take({.Operation = CancelChoice, .isSelf = true, .CardIndex = acting.Index, .IsEvolve = isEvolve});
        EXPECT_TRUE(IsBack(acting) && !IsShown(button));
        Take(start);
        Take({.Operation = CompChoice,
              .isSelf = true,
              .CardIndex = acting.Index,
              .TargetIndexList = {1},
              .IsEvolve = isEvolve});
        EXPECT_FALSE(battle->PlayerView().IsSelecting);
    }
    void AFusionIsCancelled() {
        constexpr auto mark = "btn_check_on";
        // Place 1 exists, because Begin has waited for more than two cards in hand.
        int const fusing = inHand->Index, ingredient = Side().HandCardList[1].Index;
        Take({.Operation = StartFusion, .isSelf = true, .CardIndex = fusing, .TargetIndexList = {ingredient}});
        EXPECT_TRUE(IsOffered(1) && !IsShown(mark));
        // This record carries 0 as CardIndex, not the ingredient's own index. With one card
        // offered, the mark has to appear on it, and it has to vanish when the fusion is
        // cancelled.
        Take({.Operation = SelectFusion, .isSelf = true, .CardIndex = 0, .IsActive = true});
        EXPECT_TRUE(IsShown(mark));
        Take({.Operation = CancelFusion, .isSelf = true, .CardIndex = fusing});
        EXPECT_TRUE(IsBack(*inHand) && !IsShown(mark));
    }

    // ---- rare skills
    void EffectsOfRareSkillsEnd() {
        CardInfo const flare{
            .Id = inHand->CardId(), .Index = inHand->Index, .IsSelf = true, .TroupeFlareModifierValueList = {2}};
        // The type of the list is written out, because the compiler can't work it out from braces
        // with named fields. The order matters where something is given and then taken away. No
        // values are checked here; Take makes sure that the effects end without complaints.
        for (ReplayReceiveData const& record : std::initializer_list<ReplayReceiveData>{
                 {.Operation = PlayEmotion, .isSelf = false, .EmoteType = 1},
                 {.Operation = GiveCantActivateFanfare, .isSelf = true, .CardNameList = {"p0"}},
                 {.Operation = DepriveCantActivateFanfare, .isSelf = true, .CardNameList = {"p0"}},
                 {.Operation = OnChangeTroupeFlareAndAeroLance, .isSelf = true, .CardInfoList = {flare}},
                 {.Operation = ShowSkillInductionEffect, .isSelf = true, .OwnerCardName = Name(*follower)},
                 {.Operation = UpdateDeckInfo, .isSelf = true},
                 {.Operation = UpdateAttachedCardInfo, .isSelf = true},
                 {.Operation = UpdateMyRotationBonus, .isSelf = true}})
            Take(record);
    }
    void TheLastCardWinsTheBattle() {
        Take({.Operation = AttachShortageDeckWin, .isSelf = true, .CardNameList = {"p0"}});
        // These two don't go through Take. It would keep asking the battle for its effects while
        // the program is already leaving for home. For the same reason, this has to be the last
        // step of the test.
        battle->StartReplayOperate({.Operation = ShortageDeckWin, .isSelf = true});
        battle->StartReplayOperate({.Operation = BattleFinish, .isWin = true});
        EXPECT_EQ(game.Play("wait MyPage"), "");
        EXPECT_EQ(complaints, std::vector<std::string>());
    }

    // Members are destroyed from last to first. The game goes before the device whose folder it
    // uses, and the complaints go last, since the log sink may still write to them while the game
    // ends.
    std::vector<std::string> complaints;
    FullDevice const device;
    Played game{device.path};
    NewReplayBattleMgr* battle = nullptr;
    BattleCardBase *inHand = nullptr, *follower = nullptr;
};
}  // namespace

TEST(ReplayedBattles, ShowChoicesAndRareSkills) {
    PausedReplay replay;
    ASSERT_TRUE(replay.Begin());
    replay.PointsChange();
    replay.ACardCostsMoreForAWhile();
    replay.AFollowerHasOtherValuesForAWhile();
    replay.AHiddenCardIsRevealed();
    replay.AReservedTokenIsDrawn();
    // The same steps run for a card that is played from the hand and, further down, for a follower
    // that evolves. After cancelling, the first must be back in the hand and the second still in
    // play.
    replay.TargetsAreChosen(*replay.inHand, false);
    replay.AFormIsChosen(*replay.inHand, false);
    replay.AFusionIsCancelled();
    replay.TargetsAreChosen(*replay.follower, true);
    replay.AFormIsChosen(*replay.follower, true);
    replay.EffectsOfRareSkillsEnd();
    replay.TheLastCardWinsTheBattle();
}

// Records come from files, so they may contain anything. Errors cost a line in the log, and the replay still plays to
// its end.
TEST(ReplayedBattles, EndDespiteForgedRecords) {
    SampleCards const sample(SOURCE_DIR "/build/content");
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    // Forged records are expected to be reported, so messages are dropped. The test only asks
    // whether the battle ends.
    engine::SetLogSink([](engine::LogLevel, std::string_view) {});
    for (int const seed : SeedsOr(1, 3)) {
        SCOPED_TRACE(seed);
        std::mt19937 random{unsigned(seed)};
        auto const any = [&](int end) { return int(random() % unsigned(end)); };
        auto const anyDeck = [&] { return sample.Decks[std::size_t(any(int(sample.Decks.size())))]; };
        RecordedBattle recorded(sample.Cards, anyDeck(), anyDeck(), seed);
        recorded.Play();
        auto const& groups = recorded.recorder->Files.Groups;
        // Groups can be empty, so it draws until it finds one that isn't. The result is a copy
        // that can be changed freely.
        auto const anyRecord = [&] {
            for (;;)
                if (auto const& group = groups[std::size_t(any(int(groups.size())))]; !group.empty())
                    return group[std::size_t(any(int(group.size())))];
        };
        // Indexes run from -1 to 48, so some names fit a card and others none.
        auto const anyName = [&] { return (any(2) ? "p" : "e") + std::to_string(any(50) - 1); };
        auto const forged = [&] {
            auto record = anyRecord();
            // The new kind keeps the fields of the old one, which often don't suit it.
            // BattleFinish is the upper bound and is excluded, so this line can't end the battle
            // early by itself.
            if (any(2)) record.Operation = ReplayOperationType(any(int(ReplayOperationType::BattleFinish)));
            if (any(3) == 0) record.isSelf = !record.isSelf;
            if (any(3) == 0) record.CardIndex = any(60) - 5;
            if (any(3) == 0) record.CardNameList.push_back(anyName());
            if (any(4) == 0) record.DestroyCardNameList.push_back(anyName());
            if (any(4) == 0) record.BanishCardNameList.push_back(anyName());
            if (any(4) == 0) record.OwnerCardName = anyName();
            if (any(4) == 0) record.SelectCard = anyName();
            if (any(4) == 0) record.CardInfoList = anyRecord().CardInfoList;
            if (any(4) == 0) record.TargetIndexList = {any(60) - 5, any(60) - 5};
            if (any(4) == 0) record.CardIndexList = {any(60) - 5, any(60) - 5};
            if (any(4) == 0) record.EffectInfo = anyRecord().EffectInfo;
            // One number over the whole range of int, negative in about half the cases, goes into
            // all three fields. It shows whether sums and loops cope with extreme values.
            if (any(8) == 0) record.Life = record.ChangeCount = record.Attack = int(random());
            if (any(8) == 0) record.TransformCardId = any(5);
            return record;
        };
        // A copy takes the forged records. groups still refers to the recorder's own, so anyRecord
        // keeps drawing from real records and isn't disturbed by the insertions.
        auto files = recorded.recorder->Files;
        // Each round goes on with a chance of one in three, which gives half a forged record per
        // group on average. The place can be anywhere from the front to behind the last record, so
        // empty groups can get one too.
        for (auto& group : files.Groups)
            while (any(3) == 0) group.insert(group.begin() + any(int(group.size()) + 1), forged());
        auto setup = recorded.setup;
        setup.Seed = seed;
        setup.IsPlayerFirst = recorded.battle->IsFirst;
        setup.Mode.IsReplayBattle = setup.Mode.IsNewReplayBattle = true;
        setup.Replay = std::make_shared<StoredReplay>(std::move(files));
        quivel::StartBattle(setup);
        // Before the battle appears, there is no instance either. Without this first wait, the
        // second one would be over at once and nothing would have been tested.
        ASSERT_TRUE(game.Until([] { return ShownBattle::GetIns(); }, 60));
        ASSERT_TRUE(game.Until([] { return !ShownBattle::GetIns(); }, 3000));
        ASSERT_EQ(game.Play("wait MyPage"), "");
    }
}
}  // namespace quivel

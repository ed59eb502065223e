// What cards of the sample do, and rules that each of them must follow.
#include "battle/duel/sample_cards.h"

#include <fstream>
#include <sstream>

#include "battle/flow/battle_flow.h"
#include "battle/sample_board.h"
#include "battle/skill/text/skill_build_info.h"

namespace battle {
namespace {
std::vector<std::string> Split(std::string_view text, std::string_view at) {
    std::vector<std::string> parts;
    for (size_t end; (end = text.find(at)) != text.npos; text.remove_prefix(end + at.size()))
        parts.emplace_back(text.substr(0, end));
    parts.emplace_back(text);
    return parts;
}

// Splits a line into cells. Quoted cells may contain commas.
std::vector<std::string> Cells(std::string const& line) {
    std::vector<std::string> cells(1);
    bool quoted = false;
    for (char const c : line) {
        if (c == '"')
            quoted = !quoted;
        else if (c == ',' && !quoted)
            cells.emplace_back();
        else
            cells.back() += c;
    }
    return cells;
}
}  // namespace

TEST(SampleCards, EverySkillIsUnderstood) {
    std::ifstream file(SOURCE_DIR "/build/content/api/card_master.csv");
    int skills = 0;
    for (std::string line; std::getline(file, line);) {
        auto const cells = Cells(line);
        ASSERT_EQ(cells.size(), 77u) << line;
        if (cells[17].empty()) continue;
        for (size_t half = 0; half < Split(cells[17], "//").size(); ++half) {
            auto const part = [&](int column, size_t i) { return Split(Split(cells[column], "//")[half], ",")[i]; };
            for (size_t i = 0; i < Split(Split(cells[17], "//")[half], ",").size(); ++i, ++skills) {
                auto const& skill =
                    SkillDeclaration::Of(part(17, i), part(18, i), part(19, i), part(20, i), part(21, i), part(22, i));
                std::ostringstream problems;
                for (auto const& problem : skill.Problems) problems << problem.column << " " << problem.text << "; ";
                EXPECT_TRUE(skill.Problems.empty()) << cells[0] << " " << skill.type << ": " << problems.str();
                EXPECT_EQ(skill.Keyword == SkillKeyword::none, part(17, i) == "none") << cells[0] << " " << skill.type;
                for (int column = 19; column < 23; ++column)  // a skill that uses its Spellboosts must also show them
                    EXPECT_TRUE(skill.HasSpellCharge || part(column, i).find("charge_count") == std::string::npos)
                        << cells[0] << " " << skill.type;
                EXPECT_EQ(skill.Timings == TimingMask{}, part(18, i) == "none") << cells[0] << " " << skill.timing;
            }
        }
    }
    EXPECT_GT(skills, 60);
}

TEST(SampleCards, GlowWhenTheirConditionIsTrue) {
    using enum quivel::HandCardFrameEffectType;
    constexpr int CutTheRopes = 101214010, SiegeEngineer = 101221020, Drummer = 101211020, LateGuest = 104031520;
    constexpr int Hostess = 101611070;
    SampleBoard board;
    auto& me = board.me;
    board.Put(me, me.HandCardList, {CutTheRopes, SiegeEngineer, Hostess});
    EXPECT_EQ(me.HandCardList[0].GetHandCardFrameEffectType(), NONE);  // it asks for a follower in play
    EXPECT_EQ(me.HandCardList[1].GetHandCardFrameEffectType(), LIGHT_BLUE);
    board.Put(me, me.ClassAndInPlayCardList, {Drummer, LateGuest, Plain});
    EXPECT_EQ(me.HandCardList[0].GetHandCardFrameEffectType(), YELLOW);
    EXPECT_EQ(me.HandCardList[2].GetHandCardFrameEffectType(), YELLOW);  // it will be the fourth follower
    EXPECT_TRUE(me.ClassAndInPlayCardList[1].HasInductionSkill());
    EXPECT_FALSE(me.ClassAndInPlayCardList[2].HasInductionSkill());  // it only acts from the deck
}

// With a full table and no enemy follower, nothing is used up for what can't happen.
TEST(SampleCards, NoCostIsPaidWithoutAnEffect) {
    int payers = 0;
    for (auto const* row : Sample().Master->GetAllParameters()) {
        for (bool const isFull : {false, true}) {
            SampleBoard board;
            auto& me = board.me;
            board.Put(me, me.HandCardList, {row->CardId, Plain, Plain});
            board.Put(me, me.CemeteryList, std::vector(20, Plain));
            board.Put(me, me.ClassAndInPlayCardList, {MossCircle});
            if (isFull)
                board.Put(me, me.ClassAndInPlayCardList,
                          std::vector(row->CharType == quivel::CharaType::SPELL ? 4 : 3, Plain));
            else
                board.Put(me.Opponent(), me.Opponent().ClassAndInPlayCardList, {Plain});
            auto const& card = me.HandCardList[0];
            auto const before = board.Table(card);
            if (!board.Play(card) || !board.HasPaid()) continue;
            payers += !isFull;
            EXPECT_NE(board.Table(card), before) << row->CardId << (isFull ? ", with a full table" : "");
        }
    }
    EXPECT_GE(payers, 5);
}

// Plays each pair of vehicles with a follower, in every order. When all vehicles are destroyed, the follower must be
// back exactly once, even if the first vehicle's Last Words run twice.
TEST(SampleCards, PassengersReturnExactlyOnce) {
    auto const vehiclesOf = [](const BattlePlayerBase& side) {
        CardList cards = side.InPlayCards();
        cards.Keep([](const BattleCardBase& card) {
            return card.Skills().Any([](const SkillBase& skill) { return IsKind(skill, SkillKeyword::geton); });
        });
        return cards;
    };
    std::vector<int> vehicles;
    for (auto const* row : Sample().Master->GetAllParameters())
        if (row->Skill.find("geton") != std::string::npos) vehicles.push_back(row->CardId);
    EXPECT_GE(vehicles.size(), 2u);
    int rides = 0;
    for (int const one : vehicles) {
        for (int const other : vehicles) {
            std::vector<int> order{one, other, Plain};
            std::ranges::sort(order);
            do {
                SampleBoard board;
                auto& me = board.me;
                board.Put(me, me.HandCardList, {Repeater});
                auto const& repeater = me.HandCardList[0];
                ASSERT_TRUE(board.Play(repeater));
                me.ClassAndInPlayCardList.Remove(repeater);
                me.Pp = me.MAX_PP;
                board.Put(me, me.HandCardList, order);
                while (!me.HandCardList.Empty()) ASSERT_TRUE(board.Play(me.HandCardList[0]));
                rides += me.GetOnList.Count();
                for (CardList falling; !(falling = vehiclesOf(me)).Empty();) board.Destroy(falling[0]);
                EXPECT_EQ(Values(me.InPlayCards()), "2/2") << order[0] << ", " << order[1] << ", " << order[2];
            } while (std::next_permutation(order.begin(), order.end()));
        }
    }
    EXPECT_GT(rides, 6);
}

// Another card may trigger the vehicle's Last Words while it's in play. If all places are taken, the follower can't get
// off.
TEST(SampleCards, PassengersWithoutAPlaceStayOnBoard) {
    constexpr int Workshop = 101811050, Courier = 101511020, Shrine = 101012010;
    SampleBoard board;
    auto& me = board.me;
    board.Put(me, me.ClassAndInPlayCardList, {Plain});
    board.Put(me, me.HandCardList, {Workshop, Courier});
    auto &workshop = me.HandCardList[0], &courier = me.HandCardList[1];
    ASSERT_TRUE(board.Play(workshop));
    board.Put(me, me.ClassAndInPlayCardList, {Shrine, Shrine, Shrine});
    me.Pp = me.MAX_PP;
    ASSERT_TRUE(board.Play(courier));
    board.Destroy(workshop);
    EXPECT_EQ(Values({&me.ClassAndInPlayCardList[me.ClassAndInPlayCardList.Count() - 1]}), "2/2");
}

// At the end of a turn, a card checks its condition when it acts, after the cards before it have acted.
TEST(SampleCards, CardsActOneByOneAtTheEndOfATurn) {
    constexpr int Shrine = 101012010, Champion = 101611080, Standard = 101223010, Apprentice = 101811010;
    constexpr int LateGuest = 104031520;
    SampleBoard saved, grown, joined;
    saved.Put(saved.me, saved.me.ClassAndInPlayCardList, {Shrine, Champion});
    saved.me.Class().ApplyDamage({17, &saved.me.Class()}, {});
    grown.Put(grown.me, grown.me.ClassAndInPlayCardList, {Standard, Apprentice, Plain});
    joined.Put(joined.me, joined.me.ClassAndInPlayCardList, {Standard, Plain});
    joined.Put(joined.me, joined.me.DeckCardList, {LateGuest, LateGuest});
    for (auto const& board : {&saved, &grown, &joined}) PlayToEnd(TurnEnd(*board->state, true));
    EXPECT_EQ(saved.me.Class().Life(), 4);
    EXPECT_FALSE(saved.me.Class().IsDead());
    EXPECT_TRUE(grown.me.InPlayCards()[1].IsEvolution);
    EXPECT_EQ(joined.me.InPlayCards().Count(), 4);  // the Standard's recruit and one passenger joined them
}

// Other cards that are played in between must not take the follower's place on the cart.
TEST(SampleCards, TheCartWaitsForTheNextFollower) {
    constexpr int Cart = 101811090, Cog = 900811060;
    for (auto const* row : Sample().Master->GetAllParameters()) {
        SampleBoard board;
        auto& me = board.me;
        board.Put(me, me.ClassAndInPlayCardList, {Cart, Cog});
        board.Put(me, me.HandCardList, {row->CardId, Plain});
        auto const &cart = me.ClassAndInPlayCardList[1], &next = me.HandCardList[1];
        auto const& first = me.HandCardList[0];
        if (!board.Play(first)) continue;
        me.Pp = me.MAX_PP;
        bool const isThere = me.ClassAndInPlayCardList.Has(cart);
        EXPECT_TRUE(!board.Play(next) || !isThere || !me.GetOnList.Empty()) << row->CardId;
    }
}

// Only one follower can get on, whenever the cart evolves, even if the first one has already got off.
TEST(SampleCards, TheCartHasRoomForOne) {
    constexpr int Cart = 101811090, Courier = 101511020;
    for (auto const& before : {std::vector<int>{}, {Plain}, {Plain, Courier}}) {
        SampleBoard board;
        auto& me = board.me;
        board.Put(me, me.ClassAndInPlayCardList, {Cart});
        me.CurrentEpCount = 1;
        auto const play = [&](const std::vector<int>& ids) {
            for (int const id : ids) {
                board.Put(me, me.HandCardList, {id});
                me.Pp = me.MAX_PP;
                ASSERT_TRUE(board.Play(me.HandCardList[0]));
            }
        };
        play(before);
        PlayToEnd(ActionProcessor(me).Evolution(me.ClassAndInPlayCardList[1]));
        play({Plain, Plain});
        EXPECT_TRUE(me.ClassAndInPlayCardList[1].IsEvolution);
        EXPECT_EQ(me.GetOnList.Count(), 1) << before.size();
        EXPECT_EQ(me.Opponent().Class().Life(), 18) << before.size();
    }
}

// The helper's arrival triggers no other cards, but its own abilities work.
TEST(SampleCards, TheHelperOfARevivedLeaderHasWard) {
    SampleBoard board;
    auto& leader = board.me.Opponent().Class();
    Give(leader, Ability::LifeZeroActivateZadeSkill);
    DamageLife(leader, 20);
    PlayToEnd(LifeZeroActivateZadeSkill(leader));
    auto const helpers = board.me.Opponent().InPlayCards();
    ASSERT_EQ(helpers.Count(), 1);
    EXPECT_TRUE(helpers[0].SkillApplyInformation.Has(Ability::Guard));
}

// Choosing the form in which a card is played is not a Fanfare.
TEST(SampleCards, FormsCanBeChosenWithoutFanfares) {
    constexpr int Society = 101612010, Boy = 101811030, Colossus = 900811070;
    SampleBoard board;
    auto& me = board.me;
    auto& foe = me.Opponent();
    board.Put(me, me.HandCardList, {Society});
    board.Put(foe, foe.HandCardList, {Boy});
    ASSERT_TRUE(board.Play(me.HandCardList[0]));
    std::swap(me.IsSelfTurn, foe.IsSelfTurn);
    auto const& boy = foe.HandCardList[0];
    EXPECT_TRUE(boy.IsCantActivateFanfare());
    EXPECT_TRUE(
        RunOperation(*board.state, {.Type = OperationType::PLAY, .Card = NameOf(boy), .ChoiceIds = {Colossus}}));
    EXPECT_EQ(Values(foe.InPlayCards()), "4/5");
}

// That includes followers that turn into another card.
TEST(SampleCards, EvolvedFollowersHaveTheirPrintedValues) {
    int followers = 0;
    for (auto const* row : Sample().Master->GetAllParameters()) {
        if (row->CharType != quivel::CharaType::NORMAL) continue;
        SampleBoard board;
        auto& me = board.me;
        board.Put(me, me.ClassAndInPlayCardList, {row->CardId});
        me.CurrentEpCount = 1;
        PlayToEnd(ActionProcessor(me).Evolution(me.ClassAndInPlayCardList[1]));
        EXPECT_EQ(Values(me.InPlayCards()), std::to_string(row->EvoAtk) + "/" + std::to_string(row->EvoLife))
            << row->CardId;
        ++followers;
    }
    EXPECT_GT(followers, 100);
}

// Missions on the server also count evolutions that cost no evolution point or happen by themselves.
TEST(SampleCards, EveryEvolutionCounts) {
    constexpr int Moth = 101411050, Apprentice = 101811010;
    // the row `evolutions` of COUNTED, which must stay on one line
    std::ifstream file(SOURCE_DIR "/server/missions/mission.mjs");
    std::string counted;
    for (std::string line; std::getline(file, line);)
        if (line.starts_with("  evolutions: '")) counted = line.substr(15, line.find('}') - 14);
    SampleBoard board;
    auto& me = board.me;
    board.Put(me, me.ClassAndInPlayCardList, {Plain, Apprentice});
    board.Put(me, me.HandCardList, {Moth});
    ASSERT_TRUE(board.Play(me.HandCardList[0]));
    me.CurrentEpCount = 1;
    for (int const card : {1, 3}) {
        PlayToEnd(ActionProcessor(me).Evolution(me.ClassAndInPlayCardList[card]));
        me.NowTurnEvol = true;
    }
    PlayToEnd(TurnEnd(*board.state, true));
    SkillFilterVariable const call(me, me.Class(), NothingHappened);
    EXPECT_EQ(Expression::Of(counted).Evaluate(call), 3) << counted;
}
}  // namespace battle

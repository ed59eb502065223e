// Battles as a player sees them: from home through a battle and back, with taps and drags.
//     QUIVEL_SEEDS="100 50" build/test/bin/test_app --gtest_filter='*EverySeed*'  # plays 50 battles
#include <map>

#include "battle/flow/action_processor.h"
#include "battle/flow/battle_flow.h"
#include "battle/moves/drawing.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/single_battle_mgr.h"
#include "battle/view/mulligan/mulligan_info_control.h"
#include "battle/view/online/online_screen.h"
#include "battle/view/opening/turn_panel.h"
#include "battle/view/operate/recorded_operations.h"
#include "battle/view/sides/battle_player_view.h"
#include "engine/core/random.h"
#include "engine/data/json.h"
#include "framework/assets/asset_handle.h"
#include "framework/assets/asset_manager.h"
#include "game/dialog/error_dialog.h"
#include "game/player/battle_recovery.h"
#include "game/player/data_mgr.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_atlas_manager.h"
#include "game/unset_hooks.h"
#include "masterdata/class_character.h"
#include "net/requests/practice/practice_tasks.h"
#include "played_game.h"
#include "seeds.h"

namespace quivel {
namespace {
using battle::ShownBattle;

// The way through the first start is played once, when a test first asks for the device. Later
// tests find a player who has it behind them. The check stands outside of the static values, so
// that a failed preparation is reported in each test that depends on it, and not just in the first
// one.
const fs::path& Device() {  // one player for all tests
    static FullDevice const device;
    static bool const isReady = Played(device.path).Play(FirstWayHome).empty();
    EXPECT_TRUE(isReady);
    return device.path;
}

// Starts the program and brings it to the home page, while it collects the log for the checks. A
// test then describes its way as lines for Play, which returns an empty text on success and
// otherwise tells what went wrong.
struct AtHome : Played {
    explicit AtHome(const fs::path& device = Device()) : Played(device) {
        fs::remove_all(device / "recovery");  // left by a test that has broken off its battle
        // A line goes into one list or more, by its level: an Info only into all, an error into
        // all, log and errors. The lock is needed because lines may come from several threads.
        engine::SetLogSink([this](engine::LogLevel level, std::string_view text) {
            std::lock_guard const hold(lock);
            all.emplace_back(text);
            if (level != engine::LogLevel::Info) log.emplace_back(text);
            if (level == engine::LogLevel::Error) errors.emplace_back(text);
        });
        EXPECT_EQ(Play("wait Title\ntap BtnTouchStart\nwait MyPage"), "");
    }
    // Puts the way from home into the battle before the given lines. These therefore start where
    // the battle is being loaded, and not on the home page.
    std::string PlayOn(const std::string& deck, const std::string& lines, int against = 1) {
        return Play(IntoBattle(deck, against) + lines);
    }
    // Counts over all lines collected so far, also those of earlier battles. To judge a single
    // battle, take the count before it and compare.
    int CountLines(std::string_view part) const {
        return int(std::ranges::count_if(all, [&](auto& line) { return line.find(part) != line.npos; }));
    }
    // Two objects named Card below Hand give "Hand/Card" with 2, and a root named Scene gives
    // "/Scene". Counting by name and not by address lets two moments be compared although the
    // objects were created anew.
    static std::map<std::string, int> Objects() {  // the number of objects by their own and their parent's name
        std::map<std::string, int> count;
        // A lambda can't name itself, so it gets itself as a parameter in order to descend into
        // the children.
        auto const visit = [&](auto& self, engine::GameObject& object) -> void {
            ++count[(object.Parent() ? object.Parent()->name : "") + "/" + object.name];
            for (auto* child : object.Children()) self(self, *child);
        };
        for (auto* root : engine::AllRoots()) visit(visit, *root);
        return count;
    }
    void ExpectNothingFailed() {  // dropped effects, and exceptions in hooks and coroutines, are logged as errors
        for (auto& line : errors) ADD_FAILURE() << line;
    }
    std::vector<std::string> all, errors;
};
}  // namespace

TEST(BattleOnScreen, EverySeedEndsAtHome) {
    AtHome game;
    for (unsigned const seed : SeedsOr(6, 3)) {
        engine::SeedRandom(seed);
        // Taken before the battle, because the log still holds the lines of the seeds before.
        int const turns = game.CountLines(": state "), thoughts = game.CountLines("the opponent plans");
        // The opponent changes with the seed, too: seed 6 plays deck6 against 1 + 30 % 8 = 7.
        // Since 5 and 8 have no common factor, eight seeds in a row meet eight different
        // opponents.
        ASSERT_EQ(game.PlayOn("deck" + std::to_string(seed % 8), "battle " + std::to_string(seed) + "\nwait MyPage",
                              1 + int(seed * 5 % 8)),
                  "")
            << "seed " << seed;
        EXPECT_GT(game.CountLines(": state "), turns + 4) << "the state is logged in each turn";
        EXPECT_GT(game.CountLines("the opponent plans"), thoughts + 4) << "the AI thinks about its moves";
        EXPECT_EQ(ShownBattle::GetIns(), nullptr);
        EXPECT_EQ(game.CountLines("Vfx Locked"), 0) << "the queue stood still, seed " << seed;
    }
    using Hooks = std::vector<std::string_view>;
    // Checked after all battles, when as much code as possible has had the chance to set its
    // hooks. Comparing with an empty list prints the names of those that are missing.
    EXPECT_EQ(UnsetHooks(), Hooks{}) << "no hook may stay unset";
    game.ExpectNothingFailed();
}

namespace {
// Records the actions of both sides, so that the battle can be repeated.
struct Record {
    // Must be created before the first hands are exchanged, or the exchange would be missing from
    // the record. The handlers keep a pointer to this object, so it has to stay where it is as
    // long as the battle reports to it.
    explicit Record(ShownBattle& battle) : setup(battle.SetUp()), isFirst(battle.GetBattle().IsFirst) {
        // Takes the class from the leader who is really there, so that the repeated battle doesn't
        // depend on what the setup said.
        for (bool isPlayer : {true, false}) setup.Side(isPlayer).Clan = battle.Leader(isPlayer).ClassId();
        auto& events = battle.events;
        // Keeps only the index of each card, because the repeated battle has card objects of its
        // own. The order of the choice is kept as well.
        events.player.OnMulliganEnd.On([this](auto& side, auto& abandoned, auto&) {
            for (auto& card : abandoned) exchanged[side.IsPlayer].push_back(card.Index);
        });
        events.action.OnBeforePlayCard.On([this](auto& card, auto&, auto& selected) { Add("play", card, selected); });
        events.action.OnBeforeEvolution.On(
            [this](auto& card, auto&, auto& selected) { Add("evolve", card, selected); });
        events.action.OnBeforeFusion.On([this](auto& card, auto& selected) { Add("comp_fusion", card, selected); });
        // Adds the chosen forms to the action recorded last, so the play or evolution must have
        // been reported before its choice. Going backwards and inserting at the front keeps their
        // order: forms 2 and 0 with a target T become p0, T and then p2, p0, T.
        auto const choose = [this](auto&, auto&, auto& forms) {
            auto& targets = actions.back().targets;
            for (auto at = forms.rbegin(); at != forms.rend(); ++at)
                targets.insert(targets.begin(), "p" + std::to_string(*at));
        };
        events.action.OnBeforeChosenPlayCard.On(choose);
        events.action.OnBeforeChosenEvolution.On(choose);
        // An attack has no selected cards. Its target goes into a field of its own, which
        // Operations writes as "target" and not into "skill_target".
        events.action.OnAttackStart.On([this](auto& attacker, auto& target) {
            Add("attack", attacker, {});
            actions.back().target = battle::GetName(target);
        });
        // Reported for both sides, so the list holds the turns of the player and of the opponent
        // in the order in which they were played.
        events.player.OnTurnEndStart.On([this](auto&) { actions.push_back({.ope = "turn_end"}); });
    }
    // Writes the actions in the form that CreateOperationCommands reads. An attack of A on B
    // becomes {"ope": "attack", "skill_target": [], "index": "A", "target": "B"}. The end of a
    // turn has neither a card nor a target, so both keys are left out.
    engine::Json Operations() const {
        engine::Json::Array all;
        for (auto const& action : actions) {
            std::string text = R"({"ope": ")" + action.ope + R"(", "skill_target": [)";
            // The text ends with a bracket only before the first target, which is how the loop
            // knows where no comma belongs. Targets a and b give ["a", "b".
            for (auto const& target : action.targets) text += (text.back() == '[' ? "\"" : ", \"") + target + '"';
            text += "]";
            if (!action.card.empty()) text += R"(, "index": ")" + action.card + '"';
            if (!action.target.empty()) text += R"(, "target": ")" + action.target + '"';
            all.push_back(engine::Json::Parse(text + "}"));
        }
        return all;
    }
    battle::BattleSetup setup;
    bool isFirst;
    // The place is IsPlayer as a number: 1 holds the player's cards and 0 the opponent's.
    std::vector<int> exchanged[2];

private:
    struct Action {
        std::string ope, card, target;
        std::vector<std::string> targets;
    };
    void Add(const char* ope, battle::BattleCardBase& card, const battle::CardList& selected) {
        actions.push_back({.ope = ope, .card = battle::GetName(card)});
        for (auto& target : selected)  // skips forms of a choice, which are in no zone
            if (target.Self().AllCards().Has(target)) actions.back().targets.push_back(battle::GetName(target));
    }
    std::vector<Action> actions;
};
}  // namespace

TEST(BattleOnScreen, ItsMovesGiveTheSameStatesWithoutAScreen) {
    AtHome game;
    // Hands out the lines with states and empties the whole log. The second call for a seed
    // therefore returns only what the battle without a screen has logged.
    auto const states = [&game] {
        std::vector<std::string> lines;
        for (auto& line : game.all)
            if (line.find(": state ") != line.npos) lines.push_back(line);
        game.all.clear();
        return lines;
    };
    for (unsigned const seed : SeedsOr(9, 3)) {
        engine::SeedRandom(seed);
        // Stops at the exchange of the first cards. The record below must be listening before
        // either side has confirmed.
        ASSERT_EQ(game.PlayOn("deck" + std::to_string(seed % 3), "see Confirm"), "");
        Record const record(*ShownBattle::GetIns());
        ASSERT_EQ(game.Play("battle " + std::to_string(seed) + "\nwait MyPage"), "");
        auto const seen = states();
        ASSERT_GT(seen.size(), 4u) << "a short battle has at least that many turns";

        auto contents = battle::StandardBattleContents(record.setup);
        // Kept under its own type until StartDataRecovery has been called. After the move, this
        // pointer is null and only the contents own the manager.
        auto shown = std::make_unique<battle::RecoveryVfxMgr>();
        shown->StartDataRecovery();
        contents.VfxMgr = std::move(shown);
        battle::SingleBattleMgr silent(std::move(contents));
        // From here on, the steps of a beginning battle are made by hand and in their fixed order:
        // decks, first state, opening, first hands, exchange, start. An action can only be
        // repeated when the cards it names have been dealt.
        silent.Init();
        auto& battle = silent.GetBattle();
        LoadDecks(battle, record.setup.Player, record.setup.Enemy);
        silent.SetupInitialGameState(record.isFirst, true, 20, 20);
        battle::StartOpening(battle);
        battle::FirstHands hands;
        DealFirstHands(battle, &hands);
        for (bool isPlayer : {true, false}) {
            auto& side = battle.GetBattlePlayer(isPlayer);
            battle::CardList given;
            // The outer loop goes over the record and not over the hand, so that the cards are
            // given back in the order of the choice. With 5 and 2 recorded and a hand of 2, 5 and
            // 7, the list becomes 5, 2.
            for (int const index : record.exchanged[isPlayer])
                for (auto& card : battle::CardList(side.HandCardList))
                    if (card.Index == index) given.Add(card);
            // Done for the player first and then for the opponent, and for both before the battle
            // starts.
            ExchangeFirstHand(side, hands.Of(isPlayer), given);
            CallRecordingMulligan(side, given, {});
        }
        battle::StartBattle(battle);
        // Ends at the first action that can't be carried out. Those after it would start from a
        // different state and only hide the cause.
        for (auto const& operation : battle::AutoTestBattleMgr::CreateOperationCommands(record.Operations()))
            ASSERT_TRUE(battle::AutoTestBattleMgr::Operate(battle, operation)) << operation.ToString(&battle);
        // Both lists must agree line by line, not just in the last state. The message holds the
        // recorded actions, so a failure can be repeated from the output alone.
        EXPECT_EQ(states(), seen) << "seed " << seed << ": " << record.Operations().Dump();
    }
    game.ExpectNothingFailed();
}

TEST(BattleOnScreen, TheOpeningShowsBothLeadersThenWhoBegins) {
    AtHome game;
    // No pause at all, because the names of the leaders are only shown at the beginning and would
    // be missed by a later look.
    ASSERT_EQ(game.PlayOn("deck0", "pause 0"), "");
    auto& battle = *ShownBattle::GetIns();
    EXPECT_EQ(game.Play("see " + battle.Leader(true).Chara()->chara_name + "\nsee " +
                        battle.Leader(false).Chara()->chara_name),
              "");
    // Chance decides who begins, so the expected text is taken from the battle itself.
    EXPECT_EQ(game.Play(battle.GetBattle().IsFirst ? "see You go first." : "see You go second."), "");
    int leaders = 0;
    for (auto* picture : battle.Scene.BattleStart->GetComponentsInChildren<engine::Picture>(true)) {
        auto const& name = picture->gameObject().name;
        // Skips other pictures and those that have no texture yet. The count below therefore also
        // proves that both textures were loaded.
        if ((name != "CharP" && name != "CharE") || !picture->mainTexture) continue;
        ++leaders;
        auto const& texture = *picture->mainTexture;
        auto const& part = picture->uvRect;
        // Compares the shape on the screen with the shape of the part of the texture that is
        // shown. A picture of 200 x 100 fits a texture of 400 x 400 of which half the height is
        // used: 400 * 1 / (400 * 0.5) is 2, as is 200 / 100.
        EXPECT_NEAR(float(picture->width) / float(picture->height),
                    float(texture.width) * part.width / (float(texture.height) * part.height), 0.01f)
            << name << " must keep its proportions";
    }
    EXPECT_EQ(leaders, 2) << "both leaders must be visible";
    ASSERT_EQ(game.Play("battle 1 1\npause 3"), "");
    // Each side sees a countdown to its first evolution. After that, the banner counts its turns.
    auto& banner = *battle.TurnPanelControl;
    // The banner is started by hand, so no turns have to be played for it. The second number is
    // what remains of the countdown, and 0 in turn 5 announces the evolution.
    banner.StartUI(5, 0, true);
    EXPECT_EQ(game.Play("see Evolution:\nsee You can evolve now!\npause 2"), "");
    banner.StartUI(7, 0, true);
    EXPECT_EQ(game.Play("see Your Turn\nsee Turn 7"), "");
    // The countdown goes before the number of the turn: with 2 left, the banner still speaks of
    // the evolution although the turn is 7.
    banner.StartUI(7, 2, false);
    EXPECT_EQ(game.Play("see Enemy Turn\nsee Evolution:"), "");
    EXPECT_EQ(
        game.Play(
            "pause 3\nkey back\ntap retireButton\nsee Give up this\ntap button1\nsee Defeat\ntap HomeBtn\nwait MyPage"),
        "");
    game.ExpectNothingFailed();
}

TEST(BattleOnScreen, FirstCardsAreDraggedToTheirExchange) {
    AtHome game;
    engine::SeedRandom(3);
    ASSERT_EQ(game.PlayOn("deck0", "see Confirm"), "");
    auto& battle = *ShownBattle::GetIns();
    auto& hand = battle.GetBattle().BattlePlayer->HandCardList;
    ASSERT_EQ(hand.Count(), 3);
    // A copy, because hand is a reference to the list that changes with the exchange. The cards
    // that were offered are still needed afterwards for comparison.
    battle::CardList const offered = hand;
    // A drag names the object that receives the touch. This is the one with the collider and not
    // the view itself.
    auto const nameOf = [&](int i) { return battle.CardView(offered[i]).CardTemplate().Collider->gameObject().name; };
    auto const drag = [&](int card, float height) {
        // The height is a share of the screen counted from below, while positions count from
        // above. On a screen 1000 high, up (0.75) ends at 250 and down (0.25) at 750.
        auto const to = engine::ScreenSize() * engine::Vec2(0.5f, 1 - height);
        return game.Play("drag " + nameOf(card) + " to " + std::to_string(to.x) + " " + std::to_string(to.y) +
                         "\npause 0.5");
    };
    constexpr float up = 0.75f, down = 0.25f;
    // The cards must have been dealt completely. A card that is still moving would be picked up at
    // a place where it no longer is.
    ASSERT_TRUE(game.Until([&] { return battle.VfxMgr->IsEnd(); }, 10));
    // Replaces the last card and the first one. The middle one is dragged up and back down.
    for (auto const& [card, height] : {std::pair(2, up), {1, up}, {1, down}, {0, up}})
        ASSERT_EQ(drag(card, height), "");
    EXPECT_EQ(hand.Count(), 3) << "no card is replaced before the confirmation";
    // If the time for the choice runs out, a touch that has just begun must not delay the battle.
    auto const at = WhereToTouch(*battle.CardView(offered[1]).CardTemplate().Collider).value();
    using Type = engine::InputEvent::Type;
    for (auto const type : {Type::Down, Type::Up, Type::Down})  // a slow device gets all of them in one frame
        engine::Input::Get().Push({.type = type, .position = at});
    // The finger moves while it is down, which turns the second touch into a drag. The frames
    // below handle it.
    engine::Input::Get().Push({.position = at + engine::Vec2(0, 60)});
    game.Frames(6);
    EXPECT_TRUE(offered[1].IsOnMove) << "a card can be dragged right after a tap";
    battle.Scene.MulliganInfo->NeedComponent<battle::MulliganInfoControl>().LetGo();
    // The finger is lifted only after this check. If it were lifted before, the card would be free
    // in any case and the check would prove nothing.
    EXPECT_TRUE(game.Until([&] { return !offered[1].IsOnMove; }, 5))
        << "the card must be released although the finger is down";
    engine::Input::Get().Push({.type = Type::Up, .position = at});
    std::vector<int> given;
    // Registered before the confirmation, which is what triggers the report. The opponent
    // exchanges cards as well, and those are left out.
    battle.events.player.OnMulliganEnd.On([&](auto& side, auto& abandoned, auto&) {
        for (auto& card : abandoned)
            if (side.IsPlayer) given.push_back(card.Index);
    });
    ASSERT_EQ(game.Play("tap SubmitBtn\npause 0.2"), "");
    // If the player begins, the card of the first turn may already be there. Then the hand has 4
    // cards, and 4 - 1 is 3 again.
    ASSERT_EQ(hand.Count() - int(battle.GetBattle().BattlePlayer->IsSelfTurn), 3);
    // Compares addresses, since another copy of the same card would look equal but would be a
    // different object.
    EXPECT_EQ(&hand[1], &offered[1]) << "a kept card stays in its place";
    EXPECT_FALSE(hand.Has(offered[0]) || hand.Has(offered[2]));
    EXPECT_EQ(given, (std::vector{offered[2].Index, offered[0].Index})) << "in the order in which they were chosen";
    ASSERT_EQ(game.Play("battle 1 1"), "") << "the battle continues";
    for (auto& card : hand) EXPECT_TRUE(battle.CardView(card).GameObject->ActiveInHierarchy());
    EXPECT_FALSE(battle.Scene.MulliganInfo);
    EXPECT_EQ(
        game.Play("key back\ntap retireButton\nsee Give up this\ntap button1\nsee Defeat\ntap HomeBtn\nwait MyPage"),
        "");
    game.ExpectNothingFailed();
}

TEST(BattleOnScreen, RetiringLeadsHomeAtAnyMoment) {
    // Begins at the question whether to give up, so it serves for both ways that lead there: the
    // back key and the button of the menu.
    constexpr auto retire = "tap button1\nsee Defeat\ntap HomeBtn\nwait MyPage";
    AtHome game;
    ASSERT_EQ(game.PlayOn("deck0", "battle 1 3"), "");
    {  // gives up with a finger on a card
        // The references end with this block, because the battle they belong to is left right
        // after it.
        auto& battle = *ShownBattle::GetIns();
        auto& card = battle.GetBattle().BattlePlayer->HandCardList[0];
        auto const at = WhereToTouch(*battle.CardView(card).CardTemplate().Collider);
        ASSERT_TRUE(at);
        int const cards = battle.GetBattle().BattlePlayer->HandCardList.Count();
        engine::Input::Get().Push({.type = engine::InputEvent::Type::Down, .position = *at});
        // Seven steps of 30, with a frame for each, so that the game sees a slow drag and not a
        // jump. The finger stays down while the question is opened.
        for (int i = 1; i < 8; ++i) {
            engine::Input::Get().Push({.position = *at + engine::Vec2(0, 30 * i)});
            game.Frames(1);
        }
        EXPECT_EQ(game.Play("key back\ntap retireButton\nsee Give up this"), "");
        // The finger leaves while the question is open. The card must go back to the hand, and not
        // be played behind the dialog.
        engine::Input::Get().Push({.type = engine::InputEvent::Type::Up, .position = *at + engine::Vec2(0, 240)});
        game.Frames(5);
        EXPECT_EQ(battle.GetBattle().BattlePlayer->HandCardList.Count(), cards) << "the card isn't played";
    }
    EXPECT_EQ(game.Play(retire), "");

    ASSERT_EQ(game.PlayOn("deck1", "battle 1 2\ntap TurnEndButtonButton"), "");
    // Makes sure that the second battle is given up in the opponent's turn, when the player
    // couldn't make a move.
    EXPECT_TRUE(game.Until([] { return ShownBattle::GetIns()->GetBattle().BattleEnemy->IsSelfTurn; }, 20));
    EXPECT_EQ(game.Play(std::string("tap BattleMenuBtn\ntap retireButton\nsee Give up this\n") + retire), "");
    game.ExpectNothingFailed();
}

// In a match, the player gives up while the opponent's last blow is on its way. The server counts that blow, which this
// client never sees.
TEST(BattleOnScreen, ABeatenLeaderFallsThoughTheLastBlowNeverArrives) {
    // Makes ShowEnd callable from the test and drops all effects that the screen would show, so
    // that only the end itself remains.
    struct Match final : battle::OnlineScreen {
        explicit Match(ShownBattle& battle) { Follow(battle, nullptr); }
        using OnlineScreen::ShowEnd;
        void Show(battle::Vfx) override {}
    };
    AtHome game;
    ASSERT_EQ(game.PlayOn("deck0", "battle 1 2"), "");
    auto& battle = *ShownBattle::GetIns();
    auto const& leader = battle.CardView(battle.GetBattle().BattlePlayer->Class());
    // Lives only for this statement. What ShowEnd has started must therefore go on without the
    // object, which the wait below checks.
    Match(battle).ShowEnd({.winner = 0, .text = "", .isRetired = false});
    EXPECT_TRUE(game.Until([&] { return !leader.GameObject->ActiveSelf(); }, 10)) << "the leader still stands";
    EXPECT_EQ(game.Play("see Defeat\ntap HomeBtn\nwait MyPage"), "");
    game.ExpectNothingFailed();
}

// Whether the player leaves while the battle loads, begins or runs, and in whichever way: the next battle begins.
TEST(BattleOnScreen, TheNextOneBeginsHoweverTheLastWasLeft) {
    constexpr auto touchTitle = "wait Title\npause 1\ntap BtnTouchStart\nwait MyPage\npause 1";
    // Held by a pointer, because one of the ways below ends the program and starts it again in the
    // middle of the test.
    auto game = std::make_unique<AtHome>();
    std::string giveUp;
    for (unsigned const seed : SeedsOr(1, 4)) {
        ASSERT_EQ(game->PlayOn("deck" + std::to_string(seed % 3), "pause 0"), "") << "seed " << seed;
        // Set after the battle has been entered, so that the number of frames depends on the seed
        // alone.
        engine::SeedRandom(seed);
        // Decides how far the battle gets before it is left. With few frames it is still loading,
        // with many it has already begun.
        game->Frames(engine::RandomRange(0, 1000));
        // Deck and way are chosen independently. Seed 5 plays deck2 and takes way 1, and twelve
        // seeds in a row try each of the 3 decks with each of the 4 ways.
        switch (seed % 4) {
            case 0:
                ASSERT_EQ(game->Play("battle 1 1\nkey back\ntap retireButton\nsee Give up this\ntap button1\nsee "
                                     "Defeat\ntap HomeBtn\nwait MyPage\npause 1"),
                          "");
                break;
            case 1:
                ErrorDialog::Dialog::Create("2005");
                ASSERT_EQ(game->Play("tap button1\nwait MyPage\npause 1"), "") << "seed " << seed;
                break;
            case 2:
                SoftwareReset::exec();
                game->Frames(60);
                // Whether there is a file depends on how far the battle had come. If there is one,
                // the title asks about the unfinished battle, and after the refusal the title
                // appears once more. That is why its lines are put before touchTitle, which waits
                // for the title itself.
                giveUp = IRecoveryRecords::Current().IsExistsSingleRecoveryFile()
                             ? "wait Title\npause 1\ntap BtnTouchStart\nsee unfinished battle\npause 0.5\ntap "
                               "button2\npause 3\n"
                             : "";
                ASSERT_EQ(game->Play(giveUp + touchTitle), "") << "seed " << seed;
                break;
            default:  // the program is restarted
                // The old game has to be gone before the new one is created. A single assignment
                // would build the new one first, and two would exist at the same time.
                game = nullptr;
                // The constructor removes the stored battle, so this start isn't asked about it.
                // It also begins with empty lists of log lines.
                game = std::make_unique<AtHome>();
        }
        game->Frames(2);
        EXPECT_EQ(ShownBattle::GetIns(), nullptr) << "seed " << seed;
    }
    // The last seed has no battle after it in the loop, so this one shows that its way of leaving
    // does no harm either.
    ASSERT_EQ(game->PlayOn("deck0", "battle 1 2"), "");
    game->ExpectNothingFailed();
}

TEST(BattleOnScreen, AMissingFileLeadsHome) {
    // Has a device of its own, since a file is deleted from it that the other tests need.
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) +
                        "tap footer1\npause 1\ntap practice\npause 0.7\ntap battle\ntap deck0\nsee Your Deck\ntap "
                        "button1\nwait ClassSelectionPage\ntap decideButton\nsee Opponent's Strength"),
              "");
    // The file with the frames of all cards is missing, and can't be downloaded again.
    auto const handle = Toolbox::AssetManager->GetAssetHandle(
        UIAtlasManager::GetAtlasPath(UIAtlasManager::AssetBundleNames::CardFrame, {}, false));
    ASSERT_TRUE(handle);
    // Deleted only now, when the player is about to start. Removing the file isn't enough, because
    // the game would fetch it again, so the server also has to refuse all downloads.
    fs::remove(handle->BuildLocalCachePath());
    game.Admin("faults", R"({"match": "dl/", "times": "always", "kind": "status", "status": 404})");
    EXPECT_EQ(game.Play("tap button1\nsee could not start"), "");
    // The server must answer again before the way home, which may need files itself.
    game.Admin("calm", "{}");
    EXPECT_EQ(game.Play("tap button1\nwait MyPage"), "");
    EXPECT_EQ(ShownBattle::GetIns(), nullptr);
}

// The result shows and stores the server's numbers, offers another battle, and has a way out if the server doesn't
// respond.
TEST(BattleOnScreen, AResultGivesTheClassExperience) {
    AtHome game;
    ASSERT_EQ(game.PlayOn("deck1", "battle 5 99\nsee Play Again\nsee To next level"), "");
    // A reference, so that the last check reads what the second battle has added. The number from
    // the first battle is copied for the comparison.
    auto const& prm = PlayerHoldings::Current().GetClassPrm(GameMgr::GetIns()->GetDataMgr().GetPlayerClassId());
    int const learnt = prm.ClassCharaExp;
    EXPECT_GT(learnt, 0);
    EXPECT_EQ(Data::PracticeFinish->class_chara_experience, learnt);
    EXPECT_EQ(game.Play("tap RetryBtn\nsee Last played\ntap deck1\nsee Take this deck\ntap button1\nsee Choosing "
                        "cards\nbattle 6 1\ntap BattleLogButton\nsee Battle Log\nkey back\npause 0.6\n"
                        "key back\ntap retireButton\nsee Give up this"),
              "");
    // Has to be set before the defeat is confirmed, because the confirmation sends the result. The
    // first attempt then fails, and the button of the error dialog sends it again once the server
    // is calm.
    game.Admin("faults", R"({"match": "practice/finish", "times": "always", "kind": "status", "status": 503})");
    EXPECT_EQ(game.Play("tap button1\nsee Connection Error"), "");
    game.Admin("calm", "{}");
    EXPECT_EQ(game.Play("tap button1\nsee Defeat\ntap HomeBtn\nwait MyPage"), "");
    // A lost battle gives experience, too, and a failed first request doesn't lose it.
    EXPECT_GT(prm.ClassCharaExp, learnt);
}

TEST(BattleOnScreen, AStoryFixesHowItBegins) {
    AtHome game;
    auto& data = GameMgr::GetIns()->GetDataMgr();
    data.Prepare(DataMgr::BattleType::Story);
    // Both decks consist of one card 40 times. Whatever is dealt, the first card in the hand is
    // known, which the check of the log's card needs.
    data.Next.Player.Deck = data.Next.Enemy.Deck = std::vector<int>(40, 100211010);
    data.Next.StageId = 9;
    DataMgr::SpecialBattleSetting setting;
    setting.IsPlayerFirstTurn = false;
    // The two sides get different values, so that a mix-up of player and opponent would be
    // noticed.
    setting.PlayerStartPp = 3, setting.EnemyStartPp = 1;
    // The opponent gets only a maximum and no current defense. The check below expects that the
    // leader then starts with all 12.
    setting.PlayerStartMaxLife = 25, setting.PlayerStartLife = 15, setting.EnemyStartMaxLife = 12;
    // The card on the left is counted in the log as the one on the right.
    setting.IdOverrideInBattleLogText = "100211010=100211020";
    data.SetSpecialBattleSetting(setting, false);
    // Everything must be in place by now, because TakeNext hands over the prepared values and the
    // battle starts from them, without the pages for choosing a deck.
    StartBattle(data.TakeNext());
    ASSERT_EQ(game.Play("wait Battle\nbattle 1 1"), "");
    auto const& battle = ShownBattle::GetIns()->GetBattle();
    EXPECT_EQ(battle.BattlePlayer->HandCardList[0].EquitedCardId(), 100211020) << "the log counts it as this card";
    EXPECT_FALSE(battle.IsFirst);
    EXPECT_EQ(battle.BattlePlayer->Class().MaxLife(), 25);
    EXPECT_EQ(battle.BattlePlayer->Class().Life(), 15);
    EXPECT_EQ(battle.BattleEnemy->Class().Life(), 12);
    EXPECT_EQ(battle.BattlePlayer->PpTotal, 4) << "starts with three, plus one in the first turn";
    EXPECT_EQ(
        game.Play("key back\ntap retireButton\nsee Give up this\ntap button1\nsee Defeat\ntap HomeBtn\nwait MyPage"),
        "");
    game.ExpectNothingFailed();
}

// A Rush stores the leader's own maximum defense. The bonus of the deck's rotation is added in each battle.
TEST(BattleOnScreen, ARushKeepsWhatARotationGives) {
    struct Row {
        int most, has;
    };
    constexpr Row rush[] = {{20, 15}, {25, 20}};  // in the second row, the player has chosen more defense
    AtHome game;
    auto& data = GameMgr::GetIns()->GetDataMgr();
    // The second row starts its battle while the first is still at the exchange of cards, without
    // going home in between.
    for (auto const& [most, has] : rush) {
        data.Prepare(DataMgr::BattleType::BossRushQuest);
        data.Next.Player.Deck = data.Next.Enemy.Deck = std::vector<int>(40, 100211010);
        data.Next.Player.RotationId = "1";
        DataMgr::SpecialBattleSetting setting;
        setting.PlayerStartMaxLife = most, setting.PlayerStartLife = has, setting.EnemyStartMaxLife = 12;
        data.SetSpecialBattleSetting(setting, false);
        StartBattle(data.TakeNext());
        ASSERT_EQ(game.Play("wait Battle\nsee Choosing cards\n"), "");
        auto const& leader = ShownBattle::GetIns()->GetBattle().BattlePlayer->Class();
        // The rotation adds 5 to both values: 20 and 15 become 25 and 20, and 25 and 20 become 30
        // and 25. The second row starts from the very numbers that the first one reached, and must
        // still get its bonus.
        EXPECT_EQ(leader.MaxLife(), most + 5);
        EXPECT_EQ(leader.Life(), has + 5);
    }
}

TEST(BattleOnScreen, LeaveNothingBehind) {
    constexpr int battles = 7;  // a first one, then two with each deck
    AtHome game;
    // Set before the first battle, so that her files are already part of the count that the others
    // are compared with.
    PlayerHoldings::Current().GetClassPrm(3).currentCharaId = 500011;  // a leader with her own files
    std::map<std::string, int> first;
    for (int i = 0; i < battles; ++i) {
        ASSERT_EQ(game.PlayOn("deck" + std::to_string(i % 3),
                              "see Confirm\nkey back\ntap retireButton\nsee Give up this\ntap button1\nsee Defeat\ntap "
                              "HomeBtn\nwait MyPage"),
                  "")
            << "battle " << i;
        // Gives objects that are removed with a delay the time to go. Each count is taken after
        // the same wait.
        game.Frames(60);
        // Taken after the first battle and not before it, because some objects are created once
        // and then kept. Only what grows with further battles is a leak.
        if (i == 0) first = AtHome::Objects();
    }
    // A name that didn't exist after the first battle is looked up as 0, so a new object fails the
    // comparison just like one that has become more frequent.
    for (auto& [name, count] : AtHome::Objects()) EXPECT_EQ(count, first[name]) << name;
    game.ExpectNothingFailed();
}
}  // namespace quivel

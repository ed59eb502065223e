// Local battles that were interrupted continue at the next start.
//     QUIVEL_SEEDS="100 50" build/test/bin/test_app --gtest_filter='Recovery.*EverySeed*'  # interrupts 50 battles

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/recorder/record_files.h"
#include "battle/view/result/battle_result_ui_controller.h"
#include "engine/core/random.h"
#include "framework/assets/manifest_datahash_kvs.h"
#include "game/player/battle_recovery.h"
#include "game/player/player_holdings.h"
#include "game/player/side_leader.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/player_static_data.h"
#include "net/requests/replay/recovery_tasks.h"
#include "played_game.h"
#include "seeds.h"

namespace quivel {
namespace {
using battle::ShownBattle, battle::RecordFiles;

// The device is set up once, at the first call, and then shared by all tests of this file, so what
// one leaves on it is there for the next. The game that sets it up is closed again before the path
// is returned. If that failed, every call reports it.
const fs::path& Device() {
    static FullDevice const device;
    static bool const isReady = Played(device.path).Play(FirstWayHome).empty();
    EXPECT_TRUE(isReady);
    return device.path;
}
struct Start : Played {
    Start() : Played(Device()) {
        // `all` gets each line, since the lines that Last looks for may be mere information; `log`
        // gets only those above that level.
        engine::SetLogSink([this](engine::LogLevel level, std::string_view text) {
            std::lock_guard const hold(lock);
            all.emplace_back(text);
            if (level != engine::LogLevel::Info) log.emplace_back(text);
        });
    }
    std::string Last(std::string_view part) const {  // the text after `part` in the last line that contains it
        for (auto line = all.rbegin(); line != all.rend(); ++line)
            if (auto const at = line->find(part); at != line->npos) return line->substr(at + part.size());
        return "";
    }
    std::vector<std::string> all;
};
constexpr auto Home = "wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n";
// GoOn is built from the two strings before it, so it must stay behind them. Home is for a start
// without an unfinished battle, as it expects MyPage right after the title.
const std::string Begin = "wait Title\ntap BtnTouchStart\n",
                  Resume = "see unfinished battle\npause 0.5\ntap button1\nwait Battle\n", GoOn = Begin + Resume;
// Deletes files, as if they were damaged or a newer version had been released.
void LoseSomeFiles() {
    ManifestDatahashKVS known((Device() / "manifest.db").string());
    for (std::string const name : {"s/se_battle.acb", "master_ai_style_sample.pakrel", "master_battlekeyword.pakrel"}) {
        // The manifest knows the names without the folder "a", in which the master files lie. File
        // and entry must both go, so that the game takes the file for one it doesn't have.
        EXPECT_TRUE(fs::remove(Device() / (name.starts_with("master") ? "a" : "") / name));
        known.Delete(name);
    }
}
std::string Recording() { return (Device() / "recovery/recovery_single.json").string(); }

TEST(Recovery, EverySeedGoesOnWhereItStood) {
    for (unsigned const seed : SeedsOr(1, 3)) {
        SCOPED_TRACE("seed " + std::to_string(seed));
        std::string before;
        // The seed chooses the kind of interruption: 0 stops at the card exchange, 1 loses files,
        // 2 stops in the opponent's turn and clears the cache by hand, 3 has the next start repair
        // the files. The default seeds 1 to 3 leave out the exchange; seed 4 would cover it.
        bool const isExchange = seed % 4 == 0, isIncomplete = seed % 4 == 1, isRepaired = seed % 4 == 3,
                   isRepairedByHand = seed % 4 == 2;
        {
            // The end of this block closes the game in the middle of the battle. That must happen
            // before the next Start opens the same device.
            Start game;
            ASSERT_EQ(game.Play(Home), "");
            engine::SeedRandom(seed);
            // Seed 1, for example, plays deck1 up to turn 2.
            auto const deck = "deck" + std::to_string(seed % 8), turn = std::to_string(1 + seed % 7);
            ASSERT_EQ(game.Play(IntoBattle(deck, 1 + int(seed * 5 % 8)) + "see Confirm\n" +
                                (isExchange ? "" : "battle " + std::to_string(seed) + " " + turn)),
                      "");
            if (seed % 4 == 2) {  // interrupts the opponent's turn
                game.Play("tap TurnEndButtonButton");
                // Between 0 and 599 frames pass, so the seed also picks the moment: seed 2 stops
                // after 194.
                game.Frames(int(seed * 97 % 600));
            }
            before = game.Last("recorded after ");
            // makes the next start repair the files
            if (isRepaired) Prefs::SetBool(Prefs::ASSET_FILE_ERROR_LATE, true);
        }
        if (!RecordFiles::Exists(Recording())) continue;  // the battle had ended, and the server has its result
        // Comes after the check above, because a skipped round would leave the next seed to start
        // without these files.
        if (isIncomplete) LoseSomeFiles();
        Start game;
        if (isRepairedByHand) {
            ASSERT_EQ(
                game.Play("wait Title\ntap ButtonMenu\ntap BtnCacheClear\nsee will be deleted and downloaded again\n"
                          "tap button1\nsee has been deleted\ntap button1\npause 0.5"),
                "");
        }
        // Clearing the cache leads to a question about the download, and repairing to a notice at
        // the title that replaces the tap on BtnTouchStart. Lost files must come back without any
        // question, so they take the ordinary way.
        ASSERT_EQ(game.Play(isRepairedByHand ? Begin + "see Additional data\npause 0.5\ntap button1\n" + Resume
                            : isRepaired     ? "wait Title\nsee could not be read\npause 0.5\ntap button1\n" + Resume
                                             : GoOn),
                  "");
        if (!isExchange) {
            EXPECT_TRUE(game.Until([&] { return !game.Last("goes on after ").empty(); }, 20));
            if (before[0] == '0') before = game.Last("goes on after ");  // the first turn has begun meanwhile
            EXPECT_EQ(game.Last("goes on after "), before);
        }
        ASSERT_EQ(game.Play("battle " + std::to_string(seed) + "\nwait MyPage\npause 1"), "");
        EXPECT_FALSE(RecordFiles::Exists(Recording()));
    }
}

TEST(Recovery, ABattleThatWasOverEndsOnce) {
    // The experience as the server has it, as text, so that two states can be compared.
    auto const practice = [](Start& game) { return game.OnServer()["classes"]["experience"].Dump(); };
    for (bool const isCounted : {false, true}) {  // true: the server already has the result, but its response was lost
        SCOPED_TRACE(isCounted);
        std::string before;
        {
            Start game;
            ASSERT_EQ(game.Play(Home), "");
            before = practice(game);
            if (isCounted) game.Admin("faults", R"({"match": "practice/finish", "kind": "cut"})");
            // Turn 99 is later than the battle lasts, so it's played to its end. The game then
            // closes before the result is dealt with.
            ASSERT_EQ(game.Play(IntoBattle("deck1") + "battle 5 99" + (isCounted ? "\nsee Connection Error" : "")), "");
            EXPECT_EQ(practice(game) != before, isCounted);
        }
        Start game;
        ASSERT_EQ(game.Play(GoOn), "");
        for (bool const isPlayer : {true, false}) {  // while the loser falls
            auto const& leader = ShownBattle::GetIns()->GetBattle().GetBattlePlayer(isPlayer).Class();
            EXPECT_EQ(ShownBattle::GetIns()->CardView(leader).CardTemplate().LifeLabelTemp->text,
                      std::to_string(leader.Life()));
        }
        ASSERT_EQ(game.Play("battle 5 99\nsee Play Again\npause 1"), "");
        // In both cases the result must have been counted by now, either before the interruption
        // or after it. Going home below must not change it again.
        auto const now = practice(game);
        EXPECT_NE(now, before);
        auto const& result = *engine::FindComponents<battle::BattleResultUIController>().at(0);
        auto const& prm = PlayerHoldings::Current().GetClassPrm(result.Battle().Leader(true).ClassId());
        auto const learnt = CharacterExps::GetClassCharacterExps(prm.ClassCharaLv, prm.ClassCharaExp);
        // The label must match the level and experience the player holds after this battle, so the
        // expected text is worked out from those.
        EXPECT_EQ(result.ClassExpNextLabel->text, GroupedNumber(learnt.ExpRequiredInLvUp));
        ASSERT_EQ(game.Play("tap HomeBtn\nwait MyPage\npause 1"), "");
        EXPECT_EQ(practice(game), now);
        EXPECT_FALSE(RecordFiles::Exists(Recording()));
    }
}

TEST(Recovery, WhatIsDamagedOrForgedLeadsHome) {
    auto const into = IntoBattle("deck1") + "see Confirm\nbattle 5 3";
    {
        Start game;
        ASSERT_EQ(game.Play(Home + into), "");
    }
    // Both are read while the recording is intact, as each case below ends with the file deleted.
    // The raw text serves for cutting, the parsed one for changing single parts.
    auto const whole = *engine::ReadFile(Recording());
    auto const recorded = *RecordFiles::Read(Recording());
    auto const forge = [&](auto change) {
        // The copy is made when the case runs, so no change carries over to the next case. The
        // flush puts the file in place before the game starts.
        return [&, change] {
            auto document = recorded;
            change(document);
            RecordFiles::Write(Recording(), std::move(document));
            RecordFiles::Flush();
        };
    };
    auto const write = [&](std::string text) {
        return [text = std::move(text)] { std::ofstream(Recording()) << text; };
    };
    auto const operation = [](const char* text) { return engine::Json::Array{engine::Json::Parse(text)}; };
    using Json = engine::Json;
    struct {
        const char* name;
        std::function<void()> damage;
    } const cases[] = {
        {"empty", write("")},
        {"cut", write(whole.substr(0, whole.size() / 2))},
        {"no set-up", forge([](Json& it) { it.Remove("setup"); })},
        {"a huge deck", forge([](Json& it) {
             // These are copies, so the changed parts are put back from the inside out: the deck
             // into the side, the side into the set-up, the set-up into the document.
             auto setup = it["setup"], side = setup["player"];
             side.Set("deck", Json::Array(100000, side["deck"][0]));
             setup.Set("player", side);
             it.Set("setup", setup);
         })},
        {"a card that isn't there",
         forge([&](Json& it) { it.Set("operations", operation(R"({"ope": "play", "index": "p2000000000"})")); })},
        {"no card", forge([&](Json& it) { it.Set("operations", operation(R"({"ope": "attack", "index": 7})")); })},
    };
    for (auto const& c : cases) {
        SCOPED_TRACE(c.name);
        c.damage();
        Start game;
        // Keeps the steps of GoOn up to the answer to the question about the unfinished battle.
        // The notice comes instead of the battle and leads back to the title, where Home begins.
        EXPECT_EQ(game.Play(GoOn.substr(0, GoOn.find("wait Battle")) +
                            "see could not be resumed\npause 0.5\ntap button1\npause 3\n" + Home),
                  "");
        // If the recording stayed, the next start would ask about the same battle again.
        EXPECT_FALSE(RecordFiles::Exists(Recording()));
    }
    // A boss rush that was given up can't be continued either.
    forge([&](Json& it) { it.Set("operations", operation(R"({"ope": "retire"})")); })();
    Start game;
    // Here the game doesn't ask whether to continue: the notice comes right after the title.
    EXPECT_EQ(game.Play("wait Title\ntap BtnTouchStart\nsee You gave up\npause 0.5\ntap button1\npause 3\n" +
                        std::string(Home)),
              "");
}

TEST(Recovery, NewCardsEndTheBattleWithANotice) {
    auto const into = IntoBattle("deck1") + "see Confirm\nbattle 5 3";
    {
        Start game;
        ASSERT_EQ(game.Play(Home + into), "");
        // Makes the battle look as if it had been started with other cards than those the next
        // start loads.
        Prefs::SetValue(Prefs::TextEntry{"CARD_MASTER_HASH", ""}, "former ones");
    }
    EXPECT_GT(fs::remove_all(Device() / "cardmaster"), 0u);
    Start game;
    // Unlike a damaged recording, this one brings no question first, and the player goes on to
    // MyPage without returning to the title.
    EXPECT_EQ(game.Play(Begin + "see could not be resumed\npause 0.5\ntap button1\nwait MyPage\npause 1"), "");
    EXPECT_FALSE(RecordFiles::Exists(Recording()));
}

TEST(Recovery, WithoutABattleServerThePlayerGetsToTheTitle) {
    Start game;
    ASSERT_EQ(game.Play(Home), "");
    auto& info = Data::BattleRecoveryInfo.Set({});
    info.battle_id = "1";
    info.BattleType = battle::BattleType::FreeBattle;
    // No server is expected at port 1 of this machine, so the connection fails. The callback must
    // not run then; the error dialog takes the player to the title.
    info.node_server_url = "127.0.0.1:1";
    IRecoveryRecords::Current().ResumeNetworkBattle([] { ADD_FAILURE() << "there is no connection"; });
    EXPECT_EQ(game.Play("see An error occurred\npause 0.5\ntap button1\nwait Title"), "");
}
}  // namespace
}  // namespace quivel

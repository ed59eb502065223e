// A player who taps anywhere at any time, while everything else fails. Afterwards the player must be able to find the
// way home, and must have lost nothing.
//     QUIVEL_SEEDS="100 50" build/test/bin/test_app --gtest_filter='RandomPlayer.*'
// plays 50 seeds, starting with 100
#include <signal.h>
#include <sys/wait.h>

#include <cstdio>
#include <fstream>
#include <random>

#include "engine/core/files.h"
#include "masterdata/player_static_data.h"
#include "net/rooms/room_connect_controller.h"
#include "pretended_recorder.h"
#include "seeds.h"
#include "way_home.h"

namespace quivel {
namespace {
using namespace std::literals;
using engine::Input;
using engine::InputEvent;

constexpr float volume = 0.25f;  // a setting that must be kept

// A screen where the failures may begin, and the way there from home.
struct Beginning {
    const char *name, *way, *admin = nullptr, *body = "{}";
    bool needsAccount = false;  // the admin request changes this player's data, so the account must already exist
};
constexpr Beginning beginnings[] = {
    {"sealed decks",
     "tap footer3\npause 1.5\ntap challenge\npause 1.5\ntap sealedEnter\npause 1\ntap payRupy\npause 1\ntap button1\n"
     "wait Sealed\n"},
    {"championship", "tap footer3\npause 1.5\ntap competition\npause 1.5\ntap entryButton\n", "competition"},
    {"card packs", "tap footer5\npause 1\ntap cardPanel\npause 1\ntap packs\nwait Gacha\n"},
    {"story", "tap footer1\npause 1\ntap story\nwait StorySelectPage\npause 1\ntap section21\n"},
    {"Grand Prix",
     "tap footer3\npause 1.5\ntap colosseum\npause 2\ntap entryButton\npause 1\ntap payRupy\npause 1\ntap button1\n"
     "pause 2\ntap deck1\npause 1\ntap button1\nwait Colosseum\n"},
    {"guild", "tap entry2\nwait Guild\n"},
    {"gathering",
     "tap footer3\npause 1.5\ntap gatherings\npause 1.5\ntap playersGatherings\npause 1\ntap gatheringCreate\n"},
    {"room",
     "tap footer2\npause 1\ntap roomMatch\npause 1.2\ntap roomCreate\npause 0.7\ntap roomNormal\npause 0.7\n"
     "tap button1\nwait Room\n"},
    {"friends", "tap footer6\npause 1\ntap btnFriend\nwait Friend\n"},
    {"quests", "tap footer1\npause 1\ntap quest\nwait QuestSelectionPage\n"},
    {"boss rush", "tap footer1\npause 1\ntap quest\nwait QuestSelectionPage\n", "quests",
     R"({"wins": {"1": 1, "2": 1}})", true},
    {"lottery", "tap lottery\n"},
    {"bingo", "tap bingo\n"},
    {"vote for cards", "tap card_vote\n"},
    {"vote for leaders", "tap leader_skin_vote\n"},
    {"battle pass", "tap entry3\nwait BattlePass\n"},
    {"missions", "tap entry1\nwait Mission\n"},
    {"gifts", "tap entry0\nwait Mail\n"},
    {"decks", "tap footer4\npause 1\ntap deckPanel\npause 0.7\ntap decks\nwait DeckList\n"},
    {"cards", "tap footer4\npause 1\ntap cards\nwait CardAllList\n"},
    {"replays", "tap footer6\npause 1\ntap btnReplay\n"},
    {"rankings", "tap footer6\npause 1\ntap btnRanking\nwait Ranking\n"},
    {"profile", "tap footer6\npause 1\ntap btnProfile\nwait Profile\n"},
    {"account", "tap footer6\npause 1\ntap btnData\n"},
    {"video", "tap footer6\n"},
    {"two-pick",
     "tap footer3\npause 1.5\ntap challenge\npause 1.5\ntap twoPickEnter\npause 1\ntap payRupy\npause 1\n"
     "tap button1\nwait TwoPick\n"},
    {"ranked match", "tap footer2\npause 1\ntap rankMatch\npause 1.2\ntap rankRotation\n"},
    {"free match", "tap footer2\npause 1\ntap freeMatch\npause 1.2\n"},
    {"official events", "tap footer3\npause 1\ntap gatherings\npause 1.2\n"},
    {"a newcomer's gifts",
     "tap footer6\npause 1\ntap btnReturnTitle\npause 1\ntap button1\nwait Title\npause 1\ntap BtnTouchStart\n"
     "wait MyPage\n",
     "tutorial", R"({"step": 31})", true}};

// One run of the program, until it ends or is killed.
struct RandomPlayer : WayHome {
    RandomPlayer(const fs::path& folder, unsigned seed) : WayHome(folder), random(seed) {
        if (seed / 100 % 4 == 3) {  // in Japanese, which has another page before the title
            SavedataManager().SetString(SavedataManager::LANGUAGE_KEY, "Jpn");
            CustomPreference::SetTextLanguage("Jpn");
        }
        engine::SetLogSink([this](engine::LogLevel level, std::string_view text) {
            std::lock_guard const hold(lock);
            std::printf("%s\n", std::string(text).c_str());
            log.emplace_back(text);
            // Expected effects of damaged responses and files.
            for (auto expected : {"download error", "download timeout", "the master tables can't be loaded",
                                  "with a new resource version"})
                if (text.find(expected) != text.npos) return;
            if (isGarbled && (text.starts_with("JSON: no number") || text.find("is left out: JSON") != text.npos))
                return;
            if (level == engine::LogLevel::Error) errors.emplace_back(text);
            // Packed content must be found, unless a fault has kept it from the device.
            for (auto missing : {"there is no ", " is missing", "nothing can stand in"})
                if (!fs::exists(this->folder / "failed.json") && text.find(missing) != text.npos) {
                    errors.emplace_back(text);
                    break;
                }
        });
    }
    int Pick(int count) { return int(random() % unsigned(count)); }
    template <class T, std::size_t N>
    const T& Pick(const T (&rows)[N]) {
        return rows[Pick(int(N))];
    }
    void Note(const std::string& text) override {
        std::lock_guard const hold(lock);
        std::printf("%.2f: %s\n", world.clock().unscaledTime, text.c_str());
        std::fflush(stdout);  // must be written before the program is killed
    }

    // ---- random actions
    void DoAnything() {
        auto const places = Touchable();
        int const what = Pick(23);
        if (what < 3) {
            Note("back");
            Input::Get().Press(engine::Key::Escape);
        } else if (what < 5 || places.empty()) {
            Tap({float(Pick(1280)), float(Pick(720))});
        } else if (what == 20) {
            Note("another program, and back");
            world.Focus(false);
            world.Pause(true);
            Input::Get().Cancel();
            for (int i = Pick(3); i > 0; --i) Frame();
            world.Pause(false);
            world.Focus(true);
        } else if (what == 21) {
            static constexpr int sizes[][2] = {{1280, 720}, {1600, 720}, {1024, 768}, {320, 200}};
            auto const& size = Pick(sizes);
            engine::SetScreenSize(size[0], size[1]);
        } else if (what == 22) {
            Input::Get().Push({.type = InputEvent::Type::Wheel, .wheel = float(Pick(7) - 3)});
        } else if (what == 5) {
            Input::Get().Write("Aé漢 ");
        } else if (what == 6) {
            auto const from = places[std::size_t(Pick(int(places.size())))].at;
            engine::Vec2 const to{float(Pick(1280)), float(Pick(720))};
            Input::Get().Push({.type = InputEvent::Type::Down, .position = from});
            for (int i = 1; i <= 8; ++i) Input::Get().Push({.position = from + (to - from) * (float(i) / 8)});
            Input::Get().Push({.type = InputEvent::Type::Up, .position = to});
        } else {
            // Prefers battles, card packs and stories.
            auto const liked = std::ranges::find_if(places, [](auto& p) {
                return p.name == "battle" || p.name == "deck0" || p.name == "packs" || p.name.starts_with("buy") ||
                       p.name == "story" || p.name.starts_with("section") || p.name == "panel";
            });
            auto const& place =
                liked != places.end() && Pick(3) == 0 ? *liked : places[std::size_t(Pick(int(places.size())))];
            Note("tap " + place.name);
            Tap(place.at);
            if (what < 10) Tap(place.at);
            if (what < 8) Tap(places[std::size_t(Pick(int(places.size())))].at);
        }
    }
    // ---- random faults
    void ChangeWeather() {
        if (Pick(4) == 0) {  // days pass, so events may end while the player looks at them
            int const seconds = Pick(3) ? 86400 * (1 + Pick(4)) : 3600 * Pick(24);
            Note("the clock: " + std::to_string(seconds));
            Admin("clock", "{\"seconds\": " + std::to_string(seconds) + "}");
            return;
        }
        static constexpr const char* paths[] = {
            "",           "vantrel/",   "dl/",         "Manifest",      "Resource",     "signup",
            "game_start", "load/index", "card_master", "download_time", "deck/info",    "pack/",
            "open_room",  "payment/",   "cache_clear", "delete_user",   "special_title"};
        static constexpr const char* faults[] = {R"("kind": "cut")",
                                                 R"("kind": "wrong")",
                                                 R"("kind": "drop")",
                                                 R"("kind": "status", "status": 404)",
                                                 R"("kind": "stall")",
                                                 R"("kind": "status", "status": 500)",
                                                 R"("kind": "status", "status": 503)",
                                                 R"("kind": "slow", "seconds": 1)"};
        static constexpr const char* results[] = {
            R"("code": 101, "data": {"maintenance_end_time": "2030-01-01 10:00:00"})",
            R"("code": 101)",
            R"("code": 102)",
            R"("code": 200)",
            R"("code": 201)",
            R"("code": 203)",
            R"("code": 204, "headers": {"store_url": "https://localhost/"})",
            R"("code": 207)",
            R"("code": 217)",
            R"("code": 300)",
            R"("code": 2001)",
            R"("code": 2002)",
            R"("code": 9999)",
            R"("code": 1)",
            R"("code": 1, "headers": {"required_res_ver": "7"})"};
        std::string const times = Pick(10) ? std::to_string(1 + Pick(3)) : "\"always\"", match = Pick(paths);
        std::string what = "faults", body;
        if (Pick(3) == 0) {
            what = "result";
            body = Pick(results);
        } else if (int const other = Pick(12); other == 0) {
            what = "resource_version";
            body = "\"version\": \"" + std::to_string(Pick(5)) + '"';
        } else if (other == 1) {
            what = "change";
            body = R"("name": "master_rank_data.pakrel")";
        } else {
            body = Pick(faults);
            isGarbled |= body.find("wrong") != body.npos;
            // Stalled files would take half a minute of real time each.
            if (body.find("stall") != body.npos && "dl/ Manifest Resource"s.find(match) != std::string::npos) return;
        }
        if (match.empty() || "dl/ Manifest Resource"s.find(match) != std::string::npos || what == "change")
            std::ofstream(folder / "failed.json") << match;
        body = "{\"match\": \"" + match + "\", \"times\": " + times + ", " + body + "}";
        Note("weather: " + what + " " + body);
        Admin(what, body);
    }
    void ClearWeather() {
        Note("the weather clears up");
        Admin("calm", "{}");
    }

    void Storm(double seconds) {
        double const end = world.clock().unscaledTime + seconds;
        // average number of frames between actions and between faults
        int const haste = 4 + Pick(60), calm = 60 + Pick(600);
        while (world.clock().unscaledTime < end && !world.ShouldQuit()) {
            Frame();
            if (Pick(haste) == 0) DoAnything();
            if (Pick(calm) == 0) ChangeWeather();
        }
    }
    // If the player is in a private room, a guest joins who wants to play.
    void MeetSomebody() {
        if (auto const& room = RoomMatch::RoomConnectController::Current())
            Admin("guest", "{\"enter\": \"" + room->RoomID + "\"}");
    }
    void BeginAt(const Beginning& where) {
        Note(std::string("the player begins at: ") + where.name);
        if (where.admin && where.needsAccount) Admin(where.admin, where.body);
        if (where.name == "video"sv) VideoHostingManager::Use(std::make_unique<PretendedRecorder>());
        EXPECT_EQ(Play("pause 1\n" + std::string(where.way) + "pause 1\n"), "") << where.name;
        MeetSomebody();
    }
    void ExpectNothingIsLost() {
        auto const players = engine::Json::Parse(Admin("players", ""));
        bool const isForgotten =
            // the player has deleted the account
            engine::ReadFile((folder / "device").string()) != Certification::Udid();
        EXPECT_TRUE(isForgotten || players.Items().size() == 1) << "a second account was made";
        EXPECT_EQ(players.Items()[players.Items().size() - 1]["viewer_id"].ToInt(), Certification::ViewerId());
        EXPECT_EQ(PlayerStaticData::UserName(), players.Items()[players.Items().size() - 1]["name"].ToText());
        ExpectTheServersMoney();
        EXPECT_TRUE(isForgotten || Prefs::GetValue(Prefs::VIDEOHOSTING_MICROPHONE_GAIN) == volume);
    }

    void ExpectHomeCanBeTouched() {
        auto& ui = *UIManager::GetInstance();
        auto const answers = [&] {
            // the first visit only allows one button
            bool const isLed = ui.homeMenu && ui.homeMenu->IsFirstGuideShown();
            return ui.isOpenDialog() || ui.IsActiveFirstTips() ||
                   std::ranges::any_of(Touchable(), [isLed](auto& place) {
                       return place.name.starts_with("footer") || place.name == "restoreUIButton" ||
                              (isLed && (place.name == "story" || place.name == "decks"));
                   });
        };
        for (int i = 0; i < 2400 && !answers(); ++i) {
            Frame(5000);                 // a pending request may still time out
            if (!IsHome()) GoHome(600);  // or it may lead to another screen, as payments do
        }
        EXPECT_TRUE(answers()) << "loading: " << ui.isOpenLoading() << ", fading: " << ui.isFading() << '\n'
                               << Screen();
    }
    // Checks the logs and the files that are kept for support requests.
    void ExpectNoSecretInLogs() {
        for (auto& file : fs::directory_iterator(folder))
            if (file.path().string().find("log") != std::string::npos)
                log.push_back(engine::ReadFile(file.path().string()).value_or(""));
        for (auto& secret : {Certification::Udid(), Certification::SessionId()})
            for (auto& line : log) EXPECT_EQ(line.find(secret), std::string::npos) << line;
    }

    std::mt19937 random;
    std::vector<std::string> errors;
    bool isGarbled = false;  // a wrong byte may change any number or member name
};

// Plays until the player is home after all faults. Each life is a process of its own. Its files tell the test how far
// it is: "storm" (the faults have begun), "calm" (they are over) and "home" (all checks are done).
void Live(const fs::path& folder, unsigned seed, int life) {
    RandomPlayer player(folder, seed * 100 + unsigned(life));
    int const storms = 1 + int(seed % 3);
    if (life == 0) {
        Prefs::SetValue(Prefs::VIDEOHOSTING_MICROPHONE_GAIN, volume);
        Certification::GenerateUdid();  // the program would do the same a moment later
        std::ofstream(folder / "device") << Certification::Udid();
        if (seed % 2 == 0) {
            auto const& where = beginnings[seed / 2 % std::size(beginnings)];
            if (where.admin && !where.needsAccount) player.Admin(where.admin, where.body);
            EXPECT_TRUE(player.GoHome(600)) << player.Screen();
            player.BeginAt(where);
        }
    }
    std::ofstream(folder / "storm") << "yes";
    if (seed % 4 > 1) {  // a player who has seen no tips
        Prefs::SetValue(Prefs::FIRST_TIPS, "0");
        player.Admin("missions", R"({"rest": false})");
    }
    if (life < storms) {
        player.Storm(5 + player.Pick(40));
        if (life < storms - 1 && player.Pick(2)) raise(SIGKILL);
        if (player.world.ShouldQuit() || life < storms - 1) return;
    }
    std::ofstream(folder / "calm") << "yes";
    for (int i = 0; i < 100 && player.Admin("clock", "").empty(); ++i)  // the server may be restarting
        std::this_thread::sleep_for(100ms);
    player.ClearWeather();
    if (player.GoHome(600)) {
        player.ExpectHomeCanBeTouched();
        player.ExpectNothingIsLost();
        player.ExpectNoSecretInLogs();
        std::ofstream(folder / "home") << "yes";
    } else {
        EXPECT_TRUE(player.world.ShouldQuit()) << "cannot get home\n" << player.Screen();
    }
    // Damaged files cause errors, but an exception in a component is always a fault.
    for (auto& line : player.errors)
        EXPECT_TRUE(fs::exists(folder / "damaged") && line.find("), ") == line.npos) << line;
}

// Deletes a stored file or cuts off its end.
void Damage(const fs::path& folder, std::mt19937& random) {
    std::vector<fs::path> files;
    for (auto& file : fs::recursive_directory_iterator(folder))
        if (file.is_regular_file() && file.path().string().find("/server/") == std::string::npos &&
            file.path().extension() != ".json" && file.path().filename() != "device" &&
            file.path().filename() != "damaged")
            files.push_back(file.path());
    if (files.empty()) return;
    std::ofstream(folder / "failed.json") << "damaged";
    auto const& file = files[random() % files.size()];
    std::error_code ignored;
    if (random() % 3)
        fs::resize_file(file, fs::file_size(file) / 2, ignored);
    else
        fs::remove(file, ignored);
    std::ofstream(folder / "damaged", std::ios::app) << file.string() << '\n';
}

void Play(unsigned seed) {
    Folder const folder;
    auto const start = [&](int port) {
        return SampleServer::Start(SOURCE_DIR "/server/main.mjs", SOURCE_DIR "/build/content",
                                   (folder.path / "server").string(), port, 1, seed % 2 == 1);
    };
    auto server = start(0);
    ASSERT_TRUE(server);
    std::string const address = server->Address();
    // The server is stopped and restarted from time to time.
    std::jthread const accidents([&, chance = std::mt19937(seed)](std::stop_token stop) mutable {
        auto const isOver = [&] { return stop.stop_requested() || fs::exists(folder.path / "calm"); };
        while (seed % 3 == 1 && !isOver()) {
            for (unsigned i = chance() % 600 + 100; i > 0 && !isOver(); --i) std::this_thread::sleep_for(20ms);
            if (isOver()) break;
            if (!fs::exists(folder.path / "storm")) continue;
            server.reset();
            server = start(std::stoi(address.substr(address.rfind(':') + 1)));
        }
    });
    std::string said;
    std::string const program = fs::read_symlink("/proc/self/exe");
    std::mt19937 random(seed);
    for (int life = 0; life < 10 && !fs::exists(folder.path / "home"); ++life) {
        for (int i = life > 0 ? int(random() % 8) : 0; i > 2; --i) Damage(folder.path, random);
        std::string const command =
            "unset GTEST_TOTAL_SHARDS GTEST_SHARD_INDEX; QUIVEL_TEST_SERVER=" + address + " QUIVEL_TEST_FOLDER='" +
            folder.path.string() + "' QUIVEL_TEST_LIFE=" + std::to_string(life) +
            " QUIVEL_SEEDS=" + std::to_string(seed) + " GTEST_TOTAL_SHARDS=1 GTEST_SHARD_INDEX=0 exec '" + program +
            "' --gtest_filter='RandomPlayer.*' 2>&1";
        auto* const output = popen(command.c_str(), "r");
        ASSERT_TRUE(output);
        said += "\n==== life " + std::to_string(life) + "\n" +
                engine::ReadFile((folder.path / "damaged").string()).value_or("");
        for (char text[4096]; auto const count = fread(text, 1, sizeof text, output);) said.append(text, count);
        int const status = pclose(output);
        ASSERT_TRUE(status == 0 || (WIFSIGNALED(status) && WTERMSIG(status) == SIGKILL)) << "seed " << seed << "\n"
                                                                                         << said;
    }
    EXPECT_TRUE(fs::exists(folder.path / "home")) << "seed " << seed << "\n" << said;
}
}  // namespace

TEST(RandomPlayer, ComesHomeAfterAnyFailures) {
    auto const seeds = SeedsOr(12, 3);
    if (auto* const life = std::getenv("QUIVEL_TEST_LIFE"))
        return Live(std::getenv("QUIVEL_TEST_FOLDER"), seeds[0], std::atoi(life));
    for (int const seed : seeds) Play(seed);
}
}  // namespace quivel

// Runs the whole program on a real sample server, controlled by scripts.
#pragma once
#include "app/program.h"
#include "app/script.h"
#include "engine/input/input.h"
#include "engine/render/camera.h"
#include "engine/ui/events.h"
#include "engine/ui/widget.h"
#include "framework/boot/software_reset.h"
#include "framework/booted_game.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/time_util.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "net/account/certification.h"
#include "net/engine/network_manager.h"
#include "net/game_network.h"
#include "net/requests/data.h"
#include "screens/loading/loading_view_manager.h"
#include "screens/title/title.h"

namespace quivel {
using Prefs = PlayerPrefsWrapper;

// The first start of a new player on a FullDevice. Later starts show no dialog.
constexpr const char* FirstWayHome =
    "wait Title\ntap BtnTouchStart\nsee Use the light set\ntap button1\nwait MyPage\npause 1\n";

// From home to the list of the player's decks.
inline const std::string ToDeckList =
    "tap footer4\npause 1\ntap deckPanel\npause 0.7\ntap decks\nwait DeckList\npause 1\n";

// From home into a battle against the strongest AI.
inline std::string IntoBattle(const std::string& deck = "deck1", int classId = 1) {
    return "tap footer1\npause 1\ntap practice\npause 0.7\ntap battle\nsee Choose a Deck\ntap " + deck +
           "\nsee Take this deck\ntap button1\nwait ClassSelectionPage\ntap class" + std::to_string(classId) +
           "\ntap decideButton\nsee Opponent's Strength\ntap downButton\npause 0.5\ntap downButton\npause 0.5\ntap "
           "button1\nwait Battle\n";
}
// From the first start into a battle with one of the player's decks.
inline const std::string FirstBattle = std::string(FirstWayHome) + IntoBattle();

// Missions and the battle pass are off, because otherwise they would show rewards after battles in each test. Their own
// tests switch them on: Admin("missions", R"({"rest": false})"). The server's calendar is off, too, so events such as
// bingo and the votes take place from the first day on.
inline bool const areMissionsAtRest =
    !setenv("QUIVEL_SUBJECT", fs::absolute(SOURCE_DIR "/tests/server/at_rest.mjs").c_str(), 0);

// One run of the program, controlled by scripts.
struct Played : Game {
    explicit Played(const fs::path& folder, const std::string& server = ServerAddress(), bool arePicturesSeen = false)
        : Game(folder, server, true) {
        engine::arePicturesSeen = arePicturesSeen;
        SavedataManager().SetString(SavedataManager::LANGUAGE_KEY, "Eng");
        CustomPreference::SetTextLanguage("Eng");
        Prefs::SetValue(Prefs::FIRST_TIPS,
                        std::to_string((std::int64_t{1} << 35) - 1));  // all tips were seen; tests of tips clear this
        Certification::SetSessionId("");
        engine::SetScreenSize(1280, 720);
        ConnectContent(SOURCE_DIR "/build/content");
        engine::UiEvents::Get().Install(world);
        network.Install(world);
        InstallLoadingViews(world);
        AddTitle(world);
        world.LoadScene("_Boot");
    }
    ~Played() override {
        Data::Clear();
        GameMgr::Destroy();
        IGameStart::Set(nullptr);
        SavedataManager().Save();
        SavedataManager::UseStore(nullptr);
        Certification::InitializeFileds();
        TimeUtil::SetUptime(nullptr);
    }
    // Returns "" if the whole script succeeded, otherwise the first problem.
    std::string Play(const std::string& lines) {
        Script script(lines, {IsScreenUp, [](auto&) { return true; }});
        bool const isOver = Until(
            [&] {
                script.Step(world.clock().unscaledTime);
                return script.IsDone() || !script.Problem().empty();
            },
            90);
        if (script.Problem().empty() && isOver) return "";
        std::string problem = isOver ? script.Problem() : "time is over at " + script.Line();
        for (auto& line : log) problem += "\n" + line;
        for (auto* label : engine::FindComponents<engine::Label>()) problem += "\n  \"" + label->text + '"';
        return problem;
    }
    // The player's data on the server.
    engine::Json OnServer() {
        auto const players = engine::Json::Parse(Admin("players", ""));
        for (auto const& player : players.Items())
            if (player["viewer_id"].ToInt() == Certification::ViewerId()) return player;
        return {};
    }
    // The request is refused once, and the player can continue. Then its response is lost, and the player retries.
    void FailTwice(const std::string& request, const std::string& way, const std::string& wayBack) {
        auto const match = "{\"match\": \"" + request + "\", ";
        Admin("result", match + "\"code\": 514}");
        EXPECT_EQ(Play(way + "pause 1\ntap button1\npause 1\n" + wayBack), "") << request;
        Admin("faults", match + "\"kind\": \"cut\"}");
        EXPECT_EQ(Play(way + "see Connection Error\npause 0.5\ntap button1\npause 1\n"), "") << request;
    }
    // Ends the battle on the screen, as if a leader had been defeated. Defined in touched_battle.cpp, because most tests
    // need no battle.
    static void EndBattle(bool isWon);
    GameNetwork network;
};
}  // namespace quivel

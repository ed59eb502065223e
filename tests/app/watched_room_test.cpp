// A third program looks on at a room of two others: what they choose, and two battles in a row, the first from its midst on.
#include <cstdlib>
#include <thread>

#include "framework/util/sample_server.h"
#include "told_turns.h"

namespace quivel {
namespace {
const std::string WatchedToRooms = std::string(FirstWayHome) +
                                   "pause 1\ntap footer2\nsee Play against others\npause 1\ntap touchArea\npause 1.5\n"
                                   "tap roomMatch\npause 1.2\n",
                  WatchedNumber = "pause 1\ntap 1\ntap 2\ntap 3\ntap 4\ntap 5\ntap button1\nwait Room\n",
                  WatchedDeck =
                      "pause 1\ntap deckButton\nsee Deck for This Room\npause 0.7\ntap deck1\nsee Take this "
                      "deck\npause 0.5\ntap button1\npause 1\n";

struct WatchedRoom : testing::Test {
    std::string Command(const fs::path& data, const std::string& lines) const {
        static int scripts = 0;
        auto const script = data / ("script" + std::to_string(++scripts));
        std::ofstream(script) << lines;
        return (fs::read_symlink("/proc/self/exe").parent_path() / "quivel").string() +
               " --headless --language Eng --speed 5 --server " + server->Address() + " --data " + data.string() +
               " --input " + script.string() + " >> " + (data / "log").string() + " 2>&1";
    }
    bool Node(const std::string& script) const {
        std::ofstream(folder.path / "ask.mjs")
            << "const admin = '" << server->Address()
            << "admin/', read = async (path) => (await fetch(admin + path)).json();\n"
            << "const post = (path, body) => fetch(admin + path, { method: 'POST', body: JSON.stringify(body) });\n"
            << "const until = async (path, isIt) => {\n"
               "  for (let tries = 0; tries < 600; tries++) {\n    const told = await read(path);\n"
               "    if (isIt(told)) return told;\n    await new Promise((done) => setTimeout(done, 100));\n  }\n"
               "  process.exit(1);\n};\n"
            << script;
        return std::system(("node " + (folder.path / "ask.mjs").string()).c_str()) == 0;
    }
    Folder folder;
    FullDevice owner, visitor, onlooker;
    std::unique_ptr<SampleServer> server =
        SampleServer::Start(std::string(SOURCE_DIR) + "/server/main.mjs", std::string(SOURCE_DIR) + "/build/content",
                            (folder.path / "server").string(), 0, 5);
};
}  // namespace

TEST_F(WatchedRoom, ShowsTwoBattlesAndMissesNobodyWhoWatches) {
    ASSERT_TRUE(server);
    ASSERT_TRUE(Node("await post('room', { number: 12345 });\n"));
    auto const loses = [](const std::string& battle) {
        return "tap readyButton\nwait Battle\nbattle " + battle +
               "\nkey back\ntap retireButton\nsee Give up\ntap button1\nsee Defeat\nwait Room\n";
    };
    auto const wins = [](const std::string& battle) {
        return "tap readyButton\nwait Battle\nbattle " + battle + "\nwait Room\n";
    };
    auto const one = Command(owner.path, WatchedToRooms +
                                             "tap roomCreate\npause 0.5\ntap roomNormal\nsee Rules of the Room\n"
                                             "pause 0.7\ntap toggle\npause 0.5\ntap button1\nwait Room\n" +
                                             WatchedDeck + loses("3 8") + loses("5 4") + "pause 5\n"),
               other = Command(visitor.path, WatchedToRooms + "pause 12\ntap roomJoin\n" + WatchedNumber + WatchedDeck +
                                                 wins("4") + wins("6") + "pause 5\n");
    std::thread first([&] { EXPECT_EQ(std::system(one.c_str()), 0); }),
        second([&] { EXPECT_EQ(std::system(other.c_str()), 0); });

    auto const watch = WatchedToRooms + "tap roomWatch\n" + WatchedNumber + "wait Battle\n";
    auto const comes =
        Command(onlooker.path, "wait Title\ntap BtnTouchStart\nsee Use the light set\ntap button1\nwait MyPage\n");
    EXPECT_EQ(std::system(comes.c_str()), 0);
    EXPECT_TRUE(
        Node("const ids = (await until('players', (all) => all.length === 3)).map((player) => player.viewer_id);\n"
             "for (const one of ids) for (const other of ids) if (one < other) await post('friends', { viewer_ids: "
             "[one, other] });\n"
             "await until('battles', (all) => all[0]?.turns.length > 2);\n"));
    auto const again = "wait Title\ntap BtnTouchStart\nwait MyPage\n" + watch.substr(std::string(FirstWayHome).size());
    auto const log = (onlooker.path / "log").string();
    EXPECT_EQ(
        std::system((Command(onlooker.path, again + "wait Room\n") +
                     " & program=$!\nfor i in $(seq 600); do\n  if grep -q 'joined after' " + log +
                     "; then kill -9 $program; wait $program; exit 0; fi\n  sleep 0.1\ndone\nkill -9 $program; exit 1")
                        .c_str()),
        0);
    auto const knowsIt =
        "wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\ntap footer2\npause 1.5\ntap roomMatch\npause 1.2\ntap "
        "roomWatch\n" +
        WatchedNumber + "wait Battle\n";
    EXPECT_EQ(
        std::system(Command(onlooker.path, knowsIt + "wait Room\nwait Battle\nwait Room\npause 1\ntap BackButton\n"
                                                     "pause 1\ntap button1\nwait MyPage\n")
                        .c_str()),
        0);
    first.join();
    second.join();
    auto const seen = Turns(onlooker.path), played = Turns(owner.path);
    EXPECT_GT(seen.size(), 3u);
    EXPECT_TRUE(std::ranges::includes(played, seen));
}
}  // namespace quivel

// A third program looks on at a battle of two others, from its midst on; and the server shows it to its players again.
#include <cstdlib>

#include "battle/record/replay_format.h"
#include "framework/util/sample_server.h"
#include "told_turns.h"

namespace quivel {
namespace {
struct Watching : testing::Test {
    std::string const root = SOURCE_DIR "/", speed = "5";
    Folder const folder;
    std::unique_ptr<SampleServer> const server = SampleServer::Start(
        root + "server/main.mjs", root + "build/content", (folder.path / "server").string(), 0, std::stoi(speed));

    std::string Command(const fs::path& data, const std::string& script) const {
        std::ofstream(data / "script") << script;
        return (fs::read_symlink("/proc/self/exe").parent_path() / "quivel").string() +
               " --headless --language Eng --speed " + speed + " --server " + server->Address() + " --data " +
               data.string() + " --input " + (data / "script").string() + " > " + (data / "log").string() + " 2>&1";
    }
    int Node(const std::string& script) const {
        std::ofstream(folder.path / "ask.mjs") << "const server = '" << server->Address() << "admin/';\n" << script;
        return std::system(("node " + (folder.path / "ask.mjs").string()).c_str());
    }
};
}  // namespace

TEST_F(Watching, SeesWhatThePlayerSees) {
    ASSERT_TRUE(server);
    ASSERT_EQ(
        Node("const post = (path, body) => fetch(server + path, { method: 'POST', body: JSON.stringify(body) });\n"
             "await post('matching', { questions: 1e6 }); await post('watching', {});\n"),
        0);
    FullDevice const devices[3];
    auto const play = [&](int device, const std::string& battle) {
        return Command(devices[device].path,
                       std::string(FirstWayHome) +
                           "pause 1\ntap footer2\nsee Play against others\npause 1\ntap "
                           "touchArea\npause 1.5\ntap freeMatch\npause 1.2\ntap "
                           "freeRotation\nsee Deck for a Free Match\npause 1\ntap deck1\nsee Take "
                           "this deck\ntap button1\nwait Battle\n" +
                           battle + "wait MyPage\n");
    };
    auto const gone =
        play(0, "battle 3 5\nkey back\ntap retireButton\nsee Give up\ntap button1\nsee Defeat\ntap HomeBtn\n");
    auto const stays = play(1, "battle 4\n");
    std::thread one([&] { EXPECT_EQ(std::system(gone.c_str()), 0); }),
        other([&] { EXPECT_EQ(std::system(stays.c_str()), 0); });

    auto const number = (folder.path / "number").string();
    EXPECT_EQ(
        Node(
            "import { writeFileSync } from 'node:fs';\n"
            "for (let tries = 0; tries < 1200; tries++) {\n"
            "  const battle = (await (await fetch(server + 'battles')).json()).find(({ turns }) => turns.length > 2);\n"
            "  if (battle) { writeFileSync('" +
            number +
            "', battle.battle_id); process.exit(0); }\n"
            "  await new Promise((done) => setTimeout(done, 100));\n}\nprocess.exit(1);\n"),
        0);
    std::string id;
    std::ifstream(number) >> id;
    auto const onlooker = Command(devices[2].path, std::string(FirstWayHome) + "watch " +
                                                       server->Address().substr(7, server->Address().size() - 8) + " " +
                                                       id + "\nwait Battle\nwait MyPage\n");
    EXPECT_EQ(std::system(onlooker.c_str()), 0);
    one.join();
    other.join();

    auto const seen = Turns(devices[2].path), first = Turns(devices[0].path), second = Turns(devices[1].path);
    EXPECT_GT(seen.size(), 1u);
    EXPECT_LT(seen.size(), first.size()) << "he has come later";
    auto const isAmong = [&](auto& turns) { return std::ranges::includes(turns, seen); };
    EXPECT_TRUE(isAmong(first) || isAmong(second));

    // Without the records on his own device he is shown what the server has kept.
    fs::remove_all(devices[1].path / battle::ReplayFiles::Folder);
    EXPECT_EQ(std::system(Command(devices[1].path,
                                  "wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\ntap footer6\n"
                                  "pause 1\ntap btnReplay\nsee Replays\npause 1\ntap button\nwait "
                                  "Battle\nwait MyPage\nsee Replays\n")
                              .c_str()),
              0);
    EXPECT_EQ(Turns(devices[1].path), second);
}
}  // namespace quivel

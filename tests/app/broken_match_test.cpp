// One of two players' programs ends in the middle of their battle: its next start goes on with it.
#include <cstdlib>
#include <future>

#include "framework/util/sample_server.h"
#include "killed_program.h"

namespace quivel {
namespace {
struct Break {
    const char *name, *until;  // what he does before his program ends
};
void PrintTo(const Break& it, std::ostream* out) { *out << it.name; }

const std::string IntoMatch = std::string(FirstWayHome) + R"(pause 1
tap footer2
see Play against others
pause 1
tap touchArea
pause 1.5
tap freeMatch
pause 1.2
tap freeRotation
see Deck for a Free Match
pause 1
tap deck1
see Take this deck
tap button1
wait Battle
see Drag up the cards
pause 1
)";

struct BrokenMatch : testing::TestWithParam<Break> {
    static constexpr const char* Speed = "5";
    Folder const folder;
    std::string const root = SOURCE_DIR "/";
    std::unique_ptr<SampleServer> server = SampleServer::Start(
        root + "server/main.mjs", root + "build/content", (folder.path / "server").string(), 0, std::atoi(Speed));
    FullDevice devices[2];

    std::string Admin(const std::string& what, const std::string& body) const {
        auto const answer = (folder.path / "answer").string();
        auto const ask = "node -e \"fetch('" + server->Address() + "admin/" + what + "', " +
                         (body.empty() ? "{}" : "{method: 'POST', body: '" + body + "'}") +
                         ").then(async (r) => fs.writeFileSync('" + answer + "', await r.text()))\"";
        EXPECT_EQ(std::system(ask.c_str()), 0);
        return engine::ReadFile(answer).value_or("");
    }
    std::vector<std::string> Options() const { return {"--server", server->Address(), "--speed", Speed}; }
    int Play(const fs::path& data, const std::string& script) const {
        std::ofstream(data / "script") << script;
        auto command = (fs::read_symlink("/proc/self/exe").parent_path() / "quivel").string() +
                       " --headless --language Eng --data " + data.string() + " --input " + (data / "script").string();
        for (auto const& option : Options()) command += " " + option;
        return std::system(command.c_str());
    }
};

TEST_P(BrokenMatch, GoesOnAlike) {
    ASSERT_TRUE(server);
    Admin("matching", R"({\"questions\": 1000000})");
    auto other = std::async([&] { return Play(devices[0].path, IntoMatch + "battle 5\nwait MyPage\n"); });
    PlayAndKill(devices[1].path, IntoMatch + GetParam().until, Options());
    EXPECT_EQ(Play(devices[1].path,
                   "wait Title\ntap BtnTouchStart\nsee unfinished battle\npause 0.5\ntap button1\nwait Battle\n"
                   "battle 6\nwait MyPage\n"),
              0);
    EXPECT_EQ(other.get(), 0);
    auto const battles = engine::Json::Parse(Admin("battles", ""));
    ASSERT_EQ(battles.Size(), 1u);
    EXPECT_GT(battles[0]["results"][0].ToInt(), 100) << battles.Dump();
}
INSTANTIATE_TEST_SUITE_P(Breaks, BrokenMatch,
                         testing::Values(Break{"InHisTurn", "battle 3 2\n"},
                                         Break{"InTheOthersTurn", "battle 3 2\ntap TurnEndButtonButton\npause 2\n"},
                                         Break{"InTheExchange", ""},
                                         Break{"AfterHisChoice", "tap SubmitBtn\npause 0.5\n"}),
                         [](auto& info) { return info.param.name; });
}  // namespace
}  // namespace quivel

// One of two players' programs ends in the middle of their battle: its next start goes on with it.
#include <cstdlib>
#include <future>
#include <map>
#include <set>

#include "battle/record/replay_format.h"
#include "battle/view/recorder/record_files.h"
#include "framework/util/sample_server.h"
#include "killed_program.h"

namespace quivel {
namespace {
struct Break {
    const char *name, *until;  // what he does before his program ends
    enum class Next { GoesOn, Declines, ComesTooLate, ServerEnds, LosesItsFile } next = Next::GoesOn;
    const char *other = "", *then = "";  // what the other one does first, and he himself when he is back
    struct {
        const char *message = nullptr, *button = "";
    } unheard = {};  // the server doesn't hear what he says by this button before his program ends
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
    static constexpr const char* Speed = "3";  // faster, a busy machine comes too late
    Folder const folder;
    std::string const root = SOURCE_DIR "/";
    std::unique_ptr<SampleServer> server;
    BrokenMatch() { StartServer(0); }
    void StartServer(int port) {
        server = SampleServer::Start(root + "server/main.mjs", root + "build/content",
                                     (folder.path / "server").string(), port, std::atoi(Speed));
    }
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
        return std::system((command + " > " + (data / "said").string()).c_str());
    }
};

// How many of his own turns a player can see again.
int TurnsOfReplay(const fs::path& data) {
    auto const folder = fs::directory_iterator(data / battle::ReplayFiles::Folder);
    auto const info = battle::RecordFiles::Read((folder->path() / battle::ReplayFiles::Info).string());
    return info ? int((*info)["turn_start_index_list"].Size()) : 0;
}
constexpr const char *Start = "wait Title\ntap BtnTouchStart\n", *Question = "see unfinished battle\npause 0.5\n",
                     *GiveUp =
                         "pause 1\nkey back\ntap retireButton\nsee Give up\ntap button1\nsee Defeat\ntap HomeBtn\n";

TEST_P(BrokenMatch, GoesOnOrLeadsHome) {
    using enum Break::Next;
    auto const& it = GetParam();
    ASSERT_TRUE(server);
    Admin("matching", R"({\"questions\": 1000000})");
    auto other = std::async([&] { return Play(devices[0].path, IntoMatch + it.other + "battle 5\nwait MyPage\n"); });
    auto const picture = devices[1].path / "deaf.png";
    auto const deaf = std::async([&] {
        for (int i = 0; it.unheard.message && i < 1200 && !fs::exists(picture); ++i) usleep(100000);
        if (it.unheard.message)
            Admin("faults", R"({\"match\": \"line/in/)" + std::string(it.unheard.message) +
                                R"(\", \"kind\": \"lose\", \"times\": \"always\"})");
    });
    auto const last = "capture " + picture.string() + "\npause 12\ntap " + it.unheard.button + "\npause 3\n";
    PlayAndKill(devices[1].path, IntoMatch + it.until + (it.unheard.message ? last : ""), Options());
    Admin("calm", "{}");
    if (it.next == LosesItsFile) fs::remove_all(devices[1].path / "recovery");
    for (int i = 0; it.next == ComesTooLate && i < 7; ++i) {
        Admin("clock", R"({\"seconds\": 20})");
        sleep(1);  // the other one gives a sign of life
    }
    if (it.next == ServerEnds) {
        int const port = std::stoi(server->Address().substr(server->Address().rfind(':') + 1));
        server.reset();
        StartServer(port);
    }
    std::map<Break::Next, std::string> const ways = {
        {GoesOn, std::string(Question) + "tap button1\nwait Battle\n" + it.then + "battle 6 3\n" + GiveUp},
        {Declines, std::string(Question) + "tap button2\n" + Start},
        {ComesTooLate, "wait MyPage\nsee has ended in defeat\ntap button1\npause 1\n"},
        {ServerEnds, ""},
        {LosesItsFile, ""}};
    EXPECT_EQ(Play(devices[1].path, Start + ways.at(it.next) + "wait MyPage\npause 1\n"), 0);
    EXPECT_EQ(other.get(), 0);
    auto const said = engine::ReadFile(devices[1].path / "said").value_or("");
    bool const hasEnded = it.unheard.button == std::string("TurnEndButtonButton");
    EXPECT_FALSE(hasEnded && said.find("turn 2 of the player") != said.npos) << "he ends that turn once more";
    if (it.next == ServerEnds) return;
    for (int i = 0; it.next == GoesOn && i < 2; ++i)
        EXPECT_GE(TurnsOfReplay(devices[i].path), 2) << "it can be seen again, whole";
    auto const battles = engine::Json::Parse(Admin("battles", ""));
    ASSERT_EQ(battles.Size(), 1u);
    std::set<int> results;
    for (auto const& result : battles[0]["results"].Items()) results.insert(result.ToInt());
    EXPECT_EQ(results, it.next == GoesOn ? (std::set{105, 106}) : (std::set{201, 202})) << battles.Dump();
}
INSTANTIATE_TEST_SUITE_P(Breaks, BrokenMatch,
                         testing::Values(Break{"InHisTurn", "battle 3 2\n"},
                                         Break{"InTheOthersTurn", "battle 3 2\ntap TurnEndButtonButton\npause 2\n"},
                                         Break{"InTheExchange", ""},
                                         Break{"AfterHisChoice", "tap SubmitBtn\npause 0.5\n", Break::Next::GoesOn,
                                               "pause 45\n"},
                                         // Nobody asks him again: the battle begins without a touch.
                                         Break{"BeforeTheServerHearsHisChoice",
                                               "",
                                               Break::Next::GoesOn,
                                               "",
                                               "tap BattleMenuBtn\npause 1\nkey back\npause 1\n",
                                               {"Swap", "SubmitBtn"}},
                                         Break{"BeforeTheServerHears",
                                               "battle 3 2\n",
                                               Break::Next::GoesOn,
                                               "",
                                               "",
                                               {"TurnEndActions", "TurnEndButtonButton"}},
                                         Break{"AndHeDeclines", "battle 3 2\n", Break::Next::Declines},
                                         Break{"AndItsFileIsGone", "battle 3 2\n", Break::Next::LosesItsFile},
                                         Break{"AndHeComesTooLate", "battle 3 2\n", Break::Next::ComesTooLate},
                                         Break{"AndTheServerEnds", "battle 3 2\n", Break::Next::ServerEnds}),
                         [](auto& info) { return info.param.name; });
}  // namespace
}  // namespace quivel

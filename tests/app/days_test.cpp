// Days pass, each with a new program start. Home must open, and each day must bring its bonus and missions.
#include "day_of_a_player.h"
#include "framework/util/sample_server.h"

namespace quivel {
TEST(Days, BringStampsMissionsAndPacksAcrossMonthsAndSeasons) {
    FullDevice const device;
    Folder const folder;  // its own server, because this test moves the clock by months
    auto const server =
        SampleServer::Start(SOURCE_DIR "/server/main.mjs", SOURCE_DIR "/build/content", folder.path.string());
    ASSERT_TRUE(server);
    int stamps = 0;
    std::string time;  // such as "2030-01-31 12:00:00"
    auto const live = [&](int later) {
        DayOfAPlayer game(device.path, server->Address());
        if (later) game.Admin("clock", "{\"days\": " + std::to_string(later) + "}");
        for (auto& problem : game.Live(stamps++)) ADD_FAILURE() << "start " << stamps << ": " << problem;
        EXPECT_EQ(game.log, std::vector<std::string>()) << "the log must be empty";
        time = engine::Json::Parse(game.Admin("clock", ""))["time"].ToText();
    };
    live(0);
    live(1);
    using namespace std::chrono;
    year const thisYear(std::stoi(time));
    month const thisMonth(unsigned(std::stoi(time.substr(5))));
    int const left = int(unsigned((thisYear / thisMonth / last).day())) - std::stoi(time.substr(8));
    live(left ? left : 30);
    live(1);   // the next month
    live(28);  // the next season
}
}  // namespace quivel

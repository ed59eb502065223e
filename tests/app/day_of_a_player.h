// One day of a player: a program start, the login bonus, missions, gifts, a lost battle and a card pack.
#pragma once
#include "way_home.h"

namespace quivel {
struct DayOfAPlayer : WayHome {
    explicit DayOfAPlayer(const fs::path& device, const std::string& server = ServerAddress())
        : WayHome(device, server) {
        ownServer = server;
    }

    // `stamps`: the number of login stamps so far; 0 on the player's first day. Returns what went wrong.
    std::vector<std::string> Live(int stamps) {
        if (stamps == 0) Admin("missions", R"({"rest": false})");
        if (stamps > 0) Try("stamp", "wait Title\ntap BtnTouchStart\nwait LoginBonus\nsee Stamps of the Road\n");
        if (!ComeHome("start")) return problems;
        if (whenHome) whenHome();
        Check(OnServer()["login_bonus"]["count"].ToInt() == stamps, "another number of stamps");

        int const battles = Battles();
        Try("battle", IntoBattle() +
                          "battle 1 1\npause 1\ntap BattleMenuBtn\ntap retireButton\nsee Give up this\n"
                          "pause 0.5\ntap button1\nsee Defeat\n");
        ComeHome("battle");
        Check(Battles() == battles + 1, "the battle doesn't count for missions");

        Try("missions", "tap entry1\nwait Mission\npause 1\ntap achievementTab\npause 1\n");
        TakeAll("receiveAllButton");
        ComeHome("missions");
        Try("gifts", "tap entry0\nwait Mail\npause 1\n");
        TakeAll("allButton");
        ComeHome("gifts");

        int const rupies = PlayerStaticData::UserRupyCount();
        Check(rupies >= price, "the player can't pay for a pack");
        Try("pack",
            "tap footer5\npause 1\ntap cardPanel\npause 1\ntap packs\nwait Gacha\npause 1\ntap buyRupy\n"
            "see How Many\npause 0.5\ntap buyButton\nsee Buy 1\npause 0.5\ntap button1\ntap SkipBtn\n"
            "see Your New Cards\npause 0.5\ntap CloseButton\nwait Gacha\npause 0.5\n");
        ComeHome("pack");
        Check(PlayerStaticData::UserRupyCount() == rupies - price, "the pack cost something else");
        Check(OnServer()["purse"]["rupy"].ToInt() == rupies - price, "the server has other money");
        // Lost battles don't earn enough for a pack each day.
        Admin("give",
              "{\"viewer_id\": " + std::to_string(Certification::ViewerId()) + R"(, "type": 9, "number": 100})");
        return problems;
    }
    static constexpr int price = 100;
    std::function<void()> whenHome;  // called when home is up after the start

private:
    int Battles() {
        auto const player = OnServer();
        auto const* row = player["missions"]["achievements"].Find("1");
        return row ? (*row)["total"].ToInt() : 0;
    }
    void Check(bool isRight, const std::string& problem) {
        if (!isRight) problems.push_back(problem);
    }
    void Try(const std::string& what, const std::string& lines) {
        if (auto const problem = Play("pause 0.7\n" + lines); !problem.empty())
            problems.push_back(what + ": " + problem);
    }
    void TakeAll(std::string_view button) {
        if (TapOneOf(Touchable(), button)) Try("receiving", "pause 1\n");
    }
    bool ComeHome(const std::string& from) {
        if (GoHome(120)) return true;
        problems.push_back("no way home after: " + from + '\n' + Screen());
        return false;
    }
    std::vector<std::string> problems;
};
}  // namespace quivel

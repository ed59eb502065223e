// How long a frame takes, without drawing, while forty different cards are scrolled. More than 0.5 ms are too much for
// a phone. Run it from the project's folder.
#include <algorithm>
#include <cstdio>
#include <ctime>

#include "app/played_game.h"
#include "game/player/player_holdings.h"
#include "screens/cards/ui_card_list.h"

using namespace quivel;

static double Now() {
    timespec now;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return double(now.tv_sec) * 1e3 + double(now.tv_nsec) * 1e-6;
}

int main() {
    FullDevice const device;
    Played game(device.path);
    auto const problem =
        game.Play("wait Title\ntap BtnTouchStart\nsee Use the light set\ntap button1\nwait MyPage\npause 2");
    if (!problem.empty()) return std::fprintf(stderr, "%s\n", problem.c_str()), 1;
    auto const deck = std::make_shared<DeckData>(Format::Rotation, DeckAttributeType::CustomDeck);
    auto ids = std::make_shared<DeckData::CardIds>();
    for (auto const& [id, number] : PlayerHoldings::Current().GetUserOwnCardData(false))
        if (id % 2 == 0 && ids->size() < 40) ids->push_back(id);  // premium ones look the same
    deck->SetDeckClassID(1);
    deck->SetCardIdList(ids);
    auto* const viewer = UICardList::Open(deck);
    game.Until([&] { return viewer->getCardNum() == 40; });
    game.Frames(60);
    auto* const view = viewer->gameObject().GetComponentInChildren<engine::ScrollView>();
    std::vector<double> times;
    for (int i = 0; i < 600; ++i) {
        double const start = Now();
        view->SetDragAmount(0, float(i % 100) / 100);
        game.world.Step(1 / 60.0f);
        times.push_back(Now() - start);
    }
    std::ranges::sort(times);
    std::printf("%d cards: %6.3f ms a frame, one in ten %6.3f ms, one in a hundred %6.3f ms\n", viewer->getCardNum(),
                times[300], times[540], times[594]);
    return 0;
}

// Measures frames without drawing while forty different cards are scrolled. More than 0.5 ms is too much for a phone.
// Run it from the project's folder.
#include "frame_times.h"
#include "game/player/player_holdings.h"
#include "screens/cards/ui_card_list.h"

using namespace quivel;

int main() {
    FullDevice const device;
    Played game(device.path);
    auto const problem =
        game.Play("wait Title\ntap BtnTouchStart\nsee Use the light set\ntap button1\nwait MyPage\npause 2");
    if (!problem.empty()) return std::fprintf(stderr, "%s\n", problem.c_str()), 1;
    auto const deck = std::make_shared<DeckData>(Format::Rotation, DeckAttributeType::CustomDeck);
    auto ids = std::make_shared<DeckData::CardIds>();
    for (auto const& [id, number] : PlayerHoldings::Current().GetUserOwnCardData(false))
        if (id % 2 == 0 && ids->size() < 40) ids->push_back(id);  // without premium cards, because they look the same
    deck->SetDeckClassID(1);
    deck->SetCardIdList(ids);
    auto* const viewer = UICardList::Open(deck);
    game.Until([&] { return viewer->getCardNum() == 40; });
    game.Frames(60);
    auto* const view = viewer->gameObject().GetComponentInChildren<engine::ScrollView>();
    MeasureFrames(game, "forty cards, scrolled:", 600, [&](int i) { view->SetDragAmount(0, float(i % 100) / 100); });
    return 0;
}

#include "battle/view/watch/watch_data_handler.h"

namespace battle {
using engine::Json;

quivel::NetworkBattleURI UriOf(const Json& message) {
    return quivel::FindURI(message.Get("uri", "")).value_or(quivel::NetworkBattleURI::None);
}
static bool IsBattleData(const Json& message) {
    constexpr int roomCategory = 3;
    return message.Get("cat", roomCategory) != roomCategory && UriOf(message) != quivel::NetworkBattleURI::None;
}

void WatchDataHandler::OnBattleReceived(const Json& received) {
    auto const* const messages = received.Find("playlist");
    constexpr int few = 10;  // a running battle always has a few newer messages
    if (UriOf(received) != Uri::Watch || !messages) return;
    int const before = GetWatchSequenceNum(),
              first = messages->Size() ? stock_.GetSequenceNumber((*messages)[0]) : before + 1;
    for (auto const& message : messages->Items()) {
        std::string why;
        if (stock_.CheckStockData(message, why)) stock_.StockData(std::make_shared<Json>(message));
    }
    bool const isRepeated = first > 0 && first <= before;  // on a slow connection the spectator may have asked twice
    if (!isRepeated) IsUpToDate |= GetWatchSequenceNum() - before < few;
}
quivel::NetworkMessage WatchDataHandler::Next() {
    for (;;) {
        auto const next = stock_.FindData(stock_.SequenceAlreadyNumber + 1);
        if (!next || IsBattleData(*next)) return next;
        NextStockReceive(*next);
    }
}
void WatchDataHandler::NextStockReceive(const Json& message) {
    stock_.UpdateSequenceAlreadyNumber(message);
    stock_.RemovePlayed();
}
std::vector<Json> WatchDataHandler::TakeAll() {
    std::vector<Json> all;
    while (auto const next = Next()) {
        all.push_back(*next);
        NextStockReceive(*next);
    }
    return all;
}
}  // namespace battle

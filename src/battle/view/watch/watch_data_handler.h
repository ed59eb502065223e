// The messages that a watched player's device has sent and received. The server sends all of them for a finished
// battle, or step by step for a running one. The battle takes them in the order of their numbers ("seq").
#pragma once
#include <functional>
#include <map>
#include <optional>

#include "net/realtime/network_battle_define.h"
#include "net/realtime/stock.h"

namespace battle {
class WatchDataHandler {
public:
    using Uri = quivel::NetworkBattleURI;
    explicit WatchDataHandler(int viewerId) : viewerId_(viewerId) {}  // the id of the watched player

    // accepts "Watch" messages with a "playlist" and ignores others
    void OnBattleReceived(const engine::Json& received);
    quivel::NetworkMessage Next();                       // none: the next message hasn't arrived yet
    void NextStockReceive(const engine::Json& message);  // call it when the message was played

    bool IsOwn(const engine::Json& message) const { return message.Get("vid", 0) == viewerId_; }
    int ViewerId() const { return viewerId_; }
    bool IsIncludedUri(Uri uri) const { return stock_.IsIncludedUri(ToText(uri)); }
    // all messages up to this number have arrived
    int GetWatchSequenceNum() const { return stock_.GetMaxSequenceNumber(); }
    int GetCurrentSequenceNumber() const { return stock_.SequenceAlreadyNumber; }
    std::vector<engine::Json> TakeAll();  // returns everything that has arrived and marks it as played
    // Call it when a new card in the other player's deck has swapped its number with another one.
    void OnIndexChange(int old, int now) { std::swap(OthersDeck[old], OthersDeck[now]); }

    bool IsOver = false;  // the end was played, so no more messages will follow
    // the spectator has nearly caught up; the server sends a limited number of messages at once
    bool IsUpToDate = false;
    bool IsCutOff = false;          // no more messages are requested
    std::map<int, int> OthersDeck;  // card ids by card number, only for admin spectators
    std::optional<bool> IsWin;      // the known result of a finished battle

private:
    quivel::StockReceiveMgr stock_{"seq"};
    int viewerId_;
};
quivel::NetworkBattleURI UriOf(const engine::Json& message);  // None: unknown message
}  // namespace battle

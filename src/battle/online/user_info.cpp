/*
 * Keeps what the server sent about both players and answers questions about it, with defaults for
 * what is missing. Information for the start of a battle is read into fixed fields, while the rest
 * is kept as JSON and looked up on demand. The player's deck is checked as a whole before it
 * replaces the old one, and the opponent's deck is known only by its size.
 */
#include "battle/online/user_info.h"

#include <algorithm>

namespace battle {
using engine::Json;
namespace {
constexpr std::size_t MostCards = 200, UsualCards = 40;

// Null becomes an empty object, so later lookups find their defaults instead of the previous
// battle's values.
void Take(Json& into, const Json* info) { into = info ? *info : Json::EmptyObject(); }
NetworkUserInfoData::NetworkUserInfo Read(const Json* info) {
    NetworkUserInfoData::NetworkUserInfo player;
    if (!info) return player;
    player.Rank = (*info)["rank"].ToInt();
    player.ClassId = (*info)["classId"].ToInt();
    player.CharaId = (*info)["charaId"].ToInt();
    player.IsMasterRank = info->Get("isMasterRank", 0) != 0;
    player.BattlePoint = info->Get("battlePoint", 0);
    player.MasterPoint = info->Get("masterPoint", 0);
    player.SubClassId = info->Get("subclassId", player.SubClassId);
    player.MyRotationId = info->Get("rotationId", "");
    return player;
}
}  // namespace

void NetworkUserInfoData::InitializeSelfInfo() {
    start_[true] = {};
    _selfDeck.clear();
}
void NetworkUserInfoData::SetSelfInfo(const Json* info, bool isBattleStart) {
    if (isBattleStart)
        start_[true] = Read(info);
    else
        Take(_selfInfo, info);
}
void NetworkUserInfoData::SetOpponentInfo(const Json* info, bool isBattleStart) {
    if (isBattleStart)
        start_[false] = Read(info);
    else
        Take(_oppoInfo, info);
}
// If the list is damaged, the deck stays as it was.
void NetworkUserInfoData::SetSelfDeck(const Json& cards) {
    if (cards.Size() > MostCards) throw std::runtime_error("no deck has so many cards");
    std::vector<std::pair<int, int>> numbered;
    for (auto const& card : cards.Items()) numbered.emplace_back(card["idx"].ToInt(), card["cardId"].ToInt());
    // Once sorted, the numbers must run 1, 2, 3 and so on. Cards 1, 2 and 4 fail at the third,
    // where 3 is expected, and a duplicate fails too.
    std::ranges::sort(numbered);
    std::vector<int> deck;
    for (auto const& [number, id] : numbered) {
        if (number != int(deck.size()) + 1) throw std::runtime_error("a card of the deck is missing");
        deck.push_back(id);
    }
    _selfDeck = std::move(deck);
}
int NetworkUserInfoData::GetDeckMaxNum(bool isSelf) const {
    // Without "deckCount", the player's own deck is counted. For the opponent, "oppoDeckCount" is
    // tried next, then the usual 40.
    int const count = Info(isSelf).Get(
        "deckCount", isSelf ? int(_selfDeck.size()) : Info(false).Get("oppoDeckCount", int(UsualCards)));
    return std::clamp(count, 0, int(MostCards));
}
std::vector<int> NetworkUserInfoData::GetOpponentDeck() const {
    return std::vector<int>(std::size_t(GetDeckMaxNum(false)), DUMMY_CARD_ID);
}
int NetworkUserInfoData::GetRandomSeed() const { return _selfInfo.Get("seed", 0); }
}  // namespace battle

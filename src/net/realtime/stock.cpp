/*
 * Keeps numbered messages in both directions and finds them by the number stored under
 * sequenceName. For sending, a message stays in the queue until it is removed, while a second list
 * keeps it for a later repeat. For receiving, messages are taken by number and not by arrival, and
 * SequenceAlreadyNumber marks how far they are done. CheckStockData decides whether a message is
 * new, and UpdateSequenceAlreadyNumber must run before RemovePlayed, which deletes up to that
 * mark.
 */
#include "net/realtime/stock.h"

#include <algorithm>

namespace quivel {
using engine::Json;

// Accepts numbers and numeric text. 0 stands for no number: it is returned if the field is
// missing, has another type or doesn't fit into an int.
int StockSequenceMgr::GetSequenceNumber(const Json& data) const {
    auto const* const number = data.Find(sequenceName);
    if (!number || !(number->IsNumber() || number->IsText())) return 0;
    auto const value = number->ToLong();
    return value == int(value) ? int(value) : 0;
}
NetworkMessage StockSequenceMgr::Find(const std::vector<NetworkMessage>& list, int number) const {
    auto const found =
        std::find_if(list.begin(), list.end(), [&](auto& data) { return GetSequenceNumber(*data) == number; });
    return found == list.end() ? nullptr : *found;
}
// Compares pointers, not numbers, so another message with the same number stays.
void StockSequenceMgr::RemoveSelectData(const NetworkMessage& data) {
    auto const found = std::find(sequenceDataList.begin(), sequenceDataList.end(), data);
    if (found != sequenceDataList.end()) sequenceDataList.erase(found);
}
bool StockSequenceMgr::IsIncludedUri(std::string_view uri) const {
    return std::any_of(sequenceDataList.begin(), sequenceDataList.end(),
                       [uri](auto& data) { return data->Get("uri", "") == uri; });
}
std::vector<StockSequenceMgr::StringSequenceData> StockSequenceMgr::GetAllSequenceNum() const {
    std::vector<StringSequenceData> all;
    for (auto& data : sequenceDataList)
        if (auto const* const number = data->Find(sequenceName))
            all.push_back({number->ToText(), data->Get("uri", "")});
    return all;
}

void StockEmitMgr::StockData(NetworkMessage data) {
    StockSequenceMgr::StockData(data);
    // RemoveSelectData doesn't touch this second list, so an acknowledged message can still be
    // sent again. A repeated number isn't added twice.
    if (!GetAllSelectData(GetSequenceNumber(*data))) _pubSequenceSendAllData.push_back(std::move(data));
}
NetworkMessage StockEmitMgr::GetSelectData(int num) const {
    auto found = Find(sequenceDataList, num);
    return found ? found : GetAllSelectData(num);
}
NetworkMessage StockEmitMgr::GetAllSelectData(int num) const { return Find(_pubSequenceSendAllData, num); }
void StockEmitMgr::SetEmitTime(double now) {
    _emitTime = now;
    // The check time moves only if an acknowledgement came since the last send. It thus marks the
    // first send that is still unanswered.
    if (std::exchange(IsReceiveAck, false)) EmitToAckCheckTime = now;
}

NetworkMessage StockReceiveMgr::GetFrontData() const {
    auto const first = std::min_element(sequenceDataList.begin(), sequenceDataList.end(), [this](auto& a, auto& b) {
        return GetSequenceNumber(*a) < GetSequenceNumber(*b);
    });
    return first == sequenceDataList.end() ? nullptr : *first;
}
// Counts on without a gap: with 4 done and 5, 6 and 8 in stock the result is 6, because 7 is
// missing.
int StockReceiveMgr::GetMaxSequenceNumber() const {
    int last = SequenceAlreadyNumber;
    while (FindData(last + 1)) ++last;
    return last;
}
// A number that is already in stock is refused only if a message with the same uri is waiting too.
// The text in why can therefore be filled although the result is true.
bool StockReceiveMgr::CheckStockData(const Json& data, std::string& why) const {
    int const number = GetSequenceNumber(data);
    if (std::find(DisConnectIndexList.begin(), DisConnectIndexList.end(), number) != DisConnectIndexList.end())
        return true;
    if (SequenceAlreadyNumber >= number) {
        why = "CheckStockData False  SequenceAlreadyNumber " + std::to_string(SequenceAlreadyNumber) +
              "dataSequenceNumber" + std::to_string(number);
        return false;
    }
    if (!FindData(number)) return true;
    why = "CheckStockData False Already dataSequenceNumber" + std::to_string(number);
    auto const uri = data.Get("uri", "");
    if (!IsIncludedUri(uri)) return true;
    why += "\nCheckStockData False Already Uri" + uri;
    return false;
}
void StockReceiveMgr::SettingOppoDisconnectSequenceNumber(Json& data) {
    if (data.Get("uri", "") != "OppoDisconnect") return;
    // The message gets the next number, so it is due next: with 4 done it becomes "5". The number
    // is also noted, so CheckStockData accepts it before its other checks.
    data.Set(sequenceName, std::to_string(SequenceAlreadyNumber + 1));
    DisConnectIndexList.push_back(SequenceAlreadyNumber + 1);
}
void StockReceiveMgr::UpdateSequenceAlreadyNumber(const Json& data) {
    // The mark never goes back, even if an older message or one without a number comes.
    SequenceAlreadyNumber = std::max(SequenceAlreadyNumber, GetSequenceNumber(data));
}
void StockReceiveMgr::RemovePlayed() {
    std::erase_if(sequenceDataList, [this](auto& data) { return GetSequenceNumber(*data) <= SequenceAlreadyNumber; });
}
// These messages don't wait for their turn: the two that are named here, and any without a usable
// number.
bool StockReceiveMgr::IsNoStockData(const Json& data) const {
    auto const uri = data.Get("uri", "");
    return uri == "JudgeResult" || uri == "BattleFinish" || GetSequenceNumber(data) == 0;
}
}  // namespace quivel

// Lists of numbered messages that wait to be sent or handled.
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/data/json.h"

namespace quivel {
using NetworkMessage = std::shared_ptr<engine::Json>;  // shared, because a message may be in several lists

class StockSequenceMgr {
public:
    struct StringSequenceData {
        std::string SequenceNum, SequenceUri;
    };
    explicit StockSequenceMgr(std::string name) : sequenceName(std::move(name)) {}
    virtual ~StockSequenceMgr() = default;
    virtual void StockData(NetworkMessage data) { sequenceDataList.push_back(std::move(data)); }

    int GetSequenceNumber(const engine::Json& data) const;  // 0: it has no number
    void RemoveSelectData(const NetworkMessage&);           // removes this object, not others with the same number
    bool IsEmpty() const { return sequenceDataList.empty(); }
    int GetSequenceDataCount() const { return int(sequenceDataList.size()); }
    void ClearSequenceDataList() { sequenceDataList.clear(); }
    const std::vector<NetworkMessage>& GetStockDataList() const { return sequenceDataList; }
    bool IsIncludedSequenceName(const engine::Json& message) const { return message.Has(sequenceName); }
    bool IsIncludedUri(std::string_view uri) const;
    std::vector<StringSequenceData> GetAllSequenceNum() const;

protected:
    // the first one with this number, or none
    NetworkMessage Find(const std::vector<NetworkMessage>&, int number) const;
    std::vector<NetworkMessage> sequenceDataList;  // oldest first
    std::string sequenceName;
};

// Messages that the server hasn't acknowledged yet. The first one is being sent.
class StockEmitMgr : public StockSequenceMgr {
public:
    // In seconds. WAIT_ACK_TIMEOUT: an acknowledgement only counts within this time, and the message isn't repeated
    // before. ACK_NOT_RECEIVE_LOG_TIME: longer waits are logged.
    static constexpr int WAIT_ACK_TIMEOUT = 3, ACK_NOT_RECEIVE_LOG_TIME = 15;
    using StockSequenceMgr::StockSequenceMgr;
    void StockData(NetworkMessage) override;
    void AddSequenceNumber() { ++SequenceNumber; }
    void ResetSequence() { Restart(1); }
    void Recovery(int sequenceNumber) {
        Restart(sequenceNumber);
        ClearSequenceDataList();
    }
    // from the waiting messages, or else from all that were ever sent; or none
    NetworkMessage GetSelectData(int num) const;
    NetworkMessage GetAllSelectData(int num) const;  // from all messages that were ever sent, or none
    void FirstAddSequenceDataList(NetworkMessage info) {
        sequenceDataList.insert(sequenceDataList.begin(), std::move(info));
    }
    void SetEmitTime(double now);
    void SetReceiveAck() { IsReceiveAck = true; }
    double GetEmitTime() const { return _emitTime; }

    int SequenceNumber = 1;         // the last number that was used
    double EmitToAckCheckTime = 0;  // time of the first send after the last acknowledgement

private:
    // Numbers are used again, so the old messages with these numbers must be forgotten.
    void Restart(int number) {
        SequenceNumber = number;
        _pubSequenceSendAllData.clear();
    }
    std::vector<NetworkMessage> _pubSequenceSendAllData;
    double _emitTime = 0;
    bool IsReceiveAck = false;
};

// Received messages, which are handled strictly in the order of their numbers.
class StockReceiveMgr : public StockSequenceMgr {
public:
    using StockSequenceMgr::StockSequenceMgr;
    int SequenceAlreadyNumber = 0;  // the last number that was handled
    std::vector<int> DisConnectIndexList;

    NetworkMessage GetFrontData() const;  // the one with the smallest number, or none
    NetworkMessage FindData(int sequenceNum) const { return Find(sequenceDataList, sequenceNum); }
    int GetMaxSequenceNumber() const;  // all messages up to this number have arrived
    // Whether the message may be added. why: the reason for the log, if not.
    bool CheckStockData(const engine::Json& data, std::string& why) const;
    // gives it the next number, whatever its own number is
    void SettingOppoDisconnectSequenceNumber(engine::Json& data);
    void UpdateSequenceAlreadyNumber(const engine::Json& data);
    void RemovePlayed();  // removes messages whose turn has passed
    bool IsNoStockData(const engine::Json& data) const;
    void Recovery(int sequenceAlreadyNumber) {
        SequenceAlreadyNumber = sequenceAlreadyNumber;
        ClearSequenceDataList();
    }
    void SetSequenceNumber(int num) { SequenceAlreadyNumber = num; }
};
}  // namespace quivel

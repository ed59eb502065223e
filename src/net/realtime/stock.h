// Messages that wait for their turn, each known by its number.
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/data/json.h"

namespace quivel {
using NetworkMessage = std::shared_ptr<engine::Json>;  // the same one may stand in several lists

class StockSequenceMgr {
public:
    struct StringSequenceData {
        std::string SequenceNum, SequenceUri;
    };
    explicit StockSequenceMgr(std::string name) : sequenceName(std::move(name)) {}
    virtual ~StockSequenceMgr() = default;
    virtual void StockData(NetworkMessage data) { sequenceDataList.push_back(std::move(data)); }

    int GetSequenceNumber(const engine::Json& data) const;  // 0: it has none
    void RemoveSelectData(const NetworkMessage&);           // this very one
    bool IsEmpty() const { return sequenceDataList.empty(); }
    int GetSequenceDataCount() const { return int(sequenceDataList.size()); }
    void ClearSequenceDataList() { sequenceDataList.clear(); }
    const std::vector<NetworkMessage>& GetStockDataList() const { return sequenceDataList; }
    bool IsIncludedSequenceName(const engine::Json& message) const { return message.Has(sequenceName); }
    bool IsIncludedUri(std::string_view uri) const;
    std::vector<StringSequenceData> GetAllSequenceNum() const;

protected:
    NetworkMessage Find(const std::vector<NetworkMessage>&, int number) const;  // the first; none
    std::vector<NetworkMessage> sequenceDataList;                               // oldest first
    std::string sequenceName;
};

// What the server doesn't have yet; the first one is on its way.
class StockEmitMgr : public StockSequenceMgr {
public:
    // Seconds after a send in which its answer counts, and before which nothing is sent again; and those without any
    // answer that are worth a note.
    static constexpr int WAIT_ACK_TIMEOUT = 3, ACK_NOT_RECEIVE_LOG_TIME = 15;
    using StockSequenceMgr::StockSequenceMgr;
    void StockData(NetworkMessage) override;
    void AddSequenceNumber() { ++SequenceNumber; }
    void ResetSequence() { Restart(1); }
    void Recovery(int sequenceNumber) {
        Restart(sequenceNumber);
        ClearSequenceDataList();
    }
    NetworkMessage GetSelectData(int num) const;     // in the stock, else of all that was ever sent; none
    NetworkMessage GetAllSelectData(int num) const;  // of all that was ever sent; none
    void FirstAddSequenceDataList(NetworkMessage info) {
        sequenceDataList.insert(sequenceDataList.begin(), std::move(info));
    }
    void SetEmitTime(double now);
    void SetReceiveAck() { IsReceiveAck = true; }
    double GetEmitTime() const { return _emitTime; }

    int SequenceNumber = 1;         // the last one given away
    double EmitToAckCheckTime = 0;  // of the first send after the last answer

private:
    // Numbers are given away anew: what had them before must not be sent for them.
    void Restart(int number) {
        SequenceNumber = number;
        _pubSequenceSendAllData.clear();
    }
    std::vector<NetworkMessage> _pubSequenceSendAllData;
    double _emitTime = 0;
    bool IsReceiveAck = false;
};

// What has come, and is played strictly by its number.
class StockReceiveMgr : public StockSequenceMgr {
public:
    using StockSequenceMgr::StockSequenceMgr;
    int SequenceAlreadyNumber = 0;  // the last one played
    std::vector<int> DisConnectIndexList;

    NetworkMessage GetFrontData() const;  // with the smallest number; none
    NetworkMessage FindData(int sequenceNum) const { return Find(sequenceDataList, sequenceNum); }
    int GetMaxSequenceNumber() const;  // up to here nothing is missing
    // Whether it may enter. why: a line for the diary, if not.
    bool CheckStockData(const engine::Json& data, std::string& why) const;
    void SettingOppoDisconnectSequenceNumber(engine::Json& data);  // it takes the next place, whatever it says
    void UpdateSequenceAlreadyNumber(const engine::Json& data);
    void RemovePlayed();  // what can't come to its turn any more
    bool IsNoStockData(const engine::Json& data) const;
    void Recovery(int sequenceAlreadyNumber) {
        SequenceAlreadyNumber = sequenceAlreadyNumber;
        ClearSequenceDataList();
    }
    void SetSequenceNumber(int num) { SequenceAlreadyNumber = num; }
};
}  // namespace quivel

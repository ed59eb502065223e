// What the battle server says about both players before a battle.
#pragma once
#include <string>
#include <vector>

#include "battle/online/receive/receive_data.h"
#include "engine/data/json.h"
#include "net/realtime/links.h"

namespace battle {
class NetworkUserInfoData : public quivel::BattleStartLink {
public:
    struct NetworkUserInfo {  // for the next battle
        int Rank = 0, BattlePoint = 0, MasterPoint = 0, ClassId = 0, SubClassId = 10, CharaId = 0;
        bool IsMasterRank = false;
        std::string MyRotationId;
    };
    // Before the first turn: 0 if this client's player begins, 1 if the opponent does, -1 if unknown. When the opponent
    // starts a turn, the server sets it to 0. From then on, this client may end its turns.
    int TurnState = -1;

    // ---- for either player
    const engine::Json& Info(bool isSelf) const { return isSelf ? _selfInfo : _oppoInfo; }
    const NetworkUserInfo& BattleStartInfo(bool isSelf) const { return start_[isSelf]; }
    std::vector<int> GetSelfDeck() const { return _selfDeck; }  // card ids, by card number
    std::vector<int> GetOpponentDeck() const;                   // placeholders, one per card
    int GetDeckMaxNum(bool isSelf) const;
    int GetRandomSeed() const;
    int GetFieldId() const { return _selfInfo.Get("fieldId", 0); }
    int GetSelfViewerId() const { return _selfInfo.Get("viewerId", 0); }
    int GetOpponentUserID() const { return _selfInfo.Get("oppoId", 0); }

    // ---- BattleStartLink
    void InitializeSelfInfo() override;
    int ReceivedTurnState() override { return TurnState; }
    void SetTurnState(int state) override { TurnState = state; }
    void SetSelfDeck(const engine::Json& cards) override;
    void SetSelfInfo(const engine::Json*, bool isBattleStart) override;
    void SetOpponentInfo(const engine::Json*, bool isBattleStart) override;

private:
    engine::Json _selfInfo = engine::Json::EmptyObject(), _oppoInfo = engine::Json::EmptyObject();
    std::vector<int> _selfDeck;
    NetworkUserInfo start_[2];  // [0]: opponent, [1]: player
};
}  // namespace battle

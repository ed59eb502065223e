// What the player decided, apart from targets: forms, Accelerate and Crystallize, fusions, burial rites.
#pragma once
#include "battle/memory/card_list.h"
#include "battle/online/receive/receive_data.h"

namespace engine {
class Json;
}
namespace battle {
class SendKeyActionDataManager {
public:
    struct KeyActionData {
        KeyActionType keyActionType = KeyActionType::None;
        int keyActionBeforeCardId = -1;  // the card in the hand, before it changed form
        std::vector<int> selectCardIndexs, selectCardIds;
        bool selectCardIsOpen = false;
    };
    using Ids = std::vector<int>;
    void SettingKeyActionData(const BattleCardBase& held, const BattleCardBase& played, const Ids& chosen,
                              bool isEvolution);
    void SettingFusionKeyActionData(const BattleCardBase&, const CardList& ingredients);
    void SettingBurialRiteKeyActionData(const BattleCardBase& played, const CardList& selected, bool isEvolution);
    void MakeSendData(engine::Json& message) const;
    void Clear() { _sendKeyActionDataList.clear(); }

private:
    bool SettingChoiceKeyActionData(const BattleCardBase&, const Ids& chosen, bool isEvolution);
    std::vector<KeyActionData> _sendKeyActionDataList;
};
}  // namespace battle

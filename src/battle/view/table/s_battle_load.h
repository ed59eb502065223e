// Builds everything that a battle needs before its first phase: the table, panels, both decks. A missing file leads
// home. Bodies: s_battle_load.cpp.
#pragma once
#include <functional>

#include "battle/model/vfx.h"
#include "engine/core/component.h"
#include "engine/core/event.h"

namespace battle {
class BattleControl;
class ShownBattle;

// A part of what lies above the table, from its own layout.
engine::GameObject& AddAboveTable(const ShownBattle&, const std::string& path);

class SBattleLoad : public engine::Component {  // beside the battle's screen
public:
    void WaitCallBack();  // begins
    // What was not known then: the opponent's looks. Calls back when all is there, or has failed.
    Vfx NetworkBattleStartToLoadOpponentObjects(std::function<void()> onLoaded);
    void Fail(std::string_view why);  // there is no battle: the player hears so, and gets home
    bool isLoadEnd = false;
    engine::Event<void()> OnEndWaitCallBack;  // the table stands
    engine::Ref<battle::BattleControl> BattleControl;

private:
    engine::Routine Load();
    void MakeContainers(ShownBattle&);
    void MakePanels(ShownBattle&);
    void MakeDecks(ShownBattle&);
    int _playerSkinId = -1;  // whose files are loaded
};
}  // namespace battle

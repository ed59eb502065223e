// Builds everything that a battle needs before its first phase: table, panels, both decks. A missing file leads home.
#pragma once
#include <functional>

#include "battle/model/vfx.h"
#include "engine/core/component.h"
#include "engine/core/event.h"

namespace battle {
class BattleControl;
class ShownBattle;

// Makes a part of the interface above the table from its own layout.
engine::GameObject& AddAboveTable(const ShownBattle&, const std::string& path);

class SBattleLoad : public engine::Component {  // on the same object as the battle's screen
public:
    void WaitCallBack();  // starts loading
    // Loads the opponent's looks, which weren't known before. Calls back when loading has finished or failed.
    Vfx NetworkBattleStartToLoadOpponentObjects(std::function<void()> onLoaded);
    void Fail(std::string_view why);  // tells the player that the battle can't begin, and leads home
    bool isLoadEnd = false;
    engine::Event<void()> OnEndWaitCallBack;  // the table is built
    engine::Ref<battle::BattleControl> BattleControl;

private:
    engine::Routine Load();
    void MakeContainers(ShownBattle&);
    void MakePanels(ShownBattle&);
    void MakeDecks(ShownBattle&);
    int _playerSkinId = -1;  // the skin whose files are loaded
};
}  // namespace battle

// Who plays a side: name, emblem, title, rank, country. On the screen that opens a battle, and in its menu.
#pragma once
#include <string>

#include "battle/model/battle_setup.h"
#include "engine/ui/widget.h"

namespace battle {
struct UserPlate {
    void Bind(engine::Binder&, const std::string& end);  // objects named "UserName" and so on, with this end
    void Show(const BattleSetup&, bool isPlayer);

    engine::Ref<engine::Widget> UserPanel;  // all of it
    engine::Ref<engine::Picture> Degree, Emblem, Country, RankIcon;
    engine::Ref<engine::Label> UserName, Points;
    engine::Ref<engine::Sprite> OfficialUser;
};
}  // namespace battle

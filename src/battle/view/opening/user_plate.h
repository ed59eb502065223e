// Shows a player's name, emblem, title, rank and country, on the opening screen and in the battle menu.
#pragma once
#include <string>

#include "battle/model/battle_setup.h"
#include "engine/ui/widget.h"

namespace battle {
struct UserPlate {
    void Bind(engine::Binder&, const std::string& end);  // finds the objects "UserName" etc. with this suffix
    void Show(const BattleSetup&, bool isPlayer);

    engine::Ref<engine::Widget> UserPanel;  // contains all parts
    engine::Ref<engine::Picture> Degree, Emblem, Country, RankIcon;
    engine::Ref<engine::Label> UserName, Points;
    engine::Ref<engine::Sprite> OfficialUser;
};
}  // namespace battle

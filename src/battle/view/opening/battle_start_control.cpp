/*
 * Connects the parts of the opening screen to the layout and prepares them before anything moves.
 * SetUp keeps the battle and records where the parts rest; the later steps compute their start and
 * end points from these positions, so it has to run before the effect is played.
 */
#include "battle/view/opening/battle_start_control.h"

#include "battle/view/manager/shown_battle.h"
#include "game/formats/class_info.h"
#include "game/formats/my_rotation_parts.h"

namespace battle {
void BattleStartControl::Fields(engine::Binder& b) {
    b("MainPanel", MainPanel);
    b("BgBlack", BgBlack);
    b("VsArcane", VsArcane);
    b("VsLine", VsLine);
    b("VsTitle", VsTitle);
    b("TurnLabel", TurnLabel);
    b("RewardRoot", Reward.Root);
    b("RewardBg", Reward.Bg);
    b("RewardWindow", Reward.Window);
    b("RewardBox", Reward.Box);
    b("RewardName", Reward.Name);
    for (auto* side : {&P, &E}) {
        // The suffix picks the side: "Char" becomes "CharP" for the player and "CharE" for the
        // opponent.
        std::string const end = side == &P ? "P" : "E";
        auto const bind = [&](const char* name, auto& field) { b(name + end, field); };
        bind("Char", side->Char);
        bind("ClassInfo", side->ClassInfo);
        bind("MyRotationInfo", side->MyRotationInfo);
        bind("ClassName", side->ClassName);
        bind("CharaName", side->CharaName);
        side->Bind(b, end);
        bind("Card", side->Card);
        bind("CardLabel", side->CardLabel);
    }
}

void BattleStartControl::SetUp(ShownBattle& battle) {
    battle_ = &battle;
    MainPanel->alpha = 0;
    Reward.Root->SetActive(false);
    for (bool isPlayer : {true, false}) Of(isPlayer).Show(battle.SetUp(), isPlayer);
    for (auto* side : {&P, &E})
        for (engine::Component* part :
             std::initializer_list<engine::Component*>{side->UserPanel.Get(), side->Char.Get(), side->ClassName.Get(),
                                                       side->CharaName.Get(), side->Card.Get()})
            Rest(*part);
    Rest(*TurnLabel);
    // The positions are recorded by now. The object stays inactive until CreateStartVfx switches
    // it on.
    gameObject().SetActive(false);
    IsReady = true;
}
}  // namespace battle

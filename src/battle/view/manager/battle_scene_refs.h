// References to the scene objects of a battle: containers, places on the table, cameras, panels.
// table/s_battle_load.cpp sets them. CutInContainer, SubUI, the cemeteries and some others are always none. The table is
// 1,080 units high: x to the right, y up, the player's side at the bottom, z away from the camera.
#pragma once
#include "engine/core/game_object.h"

namespace engine {
class Camera;
class Label;
}  // namespace engine

namespace battle {
class Footlights;
class SideLogControl;

struct BattleSceneRefs {
    using Object = engine::Ref<engine::GameObject>;

    // ---- containers
    Object Battle3DContainer;  // cameras, stage and table
    Object BtlContainer;       // the table, with all places for cards
    Object BtlUIContainer;     // panels and buttons, above the table
    Object CutInContainer;     // shown in front of everything, by its own camera
    Object SubUI;              // the menu, and the shade behind it

    // ---- places on the table: piles, hands, rows
    Object CardHolder, ECardHolder, HandDeck, EHandDeck, FieldCard, EFieldCard;
    engine::Ref<battle::Footlights> Footlights;
    Object PCardPlace;  // cards of both sides that have no place yet
    Object ChoiceCardHolder, EvolveCardHolder;
    Object PlayerCemetery, EnemyCemetery, PlayerBanish, EnemyBanish;

    // ---- cameras
    engine::Ref<engine::Camera> BattleCamera;  // sees the table
    engine::Ref<engine::Camera> CutInCamera;

    // ---- the arrow to a target, and the message that says why a move is refused
    Object Arrow, AttackArrowHead;
    Object AlertDialogue;
    engine::Ref<engine::Label> AlertDialogueLabel;

    engine::Ref<SideLogControl> PSideLogControl, ESideLogControl;  // notices/side_log_control.h
    const engine::Ref<SideLogControl>& SideLog(bool isPlayer) const {
        return isPlayer ? PSideLogControl : ESideLogControl;
    }

    Object MenuButtonObject, BattleResult, BattleStart, BattleLog;
    Object MulliganInfo;  // set during the mulligan, while the cards lie there and not in the hands
};
}  // namespace battle

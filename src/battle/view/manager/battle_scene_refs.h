// Where things hang while a battle is on the screen: the containers of the table, its places, cameras, panels. The
// loading (table/s_battle_load.cpp) fills it; everybody reads it. What is not there reads as none.
// The table's space: 1,080 units high where cards lie, x to the right, y up, the player's side below; z leads away
// from the eye.
#pragma once
#include "engine/core/game_object.h"

namespace engine {
class Camera;
class Label;
}  // namespace engine

namespace battle {
class SideLogControl;

struct BattleSceneRefs {
    using Object = engine::Ref<engine::GameObject>;

    // ---- containers
    Object Battle3DContainer;     // cameras, stage and table
    Object BtlContainer;          // the table in it, with all places of cards
    Object BtlUIContainer;        // panels and buttons, above the table
    Object CutInContainer;        // what is shown in front of everything, with a camera of its own
    Object SubParticleContainer;  // copies of particles
    Object SubUI;                 // the menu and what dims the table behind it

    // ---- places on the table: piles, hands, rows
    Object CardHolder, ECardHolder, HandDeck, EHandDeck, FieldCard, EFieldCard;
    Object PCardPlace;  // of cards that lie nowhere yet, of both sides
    Object ChoiceCardHolder, EvolveCardHolder;
    Object PlayerCemetery, EnemyCemetery, PlayerBanish, EnemyBanish;

    // ---- cameras
    engine::Ref<engine::Camera> BattleCamera;  // sees the table
    engine::Ref<engine::Camera> CutInCamera, BackgroundCamera, SubParticleCamera;

    // ---- what points at a target, and what tells the player why not
    Object Arrow, AttackArrowHead, EvolutionArrowHead;
    Object AlertDialogue;
    engine::Ref<engine::Label> AlertDialogueLabel;

    engine::Ref<SideLogControl> PSideLogControl, ESideLogControl;  // notices/side_log_control.h
    const engine::Ref<SideLogControl>& SideLog(bool isPlayer) const {
        return isPlayer ? PSideLogControl : ESideLogControl;
    }

    Object MenuButtonObject, BattleResult, BattleStart, BattleLog;
    Object MulliganInfo;  // while first cards are exchanged: they lie there, not in the hands
};
}  // namespace battle

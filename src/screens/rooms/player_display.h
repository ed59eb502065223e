// A seat in a room: the player with their leader, emotes, and a lantern that burns when they are ready. A layout binds
// only the parts that it needs, including the player's decks.
#pragma once
#include "engine/render/figure.h"
#include "screens/people/user_plate.h"
#include "screens/rooms/deck_display.h"

namespace quivel::RoomMatch {
class Player;
class RoomBase;
class RoomConnectController;
class RoomInviteFriend;

// The animated figure of a leader. It is a silhouette while the player's deck is hidden.
class RoomLeader : public engine::Component {
public:
    void Show(int skinId, bool isInShade);
    void Play(std::string_view motion);
    void Fields(engine::Binder&) override;

private:
    void Light();
    int skin_ = 0;
    bool isInShade_ = false, isMirrored_ = false;
    engine::Ref<engine::GameObject> figure_;
    AssetGroup files_;
};

class RoomPlayerDisplayBase : public UserPlateBase {
public:
    using UserPlateBase::InitializeBase;
    void InitializeBase(RoomBase&, bool isEnemy);  // call this once
    void UpdateDisplayBase(const Player&);         // the player's files must be loaded
    std::vector<std::string> GetResourcePathList(const Player&) const;
    void SetInvited(const UserInfoBase&);  // restores an invitation that was sent before the program was closed
    void SetReadyLabel(std::string_view text) { _readyLabel->text = text; }
    void SetAliveCheckDisp(bool disp);  // shown while this player is disconnected
    void SetBusy(bool isBusy);          // during a series, the opponent can't be removed or receive requests
    void ShowSeries(const std::vector<int>& wonClasses, bool isWinner);
    std::vector<engine::Ref<RoomDeckDisplay>> Decks;
    void Fields(engine::Binder&) override;

private:
    void ShowInvited(const UserInfoBase&);  // invited, but not here yet
    void ShowReady(const Player&);
    void ChangeComment(int stamp);
    void OnPushEmoteButton();
    void OnPushEnemyKickButton();
    engine::Ref<RoomBase> parent;
    bool _isEnemy = false;
    int comment_ = -2;  // -2: none yet
    engine::Ref<engine::GameObject> _emptyRoot, _activeRoot, _sameGuildIcon, _aliveObject, place_, lit_, unlit_,
        bubble_;
    engine::Ref<engine::Label> _emoteMessage, _ownerOrGuestLabel, _winCount, _readyLabel;
    engine::Ref<engine::Button> _emoteButton, _enemyKickButton;
    engine::Ref<RoomLeader> leader_;
    engine::Ref<RoomInviteFriend> invite_;  // only on the opponent's seat
    engine::Ref<engine::GameObject> winner_;
    std::vector<engine::Ref<engine::Sprite>> winClasses_;  // the classes with which the player has won
};
UserInfoBase OpponentOf(const RoomConnectController&);  // the opponent as other players may see them
}  // namespace quivel::RoomMatch

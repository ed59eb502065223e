// One seat of a room: who sits there, his leader, his lantern, which burns when he is ready, and what he says. A view's
// layout places the parts that it wants, also his decks.
#pragma once
#include "engine/render/figure.h"
#include "screens/people/user_plate.h"
#include "screens/rooms/deck_display.h"

namespace quivel::RoomMatch {
class Player;
class RoomBase;
class RoomConnectController;
class RoomInviteFriend;

// A leader's figure, which moves. In the shade while his deck is a secret.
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
    void InitializeBase(RoomBase&, bool isEnemy);  // once
    void UpdateDisplayBase(const Player&);         // with his files loaded
    std::vector<std::string> GetResourcePathList(const Player&) const;
    void SetInvited(const UserInfoBase&);  // he was asked to come before the program was ended
    void SetReadyLabel(std::string_view text) { _readyLabel->text = text; }
    void SetAliveCheckDisp(bool disp);  // he is being looked for
    void SetBusy(bool isBusy);          // in the midst of a series: he is neither sent away nor asked for anything
    void ShowSeries(const std::vector<int>& wonClasses, bool isWinner);
    std::vector<engine::Ref<RoomDeckDisplay>> Decks;
    void Fields(engine::Binder&) override;

private:
    void ShowInvited(const UserInfoBase&);  // asked to come, and not here yet
    void ShowReady(const Player&);
    void ChangeComment(int stamp);
    void OnPushEmoteButton();
    void OnPushEnemyKickButton();
    engine::Ref<RoomBase> parent;
    bool _isEnemy = false;
    int comment_ = -2;  // none yet
    engine::Ref<engine::GameObject> _emptyRoot, _activeRoot, _sameGuildIcon, _aliveObject, place_, lit_, unlit_,
        bubble_;
    engine::Ref<engine::Label> _emoteMessage, _ownerOrGuestLabel, _winCount, _readyLabel;
    engine::Ref<engine::Button> _emoteButton, _enemyKickButton;
    engine::Ref<RoomLeader> leader_;
    engine::Ref<RoomInviteFriend> invite_;  // on the other side
    engine::Ref<engine::GameObject> winner_;
    std::vector<engine::Ref<engine::Sprite>> winClasses_;  // of his won games
};
UserInfoBase OpponentOf(const RoomConnectController&);  // as others may see him
}  // namespace quivel::RoomMatch

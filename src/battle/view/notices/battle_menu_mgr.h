// The battle menu: both players, and buttons for giving up, settings and quest missions. Pressing any button destroys
// the menu, and opening it makes a new one. operate/battle_button_control.h decides what the buttons do.
#pragma once
#include <functional>

#include "battle/view/opening/user_plate.h"
#include "engine/ui/controls.h"

namespace quivel {
class ClassInfoParts;
class MyRotationParts;
}  // namespace quivel

namespace battle {
class ShownBattle;

class BattleMenuMgr : public engine::Component {  // the layout "Prefab/Menu/BattleMenuBG"
public:
    static constexpr float OPEN_DURATION_TIME = 0.3f;
    using Action = std::function<void()>;
    void Fields(engine::Binder&) override;
    struct Actions {
        Action retire, setting, back, questMission;  // questMission is only set in quests
    };
    void DisplayBattleMenu(const ShownBattle&, Actions);
    void SetSettingButtonDisable();        // used by lessons
    void Close(bool isWithoutSE = false);  // as if the player had pressed the back button

private:
    struct Side : UserPlate {
        engine::Ref<engine::GameObject> CharPanel;
        engine::Ref<engine::Picture> CharTexture;
        engine::Ref<quivel::ClassInfoParts> ClassInfo;
        engine::Ref<quivel::MyRotationParts> MyRotationInfo;
    };
    void ShowLeader(Side&, const ShownBattle&, bool isPlayer);
    void ShowTitle(const BattleSetup&);
    void SetupRankWinnerReward(const ShownBattle&);  // replaces "VS"
    void Open();

    Side P, E;
    engine::Ref<engine::GameObject> UserPanel, _titleLine, _format, _vsRoot, _winnerRewardRoot;
    engine::Ref<engine::Label> _winnerRewardNameLabel, _formatLabel, _roomIDLabel, _retireButtonLabel,
        _settingButtonLabel, _backButtonLabel, _questMissionButtonLabel;
    engine::Ref<engine::Sprite> _formatIcon, _winnerRewardBox;
    engine::Ref<engine::Button> _backSpriteButton, _retireButton, _settingButton, _backButton, _questMissionButton;
    Action backAction_;
    bool isClosed_ = false;
};
}  // namespace battle

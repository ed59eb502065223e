// The menu of a battle: who plays, and the ways out of it. A press on any button destroys it; the next opening makes a
// new one. What its buttons lead to: operate/battle_button_control.h. Bodies: battle_menu_mgr.cpp.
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

class BattleMenuMgr : public engine::Component {  // "Prefab/Menu/BattleMenuBG"
public:
    static constexpr float OPEN_DURATION_TIME = 0.3f;
    using Action = std::function<void()>;
    void Fields(engine::Binder&) override;
    struct Actions {
        Action retire, setting, back, questMission;  // questMission: only quests offer it
    };
    void DisplayBattleMenu(const ShownBattle&, Actions);
    void SetSettingButtonDisable();        // in lessons
    void Close(bool isWithoutSE = false);  // as if it was left by its button

private:
    struct Side : UserPlate {
        engine::Ref<engine::GameObject> CharPanel;
        engine::Ref<engine::Picture> CharTexture;
        engine::Ref<quivel::ClassInfoParts> ClassInfo;
        engine::Ref<quivel::MyRotationParts> MyRotationInfo;
    };
    void ShowLeader(Side&, const ShownBattle&, bool isPlayer);
    void ShowTitle(const BattleSetup&);
    void SetupRankWinnerReward(const ShownBattle&);  // in place of "VS"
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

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
    void DisplayBattleMenu(const ShownBattle&, Action retireAction, Action settingAction, Action backAction);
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
    void ShowFormat(const BattleSetup&);
    void SetupRankWinnerReward(const ShownBattle&);  // in place of "VS"
    void Open();

    Side P, E;
    engine::Ref<engine::GameObject> UserPanel, _titleLineWithFormat, _vsRoot, _winnerRewardRoot;
    engine::Ref<engine::Label> _winnerRewardNameLabel, _formatLabel, _retireButtonLabel, _settingButtonLabel,
        _backButtonLabel;
    engine::Ref<engine::Sprite> _formatIcon, _winnerRewardBox;
    engine::Ref<engine::Button> _backSpriteButton, _retireButton, _settingButton, _backButton;
    Action backAction_;
    bool isClosed_ = false;
};
}  // namespace battle

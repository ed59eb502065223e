// The screen that opens a battle: both leaders and players, then two cards that show who begins. It is filled while the
// battle loads, and shown once. Movements are implemented in battle_start_sequence.cpp, the winner's box in
// winner_reward_vfx.cpp.
#pragma once
#include <array>
#include <map>
#include <string>

#include "battle/model/vfx.h"
#include "battle/view/opening/user_plate.h"
#include "engine/ui/widget.h"

namespace quivel {
class ClassInfoParts;
class MyRotationParts;
struct RankWinnerReward;
}  // namespace quivel

namespace battle {
class ShownBattle;

class BattleStartControl : public engine::Component {  // the layout "Prefab/UI/BattleStart"
public:
    using Object = engine::Ref<engine::GameObject>;
    static constexpr std::string_view CardFrontSpriteName = "battle_card_marigan_00",
                                      CardBackSpriteName = "battle_card_marigan_03";
    void Fields(engine::Binder&) override;
    void SetUp(ShownBattle&);
    bool IsReady = false;  // true: the battle can begin

    // waitTime: seconds for which the two leaders are shown.
    Vfx CreateStartVfx(float waitTime);
    Vfx CreateRewardVfx(const quivel::RankWinnerReward&);  // shows the winner's reward meanwhile

private:
    struct Side : UserPlate {  // one player's part of the screen
        engine::Ref<engine::Picture> Char;
        engine::Ref<quivel::ClassInfoParts> ClassInfo;
        engine::Ref<quivel::MyRotationParts> MyRotationInfo;
        engine::Ref<engine::Label> ClassName, CharaName, CardLabel;
        engine::Ref<engine::Sprite> Card;
    };
    Side& Of(bool isPlayer) { return isPlayer ? P : E; }
    void Rest(engine::Component& part) { DefaultPosDict[&part] = part.gameObject().LocalPosition(); }

    // ---- steps
    void Reset();
    void Enter();
    void Leave();
    void Rise();
    void BringToFront(bool isPlayer);  // one of the two cards
    void Shuffle(float middleAngle, float firstLength, float secondLength, float time);
    Vfx ShuffleThreeTimes();
    void SetCards(std::string_view spriteName, bool isPlayerFirst);
    void Reveal();
    void FadeOut();

    Side P, E;
    engine::Ref<engine::Panel> MainPanel;
    engine::Ref<engine::Widget> BgBlack, VsArcane, VsLine, VsTitle;
    engine::Ref<engine::Label> TurnLabel;
    struct {
        Object Root;
        engine::Ref<engine::Widget> Bg, Window;
        engine::Ref<engine::Sprite> Box;
        engine::Ref<engine::Label> Name;
    } Reward;
    std::map<const engine::Component*, engine::Vec3> DefaultPosDict;  // resting position of each part
    ShownBattle* battle_ = nullptr;
};
}  // namespace battle

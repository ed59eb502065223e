// The final result of a boss rush, above the result of its last battle: defeated bosses, remaining life and chosen
// abilities. A tap continues.
#pragma once
#include "battle/view/result/battle_result_ui_controller.h"

namespace quivel {
struct BossRushBattleData;
struct QuestFinishDetail;
}  // namespace quivel

namespace battle {
class BossRushTotalResult : public engine::Component {  // the layout "Prefab/UI/BattleResult/BossRushTotalResultUI"
public:
    static bool IsBossRushTotalResult(const ShownBattle&, bool isWin);  // true if this battle has ended the boss rush
    static engine::Routine Show(engine::Ref<BattleResultUIController>, quivel::QuestFinishDetail);
    void Fields(engine::Binder&) override;

private:
    void SetTexts(const quivel::BossRushBattleData&, const quivel::QuestFinishDetail&, bool isWin);
    void SetScenery(const BattleResultUIController&);
    void InitializeCard(const quivel::BossRushBattleData&);
    void AddAbilityCardObj(const quivel::BossRushBattleData&, std::size_t index);
    quivel::AssetGroup files_;

    template <class T>
    using Ref = engine::Ref<T>;
    Ref<engine::Panel> _bossRushCardRoot;
    Ref<engine::Sprite> _bossrushFinishTitle;
    Ref<engine::Sprite> background_;
    std::array<Ref<engine::Sprite>, 2> clouds_;
    std::array<Ref<engine::Sprite>, 3> ground_;
    Ref<engine::Widget> _bossRushWinCountObj;
    Ref<engine::Label> titleLabel_, winCaption_, _bossRushWinCountLabel, lifeCaption_, _bossRushCurrentLifeLabel,
        _bossRushMaxLifeLabel, tapLabel_;
    Ref<engine::Grid> _bossRushCardGrid;
    Ref<engine::GameObject> _bossRushEmptyFrameOriginal, _bossRushCardOriginal;
    Ref<engine::Button> _bossRushTouchCollider;
};
}  // namespace battle

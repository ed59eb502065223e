// The cards of a side in play, as a centred row of at most five. Bodies: in_play_view.cpp.
#pragma once
#include <vector>

#include "battle/model/vfx.h"
#include "engine/core/game_object.h"

namespace battle {
class BattleCardView;

class InPlayCardControl {  // the places, along the row's own x
public:
    static constexpr int cMax = 5;
    static constexpr float cBaseX = 215;
    InPlayCardControl(engine::GameObject& row, bool isPlayer) : RowTransform(row), isPlayer_(isPlayer) {}
    static engine::Vec3 CalcPosition(int cardCount, int index, bool isPlayer);
    void RearrangePlayerInplay(float time, const std::vector<BattleCardView*>&);
    engine::Ref<engine::GameObject> RowTransform;

private:
    bool isPlayer_;
};

class InPlayViewBase {
public:
    InPlayViewBase(engine::GameObject& row, bool isPlayer) : inPlayCardControl(row, isPlayer), isPlayer_(isPlayer) {}
    virtual ~InPlayViewBase() = default;
    virtual void AddCardToView(BattleCardView&, float rearrangeTime = 0.2f);  // at the row's end
    virtual void RemoveCardFromView(BattleCardView&, float rearrangeTime = 0.2f);
    virtual void RearrangeInplay(float rearrangeTime);
    void Replacement(BattleCardView& original, BattleCardView& now);
    int GetViewIndex(const BattleCardView&) const;                 // -1: not there
    engine::Vec3 GetPositionInView(const BattleCardView&) const;  // in the world; of a card that comes: the next place
    const std::vector<BattleCardView*>& Cards() const { return battleCardViewList; }

protected:
    InPlayCardControl inPlayCardControl;
    std::vector<BattleCardView*> battleCardViewList;
    bool isPlayer_;
};
}  // namespace battle

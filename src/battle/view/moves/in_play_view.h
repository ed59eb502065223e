// The cards of a side in play, as a centred row of at most five. Bodies: in_play_view.cpp.
#pragma once
#include <array>
#include <vector>

#include "battle/model/vfx.h"
#include "engine/core/game_object.h"

namespace battle {
class BattleCardView;

class InPlayCardControl {  // the places, along the row's own x; cards keep their height and depth
public:
    static constexpr int cMax = 5;
    static constexpr float cBaseX = 215;
    static constexpr engine::Vec3 PLAYER_FIELDCARD_SPACE{0, -110, 0}, ENEMY_FIELDCARD_SPACE{0, 158, 0};
    InPlayCardControl(engine::GameObject& row, bool isPlayer) : RowTransform(row), isPlayer_(isPlayer) {}
    static engine::Vec3 CalcPosition(int cardCount, int index, bool isPlayer);
    static engine::Vec3 GetOverflowPosition(int index, bool isPlayer);                 // beside a full row
    static constexpr int OrderOf(int index) { return 20 + index; }                     // who lies on top
    engine::Vec3 GetPosition(int index) const { return cPos.at(std::size_t(index)); }  // as it was laid out last
    void RearrangePlayerInplay(float time, const std::vector<BattleCardView*>&);
    engine::Ref<engine::GameObject> RowTransform;

private:
    void SetInPlayPosition(int count);
    std::array<engine::Vec3, cMax> cPos{};
    bool isPlayer_;
};

class InPlayViewBase {
public:
    using Views = std::vector<BattleCardView*>;
    InPlayViewBase(engine::GameObject& row, bool isPlayer) : inPlayCardControl(row, isPlayer), isPlayer_(isPlayer) {}
    virtual ~InPlayViewBase() = default;
    virtual void AddCardToView(BattleCardView&, float rearrangeTime = 0.2f);  // at the row's end
    void AddCardsToView(const Views&, float rearrangeTime);
    virtual void RemoveCardFromView(BattleCardView&, float rearrangeTime = 0.2f);
    void RemoveCardsFromView(const Views&, float rearrangeTime);  // the others close up once
    void ForgetCard(BattleCardView&);                             // the others stay where they are
    virtual void RearrangeInplay(float rearrangeTime);
    Vfx OneTimeRearrangeInplay(float rearrangeTime);
    void Replacement(BattleCardView& original, BattleCardView& now);  // in the same place
    void AttachCardView(BattleCardView&);                             // below the row, where it is
    int GetViewIndex(const BattleCardView&) const;                    // -1: not there
    engine::Vec3 GetPositionInView(const BattleCardView&,
                                   bool isGlobal = true) const;  // of one that comes: the next place
    engine::Vec3 GetPositionInOverflowList(int index, bool isPlayer) const {
        return InPlayCardControl::GetOverflowPosition(index, isPlayer);
    }
    void Settle();  // while nothing is shown: those that an effect has left hidden lie in their places
    const Views& Cards() const { return battleCardViewList; }

protected:
    bool Add(BattleCardView&);
    bool Remove(BattleCardView&);
    InPlayCardControl inPlayCardControl;
    Views battleCardViewList;
    bool isPlayer_;
};
}  // namespace battle

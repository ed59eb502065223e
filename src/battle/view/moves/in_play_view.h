// The cards of a side in play: a centred row of at most five.
#pragma once
#include <array>
#include <vector>

#include "battle/model/vfx.h"
#include "engine/core/game_object.h"

namespace battle {
class BattleCardView;

class InPlayCardControl {  // x positions in the row; the cards' height and depth don't change
public:
    static constexpr int cMax = 5;
    static constexpr float cBaseX = 215;
    static constexpr engine::Vec3 PLAYER_FIELDCARD_SPACE{0, -110, 0}, ENEMY_FIELDCARD_SPACE{0, 158, 0};
    static constexpr engine::Vec3 PLACE_PLAYER{0, -21, 0}, PLACE_ENEMY{0, 108, 0};  // offsets of the rows on this table
    InPlayCardControl(engine::GameObject& row, bool isPlayer)
        : RowTransform(row), isPlayer_(isPlayer), usualSize_(row.LocalScale()) {}
    // Fewer cards have more space between them.
    static engine::Vec3 CalcPosition(int cardCount, int index, bool isPlayer);
    static float DistanceOfNeighbours(int cardCount);
    static engine::Vec3 GetOverflowPosition(int index, bool isPlayer);  // beside a full row
    // The sorting order of overlapping cards. The player's heads are in front of the opponent's stands.
    static constexpr int OrderOf(int index, bool isPlayer) { return (isPlayer ? 20 + cMax : 20) + index; }
    engine::Vec3 GetPosition(int index) const { return cPos.at(std::size_t(index)); }  // from the last layout
    void RearrangePlayerInplay(float time, const std::vector<BattleCardView*>&);
    void StepBack(bool isBack, float time);
    float Size() const { return RowTransform ? RowTransform->LocalScale().y / usualSize_.y : 1; }  // 1: as usual
    engine::Ref<engine::GameObject> RowTransform;

private:
    void SetInPlayPosition(int count);
    engine::Vec3 PlaceOfRow() const;
    std::array<engine::Vec3, cMax> cPos{};
    bool isPlayer_, isBack_ = false;
    engine::Vec3 usualSize_;
};

class InPlayViewBase {
public:
    using Views = std::vector<BattleCardView*>;
    InPlayViewBase(engine::GameObject& row, bool isPlayer) : inPlayCardControl(row, isPlayer), isPlayer_(isPlayer) {}
    virtual ~InPlayViewBase() = default;
    virtual void AddCardToView(BattleCardView&, float rearrangeTime = 0.2f);  // at the end of the row
    void AddCardsToView(const Views&, float rearrangeTime);
    virtual void RemoveCardFromView(BattleCardView&, float rearrangeTime = 0.2f);
    void RemoveCardsFromView(const Views&, float rearrangeTime);  // closes all gaps in one movement
    void ForgetCard(BattleCardView&);                             // the other cards don't move
    virtual void RearrangeInplay(float rearrangeTime);
    Vfx OneTimeRearrangeInplay(float rearrangeTime);
    void Replacement(BattleCardView& original, BattleCardView& now);  // keeps the position
    void AttachCardView(BattleCardView&);                             // makes it a child of the row, without moving it
    int GetViewIndex(const BattleCardView&) const;                    // -1: not in this row
    // for a card that isn't in the row yet: the next free place
    engine::Vec3 GetPositionInView(const BattleCardView&, bool isGlobal = true) const;
    engine::Vec3 GetPositionInOverflowList(int index, bool isGlobal = true) const;
    void Hop();                                    // the followers hop one after the other, because it is their turn
    void Confront(const InPlayViewBase& enemies);  // tells the followers' figures how to stand, in each frame
    // A raised hand needs the front of the stage. Behind it, the row is smaller, and its numbers can be read.
    void StepBack(bool isBack) { inPlayCardControl.StepBack(isBack, 0.2f); }
    float Size() const { return inPlayCardControl.Size(); }
    void Settle();  // shows cards that an effect has left hidden; only while no effect plays
    const Views& Cards() const { return battleCardViewList; }

protected:
    bool Add(BattleCardView&);
    bool Remove(BattleCardView&);
    InPlayCardControl inPlayCardControl;
    Views battleCardViewList;
    bool isPlayer_;
};
}  // namespace battle

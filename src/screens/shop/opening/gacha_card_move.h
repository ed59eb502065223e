// Shows the cards of a pack in an endless loop. Each slides in, stays for a while and flies out.
#pragma once
#include <vector>

#include "engine/core/component.h"

namespace quivel {
class GachaCardMoveBase : public engine::Component {
public:
    static constexpr float CARD_SCALE = 100;
    static constexpr int TWEEN_CARD_SCALE_MIN = 60, TWEEN_CARD_SCALE_MAX = 90;
    static constexpr engine::Vec3 CARD_POSITION{-900, -10, -200};
    using Cards = std::vector<engine::Ref<engine::GameObject>>;
    using IndexList = std::vector<std::vector<int>>;  // the cards of each pack, numbered from 1; 0 ends the list

    void setCards(Cards cards, IndexList cardIndexList);  // also starts the loop
    void setCardIndex(int row);  // changes to another pack after a second, and continues at the same position
    void moveStart() { Invoke("CardMoveStart", 1); }
    void CardMoveStart();  // starts at the first card
    void stopMove();
    void offCards();
    engine::GameObject* Shown() const;  // null if the pack has no such card
    std::span<const Call> Calls() const override;

private:
    engine::Routine AssetBundleLoadAllStart();
    engine::Routine Restart();
    void FlyOff(engine::GameObject& card) const;
    int CardAt(int column) const;
    Cards cards_;
    IndexList cardIndexList_;
    int nowSelGachaIndex_ = 0, nowCardIndex_ = 0;
    engine::RunningRoutine running_;
};
}  // namespace quivel

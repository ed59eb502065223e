// The middle of home, which is kept between visits: the deck of the last battle as a ring of cards, with the front one
// shown large. "UI/layoutParts/MyPageHomeStatic"
#pragma once
#include <functional>

#include "engine/core/component.h"

namespace quivel {
class MyPageCardDetail;
class MyPageCenterCard;
class MyPageCharaMenu;
class MyPageMenu;

class MyPageHomeStatic : public engine::Component {
public:
    void Initialize(MyPageMenu&);
    void Show();  // called with the home tab; the cards move into view
    void Hide();
    void SetActive(bool);  // false while a custom background replaces the cards
    void StartCardUpAnimation();
    void CenterCardCreateStart(std::function<void()> onFinish);  // requests the decks; onFinish is always called
    bool CardLoadFinish() const;
    void LetHomeOpen();       // doesn't wait for the cards
    bool HideCardDetail();    // returns false if no card details are open
    void ReloadCardCircle();  // call this after the player's cards have changed
    void SetTutorialMode();
    void FinishFirstTips();

    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::GameObject> _contentsRoot;
    engine::Ref<MyPageCenterCard> _centerCardMove;
    engine::Ref<MyPageCharaMenu> _charaMenu;
    engine::Ref<MyPageCardDetail> _cardDetail;
};
}  // namespace quivel

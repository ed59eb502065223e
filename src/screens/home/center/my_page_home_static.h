// What stands in the middle of home and stays there between its visits: the deck of the last battle as a ring of cards,
// the one in front large. "UI/layoutParts/MyPageHomeStatic"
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
    void Show();  // with the home tab; the cards move into view
    void Hide();
    void SetActive(bool);  // false: a background of the player's own takes their place
    void StartCardUpAnimation();
    void CenterCardCreateStart(std::function<void()> onFinish);  // asks for the decks; onFinish comes in any case
    bool CardLoadFinish() const;
    void LetHomeOpen();       // without them
    bool HideCardDetail();    // false: none is open
    void ReloadCardCircle();  // the player's cards have changed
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

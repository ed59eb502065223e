// The deck of the last battle as a ring of cards. The card at the front is shown large.
#pragma once
#include <functional>
#include <memory>
#include <optional>

#include "game/decks/deck_groups.h"
#include "screens/cards/two_sided_card.h"

namespace quivel {
class MyPageCardDetail;
class MyPageCharaMenu;

// Chooses the deck that home shows: the deck of the last battle. If it no longer exists, the first custom deck of its
// format, and without one, the first default deck. Returns null if there are no decks at all.
DeckPtr ChooseHomeDeck(const DeckGroupListData&);

class MyPageCenterCard : public engine::Component {
public:
    static constexpr engine::Vec3 CARD_SCALE_NORMAL{80, 80, 64}, CARD_SCALE_BIG{100, 100, 64};
    static constexpr float CARD_ROTATION_ANIM_ANGLE_Y = 90, CARD_ROTATION_ANIM_TIME = 1.5f;

    void LoadDeckInfo(std::function<void()> onFinish);  // onFinish is always called; after a failure, the ring is empty
    void ReloadCardCircle();
    bool CardLoadFinish() const { return _cardViewState > CARD_VIEW_STATE_LOAD_WAIT; }
    bool IsFinished() const { return _cardViewState == CARD_VIEW_STATE_FINISH; }
    int GetDetailCardCount() const { return large_ ? 1 : 0; }
    void MoveInCameraCard();
    void LetScreensChange();  // allows a change of screens, even if the ring isn't ready yet

    // ---- called by the carousel
    void UpdateSelectCard(int index);
    void SetCardTransform();  // call this after the ring has turned, because cards at the front are larger and higher
    bool isEvo(int index) const;
    void ChangeEvoDisplay(int index);
    void PlayCardRotationAnime(bool isRightRotate);
    bool IsAfterEvolution() const { return _isAfterEvo; }
    bool IsTilted() const;  // the card is still springing back

    void Awake() override;
    void Update() override;
    void OnDisable() override { LetScreensChange(); }  // don't wait for the ring behind another tab
    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    enum { CARD_VIEW_STATE_FIRST, CARD_VIEW_STATE_LOAD_WAIT, CARD_VIEW_STATE_CREATE_WAIT, CARD_VIEW_STATE_FINISH };
    void BuildRing();
    void InstantiateCards(std::vector<CardObjData>);
    void settingCard(int nowIndex);
    void CardAllDelete();
    engine::Ref<engine::GameObject> CameraCard, CardOyaObj, CardDetailTweenObj, largeRoot;
    engine::Ref<MyPageCardDetail> m_CardDetail;
    std::unique_ptr<CardCreator> creator_;
    std::vector<TwoSidedCard> _cardList;  // the cards face the middle of the ring, so the far ones show their sleeves
    engine::Ref<CardListTemplate> large_;
    AssetGroup sleeve_;
    std::optional<DeckGroupListData> _deckGroupListData;  // empty while the request is under way
    std::optional<int> lock_;                             // blocks the change of screens while the ring is built
    std::optional<engine::Vec3> _cameraCardPos;
    int _cardViewState = CARD_VIEW_STATE_FIRST, _oldIndex = -1, _previousCenterCardId = -1, asked_ = 0;
    bool _isAfterEvo = false;
};
}  // namespace quivel

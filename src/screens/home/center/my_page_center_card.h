// The deck of the last battle as a ring of cards, and in front of it the card that faces the player, large.
#pragma once
#include <functional>
#include <memory>
#include <optional>

#include "game/decks/deck_groups.h"
#include "screens/cards/two_sided_card.h"

namespace quivel {
class MyPageCardDetail;
class MyPageCharaMenu;

// Which deck home shows, by what the start of the last battle has stored: that one; else the first of its format, if it
// can be shown; else the first ready-made one. None: the player has no deck at all.
DeckPtr ChooseHomeDeck(const DeckGroupListData&);

class MyPageCenterCard : public engine::Component {
public:
    static constexpr engine::Vec3 CARD_SCALE_NORMAL{80, 80, 64}, CARD_SCALE_BIG{100, 100, 64};
    static constexpr float CARD_ROTATION_ANIM_ANGLE_Y = 90, CARD_ROTATION_ANIM_TIME = 1.5f;

    void LoadDeckInfo(std::function<void()> onFinish);  // in any case: without an answer there is an empty ring
    void ReloadCardCircle();
    bool CardLoadFinish() const { return _cardViewState > CARD_VIEW_STATE_LOAD_WAIT; }
    bool IsFinished() const { return _cardViewState == CARD_VIEW_STATE_FINISH; }
    int GetDetailCardCount() const { return large_ ? 1 : 0; }
    void MoveInCameraCard();
    void LetScreensChange();  // although the ring isn't there yet

    // ---- for the carousel
    void UpdateSelectCard(int index);
    void SetCardTransform();  // the ring has turned: cards in front are larger and higher
    bool isEvo(int index) const;
    void ChangeEvoDisplay(int index);
    void PlayCardRotationAnime(bool isRightRotate);
    bool IsAfterEvolution() const { return _isAfterEvo; }
    bool IsTilted() const;  // it springs back from the finger

    void Awake() override;
    void Update() override;
    void OnDisable() override { LetScreensChange(); }  // behind another tab it waits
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
    std::vector<TwoSidedCard> _cardList;  // they look at the ring's middle; from behind one sees the deck's sleeve
    engine::Ref<CardListTemplate> large_;
    AssetGroup sleeve_;
    std::optional<DeckGroupListData> _deckGroupListData;  // none while it is on its way
    std::optional<int> lock_;                             // holds the change of screens while the ring is made
    std::optional<engine::Vec3> _cameraCardPos;
    int _cardViewState = CARD_VIEW_STATE_FIRST, _oldIndex = -1, _previousCenterCardId = -1, asked_ = 0;
    bool _isAfterEvo = false;
};
}  // namespace quivel

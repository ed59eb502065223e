// Up to eight cards from opened packs. They fly out of the box, the player turns them, they line up in rows, and then
// they leave. The best one is the star of its page.
#pragma once
#include <deque>
#include <functional>

#include "game/sound/se_type.h"
#include "net/requests/shop/pack_tasks.h"
#include "screens/cards/two_sided_card.h"
#include "screens/shop/opening/card_places.h"

namespace engine {
class Camera;
}

namespace quivel {
class ShowEffects;

// Animation and sound when a card is turned. Rarer cards have more of both.
struct RarityShow {
    SeType sound;
    std::string_view openEffect, stayEffect;
    float nearness;      // 0 moves the card to the middle, 1 keeps its position
    float towardsEye;    // distance towards the camera
    float scale;         // size at the front, relative to its normal size
    float time, shake;   // time: for each direction
    engine::Color halo;  // stays around the card
    static const RarityShow& Of(int rarity);
};

class PackPage : public engine::Component {
public:
    static constexpr int PAGE_CARD_COUNT = 8;
    static constexpr float DelayOpenCard = 0.05f;               // seconds between two cards
    static constexpr float CardScale = 5.8f, RowScale = 5.25f;  // relative to a card face in lists: in the fan, in rows
    struct Card {
        CardPack drawn;
        int rarity;  // selects the animation
        TwoSidedCard sides;
        engine::Ref<engine::GameObject> special, halo;
        bool isOpen = false;
    };

    // faces: one for each card. marksSpecial: special cards have a mark until they are turned.
    void Fill(const std::vector<CardPack>& cards, std::vector<CardObjData> faces, const ShowEffects& effects,
              bool marksSpecial);
    void FlyOut(bool isFirst, bool isFaceUp);
    void SetTouchable(bool isTouchable) { isTouchable_ = isTouchable; }
    void Touch(const engine::Camera& camera, engine::Vec2 from, engine::Vec2 to);  // turns all cards on the way
    void OpenCard(Card&);
    void OpenCardSetting(Card&);
    bool AreAllOpen() const;
    void AlignCard(float time, float delay);  // moves the cards into rows
    // ---- the star: the first of the rarest cards
    Card& Star();
    void PresentStar();  // it comes to the front and hides the others behind it, until GatherBelowStar
    void TearOpen();     // the star's giant bursts out of it, and reaches over it, but leaves its values free
    // The star gets large above the others, with a light or its giant. size: of everything. Returns its position.
    engine::Vec3 GatherBelowStar(StarStage, float size);
    void Resize(float size);  // after GatherBelowStar, when the window has changed

    void ShowNewLabels();
    void HideCard();
    std::vector<Card>& Cards() { return cards_; }

    std::function<void(const Card&, engine::Vec3 front)> onOpenCard;  // front: position at which the card is shown
    std::function<void(const Card&)> onClickCard;

    void Update() override;
    void LateUpdate() override;
    void OnDestroy() override;

private:
    const engine::Vec3& PlaceOf(const Card& card) const { return places_[std::size_t(&card - cards_.data())].position; }
    engine::Vec3 MoveForward(Card&, const RarityShow&);  // returns the target position
    void ShowHalo(Card&);
    void MoveTo(const std::vector<CardPlace>&, float time, float delay);
    void RaiseValues();
    void LightStar();
    void RockInWaves(Card&, float delay);
    std::vector<Card> cards_;
    std::vector<CardPlace> places_;
    std::deque<std::size_t> m_openCardQueue;
    const ShowEffects* effects_ = nullptr;
    int cardBefore_ = -1;  // index of the last turned card
    float untilNext_ = 0;
    float size_ = 0;  // for which the cards were gathered
    bool isTouchable_ = false, marksSpecial_ = false;
    engine::Ref<engine::GameObject> starLight_, core_, values_;
};
}  // namespace quivel

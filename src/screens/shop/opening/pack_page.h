// Up to eight cards of opened packs: they come out of the box, are turned by the finger, lie in rows and leave.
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

// What there is to see and to hear of a card when it is turned: the rarer, the more.
struct RarityShow {
    SeType sound;
    std::string_view openEffect, stayEffect;
    float nearness;      // part of its way to the middle that is left
    float towardsEye;    // so far it comes
    float scale;         // there, of its usual size
    float time, shake;   // on the way there, and as long back again
    engine::Color halo;  // that stays around it
    static const RarityShow& Of(int rarity);
};

class PackPage : public engine::Component {
public:
    static constexpr int PAGE_CARD_COUNT = 8;
    static constexpr float DelayOpenCard = 0.05f;  // seconds between two cards
    static constexpr float CardScale = 5.8f;       // of a face in lists
    struct Card {
        CardPack drawn;
        int rarity;  // of what is shown with it
        TwoSidedCard sides;
        engine::Ref<engine::GameObject> special, halo;
        bool isOpen = false;
    };

    // faces: one for each card. marksSpecial: the mark of special cards goes when they are turned.
    void Fill(const std::vector<CardPack>& cards, std::vector<CardObjData> faces, const ShowEffects& effects,
              bool marksSpecial);
    void FlyOut(bool isFirst, bool isFaceUp);
    void SetTouchable(bool isTouchable) { isTouchable_ = isTouchable; }
    void Touch(const engine::Camera& camera, engine::Vec2 from, engine::Vec2 to);  // turns the cards on that way
    void OpenCard(Card&);
    void OpenCardSetting(Card&);
    bool AreAllOpen() const;
    void AlignCard(float time, float delay);  // into rows
    void ShowNewLabels();
    void HideCard();
    std::vector<Card>& Cards() { return cards_; }

    std::function<void(const Card&, engine::Vec3 front)> onOpenCard;  // front: where it shows itself
    std::function<void(const Card&)> onClickCard;

    void Update() override;
    void OnDestroy() override;

private:
    engine::Vec3 MoveForward(Card&, const RarityShow&);  // where to
    void ShowHalo(Card&);
    std::vector<Card> cards_;
    std::vector<CardPlace> places_;
    std::deque<std::size_t> m_openCardQueue;
    const ShowEffects* effects_ = nullptr;
    int cardBefore_ = -1;  // that was turned last
    float untilNext_ = 0;
    bool isTouchable_ = false, marksSpecial_ = false;
};
}  // namespace quivel

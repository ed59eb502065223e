// The deck's best cards, which its leader presents above the row of all cards.
#pragma once
#include <vector>

#include "engine/ui/controls.h"
#include "framework/assets/resources_manager.h"
#include "masterdata/cards/card_parameter.h"
#include "screens/cards/card_figure.h"

namespace quivel {
// Legends first, then the most expensive cards. Versions of a card count as one.
std::vector<const CardParameter*> BestCards(std::vector<const CardParameter*> deck, std::size_t most);

class DeckStar : public engine::Component {
public:
    void Show(const CardParameter*);  // null hides it
    int CardId() const { return card_ ? card_->CardId : 0; }
    void Fields(engine::Binder&) override;

private:
    void Draw();
    engine::Ref<CardFigure> figure;
    engine::Ref<engine::Picture> art;
    engine::Ref<engine::Sprite> frame;
    engine::Ref<engine::Label> cost, attack, life;
    const CardParameter* card_ = nullptr;
    AssetGroup files_;
};
}  // namespace quivel

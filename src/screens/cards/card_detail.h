// One card large, with all that it does, above whatever was open. The others of its list are one tap away.
#pragma once
#include <functional>
#include <vector>

#include "engine/ui/controls.h"
#include "game/cardlists/card_list_template.h"

namespace quivel {
class CardDetailUI : public engine::Component {
public:
    // The pictures of the cards have to be loaded. None while a blocking error is up.
    static CardDetailUI* Open(std::vector<int> cardIds, int cardId, std::function<void()> onClose = {});
    void Close();
    int CardId() const { return cardIds_[place_]; }

    void Fields(engine::Binder&) override;

private:
    void Turn(int by);
    void Show();
    engine::Ref<engine::GameObject> cardRoot;
    engine::Ref<engine::Label> nameLabel, classLabel, valuesLabel, skillLabel, evoSkillLabel, descriptionLabel;
    engine::Ref<engine::Button> closeButton, nextButton, prevButton;
    engine::Ref<engine::GameObject> backView;
    engine::Ref<CardListTemplate> card_;
    std::vector<int> cardIds_;
    std::size_t place_ = 0;
    std::function<void()> onClose_;
};
}  // namespace quivel

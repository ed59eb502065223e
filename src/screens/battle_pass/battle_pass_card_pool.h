// Reward cards are shown as real card faces. Each face is made once and lent to the row that shows it.
#pragma once
#include <memory>
#include <vector>

#include "screens/cards/card_creator.h"

namespace quivel {
class BattlePassCardPool : public engine::Component {
public:
    void Initialize(std::vector<int> cardIds);  // one face for each; replaces the old ones
    bool IsReady() const { return isReady_; }
    void SetUIEvent(const std::function<void(engine::EventListener&)>& listen);     // calls `listen` for each face
    void SetViewCard(int cardId, engine::GameObject& place, bool isActive = true);  // lends a face, if it is free
    void Escape(engine::GameObject& place);  // takes back the face that was lent to this place
    void AllCardEscapeAndHide();

    void Update() override;
    void OnDestroy() override { Dispose(); }

private:
    void Dispose();
    bool IsAtHome(const CardObjData&) const;
    std::unique_ptr<CardCreator> creator_;
    std::vector<CardObjData> _cardList;
    bool isReady_ = false;
};
}  // namespace quivel

// Cards among the rewards are shown by real faces. Each is made once, and lent to whoever shows that card just now.
#pragma once
#include <memory>
#include <vector>

#include "screens/cards/card_creator.h"

namespace quivel {
class BattlePassCardPool : public engine::Component {
public:
    void Initialize(std::vector<int> cardIds);  // one for each; in place of those it had
    bool IsReady() const { return isReady_; }
    void SetUIEvent(const std::function<void(engine::EventListener&)>& listen);     // on each of them
    void SetViewCard(int cardId, engine::GameObject& place, bool isActive = true);  // one that is at home
    void Escape(engine::GameObject& place);                                         // whatever was lent there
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

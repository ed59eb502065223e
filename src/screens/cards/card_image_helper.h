// Creates cards from a list of ids, and the screen places them. The cards and their pictures are released with this
// object.
#pragma once
#include "framework/assets/resources_manager.h"
#include "game/cardlists/card_list_template.h"

namespace quivel {
class CardImageHelpder : public engine::Component {
public:
    void Load(std::vector<int> cardIdList, float cardScale, int depth,
              std::function<void(CardListTemplate&)> templateCustomize, std::function<void()> onFinish);
    CardListTemplate& GetCardObjData(int index) const { return *cards_.at(std::size_t(index)); }  // in the order of ids
    static void Show(CardListTemplate&, const CardParameter&);  // the card's pictures must be loaded
    // Some cards have a special picture in the boss rush.
    static bool IsSpecialCardId(int id);
    static std::string GetBossRushTexturePath(int id, bool isFetch);

private:
    std::vector<engine::Ref<CardListTemplate>> cards_;
    AssetGroup files_;
};
}  // namespace quivel

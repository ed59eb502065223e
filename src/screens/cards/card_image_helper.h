// Turns a list of card ids into cards that a screen then places. They and their pictures last as long as this.
#pragma once
#include "framework/assets/resources_manager.h"
#include "game/cardlists/card_list_template.h"

namespace quivel {
class CardImageHelpder : public engine::Component {
public:
    void Load(std::vector<int> cardIdList, float cardScale, int depth,
              std::function<void(CardListTemplate&)> templateCustomize, std::function<void()> onFinish);
    CardListTemplate& GetCardObjData(int index) const { return *cards_.at(std::size_t(index)); }  // in their order
    static void Show(CardListTemplate&, const CardParameter&);  // whose pictures are loaded
    // Some cards of the boss rush have a picture of their own there.
    static bool IsSpecialCardId(int id);
    static std::string GetBossRushTexturePath(int id, bool isFetch);

private:
    std::vector<engine::Ref<CardListTemplate>> cards_;
    AssetGroup files_;
};
}  // namespace quivel

// The cards that a deck lacks, what they cost, and a button that makes them all. A card that is touched is shown large: there
// its copies can be made one by one.
#pragma once
#include <map>

#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "game/cardlists/card_list_template.h"

namespace quivel {
class DialogBase;

class ShortageView : public engine::Component {
public:
    using Ids = std::vector<int>;                                         // one for each copy
    using Changed = std::function<void(const Ids& made, const Ids& liquefied)>;  // what the player has now
    static void Open(const Ids& copies, CardMaster::CardMasterId, Changed);
    void Fields(engine::Binder& b) override { b("GridBase", GridBase), b("scrollView", scrollView), b("explanation", explanation); }

private:
    struct Missing {
        int copies = 0, owned = 0;
        engine::Ref<CardListTemplate> face;
    };
    void ShowFaces();
    void UpdateExplainText();
    void OpenDetail(int cardId);
    void Recount();
    std::map<int, int> Craftable() const;
    engine::Ref<engine::Grid> GridBase;
    engine::Ref<engine::ScrollView> scrollView;
    engine::Ref<engine::Label> explanation;
    engine::Ref<DialogBase> _dialog;
    CardMaster::CardMasterId _cardMasterId = CardMaster::CardMasterId::Default;
    std::map<int, Missing> cards_;
    Changed changed_;
    AssetGroup files_;
};
}  // namespace quivel

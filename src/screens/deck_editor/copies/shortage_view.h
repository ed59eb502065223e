// The cards that a deck lacks, what they cost, and a button that makes them all.
#pragma once
#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "masterdata/cards/card_master.h"

namespace quivel {
class DialogBase;

class ShortageView : public engine::Component {
public:
    using Made = std::function<void(const std::vector<int>& copies)>;
    static void Open(const std::vector<int>& copies, CardMaster::CardMasterId, Made onMade);
    void Fields(engine::Binder& b) override { b("GridBase", GridBase), b("scrollView", scrollView), b("explanation", explanation); }

private:
    void Show(DialogBase& dialog, std::vector<int> copies, CardMaster::CardMasterId, Made onMade);
    engine::Ref<engine::Grid> GridBase;
    engine::Ref<engine::ScrollView> scrollView;
    engine::Ref<engine::Label> explanation;
    AssetGroup files_;
};
}  // namespace quivel

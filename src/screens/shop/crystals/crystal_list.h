// A dialog with all crystals that the store sells. It stays open after a purchase.
#pragma once
#include "engine/ui/controls.h"
#include "game/widgets/simple_scroll_view.h"
#include "net/payment/payment_tasks.h"

namespace quivel {
class DialogBase;

class CreateItemList : public engine::Component {  // "UI/layoutParts/Dialog/BuyCrystal"
public:
    // scrollTo: product id from the server. Returns false while an error dialog blocks others.
    static bool Open(const std::string& scrollTo, std::function<void()> onClose);
    void Fields(engine::Binder&) override;

private:
    void Show(const std::string& scrollTo);
    void ShowRows(std::function<void()> shown = {});
    engine::Ref<SimpleScrollViewUI> list;
    engine::Ref<engine::Label> MyCrystalNumLabel;
    engine::Ref<engine::Button> BtnFundSettlementObj, BtnLegalObj;
    std::vector<PaymentProduct> rows_;
};
}  // namespace quivel

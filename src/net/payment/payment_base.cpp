#include "net/payment/payment_base.h"

#include <algorithm>

#include "engine/core/files.h"
#include "engine/data/json.h"
#include "engine/device/store.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/system_text.h"
#include "game/ui/ui_host.h"
#include "net/engine/network_manager.h"
#include "net/engine/network_ui.h"
#include "net/payment/payment_impl.h"
#include "net/payment/payment_pc.h"

namespace quivel {
static constexpr int PurchaseAlert = 329;

// ---- choice of the store
void PaymentBase::UseFile(const std::string& path) {
    auto const text = engine::ReadFile(path);
    auto const json = text ? engine::Json::TryParse(*text) : std::nullopt;
    takesPoints = json && json->Get("store", "") == "points";
    pointsPage = json ? json->Get("points_page", "") : "";
}
PaymentBase& PaymentBase::GetInstance() {
    if (takesPoints) return PaymentPC::GetInstance();
    return PaymentImpl::GetInstance();
}
bool PaymentBase::IsThere() { return takesPoints || engine::Store::Current(); }

void PaymentBase::finalize() {
    ProductListSucceeded.Clear(), ProductListFailed.Clear(), PurchaseCredited.Clear();
    thankedFor.clear();
}
const PaymentProduct* PaymentBase::Find(std::string_view productId) const {
    auto const found = std::ranges::find(products_, productId, &PaymentProduct::productId);
    return found == products_.end() ? nullptr : &*found;
}

// ---- messages for all stores
std::string PaymentBase::Text(std::string_view key) { return std::string(SystemText::Current().Get(key)); }
void PaymentBase::Tell(std::string_view titleId, std::string text) {
    if (auto* const host = UiHost::Find())
        host->OpenDialog(
            {.title = titleId.empty() ? "" : Text(titleId), .text = std::move(text), .tier = DialogTier::Notice});
}
void PaymentBase::TellOfRefusal(const TaskPtr& task, int code, std::function<void()> buyAllTheSame) {
    if (code != PurchaseAlert) {
        if (auto* const ui = NetworkManager::UI()) ui->OpenCloseOnlyErrorPopUp(task, code);
        return;
    }
    if (!PlayerPrefsWrapper::GetBool(PlayerPrefsWrapper::PURCHASE_ALERT)) return buyAllTheSame();
    UiHost::Get().OpenDialog({.title = Text("ErrorHeader_0329"),
                              .text = Text("Error_0329"),
                              .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                              .button1 = Text("Shop_0082"),
                              .onPushButton1 = std::move(buyAllTheSame),
                              .tier = DialogTier::Failure,
                              .canCloseBeside = false});
}
void PaymentBase::WarnOfRefunds(int refundWarning, std::function<void()> buy) {
    if (refundWarning == 0) return buy();
    if (refundWarning != 1) return Tell("Shop_0218", Text("Shop_0217"));
    UiHost::Get().OpenDialog({.title = Text("Shop_0215"),
                              .text = Text("Shop_0216"),
                              .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                              .button1 = Text("Dia_BuyCrystal_004_Button"),
                              .onPushButton1 = std::move(buy),
                              .tier = DialogTier::Notice});
}
}  // namespace quivel

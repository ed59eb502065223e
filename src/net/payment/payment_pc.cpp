#include "net/payment/payment_pc.h"

#include <algorithm>

#include "engine/data/json.h"
#include "engine/device/device.h"
#include "engine/net/http.h"
#include "framework/custom_preference.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/system_text.h"
#include "game/dialog/error_dialog.h"
#include "game/ui/ui_host.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/player_static_data.h"
#include "net/ask_server.h"

namespace quivel {
using engine::Json;
using Api = OndriNetworkDefine::ApiType;

// ---- requests

static PaymentTaskPtr<std::vector<PaymentProduct>> PaymentPCItemListTask(bool isSilent) {
    auto task = std::make_shared<PaymentTask<std::vector<PaymentProduct>>>(Api::PaymentPCItemList, isSilent);
    task->read = [readAll = PaymentItemListTask(isSilent)->read](const Json& data) {
        auto products = readAll(data);
        for (std::size_t i = 0; i < products.size(); ++i) {
            auto const price = data[i]["price"].ToText();
            products[i].sku = {products[i].productId, price, price, ""};
            products[i].bought = data[i]["purchase_num_current"].ToInt();
        }
        return products;
    };
    return task;
}
struct StartedPayment {
    int points = 0, price = 0, refundWarning = 0;  // points: the player's balance
};
static PaymentTaskPtr<StartedPayment> PaymentPCStartTask(const PaymentProduct& product, bool isAlertAgree) {
    auto task = std::make_shared<PaymentTask<StartedPayment>>(Api::PaymentPCStart);
    task->SetText("product_id", product.productId);
    task->SetText("price", product.sku.price);
    task->SetNumber("isalertagree", isAlertAgree);
    task->SetNumber("isalertactive", PlayerPrefsWrapper::GetBool(PlayerPrefsWrapper::PURCHASE_ALERT));
    task->SkipAllOndriResultCodeCheckErrorPopup();
    task->read = [](const Json& data) -> StartedPayment {
        return {data["points"].ToInt(), data["price"].ToInt(), data.Get("refund_penalty_type", 0)};
    };
    return task;
}
static PaymentTaskPtr<int> PaymentPCFinishTask(const std::string& productId) {
    auto task = std::make_shared<PaymentTask<int>>(Api::PaymentPCFinish, RequestTraits{.isTitleOnHttpError = true});
    task->SetText("product_id", productId);
    task->SkipOndriTimeOutPopup();
    task->read = [](const Json& data) { return data["after_crystal"].ToInt() + data["after_free_crystal"].ToInt(); };
    return task;
}

// ---- purchases

PaymentPC& PaymentPC::GetInstance() {
    if (auto* const there = engine::FindComponent<PaymentPC>(true)) return *there;
    auto& object = engine::GameObject::Create("PaymentPC");
    object.SurviveSceneLoads();
    return object.AddComponent<PaymentPC>();
}
void PaymentPC::initialize(PaymentOriginalScreen from) {
    bool const isSilent = from == PaymentOriginalScreen::MYPAGE;
    auto const task = PaymentPCItemListTask(isSilent);
    auto const self = engine::Ref(this);
    AskServer(
        task,
        [self, raw = task.get()] {
            if (!self) return;
            self->products_ = std::move(raw->answer);
            self->ProductListSucceeded();
        },
        [self] {
            if (self) self->ProductListFailed();
        },
        {.showLoadingIcon = !isSilent});
}
void PaymentPC::purchaceStart(const std::string& productId, bool isFromAlert) {
    auto const* const product = Find(productId);
    if (!product || !product->IsOnSale()) return;
    auto const task = PaymentPCStartTask(*product, isFromAlert);
    auto const self = engine::Ref(this);
    StartRoutine(NetworkManager::Connect(
        task,
        [self, productId, raw = task.get()](auto) {
            WarnOfRefunds(raw->answer.refundWarning, [self, productId, started = raw->answer] {
                if (self) self->PurchaseConfirm(productId, started.price, started.points);
            });
        },
        {},
        [self, productId, raw = task.get()](int code) {
            TellOfRefusal(raw->shared_from_this(), code, [self, productId] {
                if (self) self->purchaceStart(productId, true);
            });
        }));
}
void PaymentPC::PurchaseConfirm(const std::string& productId, int price, int points) {
    bool const isEnough = points >= price;
    auto const& product = *Find(productId);
    DialogSpec question{.size = DialogSize::M,
                        .title = Text("Shop_0003"),
                        .text = SystemText::Current().Get(isEnough ? "Shop_0110" : "Shop_0111",
                                                          {product.name, GroupedNumber(points), GroupedNumber(price)}),
                        .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                        .button1 = Text(isEnough ? "Shop_0082" : "Shop_Points"),
                        .tier = DialogTier::Notice};
    if (isEnough)
        question.onPushButton1 = [self = engine::Ref(this), productId] {
            if (self) self->purchaceFinish(productId);
        };
    else
        question.onPushButton1 = [] {
            bool const isWhole = engine::IsWebAddress(pointsPage);
            engine::Device::Get().OpenAddress((isWhole ? "" : CustomPreference::GetApplicationServerURL()) +
                                              pointsPage);
        };
    UiHost::Get().OpenDialog(question);
}
void PaymentPC::purchaceFinish(const std::string& productId) {
    auto const task = PaymentPCFinishTask(productId);
    StartRoutine(NetworkManager::Connect(
        task,
        [self = engine::Ref(this), productId, raw = task.get()](auto) {
            if (self) self->Credited(productId, raw->answer);
        },
        [](NetworkTask::ResultCode code) {
            if (code != NetworkTask::ResultCode::TimeOut) return;
            // It is unknown whether the purchase was paid, so the title loads the player's data again.
            if (auto* const dialog = ErrorDialog::Dialog::Create(ErrorDialog::Data::TIMEOUT_NORETRY)) {
                dialog->SetTitleLabel(Text("ErrorHeader_0012"));
                dialog->SetText(Text("Error_PurchaseTimedOut"));
            }
        }));
}
void PaymentPC::Credited(const std::string& productId, int totalCrystals) {
    PlayerStaticData::UpdateHaveUserGoodsNum(UserGoods::Type::Crystal, 0, totalCrystals);
    auto const product = std::ranges::find(products_, productId, &PaymentProduct::productId);
    auto const name = product == products_.end() ? Text("Common_0201") : product->name;
    if (product != products_.end()) ++product->bought;
    bool const isThankedFor = productId == thankedFor && PurchaseCredited;
    if (!isThankedFor) Tell("", SystemText::Current().Get("Shop_0022", {name}));
    PurchaseCredited(productId);
}
}  // namespace quivel

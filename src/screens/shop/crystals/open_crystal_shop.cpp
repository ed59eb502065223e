/*
 * Leads the player into the crystal shop through a chain of callbacks: product list, special
 * offers, the check for video hosting, the date of birth, then the full list. OpenCrystalShop
 * starts the payment session, and cancel runs Leave, which ends that session and clears the open
 * flag before the caller's onCancel. A step that can't open its dialog has to lead to cancel, or
 * the flag stays set.
 */
#include "screens/shop/crystals/open_crystal_shop.h"

#include <algorithm>

#include "game/dialog/dialog_base.h"
#include "game/player/player_state.h"
#include "game/ui/ui_manager.h"
#include "net/payment/payment_base.h"
#include "screens/shared/texts.h"
#include "screens/shop/crystals/birth_input.h"
#include "screens/shop/crystals/crystal_list.h"
#include "screens/shop/crystals/special_crystals.h"
#include "screens/video/video_hosting_util.h"

namespace quivel {
bool IsCrystalShopThere() { return PaymentBase::IsThere() && !PlayerState::Current().IsInTutorial(); }

static void SetOpen(bool isOpen) {
    if (auto* const ui = UIManager::GetInstance()) ui->IsCrystalDialogExe = isOpen;
}
// then may be empty, so callers of the shop needn't set onCancel.
static void Leave(const std::function<void()>& then) {
    PaymentBase::GetInstance().finalize();
    SetOpen(false);
    if (VideoHostingUtil::IsAutoPaused()) VideoHostingUtil::CreateDialogPrivacyBuyCrystalExit();
    if (then) then();
}

static void ShowAll(const CrystalShopOptions& options, const std::function<void()>& cancel) {
    // Copies options and cancel, since the birthday dialog may call show after ShowAll has
    // returned.
    auto const show = [options, cancel] {
        if (!CreateItemList::Open(options.scrollToProductId, cancel)) cancel();
    };
    if (IsBirthdayNotInput())
        AskForBirthday(show, cancel);
    else
        show();
}

void OpenCrystalShop(CrystalShopOptions options) {
    if (!IsCrystalShopThere()) return options.onCancel ? options.onCancel() : void();
    if (options.isPlaySe) UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    // Returns before the open flag is set and the payment session starts, so Leave has nothing to
    // undo here.
    if (options.onlyInputBirthday) return AskForBirthday(options.onFinish, options.onCancel);
    SetOpen(true);
    auto& payment = PaymentBase::GetInstance();
    payment.finalize();
    payment.ProductListSucceeded.Once([options] {
        PaymentBase::GetInstance().ProductListFailed.Clear();
        auto const cancel = [then = options.onCancel] { Leave(then); };
        auto const showAll = [options, cancel] {  // payments must not be visible in recordings or streams
            VideoHostingUtil::CheckVideoHostingRunningAndBuyCrystal([options, cancel] { ShowAll(options, cancel); },
                                                                    cancel);
        };
        auto const offers = SpecialCrystalsOnShow();
        // An empty offerStatus skips this check. Otherwise, if the wanted offer has ended or isn't
        // sold, the shop is left before the message appears.
        if (!options.offerStatus.empty() &&
            std::ranges::none_of(offers, [&](auto& offer) { return offer.Status == options.offerStatus; })) {
            cancel();
            TellThatOfferIsOver();
            return;
        }
        if (!SpecialCrystalDialog::Create(options, showAll, cancel)) cancel();
    });
    payment.ProductListFailed.Once([options] {
        Leave(options.onCancel);
        UiHost::Get().OpenDialog({.title = Text("Shop_0094"), .text = Text("Shop_0093")});
    });
    // Comes last, so that both handlers are in place before the request starts.
    payment.initialize(PaymentBase::PaymentOriginalScreen::SHOP_PLUS);
}
}  // namespace quivel

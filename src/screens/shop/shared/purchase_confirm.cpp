#include "screens/shop/shared/purchase_confirm.h"

#include "game/panels/achievement_window_base.h"
#include "game/ui/ui_host.h"
#include "game/widgets/grouped_number.h"
#include "screens/other/web_pages.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
DialogBase* PurchaseConfirm::Ask(PurchaseQuestion question) {
    if (!question.isGained && !CanPay(question.price, question.lootBox)) return nullptr;
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(question.list.empty() ? DialogSize::M : DialogSize::XL);
    dialog->SetTitleLabel(question.title);
    dialog->SetButtonLayout(question.isGained ? DialogButtonLayout::RedBtn_CancelBtn
                                              : DialogButtonLayout::BlueBtn_CancelBtn);
    dialog->SetButtonText(question.button.empty() ? Text("Shop_0082") : question.button);
    dialog->ClickSe_Btn1 = SeType::SYS_BTN_DECIDE_TRANS;
    dialog->onPushButton1.Add([buy = question.onBuy] { buy(); });
    FillDialog<PurchaseConfirm>(*dialog, "UI/layoutParts/Dialog/PurchaseConfirm").Show(question);
    return dialog;
}

void PurchaseConfirm::Show(const PurchaseQuestion& question) {
    auto const& price = question.price;
    auto const& way = WayToPay::Of(price);
    bool const isFree = price.number == 0;
    icon->gameObject().SetActive(!isFree);
    m_LabelUseItemCnt->text =
        isFree ? "" : Text(question.isGained ? "Card_0079" : way.use, {GroupedNumber(price.number)});
    m_LabelBuyPack->text = question.text;
    _premiumCardWarning->text = question.warning;
    _expiryTimeLabel->text = question.saleEnd.GetText();
    bool const isCrystal = price.type == UserGoods::Type::Crystal && !isFree;
    _showJpnLawButton->gameObject().SetActive(isCrystal);
    _showJpnLawButton->onClick.Set([] {
        UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
        WebViewHelper::OpenWebView(WebViewHelper::WebViewType::LEGALTEXT);
    });
    if (!isFree) {
        ShowRewardIcon(*icon, icon_, price.type, price.id);
        int const held = price.Held();
        AddLine(Text(way.name), held, held + (question.isGained ? price.number : -price.number));
    }
    for (auto const& points : question.points) AddLine(points.name, points.before, points.after);
    lines->Reposition();
    listRoot->SetActive(!question.list.empty());
    if (question.list.empty()) return;
    for (auto const& name : question.list) listLabel->text += name + "\n";
    gameObject().SetLocalPosition({-145, 0, 0});
}
void PurchaseConfirm::AddLine(std::string_view name, int before, int after) {
    auto& object = engine::AddChild(lines->gameObject(), *line);
    object.SetActive(true);
    ShowTexts(object, {std::string(name), GroupedNumber(before), GroupedNumber(after)});
}

void PurchaseConfirm::Fields(engine::Binder& b) {
    b("icon", icon), b("useLabel", m_LabelUseItemCnt), b("messageLabel", m_LabelBuyPack);
    b("warningLabel", _premiumCardWarning), b("expiryTimeLabel", _expiryTimeLabel);
    b("lines", lines), b.Template("line", line), b("lawButton", _showJpnLawButton);
    b("listRoot", listRoot), b("listLabel", listLabel);
}
}  // namespace quivel

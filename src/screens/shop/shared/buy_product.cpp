#include "screens/shop/shared/buy_product.h"

#include "engine/ui/lists.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/grouped_number.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"
#include "screens/shop/shared/product_parts.h"
#include "screens/shop/shared/purchase_confirm.h"

namespace quivel {
namespace {
void ConfirmProduct(const ProductQuestion& question, SalesType way) {
    PurchaseConfirm::Ask({.title = question.confirmTitle.empty() ? question.title : question.confirmTitle,
                          .text = Text("Shop_0101", {WithoutLineBreaks(question.sale.name)}),
                          .price = PriceOf(question.sale, way),
                          .onBuy = [buy = question.buy, way] { buy(way); },
                          .warning = question.warning,
                          .saleEnd = question.sale.expirtyTimeInfo});
}

class BaseSelectBuyMeansDialog : public engine::Component {  // "UI/layoutParts/Dialog/SelectBuyMeans"
public:
    void Init(const ProductQuestion& question, DialogBase& dialog) {
        auto const ways = WaysToPay(question.sale);
        auto text = question.description.empty() ? WithoutLineBreaks(question.sale.name) : question.description;
        if (question.sale.isFree) text += "\n" + Text("Shop_0103");
        if (ways.size() > 1) text += "\n" + Text("Shop_0107");
        descriptionLabel->text = text;
        if (question.showDetail) question.showDetail(*detail);
        dialog.SetPanelDepth(dialog.GetPanelDepth());              // gives the new content the right depth, too
        for (auto way = ways.rbegin(); way != ways.rend(); ++way)  // backwards, so that crystals are at the right
            if (*way != SalesType::free) AddWay(question, *way, dialog);
        waysGrid->Reposition();
    }
    void Fields(engine::Binder& b) override {
        b("descriptionLabel", descriptionLabel), b("detail", detail), b("ways", waysGrid);
        b.Template("way", wayOriginal);
    }

private:
    void AddWay(const ProductQuestion& question, SalesType way, DialogBase& dialog) {
        auto const price = PriceOf(question.sale, way);
        auto const& row = WayToPay::Of(price);
        auto& object = engine::AddChild(waysGrid->gameObject(), *wayOriginal);
        object.name = way == SalesType::crystal ? "payCrystal" : way == SalesType::rupy ? "payRupy" : "payTicket";
        object.SetActive(true);
        object.NeedComponent<PriceTag>().Show(price);
        ShowTexts(object, {Text(row.held) + " " + GroupedNumber(price.Held())});
        auto& button = object.NeedComponent<engine::Button>();
        button.SetNormalSprite(std::string(row.button) + "_off");
        button.onClick.Set([question, way, dialog = engine::Ref(dialog)] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            if (dialog) dialog->CloseWithoutSelect();
            ConfirmProduct(question, way);
        });
        // The button for crystals stays enabled, because the player can buy more.
        if (way != SalesType::crystal && !price.IsAffordable()) UIManager::SetObjectToGrey(object, true);
    }
    engine::Ref<engine::Label> descriptionLabel;
    engine::Ref<engine::GameObject> detail, wayOriginal;
    engine::Ref<engine::Grid> waysGrid;
};
}  // namespace
const engine::ComponentType& SelectBuyMeansType() { return engine::TypeOf<BaseSelectBuyMeansDialog>(); }

DialogBase* AskHowToPay(ProductQuestion question) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(question.title);
    dialog->SetButtonLayout(question.sale.isFree ? DialogButtonLayout::OkBtn : DialogButtonLayout::NONE);
    if (question.sale.isFree) {
        dialog->SetButtonText(Text("Shop_0099"));
        dialog->onPushButton1.Add([buy = question.buy] { buy(SalesType::free); });
    }
    FillDialog<BaseSelectBuyMeansDialog>(*dialog, "UI/layoutParts/Dialog/SelectBuyMeans").Init(question, *dialog);
    return dialog;
}
DialogBase* CreatePurchaseSuccess(const std::string& productName) {
    return UiHost::Get().OpenDialog({.text = Text("Shop_0022", {WithoutLineBreaks(productName)}), .isWrapText = true});
}
}  // namespace quivel

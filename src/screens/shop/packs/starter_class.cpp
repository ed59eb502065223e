// Starter packs, which contain cards of one class. The player chooses the class first, and the server stores it.
#include "engine/core/templates.h"
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "game/game_assets.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_host.h"
#include "net/ask_server.h"
#include "screens/shared/texts.h"
#include "screens/shop/packs/buy_packs.h"
#include "screens/shop/packs/pack_offers.h"
#include "screens/shop/shared/dialog_content.h"
#include "screens/shop/shared/purchase_confirm.h"

namespace quivel {
namespace {
// Shows one button for each class and a frame around the chosen one. StarterPackClassSelect reads
// selectedClassId when the player presses OK.
class StarterClassSelectDialog : public engine::Component {
public:
    // Call this once for each dialog, because it adds buttons and never removes any.
    void Init(const PackConfig& pack, int classId, DialogBase& dialog) {
        logo->mainTexture =
            GameAssets::Load<engine::Texture>(pack.GetTexturePath(PackConfig::Picture::TitleLogo, true));
        // Class ids start at 1 and the buttons are added in that order, so the button of class i
        // is buttons_[i - 1]. SelectClass relies on this.
        for (int i = 1; i <= ClassCount; ++i) {
            auto& object = engine::AddChild(classes->gameObject(), *classOriginal);
            object.name = "class" + std::to_string(i);
            object.SetActive(true);
            // The icon is the last sprite below the button, with inactive ones included in the
            // search, so the template needs at least one sprite and must keep the icon last.
            object.GetComponentsInChildren<engine::Sprite>(true).back()->spriteName =
                "icon_class_color_0" + std::to_string(i);
            ShowTexts(object, {ClassName(i)});
            object.NeedComponent<engine::Button>().onClick.Set([this, i, &dialog] {
                UiHost::Get().PlaySe(SeType::SYS_TOGGLE_ON);
                SelectClass(i);
                dialog.SetButtonDisable(false);
            });
            buttons_.emplace_back(object);
        }
        // The grid must place its buttons before SelectClass runs below, because the frame copies
        // a button's position.
        classes->Reposition();
        bool const isChosen = CardBasePrm::ClanTypeIsUseable(ClanType(classId));
        selectFrame->SetActive(isChosen);
        // OK stays disabled until a class is chosen, which keeps the initial 0 of selectedClassId
        // from being sent.
        dialog.SetButtonDisable(!isChosen);
        if (isChosen) SelectClass(classId);
    }
    static std::string ClassName(int classId) { return std::string(DataMgr::GetClanNameByKey(classId)); }
    int selectedClassId = 0;
    void Fields(engine::Binder& b) override {
        b("logo", logo), b("classes", classes), b("selectFrame", selectFrame),
            b.Template("classOriginal", classOriginal);
    }

private:
    void SelectClass(int classId) {
        selectedClassId = classId;
        selectFrame->SetActive(true);
        // The button's position is relative to the grid. Adding the grid's own position gives the
        // place in the grid's parent, where the frame is expected.
        selectFrame->SetLocalPosition(buttons_[std::size_t(classId - 1)]->LocalPosition() +
                                      classes->gameObject().LocalPosition());
    }
    engine::Ref<engine::Picture> logo;
    engine::Ref<engine::Grid> classes;
    engine::Ref<engine::GameObject> classOriginal, selectFrame;
    std::vector<engine::Ref<engine::GameObject>> buttons_;
};

// Asks for the final confirmation. The purchase is copied into onBuy because the player answers
// after this function has returned.
void Confirm(PackPurchase purchase, BuyPacks buy) {
    auto const& pack = *purchase.pack;
    auto const name = StarterClassSelectDialog::ClassName(purchase.classId);
    PurchaseConfirm::Ask({.title = pack.Title,
                          .text = Text("Shop_0242", {pack.Title}) + "\n" + Text("Shop_0243", {name}),
                          .price = PriceOf(*purchase.info, purchase.packs),
                          .onBuy = [purchase, buy = std::move(buy)] { buy(purchase); },
                          .warning = Text("Shop_0244", {name}),
                          .saleEnd = pack.ExpirtyInfo,
                          .points = PointsOf(purchase),
                          .lootBox = PlayerStaticData::LootBoxType::GACHA});
}
}  // namespace

void StarterPackClassSelect(const PackPurchase& purchase, BuyPacks buy) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("Shop_0239"));
    dialog->SetButtonLayout(DialogButtonLayout::OkBtn);
    auto& choice = FillDialog<StarterClassSelectDialog>(*dialog, "UI/layoutParts/Dialog/StarterClassSelect");
    // The entry in PackInfo is preferred for the class chosen earlier. The purchase's own pack is
    // used only if PackInfo doesn't have it.
    auto const known = Data::PackInfo->Find(purchase.pack->PackId);
    choice.Init(*purchase.pack, (known ? known : purchase.pack)->SelectedClassId, *dialog);
    // The lambda is mutable because it writes the class into its own copy of the purchase. It
    // holds the dialog content by reference, so it must not run after the dialog is gone.
    dialog->onPushButton1.Add([&choice, purchase = purchase, buy = std::move(buy)]() mutable {
        purchase.classId = choice.selectedClassId;
        // The price is confirmed only after the server has answered, so the class is sent even if
        // the player then declines to buy.
        AskServer(PackSetRotationStarterClassTask(purchase.pack->PackId, purchase.classId),
                  [purchase, buy] { Confirm(purchase, buy); }, {});
    });
}
const engine::ComponentType& StarterClassSelectType() { return engine::TypeOf<StarterClassSelectDialog>(); }
}  // namespace quivel

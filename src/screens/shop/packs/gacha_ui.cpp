// The screen of card packs, as a market stall: a shelf for each format, and the selected pack with its prices.
#include <algorithm>

#include "framework/util/player_prefs_wrapper.h"
#include "game/dialog/error_dialog.h"
#include "game/game_assets.h"
#include "game/player/player_state.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/requests/account/user_tutorial.h"
#include "screens/home/first_guide.h"
#include "screens/home/footer.h"
#include "screens/home/my_page_menu.h"
#include "screens/other/first_tips.h"
#include "screens/other/top_bar.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/home_places.h"
#include "screens/shared/texts.h"
#include "screens/shop/exchange/open_exchange.h"
#include "screens/shop/opening/card_pack_manager.h"
#include "screens/shop/packs/after_opening.h"
#include "screens/shop/packs/area/pack_area.h"
#include "screens/shop/packs/buy_packs.h"
#include "screens/shop/packs/gacha_ui_param.h"
#include "screens/shop/packs/pack_lists.h"
#include "screens/shop/packs/pack_offers.h"
#include "screens/shop/shared/market_stall.h"
#include "screens/shop/shared/shop_drumroll.h"

namespace quivel {
namespace {
class GachaUI : public AnsweredScreen {
public:
    void onFirstStart() override {
        IsShowFooterMenu = true;
        isTutorial_ = PlayerState::Current().tutorialStep == UserTutorial::TUTORIAL_STEP_BUY_CARD_PACK;
        topBar_ = dynamic_cast<TopBar*>(
            Ui().CreateTopBar(gameObject(), Text("Shop_CardPacks"), ViewScene::MyPage, true, HomePlaces::CardShop()));
        autoToggle->Set(PlayerPrefsWrapper::GetValue(PlayerPrefsWrapper::CARDPACK_CARD_AUTO_OPEN), false);
        autoToggle->onChange.Add([this] { OnChangeSkipBtn(); });
        rotationButton->onClick.Set([this] { PushTab(true); });
        unlimitedButton->onClick.Set([this] { PushTab(false); });
        area->OnClickPurchaseButton = [this](PackPtr pack, const PackChildGachaInfo& info) {
            AskToBuyPacks(std::move(pack), info, [self = engine::Ref(*this)](const PackPurchase& purchase) {
                if (self) self->PurchasePack(purchase);
            });
        };
        area->OnClickExchangePackPoint = [this](PackPtr pack) { Exchange(std::move(pack)); };
        UIBase::onFirstStart();
    }
    bool IsUseCommonBackground() override { return true; }
    void Fields(engine::Binder& b) override {
        b("stall", stall), b("shelf", shelf), b("area", area), b("noPacks", noPacks);
        b("rotationButton", rotationButton), b("unlimitedButton", unlimitedButton);
        b("rotationBadge", rotationBadge), b("unlimitedBadge", unlimitedBadge);
        b("autoToggle", autoToggle);
    }

private:
    std::vector<TaskPtr> Ask() override {
        return {PackInfoTask.At(isTutorial_ ? ApiType::PackInfoTutorial : ApiType::PackInfo)};
    }
    void AddFiles(Names& files) override {
        using enum PackConfig::Picture;
        files.push_back(MarketStall::File(false));
        for (auto const& pack : Data::PackInfo->dataList) {
            for (auto const picture : {Poster, TitleLogo, DrumrollLogo})
                files.push_back(pack->GetTexturePath(picture, false));
            if (pack->IsPrerelease) files.push_back(pack->GetTexturePath(BounsPoster, false));
            if (pack->IsShowAppealImage()) files.push_back(pack->GetTexturePath(AppealImage, false));
        }
    }
    void Show() override {
        stall->Show();
        if (auto* const footer = dynamic_cast<Footer*>(Ui().Footer())) footer->UpdateBadges();
        auto const* const param = Ui().GetSceneParam<GachaUIParam>(ViewScene::Gacha);
        auto const opened = param ? param->opened : nullptr;
        isStarterOpened_ = isStarterOpened_ || (opened && opened->pack->IsRotationStarterCardPack());
        int const packId = GetViewPackId({.isInTutorial = isTutorial_,
                                          .isTutorialEnd = opened && opened->wasTutorial,
                                          .isOpened = bool(opened),
                                          .packId = param ? param->packId : std::nullopt});
        SetFormat(!IsUnlimitedCardPackId(packId));
        auto const at = std::ranges::find(packs_, packId, [](auto& pack) { return pack->PackId; });
        if (at != packs_.end() && Data::PackInfo->PackFirstTransitionData &&
            Data::PackInfo->PackFirstTransitionData->PackId == packId)
            Data::PackInfo->PackFirstTransitionData->SaveViewed();
        ShowPacks(at == packs_.end() ? 0 : int(at - packs_.begin()));
        if (isTutorial_)
            BeginTutorial();
        else if (!opened)
            Ui().CheckFirstTips(FirstTips::GachaPointExchange);
        if (!opened) return;
        Ui().OverrideSceneParam(ViewScene::Gacha, GachaUIParam{});  // so that they are shown only once
        StartRoutine(ShowWhatFollows(opened, [self = engine::Ref(*this)](PackPtr pack) {
            if (self) self->Exchange(std::move(pack));
        }));
    }

    // In the tutorial, the player receives a free pack, and everything else is disabled.
    void BeginTutorial() {
        for (auto* const part : {&unlimitedButton->gameObject(), &rotationButton->gameObject(),
                                 &autoToggle->gameObject(), &area->RateButton().gameObject()})
            UIManager::SetObjectToGrey(*part, true);
        if (topBar_) topBar_->SetBackButtonEnable(false);
        if (auto* const footer = dynamic_cast<Footer*>(Ui().Footer())) footer->SetAllButtonEnableColorChange(false);
        shelf->SetEnableScroll(false);
        PointAtTicket();
    }
    void PointAtTicket() { FirstGuide::Get()->PointAt(area->gameObject(), "buyTicket", 70); }

    // ---- the shelves
    void SetFormat(bool isRotation) {
        isRotation_ = isRotation;
        packs_ = GetPackList(isRotation, isStarterOpened_);
        rotationButton->SetNormalSprite(isRotation ? "btn_gacha_rotation_on" : "btn_gacha_rotation_off");
        unlimitedButton->SetNormalSprite(isRotation ? "btn_gacha_unlimited_off" : "btn_gacha_unlimited_on");
    }
    void PushTab(bool isRotation) {
        if (isRotation == isRotation_) return;
        Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
        SetFormat(isRotation);
        ShowPacks(0);
    }
    static bool HasTicketOrFreePack(const PackPtr& pack) {
        bool const isSold = pack->PrereleasePurchaseInfo && pack->PrereleasePurchaseInfo->TicketRupyCountRemain() == 0;
        return (!isSold && PlayerStaticData::GetItemNum(pack->GetTicketId()) > 0) ||
               std::ranges::any_of(pack->ChildGachaInfoList, [&](auto& way) {
                   return way.IsFreePack() && GetAblePackNumByGachaInfo(*pack, way) > 0;
               });
    }
    void ShowPacks(int index) {
        auto const isBadge = [](const PackPtr& pack) { return !pack->IsPrerelease && HasTicketOrFreePack(pack); };
        rotationBadge->SetActive(std::ranges::any_of(GetPackList(true), isBadge));
        unlimitedBadge->SetActive(std::ranges::any_of(GetPackList(false), isBadge));
        noPacks->SetActive(packs_.empty());
        area->gameObject().SetActive(!packs_.empty());
        std::vector<DrumrollItem> items;
        for (auto const& pack : packs_)
            items.push_back({.LogoImage = GameAssets::Load<engine::Texture>(
                                 pack->GetTexturePath(PackConfig::Picture::DrumrollLogo, true)),
                             .name = pack->Title,
                             .IsNew = pack->IsNew && !pack->IsPrerelease && !isTutorial_,
                             .IsPrerelease = pack->IsPrerelease,
                             .hasBadge = HasTicketOrFreePack(pack),
                             .isGrey = isTutorial_ && pack->PackId != PackConfig::LEGEND_PACK_GACHA_ID});
        ShowShelf(*shelf, std::move(items), index,
                  [this](int chosen) { area->ShowPackLayout(packs_[std::size_t(chosen)]); });
        if (!packs_.empty()) area->ShowPackLayout(packs_[std::size_t(index)]);
    }
    void OnChangeSkipBtn() {
        Ui().PlaySe(autoToggle->Value() ? SeType::SYS_TOGGLE_ON : SeType::SYS_TOGGLE_OFF);
        PlayerPrefsWrapper::SetValue(PlayerPrefsWrapper::CARDPACK_CARD_AUTO_OPEN, autoToggle->Value());
    }
    void Exchange(PackPtr pack) {
        Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
        OpenPointExchange(std::move(pack), [self = engine::Ref(*this)] {
            if (self) self->ShowAnew({});
        });
    }
    void ShowAnew(GachaUIParam param) {  // updates all numbers
        Ui().OverrideSceneParam(ViewScene::Gacha, std::move(param));
        onOpen();
    }

    // ---- buying: the server's answer contains the cards, the opening is shown, and then this screen opens again
    void PurchasePack(const PackPurchase& purchase) {
        if (isBuying_) return;
        if (purchase.pack->IsSaleOver()) {
            ErrorDialog::Dialog::Create(ErrorDialog::Data::NO_LONGER_ON_SALE);
            return ShowAnew({.packId = purchase.pack->PackId});
        }
        isBuying_ = true;
        auto const path = isTutorial_ ? ApiType::PackOpenTutorial : ApiType::PackOpen;
        auto const task = PackOpenTask.At(path, {.pack = purchase.pack,
                                                 .gacha_id = purchase.info->GachaId,
                                                 .pack_number = purchase.packs,
                                                 .exclude_card_ids = purchase.excludeCardIds,
                                                 .class_id = purchase.classId});
        auto bought = [pack = purchase.pack, raw = task.get(), isAuto = autoToggle->Value(), isTutorial = isTutorial_] {
            RememberPack(*pack);
            MyPageMenu::SetEnableReloadCard();
            auto const& points = pack->GachaPointData;
            auto const owner = points ? Data::PackInfo->Find(points->GachaPointPackId) : nullptr;
            bool const wereExchangeable =
                owner && owner->GachaPointData && owner->GachaPointData->IsExchangeableGachaPoint;
            auto const opened =
                std::make_shared<OpenedPacks>(OpenedPacks{raw->answer, pack, false, wereExchangeable, isTutorial});
            Ui().CreatFadeClose([opened, isAuto] {
                auto onEnd = [opened](bool isSkipped) {
                    opened->isSkipped = isSkipped;
                    ChangeViewSceneParam param;
                    param.WaitTime = 0;
                    Ui().ChangeViewScene(ViewScene::Gacha, std::move(param), GachaUIParam{.opened = opened});
                };
                CardPackManager::Start({opened->pack, opened->cards, isAuto, std::move(onEnd)});
            });
        };
        AskServer(task, std::move(bought), [self = engine::Ref(*this)] {
            if (!self) return;
            self->isBuying_ = false;
            if (self->isTutorial_) self->PointAtTicket();
        });
    }

    engine::Ref<TopBar> topBar_;
    engine::Ref<MarketStall> stall;
    engine::Ref<DrumrollScrollManager> shelf;
    engine::Ref<GachaPackAreaLayout> area;
    engine::Ref<engine::GameObject> noPacks, rotationBadge, unlimitedBadge;
    engine::Ref<engine::Button> rotationButton, unlimitedButton;
    engine::Ref<engine::Toggle> autoToggle;
    std::vector<PackPtr> packs_;  // on the selected shelf
    bool isRotation_ = true, isStarterOpened_ = false, isBuying_ = false, isTutorial_ = false;
};
}  // namespace
const engine::ComponentType& GachaUIType() { return engine::TypeOf<GachaUI>(); }
}  // namespace quivel

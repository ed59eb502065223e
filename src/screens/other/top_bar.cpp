#include "screens/other/top_bar.h"

#include <algorithm>

#include "engine/text/unicode.h"
#include "framework/custom_preference.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/widgets/grouped_number.h"
#include "game/widgets/parameter_overwriters.h"
#include "masterdata/network_define.h"
#include "masterdata/player_static_data.h"
#include "net/requests/data.h"
#include "screens/shared/texts.h"
#include "screens/shop/crystals/open_crystal_shop.h"

namespace quivel {
void TopBar::Awake() {
    TitleObject->SetActive(true);
    NameWindowObject->SetActive(false);
    _firstPositionBack = BackButton->gameObject().LocalPosition();
    _firstPositionTitle = TitleObject->LocalPosition();
    _firstPositionName = NameWindowObject->LocalPosition();
}
void TopBar::Init(std::string_view titleMsg, bool isMoneyDrawn) {
    TitleObject->SetActive(!titleMsg.empty());
    SetTitleLabel(titleMsg);
    rupies->text = GroupedNumber(PlayerStaticData::UserRupyCount());
    crystals->text = GroupedNumber(PlayerStaticData::UserCrystalCount());
    BackButtonLabel->text = Text("Common_0137");
    currencies->SetActive(isMoneyDrawn);
    BuyCrystalButton->onClick.Set([] { OpenCrystalShop(); });
    ShowCrystalShop();
}
void TopBar::ShowCrystalShop(bool isOffered) {
    bool const isClosed = Data::IsMaintenance(NetworkDefine::PAYMENT_MAINTENANCE_ANDROID);
    UIManager::SetObjectToGrey(BuyCrystalButton->gameObject(), !isOffered || isClosed || !IsCrystalShopThere());
}

// The plate is as wide as its text. Full-width letters count twice.
void TopBar::SetTitleLabel(std::string_view text) {
    if (text.empty()) return;
    auto const& language = CustomPreference::GetTextLanguage();
    bool const isWide = language == "Jpn" || language == "Cht" || language == "Chs" || language == "Kor";
    int const border = isWide ? 9 : 16, step = isWide ? 30 : 15;
    auto const length = int(engine::Utf16Length(text));
    int const width = length > border ? std::min(step * (length - border) + Narrowest, Widest) : Narrowest;
    SetTitleLabelWidth(width);
    BackButtonTitleLabel->text = text;
}
void TopBar::SetTitleLabelWidth(int width) {
    BackButtonTitleLabel->width = width - 30;
    _backButtonTitleLabelBG->width = width;
}
void TopBar::SetSortingOrder(int sortingOrder) {
    gameObject().NeedComponent<engine::Panel>().sortingOrder = sortingOrder;
}
void TopBar::SetTitleSpriteColliderEnabled(bool isEnabled) {
    auto& plate = *_backButtonTitleLabelBG;
    auto& box = plate.gameObject().NeedComponent<engine::BoxCollider>();
    box.size = {float(plate.width), float(plate.height), 0};
    box.SetEnabled(isEnabled);
}

// ---- temporary colours
template <class T>
static T& Overwriter(engine::Label& label) {
    auto& overwriter = label.gameObject().NeedComponent<T>();
    overwriter.SetEnabled(true);
    return overwriter;
}
template <class T>
static void Cancel(engine::Label& label) {
    if (auto* const overwriter = label.gameObject().GetComponent<T>()) overwriter->SetEnabled(false);
}
void TopBar::OverwriteBackLabelGradient(ColorId top, ColorId bottom) {
    auto& gradient = Overwriter<UILabelGradientOverwriter>(*BackButtonTitleLabel);
    gradient.SetGradientTopColorId(top);
    gradient.SetGradientBottomColorId(bottom);
}
void TopBar::CancelOverwriteBackLabelGradient() { Cancel<UILabelGradientOverwriter>(*BackButtonTitleLabel); }
void TopBar::OverwriteBackLabelEffect(engine::Label::Effect style, ColorId color, engine::Vec2 distance) {
    auto& effect = Overwriter<UILabelEffectOverwriter>(*BackButtonTitleLabel);
    effect.SetEffectStyle(style);
    effect.SetEffectColorId(color);
    effect.SetEffectDistance(distance);
}
void TopBar::CancelOverwriteBackLabelEffect() { Cancel<UILabelEffectOverwriter>(*BackButtonTitleLabel); }

void TopBar::ChangeNameWindowMode() {
    NameWindowObject->SetActive(true);
    SetBackButtonActive(false);
}
void TopBar::SetBackButtonActive(bool isActive) {
    BackButton->gameObject().SetActive(isActive);
    TitleObject->SetActive(isActive);
}
void TopBar::SetBackButtonEnable(bool isEnabled) {
    if (auto* const game = GameMgr::GetIns()) game->GetInputMgr().isBackKeyEnable = isEnabled;
    BackButton->SetIsEnabled(isEnabled);
    UIManager::SetObjectToGrey(BackButton->gameObject(), !isEnabled);
}
void TopBar::RestorePosition() {
    BackButton->gameObject().SetLocalPosition(_firstPositionBack);
    TitleObject->SetLocalPosition(_firstPositionTitle);
    NameWindowObject->SetLocalPosition(_firstPositionName);
}
void TopBar::SetBattlePoint(int points, bool isMaster) {
    BattlePointLabel->text = GroupedNumber(points);
    BattlePointTitleLabel->text = Text(isMaster ? "Common_0151" : "Common_0150");
}
void TopBar::SetActiveBattlePoint(bool isActive) {
    BattlePointLabel->gameObject().SetActive(isActive);
    BattlePointTitleLabel->gameObject().SetActive(isActive);
}

void TopBar::Fields(engine::Binder& b) {
    b("TitleObject", TitleObject), b("currencies", currencies), b("BuyCrystalButton", BuyCrystalButton);
    b("BackButton", BackButton), b("BackButtonLabel", BackButtonLabel), b("BackButtonTitleLabel", BackButtonTitleLabel);
    b("backButtonTitleLabelBG", _backButtonTitleLabelBG), b("rupies", rupies), b("crystals", crystals);
    b("NameWindowObject", NameWindowObject), b("NameWindowBg", NameWindowBg), b("NameLabel", NameLabel);
    b("EmblemTexture", EmblemTexture), b("RankTexture", RankTexture);
    b("BattlePointLabel", BattlePointLabel), b("BattlePointTitleLabel", BattlePointTitleLabel);
}
}  // namespace quivel

// The bar at the top of menus: a back button with the screen's title (at home the player's name), and the player's
// crystals and rupies.
#pragma once
#include "engine/ui/controls.h"
#include "game/ui/ui_manager.h"
#include "masterdata/items.h"

namespace quivel {
class TopBar : public engine::Component, public ITopBar {
public:
    void Init(std::string_view titleMsg, bool isMoneyDrawn) override;
    engine::Label* CrystalLabel() override { return crystals.Get(); }
    engine::Label* RupyLabel() override { return rupies.Get(); }
    void SetBackButtonEvent(std::function<void()> back) override { BackButton->onClick.Set(std::move(back)); }
    void SetTitleLabel(std::string_view text);  // "" keeps the old title
    void SetTitleLabelWidth(int width);         // width of the plate behind the text
    void SetSortingOrder(int sortingOrder);
    void SetTitleSpriteColliderEnabled(bool);  // whether the plate blocks touches

    void ShowCrystalShop(bool isOffered = true);  // call this if the shop may have opened or closed

    // ---- for screens with colours of their own
    using ColorId = ColorCode::eColorCodeId;
    void OverwriteBackLabelGradient(ColorId top, ColorId bottom);
    void CancelOverwriteBackLabelGradient();
    void OverwriteBackLabelEffect(engine::Label::Effect, ColorId, engine::Vec2 distance);
    void CancelOverwriteBackLabelEffect();

    // ---- home shows the player's name in place of the back button
    void ChangeNameWindowMode();
    void SetBackButtonActive(bool);  // also hides the title
    void SetBackButtonEnable(bool);  // also disables the device's back key
    void RestorePosition();          // of the back button, the title and the name
    void SetBattlePoint(int points, bool isMaster);
    void SetActiveBattlePoint(bool);
    engine::Ref<engine::GameObject> TitleObject, NameWindowObject;
    engine::Ref<engine::Button> BackButton, NameWindowBg;
    engine::Ref<engine::Label> NameLabel;
    engine::Ref<engine::Picture> RankTexture, EmblemTexture;

    void Awake() override;
    void Fields(engine::Binder&) override;

private:
    static constexpr int Narrowest = 294, Widest = 504;
    engine::Ref<engine::GameObject> currencies;
    engine::Ref<engine::Button> BuyCrystalButton;
    engine::Ref<engine::Label> BackButtonLabel, BackButtonTitleLabel, rupies, crystals, BattlePointLabel,
        BattlePointTitleLabel;
    engine::Ref<engine::Sprite> _backButtonTitleLabelBG;
    engine::Vec3 _firstPositionBack{0}, _firstPositionTitle{0}, _firstPositionName{0};
};
}  // namespace quivel

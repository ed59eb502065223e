// The strip above menu screens: the way back with the screen's title, or at home who the player is; and what he owns.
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
    void SetTitleLabel(std::string_view text);  // "": the old one stays
    void SetTitleLabelWidth(int width);         // of the plate below it
    void SetSortingOrder(int sortingOrder);
    void SetTitleSpriteColliderEnabled(bool);  // whether the plate can be touched

    void ShowCrystalShop(bool isOffered = true);  // whether it is open may have changed

    // ---- screens with colours of their own
    using ColorId = ColorCode::eColorCodeId;
    void OverwriteBackLabelGradient(ColorId top, ColorId bottom);
    void CancelOverwriteBackLabelGradient();
    void OverwriteBackLabelEffect(engine::Label::Effect, ColorId, engine::Vec2 distance);
    void CancelOverwriteBackLabelEffect();

    // ---- home: the name window stands where others have the way back
    void ChangeNameWindowMode();
    void SetBackButtonActive(bool);  // with the title
    void SetBackButtonEnable(bool);  // and the device's back key
    void RestorePosition();          // of all three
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

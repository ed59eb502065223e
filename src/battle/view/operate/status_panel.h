// A side's play points, evolution points and counts. All values are passed in. The panels only remember the points that
// they showed last.
#pragma once
#include <array>

#include "battle/model/vfx.h"
#include "engine/core/game_object.h"
#include "engine/ui/widget.h"

namespace battle {
class BattlePlayerBase;
class ShownBattle;

class IStatusPanelControl {  // this base class shows nothing
public:
    using Vec3 = engine::Vec3;
    using Object = engine::GameObject;
    virtual ~IStatusPanelControl() = default;
    static IStatusPanelControl& Null();
    virtual Vec3 EpPanelOffScreenPosition() const { return Vec3(0); }
    virtual void SetUp(ShownBattle&) {}
    // shows the counts in the form that the player has chosen
    virtual void ShowStatus(bool /*isNewReplayMoveTurn*/ = false) {}
    // Slides the points in. isNotEPMax3: the side has two evolution points, not three. fixDirection: always use the
    // mirrored form, which is the player's for two points and the opponent's for three.
    virtual void ShowPpEp(bool /*isNotEPMax3*/, bool /*fixDirection*/ = false, bool /*isNewReplay*/ = false) {}
    virtual void HideUI() {}
    virtual void SetDeck(int) {}
    virtual void SetGrave(int) {}
    virtual void HideGrave() {}  // for the whole battle
    virtual void SetHandCount(int) {}
    virtual void ShowStatusPanelAlways() {}
    virtual void HideStatusPanelAlways() {}
    virtual void ShowCommonPanel(bool /*isShown*/) {}  // while the player presses the deck
    virtual void ShowStatusPanelOnBattle() {}          // the player has changed the option
    virtual void SetPp(int /*num*/, int /*max*/, bool /*isNewReplayMoveTurn*/ = false) {}
    virtual void PlayIncreasePpAnimation(int /*oldPp*/, int /*newPp*/) {}
    virtual void SetEp(int /*evo: turns to wait*/, int /*cnt: usable points*/) {}
    virtual int ShownEp() const { return -1; }  // usable points; -1: none were shown yet
    virtual bool IsForTwoPoints() const { return false; }
    virtual Vfx PlayIncreaseMaxEpAnimation(int /*oldMaxEp*/, int /*newEp*/) { return {}; }
    virtual Vfx PlayIncreaseUsableEpAnimation(int /*old*/, int /*gained*/, int /*maxEp*/) { return {}; }
    virtual Vfx PlayDecreaseUsableEpAnimation(int /*old*/, int /*used*/) { return {}; }
    virtual Object* GetPPPanel() const { return nullptr; }
    virtual Object* GetEPIcon() const { return nullptr; }
    virtual Object* GetClassInfoAnchor() const { return nullptr; }
};

// The layouts "Prefab/UI/StatusPanelP" and "StatusPanelE".
class StatusPanelControl : public engine::Component, public IStatusPanelControl {
public:
    void Fields(engine::Binder&) override;
    void SetUp(ShownBattle&) override;
    void ShowStatus(bool isNewReplayMoveTurn) override;
    void ShowPpEp(bool isNotEPMax3, bool fixDirection, bool isNewReplay) override;
    void HideUI() override;
    void SetDeck(int) override;
    void SetGrave(int) override;
    void HideGrave() override;
    void SetHandCount(int) override;
    void ShowStatusPanelAlways() override;
    void HideStatusPanelAlways() override;
    void ShowCommonPanel(bool isShown) override;
    void ShowStatusPanelOnBattle() override;
    void SetPp(int num, int max, bool isNewReplayMoveTurn) override;
    void SetEp(int evo, int cnt) override;
    int ShownEp() const override { return shownEp_; }
    bool IsForTwoPoints() const override { return isForTwoPoints_; }
    Vfx PlayIncreaseMaxEpAnimation(int oldMaxEp, int newEp) override;
    Vfx PlayIncreaseUsableEpAnimation(int old, int gained, int maxEp) override;
    Vfx PlayDecreaseUsableEpAnimation(int old, int used) override;
    Object* GetPPPanel() const override { return PPPanel.Get(); }
    Object* GetEPIcon() const override { return &EpIcon->gameObject(); }

protected:
    using Label = engine::Ref<engine::Label>;
    using Sprite = engine::Ref<engine::Sprite>;
    struct EpLayout {  // positions of icon and points
        Vec3 icon;
        std::array<Vec3, 3> points;
        int count;
    };
    // What differs between the sides.
    virtual bool IsPlayer() const = 0;
    virtual const EpLayout& LayoutOf(bool isTwo) const = 0;
    virtual Vec3 EpPanelPosition() const = 0;
    virtual Vec3 PpPanelOffScreenPosition() const = 0;
    virtual Vec3 PpPanelHiddenPosition() const { return PpPanelOffScreenPosition(); }
    virtual float AlwaysPanelWay() const = 0;  // the distance that it slides in

    std::string GetEvoPanelSprite(bool isNotEpMax3) const;  // depends on the leader's skin
    void ArrangeEp(bool isTwo);
    void ShowEffect(int effectType, const engine::Component& at) const;
    void LayPoints();  // puts the points that the side could have behind those that it has

    engine::Ref<engine::GameObject> StatusPanel, PPPanel, StatusPanelAllwaysDisp, EpPanel;
    Sprite EpPanelSprite, EpIcon, HandCountIconSpriteAlwaysDisp;  // EpPanelSprite is the background of the points
    Label DeckLabel, DeckLabelAlwaysDisp, GraveLabel, GraveLabelAlwaysDisp, HandCountLabelAlwaysDisp;
    Label PPLabel, PPLineLabel, PPMaxLabel, EpLabel;
    std::array<Sprite, 3> EpList;
    Vec3 ppPanelRest_{0}, alwaysPanelRest_{0};
    ShownBattle* battle_ = nullptr;
    int shownEp_ = -1;
    bool isForTwoPoints_ = false;
};

class PlayerStatusPanelControl : public StatusPanelControl {  // its points are the stage's footlights, too
public:
    Vec3 EpPanelOffScreenPosition() const override;
    void SetPp(int num, int max, bool isNewReplayMoveTurn) override;
    void PlayIncreasePpAnimation(int oldPp, int newPp) override;
    Object* GetClassInfoAnchor() const override { return gameObject().Find("AnchorBL"); }

private:
    bool IsPlayer() const override { return true; }
    const EpLayout& LayoutOf(bool isTwo) const override;
    Vec3 EpPanelPosition() const override;
    Vec3 PpPanelOffScreenPosition() const override;
    Vec3 PpPanelHiddenPosition() const override;
    float AlwaysPanelWay() const override { return -350; }
};

class EnemyStatusPanelControl : public StatusPanelControl {
public:
    Vec3 EpPanelOffScreenPosition() const override;
    Object* GetClassInfoAnchor() const override { return gameObject().Find("AnchorTR"); }

private:
    bool IsPlayer() const override { return false; }
    const EpLayout& LayoutOf(bool isTwo) const override;
    Vec3 EpPanelPosition() const override { return {235, -90, 0}; }
    Vec3 PpPanelOffScreenPosition() const override;
    float AlwaysPanelWay() const override { return 350; }
};
}  // namespace battle

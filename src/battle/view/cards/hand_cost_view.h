// How the cost of a card in the hand is shown. Normally the card shows its current cost. If the player wants to see
// both, the card shows the normal cost and the plate beside it the current one. This file also has that plate.
#pragma once
#include <memory>

#include "engine/ui/widget.h"

namespace battle {
class BattleCardView;

// Remembers the normal size of a label, so that it can return to it.
class LabelScaleCache : public engine::Component {
public:
    void CacheDefaultScaleIfNeeded();
    engine::Vec3 ScaleDefault() { return CacheDefaultScaleIfNeeded(), _scaleDefault; }

private:
    bool _isScaleCached = false;
    engine::Vec3 _scaleDefault{1};
};

// Lets a number grow for a moment when it changes.
class RefreshCardParamScale {
public:
    static constexpr float SCALEUP_TIME = 0.1f, SCALEDOWN_TIME = 0.1f, SCALE = 1.43f;
    static void Exec(engine::Label*, int value, bool isUpdateForce = false);
    static void InitAnim(engine::Label*);  // stops the animation and restores the size
};

// "UI/Battle/HandParameter": repeats the numbers of a card whose lower corners are covered.
class HandParameter : public engine::Component {
public:
    using Object = engine::Ref<engine::GameObject>;
    using Label = engine::Ref<engine::Label>;
    enum class IconLayout : std::uint8_t { Simple, FixedUse };
    void Fields(engine::Binder&) override;
    void InitIconPos(IconLayout);
    static IconLayout GetCurrentIconLayout();  // the player's setting

    Object _attackIcon, _lifeIcon, _costIcon;
    Label _attackLabel, _lifeLabel, _costLabel;
    engine::Ref<engine::Sprite> _costSprite;
};

enum class HandCostViewType : std::uint8_t { Simple, FixedUse };
class IHandCostView {
public:
    explicit IHandCostView(BattleCardView& view) : _view(view) {}
    virtual ~IHandCostView() = default;
    static std::unique_ptr<IHandCostView> Make(HandCostViewType, BattleCardView&);
    virtual void OnEnter() {}
    virtual void OnExit() {}
    void UpdateCost(int cost, int fixedUseCost, bool isGenerateInHand, bool playEffect, bool isOnlyFixedUseCost);
    void UpdateCostWithoutFixedUse(int cost);
    virtual void InitAnim();

protected:
    void CreateCostSwitchEffect(bool isGenerateInHand) const;
    virtual void Print(int cost, int fixedUseCost, bool isOnlyFixedUseCost);
    void PrintOnCard(int cost) const;
    BattleCardView& _view;

private:
    int lastCost_ = -1;
    bool _isPrevFixedUseEnable = false;  // whether the card had a different cost than normal at the last update
};
}  // namespace battle

// How the price of a card in the hand is printed: one number on its face, or, if the player wants to see both, the
// usual one there and the one that holds now on the small plate beside it. And that plate. Bodies: hand_cost_view.cpp.
#pragma once
#include <memory>

#include "engine/ui/widget.h"

namespace battle {
class BattleCardView;

// A label's own size, to which it comes back after it has swollen.
class LabelScaleCache : public engine::Component {
public:
    void CacheDefaultScaleIfNeeded();
    engine::Vec3 ScaleDefault() { return CacheDefaultScaleIfNeeded(), _scaleDefault; }

private:
    bool _isScaleCached = false;
    engine::Vec3 _scaleDefault{1};
};

// A number that swells for a moment when it changes.
class RefreshCardParamScale {
public:
    static constexpr float SCALEUP_TIME = 0.1f, SCALEDOWN_TIME = 0.1f, SCALE = 1.43f;
    static void Exec(engine::Label*, int value, bool isUpdateForce = false);
    static void InitAnim(engine::Label*);  // at once as large as ever
};

// "UI/Battle/HandParameter": what a hand shows of its cards while others or the screen's edge hide their lower corners.
class HandParameter : public engine::Component {
public:
    using Object = engine::Ref<engine::GameObject>;
    using Label = engine::Ref<engine::Label>;
    enum class IconLayout : std::uint8_t { Simple, FixedUse };
    void Fields(engine::Binder&) override;
    void InitIconPos(IconLayout);
    static IconLayout GetCurrentIconLayout();  // as the player has set it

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
    bool _isPrevFixedUseEnable = false;  // another price than the usual one was to be paid at the last update
};
}  // namespace battle

/*
 * Prints a card's cost in the hand and lets numbers grow briefly when they change. UpdateCost
 * compares the new cost and the state of fixed use with the last ones, flashes the label if they
 * call for it, and passes on to the virtual Print. The plain view writes on the card alone, while
 * the one for fixed use also writes on the plate that the card's view provides. All these labels
 * go through RefreshCardParamScale, which depends on the usual scale that LabelScaleCache has
 * stored.
 */
#include "battle/view/cards/hand_cost_view.h"

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "engine/tween/tween.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/effects/motion_utils.h"
#include "game/global/places.h"

namespace battle {
using engine::Vec3;

// ---- numbers that grow when they change
void LabelScaleCache::CacheDefaultScaleIfNeeded() {
    // Stores the scale on the first call and ignores later ones. Measured again in the middle of
    // an animation, an enlarged scale would pass for the usual one. The first call must therefore
    // come while the label has its normal size.
    if (!std::exchange(_isScaleCached, true)) _scaleDefault = gameObject().LocalScale();
}
void RefreshCardParamScale::Exec(engine::Label* label, int value, bool isUpdateForce) {
    if (!label) return;
    auto text = std::to_string(value);
    // During recovery the text changes without movement. Otherwise a label moves if its text
    // differs or if the caller forces it.
    if (!BattleManagerBase::IsRecovering() && (isUpdateForce || label->text != text)) {
        auto& object = label->gameObject();
        Vec3 const usual = object.NeedComponent<LabelScaleCache>().ScaleDefault();
        // Ends an earlier animation, which would otherwise work against the new one when two
        // changes follow closely.
        engine::tween::Stop(object);
        engine::tween::ScaleTo(object, {.vector = usual * SCALE, .time = SCALEUP_TIME, .ease = engine::Ease::OutQuad});
        // The delay equals the time of growing, so shrinking begins when the label has reached its
        // full size.
        engine::tween::ScaleTo(
            object, {.vector = usual, .time = SCALEDOWN_TIME, .delay = SCALEUP_TIME, .ease = engine::Ease::InQuad});
    }
    label->text = std::move(text);
}
// Stopping alone could leave the label at a size between the two, so the usual scale is restored
// as well.
void RefreshCardParamScale::InitAnim(engine::Label* label) {
    if (!label) return;
    engine::tween::Stop(label->gameObject());
    label->gameObject().SetLocalScale(label->gameObject().NeedComponent<LabelScaleCache>().ScaleDefault());
}

// ---- the plate
void HandParameter::Fields(engine::Binder& b) {
    b("_attackIcon", _attackIcon), b("_attackLabel", _attackLabel), b("_lifeIcon", _lifeIcon),
        b("_lifeLabel", _lifeLabel);
    b("_costIcon", _costIcon), b("_costLabel", _costLabel), b("_costSprite", _costSprite);
}
// Reads the player's setting on each call and keeps no copy.
HandParameter::IconLayout HandParameter::GetCurrentIconLayout() {
    using Prefs = quivel::PlayerPrefsWrapper;
    return Prefs::GetBool(Prefs::FIXEDUSE_COST_INFO) ? IconLayout::FixedUse : IconLayout::Simple;
}
void HandParameter::InitIconPos(IconLayout layout) {
    struct IconLayoutInfo {
        Vec3 _attackPos, _lifePos, _costPos;
    };
    // Indexed by IconLayout, so the rows must follow its order. The second row lowers the attack
    // icon from 0 to -36 and the life icon from -45.73 to -83.1, and raises the cost icon to 6.3.
    static constexpr IconLayoutInfo ICON_LAYOUT[] = {
        {{0, 0, 0}, {0, -45.73f, 0}, {0, 0, 0}},
        {{0, -36, 0}, {0, -83.1f, 0}, {0, 6.3f, 0}},
    };
    auto const& places = ICON_LAYOUT[int(layout)];
    _attackIcon->SetLocalPosition(places._attackPos);
    _lifeIcon->SetLocalPosition(places._lifePos);
    _costIcon->SetLocalPosition(places._costPos);
}

// ---- costs
void IHandCostView::PrintOnCard(int cost) const {
    RefreshCardParamScale::Exec(_view.CardTemplate().NormalCostLabelTemp.Get(), cost);
}
// The plain view has no place for a cost of fixed use and ignores the other two arguments.
void IHandCostView::Print(int cost, int, bool) { PrintOnCard(cost); }
void IHandCostView::InitAnim() { RefreshCardParamScale::InitAnim(_view.CardTemplate().NormalCostLabelTemp.Get()); }
void IHandCostView::UpdateCost(int cost, int fixedUseCost, bool isGenerateInHand, bool playEffect,
                               bool isOnlyFixedUseCost) {
    bool const isEnabled = _view.Card().IsFixedUseEnable(cost);
    // True if fixed use has just become possible or impossible, or if the cost changes while it is
    // possible. A change from 5 to 3 without fixed use before or after is no switch; from 3 to 5
    // with it is one.
    bool const hasSwitched = (cost != lastCost_ && isEnabled) || isEnabled != _isPrevFixedUseEnable;
    if (playEffect && hasSwitched) CreateCostSwitchEffect(isGenerateInHand);
    // Recorded even when no effect was wanted, so that the next update does not flash for an old
    // change.
    _isPrevFixedUseEnable = isEnabled;
    // If only the cost of fixed use is updated, the last cost is kept, and the next full update is
    // still compared with it.
    if (!isOnlyFixedUseCost) lastCost_ = cost;
    Print(cost, fixedUseCost, isOnlyFixedUseCost);
}
// Goes past Print, so the plate is not touched, and nothing flashes. If fixed use is possible at
// the next UpdateCost, that counts as a switch.
void IHandCostView::UpdateCostWithoutFixedUse(int cost) {
    _isPrevFixedUseEnable = false;
    lastCost_ = cost;
    PrintOnCard(cost);
}
// Flashes the number, without waiting for other effects.
void IHandCostView::CreateCostSwitchEffect(bool isGenerateInHand) const {
    auto const& card = _view.Card();
    auto const& label = _view.CardTemplate().NormalCostLabelTemp;
    // The flash is limited to the player's own cards that are in the hand and not just being
    // drawn, and it is left out during recovery.
    if (!isGenerateInHand || BattleManagerBase::IsRecovering() || !_view.IsPlayer() || !card.IsInHand() ||
        card.IsOnDraw || !label)
        return;
    EffectPlace place(label->gameObject());
    // The card may move while the effect plays, so the effect follows the label.
    place.IsFollow = true;
    _view.Battle().PlayNow(MakeVfx<LoadAndPlayEffectVfx>("stt_act_enhance_1", "se_stt_act_enhance_1", place, 0.0f));
}

namespace {
class HandCostViewFixedUse : public IHandCostView {
public:
    using IHandCostView::IHandCostView;
    void OnEnter() override {
        static constexpr engine::Color ICON_COL_GRAY{130 / 255.f, 130 / 255.f, 130 / 255.f};
        auto* const plate = _view.HandParam();
        // The card's view may have no plate, and each method here that uses it checks for that.
        if (!plate) return;
        plate->_costSprite->color = plate->_costLabel->color = ICON_COL_GRAY;
        plate->_costIcon->SetActive(true);
    }
    void OnExit() override {
        auto* const plate = _view.HandParam();
        if (!plate) return;
        plate->_costIcon->SetActive(false);
        // The label may be hidden in the middle of growing. This puts it back to its usual size
        // for the next time.
        RefreshCardParamScale::InitAnim(plate->_costLabel.Get());
    }
    void InitAnim() override {
        IHandCostView::InitAnim();
        if (auto* plate = _view.HandParam()) RefreshCardParamScale::InitAnim(plate->_costLabel.Get());
    }

protected:
    void Print(int cost, int fixedUseCost, bool isOnlyFixedUseCost) override {
        // When only the cost of fixed use changes, the number on the card stays and the plate
        // alone is written.
        if (!isOnlyFixedUseCost) PrintOnCard(cost);
        if (auto* plate = _view.HandParam()) RefreshCardParamScale::Exec(plate->_costLabel.Get(), fixedUseCost);
    }
};
}  // namespace
// Types other than FixedUse get the plain view. OnEnter is not called here and is left to the
// caller.
std::unique_ptr<IHandCostView> IHandCostView::Make(HandCostViewType type, BattleCardView& view) {
    if (type == HandCostViewType::FixedUse) return std::make_unique<HandCostViewFixedUse>(view);
    return std::make_unique<IHandCostView>(view);
}
}  // namespace battle

// The seven emotes around the player's leader. They are loaded at the first touch and kept.
#include <array>
#include <cmath>
#include <numbers>

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/effects/battle_resource_mgr.h"
#include "battle/view/emotes/emotion_base.h"
#include "battle/view/leaders/leader_character.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/notices/panel_mgr.h"
#include "battle/view/touch/touch_control.h"
#include "engine/tween/tween.h"
#include "engine/ui/widget.h"
#include "framework/util/local_log.h"
#include "game/ui/ui_manager.h"
#include "masterdata/class_character.h"

namespace battle {
namespace {
using engine::GameObject, engine::Ref;
constexpr const char* IconTemplate = "UI/Battle/EmotionIcon";
constexpr int MAX_PLAY_COUNT = 3, EMOTION_KIND_COUNT = 7;
constexpr float ICON_DISTANCE = 240, ICON_HIDE_DURATION_TIME = 0.3f, ICON_HIDE_DELAY_TIME = 1.2f;

struct WheelRow {
    EmotionType type;
    const char *focused, *unfocused;  // names of sprites
};
// The index of a row is also the index in _iconObjects and the place on the half circle, so a new
// order here moves the icons too.
constexpr WheelRow wheel[EMOTION_KIND_COUNT] = {
    {EmotionType::GREET, "battle_btn_emote_greet_on", "battle_btn_emote_greet_off"},
    {EmotionType::THANK, "battle_btn_emote_thank_on", "battle_btn_emote_thank_off"},
    {EmotionType::APOLOGY, "battle_btn_emote_apology_on", "battle_btn_emote_apology_off"},
    {EmotionType::PRAISE, "battle_btn_emote_praise_on", "battle_btn_emote_praise_off"},
    {EmotionType::SURPRISE, "battle_btn_emote_surprise_on", "battle_btn_emote_surprise_off"},
    {EmotionType::CONFUSE, "battle_btn_emote_confuse_on", "battle_btn_emote_confuse_off"},
    {EmotionType::PROVOCATION, "battle_btn_emote_provocation_on", "battle_btn_emote_provocation_off"},
};
// In a half circle from left to right above the leader, who stands at the edge of the screen.
engine::Vec3 WheelPlace(int index) {
    static constexpr float aside = 130, up = 72;
    // Index 0 has the angle pi and is at (-110, 72), index 3 is at the top at (130, 312), and
    // index 6 is at (370, 72).
    float const angle = (1 - float(index) / (EMOTION_KIND_COUNT - 1)) * std::numbers::pi_v<float>;
    return {aside + ICON_DISTANCE * std::cos(angle), up + ICON_DISTANCE * std::sin(angle), -35};
}

class PlayerEmotion final : public EmotionBase<IPlayerEmotion> {
public:
    explicit PlayerEmotion(ShownBattle& battle) : EmotionBase(battle, true) {}
    // Empty until all seven exist, so callers don't meet a missing icon.
    std::span<const Ref<Object>> IconObjects() const override {
        return HasIcons() ? std::span<const Ref<Object>>(_iconObjects) : std::span<const Ref<Object>>();
    }

    // The template is loaded before MakeIcons runs, because GetSharedObject returns at once and
    // doesn't load. Later touches keep the icons and only clear the focus.
    Vfx LoadResource() override {
        if (HasIcons()) return Step([](PlayerEmotion& self) { self.UnfocusAllIcons(); });
        Sequence all = battle_.BattleResourceMgr->LoadShardObject(IconTemplate, false);
        all.Add(Step([](PlayerEmotion& self) { self.MakeIcons(); }));
        return all;
    }
    Vfx ShowButtons() override {
        // Nothing to do if the icons are already visible, for which the first one is asked. During
        // a fade the others are hidden, so all are shown again.
        if (!HasIcons() || (_iconObjects[0]->ActiveSelf() && !_isActiveHideTween)) return {};
        // Marks a showing that was asked for but hasn't run. CancelShowButtons clears the mark,
        // and the step below then leaves the icons as they are.
        _isIconShowReserve = true;
        return Step([](PlayerEmotion& self) {
            if (!std::exchange(self._isIconShowReserve, false)) return;
            self._isActiveHideTween = false;  // shows icons again that are still fading out
            for (auto& icon : self._iconObjects) self.Show(icon);
        });
    }
    void CancelShowButtons() override { _isIconShowReserve = false; }
    Vfx HideButtons(Object* chosen) override {
        // Counted now and taken back when the step runs, so that DebugLogNotHiddenEmoteButton
        // knows that hiding is still to come.
        ++hidesToCome_;
        // Waits until a pending showing has run or was cancelled; if the icons were hidden first,
        // they would appear afterwards and stay. The wait also ends if the emotes were deleted.
        Sequence all = WaitEventVfx::Create([self = std::weak_ptr(self_)] {
            auto const emotes = self.lock();
            return !emotes || !(*emotes)->_isIconShowReserve;
        });
        all.Add(Step([chosen = chosen ? Ref(*chosen) : Ref<Object>()](PlayerEmotion& self) {
            --self.hidesToCome_;
            self.Hide(chosen.Get());
        }));
        return all;
    }

    // ---- selection
    void FocusIcon(Object* icon) override {
        // The touch calls this at each update; without a change the sprites are left alone.
        if (icon == _currentFocusIconObject.Get()) return;
        _currentFocusIconObject = icon ? Ref(*icon) : Ref<Object>();
        UnfocusAllIcons();
        SetIconFocus(icon, true);
    }
    void UnfocusAllIcons() override {
        for (auto& icon : IconObjects()) SetIconFocus(icon.Get(), false);
    }
    std::string GetVoiceTextFromIconObject(Object* icon) const override {
        auto const* row = Row(TypeOf(icon));
        return row ? row->GetText(Side().IsSkinEvolved()) : std::string();
    }
    bool IsContainsEmotionType(EmotionType type) const override { return Row(type); }

    // ---- limit for each turn
    void ResetPlayCount() override { _playCount = 0; }
    void AddPlayCount() override { ++_playCount; }
    // Counts before it compares: calls 1 to 3 of a turn play, and the fourth shows the alert
    // instead. Refused tries count as well.
    Vfx PlayEmotionFromIconObject(Object* icon) override {
        AddPlayCount();
        if (_playCount <= MAX_PLAY_COUNT) return PlayEmotion(TypeOf(icon), DEFAULT_HIDE_TEXT_TIME);
        battle_.PanelMgr->ShowAlert(BattleAlertType::EmoteLimit);
        return {};
    }

    void DebugLogNotHiddenEmoteButton() override {
        int const shown = int(std::ranges::count_if(IconObjects(), [](auto& icon) { return icon->ActiveSelf(); }));
        // Visible icons are in order while the touch lasts, hiding is pending or the chosen one
        // fades.
        if (HasIcons() && (battle_.TouchControl->IsEmoting() || hidesToCome_ > 0 || _isActiveHideTween)) return;
        // Finding all icons hidden arms the log again, so a lasting state is logged once and not
        // at each check.
        if (HasIcons() && !shown)
            _debugLogLimitter = false;
        else if (!std::exchange(_debugLogLimitter, true))
            quivel::LocalLog::AccumulateTraceLog(!HasIcons()          ? "#722006(0)"
                                                 : _isIconShowReserve ? "#722006(1)"
                                                                      : "#722006(2)");
    }

private:
    template <class F>
    Vfx Step(F action) {  // does nothing if the emotes were deleted meanwhile
        return InstantVfx::Create([self = std::weak_ptr(self_), action = std::move(action)] {
            if (auto const emotes = self.lock()) action(**emotes);
        });
    }
    // True for all seven or not at all; if icons were deleted, the next touch loads them anew.
    bool HasIcons() const {
        return std::ranges::all_of(_iconObjects, [](auto& icon) { return bool(icon); });
    }
    int GetIconIndex(const Object* icon) const {
        for (int i = 0; icon && i < EMOTION_KIND_COUNT; ++i)
            if (_iconObjects[std::size_t(i)].Get() == icon) return i;
        return -1;
    }
    // An unknown icon or none has the index -1 and counts as the first row, GREET.
    EmotionType TypeOf(const Object* icon) const { return wheel[std::max(GetIconIndex(icon), 0)].type; }

    void MakeIcons() {
        auto* const original = battle_.BattleResourceMgr->GetSharedObject(IconTemplate);
        auto* const leader = Leader() ? Leader()->GameObject() : nullptr;
        // Two touches in quick succession can both ask for loading; the second then finds the
        // icons here. Without the leader nothing is made, and a later touch tries again.
        if (!original || !leader || HasIcons()) return;
        for (int i = 0; i < EMOTION_KIND_COUNT; ++i) {
            auto& icon = engine::Instantiate(*original, leader);
            icon.SetLayer(leader->layer, true);
            icon.SetLocalPosition(WheelPlace(i));
            icon.SetLocalScale({1.5f, 1.5f, 1});
            // Stored before SetIconFocus, which finds the icon's sprites by its index in this
            // array.
            _iconObjects[std::size_t(i)] = icon;
            if (auto* ui = quivel::UIManager::GetInstance()) ui->AttachAtlas(icon, true);
            SetIconFocus(&icon, false);
            icon.SetActive(battle_.TouchControl->IsEmoting());  // the touch may have ended while they were loaded
        }
    }
    void SetIconFocus(Object* icon, bool isFocused) const {
        int const index = GetIconIndex(icon);
        if (index < 0) return;
        if (auto* sign = icon->Find("Icon"))
            sign->NeedComponent<engine::Sprite>().spriteName =
                isFocused ? wheel[index].focused : wheel[index].unfocused;
    }
    void Show(Ref<Object>& icon) {
        if (!icon) return;
        // The fade has to stop first, as its end would switch the icon off again; it may also have
        // left the alpha below 1.
        engine::tween::Stop(*icon);
        icon->NeedComponent<engine::Panel>().alpha = 1;
        icon->SetActive(true);
    }
    void Hide(Object* chosen) {
        // Only a chosen icon fades: it stays for 1.2 seconds and is switched off after 0.3 more.
        // The others go at once.
        _isActiveHideTween = chosen != nullptr;
        for (auto& icon : _iconObjects)
            if (icon && icon.Get() != chosen) icon->SetActive(false);
        if (!chosen) return;
        engine::tween::AlphaTo(*chosen, {.to = 0,
                                         .time = ICON_HIDE_DURATION_TIME,
                                         .delay = ICON_HIDE_DELAY_TIME,
                                         .onComplete = [self = std::weak_ptr(self_), icon = Ref(*chosen)] {
                                             // Icon and emotes are tested apart, since either may
                                             // have been deleted during the fade.
                                             if (icon) icon->SetActive(false);
                                             if (auto const emotes = self.lock()) (*emotes)->_isActiveHideTween = false;
                                         }});
    }

    // Steps and tweens hold weak copies, which expire when this object is deleted with its strong
    // one.
    std::shared_ptr<PlayerEmotion*> self_ = std::make_shared<PlayerEmotion*>(this);
    std::array<Ref<Object>, EMOTION_KIND_COUNT> _iconObjects;
    Ref<Object> _currentFocusIconObject;
    int _playCount = 0, hidesToCome_ = 0;
    bool _isIconShowReserve = false, _isActiveHideTween = false, _debugLogLimitter = false;
};
}  // namespace
std::unique_ptr<IPlayerEmotion> MakePlayerEmotion(ShownBattle& battle) {
    return std::make_unique<PlayerEmotion>(battle);
}
}  // namespace battle

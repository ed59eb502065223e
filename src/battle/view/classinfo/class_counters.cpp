// The classes whose panels show a counter.
#include "battle/rule_types.h"
#include "battle/view/classinfo/class_infomation_ui.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/status_panel.h"
#include "battle/view/sides/battle_player_view_base.h"
#include "framework/util/system_text.h"
#include "masterdata/cards/card_base_prm.h"

namespace battle {
namespace {
using Base = ClassInfomationUIBase;
using quivel::CardBasePrm;
using quivel::ClanType;
std::string InfoText(std::string_view id) { return std::string(quivel::SystemText::Current().Get(id)); }

class ElfInfomationUI final : public Base {  // counts cards played this turn
public:
    using Base::Base;
    int ClassId() const override { return int(ClanType::ELF); }
    void UpdateInfomation() override { Show(_player.IsSelfTurn ? _player.GetCurrentTurnPlayCount() : 0); }
    void SetUpEvent() override {
        Base::SetUpEvent();
        auto& events = battle_.events.player;
        events.OnAddPlayCardAfterEvent.On(_player, [this](auto&) { UpdateInfomation(); });
        events.OnSpellPlayEvent.On(_player, [this](auto&, auto&) { UpdateInfomation(); });
        // Shows 0 directly instead of going through UpdateInfomation, so the result doesn't depend
        // on whether IsSelfTurn has changed yet. The empty Vfx adds no effect.
        events.OnTurnEndFinish.On(_player, [this](auto&) { return Show(0), Vfx(); });
    }

private:
    void Show(int count) {
        // ClassInformationUIController::Make registers the events before it loads the panel, so an
        // event can come while there is none.
        if (!_infomationUI) return;
        PanelLabel("Label").text = std::to_string(count);
        for (auto const* part : {"ClassIcon", "Label", "What"})  // not the panel, which also has the message
            _infomationUI->FindOrCreate(part).NeedComponent<engine::Widget>().alpha = count > 0 ? 1 : 0.5f;
    }
    std::string_view AlertText() const override { return "Battle_0452"; }
};

// Shows a title and how much is missing to reach a number, with a lock. It is lit once the number is reached.
class LockedInfomationUI : public Base {
public:
    using Base::Base;

protected:
    void SetUpPanel(Object&) override { PanelLabel("Label_1").text = InfoText(Title()); }
    virtual std::string_view Title() const = 0;
    virtual bool IsTitleDimmed() const { return false; }
    // count is what is still missing. With 2 missing, the number and the chain are visible and the
    // lit part is off. At 0 or below it's the reverse, and a negative text doesn't matter because
    // its label is hidden.
    void ShowMissing(int count) {  // hides the lock if count is 0 or less
        if (!_infomationUI) return;
        if (IsTitleDimmed()) PanelLabel("Label_1").alpha = count > 0 ? 0.7f : 1;
        PanelLabel("Label_2").text = std::to_string(count);
        for (auto const* part : {"Label_2", "ChainSprite"}) _infomationUI->FindOrCreate(part).SetActive(count > 0);
        // Find leaves a layout without this part as it is, where FindOrCreate would add an empty
        // object.
        if (auto* lit = _infomationUI->Find("Lit")) lit->SetActive(count <= 0);
    }
};
class DragonInfomationUI final : public LockedInfomationUI {  // counts maximum play points up to seven
public:
    using LockedInfomationUI::LockedInfomationUI;
    int ClassId() const override { return int(ClanType::DRAGON); }
    // Past the limit the difference is negative, and ShowMissing treats that like 0.
    void UpdateInfomation() override { ShowMissing(CardBasePrm::AWAKE_PP - _player.PpTotal); }
    void SetUpEvent() override {
        Base::SetUpEvent();
        battle_.events.player.OnChangePP.On(_player, [this](auto&, int) { UpdateInfomation(); });
    }

private:
    std::string_view Title() const override { return "Battle_0438"; }
    bool IsTitleDimmed() const override { return true; }
    std::string_view AlertText() const override {
        return _player.PpTotal < CardBasePrm::AWAKE_PP ? "Battle_0455" : "Battle_0456";
    }
};
class VampireInfomationUI final : public LockedInfomationUI {  // counts the leader's life down to ten
public:
    using LockedInfomationUI::LockedInfomationUI;
    int ClassId() const override { return int(ClanType::VAMPIRE); }
    void UpdateInfomation() override {
        // The forced state counts as nothing missing at any life. Otherwise a leader 3 above
        // BERSERK_COUNT shows 3, and one at or below it opens the lock.
        ShowMissing(IsForced() ? 0 : _player.Class().Life() - CardBasePrm::BERSERK_COUNT);
    }
    void SetUpEvent() override {
        Base::SetUpEvent();
        battle_.events.card.OnLifeChange.On(_player.Class(), [this](auto&, auto, int, int) { UpdateInfomation(); });
        battle_.events.card.OnBerserkCheck.On(_player.Class(), [this](auto&, bool isNow) -> Vfx {
            UpdateInfomation();
            // The effect belongs to the forced state alone. Reaching the limit by losing life
            // updates the panel without it.
            if (!_infomationUI || !isNow || !IsForced()) return {};
            return MakeVfx<LoadAndPlayEffectVfx>("stt_act_forceberserk_1", "se_stt_act_forceberserk_1", *_infomationUI,
                                                 0.0f);
        });
    }

private:
    bool IsForced() const { return _player.Class().SkillApplyInformation.Has(Ability::ForceBerserk); }
    std::string_view Title() const override { return "Battle_0440"; }
    std::string_view AlertText() const override {
        // The comparison includes the limit itself, as ShowMissing does with a count of 0, so the
        // message and the lock change at the same life.
        return _player.Class().Life() <= CardBasePrm::BERSERK_COUNT || IsForced() ? "Battle_0458" : "Battle_0457";
    }
};

class NecromanceInfomationUI final : public Base {  // counts cards in the cemetery
public:
    using Base::Base;
    int ClassId() const override { return int(ClanType::NECRO); }
    void UpdateInfomation() override {  // changes with the effects on the screen, not with the rules
        // The closure counts when the effect runs, not when the event comes, and it tests the
        // panel at that moment too.
        battle_.PlayNow(InstantVfx::Create([this] {
            int count = 0;
            // The negated test adds 1 for each card that isn't a class card.
            for (auto& card : _player.CemeteryList) count += !card.IsClass();
            if (_infomationUI) PanelLabel("Label_1").text = std::to_string(count);
        }));
    }
    void SetUpEvent() override {
        Base::SetUpEvent();
        auto& events = battle_.events.player;
        // The handler has to return a Vfx, so the comma expression gives an empty one after the
        // update.
        events.OnAddCemeteryAfterEvent.On(_player, [this](auto&) { return UpdateInfomation(), Vfx(); });
        events.OnNecromance.On(_player, [this](auto&, auto&, auto&, int) { UpdateInfomation(); });
        // the card may have come from the cemetery
        events.OnSummonAfterEvent.On(_player, [this](auto&, auto&) { UpdateInfomation(); });
        events.OnDrawCards.On(_player, [this](auto&, int, int, auto&, bool) { UpdateInfomation(); });
    }

private:
    // Makes LoadPanel put the panel at the grave count of the status panel, at full size and
    // without setting a position.
    bool IsGrave() const override { return true; }
    // This panel stands in the place of the status panel's own grave count, so that one is hidden.
    void SetUpPanel(Object&) override { battle_.SideView(IsPlayer()).StatusPanelControl().HideGrave(); }
    std::string_view AlertText() const override { return "Battle_0459"; }
};

class NemesisInfomationUI final : public Base {  // glows while the deck has an even number of cards
public:
    using Base::Base;
    int ClassId() const override { return int(ClanType::NEMESIS); }
    // Updates without the effect. The deck event asks for it, and ShowInfomation passes on what
    // its caller chose.
    void UpdateInfomation() override { Refresh(false); }
    void SetUpEvent() override {
        Base::SetUpEvent();
        battle_.events.player.OnChangeDeckAfterEvent.On(_player, [this](auto&, int, auto&, auto&) { Refresh(true); });
    }

private:
    // An empty deck has 0 cards and counts as even.
    bool IsResonance() const { return _player.DeckCardList.Count() % 2 == 0; }
    // On and Off are two versions of the panel, of which Refresh shows one, so both get the title.
    void SetUpPanel(Object& panel) override {
        for (auto const* label : {"On/Label_1", "Off/Label_1"})
            panel.FindOrCreate(label).NeedComponent<engine::Label>().text = InfoText("Battle_0487");
    }
    void Refresh(bool playEffect) override {
        if (!_infomationUI) return;
        _infomationUI->FindOrCreate("On").SetActive(IsResonance());
        _infomationUI->FindOrCreate("Off").SetActive(!IsResonance());
        // Empties _playVfx while removing the effect, so a later odd count doesn't remove the same
        // one again. When the deck goes from 20 to 19 cards, the glow ends here.
        if (!IsResonance()) return battle_.VfxMgr->RemoveImmediateVfx(std::exchange(_playVfx, {}));
        // The On and Off parts are already switched at this point. Just the effect is left out
        // during recovery or while the panel isn't visible.
        if (!playEffect || BattleManagerBase::IsRecovering() || !_infomationUI->ActiveInHierarchy()) return;
        _playVfx = MakeVfx<LoadAndPlayEffectVfx>("stt_act_resonance_1", "se_stt_act_resonance_1", *_infomationUI, 0.0f);
        battle_.PlayNow(_playVfx);
    }
    std::string_view AlertText() const override { return IsResonance() ? "Battle_0486" : "Battle_0485"; }
    Vfx _playVfx;
};
}  // namespace

// Slot 0 is class id 1, as in ClassCardSigns. The slots filled here are null there, so the order
// in which ClassInfomationUIBase::Make tries the two tables doesn't matter.
ClassInfomationMakers ClassCounters() {
    static constexpr ClassInfomationMaker makers[] = {MakeClassInfomation<ElfInfomationUI>,
                                                      nullptr,
                                                      nullptr,
                                                      MakeClassInfomation<DragonInfomationUI>,
                                                      MakeClassInfomation<NecromanceInfomationUI>,
                                                      MakeClassInfomation<VampireInfomationUI>,
                                                      nullptr,
                                                      MakeClassInfomation<NemesisInfomationUI>};
    return makers;
}
}  // namespace battle

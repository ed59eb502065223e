// What matters to a side beside its leader: how many cards it holds, and a small panel for each class of its deck, with
// a counter or signs on cards while the panel is held. All of it only reads the battle. Bodies:
// class_infomation_ui.cpp; what each class shows: class_counters.cpp, card_signs.cpp (those that mark cards).
#pragma once
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "battle/memory/card_list.h"
#include "engine/ui/widget.h"
#include "masterdata/cards/card_base_prm.h"

namespace quivel {
class QuivelUIButton;
}

namespace battle {
class BattleCardView;
class BattlePlayerBase;
class BattlePlayerView;
class ShownBattle;

class ClassInfomationUIBase {  // by itself: the count of the hand, for what has no panel
public:
    using Object = engine::GameObject;
    struct Order {  // among the panels of its side
        int orderNum = 1, totalInfoNum = 1;
    };
    static constexpr int HAND_CARD_WARNING_COLOR_BORDER = 7;
    ClassInfomationUIBase(ShownBattle& battle, BattlePlayerBase& player, Order order)
        : battle_(battle), _player(player), order_(order) {}
    virtual ~ClassInfomationUIBase() = default;
    static std::unique_ptr<ClassInfomationUIBase> Make(ShownBattle&, BattlePlayerBase&, Order, int classId);
    virtual int ClassId() const { return 0; }  // 0: it has no panel

    virtual void LoadResources(Object& parent);
    virtual void SetUpEvent();
    virtual void UpdateInfomation() {}  // what the panel counts
    void UpdateHandCardCount();
    void ShowInfomation(bool playEffect);
    void HideInfomation();
    virtual void HideOtherInfomation() { HideAlert(); }
    virtual void SetTouchable(bool);
    void SetIsSelect(bool flg) { _isSelectNow = flg; }
    void SetInCardFocus(bool flg) { _inCardFocus = flg; }
    void UpdateStatusPanelOnBattle();  // the player has changed the option to see all counts always
    Object* GetInfomationUI() const { return _infomationUI.Get(); }

    static engine::Vec3 GetClassInfomationPosition(bool isPlayer, Order, bool isAlwaysShown);
    static engine::Color GetHandCardCountColor(int count);

protected:
    // ---- what classes do differently
    virtual void SetUpPanel(Object&) {}
    virtual std::string_view AlertText() const { return {}; }  // while the panel is held; none: nothing to tell
    virtual void ShowOther() {}                                // signs on cards, likewise
    virtual void HideOther();                                  // also from cards that have left meanwhile
    virtual void Refresh(bool /*playEffect*/) { UpdateInfomation(); }

    bool IsPlayer() const;
    BattlePlayerView& LocalView() const;  // its player holds the panels of both sides
    bool CanShowOtherInfo() const;
    CardList SelectOtherInfoTarget(const CardList&) const;  // without those that stand before everything
    engine::Label& PanelLabel(const char* name) const;
    // A sign on a card: made once, shown from then on. None for a card that is not seen.
    Object* SignOn(const BattleCardBase&, const std::string& name, const std::string& path);
    static Object& CopyOf(const std::string& path, Object& parent);
    static constexpr float CardUnit = 4;  // a card's units in one of those that places of signs are given in

    ShownBattle& battle_;
    BattlePlayerBase& _player;
    engine::Ref<Object> _infomationUI;
    engine::Ref<quivel::QuivelUIButton> _informationButton;
    Order order_;

private:
    void ShowAlert();
    void HideAlert();
    void LoadPanel(Object& parent);
    bool _isSelectNow = false, _inCardFocus = false;
    std::vector<engine::Ref<Object>> signs_;
    engine::Ref<Object> _alertObject, _handCount;
    engine::Ref<engine::Label> _handCountLabel;
    engine::Ref<engine::Sprite> _handCountIcon;
};

std::vector<int> ClassesShownFor(const ShownBattle&, bool isPlayer);  // in the order of their panels

// All panels of one side.
class ClassInformationUIController {
public:
    explicit ClassInformationUIController(std::vector<std::unique_ptr<ClassInfomationUIBase>> list)
        : _classInformationUIList(std::move(list)) {}
    static std::unique_ptr<ClassInformationUIController> Make(ShownBattle&, BattlePlayerBase&,
                                                              engine::GameObject& parent);

    void ShowInfomation(bool playEffect) const {
        for (auto& each : _classInformationUIList) each->ShowInfomation(playEffect);
    }
    void UpdateInfomation() const {
        for (auto& each : _classInformationUIList) each->UpdateInfomation();
    }
    void UpdateHandCardCount() const {
        for (auto& each : _classInformationUIList) each->UpdateHandCardCount();
    }
    void HideInfomation() const {
        for (auto& each : _classInformationUIList) each->HideInfomation();
    }
    void HideOtherInfomation() const {
        for (auto& each : _classInformationUIList) each->HideOtherInfomation();
    }
    void SetIsSelect(bool isSelect) const {
        for (auto& each : _classInformationUIList) each->SetIsSelect(isSelect);
    }
    void SetInCardFocus(bool inCardFocus) const {
        for (auto& each : _classInformationUIList) each->SetInCardFocus(inCardFocus);
    }
    void SetTouchable(bool isTouchable) const {
        for (auto& each : _classInformationUIList) each->SetTouchable(isTouchable);
    }
    void UpdateStatusPanelOnBattle() const {
        for (auto& each : _classInformationUIList) each->UpdateStatusPanelOnBattle();
    }

private:
    std::vector<std::unique_ptr<ClassInfomationUIBase>> _classInformationUIList;
};

// ---- the classes' own
using ClassInfomationMaker = std::unique_ptr<ClassInfomationUIBase> (*)(ShownBattle&, BattlePlayerBase&,
                                                                        ClassInfomationUIBase::Order);
template <class T>
std::unique_ptr<ClassInfomationUIBase> MakeClassInfomation(ShownBattle& battle, BattlePlayerBase& player,
                                                           ClassInfomationUIBase::Order order) {
    return std::make_unique<T>(battle, player, order);
}
using ClassInfomationMakers = std::span<const ClassInfomationMaker, quivel::ClassCount>;
ClassInfomationMakers ClassCounters();  // by class, from 1; none for those below
ClassInfomationMakers ClassCardSigns();

// The tokens that come into play when the card is destroyed, in the order in which its skills name them.
std::vector<int> GetLastWordSummonCard(const BattleCardBase&);
}  // namespace battle

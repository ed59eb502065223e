// The displays beside a leader: the number of cards in the hand, and a small panel for each class of the deck. A panel
// shows a counter, or marks cards while the player presses it. They only read the battle. The classes are implemented
// in class_counters.cpp and card_signs.cpp.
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

class ClassInfomationUIBase {  // the base class only counts the hand; used for classes without a panel
public:
    using Object = engine::GameObject;
    struct Order {  // position among the panels of its side
        int orderNum = 1, totalInfoNum = 1;
        bool hasGrave = false;  // one of the panels counts the cemetery. It isn't in the same place as the others
        bool IsAlone() const { return totalInfoNum - int(hasGrave) < 2; }
    };
    static constexpr int HAND_CARD_WARNING_COLOR_BORDER = 7;
    ClassInfomationUIBase(ShownBattle& battle, BattlePlayerBase& player, Order order)
        : battle_(battle), _player(player), order_(order) {}
    virtual ~ClassInfomationUIBase() = default;
    static std::unique_ptr<ClassInfomationUIBase> Make(ShownBattle&, BattlePlayerBase&, Order, int classId);
    virtual int ClassId() const { return 0; }  // 0: no panel

    virtual void LoadResources(Object& parent);
    virtual void SetUpEvent();
    virtual void UpdateInfomation() {}  // updates the counter
    void UpdateHandCardCount();
    void ShowInfomation(bool playEffect);
    void HideInfomation();
    virtual void HideOtherInfomation() { HideAlert(); }
    virtual void SetTouchable(bool);
    void SetIsSelect(bool flg) { _isSelectNow = flg; }
    void SetInCardFocus(bool flg) { _inCardFocus = flg; }
    void UpdateStatusPanelOnBattle();  // the player has changed the option to always show all counts
    Object* GetInfomationUI() const { return _infomationUI.Get(); }

    static engine::Vec3 GetClassInfomationPosition(Order);
    static engine::Color GetHandCardCountColor(int count);

protected:
    // ---- differences between classes
    virtual bool IsGrave() const { return false; }  // takes the place of the number of cards in the cemetery
    virtual void SetUpPanel(Object&) {}
    virtual std::string_view AlertText() const { return {}; }  // the message while the panel is pressed; empty: none
    virtual void ShowOther() {}                                // marks cards while the panel is pressed
    virtual void HideOther();                                  // also removes marks from cards that have left
    virtual void Refresh(bool /*playEffect*/) { UpdateInfomation(); }

    bool IsPlayer() const;
    BattlePlayerView& LocalView() const;  // the local player can press the panels of both sides
    bool CanShowOtherInfo() const;
    CardList SelectOtherInfoTarget(const CardList&) const;  // leaves out cards that are shown in close-up
    engine::Label& PanelLabel(const char* name) const;
    // A mark on a card. It is made on the first call and shown again later. None if the card has no view.
    Object* SignOn(const BattleCardBase&, const std::string& name, const std::string& path);
    static Object& CopyOf(const std::string& path, Object& parent);
    static constexpr float CardUnit = 4;  // converts the units of marks to those of a card

    ShownBattle& battle_;
    BattlePlayerBase& _player;
    engine::Ref<Object> _infomationUI;
    engine::Ref<quivel::QuivelUIButton> _informationButton;
    Order order_;

private:
    void ShowAlert();
    void HideAlert();
    void LoadPanel(Object& parent);
    float SizeOfSign() const;
    Object& PlaceOfCount(const std::string& name) const;  // on the leader's box
    bool _isSelectNow = false, _inCardFocus = false;
    std::vector<engine::Ref<Object>> signs_;
    engine::Ref<Object> _alertObject, _handCount;
    engine::Ref<engine::Label> _handCountLabel;
    engine::Ref<engine::Sprite> _handCountIcon;
};

std::vector<int> ClassesShownFor(const ShownBattle&, bool isPlayer);  // in the order of the panels

// All class panels of one side.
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

// ---- functions that make the panels
using ClassInfomationMaker = std::unique_ptr<ClassInfomationUIBase> (*)(ShownBattle&, BattlePlayerBase&,
                                                                        ClassInfomationUIBase::Order);
template <class T>
std::unique_ptr<ClassInfomationUIBase> MakeClassInfomation(ShownBattle& battle, BattlePlayerBase& player,
                                                           ClassInfomationUIBase::Order order) {
    return std::make_unique<T>(battle, player, order);
}
using ClassInfomationMakers = std::span<const ClassInfomationMaker, quivel::ClassCount>;
ClassInfomationMakers ClassCounters();  // indexed by class number - 1; none if the class is in the other list
ClassInfomationMakers ClassCardSigns();

// The tokens that are summoned when the card is destroyed, in the order of its skills.
std::vector<int> GetLastWordSummonCard(const BattleCardBase&);
}  // namespace battle

// The stack of panels at a side's edge that names the cards whose skills have just acted. New ones slide in, older ones
// make room. A card's skills of one round share a panel. Bodies: side_log_control.cpp.
#pragma once
#include <array>
#include <memory>
#include <string>
#include <vector>

#include "battle/model/vfx.h"
#include "engine/ui/widget.h"

namespace battle {
class BattleCardBase;
class ShownBattle;
class SkillBase;
struct SideLogLine;

class SideLogControl : public engine::Component {  // "Prefab/UI/SideLogP" and "SideLogE"
public:
    static constexpr int PANEL_MAX = 6;
    struct Skill {
        Skill() = default;  // none: the card itself
        explicit Skill(const SkillBase*);
        int id = 0;  // within its battle
        bool isOnSummon = false, isInvoked = false;
    };
    struct Line {
        const BattleCardBase* card;
        Skill skill;
        std::string cardName, description;
        bool isSelect = false;  // the player chooses its targets: it stays until he has
        int run = 0;            // of the side's skills: see Run
    };
    void Fields(engine::Binder&) override;
    void Start() override { MakePanels(); }
    void Update() override;
    bool ShowLog(const Line&);                                              // false: it is told already
    void HideLog(const BattleCardBase&, bool isTransformSelect = false);    // slides out
    void RemoveLog(const BattleCardBase&, bool isTransformSelect = false);  // is gone
    void RemoveAllLog();
    int Count() const { return int(PanelOnList.size()); }

    // What skills say while they run together is shown much later. Lines of different runs never stand for each other.
    int Run = 0;

private:
    struct SideLog {
        const BattleCardBase* Card;
        int cardId;
        bool IsSelect;
        std::vector<int> _skills;
        int _repeatCount = 0;
        bool CheckShowSideLog(const Skill&);
        bool IsContain(const BattleCardBase&, bool isTransformSelect) const;
    };
    struct Panel {
        engine::Ref<engine::GameObject> object;
        std::shared_ptr<SideLog> entry;  // none: it is free
        bool isOn = false;               // else it slides out
    };
    void MakePanels();
    void Remove(std::size_t place);
    int FindOldest(const BattleCardBase&, bool isTransformSelect) const;  // place in PanelOnList; -1: none
    engine::Ref<engine::GameObject> original_;
    std::array<Panel, PANEL_MAX> PanelList;
    std::vector<Panel*> PanelOnList;  // the newest first
    std::shared_ptr<SideLog> _lastSideLog;
    int lastRun_ = -1;
    bool isMade_ = false;
    engine::Vec3 BasePos{0};
    engine::Vec2 PanelSize{0};
};

// For three seconds. recorded: of a battle that is played back, where no skill is at hand; isSelect: until StopSideLog.
Vfx ShowSideLogVfx(ShownBattle&, const BattleCardBase&, const SideLogLine&, SideLogControl::Skill recorded = {},
                   bool isSelect = false);
Vfx ShowSelectSideLogVfx(ShownBattle&, const BattleCardBase&, const SkillBase&, bool isEvolve);  // until StopSideLog
}  // namespace battle

// The panels at the edge of the screen that name cards whose skills have just acted. New panels slide in and move the
// older ones. The skills of one card in one run share a panel.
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

class SideLogControl : public engine::Component {  // the layouts "Prefab/UI/SideLogP" and "SideLogE"
public:
    static constexpr int PANEL_MAX = 6;
    struct Skill {
        Skill() = default;  // no skill: the entry is about the card itself
        explicit Skill(const SkillBase*);
        int id = 0;  // unique in the battle
        bool isOnSummon = false, isInvoked = false;
    };
    struct Line {
        const BattleCardBase* card;
        Skill skill;
        std::string cardName, description;
        bool isSelect = false;  // stays until the player has chosen the targets
        int run = 0;            // which run of skills it belongs to (see Run)
    };
    void Fields(engine::Binder&) override;
    void Start() override { MakePanels(); }
    void Update() override;
    bool ShowLog(const Line&);                                              // false if it is already shown
    void HideLog(const BattleCardBase&, bool isTransformSelect = false);    // slides out
    void RemoveLog(const BattleCardBase&, bool isTransformSelect = false);  // disappears at once
    void RemoveAllLog();
    int Count() const { return int(PanelOnList.size()); }

    // Number of the current run of skills. Entries are shown much later than the skills run, and entries of different
    // runs are never merged.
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
        std::shared_ptr<SideLog> entry;  // none: the panel is free
        bool isOn = false;               // false: the panel is sliding out
    };
    void MakePanels();
    void Remove(std::size_t place);
    int FindOldest(const BattleCardBase&, bool isTransformSelect) const;  // index in PanelOnList; -1: none
    engine::Ref<engine::GameObject> original_;
    std::array<Panel, PANEL_MAX> PanelList;
    std::vector<Panel*> PanelOnList;  // newest first
    std::shared_ptr<SideLog> _lastSideLog;
    int lastRun_ = -1;
    bool isMade_ = false;
    engine::Vec3 BasePos{0};
    engine::Vec2 PanelSize{0};
};

// Shows an entry for three seconds, or until StopSideLog if isSelect is set. recorded: used by replays, which have no
// skill object.
Vfx ShowSideLogVfx(ShownBattle&, const BattleCardBase&, const SideLogLine&, SideLogControl::Skill recorded = {},
                   bool isSelect = false);
Vfx ShowSelectSideLogVfx(ShownBattle&, const BattleCardBase&, const SkillBase&, bool isEvolve);  // until StopSideLog
}  // namespace battle

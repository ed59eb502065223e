// Skills that have just acted, beside the table. This form lists none.
#pragma once
namespace battle {
class BattleCardBase;
struct SideLogLine;

class SideLogControl {
public:
    virtual ~SideLogControl() = default;
    virtual void ShowLog(const SideLogLine&) {}
    virtual void HideLog(const BattleCardBase&, bool /*isTransformSelect*/) {}
    virtual void RemoveLog(const BattleCardBase&, bool /*isTransformSelect*/) {}
    virtual void RemoveAllLog() {}
};
}  // namespace battle

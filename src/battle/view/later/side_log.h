// Skills that have just acted, beside the table. This form lists none.
#pragma once
namespace battle {
struct SideLogLine;

class SideLogControl {
public:
    virtual ~SideLogControl() = default;
    virtual void ShowLog(const SideLogLine&) {}
    virtual void RemoveAllLog() {}
};
}  // namespace battle

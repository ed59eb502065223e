// All running routines. Only the world and the components use this.
#pragma once
#include <vector>

#include "component.h"
#include "routine.h"

namespace engine {
struct Clock;

struct RoutineState : std::enable_shared_from_this<RoutineState> {
    Routine root;
    Routine::Handle top;  // the innermost routine, which continues next
    Wait wait;
    double due = 0;
    int frame = 0;  // when the wait began
    Component* host = nullptr;
    bool again = false, running = false, ended = false;  // again: another routine continues at once
    std::exception_ptr error;                            // thrown by the condition
    std::vector<std::weak_ptr<RoutineState>> waiters;
};

class RoutineList {
public:
    explicit RoutineList(const Clock& clock) : clock_(clock) {}
    RunningRoutine Start(Component& host, Routine);
    void Run();  // continues routines that wait for frames, times and conditions
    void Run(Wait::Kind);
    void Stop(const std::shared_ptr<RoutineState>&);
    void StopAll(const Component& host);
    static RoutineList& Get();

private:
    template <class IsReady>
    void Pass(IsReady);
    void Resume(const std::shared_ptr<RoutineState>&);
    void End(RoutineState&);
    const Clock& clock_;
    std::vector<std::shared_ptr<RoutineState>> all_;
    std::vector<std::weak_ptr<RoutineState>> ready_;  // routines whose awaited routine has ended
    int ended_ = 0;
};
}  // namespace engine

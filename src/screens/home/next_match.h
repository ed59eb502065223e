// Whoever doesn't come to his match in a tournament within ten minutes has lost it. So he hears of it wherever he is,
// except while he plays against somebody: there the result tells him.
#pragma once
#include "engine/core/component.h"

namespace quivel {
struct GatheringInfo;

class NextMatchNotice : public engine::Component {
public:
    static void Await();  // home has just told; from now on this does, as long as there are screens
    // Likewise, for whoever looks at his gathering or is in one of its rooms: home may not know of it, and after a restart
    // he comes there without seeing home.
    static void Await(const GatheringInfo&);
    static void AwaitWithoutHome();  // he resumes a battle as the game starts: only home says whether he takes part
    static void LookNow();           // a message has come
    void Update() override;

private:
    static NextMatchNotice& Get();
    void Tell();
    double looksAt_ = 0, tellsAt_ = 0;
};
}  // namespace quivel

// Whoever doesn't come to his match in a tournament within ten minutes has lost it. So he hears of it wherever he is,
// except while he plays against somebody: there the result tells him.
#pragma once
#include "engine/core/component.h"

namespace quivel {
struct GatheringInfo;

class NextMatchNotice : public engine::Component {
public:
    static void Await();                      // home has just told; from now on this does, as long as there are screens
    static void Await(const GatheringInfo&);  // likewise, for whoever looks at his gathering: home may not know of it
    // He goes on with a battle, or in a room, as the game starts: only home says whether he takes part.
    static void AwaitWithoutHome();
    static void LookNow();  // a message has come
    void Update() override;

private:
    static NextMatchNotice& Get();
    void Tell();
    double looksAt_ = 0, tellsAt_ = 0;
};
}  // namespace quivel

// After a failed test, cancels all faults and results that it has ordered from the sample server, so that they don't
// affect the next test.
#include "framework/booted_game.h"

namespace quivel {
namespace {
struct CalmAfterFailures : testing::EmptyTestEventListener {
    void OnTestEnd(const testing::TestInfo& test) override {
        if (!test.result()->Failed()) return;
        Folder const folder;
        Game(folder.path).Admin("calm", "{}");
    }
};
bool const isFollowing = [] {
    testing::UnitTest::GetInstance()->listeners().Append(new CalmAfterFailures);
    return true;
}();
}  // namespace
}  // namespace quivel

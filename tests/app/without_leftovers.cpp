// Answers and faults that a failed test has ordered from the sample server, and never met, would befall the next test.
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

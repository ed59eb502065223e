/*
 * Sends an exchange request; on success it opens the message naming what was received, then runs
 * the caller's follow-up.
 */
#include "screens/shop/exchange/send_exchange.h"

#include "game/ui/ui_host.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/product_parts.h"

namespace quivel {
void SendExchange(const TaskPtr& task, const std::string& got, std::function<void()> done,
                  std::function<void()> refused) {
    auto tell = [got, done = std::move(done)] {
        UiHost::Get().OpenDialog({.title = Text("Common_0021"), .text = Text("Shop_0155", {got}), .isWrapText = true});
        done();
    };
    // A failure whose resultCode is 0 doesn't count as a refusal, so refused isn't run.
    AskServer(task, std::move(tell), [refused = std::move(refused), raw = task.get()] {
        if (refused && raw->resultCode) refused();
    });
}
std::string TextOf(const Price& price) {
    auto const names = GetRewardNames({int(price.type), price.id, price.number});
    return Text("Shop_0129", {names.type, names.detail});
}
}  // namespace quivel

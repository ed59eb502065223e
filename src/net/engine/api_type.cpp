#include "net/engine/api_type.h"

#include <array>

namespace quivel {
namespace {
constexpr std::array<std::string_view, ApiType::Count> paths{
#define API(name, path) path,
#include "net/engine/api_paths.inc"
#undef API
};
constexpr std::array<std::string_view, int(OndriNetworkDefine::ApiType::Count)> frameworkPaths{
    "tool/signup",
    "check/game_start",
    "check/special_title",
    "payment/item_list",
    "payment/start",
    "payment/cancel",
    "payment/finish",
    "payment/send_log",
    "payment_pc/item_list",
    "payment_pc/start",
    "payment_pc/cancel",
    "payment_pc/finish",
    "payment_pc/steam_get_user_info",
    "payment_pc/steam_micro_txn_init",
    "account/update_birth",
    "account/chain_by_social_account",
    "account/get_by_social_account",
    "account/publish_transition_code",
    "account/chain_by_transition_code",
    "account/get_by_transition_code",
    "account/get_facebook_nonce"};
static_assert(ApiType::Load == 1 && ApiType::SendAllTraceLog == 377 && ApiType::TreasureOpenSpecialTreasureBox == 479);
static_assert(!frameworkPaths.back().empty());
}  // namespace

std::string_view ApiType::ApiList(Type type) {
    return type >= 0 && type < Count ? paths[std::size_t(type)] : std::string_view();
}
std::string_view OndriNetworkDefine::ApiUrlList(ApiType type) { return frameworkPaths.at(std::size_t(type)); }
}  // namespace quivel

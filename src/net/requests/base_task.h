// A request to the game server. Its path comes from ApiType, and its answer is only read after a success.
#pragma once
#include "net/engine/api_type.h"
#include "net/engine/network_task.h"

namespace quivel {
class BaseTask : public NetworkTask {
public:
    explicit BaseTask(ApiType::Type type = ApiType::Load, RequestTraits traits = {}) : type(type), traits_(traits) {
        if (traits.isSilent) SkipAllNetworkChecks();
    }
    std::string_view Path() const override { return ApiType::ApiList(type); }
    std::string Url() const override;
    RequestTraits Traits() const override { return traits_; }
    int Parse() override;
    ApiType::Type type;

    // For answers that say that the battle has ended long ago.
    static void DeleteRecoveryFileIfBattleAlreadyEnded(int resultCode);

protected:
    virtual void Read(const engine::Json& /*data*/) {}

private:
    RequestTraits traits_;
};
}  // namespace quivel

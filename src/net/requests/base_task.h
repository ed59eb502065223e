// A request of the game: its path comes from the catalogue, its answer is read only after a success.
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

    // After a battle that was over long ago.
    static void DeleteRecoveryFileIfBattleAlreadyEnded(int resultCode);

protected:
    virtual void Read(const engine::Json& /*data*/) {}

private:
    RequestTraits traits_;
};
}  // namespace quivel

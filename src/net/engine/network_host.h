// What the request engine asks of the program around it.
#pragma once
#include <string>
#include <string_view>

namespace quivel {
struct INetworkHost {
    virtual ~INetworkHost() = default;
    virtual std::string GraphicsDeviceName() { return {}; }  // with the marks of the textures it can read
    virtual std::string Carrier() { return {}; }             // of a mobile connection
    virtual std::string KeyChainViewerId() { return {}; }
    virtual std::string AdvertisingId() { return {}; }

    virtual bool IsBattle() { return false; }               // in its main phase
    virtual bool IsNormalNetworkBattle() { return false; }  // against another player
    virtual void DeleteRecoveryFile() {}                    // of a battle that can't go on any more
    virtual void ShowRejectLogin() {}                       // a partner refused the account

    // The trace log: names, sizes and codes of requests, never what they carry.
    virtual void AccumulateTraceLog(std::string_view line);
    virtual void AccumulateLastTraceLog(std::string_view) {}
    virtual void SubmitAccumulateLastTraceLog() {}

    static INetworkHost& Current();
    static void Use(INetworkHost*);  // none: one that knows nothing
};
}  // namespace quivel

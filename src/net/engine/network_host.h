// What the request engine asks of the game above it.
#pragma once

namespace quivel {
struct INetworkHost {
    virtual ~INetworkHost() = default;
    virtual bool IsBattle() { return false; }               // in its main phase
    virtual bool IsNormalNetworkBattle() { return false; }  // against another player
    virtual void DeleteRecoveryFile() {}                    // of a battle that can't go on any more
    virtual void ShowRejectLogin() {}                       // a partner refused the account

    static INetworkHost& Current();
    static void Use(INetworkHost*);  // none: one that knows nothing
};
}  // namespace quivel

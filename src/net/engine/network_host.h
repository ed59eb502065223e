// What the request engine needs from the game.
#pragma once

namespace quivel {
struct INetworkHost {
    virtual ~INetworkHost() = default;
    virtual bool IsBattle() { return false; }               // a battle is in its main phase
    virtual bool IsNormalNetworkBattle() { return false; }  // against another player
    virtual void DeleteRecoveryFile() {}                    // of a battle that can't be resumed any more
    virtual void ShowRejectLogin() {}                       // a partner company has refused the account

    static INetworkHost& Current();
    static void Use(INetworkHost*);  // none: the base class
};
}  // namespace quivel

// The requests to the game's servers.
#pragma once
#include <string_view>

namespace quivel {
struct ApiType {
    enum Type {
#define API(name, path) name,
#include "net/engine/api_paths.inc"
#undef API
        Count
    };
    static std::string_view ApiList(Type);  // its path; empty if it can't be sent
};

// Requests for sign-up, sign-in, account transfer and payment. "Ondri" in names means the framework.
struct OndriNetworkDefine {
    // clang-format off
    enum class ApiType {
        SignUp, GameStartCheck, CheckSpecialTitle, PaymentItemList, PaymentStart, PaymentCancel, PaymentFinish,
        PaymentSendLog, PaymentPCItemList, PaymentPCStart, PaymentPCCancel, PaymentPCFinish, SteamGetUserInfo,
        SteamMicroTxnInit, BirthUpdate, AccountMigration, GetGameDataBySocialAccount, GetTransitionCode,
        TransitionCodeMigration, GetGameDataByTransitionCode, GetFacebookNonce, Count
    };
    // clang-format on
    static std::string_view ApiUrlList(ApiType);

    enum class ACCOUNT_TYPE { NONE, GOOGLE_PLAY, GAME_CENTER, FACEBOOK, DMM, STEAM, APPLE_ID };
    enum class CONNECT_TYPE {
        SOCIAL_ACCOUNT_CONNECT = 1,
        SOCIAL_ACCOUNT_DISCONNECT,
        SOCIAL_ACCOUNT_GAME_DATA_UPDATE,
        TRANS_CODE_GAME_DATA_UPDATE
    };

    // Result codes of answers.
    static constexpr int API_RESULT_SUCCESS_CODE = 1;
    static constexpr int RC_OPEN_ROOM_SET_DECK_IN_BATTLE_PHASE = 1768;  // these two also count as success
    static constexpr int RESULT_CODE_ALREADY_BATTLE_RESULT = 3502;
    static constexpr int RESULT_CODE_DATABASE_ERROR = 100;
    static constexpr int RESULT_CODE_MAINTENANCE_COMMON = 101;
    static constexpr int RESULT_CODE_SERVER_ERROR = 102;
    static constexpr int API_RESULT_SESSION_ERROR = 201;
    static constexpr int RESULT_CODE_ACCOUNT_BLOCK_ERROR = 203;
    static constexpr int API_RESULT_VERSION_ERROR = 204;
    static constexpr int RESULT_CODE_PROCESSED_ERROR = 213;
    static constexpr int RESULT_CODE_ACCOUNT_LIMITED_BLOCK_ERROR = 217;
    static constexpr int RESULT_CODE_PAYMENT_VALIDATION_ERROR = 308;
    static constexpr int RESULT_CODE_DMM_ONETIMETOKEN_EXPIRED = 317;
    static constexpr int RESULT_CODE_VELKAN_ACCOUNT_BLOCK_ERROR = 330;
    static constexpr int RESULT_CODE_SOLO_PLAY_ALREADY_FINISH = 1352;
    static constexpr int RESULT_CODE_MAINTENANCE_CARD_TWO_PICK = 1710;
    static constexpr int RESULT_CODE_MAINTENANCE_CARD_OPEN_SIX = 5013;
    static constexpr int RESULT_CODE_MAINTENANCE_FROM = 2000, RESULT_CODE_MAINTENANCE_TO = 2999;
};

struct NetworkUtil {
    static constexpr int SYSTEM_ERROR_MAX = 1000;
    static constexpr bool IsSystemError(int errorCode) {
        return (errorCode >= 0 && errorCode <= SYSTEM_ERROR_MAX) || (errorCode >= 2200 && errorCode <= 2299);
    }
};
}  // namespace quivel

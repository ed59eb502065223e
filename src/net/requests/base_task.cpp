/*
 * Builds the address of a request and handles its answer. Parse takes the server time and changed
 * goods from every answer, but passes the data to Read only after a success. Other result codes
 * may remove the recovery file.
 */
#include "net/requests/base_task.h"

#include "engine/data/json.h"
#include "framework/custom_preference.h"
#include "framework/util/system_text.h"
#include "masterdata/player_static_data.h"
#include "net/engine/network_host.h"
#include "net/requests/home/received_reward.h"

namespace quivel {
std::string BaseTask::Url() const {
    bool const isDeckBuilder = type == ApiType::GenerateDeckCode || type == ApiType::GetDeckInfoFromDeckCode ||
                               type == ApiType::GenerateDeckImage;
    std::string path(Path());
    // Only paths with the three characters {0} get the language text; others stay as they are.
    if (auto const language = path.find("{0}"); language != path.npos)
        path.replace(language, 3, SystemText::Current().Get("System_0045"));
    return (isDeckBuilder ? CustomPreference::GetDeckBuilderServerURL() : CustomPreference::GetApplicationServerURL()) +
           path;
}

int BaseTask::Parse() {
    PlayerStaticData::UserTime.Set(getDataHeader()["servertime"].ToLong());
    // any answer may contain changed goods
    if (auto* const goods = Data().Find("reward_list")) UpdateHaveUserGoodsNum(*goods);
    if (IsResultSuccess())
        Read(Data());
    else
        DeleteRecoveryFileIfBattleAlreadyEnded(resultCode);
    // The caller gets the code unchanged, also after a failure, so overrides can react to it.
    return resultCode;
}

void BaseTask::DeleteRecoveryFileIfBattleAlreadyEnded(int resultCode) {
    if (resultCode == OndriNetworkDefine::RESULT_CODE_SOLO_PLAY_ALREADY_FINISH)
        INetworkHost::Current().DeleteRecoveryFile();
}
}  // namespace quivel

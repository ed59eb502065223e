#include "net/game_network.h"

#include "engine/core/world.h"
#include "framework/boot/software_reset.h"
#include "framework/game_link.h"
#include "framework/toolbox.h"
#include "masterdata/player_records.h"
#include "net/account/certification.h"
#include "net/engine/crypt_aes.h"
#include "net/engine/network_manager.h"
#include "net/records/load_detail.h"

namespace quivel {
namespace {
engine::Routine LogIn(std::function<void(bool)> answer) {
    if (auto* const certification = engine::FindComponent<Certification>()) co_await certification->Login();
    answer(Certification::IsDoneGameStartCheck());
}
}  // namespace

void GameNetwork::Install(engine::World& world) {
    Cryptographer::UseFile(AppFolders::package + "/server.json");
    world.onSceneLoaded.Add([](const std::string& scene) {
        auto* const object = scene == "_Network" ? engine::FindObject(scene) : nullptr;
        if (!object) return;
        object->NeedComponent<Certification>();
        object->NeedComponent<NetworkManager>();
    });
    auto& game = GameLink::Get();
    game.viewerId = [] { return std::int64_t(Certification::ViewerId()); };
    game.udid = [] { return Certification::Udid(); };
    game.isTutorialEnd = [] {
        return !PlayerRecords::Current().IsLoaded || Data::Load->data->userTutorial.TutorialStep() == UserTutorial::TUTORIAL_END;
    };
    game.login = LogIn;
    SoftwareReset::On(ResetStep::DataStore, Data::Clear);
}
}  // namespace quivel

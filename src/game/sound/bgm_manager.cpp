/*
 * Changes the background music along with the screen. RegistBgmByScene loads the next screen's
 * music and fades out the current one while holding view locks, and OnUnLockUIManager then starts
 * the new music. wanted_ holds the latest target and protects its music from being unloaded by a
 * change that is still finishing.
 */
#include "bgm_manager.h"

#include <algorithm>

#include "game/game_mgr.h"
#include "game/player/player_state.h"
#include "game/ui/ui_manager.h"
#include "sound_mgr.h"

namespace quivel {
namespace {
constexpr BgmType battle[] = {BgmType::BATTLE, BgmType::SYS_WIN_LOOP}, arena[] = {BgmType::BATTLE_STANDBY},
                  colosseumFinal[] = {BgmType::COLOSSEUM_FINAL}, grandPrix[] = {BgmType::GRANDPRIX_SPECIAL},
                  grandPrixFinal[] = {BgmType::GRANDPRIX_SPECIAL_FINAL}, sealed[] = {BgmType::SEALED},
                  quest[] = {BgmType::QUEST}, title[] = {BgmType::TITLE}, home[] = {BgmType::HOME},
                  competition[] = {BgmType::COMPETITION_LOBBY}, bingo[] = {BgmType::BINGO},
                  colosseum[] = {BgmType::NONE};  // one of four, depending on its stage and mode
constexpr std::span<const BgmType> silence;       // no music, or the screen plays its own
}  // namespace

BGMManager& BGMManager::Instance() {
    if (!instance_) instance_ = std::make_unique<BGMManager>();
    return *instance_;
}

std::span<const BgmType> BGMManager::GetBgmList(ViewScene scene) {
    static constexpr std::span<const BgmType> lists[] = {
#define SCREEN(name, atlases, music, footer) music,
#include "game/ui/view_scenes.inc"
        home};
    // The table is indexed by the scene's number, so the entries in view_scenes.inc must keep the
    // order of ViewScene.
    auto const list = lists[int(scene)];
    // Compares addresses, not contents: this list is a marker, and its NONE entry is never
    // returned.
    if (list.data() != colosseum) return list;
    auto const& now = PlayerState::Current().colosseum;
    if (now.isFinalStage) return now.isSpecialMode ? std::span(grandPrixFinal) : std::span(colosseumFinal);
    return now.isSpecialMode ? std::span(grandPrix) : std::span(arena);
}

void BGMManager::RegistBgmByScene(ViewScene currentScene, ViewScene nextScene) {
    auto* ui = UIManager::GetInstance();
    auto* game = GameMgr::GetIns();
    if (!ui || !game) return;
    auto const now = GetBgmList(currentScene), next = GetBgmList(nextScene), replaced = std::exchange(wanted_, next);
    bool const isBattle = currentScene == ViewScene::Battle || nextScene == ViewScene::Battle;
    // Equal lists let the music play on, except around a battle or when it has already been
    // stopped.
    if (!isBattle && !isSilenced_ && std::ranges::equal(now, next)) return;
    if (isSilenced_) Unload(replaced);
    auto& sound = game->GetSoundMgr();
    // Each copy gives back one lock. With two pieces to load and music to stop, 1 + 2 + 1 = 4
    // locks are taken and released.
    auto const release = [ui = engine::Ref(*ui), lock = ui->Increment_LockCountChangeView()] {
        if (ui) ui->Decrement_LockCountChangeView(lock);
    };
    if (!next.empty()) nextPlayBGM_ = next[0];
    for (auto type : next) {
        ui->Increment_LockCountChangeView();
        sound.LoadBGM(type, release);
    }
    if (!now.empty()) {
        isSilenced_ = true;
        ui->Increment_LockCountChangeView();
        sound.StopBGM(
            [now, release] {
                // Waits for the fade-out, and checks wanted_ only then, so music wanted again in
                // the meantime stays loaded.
                Instance().Unload(now);
                release();
            },
            SoundMgr::BGM_DEFAULT_FADEOUT_TIME);
    }
    // Gives back the first lock last, so loads that finish at once cannot unlock the view early.
    release();
}

void BGMManager::Unload(std::span<const BgmType> list) {
    auto* game = GameMgr::GetIns();
    for (auto type : list)
        if (game && std::ranges::find(wanted_, type) == wanted_.end()) game->GetSoundMgr().UnloadBGM(type);
}

void BGMManager::OnUnLockUIManager() {
    isSilenced_ = false;
    if (auto* game = GameMgr::GetIns()) game->GetSoundMgr().PlayBGM(nextPlayBGM_, 0);
}
}  // namespace quivel

/*
 * Rates the graphics chip by its name and the memory by its size, and derives the other levels
 * from these two. Start launches a routine that waits for the save data; then Decide fills in the
 * levels, limits the screen size and registers the object in Toolbox, where the static getters and
 * setters look for it. _deviceResolution is the full size, and _gameResolution is worked out from
 * it again at each change of rate. FullFrameRate counts its living objects and gives the frame
 * rate back when the last one ends.
 */
#include "framework/boot/quality_manager.h"

#include "engine/core/world.h"
#include "engine/device/device.h"
#include "engine/render/camera.h"
#include "framework/device/device_manager.h"
#include "framework/toolbox.h"
#include "framework/util/savedata_manager.h"

namespace quivel {
using namespace engine;

namespace {
struct Graphics {
    std::string_view in;  // a part of the device's name
    GPUQualityLevel level;
};
constexpr auto Level_1 = GPUQualityLevel::Level_1, Level_2 = GPUQualityLevel::Level_2,
               Level_3 = GPUQualityLevel::Level_3, Level_4 = GPUQualityLevel::Level_4;
// In each family, the first match counts. The last row of a family fits all its devices.
constexpr std::string_view families[] = {"Adreno", "Mali", "NVIDIA", "PowerVR"};
// clang-format off
constexpr Graphics graphics[] = {
    {"Adreno (TM) 2", Level_1}, {"Adreno 2", Level_1}, {"Adreno (TM) 3", Level_3}, {"Adreno 3", Level_3}, {"Adreno", Level_4},
    {"400", Level_2},           {"T6", Level_3},       {"Mali", Level_4},          {"Tegra 3", Level_2},  {"K1", Level_3},
    {"NVIDIA Tegra", Level_3},  {"NVIDIA", Level_4},   {"PowerVR", Level_1}};
// clang-format on
constexpr std::string_view soundKey = "SOUNDQUALIY";

// Decide reads the stored sound level, so it must not run before the save data exists.
Routine Judge(QualityManager* self, void (QualityManager::*then)()) {
    while (!Toolbox::SavedataManager) co_await NextFrame();
    (self->*then)();
}
}  // namespace

// Walks through both tables together: "Mali-T628" skips the Adreno rows, fails on "400" and gets
// Level_3 from "T6", while "Mali-G72" falls through to the row "Mali" and gets Level_4.
GPUQualityLevel QualityManager::JudgeGraphics(std::string_view name) {
    auto const* row = graphics;
    for (auto const family : families) {
        // This search has no end check. Each family needs a row with exactly its name, as the last
        // of its block, and the blocks must stand in the order of the families.
        auto const* last = row;
        while (last->in != family) ++last;
        // The inner loop ends at the family's last row at the latest, because the name is known to
        // contain that text.
        if (name.find(family) != name.npos)
            for (;; ++row)
                if (name.find(row->in) != name.npos) return row->level;
        row = last + 1;
    }
    // A chip of an unknown family counts as a fast one.
    return Level_4;
}

void QualityManager::Start() { StartRoutine(Judge(this, &QualityManager::Decide)); }

void QualityManager::Decide() {
    std::string const name = DeviceManager::GraphicsDeviceName();
    auto const memory = Device::Get().SystemMemory();
    _gpuQualityLevel = JudgeGraphics(name);
    // Bytes become megabytes here. Exactly 512 is still low memory, for example 200 used and 312
    // free.
    bool const isLarge = double(memory.used + memory.free) / 1024 / 1024 > double(_lowMemoryAmount);
    _memoryQualityLevel = isLarge ? MemoryQualityLevel::Level_2 : MemoryQualityLevel::Level_1;
    _assetQualityLevel = isLarge ? AssetQualityLevel::Level_2 : AssetQualityLevel::Level_1;
    _movieQualityLevel = isLarge ? MovieQualityLevel::Level_2 : MovieQualityLevel::Level_1;
    // The cast relies on both enums having the same levels in the same order.
    _gameQualityLevel = isLarge ? GameQualityLevel(_gpuQualityLevel) : GameQualityLevel::Level_1;
    int const saved = SavedataManager().GetInt(soundKey, 0);
    // A stored choice wins. 0, which also stands for a missing key, leaves the choice to the
    // device: Level_2 needs both large memory and a GPU of Level_3 or better.
    _soundQualityLevel = saved > 0 && saved <= int(SoundQualityLevel::Max)         ? SoundQualityLevel(saved)
                         : isLarge && _gpuQualityLevel >= GPUQualityLevel::Level_3 ? SoundQualityLevel::Level_2
                                                                                   : SoundQualityLevel::Level_1;
    // The exchange lets this block run only once for each object. The zeros keep the present
    // screen size and apply just the stored window mode; the size is then read again, since the
    // mode may have changed it.
    if (!std::exchange(_isDeviceResolutionSetting, true)) {
        if (HasWindow()) ChangeResolution(0, 0, PlayerPrefsWrapper::GetBool(FULLSCREEN));
        _deviceResolution = ScreenSize();
        LimitResolution();
    }
    if (name.find("PowerVR") != name.npos && name.find("SGX 540") != name.npos)
        _outlineLevel = OutLineLevel::OutLine_Off;
    // Comes last, so that the static getters return their lowest levels until all the values are
    // decided.
    Toolbox::QualityManager = this;
}

// Undoes any reduction, so the screen is left at its full size.
void QualityManager::OnDestroy() { Apply(_deviceResolution); }

GPUQualityLevel QualityManager::GetGPUQualityLevel() {
    return Toolbox::QualityManager ? Toolbox::QualityManager->_gpuQualityLevel : GPUQualityLevel::Level_1;
}
MemoryQualityLevel QualityManager::GetMemoryQualityLevel() {
    return Toolbox::QualityManager ? Toolbox::QualityManager->_memoryQualityLevel : MemoryQualityLevel::Level_1;
}
AssetQualityLevel QualityManager::GetAssetQualityLevel() {
    return Toolbox::QualityManager ? Toolbox::QualityManager->_assetQualityLevel : AssetQualityLevel::Level_1;
}
SoundQualityLevel QualityManager::GetSoundQualityLevel() {
    return Toolbox::QualityManager ? Toolbox::QualityManager->_soundQualityLevel : SoundQualityLevel::Level_1;
}
MovieQualityLevel QualityManager::GetMovieQualityLevel() {
    return Toolbox::QualityManager ? Toolbox::QualityManager->_movieQualityLevel : MovieQualityLevel::Level_1;
}
void QualityManager::SetAssetQualityLevel(AssetQualityLevel level) {
    if (Toolbox::QualityManager) Toolbox::QualityManager->_assetQualityLevel = level;
}
void QualityManager::SetMovieQualityLevel(MovieQualityLevel level) {
    if (Toolbox::QualityManager) Toolbox::QualityManager->_movieQualityLevel = level;
}
void QualityManager::SetSoundQualityLevel(SoundQualityLevel level) {
    // Without a registered object the level is not stored either.
    if (!Toolbox::QualityManager) return;
    Toolbox::QualityManager->_soundQualityLevel = level;
    SavedataManager().SetInt(soundKey, int(level));
}

// ---- resolution

void QualityManager::SetResolutionSetter(std::function<void(int, int, bool)> set) { setResolution = std::move(set); }
// Does nothing without a setter. Fractions of a pixel are cut off.
void QualityManager::Apply(Vec2 size) {
    if (setResolution) setResolution(int(size.x), int(size.y), isFullScreen);
}
void QualityManager::ShowFullScreen(bool isFull) {
    // The choice is stored even if no object is registered yet; Decide reads it later.
    PlayerPrefsWrapper::SetBool(FULLSCREEN, isFull);
    if (auto const quality = Toolbox::QualityManager) quality->ChangeResolution(0, 0, isFull);
}
void QualityManager::UpdateFromEngine() { _deviceResolution = ScreenSize(); }

void QualityManager::ChangeResolution(int width, int height, bool fullscreen) {
    // A single zero is enough to replace both sides with the screen's size.
    if (width == 0 || height == 0) width = int(ScreenSize().x), height = int(ScreenSize().y);
    isFullScreen = fullscreen;
    _deviceResolution = {float(width), float(height)};
    Apply(_deviceResolution);
}
// The factor comes from the width: 2560x1440 is halved to 1280x720. If neither side exceeds 1280,
// the size is only recorded and nothing is applied.
void QualityManager::LimitResolution() {
    _gameResolution = _deviceResolution;
    if (_deviceResolution.x <= 1280 && _deviceResolution.y <= 1280) return;
    _gameResolution *= 1280 / _deviceResolution.x;
    Apply(_gameResolution);
}
void QualityManager::ChangeResolution(float rate, bool saveratio) {
    // Starting again from the limited size keeps rates from multiplying: a rate of 0.5 set twice
    // on 2560x1440 gives 640x360 both times.
    LimitResolution();
    if (saveratio) _LowScreenRatio = rate;
    _gameResolution *= rate;
    Apply(_gameResolution);
}
void QualityManager::ChangeResolutionFixedHalf() {
    // Passing false leaves _LowScreenRatio alone, so that ChangeResolutionFixedBack can return to
    // it.
    if (_gpuQualityLevel <= GPUQualityLevel::Level_2) ChangeResolution(0.5f, false);
}
void QualityManager::ChangeResolutionFixedBack() {
    if (_gpuQualityLevel <= GPUQualityLevel::Level_2) ChangeResolution(_LowScreenRatio, true);
}
void QualityManager::ChangeResolutionToDeviceSetting() {
    // Takes the full size without the limit of 1280.
    _gameResolution = _deviceResolution;
    Apply(_gameResolution);
}

FullFrameRate::FullFrameRate(For purpose) : for_(purpose) {
    ++count_;
    // The comparison adds 1 for Loads and 0 for Downloads; the destructor subtracts the same
    // amount.
    loads_ += for_ == For::Loads;
    World::Get().SetTargetFrameRate(60);
}
FullFrameRate::~FullFrameRate() {
    loads_ -= for_ == For::Loads;
    if (--count_ > 0) return;
    // Routines may be destroyed together with the world.
    try {
        // The rate is read only now, so a SetFrameRate made in the meantime counts. An exception
        // must not leave a destructor, as that would end the program.
        World::Get().SetTargetFrameRate(Toolbox::QualityManager ? Toolbox::QualityManager->GetFrameRate() : 60);
    } catch (const std::exception&) {}
}
}  // namespace quivel

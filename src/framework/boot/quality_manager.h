// Judges the device once at the start, and chooses the quality of pictures, sounds and the screen.
#pragma once
#include <functional>
#include <string_view>

#include "engine/core/component.h"
#include "framework/util/player_prefs_wrapper.h"

namespace quivel {
enum class GPUQualityLevel { Level_1, Level_2, Level_3, Level_4 };
enum class GameQualityLevel { Level_1, Level_2, Level_3, Level_4 };
enum class AssetQualityLevel { None, Level_1, Level_2, Max };
enum class SoundQualityLevel { None, Level_1, Level_2, Max };
enum class MovieQualityLevel { None, Level_1, Level_2, Max };
enum class MemoryQualityLevel { Level_1, Level_2 };
enum class OutLineLevel { OutLine_On, OutLine_Off };

class QualityManager : public engine::Component {
public:
    void Awake() override { UpdateFromEngine(); }
    void Start() override;
    void OnDestroy() override;

    // Levels of the registered QualityManager, or the lowest ones if there is none.
    static GPUQualityLevel GetGPUQualityLevel();
    static MemoryQualityLevel GetMemoryQualityLevel();
    static AssetQualityLevel GetAssetQualityLevel();
    static SoundQualityLevel GetSoundQualityLevel();
    static MovieQualityLevel GetMovieQualityLevel();
    static void SetAssetQualityLevel(AssetQualityLevel);
    static void SetMovieQualityLevel(MovieQualityLevel);
    static void SetSoundQualityLevel(SoundQualityLevel);  // also stores it

    static GPUQualityLevel JudgeGraphics(std::string_view deviceName);

    GameQualityLevel GetGameQualityLevel() const { return _gameQualityLevel; }
    OutLineLevel GetOutLineLevel() const { return _outlineLevel; }
    void SetFrameRate(int rate) { _defaultFrameRate = rate; }
    int GetFrameRate() const { return _defaultFrameRate; }
    const engine::Vec2& deviceResolution() const { return _deviceResolution; }
    const engine::Vec2& gameResolution() const { return _gameResolution; }

    void UpdateFromEngine();
    void ChangeResolution(int width, int height, bool fullscreen);
    void ChangeResolution(float rate, bool saveratio);
    void ChangeResolutionFixedHalf();
    void ChangeResolutionFixedBack();
    void ChangeResolutionToDeviceSetting();
    void LimitResolution();
    // Sets the function that changes the resolution. None if there is no window.
    static void SetResolutionSetter(std::function<void(int width, int height, bool fullScreen)>);

    // The player chooses between the full screen and a window, if there is one.
    static constexpr PlayerPrefsWrapper::IntEntry FULLSCREEN{"FULLSCREEN", PlayerPrefsWrapper::FALSE};
    static bool HasWindow() { return bool(setResolution); }
    static void ShowFullScreen(bool);

    int _defaultFrameRate = 60;  // the frame rate that scenes return to
    bool isFullScreen = true;

private:
    void Decide();
    void Apply(engine::Vec2);
    static inline std::function<void(int, int, bool)> setResolution;
    GPUQualityLevel _gpuQualityLevel = GPUQualityLevel::Level_1;
    AssetQualityLevel _assetQualityLevel = AssetQualityLevel::None;
    SoundQualityLevel _soundQualityLevel = SoundQualityLevel::None;
    MovieQualityLevel _movieQualityLevel = MovieQualityLevel::None;
    MemoryQualityLevel _memoryQualityLevel = MemoryQualityLevel::Level_1;
    GameQualityLevel _gameQualityLevel = GameQualityLevel::Level_1;
    OutLineLevel _outlineLevel = OutLineLevel::OutLine_On;
    engine::Vec2 _deviceResolution{0}, _gameResolution{0};
    bool _isDeviceResolutionSetting = false;
    float _LowScreenRatio = 1;
    static constexpr float _lowMemoryAmount = 512;  // in megabytes
};

// While assets load, frames run as fast as possible. The normal rate returns with the end of the last of these objects.
class FullFrameRate {
public:
    enum class For { Downloads, Loads };  // Loads are short, and the player waits for them
    explicit FullFrameRate(For = For::Downloads);
    ~FullFrameRate();
    FullFrameRate(const FullFrameRate&) = delete;
    static bool IsLoading() { return loads_; }

private:
    For const for_;
    static inline int count_ = 0, loads_ = 0;
};
}  // namespace quivel

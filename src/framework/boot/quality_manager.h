// How much the device can take, judged once at the start: sizes of pictures, sounds and the screen.
#pragma once
#include <functional>
#include <string_view>

#include "engine/core/component.h"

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

    // Of the one that is registered; the lowest levels without one.
    static GPUQualityLevel GetGPUQualityLevel();
    static MemoryQualityLevel GetMemoryQualityLevel();
    static AssetQualityLevel GetAssetQualityLevel();
    static SoundQualityLevel GetSoundQualityLevel();
    static MovieQualityLevel GetMovieQualityLevel();
    static void SetAssetQualityLevel(AssetQualityLevel);
    static void SetMovieQualityLevel(MovieQualityLevel);
    static void SetSoundQualityLevel(SoundQualityLevel);  // and remembers it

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
    // Who changes the size of what is drawn; none where the window alone decides.
    static void SetResolutionSetter(std::function<void(int width, int height, bool fullScreen)>);

    int _defaultFrameRate = 60;  // what scenes return to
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
    static constexpr float _lowMemoryAmount = 512;  // MB
};

// While assets are on their way, frames come as often as they can; the usual rate comes back with the last of these.
class FullFrameRate {
public:
    enum class For { Downloads, Loads };  // what is loaded is there soon, and the player waits for it
    explicit FullFrameRate(For = For::Downloads);
    ~FullFrameRate();
    FullFrameRate(const FullFrameRate&) = delete;
    static bool IsLoading() { return loads_; }

private:
    For const for_;
    static inline int count_ = 0, loads_ = 0;
};
}  // namespace quivel

// The right picture on screens of every shape.
#pragma once
#include "engine/render/camera.h"

namespace quivel {
struct WindowResize {
    static constexpr int WINDOW_WIDTH_MIN = 128, WINDOW_HEIGHT_MIN = 72;
    static constexpr float ASPECT_RATIO_MAX = 1.7777778f, ASPECT_RATIO_MIN = 1.333f;
    static engine::Vec3 getFixedSize(float width, float height);  // whole pixels, and their aspect ratio
    static void Update();  // once a frame: the player may have resized the window
    static void SetResolution(int newWidth, int newHeight);
    static void ResolutionChanged();  // the player has changed the window
    static void UpdateGame(float ratio);
    static void UpdateUI();
    static inline void (*fitBattleCamera)(float ratio) = nullptr;  // set by whoever runs battles
};

// A flat camera that shows all of a designed shape. Screens wider than 16:9 show more at the sides, taller ones more
// above and below.
class AspectCamera : public engine::Component {
public:
    static constexpr float LOWER_LIMIT_ASPECT_RATIO = 0.5625f, UPPER_LIMIT_ASPECT_RATIO = 0.4618f,
                           LOWER_LIMIT_ASPECT_RATIO_RECIPROCAL = 1.7777778f, SAFE_AREA_RATE = 0.892f,
                           SAFE_AREA_NONE_RATE = 1;
    static inline float SafeAreaRate = SAFE_AREA_NONE_RATE;  // how much of the width is free of round corners
    engine::Vec2 aspect{4, 3};
    int sizeVal = 1;  // half the height it sees at that shape
    bool IsChangeAspect() const;
    void UpdateScreenRate();
    void OnEnable() override { UpdateScreenRate(); }  // what hangs on its edges comes next
    static void MeasureSafeArea();  // again whenever the window has another size
    void Start() override { MeasureSafeArea(); }
    void Update() override { UpdateScreenRate(); }
    void Fields(engine::Binder& b) override { b("aspect", aspect), b("sizeVal", sizeVal); }
};

// A camera in space whose view is fitted to the screen once, and again whenever asked.
class AspectCameraPerspective : public engine::Component {
public:
    void UpdateFov() { isSetFOV_ = false; }
    void Update() override;

private:
    bool isSetFOV_ = false;
};
}  // namespace quivel

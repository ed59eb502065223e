// Adapts the picture to screens of every shape.
#pragma once
#include "engine/render/camera.h"

namespace quivel {
struct WindowResize {
    static constexpr int WINDOW_WIDTH_MIN = 128, WINDOW_HEIGHT_MIN = 72;
    static constexpr float ASPECT_RATIO_MAX = 1.7777778f, ASPECT_RATIO_MIN = 1.333f;
    static engine::Vec3 getFixedSize(float width, float height);  // size in whole pixels, and its aspect ratio
    static void Update();  // once a frame, because the player may have resized the window
    static void SetResolution(int newWidth, int newHeight);
    static void ResolutionChanged();  // after the player has resized the window
    static void UpdateGame(float ratio);
    static void UpdateUI();
    static inline void (*fitBattleCamera)(float ratio) = nullptr;  // set by the code that runs battles
};

// A camera for flat screens that always shows the whole designed area. Screens wider than 16:9 show more at the sides,
// narrower ones show more above and below.
class AspectCamera : public engine::Component {
public:
    static constexpr float LOWER_LIMIT_ASPECT_RATIO = 0.5625f, UPPER_LIMIT_ASPECT_RATIO = 0.4618f,
                           LOWER_LIMIT_ASPECT_RATIO_RECIPROCAL = 1.7777778f, SAFE_AREA_RATE = 0.892f,
                           SAFE_AREA_NONE_RATE = 1;
    static inline float SafeAreaRate = SAFE_AREA_NONE_RATE;  // part of the width without round corners
    engine::Vec2 aspect{4, 3};
    int sizeVal = 1;  // half the visible height at that shape
    bool IsChangeAspect() const;
    void UpdateScreenRate();
    void OnEnable() override { UpdateScreenRate(); }  // first, because anchors need its edges
    static void MeasureSafeArea();                    // call it again after the window has changed its size
    void Start() override { MeasureSafeArea(); }
    void Update() override { UpdateScreenRate(); }
    void Fields(engine::Binder& b) override { b("aspect", aspect), b("sizeVal", sizeVal); }
};

// A camera with perspective. Its view is fitted to the screen once, and again on request.
class AspectCameraPerspective : public engine::Component {
public:
    void UpdateFov() { isSetFOV_ = false; }
    void Update() override;

private:
    bool isSetFOV_ = false;
};
}  // namespace quivel

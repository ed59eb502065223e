// Settings for the picture of a 3D leader in front of the table. The model and its animations set them.
#pragma once
#include "engine/core/component.h"
#include "engine/core/values.h"

namespace battle {
// Up to three colour layers over the picture.
struct Class3dScreenOverlay {
    struct Overlay {
        enum class PostFilmMode {
            None,
            Lerp,
            Add,
            Mul,
            VignetteLerp,
            VignetteAdd,
            VignetteMul,
            Monochrome,
            ScreenBlend,
            VignetteScreenBlend
        };
        PostFilmMode postFilmMode = PostFilmMode::None;
        float postFilmPower = 0, depthPower = 0, DepthClip = 2;
        engine::Vec2 postFilmOffsetParam{0};
        engine::Vec4 postFilmOptionParam{0};
        engine::Color postFilmColor0{0, 0, 0, 1}, postFilmColor1{0, 0, 0, 1}, postFilmColor2{0, 0, 0, 1},
            postFilmColor3{0, 0, 0, 1};
        bool inverseVignette = false, IsEnableDepth = true;

        // Tells whether the layer counts as switched on. Mul, VignetteLerp and VignetteMul count
        // at any power, even 0. Monochrome goes by the alpha of its first colour, which starts at
        // 1. The remaining modes need a power above 0, so Lerp with the default power is off. A
        // mode added to the enum falls into this last group unless it gets its own case.
        bool IsValid() const {
            switch (postFilmMode) {
                case PostFilmMode::None:
                    return false;
                case PostFilmMode::Mul:
                case PostFilmMode::VignetteLerp:
                case PostFilmMode::VignetteMul:
                    return true;
                case PostFilmMode::Monochrome:
                    return postFilmColor0.a > 0;
                default:
                    return postFilmPower > 0;
            }
        }
        // IsEnableDepth starts as true, so a layer asks for depth as soon as it is valid, unless
        // that is switched off.
        bool IsDepthValid() const { return IsEnableDepth && IsValid(); }
    };
    Overlay Overlay1, Overlay2, Overlay3;
    bool IsEnable() const { return Overlay1.IsValid() || Overlay2.IsValid() || Overlay3.IsValid(); }
    // One layer is enough: with Overlay1 at None and Overlay2 at Add with power 0.5, the result is
    // true.
    bool IsUseDepthTexture() const {
        return Overlay1.IsDepthValid() || Overlay2.IsDepthValid() || Overlay3.IsDepthValid();
    }
};

class DofDiffusionBloomOverlayParam {
public:
    enum class DofDiffusionBloomType {
        None,
        DofBloom,
        DiffusionDofBloom,
        Bloom,
        DiffusionBloom,
        Dof,
        OldDof,
        OldDofFastBloom,
        OverlayOnly
    };
    enum class FocalType { Transform, Position, Point };
    enum class DofQuality { OnlyBackground = 1, BackgroundAndForeground = 5 };
    enum class DofBlur { Horizon, Mixed, Disc, BallBlur };
    enum class BloomScreenBlendMode { Screen, Add };

    DofDiffusionBloomType UseDofDiffusionBloomType = DofDiffusionBloomType::None;
    bool IsEnableOldDof = false, IsEnableDof = false, IsEnableDiffusion = false, IsEnableBloom = true,
         IsEnableDofAutoDisable = true;
    // Depends on the type alone. IsEnableBloom starts as true, yet with the type None this returns
    // false. The colour layers aren't included either; ask IsEnableOverlay for them.
    bool IsEnable() const { return UseDofDiffusionBloomType != DofDiffusionBloomType::None; }

    DofQuality DofQualityType = DofQuality::OnlyBackground;
    DofBlur DofBlurType = DofBlur::Horizon;
    float DofSmoothness = 0.5f, DofFocalSize = 4, DofMaxFocalSize = 0, DofMaxBlurSpread = 1.75f, DofForegroundSize = 0;
    // What is in focus: the last one that was set.
    FocalType DofFocalType() const { return focal_; }
    // The three overloads set the kind of focus together with its value. The values of the other
    // kinds stay as they were, so read DofFocalType() first to know which one counts. Writing to a
    // value directly doesn't change the kind.
    void FocusOn(engine::GameObject& object) { focal_ = FocalType::Transform, DofFocalTransfrom = object; }
    void FocusOn(engine::Vec3 position) { focal_ = FocalType::Position, DofFocalPosition = position; }
    void FocusOn(float distance) { focal_ = FocalType::Point, DofFocalPoint = distance; }
    engine::Ref<engine::GameObject> DofFocalTransfrom;
    engine::Vec3 DofFocalPosition{0};
    float DofFocalPoint = 1;

    float BloomDofWeight = 1, BloomThreshold = 0.95f, BloomIntensity = 8, BloomBlurSize = 2;
    BloomScreenBlendMode BloomBlendMode = BloomScreenBlendMode::Screen;
    float BallBlurPowerFactor = 0, BallBlurBrightnessThreshhold = 1, BallBlurBrightnessIntensity = -1,
          BallBlurSpread = 1;
    bool IsPointBallBlur = false;

    // The glow around the leader.
    float DiffusionBlurSize = 10, DiffusionBright = 1, DiffusionThreshold = 0.4f, DiffusionSaturation = 1.2f,
          DiffusionContrast = 1;
    float DefaultDiffusionThreshold = 0.4f, EndDiffusionThreshold = 0.8f;
    // Both start at 82, which is a span of zero frames, so a calculation over the span must not
    // divide by its length unchecked.
    int FadeOutStartFrame = 82, FadeOutEndFrame = 82;  // frames of the animation between which it fades out

    Class3dScreenOverlay ScreenOverlay;
    bool IsEnableOverlay() const { return ScreenOverlay.IsEnable(); }

private:
    // Private, so that the kind changes only through FocusOn. At the start it points to
    // DofFocalPosition, the origin.
    FocalType focal_ = FocalType::Position;
};

// Sits on the camera that shows the leader.
struct Class3dPostImageEffect : engine::Component {
    bool EnableAntialiasing = true;
    // Held by value, so each camera with this component has its own settings.
    DofDiffusionBloomOverlayParam _param;
};
}  // namespace battle

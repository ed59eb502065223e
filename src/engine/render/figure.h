// Figures made of flat parts on joints, such as a leader made of cut paper. A figure is one widget and draws all its
// parts at once. Joints can have different depths. Objects below the figure that have the name of a joint move with it.
#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/ui/widget.h"
#include "motion.h"

namespace engine {
struct FigureAsset : Asset {
    using Asset::Asset;
    struct Joint {
        std::string name;
        int parent;
        Vec3 at;
    };  // parents come before their children; -1: none
    struct Part {
        std::string name;
        int joint;
        Rect at, uv;     // around its joint; in the texture. Both from the bottom left.
        bool isOfFaces;  // only shown with faces that contain it
    };
    Ref<Texture> texture;
    std::vector<Joint> joints;
    std::vector<Part> parts;  // from back to front
    std::map<std::string, std::vector<std::string>, std::less<>> faces;
    Motions motions;
};

// An Animator on the same object moves it. Without data, all bones are at the position of the object.
class Skeleton : public Widget {
public:
    Ref<FigureAsset> figure;
    static constexpr std::string_view Plain = "skin_01";
    std::string skin{Plain};  // the face
    std::string calmFace;     // shown instead of Plain, if the figure has it
    bool isMirrored = false;
    Rect window;                  // only this area is visible; width 0: everything
    Ref<GameObject> windowSpace;  // the object whose coordinates `window` uses
    Vec2 windowSoftness{2, 2};

    bool SetSkin(std::string_view name);  // returns false and changes nothing if there is no such skin
    bool HasSkin(std::string_view name) const;
    Vec3 BonePosition(std::string_view name) const;  // in world coordinates
    Quat BoneRotation(std::string_view name) const;

    void Rest();   // the pose without any motion
    void Begin();  // the next motion starts smoothly from the current pose
    void Show(const Motion&, float time, float passed);

    struct Corners {
        Vec3 at[4];
        Rect uv;
        float alpha;
    };
    std::vector<Corners> Shape() const;
    void Fields(Binder&) override;

private:
    int Find(std::string_view joint) const;
    std::vector<Mat4> Joints() const;
    void Carry() const;
    std::vector<Pose> pose_, from_;
    std::string face_;  // face of the current motion
    float blend_ = 1;   // 0: still in the old pose, from_; 1: fully in the new one
};
}  // namespace engine

// Jointed figures of flat parts: a leader of cut paper. A figure is one widget and draws its parts in one go. Joints
// may lie one behind the other; and objects below the figure that are named like a joint go where it goes.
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
    };  // parents come first; -1: none
    struct Part {
        std::string name;
        int joint;
        Rect at, uv;     // around its joint; of the texture. Both from the bottom left.
        bool isOfFaces;  // shown only with the faces that name it
    };
    Ref<Texture> texture;
    std::vector<Joint> joints;
    std::vector<Part> parts;  // from the back to the front
    std::map<std::string, std::vector<std::string>, std::less<>> faces;
    Motions motions;
};

// An Animator on the same object moves it. Without its data every bone stands where the object does.
class Skeleton : public Widget {
public:
    Ref<FigureAsset> figure;
    static constexpr std::string_view Plain = "skin_01";
    std::string skin{Plain};  // the face
    bool isMirrored = false;
    Rect window;                  // only what lies in it is seen. Without a width: everything
    Ref<GameObject> windowSpace;  // whose space it is in
    Vec2 windowSoftness{2, 2};

    bool SetSkin(std::string_view name);  // false and unchanged: no such skin
    bool HasSkin(std::string_view name) const;
    Vec3 BonePosition(std::string_view name) const;  // in the world
    Quat BoneRotation(std::string_view name) const;

    void Rest();   // as its parts lie without any motion
    void Begin();  // what is shown next grows out of the present pose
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
    std::string face_;  // of the present motion
    float blend_ = 1;   // how far from_ has been left behind
};
}  // namespace engine

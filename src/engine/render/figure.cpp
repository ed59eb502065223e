#include "figure.h"

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>

namespace engine {
static constexpr float BLEND_SECONDS = 0.14f;

int Skeleton::Find(std::string_view joint) const {
    const FigureAsset* f = figure.Get();
    if (!f) return -1;
    const auto found = std::find_if(f->joints.begin(), f->joints.end(), [&](auto& j) { return j.name == joint; });
    return found == f->joints.end() ? -1 : int(found - f->joints.begin());
}

bool Skeleton::HasSkin(std::string_view name) const { return figure && figure->faces.contains(name); }

bool Skeleton::SetSkin(std::string_view name) {
    if (!HasSkin(name)) return false;
    skin = std::string(name);
    MarkAsChanged();
    return true;
}

void Skeleton::Rest() {
    pose_.clear();
    face_.clear();
    blend_ = 1;
    MarkAsChanged();
    Carry();
}

void Skeleton::Begin() {
    from_ = pose_;
    blend_ = 0;
}

void Skeleton::Show(const Motion& motion, float time, float passed) {
    if (!figure) return;
    pose_.assign(figure->joints.size(), Pose());
    face_ = motion.face;
    for (auto& track : motion.tracks)
        if (const int joint = Find(track.part); joint >= 0)
            pose_[std::size_t(joint)].values[track.value] = track.At(time);
    blend_ = std::min(blend_ + passed / BLEND_SECONDS, 1.0f);
    if (blend_ < 1 && from_.size() == pose_.size())
        for (std::size_t i = 0; i < pose_.size(); ++i)
            for (int v = 0; v < Pose::Count; ++v)
                pose_[i].values[v] = from_[i].values[v] + (pose_[i].values[v] - from_[i].values[v]) * blend_;
    MarkAsChanged();
    Carry();
}

void Skeleton::Carry() const {
    if (!gameObject().ChildCount()) return;
    const auto joints = Joints();
    for (auto* child : gameObject().Children())
        if (const int joint = Find(child->name); joint >= 0) {
            Vec3 at = joints[std::size_t(joint)][3];
            if (isMirrored) at.x = -at.x;
            child->SetLocalPosition(at);
            child->SetRotation(BoneRotation(child->name));
        }
}

std::vector<Mat4> Skeleton::Joints() const {
    std::vector<Mat4> places;
    if (!figure) return places;
    places.reserve(figure->joints.size());
    for (auto& joint : figure->joints) {
        const Pose pose = places.size() < pose_.size() ? pose_[places.size()] : Pose();
        Mat4 m = joint.parent < 0 ? Mat4(1) : places[std::size_t(joint.parent)];
        m = glm::translate(m, joint.at + pose.Move()) * glm::mat4_cast(FromEuler(pose.Angles()));
        places.push_back(glm::scale(m, {pose.values[Pose::ScaleX], pose.values[Pose::ScaleY], 1}));
    }
    return places;
}

std::vector<Skeleton::Corners> Skeleton::Shape() const {
    std::vector<Corners> shape;
    if (!figure) return shape;
    // A motion has its own face. It is shown unless the figure was given another one.
    const std::string& wanted = face_.empty() || skin != Plain ? skin : face_;
    auto face = figure->faces.find(wanted == Plain ? calmFace : wanted);
    if (face == figure->faces.end()) face = figure->faces.find(wanted);
    const auto joints = Joints();
    shape.reserve(figure->parts.size());
    for (auto& part : figure->parts) {
        if (part.isOfFaces && (face == figure->faces.end() ||
                               std::find(face->second.begin(), face->second.end(), part.name) == face->second.end()))
            continue;
        const std::size_t joint = std::size_t(part.joint);
        const float alpha = joint < pose_.size() ? pose_[joint].values[Pose::Alpha] : 1;
        if (alpha <= 0) continue;
        Corners& c = shape.emplace_back(Corners{{}, part.uv, alpha});
        for (int i = 0; i < 4; ++i) {
            const float x = part.at.x + (i == 1 || i == 2 ? part.at.width : 0);
            c.at[i] = joints[joint] * Vec4(x, part.at.y + (i >= 2 ? part.at.height : 0), 0, 1);
            if (isMirrored) c.at[i].x = -c.at[i].x;
        }
    }
    return shape;
}

Vec3 Skeleton::BonePosition(std::string_view name) const {
    const int joint = Find(name);
    if (joint < 0) return gameObject().Position();
    return gameObject().LocalToWorld() * Joints()[std::size_t(joint)][3];
}

Quat Skeleton::BoneRotation(std::string_view name) const {
    Quat turned(1, 0, 0, 0);
    for (int joint = Find(name); joint >= 0; joint = figure->joints[std::size_t(joint)].parent)
        if (std::size_t(joint) < pose_.size()) turned = FromEuler(pose_[std::size_t(joint)].Angles()) * turned;
    return gameObject().Rotation() * turned;
}

void Skeleton::Fields(Binder& b) {
    Widget::Fields(b);
    b("figure", figure);
    b("skin", skin);
}
}  // namespace engine

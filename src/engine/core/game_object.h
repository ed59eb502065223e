// An object in a scene: a name, a parent, a position and components.
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "component.h"
#include "values.h"

namespace engine {
class GameObject final : public Referable {
public:
    // Creates it in the current scene, at the top or under a parent.
    static GameObject& Create(std::string_view name, GameObject* parent = nullptr);

    std::string name, tag;
    int layer = 0;
    void SetLayer(int, bool withChildren);

    // ---- activity
    bool ActiveSelf() const { return active_; }
    bool ActiveInHierarchy() const { return activeInHierarchy_; }
    void SetActive(bool);

    // ---- the tree. These functions skip objects that will be destroyed at the end of the frame, although references
    // to them still work.
    GameObject* Parent() const { return parent_; }
    int ChildCount() const;
    GameObject& Child(int index) const;         // throws if the index is too high
    std::vector<GameObject*> Children() const;  // a copy, because the tree may change during a loop
    int SiblingIndex() const;
    void SetSiblingIndex(int);
    void SetParent(GameObject*, bool keepWorldPose = true);
    bool IsChildOf(const GameObject&) const;        // true also for itself
    GameObject* Find(std::string_view path) const;  // "A/B"; finds inactive objects, too
    GameObject& At(std::string_view path) const;    // throws if it is missing
    GameObject& FindOrCreate(std::string_view path);

    // ---- position, rotation and scale
    const Vec3& LocalPosition() const { return position_; }
    const Quat& LocalRotation() const { return rotation_; }
    const Vec3& LocalScale() const { return scale_; }
    void SetLocalPosition(Vec3);
    void SetLocalRotation(Quat);
    void SetLocalScale(Vec3);
    Vec3 LocalEuler() const { return ToEuler(rotation_); }
    void SetLocalEuler(Vec3 degrees) { SetLocalRotation(FromEuler(degrees)); }
    Vec3 Position() const;
    Quat Rotation() const;
    Vec3 LossyScale() const;
    void SetPosition(Vec3);
    void SetRotation(Quat);
    const Mat4& LocalToWorld() const;  // cached until it or a parent moves
    unsigned MoveCount() const;        // changes whenever the position in the world may have changed
    Vec3 TransformPoint(Vec3 local) const { return Vec3(LocalToWorld() * Vec4(local, 1)); }
    Vec3 InverseTransformPoint(Vec3 world) const;  // coordinates with a scale of 0 become 0

    // ---- components
    template <class T>
    T& AddComponent() {
        return static_cast<T&>(AddComponent(TypeOf<T>()));
    }
    Component& AddComponent(const ComponentType&);
    template <class T>
    T* GetComponent() const {
        for (auto& c : components_)
            if (auto* found = As<T>(*c); found && !IsDoomed(*c)) return found;
        return nullptr;
    }
    template <class T>
    T& NeedComponent() {
        auto* found = GetComponent<T>();
        return found ? *found : AddComponent<T>();
    }
    // Searches this object, then its descendants, depth first.
    template <class T>
    T* GetComponentInChildren(bool inactiveToo = false) const {
        if (!inactiveToo && !activeInHierarchy_) return nullptr;
        if (auto* found = GetComponent<T>()) return found;
        for (auto& child : children_)
            if (!child->doomed_)
                if (auto* found = child->GetComponentInChildren<T>(inactiveToo)) return found;
        return nullptr;
    }
    template <class T>
    std::vector<T*> GetComponentsInChildren(bool inactiveToo = false) const {
        std::vector<T*> all;
        Collect(all, inactiveToo);
        return all;
    }
    template <class T>
    T* GetComponentInParent() const {
        for (auto* o = this; o; o = o->parent_)
            if (auto* found = o->GetComponent<T>()) return found;
        return nullptr;
    }
    const std::vector<std::unique_ptr<Component>>& Components() const { return components_; }

    bool SendMessage(std::string_view name, const std::any& argument = {});  // to all components

    void Destroy();     // at the end of the frame
    void DestroyNow();  // references become null at once
    bool IsDoomed() const { return doomed_; }
    void SurviveSceneLoads();               // with everything up to its topmost object
    int InstanceId() const { return id_; }  // never reused

    GameObject(const GameObject&) = delete;
    ~GameObject() override;

private:
    friend class Component;
    friend class World;
    friend struct Copier;
    friend struct Builder;
    explicit GameObject(std::string_view name);
    static bool IsDoomed(const Component& c) { return c.doomed_; }
    template <class T>
    static T* As(Component& c) {
        if constexpr (std::derived_from<T, Component>)
            if (c.type_ == &TypeOf<T>()) return static_cast<T*>(&c);
        return dynamic_cast<T*>(&c);
    }
    template <class T>
    void Collect(std::vector<T*>& all, bool inactiveToo) const {
        if (!inactiveToo && !activeInHierarchy_) return;
        for (auto& c : components_)
            if (auto* found = As<T>(*c); found && !IsDoomed(*c)) all.push_back(found);
        for (auto& child : children_)
            if (!child->doomed_) child->Collect(all, inactiveToo);
    }

    Component& Adopt(std::unique_ptr<Component>, const ComponentType&);  // calls no hooks
    GameObject& Attach(std::unique_ptr<GameObject>, GameObject* parent);
    static std::vector<std::unique_ptr<GameObject>>& Siblings(GameObject* parent);
    std::unique_ptr<GameObject> Detach();
    void MarkActivity(bool above, std::vector<GameObject*>& changed);
    static void Settle(const std::vector<GameObject*>& changed);
    void UpdateActivity();
    void MarkMoved();
    void RetireAll();

    GameObject* parent_ = nullptr;
    std::vector<std::unique_ptr<GameObject>> children_;
    std::vector<std::unique_ptr<Component>> components_;
    Vec3 position_{0}, scale_{1};
    Quat rotation_{1, 0, 0, 0};
    mutable Mat4 world_{1};
    mutable bool moved_ = true;  // true if world_ is outdated; then it is also true for all descendants
    unsigned moves_ = 0;
    int id_, doomedChildren_ = 0;
    bool active_ = true, activeInHierarchy_ = false, doomed_ = false, dying_ = false, survives_ = false;
};

// Returns a deep copy with "(Clone)" added to its name. Fields keep their current values, and references inside the
// object point to the copy. It keeps its local position.
GameObject& Instantiate(const GameObject& original, GameObject* parent = nullptr);
template <class T>
T& Instantiate(const T& original, GameObject* parent = nullptr) {  // copies the component's object
    return *Instantiate(original.gameObject(), parent).template GetComponent<T>();
}
// The same, but at position 0, without rotation and at scale 1. Only the copy's root gets the parent's layer.
GameObject& AddChild(GameObject& parent, const GameObject& original);

GameObject* FindObject(std::string_view name);  // finds active objects only
std::vector<GameObject*> AllRoots();            // in all scenes
template <class T>
T* FindComponent(bool inactiveToo = false) {  // the first one in all scenes
    for (auto* root : AllRoots())
        if (auto* found = root->GetComponentInChildren<T>(inactiveToo)) return found;
    return nullptr;
}
template <class T>
std::vector<T*> FindComponents(bool inactiveToo = false) {
    std::vector<T*> all;
    for (auto* root : AllRoots())
        for (auto* found : root->GetComponentsInChildren<T>(inactiveToo)) all.push_back(found);
    return all;
}
}  // namespace engine

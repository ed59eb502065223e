// An object of a scene: a name, a place in the tree and in space, and components.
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
    // At the top of the current scene, or under a parent.
    static GameObject& Create(std::string_view name, GameObject* parent = nullptr);

    std::string name, tag;
    int layer = 0;
    void SetLayer(int, bool withChildren);

    // ---- activity
    bool ActiveSelf() const { return active_; }
    bool ActiveInHierarchy() const { return activeInHierarchy_; }
    void SetActive(bool);

    // ---- the tree. Objects that wait for their destruction still read as live, but are left out here.
    GameObject* Parent() const { return parent_; }
    int ChildCount() const;
    GameObject& Child(int index) const;         // throws past the end
    std::vector<GameObject*> Children() const;  // a copy: the tree may change meanwhile
    int SiblingIndex() const;
    void SetSiblingIndex(int);
    void SetParent(GameObject*, bool keepWorldPose = true);
    bool IsChildOf(const GameObject&) const;        // or the same
    GameObject* Find(std::string_view path) const;  // "A/B"; inactive ones too
    GameObject& At(std::string_view path) const;    // likewise; throws for what is missing
    GameObject& FindOrCreate(std::string_view path);

    // ---- space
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
    const Mat4& LocalToWorld() const;  // kept until something above moves
    unsigned MoveCount() const;        // changes whenever the world pose may have changed
    Vec3 TransformPoint(Vec3 local) const { return Vec3(LocalToWorld() * Vec4(local, 1)); }
    Vec3 InverseTransformPoint(Vec3 world) const;  // what a scale of 0 has flattened stays at 0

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
    // On itself, then among the descendants, depth first.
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

    bool SendMessage(std::string_view name, const std::any& argument = {});  // to all its components

    void Destroy();     // at the end of the frame
    void DestroyNow();  // references read as none at once
    bool IsDoomed() const { return doomed_; }
    void SurviveSceneLoads();
    int InstanceId() const { return id_; }  // never used again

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

    Component& Adopt(std::unique_ptr<Component>, const ComponentType&);  // without hooks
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
    mutable bool moved_ = true;  // since world_ was computed; then all below it have moved too
    unsigned moves_ = 0;
    int id_, doomedChildren_ = 0;
    bool active_ = true, activeInHierarchy_ = false, doomed_ = false, dying_ = false, survives_ = false;
};

// A deep copy named "… (Clone)" without the blank: field values as they are now, references inside it lead to the
// copy. It keeps its own position under the parent.
GameObject& Instantiate(const GameObject& original, GameObject* parent = nullptr);
template <class T>
T& Instantiate(const T& original, GameObject* parent = nullptr) {  // a component: its object's
    return *Instantiate(original.gameObject(), parent).template GetComponent<T>();
}
// The same at position 0, unturned, scale 1; only its root takes the parent's layer.
GameObject& AddChild(GameObject& parent, const GameObject& original);

GameObject* FindObject(std::string_view name);  // active ones only
std::vector<GameObject*> AllRoots();            // of all scenes
template <class T>
T* FindComponent(bool inactiveToo = false) {  // the first one of all scenes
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

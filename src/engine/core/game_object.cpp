/*
 * Keeps scene objects in an ownership tree and carries out what follows from changing it. An
 * attached object is owned by its parent's child list or, at the top, by the World's root list.
 * Activity changes set the flags of the affected subtree first and call component hooks
 * afterwards. World matrices are cached and recomputed on demand. Destroy only marks and queues an
 * object, while DestroyNow ends its components and moves it to the buried list. Copies are built
 * detached, get their references redirected and are attached last.
 */
#include "game_object.h"

#include <algorithm>
#include <stdexcept>
#include <unordered_map>

#include "hooks.h"
#include "log.h"
#include "world_inside.h"

namespace engine {
namespace {
int lastId = 0;
auto& In() { return World::Get().inside(); }
}  // namespace

GameObject::GameObject(std::string_view name) : name(name), id_(++lastId) {}
GameObject::~GameObject() = default;

GameObject& GameObject::Create(std::string_view name, GameObject* parent) {
    auto fresh = std::unique_ptr<GameObject>(new GameObject(name));
    if (parent) fresh->layer = parent->layer;
    return fresh->Attach(std::move(fresh), parent);
}

void GameObject::SetLayer(int newLayer, bool withChildren) {
    layer = newLayer;
    if (withChildren)
        for (auto& child : children_) child->SetLayer(newLayer, true);
}

// ---- activity

void GameObject::SetActive(bool active) {
    if (active_ == active) return;
    active_ = active;
    UpdateActivity();
}

// All flags are set before the first hook runs, so that it already sees the whole subtree updated.
// A root is treated as if its parent were active.
void GameObject::UpdateActivity() {
    std::vector<GameObject*> changed;
    MarkActivity(!parent_ || parent_->activeInHierarchy_, changed);
    Settle(changed);
}

// Where the result is unchanged, the subtree is skipped, since it depends only on this result and
// its own flags: below a reactivated parent, a child with active_ false stays off with everything
// under it.
void GameObject::MarkActivity(bool above, std::vector<GameObject*>& changed) {
    bool const active = above && active_ && !dying_;
    if (active == activeInHierarchy_) return;
    activeInHierarchy_ = active;
    changed.push_back(this);
    for (auto& child : children_) child->MarkActivity(active, changed);
}

// Loops by index, because a hook may add components and so move the vector's storage. Activity is
// read again each time, as an earlier hook may have changed it.
void GameObject::Settle(const std::vector<GameObject*>& changed) {
    for (auto* object : changed)
        for (std::size_t i = 0; i < object->components_.size(); ++i) {
            Component& c = *object->components_[i];
            if (!object->activeInHierarchy_) c.StopAllRoutines();
            c.Settle();
        }
}

// ---- the tree

std::vector<std::unique_ptr<GameObject>>& GameObject::Siblings(GameObject* parent) {
    return parent ? parent->children_ : In().roots;
}

// Takes ownership. UpdateActivity comes last, because its hooks may look at the parent, the
// siblings and the pose.
GameObject& GameObject::Attach(std::unique_ptr<GameObject> self, GameObject* parent) {
    GameObject& object = *self;
    object.parent_ = parent;
    Siblings(parent).push_back(std::move(self));
    if (object.doomed_) ++(parent ? parent->doomedChildren_ : In().doomedRoots);
    object.MarkMoved();
    object.UpdateActivity();
    return object;
}

// The object must be in its parent's list. Activity and the cached matrix are left to the caller.
std::unique_ptr<GameObject> GameObject::Detach() {
    auto& siblings = Siblings(parent_);
    auto const at = std::find_if(siblings.begin(), siblings.end(), [this](auto& o) { return o.get() == this; });
    auto self = std::move(*at);
    siblings.erase(at);
    if (doomed_) --(parent_ ? parent_->doomedChildren_ : In().doomedRoots);
    parent_ = nullptr;
    return self;
}

int GameObject::ChildCount() const { return int(children_.size()) - doomedChildren_; }

// Without doomed children the index is used directly. Otherwise it counts down over the others:
// with A, doomed B and C, index 1 drops to 0 at A, skips B and returns C. A negative index throws
// on both paths.
GameObject& GameObject::Child(int index) const {
    if (!doomedChildren_) return *children_.at(std::size_t(index));
    for (auto& child : children_)
        if (!child->doomed_ && index-- == 0) return *child;
    throw std::out_of_range(name + " has no such child");
}

std::vector<GameObject*> GameObject::Children() const {
    std::vector<GameObject*> all;
    all.reserve(children_.size());
    for (auto& child : children_)
        if (!child->doomed_) all.push_back(child.get());
    return all;
}

int GameObject::SiblingIndex() const {
    int index = 0;
    for (auto& o : Siblings(parent_)) {
        if (o.get() == this) break;
        if (!o->doomed_) ++index;
    }
    return index;
}

void GameObject::SetSiblingIndex(int index) {
    auto& all = Siblings(parent_);
    auto const from = std::find_if(all.begin(), all.end(), [this](auto& o) { return o.get() == this; });
    auto self = std::move(*from);
    all.erase(from);
    // Steps over doomed objects and `index` others. Moving C to 1 in A, B, C leaves A, B after the
    // removal; A uses up the 1, so C lands before B. An index that is too high appends.
    auto to = all.begin();
    while (to != all.end() && ((*to)->doomed_ || index > 0)) index -= !(*to++)->doomed_;
    all.insert(to, std::move(self));
}

void GameObject::SetParent(GameObject* parent, bool keepWorldPose) {
    if (parent == parent_) return;
    // IsChildOf is also true for the object itself. Without this check, an object could end up
    // owning itself, cut off from the tree.
    if (parent && parent->IsChildOf(*this)) throw std::logic_error(name + " cannot be put below itself");
    if (dying_ || (parent && parent->dying_)) return;
    Vec3 const position = Position(), scale = LossyScale();
    Quat const rotation = Rotation();
    auto& siblings = Siblings(parent);
    siblings.reserve(siblings.size() + 1);  // first, so that nothing can throw while the object has no owner
    auto self = Detach();
    if (keepWorldPose) {
        position_ = parent ? parent->InverseTransformPoint(position) : position;
        rotation_ = parent ? glm::inverse(parent->Rotation()) * rotation : rotation;
        // Divides per axis: a world scale of 6 below a parent scale of 2 gives 3. Where the parent
        // has 0, the local scale stays.
        Vec3 const above = parent ? parent->LossyScale() : Vec3(1);
        for (int i = 0; i < 3; ++i)
            if (above[i] != 0) scale_[i] = scale[i] / above[i];
    }
    Attach(std::move(self), parent);
}

bool GameObject::IsChildOf(const GameObject& other) const {
    for (auto* o = this; o; o = o->parent_)
        if (o == &other) return true;
    return false;
}

GameObject* GameObject::Find(std::string_view path) const {
    auto const end = path.find('/');
    auto const first = path.substr(0, end);
    for (auto& child : children_) {
        if (child->doomed_ || child->name != first) continue;
        if (end == path.npos) return child.get();
        if (auto* found = child->Find(path.substr(end + 1))) return found;
    }
    return nullptr;
}

GameObject& GameObject::At(std::string_view path) const {
    if (auto* found = Find(path)) return *found;
    throw std::out_of_range(name + " has no " + std::string(path));
}

// Creates only what is missing, from the top down: if just A exists, "A/B/C" first recurses for
// "A/B", which makes B, then makes C below it.
GameObject& GameObject::FindOrCreate(std::string_view path) {
    if (auto* found = Find(path)) return *found;
    auto const end = path.rfind('/');
    GameObject& above = end == path.npos ? *this : FindOrCreate(path.substr(0, end));
    return Create(end == path.npos ? path : path.substr(end + 1), &above);
}

// ---- position, rotation and scale

void GameObject::SetLocalPosition(Vec3 position) {
    position_ = position;
    MarkMoved();
}
void GameObject::SetLocalRotation(Quat rotation) {
    rotation_ = rotation;
    MarkMoved();
}
void GameObject::SetLocalScale(Vec3 scale) {
    scale_ = scale;
    MarkMoved();
}

void GameObject::MarkMoved() {
    // Descendants of an outdated object are outdated too, so the walk can stop. Several moves
    // without a read in between therefore count once.
    if (moved_) return;
    moved_ = true;
    ++moves_;
    for (auto& child : children_) child->MarkMoved();
}

const Mat4& GameObject::LocalToWorld() const {
    if (moved_) {
        glm::mat3 const turn = glm::mat3_cast(rotation_);
        Mat4 const local(Vec4(turn[0] * scale_.x, 0), Vec4(turn[1] * scale_.y, 0), Vec4(turn[2] * scale_.z, 0),
                         Vec4(position_, 1));
        // Asking the parent first also updates its matrix, so that no object is current below an
        // outdated one. MarkMoved relies on this.
        world_ = parent_ ? parent_->LocalToWorld() * local : local;
        moved_ = false;
    }
    return world_;
}

unsigned GameObject::MoveCount() const {
    LocalToWorld();  // reads the position, so that the next move is counted
    return moves_;
}

Vec3 GameObject::Position() const { return Vec3(LocalToWorld()[3]); }
Quat GameObject::Rotation() const { return parent_ ? parent_->Rotation() * rotation_ : rotation_; }
Vec3 GameObject::LossyScale() const { return parent_ ? parent_->LossyScale() * scale_ : scale_; }

// Works from the root down and undoes position, rotation and scale in that order. At position 10
// with scale 2 and no rotation, a world x of 14 gives (14 - 10) / 2 = 2.
Vec3 GameObject::InverseTransformPoint(Vec3 world) const {
    Vec3 const p = glm::inverse(rotation_) * ((parent_ ? parent_->InverseTransformPoint(world) : world) - position_);
    auto part = [](float v, float scale) { return scale != 0 ? v / scale : 0.0f; };
    return {part(p.x, scale_.x), part(p.y, scale_.y), part(p.z, scale_.z)};
}

void GameObject::SetPosition(Vec3 position) {
    SetLocalPosition(parent_ ? parent_->InverseTransformPoint(position) : position);
}
void GameObject::SetRotation(Quat rotation) {
    SetLocalRotation(parent_ ? glm::inverse(parent_->Rotation()) * rotation : rotation);
}

// ---- components

Component& GameObject::Adopt(std::unique_ptr<Component> component, const ComponentType& type) {
    // Object and type must be set before a hook or GetComponent uses them. Only the type's address
    // is kept, so it must outlive the component.
    component->object_ = this;
    component->type_ = &type;
    return *components_.emplace_back(std::move(component));
}

Component& GameObject::AddComponent(const ComponentType& type) {
    std::unique_ptr<Component> made(type.make());
    if (!made) throw std::logic_error(name + ": a component of this kind cannot be made");
    Component& component = Adopt(std::move(made), type);
    component.Settle();
    return component;
}

bool GameObject::SendMessage(std::string_view call, const std::any& argument) {
    bool any = false;
    // The |= does not short-circuit, so later components still get the call after one has accepted
    // it.
    for (std::size_t i = 0; i < components_.size(); ++i)
        if (!components_[i]->doomed_) any |= components_[i]->SendMessage(call, argument);
    return any;
}

// ---- destruction

void GameObject::Destroy() {
    if (doomed_ || dying_) return;
    doomed_ = true;
    ++(parent_ ? parent_->doomedChildren_ : In().doomedRoots);
    In().doomed.push_back(this);
}

void GameObject::DestroyNow() {
    if (dying_) return;
    // With dying_ set, UpdateActivity switches the whole subtree off before End is called. The
    // object is then buried rather than freed here, because the caller may be one of its own
    // components.
    dying_ = true;
    UpdateActivity();
    RetireAll();
    In().buried.push_back(Detach());
}

// An object's components end before those of its children, but it is retired after them, so that
// hooks further down can still reach it by reference.
void GameObject::RetireAll() {
    dying_ = true;
    for (std::size_t i = 0; i < components_.size(); ++i) components_[i]->End();
    for (std::size_t i = 0; i < children_.size(); ++i) children_[i]->RetireAll();
    for (auto& c : components_) c->Retire();
    Retire();
}

void GameObject::SurviveSceneLoads() {
    auto* root = this;
    while (root->parent_) root = root->parent_;
    root->survives_ = true;
}

// ---- copies

struct Copier {
    std::unordered_map<const Referable*, Referable*> copies;

    // Redirects references held in fields. A target without an entry in the map, such as an object
    // outside the copied tree, stays as it is.
    struct Repoint : Binder {
        explicit Repoint(Copier& copier) : copier(copier) {}
        void Reference(const ReferenceField& f) override {
            if (auto* to = f.get(f.field))
                if (auto const at = copier.copies.find(to); at != copier.copies.end()) f.set(f.field, at->second);
        }
        Copier& copier;
    };

    std::unique_ptr<GameObject> Copy(const GameObject& from) {
        auto to = std::unique_ptr<GameObject>(new GameObject(from.name));
        copies[&from] = to.get();
        to->tag = from.tag;
        to->layer = from.layer;
        to->active_ = from.active_;
        to->position_ = from.position_;
        to->rotation_ = from.rotation_;
        to->scale_ = from.scale_;
        for (auto& c : from.components_) {
            if (c->doomed_) continue;
            std::unique_ptr<Component> copy(c->type_->copy(*c));
            if (!copy) {
                LogError(Describe(*c) + " cannot be copied and is missing in the copy");
                continue;
            }
            copies[c.get()] = copy.get();
            to->Adopt(std::move(copy), *c->type_);
        }
        for (auto& child : from.children_) {
            if (child->doomed_) continue;
            auto copy = Copy(*child);
            // Linked without Attach, so that no hook runs yet. Attaching the root later settles
            // the activity of the whole copy.
            copy->parent_ = to.get();
            to->children_.push_back(std::move(copy));
        }
        return to;
    }

    GameObject& Finish(std::unique_ptr<GameObject> copy, GameObject* parent) {
        copy->name += "(Clone)";
        Repoint binder(*this);
        // Needs the complete map, since a field may refer to something copied later, and must
        // precede Attach, whose hooks may already use the references.
        for (auto [from, to] : copies)
            if (auto* c = dynamic_cast<Component*>(to)) c->Fields(binder);
        return copy->Attach(std::move(copy), parent);
    }
};

GameObject& Instantiate(const GameObject& original, GameObject* parent) {
    Copier copier;
    return copier.Finish(copier.Copy(original), parent);
}

GameObject& AddChild(GameObject& parent, const GameObject& original) {
    Copier copier;
    auto copy = copier.Copy(original);
    copy->SetLocalPosition(Vec3(0));
    copy->SetLocalRotation(Quat(1, 0, 0, 0));
    copy->SetLocalScale(Vec3(1));
    copy->layer = parent.layer;
    return copier.Finish(std::move(copy), &parent);
}

// ---- searching

std::vector<GameObject*> AllRoots() { return World::Get().Roots(); }

namespace {
GameObject* FindBelow(GameObject& object, std::string_view name) {
    if (!object.ActiveInHierarchy() || object.IsDoomed()) return nullptr;
    if (object.name == name) return &object;
    for (auto* child : object.Children())
        if (auto* found = FindBelow(*child, name)) return found;
    return nullptr;
}
}  // namespace

GameObject* FindObject(std::string_view name) {
    // A path starts at a root: for "UI/Panel/Ok", the root UI is asked for "Panel/Ok". Find
    // accepts inactive objects, hence the check of its result. A plain name matches at any depth.
    if (auto const end = name.find('/'); end != name.npos) {
        for (auto* root : AllRoots())
            if (root->ActiveInHierarchy() && root->name == name.substr(0, end))
                if (auto* found = root->Find(name.substr(end + 1)); found && found->ActiveInHierarchy()) return found;
        return nullptr;
    }
    for (auto* root : AllRoots())
        if (auto* found = FindBelow(*root, name)) return found;
    return nullptr;
}
}  // namespace engine

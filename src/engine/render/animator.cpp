/*
 * Runs named states over time and poses a figure, or objects below the animator, to match.
 * Triggers and Play only queue requests. Evaluate, called by each update, first advances the
 * layers, then applies the requests through Enter, which raises the events, and finally calls Move
 * to show the result. A state is described by the rows in `states`, then by the motions, then by
 * defaults, so any name can be played. Animation, at the end, is a separate timer for one clip.
 */
#include "animator.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include "engine/core/game_object.h"
#include "engine/core/world.h"
#include "engine/ui/widget.h"
#include "figure.h"
#include "scene_renderer.h"

namespace engine {
namespace {
std::string_view ShortName(std::string_view state) {  // "idle" for "Base Layer.idle"
    const auto dot = state.rfind('.');
    return dot == state.npos ? state : state.substr(dot + 1);
}

// Reads the states of a layout, such as "idle 2 loop, Open 0.5 > Stay, Stay 1 loop".
std::vector<AnimatorState> ReadStates(std::string_view text) {
    std::vector<AnimatorState> states;
    while (!text.empty()) {
        const auto comma = text.find(',');
        std::string_view row = text.substr(0, comma);
        text = comma == text.npos ? std::string_view() : text.substr(comma + 1);
        AnimatorState s;
        bool next = false;
        // In "Open 0.5 > Stay", the first plain word is the name, 0.5 the length, and ">" makes
        // the word after it the next state. That case is tested first, so even a state called
        // "loop" can follow ">". A word that isn't a positive number leaves the length as it was.
        for (int word = 0; !row.empty();) {
            const auto from = row.find_first_not_of(' ');
            if (from == row.npos) break;
            // The last word has no space after it; `find` then returns npos, which is cut to the
            // row's size.
            const auto to = std::min(row.find(' ', from), row.size());
            const std::string part(row.substr(from, to - from));
            row.remove_prefix(to);
            if (next)
                s.next = part, next = false;
            else if (part == ">")
                next = true;
            else if (part == "loop")
                s.loop = true;
            else if (word++ == 0)
                s.name = part;
            else if (float length = 0; std::from_chars(part.data(), part.data() + part.size(), length), length > 0)
                s.length = length;
        }
        // Rows without a name, as in "a,,b", are skipped.
        if (!s.name.empty()) states.push_back(s);
    }
    return states;
}
}  // namespace

// The figure may be added to the object later, so this searches until there is one.
const Motions* Animator::FindMotions() const {
    // The animator's own motions have priority, and then no figure is searched for here.
    if (motions) return &motions->motions;
    if (!figure_) figure_ = gameObject().GetComponentInChildren<Skeleton>(true);
    return figure_ && figure_->figure ? &figure_->figure->motions : nullptr;
}

// This can be false for "idle", although Describe has a built-in answer for it.
bool Animator::HasState(std::string_view name) const {
    if (std::any_of(states.begin(), states.end(), [&](auto& s) { return s.name == ShortName(name); })) return true;
    const Motions* all = FindMotions();
    return all && FindMotion(*all, ShortName(name));
}

// Never fails: an unknown name gives a state with that name and the default values.
AnimatorState Animator::Describe(std::string_view name) const {
    name = ShortName(name);
    for (auto& s : states)
        if (s.name == name) return s;
    const Motions* all = FindMotions();
    if (const Motion* motion = all ? FindMotion(*all, name) : nullptr) return motion->state;
    AnimatorState s;
    s.name = std::string(name);
    if (name == Idle) s.length = 1, s.loop = true;
    return s;
}

// Creates missing layers up to the index, all in the idle state; a negative index means layer 0.
// Growth can move the layers in memory, so a reference from an earlier call must not be used after
// this.
Animator::Layer& Animator::LayerAt(int index) {
    while (int(layers_.size()) <= std::max(index, 0)) layers_.push_back({Describe(Idle)});
    return layers_[std::size_t(std::max(index, 0))];
}

void Animator::SetTrigger(std::string_view name) {
    const auto row = triggers.find(name);
    // The time 0 restarts the state even if it is already playing, unlike Play's default of -1.
    // The trigger's name is kept so that ResetTrigger can find the request.
    requests_.push_back({row == triggers.end() ? std::string(name) : row->second, std::string(name), 0, 0});
}

void Animator::ResetTrigger(std::string_view name) {
    std::erase_if(requests_, [&](auto& r) { return r.trigger == name; });
}

void Animator::SetFloat(std::string_view name, float value) { values_.insert_or_assign(std::string(name), value); }

float Animator::GetFloat(std::string_view name) const {
    const auto found = values_.find(name);
    return found == values_.end() ? 0 : found->second;
}

void Animator::Play(std::string_view state, int layer, float normalizedTime) {
    requests_.push_back({std::string(state), {}, layer, normalizedTime});
}

void Animator::CrossFade(std::string_view state, float, int layer, float normalizedTime) {
    Play(state, layer, normalizedTime);
}

// Listeners may change the layers, so the names they receive are copies, and the layer is fetched
// again after onStateExit.
void Animator::Enter(int index, std::string_view name, float normalizedTime) {
    const std::string before = LayerAt(index).state.name;
    // A layer that was just created has not begun, so its idle state ends without an event.
    if (LayerAt(index).begun) onStateExit(before);
    Layer& layer = LayerAt(index);
    layer.state = Describe(name);
    // The time is a share of the length: 0.5 in a state of 2 seconds starts at 1 second. The
    // default of -1 becomes 0.
    layer.time = double(std::max(normalizedTime, 0.0f) * layer.state.length);
    layer.begun = true;
    if (figure_) figure_->Begin();
    const std::string now = layer.state.name;
    onStateEnter(now);
}

// Time passes first, then requests take effect. So each state is seen at least once, however slow the frame is.
void Animator::Evaluate(float seconds) {
    const Ref<Animator> self(this);  // callbacks may destroy this object
    LayerAt(0);
    // The condition is checked again in each round, because callbacks in Enter may destroy this
    // object or change the number of layers.
    for (int i = 0; self && i < int(layers_.size()); ++i) {
        Layer& layer = layers_[std::size_t(i)];
        layer.begun = true;
        layer.time += double(seconds * speed);
        // With 0 seconds no state ends here, so Evaluate(0) only applies requests.
        if (layer.state.loop || layer.time < double(layer.state.length) || seconds <= 0) continue;
        // Without a next state, the layer holds its last moment. Otherwise the next state starts
        // at 0 and surplus time is dropped. The name is copied because Enter replaces the state
        // that contains it.
        if (layer.state.next.empty())
            layer.time = double(layer.state.length);
        else
            Enter(i, std::string(layer.state.next), 0);
    }
    if (!self) return;
    // The list is taken out first, so requests made by callbacks wait for the next evaluation and
    // don't disturb this loop.
    const auto requests = std::exchange(requests_, {});
    for (auto& r : requests) {
        if (!self) return;
        const Layer& layer = LayerAt(r.layer);
        // A negative time means "continue if it already plays", so there is no restart and no
        // event.
        if (r.normalizedTime < 0 && layer.state.name == ShortName(r.state)) continue;
        Enter(r.layer, r.state, r.normalizedTime);
    }
    if (self) Move(seconds * speed);
}

void Animator::Move(float passed) {
    const Motions* all = FindMotions();
    if (!all) return;
    for (auto& layer : layers_) {
        const Motion* motion = FindMotion(*all, layer.state.name);
        if (!motion) continue;
        // A length of 0 would make fmod return NaN.
        const float length = std::max(layer.state.length, 1e-3f);
        // At 5.5 seconds, a loop of 2 seconds shows 1.5, while a state that doesn't loop stays at
        // 2.
        const float time =
            float(layer.state.loop ? std::fmod(layer.time, length) : std::min<double>(layer.time, length));
        // A figure shows one motion: that of the first layer that has one. Without a figure, every
        // layer moves its parts, and a later layer overrides an earlier one.
        if (figure_) return figure_->Show(*motion, time, passed);
        for (auto& track : motion->tracks) MovePart(track, track.At(time));
    }
}

void Animator::MovePart(const Motion::Track& track, float value) {
    auto rest = std::find_if(rests_.begin(), rests_.end(), [&](auto& r) { return r.name == track.part; });
    if (rest == rests_.end()) {
        GameObject* found = gameObject().Find(track.part);
        // The entry is stored even if nothing was found, so a missing part is searched for just
        // once.
        rests_.push_back({track.part, found, Vec3(0), Vec3(0), Vec3(1), 1, {}});
        rest = rests_.end() - 1;
        if (found) {
            // The original values must be read before the first change, because poses are applied
            // relative to them.
            rest->position = found->LocalPosition(), rest->angles = found->LocalEuler(),
            rest->scale = found->LocalScale();
            if (auto* widget = found->GetComponent<Widget>()) rest->alpha = widget->alpha;
            if (auto* sprite = found->GetComponent<SpriteRenderer>()) rest->alpha = sprite->color.a;
        }
    }
    // Skips missing parts and values that haven't changed.
    if (!rest->object || rest->pose.values[track.value] == value) return;
    GameObject& part = *rest->object;
    rest->pose.values[track.value] = value;
    const float* pose = rest->pose.values;
    // The comparisons rely on the order of the values in Pose: position, angles, scale, then
    // opacity. A track holds a single value, so its whole group is set again from the stored pose.
    if (track.value <= Pose::Z) return part.SetLocalPosition(rest->position + rest->pose.Move());
    if (track.value <= Pose::Turn) return part.SetLocalEuler(rest->angles + rest->pose.Angles());
    if (track.value <= Pose::ScaleY)
        return part.SetLocalScale(rest->scale * Vec3(pose[Pose::ScaleX], pose[Pose::ScaleY], 1));
    // Opacity is multiplied: a part that started at 0.8 has 0.4 at a value of 0.5.
    if (auto* widget = part.GetComponent<Widget>()) widget->alpha = rest->alpha * value;
    if (auto* sprite = part.GetComponent<SpriteRenderer>()) sprite->color.a = rest->alpha * value;
}

bool Animator::StateInfo::IsName(std::string_view state) const { return ShortName(state) == name; }

Animator::StateInfo Animator::CurrentState(int index) const {
    // Before the first evaluation there are no layers, so idle is reported without creating one.
    if (index < 0 || index >= int(layers_.size())) return {std::string(Idle), Describe(Idle).length, 0, true};
    const Layer& layer = layers_[std::size_t(index)];
    // In a loop this grows past 1: 2.5 means halfway through the third round. A state without
    // length counts as finished.
    return {layer.state.name, layer.state.length, layer.state.length > 0 ? float(layer.time / layer.state.length) : 1,
            layer.state.loop};
}

const AnimatorState& Animator::CurrentClip(int index) const {
    // Static, because the function returns a reference that must outlive the call.
    static const AnimatorState idle{std::string(Idle), 1, true, "", std::string(Idle)};
    return index < 0 || index >= int(layers_.size()) ? idle : layers_[std::size_t(index)].state;
}

void Animator::OnEnable() { layers_.clear(); }

void Animator::OnDisable() { requests_.clear(); }

void Animator::Update() { Evaluate(World::Get().clock().deltaTime); }

void Animator::Fields(Binder& b) {
    b("speed", speed);
    b("motions", motions);
    std::string text = statesText_;
    b("states", text);
    // The rows are read again only if the text has changed, so states set by code aren't
    // overwritten without need.
    if (text != statesText_) states = ReadStates(statesText_ = text);
}

// An empty name keeps the current clip. The result is false, and nothing plays, if the component
// isn't active.
bool Animation::Play(std::string_view name) {
    if (!name.empty()) clip = std::string(name);
    time_ = 0;
    return playing_ = IsActiveAndEnabled();
}

void Animation::Stop() { playing_ = false; }
bool Animation::IsPlaying(std::string_view name) const { return playing_ && (name.empty() || name == clip); }

void Animation::OnEnable() {
    if (playAutomatically) Play();
}

void Animation::Update() {
    if (!playing_) return;
    time_ += World::Get().clock().deltaTime * speed;
    if (time_ < length) return;
    if (loop)
        time_ = std::fmod(time_, std::max(length, 1e-3f));
    else
        playing_ = false;
}

void Animation::Fields(Binder& b) {
    b("clip", clip);
    b("length", length);
    b("speed", speed);
    b("loop", loop);
    b("playAutomatically", playAutomatically);
}
}  // namespace engine

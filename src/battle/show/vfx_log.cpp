// Describes the running effects as text, to find out why a battle hangs.
#include <cxxabi.h>

#include <cstdlib>
#include <typeinfo>

#include "battle/show/vfx_blocks.h"
#include "battle/show/vfx_mgr.h"
#include "framework/util/local_log.h"

namespace battle {
namespace {
using List = std::vector<Vfx>;
// typeid on a reference to a polymorphic object gives its actual class, not VfxBase. The demangled
// text is allocated with malloc, hence the free, which also accepts null. If demangling fails, the
// raw name is used.
std::string FullName(const VfxBase& vfx) {
    auto const* mangled = typeid(vfx).name();
    auto* plain = abi::__cxa_demangle(mangled, nullptr, nullptr, nullptr);
    std::string name = plain ? plain : mangled;
    std::free(plain);
    return name;
}
// This and AsParallel return null for other kinds of effects, so callers use them both as test and
// as conversion.
auto const* AsSequential(const Vfx& vfx) { return dynamic_cast<const SequentialVfxPlayer*>(vfx.Get()); }
auto const* AsParallel(const Vfx& vfx) { return dynamic_cast<const ParallelVfxPlayer*>(vfx.Get()); }

// Returns the running and waiting effects of a sequence, in order.
List Unfinished(const SequentialVfxPlayer& player) {
    auto all = player.GetCurrentVfxAsList();
    auto const playing = all.size();
    auto held = player.GetAllVfxAsList();
    // Relies on the running effects being the first entries of the full list, and skips that many.
    // With A running and A, B, C held, where B has ended, the result is A, C.
    for (auto i = playing; i < held.size(); ++i)
        if (!held[i]->IsEnd()) all.push_back(held[i]);
    return all;
}
void AddNames(const List& list, std::vector<std::string>& names) {
    for (auto const& vfx : list) {
        // Content comes before its container: a sequence of A and B gives A, B and then the
        // sequence's own name.
        auto name = FullName(*vfx.Get());
        // For sequences and groups with names of their own, also lists their content.
        if (name.find("SequentialVfxPlayer") != name.npos)
            AddNames(Unfinished(*AsSequential(vfx)), names);
        else if (name.find("ParallelVfxPlayer") != name.npos)
            AddNames(AsParallel(vfx)->GetVfxList(), names);
        names.push_back(std::move(name));
    }
}
// Adds what lies inside the effect, but not the effect itself, which the caller appends
// afterwards. A plain effect adds nothing.
void Flatten(const Vfx& vfx, List& all) {
    if (auto const* row = AsSequential(vfx)) {
        for (auto const& child : Unfinished(*row)) {
            Flatten(child, all);
            all.push_back(child);
        }
    } else if (auto const* group = AsParallel(vfx)) {
        for (auto const& child : group->GetVfxList()) Flatten(child, all);
    }
}

// Draws one level of the tree. moreToCome has one entry per level, telling whether more siblings
// follow there, and its last entry belongs to this list. For P, which contains A and B, followed
// by C, the lines are ├P, │├A, │└B, └C.
void AddLines(const List& list, std::vector<bool>& moreToCome, std::string& text) {
    for (auto const& vfx : list) {
        // Compares addresses, not handles, so an effect that is listed twice isn't mistaken for
        // the last one. This needs the list by reference, not a copy.
        bool const isLast = &vfx == &list.back();
        for (std::size_t i = 0; i + 1 < moreToCome.size(); ++i) text += moreToCome[i] ? "│" : "  ";
        text += isLast ? "└" : "├";
        // From here on, deeper lines get blanks instead of a bar in this column.
        if (isLast) moreToCome.back() = false;
        auto const name = FullName(*vfx.Get());
        // Keeps what follows the last colon, so battle::WaitVfx becomes WaitVfx. Without a colon,
        // rfind gives npos, which plus 1 is 0, and the whole name stays.
        text += name.substr(name.rfind(':') + 1) + "\n";
        moreToCome.push_back(true);
        if (auto const* row = AsSequential(vfx))
            AddLines(row->GetCurrentVfxAsList(), moreToCome, text);
        else if (auto const* group = AsParallel(vfx))
            AddLines(group->GetVfxList(), moreToCome, text);
        moreToCome.pop_back();
    }
}
std::string Tree(const List& list) {
    std::string text;
    // Starts with the entry for the top level, because AddLines writes to back() and needs at
    // least one.
    std::vector<bool> moreToCome{true};
    AddLines(list, moreToCome, text);
    return text;
}

void AddEntries(const Vfx& vfx, std::string& text) {
    if (!vfx) return;
    // Gives "name:path " for each entry, or "name isEnd:path " once the effect as a whole has
    // ended.
    for (auto const& [name, path] : vfx->LoadingEntries()) text += name + (vfx->IsEnd() ? " isEnd:" : ":") + path + " ";
}
// Lists the effect's own entries and those of its loading part. That part may itself be a pair or
// a parallel group, as in VfxWithLoadingSequential, so it looks one level further. Main parts
// aren't searched.
void AddLoading(const Vfx& vfx, std::string& text) {
    AddEntries(vfx, text);
    auto const* pair = dynamic_cast<const LoadThenPlayVfx*>(vfx.Get());
    if (!pair) return;
    auto const& loading = pair->LoadingVfx();
    AddEntries(loading, text);
    if (auto const* inner = dynamic_cast<const LoadThenPlayVfx*>(loading.Get()))
        AddEntries(inner->LoadingVfx(), text);
    else if (auto const* group = AsParallel(loading))
        for (auto const& child : group->GetVfxList()) AddEntries(child, text);
}
// Goes through everything a sequence holds, not just what is running, so files of effects that
// still wait are listed too.
void AddLoadingOfAll(const List& list, std::string& text) {
    for (auto const& vfx : list) {
        AddLoading(vfx, text);
        if (auto const* row = AsSequential(vfx))
            AddLoadingOfAll(row->GetAllVfxAsList(), text);
        else if (auto const* group = AsParallel(vfx))
            AddLoadingOfAll(group->GetVfxList(), text);
    }
}
}  // namespace

std::vector<std::string> VfxMgr::GetSequentialVfxPlayerNames() const {
    std::vector<std::string> names;
    // Covers the queue only. Immediate effects are described by GetImmediateVfxListString().
    AddNames(Unfinished(*queue_), names);
    return names;
}
std::vector<Vfx> VfxMgr::GetSequentialVfxQueues() const {
    List all;
    for (auto const& vfx : Unfinished(*queue_)) {
        Flatten(vfx, all);
        all.push_back(vfx);
    }
    return all;
}
std::string VfxMgr::GetImmediateVfxListString() const { return Tree(vfxList); }
std::string VfxMgr::GetPlayingVfxListString() const {
    auto const beside = GetImmediateVfxListString();
    auto const text = Tree(queue_->GetCurrentVfxAsList());
    // The heading for immediate effects appears only if there are some.
    return beside.empty() ? text : text + "\n[ImmediateVfx]\n" + beside;
}
void VfxMgr::LoadVfxLog() const {
    std::string all, current;
    AddLoadingOfAll(queue_->GetAllVfxAsList(), all);
    // With nothing to load, neither the lines nor the memory record are written.
    if (all.empty()) return;
    for (auto const& vfx : queue_->GetCurrentVfxAsList()) {
        AddLoading(vfx, current);
        // Unlike the full list above, this takes only the running children of a sequence, to show
        // what the queue is waiting for now.
        if (auto const* row = AsSequential(vfx))
            AddLoadingOfAll(row->GetCurrentVfxAsList(), current);
        else if (auto const* group = AsParallel(vfx))
            AddLoadingOfAll(group->GetVfxList(), current);
    }
    quivel::LocalLog::AccumulateLastTraceLog("VfxLoading : " + all);
    // If both texts match, a short remark replaces the second, so a long list isn't logged twice.
    quivel::LocalLog::AccumulateLastTraceLog("CurrentVfxLoading : " +
                                             (current == all ? "equal to VfxLoading" : current));
    // Comes last, after both lines have been added to the log.
    quivel::LocalLog::RecordMemoryOnLastTurnLog();
}
}  // namespace battle

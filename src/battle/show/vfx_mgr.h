// Plays the effects of a battle: a queue that plays them one after another, effects that start immediately beside it,
// and visuals that outlive their effects. Logs a message if nothing moves any more.
#pragma once
#include <optional>

#include "battle/model/vfx.h"
#include "engine/core/event.h"

namespace battle {
struct IBattleContext;

class VfxMgr {
public:
    virtual ~VfxMgr() = default;
    virtual void Update(float dt);
    virtual void RegisterSequentialVfx(Vfx vfx) { queue_->Register(std::move(vfx)); }
    virtual void RegisterImmediateVfx(Vfx);   // starts it now; its first update is in the next Update()
    void RemoveImmediateVfx(const Vfx& vfx);  // only works before its first update
    virtual void Cancel() { queue_->Cancel(); }
    virtual bool IsEnd() const { return queue_->IsEnd(); }  // ignores effects beside the queue
    void Clear() { queue_->Clear(); }
    void Dispose();  // ends all visuals

    template <class T>
    std::vector<T*> GetVfxList() const {  // only searches effects beside the queue
        std::vector<T*> found;
        for (auto const& vfx : vfxList)
            if (auto* one = dynamic_cast<T*>(vfx.Get())) found.push_back(one);
        return found;
    }
    void ResetCanNotTouchCardVfx();

    // ---- for logs (vfx_log.cpp)
    std::vector<std::string> GetSequentialVfxPlayerNames() const;
    std::vector<Vfx> GetSequentialVfxQueues() const;  // including the content of sequences
    std::string GetPlayingVfxListString() const;      // as a tree, one line per effect
    std::string GetImmediateVfxListString() const;

private:
    static constexpr float TIME_UNTIL_VFX_CHECK = 5, TIME_UNTIL_VFX_LOG = 10;
    void WatchProgress();
    void LoadVfxLog() const;

    std::vector<Vfx> vfxList, addedVfxList;
    SequentialVfxPlayer* const queue_ = new SequentialVfxPlayer;
    Vfx const queueOwner_{queue_};  // effects are reference counted, so the queue needs an owner
    EffectVfxList effectVfxList;
    double clock_ = 0, _lastVfxCheckTime = 0;
    std::optional<std::string> _lastVfxTree;
    std::string _loggedString;
};

// Plays nothing while recorded moves are repeated.
class RecoveryVfxMgr : public VfxMgr {
public:
    void StartDataRecovery() { m_isRecovering = true; }
    void EndDataRecovery() { m_isRecovering = false; }
    void RegisterSequentialVfx(Vfx vfx) override {
        if (!m_isRecovering) VfxMgr::RegisterSequentialVfx(std::move(vfx));
    }
    void RegisterImmediateVfx(Vfx vfx) override {
        if (!m_isRecovering) VfxMgr::RegisterImmediateVfx(std::move(vfx));
    }

private:
    bool m_isRecovering = false;
};

class NullVfxMgr : public VfxMgr {
public:
    void Update(float) override {}
    void RegisterSequentialVfx(Vfx) override {}
    void RegisterImmediateVfx(Vfx) override {}
    void Cancel() override {}
    bool IsEnd() const override { return true; }
};

struct ImmediateVfxMgr {
    static void Register(Vfx);  // for the running battle; throws if there is none
};

// Cards can't be touched while this effect plays beside the queue.
class CanNotTouchCardVfx : public VfxBase {
public:
    explicit CanNotTouchCardVfx(bool isUpdateHandCardsPlayability, bool isEvolveTutorial = false)
        : _isUpdateHandCardsPlayability(isUpdateHandCardsPlayability), _isEvolveTutorial(isEvolveTutorial) {}
    explicit CanNotTouchCardVfx(std::function<bool()> onCheckEnd) { OnCheckEnd.Add(std::move(onCheckEnd)); }
    void End(bool isEvolveTutorialEnd = false);  // locks of the evolution tutorial only end with `true`
    void Update(float, EffectVfxList&) override;

    engine::Event<bool()> OnCheckEnd;  // the last handler decides

private:
    void UpdateHandCards() const;
    bool _isUpdateHandCardsPlayability = false, _isEvolveTutorial = false;
};

class TouchLock {  // locks all cards until End(), or until the last copy is destroyed
public:
    explicit TouchLock(IBattleContext&);
    void End() const { held_->End(); }

private:
    struct Held {
        ~Held() { End(); }
        void End() const;
        Vfx vfx;
    };
    std::shared_ptr<Held> held_;
};
}  // namespace battle

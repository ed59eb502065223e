/*
 * Answers questions about a Linux computer from small system files, system calls and SDL, and
 * leaves some work to desktop programs. HasDisplay splits much of the behaviour: without SDL
 * video, the clipboard lives in the object, while notices and addresses just go to the log. Run
 * starts a program and doesn't report how it ended. Choosing keeps hold of its program, because
 * the name of the picked file must be read back; LookAtChoice posts itself to World again until
 * that program has ended.
 */
#include "linux_device.h"

#include <SDL.h>
#include <arpa/inet.h>
#include <fcntl.h>
#include <ifaddrs.h>
#include <malloc.h>
#include <net/if.h>
#include <spawn.h>
#include <sys/sysinfo.h>
#include <sys/utsname.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <csignal>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <thread>

#include "camera_feed.h"
#include "engine/core/files.h"
#include "engine/core/log.h"
#include "engine/core/world.h"

extern char** environ;

namespace engine {
namespace {
// An unreadable file gives an empty string, and callers choose their own fallback. The search set
// needs its explicit length of 2, since a plain "\n\0" would end at the zero byte. "Laptop 5\n"
// gives "Laptop 5".
std::string FirstLine(const std::string& file) {
    auto const text = ReadFile(file);
    return text ? text->substr(0, text->find_first_of(std::string("\n\0", 2))) : std::string();
}

// Starts a program without a shell, so arguments need no escaping.
bool Run(std::vector<std::string> words) {
    std::vector<char*> arguments;
    for (auto& word : words) arguments.push_back(word.data());
    arguments.push_back(nullptr);
    pid_t process = 0;
    if (posix_spawnp(&process, arguments[0], nullptr, nullptr, arguments.data(), environ)) return false;
    // A finished child stays in the process table until its parent waits for it. So true means
    // that the program was started, not that it succeeded.
    std::thread([process] { waitpid(process, nullptr, 0); }).detach();
    return true;
}

// The entries are freed at the end, so visit must copy what it wants to keep. If the list can't be
// read, visit isn't called: Addresses is then empty, and Network says None.
template <class Visit>
void ForEachAddress(Visit visit) {
    ifaddrs* all = nullptr;
    if (getifaddrs(&all)) return;
    for (auto* a = all; a; a = a->ifa_next)
        if (a->ifa_addr && (a->ifa_flags & IFF_UP) && !(a->ifa_flags & IFF_LOOPBACK)) visit(*a);
    freeifaddrs(all);
}

bool HasDisplay() { return SDL_WasInit(SDL_INIT_VIDEO) != 0; }
}  // namespace

std::string LinuxDevice::ModelName() const {
    auto const model = FirstLine("/sys/devices/virtual/dmi/id/product_name");
    return model.empty() ? "PC" : model;
}
std::string LinuxDevice::Maker() const {
    auto const maker = FirstLine("/sys/devices/virtual/dmi/id/sys_vendor");
    return maker.empty() ? "PC" : maker;
}
std::string LinuxDevice::SystemVersion() const {
    utsname names{};
    uname(&names);
    return std::string(names.sysname) + " " + names.release;
}
std::string LinuxDevice::UniqueId() const { return FirstLine("/etc/machine-id"); }

// The names stand in order of precedence, and an empty value counts as unset. The encoding is cut
// off: "ja_JP.UTF-8" gives "ja_JP".
std::string LinuxDevice::Locale() const {
    for (auto* name : {"LC_ALL", "LC_MESSAGES", "LANG"})
        if (auto const* value = std::getenv(name); value && *value) {
            std::string const locale = value;
            return locale.substr(0, locale.find('.'));
        }
    return "C";
}

std::vector<std::string> LinuxDevice::Addresses(bool sixth) const {
    std::vector<std::string> found;
    ForEachAddress([&](const ifaddrs& a) {
        char text[INET6_ADDRSTRLEN] = "";
        // The family must be checked before the cast below, because the two address structures
        // keep the address at different offsets.
        if (a.ifa_addr->sa_family != (sixth ? AF_INET6 : AF_INET)) return;
        void const* address = sixth ? static_cast<const void*>(&reinterpret_cast<sockaddr_in6*>(a.ifa_addr)->sin6_addr)
                                    : &reinterpret_cast<sockaddr_in*>(a.ifa_addr)->sin_addr;
        if (inet_ntop(a.ifa_addr->sa_family, address, text, sizeof text)) found.emplace_back(text);
    });
    return found;
}

double LinuxDevice::UpTime() const {
    timespec now{};
    // This clock also counts the time the computer was suspended, which CLOCK_MONOTONIC leaves
    // out.
    clock_gettime(CLOCK_BOOTTIME, &now);
    return double(now.tv_sec) + double(now.tv_nsec) / 1e9;
}

Device::Memory LinuxDevice::ProgramMemory() const {
    // Counts pages in memory, because the allocator only knows the memory of the main thread.
    auto const pages = FirstLine("/proc/self/statm");
    // The second number counts resident pages: "5000 1200 300" gives 1200, and with pages of 4096
    // bytes that makes 4,915,200 bytes. If the file can't be read, min turns npos into 0, and
    // atoll gets an empty string, which gives 0.
    auto const resident = std::atoll(pages.c_str() + std::min(pages.find(' '), pages.size()));
    return {std::int64_t(resident) * sysconf(_SC_PAGESIZE), std::int64_t(mallinfo2().fordblks)};
}
Device::Memory LinuxDevice::SystemMemory() const {
    struct sysinfo info {};
    sysinfo(&info);
    auto const unit = std::int64_t(info.mem_unit);
    // sysinfo counts in blocks of mem_unit bytes. File caches count as used here, because freeram
    // leaves them out.
    return {std::int64_t(info.totalram - info.freeram) * unit, std::int64_t(info.freeram) * unit};
}
std::int64_t LinuxDevice::FreeStorage(const std::string& folder) const {
    std::error_code error;
    auto const space = std::filesystem::space(folder, error);
    // some disks don't report it, or are unlimited
    return error || !space.capacity ? -1 : std::int64_t(space.available);
}

// Takes the first system battery it finds and ignores further ones. A status not named here, such
// as "Not charging", counts as Discharging, and an unreadable capacity becomes 0. Without a
// battery, the computer looks fully charged.
Device::Battery LinuxDevice::GetBattery() const {
    std::error_code error;
    for (std::filesystem::directory_iterator at("/sys/class/power_supply", error), end; !error && at != end;
         at.increment(error)) {
        std::string const folder = at->path();
        // for example, a mouse's battery
        if (FirstLine(folder + "/type") != "Battery" || FirstLine(folder + "/scope") == "Device") continue;
        auto const status = FirstLine(folder + "/status");
        return {status == "Charging"  ? BatteryState::Charging
                : status == "Full"    ? BatteryState::Full
                : status == "Unknown" ? BatteryState::Unknown
                                      : BatteryState::Discharging,
                std::atoi(FirstLine(folder + "/capacity").c_str()), 100};
    }
    return {BatteryState::Full, 100, 100, false};
}

NetworkKind LinuxDevice::Network() const {
    auto kind = NetworkKind::None;
    ForEachAddress([&](const ifaddrs& a) {
        if (a.ifa_addr->sa_family != AF_INET && a.ifa_addr->sa_family != AF_INET6) return;
        // Interface names for mobile broadband usually start with "ww". Another link takes
        // precedence in either order: wwan0 then eth0 ends as Wifi, and so does eth0 then wwan0.
        // Cable is reported as Wifi, too.
        bool const mobile = std::string_view(a.ifa_name).starts_with("ww");
        if (!mobile || kind == NetworkKind::None) kind = mobile ? NetworkKind::Mobile : NetworkKind::Wifi;
    });
    return kind;
}

std::string LinuxDevice::Clipboard() const {
    if (!HasDisplay()) return clipboard_;
    // SDL hands over memory that must be released with SDL_free, so the text is copied first.
    char* const text = SDL_GetClipboardText();
    std::string copy = text ? text : "";
    SDL_free(text);
    return copy;
}
void LinuxDevice::SetClipboard(std::string_view text) {
    clipboard_ = text;
    if (HasDisplay()) SDL_SetClipboardText(clipboard_.c_str());
}
void LinuxDevice::SetSleep(bool allowed) {
    if (!HasDisplay()) return;
    if (allowed)
        SDL_EnableScreenSaver();
    else
        SDL_DisableScreenSaver();
}

void LinuxDevice::ShowToast(std::string_view text) {
    LogInfo("notice: " + std::string(text));
    // "--" ends the options, so a text that starts with a dash is shown and not read as an option.
    if (HasDisplay()) Run({"notify-send", "--", std::string(text)});
}
void LinuxDevice::RequestPermission(std::string_view, std::string object, std::string method) {
    if (!object.empty()) Answer(std::move(object), std::move(method), "1");
}
bool LinuxDevice::Share(std::string_view text, std::string_view) {
    SetClipboard(text);
    ShowToast(text);
    return true;
}
// ---- pictures
std::unique_ptr<CameraFeed> LinuxDevice::OpenOwnCamera(int width, int height) {
    return OpenSystemCamera(width, height);
}
static constexpr const char* Picker = "zenity";
bool LinuxDevice::CanPickPicture() const {
    if (!photo.empty()) return true;
    auto const* const path = std::getenv("PATH");
    std::string_view folders = path ? path : "";
    while (HasDisplay() && !folders.empty()) {
        // For "/usr/bin:/bin", end is 8 and 9 characters are removed, which leaves "/bin". The
        // last folder has no colon, so the inner min empties the view and the loop ends.
        auto const end = std::min(folders.find(':'), folders.size());
        if (access((std::string(folders.substr(0, end)) + "/" + Picker).c_str(), X_OK) == 0) return true;
        folders.remove_prefix(std::min(end + 1, folders.size()));
    }
    return false;
}
namespace {
// The window belongs to another program, so this checks its output each frame.
class Choosing {
public:
    Choosing(std::vector<std::string> words, std::function<void(std::string)> chosen) : chosen_(std::move(chosen)) {
        int ends[2];
        // Without O_NONBLOCK, read in IsDone would hold up the game until the dialog writes
        // something. After a failure here or in posix_spawnp, process_ is 0 and IsDone reports an
        // empty choice.
        if (pipe2(ends, O_CLOEXEC | O_NONBLOCK)) return;
        posix_spawn_file_actions_t actions;
        posix_spawn_file_actions_init(&actions);
        posix_spawn_file_actions_adddup2(&actions, ends[1], STDOUT_FILENO);
        std::vector<char*> arguments;
        for (auto& word : words) arguments.push_back(word.data());
        arguments.push_back(nullptr);
        if (posix_spawnp(&process_, arguments[0], &actions, nullptr, arguments.data(), environ)) process_ = 0;
        posix_spawn_file_actions_destroy(&actions);
        close(ends[1]);
        from_ = ends[0];
    }
    ~Choosing() {
        if (from_ >= 0) close(from_);
        // process_ is 0 once IsDone has collected the program. Its number may then belong to
        // another process, which mustn't get the signal.
        if (process_ && kill(process_, SIGTERM) == 0) waitpid(process_, nullptr, 0);
    }
    Choosing(const Choosing&) = delete;
    // Returns true after it has called chosen_, and mustn't be called again then, or chosen_ would
    // run twice. Reading during the wait also keeps a full pipe from holding the dialog back.
    bool IsDone() {
        if (!process_) return chosen_({}), true;
        char part[512];
        for (ssize_t got; (got = read(from_, part, sizeof part)) > 0;) said_.append(part, std::size_t(got));
        int state = 0;
        if (waitpid(process_, &state, WNOHANG) != process_) return false;
        process_ = 0;
        // The program may have written something between the last read and its end, so the rest is
        // read once waitpid has confirmed the end.
        for (ssize_t got; (got = read(from_, part, sizeof part)) > 0;) said_.append(part, std::size_t(got));
        while (!said_.empty() && said_.back() == '\n') said_.pop_back();
        return chosen_(WIFEXITED(state) && WEXITSTATUS(state) == 0 ? said_ : ""), true;
    }

private:
    std::function<void(std::string)> chosen_;
    pid_t process_ = 0;
    int from_ = -1;
    std::string said_;
};
// The posted copy keeps the Choosing alive. When no copy is left, the destructor closes the pipe,
// and window in ChoosePicture expires, so a new dialog may open.
struct LookAtChoice {
    std::shared_ptr<Choosing> choosing;
    void operator()() const {
        if (!choosing->IsDone()) World::Get().Post(*this);
    }
};
}  // namespace
void LinuxDevice::ChoosePicture(const std::string& title, std::function<void(std::string)> chosen) {
    static std::weak_ptr<Choosing> window;  // the game continues behind the window and may ask again
    if (!CanPickPicture()) return Device::ChoosePicture(title, std::move(chosen));
    // A second request while the dialog is open gets an empty answer at once; the first one goes
    // on.
    if (!window.expired()) return chosen({});
    std::vector<std::string> words{Picker, "--file-selection", "--title=" + title,
                                   "--file-filter=*.jpg *.jpeg *.png *.JPG *.JPEG *.PNG"};
    auto const choosing = std::make_shared<Choosing>(std::move(words), std::move(chosen));
    window = choosing;
    LookAtChoice{choosing}();
}

bool LinuxDevice::Open(const std::string& url) {
    if (!HasDisplay()) return LogInfo("address: " + url), true;
    // SDL_OpenURL returns 0 for success. If it fails, true means merely that xdg-open was started.
    return SDL_OpenURL(url.c_str()) == 0 || Run({"xdg-open", url});
}
}  // namespace engine

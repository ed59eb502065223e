/*
 * Queues documents and longer jobs for one background thread, which starts with the first call
 * that needs it, even a Flush. Writes and jobs go through Add into waiting_, and Work takes them
 * from the front and runs Do without holding the lock. Reading, moving and deleting happen on the
 * calling thread after Flush. One mutex guards the queue and both flags, and one condition
 * variable serves the writing thread as well as the threads that wait in Flush.
 */
#include "battle/view/recorder/record_files.h"

#include <openssl/crypto.h>

#include <algorithm>
#include <condition_variable>
#include <filesystem>
#include <mutex>
#include <thread>
#include <vector>

#include "engine/core/files.h"
#include "engine/core/log.h"
#include "net/cipher/crypt_aes.h"

namespace battle {
using engine::Json, quivel::CryptAES;

namespace {
struct Record {
    std::string path;
    Json document;
    std::function<void()> work = {};  // if set, it runs instead of writing the document
};
class RecordWriter {
public:
    static RecordWriter& Get() {
        // initialised first, so that it outlives the thread
        static bool const isReady = OPENSSL_init_crypto(OPENSSL_INIT_LOAD_CONFIG, nullptr);
        static_cast<void>(isReady);
        static RecordWriter writer;
        return writer;
    }
    void Add(Record record) {
        {
            std::lock_guard const hold(lock_);
            // A newer document takes the place of the waiting one, so if A, a job and A again are
            // queued, the second A is still written before the job. A document already being
            // written has left the queue, so its successor is appended and written after it.
            auto const at = record.work ? waiting_.end() : std::ranges::find(waiting_, record.path, &Record::path);
            if (at != waiting_.end())
                at->document = std::move(record.document);
            else
                waiting_.push_back(std::move(record));
        }
        changed_.notify_all();
    }
    void Flush() {
        std::unique_lock hold(lock_);
        // An empty queue isn't enough, because Work removes a record before it writes it. A job
        // that called this would wait for itself, as isWriting_ stays true until the job ends.
        changed_.wait(hold, [this] { return waiting_.empty() && !isWriting_; });
    }

private:
    ~RecordWriter() {  // waits until everything is written
        {
            std::lock_guard const hold(lock_);
            quit_ = true;
        }
        changed_.notify_all();
        thread_.join();
    }
    void Work() {
        std::unique_lock hold(lock_);
        for (;;) {
            changed_.wait(hold, [this] { return quit_ || !waiting_.empty(); });
            // Only an empty queue ends the thread, so quit_ still lets the waiting records be
            // written.
            if (waiting_.empty()) return;
            auto const record = std::move(waiting_.front());
            waiting_.erase(waiting_.begin());
            isWriting_ = true;
            // Callers can add records during slow file work.
            hold.unlock();
            Do(record);
            hold.lock();
            isWriting_ = false;
            changed_.notify_all();
        }
    }
    static void Do(const Record& record) {
        // An exception that left the thread function would end the program, so a failed record is
        // logged and the next one runs.
        try {
            if (record.work)
                record.work();
            else
                RecordFiles::WriteNow(record.path, record.document);
        } catch (const std::exception& error) {
            engine::LogError("the recording " + record.path + " can't be written: " + error.what());
        }
    }

    std::mutex lock_;
    std::condition_variable changed_;
    std::vector<Record> waiting_;
    bool isWriting_ = false, quit_ = false;
    std::thread thread_{[this] { Work(); }};  // must be the last member, because it uses the others
};
}  // namespace

void RecordFiles::Write(const std::string& path, Json document) {
    RecordWriter::Get().Add({path, std::move(document)});
}
void RecordFiles::Behind(std::function<void()> work) { RecordWriter::Get().Add({{}, {}, std::move(work)}); }
void RecordFiles::WriteNow(const std::string& path, const Json& document) {
    if (!engine::ReplaceFile(path, CryptAES::encryptForNode(document.Dump())))
        throw std::runtime_error("its file can't be replaced");
}
void RecordFiles::Flush() { RecordWriter::Get().Flush(); }

std::optional<Json> RecordFiles::Read(const std::string& path) {
    Flush();
    auto const text = engine::ReadFile(path);
    if (!text) {
        engine::LogWarning("there is no recording " + path);
        return std::nullopt;
    }
    try {
        return Json::Parse(CryptAES::decryptForNode(*text));
    } catch (const std::exception& error) {
        engine::LogError("the recording " + path + " can't be read: " + error.what());
        return std::nullopt;
    }
}

bool RecordFiles::Exists(const std::string& path) {
    Flush();
    std::error_code error;
    return std::filesystem::exists(path, error);
}

void RecordFiles::Delete(const std::string& path) {
    Flush();
    std::error_code error;
    std::filesystem::remove_all(path, error);
    if (error) engine::LogError("the recording " + path + " can't be deleted: " + error.message());
}

bool RecordFiles::Rename(const std::string& from, const std::string& to) {
    Flush();
    std::error_code error;
    std::filesystem::rename(from, to, error);
    if (error) engine::LogError("the recording " + from + " can't be moved: " + error.message());
    return !error;
}
}  // namespace battle

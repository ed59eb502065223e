#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <openssl/ssl.h>
#include <openssl/x509.h>
#include <sys/socket.h>
#include <unistd.h>

#include <filesystem>
#include <mutex>
#include <thread>

#include "engine/core/files.h"
#include "engine/core/world.h"
#include "engine/net/fake_transport.h"

namespace engine {
namespace {
constexpr char hello[] = "5d41402abc4b2a76b9719d911017c592";  // MD5 hash of "hello"

// A server on its own port. A function handles each connection.
class Peer {
public:
    using Serve = std::function<void(int socket)>;
    explicit Peer(Serve serve) : serve_(std::move(serve)), listener_(socket(AF_INET, SOCK_STREAM, 0)) {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address;
        bind(listener_, reinterpret_cast<sockaddr*>(&address), size);
        listen(listener_, 16);
        getsockname(listener_, reinterpret_cast<sockaddr*>(&address), &size);
        port = std::to_string(ntohs(address.sin_port));
        thread_ = std::thread([this] {
            for (int s; (s = accept(listener_, nullptr, nullptr)) >= 0; close(s)) serve_(s);
        });
    }
    ~Peer() {
        shutdown(listener_, SHUT_RDWR);
        thread_.join();
        close(listener_);
    }
    std::string port;

private:
    Serve serve_;
    int listener_;
    std::thread thread_;
};

// Reads one request and responds according to its path.
void ServeText(int s, std::string& last) {
    std::string request;
    char part[4096];
    std::size_t need = std::string::npos;
    while (request.size() < need) {
        auto const got = read(s, part, sizeof part);
        if (got <= 0) return;
        request.append(part, std::size_t(got));
        if (auto const end = request.find("\r\n\r\n"); end != request.npos) {
            auto const length = request.find("Content-Length: ");
            need = end + 4 + (length == request.npos ? 0 : std::stoul(request.substr(length + 16)));
        }
    }
    last = request;
    auto const path =
        request.substr(request.find(' ') + 1, request.find(' ', request.find(' ') + 1) - request.find(' ') - 1);
    auto const say = [s](const std::string& text) { (void)!write(s, text.data(), text.size()); };
    if (path == "/hello")
        say("HTTP/1.1 200 OK\r\nX-Share: yes\r\nContent-Length: 5\r\nConnection: close\r\n\r\nhello");
    else if (path == "/cut")
        say("HTTP/1.1 200 OK\r\nContent-Length: 50\r\n\r\nhel");
    else if (path == "/gone")
        say("HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\nConnection: close\r\n\r\nnone");
    else if (path == "/move")
        say("HTTP/1.1 302 Found\r\nLocation: /hello\r\nContent-Length: 0\r\nConnection: close\r\n\r\n");
    else if (path == "/steal")
        say("HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\nContent-Length: 0\r\nConnection: close\r\n\r\n");
    else if (path == "/stall")
        (void)!read(s, part, sizeof part);  // waits until the client gives up
}

struct Http : testing::Test {
    World world;
    std::string last;
    std::filesystem::path folder = std::filesystem::temp_directory_path() / ("http" + std::to_string(getpid()));
    ~Http() override {
        SetHttpTransport(nullptr);
        std::filesystem::remove_all(folder);
    }
    HttpAnswer Wait(HttpRequest request, const std::function<void(HttpCall&)>& meanwhile = {}) {
        std::optional<HttpAnswer> answer;
        auto const call = SendHttp(std::move(request), [&](HttpAnswer a) { answer = std::move(a); });
        EXPECT_TRUE(world.HasOpenWork());
        if (meanwhile) meanwhile(*call);
        for (int i = 0; i < 10'000 && !answer; ++i) world.Step(0.001f), usleep(1000);
        EXPECT_TRUE(answer && call->IsDone());
        EXPECT_FALSE(world.HasOpenWork());
        return answer.value_or(HttpAnswer{});
    }
    std::size_t Files() const {
        return std::size_t(
            std::distance(std::filesystem::directory_iterator(folder), std::filesystem::directory_iterator()));
    }
};

TEST_F(Http, GetsAndPosts) {
    Peer peer([this](int s) { ServeText(s, last); });
    auto answer = Wait({.url = "http://127.0.0.1:" + peer.port + "/hello"});
    EXPECT_TRUE(answer) << answer.errorText;
    EXPECT_EQ(answer.body, "hello");
    EXPECT_EQ(answer.md5, hello);
    EXPECT_EQ(answer.Header("x-SHARE"), "yes");
    std::string const body("a\0b", 3);
    answer = Wait({.url = "http://127.0.0.1:" + peer.port + "/hello",
                   .headers = {{"PARAM", "1\r\nEvil: 2"}, {"EMPTY", ""}},
                   .post = true,
                   .body = body});
    EXPECT_TRUE(answer);
    EXPECT_TRUE(last.ends_with("\r\n\r\n" + body));
    EXPECT_NE(last.find("PARAM: 1Evil: 2\r\n"), last.npos);
    EXPECT_NE(last.find("EMPTY:"), last.npos);
}

TEST_F(Http, FailuresAreToldApart) {
    Peer peer([this](int s) { ServeText(s, last); });
    std::string const at = "http://127.0.0.1:" + peer.port;
    struct {
        HttpRequest request;
        HttpError error;
    } const cases[] = {
        {{.url = at + "/gone"}, HttpError::Status},
        {{.url = at + "/cut"}, HttpError::Broken},
        {{.url = at + "/drop"}, HttpError::Broken},
        {{.url = at + "/move"}, HttpError::None},
        {{.url = at + "/steal"}, HttpError::BadAddress},
        {{.url = at + "/stall", .timeout = 0.2}, HttpError::Timeout},
        {{.url = at + "/hello", .md5 = "0"}, HttpError::WrongHash},
        {{.url = at + "/hello", .mostBytes = 4}, HttpError::TooLarge},
        {{.url = "http://127.0.0.1:1/"}, HttpError::Unreachable},
        {{.url = "file:///etc/hostname"}, HttpError::BadAddress},
        {{.url = ""}, HttpError::BadAddress},
    };
    for (auto& c : cases) {
        auto const answer = Wait(c.request);
        EXPECT_EQ(ToText(answer.error), ToText(c.error)) << c.request.url << " " << answer.errorText;
        EXPECT_EQ(answer.errorText.empty(), c.error == HttpError::None) << c.request.url;
    }
    EXPECT_EQ(Wait({.url = at + "/gone"}).body, "none");  // an error may have a text
    EXPECT_EQ(Wait({.url = at + "/stall"}, [](HttpCall& call) { call.Cancel(); }).error, HttpError::Canceled);
}

TEST_F(Http, AFileIsReplacedWholeOrNotAtAll) {
    Peer peer([this](int s) { ServeText(s, last); });
    std::string const at = "http://127.0.0.1:" + peer.port, file = folder / "a";
    ReplaceFile(file, "old");
    EXPECT_FALSE(Wait({.url = at + "/cut", .file = file}));
    EXPECT_FALSE(Wait({.url = at + "/gone", .file = file}));
    EXPECT_FALSE(Wait({.url = at + "/hello", .file = file, .md5 = "0"}));
    EXPECT_EQ(ReadFile(file), "old");
    EXPECT_EQ(Files(), 1u);
    EXPECT_TRUE(Wait({.url = at + "/hello", .file = file, .md5 = hello}));
    EXPECT_EQ(ReadFile(file), "hello");
    EXPECT_EQ(Files(), 1u);
    EXPECT_EQ(Wait({.url = at + "/hello", .file = file + "/b"}).error,
              HttpError::CantWrite);  // the path needs a folder where a file exists
}

// A server with a certificate that it has signed itself.
TEST_F(Http, AServerThatCantProveItselfIsRefused) {
    std::unique_ptr<SSL_CTX, decltype(&SSL_CTX_free)> const context(SSL_CTX_new(TLS_server_method()), SSL_CTX_free);
    std::unique_ptr<EVP_PKEY, decltype(&EVP_PKEY_free)> const key(EVP_EC_gen("P-256"), EVP_PKEY_free);
    std::unique_ptr<X509, decltype(&X509_free)> const certificate(X509_new(), X509_free);
    X509_gmtime_adj(X509_getm_notBefore(certificate.get()), 0);
    X509_gmtime_adj(X509_getm_notAfter(certificate.get()), 3600);
    X509_set_pubkey(certificate.get(), key.get());
    auto* const name = X509_get_subject_name(certificate.get());
    X509_NAME_add_entry_by_txt(name, "CN", MBSTRING_ASC, reinterpret_cast<const unsigned char*>("localhost"), -1, -1,
                               0);
    X509_set_issuer_name(certificate.get(), name);
    X509_sign(certificate.get(), key.get(), EVP_sha256());
    SSL_CTX_use_certificate(context.get(), certificate.get());
    SSL_CTX_use_PrivateKey(context.get(), key.get());
    bool read = false;
    Peer peer([&](int s) {
        std::unique_ptr<SSL, decltype(&SSL_free)> const ssl(SSL_new(context.get()), SSL_free);
        SSL_set_fd(ssl.get(), s);
        char byte;
        if (SSL_accept(ssl.get()) == 1 && SSL_read(ssl.get(), &byte, 1) == 1) read = true;
    });
    EXPECT_EQ(Wait({.url = "https://localhost:" + peer.port + "/"}).error, HttpError::Certificate);
    EXPECT_FALSE(read);
}

TEST_F(Http, AStandInAnswersLikeTheNetwork) {
    auto const fake = std::make_shared<FakeTransport>();
    SetHttpTransport(fake);
    fake->Fail("a", HttpError::NoSpace, 1);
    fake->Add("a", "hello");
    std::string const file = folder / "a";
    EXPECT_EQ(Wait({.url = "https://x/a", .file = file}).error, HttpError::NoSpace);
    EXPECT_TRUE(Wait({.url = "https://x/a", .file = file, .md5 = hello}));
    EXPECT_EQ(ReadFile(file), "hello");
    EXPECT_EQ(Wait({.url = "https://x/a", .md5 = "0"}).error, HttpError::WrongHash);
    EXPECT_EQ(Wait({.url = "https://x/none"}).error, HttpError::Unreachable);
}

TEST(Url, EscapesAllButPlainCharacters) { EXPECT_EQ(EscapeForUrl("a b/é~"), "a%20b%2F%C3%A9~"); }
}  // namespace
}  // namespace engine

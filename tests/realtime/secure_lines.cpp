// Real connections: the server must identify itself, and no wait may last forever.
#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <openssl/pem.h>
#include <openssl/ssl.h>
#include <openssl/x509v3.h>
#include <unistd.h>

#include <chrono>
#include <csignal>
#include <cstdlib>
#include <filesystem>
#include <thread>

#include "engine/net/socket/socket.h"

namespace {
// A server for one client, with a new certificate for "localhost".
class SecureServer {
public:
    // Makes a certificate signed with its own key and a socket that listens on a free loopback
    // port. A client can verify this server only if it has been given that very certificate, which
    // Write saves to a file. Since listening starts here, a client may connect even before Welcome
    // starts the thread.
    SecureServer() {
        key_ = EVP_EC_gen("P-256");
        certificate_ = X509_new();
        // Versions count from zero, so 2 means version 3, the one that allows extensions.
        X509_set_version(certificate_, 2);
        ASN1_INTEGER_set(X509_get_serialNumber(certificate_), getpid());
        X509_gmtime_adj(X509_getm_notBefore(certificate_), -3600);
        X509_gmtime_adj(X509_getm_notAfter(certificate_), 3600);
        X509_set_pubkey(certificate_, key_);
        auto* const name = X509_get_subject_name(certificate_);
        X509_NAME_add_entry_by_txt(name, "CN", MBSTRING_ASC, reinterpret_cast<const unsigned char*>("localhost"), -1,
                                   -1, 0);
        // Issuer and subject are the same, so the certificate can act as its own authority.
        X509_set_issuer_name(certificate_, name);
        auto* const names = X509V3_EXT_conf_nid(nullptr, nullptr, NID_subject_alt_name, "DNS:localhost");
        // X509_add_ext stores a copy, so the extension made here still has to be freed.
        X509_add_ext(certificate_, names, -1);
        X509_EXTENSION_free(names);
        // Signing comes last because the signature covers all the fields set above.
        X509_sign(certificate_, key_, EVP_sha256());

        listener_ = socket(AF_INET, SOCK_STREAM, 0);
        sockaddr_in place{};
        place.sin_family = AF_INET;
        place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof place;
        // The port in `place` is still zero, so the system picks a free one, and getsockname reads
        // it back.
        bind(listener_, reinterpret_cast<sockaddr*>(&place), size);
        listen(listener_, 1);
        getsockname(listener_, reinterpret_cast<sockaddr*>(&place), &size);
        port = ntohs(place.sin_port);
    }
    // Needed after Welcome and before destruction, because destroying a std::thread that hasn't
    // been joined ends the program. It returns only once a client has connected and been served.
    void Join() { thread_.join(); }
    ~SecureServer() {
        close(listener_);
        X509_free(certificate_);
        EVP_PKEY_free(key_);
    }
    void Write(const std::string& file) const {
        auto* const out = std::fopen(file.c_str(), "w");
        PEM_write_X509(out, certificate_);
        std::fclose(out);
    }
    void Welcome() {
        thread_ = std::thread([this] { Work(); });
    }
    int port = 0;
    std::string asked;  // valid when the client has disconnected

private:
    void Work() {
        int const line = accept(listener_, nullptr, nullptr);
        auto* const context = SSL_CTX_new(TLS_server_method());
        SSL_CTX_use_certificate(context, certificate_);
        SSL_CTX_use_PrivateKey(context, key_);
        auto* const secure = SSL_new(context);
        SSL_set_fd(secure, line);
        char text[1000];
        // If the client breaks off the handshake, `asked` stays empty. Otherwise it holds what a
        // single read returns, at most 1000 bytes.
        if (SSL_accept(secure) == 1)
            if (int const count = SSL_read(secure, text, sizeof text); count > 0)
                asked.assign(text, std::size_t(count));
        SSL_free(secure);
        SSL_CTX_free(context);
        close(line);
        // Frees what OpenSSL keeps for this thread.
        OPENSSL_thread_stop();
    }
    EVP_PKEY* key_;
    X509* certificate_;
    int listener_;
    std::thread thread_;
};

// Opens a socket and returns the text that comes with its Closed event, or "never" if none arrives
// within 25 seconds. Other events are skipped.
std::string EndOf(const std::string& url) {
    auto const socket = engine::Socket::Open({url});
    for (auto const end = std::chrono::steady_clock::now() + std::chrono::seconds(25);
         std::chrono::steady_clock::now() < end;) {
        for (auto& told : socket->Take())
            if (told.what == engine::Socket::Told::Closed) return told.data;
        engine::WaitForSockets(0.1);
    }
    return "never";
}
}  // namespace

TEST(SecureLines, AreOnlyOpenedToServersThatProveThemselves) {
    // Writing to a connection that the other side has closed would otherwise end the whole test
    // program.
    std::signal(SIGPIPE, SIG_IGN);
    std::string known, unknown;
    {
        // Both servers use the name "localhost", but only the first one's certificate goes into
        // the file. That makes the certificate the one thing that decides which server is
        // accepted.
        SecureServer trusted, stranger;
        auto const file = std::filesystem::temp_directory_path() / ("authority_" + std::to_string(getpid()));
        trusted.Write(file);
        setenv("SSL_CERT_FILE", file.c_str(), 1);  // read when the first connection is opened
        stranger.Welcome();
        auto const refused = EndOf("wss://localhost:" + std::to_string(stranger.port) + "/x");
        trusted.Welcome();
        // The result is ignored, since the server hangs up after one read anyway. What counts is
        // the request it has stored.
        EndOf("wss://localhost:" + std::to_string(trusted.port) + "/battle");
        std::filesystem::remove(file);
        unsetenv("SSL_CERT_FILE");
        EXPECT_NE(refused, "never");
        // The server threads write `asked`, so both must have finished before it is read.
        trusted.Join(), stranger.Join();
        unknown = stranger.asked, known = trusted.asked;
    }
    EXPECT_EQ(unknown, "");
    EXPECT_TRUE(known.starts_with("GET /battle")) << known;
    // refused, because it isn't encrypted and leads to another device
    EXPECT_EQ(EndOf("ws://battle.example:80/"), "an address that can't be used");
    EXPECT_NE(EndOf("ws://127.0.0.1:1/"), "never");  // no server listens there
}

// Whether the first message is sent in time is random, so the test tries many connections.
TEST(SecureLines, EndWhenAServerTakesThemAndDropsThemAtOnce) {
    int const listener = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in place{};
    place.sin_family = AF_INET;
    place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof place;
    bind(listener, reinterpret_cast<sockaddr*>(&place), size);
    listen(listener, 100);
    getsockname(listener, reinterpret_cast<sockaddr*>(&place), &size);
    std::thread server([listener] {
        // Lingering for zero seconds makes close reset the connection at once instead of ending it
        // in an orderly way.
        linger const hard{1, 0};
        // Closing is the loop's last step, after the option is set. The loop ends when accept
        // fails, which the shutdown below brings about.
        for (int line; (line = accept(listener, nullptr, nullptr)) >= 0; close(line))
            setsockopt(line, SOL_SOCKET, SO_LINGER, &hard, sizeof hard);
    });
    auto const url = "ws://127.0.0.1:" + std::to_string(ntohs(place.sin_port)) + "/";
    std::size_t unended = 0;
    // Up to 60 rounds of 8 give 480 connections. The first round that leaves a socket open ends
    // the test early.
    for (int round = 0; round < 60 && !unended; ++round) {
        std::vector<std::unique_ptr<engine::Socket>> lines;
        for (int i = 0; i < 8; ++i) lines.push_back(engine::Socket::Open({url}));
        auto const end = std::chrono::steady_clock::now() + std::chrono::seconds(8);
        while (!lines.empty() && std::chrono::steady_clock::now() < end) {
            // A socket is dropped once the last event of a batch is Closed. Those still in the
            // list after eight seconds count as unended.
            std::erase_if(lines, [](auto& line) {
                auto const told = line->Take();
                return !told.empty() && told.back().what == engine::Socket::Told::Closed;
            });
            engine::WaitForSockets(0.01);
        }
        unended = lines.size();
    }
    EXPECT_EQ(unended, 0u);
    // Shutting down wakes the thread from accept. The descriptor is closed only after the join, so
    // its number can't be reused while the thread still needs it.
    shutdown(listener, SHUT_RDWR);
    server.join();
    close(listener);
}

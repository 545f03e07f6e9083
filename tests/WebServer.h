/*
 * Answers https requests on the loopback address with the bytes that a test's function returns.
 * The constructor takes a port, makes the certificate and then starts a thread that accepts
 * connections; each connection is served on a thread of its own, for one request. The function may
 * therefore run several times at once and has to guard what it shares. The destructor waits for
 * all these threads, so whatever the function refers to must live longer than the server.
 */
#pragma once
#include <arpa/inet.h>
#include <fmt/format.h>
#include <openssl/pem.h>
#include <openssl/ssl.h>
#include <openssl/x509v3.h>
#include <unistd.h>

#include <csignal>
#include <functional>
#include <memory>
#include <stdexcept>
#include <string>
#include <thread>
#include <vector>

#include "Folders.h"

// A server on this machine that speaks https. It is its own authority: its key and certificate are made when it starts,
// and a client that trusts Authority() trusts it.
class WebServer {
public:
    // Makes the bytes to send from those that came, on the connection's own thread. Without any the client has to hang
    // up, else the server does.
    using Answer = std::function<std::string(const std::string& request)>;

    explicit WebServer(Answer answer) : answer(std::move(answer)) {
        // The port stays 0, so the system picks a free one and getsockname tells which. That way
        // several servers can run side by side.
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address;
        auto* const any = reinterpret_cast<sockaddr*>(&address);
        if (bind(listener, any, size) || listen(listener, 64) || getsockname(listener, any, &size))
            throw std::runtime_error("the test's server can't listen");
        port = ntohs(address.sin_port);
        MakeCertificate();
        // Comes last, because a connection needs the certificate in context. A client that
        // connects earlier waits in the queue of listen.
        thread = std::thread([this] { Listen(); });
    }
    ~WebServer() {
        // Wakes the thread that is blocked in accept, which then fails and ends its loop. The
        // socket is closed only after the join, so its number can't be given to another file while
        // the thread still uses it.
        shutdown(listener, SHUT_RDWR);
        thread.join();
        close(listener);
    }
    WebServer(const WebServer&) = delete;

    // The path comes without a leading slash. With another host, such as localhost, the same
    // server is reached under a name that its certificate doesn't have.
    std::string Url(const std::string& path = "", const std::string& host = "127.0.0.1") const {
        return fmt::format("https://{}:{}/{}", host, port, path);
    }
    // The port in the name keeps the files of servers that run at the same time apart.
    std::string Authority() const { return Scratch(fmt::format("authority-{}.pem", port)); }

    // The length counts bytes, not characters: for the body "{}" it is 2. The connection is
    // announced as closing, since Serve takes one request only.
    static std::string Reply(const std::string& body, const std::string& status = "200 OK") {
        return fmt::format("HTTP/1.1 {}\r\nContent-Length: {}\r\nConnection: close\r\n\r\n{}", status, body.size(),
                           body);
    }

private:
    void MakeCertificate() {
        const std::unique_ptr<EVP_PKEY, decltype(&EVP_PKEY_free)> key(EVP_EC_gen("P-256"), EVP_PKEY_free);
        const std::unique_ptr<X509, decltype(&X509_free)> certificate(X509_new(), X509_free);
        X509* const x509 = certificate.get();
        X509_set_version(x509, X509_VERSION_3);
        ASN1_INTEGER_set(X509_get_serialNumber(x509), port);
        X509_gmtime_adj(X509_getm_notBefore(x509), -3600);
        // Valid for an hour, 3600 seconds, before and after the start; a client that comes later
        // than that is refused.
        X509_gmtime_adj(X509_getm_notAfter(x509), 3600);
        X509_NAME* const name = X509_get_subject_name(x509);
        const std::string text = fmt::format("test {}", port);
        X509_NAME_add_entry_by_txt(name, "CN", MBSTRING_UTF8, reinterpret_cast<const uint8_t*>(text.c_str()), -1, -1,
                                   0);
        // Subject and issuer are the same and the certificate is signed with its own key, which is
        // what lets one file serve as both certificate and authority.
        X509_set_issuer_name(x509, name);
        X509_set_pubkey(x509, key.get());
        // The only name that the certificate proves is this address.
        X509_EXTENSION* const address = X509V3_EXT_conf_nid(nullptr, nullptr, NID_subject_alt_name, "IP:127.0.0.1");
        X509_add_ext(x509, address, -1);
        // X509_add_ext has put a copy into the certificate, so this one still has to be freed.
        X509_EXTENSION_free(address);
        // The signature covers all the fields above, so nothing may be changed after it.
        X509_sign(x509, key.get(), EVP_sha256());
        SSL_CTX_use_certificate(context.get(), x509);
        if (SSL_CTX_use_PrivateKey(context.get(), key.get()) != 1)
            throw std::runtime_error("the test's server has no certificate");
        // The file is closed when this function returns, so Authority() can be handed to a client
        // as soon as the constructor is done.
        const std::unique_ptr<FILE, int (*)(FILE*)> file(fopen(Authority().c_str(), "w"), fclose);
        PEM_write_X509(file.get(), x509);
    }

    void Listen() {
        sigset_t signals;  // a client that hangs up raises one
        sigfillset(&signals);
        // Threads inherit the mask, so this also covers the connections started below, where the
        // writing happens.
        pthread_sigmask(SIG_BLOCK, &signals, nullptr);
        // A jthread joins when it is destroyed, so Listen returns only after the last connection
        // has ended.
        std::vector<std::jthread> connections;
        for (int client; (client = accept(listener, nullptr, nullptr)) >= 0;)
            connections.emplace_back([this, client] { Serve(client); });
    }
    void Serve(int client) const {
        const std::unique_ptr<SSL, decltype(&SSL_free)> connection(SSL_new(context.get()), SSL_free);
        SSL* const ssl = connection.get();
        SSL_set_fd(ssl, client);
        std::string request;
        char data[4096];
        // A failed handshake skips the loop, and a failed read or a client that hangs up ends it.
        // The request is not whole then, and the function isn't asked.
        for (int size = SSL_accept(ssl); size > 0 && !IsWhole(request);) {
            size = SSL_read(ssl, data, sizeof data);
            if (size > 0) request.append(data, size_t(size));
        }
        if (IsWhole(request)) {
            const std::string bytes = answer(request);
            // With nothing to send, the read blocks until the client hangs up, which is how a
            // server that never answers is played.
            if (bytes.empty())
                SSL_read(ssl, data, sizeof data);
            else if (SSL_write(ssl, bytes.data(), int(bytes.size())) > 0)
                SSL_shutdown(ssl);
        }
        // SSL_set_fd leaves the socket to its caller, so freeing the connection wouldn't close it.
        close(client);
    }
    static bool IsWhole(const std::string& request) {
        // 4 is the length of the empty line's "\r\n\r\n" and 16 that of "Content-Length: ". With
        // the head's end at 80 and a length of 5, the request is whole from 80 + 4 + 5 = 89 bytes
        // on. Without a length the head alone is enough.
        const size_t end = request.find("\r\n\r\n"), length = request.find("Content-Length: ");
        if (end == std::string::npos) return false;
        return length == std::string::npos || request.size() >= end + 4 + std::stoul(request.substr(length + 16));
    }

    const Answer answer;
    const std::unique_ptr<SSL_CTX, decltype(&SSL_CTX_free)> context{SSL_CTX_new(TLS_server_method()), SSL_CTX_free};
    // Made before the constructor's body runs. If there is no socket, this is -1, bind fails and
    // the constructor throws.
    const int listener = socket(AF_INET, SOCK_STREAM, 0);
    int port = 0;
    std::thread thread;
};

/*
 * A small web server on the loopback address that plays back prepared replies, one connection
 * after another, on a thread of its own. It does not look at what is asked, so any path gets the
 * next reply.
 */
#pragma once

#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <string>
#include <thread>
#include <vector>

// Answers each connection with the next reply; an empty one never comes.
class WebServer {
 public:
  explicit WebServer(std::vector<std::string> replies) : listening_(socket(AF_INET, SOCK_STREAM, 0)) {
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof address;
    // The port is still zero here, so the system picks a free one, which getsockname then tells.
    bind(listening_, reinterpret_cast<sockaddr*>(&address), size);
    getsockname(listening_, reinterpret_cast<sockaddr*>(&address), &size);
    listen(listening_, 4);
    port_ = ntohs(address.sin_port);
    worker_ = std::jthread([this, replies = std::move(replies)] {
      for (const std::string& reply : replies) {
        const int caller = accept(listening_, nullptr, nullptr);
        char request[4096];
        if (caller < 0 || recv(caller, request, sizeof request, 0) <= 0) return;
        // Holds the connection without a word until the caller gives up.
        if (reply.empty())
          while (recv(caller, request, sizeof request, 0) > 0) continue;
        send(caller, reply.data(), reply.size(), MSG_NOSIGNAL);
        close(caller);
      }
    });
  }
  ~WebServer() {
    // Wakes a worker that still waits in accept; without it the join could wait forever. The
    // socket is closed after the join, as the worker uses it until then.
    shutdown(listening_, SHUT_RDWR);
    worker_.join();
    close(listening_);
  }
  static std::string Ok(const std::string& body) {
    return "HTTP/1.1 200 OK\r\nContent-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body;
  }

  std::string Url() const { return "http://127.0.0.1:" + std::to_string(port_) + "/version.json"; }

 private:
  int listening_, port_;
  std::jthread worker_;
};

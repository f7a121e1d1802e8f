#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

struct UserData;
struct ValueType;

// A save may name what the game doesn't have: a version that had it has left the save, or a version that calls it
// otherwise. `Unknown` keeps the records of all that, so that no rule ever meets them, and has them written with the
// rest. A version that knows them finds them again.
class Unknown {
 public:
  void TakeFrom(UserData& data);
  std::string Write(const UserData& data) const;  // The result is the save's document.

 private:
  struct Search;

  void Return(const ValueType& type, const void* list, void* copy) const;

  // The records are kept by the list that they were in, together with whatever that list is a part of.
  std::map<const void*, std::vector<std::shared_ptr<const void>>> records_;
  std::vector<std::shared_ptr<const void>> owners_;
};

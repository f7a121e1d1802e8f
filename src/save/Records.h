#pragma once

#include <algorithm>
#include <functional>
#include <iterator>
#include <memory>
#include <vector>

#include "engine/base/ValueType.h"

// A `Saved` is a handle to a record of the save. It stays usable even after the record has been taken out of the save.
template <class T>
using Saved = std::shared_ptr<T>;

// `Records` is a list whose records never move in memory, whatever is added or removed. Copying the list copies the
// records.
template <class T>
class Records {
 public:
  template <class Record>
  class Iterator {
   public:
    using difference_type = std::ptrdiff_t;
    using value_type = T;
    using Place = typename std::vector<Saved<T>>::const_iterator;

    Iterator() = default;
    explicit Iterator(Place at) : at_(at) {}
    Record& operator*() const { return **at_; }
    Record* operator->() const { return at_->get(); }
    Iterator& operator++() { return ++at_, *this; }
    Iterator operator++(int) { return Iterator(at_++); }
    bool operator==(const Iterator&) const = default;

   private:
    Place at_;
  };

  Records() = default;
  Records(const Records& other) {
    for (const T& record : other) Add(record);
  }
  Records(Records&&) noexcept = default;
  Records& operator=(Records other) noexcept {
    records_.swap(other.records_);
    return *this;
  }

  auto begin() { return Iterator<T>(records_.begin()); }
  auto end() { return Iterator<T>(records_.end()); }
  auto begin() const { return Iterator<const T>(records_.begin()); }
  auto end() const { return Iterator<const T>(records_.end()); }
  size_t size() const { return records_.size(); }
  bool empty() const { return records_.empty(); }
  T& operator[](size_t index) { return *records_[index]; }
  const T& operator[](size_t index) const { return *records_[index]; }
  void resize(size_t count) {
    records_.resize(std::min(count, size()));
    while (size() < count) Add();
  }
  void clear() { records_.clear(); }
  const std::vector<Saved<T>>& All() const { return records_; }

  const Saved<T>& Add(T record = {}) { return records_.emplace_back(std::make_shared<T>(std::move(record))); }

  // `Find` gives the first record that fits, or null: Find([](const UserPin& pin) { ... }), Find(&UserPin::Index, 2).
  template <class Fits>
  Saved<T> Find(const Fits& fits) const {
    for (const Saved<T>& record : records_)
      if (std::invoke(fits, *record)) return record;
    return nullptr;
  }
  template <class Owner, class Field, class Value>
  Saved<T> Find(Field Owner::* field, const Value& value) const {
    return Find([&](const T& record) { return record.*field == value; });
  }
  template <class Fits>
  std::vector<Saved<T>> FindAll(const Fits& fits) const {
    std::vector<Saved<T>> found;
    for (const Saved<T>& record : records_)
      if (std::invoke(fits, *record)) found.push_back(record);
    return found;
  }

  template <class Fits>
  size_t Remove(const Fits& fits) {
    return std::erase_if(records_, [&](const Saved<T>& record) { return std::invoke(fits, *record); });
  }
  template <class Field>
  void Sort(Field T::* field) {  // Equal records keep their order.
    std::ranges::stable_sort(records_, {}, [&](const Saved<T>& record) -> const auto& { return record.get()->*field; });
  }

 private:
  std::vector<Saved<T>> records_;
};

// Documents store `Records` like any other list.
template <class T>
struct detail::ItemOf<Records<T>> {
  using Type = T;
};

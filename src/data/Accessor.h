#pragma once

#include <algorithm>
#include <map>

#include "data/DataManager.h"

// An accessor is the way to a table: `class SHELL_INFO : public Accessor<ShellInfoTable>` adds the rules that go with
// its rows.
template <class TLoader>
class Accessor {
 public:
  using TKey = typename TLoader::TKey;
  using TData = std::remove_cvref_t<decltype(std::declval<TLoader>().DataList().front())>;

  static TLoader* Table() { return DataManager::Find<TLoader>(); }
  static int Total() { return static_cast<int>(Rows().size()); }
  static const TData* Get(Lookup<TKey> key) {
    const TLoader* const table = Table();
    return table ? table->GetData(key) : nullptr;
  }
  static bool Valid(Lookup<TKey> key) { return Get(key); }

  static const std::deque<TData>& Rows() {
    static const std::deque<TData> none;
    const TLoader* const table = Table();
    return table ? table->DataList() : none;
  }
  // `SortedBy` sorts the rows by a column. Rows with equal values keep the order of the file.
  template <class TColumn>
  static std::vector<const TData*> SortedBy(TColumn TData::* column) {
    std::vector<const TData*> rows;
    for (const TData& row : Rows()) rows.push_back(&row);
    std::ranges::stable_sort(rows, {}, [&](const TData* row) { return Plain(row->*column); });
    return rows;
  }

  Accessor() = delete;
};

// A `RowIndex` finds the rows that share a value of one column, in the order of the file. It is made when the table is
// loaded, so that nobody has to walk through a table while the game runs:
//
//   static const RowIndex sequences(&FireInfo::FireID);
//   for (const FireInfo* shot : sequences[id]) ...
template <class TData, class TColumn>
class RowIndex : TableIndex<TData> {
 public:
  using TValue = decltype(Plain(std::declval<const TColumn&>()));
  using List = std::vector<const TData*>;

  explicit RowIndex(TColumn TData::* column) : column_(column) { DataParser<TData>::Indexes().push_back(this); }

  const List& operator[](Lookup<TValue> value) const {
    static const List none;
    DataManager::Inst();  // This loads the tables if they aren't loaded yet.
    const auto list = lists_.find(value);
    return list == lists_.end() ? none : list->second;
  }
  // `Any` gives the rows that have any of several values.
  List Any(const std::vector<TValue>& values) const {
    std::map<size_t, const TData*> found;
    for (const TValue& value : values)
      for (const TData* row : (*this)[value]) found.emplace(places_.at(row), row);
    List rows;
    for (const auto& [place, row] : found) rows.push_back(row);
    return rows;
  }
  // `First` gives the first row that has the value and that `fits` accepts, or null.
  const TData* First(Lookup<TValue> value, const std::predicate<const TData&> auto& fits) const {
    for (const TData* row : (*this)[value])
      if (fits(*row)) return row;
    return nullptr;
  }
  const TData* First(Lookup<TValue> value) const {
    return First(value, [](const TData&) { return true; });
  }

 private:
  void Fill(const std::deque<TData>& rows) override {
    outgoing_ = std::exchange(lists_, {});
    places_.clear();
    for (const TData& row : rows) {
      lists_[Plain(row.*column_)].push_back(&row);
      places_.emplace(&row, places_.size());
    }
  }

  TColumn TData::* column_;
  Dictionary<TValue, List> lists_, outgoing_;
  std::unordered_map<const TData*, size_t> places_;
};

// `FromTables` caches what a rule works out from tables. The value is made on first use, and anew after the tables were
// loaded again.
template <class Value>
class FromTables {
 public:
  explicit FromTables(Value (*make)()) : make_(make) {}

  const Value& operator()() {
    DataManager::Inst();  // This loads the tables if they aren't loaded yet.
    if (made_ != DataManager::LoadCount()) {
      value_ = make_();
      made_ = DataManager::LoadCount();
    }
    return value_;
  }

 private:
  Value (*make_)();
  Value value_{};
  int made_ = 0;
};

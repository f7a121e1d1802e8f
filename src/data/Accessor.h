#pragma once

#include <algorithm>
#include <map>

#include "data/DataManager.h"

// The way to a table: `class SHELL_INFO : public Accessor<ShellInfoTable>` adds the rules that go with its rows.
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
  // By the value of a column; rows with the same stay in the order of the file.
  template <class TColumn>
  static std::vector<const TData*> SortedBy(TColumn TData::* column) {
    std::vector<const TData*> rows;
    for (const TData& row : Rows()) rows.push_back(&row);
    std::ranges::stable_sort(rows, {}, [&](const TData* row) { return Plain(row->*column); });
    return rows;
  }

  Accessor() = delete;
};

// The rows that share a value of one column, in the order of the file. It is made when the table is loaded, so that
// nobody has to walk through a table while the game runs:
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
    DataManager::Inst();  // loads the tables if nobody has
    const auto list = lists_.find(value);
    return list == lists_.end() ? none : list->second;
  }
  // The rows that have any of several values.
  List Any(const std::vector<TValue>& values) const {
    std::map<size_t, const TData*> found;
    for (const TValue& value : values)
      for (const TData* row : (*this)[value]) found.emplace(places_.at(row), row);
    List rows;
    for (const auto& [place, row] : found) rows.push_back(row);
    return rows;
  }
  // The first row with the value that also fits otherwise, or null.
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

// What a rule works out from tables once. Made when it is first asked for, and anew after they were loaded again.
template <class Value>
class FromTables {
 public:
  explicit FromTables(Value (*make)()) : make_(make) {}

  const Value& operator()() {
    DataManager::Inst();  // loads the tables if nobody has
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

/// <summary>
/// What the player wants to see of a list: for each group of toggles a number with a bit for each toggle that is on. 0 shows everything.
/// </summary>
public abstract partial class ListFilter
{
    public string filterKey_ = "";
    public readonly List<int> filter_;

    protected ListFilter(params ReadOnlySpan<int> values) => filter_ = [.. values];

    public int GetFilter(int filterID) => filter_[filterID];

    /// <summary>The player has changed it, and lists look again.</summary>
    public void SetFilter(int filterID, int value)
    {
        filter_[filterID] = value;
        Announce();
    }

    public void SetFilterRefresh() => SetFilterList([.. filter_.Select(static _ => 0)]);

    public void SetFilterList(List<int> values)
    {
        for (int i = 0; i < Math.Min(values.Count, filter_.Count); i++) filter_[i] = values[i];
    }

    /// <summary>Begins anew, without a place in the local store.</summary>
    public void Init()
    {
        filterKey_ = "";
        SetFilterRefresh();
    }

    public void LoadFilter(string key)
    {
        filterKey_ = key;
        LoadFilter();
    }

    /// <param name="atFirst">What is chosen as long as the player has stored nothing of his own.</param>
    public void LoadFilter(string key, List<int> atFirst)
    {
        SetFilterRefresh();
        SetFilterList(atFirst);
        LoadFilter(key);
    }

    public void LoadFilter()
    {
        if (filterKey_ != "" && QelPlayerPrefs.GetIntList(filterKey_, null, true, 0) is { } stored) SetFilterList(stored);
    }

    public void SaveFilter(string key)
    {
        filterKey_ = key;
        SaveFilter();
    }

    public void SaveFilter()
    {
        if (filterKey_ != "") QelPlayerPrefs.SetIntList(filterKey_, filter_);
    }

    public static void DeleteSaveInfo(string key) => QelPlayerPrefs.DeleteKey(key);

    protected void Copy(ListFilter other)
    {
        filterKey_ = other.filterKey_;
        SetFilterList(other.filter_);
    }

    protected abstract void Announce();

    /// <summary>Whether the toggle of that number is on, counted from 1. What has no toggle is only shown with everything.</summary>
    protected bool Shows(int filterID, int toggle) =>
        filter_[filterID] == 0 || toggle is >= 1 and <= 31 && (filter_[filterID] >> (toggle - 1) & 1) == 1;
}

public partial class ListFilter
{
    /// <summary>
    /// Returns the live list, so changes by the caller alter the filter.
    /// </summary>
    public List<int> GetFilterKeyList() => filter_;
}

namespace BundleSystem.Datas;

public partial class BundleList
{
    /// <summary>The packs that the new list doesn't name any more.</summary>
    public List<Record> GetDeleteRecords(BundleList newList) => [.. records.Values.Where(r => newList.FindByBundlePath(r) is null)];
}

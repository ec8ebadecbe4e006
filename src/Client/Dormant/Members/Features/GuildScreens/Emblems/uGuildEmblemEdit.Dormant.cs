public partial class uGuildEmblemTypeList
{
    /// <summary>
    /// Hands on Entries as it is, without copying it here.
    /// </summary>
    public List<int> SlotList => Entries;
}

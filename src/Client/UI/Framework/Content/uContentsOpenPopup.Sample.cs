public partial class uContentsOpenPopup : ISample
{
    object? ISample.Parameter()
    {
        var info = new ContentsOpenInfo();
        info.SetInfo(TownContentsTable.table_.Values.First(static row => row.ContentsShortcuts == 1), null);
        return info;
    }
}

public partial class uQuest_Main_Slot : ISample
{
    /// <summary>
    /// Shows slot 0 with a waiting mission, as Started isn't set.
    /// </summary>
    void ISample.Fill() => Init(0, new() { Id = 11, GroupId = 1 });
}

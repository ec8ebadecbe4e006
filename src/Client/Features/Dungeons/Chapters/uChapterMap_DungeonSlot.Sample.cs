public partial class uChapterMap_DungeonSlot : ISample
{
    void ISample.Fill()
    {
        Init(10101, null);
        SetFirstRewardSlot(true);
    }
}

using Qel.Helpers;
using Qel.Shared;

public partial class uGachaShop_Menu : ISample
{
    /// <summary>The free summon of a piece has been taken, the others wait.</summary>
    void ISample.Fill()
    {
        var summons = DrawingManager.instance!;
        summons.AddTresureList(
            summons.GetDataList(TreasureType.Equip)?.ConvertAll(static row =>
                new Treasure { Id = row.Index, FreeCount = row.FreeMax, LastFreeTime = TimeHelper.GetUtcNow() }
            )
        );
        ShowNews();
    }
}

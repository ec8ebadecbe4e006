using Host;

/// <summary>Summon catalogue, counters and summon requests.</summary>
[Pending("the summon catalogue")]
public class DrawingManager : QelSingleton<DrawingManager>
{
    [Pending("the summon catalogue")]
    public static void RequestDrawingReady()
    {
        Pending.Note();
        Qel.Flags.Logic.ReceiveLogicData.SetReceived(Qel.Flags.Logic.eDataType.TreasureList);
    }
}

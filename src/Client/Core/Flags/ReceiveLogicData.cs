namespace Qel.Flags.Logic;

/// <summary>Player data that is fetched when a view first needs it.</summary>
[Flags]
public enum eDataType
{
    None = 0,
    BattleArray = 1,
    Mastery = 2,
    DungeonRecords = 4,
    ChapterRecords = 8,
    AuctionMyList = 16,
    TreasureList = 32,
    CatalogHero = 64,
}

/// <summary>Which of that data has arrived.</summary>
public class ReceiveLogicData : TFlag<ReceiveLogicData>
{
    public eDataType dataType_;

    public static void SetReceived(eDataType type) => Instance.dataType_ |= type;
    public static bool IsReceived(eDataType type) => (Instance.dataType_ & type) == type;
    public static void Clear() => Instance.Reset();

    public override void Reset()
    {
        base.Reset();
        dataType_ = eDataType.None;
    }
}

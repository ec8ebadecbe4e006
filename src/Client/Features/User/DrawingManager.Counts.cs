using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

/// <summary>How often the player has summoned, and what is free.</summary>
public partial class DrawingManager
{
    private const sbyte FreeEachDay = 1;

    private static readonly TimeSpan noWait = TimeSpan.FromTicks(-1);

    private Dictionary<int, Treasure>? treasureList_;

    /// <summary>The counts have come from the server.</summary>
    public bool IsInitTreasureList => treasureList_ is not null;

    public static void RequestDrawingReady() => RequestDrawingReady(null);
    public static void RequestDrawingReady(Action? callback) => ClientCoroutine.Start(ProtocolLobby.OnDrawingReady, callback);

    public static void RequestTreasurePurchase(int treasureIndex, bool free, Action? callback) =>
        CheckConnectionCoroutine.Start(ProtocolLobby.OnDrawing, treasureIndex, free, callback);

    public static void RequestUnlimitDraw(int treasureIndex, Action? callback) =>
        ClientCoroutine.Start(ProtocolLobby.OnUnlimitDrawing, treasureIndex, callback);

    public static void RequestUnlimitAccept(bool accept, int treasureIndex, Action? callback) =>
        ClientCoroutine.Start(ProtocolLobby.OnUnlimitAccept, treasureIndex, accept, callback);

    /// <summary>The red dot that says that a summon of this kind is free.</summary>
    public static eNotificationType FreeBadgeOf(TreasureType kind) => kind switch
    {
        TreasureType.Hero => eNotificationType.GachaShop_FreeHeroGacha,
        TreasureType.Equip => eNotificationType.GachaShop_FreeEquipItemGacha,
        TreasureType.Accessories => eNotificationType.GachaShop_FreeAccessoriesGacha,
        _ => eNotificationType.None,
    };

    public Treasure? GetTeasure(int treasureIndex) => treasureList_?.GetValueOrDefault(treasureIndex);
    public int GetBuyCount(int treasureIndex) => GetTeasure(treasureIndex)?.Count ?? 0;

    /// <summary>Takes over the server's counts. From now on they say what is free, and no longer the badges' flags.</summary>
    public void AddTresureList(List<Treasure>? list)
    {
        treasureList_ = [];
        list?.ForEach(AddTresure);
        foreach (
            var kind in (ReadOnlySpan<eNotificationType>)
                [
                    eNotificationType.GachaShop_FreeHeroGacha,
                    eNotificationType.GachaShop_FreeEquipItemGacha,
                    eNotificationType.GachaShop_FreeAccessoriesGacha,
                ]
        )
            Notification.instance.SetFlag(kind, false);
    }

    public void AddTresure(Treasure treasure)
    {
        treasureList_ ??= [];
        if (treasureList_.TryGetValue(treasure.Id, out var known)) known.Count = treasure.Count;
        else treasureList_[treasure.Id] = treasure;
    }

    /// <summary>The player has summoned.</summary>
    public void CheckedTresureBuyCount(int treasureIndex, bool free)
    {
        treasureList_ ??= [];
        if (!treasureList_.TryGetValue(treasureIndex, out var treasure))
            treasureList_[treasureIndex] = treasure = new Treasure { Id = treasureIndex, LastFreeTime = TimeHelper.GetUtcNow() };
        treasure.Count++;
        if (free)
        {
            treasure.FreeCount++;
            treasure.LastFreeTime = TimeHelper.GetUtcNow();
        }
        DrawingTimeUpdate();
    }

    public bool IsFreeNow(int treasureIndex) =>
        treasureList_ is not null
        && TreasureTable.GetData(treasureIndex) is { FreeType: FreeEachDay } row
        && !(GetTeasure(treasureIndex)?.FreeCount >= row.FreeMax);

    /// <summary>The time until a summon is free again; below nothing when it is, or when the server has to be asked.</summary>
    public TimeSpan GetFreeRemainTime(int treasureIndex) =>
        !IsFreeNow(treasureIndex) && GetTeasure(treasureIndex) is { } treasure
            ? TimeHelper.GetUtcRemainTime(NextFree(treasure.LastFreeTime))
            : noWait;

    /// <summary>How long after a free summon now the next one is, to remind the player of it.</summary>
    public static TimeSpan TryGetFreeRemainTimeForPush() => TimeHelper.GetUtcRemainTime(NextFree(TimeHelper.GetUtcNow()));

    private static DateTime NextFree(DateTime last) => last.NextFreeTreasureTime(TimeHelper.GetDailyResetTime(), 1);
}

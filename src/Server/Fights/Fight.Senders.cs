namespace Server.Fights;

// What can be told of a record without knowing the battle. Whose unit and whose skill it names, the referee checks.
public sealed partial class Fight
{
    /// <summary>The most records in a batch: a member who was cut off for a minute sends all that has piled up at once.</summary>
    public const int LongestBatch = 2000;

    /// <summary>The largest number in a place or an angle: no battlefield reaches further out.</summary>
    private const float Farthest = 10_000;

    private readonly HashSet<long> inBackground = [];

    public bool IsInBackground(long userId) => inBackground.Contains(userId);

    private List<DeathMatchSyncInfo> Sift(long sender, IReadOnlyList<DeathMatchSyncInfo> records)
    {
        // The referee works these out itself; every member sends his own guess all the same.
        var claims = records.Where(static record => record is null || !(record.Is(SyncType.ReflectDamage) || record.Is(SyncType.HpSuction))).ToList();
        var sound = claims.Take(LongestBatch).Where(IsSound).ToList();
        Refused += claims.Count - sound.Count;
        foreach (var state in sound.Where(static record => record.Is(SyncType.ApplicationState)))
        {
            if (state.IntParam1 == 1) inBackground.Add(sender);
            else inBackground.Remove(sender);
        }
        return sound;
    }

    private bool IsSound(DeathMatchSyncInfo? record) =>
        record is not null && IsModest(record.FloatParam1) && IsModest(record.FloatParam2) && IsModest(record.FloatParam3) && (byte)record.Type switch
        {
            SyncType.Result => record is { IntParam1: 0, IntParam2: 1 } && !HasBoss && setUp.Pairs.Count == 0,
            SyncType.KeepAlive or SyncType.DirectionMove => true,
            SyncType.Damage or SyncType.Effect => false,
            var other => other >= SyncType.FirstOfActor,
        };

    private static bool IsModest(float value) => MathF.Abs(value) <= Farthest;
}

/*
 * Pairs event numbers with helpers that test a record's kind and turn a MultiplayGameSync into a
 * record.
 */
namespace Qel.Shared;

/// <summary>The kinds of relayed records that a room server tells apart. They are numbers of battle events.</summary>
public static class SyncType
{
    public const byte KeepAlive = 0, NextRound = 109, Result = 110, Summon = 114, DirectionMove = 116;
    public const byte FirstOfActor = 201, Dead = 205, ReflectDamage = 225, HpSuction = 226, Damage = 227, ApplicationState = 228, Effect = 231;

    /// <summary>
    /// Type is signed, so Damage (227) is held as -29; the cast brings back 227. Without it, no
    /// constant above 127 would match.
    /// </summary>
    public static bool Is(this DeathMatchSyncInfo record, byte type) => (byte)record.Type == type;

    /// <summary>
    /// Copies field by field, so a new field must be added here too.
    /// </summary>
    public static DeathMatchSyncInfo ToRecord(this MultiplayGameSync sync) => new()
    {
        Type = sync.Type, OwnerGuid = sync.OwnerGuid, TargetGuid = sync.TargetGuid,
        IntParam1 = sync.IntParam1, IntParam2 = sync.IntParam2, IntParam3 = sync.IntParam3, IntParam4 = sync.IntParam4,
        FloatParam1 = sync.FloatParam1, FloatParam2 = sync.FloatParam2, FloatParam3 = sync.FloatParam3,
        BoolParam1 = sync.BoolParam1, BoolParam2 = sync.BoolParam2,
    };
}

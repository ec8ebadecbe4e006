/*
 * Signals guild events: a kick, the stages of a raid, the health of its boss, and a refresh of the
 * record list. Four raid senders only name their stage through Tell; OnRefreshBossHP also passes a
 * value in param.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify;

public class GuildKick : Messenger<GuildKick>;

/// <summary>The guild raid has changed, or its boss has lost health.</summary>
public class GuildRaidEvent : Messenger<GuildRaidEvent>
{
    public enum EventType { GuildRaidDeActive, GuildRaidActive, GuildRaidStart, GuildRaidCalculate, RefeshBossHP }

    public EventType eventType;
    /// <summary>
    /// Holds a boxed int, the boss's health, when eventType is RefeshBossHP, so a listener checks
    /// eventType before it casts.
    /// </summary>
    public object? param;

    public static void OnGuildRaidDeActive() => Tell(EventType.GuildRaidDeActive);
    public static void OnGuildRaidActive() => Tell(EventType.GuildRaidActive);
    public static void OnGuildRaidProcessStart() => Tell(EventType.GuildRaidStart);
    public static void OnGuildRaidRewardingStart() => Tell(EventType.GuildRaidCalculate);

    public static void OnRefreshBossHP(int hp)
    {
        // Stored before Tell, because Tell broadcasts at once: a health of 500 goes out as param
        // 500 with RefeshBossHP.
        TempInstance.param = hp;
        Tell(EventType.RefeshBossHP);
    }

    private static void Tell(EventType type)
    {
        TempInstance.eventType = type;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => eventType = EventType.GuildRaidDeActive;
}

public class RefreshGuildRaidRecordList : Messenger<RefreshGuildRaidRecordList>;

/*
 * Reports the start, result, waiting time and statistics of a battle. Bare messages such as
 * BattleStart are signals without data; the others carry their values in public fields. The two
 * slot messages are filled through Set, which does not send, so the broadcast is a separate step
 * for the caller.
 */
using QelMessenger;

namespace QelNotify;

/// <summary>The battle begins, or goes on after a revival.</summary>
public class BattleStart : Messenger<BattleStart>;
public class BattleStartReady : Messenger<BattleStartReady>;
public class BattleResult : Messenger<BattleResult>;

/// <summary>Seconds until the next of several battles.</summary>
public class BattleContinuousWaitTime : Messenger<BattleContinuousWaitTime>
{
    public int seconds;

    public static void BroadCast(int seconds)
    {
        TempInstance.seconds = seconds;
        // Picks the inherited BroadCast without parameters; the static overload needs an int, so
        // this does not call itself.
        TempInstance.BroadCast();
    }

    protected override void OnReset() => seconds = 0;
}

public class BattleHeroDungeonDamage : Messenger<BattleHeroDungeonDamage>
{
    public float percentDamage;
    public int maxHp;

    protected override void OnReset()
    {
        percentDamage = 0;
        maxHp = 0;
    }
}

/// <summary>Something that counts for a battle's statistics.</summary>
public class BattleStatisticInfo : Messenger<BattleStatisticInfo>
{
    public long actor;
    public long target;
    public BattleStatistic.Type statisticType;
    public int value;
}

public class BattleStatistics_PartySlot : Messenger<BattleStatistics_PartySlot>
{
    /// <summary>
    /// -1 marks an unset slot, at the start and after a reset, and so stays distinct from index 0.
    /// </summary>
    public int partyIndex_ = -1;
    public bool isOpen_;

    public int PartyIndex => partyIndex_;
    public bool IsOpen => isOpen_;

    public void Set(int partyIndex, bool isOpen)
    {
        partyIndex_ = partyIndex;
        isOpen_ = isOpen;
    }

    protected override void OnReset() => partyIndex_ = -1;
}

public class BattleStatistics_PlayerSlot : Messenger<BattleStatistics_PlayerSlot>
{
    public long userID_ = -1;
    public bool isOpen_;

    public long UserID => userID_;
    public bool IsOpen => isOpen_;

    /// <summary>
    /// Writes both values together but sends nothing, so it has to run before the broadcast.
    /// </summary>
    public void Set(long userID, bool isOpen)
    {
        userID_ = userID;
        isOpen_ = isOpen;
    }

    protected override void OnReset()
    {
        userID_ = -1;
        isOpen_ = false;
    }
}

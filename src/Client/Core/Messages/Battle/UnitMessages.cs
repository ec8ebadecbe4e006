/*
 * Tells listeners what happens to units: spawns, deaths, revivals, the end of a scripted move and
 * events to be counted. No class here has a static sender, so the caller sets the public fields
 * before the broadcast. BattleEvent and UnitMoveTriggerEnd refer to battle objects and let go of
 * them in OnReset.
 */
using QelMessenger;

namespace QelNotify.Battle;

/// <summary>Something that statistics and screens count.</summary>
public class BattleEvent : Messenger<BattleEvent>
{
    public BattleObjectEvent.BattleEvent? battleEvent;

    protected override void OnReset() => battleEvent = null;
}

/// <summary>The ring on the ground below a hero.</summary>
public class BattleHeroGridringShow : Messenger<BattleHeroGridringShow>
{
    /// <summary>
    /// A reset leaves this false, so a sender that wants to add a ring has to set it.
    /// </summary>
    public bool add;
    public BattleHero.eGridRingStatus status;
    public int guid;

    protected override void OnReset()
    {
        add = false;
        status = BattleHero.eGridRingStatus.Normal;
        guid = 0;
    }
}

public class BossSpawn : Messenger<BossSpawn>
{
    public int bossType;
    public string? bossName;
    public string? bossTitle;
}

public class BossHPBarShow : Messenger<BossHPBarShow>;

public class DeadCharacter : Messenger<DeadCharacter>
{
    public long heroId;
}

public class RevivalCharacter : Messenger<RevivalCharacter>
{
    public long heroId;
}

public class RevivalSpirit : Messenger<RevivalSpirit>
{
    public long spiritId;
}

public class SpawnMonster : Messenger<SpawnMonster>
{
    public int guid;
}

/// <summary>A unit has come to where a scripted scene sent it.</summary>
public class UnitMoveTriggerEnd : Messenger<UnitMoveTriggerEnd>
{
    public BattleSystem.BattleActor? obj;

    protected override void OnReset() => obj = null;
}

using QelMessenger;

namespace Qel.Events.Hero;

/// <summary>Skills or gear have changed what a hero is worth in battle; also said when the number stays the same.</summary>
public class BattlePowerChanged : Messenger<BattlePowerChanged>
{
    public int before, after;

    public static void Tell(int before, int after)
    {
        var message = TempInstance;
        (message.before, message.after) = (before, after);
        message.BroadCast();
    }

    protected override void OnReset() => before = after = 0;
}

/// <summary>A hero has become his awakened self.</summary>
public class HeroAwakened : Messenger<HeroAwakened>
{
    public long heroId;
    public Action? hideCallback, callback;

    public static void Tell(long heroId, Action? hideCallback, Action? callback)
    {
        var message = TempInstance;
        (message.heroId, message.hideCallback, message.callback) = (heroId, hideCallback, callback);
        message.BroadCast();
    }

    protected override void OnReset()
    {
        heroId = 0;
        hideCallback = callback = null;
    }
}

/// <summary>A potential skill was learned or raised.</summary>
public class PotentialGrown : Messenger<PotentialGrown>
{
    public long heroId;
    public int tableIndex, powerBefore, powerAfter;
    public bool isNew;

    public static void Tell(long heroId, int tableIndex, bool isNew, int powerBefore, int powerAfter)
    {
        var message = TempInstance;
        (message.heroId, message.tableIndex, message.isNew) = (heroId, tableIndex, isNew);
        (message.powerBefore, message.powerAfter) = (powerBefore, powerAfter);
        message.BroadCast();
    }

    protected override void OnReset()
    {
        heroId = 0;
        tableIndex = 0;
        powerBefore = 0;
        powerAfter = 0;
        isNew = false;
    }
}

/// <summary>The player looks at one skill of his order's mastery.</summary>
public class MasterySkillChosen : Messenger<MasterySkillChosen>
{
    public MasteryInfo? place;

    public static void Tell(MasteryInfo place)
    {
        TempInstance.place = place;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => place = null;
}

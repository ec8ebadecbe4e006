using Host;

namespace BattleSystem.Component;

public static class ComponentIDs
{
    public const int StartPosition = 1;
    public const int RoundTrigger = 2;
    public const int RaidTrigger = 8;
    public const int RoundPath = 9;
}

/// <summary>A mark that a level sets somewhere in its place.</summary>
public abstract class LevelComponentBase : QelScenelet
{
    /// <summary>Its place among those of its group, from 1.</summary>
    public int Index { get; set; }

    public abstract int GetId();
    public abstract string GetName();

    /// <summary>For tools: the mark was just added to a level.</summary>
    public virtual void OnCreate() { }

    public void Rename() => Name = $"{GetName()}_{Index}";
}

/// <summary>A point that the party passes on its way to a round.</summary>
public class RoundPath : LevelComponentBase
{
    public const int ComponentId = ComponentIDs.RoundPath;
    public const string ComponentName = "RoundPath";

    [Set] private int toRound_ = 1;

    /// <summary>Counted from 1.</summary>
    public int ToRound => toRound_;

    public override int GetId() => ComponentId;
    public override string GetName() => ComponentName;
}

/// <summary>Where the boss of a raid stands, and what he does.</summary>
public class RaidTrigger : LevelComponentBase
{
    public const int ComponentId = ComponentIDs.RaidTrigger;
    public const string ComponentName = "RaidTrigger";

    public QelAI.AISequence? AiSequence { get; private set; }

    public override int GetId() => ComponentId;
    public override string GetName() => ComponentName;

    /// <summary>A boss who wears another's skin fights as that one does.</summary>
    protected override void OnStart()
    {
        var boss = UnitTable.GetData(Qel.Logics.Battle.instance.GetBattleLevelTable()!.MonIdx1);
        AiSequence = QelAI.SequenceText.Of(UnitSkinTable.GetData(boss.Skin).Unit, SceneObject);
    }
}

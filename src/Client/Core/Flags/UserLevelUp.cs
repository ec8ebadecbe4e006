namespace Qel.Flags.Events;

/// <summary>The player has gained levels that no screen has shown yet. Outlasts the run.</summary>
public class UserLevelUp : TFlag<UserLevelUp>
{
    public const string keyName = "Qel.Flags.Events.UserLevelUp";

    public int prevLevel;
    public int currentLevel;
    public long prevExp;
    public long currentExp;

    /// <summary>Several rises in a row count as one from the first level.</summary>
    public static void OnUserLevelUp(int prevLevel, int currentLevel, long prevExp, long currentExp)
    {
        var flag = Instance;
        if (!flag.IsOn())
        {
            flag.prevLevel = prevLevel;
            flag.prevExp = prevExp;
        }
        flag.currentLevel = currentLevel;
        flag.currentExp = currentExp;
        flag.On();
    }

    public override int Off()
    {
        prevLevel = currentLevel = 0;
        prevExp = currentExp = 0;
        return base.Off();
    }

    public override void Save() => QelPlayerPrefs.SetIntList(keyName, prevLevel, currentLevel);

    public override void Load()
    {
        Off();
        var levels = QelPlayerPrefs.GetIntList(keyName, null, true, 0);
        if (levels is { Count: >= 2 }) (prevLevel, currentLevel) = (levels[0], levels[1]);
        if (currentLevel > 1 && prevLevel < currentLevel) On();
        QelDebug.LogWarning($"UserLevelUp - prevLevel : {prevLevel}, currentLevel : {currentLevel}");
    }
}

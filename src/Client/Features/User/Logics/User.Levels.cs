/*
 * Keeps the player's level and total experience. SetLevel and SetExp store given values, while
 * AddExp counts a gain locally and may raise the level through SetLevel, which also informs the
 * notifications.
 */
using Qel.Flags.Events;
using Qel.Helpers;

namespace Qel.Logics;

/// <summary>Level and experience. Experience counts over all levels.</summary>
public partial class User
{
    public void SetLevel(int level)
    {
        Profile.Level = level;
        Notification.instance.SetKnightageContents(level);
    }

    public void SetExp(long exp)
    {
        Info.Exp = exp;
        QelDebug.Log($"<color=yellow>User.SetExp</color> ({exp})");
        LogProgress("");
    }

    /// <summary>Raises the level by one at most. What the server has announced meanwhile counts for more.</summary>
    public void AddExp(long addExp)
    {
        var levelUp = UserLevelUp.Instance;
        // An announced higher level replaces the level and the experience together, and addExp is
        // not added on top.
        if (levelUp.IsOn() && Level < levelUp.currentLevel)
        {
            SetLevel(levelUp.currentLevel);
            Info.Exp = levelUp.currentExp;
            return;
        }
        long total = Exp + addExp;
        QelDebug.Log($"<color=yellow>User.AddExp</color> ({total} = {Exp} + {addExp})");
        ContentHelper.CalCulateUserLevelProgress(Level, total, out long inLevel, out long need, out _);
        // No further need means the last level: the gain is dropped and Exp stays as it was.
        if (need < 1)
        {
            QelDebug.Log($"     Max! (Level: {Level})");
            return;
        }
        // The total is not reduced by a level-up. With 120 gained in a level that needs 100, the
        // level rises by one and the 20 remain part of the total.
        Info.Exp = total;
        if (inLevel < need) return;
        SetLevel(Level + 1);
        LogProgress("Up! ");
    }

    private void LogProgress(string what)
    {
        ContentHelper.CalCulateUserLevelProgress(Level, Exp, out long inLevel, out long need, out _);
        QelDebug.Log($"     {what}(Level: {Level},   Exp: {inLevel} / {need})");
    }
}

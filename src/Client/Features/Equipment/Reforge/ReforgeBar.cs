/*
 * Runs the level bar of one option and reports when it has finished. SetLevel stores the option,
 * its level and its cap; a broadcast with isDirection true then starts the run on the bar that
 * shows this option, and the bar closes with the same message with isDirection false. SetLevel has
 * to come first, since the run starts from the stored level and is scaled by the stored cap.
 */
using System.Collections;
using Host;
using QelNotify.Lobby;

/// <summary>The level of an option against its cap. After a reforge it runs up to the new one and then tells the screen to go on.</summary>
public abstract class ReforgeBar : QelUIScenelet
{
    private const float directionTime_ = 1;

    [Ui] protected UIProgressbar expBar_;
    [Ui] protected SceneObject maxObj_;

    private int optionIndex_ = -1, prevLevel_, cap;

    public bool IsRunning { get; private set; }

    /// <summary>
    /// With isDirection true it sets the bars running; with false it says that the run is over.
    /// </summary>
    internal static void Announce(int option, int level, int prevLevel, bool isDirection)
    {
        var message = EquipReforceResultDirection.TempInstance;
        message.optionIndex = option;
        message.optionLevel = level;
        message.prevLevel = prevLevel;
        message.isDirection = isDirection;
        message.BroadCast();
    }

    /// <summary>Tells whether the level is at its cap.</summary>
    protected bool SetLevel(int option, int level, int transcend)
    {
        (optionIndex_, prevLevel_, cap) = (option, level, Qel.Consts.ItemConst.GetMaxOptionLevel(transcend, option));
        expBar_.Value = Math.Min(1, (float)level / cap);
        maxObj_.SetActive(level >= cap);
        return level >= cap;
    }

    protected override void OnEnabled() => Listen<EquipReforceResultDirection>(OnEquipReforceResultDirection);

    protected override void OnDisabled()
    {
        ListenNoMore();
        StopAllTasks();
    }

    private void OnEquipReforceResultDirection(EquipReforceResultDirection message)
    {
        // Without the first test the bar's own closing message would start it again.
        if (!message.isDirection || message.optionIndex != optionIndex_) return;
        StopAllTasks();
        StartTask(CoExpBarDirection(message.optionLevel, message.prevLevel));
    }

    private IEnumerator CoExpBarDirection(int level, int prevLevel)
    {
        IsRunning = true;
        UIBlocking.On(false);
        try
        {
            for (float time = 0; time < directionTime_; time += QelTime.DeltaTime)
            {
                // From level 3 to 4 under a cap of 10 the fill goes from 0.3 towards 0.4; a level
                // above the cap aims at 1.
                expBar_.Value = Ease.Evaluate(EaseType.OutCubic, prevLevel_, Math.Min(level, cap), time / directionTime_) / cap;
                yield return null;
            }
        }
        finally
        {
            IsRunning = false;
            UIBlocking.Off();
        }
        // Sent after the finally, so listeners find IsRunning false and this bar's block given
        // back.
        Announce(optionIndex_, level, prevLevel, isDirection: false);
    }
}

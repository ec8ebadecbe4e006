/*
 * Keeps a list of actions and a task that adds up unscaled frame time and calls them in the order
 * of registration when a second is full. A separate task, started by StartLobbyShowUI, waits a
 * frame and then acts on the step held in startUI_, which Clear sets back to the first.
 */
using System.Collections;
using Host;
using QelNotify;

public enum eStartUI { Event, NewNOld, MonthAttendance, Alram }

/// <summary>Calls what others have registered once a second, however fast the game runs.</summary>
public partial class TimeControlManager : QelSingleton<TimeControlManager>
{
    private readonly List<Action> updateList = [];
    private eStartUI startUI_;

    protected override void OnStart() => StartTask(Tick());

    /// <summary>
    /// Equal delegates, the same method on the same target, are registered once, so repeated calls
    /// don't make an action run twice a second.
    /// </summary>
    public void AddUpdateList(Action action)
    {
        if (!updateList.Contains(action)) updateList.Add(action);
    }

    public void Clear() => startUI_ = eStartUI.Event;

    public void StartLobbyShowUI() => StartTask(ShowUI());

    private IEnumerator Tick()
    {
        float passed = 0;
        while (true)
        {
            passed += Clock.UnscaledDelta;
            if (passed >= 1)
            {
                // The count is taken beforehand, so an action added by another during this round
                // first runs in the next.
                for (int i = 0, count = updateList.Count; i < count; i++) updateList[i]();
                passed = 0;
            }
            yield return null;
        }
    }

    private IEnumerator ShowUI()
    {
        yield return null;
        if (startUI_ == eStartUI.Alram)
        {
            AlramReward.TempInstance.BroadCast();
        }
        else if (startUI_ == eStartUI.Event)
        {
            startUI_ = eStartUI.NewNOld;
            StartLobbyShowUI();
        }
    }
}

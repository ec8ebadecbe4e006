/*
 * Switches between two content cards, each shown for changeTime_ seconds. Enabling sets the order
 * and starts with the first card; Init shows the current card and starts a wait, and the end of
 * the wait moves the index on and calls Init again. An update event also calls Init, and disabling
 * stops the wait.
 */
using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelMessenger;
using QelNotify.Lobby;
using static Kit;

/// <summary>Shows two cards in turn.</summary>
public class uContentChecker : QelScenelet, ILook
{
    [Ui] public uContentCheckItem battleCheckItem_;
    [Ui] public uContentCheckItem callengeCheckItem_;

    /// <summary>Seconds that each card stays.</summary>
    [Set] public float changeTime_ = 20;

    private readonly List<uContentCheckItem> checkList_ = [];
    /// <summary>
    /// A place in checkList_, not a fixed card, so it goes back to 0 when the order is made anew.
    /// </summary>
    private int checkIndex_;
    private StepTask? coroutine_;

    /// <summary>What is open comes first.</summary>
    public void SetCheckList()
    {
        // True only if Raid is open and Competition is closed. If both are open or both closed,
        // battleCheckItem_ leads.
        bool raidFirst =
            ContentHelper.CheckOpenTimeContents(TownContents.Raid, false)
            && !ContentHelper.CheckOpenTimeContents(TownContents.Competition, false);
        checkList_.Clear();
        checkList_.AddRange(raidFirst ? [callengeCheckItem_, battleCheckItem_] : [battleCheckItem_, callengeCheckItem_]);
    }

    public void Init()
    {
        for (int i = 0; i < checkList_.Count; i++)
            if (i != checkIndex_) checkList_[i].Hide();
        if (checkIndex_ < checkList_.Count) checkList_[checkIndex_].Show();
        // Only one wait may run; without this, each update event would add another and the cards
        // would change too soon.
        StopWaitCoroutine();
        coroutine_ = StartTask(CoWait());
    }

    public IEnumerator CoWait()
    {
        yield return new WaitForSecondsQelTime(changeTime_);
        // Cleared before Init, which would otherwise stop the very task that is calling it.
        coroutine_ = null;
        // Wraps round: with two cards 0, 1, 0. An empty list keeps 0.
        checkIndex_ = checkIndex_ + 1 < checkList_.Count ? checkIndex_ + 1 : 0;
        Init();
    }

    public void StopWaitCoroutine()
    {
        coroutine_?.Stop();
        coroutine_ = null;
    }

    protected override void OnEnabled()
    {
        // The town's menu has a place for the cards, but shows none.
        if (UIBase.FindParentUI(transform) is { UIType: eUIType.lobby_TownNavi })
        {
            battleCheckItem_.Hide();
            callengeCheckItem_.Hide();
            return;
        }
        UpdateContentsTimeChecker.Regist(OnUpdate);
        checkIndex_ = 0;
        // The order has to be set before Init, which reads the list.
        SetCheckList();
        Init();
    }

    protected override void OnDisabled()
    {
        UpdateContentsTimeChecker.UnRegist(OnUpdate);
        StopWaitCoroutine();
    }

    /// <summary>
    /// Shows the same card with fresh contents and starts its time from the beginning.
    /// </summary>
    private void OnUpdate(IMessenger message) => Init();

    Box ILook.Look()
    {
        var look = Layers(Widget(out battleCheckItem_), Widget(out callengeCheckItem_));
        callengeCheckItem_.Hide();
        return look;
    }
}

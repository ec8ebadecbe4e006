/*
 * Provides windows whose behaviour tests can read back or steer. TestWindow writes its callbacks
 * into a static list that Take returns and empties, ListeningWindow collects events of other
 * windows, and BrokenWindow fails on its first creation. The static members outlive a window and a
 * test, so a test has to reset those it relies on.
 */
using System.Collections;
using Host;

namespace Client.Tests.UI;

/// <summary>Writes down what happens to it.</summary>
public class TestWindow : UIBase
{
    /// <summary>
    /// Shared by all test windows, so the entries of several windows stand in the order in which
    /// they happened.
    /// </summary>
    public static readonly List<string> Told = [];

    public static eUIBackProcess BackAnswer;

    public override IEnumerator OnCreateUI(object? param)
    {
        // Creation takes a while, which lets a test act on a window that is still half made.
        yield return new WaitSeconds(100);
        Tell("created " + param);
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        yield return null;
        Tell("opened " + param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Tell("shown");
    }

    public override void OnHideUI()
    {
        base.OnHideUI();
        Tell("hidden");
    }

    public override void OnCloseUI() => Tell("closed");
    public override void OnDestroyUI() => Tell("destroyed");
    public override void SetBaseUI() => Tell("base");
    public override void OnSortingOrder(int order) => Tell(order.ToString());
    public override eUIBackProcess OnProcessBackButton() => BackAnswer;

    protected void Tell(string what) => Told.Add(what);

    /// <summary>What was told since the last call.</summary>
    public static string Take()
    {
        string all = string.Join(", ", Told);
        Told.Clear();
        return all;
    }
}

public class ListeningWindow : UIBase
{
    public ListeningWindow() => uiEventReceive_ = true;

    public List<string> Heard { get; } = [];

    public override void OnUIEventReceive(eUIState uiState, UIBase ui) => Heard.Add($"{ui.UIType} {uiState}");
}

public class BrokenWindow : UIBase
{
    public static int Attempts;

    public override IEnumerator OnCreateUI(object? param)
    {
        yield return null;
        // The count rises even when it throws: attempt 0 fails and leaves 1, so the next one
        // succeeds until a test sets it back to 0. Since it throws after a yield, the failure
        // comes in the middle of the creation.
        if (Attempts++ == 0) throw new InvalidOperationException("It breaks once.");
    }
}

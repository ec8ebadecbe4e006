/*
 * Tells listeners that a main view is entered or left, that the town's menu buttons need a
 * refresh, that a content notice is due, or that a step of the tutorial has happened. The static
 * senders write the value into TempInstance and then broadcast, so a handler finds it already in
 * place.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify;

public class EnterMainView : Messenger<EnterMainView>
{
    public eMainViewType EnterView { get; set; }

    public static void OnEnterMainView(eMainViewType enterView)
    {
        TempInstance.EnterView = enterView;
        TempInstance.BroadCast();
    }
}

public class ExitMainView : Messenger<ExitMainView>
{
    public eMainViewType ExitView { get; set; }

    public static void OnExitMainView(eMainViewType exitView)
    {
        TempInstance.ExitView = exitView;
        TempInstance.BroadCast();
    }
}

public class RefreshTownMenuButton : Messenger<RefreshTownMenuButton>;

public class ShowContentsNotice : Messenger<ShowContentsNotice>
{
    public TownContents contentType;
    public string? title;
    public string? desc;

    /// <summary>The skin that whoever invites shows himself with; 0 for nobody.</summary>
    public int face;

    protected override void OnReset()
    {
        (contentType, face) = (TownContents.None, 0);
        title = desc = "";
    }
}

public class TutorialEventNotify : Messenger<TutorialEventNotify>
{
    public enum eNotify { None, UIAniFinish, VictoryActionFinish, ActionFailed, TutorialStart, GachaResult, GachaAccept }

    /// <summary>
    /// ActionFailed has a static sender; for the other kinds the sender sets notify_ itself before
    /// the broadcast.
    /// </summary>
    public eNotify notify_;

    public static void OnActionFailed()
    {
        TempInstance.notify_ = eNotify.ActionFailed;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => notify_ = eNotify.None;
}

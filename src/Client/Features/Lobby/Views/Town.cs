/*
 * Describes the town as a pending view with a push-left fade that asks through dontDestroyOnExit
 * to be kept when left, and defines the data that carry the reason for coming back.
 */
using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class Town : PendingView
{
    /// <summary>Why the player comes back; most reasons are told.</summary>
    public enum EnterReason { None, PvpCompetitionCalcTime, InfinityClear, InfinityFailed }

    public record TownProperty(EnterReason enterReason_);

    public Town(ViewSystem viewSystem) : base(viewSystem, eMainViewType.TownView)
    {
        renderType = ZoneType.Lobby;
        fadeType = ScreenFadeUpdator.FadeType.PushLeft;
        dontDestroyOnExit = true;
    }
}

/*
 * Carries banner swipes, touches, a colour for screen elements and a statistics response. The two
 * banner classes look alike but are separate channels, so a handler of the click does not hear the
 * selection. Senders fill TempInstance and broadcast at once; where there is no sender, the caller
 * does both.
 */
using Host;
using Qel.Shared;
using QelMessenger;

namespace QelNotify.Lobby;

public class TownBannerSwipeButtonClick : Messenger<TownBannerSwipeButtonClick>
{
    public int index_;

    public int Index => index_;

    public static void OnClick(int index)
    {
        TempInstance.index_ = index;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => index_ = 0;
}

public class TownBannerSwipeButtonNotify : Messenger<TownBannerSwipeButtonNotify>
{
    public int index_;

    public int Index => index_;

    public static void OnSelected(int index)
    {
        TempInstance.index_ = index;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => index_ = 0;
}

/// <summary>The player has touched the screen somewhere.</summary>
public class TouchEvent : Messenger<TouchEvent>;

/// <summary>The colour of what stands at the upper edge of a screen.</summary>
public class ContentsObjectsColor : Messenger<ContentsObjectsColor>
{
    public Color color;
    public bool isDefaultColor_;

    public static void SetColor(Color color)
    {
        TempInstance.color = color;
        // Written although OnReset clears it: a call from inside a handler of SetDefaultColor
        // works on a copy that still says true.
        TempInstance.isDefaultColor_ = false;
        TempInstance.BroadCast();
    }

    /// <summary>
    /// Sends no colour of its own, so handlers must test isDefaultColor_ before they use color.
    /// </summary>
    public static void SetDefaultColor()
    {
        TempInstance.isDefaultColor_ = true;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        color = Color.White;
        isDefaultColor_ = false;
    }
}

public class UpdateAlramStatistics : Messenger<UpdateAlramStatistics>
{
    public GetAlramStatisticsResp? resp;

    protected override void OnReset() => resp = null;
}

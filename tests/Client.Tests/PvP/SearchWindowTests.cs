/*
 * Checks the search for an opponent and the invitation to a party from the client's side. The
 * first test opens the search window, cancels and answers as the server would; the second passes a
 * notice directly to Multiplay.
 */
using Client.Tests.Player;
using Host;
using Qel.Logics;
using Qel.Shared;

namespace Client.Tests.PvP;

/// <summary>The windows in which a player waits for others.</summary>
public class SearchWindowTests : PlayerWorld
{
    [Theory]
    [InlineData(ResultCode.MultiPlayNotMatching, false)] // the server has forgotten the search
    [InlineData(ResultCode.AlreadyMultiPlayMatched, true)] // an opponent is there already
    public void A_stopped_search_closes_its_window_unless_it_is_too_late(int code, bool stays)
    {
        LogIn(new());
        Multiplay.NewNetworkServer = true;
        uPVP_lobby_Matching? window = null;
        UIManager.OpenUI<uPVP_lobby_Matching>(eUIType.lobby_PVPMatching, opened => window = opened);
        StepUntil(() => window is { IsShow: true });
        window!.OnCancleBtn();
        // The cancelling is refused in both cases, so the window has to go by the result code
        // rather than by Result.
        Answer(Assert.Single(Asked<MultiplayCancelReq>()), new MultiplayCancelResp { Result = false, ResultCode = code });
        Step();
        Assert.Equal(stays, window.IsOpen);
    }

    [Fact]
    public void An_invitation_alone_does_not_bring_the_rules_of_rooms()
    {
        LogIn(new());
        Multiplay.OnMultiplayInvitationNoti(new()
        {
            MultiplayInvitation = new() { InviterNic = "Ivy", PartyId = 4, BattleType = (sbyte)PartyBattleType.Raid, ServerIP = "127.0.0.1", ServerPort = 9 },
        });
        // The invitation is kept under its party id with its port, but receiving it must not
        // switch NewNetworkServer on; that would apply before the player has accepted.
        Assert.True(Chat.instance.GetInviteInfo(4) is { Port: 9 } && !Multiplay.NewNetworkServer);
    }
}

using System.Numerics;
using Host;
using Qel.Shared;

namespace Client.Tests.Lobby;

/// <summary>The strip of banners in the town pages by itself and by the player's hand.</summary>
public class BannerTests : LobbyWorld
{
    [Fact]
    public void Pages_turn_by_themselves_by_a_finger_and_by_a_dot()
    {
        for (int i = 1; i <= 3; i++) BannerTable.table_.AddData(i, new() { Index = i, Contents = (short)TownContents.Achivement, BannerType = (short)BannerType.Lobby, Order = i, StartTime = "-1", EndTime = "-1", LiveCheck = (short)LiveCheck.Live });
        OpenLobby();
        SceneObject.FindFirst<uPopupCommon>()!.OnConfirm(); // no server answers here
        var strip = SceneObject.FindAll<uTownBanner>().Single();
        StepUntil(() => strip.Current == 2);
        StepUntil(() => strip.Current == 0); // and again from the first

        // A town in which nothing is touched makes no garbage, also while the pages turn.
        bool turned = false;
        Allocations.AssertNone(() =>
        {
            int first = strip.Current;
            for (int frame = 0; frame < 500 && strip.Current == first; frame++) World.Step(0.02f);
            turned = strip.Current != first;
        });
        Assert.True(turned);
        StepUntil(() => strip.Current == 0);

        Swipe(-190);
        Assert.Equal(1, strip.Current);
        Swipe(-48); // it slips back
        Assert.Equal(1, strip.Current);
        Swipe(190);
        Swipe(190);
        Assert.Equal(0, strip.Current);
        strip.GetComponentsInChildren<uTownBannerSwipeButton>()[2].OnClick();
        Assert.Equal(2, strip.Current);
    }

    private static void Swipe(float way)
    {
        var at = new Vector2(136, Screen.Height - 150);
        Controls.InjectPointer(Pointer.Mouse, at, PointerPhase.Began);
        Step();
        for (int part = 1; part <= 4; part++)
        {
            Controls.InjectPointer(Pointer.Mouse, at + new Vector2(way * part / 4, 0), PointerPhase.Moved);
            Step(5);
        }
        Controls.InjectPointer(Pointer.Mouse, at + new Vector2(way, 0), PointerPhase.Ended);
        Step();
    }
}

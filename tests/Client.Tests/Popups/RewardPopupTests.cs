/*
 * Checks the reward window: what it shows and in what order, when it can be closed, and which
 * callback runs when the player leaves it. Tests get the window from Open, which fills it inside
 * the callback of UIManager.OpenUI and then lets some steps pass, so that the assertions meet it
 * at rest, or find null where it has gone. The field closed counts the calls of the callback
 * handed to SetRewards; xunit makes a new instance for every test, so the count starts at zero.
 */
using Host;
using Qel;
using Qel.Shared;

namespace Client.Tests.Popups;

public class RewardPopupTests : SampleWorld
{
    private int closed;

    /// <summary>Opens the window as callers do; nothing when it closed itself at once.</summary>
    private static uRewardPopup? Open(Action<uRewardPopup> fill)
    {
        uRewardPopup? popup = null;
        // Kept apart from popup because the callback may be handed null; a wait for a window would
        // then never end.
        bool told = false;
        UIManager.OpenUI<uRewardPopup>(eUIType.lobby_RewardPopup, window =>
        {
            told = true;
            popup = window;
            if (window != null) fill(window);
        });
        StepUntil(() => told);
        Step(20);
        return popup;
    }

    private static Button Button(uRewardPopup popup, string name) => popup.GetComponentsInChildren<Button>(includeInactive: true).Single(b => b.Name == name);

    /// <summary>
    /// Sorted by position, because the order of the children need not be the order that a player
    /// sees from left to right.
    /// </summary>
    private static string[] Names(uRewardPopup popup) =>
        [.. popup.GetComponentsInChildren<uRewardPopupSlot>().OrderBy(static s => s.Transform.Position.X).Select(static s => s.GetComponentsInChildren<QelText>().First(static t => t.Name == "itemName_").text)];

    [Fact]
    public void Few_rewards_stand_in_the_middle_in_a_fixed_order_and_closing_tells_the_caller()
    {
        // Gold is set before the rubies here and yet expected after them, so the order is the
        // window's own.
        var popup = Open(p => p.SetRewards(new Rewards { GameMoney = 500, Dia = 30, Items = [new Item { Id = 1125, Count = 1 }] }, () => closed++, false))!;
        Assert.Equal(["Ruby", "Gold", "Radiant Fighter Essence"], Names(popup));
        var view = popup.GetComponentInChildren<ScrollRectEx>()!;
        Assert.Equal(3 * view.Grid!.CellSize.X, view.Rect.Width);
        Assert.True(Button(popup, "closeBtn_").Interactable);
        Press(Key.Escape);
        Assert.Equal(1, closed);
        // The variable still refers to the object used above; this holds because the window's own
        // == counts a closed window as null. Assert.Null would look at the bare reference and
        // fail.
        Assert.True(popup == null);
    }

    [Fact]
    public void Many_rewards_scroll()
    {
        var popup = Open(static p => p.SetRewards(new Rewards { Items = [.. ItemTable.table_.Values.Take(10).Select(static row => new Item { Id = row.Index, Count = 1 })] }, null, false))!;
        var view = popup.GetComponentInChildren<ScrollRectEx>()!;
        Assert.True(view.Content!.Width > view.Rect.Width);
        Assert.True(Button(popup, "closeBtn_").Interactable);
    }

    [Fact]
    public void What_has_no_picture_keeps_nobody_waiting()
    {
        var popup = Open(static p => p.SetRewards(new Rewards { Items = [new Item { Id = 987654, Count = 1 }] }, null, false))!;
        Assert.Contains(Errors, static e => e.Contains("987654"));
        Assert.True(Button(popup, "closeBtn_").Interactable);
    }

    [Fact]
    public void Nothing_received_is_only_shown_on_request()
    {
        // Experience alone doesn't count as something to show: with false the window goes at once
        // but still calls back, with true it stays.
        Assert.True(Open(p => p.SetRewards(new Rewards { UserExp = 50 }, () => closed++, false)) == null);
        Assert.Equal(1, closed);
        Assert.True(Button(Open(static p => p.SetRewards(new Rewards { UserExp = 50 }, null, true))!, "closeBtn_").Interactable);
    }

    [Fact]
    public void Going_on_takes_the_place_of_closing()
    {
        int wentOn = 0;
        var popup = Open(p =>
        {
            p.SetRewards(new Rewards { Dia = 1 }, () => closed++, false);
            p.SetContinueButton(3138, () => wentOn++);
        })!;
        Assert.False(Button(popup, "closeBtn_").SceneObject.ActiveInHierarchy);
        Button(popup, "continueButton_").Click();
        Step();
        Assert.Equal((0, 1, true), (closed, wentOn, popup == null));
    }

    [Fact]
    public void Battles_that_repeat_themselves_arent_held_up()
    {
        // Both flags are on before the window is opened, and the fill does nothing, so the window
        // leaves without help from the caller.
        Flag.On(eFlag.continuousBattle);
        Flag.On(eFlag.battle_retry);
        Assert.True(Open(static _ => { }) == null);
        Assert.DoesNotContain(UILayerSystem.GetLayerItems(), static w => w is uRewardPopup);
    }
}

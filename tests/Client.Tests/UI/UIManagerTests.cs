/*
 * Checks how UIManager opens, shares, replaces and closes windows, mostly through the callbacks
 * that TestWindow writes down. The constructor puts test windows in place of the kinds used and
 * clears the static log and back answer, which would otherwise carry over from another test. Open
 * from the base class steps until a window is ready; calling UIManager.OpenUI directly leaves the
 * opening unfinished, so that a test can act in between.
 */
using Host;

namespace Client.Tests.UI;

public class UIManagerTests : WindowWorld
{
    /// <summary>
    /// One kind that is kept and used again after closing, one that may be open several times, and
    /// one that survives a change of the scene.
    /// </summary>
    private const eUIType Kept = eUIType.lobby_MailBox, Several = eUIType.lobby_RewardPopup, Lasting = eUIType.MemoryViewer;

    public UIManagerTests()
    {
        foreach (var type in (eUIType[])[Kept, Several, Lasting, eUIType.lobby_Town, eUIType.lobby_Achievement, eUIType.lobby_Guild]) Put<TestWindow>(type);
        TestWindow.Take();
        TestWindow.BackAnswer = eUIBackProcess.pass;
    }

    [Fact]
    public void Two_openings_share_one_load_and_a_closed_window_is_used_again()
    {
        var opened = new List<UIBase?>();
        UIManager.OpenUI(Kept, 1, opened.Add);
        UIManager.OpenUI(Kept, 2, opened.Add);
        // Each request blocks input on its own although the two share one load, and both blocks
        // must be gone at the end.
        Assert.Equal(2, UIBlocking.BlockCount);
        Assert.Null(UIManager.GetUI(Kept));
        StepUntil(() => opened.Count == 2);
        // The first request's parameter is used for creating and opening; the second request just
        // receives the window. The number is the sorting order.
        Assert.Equal("created 1, 4000, opened 1, shown", TestWindow.Take());
        Assert.Same(opened[0], opened[1]);
        Assert.False(UIBlocking.IsBlock);

        // Nothing happens to a window that is open already.
        Assert.Same(opened[0], Open<TestWindow>(Kept, 3));
        UIManager.CloseUI(Kept);
        Assert.Equal("hidden, closed", TestWindow.Take());
        Assert.Same(opened[0], Open<TestWindow>(Kept, 4));
        // There is no "created" this time, as the closed window was kept and is only opened again
        // with the new parameter.
        Assert.Equal("4000, opened 4, shown", TestWindow.Take());
    }

    [Fact]
    public void A_main_screen_replaces_one_that_gives_way()
    {
        var town = Open<TestWindow>(eUIType.lobby_Town);
        var deeds = Open<TestWindow>(eUIType.lobby_Achievement);
        TestWindow.Take();
        var guild = Open<TestWindow>(eUIType.lobby_Guild);
        // The new screen is created before the old one is closed, and opened after that. The
        // blanks after "created" and "opened" come from the null parameter.
        Assert.Equal("created , hidden, closed, base, 4010, opened , shown, base", TestWindow.Take());
        Assert.Equal([town, guild], UILayer.Entities);
        // The replaced screen has left the layers but can still be found by its kind.
        Assert.Same(deeds, UIManager.GetUI(eUIType.lobby_Achievement));
        Assert.Same(guild, UIManager.GetTopUI_MainType());
        UIManager.CloseUI(guild);
        Assert.Same(town, UIManager.GetTopUI_MainType());
    }

    [Fact]
    public void Windows_of_which_there_may_be_several_are_closed_by_themselves()
    {
        var first = Open<TestWindow>(Several);
        var second = Open<TestWindow>(Several);
        Assert.NotSame(first, second);
        // The kind alone doesn't say which window is meant, so this logs an error and closes
        // nothing; the window itself has to be given.
        UIManager.CloseUI(Several);
        Assert.Contains(Errors, static e => e.Contains("exist multi flag"));
        UIManager.CloseUI(first);
        // The destruction is looked for after a step, not directly after the call.
        Step();
        Assert.True(first.Destroyed);
        Assert.True(second.IsShow);
    }

    [Fact]
    public void What_can_not_be_opened_tells_its_callers_and_may_be_tried_again()
    {
        // A kind without an entry, one without a template, and one whose window breaks.
        BrokenWindow.Attempts = 0;
        Put<BrokenWindow>(eUIType.lobby_Maze);
        foreach (var type in (eUIType[])[(eUIType)(-1), eUIType.lobby_PVPRankPopup, eUIType.lobby_Maze])
        {
            // Cleared for each kind, so that exactly one error per failed opening can be asserted.
            Logged.Clear();
            var async = QelAsync.Pop();
            UIManager.OpenUI(type, async);
            StepUntil(() => async.isDone);
            Assert.True(async.error);
            Assert.False(UIBlocking.IsBlock);
            Assert.Single(Errors);
        }
        Open<BrokenWindow>(eUIType.lobby_Maze);
        // A single window, even counting inactive ones, shows that the broken first attempt left
        // nothing behind.
        Assert.Single(SceneObject.FindAll<BrokenWindow>(includeInactive: true));
    }

    [Fact]
    public void A_change_of_the_scene_leaves_only_lasting_windows_and_no_half_opened_ones()
    {
        var lasting = Open<TestWindow>(Lasting);
        Open<TestWindow>(Several);
        UIManager.OpenUI(Kept);
        // One step starts the creation but doesn't finish it, so the clean-up meets a half-opened
        // window.
        Step();
        UISystem.CleanUp();
        // Gives the interrupted opening time to show up if it were still running.
        Step(5);
        Assert.Equal([lasting], SceneObject.FindAll<UIBase>(includeInactive: true));
        Assert.Equal([lasting], UILayer.Entities);
        Assert.False(UIBlocking.IsBlock);
        // The kind can be opened again, so the interrupted load doesn't stand in its way.
        Open<TestWindow>(Kept);

        UIManager.instance!.ClearForReSetUp();
        Assert.Null(UIManager.GetUI(Lasting));
    }

    [Theory]
    [InlineData(false, "lobby_Town")] // main screens stay, but not on the higher layers
    [InlineData(true, "lobby_MailBox")]
    public void Main_screens_can_be_closed_together(bool isMain, string left)
    {
        Open<TestWindow>(Kept);
        Open<TestWindow>(eUIType.lobby_Achievement);
        Open<TestWindow>(eUIType.lobby_Guild);
        var town = Open<TestWindow>(eUIType.lobby_Town);
        // The town is taken out before its layer changes and put back afterwards, so that it is
        // registered under the new layer.
        UILayerSystem.UnRegist(town);
        town.layer_ = eUILayer.layer0;
        UILayerSystem.Regist(town);
        UIManager.CloseMainUIAll(isMain);
        // With false the town survives on layer0 while the mailbox and the main screens above are
        // closed; with true the main screens go and the mailbox stays.
        Assert.Equal(left, Assert.Single(UILayerSystem.GetLayerItems()).UIType.ToString());
    }

    [Fact]
    public void The_back_key_asks_the_newest_window_first()
    {
        // With no window to ask, the answer is done.
        Assert.Equal(eUIBackProcess.done, UIBase.ProcessBackButton());
        Open<TestWindow>(Kept);
        Assert.Equal(eUIBackProcess.pass, UIBase.ProcessBackButton());
        TestWindow.BackAnswer = eUIBackProcess.exit;
        Assert.Equal(eUIBackProcess.exit, UIBase.ProcessBackButton());
    }

    [Fact]
    public void Listeners_hear_of_others_in_the_order_of_events()
    {
        Put<ListeningWindow>(eUIType.lobby_Maze);
        var listener = Open<ListeningWindow>(eUIType.lobby_Maze);
        var other = Open<TestWindow>(Kept);
        other.Hide();
        other.Hide();
        other.Show();
        UIManager.CloseUI(Kept);
        // The second Hide changes nothing and isn't heard. Closing a window that is shown is heard
        // as hide and then close.
        Assert.Equal("open show hide show hide close", string.Join(' ', listener.Heard.Select(static h => h.Split(' ')[1])));
    }
}

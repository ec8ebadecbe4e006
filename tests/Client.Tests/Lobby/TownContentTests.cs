/*
 * Checks when contents can be entered from the town. One test clicks a slot for several table rows
 * and compares the view reached and the message told; the other asks a button again while its row
 * changes. Both write their rows with SetRow first, because slot and button know their content
 * only by the row's index.
 */
using Host;
using Qel.Shared;

namespace Client.Tests.Lobby;

/// <summary>The buttons of contents: what opens, and what the player hears otherwise.</summary>
public class TownContentTests : StageWorld
{
    private const int NotYet = 9999, Closed = 1130035, ClearFirst = 3024, EmptyParty = 1040004, Stage = 10305;

    private static ContentsStatus Switches => Qel.Logics.User.instance.ContentsStatus!;

    /// <summary>
    /// A stage of -1 asks for no cleared stage, so a row with the defaults is open to everybody.
    /// </summary>
    private static void SetRow(int index, TownContents content, bool open = true, int stage = -1) =>
        TownContentsTable.table_.AddData(index, new() { Index = index, TownContents = (short)content, OpenFlag = open, NeedDungeon = stage });

    [Fact]
    public void A_slot_opens_its_content_or_says_what_is_missing()
    {
        SetRow(1, TownContents.Market, open: false);
        SetRow(2, TownContents.Market);
        SetRow(3, TownContents.Inventory, stage: Stage);
        SetRow(1019, TownContents.Inventory);
        // Row 2 is open in the table, so only this switch can give the Closed message.
        Switches.Auction = false;
        Qel.Logics.Party.instance.SetPartyList([new()]);
        var slot = UIManager.CreateUIObject<uTownContentSlot>(UIManager.GetUI(eUIType.lobby_Town)!.Transform, 0)!;

        // The view is where the player ends up, and 0 means that no message is checked. Row 2
        // appears twice: from the town it says Closed, from the formation EmptyParty, which shows
        // the order of the two checks.
        foreach (var (row, view, told) in new[]
        {
            (1, eMainViewType.TownView, NotYet), (2, eMainViewType.TownView, Closed), (3, eMainViewType.TownView, ClearFirst), (1019, eMainViewType.InventoryView, 0),
            (1019, eMainViewType.FormationView, EmptyParty), // nobody leaves an empty party behind
            (2, eMainViewType.FormationView, EmptyParty), // which comes before the server's word
        })
        {
            Go(view == eMainViewType.FormationView ? view : eMainViewType.TownView);
            slot.Init(row, 0);
            Told();
            slot.OnClick();
            Step();
            Settle();
            Assert.Equal((row, view), (row, Views.current));
            if (told > 0) Assert.Contains(told, Told());
        }
    }

    [Fact]
    public void A_button_that_has_opened_stays_open()
    {
        SetRow(5, TownContents.Maze, stage: Stage);
        var button = Templates.Get<uTownContent>().Copy(UIManager.GetUI(eUIType.lobby_Town)!.SceneObject).GetComponent<uTownContent>()!;
        button.contentTableID_ = 5;
        button.CheckContentOpen();
        Assert.False(button.IsOpen);
        TownContentsTable.GetData(5).NeedDungeon = -1;
        button.CheckContentOpen();
        Assert.True(button.IsOpen);
        // The stage is still not cleared, so a fresh check would fail as the first one did; the
        // button has to keep its earlier result.
        TownContentsTable.GetData(5).NeedDungeon = Stage;
        button.CheckContentOpen();
        Assert.True(button.IsOpen);
    }
}

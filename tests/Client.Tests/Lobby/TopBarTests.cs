/*
 * Checks the bar above the lobby: which parts a mask brings up, how the amounts in its slots
 * follow the player, and how balances are written as text. The constructor opens the lobby and
 * keeps its bar, and the helpers find parts of it by slot type or by object name, hidden ones
 * included. The last test needs no bar and asks the text helper directly.
 */
using Host;
using Qel.Shared;
using QelNotify;
using eInfoType = uUserBaseInfo.eInfoType;

namespace Client.Tests.Lobby;

/// <summary>The bar above the lobby shows what each screen asks for, and the player's state.</summary>
public class TopBarTests : LobbyWorld
{
    private readonly uUserBaseInfo bar;

    public TopBarTests()
    {
        OpenLobby();
        bar = UIManager.GetUI<uUserBaseInfo>(eUIType.lobby_Userinfo)!;
    }

    /// <summary>
    /// Single throws when a type has no slot or two, so a lookup can't quietly read the wrong one.
    /// </summary>
    private uUserBaseInfo_ResourcesSlot Slot(eInfoType type) =>
        bar.GetComponentsInChildren<uUserBaseInfo_ResourcesSlot>(includeInactive: true).Single(slot => slot.InfoType == type);

    /// <summary>
    /// Asks for the state in the hierarchy, so a part that is switched on under a hidden parent
    /// counts as not seen.
    /// </summary>
    private bool IsSeen(string name) => bar.GetComponentsInChildren<Transform>(includeInactive: true).Single(t => t.Name == name).SceneObject.ActiveInHierarchy;

    [Fact]
    public void Each_screen_chooses_what_the_bar_shows()
    {
        foreach (var (mask, player, gold, coins, shortcuts, home) in new[]
        {
            ((eInfoType)406, true, true, false, false, false), // the bit of the short cuts is no reason to show them
            (uUserBaseInfo.InTown, true, true, false, true, true),
            (eInfoType.GuildWarCoin, false, false, false, false, false), // coins alone don't bring up the panel
            (eInfoType.Gold | eInfoType.GuildWarCoin | eInfoType.Chat, false, true, true, true, false),
            (eInfoType.None, false, false, false, false, false),
        })
        {
            bar.SetInfoType(mask);
            Assert.Equal((mask, player, gold, coins, shortcuts, home), (mask, IsSeen("accountInfo"), Slot(eInfoType.Gold).SceneObject.ActiveInHierarchy,
                Slot(eInfoType.GuildWarCoin).SceneObject.ActiveInHierarchy, IsSeen("shortCutBtn_"), IsSeen("homeBtn_")));
        }
    }

    [Fact]
    public void Amounts_follow_the_player_and_changes_are_seen()
    {
        UserLevelTable.table_.AddData(10, new() { UserLevel = 10, MaxEnergy = 100, NeedExp = 50, AccumExp = 250 });
        var record = LogIn(new() { Profile = new() { Level = 10 }, Energy = 100, GameMoney = 1_234_567, Exp = 225 });
        bar.SetInfoType(uUserBaseInfo.InTown);
        Assert.Equal(("100/100", "1,234,567"), (Slot(eInfoType.Energy).Amount.text, Slot(eInfoType.Gold).Amount.text));
        // Level 10 ends at 250 points and takes 50, so it starts at 200; 225 points are therefore
        // 25 into it.
        Assert.Contains(bar.GetComponentsInChildren<QelText>(), static t => t.text == "25 / 50");

        record.Energy = 120;
        // Empties what was told before, so that 981 can only come from the refresh with 120 of 100
        // energy.
        Told();
        UserInforefresh.TempInstance.BroadCast();
        Assert.Contains(981, Told()); // more than there should be

        Me.ChangeResource(eResrouceType.Gold, -500, true);
        Assert.Equal(("1,234,067", "-500"), (Slot(eInfoType.Gold).Amount.text, Slot(eInfoType.Gold).CountAni.GetComponent<QelText>()!.text));
    }

    [Fact]
    public void Balances_are_written_as_the_counters_show_them()
    {
        Set((1750, 10));
        LogIn(new() { Profile = new() { Level = 10 }, GameMoney = 1_234_567, RaidDungeonTicket = 3, BlueDia = 5, FreeBlueDia = 7 });
        // The ticket is written with its limit of 10 from the setting above. BlueDia adds paid and
        // free, 5 + 7 = 12, while PaidBlueDia counts the paid 5 alone.
        foreach (var (type, text) in new[]
        {
            (eResrouceType.Gold, "1,234,567"), (eResrouceType.RaidTicket, "3/10"), (eResrouceType.BlueDia, "12"), (eResrouceType.PaidBlueDia, "5"), (eResrouceType.Chrome, ""),
        }) Assert.Equal((type, text), (type, Qel.Helpers.ItemHelper.GetResourceCount(type)));
    }
}

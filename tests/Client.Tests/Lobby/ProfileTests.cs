using Host;
using Qel.Shared;

namespace Client.Tests.Lobby;

/// <summary>Profiles of players, their names and the level of the account.</summary>
public class ProfileTests : StageWorld
{
    private static uUserInfo Window => UIManager.GetUI<uUserInfo>(eUIType.lobby_UserInformation)!;

    private static bool IsSeen(string name) => Find(name).SceneObject.ActiveInHierarchy;

    private static Transform Find(string name) => Window.GetComponentsInChildren<Transform>(includeInactive: true).First(t => t.Name == name);

    private void Open(long player, params long[] heroes)
    {
        Asked<Request>();
        UIManager.OpenUI(eUIType.lobby_UserInformation, new uUserInfo.Param(player, false, true));
        Step(3);
        Answer(Assert.Single(Asked<PlayerDetailReq>()), new PlayerDetailResp
        {
            Result = true,
            PlayerDetail = new() { PlayerProfile = new() { UserProfile = new() { Id = player, Nickname = "Player " + player }, HeroProfiles = [.. heroes.Select(static id => new HeroProfile { HeroId = id, Unit = 101 })] } },
        });
        Step(3);
    }

    [Fact]
    public void Others_show_their_heroes_and_one_of_them_can_be_silenced()
    {
        Open(20, 0, 12, 0, 7);
        Assert.Equal(2, Find("partyGrid_").Children.Count(static card => card.SceneObject.ActiveSelf));
        Assert.Equal((true, true), (IsSeen("OnGoToFriendly"), IsSeen("blockToggle_")));
        Assert.Contains(Window.GetComponentsInChildren<Text>(), static t => t.Content == "Player 20");
        var block = Window.GetComponentsInChildren<Toggle>().Single();
        block.IsOn = true;
        UIManager.CloseUI(Window);

        Open(21);
        Assert.Equal((false, true), (block.IsOn, IsSeen("noPartyMsg_")));
        block.IsOn = true;
        Assert.Equal((true, true), (Qel.Logics.Chat.IsBlocked(20), Qel.Logics.Chat.IsBlocked(21)));
        block.IsOn = false;
        Assert.Equal((true, false), (Qel.Logics.Chat.IsBlocked(20), Qel.Logics.Chat.IsBlocked(21)));
        UIManager.CloseUI(Window);

        Open(PlayerId);
        Assert.Equal((false, false, true), (IsSeen("OnGoToFriendly"), IsSeen("blockToggle_"), IsSeen("name_")));
        UIManager.CloseUI(Window);

        // As long as the server says nothing, the last player isn't shown in his place.
        UIManager.OpenUI(eUIType.lobby_UserInformation, new uUserInfo.Param(22, false, true));
        Step(3);
        Assert.Equal((true, false, false), (Window.IsShow, IsSeen("name_"), IsSeen("battlePoint_")));
    }

    [Fact]
    public void Only_a_decent_greeting_of_ones_own_is_sent_and_one_that_was_not_saved_goes()
    {
        SlangManager.instance!.Init();
        SlangManager.ChatSlang!.AddSlang("turnip");
        Open(PlayerId);
        var field = Window.GetComponentsInChildren<InputField>().Single();
        field.Value = "You turnip";
        Told();
        Window.OnEndTyping();
        Assert.Contains(3108, Told());
        Assert.Empty(Asked<GreetingsReq>());
        field.Value = "Good morning";
        Window.OnEndTyping();
        Answer(Assert.Single(Asked<GreetingsReq>(), static r => r.Greetings == "Good morning"), new GreetingsResp { Result = true });
        Assert.Equal("Good morning", Me.Greetings);
        Window.OnEndTyping(); // nothing new
        Assert.Empty(Asked<GreetingsReq>());
        field.Value = "Never saved";
        Window.OnEndTyping();
        Answer(Assert.Single(Asked<GreetingsReq>()), new GreetingsResp());
        Assert.Equal(("Good morning", "Good morning"), (field.Value, Me.Greetings));
    }

    [Fact]
    public void Names_are_checked_before_they_are_sent()
    {
        SlangManager.instance!.Init();
        SlangManager.NameSlang!.AddSlang("turnip");
        Me.Profile.Nickname = "Galaxy";
        var block = UIManager.CreateUIObject<uNameChangeContents>(UIManager.GetUI(eUIType.lobby_Town)!.Transform)!;
        var field = block.GetComponentsInChildren<InputField>().Single();
        foreach (var (type, name, changes, buys) in new (uNameChangeContents.ChangeType, string, int, int)[]
        {
            (uNameChangeContents.ChangeType.UserNick, "A", 903, 903), (uNameChangeContents.ChangeType.UserNick, "Elevenlette", 903, 903), (uNameChangeContents.ChangeType.UserNick, "Two words", 904, 904),
            (uNameChangeContents.ChangeType.UserNick, "Tenletters", 0, 0), (uNameChangeContents.ChangeType.UserNick, "Galaxy", 0, 907), (uNameChangeContents.ChangeType.UserNick, "Turnip", 0, 905),
            (uNameChangeContents.ChangeType.MasteryName, "A", 0, 0),
        })
        {
            block.Init(type);
            field.Value = name;
            Told();
            Assert.Equal((name, changes == 0), (name, block.IsValide(type)));
            Assert.Equal(changes, Told().SingleOrDefault());
            Assert.Equal((name, buys == 0 && type == uNameChangeContents.ChangeType.UserNick), (name, block.IsUsableNickname(type)));
            Assert.Equal(buys, Told().SingleOrDefault());
        }
        block.Init(uNameChangeContents.ChangeType.UserNick);
        field.Value = "Nebula";
        block.OnChangeNickname(null);
        Answer(Assert.Single(Asked<NameChangeReq>()), new NameChangeResp { Result = true });
        Assert.Equal("Nebula", Me.Nickname);
    }

    [Fact]
    public void The_first_name_is_no_change()
    {
        var list = UIManager.CreateUIObject<uNicknameHistoryList>(UIManager.GetUI(eUIType.lobby_Town)!.Transform)!;
        Step(5);
        foreach (var (kinds, names) in new (short[], string[])[] { ([], ["--"]), ([1], ["--"]), ([2], ["Name 0"]), ([1, 3], ["Name 1"]) })
        {
            list.OnNameChangeLogList(new() { LogList = [.. kinds.Select(static (kind, i) => new NameChangeInfo { NameChangeType = kind, NewName = "Name " + i })] });
            Step(3);
            Assert.Equal(names, list.GetComponentsInChildren<uNicknameHistorySlot>().Select(static s => s.GetComponentsInChildren<QelText>()[0].text));
        }
    }

    [Fact]
    public void A_new_level_shows_what_it_brings_and_leaves_by_itself_in_repeated_battles()
    {
        foreach (var (level, energy) in new[] { (1, 60), (2, 60), (3, 62) }) UserLevelTable.table_.AddData((short)level, new() { UserLevel = (short)level, MaxEnergy = (short)energy });
        uUserLevelUpEvent? window = null;
        int closed = 0;
        foreach (var (level, text, more) in new[] { (1, 3096, false), (2, 3096, false), (3, 3097, true) })
        {
            if (level == 3) Qel.Flag.On(eFlag.continuousBattle);
            UIManager.OpenUI<uUserLevelUpEvent>(eUIType.common_UserLevelUpEvent, opened => window = opened);
            Step(3);
            Told();
            window!.Init(level, () => closed++);
            Assert.Contains(text, Told());
            Assert.Equal(more, window.GetComponentsInChildren<Transform>().Any(static t => t.Name == "nextEnergy_"));
            if (level < 3) window.OnClose();
            Step();
        }
        Assert.Equal(2, closed);
        Pass(2.5f);
        Assert.Equal((3, false), (closed, window!.IsOpen));
    }
}

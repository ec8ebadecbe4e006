using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;
using ContentsType = uFriendMain.ContentsType;
using FriendLogic = Qel.Logics.Friend;

/// <summary>A player in a list of the friends' screen. The list's kind decides which parts are seen.</summary>
[Template("uis/kor/lobby/friendslot")]
public partial class uFriendSlot : QelUIScenelet, ILook
{
    [Flags]
    public enum ViewMask
    {
        None = 0, Rank = 1, Recommend = 2, Empty = 4, Icon = 8, Name = 16, BattlePoint = 32, Competition = 64, Scramble = 128,
        TeamDeathMath = 256, Connect = 512, MyInfo = 1024, Details = 2048, Delete = 4096, Friendly = 8192, GiveNTake = 16384,
        Request = 32768, Refuse = 65536, Accept = 131072, Default = Icon | Name | BattlePoint | Connect,
        Contests = Competition | Scramble | TeamDeathMath, MySlot = Empty | Default | Contests | MyInfo,
        MyRankSlot = Rank | Default | Contests | MyInfo, FriendList = Empty | Default | Contests | Details | Delete | Friendly | GiveNTake,
        FriendRankList = FriendList & ~Empty | Rank, FriendAddList = Empty | Default | Details | Request,
        FriendAddRecommendList = Recommend | Default | Details | Request, FriendReceiveList = Empty | Default | Details | Refuse | Accept,
    }

    internal const float Gap = 8, Height = 82, PowerWidth = 108, ScoreWidth = 94, ArenaWidth = 106;

    private const int Online = 4155;
    private const float PortraitWidth = 134, PortraitHeight = 74, FigureHeight = 138, FigureAside = 30;

    [Set] private List<SceneObject> layouts = [];
    [Set] private List<ViewMask> layoutFlags = [];
    [Ui] private QelText rank, name, guildName, battlepoint, competition, scramble, teamDeathMatch, connect, giftText;
    [Ui] private Transform userIconTrans;
    [Ui] private Image home, icon, battleType, tierFrame;
    [Ui] private Image competitionPvPIcon, teamDeathMatchIcon;
    [Ui] private Button recvSendBtn;
    [Ui] private CanvasGroup deleteLook, requestLook;

    private ViewMask slotviewMask;
    private Friend friend = new();
    private int shown;

    /// <summary>Of the list, for when the player has left it or changed.</summary>
    public Action? Refresh { get; set; }

    private static FriendLogic Logic => FriendLogic.instance;

    Box ILook.Look()
    {
        Box With(ViewMask flag, Box part)
        {
            layouts.Add(part.Element);
            layoutFlags.Add(flag);
            return part;
        }
        // What they are says the line of orders above them, and their sign.
        Box Figure(ViewMask flag, float width, Box sign, Box value) => With(flag, Row(sign, value).Tight().Width(width));
        // Everybody before the place of his story, with his class, the colour of his tier and room for his rank beside him.
        var portrait = Layers(Place(
                    Picture(out icon)
                        .At(Alignment.LowerCenter, FigureAside, FigureHeight * -0.17f, FigureHeight * 704 / 512, FigureHeight))
                .Clipped())
            .On("well")
            .Before(out home)
            .Width(PortraitWidth)
            .Height(PortraitHeight)
            .As(out userIconTrans)
            .OnClick(OnDetails)
            .Covered(new Box("tier").On("tier1-frame").As(out tierFrame))
            .Over(Picture(out battleType, "sword", 26), Alignment.UpperLeft, inset: 4)
            .Over(With(ViewMask.Rank, Row(Label(out rank).Sized(Letters.Small).Tint(Theme.Gold)).On("tooltip").Pad(8, 2).Hug()),
                Alignment.LowerLeft, inset: 5);
        return Strip(
            With(ViewMask.Recommend, Picture("star", 30)),
            portrait,
            Column(Value(out name), Row(Note(out guildName), With(ViewMask.Connect, Label(out connect).Sized(Letters.Small))).Gap(12))
                .Tight()
                .Left()
                .Grow(),
            Figure(ViewMask.BattlePoint, PowerWidth, Picture("sword", 24), Value(out battlepoint)),
            Figure(ViewMask.Competition, ScoreWidth, Picture(out competitionPvPIcon, "medal", 22), Note(out competition)),
            Figure(ViewMask.Scramble, ScoreWidth, Picture("flag", 20), Note(out scramble)),
            Figure(ViewMask.TeamDeathMath, ArenaWidth, Picture(out teamDeathMatchIcon, "medal", 22), Note(out teamDeathMatch)),
            // Far from what is pressed every day.
            With(ViewMask.Delete, IconButton("close", OnDelete).Size(44).As(out deleteLook)),
            With(ViewMask.Details, IconButton("info", OnDetails).Size(48)),
            With(ViewMask.Friendly, IconButton("sword", OnGoToFriendly).Size(48)),
            With(ViewMask.GiveNTake, Button(OnGiveAndTakePoint, out giftText, "give").As(out recvSendBtn)),
            With(ViewMask.Request, Button(OnAddFriend).As(out requestLook)),
            With(ViewMask.Refuse, Button(OnRefuse).Neutral()),
            With(ViewMask.Accept, Button(OnAccept).Main())).Gap(Gap).Pad(14, 4).Height(Height);
    }

    public void Init(Friend player, ContentsType type) => SetData(player, type switch
    {
        ContentsType.FriendList => ViewMask.FriendList,
        ContentsType.FriendRankList => ViewMask.FriendRankList,
        ContentsType.FriendAddList => ViewMask.FriendAddList,
        ContentsType.FriendAddRecommendList => ViewMask.FriendAddRecommendList,
        _ => ViewMask.FriendReceiveList,
    });

    public void InitOwn(Friend me, bool isRankView)
    {
        SceneObject.SetActive(true);
        SetData(me, isRankView ? ViewMask.MyRankSlot : ViewMask.MySlot);
    }

    internal static string LastSeen(Friend player) => LastSeen(player.IsOnline, player.LastLogoffTime);

    internal static string LastSeen(bool isOnline, DateTime since) => isOnline ? Online.zorSystemString() : TimeHelper.GetAgoText(since);

    // Dimmed buttons can still be pressed, and then say what is in the way.
    private static void Dim(CanvasGroup button, bool dimmed) => button.Alpha = dimmed ? 0.45f : 1;

    private void SetData(Friend player, ViewMask mask)
    {
        (friend, slotviewMask) = (player, mask);
        for (int i = 0; i < layouts.Count; i++) layouts[i].SetActive(mask.HasFlag(layoutFlags[i]));
        rank.text = ResultTexts.Rank(Logic.GetRanking(player.FriendId));
        name.text = $"Lv.{player.Level} {player.Name.AsPlain()}";
        name.Color = mask.HasFlag(ViewMask.MyInfo) ? Theme.Gold : Theme.Cream;
        guildName.text = player.GuildName == "" ? Texts.NoGuild.zorSystemString() : player.GuildName.AsPlain();
        (battlepoint.text, scramble.text) = (Utill.GetNumericString(player.BattlePoint), ResultTexts.Rank(player.OccupyPvpRank));
        ShowScore(competition, competitionPvPIcon, PvPContentsType.CompetitionPVP, player.CompetitionPvpScore);
        ShowScore(teamDeathMatch, teamDeathMatchIcon, PvPContentsType.GrandArena, player.GrandArenaScore);
        (connect.text, connect.Color) = (LastSeen(player), player.IsOnline ? QelColor.UpDeltaColor : Theme.Cream);
        Dim(deleteLook, Logic.IsDeleteCountMax);
        Dim(requestLook, Obstacle() != 0);
        SetFriendPoint();
        ShowPortrait(player.Image);
    }

    private void ShowPortrait(int skin)
    {
        if (shown == skin) return;
        icon.Sprite = IconAtlases.Presenting(shown = skin, "waving");
        var unit = UnitTable.GetData(UnitSkinTable.GetData(skin).Unit);
        home.ShowHome(unit.Index, Looks.WideView);
        Looks.Show(battleType, CommonSprites.GetCardBattleType(unit.eBattleType));
        tierFrame.Sprite = CommonSprites.GetCardTierFrameSmall(Math.Max((int)unit.Tier, 1), unit.eSubType == SubType.Awake);
    }

    private void ShowScore(QelText text, Image grade, PvPContentsType contest, int score)
    {
        text.text = Utill.GetNumericString(score);
        if (ContentHelper.GetPVPPrizeTable_OnlyGrade(contest, score) is { } row) QelIcon?.At(row.IconFolder).Get(row.Icon, grade);
    }

    private void SetFriendPoint()
    {
        bool gives = !friend.IsPointSend, takes = FriendLogic.HasGift(friend);
        giftText.Caption = $"{nameof(uFriendSlot)}.{(gives ? takes ? "both" : "give" : takes ? "take" : "given")}";
        recvSendBtn.Interactable = (gives || takes) && !Logic.IsFriendCoinMax;
    }
}

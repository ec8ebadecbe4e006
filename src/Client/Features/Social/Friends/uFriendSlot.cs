using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;
using ContentsType = uFriendMain.ContentsType;
using FriendLogic = Qel.Logics.Friend;

/// <summary>A player in a list of the friends' screen. The list's kind decides which parts are seen.</summary>
[Template("uis/kor/lobby/friendslot")]
public partial class uFriendSlot : QelUIScenelet, ILook, IFillsLines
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

    internal const float Width = 578, Height = 136;

    private const int Online = 4155;
    private const float PortraitWidth = 132, PortraitHeight = 122, SmallButton = 40, LeaveSize = 34, DeedsWidth = 160, HalfWidth = 76;
    private const float PowerSize = 28, RecordSize = 16;

    [Set] private List<SceneObject> layouts = [];
    [Set] private List<ViewMask> layoutFlags = [];
    [Ui] private QelText rank, name, guildName, battlepoint, competition, scramble, teamDeathMatch, connect, giftText;
    [Ui] private Transform userIconTrans;
    [Ui] private PlayerPortrait portrait;
    [Ui] private Image competitionPvPIcon, teamDeathMatchIcon;
    [Ui] private Button recvSendBtn;
    [Ui] private SceneObject actions, contests, ownLight;
    [Ui] private CanvasGroup deleteLook, requestLook;

    private ViewMask slotviewMask;
    private Friend friend = new();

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
        Box Record(ViewMask flag, Box sign, Box value) =>
            With(flag, Row(sign, value.Sized(RecordSize).Tint(Theme.Muted).Hug()).Gap(3).Hug());
        var face = PlayerPortrait.Look(out portrait, PortraitWidth, PortraitHeight)
            .As(out userIconTrans)
            .OnClick(OnDetails);
        var records = Row(
            Record(ViewMask.Competition, Picture(out competitionPvPIcon, "medal", 22), Value(out competition)),
            Record(ViewMask.Scramble, Picture("flag", 20), Value(out scramble)),
            Record(ViewMask.TeamDeathMath, Picture(out teamDeathMatchIcon, "medal", 22), Value(out teamDeathMatch)),
            Space()
        ).Gap(10).As(out contests);
        var who = Column(
            Row(
                With(ViewMask.Recommend, Picture("star", 24)),
                Heading(out name).Tint(Theme.Cream).Grow(),
                With(ViewMask.Delete, Parting())
            ).Gap(6),
            Row(Note(out guildName), With(ViewMask.Connect, Label(out connect).Sized(Letters.Small))).Gap(12),
            Row(
                With(ViewMask.BattlePoint, Row(Picture("sword", 30), Title(out battlepoint).Sized(PowerSize)).Tight().Hug()),
                With(ViewMask.Rank, Label(out rank).Sized(Letters.Small).Tint(Theme.Muted))
            ).Gap(12),
            records).Tight().Left().Grow();
        var deeds = Column(
            With(ViewMask.GiveNTake, Button(OnGiveAndTakePoint, out giftText, "give").WithIcon("heart").Height(60).As(out recvSendBtn)),
            With(ViewMask.Request, Button(OnAddFriend).Height(56).As(out requestLook)),
            With(ViewMask.Accept, Button(OnAccept).Height(56)),
            Row(
                With(ViewMask.Friendly, IconButton("sword", OnGoToFriendly).Width(HalfWidth).Height(SmallButton)),
                With(ViewMask.Details, IconButton("info", OnDetails).Width(HalfWidth).Height(SmallButton)),
                With(ViewMask.Refuse, Button(OnRefuse).Neutral().Pad(4, 2).Width(HalfWidth).Height(SmallButton))
            ).Gap(8).Center()).Gap(10).Center().Width(DeedsWidth).As(out actions);
        foreach (var score in (QelText[])[competition, scramble, teamDeathMatch]) score.Wraps = false;
        // What is done for today is told, not offered.
        recvSendBtn.Style = recvSendBtn.Style with { DisabledSprite = "panel/pill-day", DisabledLetters = Parchment.Faded };
        return Parchment.Line(face, who, deeds)
            .Gap(14)
            .Pad(10, 7)
            .Width(Width)
            .Height(Height)
            .WithOwnLight(out ownLight);
    }

    /// <summary>Nobody should lose a friend by a slip: a bare mark beside the name, away from what is pressed every day.</summary>
    private Box Parting()
    {
        var mark = Row(Picture("close", 17).Tint(Parchment.Faded with { A = 0.6f }))
            .Center()
            .Size(LeaveSize)
            .As(out Image glass)
            .As(out Button _)
            .OnClick(OnDelete)
            .As(out deleteLook);
        (glass.Color, glass.RaycastTarget, mark.Element.Name) = (Color.Clear, true, nameof(OnDelete));
        return mark;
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
        contests.SetActive((mask & ViewMask.Contests) != 0);
        actions.SetActive(!mask.HasFlag(ViewMask.MyInfo));
        rank.text = ResultTexts.Rank(Logic.GetRanking(player.FriendId));
        name.text = $"Lv.{player.Level} {player.Name.AsPlain()}";
        ownLight.SetActive(mask.HasFlag(ViewMask.MyInfo));
        // Of players found by name the server doesn't tell it.
        guildName.SceneObject.SetActive(player.HasGuildName);
        guildName.text = player.GuildName == "" ? Texts.NoGuild.zorSystemString() : player.GuildName.AsPlain();
        (battlepoint.text, scramble.text) = (Utill.GetNumericString(player.BattlePoint), ResultTexts.Rank(player.OccupyPvpRank));
        ShowScore(competition, competitionPvPIcon, PvPContentsType.CompetitionPVP, player.CompetitionPvpScore);
        ShowScore(teamDeathMatch, teamDeathMatchIcon, PvPContentsType.GrandArena, player.GrandArenaScore);
        (connect.text, connect.Color) = (LastSeen(player), player.IsOnline ? Parchment.Better : Parchment.Faded);
        Dim(deleteLook, Logic.IsDeleteCountMax);
        Dim(requestLook, Obstacle() != 0);
        SetFriendPoint();
        portrait.Show(player.Image);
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

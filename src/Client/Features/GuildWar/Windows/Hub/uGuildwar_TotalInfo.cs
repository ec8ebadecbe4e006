using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The war at a glance: both guilds' banners over the valley where they fight, and how long the phase still lasts.</summary>
public class uGuildwar_TotalInfo : QelUIScenelet, ILook
{
    private const int SeasonText = 11274;

    private const float BannerWidth = 212, BannerHeight = 342;

    /// <summary>The clash below and between the banners.</summary>
    private const float ClashWidth = 640, ClashHeight = 380;

    [Ui] private QelText season_, matchEmptyTxt_, battleTimer_;
    [Ui] private List<uGuildWar_InfoPanel> guildInfos;
    [Ui] private Image infoBg;
    [Ui] private SceneObject alone_, swords_;
    [Ui] private FaceOffFighter ours_, theirs_;

    Box ILook.Look()
    {
        const float Plaque = 96;
        var banners = Several(out guildInfos, 2);
        var swords = Place(FaceOff.Swords()).As(out swords_).At(Alignment.MiddleCenter, 0, 74, 300, 320);
        swords_.Transform.LocalScale = new(0.62f);
        var clash = Place(swords, Widget(out ours_), Widget(out theirs_)).At(Alignment.LowerCenter, 0, 18, ClashWidth, ClashHeight);
        var middle = Place(clash).As(out FitsInside fits).Inside(0, Plaque);
        fits.HoldStanding(clash.Element);
        return Place(
                Hung(banners[0], Alignment.UpperLeft),
                Hung(banners[1], Alignment.UpperRight),
                middle,
                Hung(
                    Column(Space(), Row(Picture("flag", 96)).Center(), Paragraph(out matchEmptyTxt_).Center(), Space())
                        .On("glass")
                        .Pad(14, 12)
                        .As(out alone_),
                    Alignment.UpperRight
                ),
                Row(
                        Picture(out infoBg, "map", 52).Framed(),
                        Column(Heading(out season_).Left(), Label(out battleTimer_).Left()).Flush().Left().Grow()
                    )
                    .On("glass")
                    .Pad(10, 8)
                    .At(Alignment.UpperCenter, 0, 0, 256, 76)
            );

        static Box Hung(Box box, Alignment corner) =>
            box.At(corner, 0, 0, BannerWidth, BannerHeight);
    }

    public void Init()
    {
        Listen<GuildWarNotiEvent>(OnGuildWarNotiEvent);
        Listen<QelNotify.TimeEvent>(OnTimeEvent);
        var stage = DungeonTable.GetData(GlobalVariable.guildWarDungeonIndex);
        QelIcon?.At(stage.IconFolder).Get(stage.Icon, infoBg);
        ShowGuilds();
        Reload();
    }

    public void Release() => ListenNoMore();

    private void Reload() => GuildWar.GetAllDefenceParties(_ =>
    {
        if (this != null) ShowGuilds();
    });

    private void ShowGuilds()
    {
        season_.text = ResultTexts.Format(SeasonText, GuildWar.SeasonNum);
        guildInfos[0].Init(uGuildWar_InfoPanel.Mode.Normal, uGuildWar_InfoPanel.ShowType.Ally);
        if (guildInfos[1].ShowIf(GuildWar.IsMatched))
            guildInfos[1].Init(uGuildWar_InfoPanel.Mode.Normal, uGuildWar_InfoPanel.ShowType.ShowOpponentInfo);
        alone_.SetActive(!GuildWar.IsMatched);
        swords_.SetActive(GuildWar.IsMatched);
        Send(ours_, -1, GuildWar.MyMembersList);
        Send(theirs_, 1, GuildWar.IsMatched ? GuildWar.OppMemberList : []);
        if (!GuildWar.IsMatched) matchEmptyTxt_.SetSystemString(
            GuildWar.HasNobodyToFight ? WarTexts.UnmatchedText
            : GuildWar.IsUnearnedWin ? WarTexts.NotAtWarText
            : WarTexts.NoOpponentText);
        ShowTime();
    }

    private void OnGuildWarNotiEvent(GuildWarNotiEvent message)
    {
        if (message.IsStart) Reload();
        else if (message.EventType == GuildWarNotiEvent.NotiType.GuildWarBattleEnd) WarWindows.ShowBattleEndPopup();
    }

    private void OnTimeEvent(QelNotify.TimeEvent tick)
    {
        if (tick.interval == 1) ShowTime();
    }

    /// <summary>The strongest of a side goes before the others.</summary>
    private static void Send(FaceOffFighter fighter, int side, List<GuildWar.MemberInfo> members)
    {
        fighter.Stand(side, 150, -122, 0.46f);
        fighter.Show(members.MaxBy(static member => member.battlePower)?.image);
    }

    private void ShowTime() => battleTimer_.text = WarTexts.PhaseLeft();
}

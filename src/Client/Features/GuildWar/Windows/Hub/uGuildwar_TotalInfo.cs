using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The season, the player's guild and its opponent, and how long the phase still lasts.</summary>
public class uGuildwar_TotalInfo : QelUIScenelet, ILook
{
    private const int SeasonText = 11274;

    [Ui] private QelText season_, matchEmptyTxt_, battleTimer_;
    [Ui] private List<uGuildWar_InfoPanel> guildInfos;
    [Ui] private Image infoBg;
    [Ui] private SceneObject alone_;

    Box ILook.Look()
    {
        var cards = Several(out guildInfos, 2);
        return Panel(
            Row(
                Picture(out infoBg, "map", 72).Framed(),
                Column(Title(out season_).Left(), Row(Picture("hourglass", 22), Label(out battleTimer_).Grow()).Tight()).Tight().Left()
            ),
            Row(
                    cards[0].Width(240),
                    cards[1].Grow(),
                    Column(
                            Space(),
                            Row(Picture("flag", 110)).Center(),
                            Row(Paragraph(out matchEmptyTxt_).Center().Grow()).On("glass").Pad(12, 10)
                        )
                        .Pad(10, 10)
                        .Before("meadow_hill", view: Looks.TallView)
                        .Grow()
                        .As(out alone_)
                )
                .Grow());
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

    private void ShowTime() => battleTimer_.text = WarTexts.PhaseLeft();
}

using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The card of one of the two guilds: how it stands in the season, or what it has scored in this round.</summary>
public class uGuildWar_InfoPanel : uFrameBase, ILook
{
    public enum Mode { Normal, Score }

    public enum ShowType { Ally, ShowOpponentInfo, HideOpponentInfo }

    [Ui] private Transform emblemTransform_;
    [Ui] private QelText name_, level_, masterName_, rank_, win_, lose_, draw_, curMembers_;
    [Ui] private uGuildWar_BattleScoreBoard scoreBoard;
    [Ui] private SceneObject standing, detailBtn;
    [Ui] private Image colour_;
    private uGuildEmblem? emblem_;

    Box ILook.Look()
    {
        var card = Plate(
            Row(Card(out emblemTransform_, 84)).Center(), Heading(out name_),
            Column(
                    Row(Label(out level_).Grow(), Value(out rank_).Tint(Theme.Gold)),
                    Divider(),
                    Fact("commander", out masterName_),
                    Fact("members", out curMembers_),
                    Fact("won", out win_),
                    Fact("lost", out lose_),
                    Fact("drawn", out draw_)
                )
                .Tight()
                .As(out standing),
            Widget(out scoreBoard).Hidden()).Over(IconButton("search", OnClickShowDetailInfo).As(out detailBtn), Alignment.UpperRight, 8);
        card.Covered(new Box("colour").On("shine").As(out colour_));
        colour_.Transform.SetAsFirstSibling();
        return card;
    }

    public void Init(Mode mode, ShowType showType)
    {
        if (showType == ShowType.HideOpponentInfo) return;
        bool isAlly = showType == ShowType.Ally;
        if ((isAlly ? Guild.instance.MyGuildRecord : GuildWar.OpponentGuildInfo) is not { } guild)
        {
            QelDebug.LogError("[[uGuildWar_InfoPanel]] Not found guild record info");
            return;
        }
        detailBtn.SetActive(!isAlly);
        standing.SetActive(mode == Mode.Normal);
        var war = GuildWar.instance;
        if (scoreBoard.ShowIf(mode == Mode.Score)) SetInfo(isAlly, guild);
        else if (isAlly)
            SetInfo(guild, GuildWar.GetAuthorityUserName(), war.MyGuildRank, war.MyGuildWin, war.MyGuildLose, war.MyGuildDraw,
                GuildWar.AttendAble ? GuildWar.MyGuildReadyCount : GuildWar.MyGuildJoinCount);
        else
            SetInfo(
                guild,
                guild.MasterName,
                GuildWar.OpponentGuildRank,
                GuildWar.OpponentGuildWinCnt,
                GuildWar.OpponentGuildLoseCnt,
                GuildWar.OpponentGuildDrawCnt,
                GuildWar.OppMemberList.Count
            );
    }

    public void OnClickShowDetailInfo() => WarWindows.ShowGuild(GuildWar.OppGuildId);

    private void BaseInfo(GuildRecord guild)
    {
        var emblem = uGuildEmblem.Show(ref emblem_, emblemTransform_, guild.Image);
        colour_.Color = uGuildEmblem.ColorOf(emblem.GuildImage.BackGroundColor) with { A = 0.4f };
        name_.text = guild.Name.AsPlain();
    }

    private void SetInfo(GuildRecord guild, string commander, int rank, int wins, int losses, int draws, int members)
    {
        BaseInfo(guild);
        (level_.text, masterName_.text, rank_.text) = (DuelTexts.Level(guild.Level), commander.AsPlain(), WarTexts.Rank(rank));
        (win_.text, lose_.text, draw_.text) = ($"{wins}", $"{losses}", $"{draws}");
        curMembers_.text = WarTexts.Members(members, members < WarRules.LeastMembers ? "E53F3F" : "FFFFFF");
    }

    private void SetInfo(bool isAlly, GuildRecord guild)
    {
        BaseInfo(guild);
        if ((isAlly ? GuildWar.MyRoundInfo : GuildWar.OppRoundInfo) is not { } round)
        {
            QelDebug.LogError("[[uGuildWar_InfoPanel]] Not found round info obj");
            return;
        }
        List<int> counts = [round.KingInsignia, round.KnightInsignia, round.LeaderInsignia, round.SoldierInsignia];
        int forInsignia = counts.Select(static (count, i) => count * WarRules.ScoreOf((InsigniaType)(i + 1))).Sum();
        scoreBoard.InitScore(forInsignia, round.Score - round.Contribution, round.Contribution - forInsignia, round.Score);
        scoreBoard.InitInsignia(counts);
    }
}

public class uGuildWar_BattleScoreBoard : QelUIScenelet, ILook
{
    private static readonly string[] lines = ["insignia", "castles", "battles", "total"];

    [Ui] private QelText[] score_;
    [Ui] private List<uGuildWar_InsigniaIcon> insigniaIcon_;

    Box ILook.Look()
    {
        var facts = Several(out score_, lines.Length, static (out score, i) => Fact(lines[i], out score, lines[i]));
        return Column(
            Row(Several(out insigniaIcon_, uGuildWar_InsigniaIcon.Kinds)).Loose().Center(),
            Panel(facts[0], facts[1], facts[2], Divider(), facts[3])
        );
    }

    public void InitScore(int insigniaScore, int destroyScore, int baseScore, int totalScore)
    {
        foreach (var (text, score) in score_.Zip([insigniaScore, destroyScore, baseScore, totalScore]))
            text.text = Utill.GetNumericString(score);
    }

    public void InitInsignia(List<int> count)
    {
        foreach (var (i, icon) in insigniaIcon_.Index()) icon.Init((MilitaryType)(i + 1), count[i]);
    }
}

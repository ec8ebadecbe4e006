/*
 * Draws the banner of the player's guild or its opponent, with either season figures or the points
 * of the current round. Init picks the guild by side and then one of two SetInfo overloads by
 * mode; both go through BaseInfo for name, emblem and cloth colour. In Score mode the round's
 * points are split into parts and handed to the score board below, which writes four figures and a
 * count for each insignia icon. Missing guild or round data is logged and ends the call.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The banner of one of the two guilds, in its colour: how it stands in the season, or what it has scored in this round.</summary>
public class uGuildWar_InfoPanel : uFrameBase, ILook
{
    public enum Mode { Normal, Score }

    public enum ShowType { Ally, ShowOpponentInfo, HideOpponentInfo }

    private const float EmblemSize = 96, Tails = 30;

    [Ui] private QelText name_, level_, masterName_, rank_, win_, lose_, draw_, curMembers_;
    [Ui] private uGuildWar_BattleScoreBoard scoreBoard;
    [Ui] private SceneObject standing, detailBtn;
    [Ui] private Image colour_;
    [Ui] private Transform emblemTransform_;
    private uGuildEmblem? emblem_;

    Box ILook.Look()
    {
        var banner = Column(
            Place(
                    Place(out emblemTransform_).At(Alignment.MiddleCenter, 0, 0, EmblemSize, EmblemSize),
                    IconButton("search", OnClickShowDetailInfo).As(out detailBtn).At(Alignment.LowerRight, 8, -6, 42, 42)
                )
                .Height(EmblemSize),
            Heading(out name_).Edged().Center(),
            Column(
                    Row(Label(out level_).Edged().Grow(), Value(out rank_).Edged()).Pad(4, 0),
                    Column(
                            Column(ClothNote("commander").Center(), Value(out masterName_).Edged().Center()).Flush(),
                            Row(ClothNote("members"), Space(), Value(out curMembers_).Edged()),
                            Row(Count("won", out win_), Count("lost", out lose_), Count("drawn", out draw_)).Flush()
                        )
                        .Pad(4, 6)
                        .Tight()
                )
                .Tight()
                .As(out standing),
            Widget(out scoreBoard).Hidden(),
            Space(),
            new Box("tails").Height(Tails)
        ).Tight().On("banner").Pad(24, 22).As(out colour_);
        var hem = new Box("hem").On("banner-hem");
        banner.Covered(hem);
        // As first sibling the hem is drawn before the banner's other children and so lies behind
        // them.
        hem.Element.Transform.SetAsFirstSibling();
        return banner;
    }

    private static Box Count(string name, out QelText count) =>
        Column(ClothNote(name).Center(), Value(out count, name: name).Edged().Center()).Flush().Grow();

    /// <summary>Words on the cloth itself.</summary>
    private static Box ClothNote(Words words) => Note(words).Tint(Theme.Cream).Edged();

    public void Init(Mode mode, ShowType showType)
    {
        // HideOpponentInfo returns before anything is touched, so the banner keeps whatever it
        // showed.
        if (showType == ShowType.HideOpponentInfo) return;
        bool isAlly = showType == ShowType.Ally;
        if ((isAlly ? Guild.instance.MyGuildRecord : GuildWar.OpponentGuildInfo) is not { } guild)
        {
            QelDebug.LogError("[[uGuildWar_InfoPanel]] Not found guild record info");
            return;
        }
        detailBtn.SetActive(!isAlly);
        standing.SetActive(mode == Mode.Normal);
        if (mode == Mode.Score) Looks.Panel(colour_.SceneObject, "banner-broad");
        var war = GuildWar.instance;
        // ShowIf both shows or hides the board and hands back the condition, so the board is
        // visible just when the score overload is the one to run.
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
        // The emblem comes first because its background colour also dyes the banner.
        var emblem = uGuildEmblem.Show(ref emblem_, emblemTransform_, guild.Image);
        colour_.Color = uGuildEmblem.ColorOf(emblem.GuildImage.BackGroundColor);
        name_.text = guild.Name.AsPlain();
    }

    private void SetInfo(GuildRecord guild, string commander, int rank, int wins, int losses, int draws, int members)
    {
        BaseInfo(guild);
        (level_.text, masterName_.text, rank_.text) = (DuelTexts.Level(guild.Level), commander.AsPlain(), WarTexts.Rank(rank));
        (win_.text, lose_.text, draw_.text) = ($"{wins}", $"{losses}", $"{draws}");
        // If LeastMembers were 10, nine members would be written in E53F3F and ten in FFFFFF.
        curMembers_.text = WarTexts.Members(members, members < WarRules.LeastMembers ? "E53F3F" : "FFFFFF");
    }

    private void SetInfo(bool isAlly, GuildRecord guild)
    {
        // Name and emblem are written before the round is looked up, so without a round the banner
        // still names its guild and only the score board is left as it was.
        BaseInfo(guild);
        if ((isAlly ? GuildWar.MyRoundInfo : GuildWar.OppRoundInfo) is not { } round)
        {
            QelDebug.LogError("[[uGuildWar_InfoPanel]] Not found round info obj");
            return;
        }
        // The order is fixed: index i stands for InsigniaType i + 1 in the sum below and for
        // MilitaryType i + 1 in InitInsignia.
        List<int> counts = [round.KingInsignia, round.KnightInsignia, round.LeaderInsignia, round.SoldierInsignia];
        int forInsignia = counts.Select(static (count, i) => count * WarRules.ScoreOf((InsigniaType)(i + 1))).Sum();
        // Contribution contains the insignia points, so they are taken out of it for the battles,
        // and what Score has beyond Contribution goes to the castles. With Score 900, Contribution
        // 600 and insignia 200, the board shows 200, 300, 400 and 900; the first three add up to
        // the total.
        scoreBoard.InitScore(forInsignia, round.Score - round.Contribution, round.Contribution - forInsignia, round.Score);
        scoreBoard.InitInsignia(counts);
    }
}

public class uGuildWar_BattleScoreBoard : QelUIScenelet, ILook
{
    /// <summary>
    /// InitScore pairs its figures with these lines by position, so the order must be the same in
    /// both; the last line stands below the divider.
    /// </summary>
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
        // Needs a count for each icon; a shorter list throws here.
        foreach (var (i, icon) in insigniaIcon_.Index()) icon.Init((MilitaryType)(i + 1), count[i]);
    }
}

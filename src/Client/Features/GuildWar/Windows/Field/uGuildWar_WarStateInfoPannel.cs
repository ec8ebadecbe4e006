/*
 * Shows one guild's side of the war over the field, or a notice when there is no guild to show.
 * The two views share the panel: the Init with arguments hides the notice and fills emblem, name,
 * rank, counts and gauge, while the plain Init swaps them back. InitNotMatch goes through the
 * plain Init and then words the notice.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>One guild over the field: its members, its attacks, and its share of the score.</summary>
public class uGuildWar_WarStateInfoPannel : uFrameBase, ILook
{
    private const int NobodyThisTimeText = 11426;

    [Ui] private Transform emblemTrans_;
    [Ui] private QelText name_, rank_, membersCnt_, emptyTxt_, tickets_, score_;
    [Ui] private SceneObject infoArea;
    [Ui] private UIProgressbar scoreBar_;
    private uGuildEmblem? emblem_;

    Box ILook.Look() => Row(
        Row(Card(out emblemTrans_, 62), Column(
            Row(Value(out name_).Grow(), Note(out rank_)),
            Row(
                    Picture("helmet", 22),
                    Label(out membersCnt_),
                    WarLooks.Ticket(22),
                    Label(out tickets_),
                    Space(),
                    Value(out score_).Tint(Theme.Gold)
                )
                .Tight(),
            Gauge(out scoreBar_).Height(18)).Flush()).As(out infoArea),
        Label(out emptyTxt_).Says(WarTexts.NoOpponentText).Tint(Theme.Muted).Center().Grow()).On("tooltip").Pad(14, 6).Height(84);

    /// <summary>The colour of the guild's share of the score.</summary>
    public Color Colour { set => scoreBar_.SetProgressColor(value); }

    public void Init()
    {
        emptyTxt_.ShowIf(true);
        infoArea.SetActive(false);
    }

    /// <param name="attackers">The members whose attacks are counted.</param>
    public void Init(GuildRecord guild, int rank, int members, List<GuildWar.MemberInfo> attackers, int score, int opponentScore)
    {
        emptyTxt_.ShowIf(false);
        infoArea.SetActive(true);
        uGuildEmblem.Show(ref emblem_, emblemTrans_, guild.Image);
        name_.text = guild.Name.AsPlain();
        rank_.text = WarTexts.Rank(rank);
        score_.text = ContestTexts.Points(score);
        // Outside war time, a guild with at least LeastMembers is marked FDC32A; below that
        // number, or while war time runs, the count is FFFFFF.
        membersCnt_.text = WarTexts.Members(members, !GuildWar.IsWarTime && members >= WarRules.LeastMembers ? "FDC32A" : "FFFFFF");
        tickets_.text = WarTexts.Share(
            attackers.Sum(static member => member.attackCount),
            attackers.Sum(static member => member.totAttackCount)
        );
        // The cast keeps this from being an integer division: 300 against 100 fills 0.75. With no
        // points on either side the gauge rests at 0.5, which also avoids dividing by zero.
        scoreBar_.Value = score + opponentScore > 0 ? (float)score / (score + opponentScore) : 0.5f;
    }

    public void InitNotMatch()
    {
        Init();
        // An enemy record with UserId 0 gives the first text; a null record or another id gives
        // the usual one.
        emptyTxt_.SetSystemString(GuildWar.MatchEnemyInfo is { UserId: 0 } ? NobodyThisTimeText : WarTexts.NoOpponentText);
    }
}

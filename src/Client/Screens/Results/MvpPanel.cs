using Host;
using Qel.Objects;
using Qel.Shared;
using static Kit;

/// <summary>The player and his team-mates with the points that their heroes have earned, and who was worth the most.</summary>
[Template("uis/kor/battle/pvp_result_mvp")]
public partial class MvpPanel : Component, ILook
{
    private const int PointRateKey = 1731;

    [Ui] private List<MVPSlot> mvpList_;

    Box ILook.Look() =>
        Column(Several(out mvpList_, GlobalVariable.maxDeathMatchPlayerCount_ / 2)).On("window").Padded(20).Width(560).Height(336);

    /// <param name="wonAtOnce">Whether the battle was won at once; the whole team has the honour then.</param>
    public void Show(bool wonAtOnce)
    {
        var battle = Qel.Logics.Battle.instance;
        var best = battle.Players.Where(static player => CalcMVPPoint(player) > 0).MaxBy(CalcMVPPoint);
        Show([.. battle.GetMyTeamInfo().OrderBy(static player => player.UserID != Qel.Logics.User.MyId)
            .Select(player => (player, CalcMVPPoint(player), wonAtOnce || player == best))]);
    }

    private static long CalcMVPPoint(BattlePlayer player)
    {
        long points = StatisticWindow
            .RecordsOf(player.HeroIds)
            .Sum(static hero =>
                hero[BattleStatistic.Type.GivenDamage] + hero[BattleStatistic.Type.Damaged] + hero[BattleStatistic.Type.Heal]
            );
        return Global.Value(PointRateKey) is > 0 and var rate ? (long)(rate * points) : points;
    }

    private void Show(List<(BattlePlayer Player, long Points, bool IsMvp)> team)
    {
        foreach (var (i, row) in mvpList_.Index())
            if (row.ShowIf(i < team.Count)) row.Init(team[i].Player.UserProfile, team[i].Points, team[i].IsMvp);
    }
}

public class MVPSlot : Component, ILook
{
    private const float BestHeight = 150, OtherHeight = 64, PictureWidth = 176, PictureHeight = 130;

    [Ui] private Transform image_;
    [Ui] private Image figure_, home_;
    [Ui] private QelText name_, score_;
    [Ui] private SceneObject mvp_, portrait_, light_;

    Box ILook.Look() =>
        Parchment.Line(
                // Before his own place, with the crown above him.
                Row(HeroAtHome.Look(out figure_, out home_, PictureWidth, PictureHeight))
                    .Hug()
                    .Over(Picture("crown", 62), Alignment.UpperLeft, inset: -18)
                    .As(out portrait_),
                Card(out image_, 54),
                Column(Row(Title("mvp").Sized(Letters.Title).Hug()).As(out mvp_), Value(out name_)).Flush().Left().Grow(),
                Picture("star", 30),
                Heading(out score_).Right().Width(100)
            )
            .Height(OtherHeight)
            .WithOwnLight(out light_);

    public void Init(UserProfile profile, long points, bool isMvp)
    {
        foreach (var sign in (SceneObject[])[mvp_, portrait_, light_]) sign.SetActive(isMvp);
        if (image_.ShowIf(!isMvp)) DuelCards.ShowLeaderImage(image_, profile.Image);
        else HeroAtHome.Show(DuelCards.SkinOfLeader(profile.Image).Index, figure_, home_);
        (name_.text, score_.text) = (profile.Nickname.AsPlain(), Utill.GetNumericString(points));
        var wish = GetComponent<LayoutElement>()!;
        (wish.MinHeight, wish.PreferredHeight) = isMvp ? (BestHeight, BestHeight) : (OtherHeight, OtherHeight);
    }
}

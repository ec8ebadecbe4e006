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

    /// <param name="wonAtOnce">Then the whole team has the honour.</param>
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
    private const float BestSize = 1.16f, OtherSize = 0.88f;

    [Ui] private Transform image_;
    [Ui] private QelText name_, score_;
    [Ui] private SceneObject mvp_, crown_, ground_, light_;

    Box ILook.Look() =>
        Strip(
                Row(Card(out image_, 72)).Hug().Over(Picture("crown", 44).As(out crown_), Alignment.UpperLeft, inset: -20),
                new Box("gap").Width(8),
                Column(Value(out name_), Row(Title("mvp").Sized(Letters.Heading).Edged().Hug()).As(out mvp_)).Flush().Left().Grow(),
                Picture("star", 26),
                Heading(out score_).Tint(Theme.Cream).Right().Width(110)
            )
            .Height(92)
            .As(out ground_)
            .Covered(new Box("light").On("selected").As(out light_));

    public void Init(UserProfile profile, long points, bool isMvp)
    {
        DuelCards.ShowLeaderImage(image_, profile.Image);
        (name_.text, score_.text) = (profile.Nickname.AsPlain(), Utill.GetNumericString(points));
        foreach (var sign in (SceneObject[])[mvp_, crown_, light_]) sign.SetActive(isMvp);
        image_.LocalScale = new(isMvp ? BestSize : OtherSize);
        score_.Color = isMvp ? Theme.Gold : Theme.Cream;
        Looks.Panel(ground_, isMvp ? "card-golden" : "card");
    }
}

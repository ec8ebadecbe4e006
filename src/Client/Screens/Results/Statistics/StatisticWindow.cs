using Host;
using Qel.Objects;
using Figure = BattleStatistic.Type;

/// <summary>What the statistics of one side and of two have in common: tabs, and how players become rows.</summary>
public abstract class StatisticWindow : UIBase
{
    [Ui] protected List<Toggle> toggleList_;

    /// <summary>A sheet as high as the lines, which are the same on each tab.</summary>
    protected static Box Fitted(Box sheet, float most = 0)
    {
        sheet.As(out FitsList fits);
        fits.tabsHoldSameLines = true;
        if (most > 0) sheet.Height(fits.full = most);
        return sheet;
    }

    public void OnClick_Tab_Code(Figure type)
    {
        if (type < 0 || (int)type >= toggleList_.Count) return;
        if (toggleList_[(int)type].IsOn) LayOut(type, false);
        else toggleList_[(int)type].IsOn = true;
    }

    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    protected abstract void LayOut(Figure type, bool forceClose);

    /// <summary>The records of those heroes who stood in the battle.</summary>
    internal static List<BattleStatistic> RecordsOf(IEnumerable<long> heroIds) =>
        [
            .. heroIds
                .Where(static id => id > 0)
                .Select(static id => BattleObjectEventManager.instance!.GetStatistic(id))
                .OfType<BattleStatistic>(),
        ];

    internal static BattleStatistic RecordOf(Qel.Shared.PvPGameHeroLog log) => new(log.UserId, log.HeroId, log.Unit, -1)
    {
        [Figure.GivenDamage] = log.Attack, [Figure.Damaged] = log.Damage, [Figure.Heal] = log.Healing,
    };

    protected static UserBattleStatistics RowOf(BattlePlayer player) => new()
    {
        UserId = player.UserID,
        BattlePower = player.BattlePowerBase,
        Image = player.UserProfile.Image,
        Level = player.UserProfile.Level,
        NickName = player.UserProfile.Nickname,
        RegTime = Qel.Helpers.TimeHelper.GetUtcNow(),
        Score = player.DMatchScore,
        Team = player.IsATeam ? BattleSceneCloser.TeamA : BattleSceneCloser.TeamB,
    };

    protected static void Fill(uBattleStatistics_List list, List<UserBattleStatistics> players, List<BattleStatistic> heroes)
    {
        foreach (var player in players) player.SetStatistics(heroes.FindAll(hero => hero.OwnerID == player.UserId));
        list.Init(players, heroes);
    }
}

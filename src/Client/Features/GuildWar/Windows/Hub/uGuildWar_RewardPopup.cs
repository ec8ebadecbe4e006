using Host;
using Qel.Consts;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>What a round, a week and a season bring, with what the player would get now.</summary>
[Template("uis/kor/lobby/lobby_guildwarrewardinfopopup"), Window(eUIType.lobby_GuildWarRewardInfoPopup)]
public partial class uGuildWar_RewardPopup : WarPopup, ILook
{
    private const int RoundText = 11286, WeekText = 11289, SeasonText = 11295;
    private static readonly PvPRewardTimeType[] periods = [PvPRewardTimeType.Daily, PvPRewardTimeType.Weekly, PvPRewardTimeType.Season];

    [Ui] private List<Toggle> tabList_;
    [Ui] private uPVPReward_List list_;
    [Ui] private OwnWarPrize own_;
    [Ui] private QelText info_;
    private PvPRewardTimeType currentTab_;

    Box ILook.Look() =>
        Popup(
            WarLooks.Winners,
            PopupSize.Wide,
            Title("title"),
            OnClose,
            Tabs(out tabList_, OnToggleRewardInfo, ["round", "week", "season"]),
            Row(
                    Widget(out own_),
                    Widget(out list_).Grow()
                )
                .Grow(),
            Note(out info_).Center()
        );

    public void Init()
    {
        OnToggleRewardInfo(0);
        tabList_.ShowFirst();
    }

    public void OnToggleRewardInfo(int tab)
    {
        currentTab_ = periods[tab];
        if (currentTab_ == PvPRewardTimeType.Weekly) GuildWar.GetContributionRanking(ChangeTabAfter);
        else ChangeTabAfter();
    }

    private void ChangeTabAfter()
    {
        if (this == null) return;
        own_.Show(currentTab_);
        info_.SetSystemString(
            currentTab_ switch
            {
                PvPRewardTimeType.Daily => RoundText,
                PvPRewardTimeType.Weekly => WeekText,
                _ => SeasonText,
            }
        );
        GuildWarRewardTabEvent.OnChangeType(PvPContentsType.GuildWar, currentTab_);
    }
}

/// <summary>The trophy of the player's own prize in a period, and what comes with it.</summary>
public class OwnWarPrize : QelUIScenelet, ILook
{
    [Ui] private uGuildWar_RewardInfoMySlot mySlot;
    [Ui] private Image trophy_;

    Box ILook.Look() =>
        Column(
                Layers(
                        Place(
                            ShopLooks.Rays(340, 0.6f).At(Alignment.MiddleCenter, 0, 0, 340, 340),
                            Picture("laurel", 210).At(Alignment.MiddleCenter, 0, -2, 210, 210),
                            Picture(out trophy_).At(Alignment.MiddleCenter, 0, 4, 142, 142)
                        ).Clipped()
                    )
                    .Before("meadow_hill", Looks.Undimmed, PictureKinds.TallLandmark)
                    .Grow(),
                Widget(out mySlot)
            )
            .Width(264);

    public void Show(PvPRewardTimeType period)
    {
        var own = uGuildWar_RewardInfoMySlot.OwnPrize(period);
        mySlot.Init(own);
        trophy_.ShowEmblem(QelIcon, own);
        if (!trophy_.SceneObject.ActiveSelf) Looks.Show(trophy_, Theme.Icon("cup"));
        trophy_.SceneObject.SetActive(true);
    }
}

/// <summary>What the player's place in his guild, or the guild's grade, would bring now. Who has no place yet sees the lowest prize.
/// </summary>
public class uGuildWar_RewardInfoMySlot : QelUIScenelet, ILook
{
    [Ui] private uPVPReward_Slot_Rank rank;
    [Ui] private uPVPReward_Slot_Grade grade;
    [Ui] private QelText rankPoint;
    [Ui] private ItemRow iconRewards_;

    Box ILook.Look() =>
        Column(
                Note("own"),
                Widget(out rank),
                Widget(out grade),
                Value(out rankPoint).Tint(Theme.Gold),
                Rewards(out iconRewards_, 66).Left()
            )
            .Tight()
            .On("slip")
            .Pad(16, 10)
            .InLightTheme()
            .WithOwnLight(out _);

    public static PvPPrizeTable? OwnPrize(PvPRewardTimeType period) => period switch
    {
        PvPRewardTimeType.Weekly => PrizeRules.ByRank(
            PvPContentsType.GuildWar,
            GuildWar.MyContributeRank is > 0 and var place ? place : GuildConst.GuildMemberMax,
            period
        ),
        PvPRewardTimeType.Season => PrizeRules.ByScore(
            PvPContentsType.GuildWar,
            GuildWar.MyGuildRankScore,
            GuildWar.instance.MyGuildRank,
            period
        ),
        _ => null,
    };

    public void Init(PvPPrizeTable? row)
    {
        if (!this.ShowIf(row is not null)) return;
        bool weekly = row!.ePvPRewardTimeType == PvPRewardTimeType.Weekly;
        if (rank.ShowIf(weekly)) rank.InitUsers(GuildWar.MyContributeRank);
        if (rankPoint.ShowIf(weekly)) rankPoint.text = WarTexts.Points(GuildWar.MyContributePoint);
        if (grade.ShowIf(!weekly)) grade.InitUsers(row, GuildWar.instance.MyGuildRank);
        // The emblem stands above, and larger.
        grade.HideEmblem();
        iconRewards_.SetRewardIcons(row);
    }
}

using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>What each standing brings at the end of a season, below what the player's would.</summary>
[Template("uis/kor/lobby/pvp_rewardinfo_popup"), Window(eUIType.lobby_PVPRewardInfoPopup)]
public partial class uPVPReward : ClosingWindow, ILook
{
    private const int OccupationText = 1090014, CompetitionText = 1090015, TeamsText = 1090018, ArenaText = 1300389, WorldRaidText = 11232;
    private const float Dimmed = 0.7f;

    [Ui] private QelText textInformReward;
    [Ui] private Button btnReceiveReward;
    [Ui] private uPVPReward_List listReward;
    [Ui] private uPVPReward_Slot_Grade panelUserGrade;
    [Ui] private uPVPReward_Slot_Rank panelUserRank;
    [Ui] private uPVPReward_Slot_Ratio panelUserRatio;
    [Ui] private ItemRow iconRewards;
    [Ui] private FeaturedFighter own_;

    private PvPContentsType pvpType;

    public uPVPReward() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() =>
        Popup(
            PopupSize.Wide,
            Title(Texts.SeasonReward),
            OnClose,
            Row(
                Widget(out own_),
                Column(
                    WideAsEntries(
                        Parchment.Line(
                                Column(
                                        Note("own"),
                                        Row(Widget(out panelUserGrade), Widget(out panelUserRank), Widget(out panelUserRatio)).Left()
                                    )
                                    .Flush()
                                    .Left()
                                    .Grow(),
                                Rewards(out iconRewards).Right().Hug()
                            )
                            .Height(96)
                            .WithOwnLight(out _)
                    ),
                    WideAsEntries(Label("all").Left()),
                    Widget(out listReward).Grow()
                ).Gap(6)
            ),
            Row(Label(out textInformReward).Grow(), Button(OnReceiveReward, "waiting").As(out btnReceiveReward))
        );

    public static void Open() => UIManager.OpenUI<uPVPReward>(eUIType.lobby_PVPRewardInfoPopup, static window =>
    {
        if (window != null) window.Init();
    });

    public void Init() => Init(Dungeon.instance.BattleDungeonType);

    public void Init(DungeonType dungeonType)
    {
        pvpType = ContentHelper.GetPvpType(dungeonType);
        var leader = Qel.Logics.Hero.instance.GetHero(Qel.Logics.User.instance.LeaderHeroId);
        if (own_.ShowIf(leader is not null)) own_.Show(leader!.HeroUnit, leader.Skin, isCrowned: true);
        listReward.Init(dungeonType);
        SetUserInfo(pvpType);
        SetTextInformReward(pvpType);
        SetReceiveRewardButton(pvpType);
    }

    public void OnReceiveReward()
    {
        OnClose();
        ContentHelper.ReceivePvPReward();
    }

    private void SetUserInfo(PvPContentsType type)
    {
        var row = ContentHelper.GetPvpPrizeTable(type);
        bool byGrade = type is PvPContentsType.CompetitionPVP or PvPContentsType.DeathMatch or PvPContentsType.GrandArena;
        if (panelUserGrade.ShowIf(byGrade) && row is not null) panelUserGrade.InitUsers(row);
        if (panelUserRank.ShowIf(type == PvPContentsType.OccupyPVP)) panelUserRank.InitUsers();
        if (panelUserRatio.ShowIf(type == PvPContentsType.WorldRaid)) panelUserRatio.InitUser(row);
        iconRewards.SetRewardIcons(row);
    }

    private void SetTextInformReward(PvPContentsType type) => textInformReward.text = type switch
    {
        PvPContentsType.CompetitionPVP => CompetitionText.zorSystemString(),
        PvPContentsType.DeathMatch => TeamsText.zorSystemString(),
        PvPContentsType.OccupyPVP => OccupationText.zorSystemString(),
        PvPContentsType.GrandArena => ArenaText.zorSystemString(),
        PvPContentsType.WorldRaid => WorldRaidText.zorSystemString(),
        _ => "",
    };

    /// <summary>Only occupation's prize can be waiting while this window is open.</summary>
    private void SetReceiveRewardButton(PvPContentsType type) =>
        SetButtonColor(btnReceiveReward, type == PvPContentsType.OccupyPVP && OccupyPvP.instance.PrevSeasonReward);

    private static void SetButtonColor(Button button, bool possible)
    {
        button.Interactable = possible;
        if (button.GetComponent<Image>() is var image && image != null) image.Color = image.Color with { A = possible ? 1 : Dimmed };
    }
}

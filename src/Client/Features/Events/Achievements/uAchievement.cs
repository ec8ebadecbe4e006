using Host;
using Qel;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static Kit;
using Achievement = Qel.Logics.Achievement;
using Notification = Qel.Logics.Notification;
using Promotion = Qel.Logics.Promotion;
using User = Qel.Logics.User;
using PlayLog = Qel.Logics.PlayLog;

/// <summary>The achievements in four tabs: first what can be claimed, then what is under way, then what was claimed.</summary>
[Template("uis/kor/lobby/achievement"), Window(eUIType.lobby_Achievement, UILoadInfo.ParamFlag.main | UILoadInfo.ParamFlag.close)]
public partial class uAchievement : UIBase, ILook
{
    private const int TitleText = 40016, Help = 8050, NothingText = 20000136;

    private static readonly AchievementType[] types =
    [
        AchievementType.Battle,
        AchievementType.Hero,
        AchievementType.Gear,
        AchievementType.Play,
    ];
    private static readonly Dictionary<int, int> fullTexts = new()
    {
        [ItemCode.Gold] = 20000148,
        [ItemCode.Energy] = 20000137,
        [ItemCode.Dia] = 20000149,
    };

    private const float SummaryWidth = 330, BesideSummary = 52;

    [Ui] private QelText doneCount_;
    [Ui] private UIProgressbar doneShare_;
    [Ui] private List<Toggle> tabs_;
    [Ui] private InfiniteScroll<uAchievement_slot> achievementList_;
    [Ui] private Button allReward_;
    [Ui] private SceneObject nothing_;

    private AchievementType currentType_ = AchievementType.Battle;

    private static IEnumerable<AchievementTable> CompletedTableList =>
        types
            .SelectMany(static type => Achievement.instance.GetAchievementList(type).Values)
            .Where(static state => state.complete)
            .Select(static state => state.table!);

    Box ILook.Look() =>
        OpenPage(
            Row(
                // At the feet of whoever keeps the cups.
                Column(
                        Space(),
                        Row(new Box("gap").Width(BesideSummary), Column(
                                Row(Label("done").Sized(Letters.Large).Grow(), Value(out doneCount_).Tint(Theme.Gold)),
                                Gauge(out doneShare_).Height(26)
                            )
                            .On("glass")
                            .Pad(20, 12)
                            .Tight()
                            .Width(SummaryWidth), Space())
                    )
                    .Grow(),
                Column(
                        TabbedList(Tabs(out tabs_, OnToggleBtnClick, ["battle", "hero", "gear", "play"]), ListOf(out achievementList_)),
                        Row(Note(NothingText).As(out nothing_), Space(), Button(OnAllRewardBtnClick).Main().As(out allReward_))
                    )
                    .On("window")
                    .InLightTheme()
                    .Padded(20)
                    .Width(780)
            )
        );

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var (tab, type) in tabs_.Zip(types)) LobbyLooks.Badge(tab.SceneObject, 0, 0).SetCheckData(BadgeOf(type));
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<RefreshAchievement>(_ => UpdateList());
        Listen<AchievementUpdateState>(_ => UpdateList());
        tabs_[0].IsOn = true;
        OnToggleBtnClick(0);
        SetShopMainSpineModel.TempInstance.townContents = TownContents.Achivement;
        SetShopMainSpineModel.TempInstance.BroadCast();
        Promotion.PlacementShow("EnterAchievement");
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public override void SetBaseUI()
    {
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
        uContentTopFrame.SetContent(TitleText, SortingOrder, OnBackBtnClick, Help);
    }

    public void OnBackBtnClick() => Qel.Scene.SceneManager.instance!.ChangePriviousView(null);

    public void OnToggleBtnClick(int tab)
    {
        currentType_ = types[tab];
        UpdateList();
        achievementList_.SetScrollPosition(0);
    }

    /// <summary>What would pass the cap of a currency stays, and the player hears why.</summary>
    public void OnAllRewardBtnClick()
    {
        var (claims, sums, note) = (new List<int>(), new Dictionary<int, long>(), 0);
        foreach (var row in CompletedTableList)
        {
            long sum = sums[row.RewardIndex] = sums.GetValueOrDefault(row.RewardIndex) + row.RewardNum;
            if (fullTexts.TryGetValue(row.RewardIndex, out int text) && User.instance.CheckResourceMax(row.RewardIndex, sum)) note = text;
            else claims.Add(row.Index);
        }
        ClientCoroutine.Start(ProtocolLobby.AchievementAllRewardReq, claims, (AchievementAllRewardResp answer) =>
        {
            if (answer.Rewards is null) OpenPopup();
            else
            {
                ClientCoroutine.Start(ProtocolLobby.AchievementRecordReq, (Action)OnClaimed);
                uRewardPopup.Open(EventLooks.RewardTitle, answer.Rewards, OpenPopup);
            }
        });

        void OpenPopup()
        {
            if (note != 0) Dialog.Note(note);
        }
    }

    private static eNotificationType BadgeOf(AchievementType type) => eNotificationType.Achievement_MissionComplete + (int)type;

    private void OnClaimed()
    {
        foreach (var type in types) Notification.BroadNotificationUpdate(BadgeOf(type));
        Notification.BroadNotificationUpdate(eNotificationType.Achievement_MissionComplete);
        if (this != null && IsShow) UpdateList();
    }

    private void UpdateList()
    {
        var chains = Achievement.instance.GetAchievementList(currentType_).Values;
        var open = chains
            .Where(static chain => chain.table is { } row && ContentHelper.CheckContentsEntrance(row.NeedDungeon, false))
            .OrderByDescending(static chain => chain.complete);
        List<(AchievementTable Row, Achievement.AchievementState? State)> lines =
        [
            .. open.Select(static chain => (chain.table!, chain)),
            .. chains
                .SelectMany(static chain => chain.prevAchievmentList)
                .Select(static row => (row, default(Achievement.AchievementState))),
        ];
        achievementList_.Show(lines, (slot, line) => slot.Setup(line.Row, line.State, OnClaimed));
        int done = 0, all = 0;
        foreach (var type in types)
        {
            all += Achievement.instance.GetTableList(type)?.Values.Sum(static chain => chain.Count) ?? 0;
            done += Achievement.instance.GetAchievementList(type).Values.Sum(static chain => chain.prevAchievmentList.Count);
        }
        (doneCount_.text, doneShare_.Value) = ($"{done}/{all}", (float)done / Math.Max(1, all));
        allReward_.Interactable = CompletedTableList.Any();
        nothing_.SetActive(!allReward_.Interactable);
    }
}

[Template("uis/kor/lobby/achievement_slot")]
public class uAchievement_slot : EventLine
{
    private const string HundredGems = "EnterAchievement_Reward_DIA100";
    private const int Repeated = 3;
    private const float MedalSize = 72;

    /// <summary>Bronze, silver and gold for the steps of a chain.</summary>
    private static readonly Color[] metals = [Color.Hex("D98A52"), Color.Hex("C3CCE0"), Color.Hex("FFC63C")];

    [Ui] private Image medal_;
    [Ui] private SceneObject due_;
    [Ui] private QelText textValue_;
    private AchievementTable achievementTable_ = null!;
    private Action onComplete_ = null!;

    protected override int NotYetText => 1300430;

    protected override Box Arrange(Parts parts) =>
        base.Arrange(parts with
        {
            Icon = Row(parts.Icon.Size(MedalSize * 0.56f)).Center().On("seal").As(out medal_).Size(MedalSize),
            Gauge = parts.Gauge.Height(28).Over(Value(out textValue_).Sized(Letters.Body).Tint(Theme.Cream).Edged().Center()),
        }).WithOwnLight(out due_);

    /// <param name="state">None for a row that was claimed.</param>
    public void Setup(AchievementTable row, Achievement.AchievementState? state, Action claimed)
    {
        (achievementTable_, onComplete_) = (row, claimed);
        bool hasNoPlace = row.eAchievementContents is AchievementContents.A_RedDia_Get or AchievementContents.A_AccountLvUp_Reach;
        var offer = state is null ? Offer.Done : state.complete ? Offer.Claim : hasNoPlace ? Offer.Wait : Offer.Go;
        int done = state is null ? row.DataValue2 : Achievement.instance.GetAchievement(row);
        Show(
            row.AchievementTilte.zorMissionString(),
            EventLooks.Mission(row.AchievementDes, row.DataValue1, row.DataValue2),
            row.RewardIndex,
            row.RewardNum,
            offer
        );
        ShowProgress(row.AccumType == Repeated ? done : Math.Min(done, row.DataValue2), row.DataValue2);
        // Rounded down, so that only a goal that is reached has 100.
        textValue_.text = $"{(done >= row.DataValue2 ? 100 : 100L * done / row.DataValue2)}%";
        due_.SetActive(offer == Offer.Claim);
        medal_.Color = metals[Math.Clamp(row.Key - 1, 0, metals.Length - 1)];
        ShowIcon(row.IconFolder, row.Icon);
    }

    public override void OnGo()
    {
        if (Achievement.GoToContent(achievementTable_.eAchievementContents) && UIManager.GetUI(eUIType.lobby_Achievement) != null)
            UIManager.CloseUI(eUIType.lobby_Achievement);
    }

    public override void OnClaim() => EventLooks.ClaimAchievement(achievementTable_, onComplete_, static rewards =>
    {
        if (rewards is not ({ Dia: 100 } or { BlueDia: 100 } or { GreenDia: 100 })) return;
        PlayLog.Event(HundredGems);
        Promotion.PlacementShow(HundredGems);
    });
}

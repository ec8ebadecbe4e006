using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>Tells what a season, or a period of the guild war, has brought. The player has it already.</summary>
[Template("uis/kor/lobby/pvp_reward_popup"), Window(eUIType.lobby_PVPRewardPopup, UILoadInfo.ParamFlag.main)]
public partial class uPVPRewardPopup : UIBase, ILook
{
    public enum LeftInformType { Tear, Normal, Count }

    private const int SeasonOverText = 1300123, PointsText = 11389, PlaceText = 11390;

    private const int MostRewards = 3;

    private static readonly (int Main, int Sub, int Rewards) competition = (1300122, SeasonOverText, 1300124);
    private static readonly (int Main, int Sub, int Rewards) arena = (1300424, SeasonOverText, 1300425);
    private static readonly (int Main, int Sub, int Rewards) worldRaid = (11258, SeasonOverText, 11245), warDay = (11385, 11386, 11393);
    private static readonly (int Main, int Sub, int Rewards) warWeek = (11387, 11388, 11392), warSeason = (11418, SeasonOverText, 11419);

    [Ui] private QelText mainTitle, subTitle, seasonRewardTitle;
    [Ui] private List<uPVPRewardPopup_RewardSlot> listRewardSlot;
    [Ui] private List<SceneObject> listLeftObjects;
    [Ui] private Image imgGradeIcon;
    [Ui] private SceneObject glory_;
    [Ui] private Image scene_;
    [Ui] private uGuildWar_RoundOutcome round_;
    [Ui] private QelText textGradeName, textWinOrLose, textScore, ratioText;
    [Ui] private QelText textInform1Title, textInform2Title, textInform1Content, textInform2Content;

    public Action? callbackAfterClose;

    public uPVPRewardPopup() => layer_ = eUILayer.layer_popup;

    /// <summary>The player stands beside the cup of the season; what he has reached and won lies at its other side.</summary>
    Box ILook.Look() => ResultSheet(PopupSize.Wide, Title(out mainTitle), OnBGClick, Label(out subTitle).Center(), Row(
        new Box("winner").Width(530).Height(372),
        Column([
            .. Several(
                out listLeftObjects,
                (int)LeftInformType.Count,
                (out left, i) => (i == (int)LeftInformType.Tear ? Reached() : Worked()).On("glass").Pad(14, 8).As(out left)
            ),
            Column(Heading(out seasonRewardTitle).Center(), Row(Several(out listRewardSlot, MostRewards)).Tight().Center())
                .On("glass")
                .Pad(6, 8)]).Aligned(Alignment.MiddleCenter).Grow()).On("well").Padded().Before(out scene_));

    private Box Reached() => Column(
        Row(
                Place(
                        Picture("laurel", 116).At(Alignment.MiddleCenter, 0, -1, 116, 116),
                        Picture(out imgGradeIcon, "cup", 78).At(Alignment.MiddleCenter, 0, 1, 78, 78)
                    )
                    .Width(112)
                    .Height(100)
                    .As(out glory_),
                Column(Title(out textGradeName).Tint(Theme.Gold), Title(out textWinOrLose), Value(out textScore), Label(out ratioText))
                    .Flush()
                    .Left()
                    .Grow()
            )
            .Center(),
        Widget(out round_).Hidden()).Tight();

    private Box Worked() => Column(
        Note(out textInform1Title).Center(),
        Value(out textInform1Content).Center(),
        Note(out textInform2Title).Center(),
        Value(out textInform2Content).Center()).Tight();

    public void Init_Competition(long score, int rank) => InitGrade(PvPContentsType.CompetitionPVP, competition, score, rank);

    public void Init_GrandArena(long score, int rank) => InitGrade(PvPContentsType.GrandArena, arena, score, rank);

    public void Init_WorldRaid(int rank, long score, int totalCount)
    {
        float ratio = totalCount < 1 ? 100 : Math.Max((float)rank / totalCount, 0.001f) * 100;
        if (!Begin(LeftInformType.Tear, worldRaid, ContentHelper.GetPvpPrizeWorldRaid(rank, totalCount), $"ratio: {ratio}", out var row))
            return;
        ShowGrade(row, score);
        ratioText.text = ResultTexts.Format(Texts.TopShare, $"{ratio:0.0}");
    }

    /// <param name="result">1 won, 2 lost, 3 a draw.</param>
    public void Init_GuildWar_Daily(int result, int score, int scoreDelta, int rank)
    {
        if (
            !BeginWar(
                LeftInformType.Tear,
                warDay,
                ContentHelper.GetPvPPrizeTable_ByGrade(PvPContentsType.GuildWar, result, -1, PvPRewardTimeType.Daily)
            )
        )
            return;
        if (textWinOrLose.ShowIf(result is >= 1 and <= 3))
            textWinOrLose.SetSystemString(
                result switch
                {
                    1 => Texts.Won,
                    2 => Texts.Lost,
                    _ => Texts.Drawn,
                }
            );
        textScore.text = $"{ResultTexts.Points(score)}({scoreDelta:+0;-0;0})";
        ratioText.text = WarTexts.Rank(rank);
    }

    /// <summary>Adds to a round's reward how the two guilds have fared.</summary>
    public void ShowRound(GuildWarSeasonLog? round) => round_.Show(round);

    public void Init_GuildWar_Weekly(int contributeScore, int contributeRank)
    {
        if (
            !BeginWar(
                LeftInformType.Normal,
                warWeek,
                ContentHelper.GetPvPPrizeTable_ByRank(PvPContentsType.GuildWar, contributeRank, PvPRewardTimeType.Weekly)
            )
        )
            return;
        textInform1Title.text = PointsText.zorSystemString();
        textInform1Content.text = ResultTexts.Points(contributeScore);
        textInform2Title.text = PlaceText.zorSystemString();
        textInform2Content.text = ResultTexts.Format(PrizeLooks.RankText, contributeRank);
    }

    public void Init_GuildWar_Season(int rank, int score)
    {
        var row = ContentHelper.GetPvPPrizeTable_ByScore(PvPContentsType.GuildWar, score, rank, PvPRewardTimeType.Season);
        if (!BeginWar(LeftInformType.Tear, warSeason, row)) return;
        ShowGrade(row!, score);
        ratioText.text = ResultTexts.Format(PrizeLooks.RankText, rank);
    }

    public void SetCallbackAfterClose(Action? callback) => callbackAfterClose = callback;

    public void OnBGClick() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnBGClick();
        return eUIBackProcess.done;
    }

    public override void OnCloseUI()
    {
        base.OnCloseUI();
        callbackAfterClose?.Invoke();
    }

    private void InitGrade(PvPContentsType type, (int, int, int) titles, long score, int rank)
    {
        if (
            Begin(
                LeftInformType.Tear,
                titles,
                ContentHelper.GetPVPPrizeTable(type, score, rank),
                $"score: {score}, rank: {rank}",
                out var row
            )
        )
            ShowGrade(row, score);
    }

    private bool BeginWar(LeftInformType left, (int, int, int) titles, PvPPrizeTable? found) =>
        Begin(left, titles, found, "ratio: 0", out _);

    /// <summary>Empties the sheet, and shows the titles and the row's rewards.</summary>
    private bool Begin(
        LeftInformType left,
        (int Main, int Sub, int Rewards) titles,
        PvPPrizeTable? found,
        string sought,
        out PvPPrizeTable row
    )
    {
        Initialize();
        ActiveLeftType(left);
        row = found!;
        if (found is null)
        {
            QelDebug.LogError($"Cannot find PvPPrizeTable data ({sought})");
            return false;
        }
        string winner = IconAtlases.ModelOf($"{Qel.Logics.User.instance.Profile.Image}");
        Looks.ShowPlace(scene_, $"meadow_stage/{winner}?carries=none+rejoicing+trophy", view: PictureKinds.PrizeWinner);
        scene_.Color = Color.White;
        if (scene_ is CoverImage wide) wide.Aside = FestivalGround.FromTheLeft;
        mainTitle.text = titles.Main.zorSystemString();
        subTitle.text = titles.Sub.zorSystemString();
        seasonRewardTitle.text = titles.Rewards.zorSystemString();
        foreach (var (reward, slot) in PrizeRules.RewardsOf(row).Zip(listRewardSlot)) slot.SetRewardSlot(reward.Item, reward.Count);
        return true;
    }

    private void Initialize()
    {
        ratioText.text = "";
        foreach (var piece in (Component[])[imgGradeIcon, textGradeName, textWinOrLose, round_, .. listRewardSlot]) piece.ShowIf(false);
        glory_.SetActive(false);
    }

    private void ActiveLeftType(LeftInformType type)
    {
        foreach (var (i, left) in listLeftObjects.Index()) left.SetActive(i == (int)type);
    }

    private void ShowGrade(PvPPrizeTable row, long score)
    {
        imgGradeIcon.ShowEmblem(Icon, row);
        glory_.SetActive(imgGradeIcon.SceneObject.ActiveSelf);
        textGradeName.ShowIf(true);
        textGradeName.text = row.GradeName.zorLevelString();
        textScore.text = ResultTexts.Points(score);
    }
}

/// <summary>One reward with its name; a click tells more about it.</summary>
public partial class uPVPRewardPopup_RewardSlot : QelUIScenelet, ILook
{
    [Ui] private Transform transItemCard;
    [Ui] private QelText textName;

    private uItemCard? itemSlot;
    private int itemIndex;

    public uItemCard IconReward
    {
        get
        {
            if (itemSlot == null) (itemSlot = DuelCards.In(transItemCard)).onClick_ = OnClick;
            return itemSlot;
        }
    }

    Box ILook.Look() => Column(Card(out transItemCard), Label(out textName).Aligned(Alignment.UpperCenter).Height(58)).Center().Width(102);

    public void Init(int itemIndex) => SetRewardSlot(itemIndex, 0);

    public void SetRewardSlot(int index, int count)
    {
        itemIndex = index;
        if (!this.ShowIf(index >= 1)) return;
        var item = ItemTable.GetData(index);
        if (item.eItemType == ItemType.Equipment) uItemCardFunc.InitEquipItem(IconReward, item, item.Seal);
        else uItemCardFunc.InitItem(IconReward, index, count);
        IconReward.onClick_ = OnClick;
        textName.text = item.ItemName.zorLevelString();
    }

    public void OnClick() => ItemHelper.OnItemTooltip(itemIndex, false);
}

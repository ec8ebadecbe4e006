using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>What the screens of ranked modes show of a prize row.</summary>
public static class PrizeLooks
{
    public const int RankText = Texts.Rank;
    public const float Emblem = 68;
    private const string NoIcon = "-1";

    public static PvPContentsType CurrentMode => ContentHelper.GetPvpType(Dungeon.instance.BattleDungeonType);

    /// <summary>The image is hidden where there is no row, or the row has no emblem.</summary>
    public static void ShowEmblem(this Image image, Qel.Icon? icons, PvPPrizeTable? row)
    {
        if (image.ShowIf(row is { Icon: not NoIcon })) icons?.At(row!.IconFolder).Get(row.Icon, image);
    }

    public static void SetRewardIcons(this ItemRow cards, PvPPrizeTable? row) =>
        cards.ShowRewards(row is null ? [] : PrizeRules.RewardsOf(row));

    /// <returns>Whether it is shown.</returns>
    public static bool ShowIf(this Component piece, bool shown)
    {
        piece.SceneObject.SetActive(shown);
        return shown;
    }

    public static string Place(string places) => places.Length == 0 ? "" : ResultTexts.Format(RankText, places);

    /// <param name="isOpen">The range has no end, whatever the row says.</param>
    public static string Ranks(PvPPrizeTable row, bool isOpen = false)
    {
        var (min, max) = (row.PvPRankRewardMin, row.PvPRankRewardMax);
        string from = Utill.GetNumericString(min);
        return min == max ? min < 0 ? "" : from : max < 0 || isOpen ? $"{from} ~" : $"{from} ~ {Utill.GetNumericString(max)}";
    }
}

/// <summary>A grade with the score and the places that it needs.</summary>
public class uPVPReward_Slot_Grade : QelUIScenelet, ILook
{
    private const int FromScoreText = 2007;

    [Ui] private Image imgGradeIcon;
    [Ui] private QelText textGradeName, textRankTitle, textScoreMin;

    Box ILook.Look() =>
        Row(
            Picture(out imgGradeIcon, "cup", PrizeLooks.Emblem),
            Column(Row(Value(out textGradeName), Label(out textRankTitle)), Note(out textScoreMin)).Tight().Left()
        );

    public void Init(PvPPrizeTable row) => Show(row, PrizeLooks.Ranks(row));

    /// <summary>The emblem is the larger the more the grade is worth.</summary>
    public void SizeEmblem(float size) => imgGradeIcon.SceneObject.Resize(PrizeLooks.Emblem * size, PrizeLooks.Emblem * size);

    /// <summary>The emblem stands elsewhere.</summary>
    public void HideEmblem() => imgGradeIcon.SceneObject.SetActive(false);

    public void InitUsers(PvPPrizeTable row) => InitUsers(row, ContentHelper.GetUsersRank(PrizeLooks.CurrentMode));

    /// <param name="rank">In the guild war, that of the guild; 0 for none.</param>
    public void InitUsers(PvPPrizeTable row, int rank) => Show(row, rank > 0 ? Utill.GetNumericString(rank) : "");

    private void Show(PvPPrizeTable row, string places)
    {
        imgGradeIcon.ShowEmblem(QelIcon, row);
        (textGradeName.text, textRankTitle.text) = (row.GradeName.zorLevelString(), PrizeLooks.Place(places));
        textScoreMin.text = ResultTexts.Format(FromScoreText, Utill.GetNumericString(row.PvPRateMin));
    }
}

/// <summary>A range of places.</summary>
public class uPVPReward_Slot_Rank : QelUIScenelet, ILook
{
    private const int NoRankText = 4742;

    [Ui] private RankMedals objRankIcons;
    [Ui] private QelText textRankTitle;

    /// <summary>The laurel for places without a medal.</summary>
    [Ui] private SceneObject laurel_;

    Box ILook.Look() => Row(Widget(out objRankIcons), Picture("laurel", 60).As(out laurel_), Heading(out textRankTitle).Tint(Theme.Cream));

    /// <param name="size">Of the medal, as a share of the usual one.</param>
    public void Init(PvPPrizeTable row, float size = 1)
    {
        bool hasMedal = objRankIcons.Show(row.PvPRankRewardMin, isNamed: false, size);
        laurel_.SetActive(!hasMedal);
        string places = hasMedal
            ? Utill.GetNumericString(row.PvPRankRewardMin)
            : PrizeLooks.Ranks(row, isOpen: row.Index == OccupyPvP.GetLastPvpPrizeTable()?.Index);
        textRankTitle.text = places.Length == 0 ? "" : ResultTexts.Format(PrizeLooks.RankText, places);
        textRankTitle.FontSize = (float)(row.PvPRankRewardMin == 1 ? Letters.Title : Letters.Heading);
    }

    public void InitUsers() => InitUsers(ContentHelper.GetUsersRank(PrizeLooks.CurrentMode));

    public void InitUsers(int rank)
    {
        objRankIcons.Show(0);
        textRankTitle.text =
            rank < 1 ? NoRankText.zorSystemString() : ResultTexts.Format(PrizeLooks.RankText, Utill.GetNumericString(rank));
    }
}

/// <summary>A share of all who took part.</summary>
public class uPVPReward_Slot_Ratio : QelUIScenelet, ILook
{
    private const int ShareText = 11246;

    [Ui] private Image imgRatioIcon;
    [Ui] private QelText textRatioName, textRank, textRatio;

    Box ILook.Look() =>
        Row(
            Picture(out imgRatioIcon, "cup", PrizeLooks.Emblem),
            Column(Row(Value(out textRatioName), Label(out textRank)), Note(out textRatio)).Tight().Left()
        );

    public void Init(PvPPrizeTable? row)
    {
        if (row is not null) SetTableInfo(row);
    }

    public void InitUser(PvPPrizeTable? row) => Init(row);

    public void SetTableInfo(PvPPrizeTable row)
    {
        imgRatioIcon.ShowEmblem(QelIcon, row);
        (textRatioName.text, textRank.text) = (row.GradeName.zorLevelString(), PrizeLooks.Place(PrizeLooks.Ranks(row)));
        textRatio.text =
            row.PvPRateMin < 0 ? "" : ResultTexts.Format(ShareText, $"{row.PvPRateMax * 0.1:0.0}", $"{row.PvPRateMin * 0.1:0.0}");
    }
}

/// <summary>The outcome of a day of the guild war.</summary>
public class uPVPReward_Slot_SimpleText : QelUIScenelet, ILook
{
    private const int FirstOutcomeText = Texts.FirstOutcome;

    [Ui] private QelText desc;
    [Ui] private WaxSeal seal_;

    Box ILook.Look() => Row(Widget(out seal_), Heading(out desc).Tint(Theme.Cream)).Gap(14);

    public void Init(PvPPrizeTable row)
    {
        if (row is not { ePvPContentsType: PvPContentsType.GuildWar, Grade: >= 1 and <= 3 }) return;
        desc.text = (FirstOutcomeText + row.Grade - 1).zorSystemString();
        seal_.Show(row.Grade switch { 1 => true, 2 => false, _ => null }, row.Grade switch { 1 => "cup", 2 => "shield", _ => "flag" });
    }
}

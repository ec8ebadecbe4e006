/*
 * Shows a raid's prizes and its contributors as two tabs over one shared list. Opening the popup
 * selects the prize tab, and a tab change goes through OnToggle and Refresh, which refill the list
 * and change the note with it. Prizes come straight from a table, while contributors are asked for
 * and listed when the answer arrives. Both kinds of entry use the same slot class, which switches
 * between two layouts, so whatever one layout leaves visible must be cleared by the other.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;
using TabType = uGuildRaid_Contribution_Popup.TabType;

/// <summary>What the raid pays, and who has dealt how much in it.</summary>
[Template("uis/kor/lobby/guild_raid_contribution_popup"), Window(eUIType.lobby_GuildRaidContributionPopup)]
public class uGuildRaid_Contribution_Popup : GuildPopup, ILook
{
    /// <summary>
    /// The order must match the tab names given to Tabs in Look, because OnToggle casts the tab's
    /// index to this type.
    /// </summary>
    public enum TabType { RewardInfo, ContributionInfo }

    private const int AboutRewards = 1300283, AboutContributions = 1300284;

    [Ui] private List<Toggle> tabs_;
    [Ui] private uGuildRaid_ContributionList frameList_;
    [Ui] private QelText desc_;
    private TabType eTabType_;

    Box ILook.Look() =>
        Popup(
                PopupSize.Medium,
                Title("title"),
                OnClose,
                TabbedList(Tabs(out tabs_, OnToggle, ["rewards", "members"]), Widget(out frameList_).Grow()),
                Note(out desc_).Center()
            )
            .WithPopupScene(BossColours.Hunters);

    public override void OnShowUI()
    {
        base.OnShowUI();
        frameList_.Show();
        // Boss is read only with a table selected; without one the popup keeps its usual colours
        // and scene.
        if (GuildRaid.instance.SelectedTable is not null)
        {
            frameList_.DyeSheet(BossColours.Of(GuildRaid.instance.Boss.Dungeon));
            PopupScene.ShowBossHunt(this, Qel.Logics.User.instance.Profile.Image, "glad", GuildRaid.instance.Boss);
        }
        // The toggle is set silently and OnToggle is then called by hand, so a new opening starts
        // on the prizes even if the last one ended on the members.
        tabs_[(int)TabType.RewardInfo].SetSilently(true);
        OnToggle((int)TabType.RewardInfo);
    }

    public override void OnHideUI()
    {
        frameList_.Hide();
        base.OnHideUI();
    }

    public void Refresh()
    {
        frameList_.Init(eTabType_);
        desc_.SetSystemString(eTabType_ == TabType.RewardInfo ? AboutRewards : AboutContributions);
    }

    private void OnToggle(int tab)
    {
        eTabType_ = (TabType)tab;
        Refresh();
    }
}

/// <summary>Lists prize rows or contributors, by the tab.</summary>
public class uGuildRaid_ContributionList : uGuildListBase<uGuildRaid_Contribution_Slot, object>, ILook
{
    /// <summary>
    /// The tab asked for last, kept so that a late answer can be checked against it.
    /// </summary>
    private TabType tabType_;

    public uGuildRaid_ContributionList() => scroll_.FirstIsHigher = uGuildRaid_Contribution_Slot.FirstIsHigher;

    Box ILook.Look() => Lines("empty");

    public void Init(TabType tabType)
    {
        if ((tabType_ = tabType) == TabType.RewardInfo)
        {
            // The prize table is asked for a number one above the enum's value: a difficulty with
            // value 2 looks up 3.
            List([.. GuildRaid.GetPvPPrizeTableList((int)GuildRaid.instance.SelectedDifficulty + 1)]);
            return;
        }
        Show();
        GuildRaid.OnRequestContributionList(() =>
        {
            // The player may have gone back to the prizes before the answer came; listing it then
            // would put contributors under the wrong tab.
            if (tabType_ == TabType.ContributionInfo) List([.. GuildRaid.instance.ContributionList]);
        });
    }

    /// <summary>
    /// The entry's own type picks the layout, not the current tab. Whatever is not a prize must be
    /// a GuildRaidContributor, or the cast throws.
    /// </summary>
    protected override void Fill(uGuildRaid_Contribution_Slot slot, object entry, int index)
    {
        if (entry is PvPPrizeTable prize) slot.SetContributionRankInfo(prize);
        else slot.SetAccumContributionInfo((GuildRaidContributor)entry);
    }
}

[Template("uis/kor/lobby/guildraid_contribution_slot")]
public class uGuildRaid_Contribution_Slot : QelUIScenelet, ILook
{
    /// <summary>
    /// The reward popup uses these two for its heading as well, so a change here shows there too.
    /// </summary>
    internal const int WonText = 1300306, LostText = 1300307;

    /// <summary>Of the first place: how much higher its line is, and how much larger its medal and its prizes.</summary>
    public const float FirstIsHigher = 36;
    private const float FirstMedal = 2.2f, OtherMedal = 1.6f, FirstNamed = 1.7f, FirstPrizes = 1.3f;

    private const int RanksText = 5126;

    [Ui] private SceneObject contributionRankObj_, accumContributionObj_;
    [Ui] private Image sign_;
    [Ui] private QelText contributionRankText_, rank_, userLevel_, userName_, accumDamage_, playCount_;
    [Ui] private RankMedals rankImageList_;
    [Ui] private ItemRow rewardItemSlotList_;

    /// <summary>
    /// Medal, place number and sign lie on top of each other in the same 92 wide field, so the two
    /// Set methods have to hide or empty those they don't use.
    /// </summary>
    Box ILook.Look() => Parchment.Line(
        Layers(Row(Widget(out rankImageList_)).Center(), Value(out rank_).Center(), Row(Picture(out sign_, size: 52)).Center()).Width(92),
        Row(
                Heading(out contributionRankText_).Tint(Theme.Cream).Grow(),
                Rewards(out rewardItemSlotList_, 68).Right()
            )
            .As(out contributionRankObj_),
        Row(
                Note(out userLevel_),
                Value(out userName_).Grow(),
                Note(out playCount_),
                Value(out accumDamage_).Tint(Theme.Gold).Right().Width(140)
            )
            .As(out accumContributionObj_))
        .Height(84).Gilded(rankImageList_);

    /// <summary>
    /// Fills the slot from a prize row, which is either for a range of places or for the raid's
    /// outcome. A row for places 1 to 1 gets a medal size of 2.2 and prizes scaled by 1.3; one for
    /// places 4 to 10 gets 1.6 and 1.
    /// </summary>
    public void SetContributionRankInfo(PvPPrizeTable row)
    {
        bool isRank = row.eRewardType == SeasonRewardType.Rank;
        ShowLayout(isReward: true);
        bool isFirst = isRank && row.PvPRankRewardMin == 1;
        bool hasMedal = rankImageList_.Show(isRank ? row.PvPRankRewardMin : 0, isNamed: false, isFirst ? FirstMedal : OtherMedal);
        // Set back to 1 for other rows, or a slot that had held the first place would keep its
        // large prizes.
        rewardItemSlotList_.Scale = isFirst ? FirstPrizes : 1;
        if (sign_.ShowIf(!hasMedal)) Looks.Show(sign_, Theme.Icon(isRank ? "laurel" : row.Grade == GuildRaidRules.Won ? "cup" : "shield"));
        rank_.text = "";
        // An outcome row has no places, so its text depends on the grade alone. A rank row from 3
        // to 3 uses the text for a single place, one from 4 to 10 the text for a range.
        if (!isRank)
            contributionRankText_.SetSystemString(row.Grade == GuildRaidRules.Won ? WonText : LostText);
        else
            contributionRankText_.SetSystemString(
                row.PvPRankRewardMin == row.PvPRankRewardMax ? Texts.Rank : RanksText,
                row.PvPRankRewardMin,
                row.PvPRankRewardMax
            );
        (int Item, int Count)[] prizes = isRank
            ? [(row.RewardItemIndex, row.PvPWinBattleCoin)]
            : [(row.WeeklyReward1, row.WeeklyRewardNum1), (row.WeeklyReward2, row.WeeklyRewardNum2)];
        // Unused prize fields are dropped by their item number: (501, 10) and (0, 0) leave one
        // prize.
        prizes = [.. prizes.Where(static prize => prize.Item > 0)];
        rewardItemSlotList_.ShowRewards(prizes);
    }

    public void SetAccumContributionInfo(GuildRaidContributor contributor)
    {
        ShowLayout(isReward: false);
        // Contributors have no sign, but the slot may still show one from a prize row.
        sign_.SceneObject.SetActive(false);
        // The number is written out only when no medal is shown for the rank, since the two would
        // overlap.
        rank_.text = rankImageList_.Show(contributor.Rank, size: contributor.Rank == 1 ? FirstNamed : 1)
            ? ""
            : $"{contributor.Rank}";
        userLevel_.SetSystemString(Texts.Level, contributor.Level);
        playCount_.SetSystemString(Texts.Battles, contributor.BattleCount);
        (userName_.text, accumDamage_.text) = (contributor.Name.AsPlain(), Utill.GetNumericString(contributor.ScoreTotal));
    }

    private void ShowLayout(bool isReward)
    {
        contributionRankObj_.SetActive(isReward);
        accumContributionObj_.SetActive(!isReward);
    }
}

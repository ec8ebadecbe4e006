/*
 * Shows the stars won so far in one world and grade as a bar, and lets the player claim the reward
 * whenever the count is high enough. Init picks the achievement row for that pair and fills the
 * controls that Look has built, so the look has to exist first. OnReward sends the claim for the
 * row; ShowClaimed then runs Init again, so that the bar, the glint and the popup's button follow
 * the new count.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The stars of all wins in a world and grade, which pay again and again.</summary>
public class uRepeatCollection : QelUIScenelet, ILook
{
    private const int NotYetText = 60060027, RewardTitle = 60060028;

    [Ui] private QelText collectCount_;
    [Ui] private UIProgressbar progress_;
    [Ui] private Transform slotPos_;
    [Ui] private ToggleBG claimLook_;

    private uItemCard? itemCard_;
    private ZORGlint? effect_;
    private AchievementTable? achievementTable_;
    private int worldIndex_ = 1, difficulty_;

    /// <summary>
    /// Made on first use inside slotPos_, which Look has to set before.
    /// </summary>
    public uItemCard ItemCard => itemCard_ != null ? itemCard_ : itemCard_ = uItemCard.CreateUI(slotPos_, uItemCard.Size.Small)!;

    /// <summary>
    /// False without a row. Reaching the goal exactly is enough: 30 of 30 is complete.
    /// </summary>
    private bool IsComplete => achievementTable_ is { } row && Achievement.instance.GetAchievement(row) >= row.DataValue2;

    Box ILook.Look() => Column(
        Row(
                Card(out slotPos_, 72),
                Column(
                        Row(Note("stars").Grow(), Picture("star", 20), Label(out collectCount_)).Tight(),
                        Gauge(out progress_).Height(10),
                        Button(OnReward).Dimmable(out claimLook_)
                    )
                    .Tight()
            )
            .On("bar")
            .Pad(18, 12)
            .Grow());

    /// <summary>The chapter map calls this for every grade that it shows.</summary>
    public void Init(int world, int difficulty)
    {
        (worldIndex_, difficulty_) = (world, difficulty);
        achievementTable_ = Achievement.instance.GetCollectStarTable(world, difficulty);
        SceneObject.SetActive(achievementTable_ is not null);
        // Stands before the early return, so that neither a hidden bar nor a repeated Init leaves
        // an old glint behind.
        GlintManager.ClearGlint(ref effect_);
        if (achievementTable_ is not { } row)
        {
            QelDebug.Log($"Cannot find collect star achievement by world, difficulty (World: {world}, Difficulty: {difficulty})");
            return;
        }
        int stars = Achievement.instance.GetAchievement(row);
        collectCount_.text = $"{stars}/{row.DataValue2}";
        collectCount_.Color = collectCount_.originalColor_ = IsComplete ? QelColor.UpDeltaColor : Theme.Cream;
        // The cast keeps the fraction, and stars beyond the goal stop at a full bar: 15 of 30
        // gives 0.5, 40 of 30 gives 1.
        progress_.Value = Math.Min(1, (float)stars / row.DataValue2);
        claimLook_.OnToggle(IsComplete);
        EntryCard.ShowItem(ItemCard, ItemTable.GetData(row.RewardIndex), row.RewardNum);
        ItemCard.onClick_ = OnClick;
        if (IsComplete && ParentUIBase != null)
            GlintManager.GetGlintOnSortingOrder(
                true,
                GlintManager.eEffectTag.StarRepeatCollection,
                ParentUIBase.SortingOrder + 1,
                slotPos_,
                out effect_,
                true
            );
    }

    public void OnReward()
    {
        // The lambda below holds on to the row, so the popup names the reward that was claimed
        // even if Init picks another row before the answer comes.
        if (!IsComplete) Dialog.Note(NotYetText);
        else if (achievementTable_ is { } row && uChapterCollection.Fits(row.RewardIndex, row.RewardNum))
            Halvex.Coroutine.Start(task => ProtocolLobby.AchievementRewardReq(task, row.Index, _ => ShowClaimed(row)));
    }

    public void OnClick()
    {
        if (achievementTable_ is { RewardIndex: > 0 } row) Qel.Helpers.ItemHelper.OnItemTooltip(row.RewardIndex, false);
    }

    protected override void OnDestroyed() => GlintManager.ClearGlint(ref effect_);

    private void ShowClaimed(AchievementTable claimed)
    {
        // Reads the count anew before the popup opens, since IsComplete decides there whether
        // another claim is offered.
        Init(worldIndex_, difficulty_);
        UIManager.OpenUI<uRewardPopup>(eUIType.lobby_RewardPopup, popup =>
        {
            if (popup == null) return;
            popup.SetTitle(RewardTitle);
            popup.SetRewards(new Rewards { Items = [new() { Id = claimed.RewardIndex, Count = claimed.RewardNum }] }, null, false);
            if (IsComplete) popup.SetContinueButton(Texts.OnceMore, OnReward);
        });
    }
}

/*
 * Shows an achievement that counts summons as a bar, a count and a reward card, and lets the
 * player claim through that card. Init finds the row and draws it. A click on the card runs
 * OnReward, which shows the item's tooltip, refuses or sends the request; the reply draws the
 * frame again and opens the reward popup, from where a further claim passes the same checks.
 */
using Host;
using Qel.Shared;
using static GlintManager;
using static Kit;

/// <summary>How far the player is with the goal that counts summons. Its reward is claimed on its card.</summary>
public class uGachaShop_Achivement : uFrameBase, ILook
{
    private const int RewardTitle = 1718;

    [Ui] private QelText collectCount_, rewardName_, rewardCount_;
    [Ui] private Transform iconTransform_;
    [Ui] private UIProgressbar progressBar_;

    private uItemCard? itemCard_;
    private ZORGlint? effect_;
    private AchievementTable? achievementTable_;
    private TreasureType treasureType_;

    /// <summary>
    /// Asks for the count anew at each use. The row must be set first, which is why Init stores it
    /// before counting.
    /// </summary>
    private int Count => Qel.Logics.Achievement.instance.GetAchievement(achievementTable_!);

    Box ILook.Look() =>
        Row(
                Column(
                        Label(out rewardName_),
                        Gauge(out progressBar_),
                        Row(Value(out collectCount_), Value(out rewardCount_).Tint(Theme.Gold)).Hug()
                    )
                    .Tight(),
                Card(out iconTransform_, 64)
            )
            .On("inset")
            .Pad(12, 8);

    public void Init(TreasureType kind)
    {
        var gachaType = DrawingManager.IsGachaTypeFromSelectedTreasureType();
        treasureType_ = kind;
        // The lookup also takes the gacha type of the manager's current selection, so the same
        // kind may lead to another row once the selection has changed.
        if (Qel.Logics.Achievement.instance.GetCollectSummon(gachaType, kind) is not { } row)
        {
            QelDebug.LogError($"AchievementTable is null! [ gachaType : {gachaType}, treasureType : {kind} ]");
            return;
        }
        achievementTable_ = row;
        // Whole division counts the goals reached: 25 of 10 gives 2, and a RewardNum of 3 then
        // shows x6. DataValue2 must not be zero. The bar divides as float, since 4 of 10 would
        // otherwise be 0.
        int completions = Count / row.DataValue2;
        (collectCount_.text, rewardCount_.text) = ($"{Count}/{row.DataValue2}", completions == 0 ? "" : $"x{completions * row.RewardNum}");
        progressBar_.Value = Count / (float)row.DataValue2;
        if (itemCard_ == null) itemCard_ = uItemCard.CreateUI(iconTransform_, uItemCard.Size.Small);
        uItemCardFunc.InitItem(itemCard_!, row.RewardIndex, 0);
        itemCard_!.onClick_ = OnReward;
        rewardName_.SetLevelString(ItemTable.GetData(row.RewardIndex).ItemName);
        iconTransform_.Shine(ref effect_, eEffectTag.AttendanceCurrentDay, completions > 0, above: 5);
    }

    protected override void OnDisabled() => ClearGlint(ref effect_);

    public void OnReward()
    {
        if (achievementTable_ is not { } row) return;
        if (Count < row.DataValue2)
            ItemHelper.OnItemTooltip(row.RewardIndex, false);
        else if (Qel.Logics.User.instance.CheckResourceMax(row.RewardIndex, row.RewardNum))
            Dialog.Note(
                string.Format(Texts.CannotCarryMore.zorSystemString(), ItemTable.GetData(row.RewardIndex).ItemName.zorLevelString())
            );
        else
            Qel.ClientCoroutine.Start(ProtocolLobby.AchievementRewardReq, row.Index, (Action<AchievementRewardResp>)(_ => ShowReward(row)));
    }

    /// <summary>
    /// The claimed row is passed along because Init may put another one in the field before the
    /// popup is filled.
    /// </summary>
    private void ShowReward(AchievementTable row)
    {
        Init(treasureType_);
        UIManager.OpenUI<uRewardPopup>(eUIType.lobby_RewardPopup, popup =>
        {
            if (popup == null) return;
            popup.SetTitle(RewardTitle);
            popup.SetRewards(new Rewards { Items = [new() { Id = row.RewardIndex, Count = row.RewardNum }] }, null, false);
            // The count is read after the claim, so going on is offered just while the goal is
            // still met.
            if (Count >= row.DataValue2) popup.SetContinueButton(Texts.OnceMore, OnReward);
        });
    }
}

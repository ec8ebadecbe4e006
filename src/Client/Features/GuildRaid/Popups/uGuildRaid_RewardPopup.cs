using System.Collections;
using System.Numerics;
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>What the player has got for his part in the raid, and for its outcome.</summary>
[Template("uis/kor/lobby/guild_raid_reward_popup")]
public partial class uGuildRaid_RewardPopup : GuildPopup, ILook
{
    public class Param
    {
        public bool isSuccess;
        public GuildRaidRewardResp? rewardResp;
    }

    private const float BossSize = 210, Width = 222, Haste = 14;

    private static readonly Color dusk = Color.Hex("8FA6DC"), coolLight = Color.Hex("6E8CE0");

    [Ui] private Image boss_, place_;
    [Ui] private SceneObject successObj_, contributionObj_, outcomeObj_;
    [Ui] private QelText successTitle_, contributionItemName_, successItemName_;
    [Ui] private ItemRow contributionItemSlot_, successItemSlot_;
    private Param result = new();

    Box ILook.Look() => ResultSheet(Title(out successTitle_), OnClose, Row(
        Place(Picture(out boss_).At(Alignment.LowerCenter, 0, -6, BossSize, BossSize)).Before(out place_).Clipped().Width(Width),
        Panel(Note("contribution"), Rewards(out contributionItemSlot_, 96), Label(out contributionItemName_))
            .Center()
            .Width(Width)
            .Height(BossSize)
            .As(out contributionObj_),
        Panel(Note("outcome"), Rewards(out successItemSlot_, 96), Label(out successItemName_))
            .Center()
            .Width(Width)
            .Height(BossSize)
            .As(out outcomeObj_)).Center().As(out successObj_));

    public override IEnumerator OnOpenUI(object? param)
    {
        result = param as Param ?? new();
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        SetRewardInfo();
        ShowBoss();
        QelUISoundPlayer.PlaySound(eUISound.UIOpen_Reward, false);
    }

    public void SetRewardInfo()
    {
        successObj_.SetActive(result.rewardResp is not null);
        successTitle_.SetSystemString(result.isSuccess ? uGuildRaid_Contribution_Slot.WonText : uGuildRaid_Contribution_Slot.LostText);
        if (result.rewardResp is not { } paid)
        {
            QelDebug.Log("<color=yellow>GuildRaid - Win</color> reward resp is null!");
            return;
        }
        SetReward(contributionObj_, contributionItemSlot_, contributionItemName_, paid.ContribRewardId, paid.ContribRewardCount);
        SetReward(outcomeObj_, successItemSlot_, successItemName_, paid.WinLoseRewardId, paid.WinLoseRewardCount);
    }

    /// <summary>Who has escaped hurries out of a dim picture, and nothing is golden.</summary>
    private void ShowBoss()
    {
        bool won = result.isSuccess;
        foreach (var part in successTitle_.Transform.Parent!.Children)
            if (part != successTitle_.Transform) part.SceneObject.SetActive(won);
        if (!won && SceneObject.GetComponentInChildren<Radiance>() is { } light) light.Tint(coolLight);
        if (GuildRaid.instance.SelectedTable is not { } row) return;
        var boss = GuildRaid.instance.Boss;
        Icon?.GetIcon(boss.Dungeon.IconFolder, row.RaidImage, boss_);
        Looks.ShowPlace(place_, boss.Dungeon.DungeonResources, won ? Looks.Undimmed : 0.7f, Looks.DenView);
        boss_.Color = won ? Color.White : dusk;
        boss_.Transform.LocalScale = won ? new(1, 1, 1) : new(-0.85f, 0.85f, 1);
        boss_.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, won ? 0 : -Haste * Angles.Degree);
        boss_.SceneObject.Rect.AnchoredPosition = boss_.SceneObject.Rect.AnchoredPosition with { X = won ? 0 : Width / 4 };
    }

    private static void SetReward(SceneObject place, ItemRow card, QelText itemName, int itemIndex, int count)
    {
        place.SetActive(itemIndex > 0);
        if (itemIndex < 1) return;
        card.ShowRewards((itemIndex, count));
        itemName.SetLevelString(ItemTable.GetData(itemIndex).ItemName);
    }
}

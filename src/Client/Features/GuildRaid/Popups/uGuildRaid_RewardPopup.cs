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

    private const float BossSize = 286, PictureWidth = 352, Haste = 8, Sway = 24;

    [Ui] private Image boss_, place_;
    [Ui] private SceneObject dizzy_, successObj_, contributionObj_, outcomeObj_;
    [Ui] private QelText successTitle_, contributionItemName_, successItemName_, bossHp_, myScore_, guildScore_;
    [Ui] private Image bossHpBar_;
    [Ui] private ItemRow contributionItemSlot_, successItemSlot_;
    private Param result = new();

    Box ILook.Look() => ResultSheet(Title(out successTitle_), OnClose, Row(
        Column(
            Place(Picture(out boss_).At(Alignment.LowerCenter, 0, -6, BossSize, BossSize), Dizzy().As(out dizzy_))
                .Before(out place_)
                .Clipped()
                .Width(PictureWidth)
                .Height(BossSize + 8),
            GuildRaidBossBar.Health(out bossHpBar_, out bossHp_)
        ).Width(PictureWidth),
        Column(
            Panel(Fact("GuildRaidProgress.mine", out myScore_), Fact("GuildRaidProgress.guild", out guildScore_)).Tight(),
            Row(
                Prize("contribution", out contributionItemSlot_, out contributionItemName_).As(out contributionObj_),
                Prize("outcome", out successItemSlot_, out successItemName_).As(out outcomeObj_)
            ).Grow()
        ).Grow()).As(out successObj_));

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

    private static Box Prize(string why, out ItemRow card, out QelText itemName) =>
        Panel(Note(why), Rewards(out card, 96), Label(out itemName, name: "itemName")).Center().Grow();

    /// <summary>Stars around a head that has had enough.</summary>
    private static Box Dizzy() => Place(
        Picture("star").At(Alignment.UpperCenter, -104, -66, 38, 38),
        Picture("star").At(Alignment.UpperCenter, -50, -18, 30, 30),
        Picture("star").At(Alignment.UpperCenter, 52, -14, 30, 30),
        Picture("star").At(Alignment.UpperCenter, 108, -58, 38, 38)
    );

    /// <summary>The beaten one sways on his feet. Who has escaped turns away, and nothing shines.</summary>
    private void ShowBoss()
    {
        bool won = result.isSuccess;
        foreach (var part in successTitle_.Transform.Parent!.Children)
            if (part != successTitle_.Transform) part.SceneObject.SetActive(won);
        if (SceneObject.GetComponentInChildren<Radiance>(includeInactive: true) is { } light) light.SceneObject.SetActive(won);
        var raid = GuildRaid.instance;
        ShowLifeLeft(won);
        myScore_.text = Utill.GetNumericString(raid.MyContributionScore);
        guildScore_.text = Utill.GetNumericString(raid.CurrentDamageStack);
        if (raid.SelectedTable is not { } row) return;
        BossColours.Show(place_, raid.Boss.Dungeon);
        if (won) Looks.Show(boss_, IconAtlases.Presenting(raid.Boss.Unit.Skin, "beaten"));
        else Icon?.GetIcon(raid.Boss.Dungeon.IconFolder, row.RaidImage, boss_);
        dizzy_.SetActive(won);
        boss_.Rect.SizeDelta = new(won ? BossSize * 1.375f : BossSize, BossSize);
        boss_.Transform.LocalScale = won ? new(1, 1, 1) : new(-0.94f, 0.94f, 1);
        boss_.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, (won ? Sway : -Haste) * Angles.Degree);
    }

    private void ShowLifeLeft(bool won)
    {
        long life = GuildRaid.instance.Boss.MaxHP, left = won ? 0 : Math.Max(0, life - GuildRaid.instance.CurrentDamageStack);
        (bossHp_.text, bossHpBar_.Fill) =
            ($"{Utill.GetNumericString(left)} / {Utill.GetNumericString(life)}", (float)left / Math.Max(life, 1));
    }

    private static void SetReward(SceneObject place, ItemRow card, QelText itemName, int itemIndex, int count)
    {
        place.SetActive(itemIndex > 0);
        if (itemIndex < 1) return;
        card.ShowRewards((itemIndex, count));
        itemName.SetLevelString(ItemTable.GetData(itemIndex).ItemName);
    }
}

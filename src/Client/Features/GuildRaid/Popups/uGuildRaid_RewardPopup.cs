/*
 * Shows how a raid ended, with the player's prizes, the damage dealt and a picture of the guild
 * with the boss. OnOpenUI stores the Param, and OnShowUI then fills the prizes from it and the
 * rest from the shared raid and guild state. The outcome comes from the Param's isSuccess, which
 * picks the heading, ribbon, light, picture and health figures. A missing reward answer hides the
 * panel with prizes and damage, but the heading and the picture are still set.
 */
using System.Collections;
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>What the player has got for his part in the raid, and for its outcome.</summary>
[Template("uis/kor/lobby/guild_raid_reward_popup"), Window(eUIType.lobby_GuildRaidRewardPopup)]
public partial class uGuildRaid_RewardPopup : GuildPopup, ILook
{
    public class Param
    {
        public bool isSuccess;
        public GuildRaidRewardResp? rewardResp;
    }

    private const float PrizeSize = 132, Fled = 250, Away = 0.62f;
    /// <summary>
    /// The most figures besides the boss in the picture. Guild members come first, then the skins
    /// from PartyField, then the player. Skins missing from the table and repeats go before the
    /// cut, so 5, 5, 7, 9, 3, 2 gives 5, 7, 9, 3.
    /// </summary>
    private const int MostCheering = 4;

    [Set] private Image place_ = null!;
    [Ui] private Image boss_, ribbon_, bossHpBar_;
    [Set] private SceneObject light_ = null!;
    [Ui] private SceneObject successObj_, contributionObj_, outcomeObj_;
    [Ui] private QelText successTitle_, contributionItemName_, successItemName_, bossHp_, myScore_, guildScore_, guildName_;
    [Ui] private ItemRow contributionItemSlot_, successItemSlot_;
    [Ui] private Transform emblemTrans_;
    private uGuildEmblem? emblem_;
    /// <summary>
    /// Starts as an empty result, so the methods that read it need no null check.
    /// </summary>
    private Param result = new();

    Box ILook.Look()
    {
        place_ = PartyField.Lay();
        var prizes = Row(
            Prize("contribution", out contributionItemSlot_, out contributionItemName_).As(out contributionObj_),
            Prize("outcome", out successItemSlot_, out successItemName_).As(out outcomeObj_)
        );
        var page = OpenPage(Row(
                Place(
                    Picture(out boss_, "none").At(Alignment.MiddleCenter, 150, 120, Fled, Fled),
                    Row(Place(out emblemTrans_).Size(104), Title(out guildName_).Edged().Hug()).At(Alignment.UpperLeft, 8, -8, 480, 110)
                ).Grow(),
                Column(
                        Space(),
                        ResultHeading.WithWords(out successTitle_, out ribbon_),
                        Column(
                                prizes.Height(PrizeSize + 96),
                                Column(
                                        Note("uGuildRaid_Board.damage"),
                                        GuildRaidBossBar.Health(out bossHpBar_, out bossHp_),
                                        Fact("GuildRaidProgress.mine", out myScore_),
                                        Fact("GuildRaidProgress.guild", out guildScore_)
                                    )
                                    .Tight()
                            )
                            .On("window")
                            .Pad(24, 26)
                            .As(out successObj_),
                        Buttons(Button(OnClose, "Kit.Confirm").Main()),
                        Space()
                    )
                    .Width(540)
            )
            .Grow());
        page.Element.GetComponent<LayoutGroup>()!.Padding = new(PageEdge, PageEdge, 16, 12);
        light_ = Radiance.Under(page.Element, new(346, 190), 1000).SceneObject;
        // The page arranges its children with a layout group; the light must stay out of that, or
        // it would take up room beside the columns.
        light_.AddComponent<LayoutElement>().IgnoresLayout = true;
        return page;
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        // With no Param the result is an empty one, shown as a lost raid without prizes, and
        // nothing is left over from an earlier opening.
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
        // Despite its name, this panel depends on the answer and not on success: a lost raid with
        // rewards shows it too.
        successObj_.SetActive(result.rewardResp is not null);
        successTitle_.SetSystemString(result.isSuccess ? uGuildRaid_Contribution_Slot.WonText : uGuildRaid_Contribution_Slot.LostText);
        if (result.rewardResp is not { } paid)
        {
            QelDebug.Log("<color=yellow>GuildRaid - Win</color> reward resp is null!");
            return;
        }
        // The two prizes are independent, so one may be hidden while the other is shown.
        SetReward(contributionObj_, contributionItemSlot_, contributionItemName_, paid.ContribRewardId, paid.ContribRewardCount);
        SetReward(outcomeObj_, successItemSlot_, successItemName_, paid.WinLoseRewardId, paid.WinLoseRewardCount);
    }

    private static Box Prize(string why, out ItemRow card, out QelText itemName) =>
        Panel(Note(why), Rewards(out card, PrizeSize), Heading(out itemName, name: "itemName")).Tight().Center().Grow();

    /// <summary>The guild's fighters stand around the beaten boss, or sit there while he flies away.</summary>
    private void ShowBoss()
    {
        bool won = result.isSuccess;
        light_.SetActive(won);
        ribbon_.Sprite = won ? "panel/arch" : "panel/arch-lost";
        var (raid, guild) = (GuildRaid.instance, Guild.instance.MyGuildRecord);
        if (guild is not null) uGuildEmblem.Show(ref emblem_, emblemTrans_, guild.Image);
        // Emptied without a guild record, so that no earlier name stays on the page.
        guildName_.text = guild is null ? "" : guild.Name.AsPlain();
        ShowDamage();
        myScore_.text = Utill.GetNumericString(raid.MyContributionScore);
        guildScore_.text = Utill.GetNumericString(raid.CurrentDamageStack);
        // The separate boss picture is for the lost raid, where he flies away; after a win he is
        // part of the place's picture.
        boss_.SceneObject.SetActive(!won && raid.SelectedTable is not null);
        // Everything below needs the raid's row; names, scores and health are already filled in by
        // now.
        if (raid.SelectedTable is not { } row) return;
        string place = raid.Boss.Dungeon.DungeonResources;
        // A small guild brings all that the player has.
        int[] party =
        [
            .. Guild.instance.GuildUserList.Select(static member => member.Image)
                .Concat(PartyField.SkinsOf(DungeonType.Guild_Raid))
                .Append(Qel.Logics.User.instance.Profile.Image)
                .Where(static skin => UnitSkinTable.table_.FindData(skin) is not null)
                .Distinct()
                .Take(MostCheering),
        ];
        SceneObject.GetOrAddComponent<ThemeColour>().Colour = BossColours.Of(raid.Boss.Dungeon);
        // After a win the fallen boss's skin leads the list, followed by the party, up to five in
        // all. After a loss the party is alone and the picture is grey.
        PartyField.Show(
            place_,
            won ? PictureKinds.FallenBoss.At(place, [raid.Boss.Unit.Skin, .. party]) : PictureKinds.BeatenParty.At(place, party),
            isGrey: !won
        );
        if (won) return;
        Icon?.GetIcon(raid.Boss.Dungeon.IconFolder, row.RaidImage, boss_);
        // The negative width mirrors the boss, and both sides shrink to 0.62, so his field of 250
        // looks 155 wide.
        boss_.Transform.LocalScale = new(-Away, Away, 1);
    }

    private void ShowDamage()
    {
        // A win counts as the boss's full health whatever the damage stack says, and a loss is
        // capped at it. With a health of 1000, a lost raid with 400 dealt shows 400 / 1000 and a
        // bar of 0.4. The divisor is at least 1, so a health of 0 gives an empty bar instead of a
        // division by zero.
        long life = GuildRaid.instance.Boss.MaxHP, dealt = result.isSuccess ? life : Math.Min(life, GuildRaid.instance.CurrentDamageStack);
        (bossHp_.text, bossHpBar_.Fill) =
            ($"{Utill.GetNumericString(dealt)} / {Utill.GetNumericString(life)}", (float)dealt / Math.Max(life, 1));
    }

    private static void SetReward(SceneObject place, ItemRow card, QelText itemName, int itemIndex, int count)
    {
        // An item number below 1 means no such prize, and its whole panel goes, caption included.
        // The count is not looked at.
        place.SetActive(itemIndex > 0);
        if (itemIndex < 1) return;
        card.ShowRewards((itemIndex, count));
        itemName.SetLevelString(ItemTable.GetData(itemIndex).ItemName);
    }
}

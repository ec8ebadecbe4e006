using Host;
using Qel.Consts;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using static Kit;
using TimeEvent = QelNotify.TimeEvent;

/// <summary>What opening a raid costs the guild, beside what the guild has.</summary>
public class GuildRaidCost : QelUIScenelet, ILook
{
    [Ui] private QelText activeCostName1_, activeCost1_, activeCostName2_, activeCost2_, haveGuildDonateItem_, haveGuildGold_;
    [Ui] private Image activeCostImg1_, activeCostImg2_;

    Box ILook.Look() => Column(
        Row(Note("cost").Grow(), Note("stock").Right()).Pad(14, 0),
        Strip(
            Picture(out activeCostImg1_, size: 30),
            Label(out activeCostName1_),
            Value(out activeCost1_).Grow(),
            Note(out haveGuildDonateItem_).Right()
        ).On("inset"),
        Strip(
            Picture(out activeCostImg2_, size: 30),
            Label(out activeCostName2_),
            Value(out activeCost2_).Grow(),
            Note(out haveGuildGold_).Right()
        ).On("inset")).Tight();

    public void SetActiveCost(DungeonTable dungeon)
    {
        var (cost, guild) = (GuildRaidRules.CostOf(dungeon), Guild.instance.MyGuildRecord);
        activeCostImg1_.Enabled = activeCostImg2_.Enabled = cost is not null;
        if (cost is null)
        {
            QelDebug.Log($"ItemDropTable is null! [ index : {dungeon.NeedItem} ]");
            activeCost1_.text = activeCost2_.text = "";
            return;
        }
        Show(
            cost.RewardIndex01,
            cost.RewardINum01,
            guild?.GuildItem,
            activeCostImg1_,
            activeCostName1_,
            activeCost1_,
            haveGuildDonateItem_
        );
        Show(cost.RewardIndex02, cost.RewardINum02, guild?.GuildGold, activeCostImg2_, activeCostName2_, activeCost2_, haveGuildGold_);
    }

    private void Show(int item, int price, int? held, Image icon, QelText name, QelText amount, QelText stock)
    {
        QelIcon.ShowItem(item, icon);
        name.SetLevelString(ItemTable.GetData(item).ItemName);
        (amount.text, amount.Color) = (Utill.GetNumericString(price), held < price ? QelColor.notEnoughTextColor : Theme.Cream);
        stock.text = held is { } count ? Utill.GetNumericString(count) : "";
    }
}

/// <summary>The scores of a running raid, which it follows by itself.</summary>
public class GuildRaidProgress : QelScenelet, ILook
{
    private const int FightingText = 1300278;

    [Ui] private QelText myScore_, guildScore_, joinPartyText_;

    /// <summary>For whoever shows more of the raid, such as its time.</summary>
    public Action? Refreshed { get; set; }

    private static GuildRaid Logic => GuildRaid.instance;

    Box ILook.Look() =>
        Column(
                Fact("mine", out myScore_),
                Fact("guild", out guildScore_),
                Note(out joinPartyText_)
            )
            .Tight();

    public void RefreshProgress()
    {
        myScore_.text = Utill.GetNumericString(Logic.MyContributionScore);
        guildScore_.text = Utill.GetNumericString(Logic.CurrentDamageStack);
        joinPartyText_.SceneObject.SetActive(Logic.eGuildRaidStatus == GuildRaid.GuildRaidStatus.GuildRaid_Progress);
        joinPartyText_.SetSystemString(FightingText, Logic.GuildRaidBattleCount);
        Refreshed?.Invoke();
    }

    protected override void OnEnabled()
    {
        Listen<TimeEvent>(OnTimeEvent);
        Listen<UpdateUIOfCheat>(OnCheatUpdate);
    }

    protected override void OnDisabled() => ListenNoMore();

    private void OnTimeEvent(TimeEvent tick)
    {
        if (tick.interval == 1 && !Logic.EndCoolDown()) RefreshProgress();
    }

    private void OnCheatUpdate(UpdateUIOfCheat _) => myScore_.text = GuildWords.OutOf(Logic.MyBattleCount, ItemConst.GuildRaidTicketMax);
}

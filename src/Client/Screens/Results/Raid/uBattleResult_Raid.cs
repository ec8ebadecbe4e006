using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;
using User = Qel.Logics.User;

/// <summary>Who dealt how much in a raid, and what each got for it.</summary>
[Template("uis/kor/battle/battleresult_raid"), Window(eUIType.battle_Result_Raid)]
public partial class uBattleResult_Raid : RaidResultWindow, ILook
{
    [Ui] private List<uBattleResult_Raid_Slot> scroll_;

    protected override IRaidLogic Logic => Raid.instance;

    protected override eMainViewType View => eMainViewType.RaidView;

    Box ILook.Look() =>
        Sheet(Outcome(ResultTexts.VictoryText, ResultTexts.DefeatText), Several(out scroll_, Raid.MaxRaidPartyMember));

    protected override void ShowMembers(List<RaidStatistic> lines, bool isVictory, Rewards? rewards)
    {
        foreach (var (place, slot) in scroll_.Index())
        {
            if (!slot.ShowIf(place < lines.Count)) continue;
            slot.IsRanked = lines.Count > 1;
            slot.Init(lines[place], isVictory, lines[place].Player.UserID == User.MyId ? rewards : null);
        }
    }
}

[Template("uis/kor/battle/battleresult_raid_slot")]
public partial class uBattleResult_Raid_Slot : Component, ILook
{
    [Ui] private RankMedals objectRank_;
    [Ui] private PlayerFace transUserIcon_;
    [Ui] private QelText textLevel_, textName_, textDamage_;
    [Ui] private UIProgressbar progressDamage_;
    [Ui] private uGrid gridRewards_;
    [Ui] private SceneObject objectRewardEmpty, ranks_;

    private readonly List<uBattleEntry_RewardSlot> listReward = [];

    /// <summary>Whether the lines have a place for the medals.</summary>
    public bool IsRanked { set => ranks_.SetActive(value); }

    Box ILook.Look() => Strip(
        Layers(Widget(out objectRank_)).Width(56).As(out ranks_),
        Widget(out transUserIcon_),
        Column(Row(Note(out textLevel_), Value(out textName_).Grow()), Gauge(out progressDamage_), Value(out textDamage_).Tint(Theme.Gold))
            .Tight()
            .Grow(),
        Layers(Cards(out gridRewards_, 76), Row(Tag(Note("missed"))).Right().As(out objectRewardEmpty)).Width(250))
        .Width(688).Height(104);

    public void Init(RaidStatistic line, bool isVictory, Rewards? rewards)
    {
        var profile = line.Player.UserProfile;
        PartyCard.SetLevelString(textLevel_, profile.Level);
        textName_.text = profile.Nickname.AsPlain();
        textDamage_.text = Utill.GetNumericString(line.DamageValue);
        progressDamage_.Value = line.DamagePercent;
        textName_.Color = profile.Id == User.MyId ? Theme.Gold : Theme.Cream;
        transUserIcon_.Show(profile.Image);
        objectRank_.SceneObject.SetActive(line.RankIndex >= 0);
        objectRank_.Show(line.RankIndex + 1);
        bool isListed = profile.Id != User.MyId || BattleSystem.RaidEnd.IsMailed(rewards);
        var won = !isVictory ? null : isListed ? Listed(profile.Id) : rewards is not null ? Own(rewards) : null;
        objectRewardEmpty.SetActive(won is null);
        SetRewards(won ?? MissedRewards());
    }

    private static List<(int Item, int Count)> Own(Rewards rewards) =>
    [
        .. rewards.EquipItems?.Select(static piece => (piece.Id, 1)) ?? [],
        .. rewards.Items?.OfType<Qel.Shared.Item>().Select(static item => (item.Id, item.Count)) ?? [],
        (rewards.GameMoney > 0 ? ItemCode.Gold : 0, (int)rewards.GameMoney),
    ];

    private static List<(int Item, int Count)>? Listed(long userId) =>
        BattleRewardsSave.instance.GetMultiplayGameRewardInfo(userId) is { } info
            ? info.Rewards?.ConvertAll(static reward =>
                (Qel.Helpers.ItemHelper.GetRewardItemTable(reward.Type, reward.Id)?.Index ?? 0, reward.Count)
            )
                ?? []
            : null;

    /// <summary>What a win would have brought.</summary>
    private static List<(int Item, int Count)> MissedRewards() =>
        Raid.GetRaidDungeonDropTable(DungeonTable.table_.FindData(Dungeon.instance.BattleDungeonIndex)) is { } drop
            ? [(drop.WinItemIndex01, 0), (drop.WinItemIndex02, 0)]
            : [];

    /// <summary>Like things share a card.</summary>
    private void SetRewards(List<(int Item, int Count)> all)
    {
        var rewards = all.Where(static reward => reward.Item > 0)
            .GroupBy(static reward => reward.Item, static (item, like) => (item, like.Sum(static one => one.Count)))
            .ToList();
        while (listReward.Count < rewards.Count) listReward.Add(EntryCard.Make<uBattleEntry_RewardSlot>(gridRewards_.Transform));
        foreach (var (place, card) in listReward.Index())
        {
            var (item, count) = rewards.ElementAtOrDefault(place);
            card.Init(item, isEventItem: false);
            if (count > 1) card.SetCount(count);
        }
    }
}

using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

public partial class Battle
{
    /// <summary>What the last battle has earned.</summary>
    public int Stars { get; set; }

    /// <summary>Only there while they are being applied; the result screens read <see cref="BattleRewardsSave"/>.</summary>
    public Rewards? Rewards { get; private set; }
    public List<UnitReward> RewardsCatalog { get; } = [];

    /// <summary>The heroes of the party that was chosen for the battle.</summary>
    internal static List<Objects.Hero> Fighters =>
        Party.instance.GetPartyHeroObjects(Dungeon.instance.BattleDungeonType, Dungeon.instance.GetDungeonPartyIndex());

    public void SetRewards(Rewards? rewards, List<int>? catalogMonsters, int mazeBoxID)
    {
        QelDebug.Log("<color=orange>Battle.SetRewards</color>");
        BattleRewardsSave.instance.SaveRewards(rewards, catalogMonsters);
        ClearRewards();
        if (rewards is null) return;
        if (Flag.IsOn(eFlag.continuousBattle))
        {
            ContinuousBattle.instance.SetRewards(rewards);
            ContinuousBattle.instance.SetCatalogMonsters(catalogMonsters);
            ContinuousBattle.instance.SetMazeBox(mazeBoxID);
        }
        Rewards = rewards;
        RewardsCatalog.AddRange(BattleRewardsSave.instance.UnitCatalog);
        ProgressAllRewards();
        ClearRewards();
    }

    public void ProgressAllRewards()
    {
        if (Rewards is not { } rewards) return;
        QelDebug.Log("<color=orange><b>ProgressAllRewards!!</b></color>");
        var user = User.instance;
        user.AddExp(rewards.UserExp);
        ContentHelper.CalCulateUserLevelProgress(user.Level, user.Exp, out long within, out long needed, out _);
        QelDebug.Log($"<color=orange>User exp added!</color> (Level: {user.Level}, Exp: {within}/{needed})");

        foreach (var hero in Fighters)
        {
            // What the server has told of the hero meanwhile includes this battle.
            if (hero.LevelUpAction is { } told) told();
            else hero.GainExp(rewards.HeroExp);
        }
        QelDebug.Log($"<color=white>Battle heroes gained exp</color>: {rewards.HeroExp} "
            + $"(DungeonType: {Dungeon.instance.BattleDungeonType}, PartyIndex: {Dungeon.instance.GetDungeonPartyIndex()})");

        Helpers.ItemHelper.ProcessRewards(rewards, true);
        RewardsCatalog.ForEach(Hero.instance.AddCatalogMonster);
    }

    public void ClearRewards()
    {
        Rewards = null;
        RewardsCatalog.Clear();
    }
}

namespace Server.Features;

/// <summary>Rolls the drop row of a game's stage. Buffs raise its gold and experience, but not the prize for the first win.</summary>
internal static class Drops
{
    /// <param name="share">How much of every amount is paid.</param>
    /// <param name="instead">Takes what is won, which isn't handed over then.</param>
    public static GameEndResp Pay(Player player, OpenGame game, bool isFirstWin, int reason, float share = 1, bool countsMonsters = true,
        DungeonDropTable? ownRow = null, Action<List<Prize>>? instead = null)
    {
        if ((ownRow ?? DungeonDropTable.table_.FindData(game.Stage.Droplink)) is not { } row) return new() { Rewards = new() };
        var boost = Buffs.Spend(player, game.Stage.eDungeonType);
        var chance = player.Realm.Chance;
        int userExp = boost.Raise(BuffItemType.AccountExp, row.GetUserExp);
        (int Item, float Chance, int Least, int Most)[] drops =
        [
            (row.FirstWinItemIndex, isFirstWin ? 1 : 0, row.FirstWinItemCount, row.FirstWinItemCount),
            (ItemCode.Gold, 1, boost.Raise(BuffItemType.Gold, row.GoldMin), boost.Raise(BuffItemType.Gold, row.GoldMax)),
            (row.WinItemIndex01, row.ItemDropProb01, row.ItemDropMin01, row.ItemDropMax01),
            (row.WinItemIndex02, row.ItemDropProb02, row.ItemDropMin02, row.ItemDropMax02),
            (row.WinItemIndex03, row.ItemDropProb03, row.ItemDropMin03, row.ItemDropMax03),
            (row.WinItemIndex04, row.ItemDropProb04, row.ItemDropMin04, row.ItemDropMax04),
            (row.WinItemIndex05, row.ItemDropProb05, row.ItemDropMin05, row.ItemDropMax05),
            (ItemCode.UserExp, 1, userExp, userExp),
        ];
        var prizes = drops.Where(drop => drop.Item > 0 && chance.Happens(drop.Chance))
            .Select(drop => new Prize(drop.Item, (int)((double)share * chance.Between(drop.Least, drop.Most))))
            .Where(static prize => prize.Count > 0).ToList();
        instead?.Invoke(prizes);
        var rewards = player.Grant(instead is null ? prizes : [], reason);
        rewards.HeroExp = (int)((double)share * boost.Raise(BuffItemType.HeroExp, Math.Max(0, row.GetHeroExp)));
        player.GainHeroExp(game.Party, rewards.HeroExp);
        List<int> monsters = [.. row.Monsters().Where(_ => countsMonsters && chance.Happens(share * row.UnitInfoProb))];
        player.CountMonsters(monsters);
        return new() { Rewards = rewards, CatalogMonsters = monsters };
    }
}

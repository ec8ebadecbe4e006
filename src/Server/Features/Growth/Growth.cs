

namespace Server.Features;

/// <summary>What a hero was given has brought him to a higher level.</summary>
internal sealed record HeroRaised : Deed;

/// <summary>A hero's steps: level, stars, rank, transcending and awakening. The client pays by the same rows.</summary>
internal sealed class Growth : Feature
{
    protected override void Open()
    {
        On<HeroExpReq>(LevelUp);
        On<HeroEvolveReq>(Evolve);
        On<HeroRankUpReq>(RankUp);
        On<HeroUpgradeReq>(Transcend);
        On<HeroAwakeReq>(Awaken);
    }

    private static HeroExpResp LevelUp(Player player, HeroExpReq request)
    {
        var hero = player.Growing(request.HeroId);
        Require(!hero.IsAtLevelCap, ResultCode.MaxOver);
        var materials = player.GiveUpHeroes(request.Materials, hero.HeroId);
        Require(materials.Count <= GrowthRules.MostLevelUpMaterials && !materials.Exists(static spent => spent.Row.eBattleType.IsRankUpMaterial()));
        var (exp, gold) = GrowthRules.Worth(hero.Row.eBattleType, materials.Select(static spent => (spent.Row.eBattleType, (int)spent.Evolve, spent.Exp)));
        if (gold > 0) player.Pay(ItemCode.Gold, gold, Reason.HeroExp);
        int level = hero.Level;
        HeroRules.GainExp(hero, exp);
        if (hero.Level > level) player.Report(new HeroRaised());
        return new() { HeroId = hero.HeroId, Level = hero.Level, Exp = hero.Exp, Materials = request.Materials, UseGold = gold };
    }

    private static HeroEvolveResp Evolve(Player player, HeroEvolveReq request)
    {
        var hero = player.Growing(request.HeroId);
        Require(hero.Evolve < HeroRules.MaxEvolve, ResultCode.MaxOver);
        Require(hero.IsAtLevelCap, ResultCode.InsufficientHeroLevel);
        player.PayStep(HeroRules.GrowthRow(GrowthType.Evolution, hero.Row.eBattleType, hero.Evolve), Reason.HeroEvolution);
        (hero.Evolve, hero.Level, hero.Exp) = (hero.Evolve + 1, 1, 0);
        AddUnlockedSkills(hero);
        var skin = hero.Evolve == HeroRules.MaxEvolve ? GrantSkin(player, hero.Row.EvolveSkin, Reason.HeroEvolution) : null;
        return new() { HeroId = hero.HeroId, NewHero = hero, SkinItem = skin };
    }

    private HeroRankUpResp RankUp(Player player, HeroRankUpReq request)
    {
        var hero = player.Growing(request.HeroId);
        Require(hero.Rank < HeroRules.RankCap(hero.Evolve), ResultCode.MaxOver);
        var materials = player.GiveUpHeroes(request.Materials, hero.HeroId);
        Require(materials.Count == 1 + GrowthRules.HelpersForRank(hero.Rank) && materials.Exists(twin => twin.Unit == hero.Unit)
            && materials.TrueForAll(helper => GrowthRules.HelpsToRank(hero.Row, helper.Row)));
        player.PayStep(HeroRules.GrowthRow(GrowthType.RankUp, hero.Row.eBattleType, hero.Rank), Reason.HeroRankUp);

        bool success = Chance.Happens(GrowthRules.RankUpOdds(hero.Rank, hero.Row.Tier, hero.CubeEnchantBonus).Total);
        if (success) (hero.Rank, hero.EnchantBonus, hero.CubeEnchantBonus) = (hero.Rank + 1, 0, 0);
        else hero.CubeEnchantBonus++;
        AddUnlockedSkills(hero);
        return new()
        {
            Successed = success, Rank = hero.Rank, EnchantBonus = hero.EnchantBonus, CubeEnchantBonus = hero.CubeEnchantBonus, Materials = request.Materials,
            SkinItem = hero.Rank == HeroRules.MaxRank ? GrantSkin(player, hero.Row.RankSkin, Reason.HeroRankUp) : null,
        };
    }

    private HeroUpgradeResp Transcend(Player player, HeroUpgradeReq request)
    {
        var hero = player.Growing(request.HeroId);
        Require(hero.Evolve >= HeroRules.MaxEvolve, ResultCode.InsufficientHeroEvolve);
        Require(hero.IsAtLevelCap, ResultCode.InsufficientHeroLevel);
        if (hero.Upgrade < HeroRules.MaxEvolve)
        {
            Require(request.MaterialHeroId == 0, ResultCode.InsufficientHeroUpgrade);
            player.PayStep(HeroRules.GrowthRow(GrowthType.BeyondLevel, hero.Upgrade), Reason.HeroUpgrade);
            hero.Upgrade++;
        }
        else TryBeyondLimit(player, hero, request.MaterialHeroId);
        return new() { HeroId = hero.HeroId, Upgrade = hero.Upgrade, LimitBeyondBonus = hero.LimitBeyondBonus };
    }

    private void TryBeyondLimit(Player player, Hero hero, long twin)
    {
        Require(hero.Row.Tier >= GrowthRules.TopTier && hero.Upgrade < HeroRules.MaxLimitTranscend, ResultCode.MaxOver);
        Require(player.GiveUpHeroes([twin], hero.HeroId)[0].Unit == hero.Unit);
        player.PayStep(HeroRules.GrowthRow(GrowthType.LimitBeyondLevel, GrowthRules.LimitStep(hero.Upgrade)), Reason.HeroLimitBeyond);
        if (Chance.Happens(GrowthRules.LimitOdds(hero.Upgrade, hero.Row.Tier, hero.LimitBeyondBonus).Total))
            (hero.Upgrade, hero.LimitBeyondBonus) = (hero.Upgrade + 1, 0);
        else hero.LimitBeyondBonus++;
    }

    private static HeroAwakeResp Awaken(Player player, HeroAwakeReq request)
    {
        var hero = player.Growing(request.HeroId);
        var unit = GrowthRules.Awakened(hero.Row) ?? throw Refuse(ResultCode.ErrHeroUnit);
        Require(hero.Rank >= HeroRules.MaxRank, ResultCode.InsufficientHeroRank);
        if (GrowthRules.AwakensToMyth(hero.Row))
        {
            var twin = player.GiveUpHeroes([request.MaterialHeroId], hero.HeroId)[0];
            Require(twin.Unit == hero.Unit && twin.Evolve >= HeroRules.MaxEvolve && twin.Rank >= HeroRules.RankCap(twin.Evolve));
        }
        player.PayStep(HeroRules.GrowthRow(GrowthType.HeroAwake, hero.Row.Tier), Reason.HeroEvolution);

        hero.Skills = SkillsAs(unit, hero);
        (hero.Unit, hero.Level, hero.Exp, hero.Rank, hero.Skin, hero.EnchantBonus, hero.CubeEnchantBonus) = (unit.Index, 1, 0, 0, 0, 0, 0);
        if (!player.Catalog.Heroes.Contains(unit.Index)) player.Catalog.Heroes.Add(unit.Index);
        return new() { NewHero = hero, PrivateEquip = GiveKeepsake(player, hero) };
    }

    /// <summary>The new unit's skills keep the levels that were paid for.</summary>
    private static Skills SkillsAs(UnitTable unit, Hero hero)
    {
        Skills skills = HeroRules.StartingSkills(unit, hero.Evolve), old = hero.Skills ?? new();
        foreach (var (now, before) in new[] { (skills.Active, old.Active), (skills.Active2, old.Active2), (skills.Ultimate, old.Ultimate), (skills.Rank, old.Rank), (skills.Line, old.Line) })
            now?.Level = before?.Level ?? 1;
        skills.Potentiality = old.Potentiality ?? skills.Potentiality;
        return skills;
    }

    /// <summary>The one that he wears becomes that of his new self, with all that was put into it. Who wears none gets a new one.</summary>
    private static EquipItem? GiveKeepsake(Player player, Hero hero)
    {
        if (ItemRules.KeepsakeOf(hero.Unit) is not { } keepsake) return null;
        int at = hero.Gears?.FindIndex(static gear => gear is not null && ItemTable.GetData(gear.Id).eSubType == ItemSubType.Private) ?? -1;
        if (at < 0) return player.Grant(keepsake.Index, 1, Reason.HeroEvolution).EquipItems![0];
        var piece = hero.Gears![at];
        hero.Gears[at] = null!;
        piece.Id = keepsake.Index;
        player.Equipment.Add(piece);
        return piece;
    }

    private static void AddUnlockedSkills(Hero hero) => HeroRules.AddUnlockedSkills(hero.Skills ??= new(), hero.Row, hero.Evolve, hero.Rank);

    private static Item? GrantSkin(Player player, int item, int reason) => item > 0 ? player.Grant(item, 1, reason).SkinItemList?.FirstOrDefault() : null;
}

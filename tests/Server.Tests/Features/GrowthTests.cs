namespace Server.Tests.Features;

public class GrowthTests : ServerWorld
{
    private const int Knight = 107, KnightSprite = 901, MageSprite = 903, RankSprite = 906, Keepsake = 21107, AwakenedKeepsake = 22107;

    public GrowthTests() => Realm.Change(() => Me.Grant(ItemCode.Gold, 1_000_000, Reason.None));

    private long Give(int unit, int evolve, Action<Hero>? change = null)
    {
        long id = 0;
        Realm.Change(() =>
        {
            var hero = Me.AddHero(UnitTable.GetData(unit), evolve);
            change?.Invoke(hero);
            id = hero.HeroId;
        });
        return id;
    }

    [Fact]
    public void Sprites_of_the_own_class_and_what_a_hero_has_learned_count_more()
    {
        List<long> materials = [Give(KnightSprite, 1), Give(MageSprite, 1), Give(301, 2, static hero => hero.Exp = 31)];
        var answer = Ask<HeroExpResp>(new HeroExpReq { HeroId = Give(Knight, 5), Materials = materials });
        Assert.Equal((600 + 400 + 180 + 15, 300 + 300 + 400), (answer.Exp, answer.UseGold));
        Assert.DoesNotContain(Me.Heroes, hero => materials.Contains(hero.HeroId));
    }

    [Fact]
    public void Only_steps_that_raise_a_hero_are_deeds()
    {
        (int, int) Deeds() => (Me.Record.ValueOf(AchievementContents.A_HeroLvUp_AllCount), Me.Record.ValueOf(AchievementContents.A_HeroRankUp_Allcount));
        void Raise(long hero, short odds)
        {
            Ask<HeroExpResp>(new HeroExpReq { HeroId = hero, Materials = [Give(KnightSprite, 1)] });
            Me.Hero(hero)!.CubeEnchantBonus = odds;
            Ask<HeroRankUpResp>(new HeroRankUpReq { HeroId = hero, Materials = [Give(Knight, 5), .. Enumerable.Range(0, GrowthRules.HelpersForRank(0)).Select(_ => Give(RankSprite, 5))] });
        }

        Realm.Change(GrantMaterials);
        Raise(Give(Knight, 5, static hero => HeroRules.GainExp(hero, 100_000)), odds: -1000);
        Assert.Equal((0, 0), Deeds());
        Raise(Give(Knight, 5), odds: 1000);
        Assert.Equal((1, 1), Deeds());
    }

    private void GrantMaterials()
    {
        foreach (var item in ItemTable.table_.Values.Where(static item => item.eItemType == ItemType.Material)) Me.Grant(item.Index, 900, Reason.None);
    }

    [Fact]
    public void A_material_that_may_not_be_spent_refuses_the_step_and_nobody_is_lost()
    {
        long target = Give(Knight, 5), spare = Give(KnightSprite, 1), member = Me.Parties[0].Heroes!.First(id => id > 0 && id != Me.Profile.HeroId);
        (long Material, int Code)[] cases =
        [
            (spare, ResultCode.ErrHeroUnit), (target, ResultCode.InvalidParameter), (Give(RankSprite, 5), ResultCode.InvalidParameter),
            (Me.Profile.HeroId, ResultCode.ErrRepresentHero), (member, ResultCode.PartyContainsHero),
            (Give(301, 2, static hero => hero.Lock = true), ResultCode.HeroLockState),
        ];
        var before = (Me.Heroes.Count, Me.Count(ItemCode.Gold));
        foreach (var (material, code) in cases) Assert.Equal(code, Refused(new HeroExpReq { HeroId = target, Materials = [spare, material] }));
        Assert.Equal(before, (Me.Heroes.Count, Me.Count(ItemCode.Gold)));
    }

    [Fact]
    public void The_top_rank_brings_a_costume_and_awakening_puts_the_new_selfs_keepsake_into_the_bag()
    {
        var unit = UnitTable.GetData(Knight);
        Realm.Change(() =>
        {
            GrantMaterials();
            Me.Grant(ItemCode.Gold, 9_000_000, Reason.None);
            Me.Grant(Keepsake, 1, Reason.None);
        });
        var keepsake = Me.Equipment.Last();
        long knight = Give(Knight, 6, hero =>
        {
            (hero.Rank, hero.CubeEnchantBonus, hero.Gears) = (HeroRules.MaxRank - 1, 1000, [keepsake]);
            Me.Equipment.Remove(keepsake);
        });
        List<long> materials = [Give(Knight, 5), .. Enumerable.Range(0, GrowthRules.HelpersForRank(HeroRules.MaxRank - 1)).Select(_ => Give(RankSprite, 5))];

        Assert.Equal(unit.RankSkin, Ask<HeroRankUpResp>(new HeroRankUpReq { HeroId = knight, Materials = materials }).SkinItem!.Id);
        var awakened = Ask<HeroAwakeResp>(new HeroAwakeReq { HeroId = knight });
        Assert.Equal((keepsake.Serial, AwakenedKeepsake), (awakened.PrivateEquip!.Serial, awakened.PrivateEquip.Id));
        Assert.DoesNotContain(awakened.NewHero!.Gears ?? [], gear => gear?.Serial == keepsake.Serial);
        Assert.Single(Me.Equipment, piece => piece.Serial == keepsake.Serial);
    }

    [Fact]
    public void Awakening_keeps_the_levels_of_skills()
    {
        Realm.Change(GrantMaterials);
        long knight = Give(Knight, 6, static hero => (hero.Rank, hero.Skills!.Active!.Level, hero.Skills.Ultimate!.Level) = (HeroRules.MaxRank, 3, 8));
        var skills = Ask<HeroAwakeResp>(new HeroAwakeReq { HeroId = knight }).NewHero!.Skills!;
        Assert.Equal((3, 8), (skills.Active!.Level, skills.Ultimate!.Level));
    }

    [Fact]
    public void Steps_are_refused_to_heroes_who_are_not_ready()
    {
        long young = Give(Knight, 5), old = Give(Knight, 6, static hero => HeroRules.GainExp(hero, int.MaxValue));
        (Request Request, int Code)[] cases =
        [
            (new HeroEvolveReq { HeroId = young }, ResultCode.InsufficientHeroLevel),
            (new HeroEvolveReq { HeroId = old }, ResultCode.MaxOver),
            (new HeroEvolveReq { HeroId = Give(Knight, 2, static hero => hero.Seal = true) }, ResultCode.ErrSealed),
            (new HeroUpgradeReq { HeroId = young }, ResultCode.InsufficientHeroEvolve),
            (new HeroAwakeReq { HeroId = old }, ResultCode.InsufficientHeroRank),
            (new HeroRankUpReq { HeroId = old, Materials = [Give(RankSprite, 5), Give(RankSprite, 5)] }, ResultCode.InvalidParameter),
            (new HeroCombineReq { CombineType = (short)CombineType.HeroEvolve, HeroId1 = young, HeroId2 = old }, ResultCode.InvalidParameter),
            (new HeroSkillUpReq { HeroId = old, SkillId = 2701, SkillLevel = 1 }, ResultCode.InsufficientHeroUpgrade),
        ];
        foreach (var (request, code) in cases) Assert.Equal(code, Refused(request));
    }
}

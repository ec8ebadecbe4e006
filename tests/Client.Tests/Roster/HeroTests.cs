/*
 * Checks hero growth, skills, equipment sets, the hero collection and skill texts against the
 * loaded tables, with exact results where a rule fixes them. Most tests build a server record with
 * HeroRules.NewHero, turn it into a client hero with MakeHero or hand it to HeroLogic, change it,
 * then compare levels, skills or battle points. Tables and logic singletons are shared state, and
 * some tests write to them, so what a test reads depends on the steps before it. Id 900 marks the
 * added hero, while hero 1 comes with the sample world.
 */
using System.Text.RegularExpressions;
using Client.Tests.Popups;
using DesignConfig;
using Qel.Consts;
using Qel.Helpers;
using Qel.Shared;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;
using HeroLogic = Qel.Logics.Hero;

namespace Client.Tests.Roster;

public class HeroTests : SampleWorld
{
    private static UnitTable Knight => UnitTable.GetData(101);

    /// <summary>
    /// Builds a new record at each call, so two calls give two sides that can be changed apart and
    /// then compared. The id 900 is the one by which tests later look the hero up in HeroLogic.
    /// </summary>
    private static Qel.Shared.Hero Record(int evolve) => HeroRules.NewHero(900, Knight, evolve, false, default);

    [Fact]
    public void A_whole_set_gives_all_that_its_text_promises()
    {
        foreach (var set in EquipSetTable.table_.Values)
        {
            // One item per slot of the set, picked by slot, tier and option type together. First
            // throws when the table has no such item, so a set that can't be completed fails here.
            List<EquipItem> gears = [.. set.EquipType.Select(slot => new EquipItem { Id = EquipItemTable.table_.Values.First(row =>
                (row.EquipType, row.ItemTier, row.OptionType) == (slot, set.ItemTier, set.OptionType)).Index })];
            var whole = StatusCalculator.Of(new() { Unit = Knight.Index, Level = 1, Evolve = 1, Gears = gears });
            // The promises are read from the text itself: "{$20311:F}" yields 20311, an index into
            // SkillHitTable whose row names the status that the set should raise.
            foreach (Match promised in Regex.Matches(SkillTable.GetData(set.SkillIndex).Desc.zorLevelString(), @"\{\$(\d+)"))
            {
                var type = SkillHitTable.GetData(int.Parse(promised.Groups[1].Value)).eStatusType;
                // Adds up the base value and the items' main and option values for the same unit,
                // level 1 and evolve 1, leaving the set out. The whole must be strictly greater,
                // or the promised bonus was not applied.
                float pieces = StatusCalculator.CalcStatusValue(type, StatusCalculator.GetBaseStatusValue(type, Knight.Index, 1, 1, 0),
                    StatusCalculator.GetEquipItemMainStatusValue(type, gears, null), StatusCalculator.GetEquipItemOptionStatusValue(type, gears, null));
                Assert.True(whole[type] > pieces, $"{type} of set {set.Index}");
            }
        }
    }

    [Fact]
    public void Skills_come_with_evolve_and_rank_and_keep_their_levels()
    {
        var record = Record(1);
        // Level 7 is a marker: it must survive the evolve and both rank-ups below, which would
        // reset it if they rebuilt the skills from the unit's row.
        record.Skills!.Active = new() { Id = Knight.ActSkill, Level = 7 };
        var hero = Hero.MakeHero(record);
        Assert.Null(hero.Skills.Line);
        float weak = hero.GetBattlePoint();

        hero.Evolve = HeroRules.LinePassiveEvolve;
        hero.OnRankUp(HeroConst.MaxRank);
        // One more rank-up at the top rank must change nothing, since the rank is still compared
        // with MaxRank.
        hero.OnRankUp();
        Assert.Equal((7, Knight.RankSkill, HeroConst.MaxRank), (hero.Skills.Active!.Level, hero.Skills.Rank!.Id, hero.Rank));
        Assert.True(hero.GetBattlePoint() > weak);

        // Others see the same hero.
        var profile = new HeroProfile();
        HeroHelperStatic.SetHeroProfile(profile, hero);
        Assert.Equal(Knight.LinePassive, profile.Skills!.Line!.Id);
        // A profile made from the hero and read back must give the same battle point, so whatever
        // counts towards power has to be in the profile.
        Assert.Equal(hero.GetBattlePoint(), Hero.MakeHero(profile)!.GetBattlePoint());
    }

    [Theory]
    [InlineData(-5)]
    [InlineData(700)]
    [InlineData(int.MaxValue)]
    public void Client_and_server_gain_experience_alike(int gain)
    {
        var record = Record(2);
        var hero = Hero.MakeHero(Record(2));
        // Even a gain of -5 is expected to return true; it counts as 0 and leaves the experience
        // at 0.
        Assert.True(hero.GainExp(gain));
        HeroRules.GainExp(record, gain);
        Assert.Equal((record.Level, record.Exp), (hero.RealLevel, hero.RealExp));
        HeroHelper.GetExpInfo(2, hero.Level, hero.Exp, out long within, out long needed);
        // Exp is a running total, not reset by a level: a gain of 700 leaves 700, and GetExpInfo
        // works out the part within the level. At the cap it stops at the AccumExp of the row
        // before the last level, and a further gain returns false. GainExp(1) stands last in the
        // tuple, so level and experience are read before it runs.
        if (gain == int.MaxValue) Assert.Equal((HeroConst.GetMaxLevel(2), (long)HeroRules.LevelRow(2, hero.Level - 1)!.AccumExp, false), (hero.Level, hero.Exp, hero.GainExp(1)));
        else Assert.Equal((Math.Max(gain, 0), true), ((int)hero.Exp, within >= 0 && within < needed));
    }

    [Fact]
    public void Accumulated_levels_split_back_and_end_with_the_last_step()
    {
        var hero = Hero.MakeHero(Record(1));
        hero.SetAccumLevel(HeroHelper.GetAccumLevel(3, 12));
        Assert.Equal((3, 12), (hero.Evolve, hero.Level));
        // A total far beyond the last step must stop at the top evolve and its level cap without
        // upgrades.
        hero.SetAccumLevel(100_000);
        Assert.Equal((HeroConst.MaxEvolve, HeroConst.GetMaxLevel(HeroConst.MaxEvolve, 0)), (hero.Evolve, hero.Level));
    }

    [Theory]
    [InlineData(101, 3, 0, HeroConst.SkillLevelLimit.NeedEvolve)]
    [InlineData(101, 6, 0, HeroConst.SkillLevelLimit.NeedUpgrade)]
    [InlineData(101, 6, 6, HeroConst.SkillLevelLimit.MaxLevel)]
    [InlineData(1107, 6, 6, HeroConst.SkillLevelLimit.NeedUpgrade)]
    [InlineData(1107, 6, 12, HeroConst.SkillLevelLimit.MaxLevel)]
    public void A_skill_at_its_cap_says_what_lifts_it(int unit, int evolve, int upgrade, HeroConst.SkillLevelLimit limit)
    {
        var hero = Hero.MakeHero(HeroRules.NewHero(900, UnitTable.GetData(unit), evolve, false, default));
        hero.OnUpgrade(upgrade);
        int cap = HeroConst.GetMaxSkillLevel(evolve, upgrade);
        // The cap itself is Enough, and one level above it names what is missing. Unit 101 at
        // evolve 6 has nothing left to lift its cap after 6 upgrades, but unit 1107 goes on to 12.
        Assert.Equal((HeroConst.SkillLevelLimit.Enough, limit), (HeroConst.CheckNormalSkillLevel(hero, cap), HeroConst.CheckNormalSkillLevel(hero, cap + 1)));
    }

    [Fact]
    public void A_potential_counts_once_registered_and_a_new_record_replaces_the_learned_ones()
    {
        var heroes = HeroLogic.instance;
        var row = heroes.GetHeroPotentialTableListOfSlotType(SlotType.Stat)[0];
        var record = Record(6);
        record.Potentiality = [new() { Id = row.Effect, Level = 2 }];
        heroes.AddHero(record, false);
        record.Potentiality[0].Level = 5;
        heroes.UpdateHero(record);
        // Replaced, not appended: one entry remains and it has level 5. Having learned a potential
        // doesn't register it, which takes the response below.
        Assert.Equal((5, false), (Assert.Single(heroes.GetHero(900)!.PotentialityAll).Level, heroes.IsRegistSkill(900, row.Index)));

        heroes.ResponseHeroPotentialityChange(new() { HeroId = 900, SlotId = 1, SkillId = row.Effect }, false);
        Assert.True(heroes.IsRegistCurrentSlot(900, row.Index, 0));
        Assert.Equal(5, heroes.GetHero(900)!.GetSkillOfSkillId(row.Effect)!.Level);
    }

    [Fact]
    public void The_collection_stays_in_order_and_the_next_account_inherits_nothing()
    {
        var heroes = HeroLogic.instance;
        Assert.False(heroes.AddHero(1, Knight, false));
        Assert.False(heroes.AddHero(900, unit: 987654, 1, false));
        // The same id was refused just above with another unit, so a refused hero must not leave
        // its id behind.
        Assert.True(heroes.AddHero(900, Knight, false));
        // Changes the unit of hero 900 from 101 to 1101, which moves its place in a list sorted by
        // unit; the update has to restore the order.
        Assert.True(heroes.UpdateHero(HeroRules.NewHero(900, UnitTable.GetData(Knight.Index + 1000), 6, false, default)));
        Assert.Equal(heroes.HeroList.Select(static hero => hero.HeroUnit).Order(), heroes.HeroList.Select(static hero => hero.HeroUnit));
        heroes.AddCatalogMonster(new() { Unit = 7 });
        int skins = heroes.UnitSkinTables[101].Count;

        QelLogic.instance!.CleanUp();
        QelLogic.instance.Init();
        Assert.Equal((0, 0, 0), (heroes.HeroList.Count, heroes.GetCatalogMonsterList().Count, Qel.Logics.Party.instance.ContentsOfPartyIndexDic.Count));
        // The skin lists must be neither emptied nor filled twice by the reset, unlike the
        // account's own heroes, catalog and party choices. They are read through the reference
        // taken before it.
        Assert.Equal(skins, heroes.UnitSkinTables[101].Count);
    }

    [Fact]
    public void Every_description_of_a_skill_has_its_codes_filled_in()
    {
        var hero = HeroLogic.instance.GetHero(1);
        var unread = SkillTable.table_.Values.Where(static skill => skill.Desc > 0)
            .SelectMany(skill => (string[])[SkillHelper.GetSkillTooltip(hero, skill, 3, 1), SkillHelper.GetSkillTooltip(skill)]);
        // A brace or ":F" left over in either tooltip, with or without a hero, means that a code
        // was not replaced.
        Assert.DoesNotContain(unread, static text => text.Contains('{') || text.Contains(":F"));
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("+{$20311:F} {#red}x{/#}", "+5.0% <color=#FF0000FF>x</color>")]
    [InlineData("{@20311} s, {#blue}", "0.0 s, {#blue}")]
    [InlineData("{!oops} {$20311 {@", "{!oops} {$20311 {@")]
    public void Codes_that_cannot_be_read_stay_text(string text, string shown)
    {
        // Only red is known, so {#blue} stays as text. The configured alpha is 80, but the
        // expected tag ends in FF: the colour is shown opaque.
        StringColorConfig.Config.ColorInfos = [new() { colorName_ = "red", darkColor_ = Host.Color.Hex("FF000080") }];
        Assert.Equal(shown, SkillHelper.ReplaceSkillValue(SkillHelper.ReplaceDuration(SkillHelper.ReplaceColorCodes(text, false))));
    }

    /// <summary>The mage calls a jelly with the second active skill.</summary>
    [Fact]
    public void A_battle_loads_what_any_skill_of_a_unit_summons()
    {
        List<int> summons = [];
        Qel.Logics.Skill.AddSummonListForLoad(UnitTable.GetData(302), new(QelResources.At("test")), summons);
        // Exact equality also rules out a unit listed twice.
        Assert.Equal([2003], summons);
    }

    [Fact]
    public void Hits_in_a_circle_end_and_cool_times_keep_their_bounds()
    {
        // Hits 10 and 11 name each other as the next. The chain must stop when it comes back to
        // 10, giving [10, 11] in the second of five places because it starts from SkillHit02.
        SkillHitTable.table_.AddData(10, new() { Index = 10, AddSkillHit = 11 });
        SkillHitTable.table_.AddData(11, new() { Index = 11, AddSkillHit = 10 });
        var data = new Qel.Objects.SkillTableData();
        data.InitData(new() { Index = 1, SkillHit02 = 10 });
        Assert.Equal([[], [10, 11], [], [], []], data.Select(static chain => chain.Select(static hit => hit.Index).ToArray()));

        // The percentage goes first, then the seconds: 10 less 20% is 8, less 1 is 7.
        Assert.Equal(7, SkillHelper.CalcCoolTime(10, 20, 1), 3);
        // A rate of 500 is cut to the limit, itself a percentage: 10 * (1 + limit / 100) is 10 +
        // limit / 10, so a limit of -40 would give 6.
        Assert.Equal(10 + Utill.GetGlobalTableFloatValue(eGlobalTableKey.CooldownRate_LowLimit) / 10, SkillHelper.CalcCoolTime(10, 500, 0, 0, 0), 3);
    }
}

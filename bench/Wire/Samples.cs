/*
 * Makes the messages for the wire benchmarks, each in two forms: the wire class for Halvex and its
 * plain twin for MemoryPack. Every value is computed from the index of the hero, skill or item, so
 * both forms hold equal data and each run sees the same. A formula changed in one form must be
 * changed in the other, or the two libraries no longer do the same work.
 */
using Qel.Shared;

namespace Qel.Bench.Wire;

/// <summary>Two answers as a grown account gets them, once for each library.</summary>
static class Samples
{
    /// <summary>
    /// The first 50 heroes carry six items each, 300 in all; the other 250 have a null list.
    /// </summary>
    const int Heroes = 300, Equipped = 50;

    /// <summary>
    /// A fixed day instead of the clock keeps the data equal between runs and between the two
    /// forms.
    /// </summary>
    static readonly DateTime day = new(2024, 5, 17, 9, 30, 0);

    /// <summary>
    /// The remainders keep values in small ranges that repeat at different steps: hero 7 gets Unit
    /// 1070, Level 8, Upgrade 1, Evolve 2 and Rank 1. Unit takes the remainder before it
    /// multiplies, so it runs from 1000 to 1890 in tens.
    /// </summary>
    public static HeroListResp HeroList() => new()
    {
        UserId = 4102311, Result = true, ResultCode = 0,
        Heroes = [.. Enumerable.Range(0, Heroes).Select(i => new Hero
        {
            HeroId = 90000000 + i, Unit = 1000 + i % 90 * 10, Level = 1 + i % 60, Upgrade = i % 6, Evolve = i % 5, Rank = 1 + i % 7,
            Gears = i < Equipped ? [.. Enumerable.Range(0, 6).Select(slot => Gear(i * 6 + slot))] : null,
            Skills = new Skills
            {
                Active = Skill(i), Active2 = Skill(i + 1), Passive = [Skill(i + 2), Skill(i + 3)], Ultimate = Skill(i + 4), Rank = Skill(i + 5),
                Line = Skill(i + 6),
            },
            Exp = i * 731, Lock = i % 3 == 0,
            RewardFlags = new HeroRewardFlags { RankReward1 = true, RankReward2 = i % 2 == 0 },
            RegTime = day.AddHours(i), Overpower = i % 4,
        })],
    };

    /// <summary>
    /// Repeats HeroList member by member; members named in neither keep their defaults on both
    /// sides.
    /// </summary>
    public static PlainHeroList PlainHeroList() => new()
    {
        UserId = 4102311, Result = true, ResultCode = 0,
        Heroes = [.. Enumerable.Range(0, Heroes).Select(i => new PlainHero
        {
            HeroId = 90000000 + i, Unit = 1000 + i % 90 * 10, Level = 1 + i % 60, Upgrade = i % 6, Evolve = i % 5, Rank = 1 + i % 7,
            Gears = i < Equipped ? [.. Enumerable.Range(0, 6).Select(slot => PlainGear(i * 6 + slot))] : null,
            Skills = new PlainSkills
            {
                Active = PlainSkill(i), Active2 = PlainSkill(i + 1), Passive = [PlainSkill(i + 2), PlainSkill(i + 3)], Ultimate = PlainSkill(i + 4),
                Rank = PlainSkill(i + 5), Line = PlainSkill(i + 6),
            },
            Exp = i * 731, Lock = i % 3 == 0,
            RewardFlags = new PlainRewardFlags { RankReward1 = true, RankReward2 = i % 2 == 0 },
            RegTime = day.AddHours(i), Overpower = i % 4,
        })],
    };

    public static HeroExpResp HeroExp() => new()
    {
        UserId = 4102311, Result = true, ResultCode = 0, HeroId = 90000012, Level = 31, Exp = 48200, Materials = [90000100, 90000101, 90000102], UseGold = 12500,
    };

    public static PlainHeroExp PlainHeroExp() => new()
    {
        UserId = 4102311, Result = true, ResultCode = 0, HeroId = 90000012, Level = 31, Exp = 48200, Materials = [90000100, 90000101, 90000102], UseGold = 12500,
    };

    /// <summary>
    /// Neighbouring heroes share skills, as hero i takes the numbers i to i + 6: number 12 is Id
    /// 20012 at Level 3.
    /// </summary>
    static Skill Skill(int i) => new() { Id = 20000 + i, Level = 1 + i % 5 };

    static PlainSkill PlainSkill(int i) => new() { Id = 20000 + i, Level = 1 + i % 5 };

    /// <summary>
    /// The caller passes i * 6 + slot, so hero 2 has items 12 to 17 and no Serial occurs twice in
    /// the list.
    /// </summary>
    static EquipItem Gear(int i) => new()
    {
        Id = 300000 + i, RegTime = day.AddMinutes(i), Seal = false, Serial = 700000000 + i, Level = 1 + i % 40, Exp = i * 13, Upgrade = i % 5, WStatus = i % 9, WValue = i % 3,
        Evolve = i % 6, RandomStatus1 = i % 7, RandomValue1 = i % 30, RandomStatus2 = i % 11, RandomValue2 = i % 20, Lock = i % 2 == 0,
    };

    static PlainEquipItem PlainGear(int i) => new()
    {
        Id = 300000 + i, RegTime = day.AddMinutes(i), Seal = false, Serial = 700000000 + i, Level = 1 + i % 40, Exp = i * 13, Upgrade = i % 5, WStatus = i % 9, WValue = i % 3,
        Evolve = i % 6, RandomStatus1 = i % 7, RandomValue1 = i % 30, RandomStatus2 = i % 11, RandomValue2 = i % 20, Lock = i % 2 == 0,
    };
}

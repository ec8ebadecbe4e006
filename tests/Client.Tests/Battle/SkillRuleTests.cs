using System.Numerics;
using Qel.Shared;
using SkillSystem;
using SkillType = Qel.Shared.SkillType;

namespace Client.Tests.Battle;

/// <summary>The rules of skills that need no battle.</summary>
public class SkillRuleTests : ClientWorld
{
    private const float Radius = 0.5f;

    [Theory]
    [InlineData(ScaleType.Box, 5, 2, 1.4f, 5.4f, true)]
    [InlineData(ScaleType.Box, 5, 2, 1.6f, 3, false)]
    [InlineData(ScaleType.Box, 5, 2, 0, 5.6f, false)]
    [InlineData(ScaleType.Box, 5, 2, 0, -0.1f, false)]
    [InlineData(ScaleType.Sector, 5, 90, 2.9f, 3, true)]
    [InlineData(ScaleType.Sector, 5, 90, 3.1f, 3, false)]
    [InlineData(ScaleType.Sector, 5, 270, 3, -2, true)]
    [InlineData(ScaleType.Circle, 3, 0, 0, -3.5f, true)]
    [InlineData(ScaleType.Circle, 3, 0, 0, -3.6f, false)]
    [InlineData(ScaleType.Area, 0, 0, 90, 90, true)]
    [InlineData(ScaleType.Max, 9, 9, 0, 1, false)]
    public void A_body_is_hit_when_it_touches_the_shape(ScaleType shape, float length, float width, float right, float ahead, bool isHit)
    {
        var caster = new Vector3(70, 0, 10);
        var hit = new SkillHitTable { Scale = (short)shape, ScaleRange01 = length, ScaleRange02 = width };
        Assert.Equal(isHit, BattleIdentify.CheckRange(Vector3.UnitZ, Vector3.UnitX, caster, caster + new Vector3(right, 0, ahead), Radius, hit, false));
    }

    [Fact]
    public void A_free_place_touches_the_unit_in_the_way_on_the_side_that_was_asked_for()
    {
        var target = new Vector3(900, 0, 900);
        Assert.True(BattleUtil.FindNewDestPos(true, target, target + new Vector3(0, 0, 2), Radius, Radius, 2, default, out var right));
        Assert.True(BattleUtil.FindNewDestPos(false, target, target + new Vector3(0, 0, 2), Radius, Radius, 2, default, out var left));
        Assert.InRange(Vector3.Distance(right - target, new(-0.968f, 0, 1.75f)) + Vector3.Distance(left - target, new(0.968f, 0, 1.75f)), 0, 0.01f);
        Assert.False(BattleUtil.FindNewDestPos(true, target, target + new Vector3(0, 0, 10), Radius, Radius, 2, Vector3.One, out var first));
        Assert.Equal(Vector3.One, first);
    }

    [Fact]
    public void A_skill_is_ready_after_its_first_cooldown_and_as_often_as_its_row_allows()
    {
        var data = new Qel.Objects.SkillTableData();
        data.InitData(new() { Index = 1, AnimClip = "skill1", FirstCoolDown = 2, Cooldown = 10, ActCount = 2 });
        var skill = new SkillData();
        skill.InitSkillData(data, 1, true);

        foreach (float wait in (float[])[2, 10])
        {
            skill.Update(wait - 0.5f);
            Assert.False(skill.IsReadySkill());
            skill.Update(0.5f);
            Assert.True(skill.IsReadySkill());
            skill.OnFinishSkill();
        }
        skill.Update(99);
        Assert.False(skill.IsReadySkill());
    }

    [Fact]
    public void A_chain_counts_up_to_its_longest_and_tells_the_screen_only_so_far()
    {
        LoadTables();
        List<(int, bool)> shown = [];
        QelNotify.Battle.SkillChainUI.Regist(message => shown.Add((((QelNotify.Battle.SkillChainUI)message).count, ((QelNotify.Battle.SkillChainUI)message).isMax)));
        new Host.SceneObject("tasks").AddComponent<Qel.CoroutineSystem>();
        var chain = new SkillChainSystem();
        for (int second = 0; second < 4; second++)
        {
            chain.PlayChain(10101);
            Step(50);
        }
        Assert.Equal([(1, false), (2, false), (3, true)], shown);

        Step(160);
        Assert.Equal((false, 0), (chain.IsPlaying, chain.GetChainNumber()));
    }

    [Theory]
    [InlineData(SkillType.Stun, StatusType.None, true)]
    [InlineData(SkillType.Focus, StatusType.None, false)]
    [InlineData(SkillType.StatusDown, StatusType.MoveSpeed, true)]
    [InlineData(SkillType.StatusDown, StatusType.Attack, false)]
    public void A_raid_boss_can_be_weakened_and_taunted_but_not_held_or_slowed(SkillType type, StatusType status, bool isImmune) =>
        Assert.Equal(isImmune, SkillTypeAffecter.IsRaidBossImmuneType(type, status));

    [Theory]
    [InlineData(10101, "sword_star-bad_many_ultimate")] // a blow that stuns
    [InlineData(10102, "shield-sky-good_many_active")]
    [InlineData(20502, "wood_star-bad_one_active")] // the leap before the blow isn't what it does
    [InlineData(40301, "cross-good_light-good_many_ultimate")]
    [InlineData(10704, "shield-up_many_passive")]
    public void An_icon_says_what_the_skill_does(int skill, string sign)
    {
        LoadTables();
        Assert.Equal(sign, SkillTable.GetData(skill).Sign());
    }

    [Fact]
    public void No_two_skills_of_a_hero_look_alike()
    {
        foreach (var unit in UnitTable.table_.Values.Where(static unit => unit.UltimateSkill > 0))
        {
            var subjects = ((int[])[unit.UltimateSkill, unit.ActSkill, unit.ActSkill2, unit.RankSkill, unit.PasSkill05, unit.LinePassive])
                .Where(static key => key > 0)
                .Select(static key => SkillTable.GetData(key).Picture())
                .Where(static picture => picture.StartsWith("scene_", StringComparison.Ordinal))
                .Select(static picture => picture.Split('_')[3].TrimStart('2', '3').Split('-')[0])
                .ToList();
            Assert.True(subjects.Distinct().Count() == subjects.Count, $"{unit.Index}: {string.Join(' ', subjects)}");
        }
    }
}

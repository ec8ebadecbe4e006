using System.Numerics;
using Host;
using Qel.Shared;
using QelNotify.Battle;
using SkillSystem;
using ConditionUtil = BattleSystem.Conditions.Actor.ConditionUtil;

namespace Client.Tests.Battle;

public class HudTests : ConditionWorld
{
    private static uBattleMain Hud => UIManager.GetUI<uBattleMain>(eUIType.battle_mainUI)!;

    [Fact]
    public void The_gauge_follows_points_that_arrive_while_it_moves()
    {
        var panel = Hud.GetBattleHeroUI(Knight.HeroId)!;
        panel.UpdateUltimateGuageProgress(Qel.Consts.SkillConst.MaxSP / 2, isImmediate: false);
        Rig.Step(2);
        panel.UpdateUltimateGuageProgress(Qel.Consts.SkillConst.MaxSP, isImmediate: false);
        Rig.Play(0.4f);
        Assert.True(panel.IsReadyUltimate);
    }

    [Fact]
    public void Every_hit_shows_its_own_number()
    {
        Foe.HP = 1;
        // Also what still arrives when he has fallen.
        for (int i = 1; i <= 3; i++) Foe.ApplyDamage(eDamageResultType.Damage, false, i, 0, Knight, isNormalAttack: true, null, null);
        var shown = BattleOverlays.instance!.GetComponentsInChildren<uDamage>().Select(static one => one.GetComponentInChildren<QelText>()!.text);
        Assert.Equal(["1", "2", "3"], shown.Order());
    }

    [Fact]
    public void Numbers_of_many_who_strike_a_giant_at_once_cover_none_of_each_other()
    {
        Foe.Transform.LocalScale *= 4;
        for (int i = 0; i < 10; i++)
            uDamage.Damage(Foe, 1000 + i, eDamageResultType.Damage, false, false, DamagePlotter.Usual, ImageFont.None, false, Knight);
        Rig.Step();
        var sheet = BattleOverlays.instance!;
        var places = sheet.GetComponentsInChildren<uDamage>()
            .Select(one => one.GetComponentInChildren<QelText>()!.SceneObject.Rect.AreaIn(sheet.SceneObject.Rect).Center).ToArray();
        Assert.Equal(10, places.Length);
        foreach (var (i, place) in places.Index())
            Assert.All(places.Skip(i + 1), other => Assert.True(MathF.Abs(place.X - other.X) > 55 || MathF.Abs(place.Y - other.Y) > 25, $"{place} {other}"));
    }

    [Fact]
    public void The_bar_of_a_bystander_goes_where_it_would_lie_on_whoever_leads()
    {
        var eye = CameraManager.instance!.MainCamera.Transform;
        CameraManager.instance.GetComponent<FightPicture>()!.Enabled = false;
        OtherFoe.BattleActor.Vehicle.Warp(Foe.Transform.Position - (eye.Forward with { Y = 0 }).Normalized());
        LeadingAct.Begin(Foe, LeadingAct.Rank.Skill);
        Rig.Play(0.3f);
        Assert.Equal((1, 0), (Seen(Foe), Seen(OtherFoe)));
        LeadingAct.Begin(OtherFoe, LeadingAct.Rank.Ultimate);
        Rig.Play(0.3f);
        Assert.Equal(1, Seen(OtherFoe));

        static float Seen(ZORBattleObject unit) => unit.HPBar!.GetComponentInChildren<CanvasGroup>()!.Alpha;
    }

    [Fact]
    public void One_leads_at_a_time_a_skill_before_a_blow_and_then_the_other_side()
    {
        LeadingAct.Begin(Knight, LeadingAct.Rank.Blow, Foe);
        LeadingAct.Begin(Healer, LeadingAct.Rank.Blow, Foe);
        Assert.Equal(Knight, LeadingAct.By);
        LeadingAct.Begin(Foe, LeadingAct.Rank.Skill);
        Assert.Equal(Foe, LeadingAct.By);
        LeadingAct.Begin(OtherFoe, LeadingAct.Rank.Skill);
        LeadingAct.Begin(Knight, LeadingAct.Rank.Skill);
        Assert.Equal(Foe, LeadingAct.By);
        LeadingAct.Land(Foe);
        Rig.Play(0.6f);
        Assert.Equal(Knight, LeadingAct.By);
    }

    [Fact]
    public void A_heros_skill_is_named_also_while_an_enemy_leads()
    {
        LeadingAct.Begin(Foe, LeadingAct.Rank.Skill);
        var skill = Knight.SkillManager.ActiveSkills[0].SkillTable!;
        Knight.Announce(skill);
        Rig.Step(2);
        Assert.Equal(Foe, LeadingAct.By);
        Assert.Contains(
            Hud.GetComponentsInChildren<uBattleActiveSkillIllustration>(),
            strip => strip.IsShown && strip.GetComponentInChildren<QelText>()!.text == skill.SkillName.zorLevelString()
        );
    }

    [Fact]
    public void A_blow_throws_its_target_back_only_in_the_picture()
    {
        Rig.Play(1);
        var (place, before) = (Foe.Transform.Position, Shift());
        FightPicture.Strike(Knight, Foe, isGreat: true);
        Rig.Play(0.07f);
        Assert.True((Shift() - before).Length() > 0.1f, $"{before} {Shift()}");
        Assert.Equal(place, Foe.Transform.Position);

        Vector3 Shift() => FightPicture.Shown(Foe.Transform.Position, Foe) - Foe.Transform.Position;
    }

    [Fact]
    public void The_stroke_of_a_weapon_goes_with_whoever_strikes()
    {
        Foe.BattleActor.Vehicle.Warp(Knight.Transform.Position + Vector3.UnitX * 2);
        Knight.BattleActor.Param.SetTargetGuid(Foe.BattleActor.Guid);
        Knight.OnClipEvent(ClipCue.Parse("attack1:EffectOn:0:1:" + StrokeEffects.Named(StrokeEffects.Swing, "steel")).ToEvent(1));
        var stroke = Assert.Single(Knight.GetComponentsInChildren<Effect>(), static one => one.Path.Contains(StrokeEffects.Swing, StringComparison.Ordinal));
        // It ends as far in front of its middle as it is large.
        var middle = stroke.Transform.Position - Knight.Transform.Position;
        Assert.InRange(Vector3.Dot(middle, stroke.Transform.Forward) + stroke.Size * stroke.Transform.WorldScale.X, 0.8f, 1.5f);
    }

    [Fact]
    public void A_creatures_great_blow_and_its_spells_consist_of_its_own_matter()
    {
        Foe.ModelData.matter_ = Knight.ModelData.matter_ = "spores_white";
        var blow = SkillResultTable.table_.FindData(19);
        ConditionUtil.DequeueBlowEffect(Knight.BattleActor, blow, 0, Foe.BattleActor, isPlain: true);
        Assert.Contains(Effect.Visible, static one => one.Path.EndsWith("spores_hit", StringComparison.Ordinal));
        Assert.DoesNotContain(Effect.Visible, IsSeal);
        ConditionUtil.DequeueBlowEffect(Foe.BattleActor, blow, 0, Knight.BattleActor, isPlain: true);
        Assert.Contains(Effect.Visible, IsSeal);

        Assert.Equal("shot/spores_white_hit", ProjectileTemplates.Of("spores_white", "shot/orb_magic_hit"));
        Assert.Equal("shot/arrow_white", ProjectileTemplates.Of("spores_white", "shot/arrow_white"));

        bool IsSeal(Effect one) => one.Path == blow!.Effect;
    }

    [Fact]
    public void A_skill_runs_from_an_enemy_to_each_whom_it_strikes()
    {
        var reach = ClipCue.Parse("skill1:EffectOn:0:1:" + StrokeEffects.Named(StrokeEffects.Reach, StrokeEffects.Foe)).ToEvent(1);
        Foe.SkillManager.PreTargets.AddRange([Knight, Knight, Foe]);
        Knight.SkillManager.PreTargets.Add(Foe);
        Foe.OnClipEvent(reach);
        Knight.OnClipEvent(reach);
        var line = Assert.Single(Effect.Visible, static one => one.Path.Contains(StrokeEffects.Reach, StringComparison.Ordinal));
        Assert.Equal(Foe.Transform.Position, line.Transform.Position);
        Assert.Same(Knight.ModelData[eModelBone.Bip001_Spine1], line.Target);
    }

    [Fact]
    public void A_number_stands_at_whom_it_concerns_and_the_bar_close_over_its_head()
    {
        // Right behind another, so that his bar and his number would find more room elsewhere.
        var eye = CameraManager.instance!.MainCamera.Transform;
        CameraManager.instance.GetComponent<FightPicture>()!.Enabled = false;
        Foe.BattleActor.Vehicle.Warp(Healer.Transform.Position - (eye.Forward with { Y = 0 }).Normalized() * 2);
        Rig.Step(60);
        uDamage.Damage(Foe, 20, eDamageResultType.Damage, false, true, DamagePlotter.Usual, ImageFont.None, false, Knight);
        Rig.Step();
        var (foot, head) = (BattleOverlays.PlaceOf(Foe.Transform.Position)!.Value, BattleOverlays.PlaceOf(BattleOverlays.Above(Foe))!.Value);
        var number = Seen(BattleOverlays.instance!.GetComponentInChildren<uDamage>()!.GetComponentInChildren<QelText>()!);
        Assert.True(MathF.Abs(number.X - foot.X) < 80 && number.Y > foot.Y && number.Y < head.Y + 60, $"{number} {foot} {head}");
        Assert.InRange((Seen(Foe.HPBar!.GetComponentInChildren<UIProgressbar>()!) - head).Length(), 0, 45);

        static Vector2 Seen(Component one) => one.SceneObject.Rect.AreaIn(BattleOverlays.instance!.SceneObject.Rect).Center;
    }

    [Fact]
    public void Each_unit_bears_the_name_of_its_own_condition()
    {
        var named = SkillResultTable.table_.Values.First(static row => row.StatsText > 0);
        foreach (var unit in (ZORBattleObject[])[Foe, Knight]) ConditionUtil.ShowConditionDesc(unit, named);
        Rig.Play(0.3f);
        Assert.Equal(2, BattleOverlays.instance!.GetComponentsInChildren<uBattleEnchantDesc>().Count(static one => one.GetComponentInChildren<Image>() != null));
    }

    [Fact]
    public void The_name_of_a_condition_stays_on_the_bar_of_whom_it_concerns()
    {
        var caption = BattleSkillDescManager.EnchantDescInfo.Pop();
        (caption.targetObject, caption.enchantDescIndex) = (Foe, SkillResultTable.table_.Values.First(static row => row.StatsText > 0).StatsText);
        BattleSkillDescManager.ShowEnchantDesc(caption);
        for (int i = 0; i < 2; i++)
        {
            Rig.Step(3);
            var away = BattleOverlays.instance!.GetComponentInChildren<uBattleEnchantDesc>()!.Transform.Position - Foe.HPBar!.Transform.Position;
            Assert.True(MathF.Abs(away.X) < 12 && away.Y is > 20 and < 80, away.ToString());
            Foe.BattleActor.Vehicle.Warp(Foe.Transform.Position + new Vector3(1, 0, 1));
        }
    }

    [Fact]
    public void The_name_of_a_giants_condition_lies_below_the_panels_at_the_top()
    {
        Foe.Transform.LocalScale = new(9);
        ConditionUtil.ShowConditionDesc(Foe, SkillResultTable.table_.Values.First(static row => row.StatsText > 0));
        Rig.Step(3);
        float middle = BattleOverlays.instance!.GetComponentInChildren<uBattleEnchantDesc>()!.SceneObject.Rect.AnchoredPosition.Y;
        Assert.Equal(BattleOverlays.Ceiling, middle + uBattleEnchantDesc.Height / 2, 1f);
    }

    [Fact]
    public void Who_stands_among_his_enemies_is_drawn_on_the_side_of_his_own_party()
    {
        Foe.BattleActor.Vehicle.Warp(Knight.Transform.Position - CameraManager.instance!.MainCamera.Transform.Right * 0.3f);
        var place = Foe.Transform.Position;
        Rig.Play(1.5f);
        Assert.True(SeenAt(Foe) > SeenAt(Knight) + 0.05f, $"{SeenAt(Foe)} {SeenAt(Knight)}");
        Assert.Equal(place, Foe.Transform.Position);

        static float SeenAt(ZORBattleObject unit) =>
            CameraManager.instance!.MainCamera.WorldToViewport(FightPicture.Shown(unit.Transform.Position, unit)).X;
    }

    [Fact]
    public void The_guilds_goal_counts_each_blow_once_and_is_announced_for_three_seconds()
    {
        new SceneObject("net").AddComponent<NetDevice>();
        Qel.Logics.Dungeon.instance.battleDungeonType_ = DungeonType.Guild_Raid;
        var guild = Qel.Logics.GuildRaid.instance;
        guild.BindGuildRaidEvent();
        Hud.BattleWorldRaid.Init();
        LeadingAct.Begin(Knight, LeadingAct.Rank.Ultimate);
        Strike(Knight, 10, Foe);
        NetDevice.instance!.MultiplayClient.Flow!.Feed(new GuildRaidBossDamageNoti { TotalDamage = 100, PartyDamage = 10 });
        Rig.Until(() => guild.CurrentDamageStack == 90, 1);
        Assert.Contains(Hud.BattleWorldRaid.GetComponentsInChildren<QelText>(), static words => words.text == "100 / 0");
        Assert.True(guild.ReachDestDamage);
        Rig.Play(3);
        Assert.True(IsAnnounced());
        Rig.Play(1);
        Assert.False(IsAnnounced());

        // As for who comes back into the fight.
        NetDevice.instance.MultiplayClient.Flow.Feed(new GuildRaidBossDamageNoti { TotalDamage = 300, PartyDamage = 200 });
        Rig.Until(() => guild.CurrentDamageStack == 100, 1);
        Assert.Contains(Hud.BattleWorldRaid.GetComponentsInChildren<QelText>(), static words => words.text == "300 / 0");

        static bool IsAnnounced() => UIManager.GetUI(eUIType.battle_BossRaid_SimplePopup) is { IsOpen: true };
    }

    [Fact]
    public void A_shield_doesnt_look_like_a_loss_nor_its_end_like_healing()
    {
        var lost = Knight.HPBar!.GetComponentsInChildren<UIProgressbar>().Single(static bar => bar.SceneObject.Name == "progressDamageBar_");
        Cast(Healer, Row(Qel.Shared.SkillType.Protect, Knight.MaxHP, 9), Knight);
        Assert.Equal((0.5f, 0.5f), (Knight.HPBar!.Value, lost.Value));
        Knight.BattleActor.Machine.ConditionOff((int)Qel.Shared.SkillType.Protect);
        Assert.Equal((1f, 1f), (Knight.HPBar.Value, lost.Value));
    }

    [Fact]
    public void A_condition_that_stacks_has_one_icon_and_one_line_for_as_long_as_it_lasts()
    {
        int burning = SkillResultTable.table_.Values.First(static row => row.eImageFont == ImageFont.Burn).Index;
        UIManager.OpenUI(eUIType.battle_BuffInfo);
        Rig.Play(0.5f);
        var window = UIManager.GetUI<uBattleBuffInfo>(eUIType.battle_BuffInfo)!;
        window.OnClickTabButton((int)uBattleBuffInfo.TabType.Ally);
        foreach (var entry in window.GetComponentsInChildren<uBattleBuff_HeroInfo>()) entry.OnToggle();

        Cast(Foe, Row(Qel.Shared.SkillType.Burn, 1, 2, row => (row.AddSkillResult1, row.SkillOverlap) = (burning, 3)), Knight, times: 3);
        Rig.Step(3);
        Assert.Equal((1, 1), Shown());
        Rig.Play(3);
        Assert.Equal((0, 0), Shown());

        (int, int) Shown() => (Knight.HPBar!.GetComponentsInChildren<uHPBar_CCIcon>().Length, window.GetComponentsInChildren<uBattleBuff_HeroConditionInfo>().Length);
    }

    [Fact]
    public void Each_condition_has_an_icon_of_its_own() =>
        Assert.Distinct(Enum.GetNames<ImageFont>().Except(["None", "Max", "Count"]).Select(static font => BattleSprites.NameOf(Enum.Parse<ImageFont>(font))));
}

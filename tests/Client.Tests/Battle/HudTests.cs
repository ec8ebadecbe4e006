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

    [Theory]
    [InlineData(0.2f, true)]
    [InlineData(1, false)]
    public void A_press_that_lasts_shows_the_tooltip_and_fires_nothing(float seconds, bool fires)
    {
        bool fired = false;
        ClickUltimateSkill.Regist(_ => fired = true);
        var button = Hud.GetBattleHeroUI(Knight.HeroId)!.GetComponentInChildren<Button>()!;
        var press = button.GetComponent<UIPressEvent>()!;
        press.OnPointerDown(new(Pointer.Mouse));
        Rig.Play(seconds);
        Assert.Equal(!fires, UIManager.GetUI(eUIType.battle_SkillTooltip)!.IsShow);
        press.OnPointerUp(new(Pointer.Mouse));
        button.Click();
        Assert.Equal((fires, false), (fired, UIManager.GetUI(eUIType.battle_SkillTooltip)!.IsShow));
    }

    [Fact]
    public void A_shared_cool_down_that_the_last_battle_left_running_locks_no_button()
    {
        (SkillGlobalCooltime.TempInstance.heroId, SkillGlobalCooltime.TempInstance.leftTime) = (Knight.HeroId, 1);
        SkillGlobalCooltime.TempInstance.BroadCast();
        Hud.SetHeroesInfo();
        Knight.SkillManager.SetReadyActiverSkill();
        Assert.True(Hud.GetBattleHeroUI(Knight.HeroId)!.GetComponentsInChildren<SkillButton>()[1].Interactable);
    }

    [Fact]
    public void A_menu_without_auto_leaves_the_players_choice_stored()
    {
        SetAutoSkill.OnSetAutoSkill(SkillAutoLevel.Semi);
        Hud.SetRightTopMenu(uBattleMain.UIVisible.NONE);
        Hud.GetComponentInChildren<uBattleAutoButton>()!.OnAutoHeroSkill();
        Assert.Equal((SkillAutoLevel.None, (int)SkillAutoLevel.Semi), (Rig.Game.SkillSystem.AutoLevel, QelPlayerPrefs.GetInt("UseAutoSkill", 0)));
    }

    [Fact]
    public void The_battle_is_lost_when_its_time_is_over()
    {
        QelTime.instance!.SetStageTime(0.5f);
        Assert.False(Rig.Finish(20));
        Assert.Equal("0:00", Hud.StageTimer.timerText.text);
    }

    [Fact]
    public void Numbers_over_one_unit_keep_clear_of_each_other_and_free_their_own_places()
    {
        var (plotter, unit, size) = (DamagePlotter.instance!, Foe.Transform.Position, new Vector2(40, 30));
        Vector2[] places = [.. Enumerable.Range(0, 3).Select(_ => Show())];
        Assert.Equal(places.Distinct(), places);
        // All in one column.
        Assert.All(places, static place => Assert.True(place is { X: 0, Y: > -40 and < 100 }, place.ToString()));
        plotter.DequeueFontUIInfo(unit, places[1], size);
        Assert.Equal(places[1], Show());

        Vector2 Show()
        {
            var place = plotter.GetPos(DamagePlotter.Usual, unit, Vector2.Zero, size);
            plotter.EnqueueFontUIInfo(unit, place, size);
            return place;
        }
    }

    [Fact]
    public void A_number_that_is_read_stands_over_the_bar_of_whom_it_concerns()
    {
        uDamage.Damage(Foe, 7, eDamageResultType.Damage, false, false, DamagePlotter.Usual, ImageFont.None, false, Knight);
        Rig.Step(3);
        var number = Assert.Single(BattleOverlays.instance!.GetComponentsInChildren<uDamage>()).GetComponentInChildren<QelText>()!;
        var away = number.Transform.Position - Foe.HPBar!.Transform.Position;
        Assert.True(MathF.Abs(away.X) < 60 && away.Y is > 12 and < 80, away.ToString());
    }

    [Fact]
    public void Each_attacker_has_one_number_and_only_the_latest_blow_that_leads_shows_a_face()
    {
        var plotter = DamagePlotter.instance!;
        Strike(10);
        Strike(5);
        Assert.Equal(["15"], Numbers());
        // A later one takes its place, or the sum would grow for as long as the fight lasts.
        Rig.Play(0.3f);
        Strike(7);
        Assert.Equal(["7"], Numbers());
        // What the same attacker has just done goes into his critical blow.
        Strike(20, isGreat: true);
        Assert.Equal(["27"], Numbers());
        Strike(4, by: Healer);
        Assert.Equal(["27", "4"], Numbers());
        Assert.Equal(1, Faces());
        // When the first one has been read it is another's turn.
        Rig.Play(0.5f);
        Strike(6, by: Healer);
        Rig.Play(0.3f);
        Assert.Equal(["6"], Numbers());
        Assert.Equal(1, Faces());

        int Faces() => BattleOverlays.instance!.GetComponentsInChildren<Image>().Where(static one => one is { Enabled: true, Sprite.Name: { } name } && name.StartsWith("portrait/")).Distinct().Count();
        void Strike(int damage, bool isGreat = false, ZORBattleObject? by = null)
        {
            string way = isGreat ? plotter.apply_Critical_Dmg_ : plotter.apply_Damage_Atk_;
            uDamage.Damage(Foe, damage, eDamageResultType.Damage, isGreat, false, way, ImageFont.None, false, by ?? Knight);
        }
        IEnumerable<string> Numbers() =>
            BattleOverlays.instance!.GetComponentsInChildren<uDamage>().Select(static one => one.GetComponentInChildren<QelText>()!.text);
    }

    [Fact]
    public void All_hits_of_an_ultimate_are_one_number_and_no_notice_is_read_meanwhile()
    {
        uBossRaid_SimplePopup.Exclaim(LevelTexts.ShieldBroken, Foe);
        Rig.Step(2);
        Assert.True(UIManager.GetUI(eUIType.battle_BossRaid_SimplePopup)!.IsOpen);
        DamagePlotter.instance!.BeginClimax(Knight);
        Strike(10);
        Rig.Play(1);
        Strike(5);
        Assert.Equal("15", Assert.Single(BattleOverlays.instance!.GetComponentsInChildren<uDamage>()).GetComponentInChildren<QelText>()!.text);
        Assert.False(UIManager.GetUI(eUIType.battle_BossRaid_SimplePopup)!.IsOpen);

        void Strike(int damage)
        {
            Knight.SkillManager.SetExecuteSkill(Knight.SkillManager.GetChangedUltimateSkill()!.SkillTable);
            uDamage.Damage(Foe, damage, eDamageResultType.Damage, false, false, DamagePlotter.Usual, ImageFont.None, true, Knight);
        }
    }

    [Fact]
    public void The_great_moment_ends_when_the_hero_turns_away_from_his_cast()
    {
        var skill = Knight.SkillManager.GetChangedUltimateSkill()!.SkillTable!;
        skill.CastTime = skill.CastTimeNoCut = 1;
        Knight.BattleActor.Sequence_BattleActorSkillCasting(skill, true);
        Rig.Step(2);
        Assert.Equal(Knight, DamagePlotter.instance!.Told);
        Knight.BattleActor.Sequence_DoAction(BattleSystem.Actions.Actor.IDs.BattleLogic);
        Rig.Play(1.5f);
        Assert.Null(DamagePlotter.instance!.Told);
    }

    [Fact]
    public void Whoever_fells_the_last_enemy_leads_with_his_number_until_that_one_lies()
    {
        var plotter = DamagePlotter.instance!;
        Strike(7, Knight);
        Strike(9, Healer);
        Assert.Equal(Knight, plotter.Told);
        ElbowRoom.Celebrate(Foe);
        Rig.Play(0.3f);
        Assert.Equal(Healer, plotter.Told);
        Assert.Equal("9", Assert.Single(BattleOverlays.instance!.GetComponentsInChildren<uDamage>()).GetComponentInChildren<QelText>()!.text);
        Rig.Play(0.6f);
        Assert.Null(plotter.Told);

        void Strike(int damage, ZORBattleObject by) =>
            Foe.ApplyDamage(eDamageResultType.Damage, false, damage, 0, by, isNormalAttack: true, null, null);
    }

    [Fact]
    public void Whoever_has_marked_ground_leads_until_his_blow_has_been_seen_and_who_has_left_it_in_time_reads_so()
    {
        var plotter = DamagePlotter.instance!;
        var mark = new SceneObject("mark").AddComponent<GroundMark>();
        (mark.Transform.Position, mark.Shape, mark.Body) = (Knight.Transform.Position, GroundShape.Circle(0.1f), 0.4f);
        plotter.MarkGround(Foe, 1);
        Rig.Play(0.5f);
        Strike();
        Assert.Equal((Foe, true), (plotter.Told, plotter.IsWarning));
        mark.SceneObject.SetActive(false);
        Rig.Play(0.85f);
        Assert.Equal((Foe, false), (plotter.Told, plotter.IsWarning));
        Assert.Single(BattleOverlays.instance!.GetComponentsInChildren<uDamage>(), static one => one.GetComponentInChildren<QelText>()!.text == 2015.zorSystemString());
        Rig.Play(0.8f);
        Strike();
        Assert.Equal(Knight, plotter.Told);

        void Strike() => uDamage.Damage(Foe, 7, eDamageResultType.Damage, false, false, DamagePlotter.Usual, ImageFont.None, false, Knight);
    }

    [Fact]
    public void A_skill_strikes_before_another_one_of_its_side_is_told()
    {
        var skill = Knight.SkillManager.ActiveSkills[0];
        skill.SkillTable!.CastTimeNoCut = 1.5f;
        skill.SetReady();
        Knight.BattleActor.Sequence_BattleActorSkillCasting(skill.SkillTable, true);
        Rig.Play(0.8f);
        Assert.Equal(Knight, AfterSkillOf(Healer));
        Assert.Equal(Foe, AfterSkillOf(Foe));

        ZORBattleObject? AfterSkillOf(ZORBattleObject unit)
        {
            unit.Announce(unit.SkillManager.NormalAttacks[0].SkillTable);
            Rig.Step(2);
            return DamagePlotter.instance!.Told;
        }
    }

    [Fact]
    public void A_great_blow_throws_its_target_back_only_in_the_picture()
    {
        Rig.Play(0.5f);
        // Whoever acts himself isn't thrown.
        Rig.Play(0.5f);
        uDamage.Damage(Foe, 7, eDamageResultType.Damage, false, false, DamagePlotter.Usual, ImageFont.None, false, Knight);
        var (place, before) = (Foe.Transform.Position, Shift());
        ElbowRoom.Knock(Foe, Knight);
        // He hangs on the blow first.
        Rig.Play(0.18f);
        Assert.True((Shift() - before).Length() > 0.2f, $"{before} {Shift()}");
        Assert.Equal(place, Foe.Transform.Position);

        Vector3 Shift() => ElbowRoom.Shown(Foe.Transform.Position, Foe) - Foe.Transform.Position;
    }

    [Fact]
    public void Whoever_leads_by_hand_is_seen_at_his_target_and_others_step_aside()
    {
        var (start, right) = (Knight.Transform.Position, CameraManager.instance!.MainCamera.Transform.Right);
        Healer.BattleActor.Vehicle.Warp(start + right * 2.8f);
        Foe.BattleActor.Vehicle.Warp(start + right * 4);
        Rig.Play(1);
        uDamage.Damage(Foe, 7, eDamageResultType.Damage, false, false, DamagePlotter.Usual, ImageFont.None, false, Knight);
        ElbowRoom.LeapAt(Knight, Foe);
        Rig.Play(0.4f);
        Assert.Equal(start, Knight.Transform.Position);
        Assert.InRange(Apart(Knight), 0.6f, 1.5f);
        Assert.True(Apart(Healer) > Apart(Knight) + 0.5f, $"{Apart(Healer)}");

        float Apart(ZORBattleObject unit) =>
            ((ElbowRoom.Shown(Foe.Transform.Position, Foe) - ElbowRoom.Shown(unit.Transform.Position, unit)) with { Y = 0 }).Length();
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
        ConditionUtil.DequeueSkillEffect(Knight.BattleActor, blow, 0, Foe.BattleActor.Guid, isAttach: false, isHitEffect: true);
        Assert.Contains(Effect.Visible, static one => one.Path.EndsWith("spores_hit", StringComparison.Ordinal));
        Assert.DoesNotContain(Effect.Visible, IsSeal);
        ConditionUtil.DequeueSkillEffect(Foe.BattleActor, blow, 0, Knight.BattleActor.Guid, isAttach: false, isHitEffect: true);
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

    [Theory]
    [InlineData(true, "warned")]
    [InlineData(false, "aimed")]
    public void A_ring_is_under_whom_a_skill_will_strike_until_it_does(bool isFoes, string ring)
    {
        var (striker, struck) = isFoes ? (Foe, Knight) : (Knight, OtherFoe);
        striker.SkillManager.SetExecuteSkill(striker.SkillManager.NormalAttacks[0]);
        striker.Announce(striker.SkillManager.ExecuteSkill.SkillTable);
        Rig.Step(2);
        Assert.InRange(Vector3.Distance(struck.Transform.Position, Assert.Single(Rings()).Transform.Position), 0, 0.1f);
        striker.OnClipEvent(new() { effectType_ = eEffectType.HitPoint });
        Rig.Play(1.2f);
        Assert.Empty(Rings());

        IEnumerable<Effect> Rings() => Effect.Visible.Where(one => one.Path.Contains(ring, StringComparison.Ordinal));
    }

    [Fact]
    public void Whoever_begins_a_skill_stands_out_for_a_moment_and_a_foes_skill_is_named()
    {
        int named = 0;
        SkillBegun.Regist(begun => named = ((SkillBegun)begun).skill!.Index);
        var skill = Knight.SkillManager.ActiveSkills[0];
        Foe.SkillManager.SetExecuteSkill(skill);
        Foe.OnClipEvent(ClipCue.Parse("skill1:OutlineStart:0:1:FFFFFF").ToEvent(1));
        var body = Foe.ModelData.usedMeshRenderer_[0];
        Rig.Step(3);
        Assert.Equal((true, skill.SkillIndex), (body.SideColor is not null, named));
        Rig.Play(2);
        Assert.Null(body.SideColor);
    }

    [Fact]
    public void A_skill_has_its_icon_on_the_bar_of_whoever_begins_it_until_it_takes_effect()
    {
        int named = 0;
        SkillBegun.Regist(_ => named++);
        var skill = Foe.SkillManager.NormalAttacks[0].SkillTable!;
        Foe.Announce(skill);
        BattleOverlays.Take<uBattleSkillDesc>()!.ShowWords(Foe, "Halt!", 1);
        Rig.Step(3);
        // The skill after its casting.
        Foe.Announce(skill);
        Rig.Step(3);
        var away = Assert.Single(Signs()).Transform.Position - Foe.HPBar!.Transform.Position;
        Assert.True(away.X is > 55 and < 95 && MathF.Abs(away.Y) < 20, away.ToString());
        Assert.Equal((1, 0f), (named, Speech().Alpha));
        Foe.OnClipEvent(new() { effectType_ = eEffectType.HitPoint });
        Rig.Play(1.2f);
        Assert.Empty(Signs());
        Assert.True(Speech().Alpha > 0);

        static uSkillSign[] Signs() => [.. BattleOverlays.instance!.GetComponentsInChildren<uSkillSign>()];
        static CanvasGroup Speech() => BattleOverlays.instance!.GetComponentInChildren<uBattleSkillDesc>()!.GetComponentInChildren<CanvasGroup>()!;
    }

    [Fact]
    public void The_icon_of_a_skill_is_over_the_bar_where_a_neighbour_would_seem_to_bear_it()
    {
        OtherFoe.Transform.Position = Foe.Transform.Position;
        Rig.Step(3);
        var (left, right) = Foe.HPBar!.Transform.Position.X < OtherFoe.HPBar!.Transform.Position.X ? (Foe, OtherFoe) : (OtherFoe, Foe);
        left.Announce(left.SkillManager.NormalAttacks[0].SkillTable!);
        Rig.Step(3);
        var sign = Assert.Single(BattleOverlays.instance!.GetComponentsInChildren<uSkillSign>()).Transform.Position;
        var away = sign - left.HPBar!.Transform.Position;
        Assert.True(MathF.Abs(away.X) < 20 && away.Y > 30, $"{away}, {right.HPBar!.Transform.Position - left.HPBar.Transform.Position}");
    }

    [Fact]
    public void Whoever_takes_much_of_a_life_while_another_one_leads_is_next()
    {
        var plotter = DamagePlotter.instance!;
        Strike(1, Knight);
        Strike(Foe.MaxHP / 2, Healer);
        Rig.Play(0.2f);
        Assert.Equal(Knight, plotter.Told);
        Rig.Play(0.6f);
        Assert.Equal((Healer, Foe), plotter.Blow);
        // What still arrives when another one has felled him tells of nobody.
        Strike(Foe.HP, Knight);
        Rig.Play(0.1f);
        Strike(5, Healer);
        Rig.Play(0.1f);
        Assert.NotEqual(Healer, plotter.Told);

        void Strike(int damage, ZORBattleObject by) =>
            Foe.ApplyDamage(eDamageResultType.Damage, false, damage, 0, by, isNormalAttack: true, null, null);
    }

    [Fact]
    public void Skills_that_begin_together_are_each_named()
    {
        HashSet<string> read = [];
        foreach (var skill in Knight.SkillManager.ActiveSkills.Concat(Knight.SkillManager.NormalAttacks).Take(3)) Knight.Announce(skill.SkillTable);
        for (int i = 0; i < 20; i++)
        {
            foreach (var strip in Hud.GetComponentsInChildren<uBattleActiveSkillIllustration>())
                if (strip.IsShown) read.Add(strip.GetComponentInChildren<QelText>()!.text);
            Rig.Play(0.1f);
        }
        Assert.Equal(3, read.Count);
    }

    [Fact]
    public void What_strikes_a_giant_is_seen_where_his_lunge_has_taken_him()
    {
        Foe.ModelData.height_ = 5;
        // Until all have made way for him.
        Rig.Play(1);
        var (before, beside) = (ElbowRoom.Shown(Foe.Transform.Position), ElbowRoom.Shown(Knight.Transform.Position));
        ModelRenderer.Carrier = static _ => (Vector3.UnitX, 2 * Vector3.UnitX);
        try
        {
            Rig.Step();
        }
        finally
        {
            ModelRenderer.Carrier = null;
        }
        Assert.InRange((ElbowRoom.Shown(Foe.Transform.Position) - before).X, 0.9f, 1.1f);
        Assert.InRange((ElbowRoom.Shown(Foe.Transform.Position + 5 * Vector3.UnitY) - before).X, 1.8f, 2.2f);
        Assert.InRange((ElbowRoom.Shown(Knight.Transform.Position) - beside).X, -0.3f, 0.3f);
    }

    [Fact]
    public void A_number_stands_at_whom_it_concerns_and_the_bar_close_over_its_head()
    {
        // Right behind another, so that his bar and his number would find more room elsewhere.
        var eye = CameraManager.instance!.MainCamera.Transform;
        CameraManager.instance.GetComponent<ElbowRoom>()!.Enabled = false;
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
    public void Whoever_speaks_bears_no_other_words()
    {
        Condition();
        Assert.True(IsNamed());
        BattleOverlays.Take<uBattleSkillDesc>()!.ShowWords(Foe, "Halt!", 1);
        Rig.Step();
        Assert.False(IsNamed());
        Rig.Play(1);
        Condition();
        Assert.False(IsNamed());

        bool IsNamed() => BattleOverlays.instance!.GetComponentsInChildren<uBattleEnchantDesc>().Any(static one => one.GetComponentInChildren<Image>() != null);
        void Condition()
        {
            var caption = BattleSkillDescManager.EnchantDescInfo.Pop();
            (caption.targetObject, caption.enchantDescIndex) = (Foe, SkillResultTable.table_.Values.First(static row => row.StatsText > 0).StatsText);
            BattleSkillDescManager.ShowEnchantDesc(caption);
            Rig.Step();
        }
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
    public void Who_stands_among_his_enemies_is_drawn_on_the_side_of_his_own_party()
    {
        Foe.BattleActor.Vehicle.Warp(Knight.Transform.Position - CameraManager.instance!.MainCamera.Transform.Right * 0.3f);
        var place = Foe.Transform.Position;
        Rig.Play(1.5f);
        Assert.True(SeenAt(Foe) > SeenAt(Knight) + 0.05f, $"{SeenAt(Foe)} {SeenAt(Knight)}");
        Assert.Equal(place, Foe.Transform.Position);

        static float SeenAt(ZORBattleObject unit) =>
            CameraManager.instance!.MainCamera.WorldToViewport(ElbowRoom.Shown(unit.Transform.Position, unit)).X;
    }

    [Fact]
    public void The_guilds_goal_counts_each_blow_once_and_is_told_after_the_ultimate_that_reached_it()
    {
        new SceneObject("net").AddComponent<NetDevice>();
        Qel.Logics.Dungeon.instance.battleDungeonType_ = DungeonType.Guild_Raid;
        var guild = Qel.Logics.GuildRaid.instance;
        guild.BindGuildRaidEvent();
        Hud.BattleWorldRaid.Init();
        DamagePlotter.instance!.BeginClimax(Knight);
        Strike(Knight, 10, Foe);
        NetDevice.instance!.MultiplayClient.Flow!.Feed(new GuildRaidBossDamageNoti { TotalDamage = 100, PartyDamage = 10 });
        Rig.Until(() => guild.CurrentDamageStack == 90, 1);
        Assert.Contains(Hud.BattleWorldRaid.GetComponentsInChildren<QelText>(), static words => words.text == "100 / 0");
        Assert.False(guild.ReachDestDamage);
        Rig.Play(4);
        Strike(Knight, 1, Foe);
        Rig.Step(2);
        Assert.True(guild.ReachDestDamage && UIManager.GetUI(eUIType.battle_BossRaid_SimplePopup)!.IsOpen);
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
        Assert.Equal(68, Enumerable.Range(1, 68).Select(static font => BattleSprites.GetBuffDebuffIcon((ImageFont)font)!.Name).Distinct().Count());
}

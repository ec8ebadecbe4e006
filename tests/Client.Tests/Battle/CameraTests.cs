using System.Numerics;
using BattleSystem;
using Host;
using Move = BattleSystem.Actions.CameraActor.PositionEventIDs;

namespace Client.Tests.Battle;

public class CameraTests : ConditionWorld
{
    private static DungeonCameraManager Manager => DungeonCameraManager.instance!;
    private static CutsceneCameraActorController Cutscenes => CutsceneCameraActorController.instance!;
    private static int Doing => Manager.GetComponent<BattleCameraActor>()!.Machine!.Current!.Id;

    [Fact]
    public void The_fighting_camera_turns_the_short_way_and_stays_where_it_is_without_fighters()
    {
        Manager.GetCurrentCameraViewData()!.battleRotationY_ = 10 - Qel.Logics.Battle.instance.GetRoundTrigger(0)!.Transform.LocalAngles.Y;
        Manager.Transform.LocalAngles = Manager.Transform.LocalAngles with { Y = 350 };
        Manager.CheckTargetInBattle();
        for (int frame = 0; frame < 120; frame++)
        {
            Rig.Step();
            Assert.InRange(MathF.IEEERemainder(Manager.Transform.LocalAngles.Y, 360), -10, 10);
        }
        Assert.InRange(Manager.Transform.LocalAngles.Y, 9, 10);

        var before = Manager.Transform.Position;
        BattleHeroManager.instance!.Reset();
        Manager.FollowTarget(null);
        Rig.Step(3);
        Assert.Equal(before, Manager.Transform.Position);
    }

    [Fact]
    public void A_place_may_turn_the_camera_from_one_clearing_to_the_next()
    {
        var view = Manager.GetCurrentCameraViewData()!;
        (float usual, view.turn_) = (view.turn_, 12);
        var round = Qel.Logics.Battle.instance.GetRoundTrigger(0)!.Transform;
        var seen = new List<float>();
        foreach (float clearing in (float[])[40, 70, 100])
        {
            round.Position = round.Position with { X = clearing };
            Manager.CheckTargetInBattle();
            Rig.Play(8);
            seen.Add(MathF.IEEERemainder(Manager.Transform.LocalAngles.Y - round.LocalAngles.Y - view.battleRotationY_, 360));
        }
        view.turn_ = usual;
        Assert.Equal([-12, 0, 12], seen.Select(static angle => MathF.Round(angle)));
    }

    [Fact]
    public void Every_entrance_of_a_boss_takes_as_long_and_its_standstill_ends()
    {
        int first = Entrance();
        Assert.InRange(first * BattleRig.Frame, Manager.FocusTime + Manager.WaitTime + Manager.OutFocusTime + Manager.ZoomTime + 0.5f, 4.5f);
        Assert.Equal(first, Entrance());
        Assert.Equal(1, QelTime.TimeScale);

        int Entrance()
        {
            int start = Clock.Frame;
            Manager.BossCameraWork(Foe.Transform, Vector3.Zero, spawnTime: 0, -10, -15, stopTime: 0.5f);
            Rig.Until(static () => Doing == Move.CheckTargetInBattle, 10);
            return Clock.Frame - start;
        }
    }

    [Fact]
    public void The_zoom_on_a_kill_keeps_the_camera_and_leaves_a_pause_alone()
    {
        Manager.SlowZoomInTeleportZoomOut(Foe, 0.25f);
        Manager.CheckTargetInBattle();
        Assert.Equal((Move.SlowZoomInTeleportZoomOut, 0.25f), (Doing, QelTime.TimeScale));
        Rig.Until(static () => QelTime.TimeScale == 1, 5);
        QelTime.instance!.SetGlobalTimeScale(0);
        Rig.Play(3);
        Assert.Equal((Move.SlowZoomInTeleportZoomOut, 0f), (Doing, QelTime.TimeScale));
        QelTime.instance.SetGlobalTimeScale(1);
        Rig.Until(static () => Doing == Move.BattleEndHeroView, 2);
    }

    [Fact]
    public void After_cut_scenes_that_are_broken_off_everybody_moves_and_is_on_his_own_layer()
    {
        GameOptionManager.instance!.GameOption.showUltimateSkillEvent_ = true;
        Cutscenes.PlayBossCamera(Foe, CameraClip.Named("boss"));
        Rig.Step(3);
        Cutscenes.StopBoss();
        Cutscenes.Play(Knight, CameraClip.Named("ultimate"));
        Cutscenes.Play(Healer, CameraClip.Named("ultimate"));
        Rig.Step(3);
        Assert.Equal((1, 1, 0), (Knight.TimeScale, Healer.TimeScale, Foe.TimeScale));

        Cutscenes.StopAll();
        Assert.Equal((eLayer.Hero, eLayer.Hero, eLayer.Enemy), (Knight.GetLayer(), Healer.GetLayer(), Foe.GetLayer()));
        Assert.All(Rig.Actors, static actor => Assert.Equal(1, actor.Agent.TimeScale));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Every_option_of_the_battle_says_what_is_seen(bool wanted)
    {
        var options = GameOptionManager.instance!.GameOption;
        (options.showCameraShake_, options.showSkillDarkEffect_, options.showSkillDirection_, options.showUltimateSkillEvent_, options.showWeather_) =
            (wanted, wanted, wanted, wanted, wanted);
        var weather = SceneObject.FindFirst<WeatherManager>()!;
        weather.Init();
        weather.StartUp(bRestart: true);
        Manager.CameraShake.Stop();
        Manager.Shake();
        Manager.CheckTargetInBattle();
        DungeonCameraManager.BattleZoomInEvent(Knight, Qel.Shared.SkillDirection.Active1);
        Manager.SetSkillDarkEffect(Knight.BattleActor, Healer.BattleActor, isEnable: true, isCutscene: false);
        Assert.Equal((wanted, wanted, wanted, wanted, wanted), (Manager.CameraShake.IsShaking, Manager.isDarkScene, Doing == Move.BattleZoomInEvent,
            SkillSystem.SkillSystem.ShowsCutScenes, weather.GetComponentInChildren<WeatherInfo>(includeInactive: true)!.SceneObject.ActiveSelf));
    }

    [Fact]
    public void Who_would_cover_another_is_drawn_beside_him_and_only_drawn_there()
    {
        var before = Knight.Transform.Position;
        var behind = before + Vector3.Cross(Manager.Transform.Right, Vector3.UnitY);
        for (int frame = 0; frame < 60; frame++)
        {
            (Knight.Transform.Position, Foe.Transform.Position) = (before, behind);
            // Whom she fights would be drawn beside her.
            Healer.Transform.Position = before - 9 * Manager.Transform.Right;
            Rig.Step();
        }
        (Knight.Transform.Position, Foe.Transform.Position) = (before, behind);
        float drawn = 0;
        Camera.ShowAll(() => drawn = Vector3.Dot(Knight.Transform.Position - Foe.Transform.Position, Manager.Transform.Right));
        Assert.InRange(MathF.Abs(drawn), 0.8f, 2);
        Assert.Equal((before, behind), (Knight.Transform.Position, Foe.Transform.Position));
    }

    [Fact]
    public void A_captured_picture_fades_and_then_costs_nothing()
    {
        var shot = Manager.MainCamera.SceneObject.AddComponent<CameraScreenShot>();
        shot.DoCapture();
        Rig.Play(0.4f);
        Assert.InRange(shot.Amount, 0.45f, 0.6f);
        Rig.Play(0.5f);
        Assert.False(shot.Enabled);
    }
}

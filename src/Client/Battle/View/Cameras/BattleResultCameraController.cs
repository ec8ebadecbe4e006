using System.Collections;
using System.Numerics;
using BattleSystem.Tags.Actor;
using Host;
using Rendering;

/// <summary>The shot of a victory: the camera turns to one hero, at best the one who felled the boss, and all others fade.</summary>
public partial class BattleResultCameraController : QelSingleton<BattleResultCameraController>
{
    // Where the hero stands on a squarer screen, further in than on a wide one.
    private const float PadAim = 0.3f;
    private const float PoseTime = 5, RestTime = 4;

    [Set] private VirtualCamera virtualCam_ = null!;

    /// <summary>Where the hero is put, behind a white fade. Without it he stays where he stands.</summary>
    [Set] private Transform? resultTrans_;
    [Set] private float fadeWaitTime_ = 2, fadeTime_ = 1;
    [Set] private Vector3 positionOffSet_;

    private StepTask? shot;

    public Transform? ResultSpot { get => resultTrans_; set => resultTrans_ = value; }

    /// <summary>The function is called when the shot is over, and also when there is none.</summary>
    public static void ShowBattleResultEvent(Action? callback)
    {
        if (instance != null) instance.shot = instance.StartTask(instance.Shot(callback));
        else callback?.Invoke();
    }

    /// <summary>Whether a hero is left who can be shown.</summary>
    public static bool HasVictor => instance != null && Living().Count > 0;

    public void Initialize()
    {
        StopAllTasks();
        (shot, virtualCam_.Enabled) = (null, false);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        virtualCam_.Enabled = false;
    }

    private IEnumerator Shot(Action? callback)
    {
        if (Device.DeviceManager.IsPad) virtualCam_.ScreenX = PadAim;
        var hero = Chosen();
        if (hero != null)
        {
            hero.BattleActor.Machine.ConditionOffAll();
            // Nobody else is left whose side he could be taken for.
            RenderManager.ShowSide(hero.ModelData, null);
            QelSkillSound.PlaySkillVoice(hero.SkinTable!.ChaVoice, eSkillSound.clear_voice, hero.transform.Position);
        }
        if (CameraManager.instance != null) CameraManager.instance.ShowBattleResultEvent();
        FadeOutAll(hero);
        // A raid's boss may outlast the fight.
        if (BattleMonsterManager.instance != null) FadeOut(BattleMonsterManager.instance.AliveObjects, null);
        yield return null;
        if (hero != null)
        {
            (virtualCam_.Follow, virtualCam_.LookAt, virtualCam_.Enabled) = (hero.transform, hero.transform, true);
            if (resultTrans_ != null) yield return Place(hero, resultTrans_);
        }
        shot = null;
        if (hero != null) StartTask(Cheer(hero));
        callback?.Invoke();
    }

    // The hero cheers and rests in turn for as long as the player looks at the result.
    private IEnumerator Cheer(ZORBattleObject hero)
    {
        while (hero != null && virtualCam_.Enabled)
        {
            hero.AnimPlayer.Play(eAniPrefix.win);
            yield return new WaitSeconds(hero.AnimPlayer.GetAnimationLength(eAniPrefix.win) + PoseTime);
            if (hero == null) yield break;
            hero.AnimPlayer.Play(eAniPrefix.idle2);
            yield return new WaitSeconds(RestTime);
        }
    }

    // The hero who felled the boss, or anybody who stands: most stages have no boss.
    private static ZORBattleObject? Chosen()
    {
        var living = Living();
        var killer = living.Find(static h => h.HeroId == Qel.Logics.Dungeon.instance.bossKillHeroId_);
        if (killer != null) return killer;
        QelDebug.Log("bossKillHeroId is not exist!");
        return living.Count > 0 ? living[Dice.Range(0, living.Count)] : null;
    }

    /// <summary>The heroes who still stand; those of other players only where none of the player's own is left.</summary>
    private static List<BattleHero> Living()
    {
        if (BattleHeroManager.instance == null) return [];
        List<BattleHero> all =
        [
            .. BattleHeroManager.instance.AliveObjects.OfType<BattleHero>().Where(static h => !h.BattleActor.Machine.Tag.IsOn(IDs.IsDead)),
        ];
        return all.FindAll(static h => h.IsMyHero) is [_, ..] own ? own : all;
    }

    /// <summary>Makes room for a result that stands where the fighters do.</summary>
    public static void FadeOutAll(ZORBattleObject? except = null)
    {
        if (BattleHeroManager.instance != null) FadeOut(BattleHeroManager.instance.AliveObjects, except);
        if (BattleSpiritManager.instance != null) FadeOut(BattleSpiritManager.instance.AliveObjects, except);
        if (BattlePVPHeroManager.instance != null) FadeOut(BattlePVPHeroManager.instance.AliveObjects, except);
    }

    private static void FadeOut(IEnumerable<ZORBattleObject> units, ZORBattleObject? except)
    {
        foreach (var unit in units)
        {
            var rim = unit.GetComponent<RimUpdater>();
            if (rim != null) rim.Stop();
            if (unit != except) unit.ModelData.SceneObject.GetOrAddComponent<CharacterFadeUpdater>().Run(unit.ModelData, true);
        }
    }

    private IEnumerator Place(ZORBattleObject hero, Transform spot)
    {
        RenderManager.EnableFadeInOut(fadeTime_, false, Color.White, true);
        yield return new WaitSeconds(fadeTime_);
        if (hero != null)
        {
            hero.BattleActor.Vehicle.Enable = false;
            (hero.transform.Position, hero.transform.Rotation) = (spot.Position + positionOffSet_, spot.Rotation);
            hero.AnimPlayer.Play(eAniPrefix.idle2);
        }
        yield return new WaitSeconds(fadeWaitTime_);
        RenderManager.EnableFadeInOut(fadeTime_, true, Color.White, true);
        yield return new WaitSeconds(fadeTime_);
        RenderManager.EmptyScreenColor();
    }
}

using System.Collections;
using System.Numerics;
using BattleSystem.Tags.Actor;
using Host;
using Rendering;

/// <summary>The shot of a victory: the camera turns to one hero, at best the one who felled the boss. After a stage or a duel those who
/// stood by him come along, after a raid all others fade.</summary>
public partial class BattleResultCameraController : QelSingleton<BattleResultCameraController>
{
    // Where the hero stands on a squarer screen, further in than on a wide one.
    private const float PadAim = 0.3f;
    private const float PoseTime = 5, RestTime = 4;

    /// <summary>Where the camera stands and what it looks at to show a group, the back row over the heads of the front one.</summary>
    public static readonly Vector3 GroupEye = new(1.1f, 3.1f, 6.6f), GroupAim = new(0, 1.2f, 0);
    public const float GroupLens = 36, GroupAside = 0.235f;

    /// <summary>Where the others stand, as the victor sees it.</summary>
    public static readonly Vector3[] Beside = [new(1.12f, 0, -0.45f), new(-1.12f, 0, -0.5f), new(0.72f, 0, -2.9f), new(-1.15f, 0, -2.9f)];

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
        List<ZORBattleObject> group = hero == null ? [] : [hero];
        if (hero != null && resultTrans_ != null && CameraManager.instance is not RaidCameraManager)
            group.AddRange(Living().Where(other => other != hero).Take(Beside.Length));
        foreach (var victor in group)
        {
            victor.BattleActor.Machine.ConditionOffAll();
            // Nobody else is left whose side he could be taken for.
            RenderManager.ShowSide(victor.ModelData, null);
        }
        if (hero != null)
        {
            QelSkillSound.PlaySkillVoice(hero.SkinTable!.ChaVoice, eSkillSound.clear_voice, hero.transform.Position);
        }
        if (CameraManager.instance != null) CameraManager.instance.ShowBattleResultEvent();
        FadeOutAll(group);
        // A raid's boss may outlast the fight.
        if (BattleMonsterManager.instance != null) FadeOut(BattleMonsterManager.instance.AliveObjects, []);
        yield return null;
        if (hero != null)
        {
            (virtualCam_.Follow, virtualCam_.LookAt, virtualCam_.Enabled) = (hero.transform, hero.transform, true);
            if (group.Count > 1)
                (virtualCam_.FollowOffset, virtualCam_.LookAtOffset, virtualCam_.FieldOfView, virtualCam_.ScreenX) =
                    (GroupEye, GroupAim, GroupLens, GroupAside);
            if (resultTrans_ != null) yield return Place(group, resultTrans_);
        }
        shot = null;
        foreach (var victor in group) StartTask(Cheer(victor));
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
    public static void FadeOutAll(params IReadOnlyCollection<ZORBattleObject> except)
    {
        if (BattleHeroManager.instance != null) FadeOut(BattleHeroManager.instance.AliveObjects, except);
        if (BattleSpiritManager.instance != null) FadeOut(BattleSpiritManager.instance.AliveObjects, except);
        if (BattlePVPHeroManager.instance != null) FadeOut(BattlePVPHeroManager.instance.AliveObjects, except);
    }

    private static void FadeOut(IEnumerable<ZORBattleObject> units, IReadOnlyCollection<ZORBattleObject> except)
    {
        foreach (var unit in units)
        {
            var rim = unit.GetComponent<RimUpdater>();
            if (rim != null) rim.Stop();
            if (!except.Contains(unit)) unit.ModelData.SceneObject.GetOrAddComponent<CharacterFadeUpdater>().Run(unit.ModelData, true);
        }
    }

    private IEnumerator Place(List<ZORBattleObject> group, Transform spot)
    {
        RenderManager.EnableFadeInOut(fadeTime_, false, Color.White, true);
        yield return new WaitSeconds(fadeTime_);
        foreach (var (i, hero) in group.Index())
        {
            if (hero == null) continue;
            hero.BattleActor.Vehicle.Enable = false;
            var aside = i == 0 ? default : spot.Direction(Beside[i - 1]);
            (hero.transform.Position, hero.transform.Rotation) = (spot.Position + positionOffSet_ + aside, spot.Rotation);
            hero.AnimPlayer.Play(eAniPrefix.idle2);
        }
        yield return new WaitSeconds(fadeWaitTime_);
        RenderManager.EnableFadeInOut(fadeTime_, true, Color.White, true);
        yield return new WaitSeconds(fadeTime_);
        RenderManager.EmptyScreenColor();
    }
}

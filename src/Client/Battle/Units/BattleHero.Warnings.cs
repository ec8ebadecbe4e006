using BattleSystem;
using Host;
using Rendering;

// The player sees who is about to be struck. In a raid he leads his heroes himself, so he feels it too when one is.
public partial class BattleHero
{
    private const float ShakeStrength = 0.4f, ShakePace = 7, ShakeTime = 0.3f;

    private bool isThreatened, isSafe;

    /// <summary>Whoever stays there will be struck.</summary>
    internal bool IsInMarkedGround => IsMyMainHero && !IsDead && (StandsInMarkedGround() || DrawsBlow());

    /// <summary>When it has last stood in marked ground.</summary>
    internal float InDangerAt { get; private set; } = float.NegativeInfinity;

    protected override Host.Color? SideColor => isThreatened ? BattleMode.FoesColor : isSafe || MeetsHeroes ? BattleMode.OwnColor : null;

    protected override GridRingEffect.Type RingOfAims()
    {
        bool isMarked = IsInMarkedGround, isInDanger = BattleMode.IsRaid && (isMarked || IsMyMainHero && IsPointedAt);
        if (isMarked) InDangerAt = (float)Clock.Time;
        bool isTheirs = DamagePlotter.instance is not { Told: { } told } || told.IsTeam(BattleActor.Team.Enemy);
        var last = (isThreatened, isSafe);
        isThreatened = isInDanger && isTheirs;
        // Whoever stands before marked ground seems to be on it.
        isSafe = !isThreatened && isTheirs && BattleMode.IsRaid && IsMyMainHero && DamagePlotter.instance is { IsGroundMarked: true };
        if (last != (isThreatened, isSafe)) ShowOutline();
        return isThreatened ? GridRingEffect.Type.Warned : base.RingOfAims();
    }

    // Whoever has taunted a boss is struck together with all who stand in his ground, wherever he is himself. What falls from the sky meets
    // only them.
    private bool DrawsBlow() =>
        DamagePlotter.instance is { GroundOf: { BattleActor: { } boss } }
        && BattleGame.Instance is { } game
        && game.BattleActorAgent.GetFocusObject(boss) is { } focus
        && focus.Agent == this
        && game.BattleActorAgent.Actors.Values
            .Any(static one => one.Agent is BattleHero { IsDead: false } hero && hero.StandsInMarkedGround());

    private bool StandsInMarkedGround()
    {
        foreach (var mark in GroundMark.Visible)
            if (mark is { Body: > 0, Tint.A: > 0 } && mark.Touches(Transform.Position, Radius)) return true;
        return false;
    }

    /// <summary>Only a raid's boss strikes so hard that everybody feels it.</summary>
    public static bool IsGreat(ZORBattleObject? attacker) => BattleMode.IsRaid && attacker is BattleMonster { IsBoss: true };

    public void FeelSkill(ZORBattleObject attacker)
    {
        if (!IsMyMainHero || !IsGreat(attacker)) return;
        ElbowRoom.Knock(this, attacker);
        if (CameraManager.instance is { } camera)
            camera.ShakeCamera(eCameraShakeType.XYZ, ShakeStrength, ShakePace, ShakeTime, ignoreOption: false);
    }
}

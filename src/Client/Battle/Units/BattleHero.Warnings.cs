using BattleSystem;
using Host;
using Rendering;

// The player sees who is about to be struck. In a raid he leads his heroes himself, so he feels it too when one is.
public partial class BattleHero
{
    private const float ShakeStrength = 0.4f, ShakePace = 7, ShakeTime = 0.3f;

    private bool isThreatened;

    /// <summary>Whoever stays there will be struck.</summary>
    internal bool IsInMarkedGround => IsMyMainHero && !IsDead && StandsInMarkedGround();

    protected override Host.Color? SideColor => isThreatened ? BattleMode.FoesColor : MeetsHeroes ? BattleMode.OwnColor : null;

    protected override GridRingEffect.Type RingOfAims()
    {
        bool wasThreatened = isThreatened;
        isThreatened = BattleMode.IsRaid && IsInMarkedGround;
        if (wasThreatened != isThreatened) ShowOutline();
        return isThreatened ? GridRingEffect.Type.Warned : base.RingOfAims();
    }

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
        if (CameraManager.instance is { } camera)
            camera.ShakeCamera(eCameraShakeType.XYZ, ShakeStrength, ShakePace, ShakeTime, ignoreOption: false);
    }
}

using BattleSystem;
using Host;
using Rendering;

// The player sees who is about to be struck. In a raid he leads his heroes himself, so he feels it too when one is.
public partial class BattleHero
{
    private const float ShakeStrength = 0.4f, ShakePace = 7, ShakeTime = 0.3f;

    private readonly GridRingEffect warning = new();
    private readonly List<(ZORBattleObject By, SkillTable Skill)> threats = [];

    /// <summary>Until that skill takes effect.</summary>
    public void Warn(ZORBattleObject by, SkillTable skill) => threats.Add((by, skill));

    private void Warn()
    {
        if (IsMyMainHero && (BattleMode.IsRaid ? StandsInMarkedGround() : IsThreatened()))
            warning.Change(ModelData, GridRingEffect.Type.Warned);
        else
            warning.Despawn();
    }

    private bool IsThreatened()
    {
        threats.RemoveAll(static threat => !threat.By.Shows(threat.Skill));
        return threats.Count > 0;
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
        ElbowRoom.Knock(this, attacker);
        if (CameraManager.instance is { } camera)
            camera.ShakeCamera(eCameraShakeType.XYZ, ShakeStrength, ShakePace, ShakeTime, ignoreOption: false);
    }
}

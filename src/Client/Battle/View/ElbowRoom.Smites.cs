using System.Numerics;
using BattleSystem;
using Host;
using Qel.Helpers;
using Qel.Shared;

// A boss raises what he strikes with for as long as he or his ground warns, brings it down, and keeps it there for a moment. For a shield
// he crosses his arms instead.
public partial class ElbowRoom
{
    private const string Smite = "smite", Sweep = "sweep", Wards = "wards";

    // In seconds: how long he raises it, swings it down, and keeps it on the ground.
    private const float Raises = 1.2f, SwingsDown = 0.1f, KeepsDown = 0.75f;

    // The same moments of his movement.
    private const float IsUp = 0.42f, IsDown = 0.5f, GetsUp = 0.85f;
    private const float SmitesIn = 9, SmitesOut = 5;

    // While his ground fills he swells by this share.
    private const float Swells = 0.15f;

    // Everybody stands still for a moment, and the picture jumps.
    private const float StillAfterSmite = 0.09f, HardPush = 1.7f;

    // The way of what he sweeps over the ground, and how high it is seen, as a share of his height.
    private const float Swept = 2.6f, SweptHigh = 0.3f;

    internal const string Comet = "effect/comet";
    private const float CometLands = 1.6f, CometPush = 0.9f;

    private void Raise(Fighter boss, ZORBattleObject unit)
    {
        float? strikes = boss.DeadFor == 0 && DamagePlotter.instance is { } numbers ? numbers.StrikesGroundIn(unit) : null;
        // While another one leads he doesn't seem to strike.
        bool acts = strikes is < Raises + SwingsDown and > -KeepsDown && unit.Leads;
        if (!acts && boss.Smites == 0) return;
        if (acts)
        {
            float left = strikes!.Value;
            bool wasUp = boss.SmitePhase < IsDown;
            boss.SmitePhase =
                left > SwingsDown ? IsUp * MathF.Sqrt(1 - (left - SwingsDown) / Raises)
                : left > 0 ? float.Lerp(IsDown, IsUp, left / SwingsDown)
                : float.Lerp(IsDown, GetsUp, -left / KeepsDown);
            boss.SmitesBy = !IsRaid ? Smite : RaisesShield(unit) ? Wards : Sweeps(unit) ? Sweep : Smite;
            if (wasUp && boss.SmitesBy != Wards && boss is { SmitePhase: >= IsDown, Smites: 1 })
            {
                ShakeAll();
                if (boss.SmitesBy == Sweep) LeaveSweep(unit, boss);
            }
        }
        boss.Smites = Math.Clamp(boss.Smites + (acts ? SmitesIn : -SmitesOut) * QelTime.DeltaTime, 0, 1);
        foreach (var body in unit.ModelData.usedMeshRenderer_) body.Gesture = (boss.SmitesBy, boss.SmitePhase, boss.Smites);
    }

    private static bool Sweeps(ZORBattleObject unit) =>
        SkillTable.table_.FindData(unit.BattleActor.Param.SkillTableIndex) is { SkillIcon: { } icon }
        && icon.StartsWith(StrokeEffects.Claw, StringComparison.Ordinal);

    private void LeaveSweep(ZORBattleObject unit, Fighter boss)
    {
        var shown = GlintManager.SpawnAtFeet(unit.ModelData, StrokeEffects.Named(StrokeEffects.Swings[2], "white"), Swept);
        if (shown == null) return;
        shown.Striker = unit;
        shown.Transform.Position += new Vector3(0, boss.Top * SweptHigh, 0);
        shown.Transform.Forward = across * -front;
    }

    private static bool RaisesShield(ZORBattleObject unit) =>
        SkillTable.table_.FindData(unit.BattleActor.Param.SkillTableIndex) is { } skill
        && SkillHelper.GetSkillHitTable(skill.SkillHit01) is { eSkillType: SkillType.Protect };

    // What falls from the sky jolts the picture where it lands.
    private void FeelLanding(Effect effect)
    {
        if (effect.Path != Comet || effect.Age < CometLands || effect.Age - QelTime.DeltaTime >= CometLands) return;
        (pushedAt, push) = ((float)Clock.Time, CometPush);
    }

    private void ShakeAll()
    {
        PushPicture(HardPush);
        foreach (var (unit, fighter) in known)
        {
            if (fighter is not { Guest: null, DeadFor: 0 } || unit == null || unit.ModelData == null) continue;
            foreach (var body in unit.ModelData.usedMeshRenderer_) body.StillUntil = (float)Clock.Time + StillAfterSmite;
        }
    }
}

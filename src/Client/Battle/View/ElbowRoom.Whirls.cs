using BattleSystem;
using Host;

// Of three plain blows in a row a hero makes the last one with a turn around himself.
public partial class ElbowRoom
{
    private const float WhirlsFor = 0.36f, WhirlsHigh = 0.4f;
    private const int Last = 2;

    private static void Whirl(Fighter fighter, ZORBattleObject unit, bool gathers)
    {
        bool begins = fighter.HasGathered && !gathers, isLast = IsLastInRow(unit);
        fighter.HasGathered = gathers;
        foreach (var body in unit.ModelData.usedMeshRenderer_) body.EndsRow = isLast;
        // What is sent from afar is out of his hand already: he would turn his back on whom he strikes.
        if (!begins || !isLast || !unit.Leads || !fighter.Leaps) return;
        fighter.WhirlsSince = (float)Clock.Time;
        string light = StrokeEffects.Named(StrokeEffects.Whirl, unit.ModelData.element_);
        GlintManager.SpawnAtFeet(unit.ModelData, light, follows: true);
    }

    private static bool IsLastInRow(ZORBattleObject unit) =>
        unit is BattleHero { SkillManager: { NormalAttacks: { Count: > Last } blows, ExecuteSkill.SkillIndex: var blow } }
        && blow == blows[Last].SkillIndex;

    private static float WhirlShare(Fighter fighter) => Math.Clamp(((float)Clock.Time - fighter.WhirlsSince) / WhirlsFor, 0, 1);

    // In radians; he is fast at first.
    private static float WhirlOf(Fighter fighter)
    {
        float left = 1 - WhirlShare(fighter);
        return MathF.Tau * left * left;
    }

    private static float WhirlHighOf(Fighter fighter) => WhirlsHigh * MathF.Sin(MathF.PI * WhirlShare(fighter));
}

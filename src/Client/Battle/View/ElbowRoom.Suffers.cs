using System.Numerics;
using Host;

// Whoever has been struck by an ultimate suffers until its number has gone: what has struck him runs off him, and a giant too stays pushed
// back, bent and pressed together, with his eyes shut, and springs back then.
public partial class ElbowRoom
{
    // Of a giant: how far back, in shares of half his width, how far over in degrees, and how much lower in shares of his height.
    private const float PushedBack = 0.65f, BentOver = 20, Pressed = 0.18f;

    // How much of a whole recoil is seen of him, how he trembles, and how fast he stands up.
    private const float Recoils = 0.35f, Quivers = 0.25f, QuiverPace = 19, SpringsBack = 2.8f;

    private static bool IsHurt(ZORBattleObject unit) => DamagePlotter.instance is { } numbers && numbers.TellsUltimateOn(unit);

    private static void Suffer(Fighter struck, ZORBattleObject unit, bool isStruck)
    {
        float back = struck.IsGiant ? SpringsBack : ReelsOut;
        struck.Suffers += Math.Clamp((isStruck ? 1 : 0) - struck.Suffers, -back * QelTime.DeltaTime, ReelsIn * QelTime.DeltaTime);
        bool wasHurt = struck.IsHurt;
        struck.IsHurt = isStruck && IsHurt(unit);
        if (struck.IsHurt && !wasHurt && DamagePlotter.instance is { Climax: { } by }) RunOff(unit, by);
    }

    // In the form of what the ultimate is named after.
    private static void RunOff(ZORBattleObject struck, ZORBattleObject by)
    {
        string look = StrokeEffects.Named($"{StrokeEffects.Sheds}_{by.Entrance}", by.ModelData.element_);
        float tall = struck.Height * struck.Transform.WorldScale.Y;
        var shown = GlintManager.SpawnAtFeet(struck.ModelData, look, follows: true);
        if (shown == null) return;
        shown.SetWorldScale(tall);
        // From there it leans with him.
        shown.Transform.Position += new Vector3(0, struck.ModelData.hover_ + tall * Half, 0);
    }

    // Whoever lies already isn't pushed about.
    private static float HurtOf(Fighter giant)
    {
        if (!giant.IsGiant || giant.DeadFor > 0) return 0;
        float share = giant.Suffers * giant.Suffers * (3 - 2 * giant.Suffers);
        return share * (1 - ToppleOf(giant) / (Topples * Angles.Degree));
    }

    private static float PressOf(Fighter giant) =>
        HurtOf(giant) * Pressed * (1 + Quivers * MathF.Sin((float)Clock.Time * QuiverPace));
}

using BattleSystem;

// A hero of the player's who falls has his moment: his spirit rises from him, and the picture feels it.
public partial class ElbowRoom
{
    // A giant who lies rests on his hat's brim, not in the ground.
    private const float BrimHeight = 0.5f, FallsFor = 0.5f, Shaded = 1.1f, Aside = 0.3f;

    private static float LyingOf(Fighter fighter) =>
        fighter.Holds ? fighter.Radius * BrimHeight * MathF.Min(1, fighter.DeadFor / FallsFor) : 0;

    // He raises dust, and the ground under him is dark.
    private void LandAt(ZORBattleObject giant)
    {
        PushPicture();
        float tall = giant.Height * giant.Transform.WorldScale.Y;
        var landing = GlintManager.SpawnAtFeet(giant.ModelData, StrokeEffects.Named(StrokeEffects.Landing, "white"), tall * Shaded);
        if (landing != null) landing.Transform.Position = giant.Transform.Position - across * (tall * Aside);
    }

    private static void MournAt(ZORBattleObject fallen)
    {
        PushPicture();
        string spirit = StrokeEffects.Named(StrokeEffects.Spirit, "white");
        GlintManager.SpawnAtFeet(fallen.ModelData, spirit);
    }
}

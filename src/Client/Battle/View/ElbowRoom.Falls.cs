using BattleSystem;

// A hero of the player's who falls has his moment: his spirit rises from him, and the picture feels it.
public partial class ElbowRoom
{
    private static void MournAt(ZORBattleObject fallen)
    {
        PushPicture();
        string spirit = StrokeEffects.Named(StrokeEffects.Spirit, "white");
        GlintManager.SpawnEffectWithOption(
            fallen.ModelData,
            1,
            spirit,
            isStuckOnCharacter: false,
            eModelBone.Dummy_Root,
            default,
            default,
            1,
            null
        );
    }
}

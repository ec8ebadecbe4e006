using System.Numerics;
using BattleSystem;
using Host;

// In raids one sees that all parties strike the boss: what their heroes send flies to him and bursts at his edge, in their own colours.
public partial class ZORBattleObject
{
    private const float AtRim = 0.9f, Lowest = 0.1f, Highest = 0.45f, Golden = 0.618f;

    private int volleys;

    /// <param name="byHand">He is at the boss himself.</param>
    internal void ShowVolley(ZORBattleObject guest, bool byHand)
    {
        if (IsDead) return;
        string element = guest.ModelData.element_;
        string form = guest.BattleType == Qel.Shared.BattleType.Shooter ? StrokeEffects.Darts : StrokeEffects.Volley;
        var shot = byHand ? null : Show(guest, form, eModelBone.Bip001_Spine1);
        if (shot != null) shot.SetGravityTarget(ModelData[eModelBone.Bip001_Spine1]);
        if (Show(this, StrokeEffects.Ping, eModelBone.Dummy_Root) is not { } ping) return;
        var way = (PlaceOf(guest) - PlaceOf(this)) with { Y = 0 };
        float size = Transform.WorldScale.Y, high = float.Lerp(Lowest, Highest, ++volleys * Golden % 1);
        var rim = way.Normalized() * (ModelData.radius_ * size * AtRim);
        ping.Transform.Position = Transform.Position + rim + new Vector3(0, Height * size * high, 0);

        Glint? Show(ZORBattleObject owner, string form, eModelBone bone) =>
            GlintManager.SpawnEffectWithOption(
                owner.ModelData,
                1,
                StrokeEffects.Named(form, element),
                isStuckOnCharacter: false,
                bone,
                default,
                default,
                1,
                null
            );
    }
}

using System.Numerics;
using BattleSystem;
using BattleSystem.Conditions.Actor;
using Host;
using Rendering;

// An enemy's skill shows whose it is: he glows while he gathers for it, and it runs from him to each whom it strikes.
public partial class ZORBattleObject
{
    // Where a giant's sign is: its height as a share of his own, and how far it is beside him, in his radii. What lasts at his head and
    // numbers have other places.
    private const float SignHeight = 0.74f, SignDistance = 1.05f;

    // The larger an effect, the further it is drawn before a body. The giant may leap towards the camera, so his sign is small in a large
    // effect.
    private const float SignScale = 4;

    private static readonly FlashElement anger = new()
    {
        color_ = Color.Hex("FF2A14"),
        cycleTime_ = 0.65f,
        thickness_ = 5,
        graph_ = new() { Keys = [new(0, 0), new(0.2f, 1), new(0.8f, 1), new(1, 0)] },
    };

    private void Threaten(ClipEvent evt)
    {
        if (Shows(evt, StrokeEffects.Reach)) ReachOut(evt);
        else if (Shows(evt, StrokeEffects.Alarm)) RaiseAlarm(evt);
        else
        {
            // Of several who gather only the one who leads glows.
            if (Loudness == 1) anger.Run(ModelData);
            // A ring on the ground would be taken for a warning there.
            if (!BattleMode.IsRaid) ModelData.EffectOn(evt, null);
        }
    }

    // Only giants get a sign: over the head of anybody smaller there is hardly room for his bar.
    private void RaiseAlarm(ClipEvent evt)
    {
        if (!FootEffects.Suit(this) || !FootEffects.ShowsHead(this)) return;
        ShowStroke(evt, isStuck: true, sign =>
        {
            PlaceSign(sign);
            sign.Glint.SetWorldScale(SignScale);
        });
    }

    // Beside the head of a giant, if the picture reaches up to it.
    private void PlaceSign(ZORGlint sign)
    {
        FootEffects.PlaceAtHead(sign, this);
        if (!FootEffects.ShowsHead(this)) return;
        float size = Transform.WorldScale.Y;
        sign.transform.Position = Transform.Position + new Vector3(0, Height * size * SignHeight, 0);
        if (Camera.Main != null) sign.transform.Position += Camera.Main.Transform.Right * (ModelData.radius_ * size * SignDistance);
    }

    // In raids marked ground tells whom a skill strikes.
    private void ReachOut(ClipEvent evt)
    {
        if (BattleMode.IsRaid) return;
        var bone = Shows(evt, StrokeEffects.ReachLow) ? eModelBone.Dummy_Root : eModelBone.Bip001_Spine1;
        foreach (var target in SkillManager.PreTargets.Distinct())
        {
            if (target == null || target.IsTeam(BattleActor.Team.Enemy)) continue;
            var end = target.ModelData[bone];
            ShowStroke(evt, isStuck: false, line =>
            {
                line.Glint.SetGravityTarget(end);
                line.Glint.Striker = this;
            });
        }
    }

    private void ShowStroke(ClipEvent evt, bool isStuck, Action<ZORGlint> callback) =>
        GlintManager.SpawnEffectWithOption(
            ModelData,
            1,
            evt.prefabName_,
            isStuck,
            eModelBone.Dummy_Root,
            default,
            default,
            evt.scaleOffSet_,
            callback
        );
}

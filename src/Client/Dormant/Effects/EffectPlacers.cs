using System.Numerics;
using DesignConfig;
using Host;

/// <summary>Each time it is shown, its object moves so far towards the camera, or away from it.</summary>
public sealed class EffectOffset : Component
{
    [Set] private float offset_;

    private Vector3 localPosition_;
    private bool onceUpdate_;

    protected override void OnCreated() => localPosition_ = Transform.LocalPosition;

    protected override void OnEnabled() => (Transform.LocalPosition, onceUpdate_) = (localPosition_, true);

    protected override void OnFrame()
    {
        if (!onceUpdate_ || Camera.Main is not { } camera) return;
        onceUpdate_ = false;
        var eye = camera.Transform;
        Transform.Position =
            offset_ >= 0 ? Vectors.MoveTowards(Transform.Position, eye.Position, offset_) : Transform.Position - eye.Forward * offset_;
    }
}

/// <summary>Belongs to a bone of a character who is known by name.</summary>
public abstract class Fx_Bone : Component
{
    [Set] private string name_ = "", boneName_ = "Spine";
    [Set] protected Vector3 pos_, rot_;

    protected Transform? FindBone() =>
        SceneObject.Find(name_) is { } character
            ? Array.Find(character.GetComponentsInChildren<Transform>(), t => t.Name == boneName_)
            : null;
}

/// <summary>Follows the bone, but doesn't turn with it.</summary>
public class Fx_Bone_Sync_Pos : Fx_Bone
{
    private Transform? findTr_;

    protected override void OnEnabled() => findTr_ = null;

    protected override void OnLateFrame()
    {
        if (findTr_ == null) findTr_ = FindBone();
        if (findTr_ != null) Transform.Position = findTr_.Point(pos_);
    }
}

public sealed class Fx_Bone_Sync_Pos_Start : Fx_Bone_Sync_Pos;

/// <summary>Hangs itself on the bone.</summary>
public sealed class Fx_Bone_position : Fx_Bone
{
    protected override void OnStart()
    {
        if (FindBone() is not { } bone) return;
        Transform.SetParent(bone);
        (Transform.LocalPosition, Transform.LocalAngles) = (pos_, rot_);
    }
}

public sealed class ParticleSystemScaler : Component
{
    [Set] public float Fx_Scale = 1;

    /// <summary>Each call scales again.</summary>
    public void Set()
    {
        foreach (var effect in GetComponentsInChildren<Effect>()) effect.Transform.LocalScale *= Fx_Scale;
    }
}

/// <summary>The area in which the particles of its effect are born changes as the effect plays.</summary>
public sealed class ShapeScaleUpdater : Component
{
    [Set] public Curve scaleX_ = Curve.Constant(1), scaleY_ = Curve.Constant(1);

    protected override void OnFrame()
    {
        if (GetComponent<Effect>() is { Playing: true } effect)
            effect.Spread = new(scaleX_.Evaluate(effect.Time), scaleY_.Evaluate(effect.Time), 1);
    }
}

/*
 * Gives a character a hit box with equal sides, measured from the skeleton. InitBounds must supply
 * the model first; after that GetWorldBounds measures again whenever the scale or the collision
 * multiplier has changed, and places the box around the point asked for.
 */
using System.Numerics;
using Host;

/// <summary>The box in which a character is hit: as wide as his shoulders, around the point at which hits aim.</summary>
public class ProjectileCharBounds : QelScenelet
{
    private const float WithoutSkeleton = 0.4f;

    private ModelData? model_;
    private QelProjectileBounds bounds_ = new(new(WithoutSkeleton));
    /// <summary>
    /// The scale and multiplier at the last measurement, kept to notice a change.
    /// </summary>
    private float scale_, oldCollisionMultiply_;

    public Bounds WorldBounds => GetWorldBounds(model_ != null ? model_.GetHitPoint() : transform.Position);

    public void InitBounds(ModelData model)
    {
        model_ = model;
        SetCustomizSize();
    }

    public bool SetCustomizSize()
    {
        var model = model_!;
        (scale_, oldCollisionMultiply_) = (model.Transform.LocalScale.X, model.collisionMultiply_);
        Transform? hips = Bone("Bip001"), neck = Bone("Bip001 Neck", "Bip001 Head", "head");
        Transform? left = Bone("Bip001 L UpperArm", "arm_L_01"), right = Bone("Bip001 R UpperArm", "arm_R_01");
        // Half the smaller of shoulder width and hip-to-neck distance, times the multiplier: 0.5
        // and 0.6 with 1.2 give 0.3. If a bone is missing, the extent is 0.4 and the multiplier is
        // not applied.
        bounds_.extent_ = new(
            hips == null || neck == null || left == null || right == null
                ? WithoutSkeleton
                : MathF.Min(Vector3.Distance(left.Position, right.Position), Vector3.Distance(hips.Position, neck.Position))
                    / 2
                    * oldCollisionMultiply_
        );
        return true;
    }

    public Bounds GetWorldBounds(Vector3 pos)
    {
        // Without a model this logs an error and goes on with the box as it stands.
        if (model_ == null) QelDebug.LogError("주인이 없는 케릭터용 컬라이더에 접근. 초기화 코드 확인 바랍니다.");
        else if (model_.Transform.LocalScale.X != scale_ || model_.collisionMultiply_ != oldCollisionMultiply_) SetCustomizSize();
        if (!bounds_.IsInit()) bounds_.Init(transform);
        return bounds_.GetWorldBounds(pos);
    }

    /// <summary>
    /// Names are tried in order, so a later one counts only if the whole skeleton lacks the earlier
    /// ones.
    /// </summary>
    private Transform? Bone(params ReadOnlySpan<string> names)
    {
        foreach (string name in names)
        {
            var found = Find(model_!.Transform, name);
            if (found != null) return found;
        }
        return null;
    }

    private static Transform? Find(Transform node, string name)
    {
        // "Bip001_Neck" also matches "Bip001 Neck"; "arm_L_01" needs the exact comparison, as
        // replacing its underscores would spoil it.
        var found = node.Name == name || node.Name.Replace('_', ' ') == name ? node : null;
        for (int i = 0; found == null && i < node.ChildCount; i++) found = Find(node.GetChild(i), name);
        return found;
    }
}

using System.Numerics;
using Host;

/// <summary>Something that lies on the ground below a unit's body.</summary>
public struct SerializePositionInfo
{
    public Transform? target_;
    public Transform? tranformXZ_, transformY_;

    /// <summary>The node that is moved; the target hangs below it.</summary>
    public Transform? parent_;

    public Transform? parentScale_;
    public Vector3 offset_;
    public float applyScale_;

    public void SetTarget(Transform? target, ZORBattleObject unit)
    {
        if (target == null) return;
        var model = unit.ModelData;
        target_ = target;
        tranformXZ_ = model[eModelBone.Bip001_Spine1];
        transformY_ = model[eModelBone.Dummy_Root];
        parent_ = model[eModelBone.Dummy_GroundTag];
        target.SetParent(parent_, keepWorldPlace: false);
    }

    public void SetPositionParent(Transform xz, Transform y, Transform parent, Vector3 offset) =>
        (tranformXZ_, transformY_, parent_, offset_) = (xz, y, parent, offset);

    public void SetScaleParent(Transform? source, float factor) => (parentScale_, applyScale_) = (source, factor);
}

/// <summary>Keeps a unit's rings under its body, wherever a movement takes that.</summary>
public class SerializePosition
{
    private const float AboveGround = 0.05f;

    private readonly List<SerializePositionInfo> infos_ = new(4);

    public void AddInfo(SerializePositionInfo info) => infos_.Add(info);

    public void Update()
    {
        foreach (var info in infos_)
        {
            if (info.target_ == null || info.tranformXZ_ == null || info.transformY_ == null || info.parent_ == null) continue;
            if (info.parentScale_ != null) info.target_.LocalScale = (info.parentScale_.WorldScale * info.applyScale_) with { Z = 1 };
            info.parent_.Position = info.tranformXZ_.Position with { Y = info.transformY_.Position.Y + AboveGround };
            info.target_.LocalPosition = Vector3.Zero;
        }
    }
}

using System.Numerics;
using Host;
using Pool;

namespace Rendering;

/// <summary>The ring under a hero's feet, which shows what he is ready for.</summary>
public sealed class GridRingEffect
{
    public enum Type { None = -1, Normal, Skill, Burst, Warned, Aimed, Helped, Max_Types }

    /// <summary>Part of the path of each ring.</summary>
    public const string Folder = "gridring_";

    private const int Preload = 5;
    private const float AroundBody = 0.3f;

    private static readonly string[] gridRingEffectName_ =
    [
        "gridring_normal_d",
        "gridring_skill_d",
        "gridring_burst_d",
        "gridring_warned_d",
        "gridring_aimed_d",
        "gridring_helped_d",
    ];

    private Type currentType_ = Type.None;
    private Transform? groundTagTM_, effectTM_;

    /// <param name="size">On the field; 0 for as large as the body is drawn.</param>
    public void Change(ModelData modelData, Type type, float size = 0)
    {
        if (type == currentType_) return;
        Despawn();
        groundTagTM_ = modelData[eModelBone.Dummy_GroundTag];
        groundTagTM_.SceneObject.SetActive(true);
        if (type is <= Type.None or >= Type.Max_Types) return;
        effectTM_ = ObjectExecutor.SpawnFromResources(PoolItem.Type.Effect, gridRingEffectName_[(int)type], Preload);
        if (effectTM_ == null) return;
        currentType_ = type;
        groundTagTM_.AddChildObject(effectTM_);
        // Around who flies, not far below on the ground.
        if (modelData.hover_ > 0) effectTM_.Position += new Vector3(0, modelData.hover_ + modelData.height_ * AroundBody, 0);
        effectTM_.SetLayerRecursively((int)eLayer.Hero);
        var ring = effectTM_.GetOrAddComponent<Glint>();
        if (size > 0) ring.SetWorldScale(size);
        else ring.SetScaleCustom(1);
        ring.Active();
    }

    public void Show(bool isShow)
    {
        var ring = effectTM_ != null ? effectTM_.GetComponent<Glint>() : null;
        if (ring == null || ring.gameObject.ActiveSelf == isShow) return;
        if (isShow) ring.Active();
        else ring.gameObject.SetActive(false);
    }

    public void Despawn()
    {
        if (effectTM_ != null && PoolAgent.GetPool(PoolItem.Type.Effect) != null) PoolAgent.Despawn(PoolItem.Type.Effect, effectTM_);
        (effectTM_, currentType_) = (null, Type.None);
    }

    /// <param name="forceDisable">Hides whatever else hangs at the hero's feet, too.</param>
    public void DespawnAll(bool forceDisable)
    {
        Despawn();
        if (groundTagTM_ != null) groundTagTM_.SceneObject.SetActive(!forceDisable);
    }
}

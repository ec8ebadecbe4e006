using System.Numerics;
using Host;

/// <summary>A character's model: its named points and how it stands in each scene.</summary>
[Pending("character models")]
public class ModelData : QelScenelet
{
    [Set] public float radius_ = 0.5f;
    [Set] public float height_ = 2;
    [Set] public float detailSize_ = 2;
    [Set] public float detailHeight_;
    [Set] public float detailZoomSize_ = 1;
    [Set] public float detailZoomHeight_ = 7;
    [Set] public float detailInitAngleX_ = 3;
    [Set] public float detailInitAngleY_ = -17;
    [Set] public float detailInitZoomAngleY_ = -17;
    [Set] public float detailPosX_;
    [Set] public float detailZoomPosX_ = -2;
    [Set] public Vector3 detailShadowLight_;
    [Set] public bool detailHeadLook_ = true;
    [Set] public Vector3 LobbyCameraOffset_;
    [Set] public float LobbyCameraFov_ = 20;

    /// <summary>How the model appears in the lobby, how it stands there, and what it does by itself now and then.</summary>
    [Set] public eAniPrefix detailSpawnAni_ = eAniPrefix.idle2, detailLoopAniType_ = eAniPrefix.idle2, detailEmotionAni_ = eAniPrefix.idle2;

    [Set] public Vector3 GachaOffset_;
    [Set] public Vector3 GachaRotation_ = new(0, 180, 0);
    [Set] public Vector3 GachaSize_ = Vector3.One;

    [Set] public SceneObject? ChildModel;
    public ZORBattleObject? BattleObject;
    public Vector3 HeadRotationTarget;
    public ModelRenderer[] usedMeshRenderer_ = [];
    public ModelRenderer[] unUsedMeshRenderer_ = [];

    private Transform? nameTag;

    /// <summary>A named point; the model's own place when it lacks one.</summary>
    [Pending("the bones of models")]
    public Transform this[eModelBone bone]
    {
        get
        {
            if (bone == eModelBone.Dummy_NameTag_New) return NameTag;
            Pending.Note();
            return Transform;
        }
    }

    /// <summary>Above the head.</summary>
    private Transform NameTag
    {
        get
        {
            if (nameTag == null)
            {
                nameTag = new SceneObject(nameof(eModelBone.Dummy_NameTag_New), SceneObject) { Layer = SceneObject.Layer }.Transform;
                nameTag.LocalPosition = new(0, height_, 0);
            }
            return nameTag;
        }
    }

    /// <summary>Finds what there is to see of the model.</summary>
    public void BuildMeshRenderer() => usedMeshRenderer_ = ChildModel == null ? [] : ChildModel.GetComponentsInChildren<ModelRenderer>(includeInactive: true);

    // Each body casts its own shadow.
    public void ShowShadow(bool isShow)
    {
        foreach (var body in usedMeshRenderer_) body.CastsShadow = isShow;
    }
}

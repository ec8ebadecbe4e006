using System.Numerics;
using Host;

/// <summary>A character's model: its size, its movements, its named points and how it stands in each scene.</summary>
public partial class ModelData : QelScenelet
{
    [Set] public float radius_ = 0.5f;
    [Set] public float height_ = 2;

    /// <summary>How high the model floats above the ground.</summary>
    [Set] public float hover_;

    /// <summary>What its spells and great blows consist of, as the form and colour of a shot; may be empty.</summary>
    [Set] public string matter_ = "", blow_ = "";

    /// <summary>Its blows have the colour of it.</summary>
    [Set] public string element_ = "";

    /// <summary>How high his head goes, with all that he wears on it.</summary>
    [Set] public float crown_ = 1.6f;

    /// <summary>Hits aim at a point between two bones.</summary>
    [Set] public eModelBone projectileTargetA_ = eModelBone.Bip001_Neck, projectileTargetB_ = eModelBone.Bip001;
    [Set] public float projectileABLerp_ = 0.3f;
    [Set] public float collisionMultiply_ = 1;
    [Set] public float nameTagOffset_ = 0.2f, groundTagOffset_ = 0.05f, criticalOffset_ = 0.45f;
    [Set] public float forceGlintScale_ = 1;
    [Set] public bool useRagdollDead_;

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
    [Set] public List<eAniPrefix> heroDetailTouchAniList_ = [];

    [Set] public Vector3 GachaOffset_;
    [Set] public Vector3 GachaRotation_ = new(0, 180, 0);
    [Set] public Vector3 GachaSize_ = Vector3.One;

    // Only the tools of designers read these.
    [Set] public int maxAttackCount_ = 3, maxSkillCount_ = 1;
    [Set] public float collisionRadius_ = 0.5f, damageOffset_ = 0.05f, projectTileRandomRatio_ = 1;
    [Set] public Vector3 townCameraPos_ = new(1.5f, -0.7f, -13);

    [Set] public List<Model_AniInfo> aniInfoList_ = [];
    [Set] public List<Model_AniBlendInfo> aniBlendInfoList_ = [];
    [Set] public List<Model_DBoneInfo> dynamicBones_ = [];

    /// <summary>It is drawn in front of the darkness of a skill.</summary>
    public bool ignoreDarkEffect_;

    [Set] private SceneObject? childModel_;
    private string? prefabName_;
    private Animator? body;
    private ZORBattleObject? battleObject_;

    public ModelRenderer[] allMeshRenderer_ { get; set; } = [];

    /// <summary>The bodies.</summary>
    public ModelRenderer[] usedMeshRenderer_ { get; set; } = [];

    /// <summary>What is drawn only as a shadow.</summary>
    public ModelRenderer[] unUsedMeshRenderer_ { get; set; } = [];

    public Vector3 HeadRotationTarget { get; set; }
    public RoundMoveData? RoundMoveData => GetComponent<RoundMoveData>();
    public Transform? ChildModelTransform => ChildModel is { } child ? child.Transform : null;

    /// <summary>What there is to see.</summary>
    public SceneObject? ChildModel
    {
        get
        {
            if (childModel_ != null) return childModel_;
            var found = prefabName_ == null ? null : this.FindNameInChildren(prefabName_ + "_model");
            return childModel_ = found != null ? found.SceneObject : null;
        }
        set => (childModel_, body) = (value, null);
    }

    /// <summary>The unit that carries the model; none in the lobby.</summary>
    public ZORBattleObject? BattleObject
    {
        get => battleObject_ != null ? battleObject_ : battleObject_ = GetComponentInParent<ZORBattleObject>(includeInactive: true);
        set => battleObject_ = value;
    }

    /// <summary>The animator goes by the model's own list of movements, so a fight takes the same course with a window and
    /// without.</summary>
    public Animator? animator
    {
        get
        {
            if (body != null) return body;
            if (ChildModel is not { } child) return null;
            body = child.GetOrAddComponent<Animator>();
            foreach (var info in aniInfoList_) body.Learn(new(info.clipName_, info.length_, info.Loops, []));
            body.SetLayerWeight(AnimationPlayer.OverlayAnimatorLayer, 0);
            return body;
        }
    }

    public Model_AniInfo? this[eAniPrefix type]
    {
        get
        {
            foreach (var info in aniInfoList_)
            {
                if (info.aniType_ == type) return info;
            }
            return null;
        }
    }

    public float? BlendTimeOf(eAniPrefix from, eAniPrefix to)
    {
        foreach (var blend in aniBlendInfoList_)
        {
            if (blend.preType_ == from && blend.transType_ == to) return blend.blendTime_;
        }
        return null;
    }

    /// <summary>Once the model stands below its owner.</summary>
    public void SetModelInfo(string prefabName, eAniPrefix defaultAniType)
    {
        prefabName_ = prefabName;
        Transform.LocalPosition = Vector3.Zero;
        SetBonesPos();
        CheckDefaultAniType(defaultAniType);
        BuildMeshRenderer();
    }

    public void CheckDefaultAniType(eAniPrefix defaultAniType)
    {
        if (animator == null)
            return;
        if (this[defaultAniType] == null)
            QelDebug.LogError(
                $"There is not exist ani data. (PrefabName: <color=orange>{prefabName_}</color>, AniPrefix: <color=orange>{defaultAniType}</color>)"
            );
        if ((this[defaultAniType] ?? this[eAniPrefix.idle]) is { } info)
            animator.Play(info.clipName_);
        (detailSpawnAni_, detailLoopAniType_, detailEmotionAni_) = (
            OrIdle(detailSpawnAni_),
            OrIdle(detailLoopAniType_),
            OrIdle(detailEmotionAni_)
        );

        eAniPrefix OrIdle(eAniPrefix type) => this[type] != null ? type : eAniPrefix.idle;
    }

    public void BuildMeshRenderer()
    {
        allMeshRenderer_ = ChildModel == null ? [] : ChildModel.GetComponentsInChildren<ModelRenderer>(includeInactive: true);
        unUsedMeshRenderer_ = Array.FindAll(
            allMeshRenderer_,
            static renderer => renderer.Name.EndsWith("shadow", StringComparison.Ordinal)
        );
        usedMeshRenderer_ = [.. allMeshRenderer_.Except(unUsedMeshRenderer_)];
        SetDynamicBone();
    }

    public void SetDynamicBone()
    {
        foreach (var renderer in usedMeshRenderer_) renderer.Springs = dynamicBones_.ConvertAll(static info => info.ToSpring());
    }

    public void ShowMeshRenderer(bool isShow)
    {
        foreach (var renderer in allMeshRenderer_) renderer.SafeEnabled(isShow);
    }

    // Each body casts its own shadow.
    public void ShowShadow(bool isShow)
    {
        foreach (var shadow in unUsedMeshRenderer_) shadow.SafeEnabled(isShow);
        foreach (var renderer in usedMeshRenderer_) renderer.CastsShadow = isShow;
    }

    public void SetHeadRotationTarget(Vector3 target) => HeadRotationTarget = target;

    public float GetEffectScale() => BattleObject != null ? BattleObject.EffectScale : Vector3.Dot(Transform.WorldScale, Vector3.One) / 3;

    protected override void OnCreated() => _ = animator;
}

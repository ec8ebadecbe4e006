using System.Numerics;
using Host;

// The named points of a model. They stand where the bones lie at rest: only the window knows poses, and aiming must not depend on it.
public partial class ModelData
{
    private const string TooEarly = "모델 데이터 셋팅 전에 컬라이더를 셋팅 할 수 없습니다. ChatCollider.InitCollider 호출 타이밍 점검 바랍니다.";

    private static readonly string[] boneName_ = [.. Enum.GetNames<eModelBone>().SkipLast(1).Select(KeyOf)];

    private Transform?[]? modelBone_;
    private Transform? damageTransform_, middle_;
    private ProjectileCharBounds? charCollider_;

    /// <summary>The points at which the model holds something.</summary>
    public eModelBone[] PropBones { get; private set; } = [];

    /// <summary>Where the model can be hit.</summary>
    public ProjectileCharBounds CharCollider
    {
        get
        {
            SetCollider();
            return charCollider_!;
        }
    }

    /// <summary>A named point; the model's own place when it lacks one.</summary>
    public Transform this[eModelBone bone]
    {
        get
        {
            if (modelBone_ == null) SetBonesPos();
            var node = bone < eModelBone.Max ? modelBone_![(int)bone] : null;
            if (node == null) return Transform;
            if (bone == eModelBone.Dummy_NonRotSpine) PlaceUnturned(node);
            return node;
        }
        set
        {
            if (modelBone_ == null) SetBonesPos();
            modelBone_![(int)bone] = value;
        }
    }

    public Vector3 GetHitPoint()
    {
        var first = this[projectileTargetA_];
        if (first == Transform) first = this[eModelBone.Bip001_Head];
        return Vector3.Lerp(first.Position, this[projectileTargetB_].Position, projectileABLerp_);
    }

    /// <summary>Where the hit point will be, as far as the movement that plays says.</summary>
    public Vector3 GetFutureHitPoint(float afterTime)
    {
        if (animator is not { Speed: > 0 } clock) return GetHitPoint();
        var state = clock.Current();
        foreach (var info in aniInfoList_)
        {
            if (info.bipCurve_ is { Length: > 2 } && state.Is(info.clipName_))
                return info.GetBip001Curve(clock.Transform, info.length_ * state.NormalizedTime + afterTime / clock.Speed);
        }
        return GetHitPoint();
    }

    public Vector3 GetNameTagPoint() => this[eModelBone.Dummy_NameTag_New].Point(new(0, nameTagOffset_ * Transform.WorldScale.Y, 0));

    public Vector3 GetDamagePoint()
    {
        if (modelBone_ == null) SetBonesPos();
        return damageTransform_!.Position;
    }

    /// <summary>The middle of the body as it is seen, however high it floats.</summary>
    public Transform Middle
    {
        get
        {
            if (modelBone_ == null) SetBonesPos();
            return middle_!;
        }
    }

    public void SetBonesPos()
    {
        modelBone_ = new Transform?[boneName_.Length];
        if (ChildModel != null) Visit(ChildModel.Transform);
        PropBones = Array.FindAll([eModelBone.Bip001_Prop1, eModelBone.Bip001_Prop2], prop => modelBone_[(int)prop] != null);
        MakeNameTagBone();
        MakeGroundTagBone();
        MakeCameraTag();
        MakeNonRotSpine();
        if (ChildModel != null) SetCollider();

        void Visit(Transform node)
        {
            SetBone(node);
            foreach (var child in node.Children) Visit(child);
        }
    }

    /// <summary>Names match whatever their case, with blanks or underscores.</summary>
    public void SetBone(Transform node)
    {
        if (Array.IndexOf(boneName_, KeyOf(node.Name)) is >= 0 and int slot) this[(eModelBone)slot] = node;
    }

    public void MakeNameTagBone()
    {
        this[eModelBone.Dummy_NameTag_New] = Tag("NameTag", new(0, height_, 0));
        middle_ = Tag("Middle", new(0, hover_ + height_ / 2, 0));
        damageTransform_ = Tag("DamageFontPos", new(-0.5f, height_ * Transform.WorldScale.Y * criticalOffset_, 0));
    }

    public void MakeGroundTagBone() =>
        this[eModelBone.Dummy_GroundTag] = Tag("GroundTag", new(0, groundTagOffset_ * Transform.WorldScale.Y, 0));
    public void MakeNonRotSpine() => this[eModelBone.Dummy_NonRotSpine] = Tag("NonRotSpine", Vector3.Zero);

    public void MakeCameraTag()
    {
        var camera = CameraManager.instance != null ? CameraManager.instance.MainCamera : Camera.Main;
        if (camera != null) this[eModelBone.Dummy_CameraTag] = camera.Transform;
    }

    public void SetCollider()
    {
        if (charCollider_ != null) return;
        if (ChildModel == null) QelDebug.LogError(TooEarly);
        else if (GetComponent<ProjectileCharBounds>() is { } misplaced)
        {
            QelDebug.LogError("잘못된 컬라이더가 검색되어 삭제 합니다.");
            Destroy(misplaced);
        }
        charCollider_ = (ChildModel != null ? ChildModel : SceneObject).GetOrAddComponent<ProjectileCharBounds>();
        charCollider_.InitBounds(this);
    }

    /// <summary>Keeps what hangs at the chest from turning with the body. While nothing does, the point is placed when it is asked
    /// for.</summary>
    public void FollowSpine()
    {
        if (modelBone_?[(int)eModelBone.Dummy_NonRotSpine] is { ChildCount: > 0 } node) PlaceUnturned(node);
    }

    /// <summary>Hands back what a skill has hung on the body and the weapons.</summary>
    public void StopSkillEffects()
    {
        DespawnEffectsAt(eModelBone.Dummy_Root);
        foreach (var prop in PropBones) DespawnEffectsAt(prop);
    }

    /// <summary>Gives the effects that hang directly on a point back to their pools.</summary>
    public void DespawnEffectsAt(eModelBone bone)
    {
        var node = this[bone];
        for (int i = node.ChildCount - 1; i >= 0; i--)
        {
            var child = node.GetChild(i);
            if (child.GetComponent<Glint>() != null || child.GetComponent<ZORGlint>() != null) Pool.PoolAgent.Despawn(child, true);
        }
    }

    public void Release() => modelBone_ = null;

    private static string KeyOf(string name) => name.Replace('_', ' ').ToLowerInvariant();

    private void PlaceUnturned(Transform node) =>
        (node.Position, node.Rotation) = (this[eModelBone.Bip001_Spine1].Position, Quaternion.Identity);

    private Transform Tag(string name, Vector3 place)
    {
        var node = this.FindNameInChildren(name);
        if (node == null) node = new SceneObject(name) { Layer = SceneObject.Layer }.Transform;
        node.SetParent(this[eModelBone.Dummy_Root], keepWorldPlace: false);
        node.LocalPosition = place;
        return node;
    }
}

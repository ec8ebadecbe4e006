using Host;

/// <summary>An effect in the hands of whoever started it.</summary>
public class ZORGlint : ZOR<string>
{
    public Glint? Glint_;
    public eLayer baseLayer_ = eLayer.BattleEffect;

    public Glint Glint
    {
        get
        {
            if (Glint_ == null) SetUp();
            return Glint_!;
        }
    }

    public void ResetEffect() => Glint.Active();

    // Effects go back through their pool.
    public void Enqueue() { }

    public override void Release()
    {
        if (Glint_ != null) Glint_.battleObject_ = null;
        this.SetLayerRecursively((int)baseLayer_);
        gameObject.SetActive(false);
        base.Release();
    }

    /// <param name="despawn">Gives it back to its pool too.</param>
    public static void SafeDeActive(ZORGlint? glint, bool despawn)
    {
        if (glint != null && glint.Glint_ != null) glint.Glint_.DeActive(despawn);
    }

    protected override void OnCreated() => SetUp();

    // The effect may lie deeper, under an object that is named after it.
    private void SetUp()
    {
        if (gameObject == null) return;
        string name = gameObject.Name;
        var holder = this.FindNameInChildren(name[(name.LastIndexOf('-') + 1)..]);
        if (holder == null) holder = transform;
        Glint_ = holder.GetOrAddComponent<Glint>();
        baseLayer_ = holder.SceneObject.GetLayer();
    }
}

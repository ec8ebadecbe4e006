using Host;

/// <summary>Keeps one number of a graphic's material at a value, which a movement may change.</summary>
public class ChangeUIFloatProperty : Component
{
    [Set] public string shaderPropertyName_ = "_Dissolve";
    [Set] public float value_ = 1;

    private Graphic? image_;

    protected override void OnCreated() => image_ = GetComponent<Graphic>();

    protected override void OnLateFrame()
    {
        if (image_ == null || image_.Material == null || image_.Material.GetNumber(shaderPropertyName_, float.NaN) == value_) return;
        image_.Material.SetNumber(shaderPropertyName_, value_);
        image_.MarkChanged();
    }
}

using Host;

/// <summary>Hands a graphic's colour on to a value of its material.</summary>
public class SyncUIColorProperty : Component
{
    [Set] public string shaderPropertyName_ = "_Color";

    private Graphic? image_;

    protected override void OnCreated() => image_ = GetComponent<Graphic>();

    protected override void OnLateFrame()
    {
        if (image_ == null || image_.Material == null || image_.Material.GetColor(shaderPropertyName_) == image_.Color) return;
        image_.Material.SetColor(shaderPropertyName_, image_.Color);
        image_.MarkChanged();
    }
}

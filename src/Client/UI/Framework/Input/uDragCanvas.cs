using Host;

/// <summary>The window over all others in which icons are dragged.</summary>
public class uDragCanvas : UIBase
{
    [Ui] private Transform icons_;
    private SceneObject? obj_;

    public Transform Icons => icons_;
    public SceneObject? Obj { get => obj_; set => obj_ = value; }
}

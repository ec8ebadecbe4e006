using Host;
using static Kit;

/// <summary>The window over all others in which icons are dragged.</summary>
public class uDragCanvas : UIBase, ILook
{
    [Ui] private Transform icons_;
    private SceneObject? obj_;

    Box ILook.Look() => Place(Place().As(out icons_));

    public Transform Icons => icons_;
    public SceneObject? Obj { get => obj_; set => obj_ = value; }
}

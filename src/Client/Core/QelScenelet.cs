using Host;

/// <summary>Base of the game's own scene components.</summary>
public partial class QelScenelet : Component
{
    public SceneObject gameObject => SceneObject;
    public Transform transform => Transform;
}

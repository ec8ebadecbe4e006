using System.Collections;
using Host;

/// <summary>Base of the game's own scene components.</summary>
public class QelScenelet : Component
{
    public SceneObject gameObject => SceneObject;
    public Transform transform => Transform;

    public StepTask? StartCoroutineQel(IEnumerator routine) => StartTask(routine);
}

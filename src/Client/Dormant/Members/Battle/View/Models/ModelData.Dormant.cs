/*
 * Swaps the visible body of a model by name and offers a few reads for position and time.
 */
using System.Numerics;
using Host;

public partial class ModelData
{
    public Vector3 GetGroundTagPoint() => this[eModelBone.Dummy_GroundTag].Position;

    /// <summary>Other bodies that <see cref="CheckChangeModel"/> can show.</summary>
    public readonly List<SceneObject> modelList_ = [];

    public float LightPower { get; set; }

    public bool CheckChangeModel(string model, Action? callback)
    {
        var next = modelList_.Find(other => other.Name == model);
        // An unknown name leaves the present body visible and the callback uncalled.
        if (next == null) return false;
        // Off before on: if the chosen body is already the present one, it still ends up active.
        if (ChildModel != null) ChildModel.SetActive(false);
        ChildModel = next;
        next.SetActive(true);
        // Comes after ChildModel has changed, and before the callback, which therefore finds the
        // swap complete.
        SetBonesPos();
        callback?.Invoke();
        return true;
    }

    public static float CurrentTime() => Clock.Time;
}

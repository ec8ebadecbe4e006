using System.Collections;
using System.Numerics;
using Host;

/// <summary>Switches effects of the scenery off while the camera doesn't see them; it looks at one in each frame.</summary>
public class GlintCullingManager : Singleton<GlintCullingManager>
{
    private StepTask? checking;
    private Camera? cam_;

    /// <summary>Everything below this object belongs to the list.</summary>
    [Set] public bool isCjildAdd_ = true;
    [Set] public List<Transform> GlintList_ = [];

    public int glintListMax_ => GlintList_.Count;

    public override void Init()
    {
        if (isCjildAdd_)
            foreach (var child in transform.Children) GlintList_.Add(child);
        cam_ = Camera.Main;
        Check();
    }

    public void AddCullingObject(Transform trans)
    {
        GlintList_.Add(trans);
        Check();
    }

    private void Check()
    {
        StopTask(checking);
        checking = StartTask(CullingChecks.Run(GlintList_, () => cam_, margin: 0, frames: 1));
    }
}

/// <summary>An effect that is switched off while it isn't seen.</summary>
public class GlintCullingObject : Component
{
    protected override void OnStart()
    {
        var manager = GlintCullingManager.instance;
        if (manager != null) manager.AddCullingObject(Transform);
    }
}

/// <summary>Switches a map's effects off while they aren't seen, with room at the picture's sides, as they may be large.</summary>
public class MapGlintManager : Component
{
    private Camera? cam_;

    public List<Transform> GlintList_ { get; } = [];
    public int glintListMax_ => GlintList_.Count;

    protected override void OnCreated()
    {
        foreach (var child in Transform.Children) GlintList_.Add(child);
        cam_ = Camera.Main;
    }

    protected override void OnStart()
    {
        foreach (var effect in GlintList_) effect.SceneObject.SetActive(false);
        if (GlintList_.Count > 0) StartTask(CullingChecks.Run(GlintList_, () => cam_, margin: 0.5f, frames: 2));
    }
}

internal static class CullingChecks
{
    /// <param name="margin">Widths of the picture to the left and right of it that count too.</param>
    /// <param name="frames">For each effect.</param>
    public static IEnumerator Run(List<Transform> effects, Func<Camera?> eye, float margin, int frames)
    {
        for (int index = 0; ;)
        {
            index = index + 1 < effects.Count ? index + 1 : 0;
            var camera = eye();
            if (camera == null) camera = Camera.Main;
            if (index < effects.Count && effects[index] != null && camera != null)
                effects[index].SceneObject.SetActive(IsSeen(camera.WorldToViewport(effects[index].Position), margin));
            for (int i = 0; i < frames; i++) yield return GlobalVariable.endOfFrameDelay_;
        }
    }

    private static bool IsSeen(Vector3 at, float margin) => at.Z > 0 && at.Y is >= 0 and <= 1 && at.X >= -margin && at.X <= 1 + margin;
}

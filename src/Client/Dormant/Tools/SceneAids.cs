using Host;

public class EditorLookAt : Component
{
    [Set] public Transform? lookAtObject_;

    protected override void OnFrame()
    {
        if (lookAtObject_ != null) Transform.LookAt(lookAtObject_.Position);
    }
}

/// <summary>Leaves nothing of its object but the place.</summary>
public class NotUseScript : QelScenelet
{
    protected override void OnCreated()
    {
        foreach (var part in GetComponents<Component>().Where(static part => part is not Host.Transform)) part.SafeDestroy();
    }
}

// Marks by which a designer tells objects apart.
public class ViewTransformCubeGizmo : Component;
public class ViewTransformSpawnPointGizmo : Component;
public class ViewTransformSphereGizmo : Component;
public class ViewTransformStartPointGizmo : Component;
public class ViewTransformStringGizmo : Component;

using Host;

/// <summary>Letters that are part of a picture: as opaque as the graphic that they stand on.</summary>
public class FadesAlong : Component
{
    private Graphic? own, below;

    protected override void OnStart()
    {
        own = GetComponent<Graphic>();
        below = Transform.Parent!.SceneObject.GetComponent<Graphic>();
    }

    protected override void OnLateFrame()
    {
        if (own != null && below != null) own.Alpha = below.Alpha;
    }
}

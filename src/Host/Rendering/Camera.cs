using System.Numerics;

namespace Host;

/// <summary>An eye in the world. Screen points are pixels from the lower left corner, with the depth as z.</summary>
public sealed class Camera : Component
{
    /// <summary>Width by height of a usual screen.</summary>
    public const float UsualAspect = 16f / 9;

    private static readonly List<Camera> all = [];

    [Set] private float fieldOfView = 60, near = 0.3f, far = 1000, orthographicSize = 5, depth;
    [Set] private bool orthographic, rests, keepsWidth;
    [Set] private int mask = -1;
    [Set] private Color background = Color.Clear;
    [Set] private string? target;

    /// <summary>The first enabled camera tagged "MainCamera".</summary>
    public static Camera? Main => all.Find(static c => c.IsActiveAndEnabled && c.SceneObject.Tag == "MainCamera");

    /// <summary>Around the drawing of a frame: whoever moves things only for the picture puts them back at its end.</summary>
    public static event Action? PictureBegins, PictureEnds;

    /// <summary>Enabled cameras in the order in which they draw.</summary>
    public static IReadOnlyList<Camera> All => all;

    /// <summary>Vertical angle in degrees.</summary>
    public float FieldOfView { get => fieldOfView; set => fieldOfView = value; }
    public float Near { get => near; set => near = value; }
    public float Far { get => far; set => far = value; }
    public bool Orthographic { get => orthographic; set => orthographic = value; }
    /// <summary>Half the height that an orthographic camera sees.</summary>
    public float OrthographicSize { get => orthographicSize; set => orthographicSize = value; }
    /// <summary>Cameras with a higher depth draw later.</summary>
    public float Depth { get => depth; set { depth = value; Sort(); } }
    /// <summary>One bit for each layer that the camera sees.</summary>
    public int Mask { get => mask; set => mask = value; }
    public Color Background { get => background; set => background = value; }
    /// <summary>The camera keeps its place, so that a battlefield, too, is drawn only once, in all its detail.</summary>
    public bool Rests { get => rests; set => rests = value; }
    /// <summary>On a narrow screen the camera sees as much from side to side as on a usual one, and more above and below.</summary>
    public bool KeepsWidth { get => keepsWidth; set => keepsWidth = value; }
    /// <summary>Name of the picture that the camera draws into; none for the screen.</summary>
    public string? Target { get => target; set => target = value; }
    /// <summary>Width by height of the picture in pixels, for cameras with a target.</summary>
    public Vector2 TargetSize { get; set; }

    public float Aspect
    {
        get
        {
            var size = PixelSize;
            return size.Y <= 0 ? 1 : size.X / size.Y;
        }
    }

    /// <summary>How much is seen above the middle, a metre away.</summary>
    private float Rise => MathF.Tan(fieldOfView * Angles.Degree / 2) * (keepsWidth ? MathF.Max(1, UsualAspect / Aspect) : 1);

    private Vector2 PixelSize => target is null || TargetSize == default ? Screen.Size : TargetSize;

    public Matrix4x4 View => Matrix4x4.Invert(Matrix4x4.CreateFromQuaternion(Transform.Rotation) * Matrix4x4.CreateTranslation(Transform.Position), out var v) ? v : Matrix4x4.Identity;

    /// <summary>Left-handed, with a depth from -1 to 1.</summary>
    public Matrix4x4 Projection
    {
        get
        {
            float range = far - near;
            if (orthographic)
                return new(1 / (orthographicSize * Aspect), 0, 0, 0, 0, 1 / orthographicSize, 0, 0, 0, 0, 2 / range, 0, 0, 0, -(far + near) / range, 1);
            float h = 1 / Rise;
            return new(h / Aspect, 0, 0, 0, 0, h, 0, 0, 0, 0, (far + near) / range, 1, 0, 0, -2 * far * near / range, 0);
        }
    }

    public Vector3 WorldToViewport(Vector3 world)
    {
        var eye = Vector3.Transform(world, View);
        var clip = Vector4.Transform(new Vector4(eye, 1), Projection);
        float w = MathF.Abs(clip.W) < 1e-6f ? 1e-6f : clip.W;
        return new(clip.X / w / 2 + 0.5f, clip.Y / w / 2 + 0.5f, eye.Z);
    }

    public Vector3 ViewportToWorld(Vector3 view)
    {
        float halfHeight = orthographic ? orthographicSize : Rise * view.Z;
        var eye = new Vector3((view.X - 0.5f) * 2 * halfHeight * Aspect, (view.Y - 0.5f) * 2 * halfHeight, view.Z);
        return Transform.Position + Transform.Direction(eye);
    }

    public Vector3 WorldToScreen(Vector3 world)
    {
        var v = WorldToViewport(world);
        return new(v.X * PixelSize.X, v.Y * PixelSize.Y, v.Z);
    }

    public Vector3 ScreenToWorld(Vector3 screen) =>
        ViewportToWorld(new(screen.X / PixelSize.X, screen.Y / PixelSize.Y, screen.Z));

    public Ray ScreenRay(Vector2 screen)
    {
        var from = ScreenToWorld(new(screen, near));
        var to = ScreenToWorld(new(screen, near + 1));
        return new Ray(from, Vector3.Normalize(to - from));
    }

    protected override void OnEnabled()
    {
        all.Add(this);
        Sort();
    }

    protected override void OnDisabled() => all.Remove(this);

    private static void Sort() => all.Sort(static (a, b) => a.depth != b.depth ? a.depth.CompareTo(b.depth) : a.Id.CompareTo(b.Id));

    internal static void Clear()
    {
        all.Clear();
        PictureBegins = PictureEnds = null;
    }

    /// <summary>For the drawing side.</summary>
    public static void ShowAll(Action draw)
    {
        PictureBegins?.Invoke();
        try
        {
            draw();
        }
        finally
        {
            PictureEnds?.Invoke();
        }
    }
}

public readonly record struct Ray(Vector3 From, Vector3 Direction)
{
    public Vector3 At(float distance) => From + Direction * distance;
}

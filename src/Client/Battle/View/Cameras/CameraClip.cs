using System.Globalization;
using System.Numerics;
using Host;

/// <summary>A camera's flight around somebody who is as tall as a hero, as keys from content/cameras.txt.</summary>
public sealed class CameraClip
{
    private const int NumbersOfKey = 5;

    private static readonly Lazy<Dictionary<string, CameraClip>> known = new(Read);

    // Turn holds the angle around him and the angle from above, then the distance and the height of the aim.
    private readonly List<(float Time, Vector4 View)> keys = [];

    // How far to the right of the picture's middle he is seen.
    private float aside;

    public float Length => keys[^1].Time;

    public static CameraClip? Named(string? name) => name is null ? null : known.Value.GetValueOrDefault(name);

    /// <summary>Turns the first node, which is the aim, and sets the second, its child, back from it.</summary>
    public void Sample(float time, Transform rotation, Transform position)
    {
        int next = 1;
        while (next < keys.Count - 1 && keys[next].Time < time) next++;
        var (a, b) = (keys[next - 1], keys[next]);
        var view = Vector4.Lerp(a.View, b.View, Ease.Evaluate(EaseType.OutSin, Math.Clamp((time - a.Time) / (b.Time - a.Time), 0, 1)));
        rotation.LocalAngles = new(view.Y, view.X, 0);
        rotation.LocalPosition = new(0, view.W, 0);
        position.LocalPosition = new(-aside, 0, -view.Z);
    }

    private static Dictionary<string, CameraClip> Read()
    {
        using var text = new StreamReader(typeof(CameraClip).Assembly.GetManifestResourceStream("cameras.txt")!);
        var clips = new Dictionary<string, CameraClip>();
        CameraClip? clip = null;
        while (text.ReadLine() is { } line)
        {
            string[] words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words is ["camera", var name, .. var aside])
                clips.Add(name, clip = new() { aside = aside is [var far] ? float.Parse(far, CultureInfo.InvariantCulture) : 0 });
            else if (words.Length == NumbersOfKey && clip is not null)
                clip.Add([.. words.Select(static w => float.Parse(w, CultureInfo.InvariantCulture))]);
            else if (words.Length > 0)
                throw new FormatException($"'{line}' is neither a camera nor one of its keys.");
        }
        return clips;
    }

    private void Add(float[] numbers) => keys.Add((numbers[0], new(numbers.AsSpan(1))));
}

using System.Numerics;
using Host;

/// <summary>Shakes its object. Shakes add up, and each swells and dies away within its time.</summary>
public sealed class CameraShaker : Component
{
    private readonly List<(Vector3 Reach, float Roughness, float Start, float Length)> shakes = [];
    private float now;

    public bool IsShaking => shakes.Count > 0;

    /// <param name="roughness">About so many swings a second.</param>
    public void ShakeOnce(Vector3 reach, float roughness, float seconds)
    {
        if (seconds <= 0) return;
        shakes.Add((reach, roughness, now, seconds));
        Enabled = true;
    }

    public void Stop()
    {
        if (IsShaking) Transform.LocalPosition = Vector3.Zero;
        shakes.Clear();
        Enabled = false;
    }

    // Before the late hooks, so that a cut-scene or a virtual camera has the last word. It draws no chance: an option mustn't change a
    // fight.
    protected override void OnFrame()
    {
        now += Clock.Delta;
        var shift = Vector3.Zero;
        for (int i = shakes.Count - 1; i >= 0; i--)
        {
            var (reach, roughness, start, length) = shakes[i];
            float share = (now - start) / length, phase = now * roughness * MathF.Tau;
            if (share >= 1)
                shakes.RemoveAt(i);
            else
                shift +=
                    reach * new Vector3(Wave(phase), Wave(phase * 1.31f + 2), Wave(phase * 0.83f + 4)) * (1 - MathF.Abs(2 * share - 1));
        }
        Transform.LocalPosition = shift;
        Enabled = IsShaking;
    }

    private static float Wave(float phase) => 0.35f * MathF.Sin(phase) + 0.15f * MathF.Sin(2.17f * phase + 1);
}

using System.Numerics;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Bodies;

/// <summary>Lets the bright parts of the window's picture shine over what is around them.</summary>
internal sealed class Glow
{
    private const int MostSteps = 16;

    private readonly ShaderProgram bright = new("backdrop.vert", "glow.frag", "BRIGHT"), spread = new("backdrop.vert", "glow.frag");
    private readonly List<Target> steps = [];
    private int width, height;

    public void Apply(Bloom bloom)
    {
        if (bloom.Threshold >= 1 || bloom.Intensity <= 0 || !Gl.CanBlit || !Hardware.HasGraphicsCard || !bright.Works || !spread.Works) return;
        float sizes = MathF.Log2(Screen.Height / 2) - 6;
        if (width != Screen.Width || height != Screen.Height) Resize(Math.Clamp((int)sizes, 1, MostSteps));
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        // Each step is half as large as the one before, so a few of them reach far.
        Gl.Copy(0, width, height, steps[0].Framebuffer, steps[0].Width, steps[0].Height);
        TakeBright(bloom.Threshold);
        for (int i = 2; i < steps.Count; i++) Gl.Copy(steps[i - 1].Framebuffer, steps[i - 1].Width, steps[i - 1].Height, steps[i].Framebuffer, steps[i].Width, steps[i].Height);
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Additive);
        float reach = 0.5f + sizes - MathF.Truncate(sizes);
        for (int i = steps.Count - 1; i > 1; i--) Add(steps[i], reach, 1, steps[i - 1].Framebuffer, steps[i - 1].Width, steps[i - 1].Height);
        Add(steps[1], reach, bloom.Intensity, 0, width, height);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
    }

    private void TakeBright(float threshold)
    {
        float rise = threshold / 2 + 0.00001f;
        Rlgl.DisableColorBlend();
        Gl.Bind(steps[1].Framebuffer);
        Rlgl.Viewport(0, 0, steps[1].Width, steps[1].Height);
        bright.Use();
        bright.Set("picture", 0);
        bright.Set("limit", new Vector4(threshold, threshold - rise, rise * 2, 0.25f / rise));
        FullScreen.Draw(steps[0].Texture);
    }

    private void Add(Target from, float reach, float strength, uint to, int toWidth, int toHeight)
    {
        Gl.Bind(to);
        Rlgl.Viewport(0, 0, toWidth, toHeight);
        spread.Use();
        spread.Set("picture", 0);
        spread.Set("reach", new Vector2(reach / from.Width, reach / from.Height));
        spread.Set("strength", strength);
        FullScreen.Draw(from.Texture);
    }

    // The first picture is the window's, the second its bright parts, and the others are those made smaller.
    private void Resize(int smaller)
    {
        (width, height) = (Screen.Width, Screen.Height);
        foreach (var step in steps) step.Free();
        steps.Clear();
        for (int i = 0; i < smaller + 2; i++) steps.Add(new Target(Math.Max(1, width >> Math.Max(i, 1)), Math.Max(1, height >> Math.Max(i, 1))));
    }
}

using System.Numerics;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Bodies;

/// <summary>
/// Soft shadows of units on flat ground: all shapes pressed onto it in one small picture, made
/// smaller still, and laid darkly over the ground. Where two overlap it gets no darker.
/// </summary>
internal sealed class GroundShadows(BodyPainter bodies, QuadBatch batch)
{
    private const int Width = 640, Height = 360;

    private readonly Target sharp = new(Width, Height), small = new(Width / 2, Height / 2), soft = new(Width / 2, Height / 2);

    /// <summary>Leaves the picture of the shadows ready; draws into the framebuffer given afterwards.</summary>
    public void Prepare(List<(ModelRenderer Unit, UnitView View)> units, in Eye eye, Vector3 toSun)
    {
        Begin(eye);
        foreach (var (unit, view) in units)
            if (unit.CastsShadow) bodies.DrawShape(view, Press(toSun, Floor.Below(unit.Transform.Position.Y) + .03f) * eye.ToClip);
        End();
    }

    /// <summary>The same for units that stand at height 0.</summary>
    public void Prepare(UnitView[] units, in Eye eye, Vector3 toSun)
    {
        Begin(eye);
        foreach (var view in units) bodies.DrawShape(view, Press(toSun, .03f) * eye.ToClip);
        End();
    }

    private void Begin(in Eye eye)
    {
        bodies.Begin(eye, default, Width, Height);
        Clear(sharp);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
    }

    private void End()
    {
        Rlgl.EnableBackfaceCulling();
        bodies.End();
        Clear(small);
        batch.Begin(small.Width, small.Height);
        batch.AddTarget(sharp.Texture, default, new(small.Width, small.Height), Color.White);
        batch.Flush();
        // Four shifted copies over each other are softer than the stretching alone.
        Clear(soft);
        foreach (var shift in (ReadOnlySpan<Vector2>)[new(-.5f, -1.5f), new(1.5f, -.5f), new(.5f, 1.5f), new(-1.5f, .5f)])
            batch.AddTarget(small.Texture, shift, new(soft.Width, soft.Height), new(1, 1, 1, .42f));
        batch.Flush();
    }

    public uint Texture => soft.Texture;

    /// <summary>Darkens what has been drawn so far, where there is no backdrop that does it.</summary>
    public void Lay(float width, float height, Color colour)
    {
        batch.Begin(width, height);
        batch.AddTarget(soft.Texture, default, new(width, height), colour);
        batch.Flush();
    }

    private static void Clear(Target target)
    {
        Gl.Bind(target.Framebuffer);
        Rlgl.Viewport(0, 0, target.Width, target.Height);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>Moves every point along the light onto a level plane.</summary>
    private static Matrix4x4 Press(Vector3 toSun, float height)
    {
        float x = toSun.X / toSun.Y, z = toSun.Z / toSun.Y;
        return new(1, 0, 0, 0, -x, 0, -z, 0, 0, 0, 1, 0, height * x, height, height * z, 1);
    }
}

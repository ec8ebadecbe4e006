using System.Numerics;
using Art.Units;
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

    /// <summary>How far a shadow may reach for each metre of height.</summary>
    private const float Steepest = .42f;

    private readonly OccupiedCells cells = new();
    private readonly Target sharp = new(Width, Height), soft = new(Width / 2, Height / 2);

    // Without a graphics card, reading what has just been drawn waits until everything else is drawn as well. A copy of it can be read at once.
    private readonly Target? copy = Gl.Software && Gl.CanBlit ? new(Width / 2, Height / 2) : null;

    /// <summary>Leaves the picture of the shadows ready; draws into the framebuffer given afterwards.</summary>
    public void Prepare(List<(ModelRenderer Unit, UnitView View)> units, in Eye eye, Vector3 toSun)
    {
        Begin(eye);
        cells.Clear();
        foreach (var (unit, view) in units)
        {
            // Who stands back in a crowd has only the spot below him.
            if (!unit.CastsShadow || UnitLook.StandsBack(unit)) continue;
            float above = Above(view.Body.Model) * unit.Transform.WorldScale.Y;
            var press = Press(view.IsFine ? Steepened(toSun) : toSun, Floor.Below(unit.Transform.Position.Y) + .03f, above) * eye.ToClip;
            bodies.DrawShape(view, press);
            Mark(view, press);
        }
        End();
    }

    /// <summary>For units that stand at height 0.</summary>
    /// <param name="lie">Nobody flies, even who usually does.</param>
    /// <param name="gathered">Below 1, what is held away from the body throws its shadow nearer to the feet.</param>
    public void Prepare(UnitView[] units, in Eye eye, Vector3 toSun, bool lie = false, float gathered = 1)
    {
        Begin(eye);
        cells.AddAll();
        var toPicture = Matrix4x4.CreateScale(gathered, 1, gathered) * eye.ToClip;
        foreach (var view in units) bodies.DrawShape(view, Press(toSun, .03f, lie ? 0 : Above(view.Body.Model)) * toPicture);
        End();
    }

    // Where its shadow can lie in the picture: much less than around the whole unit.
    private void Mark(UnitView view, in Matrix4x4 toPicture)
    {
        var bones = view.Bones;
        foreach (var (bone, least, most) in view.Body.Limbs)
        {
            Vector2 low = new(float.MaxValue), high = new(float.MinValue);
            for (int i = 0; i < 8; i++)
            {
                var corner = new Vector4((i & 1) == 0 ? least.X : most.X, (i & 2) == 0 ? least.Y : most.Y, (i & 4) == 0 ? least.Z : most.Z, 1);
                var place = new Vector3(Vector4.Dot(corner, bones[bone * 3]), Vector4.Dot(corner, bones[bone * 3 + 1]), Vector4.Dot(corner, bones[bone * 3 + 2]));
                var seen = Vector4.Transform(place, toPicture);
                if (seen.W <= 0)
                {
                    cells.AddAll();
                    return;
                }
                var at = new Vector2(seen.X, -seen.Y) / seen.W / 2 + new Vector2(.5f);
                (low, high) = (Vector2.Min(low, at), Vector2.Max(high, at));
            }
            cells.Add(low, high);
        }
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
        // Four shifted copies over each other are softer than the stretching alone.
        Clear(soft);
        batch.Begin(soft.Width, soft.Height);
        foreach (var shift in (ReadOnlySpan<Vector2>)[new(-.5f, -1.5f), new(1.5f, -.5f), new(.5f, 1.5f), new(-1.5f, .5f)])
            cells.Draw(batch, sharp.Texture, shift, new(soft.Width, soft.Height), new(1, 1, 1, .42f));
        batch.Flush();
        if (copy is not null) Gl.Copy(soft.Framebuffer, soft.Width, soft.Height, copy.Framebuffer, copy.Width, copy.Height);
    }

    public uint Texture => (copy ?? soft).Texture;

    /// <summary>Darkens what has been drawn so far, where there is no backdrop that does it.</summary>
    public void Lay(float width, float height)
    {
        batch.Begin(width, height);
        cells.Draw(batch, Texture, default, new(width, height), new(WorldPainter.Shade.X, WorldPainter.Shade.Y, WorldPainter.Shade.Z, WorldPainter.Shade.W));
        batch.Flush();
    }

    // Whoever fills the picture stands on his shadow: the far end of a long one would lie on the ground by itself.
    private static Vector3 Steepened(Vector3 toSun) => toSun with { Y = MathF.Max(toSun.Y, float.Hypot(toSun.X, toSun.Z) / Steepest) };

    private static void Clear(Target target)
    {
        Gl.Bind(target.Framebuffer);
        Rlgl.Viewport(0, 0, target.Width, target.Height);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>How high the middle of one who flies is; the others stand on their shadows.</summary>
    private static float Above(UnitModel unit) => unit.Hover > 0 ? (unit.Hover + unit.Height / 2) * unit.Spec.Size : 0;

    /// <summary>Moves every point along the light onto a level plane.</summary>
    /// <param name="above">What is so high has its shadow right below it: farther away, nobody could say whose it is.</param>
    private static Matrix4x4 Press(Vector3 toSun, float height, float above)
    {
        float x = toSun.X / toSun.Y, z = toSun.Z / toSun.Y;
        return new(1, 0, 0, 0, -x, 0, -z, 0, 0, 0, 1, 0, (height + above) * x, height, (height + above) * z, 1);
    }
}

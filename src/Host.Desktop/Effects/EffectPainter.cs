using System.Numerics;
using Art;
using Host.Desktop.Bodies;
using Host.Desktop.Flat;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Effects;

/// <summary>Draws effects: those in the world between ground and units or over them, and those on a canvas.</summary>
internal sealed partial class EffectPainter(QuadBatch batch, Atlas atlas, ImageStore images)
{
    private const float BehindBy = 1.2f, Nearer = .1f, OverBy = 5, PassesBy = 2, BesideBody = .55f, LeavesBody = .16f;

    // What is shy can't be seen nearer to the eye than this, and is whole at the second distance.
    private const float ShyFrom = 6, ShyTo = 14;

    // Pixels from its middle below which a particle needs no care at the ground, and metres by which that isn't quite even.
    private const float Small = 20, AboveGround = .25f;

    // What ends softly at the ground is drawn in cells of so many pixels.
    private const float CellOnGround = 14;
    private const int MostCells = 10;

    private readonly Recipes recipes = Recipes.Load();
    private Eye eye;
    private Vector2 pixels;
    private float floor;
    private Ground ground;

    /// <summary>
    /// Before each fight, since the atlas may have been emptied after the last one. In its midst each new picture would hold up a frame, as
    /// the card must finish with all others first.
    /// </summary>
    public void PaintAhead()
    {
        images.PaintAll(recipes.Images);
        images.PaintAwaited();
    }

    /// <summary>What lies on the ground goes below the units, the rest over them.</summary>
    public void DrawInWorld(in Eye eye, int mask, float width, float height, bool ground)
    {
        if (Effect.Visible.Count == 0 && LineRenderer.Visible.Count == 0 && GroundMark.Visible.Count == 0 && SheetRenderer.Visible.Count == 0) return;
        (this.eye, pixels) = (eye, new(width, height));
        batch.Begin(width, height);
        Rlgl.EnableDepthTest();
        Rlgl.DisableDepthMask();
        if (ground) DrawMarks(mask);
        else DrawSheets(mask);
        // Nothing covers the arrows that say who means whom.
        bool hasArrows = DrawAll(mask, ground, arrows: false);
        if (!ground) DrawLines(mask);
        if (hasArrows) DrawAll(mask, ground, arrows: true);
        batch.Flush();
        Rlgl.EnableDepthMask();
        Rlgl.DisableDepthTest();
    }

    /// <returns>Whether there are arrows, which have been left out.</returns>
    private bool DrawAll(int mask, bool ground, bool arrows)
    {
        bool hasArrows = false;
        for (int i = 0; i < Effect.Visible.Count; i++)
        {
            var effect = Effect.Visible[i];
            if (!effect.Playing || effect.OnCanvas || (1 << effect.SceneObject.Layer & mask) == 0) continue;
            foreach (var emitter in recipes.Find(effect.Path))
            {
                if (emitter.Lies != ground) continue;
                if (emitter.Bows > 0 != arrows) hasArrows = true;
                else if (images.Get(emitter.Image) is { } image) Draw(effect, emitter, image);
            }
        }
        return hasArrows;
    }

    private void DrawLines(int mask)
    {
        foreach (var line in LineRenderer.Visible)
        {
            if ((1 << line.SceneObject.Layer & mask) == 0 || images.Get("particle/streak") is not { } image) continue;
            var colour = line.Tint with { A = line.Tint.A * line.GetNumber("fade", 1) * (1 - line.GetNumber("dissolve")) };
            for (int i = 1; i < line.Points.Count; i++) Span(line.Points[i - 1], line.Points[i], line.Width, Nearer, 0, 0, colour, .8f, image);
        }
    }

    /// <summary>Darkens the ground where units and things stand on it.</summary>
    public void DrawContacts(
        List<(ModelRenderer Unit, UnitView View)> units, List<(ModelRenderer Prop, MeshBuffer Mesh)> things, in Eye eye, float width, float height)
    {
        if (images.Get("particle/blob") is not { } blob) return;
        (this.eye, pixels) = (eye, new(width, height));
        batch.Begin(width, height);
        Rlgl.EnableDepthTest();
        Rlgl.DisableDepthMask();
        foreach (var (unit, view) in units)
        {
            if (!unit.CastsShadow) continue;
            var at = unit.Transform.Position + view.FeetOf(unit);
            float ground = Floor.Below(at.Y), size = view.Body.Model.Spec.Size * unit.Transform.WorldScale.X;
            // Who leaves the ground loses touch with it; below who flies there is only what the sun casts.
            float strength = view.Body.Model.Hover > 0 ? 0 : .68f * Math.Clamp(1 - (at.Y - ground) / size, 0, 1);
            if (strength > 0) Lay(at with { Y = ground }, size, 0, new(0, 0, 0, strength), 0, blob, cells: 2);
        }
        foreach (var (thing, _) in things)
            if (thing.Spot > 0) Lay(thing.Transform.Position, thing.Spot, 0, new(0, 0, 0, .8f), 0, blob, cells: 2);
        batch.Flush();
        Rlgl.EnableDepthMask();
        Rlgl.DisableDepthTest();
    }

    private void Draw(Effect effect, Emitter emitter, in AtlasImage image)
    {
        var place = effect.Transform;
        float scale = effect.Size * place.WorldScale.X;
        var target = effect.Target != null ? effect.Target.Position - place.Position : place.Forward * 4;
        float middle = Vector3.Transform(place.Position, eye.View).Z;
        floor = Floor.Below(place.Position.Y);
        ground = FindGround(place.Position);
        int count = emitter.Count(effect.Length);
        bool isMirrored = emitter.Sided && Vector3.TransformNormal(place.Forward, eye.View).X < 0;
        for (int i = 0; i < count; i++)
        {
            if (!emitter.TryGet(i, effect.Seed, effect.Time, effect.Length, effect.Loop, target / scale, out var p)) continue;
            var picture = emitter.IsOneOfMany ? images.Get(emitter.ImageAt(p.Share)) ?? image : image;
            var tint = emitter.Own ? Color.White with { A = effect.Tint.A } : effect.Tint;
            var colour = p.Colour * tint * effect.Shade;
            colour = colour with { A = colour.A * emitter.Calm(effect.Age) };
            var at = place.Position + p.At * effect.Spread * scale;
            if (emitter.Lies) Lay(at, p.Size * scale, p.Turn, colour, emitter.Add, picture);
            else if (emitter.Bows > 0) Bow(at, at + target, p.Size * scale, effect.Arc ?? (emitter.Bows, BesideBody, BesideBody), colour, emitter.Add, picture);
            else if (emitter.Spans) Span(at, at + target, p.Size * scale, emitter.Behind ? -BehindBy : Nearer, emitter.Jagged, effect.Seed + i * 31 + (int)(effect.Time * 20) * 7, colour, emitter.Add, picture);
            else Face(at, isMirrored ? p with { Turn = -p.Turn } : p, emitter, scale, middle, colour, picture, isMirrored, effect);
        }
    }

    // Turned towards the camera. What flies in front of the effect's middle is fainter, so that whoever stands in it stays readable.
    private void Face(Vector3 at, in Particle p, Emitter emitter, float scale, float middle, Color colour, in AtlasImage image, bool isMirrored, Effect whole)
    {
        // Some cover whoever stands there, others shine behind him.
        float nearer = whole.Passes ? -PassesBy : emitter.Over || whole.Covers ? OverBy : emitter.Front ? .7f * scale : emitter.Behind ? -BehindBy * scale : 0;
        nearer += whole.Before;
        if (!Project(at, nearer, out var center, out float pixelsPerUnit, out float depth, out float distance)) return;
        colour.Deconstruct(out float r, out float g, out float b, out float a);
        if (!emitter.Front && !emitter.Over && emitter.Burst != 1) a *= 1 - .55f * Math.Clamp((middle - distance) * 1.5f / scale, 0, 1);
        if (emitter.Shy) a *= Curve.Smooth(ShyFrom, ShyTo, distance);
        float turn = p.Turn;
        if (emitter.Along && Project(at + p.Way * .1f, 0, out var ahead, out _, out _, out _) && ahead != center) turn = MathF.Atan2(ahead.Y - center.Y, ahead.X - center.X);
        float width = p.Size * scale * pixelsPerUnit;
        var size = new Vector2(isMirrored ? -width : width, width * emitter.Tall);
        float reach = MathF.Max(size.X, size.Y) / 2;
        bool fades = emitter.Hovers && at.Y - reach / pixelsPerUnit < floor;
        if (fades || reach > Small && center.Y + reach > ground.RowAt(depth))
        {
            OnGround(at, center, size, turn, depth, fades ? pixelsPerUnit : 0, new(r, g, b, a), emitter.Add, image);
            return;
        }
        Turned(center, size, turn, depth, LowerDepth(at, reach / pixelsPerUnit, nearer, depth), QuadBatch.Pack(new(r, g, b, a), emitter.Add), image);
    }

    // On the ground, in cells, since perspective bends a picture inside.
    private void Lay(Vector3 at, float size, float turn, Color colour, float add, in AtlasImage image, int cells = 6)
    {
        uint c = QuadBatch.Pack(colour, add);
        var (sin, cos) = MathF.SinCos(turn);
        var (low, high) = image.Filled;
        Span<Corner> row = stackalloc Corner[cells + 1], next = stackalloc Corner[cells + 1];
        for (int y = 0; y <= cells; y++)
        {
            for (int x = 0; x <= cells; x++)
            {
                float u = float.Lerp(low.X, high.X, x / (float)cells), v = float.Lerp(low.Y, high.Y, y / (float)cells);
                float dx = (u - .5f) * size, dz = (.5f - v) * size;
                if (!Project(at + new Vector3(dx * cos - dz * sin, .02f, dx * sin + dz * cos), .25f, out var point, out _, out float depth, out _)) return;
                next[x] = new(point, Uv(image, u, v), c, image.Tones, depth);
            }
            for (int x = 0; y > 0 && x < cells; x++) batch.Add(atlas.Texture, row[x], row[x + 1], next[x + 1], next[x]);
            next.CopyTo(row);
        }
    }

    private void Span(Vector3 from, Vector3 to, float width, float nearer, int corners, int seed, Color colour, float add, in AtlasImage image)
    {
        if (corners <= 1)
        {
            if (Project(from, nearer, out var start, out float unitThere, out float depthThere, out _) && Project(to, nearer, out var end, out float unitHere, out float depthHere, out _))
                Stretch((start, width * unitThere, depthThere), (end, width * unitHere, depthHere), QuadBatch.Pack(colour, add), image);
            return;
        }
        int pieces = corners;
        var last = from;
        float bend = Vector3.Distance(from, to) * .09f;
        for (int i = 1; i <= pieces; i++)
        {
            var point = Vector3.Lerp(from, to, i / (float)pieces);
            if (i < pieces) point += new Vector3(Noise.Hash(seed, i, 1) - .5f, Noise.Hash(seed, i, 2) - .5f, Noise.Hash(seed, i, 3) - .5f) * (2 * bend);
            if (Project(last, nearer, out var a, out float unit, out float depth, out _) && Project(point, nearer, out var b, out _, out _, out _) && a != b)
            {
                // The picture thins out at its ends, so pieces overlap.
                float length = Vector2.Distance(a, b) * 1.5f;
                Turned((a + b) / 2, new(length, width * unit), MathF.Atan2(b.Y - a.Y, b.X - a.X), depth, depth, QuadBatch.Pack(colour, add), image);
            }
            last = point;
        }
    }

    // From body to body, before all who stand between them. The picture ends in a head as long as it is high, which keeps its form.
    private void Bow(Vector3 from, Vector3 to, float width, (float Height, float From, float To) arc, Color colour, float add, in AtlasImage picture)
    {
        const int Pieces = 16;
        float length = Vector3.Distance(from, to) - arc.From - arc.To, head = width / length, shaft = 1 - (float)picture.Cell.Height / picture.Cell.Width;
        if (length < 2 * width) return;
        var way = Vector3.Normalize(to - from);
        (from, to) = (from + way * arc.From, to - way * arc.To);
        uint c = QuadBatch.Pack(colour, add);
        Span<(Vector2 At, float Unit, float Depth, float U)> points = stackalloc (Vector2, float, float, float)[Pieces + 2];
        for (int i = 0; i < points.Length; i++)
        {
            float share = MathF.Min(i / (float)Pieces, 1) * (1 - head), u = share / (1 - head) * shaft;
            if (i > Pieces) (share, u) = (1, 1);
            var point = Vector3.Lerp(from, to, share) + new Vector3(0, 4 * share * (1 - share) * arc.Height * length, 0);
            // Whoever points covers its beginning.
            float nearer = float.Lerp(-BehindBy / 2, OverBy, Curve.Smooth(0, LeavesBody, i / (float)Pieces));
            if (!Project(point, nearer, out points[i].At, out points[i].Unit, out points[i].Depth, out _)) return;
            points[i].U = u;
        }
        Corner upper = default, lower = default;
        for (int i = 0; i < points.Length; i++)
        {
            var (at, unit, depth, u) = points[i];
            // The head is straight, so the shaft's end has its direction.
            var ahead = i < Pieces ? points[i + 1].At - points[Math.Max(i - 1, 0)].At : points[^1].At - points[^2].At;
            if (ahead == default) return;
            var side = Vector2.Normalize(new(-ahead.Y, ahead.X)) * (width * unit / 2);
            Corner above = new(at - side, Uv(picture, u, 0), c, picture.Tones, depth), below = new(at + side, Uv(picture, u, 1), c, picture.Tones, depth);
            if (i > 0) batch.Add(atlas.Texture, upper, above, below, lower);
            (upper, lower) = (above, below);
        }
    }

    // Each end is as wide and as deep as its place, or the near one would sink into the ground.
    private void Stretch((Vector2 At, float Width, float Depth) from, (Vector2 At, float Width, float Depth) to, uint colour, in AtlasImage picture)
    {
        var way = to.At - from.At;
        if (way == default) return;
        var side = Vector2.Normalize(new(-way.Y, way.X)) / 2;
        Vector2 there = side * from.Width, here = side * to.Width;
        batch.Add(
            atlas.Texture,
            new(from.At - there, Uv(picture, 0, 0), colour, picture.Tones, from.Depth),
            new(to.At - here, Uv(picture, 1, 0), colour, picture.Tones, to.Depth),
            new(to.At + here, Uv(picture, 1, 1), colour, picture.Tones, to.Depth),
            new(from.At + there, Uv(picture, 0, 1), colour, picture.Tones, from.Depth)
        );
    }

    // A picture that reaches into the ground leans forward a little instead of being cut off there, but
    // not so far that it covers who stands before it.
    private float LowerDepth(Vector3 at, float reach, float nearer, float depth)
    {
        if (at.Y - reach >= floor) return depth;
        return Project(at, nearer + reach * .4f, out _, out _, out float there, out _) ? MathF.Min(there, depth) : depth;
    }

    // How deep the ground is in each row of the picture.
    private Ground FindGround(Vector3 at)
    {
        at.Y = floor;
        if (!Project(at, AboveGround, out var near, out _, out float nearest, out _)) return default;
        if (!Project(at + Away, AboveGround, out var far, out _, out float farthest, out _) || near.Y - far.Y < 1) return default;
        return new(near.Y, nearest, (farthest - nearest) / (far.Y - near.Y));
    }

    private Vector3 Away => Vector3.Normalize(new Vector3(eye.View.M13, 0, eye.View.M33)) * BehindBy;

    private readonly record struct Ground(float Row, float Depth, float PerRow)
    {
        public float DepthAt(float row) => PerRow == 0 ? 1 : Depth + (row - Row) * PerRow;
        public float RowAt(float depth) => PerRow == 0 ? float.PositiveInfinity : Row + (depth - Depth) / PerRow;
    }

    // The ground would cut it off in a straight line. So it ends softly above it, behind whoever stands there, or goes on upon it.
    /// <param name="soft">How large a unit is there, if it ends softly.</param>
    private void OnGround(
        Vector3 at, Vector2 center, Vector2 size, float turn, float depth, float soft, Color colour, float add, in AtlasImage picture)
    {
        float end = soft > 0 && Project(at with { Y = floor } + Away, 0, out var foot, out _, out _, out _) ? foot.Y : float.PositiveInfinity;
        int cells = Math.Clamp((int)(MathF.Max(MathF.Abs(size.X), size.Y) / CellOnGround), 4, MostCells);
        var (low, high) = picture.Filled;
        float fades = MathF.Min(soft * 1.5f, MathF.Max(size.X, size.Y) * .16f);
        var (sin, cos) = MathF.SinCos(turn);
        Vector2 x = new Vector2(cos, sin) * size.X, y = new Vector2(-sin, cos) * size.Y;
        Span<Corner> row = stackalloc Corner[MostCells + 1], next = stackalloc Corner[MostCells + 1];
        for (int j = 0; j <= cells; j++)
        {
            for (int i = 0; i <= cells; i++)
            {
                float u = float.Lerp(low.X, high.X, i / (float)cells), v = float.Lerp(low.Y, high.Y, j / (float)cells);
                var point = center + x * (u - .5f) + y * (v - .5f);
                float left = soft > 0 ? Curve.Smooth(0, fades, end - point.Y) : 1;
                uint c = QuadBatch.Pack(colour with { A = colour.A * left }, add);
                next[i] = new(point, Uv(picture, u, v), c, picture.Tones, MathF.Min(depth, ground.DepthAt(point.Y)));
            }
            for (int i = 0; j > 0 && i < cells; i++)
                if ((row[i].Colour | row[i + 1].Colour | next[i + 1].Colour | next[i].Colour) != 0)
                    batch.Add(atlas.Texture, row[i], row[i + 1], next[i + 1], next[i]);
            next.CopyTo(row);
        }
    }

    private void Turned(Vector2 center, Vector2 size, float turn, float depth, float lowerDepth, uint colour, AtlasImage picture)
    {
        var (sin, cos) = MathF.SinCos(turn);
        Vector2 x = new Vector2(cos, sin) * size.X, y = new Vector2(-sin, cos) * size.Y;
        var (low, high) = picture.Filled;
        float reach = MathF.Max(size.X, size.Y) / 2;
        batch.Add(atlas.Texture, Corner(low.X, low.Y), Corner(high.X, low.Y), Corner(high.X, high.Y), Corner(low.X, high.Y));

        Corner Corner(float u, float v)
        {
            var point = center + x * (u - .5f) + y * (v - .5f);
            float lean = Math.Clamp((point.Y - center.Y) / reach * .5f + .5f, 0, 1);
            return new(point, Uv(picture, u, v), colour, picture.Tones, float.Lerp(depth, lowerDepth, lean));
        }
    }

    private Vector2 Uv(in AtlasImage image, float u, float v) => new Vector2(image.Cell.X + u * image.Cell.Width, image.Cell.Y + v * image.Cell.Height) / atlas.Size;

    /// <param name="nearer">How much nearer to the camera its depth is, so that it isn't lost in the ground.</param>
    private bool Project(Vector3 at, float nearer, out Vector2 pixel, out float pixelsPerUnit, out float depth, out float distance)
    {
        var seen = Vector3.Transform(at, eye.View);
        var clip = Vector4.Transform(new Vector4(seen, 1), eye.Projection);
        (distance, pixel, pixelsPerUnit, depth) = (seen.Z, default, 0, 0);
        if (clip.W < .05f) return false;
        pixel = new((clip.X / clip.W * .5f + .5f) * pixels.X, (.5f - clip.Y / clip.W * .5f) * pixels.Y);
        pixelsPerUnit = eye.Projection.M22 * pixels.Y / 2 / clip.W;
        var moved = Vector4.Transform(new Vector4(seen with { Z = MathF.Max(.1f, seen.Z - nearer) }, 1), eye.Projection);
        depth = moved.Z / moved.W;
        return true;
    }

    /// <summary>An effect on an element: one unit is half of it.</summary>
    public void DrawFlat(in DrawItem item, Brush brush)
    {
        if (item.Effect is not { Playing: true } effect) return;
        float unit = 60 * effect.Size;
        uint grey = brush.Grey;
        if (effect.Transform is UIRect rect && MathF.Min(rect.Rect.Width, rect.Rect.Height) > 1) unit = MathF.Min(rect.Rect.Width, rect.Rect.Height) / 2 * effect.Size;
        var start = new Vector2(effect.Transform.Position.X, effect.Transform.Position.Y);
        foreach (var emitter in recipes.Find(effect.Path))
        {
            if (images.Get(emitter.Image) is not { } image) continue;
            int count = emitter.Count(effect.Length);
            for (int i = 0; i < count; i++)
            {
                var target = effect.Target != null ? (effect.Target.Position - effect.Transform.Position) / unit : new Vector3(3, 0, 0);
                if (!emitter.TryGet(i, effect.Seed, effect.Time, effect.Length, effect.Loop, target, out var p)) continue;
                // The ground is seen from above at a low angle; the effect's middle lies in the element's.
                var at = new Vector2(p.At.X, p.At.Y - .7f + p.At.Z * .3f) * unit;
                var size = new Vector2(p.Size, p.Size * (emitter.Lies ? .3f : emitter.Tall)) * unit;
                float turn = emitter.Along ? MathF.Atan2(p.Way.Y, p.Way.X) : -p.Turn;
                var picture = emitter.IsOneOfMany ? images.Get(emitter.ImageAt(p.Share)) ?? image : image;
                brush.Upper = brush.Lower = p.Colour * item.Upper * effect.Shade;
                brush.Grey = grey | picture.Tones;
                brush.Additive = emitter.Add;
                brush.Turned(at, size, emitter.Lies ? 0 : turn, picture.Cell);
            }
        }
    }
}

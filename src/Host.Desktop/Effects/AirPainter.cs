using System.Numerics;
using Art;
using Art.Scenery;
using Host.Desktop.Flat;
using Host.Desktop.Graphics;

namespace Host.Desktop.Effects;

/// <summary>Petals, dust and sparks that drift through the air of a place.</summary>
internal sealed class AirPainter(QuadBatch batch, Atlas atlas, ImageStore images)
{
    /// <summary>Room around the picture in which things appear and vanish, in units of a picture 720 high.</summary>
    private const float Margin = 60;

    public void Draw(List<(Drift Drift, string Image)> air, float width, float height)
    {
        float scale = height / 720;
        var room = new Vector2(width / scale + 2 * Margin, 720 + 2 * Margin);
        batch.Begin(width, height);
        for (int kind = 0; kind < air.Count; kind++)
        {
            var (drift, name) = air[kind];
            if (images.Get(name) is not { } image) continue;
            var brush = new Brush(batch, atlas.Texture, atlas.Width, atlas.Height)
            {
                ToPixels = new(scale, 0, 0, scale, -Margin * scale, -Margin * scale),
            };
            brush.Upper = new Color(drift.Colour.X, drift.Colour.Y, drift.Colour.Z, drift.Shines ? .8f : .92f);
            brush.Additive = drift.Shines ? 1 : 0;
            for (int i = 0; i < drift.Count; i++)
            {
                float own = Noise.Hash(i, kind, 61), time = Clock.Time * (.6f + .8f * own);
                var at = new Vector2(Noise.Hash(i, kind, 62), Noise.Hash(i, kind, 63)) * room + drift.Speed * time;
                at = new(Wrap(at.X, room.X), Wrap(at.Y + MathF.Sin(time + i) * 10, room.Y));
                float size = float.Lerp(drift.Size.X, drift.Size.Y, own);
                brush.Turned(at, new(size, size * image.Height / image.Width), drift.Shines ? 0 : i * .8f + time * .5f, image.Cell);
            }
        }
        batch.Flush();
    }

    /// <summary>Slanting shafts of light behind the units, slowly coming and going.</summary>
    public void DrawShafts(Vector3 colour, float width, float height)
    {
        float scale = height / 720, left = width / 2 - 640 * scale;
        batch.Begin(width, height);
        for (int i = 0; i < 6; i++)
        {
            float x = 330 + i * 150 + 40 * Noise.Hash(i, 3), breadth = 60 + 70 * Noise.Hash(i, 4);
            float strength = (.10f + .10f * Noise.Hash(i, 5)) * (.8f + .2f * MathF.Sin(Clock.Time * .4f + i * 2));
            uint bright = QuadBatch.Pack(new(colour.X, colour.Y, colour.Z, strength), 1);
            Corner At(float across, float down, uint c) => new(new Vector2(left, 0) + new Vector2(across, down) * scale, default, c);
            batch.Add(0, At(x, -10, 0), At(x + breadth / 2, -10, bright), At(x + breadth / 2 + 190, 470, 0), At(x + 150, 470, 0));
            batch.Add(0, At(x + breadth / 2, -10, bright), At(x + breadth, -10, 0), At(x + breadth + 230, 470, 0), At(x + breadth / 2 + 190, 470, 0));
        }
        batch.Flush();
    }

    private static float Wrap(float x, float length) => x - MathF.Floor(x / length) * length;
}

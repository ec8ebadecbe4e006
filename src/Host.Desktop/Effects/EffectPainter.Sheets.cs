using System.Numerics;
using Host.Desktop.Flat;
using Host.Desktop.Graphics;

namespace Host.Desktop.Effects;

internal sealed partial class EffectPainter
{
    private void DrawSheets(int mask)
    {
        foreach (var sheet in SheetRenderer.Visible)
        {
            if ((1 << sheet.SceneObject.Layer & mask) == 0 || images.Get(sheet.Picture) is not { } image) continue;
            float light = sheet.GetNumber("light", 1), opacity = sheet.GetNumber("fade", 1) * (1 - sheet.GetNumber("dissolve"));
            uint colour = QuadBatch.Pack(sheet.Tint * new Color(light, light, light, opacity), sheet.Shine);
            for (int first = 0; first + 3 < sheet.Corners.Count; first += 4) DrawQuad(sheet, first, image, colour);
        }
    }

    // A cell of the atlas can't repeat, so the quad is cut wherever the picture begins anew.
    private void DrawQuad(SheetRenderer sheet, int first, AtlasImage image, uint colour)
    {
        Vector2 start = sheet.Offset, end = start + sheet.Tiling;
        for (float bottom = MathF.Floor(start.Y); bottom < end.Y; bottom++)
        {
            for (float left = MathF.Floor(start.X); left < end.X; left++)
            {
                var whole = new Vector2(left, bottom);
                Vector2 low = Vector2.Max(whole, start), high = Vector2.Min(whole + Vector2.One, end);
                if (On(low, whole, out var p) && On(low with { X = high.X }, whole, out var q) && On(high, whole, out var r) && On(low with { Y = high.Y }, whole, out var s))
                    batch.Add(atlas.Texture, p, q, r, s);
            }
        }

        bool On(Vector2 spot, Vector2 whole, out Corner corner)
        {
            var (share, c) = ((spot - start) / sheet.Tiling, sheet.Corners);
            var local = Vector3.Lerp(Vector3.Lerp(c[first], c[first + 1], share.X), Vector3.Lerp(c[first + 3], c[first + 2], share.X), share.Y);
            bool seen = Project(sheet.Transform.Point(local), 0, out var point, out _, out float depth, out _);
            corner = new(point, Uv(image, spot.X - whole.X, 1 - (spot.Y - whole.Y)), colour, 0, depth);
            return seen;
        }
    }
}

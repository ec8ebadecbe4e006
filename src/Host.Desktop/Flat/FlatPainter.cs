using System.Numerics;
using Host.Desktop.Effects;
using Host.Desktop.Graphics;
using Host.Desktop.Letters;

namespace Host.Desktop.Flat;

/// <summary>Where pictures come from that aren't painted once and kept: camera views, portraits, the blurred background.</summary>
internal interface IViewSource
{
    /// <summary>A texture whose first row is the lowest; 0 when there is nothing to show yet.</summary>
    uint Find(string image);
    uint Find(Camera camera);
    uint Blur(long key);
}

/// <summary>Draws the list of flat things, from the first to the last.</summary>
internal sealed class FlatPainter(QuadBatch batch, Atlas atlas, ImageStore images, LetterCache letters, EffectPainter effects)
{
    public IViewSource? Views { get; set; }

    private Matrix3x2 canvas;

    // How large words were shown, beside their own size: in the picture before and in this one.
    private HashSet<float> known = [], shown = [];

    /// <summary>
    /// Puts what the list will show into the atlas, before anything of the frame is drawn: a change to the atlas waits for every picture
    /// that uses it, and it may have to grow.
    /// </summary>
    /// <param name="toPixels">From canvas units with y up to pixels with y down.</param>
    public void Prepare(ReadOnlySpan<DrawItem> items, in Matrix3x2 toPixels)
    {
        canvas = toPixels;
        (known, shown) = (shown, known);
        shown.Clear();
        foreach (ref readonly var item in items)
        {
            if (item.Kind == DrawKind.Text) PrepareText(item);
            else if (IsImage(item)) FindImage(item);
        }
    }

    /// <summary>Draws the list that has been prepared.</summary>
    public void Draw(ReadOnlySpan<DrawItem> items)
    {
        foreach (ref readonly var item in items)
        {
            if (item.Kind == DrawKind.Text) DrawText(item);
            else if (item.Kind == DrawKind.Effect)
            {
                if (TryBrush(item, atlas.Texture, atlas.Width, atlas.Height, out var brush)) effects.DrawFlat(item, brush);
            }
            else if (IsImage(item)) DrawImage(item);
            else DrawView(item);
        }
        batch.Flush();
    }

    private static bool IsImage(in DrawItem item) =>
        item.Kind is not (DrawKind.Effect or DrawKind.View or DrawKind.Blur) && (item.Image is not { } name || !ImageStore.IsView(name));

    private AtlasImage? FindImage(in DrawItem item)
    {
        // Where only a part is shown, the whole picture would be larger.
        var (across, up) = item.Part is { Width: > 0, Height: > 0 } ? (item.Part.Width, item.Part.Height) : (1, 1);
        float pixels = MathF.Min(item.Area.Width / across, item.Area.Height / up) * MathF.Sqrt(MathF.Abs((item.Place * canvas).GetDeterminant()));
        return images.Get(images.InThemeColour(item.Image, item.ThemeColour), pixels);
    }

    private void DrawImage(in DrawItem item)
    {
        if (FindImage(item) is not { } picture) return;
        if (!TryBrush(item, atlas.Texture, atlas.Width, atlas.Height, out var brush)) return;
        var area = item.Area;
        if (item.Kind == DrawKind.Filled && item.Way == FillWay.Radial) { DrawRadial(item, picture, brush); return; }
        var whole = picture;
        if (item.Kind == DrawKind.Filled) area = Share(area, item.Way, item.Fill, ref picture);
        if (item.Kind == DrawKind.Tiled) DrawTiles(brush, area, picture);
        // A bar that isn't full has round ends too.
        else if (item.Kind is DrawKind.Sliced or DrawKind.Filled && whole.HasBorders) DrawSlices(brush, area, whole);
        else DrawStretched(brush, item.Part.Width > 0 ? area : OnPixels(area, picture, brush.ToPixels), picture, item.Part);
    }

    private static void DrawStretched(in Brush brush, Area area, in AtlasImage picture, Area part)
    {
        var cell = picture.Cell;
        float u0 = cell.X, v0 = cell.Y, width = cell.Width, height = cell.Height;
        if (part.Width > 0 && part.Height > 0)
        {
            (u0, v0) = (u0 + part.X * width, v0 + (1 - part.Top) * height);
            (width, height) = (width * part.Width, height * part.Height);
        }
        else if (picture.Margin > 0)
        {
            // The margin grows with the picture, so a shadow around it keeps its place.
            float x = area.Width * picture.Margin / (width - 2 * picture.Margin), y = area.Height * picture.Margin / (height - 2 * picture.Margin);
            area = new(area.X - x, area.Y - y, area.Width + 2 * x, area.Height + 2 * y);
        }
        brush.Rectangle(area.X, area.Y, area.Right, area.Top, u0, v0, u0 + width, v0 + height);
    }

    /// <summary>A picture of just this size stays sharp if it keeps to the screen's pixels, as letters do.</summary>
    private static Area OnPixels(Area area, in AtlasImage picture, in Matrix3x2 toPixels)
    {
        if (toPixels.M12 != 0 || toPixels.M21 != 0 || toPixels.M11 <= 0 || toPixels.M22 >= 0 || picture.Margin > 0) return area;
        float width = picture.Cell.Width / toPixels.M11, height = picture.Cell.Height / -toPixels.M22;
        if (MathF.Abs(width - area.Width) * toPixels.M11 > .6f || MathF.Abs(height - area.Height) * -toPixels.M22 > .6f) return area;
        float left = MathF.Round(area.X * toPixels.M11 + toPixels.M31), top = MathF.Round(area.Top * toPixels.M22 + toPixels.M32);
        return new((left - toPixels.M31) / toPixels.M11, (top - toPixels.M32) / toPixels.M22 - height, width, height);
    }

    private static void DrawSlices(in Brush brush, Area area, in AtlasImage picture)
    {
        var cell = picture.Cell;
        float unit = 1 / picture.PixelsPerUnit, margin = picture.Margin * unit;
        float left = area.X - margin, right = area.Right + margin, bottom = area.Y - margin, top = area.Top + margin;
        float l = picture.Left * unit, r = picture.Right * unit, t = picture.Top * unit, b = picture.Bottom * unit;
        if (l + r > right - left) (l, r) = (l * (right - left) / (l + r), r * (right - left) / (l + r));
        if (t + b > top - bottom) (t, b) = (t * (top - bottom) / (t + b), b * (top - bottom) / (t + b));
        ReadOnlySpan<float> x = [left, left + l, right - r, right], u = [cell.X, cell.X + picture.Left, cell.X + cell.Width - picture.Right, cell.X + cell.Width];
        ReadOnlySpan<float> y = [top, top - t, bottom + b, bottom], v = [cell.Y, cell.Y + picture.Top, cell.Y + cell.Height - picture.Bottom, cell.Y + cell.Height];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                brush.Rectangle(x[column], y[row + 1], x[column + 1], y[row], u[column], v[row], u[column + 1], v[row + 1]);
    }

    private static void DrawTiles(in Brush brush, Area area, in AtlasImage picture)
    {
        float width = picture.Width, height = picture.Height;
        if (width < 1 || height < 1) return;
        float left = picture.Cell.X + picture.Margin, above = picture.Cell.Y + picture.Margin;
        for (float top = area.Top; top > area.Y; top -= height)
            for (float x = area.X; x < area.Right; x += width)
            {
                float w = MathF.Min(width, area.Right - x), h = MathF.Min(height, top - area.Y);
                brush.Rectangle(x, top - h, x + w, top, left, above, left + w * picture.PixelsPerUnit, above + h * picture.PixelsPerUnit);
            }
    }

    // The filled share, and the same share of the picture.
    private static Area Share(Area area, FillWay way, float fill, ref AtlasImage picture)
    {
        fill = Math.Clamp(fill, 0, 1);
        var cell = new Cell(picture.Cell.X + picture.Margin, picture.Cell.Y + picture.Margin, picture.Cell.Width - 2 * picture.Margin, picture.Cell.Height - 2 * picture.Margin);
        int width = (int)(cell.Width * fill), height = (int)(cell.Height * fill);
        (area, cell) = way switch
        {
            FillWay.Left => (area with { Width = area.Width * fill }, cell with { Width = width }),
            FillWay.Right => (area with { X = area.Right - area.Width * fill, Width = area.Width * fill }, cell with { X = cell.X + cell.Width - width, Width = width }),
            FillWay.Bottom => (area with { Height = area.Height * fill }, cell with { Y = cell.Y + cell.Height - height, Height = height }),
            _ => (area with { Y = area.Top - area.Height * fill, Height = area.Height * fill }, cell with { Height = height }),
        };
        picture = picture with { Cell = cell, Margin = 0 };
        return area;
    }

    // Clockwise from the top, as a clock hand sweeps.
    private static void DrawRadial(in DrawItem item, in AtlasImage picture, in Brush brush)
    {
        float fill = Math.Clamp(item.Fill, 0, 1);
        if (fill <= 0) return;
        ReadOnlySpan<float> stops = [0, .125f, .375f, .625f, .875f, 1];
        var center = Corner(item.Area.Center, item.Area, picture, brush);
        for (int i = 0; i + 1 < stops.Length && stops[i] < fill; i++)
        {
            var a = Corner(Edge(item.Area, stops[i]), item.Area, picture, brush);
            var b = Corner(Edge(item.Area, MathF.Min(stops[i + 1], fill)), item.Area, picture, brush);
            brush.Quad(center, a, b, b);
        }

        static Vector2 Edge(Area area, float turn)
        {
            var (x, y) = MathF.SinCos(turn * MathF.Tau);
            float reach = 1 / MathF.Max(MathF.Abs(x), MathF.Abs(y));
            return area.Center + new Vector2(x * area.Width, y * area.Height) * (reach / 2);
        }

        static Corner Corner(Vector2 at, Area area, in AtlasImage picture, in Brush brush)
        {
            var cell = picture.Cell;
            float u = (at.X - area.X) / area.Width, v = (area.Top - at.Y) / area.Height;
            return new(Vector2.Transform(at, brush.ToPixels), brush.Uv(cell.X + u * cell.Width, cell.Y + v * cell.Height), brush.ColourAt(at.Y), brush.Grey);
        }
    }

    private void DrawView(in DrawItem item)
    {
        uint texture = 0;
        // Taking the picture draws elsewhere in between.
        batch.Flush();
        if (item.Kind == DrawKind.Blur) texture = Views?.Blur(item.Key) ?? 0;
        else if (item.View is { } camera) texture = Views?.Find(camera) ?? 0;
        else if (item.Image is { } name) texture = Views?.Find(name) ?? 0;
        if (texture == 0 || !TryBrush(item, texture, 1, 1, out var brush)) return;
        var part = item.Part.Width > 0 && item.Part.Height > 0 ? item.Part : new Area(0, 0, 1, 1);
        if (item.Kind == DrawKind.Blur)
        {
            // Each place shows what lies below it, not the whole picture squeezed into the area.
            var pixels = brush.ToPixels;
            Vector2 low = Vector2.Transform(item.Area.Position, pixels) / Screen.Size, high = Vector2.Transform(new(item.Area.Right, item.Area.Top), pixels) / Screen.Size;
            part = Area.Corners(low.X, 1 - low.Y, high.X, 1 - high.Y);
        }
        brush.Rectangle(item.Area.X, item.Area.Y, item.Area.Right, item.Area.Top, part.X, part.Top, part.Right, part.Y);
    }

    private void PrepareText(in DrawItem item)
    {
        if (!TryLine(item, out var line, out _)) return;
        if (item.Shadow.A > 0) Prepare(line, line.ShadowAt(item), outline: false);
        if (IsOutlined(item)) Prepare(line, line.Left, outline: true);
        Prepare(line, line.Left, outline: false);
    }

    private static bool IsOutlined(in DrawItem item) => item.Outline.A > 0 && item.OutlineWidth > 0;

    private bool TryLine(in DrawItem item, out LetterLine line, out Matrix3x2 toPixels)
    {
        line = default;
        toPixels = item.Place * canvas;
        if (item.Text is null || item.TextLength <= 0 || item.FontSize <= 0) return false;
        float canvasScale = MathF.Sqrt(MathF.Abs(canvas.GetDeterminant())), placeScale = MathF.Sqrt(MathF.Abs(item.Place.GetDeterminant()));
        if (item.FontSize * canvasScale * placeScale < 2) return false;
        int size = LetterSize(item.FontSize * canvasScale, placeScale);

        // A unit is a pixel of the letters, with the line's upper left corner at 0.
        var corner = new Vector2(item.Area.X, item.Area.Y + (item.Area.Height + item.FontSize) / 2);
        bool sharp = toPixels.M12 == 0 && toPixels.M21 == 0 && toPixels.M22 < 0 && MathF.Abs(toPixels.M11 * item.FontSize - size) < .6f;
        float left = 0, spread = 1;
        if (sharp)
        {
            // Letters have whole sizes, but the line keeps its width, or its words would run into those that follow in another colour.
            spread = toPixels.M11 * item.FontSize / size;
            corner = Vector2.Transform(corner, toPixels);
            left = corner.X;
            toPixels = new(1, 0, 0, -1, 0, MathF.Round(corner.Y));
        }
        else toPixels = Matrix3x2.CreateScale(item.FontSize / size) * Matrix3x2.CreateTranslation(corner) * toPixels;
        line = new(item.Text.AsSpan(item.TextStart, item.TextLength), size, item.Letters, sharp, spread, left);
        return true;
    }

    private void DrawText(in DrawItem item)
    {
        if (!TryLine(item, out var line, out var toPixels) || !TryBrush(item, atlas.Texture, atlas.Width, atlas.Height, out var brush)) return;
        float unit = line.Size / item.FontSize, left = line.Left;
        bool outlined = IsOutlined(item);
        brush.ToPixels = toPixels;
        (brush.Top, brush.Bottom) = (-.15f * line.Size, -.9f * line.Size);
        (brush.Left, brush.Right, brush.Bend) = (left, left + item.Area.Width * unit, default);
        if (item.Shadow.A > 0) DrawLetters(brush, item.Shadow, item.Shadow, line, line.ShadowAt(item), item.ShadowOffset.Y * unit, outline: false);
        if (outlined) DrawLetters(brush, item.Outline, item.Outline, line, left, -1, outline: true);
        if (Fonts.IsGreat(item.Letters)) DrawGreat(brush, item, line, left, outlined);
        else DrawLetters(brush, Readable(item.Upper, line.Size), Readable(item.Lower, line.Size), line, left, 0, outline: false);
    }

    /// <summary>As if cut out of a board: its dark side shows below the face, its lit edge above.</summary>
    private void DrawGreat(in Brush brush, in DrawItem item, in LetterLine line, float left, bool outlined)
    {
        // The dots of an i must stay apart from it.
        const float Shade = .42f, Shine = .7f;
        const int Small = 44;
        float depth = MathF.Max(1, MathF.Round(line.Size * .045f)), edge = line.Size < Small ? 0 : MathF.Round(line.Size * .02f);
        if (outlined) DrawLetters(brush, item.Outline, item.Outline, line, left, -1 - depth, outline: true);
        Color white = Color.White with { A = item.Upper.A }, upper = Readable(item.Upper, line.Size), lower = upper;
        // Letters of one colour are golden below and pale above, or what their own colour has for it.
        if (item.Upper == item.Lower) (upper, lower) = (Color.Lerp(upper, white, Shine), new(upper.R, upper.G * .93f, upper.B * .76f, upper.A));
        else lower = item.Lower;
        Color side = new(lower.R * Shade, lower.G * Shade * .8f, lower.B * Shade, lower.A), lit = Color.Lerp(upper, white, Shine);
        DrawLetters(brush, side, side, line, left, -depth, outline: false);
        if (edge > 0) DrawLetters(brush, lit, lit, line, left, edge, outline: false);
        DrawLetters(brush, upper, lower, line, left, 0, outline: false);
    }

    /// <summary>Quiet letters are greyer than others. Very small ones grow lighter again, or their strokes would run together.</summary>
    private static Color Readable(Color colour, int size)
    {
        const int Small = 12;
        const float MostColour = .32f, Dark = .5f, Lift = .5f;
        float most = MathF.Max(colour.R, MathF.Max(colour.G, colour.B)), least = MathF.Min(colour.R, MathF.Min(colour.G, colour.B));
        return size >= Small || least < Dark || most - least > MostColour ? colour : Color.Lerp(colour, Color.White with { A = colour.A }, Lift);
    }

    /// <summary>Letters that stand side by side; those of a sharp line keep to the screen's pixels.</summary>
    private readonly ref struct LetterLine(ReadOnlySpan<char> text, int size, LetterStyle style, bool sharp, float spread, float left)
    {
        public readonly ReadOnlySpan<char> Text = text;
        public readonly int Size = size;
        public readonly LetterStyle Style = style;
        public readonly bool Sharp = sharp;
        public readonly float Spread = spread;
        public readonly float Left = left;

        public float ShadowAt(in DrawItem item) => Left + item.ShadowOffset.X * (Size / item.FontSize);
    }

    private void Prepare(in LetterLine line, float x, bool outline)
    {
        foreach (var rune in line.Text.EnumerateRunes()) Next(line, rune.Value, ref x, outline, out _);
    }

    private void DrawLetters(Brush brush, Color upper, Color lower, in LetterLine line, float x, float y, bool outline)
    {
        (brush.Upper, brush.Lower) = (upper, lower);
        if (line.Sharp) y = MathF.Round(y);
        foreach (var rune in line.Text.EnumerateRunes())
        {
            var letter = Next(line, rune.Value, ref x, outline, out float place);
            if (!letter.Visible) continue;
            var cell = letter.Cell;
            float left = place + letter.X, top = y - letter.Y;
            brush.Rectangle(left, top - cell.Height, left + cell.Width, top, cell.X, cell.Y, cell.X + cell.Width, cell.Y + cell.Height);
        }
    }

    // Where the letter's cell stands, and on to the next one.
    private Letter Next(in LetterLine line, int letter, ref float x, bool outline, out float place)
    {
        int shift = 0;
        place = x;
        if (line.Sharp)
        {
            int steps = LetterCache.Steps(line.Size);
            float nearest = MathF.Round(x * steps);
            place = MathF.Floor(nearest / steps);
            shift = (int)(nearest - place * steps);
        }
        var found = letters.Get(letter, line.Size, line.Style, shift, outline);
        x += found.Advance * line.Spread;
        return found;
    }

    // Text that grows and shrinks uses few sizes, or each frame of a pop-up number would draw new letters. Once it rests, its letters
    // are drawn for just this size, so that they are sharp.
    private int LetterSize(float onCanvas, float placeScale)
    {
        shown.Add(placeScale);
        float scale = known.Contains(placeScale) ? placeScale : MathF.Pow(2, MathF.Round(MathF.Log2(MathF.Max(placeScale, .01f)) * 8) / 8);
        return Math.Clamp((int)MathF.Round(onCanvas * scale), 6, 160);
    }

    private bool TryBrush(in DrawItem item, uint texture, float width, float height, out Brush brush)
    {
        brush = new(batch, texture, width, height)
        {
            ToPixels = item.Place * canvas,
            Upper = item.Upper, Lower = item.Lower, Top = item.Area.Top, Bottom = item.Area.Y,
            Sideways = item.Sideways, Left = item.Area.X, Right = item.Area.Right, Bend = item.Bend, BentCorner = item.BentCorner,
            Additive = item.Additive, Grey = (uint)(Math.Clamp(item.Grey, 0, 1) * 255 + .5f),
        };
        if (item.Upper.A <= 0 && item.Lower.A <= 0) return false;
        if (item.Clip == default) return true;
        var (low, high) = (Vector2.Transform(item.Clip.Position, canvas), Vector2.Transform(new(item.Clip.Right, item.Clip.Top), canvas));
        brush.Mask = new(MathF.Min(low.X, high.X), MathF.Min(low.Y, high.Y), MathF.Max(low.X, high.X), MathF.Max(low.Y, high.Y));
        return brush.Mask.Z > brush.Mask.X && brush.Mask.W > brush.Mask.Y;
    }
}

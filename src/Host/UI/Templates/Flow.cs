/*
 * Places parts by setting each one's Area within a given room, and keeps nothing between calls.
 * Most methods cut a piece from the room and go on with what is left, so the order of the cuts
 * decides who gets space first. Group picks Column or Line; Form hands small parts to Line and the
 * others to Lines; Row and Card finish with Corner, which lays marks and notices over the room.
 * Width and Tall supply the usual sizes for both placing and measuring, so a change there moves
 * all of these layouts.
 */
using System.Numerics;

namespace Host;

/// <summary>Puts parts beside and below each other.</summary>
internal static class Flow
{
    private const float Gap = Theme.Gap, LineHeight = 28, Least = 18;

    /// <summary>How many rows the parts need, side by side in their usual width.</summary>
    public static int Rows(List<Part> parts, float width) =>
        Math.Max(1, (int)MathF.Ceiling((parts.Sum(static p => Width(p) * 0.8f + Gap) - Gap) / MathF.Max(1, width)));

    /// <summary>Elements of one kind: in a row, in several where they don't fit, or in a column where that is the longer side.</summary>
    public static void Group(List<Part> parts, Spot room, float share)
    {
        // Max and parts[0] below would throw on an empty list.
        if (parts.Count == 0) return;
        float width = parts.Max(Width), height = parts.Max(static p => p.Size.Y);
        bool square = parts[0].Kind is PartKind.Picture or PartKind.Holder or PartKind.Mark;
        if (!square && room.H > room.W) { Column(parts, room, height > 0 ? height : room.H); return; }
        // The side of a square is the least of the greatest width, the room's height and an even
        // share of its width. With a gap of 10, five pictures 80 wide in a room of 300 by 60 get
        // (300 + 10) / 5 - 10 = 52. Below 24 the usual width is taken instead, and Line wraps and
        // shrinks.
        if (square) width = height = MathF.Min(MathF.Min(width, room.H), (room.W + Gap) / parts.Count - Gap) is >= 24 and var one ? one : width;
        Line(parts, room, height > 0 ? height : room.H, share);
    }

    /// <summary>Side by side, in as many rows as are needed; the share says how much of the free space lies before them.</summary>
    public static void Line(List<Part> parts, Spot room, float height, float share)
    {
        // Rounds up, so 7 parts in 3 rows stand 3, 3 and 1. Without parts inRow is 0, but then the
        // loop doesn't run.
        int rows = Rows(parts, room.W), inRow = (parts.Count + rows - 1) / rows;
        height = MathF.Min(height, (room.H + Gap) / rows - Gap);
        for (int from = 0; from < parts.Count; from += inRow)
        {
            var row = parts.GetRange(from, Math.Min(inRow, parts.Count - from));
            // Rows reckons with 0.8 of each width, so a row can want more than the room has; scale
            // then shrinks the widths but not the gaps. With a gap of 10, three parts of 200 in
            // 520 stay in one row at (520 - 20) / 600 = 0.83.
            float gaps = Gap * (row.Count - 1), wanted = row.Sum(Width), scale = MathF.Min(1, (room.W - gaps) / MathF.Max(1, wanted));
            float x = room.X + (room.W - wanted * scale - gaps) * share;
            foreach (var p in row)
            {
                float own = p.Size.Y > 0 ? MathF.Min(p.Size.Y, height) : height;
                float hold = room.HoldLeft + (room.HoldRight - room.HoldLeft) * share;
                p.Area = Spot.At(x, room.Y + from / inRow * (height + Gap) + (height - own) / 2, Width(p) * scale, own, hold, room.HoldTop);
                x += p.Area.W + Gap;
            }
        }
    }

    /// <summary>Pictures, signs and texts from top to bottom, in more columns where they are many.</summary>
    public static void Form(List<Part> parts, Spot room)
    {
        if (parts.Find(NameRules.IsLarge) is { } picture && room.H > 220)
        {
            parts = [.. parts.Where(p => p != picture)];
            // A wide room gives the picture 40% at the left. Otherwise it gets the height that the
            // other parts don't need, between 22% and 42%: in a room of 300 by 500 where they need
            // 350, it gets 150, which lies between 110 and 210.
            bool wide = room.W > 1.6f * room.H;
            (picture.Area, room) = parts.Count == 0 ? (room, room) : wide ? room.Left(room.W * 0.4f, 2 * Gap) : room.Top(Math.Clamp(room.H - Height(parts, room.W), room.H * 0.22f, room.H * 0.42f), Gap);
        }
        var small = parts.FindAll(IsSmall);
        if (small.Count > 0)
        {
            float size = MathF.Min(small.Max(Tall), MathF.Max(24, room.H * 0.3f));
            int rows = Rows(small, room.W);
            var (line, rest) = room.Top(rows * (size + Gap) - Gap, Gap);
            Line(small, line, size, share: 0);
            room = rest;
        }
        Lines(parts.FindAll(static p => !IsSmall(p)), room);
    }

    /// <summary>
    /// Counts small parts in rows and gives every other part its own line. Form may need less, as
    /// it caps small parts and lets short texts share lines. Each entry adds a gap, so the last one
    /// is taken off.
    /// </summary>
    public static float Height(List<Part> parts, float width)
    {
        if (parts.Count == 0) return 0;
        var small = parts.FindAll(IsSmall);
        float height = small.Count > 0 ? Rows(small, width) * (small.Max(Tall) + Gap) : 0;
        foreach (var p in parts)
            if (!IsSmall(p)) height += Tall(p) + Gap;
        return height - Gap;
    }

    /// <summary>Pictures at the left, buttons at the right, texts in two lines between them.</summary>
    public static void Row(List<Part> parts, Spot room)
    {
        float side = MathF.Min(room.H, 72);
        foreach (var p in parts.FindAll(IsSmall).Take(3)) { (p.Area, room) = room.Left(p.Kind == PartKind.Group ? Width(p) : side, Gap); p.Area = p.Area.Middle(p.Area.W, side); }
        // Each cut comes from the right, so going backwards keeps the buttons in their order from
        // left to right.
        foreach (var p in Enumerable.Reverse(parts))
        {
            if (p.Kind is not (PartKind.Button or PartKind.Tab or PartKind.Input)) continue;
            (p.Area, room) = room.Right(MathF.Min(Width(p), 140), Gap);
            p.Area = p.Area.Middle(p.Area.W, MathF.Min(p.Size.Y, room.H));
        }
        foreach (var p in parts.FindAll(IsSmall).Skip(3)) { (p.Area, room) = room.Right(32, Gap); p.Area = p.Area.Middle(32, 32); }
        // The && applies to the whole pattern. It only matters for groups that begin with a
        // picture or holder, which were placed above.
        var texts = parts.FindAll(static p => p.Kind is PartKind.Text or PartKind.Gauge or PartKind.Panel or PartKind.List or PartKind.Group && !IsSmall(p));
        int columns = (texts.Count + 1) / 2;
        // The first column holds names and takes more than the others.
        const float First = 1.4f;
        // Five texts make 3 columns and a whole of 3.4: the first column ends at 1.4 / 3.4 = 0.41,
        // the second at 2.4 / 3.4 = 0.71.
        float whole = columns + First - 1;
        for (int i = 0; i < texts.Count; i++)
        {
            int column = i / 2;
            float from = column == 0 ? 0 : (column + First - 1) / whole, to = (column + First) / whole;
            // A last text without a partner takes the full height of its column.
            bool alone = i % 2 == 0 && i == texts.Count - 1;
            texts[i].Area = room.Across(from, to, Gap).Down(alone ? 0 : i % 2 * 0.5f, alone || i % 2 == 1 ? 1 : 0.5f, 0);
        }
        Corner(parts, room);
    }

    /// <summary>A picture with texts below it.</summary>
    public static void Card(List<Part> parts, Spot room)
    {
        foreach (var p in Enumerable.Reverse(parts))
            if (p.Kind is PartKind.Button or PartKind.Tab) (p.Area, room) = room.Bottom(MathF.Min(40, room.H / 4), 4);
        var texts = parts.FindAll(static p => p.Kind is PartKind.Text or PartKind.Gauge or PartKind.Group && !IsSmall(p));
        // Texts share 60% of the height, in lines of 18 to 22: three in a room 100 high get 20
        // each. With many texts the lower bound wins over the share.
        float line = texts.Count == 0 ? 0 : Math.Clamp(room.H * 0.6f / texts.Count, Least, 22);
        var (below, above) = room.Bottom(line * texts.Count, texts.Count > 0 ? 4 : 0);
        foreach (var p in texts)
        {
            (p.Area, below) = below.Top(line);
            if (p.Object.GetComponent<Text>() is { } text) (text.Alignment, text.FontSize) = (Alignment.MiddleCenter, MathF.Min(text.FontSize, 16));
        }
        var pictures = parts.FindAll(IsSmall);
        if (pictures.Count > 0) pictures[0].Area = above;
        for (int i = 1; i < pictures.Count; i++) pictures[i].Area = Spot.At(above.X, above.Y + (i - 1) * 24, 24, 24, 0, 0);
        foreach (var p in parts) if (p.Kind is PartKind.Panel or PartKind.List) p.Area = above;
        Corner(parts, room);
    }

    /// <summary>
    /// Marks run from the right end to the left in steps of 26, reaching 4 above the room and 2
    /// beyond its right edge. A notice covers the whole room, as it lies over the other parts.
    /// </summary>
    private static void Corner(List<Part> parts, Spot room)
    {
        float x = room.X + room.W - 22;
        foreach (var p in parts)
        {
            if (p.Kind == PartKind.Notice) p.Area = room;
            if (p.Kind != PartKind.Mark) continue;
            p.Area = Spot.At(x, room.Y - 4, 24, 24, room.HoldRight, 0);
            x -= 26;
        }
    }

    private static void Lines(List<Part> parts, Spot room)
    {
        if (parts.Count == 0) return;
        float Total(int columns)
        {
            float total = 0;
            for (int i = 0; i < parts.Count;)
            {
                // Pair returns at least 1, which is what ends this loop and the one below.
                int n = Pair(parts, i, columns);
                total += parts.Skip(i).Take(n).Max(Tall) + Gap;
                i += n;
            }
            return total - Gap;
        }
        // A room 500 wide allows 3 columns, or 2 if a part has company. Columns are added only
        // while the lines are too high for the room.
        int most = Math.Clamp((int)(room.W / (parts.Exists(static p => p.Company.Count > 0) ? 190 : 150)), 1, 4), used = 1;
        while (used < most && Total(used) > room.H) used++;
        float needed = Total(used), gap = needed > room.H ? 3 : Gap;
        float scale = MathF.Min(1, room.H / MathF.Max(1, needed));
        // Long texts take what is left over.
        int longOnes = parts.Count(NameRules.IsLong);
        // With 400 of height, 300 needed and two long texts, each grows by 50. If the lines don't
        // fit, this is 0 and scale shrinks them instead.
        float extra = longOnes > 0 ? Math.Clamp((room.H - needed) / longOnes, 0, 140) : 0;
        for (int i = 0; i < parts.Count;)
        {
            int n = Pair(parts, i, used);
            // Looking at the first part is enough, because a long text never shares its line.
            float height = MathF.Max(Least, parts.Skip(i).Take(n).Max(Tall) * scale) + (NameRules.IsLong(parts[i]) ? extra : 0);
            (var line, room) = room.Top(height, gap);
            for (int k = 0; k < n; k++) parts[i + k].Area = line.Across(k / (float)n, (k + 1f) / n, Gap).KeepWidth();
            i += n;
        }
    }

    private static void Column(List<Part> parts, Spot room, float height)
    {
        height = MathF.Min(height, (room.H + Gap) / parts.Count - Gap);
        foreach (var p in parts) (p.Area, room) = room.Top(height, Gap);
    }

    // Short texts share a line; everything else has its own.
    private static int Pair(List<Part> parts, int from, int columns)
    {
        int n = 1;
        if (!Short(parts[from])) return 1;
        while (n < columns && from + n < parts.Count && Short(parts[from + n])) n++;
        return n;
    }

    private static bool Short(Part p) => p.Kind is PartKind.Text or PartKind.Gauge && !NameRules.IsLong(p);

    /// <summary>
    /// A group counts by its first inner part, so it must have at least one.
    /// </summary>
    private static bool IsSmall(Part p) => p.Kind is PartKind.Picture or PartKind.Holder || p.Kind == PartKind.Group && p.Inner[0].Kind is PartKind.Picture or PartKind.Holder;

    private static float Width(Part p) => p.Kind == PartKind.Group
        ? p.Inner.Sum(Width) + Gap * (p.Inner.Count - 1)
        : p.Size.X > 0 ? p.Size.X : 200;

    /// <summary>
    /// A group that begins with a text needs 28 for each inner part, so three need 84; any other
    /// group is as tall as its first part.
    /// </summary>
    private static float Tall(Part p) => NameRules.IsLong(p) ? 64
        : p.Kind == PartKind.Group ? p.Inner[0].Kind == PartKind.Text ? LineHeight * p.Inner.Count : Tall(p.Inner[0])
        : MathF.Max(LineHeight, p.Size.Y);
}

using Host;

/// <summary>A picture that is lost towards both sides and downwards, so that it grows out of the sheet below it.</summary>
public class FadesOut : GraphicEffect
{
    private const float Side = 0.16f, Foot = 0.45f;

    /// <summary>So many that no eye tells them apart.</summary>
    private const int Steps = 72;

    public override void Change(Graphic graphic, List<DrawItem> items)
    {
        if (items.Count != 1) return;
        var whole = items[0];
        items.Clear();
        for (int i = 0; i < Steps; i++)
        {
            float from = Side * i / Steps, seen = (i + 0.5f) / Steps;
            Add(from, Side / Steps, seen);
            Add(1 - from - Side / Steps, Side / Steps, seen);
        }
        Add(Side, 1 - 2 * Side, 1);

        void Add(float from, float width, float seen)
        {
            var (area, part) = (whole.Area, whole.Part);
            // Columns that end within a pixel would leave lines between them.
            float first = MathF.Round(area.X + area.Width * from), last = MathF.Round(area.X + area.Width * (from + width));
            if (last <= first) return;
            (from, width) = ((first - area.X) / area.Width, (last - first) / area.Width);
            var upper = whole.Upper.WithAlpha(whole.Upper.A * seen);
            var column = whole with
            {
                Area = area with { X = area.X + area.Width * from, Width = area.Width * width },
                Part = part with { X = part.X + part.Width * from, Width = part.Width * width },
                Upper = upper, Lower = upper,
            };
            items.Add(column with
            {
                Area = column.Area with { Y = area.Y + area.Height * Foot, Height = area.Height * (1 - Foot) },
                Part = column.Part with { Y = part.Y + part.Height * Foot, Height = part.Height * (1 - Foot) },
            });
            items.Add(column with
            {
                Area = column.Area with { Height = area.Height * Foot },
                Part = column.Part with { Height = part.Height * Foot },
                Lower = upper.WithAlpha(0),
            });
        }
    }
}

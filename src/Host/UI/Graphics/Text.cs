using System.Numerics;

namespace Host;

/// <summary>
/// Written text with the tags color, size, b and i. The font size is the height of a line, from the
/// highest letter to the lowest.
/// </summary>
public class Text : Graphic, ILayoutSized
{
    /// <summary>On a small screen letters grow towards the size that can be read on any: how fast, and by which share at most.</summary>
    private const float Readable = 22, Nearer = 2, Nearest = 0.65f;

    /// <summary>A text is a long phrase from this many times as wide as its letters are high.</summary>
    private const float Phrase = 7.5f;

    private static readonly System.Buffers.SearchValues<char> Numeric = System.Buffers.SearchValues.Create("0123456789 .,:/()%+-~");

    private static readonly TextLines measuring = new();

    private readonly TextLines lines = new();
    private readonly Measured[] measured = new Measured[2];
    private bool laidOut;
    private Vector2 laidOutFor;
    private float shownSize, laidOutSize;
    private int captionEdition;

    [Set] private string content = "";
    [Set] private string? caption;
    [Set] private float fontSize = 17, minSize = 10, lineSpacing = 1.1f;
    [Set] private LetterStyle style;
    [Set] private Alignment alignment;
    [Set] private bool wraps = true, cutsLines, bestFit, readsTags = true, grows = true, keepsLine;
    [Set] private Color? lower;

    // Layouts ask again and again for the size of the same text in the same width.
    private record struct Measured(float Letters, float Width, Vector2 Size);

    public Text() => RaycastTarget = false;

    /// <summary>The text with its tags.</summary>
    public virtual string Content
    {
        get => content;
        set
        {
            value ??= "";
            caption = null;
            if (content == value) return;
            content = value;
            MarkWritten();
        }
    }

    /// <summary>The key of a text that stands here until another one is written; see <see cref="Captions"/>.</summary>
    public string? Caption { get => caption; set { caption = value; ReadCaption(); } }

    internal void ReadCaption()
    {
        if (caption is null || content == Captions.Of(caption)) return;
        content = Captions.Of(caption);
        MarkWritten();
    }

    public float FontSize { get => fontSize; set => Change(ref fontSize, value); }

    public LetterStyle Style { get => style; set => Change(ref style, value); }

    public Alignment Alignment { get => alignment; set { if (alignment != value) { alignment = value; MarkChanged(); } } }

    /// <summary>Begins a new line at the element's edge; otherwise the text runs over it.</summary>
    public bool Wraps { get => wraps; set => Change(ref wraps, value); }

    /// <summary>Leaves out lines that don't fit in height; otherwise they run over the edge.</summary>
    public bool CutsLines { get => cutsLines; set => Change(ref cutsLines, value); }

    /// <summary>Shrinks the letters, down to the smallest size, until the text fits into the element.</summary>
    public bool BestFit { get => bestFit; set => Change(ref bestFit, value); }
    public float MinSize { get => minSize; set => Change(ref minSize, value); }

    /// <summary>Rather has smaller letters than a second line, down to two thirds of its size.</summary>
    public bool KeepsLine { get => keepsLine; set => Change(ref keepsLine, value); }

    /// <summary>Small letters are larger on a small screen. Those of neighbours who would find more and less room for it stay alike
    /// without.</summary>
    public bool Grows { get => grows; set => Change(ref grows, value); }

    /// <summary>From one line to the next, as a multiple of the line's height.</summary>
    public float LineSpacing { get => lineSpacing; set => Change(ref lineSpacing, value); }

    public bool ReadsTags { get => readsTags; set => Change(ref readsTags, value); }

    /// <summary>The colour at the letters' feet; none for one colour.</summary>
    public Color? LowerColor { get => lower; set { lower = value; MarkChanged(); } }

    /// <summary>What a disabled control gives its letters in place of their own colour.</summary>
    internal Color? StateColor { get; set { if (field != value) { field = value; MarkChanged(); } } }

    /// <summary>How many of its letters are drawn, tags included; each stands where it does in the whole text.</summary>
    public int ShownLetters { get; set { if (field != value) { field = value; MarkChanged(); } } } = int.MaxValue;

    /// <summary>Width of the text in the lines in which it was written.</summary>
    public float PreferredWidth => SizeWithin(float.PositiveInfinity, 0).X;

    /// <summary>Width of its longest line where there is so much room.</summary>
    public float WidthWithin(float room) => SizeWithin(room, 1).X;

    /// <summary>Height of the text in its element's width.</summary>
    public float PreferredHeight => SizeWithin(wraps ? Rect.Rect.Width : float.PositiveInfinity, 1).Y;

    /// <summary>The font size, or what is left of it after shrinking.</summary>
    public float ShownSize { get { LayOut(); return shownSize; } }

    /// <summary>The letters need more room than the element has, also after shrinking.</summary>
    public bool Overflows { get { LayOut(); return lines.Width > Rect.Width + 2 || lines.Height > Rect.Height + 2; } }

    /// <summary>Where the letter at an index begins, in own units; for the caret of an input field.</summary>
    internal float CaretX(int index)
    {
        LayOut();
        var area = Rect.Rect;
        int line = 0;
        foreach (var run in lines.Runs)
        {
            if (run.Start > index) break;
            line = run.Line;
            if (index > run.Start + run.Length) continue;
            float x = 0;
            for (int i = run.Start; i < index; i++) x += Fonts.Advance(content[i], run.Look.Style) * run.Look.Size;
            return Left(line) + run.X + x;
        }
        return Left(line) + lines.Lines[line].Width;

        float Left(int l) => area.X + (area.Width - lines.Lines[l].Width) * alignment.Share(0);
    }

    public virtual LayoutSize Measure(int axis) => new(0, axis == 0 ? PreferredWidth : PreferredHeight);

    protected override void Build(List<DrawItem> into)
    {
        // A letter that only a hidden text has would be looked for in all fonts.
        if (Color.A <= 0 && (lower is not { } l || l.A <= 0) && StateColor is null) return;
        LayOut();
        var area = Rect.Rect;
        int count = lines.Lines.Count;
        if (cutsLines)
            while (count > 1 && lines.HeightOf(count) > area.Height + 0.5f) count--;
        float top = area.Top - (area.Height - lines.HeightOf(count)) * alignment.Share(1);
        int line = 0;
        foreach (var run in lines.Runs)
        {
            if (run.Line >= count || run.Start >= ShownLetters) break;
            for (; line < run.Line; line++) top -= lines.StepOf(line);
            float left = area.X + (area.Width - lines.Lines[line].Width) * alignment.Share(0), height = run.Look.Size;
            // Smaller letters stand on the same ground as the largest of their line.
            float down = (lines.Lines[line].Height - height) * Fonts.Ascent(run.Look.Style);
            var color = StateColor ?? (run.Look.Color is { } own ? own with { A = own.A * Color.A } : Color);
            into.Add(new DrawItem
            {
                Kind = DrawKind.Text, Text = PlainLetters.Shown(content), TextStart = run.Start, TextLength = Math.Min(run.Length, ShownLetters - run.Start),
                Area = new(left + run.X, top - down - height, run.Width, height),
                FontSize = height, Letters = run.Look.Style, Fill = 1,
                Upper = color, Lower = StateColor is null && run.Look.Color is null ? lower ?? color : color,
            });
        }
    }

    private protected override void OnRunning(bool now)
    {
        // The language may have changed since the template was made.
        if (now && captionEdition != Captions.Edition)
        {
            captionEdition = Captions.Edition;
            ReadCaption();
        }
        base.OnRunning(now);
    }

    /// <summary>The words, their size or their style changed: lines and layouts follow.</summary>
    protected void MarkWritten()
    {
        laidOut = false;
        measured[0] = measured[1] = default;
        MarkChanged();
        Layouts.Mark(this);
    }

    /// <summary>Small letters are larger on a small screen, as long as they may shrink where they don't fit.</summary>
    private float WishedSize =>
        grows && bestFit && fontSize < Readable
            ? fontSize + (Readable - fontSize) * Math.Clamp(Nearer * (1 / Canvas.PixelsPerUnit - 1), 0, Nearest)
            : fontSize;

    /// <summary>Letters grow only as far as they need no more lines for it, unless it is a long phrase that had a single one.</summary>
    private float Grown(TextLines on, float width)
    {
        float low = fontSize, high = WishedSize;
        if (high <= low || float.IsInfinity(width)) return high;
        Set(low);
        int count = on.Lines.Count;
        bool mayBreak = count == 1 && on.Width > Phrase * fontSize && content.AsSpan().ContainsAnyExcept(Numeric);
        if (on.CutsWord || mayBreak || Keeps(high)) return high;
        while (high - low > 0.5f)
        {
            float middle = (low + high) / 2;
            if (Keeps(middle)) low = middle; else high = middle;
        }
        return low;

        void Set(float size) => on.Set(content, new(size, style, null), readsTags, width, lineSpacing);
        bool Keeps(float size)
        {
            Set(size);
            return on.Lines.Count == count && !on.CutsWord;
        }
    }

    private void LayOut()
    {
        var area = Rect.Rect;
        float width = wraps ? area.Width : float.PositiveInfinity, wished = WishedSize;
        if (laidOut && laidOutFor == area.Size && laidOutSize == wished) return;
        (laidOut, laidOutFor, laidOutSize) = (true, area.Size, wished);
        Set(wished = Grown(lines, width));
        if (!bestFit || keepsLine && lines.Lines.Count > 1 && FitsOneLine() || Fits()) return;
        float low = minSize, high = wished;
        while (high - low > 0.25f)
        {
            float middle = (low + high) / 2;
            Set(middle);
            if (Fits()) low = middle; else high = middle;
        }
        Set(low);

        void Set(float size) => lines.Set(content, new(shownSize = size, style, null), readsTags, width, lineSpacing);
        bool FitsOneLine()
        {
            const float Least = 0.66f;
            lines.Set(content, new(wished, style, null), readsTags, float.PositiveInfinity, lineSpacing);
            float fitting = MathF.Floor(wished * MathF.Min(1, area.Width / lines.Width) * 4) / 4;
            bool fits = lines.Lines.Count == 1 && fitting >= MathF.Max(minSize, wished * Least);
            Set(fits ? fitting : wished);
            return fits && Fits();
        }
        bool Fits() => !lines.CutsWord && lines.Width <= area.Width + 0.5f && lines.Height <= area.Height + 0.5f;
    }

    private Vector2 SizeWithin(float width, int slot)
    {
        float letters = WishedSize;
        if (measured[slot] is var known && known.Letters == letters && known.Width == width) return known.Size;
        measuring.Set(content, new(Grown(measuring, width), style, null), readsTags, width, lineSpacing);
        var size = new Vector2(MathF.Ceiling(measuring.Width), measuring.Height);
        measured[slot] = new(letters, width, size);
        return size;
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        MarkWritten();
    }
}

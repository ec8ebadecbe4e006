namespace Host;

/// <summary>Letters of one look that stand together in a line; x is seen from the line's beginning.</summary>
internal readonly record struct TextRun(int Line, int Start, int Length, float X, float Width, TextLook Look);

internal readonly record struct TextLine(float Width, float Height);

/// <summary>
/// A text broken into lines. Latin words and Korean phrases stay together; a word that is wider than
/// the line is broken inside, but never a number.
/// </summary>
internal sealed class TextLines
{
    private readonly record struct Letter(int Index, int Length, float Width, int Piece);

    // Shared by all texts, since only one is broken at a time.
    private static readonly List<TextPiece> pieces = [];
    private static readonly List<Letter> letters = [];

    private readonly List<TextRun> runs = [];
    private readonly List<TextLine> lines = [];
    private float spacing;

    public List<TextRun> Runs => runs;
    public List<TextLine> Lines => lines;
    public float Width { get; private set; }

    /// <summary>A word was wider than its line and goes on in the next one.</summary>
    public bool CutsWord { get; private set; }
    public float Height => HeightOf(lines.Count);

    /// <summary>Height of the first lines, without the space below the last of them.</summary>
    public float HeightOf(int count)
    {
        float height = 0;
        for (int i = 0; i < count; i++) height += lines[i].Height * (i == count - 1 ? 1 : spacing);
        return height;
    }

    /// <summary>How far the next line's top lies below that of this one.</summary>
    public float StepOf(int line) => lines[line].Height * spacing;

    public void Set(string text, TextLook look, bool tags, float width, float lineSpacing)
    {
        spacing = lineSpacing;
        runs.Clear();
        lines.Clear();
        Width = 0;
        CutsWord = false;
        RichText.Split(text, look, tags, pieces);
        text = PlainLetters.Shown(text);
        Read(text);
        // A rounding error in a width that was measured before must not begin a new line.
        Break(text, width + 0.01f);
    }

    private static void Read(string text)
    {
        letters.Clear();
        for (int p = 0; p < pieces.Count; p++)
            for (int i = pieces[p].Start; i < pieces[p].End;)
            {
                char c = text[i];
                int length = char.IsHighSurrogate(c) && i + 1 < pieces[p].End ? 2 : 1;
                int letter = length == 2 && char.IsLowSurrogate(text[i + 1]) ? char.ConvertToUtf32(c, text[i + 1]) : c;
                letters.Add(new(i, length, Fonts.Advance(letter, pieces[p].Look.Style) * pieces[p].Look.Size, p));
                i += length;
            }
    }

    private void Break(string text, float limit)
    {
        for (int from = 0; from <= letters.Count;)
        {
            int end = from;
            while (end < letters.Count && text[letters[end].Index] != '\n') end++;
            int second = SecondPart(text, from, end, limit, .3f, EndsSentence);
            if (second == from) second = SecondPart(text, from, end, limit, .2f, EndsClause);
            if (second > from) Wrap(text, from, second, limit, write: true);
            Wrap(text, second, end, second > from ? limit : Balanced(text, from, end, limit), write: true);
            from = end + 1;
        }
    }

    // Where two lines are needed anyway, the second one begins with a sentence if both have room, or else after a comma or a colon.
    private static int SecondPart(string text, int from, int end, float limit, float leastShare, Func<string, int, bool> ends)
    {
        float whole = 0, width = 0;
        for (int i = from; i < end; i++) whole += letters[i].Width;
        if (whole <= limit || whole > 2 * limit) return from;
        for (int i = from; i < end - 1 && width <= limit; i++)
        {
            width += letters[i].Width;
            bool isNext = text[letters[i].Index] == ' ' && ends(text, letters[i].Index);
            if (isNext && width > whole * leastShare && whole - width is var rest && rest <= limit && rest > whole * leastShare) return i + 1;
        }
        return from;
    }

    // "Mr." and "Lv." don't.
    private static bool EndsSentence(string text, int space) =>
        space > 3 && text[space - 1] is '.' or '!' or '?' && !char.IsAsciiLetterUpper(text[space - 3]);

    // Of several commas, as in a list, none is better than the others.
    private static bool EndsClause(string text, int space) =>
        space > 0 && text[space - 1] is ',' or ':' && text.AsSpan().IndexOfAny(',', ':') == text.AsSpan().LastIndexOfAny(',', ':');

    // A last line that would hold little more than a word gets some from those above it.
    private float Balanced(string text, int from, int end, float limit)
    {
        var widest = Wrap(text, from, end, limit, write: false);
        if (widest.Lines < 2 || widest.CutsWord || widest.LastWidth > limit * .4f) return limit;
        float low = limit / 2, high = limit;
        while (high - low > 4)
        {
            float middle = (low + high) / 2;
            var narrower = Wrap(text, from, end, middle, write: false);
            if (narrower.Lines > widest.Lines || narrower.CutsWord) low = middle; else high = middle;
        }
        return high;
    }

    private (int Lines, float LastWidth, bool CutsWord) Wrap(string text, int from, int end, float limit, bool write)
    {
        int open = -1, count = 1;
        float width = 0;
        bool cuts = false;
        for (int i = from; i < end; i++)
        {
            char c = text[letters[i].Index];
            if (width + letters[i].Width > limit && c != ' ' && i > from && (open > from || !IsWithinNumber(text, i)))
            {
                cuts |= open <= from;
                int next = open > from ? open : i;
                if (write) AddLine(text, from, next);
                (from, open, width) = (next, -1, 0);
                count++;
                for (int k = from; k < i; k++) width += letters[k].Width;
            }
            width += letters[i].Width;
            if (c == ' ' || IsIdeograph(c)) open = i + 1;
        }
        if (write)
        {
            AddLine(text, from, end);
            CutsWord |= cuts;
        }
        return (count, width, cuts);
    }

    private static bool IsWithinNumber(string text, int letter) =>
        IsNumeric(text[letters[letter].Index]) && IsNumeric(text[letters[letter - 1].Index]);

    private static bool IsNumeric(char c) => char.IsAsciiDigit(c) || c is ',' or '.';

    private void AddLine(string text, int from, int to)
    {
        while (to > from && text[letters[to - 1].Index] is ' ' or '\r') to--;
        float x = 0, height = from == to ? pieces[from < letters.Count ? letters[from].Piece : ^1].Look.Size : 0;
        for (int i = from; i < to;)
        {
            var first = letters[i];
            float width = 0;
            int end = first.Index;
            for (; i < to && letters[i].Piece == first.Piece; i++)
            {
                width += letters[i].Width;
                end = letters[i].Index + letters[i].Length;
            }
            var look = pieces[first.Piece].Look;
            runs.Add(new(lines.Count, first.Index, end - first.Index, x, width, look));
            x += width;
            height = MathF.Max(height, look.Size);
        }
        lines.Add(new(x, height));
        Width = MathF.Max(Width, x);
    }

    private static bool IsIdeograph(char c) => c is >= '\u3040' and <= '\u30FF' or >= '\u4E00' and <= '\u9FFF';
}

using System.Globalization;
using Art.Units;

namespace Art.Clips;

/// <summary>
/// Reads clips from text. Times run from 0 to 1 over the clip.
/// <code>
/// based on common             clips missing here are taken from there
/// same skill4 skill1          a second name for a clip
/// clip attack1 .8             a clip of .8 seconds; "loop" behind it repeats it
/// stance 0:1 .2:0             how much of the stance stays underneath; without this line all of it
/// at .45 hit                  something happens
/// face shout .3 .6            an expression for a while
/// armR.x 0:0 .3:-150 1:0      degrees around x at these times; X, Y and Z are distances; one number alone holds throughout
/// armR.S 0:0 .3:.5 1:0        by which share it is larger than at rest, with all that hangs on it
/// </code>
/// Several tracks may stand in one line, separated by semicolons. # begins a remark.
/// </summary>
internal sealed class ClipReader(TextReader text)
{
    private string[]? header;
    private int line;

    public string? Basis { get; private set; }
    public Dictionary<string, string> Same { get; } = new(StringComparer.OrdinalIgnoreCase);

    public Clip? Next()
    {
        var tracks = new List<Track>();
        var events = new List<ClipEvent>();
        var faces = new List<(float, float, Expression)>();
        Keys stance = Keys.Constant(1);
        while (ReadWords() is { } words)
        {
            switch (words[0])
            {
                case "clip":
                    Clip? done = header == null ? null : Finish();
                    header = words;
                    if (done != null) return done;
                    break;
                case "based": Basis = words[2]; break;
                case "same": Same[words[1]] = words[2]; break;
                case "at": events.Add(new(words[2], Number(words[1]) * Length)); break;
                case "face": faces.Add((Number(words[2]), Number(words[3]), Enum.Parse<Expression>(words[1], true))); break;
                case "stance": stance = ReadKeys(words); break;
                default: ReadTracks(words, tracks); break;
            }
        }
        if (header == null) return null;
        Clip last = Finish();
        header = null;
        return last;

        Clip Finish() => new(header[1], Length, Loops, stance, [.. tracks], [.. events.OrderBy(e => e.Time)], [.. faces]);
    }

    private float Length => Number(header![2]);
    private bool Loops => header!.Contains("loop");

    private string[]? ReadWords()
    {
        while (text.ReadLine() is { } s)
        {
            line++;
            int remark = s.IndexOf('#');
            string[] words = (remark < 0 ? s : s[..remark]).Replace(";", " ; ").Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length > 0) return words;
        }
        return null;
    }

    private void ReadTracks(string[] words, List<Track> tracks)
    {
        for (int start = 0; start < words.Length;)
        {
            int end = Array.IndexOf(words, ";", start);
            if (end < 0) end = words.Length;
            if (end > start) tracks.Add(ReadTrack(words.AsSpan(start, end - start)));
            start = end + 1;
        }
    }

    private Track ReadTrack(ReadOnlySpan<string> words)
    {
        string[] target = words[0].Split('.');
        int axis = target.Length == 2 ? Track.Axes.IndexOf(target[1], StringComparison.Ordinal) : -1;
        if (axis < 0 || words.Length < 2 || !Enum.TryParse(target[0], true, out Bone bone)) throw new FormatException($"Line {line}: '{string.Join(' ', words)}' is no track.");
        return new Track(bone, axis, ReadKeys(words));
    }

    /// <summary>Keys follow the first word.</summary>
    private Keys ReadKeys(ReadOnlySpan<string> words)
    {
        var times = new float[words.Length - 1];
        var values = new float[times.Length];
        for (int i = 0; i < times.Length; i++)
        {
            string key = words[i + 1];
            int colon = key.IndexOf(':');
            (times[i], values[i]) = colon < 0 ? (0, Number(key)) : (Number(key[..colon]), Number(key[(colon + 1)..]));
            if (i > 0 && times[i] <= times[i - 1]) throw new FormatException($"Line {line}: the times of {words[0]} must grow.");
        }
        return new Keys(times, values, Loops);
    }

    private static float Number(string s) => float.Parse(s, CultureInfo.InvariantCulture);
}

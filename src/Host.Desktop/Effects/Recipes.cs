using System.Globalization;

namespace Host.Desktop.Effects;

/// <summary>Finds what an effect looks like by words in its path.</summary>
internal sealed class Recipes
{
    private const string Anything = "else";

    private readonly List<(string[] Words, List<Emitter> Emitters)> all = [];
    private readonly Dictionary<string, List<Emitter>> chosen = [];

    public Recipes(TextReader text)
    {
        for (int number = 1; text.ReadLine() is { } line; number++)
        {
            int remark = line.IndexOf('#');
            string[] words = (remark < 0 ? line : line[..remark]).Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            try
            {
                if (words[0] == "effect") all.Add((words[1..], []));
                else all[^1].Emitters.Add(Read(words));
            }
            catch (Exception e) when (e is FormatException or ArgumentException or IndexOutOfRangeException) { throw new FormatException($"Line {number} of the effects, '{line.Trim()}': {e.Message}", e); }
        }
        if (all.Count == 0 || !all[^1].Words.Contains(Anything)) throw new FormatException("The effects need a last one for anything else.");
    }

    public static Recipes Load()
    {
        using var text = new StreamReader(typeof(Recipes).Assembly.GetManifestResourceStream("effects.txt")!);
        return new Recipes(text);
    }

    public IEnumerable<string> Images => all.SelectMany(static recipe => recipe.Emitters).SelectMany(static emitter => emitter.IsOneOfMany ? emitter.Images : [emitter.Image]).Distinct();

    public List<Emitter> Find(string path) => chosen.TryGetValue(path, out var found) ? found : Choose(path);

    private List<Emitter> Choose(string path)
    {
        int best = all.FindIndex(e => e.Words.Any(w => path.Contains(w, StringComparison.OrdinalIgnoreCase)));
        return chosen[path] = all[best < 0 ? ^1 : best].Emitters;
    }

    private static Emitter Read(string[] words)
    {
        var e = new Emitter { Image = "particle/" + words[0] };
        for (int i = 1; i < words.Length; i++)
        {
            switch (words[i])
            {
                case "lies": e.Lies = true; break;
                case "along": e.Along = true; break;
                case "travels": e.Travels = true; break;
                case "spans": e.Spans = true; break;
                case "front": e.Front = true; break;
                case "over": e.Over = true; break;
                case "behind": e.Behind = true; break;
                case "hovers": e.Hovers = true; break;
                case "sided": e.Sided = true; break;
                case "shy": e.Shy = true; break;
                case "own": e.Own = true; break;
                case "moments":
                    e.Images = [.. Enumerable.Range(0, (int)Number(words[++i])).Select(n => $"{e.Image}{n}")];
                    e.Image = e.Images[0];
                    break;
                case "rate": e.Rate = Number(words[++i]); break;
                case "burst": e.Burst = (int)Number(words[++i]); break;
                case "jagged": e.Jagged = (int)Number(words[++i]); break;
                case "life": e.Life = Two(words[++i], '-'); break;
                case "delay": e.Delay = Number(words[++i]); break;
                case "at": e.At = Number(words[++i]); break;
                case "out": e.Out = Number(words[++i]); break;
                case "rise": e.Rise = Number(words[++i]); break;
                case "trails": e.Trails = Number(words[++i]); break;
                case "fall": e.Fall = Number(words[++i]); break;
                case "size": e.Size = Two(words[++i], '>'); break;
                case "lands": e.Lands = Number(words[++i]); break;
                case "bows": e.Bows = Number(words[++i]); break;
                case "tall": e.Tall = Number(words[++i]); break;
                case "add": e.Add = Number(words[++i]); break;
                case "opacity": e.Opacity = Number(words[++i]); break;
                case "calms": e.Calms = Number(words[++i]); break;
                case "turn": e.Turn = Number(words[++i]); break;
                case "spin": e.Spin = Number(words[++i]); break;
                case "colour":
                    string[] colours = words[++i].Split('>');
                    e.Colour = (Color.Hex(colours[0]), Color.Hex(colours[^1]));
                    break;
                case "disc" or "ring" or "ball" or "column":
                    e.Start = Enum.Parse<Start>(words[i], ignoreCase: true);
                    e.Radius = Number(words[++i]);
                    break;
                default: throw new FormatException($"'{words[i]}' means nothing.");
            }
        }
        if (e.Burst == 0 && e.Rate <= 0) throw new FormatException("How many there are is missing.");
        return e;
    }

    private static (float, float) Two(string word, char between)
    {
        string[] parts = word.Split(between);
        return (Number(parts[0]), Number(parts[^1]));
    }

    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}

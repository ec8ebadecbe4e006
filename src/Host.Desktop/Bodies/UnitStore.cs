using Art.Units;

namespace Host.Desktop.Bodies;

/// <summary>Units built when they are first seen, and given back when nobody has shown them for a while.</summary>
internal sealed class UnitStore
{
    private const int PatienceInFrames = 60 * 60, CheckEvery = 600;

    private readonly Dictionary<UnitSpec, UnitBody> known = [];

    public UnitBody Get(string model) => Get(UnitNames.Read(model));

    public UnitBody Get(UnitSpec spec)
    {
        if (!known.TryGetValue(spec, out var body)) known[spec] = body = new UnitBody(spec);
        body.LastSeen = Clock.Frame;
        return body;
    }

    /// <summary>Nothing if nobody has shown it lately.</summary>
    public UnitBody? Find(UnitSpec spec) => known.GetValueOrDefault(spec);

    public void Tidy()
    {
        if (Clock.Frame % CheckEvery != 0) return;
        foreach (var (spec, body) in known)
        {
            if (Clock.Frame - body.LastSeen < PatienceInFrames) continue;
            body.Free();
            known.Remove(spec);
        }
    }
}

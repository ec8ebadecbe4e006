using Art.Units;
using Host.Desktop.Graphics;

namespace Host.Desktop.Bodies;

internal sealed record UnitBody(UnitModel Model, MeshBuffer Mesh);

/// <summary>Units by the name of their model, built when they are first seen and given back when nobody has shown them for a while.</summary>
internal sealed class UnitStore
{
    private const int PatienceInFrames = 60 * 60, CheckEvery = 600;

    private readonly Dictionary<string, Entry> known = [];
    private int frame;

    private sealed class Entry(UnitBody body)
    {
        public readonly UnitBody Body = body;
        public int LastSeen;
    }

    public UnitBody Get(string model)
    {
        if (!known.TryGetValue(model, out var entry))
        {
            var made = UnitModel.Build(UnitNames.Read(model));
            known[model] = entry = new(new UnitBody(made, new MeshBuffer(made.Mesh)));
        }
        entry.LastSeen = frame;
        return entry.Body;
    }

    public void NextFrame()
    {
        if (++frame % CheckEvery != 0) return;
        foreach (var (name, entry) in known.ToArray())
        {
            if (frame - entry.LastSeen < PatienceInFrames) continue;
            entry.Body.Mesh.Dispose();
            known.Remove(name);
        }
    }
}

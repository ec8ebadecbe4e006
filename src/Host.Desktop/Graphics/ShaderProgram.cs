using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Host.Desktop.Graphics;

/// <summary>A pair of shaders from content/shaders, with the places of its values remembered.</summary>
internal sealed unsafe class ShaderProgram
{
    private readonly Dictionary<string, int> places = [];

    public uint Id { get; }

    /// <summary>The switches are defined before the text of both shaders.</summary>
    public ShaderProgram(string vertex, string fragment, params ReadOnlySpan<string> switches)
    {
        string head = "#version 330\n";
        foreach (string s in switches) head += $"#define {s} 1\n";
        Id = Raylib.LoadShaderFromMemory(head + Read(vertex), head + Read(fragment)).Id;
        Works = Id != 0 && Id != Rlgl.GetShaderIdDefault();
        if (!Works) Log.Warning($"The graphics card doesn't accept the shaders {vertex} and {fragment}.");
    }

    public bool Works { get; }

    public void Use() => Rlgl.EnableShader(Id);

    public void Set(string name, float value) => Rlgl.SetUniform(Place(name), &value, 0, 1);
    public void Set(string name, Vector2 value) => Rlgl.SetUniform(Place(name), &value, 1, 1);
    public void Set(string name, Vector3 value) => Rlgl.SetUniform(Place(name), &value, 2, 1);
    public void Set(string name, Vector4 value) => Rlgl.SetUniform(Place(name), &value, 3, 1);
    public void Set(string name, int value) => Rlgl.SetUniform(Place(name), &value, 4, 1);
    public void Set(string name, in Matrix4x4 value) => Rlgl.SetUniformMatrix(Place(name), value);

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values) Rlgl.SetUniform(Place(name), first, 3, values.Length);
    }

    private int Place(string name)
    {
        if (places.TryGetValue(name, out int place)) return place;
        byte[] letters = Encoding.ASCII.GetBytes(name + "\0");
        fixed (byte* first = letters) place = Rlgl.GetLocationUniform(Id, (sbyte*)first);
        return places[name] = place;
    }

    private static string Read(string name)
    {
        using var stream = typeof(ShaderProgram).Assembly.GetManifestResourceStream("shaders/" + name)
            ?? throw new FileNotFoundException($"There is no shader '{name}'.");
        using var reader = new StreamReader(stream);
        var text = new StringBuilder();
        while (reader.ReadLine() is { } line)
        {
            if (line.StartsWith("#include ", StringComparison.Ordinal)) text.Append(Read(line[9..].Trim().Trim('"')));
            else text.Append(line).Append('\n');
        }
        return text.ToString();
    }
}

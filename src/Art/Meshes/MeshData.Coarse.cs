using System.Numerics;
using System.Runtime.InteropServices;

namespace Art.Meshes;

public sealed partial class MeshData
{
    /// <summary>
    /// The mesh's shape from few triangles, for shadows: the corners of a bone that lie in one cell become one. Light, colour and
    /// which side looks outwards are lost.
    /// </summary>
    /// <param name="cell">The length of a cell's side.</param>
    /// <param name="isLeftOut">By its bone; triangles that end there are gone.</param>
    public MeshData Coarse(float cell, Func<byte, bool>? isLeftOut = null)
    {
        var merged = new Dictionary<(byte, int, int, int), int>();
        var corners = new List<Vertex>();
        var counts = new List<int>();
        var triangles = new HashSet<(int, int, int)>();
        foreach (var part in Parts)
        {
            int[] places = [.. part.Vertices.Select(Merge)];
            for (int i = 0; i < part.Indices.Length; i += 3)
            {
                var (a, b, c) = (places[part.Indices[i]], places[part.Indices[i + 1]], places[part.Indices[i + 2]]);
                if (a == b || b == c || c == a || isLeftOut?.Invoke(part.Vertices[part.Indices[i]].Bone) == true) continue;
                // Both sides of something thin fall together.
                int least = Math.Min(a, Math.Min(b, c)), most = Math.Max(a, Math.Max(b, c));
                triangles.Add((least, a + b + c - least - most, most));
            }
        }
        var vertices = CollectionsMarshal.AsSpan(corners);
        for (int i = 0; i < vertices.Length; i++) vertices[i].Position /= counts[i];
        return new(vertices, [.. triangles.SelectMany(static t => new[] { t.Item1, t.Item2, t.Item3 })]);

        int Merge(Vertex v)
        {
            var at = v.Position / cell;
            var key = (v.Bone, (int)MathF.Round(at.X), (int)MathF.Round(at.Y), (int)MathF.Round(at.Z));
            ref int place = ref CollectionsMarshal.GetValueRefOrAddDefault(merged, key, out bool known);
            if (!known)
            {
                place = corners.Count;
                corners.Add(v with { Position = default });
                counts.Add(0);
            }
            corners[place] = corners[place] with { Position = corners[place].Position + v.Position };
            counts[place]++;
            return place;
        }
    }
}

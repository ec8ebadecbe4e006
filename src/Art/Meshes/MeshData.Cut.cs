/*
 * Splits a mesh into pieces of limited triangle count by repeatedly halving its triangles along
 * the longest side of the box around their centres. Cut first flattens the parts into one corner
 * list, so triangle i owns corners 3i to 3i + 2 whichever part it came from. Halve hands down only
 * triangle numbers, and Join turns each set that is small enough into a mesh with its own
 * vertices.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Art.Meshes;

public sealed partial class MeshData
{
    /// <summary>The mesh in pieces that lie apart, so that those out of sight needn't be drawn.</summary>
    /// <param name="most">Triangles in a piece.</param>
    public IEnumerable<MeshData> Cut(int most)
    {
        if (TriangleCount <= most) return [this];
        var corners = Parts.SelectMany(static part => part.Indices.Select(i => part.Vertices[i])).ToArray();
        var middles = new Vector3[TriangleCount];
        // Sums, not averages: three times the centre sorts the same way, so no division is needed.
        for (int i = 0; i < middles.Length; i++) middles[i] = corners[i * 3].Position + corners[i * 3 + 1].Position + corners[i * 3 + 2].Position;
        var pieces = new List<MeshData>();
        Halve([.. Enumerable.Range(0, middles.Length)]);
        return pieces;

        void Halve(int[] triangles)
        {
            if (triangles.Length <= most)
            {
                pieces.Add(Join(triangles));
                return;
            }
            Vector3 low = new(float.MaxValue), high = new(float.MinValue);
            foreach (int i in triangles) (low, high) = (Vector3.Min(low, middles[i]), Vector3.Max(high, middles[i]));
            var size = high - low;
            int axis = size.X >= size.Y && size.X >= size.Z ? 0 : size.Y >= size.Z ? 1 : 2;
            int[] sorted = [.. triangles.OrderBy(i => middles[i][axis])];
            // Halving by count, not by position, makes progress even where centres coincide: with
            // most at 100, 250 triangles become 125 and 125, then four pieces of 62 or 63.
            Halve(sorted[..(sorted.Length / 2)]);
            Halve(sorted[(sorted.Length / 2)..]);
        }

        MeshData Join(int[] triangles)
        {
            var known = new Dictionary<Vertex, int>();
            var vertices = new List<Vertex>();
            var indices = new List<int>();
            // In the order in which they were made: those beside each other share corners.
            foreach (int i in triangles.Order())
                for (int corner = i * 3; corner < i * 3 + 3; corner++)
                {
                    if (!known.TryGetValue(corners[corner], out int place))
                    {
                        known[corners[corner]] = place = vertices.Count;
                        vertices.Add(corners[corner]);
                    }
                    indices.Add(place);
                }
            return new(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(indices));
        }
    }
}

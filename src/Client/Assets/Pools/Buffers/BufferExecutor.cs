/*
 * Lends vertex, index and mesh arrays from three pools. Allocate fills the vertex and index pools,
 * and BuildMeshEffect adds arrays that fit the meshes of an effect. The Get methods give null when
 * nothing fits or no battle action runs, so a caller has to cope without an element. The Unused
 * methods take elements back one by one, and Clear takes back whatever is still lent.
 */
using BattleSystem;
using Device;
using Host;

namespace Pool;

/// <summary>Lends arrays for the meshes of effects, so that none are made while a battle is fought.</summary>
public static partial class BufferExecutor
{
    private static readonly LentElements<VertexPoolElement> vertices = new();
    private static readonly LentElements<IndexPoolElement> indices = new();
    private static readonly LentElements<MeshPoolElement> meshes = new();

    // Searched last.
    private static VertexPoolElement[] unUsedVertexBufferPool_Array_ = [];
    private static IndexPoolElement[] unUsedIndexBufferPool_Array_ = [];

    /// <summary>Once in a run, on any thread, before all other operations.</summary>
    public static void Allocate()
    {
        int level = DeviceManager.GetMemoryLevel();
        // A negative level leaves the pools empty, and GetVertexBuffer and GetIndexBuffer then
        // give null.
        if (IsAllocateBuffer() || level < 0) return;
        // Level 0 takes every fourth block and extra size, level 2 every third block but each
        // extra size, other levels every third of both.
        int step = level == 0 ? 4 : 3, extraStep = level == 2 ? 1 : step;
        unUsedVertexBufferPool_Array_ = Fill(
            vertices,
            static (key, size) => new(key, size),
            step,
            extraStep,
            MAX_VERTEX_BLOCKCOUNT,
            34,
            VERTEXBLOCK_HIGH,
            vertexBlocks_,
            GetVertexPoolCount
        );
        unUsedIndexBufferPool_Array_ = Fill(
            indices,
            static (key, size) => new(key, size),
            step,
            extraStep,
            MAX_INDEX_BLOCKCOUNT,
            36,
            INDEXBLOCK_HIGH,
            indexBlocks_,
            GetIndexPoolCount
        );
    }

    public static bool IsAllocateBuffer() => vertices.Waiting > 0 || indices.Waiting > 0;

    /// <summary>Arrays are lent while a group of enemies is fought, and at no other time.</summary>
    public static bool IsPoolSkip() => BattleGame.Instance != null && BattleGame.Instance.IsBattleProcessAction;

    public static VertexPoolElement? GetVertexBuffer(int vertexCount) =>
        vertices.Waiting == 0 || !IsPoolSkip()
            ? null
            : Lend(vertices, vertexCount, GetVertexPoolCount(vertexCount), vertexBlocks_, unUsedVertexBufferPool_Array_);

    public static IndexPoolElement? GetIndexBuffer(int indexCount)
    {
        if (indices.Waiting == 0 || !IsPoolSkip()) return null;
        var element = Lend(indices, indexCount, GetIndexPoolCount(indexCount), indexBlocks_, unUsedIndexBufferPool_Array_);
        // The array may be longer than asked for, and corners left in its tail by the last
        // borrower would still name triangles. Zeros give triangles without area.
        element?.Reset();
        return element;
    }

    /// <summary>An array of exactly that size, for one of the meshes that <see cref="BuildMeshEffect"/> has seen.</summary>
    public static MeshPoolElement? GetMeshVertexBuffer(int vertexCount)
    {
        if (!IsPoolSkip()) return null;
        // The key alone doesn't tell the size: key 101 can be the second array of 100 vertices or
        // the first of 101. TryFind lets larger ones through, hence the test for equality.
        for (int slot = vertexCount; slot < vertexCount + SAME_MESH_BLOCKCOUNT; slot++)
            if (meshes.TryFind(slot, vertexCount, out var element) && element.Count == vertexCount) return meshes.Lend(element);
        return null;
    }

    /// <summary>
    /// An element goes back by its key, and one that isn't lent is ignored. Don't return one after
    /// Clear, since it may have been lent to somebody else by then.
    /// </summary>
    public static void UnusedVertexBuffer(VertexPoolElement element) => vertices.Return(element);
    public static void UnusedIndexBuffer(IndexPoolElement element) => indices.Return(element);
    public static void UnusedMeshVertexBuffer(MeshPoolElement element) => meshes.Return(element);

    /// <summary>Makes arrays for the meshes of an effect, more for hits, since those come in numbers.</summary>
    public static void BuildMeshEffect(SceneObject effect)
    {
        foreach (var layer in effect.GetComponentsInChildren<GlintLayer>())
        {
            int count = layer.meshVertexCount;
            if (count < MIN_EMSH_VERTEXCOUNT || meshes.Has(count)) continue;
            int copies = effect.Name.Contains("hit", StringComparison.Ordinal) ? SAME_MESH_BLOCKCOUNT : 2;
            // For 100 vertices and 2 copies the keys are 100 and 101. A key that is taken already
            // is left out.
            for (int i = 0; i < copies; i++)
                if (!meshes.Has(count + i)) meshes.Add(new(count + i, count, layer.meshTriangleCount));
        }
    }

    /// <summary>Everything that is lent comes back.</summary>
    public static void Clear()
    {
        // Mesh arrays are dropped, as their sizes depend on the effects seen; the others are
        // emptied and kept.
        meshes.Clear();
        vertices.ReturnAll();
        indices.ReturnAll();
    }

    private static T[] Fill<T>(
        LentElements<T> pool,
        Func<int, int, T> make,
        int step,
        int extraStep,
        int steps,
        int smallest,
        int high,
        int[] extras,
        Func<int, int> copies
    )
        where T : PoolElement
    {
        var large = new List<T>();
        for (int block = 0; block < steps; block += step)
        {
            int size = block * PER_BLOCK_SIZE + smallest;
            // With size 34 and 3 copies the keys are 34, 35 and 36, each with 34 as its count.
            for (int i = 0, count = copies(block); i < count; i++)
            {
                if (pool.Has(size + i)) continue;
                var element = pool.Add(make(size + i, size));
                if (block > high) large.Add(element);
            }
        }
        for (int i = 0; i < extras.Length; i += extraStep)
            if (!pool.Has(extras[i])) large.Add(pool.Add(make(extras[i], extras[i])));
        return [.. large];
    }

    // An exact size first, then the smallest of the extra sizes, then any that is large enough.
    private static T? Lend<T>(LentElements<T> pool, int count, int copies, int[] extras, T[] large) where T : PoolElement
    {
        // A key in this range can belong to a smaller size: asked for 35, key 35 may hold an array
        // of 34, which TryFind refuses.
        for (int key = count; key < count + copies; key++)
            if (pool.TryFind(key, count, out var exact)) return pool.Lend(exact);
        foreach (int size in extras)
            if (pool.TryFind(size, count, out var extra)) return pool.Lend(extra);
        // The array keeps its elements while they are lent, so the state has to be checked.
        foreach (var element in large)
            if (element.Count >= count && element.state_ == PoolElement.State.UnUsed) return pool.Lend(element);
        return null;
    }
}

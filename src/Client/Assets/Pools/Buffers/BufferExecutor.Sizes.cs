/*
 * Holds the limits and block sizes for pooled vertex and index buffers and works out how many
 * copies of a size to keep. The memory level of the device picks a row of counts, and the band
 * that the size falls into picks the entry.
 */
using Device;

namespace Pool;

public static partial class BufferExecutor
{
    public const int MAX_VERTEX_BLOCKCOUNT = 220;
    public const int MAX_INDEX_BLOCKCOUNT = 1000;
    public const int PER_BLOCK_SIZE = 30;
    public const int SAME_MESH_BLOCKCOUNT = 5;
    public const int MIN_EMSH_VERTEXCOUNT = 50;
    public const int VERTEXBLOCK_HIGH = 100;
    public const int INDEXBLOCK_HIGH = 600;

    // Copies by the memory that the device has, fewer of the larger sizes.
    private static readonly int[] vertexCountHigh_ = [7, 5, 3, 2, 1], vertexCountMiddle_ = [3, 2, 2, 1, 1];
    private static readonly int[] vertexCountLow_ = [2, 1, 1, 1, 1];
    private static readonly int[] indexCountHigh_ = [5, 5, 3, 2, 2, 1], indexCountMiddle_ = [3, 2, 2, 1, 1, 1];
    private static readonly int[] indexCountLow_ = [2, 1, 1, 1, 1, 1];
    /// <summary>
    /// Exclusive upper ends, ascending. Each needs as many entries as its count arrays, five for
    /// vertices and six for indices.
    /// </summary>
    private static readonly int[] vertexBands = [30, 50, 100, 150, 220], indexBands = [70, 140, 250, 500, 900, 1000];

    // Sizes that effects need besides the regular ones.
    private static readonly int[] vertexBlocks_ =
    [
        64,
        65,
        66,
        70,
        110,
        135,
        136,
        155,
        200,
        256,
        .. Between(300, 6500, 60),
        .. Between(6600, 9000, 90),
        .. Between(9300, 20000, 38),
        20700,
        21000,
        21200,
        21400,
    ];
    /// <summary>
    /// Not ascending throughout: 31720 stands before 31506, and 32106 before 32020.
    /// </summary>
    private static readonly int[] indexBlocks_ =
    [
        70,
        75,
        85,
        136,
        150,
        170,
        250,
        350,
        530,
        720,
        .. Between(800, 31500, 150),
        31720,
        31506,
        32106,
        32020,
        .. Between(32400, 86000, 102),
        86958,
        87000,
        88000,
        89000,
    ];

    public static int GetVertexPoolCount(int value) =>
        Copies(
            value,
            vertexBands,
            DeviceManager.GetMemoryLevel() switch
            {
                2 => vertexCountHigh_,
                1 => vertexCountMiddle_,
                _ => vertexCountLow_,
            }
        );

    public static int GetIndexPoolCount(int value) =>
        Copies(
            value,
            indexBands,
            DeviceManager.GetMemoryLevel() switch
            {
                2 => indexCountHigh_,
                1 => indexCountMiddle_,
                _ => indexCountLow_,
            }
        );

    /// <summary>
    /// Takes the first band whose end lies above the value: 30 vertices fall into the second band,
    /// which gives 5 copies at level 2. Negative values and those at or past the last end give 1.
    /// </summary>
    private static int Copies(int value, int[] bands, int[] counts) =>
        value >= 0 && Array.FindIndex(bands, end => value < end) is >= 0 and var band ? counts[band] : 1;

    /// <summary>
    /// Spreads count values evenly, both ends included, so count must be at least 2. Between(300,
    /// 6500, 60) gives 300, 405 and so on up to 6500; the product is taken as long to avoid
    /// overflow.
    /// </summary>
    private static IEnumerable<int> Between(int first, int last, int count)
    {
        for (int i = 0; i < count; i++) yield return first + (int)((long)(last - first) * i / (count - 1));
    }
}

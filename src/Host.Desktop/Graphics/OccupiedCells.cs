using System.Numerics;

namespace Host.Desktop.Graphics;

/// <summary>The cells of a picture that hold something. Without a graphics card each pixel that needn't be read or painted counts.</summary>
internal sealed class OccupiedCells
{
    private const int Columns = 64, Rows = 36;

    private static readonly Vector2 cells = new(Columns, Rows);

    /// <summary>One bit for each cell of a row, from the left.</summary>
    private readonly ulong[] rows = new ulong[Rows];

    public void Clear() => Array.Clear(rows);

    public void AddAll() => Array.Fill(rows, ulong.MaxValue);

    /// <summary>Marks all cells around a part of the picture, given in shares of it from the upper left corner.</summary>
    public void Add(Vector2 low, Vector2 high)
    {
        // One more on each side, as soft edges reach over.
        var (from, to) = (low * cells - Vector2.One, high * cells + Vector2.One);
        if (to.X < 0 || from.X >= Columns) return;
        int left = Math.Max((int)from.X, 0), right = Math.Min((int)to.X, Columns - 1);
        ulong run = ulong.MaxValue << left & ulong.MaxValue >> Columns - 1 - right;
        for (int row = Math.Max((int)from.Y, 0); row <= Math.Min(to.Y, Rows - 1); row++) rows[row] |= run;
    }

    /// <summary>Paints these parts of a target's picture at the same places of another.</summary>
    public void Draw(QuadBatch batch, uint from, Vector2 shift, Vector2 size, Color colour)
    {
        for (int row = 0; row < Rows; row++)
        {
            for (ulong left = rows[row]; left != 0;)
            {
                int first = BitOperations.TrailingZeroCount(left), end = first + BitOperations.TrailingZeroCount(~(left >> first));
                batch.AddTarget(from, shift, size, colour, new Vector2(first, row) / cells, new Vector2(end, row + 1) / cells);
                left = end == Columns ? 0 : left & ulong.MaxValue << end;
            }
        }
    }
}

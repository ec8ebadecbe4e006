using System.Numerics;
using Host;

/// <summary>How a party stands: three lines of up to three heroes, looking along z, and the spirit behind them.</summary>
public class BattleObjectPositionInfo : QelScenelet
{
    private const int LineLength = GlobalVariable.partyMaxCount_;

    [Set] private Transform? centerPosition_;

    /// <summary>One for each slot; only their number counts.</summary>
    [Set] private List<Vector3> objectPositions_ = [];
    [Set] private float horizontalGaps3_ = 2, horizontalGaps2_ = 1;
    [Set] private float frontZ_ = 2.5f, middleZ_, backZ_ = -2;
    [Set] private float spiritPosZOffset_ = 1;

    public Transform CenterPosition => centerPosition_ != null ? centerPosition_ : Transform;

    /// <summary>The slots from front to back, then empty ones, and the spirit's last.</summary>
    public Vector3[] GetCalcPosition(int frontCount, int middleCount, int backCount)
    {
        List<Vector3> lines = [.. GetFrontPosition(frontCount), .. GetMiddlePosition(middleCount), .. GetBackPosition(backCount)];
        var slots = new Vector3[objectPositions_.Count];
        lines.CopyTo(0, slots, 0, Math.Min(lines.Count, slots.Length));
        slots[^1] = new(0, 0, (backCount > 0 ? backZ_ : middleCount > 0 ? middleZ_ : frontZ_) - spiritPosZOffset_);
        return slots;
    }

    /// <summary>The places of a party whose heroes are in these nine slots; they come as from <see cref="GetCalcPosition"/>.</summary>
    public Vector3[] GetFormationPositions(IReadOnlyList<Qel.Objects.Hero?> heroes)
    {
        int front = Filled(heroes.Take(LineLength)),
            middle = Filled(heroes.Skip(LineLength).Take(LineLength)),
            back = Filled(heroes.Skip(2 * LineLength));
        if (back > LineLength) (back, front) = (back - 1, front + 1);
        return GetCalcPosition(front, middle, back);

        static int Filled(IEnumerable<Qel.Objects.Hero?> line) => line.Count(static hero => hero != null);
    }

    public Vector3[] GetOffsets(IReadOnlyList<Qel.Objects.Hero?> heroes) => GetFormationPositions(heroes);
    public Vector3[] GetPositions(IReadOnlyList<Qel.Objects.Hero?> heroes) => GetFormationPositions(heroes);

    public List<Vector3> GetFrontPosition(int count) => Line(count, frontZ_);
    public List<Vector3> GetMiddlePosition(int count) => Line(count, middleZ_);
    public List<Vector3> GetBackPosition(int count) => Line(count, backZ_);

    private List<Vector3> Line(int count, float z) => count switch
    {
        1 => [new(0, 0, z)],
        2 => [new(-horizontalGaps2_, 0, z), new(horizontalGaps2_, 0, z)],
        3 => [new(-horizontalGaps3_, 0, z), new(0, 0, z), new(horizontalGaps3_, 0, z)],
        _ => [],
    };
}

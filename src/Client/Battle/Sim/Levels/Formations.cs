using System.Numerics;
using Host;
using Qel.Objects;
using Qel.Shared;

namespace BattleSystem.Component;

/// <summary>What all marks need that stand a party up.</summary>
internal static class Formations
{
    private const float GroundReach = 5;
    private const int WalkableAreas = ~0b110;

    public static (int Front, int Middle, int Back) LinesOf(BattlePlayer? player) =>
        player == null
            ? default
            : (
                player.GetFormationCount(BattleArrayLine.Front),
                player.GetFormationCount(BattleArrayLine.Middle),
                player.GetFormationCount(BattleArrayLine.Back)
            );

    /// <summary>The slots around a party's centre by the layout of the loaded level; none without one.</summary>
    public static Vector3[] Slots(int front, int middle, int back)
    {
        var level = Qel.Logics.Battle.instance?.GetLevelEventData();
        return level == null || level.HeroPositionInfo == null ? [] : level.HeroPositionInfo.GetCalcPosition(front, middle, back);
    }

    public static Vector3 OnGround(Vector3 point) => WalkGround.Nearest(point, out var found, GroundReach, WalkableAreas) ? found : point;
}

/// <summary>The middle of a party: near its leader, and hardly moved by those who stray.</summary>
internal struct PartyCentre(Vector3 leader)
{
    public const float checkPositionSqrRadius_ = 25;

    private Vector3 sum = leader;
    private int count = 1;
    private float budget = checkPositionSqrRadius_;

    public readonly Vector3 Point => sum / count;

    public void Add(Vector3 position)
    {
        budget -= MathF.Min(Vector3.DistanceSquared(Point, position), checkPositionSqrRadius_);
        int weight = Math.Max((int)budget, 0);
        sum += position * weight;
        count += weight;
    }
}

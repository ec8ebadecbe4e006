using System.Numerics;
using Host;

/// <summary>Geometry on the ground of a battle, in degrees, and two small rules of skills.</summary>
public static class BattleUtil
{
    /// <summary>Seen from the top, heights don't count.</summary>
    public static float CalcDistance(Vector3 from, Vector3 to, bool isTop) => (isTop ? (to - from) with { Y = 0 } : to - from).Length();

    public static Vector3 RotateDirection(Vector3 location, float degree, float dist)
    {
        var (sin, cos) = MathF.SinCos(degree * Angles.Degree);
        return location + new Vector3(cos * dist, 0, -sin * dist);
    }

    /// <summary>The angle from one direction to the other, clockwise as seen from above.</summary>
    public static float CalcDirectionBetweenAngle(Vector3 local, Vector3 direction)
    {
        float angle = Angles.Between(local, direction);
        return Vector3.Cross(local, direction).Y < 0 ? 360 - angle : angle;
    }

    /// <summary>The outlines cross; a circle that lies within the other doesn't count.</summary>
    public static bool IsTwoCircleOverlap(Vector3 centerA, float radiusA, Vector3 centerB, float radiusB) =>
        CalcDistance(centerA, centerB, true) is var distance && distance < radiusA + radiusB && distance > MathF.Abs(radiusA - radiusB);

    /// <summary>The line a·x + b·z + c = 0 through the points where two circles cross.</summary>
    public static void GetLineTwoCircleIntersection(
        Vector3 centerA,
        float radiusA,
        Vector3 centerB,
        float radiusB,
        out float a,
        out float b,
        out float c
    )
    {
        a = 2 * (centerB.X - centerA.X);
        b = 2 * (centerB.Z - centerA.Z);
        c = radiusB * radiusB - radiusA * radiusA + (centerA with { Y = 0 }).LengthSquared() - (centerB with { Y = 0 }).LengthSquared();
    }

    /// <summary>Where the line a·x + b·z + c = 0 meets a circle.</summary>
    public static void GetPointsLineCircleIntersection(
        Vector3 center,
        float radius,
        float a,
        float b,
        float c,
        out Vector3 posA,
        out Vector3 posB
    )
    {
        // Solved around the centre: far from the origin the squares would swallow the digits that matter.
        c += a * center.X + b * center.Z;
        bool forZ = b == 0 || MathF.Abs(a) > MathF.Abs(b);
        float slope = forZ ? b / a : a / b, offset = forZ ? c / a : c / b;
        float square = slope * slope + 1, linear = 2 * slope * offset;
        float root = CalcDiscriminant(square, linear, offset * offset - radius * radius);
        posA = PointAt((root - linear) / (2 * square));
        posB = PointAt((-linear - root) / (2 * square));

        Vector3 PointAt(float free) =>
            center + (forZ ? new Vector3(-(free * slope + offset), 0, free) : new Vector3(free, 0, -(free * slope + offset)));
    }

    public static float CalcDiscriminant(float cA, float cB, float cC)
    {
        float discriminant = cB * cB - 4 * cA * cC;
        if (discriminant >= 0) return MathF.Sqrt(discriminant);
        QelDebug.Log("discriminant error!");
        return 0;
    }

    /// <summary>A place at fighting distance from the target that touches the unit in the way, to its right or left; false when there is
    /// none.</summary>
    public static bool FindNewDestPos(
        bool isRightSide,
        Vector3 targetPos,
        Vector3 otherPlayerPos,
        float otherPlayerRadius,
        float playerRadius,
        float playerRange,
        Vector3 firstDestPos,
        out Vector3 destPos
    )
    {
        destPos = firstDestPos;
        var other = (otherPlayerPos - targetPos) with { Y = 0 };
        float apart = otherPlayerRadius + playerRadius;
        if (!IsTwoCircleOverlap(Vector3.Zero, playerRange, other, apart)) return false;

        GetLineTwoCircleIntersection(Vector3.Zero, playerRange, other, apart, out float a, out float b, out float c);
        GetPointsLineCircleIntersection(Vector3.Zero, playerRange, a, b, c, out var posA, out var posB);
        bool aIsRight = CalcDirectionBetweenAngle(-other, -posA) >= CalcDirectionBetweenAngle(-other, -posB);
        destPos = targetPos + (aIsRight == isRightSide ? posA : posB);
        return true;
    }

    /// <summary>When a hit lands on the target with that place in its list.</summary>
    public static float GetSkillhitDelay(int index, float firstTime, float curDelayTime, float tableDelayTime, eSkillhitDelayType type) =>
        type switch
        {
            eSkillhitDelayType.Constant => index * tableDelayTime + firstTime,
            eSkillhitDelayType.Random => Host.Dice.Rules.Range(curDelayTime, index * tableDelayTime + curDelayTime),
            eSkillhitDelayType.increase => index * tableDelayTime + curDelayTime,
            _ => firstTime,
        };

    /// <summary>The text that a unit says when it uses the skill.</summary>
    public static int GetSkillDesc(SkillTable skillTable, bool isUltimateSkill) =>
        skillTable.SkillText[isUltimateSkill ? 0 : Utill.RandomRange(0, skillTable.SkillText.Length)];
}

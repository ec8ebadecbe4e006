/*
 * Collects static helpers for coloured prices, geometry, item texts, text encoding, packed numbers
 * and query conditions. The price methods meet in Price, which gets the cost and a colour already
 * chosen. The item option texts share EquipmentOf, which decides whether an item has an option to
 * show. Det and DistancePointToLine work in the ground plane, on X and Z alone, while the rotation
 * helpers work in all three dimensions.
 */
using System.Numerics;
using System.Text;
using Host;
using Qel.Logics;
using Qel.Shared;
using Item = Qel.Logics.Item;

public static partial class Utill
{
    public static string ColorCheckAtCost(eResrouceType type, int cost) => Price(cost, OwnColor(type, cost));

    /// <summary>
    /// Only BlueDia, Dia and Gold go through Payable with their cost; another type gets the plain
    /// light or dark colour whatever the cost is.
    /// </summary>
    public static string ColorCheckAtCost(eResrouceType type, int cost, bool isLightColor) =>
        Price(cost, type is eResrouceType.BlueDia or eResrouceType.Dia or eResrouceType.Gold
            ? Payable(type, cost, LightOrDark(isLightColor))
            : LightOrDark(isLightColor));

    /// <summary>A price in items.</summary>
    public static string ColorCheckAtCost(int itemIndex, int cost, bool isLightColor) =>
        Price(
            cost,
            Item.instance.GetItem(itemIndex) is { } item && item.Count >= cost ? LightOrDark(isLightColor) : QelColor.notEnoughTextColor
        );

    /// <summary>
    /// The sign tells on which side of the line the point lies, and 0 means on it. From origin 0
    /// along +Z with length 1, a point at X 2 gives 2 and one at X -2 gives -2. The value grows
    /// with the length of the direction.
    /// </summary>
    public static float Det(Vector3 origin, Vector3 direction, Vector3 point) =>
        direction.Z * (point.X - origin.X) - direction.X * (point.Z - origin.Z);

    /// <summary>To the nearest point between the two ends.</summary>
    public static float DistancePointToLine(Vector3 point, Vector3 lineA, Vector3 lineB)
    {
        Vector2 p = new(point.X, point.Z), a = new(lineA.X, lineA.Z), way = new Vector2(lineB.X, lineB.Z) - a;
        float length = way.LengthSquared();
        // Clamping measures a point beyond an end to that end: with A at X 0, B at X 10 and the
        // point at X 13, Z 4, the share 1.3 becomes 1 and the distance is 5. Equal ends would
        // divide by zero, so they take share 0, the distance to A.
        float share = length == 0 ? 0 : Math.Clamp(Vector2.Dot(p - a, way) / length, 0, 1);
        return Vector2.Distance(p, a + way * share);
    }

    /// <summary>
    /// The arguments change places because Direction goes from its first point to its second; the
    /// result points from the eye to the place looked at.
    /// </summary>
    public static Vector3 GetLookAtDirection(Vector3 at, Vector3 eye) => Direction(eye, at);

    /// <summary>The point at a distance from the first, in the direction of the second turned by an angle.</summary>
    public static Vector3 GetRotateVector(Vector3 fromPos, Vector3 toPos, float angle, float dist) =>
        fromPos + Vector3.Transform(Direction(fromPos, toPos), Angles.ToRotation(0, angle, 0)) * dist;

    /// <summary>
    /// The offset starts at dist along negative X and is turned by the same rotation that is handed
    /// out. The angle is in degrees, and the axis may have any length but zero, since it is
    /// normalized. Around +Y by 90 with dist 2, the offset (-2, 0, 0) becomes (0, 0, 2).
    /// </summary>
    public static Vector3 RotateAround(Vector3 center, Vector3 axis, float angle, float dist, out Quaternion rotation)
    {
        rotation = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), angle * Angles.Degree);
        return center + Vector3.Transform(new Vector3(-dist, 0, 0), rotation);
    }

    /// <summary>A point on the way from start to end that goes around the target.</summary>
    public static Vector3 RotateAroundA2B(Vector3 target, Vector3 start, Vector3 end, float ratio, float yDownValue)
    {
        // Moves the pivot towards the height of the start: 0 keeps its own height and 1 takes that
        // of the start. Only the local copy changes.
        target.Y = float.Lerp(target.Y, start.Y, yDownValue);
        // Distance and direction are blended separately, which bends the path around the target
        // instead of cutting through it. Ratio 0 gives the start and 1 the end; halfway between 2
        // and 4 away, the point is 3 away.
        float distance = float.Lerp(Vector3.Distance(target, start), Vector3.Distance(target, end), ratio);
        var way = Quaternion.Slerp(Angles.LookRotation(start - target), Angles.LookRotation(end - target), ratio);
        return target + Vector3.Transform(Vector3.UnitZ, way) * distance;
    }

    public static int CullingMaskAdd(int mask, int addMask) => mask | addMask;
    /// <summary>
    /// Clears only the given bits, whether they were set or not: mask 7 without 2 is 5.
    /// </summary>
    public static int CullingMaskDel(int mask, int delMask) => mask & ~delMask;
    /// <summary>
    /// Whole syllables count either way; single letters, as IsKoreanJaMo knows them, count only
    /// when isComplete is false.
    /// </summary>
    public static bool IsKorean(char ch, bool isComplete) => ch is >= '\uAC00' and <= '\uD7A3' || !isComplete && IsKoreanJaMo(ch);
    public static bool IsEnglish(char ch) => char.IsAsciiLetter(ch);

    /// <summary>From 0 up to, but not including, 1.</summary>
    public static float RandomRangeOne() => random_.value;

    /// <summary>
    /// An item without an option gives an empty text, and the others end with a line break, so
    /// results can be strung together unchecked.
    /// </summary>
    public static string GetItemOption(int itemIndex) =>
        EquipmentOf(itemIndex) is { } gear ? $"{GetOptionString(gear.eStatusType, gear.eAttackType)} + {gear.StatValue}\n" : "";

    /// <summary>
    /// The color must be a complete opening tag, because only the closing tag is added here.
    /// </summary>
    public static string GetItemColorOption(int itemIndex, string color) =>
        EquipmentOf(itemIndex) is { } gear
            ? $"{GetOptionString(gear.eStatusType, gear.eAttackType)} {color}+ {gear.StatValue}</color>\n"
            : "";

    public static string GetItemDesc(int itemIndex) => ItemTable.GetData(itemIndex).ItemDesc.zorLevelString();

    /// <summary>
    /// Gives null for an item that is not equipment and for gear whose status type is None. The
    /// item's TypeValue is the index into EquipItemTable.
    /// </summary>
    private static EquipItemTable? EquipmentOf(int itemIndex)
    {
        var item = ItemTable.GetData(itemIndex);
        if (item.eItemType != ItemType.Equipment) return null;
        var gear = EquipItemTable.GetData(item.TypeValue);
        return gear.eStatusType == StatusType.None ? null : gear;
    }

    /// <summary>
    /// The # is added here, so colorValue must come without it.
    /// </summary>
    public static string SetRichColor(string colorValue, string value) => $"<color=#{colorValue}>{value}</color>";
    public static string SetRichColor(string colorValue, int value) => $"<color=#{colorValue}>{value}</color>";
    public static byte[] TextToUTF8(string text) => Encoding.UTF8.GetBytes(text);
    public static string UTF8ToText(byte[] bytes) => Encoding.UTF8.GetString(bytes);
    /// <summary>
    /// On modern .NET, Encoding.Default is UTF-8 as well, so this pair then agrees with the one
    /// above.
    /// </summary>
    public static byte[] TextToBytes(string text) => Encoding.Default.GetBytes(text);
    public static string BytesToText(byte[] bytes) => Encoding.Default.GetString(bytes);

    /// <summary>Several values as one, for a call that takes a single parameter, and back.</summary>
    public static object? Params(object?[]? values) => values;

    /// <summary>
    /// This only casts back: null stays null, and a value that is not an object array throws
    /// InvalidCastException.
    /// </summary>
    public static object?[]? Params(object? value) => (object?[]?)value;

    /// <summary>Two small numbers in one.</summary>
    public static long MakeLParam(int lo, int hi) => hi << 16 | lo & 0xFFFF;

    public static int LOWORD(long value) => (int)value;
    /// <summary>
    /// Takes bits 16 to 31, and the mask keeps the result from 0 to 65535: 131077, which is 2 *
    /// 65536 + 5, gives 2.
    /// </summary>
    public static int HIWORD(long value) => (int)(value >> 16) & 0xFFFF;
    public static T[] GetDistinctValues<T>(IEnumerable<T> values) => [.. values.Distinct()];

    /// <summary>The condition of a query that one of the numbers is in a field; empty without numbers.</summary>
    public static string GetWhereQuery(string fieldName, List<int>? values, string And_Or) =>
        values is not { Count: > 0 } || string.IsNullOrEmpty(fieldName)
            ? ""
            : " where " + string.Join($" {And_Or} ", values.Select(v => $"{fieldName}='{Math.Max(v, 0)}'"));

    /// <summary>
    /// Repeated numbers are dropped first, so 3, 3 and 5 give two conditions; a null list passes
    /// through and gives an empty text.
    /// </summary>
    public static string SafeGetWhereQuery(string fieldName, List<int>? values, string And_Or) =>
        GetWhereQuery(fieldName, values?.Distinct().ToList(), And_Or);

    private const string defaultFormat_ = "{0}";
    public static string DefaultFormat => defaultFormat_;
}

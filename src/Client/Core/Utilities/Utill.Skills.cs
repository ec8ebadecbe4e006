using System.Globalization;
using BattleSystem.Conditions.Actor;
using Qel.Shared;

/// <remarks>Texts that tell what items and skills do.</remarks>
public static partial class Utill
{
    /// <summary>The name of a status value, empty for those that players don't see.</summary>
    public static string GetOptionString(StatusType status, AttackType attack) =>
        UserHelper.GetOptionString(status, attack) is > 0 and var text ? text.zorSystemString() : "";

    public static string GetOptionString(SkillHitTable row, AttackType attack) =>
        row.eStatusType == StatusType.None ? GetSkillTypeString(row.eSkillType) : GetOptionString(row.eStatusType, attack);

    /// <summary>A charge is a movement, so it has no condition to be named by.</summary>
    public static string GetSkillTypeString(SkillType type) =>
        (type == SkillType.Charge ? 9015 : ConditionFactory.KindOf(type).Name) is > 0 and var name ? name.zorSystemString() : "";

    /// <summary>What a hit does between units whose status values are all the same.</summary>
    public static float GetSkillHitBaseValue(SkillHitTable row, int skillLevel, int treasureLevel, float defaultValue = 100)
    {
        var unit = new StatusCalculator();
        unit.SetDefaultStatus(defaultValue);
        return SkillCalculator.GetSkillHitBaseValue(row, skillLevel, treasureLevel, 0, unit, unit);
    }

    public static string GetValueString(SkillHitTable row, float value) =>
        row.ValueApplyRate ? value.ToString("0.0", CultureInfo.CurrentCulture) + "%" : GetNumericString((int)MathF.Floor(value));

    public static string GetPlusValueString(SkillHitTable row, float value) => "+" + GetValueString(row, value);

    public static string GetValueStringText(SkillHitTable row, int level, float defaultValue) =>
        GetValueString(row, GetSkillHitBaseValue(row, level, 1, defaultValue));

    public static string GetPlusValueStringText(SkillHitTable row, int level, float defaultValue) =>
        "+" + GetValueStringText(row, level, defaultValue);

    public static string? GetSkillStatusInfo(SkillHitTable? row, int skillLevel, int treasureLevel)
    {
        if (row is null) return null;
        float value = GetSkillHitBaseValue(row, skillLevel, treasureLevel);
        if (row.eSkillType == SkillType.StatusDown) value = -value;
        string amount = row.ValueApplyRate ? GetValueString(row, value) : ((int)value).ToString(CultureInfo.CurrentCulture);
        return GetOptionString(row.eStatusType, AttackType.Attack) + (value > 0 ? " +" : " ") + amount;
    }

    /// <summary>A line for the hit and one for each that follows from it.</summary>
    public static string GetSkillDesc(int skillHitIndex, int skillLevel, int treasureLevel)
    {
        var lines = new List<string?>();
        var told = new HashSet<int>();
        for (int index = skillHitIndex; told.Add(index);)
        {
            var row = SkillHitTable.GetData(index);
            if (row.Index != index) break;
            lines.Add(GetSkillStatusInfo(row, skillLevel, treasureLevel));
            if (row.AddSkillHit <= 0) break;
            index = row.AddSkillHit;
        }
        return string.Join('\n', lines);
    }
}

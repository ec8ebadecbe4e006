using System.Globalization;
using Qel.Shared;

/// <remarks>Texts that tell what items and skills do.</remarks>
public static partial class Utill
{
    /// <summary>The name of a status value, empty for those that players don't see.</summary>
    public static string GetOptionString(StatusType status, AttackType attack) =>
        UserHelper.GetOptionString(status, attack) is > 0 and var text ? text.zorSystemString() : "";

    public static string GetOptionString(SkillHitTable row, AttackType attack) =>
        row.eStatusType == StatusType.None ? GetSkillTypeString(row.eSkillType) : GetOptionString(row.eStatusType, attack);

    public static string GetSkillTypeString(SkillType type) => type switch
    {
        SkillType.Damage or SkillType.Damage_Suction => 9005.zorSystemString(),
        SkillType.Immolation => 9006.zorSystemString(),
        SkillType.DamageOverTime => 9007.zorSystemString(),
        SkillType.SplashDamage or SkillType.SplashDamage_Suction => 9008.zorSystemString(),
        SkillType.On_Hit => 9009.zorSystemString(),
        SkillType.Heal => 9010.zorSystemString(),
        SkillType.Protect => 9011.zorSystemString(),
        SkillType.HealOverTime => 9012.zorSystemString(),
        SkillType.StatusUp => Texts.StatusUp.zorSystemString(),
        SkillType.StatusDown => Texts.StatusDown.zorSystemString(),
        SkillType.Charge => 9015.zorSystemString(),
        SkillType.Revival => Texts.Revivals.zorSystemString(),
        SkillType.Summons => 9017.zorSystemString(),
        SkillType.Metamorphoses => 9018.zorSystemString(),
        SkillType.Stun or SkillType.Down => 9019.zorSystemString(),
        SkillType.Knockback => 9020.zorSystemString(),
        SkillType.Pulling => 9021.zorSystemString(),
        SkillType.Focus => 9022.zorSystemString(),
        SkillType.Sleep => 9023.zorSystemString(),
        SkillType.Silence => 9024.zorSystemString(),
        SkillType.Invincible => 9025.zorSystemString(),
        SkillType.Entangle => 9026.zorSystemString(),
        SkillType.MindControl => 9027.zorSystemString(),
        SkillType.Decrease_Heal => 1616.zorSystemString(),
        _ => "",
    };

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

using System.Globalization;
using System.Text.RegularExpressions;
using DesignConfig;
using Host;
using Qel.Shared;

namespace Qel.Helpers;

/// <remarks>
/// Descriptions of skills hold codes: {#name}…{/#} for a colour, {@hit} for how long a hit lasts, {!hit} for its value with the unit's
/// status and {$hit} for its plain value. A value followed by :F, :100F or :10000F is a percentage, of which that number is the whole.
/// A code that can't be read stays as it is.
/// </remarks>
public static partial class SkillHelper
{
    /// <summary>For nobody in particular: what depends on a unit's status counts as none.</summary>
    public static string GetSkillTooltip(SkillTable skill) => ReplaceSkillValue(Describe(skill));

    public static string GetSkillTooltip(Objects.Hero? hero, SkillTable skill, int skillLevel, int treasureLevel) =>
        ReplaceSkillValue(Describe(skill), hero?.StatusCalculator, hero?.Rank ?? 0, skillLevel, treasureLevel);

    public static string GetSkillTooltip(Objects.Spirit spirit, SkillTable skill, int skillLevel) =>
        ReplaceSkillValue(Describe(skill), spirit.StatusCalculator, spirit.Rank, skillLevel, 1);

    /// <summary>For the unit as a monster of the first level.</summary>
    public static string GetSkillTooltip(StatusCalculator? status, UnitTable unit, SkillTable skill, int skillLevel, int treasureLevel)
    {
        status ??= new(TableLogic.Instance);
        status.CalcMonsterStatus(unit, 1, 1);
        return ReplaceSkillValue(Describe(skill), status, 1, skillLevel, treasureLevel);
    }

    private static string Describe(SkillTable skill, bool isLight = false) =>
        ReplaceDuration(ReplaceColorCodes(skill.Desc.zorLevelString(), isLight));

    public static string ReplaceColorCodes(string text, bool isLight) => StringColorConfig.Config.ColorInfos
        .Aggregate(text, (done, color) => ReplaceColorCode(done, color.colorName_, isLight ? color.lightColor_ : color.darkColor_))
        .Replace("{/#}", "</color>");

    public static string ReplaceColorCode(string text, string colorName, Color color)
    {
        return text.Replace("{#" + colorName + "}", $"<color=#{Byte(color.R):X2}{Byte(color.G):X2}{Byte(color.B):X2}FF>");

        static int Byte(float channel) => (int)MathF.Round(Math.Clamp(channel, 0, 1) * byte.MaxValue);
    }

    public static string ReplaceDuration(string text) => DurationCode().Replace(text, static code => Tenths(HitOf(code).SkillDurationTime));

    public static string ReplaceSkillValue(string text, IStatus? status = null, int rank = 0, int skillLevel = 1, int treasureLevel = 1)
    {
        status ??= new StatusCalculator();
        return PercentMark().Replace(ValueCode().Replace(text, Value), "%");

        string Value(Match code)
        {
            float value = code.Groups["kind"].Value == "!"
                ? SkillCalculator.GetSkillHitBaseValue(HitOf(code), skillLevel, treasureLevel, rank, status, status)
                : Utill.GetSkillHitBaseValue(HitOf(code), skillLevel, treasureLevel, 1);
            return code.Groups["mark"].Value switch
            {
                ":10000F" => Tenths(value * Percent) + "%",
                ":100F" => Tenths(value) + "%",
                ":F" => Tenths(value * 100) + "%",
                _ => Whole(value),
            };
        }
    }

    private static SkillHitTable HitOf(Match code) =>
        SkillHitTable.GetData(int.Parse(code.Groups["hit"].ValueSpan, CultureInfo.InvariantCulture));

    private static string Tenths(float value) => value.ToString("0.0", CultureInfo.InvariantCulture);

    /// <summary>By way of seven digits, so that 12.999999 is 13.</summary>
    private static string Whole(float value) =>
        (MathF.Abs(value) < int.MaxValue ? decimal.Truncate((decimal)value) : 0).ToString("0", CultureInfo.InvariantCulture);

    [GeneratedRegex(@"\{@(?<hit>[0-9]{1,9})\}")]
    private static partial Regex DurationCode();

    [GeneratedRegex(@"\{(?<kind>[!$])[!$]*(?<hit>[0-9]{1,9})(?<mark>:(?:10000|100)?F)?\}")]
    private static partial Regex ValueCode();

    [GeneratedRegex(":(?:10000|100)?F")]
    private static partial Regex PercentMark();
}

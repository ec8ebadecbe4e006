using System.Runtime.CompilerServices;
using BattleSystem.Conditions.Actor;
using Qel.Shared;

/// <summary>
/// Names a skill's icon by what the skill does. It bears the same sign that later stands over the units whom it meets;
/// a blow, which leaves none, bears the weapon or the element that the table names.
/// </summary>
public static class SkillSigns
{
    /// <summary>A chain of added hits may come back to its beginning.</summary>
    private const int LongestChain = 8;

    private const string Claw = "claw";

    private static readonly ConditionalWeakTable<SkillTable, string> names = [];

    private static readonly TableIndex<UnitTable, Dictionary<int, UnitTable>> owners = UnitTable.table_.Index(static rows =>
        rows.SelectMany(static unit => SkillsOf(unit).Select(key => (key, unit)))
            .DistinctBy(static skill => skill.key)
            .ToDictionary(static skill => skill.key, static skill => skill.unit));

    /// <summary>"deed_reach_kind" or "deed_second_reach_kind", as in "sword_star-bad_many_ultimate": a blow at many that also
    /// stuns.</summary>
    public static string Sign(this SkillTable skill) => names.GetValue(skill, static skill =>
    {
        string means = skill.SkillIcon.Split('_')[0];
        List<string> signs = [];
        bool isForMany = false;
        foreach (var hit in skill.SkillHit.SelectMany(ChainFrom))
        {
            if (SignOf(hit, means) is not { } sign || signs.Contains(sign)) continue;
            if (signs.Count == 0) isForMany = hit.TargetCount > 1;
            signs.Add(sign);
            if (signs.Count == 2) break;
        }
        // The claws of a beast look alike, so what else its skill does stands in front.
        if (signs.Count == 2 && (means == Claw || LooksLikeAnother(skill, signs[0]))) signs.Reverse();
        return string.Join('_', [.. signs.DefaultIfEmpty(means), isForMany ? "many" : "one", skill.Kind()]);
    });

    public static string Kind(this SkillTable skill) =>
        skill.eSkillDivision == SkillDirection.Ultimate ? "ultimate"
        : skill.AnimClip == "none" ? "passive"
        : "active";

    /// <summary>Of the skills of one hero the later ones give way, so that each has a picture of its own.</summary>
    private static bool LooksLikeAnother(SkillTable skill, string sign) =>
        owners.Value.TryGetValue(skill.Index, out var unit)
        && SkillsOf(unit)
            .TakeWhile(key => key != skill.Index)
            .Any(key => SkillTable.table_.FindData(key) is { } earlier && earlier.Sign().StartsWith(sign + "_", StringComparison.Ordinal));

    private static IEnumerable<int> SkillsOf(UnitTable unit) =>
        ((int[])[unit.UltimateSkill, unit.ActSkill, unit.ActSkill2, unit.RankSkill]).Where(static key => key > 0);

    private static IEnumerable<SkillHitTable> ChainFrom(int first)
    {
        var hit = SkillHitTable.table_.FindData(first);
        for (int i = 0; hit is not null && i < LongestChain; i++, hit = SkillHitTable.table_.FindData(hit.AddSkillHit)) yield return hit;
    }

    /// <summary>Nothing for what only brings the next hit about, such as a leap or a chance.</summary>
    private static string? SignOf(SkillHitTable hit, string means)
    {
        if (SkillResultTable.table_.FindData(hit.AddSkillResult1) is { eImageFont: not ImageFont.None } result)
            return BattleSprites.NameOf(result.eImageFont);
        return hit.eSkillType switch
        {
            SkillType.Damage
            or SkillType.SplashDamage
            or SkillType.LinkDamage
            or SkillType.Damage_Suction
            or SkillType.SplashDamage_Suction => means,
            SkillType.BuffCountTransform or SkillType.DebuffCountTransform
                when SkillHitTable.table_.FindData(hit.SkillValue.Atoi()) is { } repeated => SignOf(repeated, means),
            SkillType.StatusUp => BattleSprites.NameOf(FontOf(hit.eStatusType, "Up")),
            SkillType.StatusDown => BattleSprites.NameOf(FontOf(hit.eStatusType, "Down")),
            _ => ConditionFactory.KindOf(hit.eSkillType).Sign,
        };
    }

    private static ImageFont FontOf(StatusType status, string change) => (status, change) switch
    {
        (StatusType.CooldownRate, "Up") => ImageFont.CooltimeDown,
        (StatusType.CooldownRate, _) => ImageFont.CooltimeUp,
        _ => Enum.TryParse(
            status.ToString().Replace("Amount", "", StringComparison.Ordinal) + change,
            ignoreCase: true,
            out ImageFont font
        )
            ? font
            : ImageFont.None,
    };
}

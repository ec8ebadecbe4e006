/*
 * Collects the skills that act on a player's heroes from outside their own slots: line skills,
 * passives that reach a line, mastery, catalog and guild skills. SetSkills clears the collected
 * lists, takes the mastery and line skills and derives the line passives from the heroes; catalog
 * and guild levels are added after it, since it would wipe them. The heroes must be set
 * beforehand, because their slots decide which line a passive reaches. BattlePower combines
 * heroes, line skills and mastery into one number.
 */
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Objects;

/// <remarks>What a player brings besides his heroes.</remarks>
public partial class BattlePlayer
{
    /// <summary>
    /// Hits of a passive skill beyond this count are not looked at.
    /// </summary>
    private const int LinePassiveHits = 3;

    public List<SelectMasterySkill>? MasterySkillList { get; set; } = [];

    /// <summary>The skill that is applied to each line.</summary>
    public Dictionary<BattleArrayLine, SkillInfo> BattleArraySkills { get; set; } = [];

    /// <summary>The hits of the heroes' passive skills, by the line that they reach.</summary>
    public Dictionary<BattleArrayLine, List<SkillInfo>> LinePassiveSkills { get; set; } = [];
    public List<SkillInfo> learningBookSkills { get; set; } = [];
    public List<SkillInfo> guildSkills { get; set; } = [];

    /// <summary>The heroes with what the skills of their lines add, and the mastery; 0 while the lines have no skills.</summary>
    public int BattlePower
    {
        get
        {
            float sum = 0;
            foreach (var hero in Heroes)
            {
                // One hero without any line skill makes the whole result 0, not just that hero's
                // share.
                if (LineSkillOf(hero) is not { } skill) return 0;
                // Only the first hit of the line skill counts. A skill or hit without a table row
                // adds nothing, and the hero's own points still count.
                var hit = SkillHelper.GetSkillHitTable(SkillTable.table_.FindData(skill.skillIndex)?.SkillHit01 ?? 0);
                sum += hero.GetBattlePoint() + (hit is null ? 0 : hero.StatusCalculator.CalcFormationBattlePoint(hit, skill.skillLevel));
            }
            // The sum is kept as a float and cut to a whole number once, at the end, so fractions
            // of single heroes still add up.
            return (int)(sum + StatusCalculator.CalcMasteryBattlePoint(MasterySkillList));
        }
    }

    /// <summary>
    /// Looks up the skill of the hero's own line and, failing that, logs the fault and falls back
    /// to the front's. With a skill for the front only, a hero in the back gets that one; null
    /// means that the front has none either.
    /// </summary>
    private SkillInfo? LineSkillOf(Hero hero)
    {
        if (GetFormationSkill(GetFormation(hero.HeroId)) is { } skill) return skill;
        string fault = BattleArraySkills.Count == 0 ? "BattleArraySkills is empty!" : "Cannot find formation in BattleArraySkills.";
        QelDebug.LogError($"{fault} (Hero: {hero.HeroUnit} Index: {HeroIds.IndexOf(hero.HeroId)})");
        return GetFormationSkill(BattleArrayLine.Front);
    }

    public List<int> GetMasteryList() => [.. (MasterySkillList ?? []).OfType<SelectMasterySkill>().Select(static entry => entry.SkillCode)];
    public SkillInfo? GetFormationSkill(BattleArrayLine line) => BattleArraySkills.GetValueOrDefault(line);
    public List<SkillInfo>? GetLinePassiveSkillList(BattleArrayLine line) => LinePassiveSkills.GetValueOrDefault(line);
    public List<SkillInfo> GetLearningBookSkillList() => learningBookSkills;
    public List<SkillInfo> GetGuildSkillList() => guildSkills;

    /// <summary>
    /// Mastery and line skills stay, as SetSkills replaces them with new objects.
    /// </summary>
    public void ClearSkillData()
    {
        LinePassiveSkills.Clear();
        learningBookSkills.Clear();
        guildSkills.Clear();
    }

    /// <summary>Starts anew with these skills and those of the heroes; catalog and guild are added afterwards.</summary>
    public void SetSkills(List<SelectMasterySkill>? masterySkillList, Dictionary<BattleArrayLine, SkillInfo> battleArraySkill)
    {
        ClearSkillData();
        (MasterySkillList, BattleArraySkills) = (masterySkillList, battleArraySkill);
        SetLinePassiveSkills();
    }

    /// <summary>
    /// Only appends, so a second call without ClearSkillData would list each hit twice. Heroes and
    /// HeroIds must already be set, because GetFormation reads the line from them.
    /// </summary>
    public void SetLinePassiveSkills()
    {
        foreach (var (line, skill) in Heroes.SelectMany(hero => LinePassivesOf(hero, GetFormation(hero.HeroId))))
        {
            if (!LinePassiveSkills.TryGetValue(line, out var skills)) LinePassiveSkills[line] = skills = [];
            skills.Add(skill);
        }
    }

    /// <summary>The hits of a hero's passive skill for lines, each with the line that it reaches from his own.</summary>
    public static IEnumerable<(BattleArrayLine Line, SkillInfo Skill)> LinePassivesOf(Hero hero, BattleArrayLine own)
    {
        // A hero below the required evolve step, or without a passive for lines, yields nothing.
        if (hero.Evolve < HeroRules.LinePassiveEvolve || hero.Skills.Line is not { } skill) yield break;
        foreach (int hit in SkillTable.GetData(skill.Id).SkillHit.Take(LinePassiveHits))
        {
            // A hit is skipped when it has no table row or when its target reaches no line from
            // here.
            if (SkillHelper.GetSkillHitTable(hit) is { } row && LineReached(row.eSkillTarget, own) is { } line)
                yield return (line, new() { skillIndex = skill.Id, skillHitIndex = hit, skillLevel = skill.Level });
        }
    }

    /// <summary>
    /// Relative targets count from the hero's own line, so the arithmetic relies on the lines being
    /// numbered in order from front to back. From the middle, FrontLine gives the front and
    /// BackLine the back; from the front, FrontLine gives null, as nothing lies ahead. The Abs
    /// targets ignore the hero's place.
    /// </summary>
    private static BattleArrayLine? LineReached(SkillTarget target, BattleArrayLine own) => target switch
    {
        SkillTarget.FrontLine when own != BattleArrayLine.Front => own - 1,
        SkillTarget.MiddleLine => own,
        SkillTarget.BackLine when own != BattleArrayLine.Back => own + 1,
        SkillTarget.AbsFrontLine => BattleArrayLine.Front,
        SkillTarget.AbsMiddleLine => BattleArrayLine.Middle,
        SkillTarget.AbsBackLine => BattleArrayLine.Back,
        _ => null,
    };

    public void SetLearningBookSkills(List<MonsterInfo>? catalog) => SetLearningBookSkills(LearningBooks.SkillsOf(catalog ?? []).ToList());
    public void SetLearningBookSkills(List<Shared.Skill>? skills) => skills?.ForEach(skill => SetLearningBookSkill(skill.Id, skill.Level));
    public void SetLearningBookSkill(int skillIndex, int skillLevel) => AddLevels(learningBookSkills, skillIndex, skillLevel);

    public void SetGuildSkills(List<Shared.Skill>? skills) => skills?.ForEach(skill => SetGuildSkill(skill.Id, skill.Level));
    /// <summary>
    /// Null entries and those without a positive ID are left out before the levels are added.
    /// </summary>
    public void SetGuildSkills(List<Guild.Skill>? skills) =>
        skills?.FindAll(static skill => skill?.ID > 0).ForEach(skill => SetGuildSkill(skill.ID, skill.Level));
    public void SetGuildSkill(int skillIndex, int skillLevel) => AddLevels(guildSkills, skillIndex, skillLevel);

    /// <summary>
    /// Keeps one entry for each skill and sums the levels: 2 and later 3 for the same index end as
    /// one entry of level 5. Levels below 1 are ignored.
    /// </summary>
    private static void AddLevels(List<SkillInfo> skills, int skillIndex, int levels)
    {
        if (levels < 1) return;
        if (skills.Find(skill => skill.skillIndex == skillIndex) is { } known) known.skillLevel += levels;
        else skills.Add(new() { skillIndex = skillIndex, skillLevel = levels });
    }
}

/*
 * Writes a text report on the player's hero behind this unit, besides giving some small reads of
 * its state. GetLogHeroInfo looks up the player, the hero and the formation line, then adds one
 * block after another to a single StringBuilder through its local Section function. The Describe
 * overloads turn skills, skill infos and gear into rows, and OwnSkillsOf gathers the hero's own
 * skills. Null rows mean a block without content and without heading, whereas an empty sequence
 * still shows the heading.
 */
using System.Text;
using BattleSystem;
using Qel.Objects;
using Qel.Shared;
using Rendering;
using Hero = Qel.Objects.Hero;

public partial class ZORBattleObject
{
    public void PlayJumpCamera() => ModelData.PlayJumpCamera();

    /// <summary>Empty for a unit that is no player's hero.</summary>
    public string GetLogHeroInfo()
    {
        var (battle, who) = (Qel.Logics.Battle.instance, BattleActor.Param);
        // Both lookups must succeed: the player by user id, then the hero in that player's list by
        // this unit's HeroId.
        if (battle.GetPlayerInfo(who.UserID) is not { } player || player.Heroes.Find(h => h.HeroId == HeroId) is not { } hero) return "";
        // The line selects both the formation skill and the line passives below.
        var line = battle.GetFormation(who.UserID, who.PartyIndex, HeroId);
        var text = new StringBuilder("=========================[Hero Info]=========================\n");
        Section(
            null,
            [
                $"UserId : <color=red>{who.UserID}</color>, HeroId : <color=white>{HeroId}</color>",
                $"Player BattlePower : {player.BattlePower}",
            ]
        );
        Section(Heading("Hero Basic Info", "영웅 기본 정보"),
            [
                $"Level : {hero.Level}",
                $"Evolve : {hero.Evolve}",
                $"Upgrade : {hero.Rank}",
                $"Transcend : {hero.Upgrade}",
                $"BattlePower : {hero.GetBattlePoint()}",
            ]);
        // Without a mastery list the rows are null, so the heading is left out as well.
        Section(
            Heading("MasterySkill", "기사단 특성"),
            player.MasterySkillList is null ? null : player.GetMasteryList().Select(static code => $"Select SkillCode : {code}")
        );
        // The single skill is wrapped in a list so that Describe can drop it when it is null or
        // has no positive index.
        Section(Heading("BattleArray Skills", "진영 스킬"), Describe([player.GetFormationSkill(line)], $"ArrayLine : {line}, "));
        // The empty fallback keeps the heading in the report even when the line has no passive
        // list.
        Section(Heading("LinePassive Skills", "라인 패시브 스킬"), Describe(player.GetLinePassiveSkillList(line) ?? [], $"ArrayLine : {line}, "));
        Section(Heading("LearningBook Skills", "기록의 서 도감 스킬"), Describe(player.GetLearningBookSkillList()));
        Section(Heading("Guild Skills", "길드 스킬"), Describe(player.GetGuildSkillList()));
        // OfType skips null slots and gear of other types.
        Section(Heading("Hero Equipment", "영웅 장비"), hero.Gears.OfType<Qel.Objects.EquipItem>().Select(Describe));
        Section(Heading("Hero Skills", "영웅 스킬"), OwnSkillsOf(hero));
        Section(Heading("Potentiality Skills", "영웅 잠재력 스킬"), Describe(hero.Skills.Potentiality));
        // A null parse result drops the heading too; indexes of 0 or less are left out.
        Section(
            "[Dungeon Skills]",
            Qel.Helpers.SkillHelper.ParseDungeonSkills(who.ActorType)?.Where(static i => i > 0).Select(static i => $"SkillIndex : {i}")
        );
        // 61 signs make the closing rule as wide as the header line.
        return text.Append('=', 61).ToString();

        static string Heading(string name, string korean) => $"<{name}> - <color=orange>{korean}</color>";

        void Section(string? heading, IEnumerable<string>? rows)
        {
            // The heading joins the rows only when both exist, so null rows leave just the blank
            // line that ends each block.
            if (rows != null && heading != null) rows = rows.Prepend(heading);
            foreach (string row in rows ?? []) text.Append(row).Append('\n');
            text.Append('\n');
        }
    }

    private static IEnumerable<string> OwnSkillsOf(Hero hero)
    {
        var skills = hero.Skills;
        // The heading hangs on the list, not on its content: an empty passive list still shows it,
        // a null one doesn't.
        IEnumerable<string> passives = Describe(skills.Passive)?.Prepend("[PassiveSkills]") ?? [];
        // The spreads fix the order of the report: ultimate, both actives, passives, then the line
        // passive.
        return [.. One("UltimateSkill", skills.Ultimate), .. One("ActiveSkill", skills.Active), .. One("ActiveSkill2", skills.Active2),
            .. passives, .. One("LinePassiveSkill", skills.Line)];

        // A missing skill gives no row at all, so the caller can spread the result without a
        // check.
        static IEnumerable<string> One(string kind, ISkill? skill) =>
            skill == null ? [] : [$"[{kind}] SkillIndex : {skill.Id}, SkillLevel : {skill.Level}"];
    }

    /// <summary>
    /// Null in gives null out, which Section relies on. A null skill fails the comparison with 0,
    /// so the row text is built for real skills.
    /// </summary>
    private static IEnumerable<string>? Describe(List<ISkill?>? skills) =>
        skills?.Where(static skill => skill?.Id > 0).Select(static skill => $"SkillIndex : {skill!.Id}, SkillLevel : {skill.Level}");

    /// <summary>
    /// The same filter for skill infos, with a text put before each row; here the sequence itself
    /// must not be null.
    /// </summary>
    private static IEnumerable<string> Describe(IEnumerable<SkillInfo?> skills, string start = "") =>
        from skill in skills
        where skill?.skillIndex > 0
        select $"{start}SkillIndex : {skill.skillIndex}, SkillLevel : {skill.skillLevel}, SkillHitIndex : {skill.skillHitIndex}";

    /// <summary>
    /// Gear without a table row still gets its line, with the two table values left blank.
    /// </summary>
    private static string Describe(Qel.Objects.EquipItem gear) =>
        $"{gear.EquipSlotType}] Serial : {gear.Serial}, ItemIndex : {gear.ItemIndex}, EquipItemTableIndex : {gear.EquipItemTable?.Index}, Level : {gear.Level}, "
        + $"Upgrade : {gear.Upgrade}, Evolve : {gear.Evolve}, Transcend : {gear.Transcend}, RandomStatus : [{gear.RandomStatus1}, {gear.RandomStatus2}, "
        + $"{gear.RandomStatus3}, {gear.RandomStatus4}, {gear.RandomStatus5}], SkillIndex : {gear.EquipItemTable?.SkillIndex}";

    public ModelData? GetSecondMedel() => secondModelData_;

    /// <summary>
    /// Shows the new model first, then removes the actor shadow of that same model.
    /// </summary>
    public void OnChangeModel(ModelData model)
    {
        Show(model);
        RenderManager.RemoveActorShadow(model);
    }

    private const float LeastAlertRange = 5;
    /// <summary>
    /// Never below 5: an attack range of 2 gives 5, one of 8 stays 8.
    /// </summary>
    public float AlertRange => MathF.Max(AttackRange, LeastAlertRange);
    public int PauseCount => ObjectTimeScaler.PauseCount;
    public bool IsSummons => GetLayer() == eLayer.Summons;
    public BattleType GetBattleType() => BattleType;
}

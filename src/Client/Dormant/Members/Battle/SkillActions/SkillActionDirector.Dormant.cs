/*
 * Creates a ground skill for a hit, with the optional extra result that the hit table names, and
 * keeps the ground components ordered by battle serial.
 */
using Qel.Helpers;

public partial class SkillActionDirector
{
    public bool AddGroundSkill(ZORBattleObject target, ZORBattleObject caster, SkillTable skillTable, SkillHitTable skillHitTable)
    {
        int key = skillHitTable.AddSkillResult1;
        // The row counts if the key is at least 1 and the row found carries that same key;
        // otherwise the result is null and the ground skill is still made.
        var result = key >= 1 && SkillHelper.GetSkillResultTable(key) is { } found && found.Index == key ? found : null;
        // A result with index 1 is still applied but gets no caption.
        if (result is { Index: > 1, StatsText: > 0 }) EnchantDescInfos.Enqueue(Caption(target, result));
        var ground = new GroundComponent();
        ground.GroundSkill(target, caster, skillTable, skillHitTable, result);
        GroundComponents.Add(ground);
        GroundComponents.Sort(SortByBattleSerial);
        return true;
    }

    /// <summary>
    /// Compares b with a, which puts the highest serial first.
    /// </summary>
    public static int SortByBattleSerial(GroundComponent a, GroundComponent b) => b.battleSerial.CompareTo(a.battleSerial);
}

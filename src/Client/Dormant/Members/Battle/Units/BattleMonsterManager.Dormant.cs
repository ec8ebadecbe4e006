public partial class BattleMonsterManager
{
    /// <summary>
    /// Writes HP directly instead of dealing damage, which leaves the units alive.
    /// </summary>
    public void TestMonster1Hp() => ForeachAliveObject(static unit => unit.HP = 1);
}

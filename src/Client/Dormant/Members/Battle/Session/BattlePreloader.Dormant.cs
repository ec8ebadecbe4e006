using Pool;

public static partial class BattlePreloader
{
    /// <summary>All effects of the table that hold the second word of the name.</summary>
    public static void PreLoadEffectTable(string name) => PoolAgent.AddPreloadList(name.Split('_')[1]);
}

using BattleSystem;

public partial class BattleSummonManager
{
    /// <summary>The list holds until the living are asked for again.</summary>
    public List<ZORBattleObject> GetLiveObjectListByType(BattleActor.Team team)
    {
        var found = AliveObjects;
        for (int i = found.Count - 1; i >= 0; i--)
        {
            if (!found[i].IsTeam(team)) found.RemoveAt(i);
        }
        return found;
    }
}

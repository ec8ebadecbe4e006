public partial class BattleObjectManager<T>
{
    /// <summary>
    /// Appends the living to the given list and returns that same list; with null, the result is
    /// AliveObjects itself.
    /// </summary>
    public List<ZORBattleObject> GetLiveObjectListToAdd(List<ZORBattleObject>? list)
    {
        list?.AddRange(aliveObjects_);
        return list ?? AliveObjects;
    }

    public void ForeachAllObject(Action<ZORBattleObject> callback) => InUse<ZORBattleObject>(static _ => true).ForEach(callback);
}

namespace Qel.GameTrigger;

/// <summary>One scripted scene. Its file is a list of chains of triggers; the first of each chain waits from the start.</summary>
public sealed class GameTriggerPack
{
    private readonly List<int> startList = [];
    private readonly Dictionary<int, GameTrigger> childsDic = [];
    private readonly Dictionary<string, object?> triggerData = [];

    public GameTriggerPack(string name, List<List<GameTrigger>> chains)
    {
        Name = name;
        foreach (var trigger in chains.SelectMany(static chain => chain))
        {
            if (trigger.ID == 0) trigger.ID = -1 - childsDic.Count;
            if (!childsDic.TryAdd(trigger.ID, trigger))
                throw new FormatException($"Two triggers of '{name}' have the number {trigger.ID}.");
            foreach (var child in (BaseObject[])[trigger, .. trigger.conditionList, .. trigger.actionList]) child.Pack = this;
        }
        foreach (var chain in chains)
        {
            startList.Add(chain[0].ID);
            for (int i = 1; i < chain.Count; i++) chain[i - 1].nextTriggers ??= [chain[i].ID];
        }
    }

    public string Name { get; }
    public IEnumerable<GameTrigger> Triggers => childsDic.Values;
    public IEnumerable<GameAction> Actions => Triggers.SelectMany(static trigger => trigger.actionList);

    public void Start() => startList.ForEach(Start);

    public void Start(int triggerId)
    {
        if (childsDic.TryGetValue(triggerId, out var trigger)) GameTriggerManager.Instance.AddAction(trigger);
    }

    public void Release()
    {
        foreach (var trigger in Triggers) trigger.Release();
    }

    public void SetTriggerData(string key, object? data) => triggerData[key] = data;
    public object? GetTriggerData(string key) => triggerData.GetValueOrDefault(key);
}

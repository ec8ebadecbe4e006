namespace BattleSystem.Conditions.Actor;

/// <summary>Takes the handlers of units' conditions from their pools. Every class that derives <see cref="ActorCondition"/> is found by its
/// id.</summary>
public class ConditionFactory : FSMachine.IConditionFactory
{
    private static readonly Dictionary<int, Type> kinds = typeof(ActorCondition).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(ActorCondition)) && !type.IsAbstract)
        .ToDictionary(static type => ((ActorCondition)Activator.CreateInstance(type)!).Id);

    public FSMachine.Condition? Create(FSMachine.Machine machine, int id)
    {
        if (!kinds.TryGetValue(id, out var kind)) return null;
        var condition = (ActorCondition)Qel.Data.Pop(kind);
        condition.Create(machine);
        return condition;
    }

    public void Destroy(FSMachine.Condition condition)
    {
        condition.Destroy();
        Qel.Data.Push(condition);
    }
}

using System.Reflection;
using Qel.Shared;

namespace BattleSystem.Conditions.Actor;

/// <summary>Takes the handlers of units' conditions from their pools. Every class that derives <see cref="ActorCondition"/> is found by its
/// id.</summary>
public class ConditionFactory : FSMachine.IConditionFactory
{
    private static readonly Dictionary<int, Type> kinds = typeof(ActorCondition).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(ActorCondition)) && !type.IsAbstract)
        .ToDictionary(static type => ((ActorCondition)Activator.CreateInstance(type)!).Id);

    private static readonly KindAttribute unmarked = new();
    private static readonly Dictionary<int, KindAttribute?> marks =
        kinds.ToDictionary(static kind => kind.Key, static kind => kind.Value.GetCustomAttribute<KindAttribute>());

    public static KindAttribute KindOf(SkillType type) => marks.GetValueOrDefault((int)type) ?? unmarked;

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

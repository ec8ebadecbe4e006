namespace BattleSystem.Conditions.Actor;

/// <summary>Changes how fast the conditions that its row lists run out on the unit.</summary>
public abstract class ListedDurationEntity : ValueEntity
{
    private List<int> immuneIDs = [];

    protected override Shows Look => Shows.Effect | Shows.Timer;

    public static float RateFor(BattleActor actor, int id, int skillType)
    {
        float sum = 0;
        foreach (var entity in new EntitiesOf<ListedDurationEntity>(actor.Machine.GetCondition(id)))
            if (entity.immuneIDs.Contains(skillType)) sum += entity.SkillInfo.SkillValue;
        return sum / 100;
    }

    protected override void Begin() => immuneIDs = ConditionUtil.GetImmuneIDs(Hit.Immune);
}

public class DurationUpRate() : ActorCondition<DurationUpRate.Entity>(IDs.DurationUpRate)
{
    public static float GetDurationUpRate(BattleActor actor, int skillType) =>
        ListedDurationEntity.RateFor(actor, IDs.DurationUpRate, skillType);

    public class Entity : ListedDurationEntity;
}

public class DurationDownRate() : ActorCondition<DurationDownRate.Entity>(IDs.DurationDownRate)
{
    public static float GetDurationDownRate(BattleActor actor, int skillType) =>
        ListedDurationEntity.RateFor(actor, IDs.DurationDownRate, skillType);

    public class Entity : ListedDurationEntity;
}

/// <summary>Raised attack and defence last longer on the unit, lowered ones end sooner.</summary>
public class BuffDurationRate01() : ActorCondition<BuffDurationRate01.Entity>(IDs.BuffDurationRate01)
{
    public static float GetBuffDurationRate(BattleActor actor) => On(actor.Machine, IDs.BuffDurationRate01).Total() / 100;

    public class Entity : ValueEntity;
}

/// <summary>Lowered attack and defence last longer on the unit, raised ones end sooner.</summary>
public class DebuffDurationRate01() : ActorCondition<DebuffDurationRate01.Entity>(IDs.DebuffDurationRate01)
{
    public static float GetDebuffDurationRate(BattleActor actor) => On(actor.Machine, IDs.DebuffDurationRate01).Total() / 100;

    public class Entity : ValueEntity;
}

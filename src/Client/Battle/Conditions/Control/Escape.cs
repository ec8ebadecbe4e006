using BattleSystem.Tags.Actor;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Conditions.Actor;

/// <summary>Keeps the unit out of reach, and tells the battle where it stands afterwards.</summary>
public abstract class EvasionEntity(ActorTag reach) : ActorEntity
{
    protected override void Begin()
    {
        OwnerTags.Off(reach);
        Trace("Off");
    }

    protected override void Undo()
    {
        OwnerTags.On(reach);
        Trace("On");
        Owner.BattleActorMoveSync(Unit.transform.Position);
    }

    private void Trace(string state)
    {
        if (QelDebug.Tracing && reach == ActorTag.EnableBeAttack)
            QelDebug.Log($"<color=red>EnableBeAttack</color> {state} (Count: {OwnerTags.GetValue(reach)})");
    }
}

/// <summary>Nobody attacks the unit.</summary>
[Kind(Sign = "dark-good")]
public class Escape(int id) : ActorCondition<Escape.Entity>(id)
{
    public Escape() : this(IDs.Escape) { }

    public class Entity() : EvasionEntity(ActorTag.EnableBeAttack);
}

public class RearMove() : Escape(IDs.RearMove);

public class FrontMove() : Escape(IDs.FrontMove);

public class ReturnMove() : Escape(IDs.ReturnMove);

/// <summary>Neither skills nor missiles find the unit.</summary>
[Kind(Sign = "dark-good")]
public class Escape_Mob() : ActorCondition<Escape_Mob.Entity>(IDs.Escape_Mob)
{
    public class Entity() : EvasionEntity(ActorTag.EnableBeTarget);
}

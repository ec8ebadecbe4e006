namespace BattleSystem.Conditions.Actor;

/// <summary>What others must know of a kind of effect, whether it runs or not. It stands at the condition's class.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class KindAttribute(Traits traits = Traits.None) : Attribute
{
    /// <summary>The system text with its name; 0 for none.</summary>
    public int Name { get; init; }

    /// <summary>Its drawing in the icons of skills, unless the hit's result shows one.</summary>
    public string? Sign { get; init; }

    /// <summary>The state into which it forces a unit.</summary>
    public int Reaction { get; init; } = Actions.Actor.IDs.None;

    public bool Is(Traits trait) => (traits & trait) != 0;
}

[Flags]
public enum Traits
{
    None = 0,
    /// <summary>Its hits do nothing to an invincible unit.</summary>
    NotOnInvincible = 1,
    /// <summary>It ends when its unit becomes invincible.</summary>
    EndedByInvincible = 2,
    Harms = NotOnInvincible | EndedByInvincible,
    /// <summary>Its unit can't do what it wants. Raid bosses can only be taunted, never held.</summary>
    Holds = 4,
    /// <summary>Nobody flinches at its damage.</summary>
    OverTime = 8,
    /// <summary>It deals the added hit out itself, again and again or to others.</summary>
    DealsAddedHit = 16,
    /// <summary>It concerns more than its own unit, so a member who has missed its beginning can't make up for that.</summary>
    ReachesOthers = 32,
}

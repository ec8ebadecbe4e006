namespace Qel.Shared;

/// <summary>The status values of a unit as formulas see them.</summary>
public interface IStatus
{
    float this[StatusType type] { get; }
    float BaseCriticalDamage { get; }
    int HP { get; }
    int MaxHP { get; }
}

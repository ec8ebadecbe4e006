using Host;

namespace Qel.Shared;

/// <summary>The status values of a unit.</summary>
[Pending("damage formulas")]
public class StatusCalculator
{
    [Pending("damage formulas")]
    public void SetDefaultStatus(float value) => Pending.Note();
}

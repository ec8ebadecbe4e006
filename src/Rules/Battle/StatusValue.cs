using Tolv.SecuData;

namespace Qel.Shared;

/// <summary>One number for each kind of status that a unit has.</summary>
public class StatusValue
{
    private readonly TolvFloat?[] values = new TolvFloat?[(int)StatusType.BattlePower];

    /// <summary>Writing a kind that units don't have does nothing: tables name such kinds for rewards.</summary>
    public float this[int index]
    {
        get => values[index]?.GetData() ?? 0;
        set
        {
            if (Has(index)) (values[index] ??= new()).SetData(value);
        }
    }

    public void Add(StatusType type, float value)
    {
        if (Has((int)type)) this[(int)type] += value;
    }

    public void ClearStatusValues()
    {
        foreach (var holder in values) holder?.SetData(0);
    }

    private bool Has(int index) => (uint)index < values.Length;
}

/*
 * Wraps one changeable float; adding and subtracting both go through SetData, which returns true
 * for every number.
 */
namespace Tolv.SecuData;

/// <summary>Holds one number of a unit's status.</summary>
public class TolvFloat(float value = 0)
{
    private float value = value;

    public float GetData() => value;

    public bool SetData(float data)
    {
        value = data;
        return true;
    }

    public bool AddData(float data) => SetData(value + data);

    public bool SubData(float data) => SetData(value - data);
}

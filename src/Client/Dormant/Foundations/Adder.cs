/*
 * Counts instead of holding a plain on or off. Each type T has its own Instance and so its own
 * count.
 */
namespace QelAdders;

/// <summary>A switch that counts: on while it was switched on more often than off.</summary>
public abstract class Adder<T> : QelSwitch.Switch where T : Adder<T>, new()
{
    private int state;

    public static T Instance { get; } = new();

    public override int GetState() => state;
    public override void On() => state++;
    public override void Off() => state--;
    public override bool IsOn() => state > 0;
    public override void Reset() => state = 0;
    public override void Reset(int val) => state = val;
    /// <summary>
    /// The count may fall below 0: after one Off at 0, IsOn is false but IsDirty true, and two On
    /// calls are needed to switch on.
    /// </summary>
    public override bool IsDirty() => state != 0;
    public override void Serialize(BinaryWriter writer) { }
    public override void DeSerialize(BinaryReader reader) { }
    public override void Serialize() { }
    public override void DeSerialize() { }
    public override string GetSwitchName() => "";
}

namespace QelFlags;

/// <summary>A switch that is on or off.</summary>
public abstract class Flag<T> : QelSwitch.Switch where T : Flag<T>, new()
{
    private int state;

    public static T Instance { get; } = new();

    public override int GetState() => state;
    public override void On() => state = 1;
    public override void Off() => state = 0;
    public override bool IsOn() => state == 1;
    public override void Reset() => state = 0;
    public override void Reset(int val) => state = val != 0 ? 1 : 0;
    public override bool IsDirty() => state == 1;
    public override void Serialize(BinaryWriter writer) { }
    public override void DeSerialize(BinaryReader reader) { }
    public override void Serialize() { }
    public override void DeSerialize() { }
    public override string GetSwitchName() => "";
}

namespace QelSwitch;

/// <summary>Something that can be on, with a state that can be saved.</summary>
public abstract class Switch
{
    public abstract int GetState();
    public abstract void On();
    public abstract void Off();
    public abstract bool IsOn();
    public abstract void Reset();
    public abstract void Reset(int val);
    public abstract bool IsDirty();
    public abstract void Serialize(BinaryWriter writer);
    public abstract void DeSerialize(BinaryReader reader);
    public abstract void Serialize();
    public abstract void DeSerialize();
    public abstract string GetSwitchName();
}

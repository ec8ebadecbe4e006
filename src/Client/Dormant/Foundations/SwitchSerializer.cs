namespace QelSwitch;

/// <summary>
/// Saves a set of switches by their places: the number of those that differ from their first state, then
/// place, state and the switch's own bytes of each.
/// </summary>
public class SwitchSerializer(int count)
{
    private readonly Switch?[] switches = new Switch?[count];

    public void Regist(int index, Switch s) => switches[index] = s;

    public void ResetAll()
    {
        foreach (var s in switches) s?.Reset();
    }

    public void Serialize(BinaryWriter writer)
    {
        writer.Write(switches.Count(static s => s?.IsDirty() == true));
        for (int i = 0; i < switches.Length; i++)
        {
            if (switches[i] is not { } s || !s.IsDirty()) continue;
            writer.Write(i);
            writer.Write(s.GetState());
            s.Serialize(writer);
        }
    }

    public void DeSerialize(BinaryReader reader)
    {
        ResetAll();
        for (int left = reader.ReadInt32(); left > 0; left--)
        {
            int index = reader.ReadInt32();
            int state = reader.ReadInt32();
            // How many bytes an unknown switch has written can't be known, so there is no way to go on.
            if ((uint)index >= switches.Length || switches[index] is not { } s)
                throw new InvalidDataException($"No switch has the place {index}.");
            s.Reset(state);
            s.DeSerialize(reader);
        }
    }
}

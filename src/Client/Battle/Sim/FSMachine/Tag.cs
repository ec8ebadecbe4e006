namespace FSMachine;

/// <summary>Flags that several reasons can hold at once: one is on while more reasons came than went.</summary>
public class Tag
{
    private int[] tags = [];

    public void SetUp(int count) => tags = new int[count];
    public void Reset() => Array.Clear(tags);

    public void Reset(int id) => tags[id] = 0;
    public bool On(int id) => ++tags[id] > 0;
    public bool Off(int id) => --tags[id] < 1;
    public bool IsOn(int id) => tags[id] > 0;
    public int GetValue(int id) => tags[id];
}

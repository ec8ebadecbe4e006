using FSMachine;

namespace BattleSystem.Tags.Actor;

/// <summary>A unit's tags by their names.</summary>
public static class IDsFunc
{
    public static void SetUp(this Tag tag, IDs count) => tag.SetUp((int)count);
    public static void Reset(this Tag tag, IDs id) => tag.Reset((int)id);
    public static bool On(this Tag tag, IDs id) => tag.On((int)id);
    public static bool Off(this Tag tag, IDs id) => tag.Off((int)id);
    public static bool IsOn(this Tag tag, IDs id) => tag.IsOn((int)id);
    public static int GetValue(this Tag tag, IDs id) => tag.GetValue((int)id);
}

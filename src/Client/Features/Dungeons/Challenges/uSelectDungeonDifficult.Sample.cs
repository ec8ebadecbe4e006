using Qel.Shared;

public partial class uSelectDungeonDifficult : ISample
{
    object? ISample.Parameter() => DungeonType.Subjugation;
}

public partial class uSelectDungeonDifficult_Slot : ISample
{
    void ISample.Fill() => Init(210001, 0, isOpen: false);
}

using Qel.Shared;

public partial class uMastery : ISample
{
    object ISample.Parameter() => DungeonType.Normal;
}

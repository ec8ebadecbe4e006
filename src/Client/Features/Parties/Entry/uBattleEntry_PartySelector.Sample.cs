using Qel.Shared;

public partial class uBattleEntry_PartySelector : ISample
{
    void ISample.Fill() => Init(DungeonType.Normal);
}

public partial class uBattleEntry_PartySelectorSlot : ISample
{
    void ISample.Fill() => Init(0);
}

using Qel.Logics;
using Qel.Shared;

public partial class uBattleEntry_Friendly : ISample
{
    void ISample.Fill()
    {
        SampleDuels.Enter();
        Init(DungeonType.Friendly, GlobalVariable.FriendlyDungeonIndex_);
    }
}

using Qel.Shared;
using SlotType = uBattleEntry_FormationGridSlot.SlotType;

public partial class uBattleEntry_FormationGridSlot : ISample
{
    void ISample.Fill()
    {
        Init(Qel.Logics.User.instance.LeaderHeroId, SlotType.Hero);
        SetSelected(true);
    }
}

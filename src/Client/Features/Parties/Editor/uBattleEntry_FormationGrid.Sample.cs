using System.Numerics;
using Qel.Shared;
using SlotType = uBattleEntry_FormationGridSlot.SlotType;

public partial class uBattleEntry_FormationGridSlot : ISample
{
    Vector2 ISample.Room => new(260, 200);
    void ISample.Fill()
    {
        Init(Qel.Logics.User.instance.LeaderHeroId, SlotType.Hero);
        SetSelected(true);
    }
}

using Host;

namespace Qel.Logics;

[Pending("account buffs")]
public class Buff : BaseLogic<Buff>
{
    public List<Objects.Buff> commonBuffs_ = [];

    [Pending("account buffs")]
    public List<Objects.Buff> BuffList
    {
        get
        {
            Pending.Note();
            return [];
        }
    }

    [Pending("account buffs")]
    public bool GetHaveEventHeroBuff(Shared.DungeonType dungeonType) => false;

    [Pending("account buffs")]
    public bool GetHaveEventGoldBuff(Shared.DungeonType dungeonType) => false;

    [Pending("account buffs")]
    public void SetBuffList(List<Shared.Buff>? list) => Pending.Note();
}

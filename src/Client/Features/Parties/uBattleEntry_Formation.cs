using Host;
using Qel.Shared;

[Pending("the formation editor")]
public class uBattleEntry_Formation : UIBase
{
    [Pending("the formation editor")]
    public void Init(DungeonType dungeonType) => Pending.Note();
}

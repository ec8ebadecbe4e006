using System.Collections;
using BattleSystem;

namespace Qel.View.Action;

public class BattleGameGuildWar(ViewSystem viewSystem) : RoomBattleView(viewSystem, eMainViewType.BattleGuildWarView)
{
    public override IEnumerator OnEntered(object? data) => Start<GuildWarBattleGame>(IsSimulator);
}

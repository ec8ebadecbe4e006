using Qel.Objects;
using Qel.Shared;

namespace Qel.Logics;

public partial class Battle
{
    /// <summary>With the party that was chosen for the battle, whatever slot is named.</summary>
    public void AddMyGuildWarBattleInfo(int slotIndex) => AddMe(DungeonType.GuildWar, Dungeon.instance.GetDungeonPartyIndex());

    public void AddPlayerParty(BattlePlayer player, List<long>? heroIds) => Players.Add(player);
}

using Qel.Shared;
using Server;
using Server.Features;

namespace Journeys.Features;

internal sealed class Stages : JourneyFeature
{
    /// <summary>"cleared STAGE [STARS]": a stage of the story comes with all those before it in its world.</summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["cleared"] = static (player, n) => Clear(player, n[0], n.Length > 1 ? n[1] : DungeonRules.MostStars),
    };

    public override void Equip(Player veteran)
    {
        Clear(veteran, GameConsts.World2_OpenCondition, DungeonRules.MostStars);
        Clear(veteran, GameConsts.World3_OpenCondition, DungeonRules.MostStars);
    }

    public override void List(Belongings owned)
    {
        foreach (var record in Qel.Logics.Dungeon.instance.DungeonRecords)
        {
            owned.Note($"stars {record.DungeonId}", record.Stars);
            owned.Note($"wins {record.DungeonId}", record.Clearance);
        }
    }

    private static void Clear(Player player, int last, int stars)
    {
        int first = DungeonTable.GetData(last).eDungeonType == DungeonType.Normal ? DungeonRules.FirstStage(Common.GetDungeonWorld(last)) : last;
        foreach (var stage in DungeonTable.table_.Values.Where(row => row.Index >= first && row.Index <= last && !player.HasCleared(row.Index))) player.RecordWin(stage, stars);
    }
}

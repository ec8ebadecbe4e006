/*
 * Lets a player into side story stages in a fixed order and remembers the furthest one won. Admit
 * and End both work on InOrder, which flattens the open episodes into one list of stages. Admit
 * looks at the entry before the wanted stage, and End looks up the episode that belongs to the
 * stage won.
 */
namespace Server.Features;

/// <summary>The side stories open stage by stage, and episode by episode.</summary>
internal sealed class Episodes : GameKind
{
    protected override DungeonType Type => DungeonType.BreakInTime;

    /// <summary>
    /// Slots of 0 or less are dropped. If one episode holds 11, 12 and three zeros and the next
    /// starts with 21, then 21 follows directly on 12.
    /// </summary>
    private static List<(int Episode, int Stage)> InOrder =>
    [
        .. from episode in BreakInTimeTable.table_.Values
           where episode.OpenFlag
           orderby episode.EpisodeNum
           from stage in (int[])[episode.Dungeon01, episode.Dungeon02, episode.Dungeon03, episode.Dungeon04, episode.Dungeon05]
           where stage > 0
           select (episode.Index, stage),
    ];

    public override void Admit(Player player, DungeonTable stage, HeroParty party)
    {
        var stages = InOrder;
        int place = stages.FindIndex(entry => entry.Stage == stage.Index);
        // FindIndex gives -1 for a stage outside the open episodes, which fails both conditions
        // and is refused.
        Require(place == 0 || place > 0 && player.HasCleared(stages[place - 1].Stage), ResultCode.NotFoundNeedDungeonRecord);
    }

    public override GameEndResp End(Player player, OpenGame game, GameEndReq report)
    {
        var answer = base.End(player, game, report);
        if (answer.Rewards is not null && game.DungeonId > player.User.BreakinTimeDif)
            (player.User.BreakinTimeEpisode, player.User.BreakinTimeDif) = InOrder.Find(entry => entry.Stage == game.DungeonId);
        return answer;
    }
}

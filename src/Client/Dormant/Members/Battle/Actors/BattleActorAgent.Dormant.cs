/*
 * Writes the key and Guid of each actor on the monster team to the error log, in one message.
 */
using Team = BattleSystem.BattleActor.Team;

namespace BattleSystem;

public partial class BattleActorAgent
{
    public static void LogActors(Dictionary<int, BattleActor> actors) => QelDebug.LogError(
        "Actors:  "
            + string.Concat(
                actors.Where(entry => entry.Value.IsTeam(Team.Monster)).Select(entry => $"  <{entry.Key}, {entry.Value.Guid}>")
            ));
}

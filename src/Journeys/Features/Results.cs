/*
 * Adds script orders that start a stage and wait for what its battles bring about. Each order
 * gives the script an IEnumerable to step through. Begin acts on the game, while the others ask a
 * condition again and again until it holds or their limit runs out.
 */
using System.Collections;
using Host.Desktop;
using Qel.Logics;
using Server.Features;

namespace Journeys.Features;

internal sealed class Results : JourneyFeature
{
    public override void AddOrders(InputScript script, Installation game)
    {
        script.Add("battle", words => Begin((int)InputScript.Number(words[0]), words is [_, "story"]));
        script.Add("slowed", static _ => ScriptOrders.Until(static () => QelTime.TimeScale is > 0 and < 1, "The last blow isn't slowed.", 600));
        script.Add("repeats", static words => Repeat(InputScript.Number(words[0])));
        script.Add("game", words => Check(game, words[0]));
    }

    private static IEnumerable Begin(int stage, bool withStory)
    {
        // The first row whose range from Dungeon01 to Dungeon05 holds the stage gives the episode.
        // A stage outside the ranges selects none.
        if (BreakInTimeTable.table_.Values.FirstOrDefault(row => row.Dungeon01 <= stage && stage <= row.Dungeon05) is { } episode)
            Dungeon.instance.SetBreakInTimeSelectEpisode(episode.Index);
        Dungeon.instance.SetDungeonReady(stage, withStory);
        EntryStart.ReqGameStart();
        // Makes the method an iterator: nothing above runs before the script takes the first step.
        yield break;
    }

    /// <summary>
    /// The limit grows with the goal, so 3 wins get 900.
    /// </summary>
    private static IEnumerable Repeat(float wins) =>
        ScriptOrders.Until(() => ContinuousBattle.instance.Win >= wins, "The run hasn't won so many battles", 300 * wins);

    private static IEnumerable Check(Installation game, string expected) => ScriptOrders.Until(() =>
    {
        bool isOpen = false;
        // Change returns nothing, so the answer comes out through the captured local.
        game.Change(player => isOpen = player.Own<OpenGame>().Token.Length > 0);
        // With any word but "open" the order waits for an empty token.
        return isOpen == (expected == "open");
    }, $"The server's game isn't {expected}.", 5);
}

/*
 * Adds script orders that wait for a round or for the end of a battle, switch
 * showUltimateSkillEvent_, or set the stage's time to 0. Orders that wait return an iterator built
 * on ScriptOrders.Until; those that act at once return an empty array, as there is nothing to wait
 * for.
 */
using System.Collections;
using BattleSystem;
using BattleSystem.Events;
using Host.Desktop;

namespace Journeys.Features;

internal sealed class Battles : JourneyFeature
{
    private const float BattleTime = 600;

    public override void AddOrders(InputScript script, Installation game)
    {
        script.Add("round", words => Round((int)InputScript.Number(words[0])));
        script.Add("cutins", words =>
        {
            GameOptionManager.instance!.GameOption.showUltimateSkillEvent_ = words[0] == "on";
            return Array.Empty<object>();
        });
        script.Add("timeup", static _ =>
        {
            QelTime.instance!.InitializeStageTime(0);
            return Array.Empty<object>();
        });
        script.Add("outcome", words => Outcome(words[0]));
    }

    /// <summary>
    /// Scripts count rounds from 1, roundIdx counts from 0: "round 2" waits for index 1.
    /// </summary>
    private static IEnumerable Round(int number) => ScriptOrders.Until(
        () => BattleGame.Instance is { IsBattleProcessAction: true } battle && battle.BattleInfo.roundIdx == number - 1, $"Round {number} isn't fought.", BattleTime);

    private static IEnumerable Outcome(string expected)
    {
        foreach (object? wait in ScriptOrders.Until(static () => Ending != null, "The battle doesn't end.", BattleTime)) yield return wait;
        if (Ending != expected) throw new ScriptException($"The battle was {Ending}.");
        // Two runs of one journey, with or without a window, say the same here.
        Console.WriteLine("Health at the end: " + string.Join(' ', BattleGame.Instance!.BattleActorAgent.Actors.Values.Select(static actor => actor.Agent.HP)));
    }

    /// <summary>
    /// Stays null during the result action while neither a win nor a LoseReason is set, so Outcome
    /// goes on waiting.
    /// </summary>
    private static string? Ending => BattleGame.Instance is not { IsBattleResultAction: true } ? null : BattleSceneCloser.instance switch
    {
        { IsWin: true } => "won",
        { LoseReason: not LoseReason.None } => "lost",
        _ => null,
    };
}

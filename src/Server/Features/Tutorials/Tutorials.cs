/*
 * Keeps for each player the furthest step reached in each tutorial and sends that list on request.
 * Both the step and the start message go through Remember, which checks a step and stores it only
 * if it is an advance. When a player joins a realm that doesn't teach new players, the same method
 * marks every tutorial in the table as finished. The steps live in TutorialProgress, reached
 * through the Tutorials property.
 */
namespace Server.Features;

/// <summary>How far the player has come in each tutorial.</summary>
internal sealed class Tutorials : Feature
{
    protected override void Open()
    {
        On<TutorialStepListReq>((player, _) => new TutorialStepListResp { TutorialStepList = player.Tutorials });
        On<TutorialStepReq, TutorialStepResp>((player, request) => Remember(player, request.TutorialSteps));
        On<TutorialStartReq, TutorialStartResp>((player, request) => Remember(player, request.TutorialSteps));
        When<Joined>((player, _) =>
        {
            if (Realm.TeachesNewPlayers) return;
            // Each row yields its step plus one, and Remember keeps the highest: rows 1, 2 and 3
            // end as step 4, in whatever order they come. Joining again changes nothing, as no
            // step is higher than the known one.
            Remember(player, [.. TutorialAdminTable.table_.Values.Select(static row => new TutorialStep { TutorialType = row.TutorialType, Step = (short)(row.TutorialStep + 1) })]);
        });
    }

    /// <summary>The one after its last row; a tutorial without rows can only be marked as done.</summary>
    private static int LastStep(int type) => TutorialAdminTable.table_.Values.Where(row => row.TutorialType == type).Select(static row => (int)row.TutorialStep).DefaultIfEmpty().Max() + 1;

    /// <summary>
    /// Steps are taken one by one, so those before a refused one are already in the list. A missing
    /// list counts as empty.
    /// </summary>
    private static void Remember(Player player, List<TutorialStep>? steps)
    {
        foreach (var step in steps ?? [])
        {
            Require(step is { TutorialType: > 0 and < (int)TutorialType.Max, Step: >= 0 } && step.Step <= LastStep(step.TutorialType));
            // Progress never goes back: a repeated or late message with a lower step is skipped.
            if (player.Tutorials.Exists(known => known.TutorialType == step.TutorialType && known.Step >= step.Step)) continue;
            // Removed before the new one is added, so that a tutorial has one entry at most.
            player.Tutorials.RemoveAll(known => known.TutorialType == step.TutorialType);
            player.Tutorials.Add(step);
        }
    }
}

[Saved("tutorials")]
internal sealed class TutorialProgress
{
    public List<TutorialStep> Steps { get; set; } = [];
}

internal static class PlayerTutorials
{
    extension(Player player)
    {
        // Remember changes this list in place, so it must stay the stored list and not become a
        // copy.
        public List<TutorialStep> Tutorials => player.Own<TutorialProgress>().Steps;
    }
}

namespace Server.Features;

/// <summary>How far the player has come in each tutorial.</summary>
internal sealed class Tutorials : Feature
{
    protected override void Open()
    {
        On<TutorialStepListReq>((player, _) => new TutorialStepListResp { TutorialStepList = player.Tutorials });
        On<TutorialStepReq, TutorialStepResp>((player, request) => Remember(player, request.TutorialSteps));
        On<TutorialStartReq, TutorialStartResp>((player, request) => Remember(player, request.TutorialSteps));
        // The first battle of the story isn't there yet, so its tutorial counts as done.
        When<Joined>((player, _) => Remember(player, [new TutorialStep { TutorialType = 1, Step = 2 }]));
    }

    private static void Remember(Player player, List<TutorialStep>? steps)
    {
        foreach (var step in steps ?? [])
        {
            Require(step is not null);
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
        public List<TutorialStep> Tutorials => player.Own<TutorialProgress>().Steps;
    }
}

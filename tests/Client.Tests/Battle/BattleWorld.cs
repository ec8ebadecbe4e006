namespace Client.Tests.Battle;

/// <summary>Base of tests that fight: the starting party stands ready, and <see cref="Rig"/> leads it into any battle.</summary>
public abstract class BattleWorld : ClientWorld
{
    protected BattleWorld()
    {
        Assets.GameFiles.Use();
        Rig = new();
    }

    protected BattleRig Rig { get; }

    /// <summary>Shows each different error in full.</summary>
    protected void AssertNoErrors() => Assert.False(Errors.Any(), string.Join('\n', Errors.Distinct().Take(10)));

    public override void Dispose()
    {
        Rig.Dispose();
        base.Dispose();
    }
}

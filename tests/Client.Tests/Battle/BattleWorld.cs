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

    public override void Dispose()
    {
        Rig.Dispose();
        base.Dispose();
    }
}

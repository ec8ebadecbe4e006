using Host;
using Qel.Logics;

namespace Client.Tests.Lobby;

/// <summary>A player with three heroes and a spirit, who goes to the places of the lobby.</summary>
public abstract class StageWorld : LobbyWorld
{
    protected StageWorld()
    {
        foreach (int skin in (ReadOnlySpan<int>)[101, 102, 103, 201])
        {
            UnitSkinTable.table_.AddData(skin, new() { Index = skin, Model = $"m_knight_fire_{skin}", Icon = skin });
            UnitTable.table_.AddData(skin, new() { Index = skin, Skin = skin });
        }
        for (int i = 1; i <= 3; i++) Hero.instance.AddHero(new() { HeroId = i, Unit = 100 + i }, useAutoLockOption: false);
        Spirit.instance.AddSpirit(new() { SpiritId = 7, Unit = 201 });
        OpenLobby();
    }

    /// <summary>Goes to a view and gives the component of its place.</summary>
    protected static T Enter<T>(eMainViewType view) where T : class
    {
        Go(view);
        return Assert.IsType<T>(Views.currentViewAction!.view);
    }

    protected static void Pass(float seconds) => Step((int)MathF.Round(seconds / 0.02f));

    /// <summary>Until nobody is loaded any more.</summary>
    protected static void WaitForModels()
    {
        Step(2);
        StepUntil(static () => UIBlocking.BlockCount == 0);
    }
}

using Host;

/// <summary>Tells scripted scenes that the battle has taken a step.</summary>
[Pending("scripted scenes")]
public class GameStepSubject
{
    public static GameStepSubject Instance { get; } = new();

    [Pending("scripted scenes")]
    public void Notify(object[] args) => Pending.Note();
}

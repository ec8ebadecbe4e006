namespace Qel.Thread.Workers;

public class Quit : Worker
{
    protected override void OnExcute() => Utill.Exit();
}

/// <summary>Restarts the game; a message is shown first.</summary>
public class Restart(string errorMessage = "") : Worker
{
    protected override void OnExcute()
    {
        if (errorMessage.Length == 0) Utill.Restart();
        else Utill.Restart(errorMessage);
    }
}
